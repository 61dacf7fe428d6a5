/*
 * Declares the milestone window, which remembers the spin count of the milestone shown and looks
 * up its data at each refresh. Init has to come before Refresh, because the model is reached
 * through the controller.
 */
#pragma once
#include <string>
#include <vector>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

class LuckyRecruitController;
class LuckyRecruitItemAwardCell;
struct LuckyRecruitExtraAward;

// One milestone: its awards, and the button that claims them.
class LuckyRecruitExtraAwardUI : public UIBaseWindow {
public:
    static constexpr const char* LUCKY_RECRUIT_EXTRA_AWARD_PANEL_NAME = "RecruitExtraAwardUI";

    void Init(LuckyRecruitController* controller) { _controller = controller; }
    void Refresh(int recruitCnt);
    // Redraws the milestone last asked for, for instance after the model has changed.
    void RefreshUI() override { Refresh(_recruitCnt); }

protected:
    void Created() override;

private:
    void CreateItemAwardCells(const LuckyRecruitExtraAward& milestone);
    void ClearGrid();
    void OnBuyAgain();

    engine::Ref<engine::Button> buyAgainBtn, goFinishBtn, getAwardBtn, closeBtn;
    engine::Ref<engine::Label> recruitLabel, recruitCostLabel;
    engine::Ref<ZQGrid> grid;
    std::string _defaultStr, _defaultCostStr;
    // The cells now in the grid, kept so that ClearGrid can give them back to the pool.
    std::vector<engine::Ref<LuckyRecruitItemAwardCell>> _list;
    // Not owned; null until Init.
    LuckyRecruitController* _controller = nullptr;
    int _recruitCnt = 0;

    BOOST_DESCRIBE_CLASS(LuckyRecruitExtraAwardUI, (UIBaseWindow), (), (),
                         (buyAgainBtn, goFinishBtn, getAwardBtn, closeBtn, recruitLabel, recruitCostLabel, grid))
};

}  // namespace ZQ
