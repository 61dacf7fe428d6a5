/*
 * Keeps the lifetime of an effect on a unit. Update runs in every frame and either counts frames
 * down or, for a buff without end, checks the hit-point condition of its skill; OnAttack counts
 * attacks separately. Whichever limit is reached first calls OnBuffRemove, which ends the visuals
 * and takes the buff off its owner. Refresh raises both counters again.
 */
#include "battle/units/buff.h"

#include <algorithm>
#include <utility>

#include "base/reflect.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/match/player.h"
#include "battle/skills/skill_type.h"
#include "battle/units/character.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/battle.h"
#include "data/tables/skills.h"

namespace ZQ {

Buff::Buff(Character* owner) : buffType(SkillType::Empty), _character(owner) {}

Buff::Buff(const SkillBase& skillBase, Character* owner, Character* source) : Buff(owner) {
    _source = source;
    InitSkillBase(skillBase);
    // Without a source the credit fields keep their defaults: an empty card id and -1.
    if (!source) return;
    _sourceRootCardID = source->GetSourceCardID();
    _sourceNumberID = source->owner()->numberID();
}

void Buff::InitSkillBase(const SkillBase& skillBase) {
    _skillBase = &skillBase;
    // An unknown type name becomes Empty. Other code casts a buff by this value, so it has to fit
    // the class that was created.
    buffType = EnumFromName<SkillType>(skillBase.SkillType).value_or(SkillType::Empty);
}

void Buff::Init(const std::string& buffEffectID, int loopTime, int loopAtkTimes) {
    _sdBuff = SDBuff::GetElement(buffEffectID);
    _isPerpetual = loopTime < 1;
    // A buff without end keeps loopFrame at 0, and Update never looks at its frame counter.
    if (!_isPerpetual) loopFrame = _loopFrameTmp = LockStepHelper::ConvertTimeToFrame(loopTime);
    _loopAtkTimes = _loopAtkTimesTmps = loopAtkTimes;
}

void Buff::SetBuffEffectTypeAndDisperseable(int buffEffectType, int disperseable) {
    _buffEffectType = static_cast<BuffEffectType>(buffEffectType);
    _disperseable = disperseable == 2;
}

std::optional<std::string_view> Buff::groupID() const {
    if (!_skillBase || !_skillBase->GroupId) return std::nullopt;
    return *_skillBase->GroupId;
}

std::optional<std::string_view> Buff::skillID() const {
    if (!_skillBase) return std::nullopt;
    return _skillBase->Id;
}

int Buff::priority() const { return _skillBase ? _skillBase->Priority : 0; }

FixedNum Buff::OnHit(FixedNum, AtkType) { return 0; }

FixedNum Buff::OnReverse(FixedNum, Character*) { return 0; }

void Buff::OnAttack() {
    // With 3 attacks, the first two lower the counter to 2 and 1, and the third brings it to 0 and
    // ends the buff. A start value of -1 returns at once, so attacks never end it.
    if (_loopAtkTimesTmps < 1 || --_loopAtkTimesTmps > 0) return;
    // Keeps a further attack from ending it a second time.
    _loopAtkTimesTmps = -1;
    OnBuffRemove();
}

void Buff::OnBuffAdd() {
    // A dead owner still gets the buff, but no visuals are started.
    const bool body = _character->stateController()->curStateType() == StateType::Dead;
    if (_sdBuff && !body) _loopEffect = _character->look().BuffBegan(*_sdBuff);
}

void Buff::OnBuffRemove() {
    // The token is handed over and zeroed, so a repeated call can't end the same visual twice.
    if (_sdBuff) _character->look().BuffEnded(*_sdBuff, std::exchange(_loopEffect, 0));
    _character->RemoveBuff(this);
}

// The counter is compared before it drops: with 3 frames, three updates see 3, 2 and 1, and the
// fourth sees 0 and removes the buff.
void Buff::Update() {
    OnBuffUpdate();
    if (_isPerpetual)
        CheckCondition();
    else if (_loopFrameTmp-- == 0)
        OnBuffRemove();
}

// What a skill gave for few or for many hit points lasts as long as they are.
void Buff::CheckCondition() {
    // Without a skill row the trigger is 0 and TriggerParam is not read.
    const auto trigger = static_cast<ConditionTrigger>(_skillBase ? _skillBase->TriggerCondition : 0);
    if (trigger == ConditionTrigger::SelfHpLessThan &&
        !_character->CheckHpLessThanPercent(_skillBase->TriggerParam[0])) {
        OnBuffRemove();
        _character->onHpLessThanSkill = nullptr;
    }
    if (trigger == ConditionTrigger::SelfHpMoreThan &&
        !_character->CheckHpMoreThanPercent(_skillBase->TriggerParam[0])) {
        OnBuffRemove();
        _character->onHpMoreThanSkill = nullptr;
    }
}

void Buff::Refresh() {
    // With 90 frames in full and 40 left, this gives 90; it never shortens what is left.
    _loopFrameTmp = std::max(_loopFrameTmp, loopFrame);
    _loopAtkTimesTmps = std::max(_loopAtkTimesTmps, _loopAtkTimes);
}

EmptyBuff::EmptyBuff(const std::string& buffID, int loopTime, Character* owner) : Buff(owner) {
    // The -1 leaves attacks uncounted, so only time ends it here; with a loopTime below 1 it stays
    // until something else removes it.
    Init(buffID, loopTime, -1);
}

}  // namespace ZQ
