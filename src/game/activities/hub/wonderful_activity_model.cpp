/*
 * Asks for the activity types and hands them to the controller as plain numbers.
 */
#include "game/activities/hub/wonderful_activity_model.h"

#include "game/activities/hub/wonderful_activity_controller.h"
#include "game/core/ui/refusal.h"
#include "game/core/while_alive.h"
#include "net/messages/activity.h"

namespace ZQ {

void WonderfulActivityModel::GetDynamicActivityTypes() {
    // If requests 3 and 4 are both under way, the reply to 3 finds _requests at 4 and is dropped.
    const int request = ++_requests;
    PomeloMsgSender::SendGetDynamicActivityTypes(WhileAlive(this, [this, request](const auto& data) {
        if (_requests == request) OnGetWondoerfulAcitivityCallBack(data);
    }));
}

void WonderfulActivityModel::OnGetWondoerfulAcitivityCallBack(const Types& data) {
    // Comes before the refusal check, so a refused request counts as initialised too.
    _controller.SetInited();
    if (NoteIfRefused(data)) return _controller.EndOpening();
    _curHaveActivity = !data.activityTypes.empty();
    std::vector<int> types;
    for (const auto& activity : data.activityTypes) types.push_back(activity.type);
    _controller.GetDynamicActivityTypesCallback(types);
}

}  // namespace ZQ
