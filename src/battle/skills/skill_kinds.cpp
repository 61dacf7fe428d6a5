/*
 * Maps the name of a skill kind to the functions that find its records, build its casts and make
 * its buff. Kind fills one entry from three types, and FindSkillKind keeps the entries in a single
 * table. SkillController reaches records and casts through it, so it needs no branch for each
 * kind. A new kind needs an enumerator in SkillType, spelled like the start of its ids, and an
 * entry in the table; with the enumerator alone, its name is still not found.
 */
#include "battle/skills/skill_kinds.h"

#include <algorithm>

#include "base/reflect.h"
#include "battle/skills/charm_skills.h"
#include "battle/skills/damage_skills.h"
#include "battle/skills/heal_skills.h"
#include "battle/skills/laser_skill.h"
#include "battle/skills/movement_skills.h"
#include "battle/skills/multi_shot_skills.h"
#include "battle/skills/property_skills.h"
#include "battle/skills/protection_skills.h"
#include "battle/skills/skill_aura.h"
#include "battle/skills/splash_skills.h"
#include "battle/skills/stat_skills.h"
#include "battle/skills/stun_skills.h"
#include "battle/skills/unit_creating_skills.h"
#include "battle/units/control_buffs.h"
#include "battle/units/defensive_buffs.h"
#include "battle/units/over_time_buffs.h"
#include "battle/units/property_buffs.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

// Stands for "no buff" in Kind. It is never constructed, only compared as a type.
struct NoBuff {};

// The record, the class of its casts, and that of its buff: what BuffMgr::GenerateBuff makes of such a record.
template <class Record, class Helper, class KindBuff = NoBuff>
SkillKind Kind(SkillType type) {
    // The members not named here start as null, so a kind without a buff keeps a null buff, which
    // callers must test for before they call it.
    SkillKind kind{type};
    // The lambdas capture nothing, which lets them become the plain function pointers of
    // SkillKind; the types come from the template instead. This one also turns the table's own
    // record type into SkillBase, so tables of different types share one signature.
    kind.find = [](std::string_view id) -> const SkillBase* { return Record::GetElement(id); };
    // The record arrives as a plain SkillBase and nothing here checks that it belongs to Record.
    // The caller has to choose the entry by the record's own SkillType, as GenerateSkill does.
    kind.cast = [](Character* source, Character* target, const SkillBase* skill) -> std::shared_ptr<SkillBaseHelper> {
        return MakeInBattle<Helper>(source, target, skill);
    };
    // The branch is dropped at compile time for NoBuff, which has no constructor for these
    // arguments and would not compile in it.
    if constexpr (!std::is_same_v<KindBuff, NoBuff>)
        kind.buff = [](const SkillBase& skill, Character* owner, Character* source) -> std::shared_ptr<Buff> {
            return MakeInBattle<KindBuff>(skill, owner, source);
        };
    return kind;
}

}  // namespace

// The name has to be that of an enumerator, and the enumerator has to have an entry; if either is
// lacking, the answer is null.
const SkillKind* FindSkillKind(std::string_view name) {
    // Built on the first call and kept until the program ends, so callers may hold on to the
    // returned pointers. The search goes by type, so the order of entries has no effect as long as
    // each type stands once.
    static const SkillKind kinds[] = {
        Kind<SkillStun, SkillStunHelper, StunBuff>(SkillType::SkillStun),
        Kind<SkillCrit, SkillCritHelper>(SkillType::SkillCrit),
        Kind<SkillProperty, SkillPropertyHelper, ChangePropertyBuff>(SkillType::SkillProperty),
        Kind<SkillDamage, SkillDamageHelper>(SkillType::SkillDamage),
        Kind<SkillSputter, SkillSputterHelper>(SkillType::SkillSputter),
        Kind<SkillAura, SkillAuraHelper, AuraBuff>(SkillType::SkillAura),
        Kind<SkillParry, SkillParryHelper, SkillParryBuff>(SkillType::SkillParry),
        Kind<SkillHeal, SkillHealHelper>(SkillType::SkillHeal),
        Kind<SkillStay, SkillStayHelper>(SkillType::SkillStay),
        Kind<SkillSummon, SkillSummonHelper>(SkillType::SkillSummon),
        Kind<SkillEjector, SkillEjectHelper>(SkillType::SkillEjector),
        Kind<SkillPermanent, SkillPermanentHelper>(SkillType::SkillPermanent),
        Kind<SkillDivide, SkillDivideHelper>(SkillType::SkillDivide),
        Kind<SkillMultiAttack, SkillMultiAttackHelper>(SkillType::SkillMultiAttack),
        Kind<SkillMagicImmune, SkillMagicImmuneHelper, SkillMagicImmuneBuff>(SkillType::SkillMagicImmune),
        Kind<SkillPhantom, SkillPhantomHelper>(SkillType::SkillPhantom),
        Kind<SkillBlink, SkillBlinkHelper>(SkillType::SkillBlink),
        Kind<SkillTeam, SkillTeamHelper>(SkillType::SkillTeam),
        Kind<SkillPromoteRate, SkillPromoteRateHelper, SkillPromoteRateBuff>(SkillType::SkillPromoteRate),
        Kind<SkillAddBuff, SkillAddBuffHelper>(SkillType::SkillAddBuff),
        Kind<SkillDamagePerSecond, SkillDamagePerSecondHelper, SkillDamagePerSecondBuff>(
            SkillType::SkillDamagePerSecond),
        Kind<SkillRebirth, SkillRebirthHelper>(SkillType::SkillRebirth),
        Kind<SkillManaAbsorb, SkillManaAbsorbHelper>(SkillType::SkillManaAbsorb),
        Kind<SkillDot, SkillDotHelper, SkillDotBuff>(SkillType::SkillDot),
        Kind<SkillVolume, SkillVolumeHelper>(SkillType::SkillVolume),
        Kind<SkillBounty, SkillBountyHelper>(SkillType::SkillBounty),
        Kind<SkillReverse, SkillReverseHelper, SkillReverseBuff>(SkillType::SkillReverse),
        Kind<SkillHPPercent, SkillHPPercentHelper, SkillHPBuff>(SkillType::SkillHPPercent),
        Kind<SkillSwitch, SkillSwitchHelper>(SkillType::SkillSwitch),
        Kind<SkillLaser, SkillLaserHelper>(SkillType::SkillLaser),
        Kind<SkillBothWay, SkillBothHelper>(SkillType::SkillBothWay),
        Kind<SkillImmuneOtherSkill, SkillImmuneOtherSkillHelper, SkillImmuneOtherSkillBuff>(
            SkillType::SkillImmuneOtherSkill),
        Kind<SkillDisperseBuff, SkillDisperseBuffHelper>(SkillType::SkillDisperseBuff),
        Kind<SkillTaunt, SkillTauntHelper>(SkillType::SkillTaunt),
        Kind<SkillCharmDamage, SkillCharmDamageHelper>(SkillType::SkillCharmDamage),
        Kind<SkillCharmControll, SkillCharmControllHelper>(SkillType::SkillCharmControll),
        Kind<SkillTerminal, SkillTerminalController, SkillTerminalBuff>(SkillType::SkillTerminal),
    };
    const auto type = EnumFromName<SkillType>(name);
    // An unknown name gives the end of the table without a search, so both failures meet in the
    // one test below.
    const auto* found = type ? std::ranges::find(kinds, *type, &SkillKind::type) : std::end(kinds);
    return found != std::end(kinds) ? found : nullptr;
}

}  // namespace ZQ
