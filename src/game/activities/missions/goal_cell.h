#pragma once
#include <functional>
#include <string>

#include "data/ids_helper.h"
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
    void ShowGoal(const Record& goal, engine::Label& name, engine::Label& description, engine::Sprite& icon) {
        name.text(IDSHelper::GetText(goal.name));
        description.text(IDSHelper::GetText(goal.description));
        icon.spriteName(goal.iconName);
        exp->text(std::to_string(goal.vipExp));
        ShowProgress(goal.name, goal.currentDetail, goal.detail, goal.processFlag == 1);
        _enterBtn = goal.enterBtn;
    }
    std::function<void()> LockClaimButton();  // gives what frees it again
    void OnGoForwardClick();

    virtual void OnGetAwardClick() = 0;
    virtual bool LeadsTo(EnterBtnType place) const = 0;

    engine::Ref<UIList> awardList;

private:
    void ShowProgress(const std::string& name, int current, int goal, bool asText);

    engine::Ref<engine::Label> exp, progress;
    engine::Ref<engine::Node> done;
    engine::Ref<engine::Button> getAward, goForward;
    std::string _enterBtn;

    BOOST_DESCRIBE_CLASS(GoalCell, (ZQCell), (), (awardList), (exp, progress, done, getAward, goForward))
};

}  // namespace ZQ
