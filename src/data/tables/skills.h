/*
 * Gives each kind of skill a record type: SkillBase holds the shared columns and every kind adds
 * its own. A kind derives from StaticData with itself and SkillBase as arguments, so code that
 * holds a SkillBase pointer can read the shared columns and use dynamic_cast to get at the rest.
 * The Boost.Describe list under a kind names SkillBase as its base and only the kind's own
 * columns, and a new column has to go into both struct and list. The records hold data without
 * behaviour and refer to other skills, buffs, bullets and cards by string id.
 */
#pragma once
#include "base/fixed_num.h"
#include "data/static_data_base.h"

namespace ZQ {

// Skills, a table a kind. A skill's id is the name of its kind, "_", its level and a number of three digits. Times are
// in milliseconds; integers named Percent, Rate or Probability are %. BuffEffectType is 1 for a positive and 2 for a
// negative buff, and 2 in `diperseable` lets it be dispelled. Names ending in Read or Abs are only shown.

// The columns that all kinds share.
struct SkillBase : StaticData<SkillBase> {
    // Without a virtual function, dynamic_cast from SkillBase would not compile, and deleting a
    // kind through a SkillBase pointer would be undefined. Declaring the destructor also keeps the
    // compiler from adding move operations to SkillBase, so moving a record still copies this
    // shared part.
    virtual ~SkillBase() = default;  // so that a record can be asked for its kind

