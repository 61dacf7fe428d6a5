/*
 * Holds pooled portrait cells in a scrolling grid and a single selected cell. Each cell is given
 * this window in InitPortrait, and confirming and cancelling both end in close().
 */
#pragma once
#include "engine/lists.h"
#include "engine/widget.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class IconCell;

// Offers all portraits. The choice leaves as the event ChangePortrait.
class PortraitChangeUI : public UIBaseWindow {
public:
    static constexpr const char* PLAYER_PORTRAIT_CHANGE = "PortraitChangePanel";

    void InitPortrait();
    void SetClicked(IconCell* cell);

protected:
    void Created() override;

private:
    void ConfirmPortrait();
    void close();

    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::ScrollView> scrollview;
    engine::Ref<engine::Button> confirmBtn, cancletBtn;
    // The one marked cell, or null; close() resets it so that no selection is left over.
    engine::Ref<IconCell> selectCell;
    PooledCells<IconCell> portraitList;

    BOOST_DESCRIBE_CLASS(PortraitChangeUI, (UIBaseWindow), (), (), (grid, scrollview, confirmBtn, cancletBtn))
};

}  // namespace ZQ
