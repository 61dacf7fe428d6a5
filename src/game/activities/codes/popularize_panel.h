/*
 * Declares the panel that lists the missions and holds the buttons for both codes. The controller
 * creates it, calls Init once and asks for redraws when the missions change. Presses on an award
 * in a cell reach it by way of the controller, so the cells need not know the panel.
 */
#pragma once
#include "game/activities/codes/popularize_cell.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/pool/pooled_cells.h"

namespace ZQ {

class BattlePressedBtns;
class PopularizeController;

// The missions of who invites others, and the ways to both codes.
class PopularizePanel : public UIBaseWindow {
public:
    static constexpr const char* POPULARIZE_INFO_NAME = "PopularizePanel";

    void Init(PopularizeController* controller);
    void RefreshUI() override;
    void OnShowAwardInfo(BattlePressedBtns* btn, bool isVisible);

protected:
    void Created() override;

private:
    void OnBackClick();
    void OnOwnCodeClick();

    engine::Ref<engine::Button> closeBtn, popularizeBtn, newbiesBtn;
    engine::Ref<ZQGrid> popularGrid;
    engine::Ref<engine::Label> virusCountLabel;
    engine::Ref<engine::Node> emptyNote;
    engine::Ref<DetaiInfoUI> awardInfoObj;
    // Null until Init, and not owned.
    PopularizeController* _controller = nullptr;
    // Holds the cells of the last redraw; whether it is empty decides if emptyNote shows.
    PooledCells<PopularizeCell> _popularizeList;

    BOOST_DESCRIBE_CLASS(PopularizePanel, (UIBaseWindow), (), (),
                         (closeBtn, popularizeBtn, newbiesBtn, popularGrid, virusCountLabel, emptyNote, awardInfoObj))
};

}  // namespace ZQ
