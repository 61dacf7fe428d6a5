/*
 * Moves units without walking: one skill puts the caster on a free cell beside its target, the
 * other makes caster and target trade places. Both look for free cells first and change positions
 * only through Jump.
 */
#include "battle/skills/movement_skills.h"

#include "battle/frame/path_helper.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

// The dead hold no cells: one that jumped would block some for the rest of the battle.
bool CanMove(const Character& unit) {
    return !unit.isDead() && unit.stateController()->curStateType() != StateType::Dead;
}

void Jump(Character& unit, AStarNode* cell) {
    unit.SetPos(cell);
    unit.loseFocue = true;
}

}  // namespace

void SkillBlinkHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    AStarNode* cell = AStarUtil::GetNeibourNodeCanWalk(PathHelper::GetAstarNode(target->pos()), target->capacity());
    // The target's effect has already played; without a free cell, or with a dying caster, nothing
    // else happens.
    if (!cell || !CanMove(*_source)) return;
    Jump(*_source, cell);
    _source->look().PlayEffect(_record.BlinkEffectID);
}

void SkillSwitchHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    // Kept before the jump, because _source->pos() names the new place afterwards.
    AStarNode* const place = PathHelper::GetAstarNode(_source->pos());
    AStarNode* there = AStarUtil::GetNeibourNodeCanWalk(PathHelper::GetAstarNode(target->pos()), _source->capacity());
    AStarNode* here = AStarUtil::GetNeibourNodeCanWalk(place, target->capacity());
    // Both cells and both units are tested before anyone moves, so a swap that cannot begin leaves
    // both where they stand; the effects below play either way.
    if (there && here && CanMove(*_source) && CanMove(*target)) {
        Jump(*_source, there);
        if (!AStarUtil::CheckNodeWalkable(here, target->capacity()))  // between the two, and now taken
            here = AStarUtil::GetNeibourNodeCanWalk(place, target->capacity());
        // With no free cell left the target stays put, though the caster has already moved.
        if (here) Jump(*target, here);
        _source->stateController()->SetNextState(StateType::PathFind);
        target->stateController()->SetNextState(StateType::PathFind);
    }
    _source->look().PlayEffect(_record.SwitchEffectID);
    target->look().PlayEffect(_record.SwitchEffectID);
    if (!_record.LightningEffect.empty()) _source->look().Lightning(*target, _record.LightningEffect);
}

}  // namespace ZQ
