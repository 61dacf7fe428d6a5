#include "game/activities/hub/wonderful_activity_model.h"

#include "game/activities/hub/wonderful_activity_controller.h"
#include "game/core/ui/note_controller.h"
#include "net/messages/activity.h"
#include "net/network_helper.h"

namespace ZQ {

void WonderfulActivityModel::GetDynamicActivityTypes() {
    const int request = ++_requests;
    PomeloMsgSender::SendGetDynamicActivityTypes([this, alive = WatchLife(this), request](const auto& data) {
        if (alive() && _requests == request) OnGetWondoerfulAcitivityCallBack(data);
    });
}

void WonderfulActivityModel::OnGetWondoerfulAcitivityCallBack(const Types& data) {
    _controller.SetInited();
    if (NetworkHelper::CheckPomeloCodeIsSuccess(data.code)) {
        _curHaveActivity = !data.activityTypes.empty();
        for (const auto& activity : data.activityTypes) _controller.RegisterController(activity.type);
    } else {
        NoteController::ShowNote(data.errorMsg);
    }
    _controller.GetDynamicActivityTypesCallback({data.code, data.errorMsg});
}

}  // namespace ZQ
