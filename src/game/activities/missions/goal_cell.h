#pragma once
#include <functional>
#include <string>

#include "game/activities/missions/enter_btn_type.h"
#include "game/core/ui/ui_list.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

// What the rows of missions and achievements share. Reached ones come first in their grid.
class GoalCell : public ZQCell {
protected:
    void Created() override;

    // Of a task or a stage: their records name these fields alike.
    template <class Record>
    void ShowGoal(const Record& goal) {
        ShowTexts(goal.name, goal.description, goal.iconName, goal.vipExp);
        ShowProgress(goal.name, goal.currentDetail, goal.detail, goal.processFlag == 1);
        _enterBtn = goal.enterBtn;
    }
    std::function<void()> LockClaimButton();  // gives what frees it again
    void OnGoForwardClick();

    virtual void OnGetAwardClick() = 0;
    virtual bool LeadsTo(EnterBtnType place) const = 0;

    engine::Ref<UIList> awardList;

private:
    void ShowTexts(const std::string& name, const std::string& description, const std::string& iconName, int vipExp);
    void ShowProgress(const std::string& name, int current, int goal, bool asText);

    engine::Ref<engine::Label> nameLabel, descLabel, exp, progress;
    engine::Ref<engine::Sprite> icon;
    engine::Ref<engine::Node> done;
    engine::Ref<engine::Button> getAward, goForward;
    std::string _enterBtn;

    BOOST_DESCRIBE_CLASS(GoalCell, (ZQCell), (), (awardList),
                         (nameLabel, descLabel, exp, progress, icon, done, getAward, goForward))
};

}  // namespace ZQ
