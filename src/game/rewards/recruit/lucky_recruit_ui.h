/*
 * Declares the main window of the wheel, which holds no game data of its own beyond the layout of
 * its bar. Widgets, cells and fills are described for the prefab, while the controller is given by
 * Init.
 */
#pragma once
#include <vector>

#include "game/rewards/recruit/recruit_award_cell.h"

namespace ZQ {

class LuckyRecruitController;

// Where spins are bought, above the way to the milestones.
class LuckyRecruitUI : public UIBaseWindow {
public:
    static constexpr const char* LUCKYRECRUIT_PANEL_NAME = "LuckyTurnTablePanel";
    // Public because the milestone window uses the same red for a price the player cannot pay.
    static constexpr Colour redColor{1, 5 / 255.0f, 5 / 255.0f, 1}, greenColor{47 / 255.0f, 1, 29 / 255.0f, 1};

    // Call once for each new window, since it adds a listener for diamond changes.
    void Init(LuckyRecruitController* controller);
    void RefreshUI() override;

protected:
    void Created() override;
    void Frame() override;

private:
    void RefreshBaseInfoUI();
    void RefreshBuyLuckyRecruiCostColor();
    void CreateRecruitAwardCells();
    void OnClose();
    void OnHelp();

    engine::Ref<engine::Button> closeBtn, recruitOneBtn, recruitTenBtn, helpBtn;
    engine::Ref<engine::Label> oneRecruitCostLabel, halfRecruitCostLabel, tenRecruitCostLabel;
    engine::Ref<engine::Label> luckyValueLabel, resetTimeLabel, currentRecruitCntLabel;
    engine::Ref<engine::Sprite> heroSprite, processSprite;
    // Filled by position: the first cell takes the milestone with the lowest spin count.
    std::vector<engine::Ref<RecruitAwardCell>> list;
    // Ordered like the milestones; CalculateProcess interpolates between neighbours.
    std::vector<float> _processList;  // the bar's fill at each of them
    // Not owned; null until Init, which Frame checks for.
    LuckyRecruitController* _controller = nullptr;

    BOOST_DESCRIBE_CLASS(LuckyRecruitUI, (UIBaseWindow), (), (),
                         (closeBtn, recruitOneBtn, recruitTenBtn, helpBtn, oneRecruitCostLabel, halfRecruitCostLabel,
                          tenRecruitCostLabel, luckyValueLabel, resetTimeLabel, currentRecruitCntLabel, heroSprite,
                          processSprite, list, _processList))
};

}  // namespace ZQ
