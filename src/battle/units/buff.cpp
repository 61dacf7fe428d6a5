// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/buff.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/match/player.h"
#include "battle/units/character.h"
#include "core/base/reflect.h"
#include "data/tables/battle.h"
#include "data/tables/skills.h"

#include "battle/skills/skill_type.h"

namespace ZQ {

Buff::Buff(const SkillBase& skillBase, Character* owner, Character* source) : Buff(owner) {
    _source = source;
    InitSkillBase(skillBase);
    if (!source) return;
    _sourceRootCardID = source->GetSourceCardID();
    _sourceNumberID = source->owner()->numberID();
}

FixedNum Buff::OnHit(FixedNum damage, AtkType damageType) { return {}; }

FixedNum Buff::OnReverse(FixedNum damage, Character* source) { return {}; }

void Buff::OnAttack() {}

void Buff::OnBuffAdd() {}

void Buff::OnBuffRemove() {}

void Buff::Update() {}

void Buff::Refresh(const Buff& newcomer) {}

Buff::Buff(Character* owner) : buffType(SkillType::Empty), _character(owner) {}

void Buff::InitSkillBase(const SkillBase& skillBase) {
    _skillBase = &skillBase;
    _buffTriggerCondition = static_cast<ConditionTrigger>(skillBase.TriggerCondition);
    _groupID = skillBase.GroupId;
    _priority = skillBase.Priority;
    _skillID = skillBase.Id;
    buffType = EnumFromName<SkillType>(skillBase.SkillType).value_or(SkillType::Empty);
}

void Buff::Init(const std::string& buffEffectID, int loopTime, int loopAtkTimes) {
    _sdBuff = SDBuff::GetElement(buffEffectID);
    _isPerpetual = loopTime < 1;
    if (!_isPerpetual) loopFrame = _loopFrameTmp = LockStepHelper::ConvertTimeToFrame(loopTime);
    _loopAtkTimes = _loopAtkTimesTmps = loopAtkTimes;
}

void Buff::SetBuffEffectTypeAndDisperseable(int buffEffectType, int disperseable) {
    _buffEffectType = static_cast<BuffEffectType>(buffEffectType);
    _disperseable = disperseable == 2;
}

EmptyBuff::EmptyBuff(const std::string& buffID, int loopTime, Character* owner) : Buff(owner) {
    Init(buffID, loopTime, -1);
}

}  // namespace ZQ
