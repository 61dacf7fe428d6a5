/*
 * Fills a small panel with a skill's name and description, and shows or hides it by switching its
 * node.
 */
#include "game/cards/cells/skill_card_info.h"

#include "data/ids_helper.h"
#include "data/tables/skills.h"
#include "engine/node.h"
#include "game/cards/cells/skill_cell.h"

namespace ZQ {

void SkillCardInfo::InitData(const SkillBase& skill) {
    skillName->text(IDSHelper::GetText(skill.Name));
    skillDesc->text(SkillCell::GetSkillDesc(skill));
}

void SkillCardInfo::Show(float x, float /*y*/, float /*z*/) {
    // Moved before it is switched on, so a hidden panel doesn't appear at its last place.
    engine::Vec3 place = node()->position();
    place.x = x;
    node()->position(place);
    node()->active(true);
}

void SkillCardInfo::Hide() { node()->active(false); }

}  // namespace ZQ