    // The level is text here and is also part of the id: SkillStun at level 2 with number 013 has
    // the id "SkillStun_2013".
    std::string level, Icon, Name, Description, SimDescription;
    int TargetSelectLogic = 0;     // SkillTarget
    int Target = 0;                // SkillTargetFaction
    List<std::string> TargetType;  // CardType or Sex of those it can hit; empty: all
    std::string TargetSpecies;
    int ReleaseRange = 0, TargetRange = 0;  // world units: around the caster, around the point of the hit
    int TargetAngle = 0, TargetCount = 0;
    std::string SkillAnim;
    int SkillActionTime = 0;
    List<std::string> SpellEffect_id;
    std::string TargetEffectId, RegionEffectId;
    int MagicCost = 0;
    int TriggerCondition = 0;  // ConditionTrigger
    List<int> TriggerParam;
    std::string AddtionSkillId, BulletId;
    int IsIgnoreMagicImmune = 0, CanDodge = 0;
    // An optional keeps the two apart: an unset value equals another unset one but not a set empty
    // string. A plain string would merge the two groups.
    std::optional<std::string> GroupId;  // none and "" are two groups
    int Priority = 0;
    // The kind is stated three times, here, at the front of the id and by the record's C++ type,
    // and the three have to agree.
    std::string SkillType;  // the kind
};
// StaticDataBase is named although it is reached through StaticData. The kinds name SkillBase in
// the same way, so reflection that follows the bases finds the shared columns and no kind has to
// list them again.
BOOST_DESCRIBE_STRUCT(SkillBase, (StaticDataBase),
                      (level, Icon, Name, Description, SimDescription, TargetSelectLogic, Target, TargetType,
                       TargetSpecies, ReleaseRange, TargetRange, TargetAngle, TargetCount, SkillAnim, SkillActionTime,
                       SpellEffect_id, TargetEffectId, RegionEffectId, MagicCost, TriggerCondition, TriggerParam,
                       AddtionSkillId, BulletId, IsIgnoreMagicImmune, CanDodge, GroupId, Priority, SkillType))

struct SkillDamage : StaticData<SkillDamage, SkillBase> {
    int DamageValue = 0;
    std::string DamageType;  // of the fixed and the hp-based parts
    // AttackPercent is in whole percent: 150 means 150 / 100 = 1.5 times. DamageType does not
    // speak for this part, only for the fixed and the hp-based ones.
    int AttackPercent = 0, EnemyHpBelow = 0, TargetLoseHpPercent = 0, MaxExtraDamage = 0, IsTriggerOntHit = 0,
        HpFullPercentDamage = 0;
    std::string DamagePerSecondRead;
};
BOOST_DESCRIBE_STRUCT(SkillDamage, (SkillBase),
                      (DamageValue, DamageType, AttackPercent, EnemyHpBelow, TargetLoseHpPercent, MaxExtraDamage,
                       IsTriggerOntHit, HpFullPercentDamage, DamagePerSecondRead))

struct SkillCrit : StaticData<SkillCrit, SkillBase> {
    FixedNum Multiple;
    // MultipleRead is only shown, so a change to Multiple does not reach what players read until
    // this text is changed too.
    std::string MultipleRead, CritNumEffect;
};
BOOST_DESCRIBE_STRUCT(SkillCrit, (SkillBase), (Multiple, MultipleRead, CritNumEffect))

struct SkillManaAbsorb : StaticData<SkillManaAbsorb, SkillBase> {
    int ManaAbsorb = 0, PhantasmDamage = 0, PhantasmMana = 0;
};
BOOST_DESCRIBE_STRUCT(SkillManaAbsorb, (SkillBase), (ManaAbsorb, PhantasmDamage, PhantasmMana))

struct SkillStun : StaticData<SkillStun, SkillBase> {
    int DamageValue = 0;
    std::string DamageType;
    int StunTime = 0;  // ms
    std::string AddBuffId;
    int AttackPercent = 0;
    std::string StunTimeRead, CastFinishedEffect;
    int Stone = 0;     // 1: looks petrified
    // A category rather than a flag. It is an int here but part of a text in
    // SkillImmuneOtherSkill, so matching the two needs a conversion.
    int Stuntype = 0;  // what SkillImmuneOtherSkill names
    // Two separate questions: which sign the buff has, and whether it can be dispelled. Both start
    // at 0, which is neither sign and not the 2 that allows dispelling.
    int BuffEffectType = 0, diperseable = 0;
    std::string Damageread;
};
BOOST_DESCRIBE_STRUCT(SkillStun, (SkillBase),
                      (DamageValue, DamageType, StunTime, AddBuffId, AttackPercent, StunTimeRead, CastFinishedEffect,
                       Stone, Stuntype, BuffEffectType, diperseable, Damageread))

struct SkillTerminal : StaticData<SkillTerminal, SkillBase> {
    std::string AddBuffId;
    // The duration is called LastTime here and ContinueTime in many other kinds, so code that
    // looks for durations by name has to know both.
    int LastTime = 0;  // ms
};
BOOST_DESCRIBE_STRUCT(SkillTerminal, (SkillBase), (AddBuffId, LastTime))

struct SkillCharmControll : StaticData<SkillCharmControll, SkillBase> {
    int Invincible = 0;
    int ContinueTime = 0;  // ms
    std::string ContinueTimeRead, BuffId;
};
BOOST_DESCRIBE_STRUCT(SkillCharmControll, (SkillBase), (Invincible, ContinueTime, ContinueTimeRead, BuffId))

// Both per second.
struct SkillCharmDamage : StaticData<SkillCharmDamage, SkillBase> {
    // Amounts for a whole second have to be scaled to the time step: 30 over 100 ms is 30 * 100 /
    // 1000 = 3. With plain ints, 5 over the same step would come out as 0.
    int SkillCharmSkillDamage = 0, SkillCharmHealth = 0;
};
BOOST_DESCRIBE_STRUCT(SkillCharmDamage, (SkillBase), (SkillCharmSkillDamage, SkillCharmHealth))

struct SkillTaunt : StaticData<SkillTaunt, SkillBase> {};
// No columns of its own, but still a separate type, since the type is what tells the kind. The
// empty list keeps the shared columns within reach of reflection.
BOOST_DESCRIBE_STRUCT(SkillTaunt, (SkillBase), ())

struct SkillStay : StaticData<SkillStay, SkillBase> {
    int StayTime = 0;  // ms
    int SkillCD = 0;
};
BOOST_DESCRIBE_STRUCT(SkillStay, (SkillBase), (StayTime, SkillCD))

struct SkillHeal : StaticData<SkillHeal, SkillBase> {
    // Different units: HealValue is an amount and HealPercent a percentage, so the percentage has
    // to be worked out before the two can be added.
    int HealValue = 0, HealPercent = 0;
};
BOOST_DESCRIBE_STRUCT(SkillHeal, (SkillBase), (HealValue, HealPercent))

struct SkillHPPercent : StaticData<SkillHPPercent, SkillBase> {
    int CriticalHpPercent = 0;
    List<std::string> LowerBuffSkillID, HigherBuffSkillID;
    std::string ParamRead;
    int BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillHPPercent, (SkillBase),
                      (CriticalHpPercent, LowerBuffSkillID, HigherBuffSkillID, ParamRead, BuffEffectType, diperseable))

struct SkillDamagePerSecond : StaticData<SkillDamagePerSecond, SkillBase> {
    int DamageValue = 0;
    std::string DamageType;
    int ContinueTime = 0;  // ms
    std::string AddBuffId;
    // ContinueTimeRead is an int here and in SkillLaser, SkillSummon and SkillPhantom, but a
    // string in the other kinds that have it. Code that shows it cannot treat all kinds alike.
    int CanOverlay = 0, ContinueTimeRead = 0, BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillDamagePerSecond, (SkillBase),
                      (DamageValue, DamageType, ContinueTime, AddBuffId, CanOverlay, ContinueTimeRead, BuffEffectType,
                       diperseable))

struct SkillDot : StaticData<SkillDot, SkillBase> {
    // An interval of 500 fits 3000 / 500 = 6 times into a ContinueTime of 3000. The default 0 must
    // be ruled out before anything divides by it.
    int IntervalTime = 0;  // ms
    std::string CallSkill;
    int ContinueTime = 0;  // ms
    std::string ContinueTimeRead, IntervalTimeRead, DamageRead;
    int CreateVirtualRole = 0;  // 1: an unseen carrier casts, standing on the target's cell
    int ShaderTarget = 0, BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillDot, (SkillBase),
                      (IntervalTime, CallSkill, ContinueTime, ContinueTimeRead, IntervalTimeRead, DamageRead,
                       CreateVirtualRole, ShaderTarget, BuffEffectType, diperseable))

struct SkillMagicImmune : StaticData<SkillMagicImmune, SkillBase> {
    int ContinueTime = 0;  // ms
    std::string ContinueTimeRead;
    int BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillMagicImmune, (SkillBase), (ContinueTime, ContinueTimeRead, BuffEffectType, diperseable))

struct SkillImmuneOtherSkill : StaticData<SkillImmuneOtherSkill, SkillBase> {
    List<std::string> ImmuneSkilltype;
    // Paired by position with the list above: "SkillStun" there and "1|3" here name the stuns
    // whose Stuntype is 1 or 3. An entry added to one list needs its partner at the same place in
    // the other.
    List<std::string> ImmuneSkillparams;  // a text for each kind above: categories joined by "|"
    int BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillImmuneOtherSkill, (SkillBase),
                      (ImmuneSkilltype, ImmuneSkillparams, BuffEffectType, diperseable))

struct SkillDisperseBuff : StaticData<SkillDisperseBuff, SkillBase> {
    // The same numbers as BuffEffectType, so the two compare directly. With 2, a buff with
    // BuffEffectType 2 and diperseable 2 fits; with diperseable 0 it does not, whatever its sign.
    int DisperseType = 0;  // 1 positive, 2 negative buffs
};
BOOST_DESCRIBE_STRUCT(SkillDisperseBuff, (SkillBase), (DisperseType))

struct SkillParry : StaticData<SkillParry, SkillBase> {
    int ParryProbability = 0, ParryValue = 0, ParryPercent = 0;
    // A list, as in SkillReverse, where the damaging kinds have a single string. Matching one
    // against the other is a search, not a comparison.
    List<std::string> DamageType;
    std::string ParryEffectId;
    // Test for 0 before using this as a bound: taken as an ordinary limit, it would leave nothing
    // to absorb.
    int MaxAbsorbDamage = 0;  // 0: no limit
    std::string AddBuffId, ParryNumEffect;
    int BuffEffectType = 0, diperseable = 0, convertDamageToHp = 0;
    int loopTime = 0;  // ms
};
BOOST_DESCRIBE_STRUCT(SkillParry, (SkillBase),
                      (ParryProbability, ParryValue, ParryPercent, DamageType, ParryEffectId, MaxAbsorbDamage,
                       AddBuffId, ParryNumEffect, BuffEffectType, diperseable, convertDamageToHp, loopTime))

struct SkillReverse : StaticData<SkillReverse, SkillBase> {
    // 150 stands for 150 / 100 = 1.5. Multiple in SkillCrit is a FixedNum and can hold a fraction
    // directly, so the two are not interchangeable.
    int ReverseMultiple = 0;  // %
    std::string AddBuffId;
    List<std::string> DamageType;
    int BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillReverse, (SkillBase), (ReverseMultiple, AddBuffId, DamageType, BuffEffectType, diperseable))

struct SkillPermanent : StaticData<SkillPermanent, SkillBase> {
    // These seven columns come back in SkillProperty and SkillAura, but the three structs share no
    // code for them, so a new property has to be added to each. Unlike those two, this kind has no
    // ContinueTime and no columns for the sign of a buff.
    int AttackValue = 0, AttackPercent = 0, ArmorValue = 0, AttackSpeedPercent = 0, MoveSpeedPercent = 0,
        HpRecoveryValue = 0, HpRecoveryPercent = 0;
    std::string AddBuffId;
    int SuckBloodRate = 0, DodgeRate = 0, HitRate = 0;
    // Two values in one string, divided at the comma: "glow,Rage" is the effect glow with the text
    // Rage.
    std::string PermanentEffect;  // "effect,text"
    int SkillDamagePerSecond = 0;
};
BOOST_DESCRIBE_STRUCT(SkillPermanent, (SkillBase),
                      (AttackValue, AttackPercent, ArmorValue, AttackSpeedPercent, MoveSpeedPercent, HpRecoveryValue,
                       HpRecoveryPercent, AddBuffId, SuckBloodRate, DodgeRate, HitRate, PermanentEffect,
                       SkillDamagePerSecond))

struct SkillPromoteRate : StaticData<SkillPromoteRate, SkillBase> {
    std::string ExtralSkillID;
    int PromoteRate = 0;
    int ContinueTime = 0;  // ms
    // Ends in ID where other kinds have AddBuffId. Reflection reports names exactly as spelled, so
    // a search by name for one misses the other.
    std::string AddBuffID;
    int ContinueAttackTimes = 0;
    std::string ContinueTimeRead;
    int BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillPromoteRate, (SkillBase),
                      (ExtralSkillID, PromoteRate, ContinueTime, AddBuffID, ContinueAttackTimes, ContinueTimeRead,
                       BuffEffectType, diperseable))

struct SkillAddBuff : StaticData<SkillAddBuff, SkillBase> {
    List<std::string> AddSkillId;
};
BOOST_DESCRIBE_STRUCT(SkillAddBuff, (SkillBase), (AddSkillId))

struct SkillTeam : StaticData<SkillTeam, SkillBase> {
    int MemberCount = 0;
    std::string ExtralSkillID;
};
BOOST_DESCRIBE_STRUCT(SkillTeam, (SkillBase), (MemberCount, ExtralSkillID))

struct SkillVolume : StaticData<SkillVolume, SkillBase> {
    int VulumeCount = 0;
    std::string VolumeCardID;
};
BOOST_DESCRIBE_STRUCT(SkillVolume, (SkillBase), (VulumeCount, VolumeCardID))

struct SkillBounty : StaticData<SkillBounty, SkillBase> {
    FixedNum BountyMultiple;
    // An int, so it cannot show a fraction that BountyMultiple may hold.
    int BountyMultipleRead = 0;
};
BOOST_DESCRIBE_STRUCT(SkillBounty, (SkillBase), (BountyMultiple, BountyMultipleRead))

struct SkillSputter : StaticData<SkillSputter, SkillBase> {
    // Whole world units only; the ranges of SkillEjector and SkillDivide are FixedNum and can have
    // fractions.
    int SputterRange = 0;  // world units
    int MaxEnemyCount = 0, DamageValue = 0;
    std::string DamageType;
    int AttackDamagePercent = 0;
};
BOOST_DESCRIBE_STRUCT(SkillSputter, (SkillBase),
                      (SputterRange, MaxEnemyCount, DamageValue, DamageType, AttackDamagePercent))

struct SkillEjector : StaticData<SkillEjector, SkillBase> {
    int EjectorTimes = 0;
    FixedNum EjectorRange;  // world units
    // With 20, a hit of 100 is worth 100 * (100 - 20) / 100 = 80 after one jump.
    int DamageDamping = 0;  // % lost with each jump
    // Also chooses what the skill does: 0 makes it a damaging skill, any other value a healing
    // one. Setting it on a damaging record therefore changes the skill's nature, not just a
    // number.
    int HealValue = 0;      // 0: it hurts
    std::string EjectorRangeRead, LightningEffect;
    int DamageValue = 0;
    std::string DamageType;
};
BOOST_DESCRIBE_STRUCT(SkillEjector, (SkillBase),
                      (EjectorTimes, EjectorRange, DamageDamping, HealValue, EjectorRangeRead, LightningEffect,
                       DamageValue, DamageType))

struct SkillLaser : StaticData<SkillLaser, SkillBase> {
    int DamageDistance = 0, DamageWidth = 0;  // world units
    int DamagePerSecond = 0;
    std::string DamageType;
    int IsTriggerOntHit = 0;
    std::string BuffId;
    int BuffContinueTime = 0;  // ms
    int ContinueTimeRead = 0;
};
BOOST_DESCRIBE_STRUCT(SkillLaser, (SkillBase),
                      (DamageDistance, DamageWidth, DamagePerSecond, DamageType, IsTriggerOntHit, BuffId,
                       BuffContinueTime, ContinueTimeRead))

struct SkillMultiAttack : StaticData<SkillMultiAttack, SkillBase> {
    std::string ExtralBulletID;
    // Counted from the first bullet, so 0 puts both at the same moment.
    int ExtralBulletTime = 0;  // ms after the first
};
BOOST_DESCRIBE_STRUCT(SkillMultiAttack, (SkillBase), (ExtralBulletID, ExtralBulletTime))

struct SkillDivide : StaticData<SkillDivide, SkillBase> {
    FixedNum DivideRange;  // world units
    int MaxEnemyCount = 0, ExtraDamage = 0;
    std::string DamageType, LightningEffect;
};
BOOST_DESCRIBE_STRUCT(SkillDivide, (SkillBase), (DivideRange, MaxEnemyCount, ExtraDamage, DamageType, LightningEffect))

struct SkillSummon : StaticData<SkillSummon, SkillBase> {
    std::string SummonCardId;
    int SummonCount = 0;
    // Here 0 is a marker and not a length. Code that adds it to the start time has to test for it
    // first, or a unit meant to stay would be gone at once.
    int ContinueTime = 0;      // ms; 0: without end
    FixedNum ForwardDistance;  // world units
    int ContinueTimeRead = 0;
    std::string SummonLevel;
    // The sign for no limit is -1 here but 0 in MaxAbsorbDamage of SkillParry. The default 0 is
    // thus a real limit, and a plain "count < limit" test would wrongly refuse at -1.
    int MaxSummonTimes = 0;  // -1: no limit
    int DamageRead = 0;
};
BOOST_DESCRIBE_STRUCT(SkillSummon, (SkillBase),
                      (SummonCardId, SummonCount, ContinueTime, ForwardDistance, ContinueTimeRead, SummonLevel,
                       MaxSummonTimes, DamageRead))

struct SkillPhantom : StaticData<SkillPhantom, SkillBase> {
    int PhantomCount = 0, AttackPercent = 0, HitPercent = 0;
    // The marker 0 needs the same test as in SkillSummon before an end time is worked out.
    int ContinueTime = 0;  // ms; 0: without end
    int ContinueTimeRead = 0;
    std::string BirthEffect, DeathEffect;
    int Invincible = 0;
};
BOOST_DESCRIBE_STRUCT(SkillPhantom, (SkillBase),
                      (PhantomCount, AttackPercent, HitPercent, ContinueTime, ContinueTimeRead, BirthEffect,
                       DeathEffect, Invincible))

struct SkillRebirth : StaticData<SkillRebirth, SkillBase> {
    int ContinueTime = 0;  // ms; 0: without end
    int Invincible = 0;
    int DelayTime = 0;  // ms
    std::string RebornEffectID, DeathEffectID, ContinueTimeRead;
};
BOOST_DESCRIBE_STRUCT(SkillRebirth, (SkillBase),
                      (ContinueTime, Invincible, DelayTime, RebornEffectID, DeathEffectID, ContinueTimeRead))

struct SkillBlink : StaticData<SkillBlink, SkillBase> {
    std::string BlinkEffectID;
};
BOOST_DESCRIBE_STRUCT(SkillBlink, (SkillBase), (BlinkEffectID))

struct SkillSwitch : StaticData<SkillSwitch, SkillBase> {
    // StunTimeRead is only shown; this kind has no StunTime column behind it.
    std::string SwitchEffectID, LightningEffect, StunTimeRead;
};
BOOST_DESCRIBE_STRUCT(SkillSwitch, (SkillBase), (SwitchEffectID, LightningEffect, StunTimeRead))

struct SkillBothWay : StaticData<SkillBothWay, SkillBase> {
    // Target in SkillBase is a single value, so the skills for the two sides are kept in a list
    // each.
    List<std::string> TargetSelfSkills, TargetEnemySkills;
};
BOOST_DESCRIBE_STRUCT(SkillBothWay, (SkillBase), (TargetSelfSkills, TargetEnemySkills))

struct SkillProperty : StaticData<SkillProperty, SkillBase> {
    // The same first columns as SkillPermanent, here with a ContinueTime and a buff sign. They are
    // members of this struct alone, so code written for one kind does not fit the other without a
    // template or a copy.
    int AttackValue = 0, AttackPercent = 0, ArmorValue = 0, AttackSpeedPercent = 0, MoveSpeedPercent = 0,
        HpRecoveryValue = 0, HpRecoveryPercent = 0;
    int ContinueTime = 0;  // ms
    std::string AddBuffId;
    int SuckBloodRate = 0, DodgeRate = 0, HitRate = 0, AdditionAttackPercent = 0, ContinueAttackTimes = 0,
        CanOverlay = 0;
    // Here AttackSpeedAbs is text, while SkillAura has an int of that name. DamageValue is text as
    // well, although the damaging kinds calculate with an int, so generic code must not assume one
    // type for a name.
    std::string ContinueTimeRead, DodgeNumEffect, AttackSpeedAbs, AttackPercentAbs, DamageValue;
    int SkillDamagePerSecond = 0, BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillProperty, (SkillBase),
                      (AttackValue, AttackPercent, ArmorValue, AttackSpeedPercent, MoveSpeedPercent, HpRecoveryValue,
                       HpRecoveryPercent, ContinueTime, AddBuffId, SuckBloodRate, DodgeRate, HitRate,
                       AdditionAttackPercent, ContinueAttackTimes, CanOverlay, ContinueTimeRead, DodgeNumEffect,
                       AttackSpeedAbs, AttackPercentAbs, DamageValue, SkillDamagePerSecond, BuffEffectType,
                       diperseable))

struct SkillAura : StaticData<SkillAura, SkillBase> {
    int AttackValue = 0, AttackPercent = 0, ArmorValue = 0, AttackSpeedPercent = 0, MoveSpeedPercent = 0,
        HpRecoveryValue = 0, HpRecoveryPercent = 0;
    int InfluenceRange = 0;  // world units
    std::string AddBuffId;
    int SuckBloodRate = 0, ManaRecoveryValue = 0, DodgeRate = 0, HitRate = 0, MagicReduceRate = 0;
    // The same marker as in SkillSummon: 0 must not be taken as an aura that ends at once.
    int ContinueTime = 0;  // ms; 0: for the rest of the battle
    std::string AuraEffectBuffId, ExtraSkill;
    // Only shown and not derived from the working columns: after a change to ArmorValue,
    // ArmorValueAbs still holds the old figure until it is set too.
    int AttackSpeedAbs = 0, HpRecoveryPercentAbs = 0, HpRecoveryValueAbs = 0, ArmorValueAbs = 0, AttackValueAbs = 0;
    std::string ContinueTimeRead, AttackPercentAbs, MoveSpeedPercentAbs, AttackSpeedPercentAbs;
    int SkillDamagePerSecond = 0, BuffEffectType = 0, diperseable = 0;
};
BOOST_DESCRIBE_STRUCT(SkillAura, (SkillBase),
                      (AttackValue, AttackPercent, ArmorValue, AttackSpeedPercent, MoveSpeedPercent, HpRecoveryValue,
                       HpRecoveryPercent, InfluenceRange, AddBuffId, SuckBloodRate, ManaRecoveryValue, DodgeRate,
                       HitRate, MagicReduceRate, ContinueTime, AuraEffectBuffId, ExtraSkill, AttackSpeedAbs,
                       HpRecoveryPercentAbs, HpRecoveryValueAbs, ArmorValueAbs, AttackValueAbs, ContinueTimeRead,
                       AttackPercentAbs, MoveSpeedPercentAbs, AttackSpeedPercentAbs, SkillDamagePerSecond,
                       BuffEffectType, diperseable))

struct SkillClearPhantom : StaticData<SkillClearPhantom, SkillBase> {};
// Described with an empty list for the same reason as SkillTaunt: the type alone carries the
// meaning, and the columns it needs are in SkillBase.
BOOST_DESCRIBE_STRUCT(SkillClearPhantom, (SkillBase), ())

struct SkillTripleHit : StaticData<SkillTripleHit, SkillBase> {
    int ContinueAttackTimes = 0;
};
BOOST_DESCRIBE_STRUCT(SkillTripleHit, (SkillBase), (ContinueAttackTimes))

struct skillproper : StaticData<skillproper, SkillBase> {
    // These columns are also in SkillStun, but the two types are unrelated apart from SkillBase: a
    // dynamic_cast to SkillStun gives null for this record. It has no Stuntype, BuffEffectType or
    // diperseable, so code that reads those for stuns cannot do so here.
    int DamageValue = 0;
    std::string DamageType;
    int StunTime = 0;
    std::string AddBuffId;
    int AttackPercent = 0;
    std::string StunTimeRead, CastFinishedEffect;
    int Stone = 0;
};
BOOST_DESCRIBE_STRUCT(skillproper, (SkillBase),
                      (DamageValue, DamageType, StunTime, AddBuffId, AttackPercent, StunTimeRead, CastFinishedEffect,
                       Stone))

}  // namespace ZQ
