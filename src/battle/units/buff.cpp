// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/buff.h"

#include "battle/skills/skill_type.h"

namespace ZQ {

Buff::Buff(const SkillBase& skillBase, Character* owner, Character* source) {}

FixedNum Buff::OnHit(FixedNum damage, AtkType damageType) { return {}; }

FixedNum Buff::OnReverse(FixedNum damage, Character* source) { return {}; }

void Buff::OnAttack() {}

void Buff::OnBuffAdd() {}

void Buff::OnBuffRemove() {}

void Buff::Update() {}

void Buff::Refresh(const Buff& newcomer) {}

Buff::Buff(Character* owner) {}

void Buff::InitSkillBase(const SkillBase& skillBase) {}

void Buff::Init(const std::string& buffEffectID, int loopTime, int loopAtkTimes) {}

void Buff::SetBuffEffectTypeAndDisperseable(int buffEffectType, int disperseable) {}

EmptyBuff::EmptyBuff(const std::string& buffID, int loopTime, Character* owner) : Buff(owner) {
    Init(buffID, loopTime, -1);
    buffType = SkillType::Empty;
}

}  // namespace ZQ
