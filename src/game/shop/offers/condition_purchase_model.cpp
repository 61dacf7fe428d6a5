/*
 * Holds the current limited offer and decides what a server reply means for it. A reply is
 * compared with the offer already held, a different one ends the old offer through the controller,
 * and Take then stores the new fields and sets the alarm for its end. The main UI is told to
 * refresh after each reply.
 */
#include "game/shop/offers/condition_purchase_model.h"
#include "game/core/on_reply.h"

#include <algorithm>

#include "base/event_mgr.h"
#include "base/zq_logger.h"
#include "data/client_system_helper.h"
#include "engine/widget.h"
#include "game/account/main_scene_root.h"
#include "game/account/main_ui_popup_controller.h"
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "net/messages/activity.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

ConditionPurchaseModel::ConditionPurchaseModel(ConditionPurchaseController& controller) : _controller(controller) {}

ConditionPurchaseModel::~ConditionPurchaseModel() = default;

void ConditionPurchaseModel::GetConditionPurchaseData(bool mainUIGetData) {
    PomeloMsgSender::GetConditionPurchaseData(
        mainUIGetData, OnReply(this, &ConditionPurchaseModel::GetConditionPurchaseDataCallback, _answered));
}

void ConditionPurchaseModel::GetConditionPurchaseDataCallback(const Offer& reply, bool mainUIGetData) {
    _getConditionDataSucess = true;
    const auto& popups = MainUIPopupController::instance;
    const bool isOther = reply.activityId != activityId, isOffer = reply.activityId >= 1;
    // Must come before Take: it leads to End, which would otherwise stop the new offer's timer and
    // clear its data flag. With 7 held, a reply of 7 skips this, 9 replaces the offer, and 0 ends
    // it with nothing to follow.
    if (isOther) _controller.DissapearCallback();
    if (isOther && isOffer && popups) popups->popUpConditionUI = false;
    if (isOffer) Take(reply);
    // Relies on the popup flag reset above, so a new offer counts as unopened. The login request
    // passes false and does not bring up the window.
    if (isOffer && !hasOpened() && mainUIGetData && MainSceneRoot::instance) popups->CheckPopupWindow();
    EventMgr::instance->TriggerAction(EventName::MainUIConditionPurchaseRefresh);
    ZQLogger::Log(LogModule::Debug, "_hasConditionData = ", _hasConditionData);
}

void ConditionPurchaseModel::Take(const Offer& offer) {
    activityId = offer.activityId;
    costType = static_cast<CostType>(offer.costType);
    cost = offer.cost;
    itunesID = offer.itunesId;
    discount = offer.sale;
    bgSName = offer.pictureId;
    // The end time arrives as text; if it cannot be parsed it becomes 0, and leftTime then gives
    // 0.
    _dissapearTimePort = ParseNumber<long long>(offer.displayEndTime).value_or(0);
    _accumulateTimer.Set(_dissapearTimePort, [this] { _controller.DissapearCallback(); });
    if (offer.awardList.present())
        _awardList = ProtocolAwardDataConvertHelper::ConvertToProtocolAwardDataList(offer.awardList);
    _hasConditionData = true;
}

// Keeps activityId, so the next reply can still be compared with the offer that ended.
void ConditionPurchaseModel::End() {
    _accumulateTimer.Release();
    _hasConditionData = false;
}

bool ConditionPurchaseModel::hasOpened() const {
    const auto& popups = MainUIPopupController::instance;
    return _hasConditionData && popups && popups->popUpConditionUI;
}

// Both times are in milliseconds. An end at 10000 and a server time of 6500 leave 3500, shown as 3
// seconds; a passed end gives 0.
long long ConditionPurchaseModel::leftTime() const {
    return std::max(0LL, _dissapearTimePort - SceneServerTimeMgr::instance->serverTime()) / 1000;
}

void ConditionPurchaseModel::ShowLeftTime(engine::Label* label) const {
    constexpr Colour urgent{0.91015625f, 0.125f, 0.0703125f, 1};
    const long long seconds = leftTime();
    label->text(ClientSystemHelper::GetShowTime(seconds));
    label->colour(seconds < 3600 ? urgent : Colour{});
}

}  // namespace ZQ
