/*
 * Declares the window for a chapter's star award, which remembers just the chapter's number and
 * looks its data up at each redraw.
 */
#pragma once
#include <vector>

#include "engine/lists.h"
#include "engine/widget.h"
#include "game/core/dialogs/detai_info_ui.h"

namespace ZQ {

struct WarChapterData;

// What the stars of a chapter bring, and the button that claims it.
class WarAcademyStarAwardUI : public UIBaseWindow {
public:
    static constexpr const char* WARACADEMYSTARAWARD_PREFAB_NAME = "WarAcademyStarAwardUI";

    // Must run before the window is of use, as it sets the chapter that RefreshUI and the claim
    // work with.
    void Refresh(int chapter);
    void RefreshUI() override;

protected:
    void Created() override;

private:
    void ShowClaimButton(const WarChapterData& chapter);
    void OnGetAwardClick();

    engine::Ref<engine::Button> closeBtn, getAwardBtn;
    engine::Ref<engine::Label> starLabel, getAwardLabel;
    engine::Ref<engine::Grid> grid;
    engine::Ref<DetaiInfoUI> detaiInfoUI;
    int _chapter = 0;
    // Cells on loan from the pool, which RefreshUI hands back before it takes new ones.
    std::vector<engine::Ref<engine::Node>> _list;

    // _chapter and _list are left out because they are state of the running window.
    BOOST_DESCRIBE_CLASS(WarAcademyStarAwardUI, (UIBaseWindow), (), (),
                         (closeBtn, getAwardBtn, starLabel, getAwardLabel, grid, detaiInfoUI))
};

}  // namespace ZQ
