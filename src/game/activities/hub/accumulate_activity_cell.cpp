/*
 * Draws one tier of an accumulate activity with its progress, and offers either the claim or a way
 * to the shop or the lucky recruit. Init copies the tier and shares the model, which a claim
 * updates after the server has agreed. A reply may arrive when the cell has gone or shows another
 * tier, so the booking works on captured values and touches the cell last.
 */
#include "game/activities/hub/accumulate_activity_cell.h"

#include "base/event_mgr.h"
#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "game/activities/hub/wonderful_activity_controller.h"
#include "game/activities/ways_to_shop.h"
#include "game/core/ui/refusal.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/rewards/awards/award_info.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/recruit/lucky_recruit_controller.h"

namespace ZQ {
namespace {

// Null marks a type that this cell does not know: Init then leaves the description as it is, and
// OnGoForwardClick does nothing.
const char* TierTextOf(WonderfulActivityType type) {
    switch (type) {
        case WonderfulActivityType::ACCUMULATE_CURRENCY:
            return "IDS_ACCUMULATE_CURRENCY";
        case WonderfulActivityType::ACCUMULATE_JEWEL:
            return "IDS_ACCUMULATE_JEWELY";
        case WonderfulActivityType::ACCUMULATE_GOLD:
            return "IDS_ACCUMULATE_GOLD";
    }
    return nullptr;
}

}  // namespace

void AccumulateActivityCell::Created() {
    getAward->clicked.Add(this, &AccumulateActivityCell::OnGetAwardClick);
    goForward->clicked.Add(this, &AccumulateActivityCell::OnGoForwardClick);
}

void AccumulateActivityCell::Init(std::shared_ptr<AccumulateModel> model,
                                  const AccumulateModel::Activity::AccumulateGrade& tier, int count) {
    // Has to be first, as the id and awardType read the model through this pointer.
    _model = std::move(model);
    _activityId = _model->data.id;
    _award = AccumulateModel::ConvertToAccumulateAward(tier);
    // A requirement of 50 reads "/50", to stand behind the current amount.
    needAmount->text(Str("/", _award.requiredCount));
    if (const char* text = TierTextOf(awardType())) desc->text(Format(IDSHelper::GetText(text), _award.requiredCount));
    FillAwardList(*awardCellList, _award.awardList, TellThrough(&WonderfulActivityController::OnShowAwardInfo));
    RefreshInfo(count);
}

void AccumulateActivityCell::RefreshInfo(int count) {
    currentAmount->text(Str(count));
    // A count of 30 out of 120 fills 0.25, and 150 out of 120 stays at 1. For a count of 0 or
    // more, a requirement of 0 also gives 1, without a division.
    filling->fill(count < _award.requiredCount ? static_cast<float>(count) / static_cast<float>(_award.requiredCount)
                                               : 1);
    if (_award.acquired) return ShowAcquired();
    acquired->active(false);
    // Exactly one of the two buttons shows as long as the tier is unclaimed.
    SetBtnState(_award.IsClaimableAt(count), !_award.IsClaimableAt(count));
}

void AccumulateActivityCell::ShowAcquired() {
    // Recorded in the cell's own copy too, so that a later RefreshInfo does not bring the buttons
    // back.
    _award.acquired = true;
    acquired->active(true);
    SetBtnState(false, false);
}

void AccumulateActivityCell::SetBtnState(bool getAwardActivity, bool goForwardActivity) {
    getAward->node()->active(getAwardActivity);
    goForward->node()->active(goForwardActivity);
}

void AccumulateActivityCell::OnGetAwardClick() {
    // Blocks a second claim while the first is under way; both a reply and a lost request enable
    // the button again.
    getAward->enabled(false);
    // Holds the button and not the cell, and tests it, since the button may be destroyed before
    // the answer.
    const auto freeButton = [button = getAward] {
        if (button) button->enabled(true);
    };
    // Weak, so that a waiting request does not keep the hub alive. If the hub has gone by then,
    // the reply is not booked.
    const std::weak_ptr<WonderfulActivityController> hub = WonderfulActivityController::instance;
    // The shared model stays alive through the capture even if the cell goes, and the required
    // amount is the one that was sent.
    const auto answered = [freeButton, hub, cell = engine::Ref(this), model = _model,
                           required = _award.requiredCount](const auto& reply) {
        freeButton();
        if (!hub.expired()) OnAcquireAccumulateActivityAwardCallback(cell, *model, required, reply);
    };
    PomeloMsgSender::SendAcquireAccumulateActivityAward(_activityId, _award.requiredCount, answered).OnLost(freeButton);
}

// The awards are booked even when the cell has gone meanwhile.
void AccumulateActivityCell::OnAcquireAccumulateActivityAwardCallback(AccumulateActivityCell* cell,
                                                                      AccumulateModel& model, int requiredCount,
                                                                      const Protocol::AwardReply& callback) {
    // A refusal leaves the awards, the model and the cell as they were.
    if (NoteIfRefused(callback)) return;
    CommondAwardHelper::HandleCommondAward(callback.awardList, nullptr);
    model.SetAcquired(requiredCount);
    // The cell may have been given another tier meanwhile: a reply for 100 must not mark a cell
    // that now shows 500.
    if (cell && cell->_award.requiredCount == requiredCount) cell->ShowAcquired();
    // Raised after the model has changed, so that a new check of the red dot finds the tier
    // claimed.
    EventMgr::instance->TriggerAction(EventName::RefreshWonderfulRedDot);
}

void AccumulateActivityCell::OnGoForwardClick() {
    // The local pointer keeps the hub alive through Close and the calls after it.
    const auto hub = WonderfulActivityController::instance;
    // An unknown type leads nowhere, so it returns before the hub is closed.
    if (!hub || !TierTextOf(awardType())) return;
    hub->Close();
    switch (awardType()) {
        case WonderfulActivityType::ACCUMULATE_GOLD:
            return GoShopping(ShopItemTable::Card, hub->wonderfulUI());
        case WonderfulActivityType::ACCUMULATE_CURRENCY:
            return GoShopping(ShopItemTable::Jewel, hub->wonderfulUI());
        case WonderfulActivityType::ACCUMULATE_JEWEL:
            // The guide may still keep this place locked; the hub has been closed by then all the
            // same.
            if (LuckyRecruitController::instance && !GuideUnlockMgr::Refuses("Tavern"))
                LuckyRecruitController::instance->AttempDirectOpenLuckyRecruitUI(hub->wonderfulUI());
    }
}

}  // namespace ZQ
