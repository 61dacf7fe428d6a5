/*
 * Takes the reply to an activity's data request: a refusal ends the hub's pending opening, a
 * success is passed on to the hub.
 */
#include "game/activities/hub/wonderful_activety_base_controller.h"

#include "game/activities/hub/wonderful_activity_controller.h"
#include "net/network_helper.h"

namespace ZQ {

void WonderfulActivetyBaseController::GetDataCallback(const NetworkMsgResponse& response) {
    const auto hub = WonderfulActivityController::instance;
    if (!hub) return;
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return hub->EndOpening();
    // Set first, because the hub at once checks this flag on its listed activities.
    _getDataSucceed = true;
    hub->OnBaseControllerGetDataSucceed();
}

}  // namespace ZQ
