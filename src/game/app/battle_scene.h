#pragma once
#include <string>

namespace ZQ {

// Begins to load the scene of a battle: an id of SDBattle. False when there is none; the player is then told and
// returns to the main screen.
bool LoadBattleScene(const std::string& battleID);
void LeaveMissingBattle();

}  // namespace ZQ
