/*
 * Walks a unit towards an enemy until it is close enough to attack. Searching is costly, so each
 * unit searches at intervals and all walking units share a limit per frame, kept in CharacterMgr.
 * OnEnter sets that limit from the number of units, OnUpdate spends it, and OnLateUpdate clears
 * the count for the next frame. Between searches the move component follows the last path.
 */
#include "battle/units/path_find_state.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/frame/move_component.h"
#include "battle/frame/path_helper.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"

namespace ZQ {

namespace {
constexpr int PATH_FIND_INTERVAL = LockStepHelper::frameEachSecond() / 2;
}

void PathFindState::OnEnter() {
    CharacterState::OnEnter();
    character()->loseFocue = true;
    _pathFindTimeCost = 0;
    CharacterMgr& units = *CharacterMgr::instance;
    // Spreads the searches over the interval. With 40 units and an interval of 15 frames, 3 may
    // search in one frame; the added 1 keeps the limit above 0 for small battles.
    units.maxNumPathFindInOneFrame = static_cast<int>(units.GetAllCharacter().size()) / PATH_FIND_INTERVAL + 1;
}

void PathFindState::OnUpdate() {
    CharacterMgr& units = *CharacterMgr::instance;
    // A forced target that has died or now belongs to the unit's own team gives way to the nearest
    // enemy.
    const bool isForced = CharacterMgr::CheckTargetAlive(_forcreTarget) && _forcreTarget->team() != character()->team();
    Character* enemy = isForced ? _forcreTarget : units.GetNearestCanAtkEnemy(character());
    if (enemy && character()->CharacterInNormalAtkDistance(enemy))
        return _stateController->SetNextState(StateType::Attack);

    if (_pathFindTimeCost > 0) {
        --_pathFindTimeCost;
    } else {
        if (units.numOfPathFind >= units.maxNumPathFindInOneFrame) return;  // stands still until it may search
        ++units.numOfPathFind;
        // Only a search that was made starts the wait; a unit turned away above tries again at its
        // next update.
        _pathFindTimeCost = PATH_FIND_INTERVAL;
        MoveToCharacter(enemy);
    }
    character()->moveComponent->Update();
}

void PathFindState::OnLateUpdate() { CharacterMgr::instance->numOfPathFind = 0; }

void PathFindState::OnExit() { character()->moveComponent->Stop(); }

void PathFindState::MoveToCharacter(const Character* target) {
    const Character& unit = *character();
    // Beyond view distance no path to the target is searched.
    if (CharacterMgr::instance->GetColliderDisBetweenCharacters(&unit, target) > Character::viewDistance())
        return unit.moveComponent->MoveToProtoal();
    AStarUtil::GetPath(PathHelper::GetAstarNode(unit.pos()), PathHelper::GetAstarNode(target->pos()), _targetPath,
                       unit.capacity(), target->capacity(), unit.attackDistance());
    unit.moveComponent->MoveByPath(_targetPath);  // for who is walled in, on along the former one
}

}  // namespace ZQ
