/*
 * Shows a skill's icon and opens its explanation while the icon is held. The press widget on the
 * same node reports press and release to OnHeld, which passes the skill and card level on to the
 * battle HUD.
 */
#include "game/hud/info/battle_skill_icon.h"

#include "data/tables/skills.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/hud/battle_ui_mgr.h"

namespace ZQ {

void BattleSkillIcon::Created() {
    node()->Get<BattlePressedBtns>()->OnBtnPress = [this](BattlePressedBtns*, bool held) { OnHeld(held); };
}

void BattleSkillIcon::InitSkillData(const SkillBase& skillBase, int cardLvl) {
    // Only the address is kept, so the skill must outlive its use by this icon.
    _skillbase = &skillBase;
    _cardLvl = cardLvl;
    icon->spriteName(skillBase.Icon);
}

void BattleSkillIcon::Show() { node()->active(true); }

void BattleSkillIcon::Hide() { node()->active(false); }

void BattleSkillIcon::OnHeld(bool held) {
    BattleUIMgr* hud = BattleUIMgr::instance;
    // A press before InitSkillData, or without a battle HUD, does nothing.
    if (!hud || !_skillbase) return;
    held ? hud->ShowSkillInfo(*_skillbase, node()->position(), _cardLvl) : hud->HideSkillInfo();
}

}  // namespace ZQ
