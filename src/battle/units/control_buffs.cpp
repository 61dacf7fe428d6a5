/*
 * Takes a unit out of its player's hands while a buff lasts: stunned, fighting for another owner,
 * or barred from its skills. The constructors read duration and effect from the skill's record,
 * and OnBuffAdd and OnBuffRemove switch the condition on and off. The stun works through the
 * unit's state controller, the other two set values on the unit itself. Stun and charm keep a
 * reference to their record, which must outlive the buff.
 */
#include "battle/units/control_buffs.h"

#include "battle/units/character.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/stun_state.h"
#include "data/tables/skills.h"

namespace ZQ {

StunBuff::StunBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillStun(static_cast<const SkillStun&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skillStun.BuffEffectType, _skillStun.diperseable);
    Init(_skillStun.AddBuffId, _skillStun.StunTime, -1);
}

void StunBuff::OnBuffAdd() {
    Buff::OnBuffAdd();
    CharacterStateController& states = *_character->stateController();
    // A unit that is already stunned stays in its state and does not enter it anew.
    if (states.curStateType() != StateType::Stun) states.SetNextState(StateType::Stun);
    auto* stun = states.GetState<StunState>(StateType::Stun);
    // The state is missing for a unit without a stun state, such as a virtual one, hence the null
    // test.
    if (stun && _skillStun.Stone == 1) stun->SetIsStone();
}

void StunBuff::OnBuffRemove() {
    Buff::OnBuffRemove();
    if (!_character->isDead()) _character->stateController()->EndStun();
}

// Source comes before owner here, the reverse of the other two constructors. Only the owner goes
// to the base class, so source and skill are set by hand.
SkillCharmBuff::SkillCharmBuff(const SkillCharmControll& skill, Character* source, Character* owner)
    : Buff(owner), _skillCharmControll(skill) {
    Init(skill.BuffId, skill.ContinueTime, -1);
    _source = source;
    InitSkillBase(skill);
}

void SkillCharmBuff::OnBuffAdd() {
    Buff::OnBuffAdd();
    _character->ChangeOwner(_source->owner());
    _character->loseFocue = true;
    if (_skillCharmControll.Invincible == 1) _character->SetInvincible(true);
}

void SkillCharmBuff::OnBuffRemove() {
    Buff::OnBuffRemove();
    // A unit in its dead state keeps the owner it had when it died.
    if (_character->stateController()->curStateType() == StateType::Dead) return;
    _character->ChangeOwner(_character->initOwner());
    _character->SetInvincible(false);
}

SkillTerminalBuff::SkillTerminalBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source) {
    const auto& record = static_cast<const SkillTerminal&>(skillBase);
    Init(record.AddBuffId, record.LastTime, -1);
}

void SkillTerminalBuff::OnBuffAdd() {
    Buff::OnBuffAdd();
    _character->SetTerminaled(true);
}

void SkillTerminalBuff::OnBuffRemove() {
    Buff::OnBuffRemove();
    _character->SetTerminaled(false);
}

}  // namespace ZQ
