/*
 * Looks up a battle and starts loading its scene, or else shows a note and heads for the main
 * screen.
 */
#include "game/app/battle_scene.h"

#include "base/log.h"
#include "data/tables/battle.h"
#include "game/app/game_state_controller.h"
#include "game/app/level_load_controller.h"
#include "game/core/ui/note_controller.h"

namespace ZQ {

bool LoadBattleScene(const std::string& battleID) {
    const SDBattle* battle = SDBattle::GetElement(battleID);
    // A missing row and a load that doesn't start share the way out below; only the missing row is
    // logged.
    if (battle && LevelLoadController::LoadLevelAsync(battle->Scene)) return true;
    if (!battle) EngineLog("there is no battle ", battleID);
    LeaveMissingBattle();
    return false;
}

void LeaveMissingBattle() {
    NoteController::ShowNote("IDS_Battle_Not_Available");
    GameStateController::instance->SetNextState(GameStateType::MainUI);
}

}  // namespace ZQ
