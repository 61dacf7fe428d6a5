/*
 * Starts the waiting routine for the result, counts the battle and opens the versus panel after
 * loading, and stops rendering frames at game over.
 */
#include "game/match/one_versus_one_game_mgr.h"

#include "game/account/accout.h"

namespace ZQ {

void OneVersusOneGameMgr::DoBattleReuslt() { Start(ShowBattleWaitUI()); }

void OneVersusOneGameMgr::OnLoadClose() {
    Accout::AddBattleCnt();
    OpenVSPanel();
}

void OneVersusOneGameMgr::Frame() {
    if (!gameOver()) OnRenderFrameIfConnected();
}

}  // namespace ZQ
