/*
 * Adds the shared skill record and then one record type for each kind of skill to the table
 * registry. Every kind is a separate type with its own key, so a new kind needs its struct and
 * Boost.Describe list in skills.h and a line here. The pairing of type and key is written by hand:
 * a key that names another kind still compiles. AddAllTables calls AddSkillTables through a
 * declaration of its own in register.cpp, so the signature has to stay the same in both places.
 */
#include "data/tables/skills.h"

#include "data/table_registry.h"

namespace ZQ {

void AddSkillTables() {
    AddTable<SkillBase>("SkillBase");
    // From here on a key is "SDSkillType/" and the struct's name; SkillBase above goes without the
    // prefix.
    AddTable<SkillDamage>("SDSkillType/SkillDamage");
    AddTable<SkillCrit>("SDSkillType/SkillCrit");
    AddTable<SkillManaAbsorb>("SDSkillType/SkillManaAbsorb");
    AddTable<SkillStun>("SDSkillType/SkillStun");
    AddTable<SkillTerminal>("SDSkillType/SkillTerminal");
    AddTable<SkillCharmControll>("SDSkillType/SkillCharmControll");
    AddTable<SkillCharmDamage>("SDSkillType/SkillCharmDamage");
    AddTable<SkillTaunt>("SDSkillType/SkillTaunt");
    AddTable<SkillStay>("SDSkillType/SkillStay");
    AddTable<SkillHeal>("SDSkillType/SkillHeal");
    AddTable<SkillHPPercent>("SDSkillType/SkillHPPercent");
    AddTable<SkillDamagePerSecond>("SDSkillType/SkillDamagePerSecond");
    AddTable<SkillDot>("SDSkillType/SkillDot");
    AddTable<SkillMagicImmune>("SDSkillType/SkillMagicImmune");
    AddTable<SkillImmuneOtherSkill>("SDSkillType/SkillImmuneOtherSkill");
    AddTable<SkillDisperseBuff>("SDSkillType/SkillDisperseBuff");
    AddTable<SkillParry>("SDSkillType/SkillParry");
    AddTable<SkillReverse>("SDSkillType/SkillReverse");
    AddTable<SkillPermanent>("SDSkillType/SkillPermanent");
    AddTable<SkillPromoteRate>("SDSkillType/SkillPromoteRate");
    AddTable<SkillAddBuff>("SDSkillType/SkillAddBuff");
    AddTable<SkillTeam>("SDSkillType/SkillTeam");
    AddTable<SkillVolume>("SDSkillType/SkillVolume");
    AddTable<SkillBounty>("SDSkillType/SkillBounty");
    AddTable<SkillSputter>("SDSkillType/SkillSputter");
    AddTable<SkillEjector>("SDSkillType/SkillEjector");
    AddTable<SkillLaser>("SDSkillType/SkillLaser");
    AddTable<SkillMultiAttack>("SDSkillType/SkillMultiAttack");
    AddTable<SkillDivide>("SDSkillType/SkillDivide");
    AddTable<SkillSummon>("SDSkillType/SkillSummon");
    AddTable<SkillPhantom>("SDSkillType/SkillPhantom");
    AddTable<SkillRebirth>("SDSkillType/SkillRebirth");
    AddTable<SkillBlink>("SDSkillType/SkillBlink");
    AddTable<SkillSwitch>("SDSkillType/SkillSwitch");
    AddTable<SkillBothWay>("SDSkillType/SkillBothWay");
    AddTable<SkillProperty>("SDSkillType/SkillProperty");
    AddTable<SkillAura>("SDSkillType/SkillAura");
    AddTable<SkillClearPhantom>("SDSkillType/SkillClearPhantom");
    AddTable<SkillTripleHit>("SDSkillType/SkillTripleHit");
    // Lower case in the key as in the struct: the key is only text, so a slip in case there is not
    // caught when compiling.
    AddTable<skillproper>("SDSkillType/skillproper");
}

}  // namespace ZQ
