/*
 * Declares the window that presents one stage and lets the player start it; Refresh gives it the
 * stage, and the buttons do the rest.
 */
#pragma once
#include <vector>

#include "engine/lists.h"
#include "engine/widget.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/modes/academy/war_chapter_data.h"

namespace ZQ {

class AwardCell;

// A stage before it is played: what it is about, and what its first win brings.
class WarCheckInfoUI : public UIBaseWindow {
public:
    static constexpr const char* WARCHECKINFO_PREFAB_NAME = "CheckpointWindow";

    void Refresh(const WarStageData& stage);

protected:
    void Created() override;

private:
    void ShowCharacter();
    void ShowAwards();
    void OnTrain();
    void Close();

    engine::Ref<engine::Button> closeBtn, trainBtn;
    engine::Ref<engine::Label> titleLabel, desLabel, briefTipsLabel, firstCrossAwardLabel;
    engine::Ref<engine::Node> alreadyGottenSprite;
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::TextureWidget> characterRenderTex;
    engine::Ref<DetaiInfoUI> detaiInfoUI;
    // Gathered once in Created from what lies below the grid, so the layout decides how many
    // awards fit.
    std::vector<engine::Ref<AwardCell>> _cellArrary;
    // A copy, so the caller's stage need not outlive the window. Its traning still points at the
    // row that the caller's stage pointed at.
    WarStageData _wsData;

    BOOST_DESCRIBE_CLASS(WarCheckInfoUI, (UIBaseWindow), (), (),
                         (closeBtn, trainBtn, titleLabel, desLabel, briefTipsLabel, firstCrossAwardLabel,
                          alreadyGottenSprite, grid, characterRenderTex, detaiInfoUI))
};

}  // namespace ZQ
