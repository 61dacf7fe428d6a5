// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/server_game_mgr.h"

namespace ZQ {

BattleResult ServerGameMgr::InitMgr(const Record& record) { return {}; }

void ServerGameMgr::GetBattleResult(BattleResult result, int frame) {}

}  // namespace ZQ
