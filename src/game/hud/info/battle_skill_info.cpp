/*
 * Fills one popup from either of two sources, a skill with its card's level or the crystal card,
 * and shows it over a given place. The caller fills it first and then calls Show.
 */
#include "game/hud/info/battle_skill_info.h"

#include "base/format.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "data/tables/skills.h"
#include "engine/node.h"
#include "game/cards/cells/skill_cell.h"
#include "game/hud/hud_helper.h"

namespace ZQ {

void BattleSkillInfo::InitData(const SkillBase& skill, int cardLvl) {
    skillName->text(IDSHelper::GetText(skill.Name));
    // The label's first text is the format, saved by Created. It has to come from that copy, since
    // this line overwrites the label.
    skillLevel->text(Format(_skillLevel, cardLvl));
    skillDesc->text(SkillCell::GetSkillDesc(skill));
}

void BattleSkillInfo::InitCrystal(const SDCard& heroCard) {
    skillName->text(IDSHelper::GetText(heroCard.Name));
    skillLevel->text(Format(_skillLevel, heroCard.Level));
    skillDesc->text(IDSHelper::GetText(heroCard.Describe));
}

void BattleSkillInfo::Show(engine::Vec3 position) {
    // Moved while still hidden, so that it does not appear at its former place first.
    HudHelper::MoveToX(node(), position.x);
    node()->active(true);
}

void BattleSkillInfo::Hide() { node()->active(false); }

}  // namespace ZQ
