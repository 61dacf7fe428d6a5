/*
 * Lets a unit wait for a set number of frames and then walk on, unless an enemy in guard range
 * makes it attack first.
 */
#include "battle/units/idle_state.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"

namespace ZQ {

void IdleState::SetIdleTime(int ms) { idleFrame = LockStepHelper::ConvertTimeToFrame(ms); }

void IdleState::OnUpdate() {
    constexpr int guardExtraDis = 3;  // world units
    // A unit that reaches 2 units far watches for enemies within 5.
    const FixedNum range = character()->attackDistance() + guardExtraDis;
    if (CharacterMgr::instance->GetClearestEnemy(range, character()))
        _stateController->SetNextState(StateType::Attack);
    else if (idleFrame == 0)
        return _stateController->SetNextState(StateType::PathFind);
    --idleFrame;
}

}  // namespace ZQ
