/*
 * Stores the new reel count before firing the event, so listeners already read the new value.
 */
#include "game/rewards/props/talent_model.h"

#include "base/event_mgr.h"

namespace ZQ {

void TalentModel::SetTalentReelCnt(int cnt) {
    _talentReelCnt = cnt;
    if (EventMgr::instance) EventMgr::instance->TriggerAction(EventName::RefreshTalentCnt);
}

}  // namespace ZQ
