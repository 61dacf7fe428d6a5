/*
 * Turns what a running battle reports into things seen in the scene and on the HUD. The MakeLook
 * overloads build the models for units, buildings and bullets; this view owns them and the battle
 * gets references. SlotChanged finds the slot's component in _subStrateMgr and ends its waiting
 * state, while CommandRan clears the HUD progress of the own player's commands. Notes and chat are
 * dropped while the battle is catching up.
 */
#include "game/match/scene_battle_view.h"

#include <algorithm>

#include "base/system_helper.h"
#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/player_command.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate.h"
#include "battle/units/character.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/ui/note_controller.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_talk_ui.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/bottom/battle_home_base_ui.h"
#include "game/hud/hp_bar.h"
#include "game/match/skill_range_effect_mgr.h"
#include "game/match/sub_strate_component.h"

namespace ZQ {

SceneBattleView::SceneBattleView() {
    PoolMgr::CreateForBoard();
    EffectMgr::instance->CreateDynamicEffect();
    HpBarPanel::Open();
    _bulletRoot = engine::Node::Create("Bullet");
}

SceneBattleView::~SceneBattleView() {
    // This body runs before the members are destroyed, so the looks still exist while effects and
    // pools are cleared.
    if (EffectMgr::instance) EffectMgr::instance->Clear();  // gone already when the program ends in a battle
    PoolMgr::Clear();
}

// What carries a skill card is not seen.
UnitLook& SceneBattleView::MakeLook(const Character& unit) {
    // Such a unit gets what noUnitLook() returns, and nothing is added to _units.
    if (unit.heroCarData().PrefabName.empty()) return noUnitLook();
    return *_units.emplace_back(std::make_unique<CharacterLook>(unit));
}

BuildingLook& SceneBattleView::MakeLook(const Building& building) {
    // The vector holds pointers, so the returned reference stays valid when it grows and moves its
    // entries.
    return *_buildings.emplace_back(std::make_unique<BuildingModel>(building));
}

BulletLook& SceneBattleView::MakeLook(const Bullet& bullet) {
    auto made = std::make_unique<BulletModel>(bullet, _bulletRoot);
    // A new bullet takes the place of the first ended one: with three entries and the second
    // ended, the vector stays at three. The assignment destroys the old model, so a reference to a
    // bullet's look must not be used once it has ended.
    const auto ended = std::ranges::find_if(_bullets, [](const auto& each) { return each->ended(); });
    return ended == _bullets.end() ? *_bullets.emplace_back(std::move(made)) : *(*ended = std::move(made));
}

void SceneBattleView::SlotChanged(const SubStrate& slot, SlotChange change) {
    SubStrateComponent* shown = _subStrateMgr.Find(slot);
    if (!shown) return;
    shown->FitBoxToBuilding();
    const auto deselect = [&] {
        if (_subStrateMgr.currentSelectedSubstrate() == shown) _subStrateMgr.OnSubstrateUnSelected();
    };
    // Comes before the wait is cleared: SetWaitForBuildingFinish refreshes the slot if it is still
    // selected, which would call the building window again for a slot that is about to be
    // deselected.
    if (change == SlotChange::Built) deselect();
    shown->SetWaitForBuildingFinish(false, 0, 0, "");
    if (!slot.currentBuilding()) deselect();  // only now: the HUD has followed the empty slot back to the hand
}

void SceneBattleView::CommandRan(PlayerCommandType type, const Player& player, bool acted, int rangeEffectID) {
    if (PlayerMgr::instance->ownPlayer() != &player) return;
    // Stands before the HUD check so that the mark on the ground goes even when there is no HUD.
    if (type == PlayerCommandType::ReleaseSkill) SkillRangeEffectMgr::instance->RemoveEffect(rangeEffectID);
    BattleUIMgr* hud = BattleUIMgr::instance;
    if (!hud) return;
    if (type == PlayerCommandType::Rush) hud->HideBattleProgress(BattleProgressType::Rush);
    if (type == PlayerCommandType::Wait) hud->HideBattleProgress(BattleProgressType::Wait);
    if (type == PlayerCommandType::UpgradeCrystalCmd) hud->bottomHomeBaseUI->SetWaitForBuildingFinish(false, 0, 0);
    if (type == PlayerCommandType::RefreshCard) {
        hud->HideBattleProgress(BattleProgressType::Refresh);
        // The progress is hidden whether or not the command had an effect; the cards are redrawn
        // only if it had.
        if (acted) hud->RefreshCardSeat(player.numberID());
    }
}

void SceneBattleView::Chat(const Player& player, int messageID) {
    if (BattleTalkUI* talk = BattleTalkUI::instance; talk && !FightCommonMgr::isCatchingUp())
        talk->Talk(Str(messageID), &player == PlayerMgr::instance->ownPlayer());
}

void SceneBattleView::Note(const Player&, const std::string& textID) {
    if (!FightCommonMgr::isCatchingUp()) NoteController::ShowBattleNote(textID);
}

void SceneBattleView::PlayEffect(const std::string& effectID, const FixedVector3& pos) {
    if (!SystemHelper::IsStringNullOrZero(effectID)) EffectMgr::instance->PlayEffect(pos.vector3(), effectID);
}

}  // namespace ZQ
