/*
 * Declares the cell for one tier of an accumulate activity. Init gives it the activity's shared
 * model, its tier and the current count, and from these it chooses between progress, claim and
 * claimed. Claiming goes to the server, and the static callback books the result without depending
 * on the cell.
 */
#pragma once
#include <memory>

#include "engine/lists.h"
#include "game/activities/hub/accumulate_model.h"
#include "game/core/ui/ui_list.h"

namespace ZQ {

// One tier: still to be reached, to be claimed, or claimed.
class AccumulateActivityCell : public engine::Component {
public:
    static constexpr const char* UI_NAME = "TotalRechargeCell";

    void Init(std::shared_ptr<AccumulateModel> model, const AccumulateModel::Activity::AccumulateGrade& tier,
              int count);

protected:
    void Created() override;

private:
    // Needs the model, so it must not be called before Init.
    WonderfulActivityType awardType() const { return static_cast<WonderfulActivityType>(_model->data.activityType); }
    void SetBtnState(bool getAwardActivity, bool goForwardActivity);
    void RefreshInfo(int count);
    void ShowAcquired();
    void OnGetAwardClick();
    // Static, because the cell may be null by the time of the reply; the model is passed apart
    // from it for the same reason.
    static void OnAcquireAccumulateActivityAwardCallback(AccumulateActivityCell* cell, AccumulateModel& model,
                                                         int requiredCount, const Protocol::AwardReply& callback);
    void OnGoForwardClick();

    engine::Ref<engine::Button> getAward, goForward;
    engine::Ref<engine::Label> currentAmount, needAmount, desc;
    engine::Ref<engine::Sprite> filling;
    engine::Ref<engine::Node> acquired;
    engine::Ref<UIList> awardCellList;
    // Shared with the controller, so a claim recorded here also counts in its red dot.
    std::shared_ptr<AccumulateModel> _model;
    int _activityId = 0;
    // The cell's own converted copy of the tier, not a view into the model.
    AccumulateAward _award;

    BOOST_DESCRIBE_CLASS(AccumulateActivityCell, (), (), (),
                         (getAward, goForward, currentAmount, needAmount, desc, filling, acquired, awardCellList))
};

}  // namespace ZQ
