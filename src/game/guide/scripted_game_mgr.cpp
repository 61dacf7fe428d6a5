/*
 * Runs a scripted battle from leaving the menus to clearing its tutorial. Started seats the
 * players, sets up the battle, loads the script and starts a local clock, in that order, because
 * each part builds on the one before. The results all pass through End, which stops the tutorial
 * before a subclass's FinishTraining takes over.
 */
#include "game/guide/scripted_game_mgr.h"

#include "base/event_mgr.h"
#include "base/log.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/random_helper.h"
#include "data/tables/battle.h"
#include "data/tables/guide.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/account/main_ui_controller.h"
#include "game/app/battle_scene.h"
#include "game/app/level_load_controller.h"
#include "game/app/load_ui.h"
#include "game/app/states/main_ui_state.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/scripted_opponent.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {

void ScriptedGameMgr::LeaveMenus() {
    if (!LoginController::instance->isUseLoginUILoad()) LevelLoadController::LoadLevel("Load");
    if (const auto mainUI = MainUIController::instance) mainUI->Clear(false);
}

void ScriptedGameMgr::LoadLesson(const std::vector<std::string>& steps) {
    // The reference is tested when the load UI closes, as this manager may be gone by then.
    if (UIGuideMgr::CurrentStep() == GuideName::firstbattle)
        LoginController::instance->LoadUIClosed = [mgr = engine::Ref(this)] {
            if (mgr) mgr->OnLoadClose();
        };
    RandomHelper::instance->InitWithSeed(1);  // the same battle at every attempt
    BattleGuideMgr::Create().LoadAllBattleGuide(steps);
    LevelLoadController::SetLoadFinish();
    EventMgr::instance->TriggerAction(EventName::OnReconnectBattleFinish);
}

void ScriptedGameMgr::Created() {
    GameMgr::Created();
    EventMgr::instance->RegisterAction(EventName::GetNewCardUIClosed, this, &ScriptedGameMgr::OnNewCardsSeen);
}

void ScriptedGameMgr::Started() {
    Init();
    // Init returns early when the opponent's row is missing, and then GameMgr::Init has not run
    // and there is nothing to build a HUD on.
    if (!_battle->inited()) return LeaveMissingBattle();
    InitBattleUI();
    const int delayFrame = BattleGuideMgr::instance ? BattleGuideMgr::instance->delayFrame() : 0;
    // Turns frames into milliseconds: at 20 frames a second, a delay of 30 frames becomes 1500.
    BeginLocalClock(delayFrame * 1000 / LockStepHelper::frameEachSecond());
    Start(CloseLoadUI());
}

void ScriptedGameMgr::Init() {
    const SDAIGuider* opponent = SDAIGuider::GetElement(sdbattle()->AIUser);
    if (!opponent) return EngineLog("The battle ", sdbattle()->Id, " has no opponent");
    // The seats must be filled before GameMgr::Init, and the script can be loaded only into a
    // battle that it has inited.
    ScriptedOpponent::SeatPlayers(*opponent, Accout::nickName(), Accout::numberID());
    GameMgr::Init();
    if (_battle->inited()) ScriptedOpponent::LoadScript(*opponent);
}

engine::Routine ScriptedGameMgr::CloseLoadUI() {
    co_await engine::NextFrame{};
    co_await engine::NextFrame{};
    if (!LoadUI::instance) co_return;
    // Emptied before the UI goes, so that a handler left from the loading is not called by its
    // closing.
    LoadUI::instance->OnLoadUIClose = nullptr;
    LoadUI::instance->DestroyUICoroutine();
}

void ScriptedGameMgr::End(BattleResult result) {
    if (BattleGuideMgr::instance) BattleGuideMgr::instance->StopGuide();  // a skipped lesson has steps left
    FinishTraining(result);
}

void ScriptedGameMgr::OnGameEndBtnClick() {
    MainUIState::SetEnterFromBattle();
    GameMgr::OnGameEndBtnClick();
}

void ScriptedGameMgr::DestroyUI() {
    GameMgr::DestroyUI();
    ClearTutorial();
}

void ScriptedGameMgr::Destroyed() {
    ClearTutorial();
    GameMgr::Destroyed();
}

void ScriptedGameMgr::ClearTutorial() {
    // DestroyUI and Destroyed both lead here. Clear empties the instance, so a second call finds
    // nothing to do.
    if (BattleGuideMgr::instance) BattleGuideMgr::instance->Clear();
}

}  // namespace ZQ
