/*
 * Shows the coming wave and the awards during a climb, driven by the events of the climb's
 * manager. Each spawned army slides the panel away, changes the cards while it is gone and brings
 * it back.
 */
#include "game/modes/tower/tower_ui.h"

#include "base/text.h"
#include "data/tables/modes.h"
#include "engine/lists.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/modes/tower/tower_climb_battle_mgr.h"
#include "game/modes/tower/tower_next_wave_card_list.h"

namespace ZQ {

void TowerUI::Started() {
    TowerClimbBattleMgr* climb = TowerClimbBattleMgr::Current();
    // Outside a climb nothing is connected, not even the buttons.
    if (!climb) return;
    climb->OnSpawnArmy.Add(this, [this, climb] { Start(SlideToWave(climb->GetNextTowerWave())); });
    climb->OnSalarySend.Add(this, [this](int amount) { OnSalarySend(amount); });
    climb->OnGetAward.Add(this, [this](int gold, int diamonds) { OnGetAward(gold, diamonds); });
    startBattle->clicked.Add(this, [] {
        // Looked up at each click, since the climb may have ended by then.
        if (TowerClimbBattleMgr* running = TowerClimbBattleMgr::Current()) running->GenerateNextWaveDirectly();
    });
    foldBtn->clicked.Add(this, &TowerUI::OnFoldClick);
    // The first wave is shown at once without a slide; later ones come through OnSpawnArmy.
    ShowNextWaveInfo(climb->GetCurrentTowerWave());
    OnGetAward(0, 0);
}

void TowerUI::Destroyed() {
    // A newer TowerUI may have taken the place already, and must not be cleared by the old one.
    if (instance == this) instance = nullptr;
}

void TowerUI::ShowNextWaveInfo(const SDTowerWave* wave) {
    if (!wave) return;
    nextWaveList->ShowTowerWaveInfo(*wave);
    // A RandomCardCount of 0 leaves one card, any other number shows the covered one as well. The
    // grid is laid out afterwards, when the number of children is settled.
    nextWaveList->ShowChildren(wave->RandomCardCount != 0 ? 2 : 1);
    nextWaveList->node()->Get<engine::Grid>()->Reposition();
}

engine::Routine TowerUI::SlideToWave(const SDTowerWave* wave) {
    PlayAnim(CALLIN_ANIM);
    foldBtn->node()->active(wave != nullptr);  // after the last one the panel stays away
    if (!wave) co_return;
    // The cards change only after this wait, so the player does not see them switch.
    co_await engine::Seconds{waitTime};
    ShowNextWaveInfo(wave);
    PlayAnim(PULLOUT_ANIM);
}

void TowerUI::OnFoldClick() {
    PlayAnim(_isFlod ? PULLOUT_ANIM : CALLIN_ANIM);
    _isFlod = !_isFlod;
}

void TowerUI::OnSalarySend(int amount) {
    EffectMgr::instance->PlayUIEffect(UIRootManager::screenMiddle(), salaryEffect, Str(amount));
}

void TowerUI::OnGetAward(int gold, int diamonds) {
    goldLabel->text(Str(gold));
    diamondLabel->text(Str(diamonds));
}

void TowerUI::PlayAnim(const std::string& state) {
    if (auto* animator = node()->Get<engine::Animator>()) animator->Play(state);
}

}  // namespace ZQ
