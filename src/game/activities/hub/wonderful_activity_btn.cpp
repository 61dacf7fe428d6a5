/*
 * Ties a tab's toggle and red dot to the activity behind it. The activity is held weakly, so a tab
 * whose activity is gone shows no dot and opens nothing.
 */
#include "game/activities/hub/wonderful_activity_btn.h"

#include "base/event_mgr.h"
#include "engine/node.h"
#include "game/activities/hub/wonderful_activety_base_controller.h"
#include "game/activities/hub/wonderful_activity_controller.h"

namespace ZQ {

void WonderfulActivityBtn::Created() {
    btn->changed.Add(this, &WonderfulActivityBtn::RefreshUI);
    if (EventMgr::instance)
        EventMgr::instance->RegisterAction(EventName::RefreshWonderfulRedDot, this,
                                           &WonderfulActivityBtn::RefreshRedDot);
}

void WonderfulActivityBtn::Init(const std::shared_ptr<WonderfulActivetyBaseController>& controller) {
    _controller = controller;
    label->text(controller->GetActiviyName());
    deepLabel->text(label->text());
    RefreshRedDot();
}

void WonderfulActivityBtn::Choose() {
    // Switching on a toggle that is on already is no change, so this case draws directly; the
    // other reaches RefreshUI through the changed event.
    if (isChosen())
        RefreshUI();
    else
        btn->on(true);
}

void WonderfulActivityBtn::RefreshUI() {
    RefreshRedDot();
    const auto hub = WonderfulActivityController::instance;
    // The event does not say which way the toggle went, so a tab that is being left must not show
    // its activity.
    if (const auto activity = _controller.lock(); activity && hub && isChosen()) hub->ShowActivity(*activity);
}

void WonderfulActivityBtn::RefreshRedDot() {
    const auto activity = _controller.lock();
    redDot->active(activity && activity->CheckRedDot());
}

}  // namespace ZQ
