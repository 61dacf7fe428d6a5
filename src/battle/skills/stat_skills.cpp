/*
 * Each DoSkill here applies one table row to one target: it checks the target, shows the target
 * effect and then makes its change. Except for the bounty, a target that fails CheckLivingTarget
 * ends the call before anything is shown. Some helpers act on the target themselves, others hand
 * over to a skill controller, which runs further rows.
 */
#include "battle/skills/stat_skills.h"

#include <algorithm>

#include "base/text.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player.h"
#include "battle/skills/skill_check.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/change_properties.h"
#include "battle/units/character_mgr.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"

namespace ZQ {

void SkillPermanentHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    const std::string& effect = _record.PermanentEffect;
    // Only the first two comma-separated parts are used: "12,34,56" gives "12" and "34". With
    // "12,34" the second find returns npos, the length becomes huge, and substr cuts it at the end
    // of the text, so "34" still comes out.
    const auto comma = effect.find(',');
    if (comma != effect.npos)
        target->PlayUIEffect(effect.substr(0, comma),
                             effect.substr(comma + 1, effect.find(',', comma + 1) - comma - 1));
    PlayTargetEffect(target);
    ChangeProperties(*target, _record, 1);
    // Comes after ChangeProperties so that the animation takes the ratio read after the change.
    if (_record.AttackSpeedPercent != 0)
        target->ChangeAnimatorSpeed(AnimatorState::Attack, target->characterData().atkSpeedRatio());
}

void SkillPromoteRateHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    AddBuff(target);
}

void SkillAddBuffHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    // The target's own controller starts these, so the target is their caster, not _source.
    for (const std::string& id : _record.AddSkillId) target->skillController()->DoSkillDirectly(id, nullptr);
}

void SkillTeamHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    const auto members = std::ranges::count_if(BuildingMgr::instance->buildingList(), [&](const Building* building) {
        return building->teamNum() == target->team()->teamNum() && building->cardID() == target->cardData().Id;
    });
    // With MemberCount 3, two matching buildings stop here and three go on; the target effect has
    // played either way. The extra skill's DoSkill runs inside this one, so a row that led back to
    // itself would recurse.
    if (members < _record.MemberCount || SkillCheck::LeadsToItself(_record)) return;
    const SkillBase* extra = SkillController::GetSkillData(_record.ExtralSkillID);
    if (const auto cast = _source->skillController()->GenerateSkill(extra, nullptr)) cast->DoSkill(target);
}

void SkillVolumeHelper::DoSkill(Character* target) {
    if (!CheckLivingTarget(target)) return;
    PlayTargetEffect(target);
    for (int i = 0; i < _record.VulumeCount; ++i) {
        Character* copy =
            CharacterMgr::instance->CreateCharacter(target->owner(), target->curNode, &target->cardData());
        if (!copy) return;  // no room for the others either
        // A copy must not keep this skill, or it could multiply in its turn.
        copy->RemoveSkill(_record.Id);
    }
}

void SkillBountyHelper::DoSkill(Character* target) {
    PlayTargetEffect(target);  // dead or alive: it pays for the unit just killed
    // Rounded once, so the player receives the same amount that the floating number shows.
    const int gold = (_record.BountyMultiple * target->killAward()).NormalizeToInt();
    _source->owner()->AddGold(gold, true);
    _source->look().PlayEffect(SDConstant::GetValue(Constant::GOLD_EFFECT_ID));
    _source->PlayUIEffect(SDConstant::GetValue(Constant::GOLD_NUM_EFFECT_ID), Str(gold));
}

}  // namespace ZQ
