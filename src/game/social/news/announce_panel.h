/*
 * Declares the announcement board, which draws what AnnounceController holds. Opening goes through
 * CreatAnnounceToggle, which picks a tab and its first entry, while RefreshUI redraws the present
 * tab and keeps the choice where it can.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/lists.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class AnnounceToggle;
struct AnnounceDate;
// Can be declared without its values because a scoped enum is based on int by default.
enum class AnnounceTable;

// The board: two tabs of titles, and the text of the one that is chosen.
class AnnouncePanel : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "AnnouncePanel";

    void CreatAnnounceToggle(AnnounceTable table);
    void RefreshUI() override;

protected:
    void Created() override;

private:
    // Only for a tab that differs from the current one.
    void OnTabChosen(AnnounceTable table);
    void Fill(const std::vector<AnnounceDate>& entries, engine::Grid& grid);
    void Choose(const AnnounceDate& entry);
    void OnClose();

    engine::Ref<engine::Button> closeBtn;
    engine::Ref<engine::Toggle> wonderfulActivityBtn, gameAnnounceBtn;
    engine::Ref<engine::Grid> wonderfulGrid, gameAnnounceGrid;
    engine::Ref<engine::ScrollView> wonderfulScrollView, gameAnnounceScrollView, scrollView;
    engine::Ref<engine::Label> contentLabel;
    // Both grids share this pool, so filling one tab clears the titles of the other.
    PooledCells<AnnounceToggle> _toggles;  // of the tab that is shown
    // An Id and not an index, as indexes shift when the lists are rebuilt.
    std::string _chosenID;

    BOOST_DESCRIBE_CLASS(AnnouncePanel, (UIBaseWindow), (), (),
                         (closeBtn, wonderfulActivityBtn, gameAnnounceBtn, wonderfulGrid, gameAnnounceGrid,
                          wonderfulScrollView, gameAnnounceScrollView, scrollView, contentLabel))
};

}  // namespace ZQ
