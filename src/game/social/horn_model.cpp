/*
 * Stores the new count before raising the event, so listeners read the current value.
 */
#include "game/social/horn_model.h"

#include "base/event_mgr.h"

namespace ZQ {

void HornModel::SetTrumptCnt(int count) {
    _trumpCnt = count;
    if (EventMgr::instance) EventMgr::instance->TriggerAction(EventName::RefreshTrumptCnt);
}

}  // namespace ZQ
