#pragma once
// Into the tower, and through its waves.

#include "battle/units/character_mgr.h"
#include "game/match/game_mgr.h"
#include "game/modes/tower/tower_climb_battle_mgr.h"
#include "journey.h"

namespace ZQ {

inline TowerClimbBattleMgr& Climb() { return *TowerClimbBattleMgr::Current(); }

inline void BeginClimb() {  // from the tower's panel
    Tap("TowerPanel/startFightBtn");
    ASSERT_TRUE(Until([] { return Find("TowerUI") && Find("BattleUI") && !Find("LoadUI"); }));
    Wait(aMoment);
}

inline void CallWave() {
    const int wave = Climb().curWave();
    Tap("TowerUI/startBattle");
    ASSERT_EQ(Climb().curWave(), wave + 1);
}

inline std::vector<Character*> TowerEnemies() { return CharacterMgr::instance->GetTeamCharacters(TeamNum::team_right); }

inline void ClearWave() {  // without a fight, up to the next preparation or the end
    CallWave();
    Wait(3.1f);
    for (Character* enemy : TowerEnemies()) enemy->ClearCharacterDirectly();
    ASSERT_TRUE(Until([] { return Climb().isPreparationStage() || GameMgr::Instance->gameOver(); }));
}

}  // namespace ZQ
