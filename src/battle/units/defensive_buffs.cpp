/*
 * Lets a unit avoid part of what is done to it. Parry answers how much of a hit it prevents,
 * reverse how much is thrown back, and neither changes the hitter's or attacker's hit points by
 * that amount itself, except where parry turns damage into healing. Magic immunity is a switch on
 * the unit that is set for the buff's duration. Immunity to stuns is a question that the code
 * applying a stun has to ask.
 */
#include "battle/units/defensive_buffs.h"

#include <algorithm>

#include "base/reflect.h"
#include "base/text.h"
#include "battle/frame/random_helper.h"
#include "battle/skills/skill_base_helper.h"
#include "battle/units/character_mgr.h"
#include "data/tables/skills.h"

namespace ZQ {

// A maximum of 0 or less in the record means no limit, which is kept as the largest number so that
// the minimum in OnHit needs no special case.
SkillParryBuff::SkillParryBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source),
      _skillParry(static_cast<const SkillParry&>(skillBase)),
      _parryMax(_skillParry.MaxAbsorbDamage > 0 ? _skillParry.MaxAbsorbDamage : FixedNum::MAX) {
    SetBuffEffectTypeAndDisperseable(_skillParry.BuffEffectType, _skillParry.diperseable);
    Init(_skillParry.AddBuffId, _skillParry.loopTime, -1);
}

FixedNum SkillParryBuff::OnHit(FixedNum damage, AtkType damageType) {
    // The draw comes before the type test, so a hit of a type that is not parried uses a random
    // number too. Swapping the tests would shift the later draws of the battle.
    if (!RandomHelper::MeetBattleProb(_skillParry.ParryProbability)) return 0;
    if (std::ranges::find(_skillParry.DamageType, EnumName(damageType)) == _skillParry.DamageType.end()) return 0;
    // Conversion heals by the full damage and prevents all of it, without touching the pool.
    if (_skillParry.convertDamageToHp == 1) {
        _character->HealHp(damage);
        return damage;
    }
    const FixedNum parry = _skillParry.ParryValue + damage * _skillParry.ParryPercent / 100;
    // With a ParryValue of 10 and 20 percent, a hit of 100 gives 30, but only 25 if that is all
    // the pool has left. A hit of 6 takes 6 from the pool, not 10.
    const FixedNum absorbed = std::min({parry, damage, _parryMax});
    // An unlimited pool is not used up.
    if (_skillParry.MaxAbsorbDamage > 0) _parryMax -= absorbed;
    _character->look().PlayEffect(_skillParry.ParryEffectId);
    if (_parryMax <= 0) OnBuffRemove();
    return absorbed;
}

SkillReverseBuff::SkillReverseBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skillReverse(static_cast<const SkillReverse&>(skillBase)) {
    Init(_skillReverse.AddBuffId, -1, -1);
}

FixedNum SkillReverseBuff::OnReverse(FixedNum damage, Character* source) {
    // Tested before the draw, so a source that is no longer alive uses no random number.
    if (!CharacterMgr::CheckTargetAlive(source)) return 0;
    if (!RandomHelper::MeetBattleProb(_skillReverse.TriggerParam[0])) return 0;
    if (!SkillBaseHelper::CheckTargetTypeCanBeSelected(_skillReverse.TargetType, source)) return 0;
    // The multiple is in percent: 50 throws 40 of 80 damage back.
    return damage * _skillReverse.ReverseMultiple / 100;
}

SkillMagicImmuneBuff::SkillMagicImmuneBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source) {
    Init("", static_cast<const SkillMagicImmune&>(skillBase).ContinueTime, -1);
}

void SkillMagicImmuneBuff::OnBuffAdd() {
    _character->SetSkillMagicImmune(true);
    Buff::OnBuffAdd();
}

void SkillMagicImmuneBuff::OnBuffRemove() {
    _character->SetSkillMagicImmune(false);
    Buff::OnBuffRemove();
}

SkillImmuneOtherSkillBuff::SkillImmuneOtherSkillBuff(const SkillBase& skillBase, Character* owner, Character* source)
    : Buff(skillBase, owner, source), _skilImmuneOtherSkill(static_cast<const SkillImmuneOtherSkill&>(skillBase)) {
    SetBuffEffectTypeAndDisperseable(_skilImmuneOtherSkill.BuffEffectType, _skilImmuneOtherSkill.diperseable);
    Init("-1", -1, -1);
}

// The two lists belong together by index, and entries beyond the shorter one are ignored. Bars
// around both texts make whole entries match: type 2 is not found in "|1|12|", while 12 is.
bool SkillImmuneOtherSkillBuff::CheckCanImmuneStunBuff(const SkillStun& skillStune) const {
    const auto& kinds = _skilImmuneOtherSkill.ImmuneSkilltype;
    const auto& stunTypes = _skilImmuneOtherSkill.ImmuneSkillparams;
    const std::string type = Str("|", skillStune.Stuntype, "|");
    for (std::size_t i = 0; i < kinds.size() && i < stunTypes.size(); ++i)
        if (kinds[i] == skillStune.SkillType && Str("|", stunTypes[i], "|").find(type) != std::string::npos)
            return true;
    return false;
}

}  // namespace ZQ
