/*
 * Declares the window for both funds, each with its own grid, scroll view, red dot and pooled
 * cells, filled from its own model. The controller opens the window and has to call Init before
 * the first RefreshUI, because the models are reached through _controller.
 */
#pragma once
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class EntireFundCell;
class GradeFundCell;
class GrowthFundController;

// Both funds, each on its tab.
class GrowthFundUI : public UIBaseWindow {
public:
    static constexpr const char* GROWTHFUND_PREFAB_NAME = "GrowthFundUI";

    void Init(GrowthFundController& controller);
    // Needs the controller: unlike Frame(), it doesn't test the pointer.
    void RefreshUI() override;

protected:
    void Created() override;
    void Frame() override;

private:
    // Starts over with a cell for each step and scrolls back to the start.
    void CreateGradeFund();
    void CreateEntireFund();
    void RefreshGradeFundInfo();
    void RefreshEntireFundInfo();
    void OnBuyBtnClick();

    engine::Ref<engine::Button> closeBtn, gradeFundBtn, entireFundBtn, buyBtn;
    engine::Ref<ZQGrid> gradeGrid, entireGrid;
    engine::Ref<engine::ScrollView> gradeScrollview, entireScrollview;
    engine::Ref<DetaiInfoUI> detaiInfoUI;
    engine::Ref<engine::Label> totalDiamondLabel, illustrateTips, leftTimeLabel, buyGradeFundPeopleCount, orgCostLabel,
        buyLabel, discountTips;
    engine::Ref<engine::Node> gradeRed, entireRed, orgCostObj, discountObj;

    GrowthFundController* _controller = nullptr;  // which destroys the window before it goes
    // Its size is compared with the model's list to decide on a rebuild.
    PooledCells<GradeFundCell> _gradeList;
    PooledCells<EntireFundCell> _entireList;

    BOOST_DESCRIBE_CLASS(GrowthFundUI, (UIBaseWindow), (), (),
                         (closeBtn, gradeFundBtn, entireFundBtn, buyBtn, gradeGrid, entireGrid, gradeScrollview,
                          entireScrollview, detaiInfoUI, totalDiamondLabel, illustrateTips, leftTimeLabel,
                          buyGradeFundPeopleCount, orgCostLabel, buyLabel, discountTips, gradeRed, entireRed,
                          orgCostObj, discountObj))
};

}  // namespace ZQ
