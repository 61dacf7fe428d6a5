#include "game/activities/hub/wonderful_activety_base_controller.h"

#include "game/activities/hub/wonderful_activity_controller.h"
#include "net/network_helper.h"

namespace ZQ {

void WonderfulActivetyBaseController::GetDataCallback(const NetworkMsgResponse& response) {
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return;
    SetGetDataSucceed();
    if (const auto hub = WonderfulActivityController::instance) hub->OnBaseControllerGetDataSucceed();
}

}  // namespace ZQ
