/*
 * Fills the task strip from the stage's row, and hides it when the row has no tips.
 */
#include "game/modes/academy/war_academy_battle_panel.h"

#include "data/ids_helper.h"
#include "data/tables/modes.h"
#include "engine/node.h"

namespace ZQ {

void WarAcademyBattlePanel::Init(const SDTraining& training) {
    taskTips->active(!training.TaskTips.empty());
    taskTips->Below<engine::Label>(true)->text(IDSHelper::GetText(training.TaskTips));
}

}  // namespace ZQ
