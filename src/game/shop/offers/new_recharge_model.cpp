/*
 * Keeps the current top-up target in step with the server. An info reply replaces the target and
 * informs the controller; a claimed award is handed out and followed by a new info request, which
 * brings the next target.
 */
#include "game/shop/offers/new_recharge_model.h"
#include "game/core/on_reply.h"

#include "game/app/coroutine_helper.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/shop/offers/new_recharge_controller.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "net/messages/activity.h"

namespace ZQ {

NewRechargeModel::NewRechargeModel(NewRechargeController& controller) : _controller(controller) {}

NewRechargeModel::~NewRechargeModel() = default;

void NewRechargeModel::SendGetNewRechargeInfo() {
    PomeloMsgSender::SendGetNewRechargeInfo(OnReply(this, &NewRechargeModel::OnGetnewRechargeInfoCallback, _answered));
}

void NewRechargeModel::OnGetnewRechargeInfoCallback(const Target& reply) {
    _currentRechargeRecordId = reply.currentRechargeRecordId;
    // With an id of -1 there is no target, and the other fields keep their former values.
    if (haveNewrecharge()) {
        _canRequire = reply.canRequire == 1;
        _userCostRMB = reply.userCostRMB;
        _targetRMB = reply.targetRMB;
        _panelName = reply.pictureName;
        _awardList = ProtocolAwardDataConvertHelper::ConvertToProtocolAwardDataList(reply.awardList);
    }
    // Set before the controller is called, so that whatever it refreshes sees the data as present.
    _getDateSuccess = true;
    _controller.OnModelGetCallback();
}

void NewRechargeModel::SendGetNewRechargeAward() {
    PomeloMsgSender::SendGetNewRechargeAward(OnReply(this, &NewRechargeModel::OnGetnewRechargeAwardCallback));
}

void NewRechargeModel::OnGetnewRechargeAwardCallback(const Protocol::AwardReply& reply) {
    CommondAwardHelper::HandleCommondAward(reply.awardList, nullptr);
    CoroutineHelper::StartCoroutineBehaviour(AskForNextTarget(weak_from_this()));
}

engine::Routine NewRechargeModel::AskForNextTarget(std::weak_ptr<NewRechargeModel> self) {
    co_await engine::NextFrame{};
    // The model may have gone during the wait, so it is locked after the frame has passed, not
    // before.
    const auto model = self.lock();
    if (model) model->SendGetNewRechargeInfo();
}

// Counts locally until the next reply overwrites both values. With a target of 100 and 70 paid,
// adding 30 gives 100, which is enough.
void NewRechargeModel::AddUserCostRMB(int amount) {
    _userCostRMB += amount;
    _canRequire = _userCostRMB >= _targetRMB;
}

}  // namespace ZQ
