/*
 * Opens a window on the own front unit and fills it from the unit, its card and the talent table.
 * Open first selects the unit in the battle HUD and refreshes the buffs shown there, then hands
 * the unit to Fill.
 */
#include "game/hud/spare/battle_spare_parts.h"

#include "battle/units/character.h"
#include "data/constant.h"
#include "data/tables/rewards.h"
#include "game/core/ui/ui_manager.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/bottom/battle_character_ui.h"
#include "game/hud/hud_helper.h"
#include "game/hud/info/battle_card_helper.h"
#include "game/hud/spare/battle_skill_cell_info.h"
#include "game/hud/spare/battle_talent_cell.h"
#include "game/hud/spare/ui_info_panel.h"

namespace ZQ {

bool BattleSpareParts::CanOpen() { return BattleUIMgr::instance && HudHelper::ownFrontUnit(); }

void BattleSpareParts::Open() {
    if (!CanOpen()) return;
    // CanOpen has just found both the HUD and the unit, so neither is checked again.
    const Character& unit = *HudHelper::ownFrontUnit();
    BattleUIMgr::instance->OnCharacterSelected(unit);
    BattleUIMgr::instance->bottomCharacterUI->UpdateBuff();
    const std::string path = std::string(Constant::BATTLE_UI_PATH) + "BattleSpareParts";
    if (auto* window = UIManager::Open<BattleSpareParts>(path, false)) window->Fill(unit);
}

void BattleSpareParts::Fill(const Character& unit) {
    infoPanel->UpdateCharacte(unit);
    const auto skills = BattleCardHelper::Skills(unit.cardData());
    // A card without skills has no front element to read, so its cell is hidden instead.
    skills.empty() ? skillCell->Hide() : skillCell->Init(*skills.front());
    if (const auto talents = SDTalentTree::GetDataList(); !talents.empty()) talentCell->InitTalent(talents.front());
}

}  // namespace ZQ
