/*
 * Fills one skill line from a skill's table row and switches its whole node on or off; Init leaves
 * that visibility alone.
 */
#include "game/hud/spare/battle_skill_cell_info.h"

#include "data/tables/skills.h"
#include "engine/node.h"
#include "game/cards/cells/skill_cell.h"

namespace ZQ {

void BattleSkillCellInfo::Init(const SkillBase& skill) {
    skillDesc->text(SkillCell::GetSkillDesc(skill));
    skillIcon->spriteName(skill.Icon);
}

void BattleSkillCellInfo::Show() { node()->active(true); }

void BattleSkillCellInfo::Hide() { node()->active(false); }

}  // namespace ZQ
