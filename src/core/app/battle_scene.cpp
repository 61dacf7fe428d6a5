/*
 * Looks up a battle's scene and starts loading it. If the row is missing or the load is refused,
 * the player gets a note and the main UI becomes the next state.
 */
#include "core/app/battle_scene.h"

#include "core/app/game_state_controller.h"
#include "core/app/level_load_controller.h"
#include "core/base/log.h"
#include "core/ui/note_controller.h"
#include "data/tables/battle.h"

namespace ZQ {

bool LoadBattleScene(const std::string& battleID) {
    const SDBattle* battle = SDBattle::GetElement(battleID);
    if (battle && LevelLoadController::LoadLevelAsync(battle->Scene)) return true;
    // Logs a missing row; a refused load passes by without a line from here.
    if (!battle) EngineLog("there is no battle ", battleID);
    LeaveMissingBattle();
    return false;
}

void LeaveMissingBattle() {
    NoteController::ShowNote("IDS_Battle_Not_Available");
    GameStateController::instance->SetNextState(GameStateType::MainUI);
}

}  // namespace ZQ
