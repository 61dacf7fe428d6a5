/*
 * Runs one academy battle from the choice of its stage to the end window. SetWarStageData has to
 * come before Started, which needs the table row. A win is sent to the server with its stars, and
 * the reply books it in the model and the account before the result is shown; another result goes
 * straight to the end window. The callbacks hold the battle by engine::Ref and test it, since it
 * may be gone when they run.
 */
#include "game/modes/academy/war_academy_game_mgr.h"

#include <algorithm>

#include "base/event_mgr.h"
#include "battle/match/player_mgr.h"
#include "data/tables/modes.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/battle_pause.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/match/result/game_result_model.h"
#include "game/modes/academy/sd_train_helper.h"
#include "game/modes/academy/war_academy_battle_panel.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/academy/war_academy_end_ui.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "net/messages/training.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

using StageReply = Protocol::ServerResponseInterFace::SceneConnector::TrainingHandler::FinishTrainingStep;

// Books one award and copies what the end window shows of it into the result. An award that
// BookAward turns down leaves the result as it was.
void BookFirstTryAward(const Protocol::Award& award, int since, GameResultModel& result) {
    // BookAward wants a list to fill; it is dropped here, because the end window reads the result
    // instead.
    ItemAwardList unshown;
    if (!CommondAwardHelper::BookAward(award, unshown, 1, since)) return;
    switch (static_cast<AwardType>(award.awardType)) {
        case AwardType::Card:
            for (const Protocol::Card& card : award.cardList) result.cardsCid.push_back(card.cid);
            break;
        case AwardType::Gold:
            result.gold = award.awardDetail;
            break;
        case AwardType::Diamond:
            result.diamond = award.awardDetail;
            break;
        case AwardType::TimeKeys:
            result.timeKeys = award.awardDetail;
            break;
        default:
            break;
    }
}

// Needs no battle: the server has booked the win, even if the player has left meanwhile.
GameResultModel BookWin(const SDTraining& training, int stars, int since, const StageReply& reply) {
    // Without the controller there is no record to ask, and the win stands as a first clearance.
    GameResultModel result{
        .result = BattleResult::Win, .stars = stars, .isFirstClearance = true, .chapter = training.Chapter};
    if (const auto academy = WarAcademyController::instance) {
        // Asked before FinishTraining marks the stage as finished; the other way round, a stage
        // that the model knows would not count as a first clearance.
        result.isFirstClearance = !academy->warAcademyModel()->CheckIfFinishStage(training.Chapter, training.Stage);
        academy->warAcademyModel()->FinishTraining(training, stars);
    }
    for (const Protocol::Award& award : reply.firstTryAwardList) BookFirstTryAward(award, since, result);
    return result;
}

}  // namespace

// The cast gives null for another kind of battle and also when there is no battle, so callers have
// one case to test.
WarAcademyGameMgr* WarAcademyGameMgr::Current() { return dynamic_cast<WarAcademyGameMgr*>(Instance); }

// ---- The beginning

void WarAcademyGameMgr::Created() {
    ScriptedGameMgr::Created();
    EventMgr::instance->RegisterAction(EventName::Disconnect, this, &WarAcademyGameMgr::OnDisconnect);
    EventMgr::instance->RegisterAction(EventName::Reconnect, this, &WarAcademyGameMgr::OnReconnect);
}

void WarAcademyGameMgr::SetWarStageData(int chapter, int stage) {
    const auto rows = SDTraining::GetDataList();
    const auto found =
        std::ranges::find_if(rows, [&](const SDTraining& row) { return row.Chapter == chapter && row.Stage == stage; });
    // Without a matching row this is null, which keeps Started from beginning the battle.
    _training = found != rows.end() ? &*found : nullptr;
    const auto academy = WarAcademyController::instance;
    // Without the controller a stage counts as new. With it, just the state NotClearance does: a
    // finished stage is a repeat, and a locked one is not a first challenge either.
    _isFirstChallenge =
        !academy || academy->warAcademyModel()->CheckWarStageState(chapter, stage) == WarStageState::NotClearance;
}

void WarAcademyGameMgr::Started() {
    if (!_training) return;  // the state leaves such a battle
    ScriptedGameMgr::Started();
    Start(OpenBattlePanel());
}

engine::Routine WarAcademyGameMgr::OpenBattlePanel() {
    co_await engine::Seconds{1};
    // Tested after the wait, because the battle can end within that second. FinishTraining would
    // then already have removed the panel, and one opened now would stand beside the end window.
    if (!gameStart() || !BattleGuideMgr::instance) co_return;  // over, or being left
    _warAcademyBattlePanel = OpenBattleWindow(WarAcademyBattlePanel::UI_NAME);
    if (_warAcademyBattlePanel) _warAcademyBattlePanel->Get<WarAcademyBattlePanel>()->Init(*_training);
}

// The battle names itself to Hold and again to Release, so the pause it asks for is the one it
// lifts.
void WarAcademyGameMgr::OnDisconnect() { BattlePause::Hold(this); }

void WarAcademyGameMgr::OnReconnect() { BattlePause::Release(this); }

// ---- The end

void WarAcademyGameMgr::FinishTraining(BattleResult result) {
    // Goes before the result is looked at, so the task is not shown while the server's reply is
    // awaited.
    engine::Node::Destroy(_warAcademyBattlePanel);
    if (result != BattleResult::Win) return OpenGameEndUI(result);

    // The row and the statement number are copied into the callback, so the win can be booked
    // after the battle is gone. The number is read now, before the request leaves, and BookAward
    // later gets this older one.
    const auto onReply = [mgr = engine::Ref(this), training = _training, since = Accout::statementNumber()](
                             const StageReply& reply, int stars) {
        // A refusal books nothing in the model or the account, yet the player still reaches the
        // end window of a win.
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code)) {
            NoteController::ShowNote(reply.errorMsg);
            if (mgr) mgr->OpenGameEndUI(BattleResult::Win);
            return;
        }
        const GameResultModel won = BookWin(*training, stars, since, reply);
        if (mgr) mgr->ShowResultUI(won);
    };
    const int stars = SDTrainHelper::GetWarStageStars(PlayerMgr::instance->ownPlayer()->costGold(), *_training);
    PomeloMsgSender::SendFinishTraining(_training->Chapter, _training->Stage, stars, onReply);
}

void WarAcademyGameMgr::ShowResultUI(const GameResultModel& result) {
    // In the guide's firstbattle step the result takes a longer way: FinishGuide, then the battle
    // guide's end action, then the end window. The result is copied along, as the steps may finish
    // later.
    if (!UIGuideMgr::instance || UIGuideMgr::CurrentStep() != GuideName::firstbattle) return OpenGameEndUI(result);
    UIGuideMgr::instance->FinishGuide([mgr = engine::Ref(this), result] {
        if (mgr) mgr->EndFirstBattle(result);
    });
}

void WarAcademyGameMgr::EndFirstBattle(const GameResultModel& result) {
    // As in OpenBattlePanel, a missing guide means that the battle is being left, so no end window
    // follows.
    if (!BattleGuideMgr::instance) return;
    BattleGuideMgr::instance->DoEndAction([mgr = engine::Ref(this), result] {
        if (mgr) mgr->OpenGameEndUI(result);
    });
}

void WarAcademyGameMgr::OpenGameEndUIDirectly(const GameResultModel& result) {
    _gameEndUI = OpenBattleWindow(WarAcademyEndUI::WARACADEMY_PREFAB_NAME);
    if (_gameEndUI) _gameEndUI->Get<WarAcademyEndUI>()->InitResult(result);
}

void WarAcademyGameMgr::OnOnceAgainBtnClick() {
    DestroyUI();
    GameStateController::instance->SetNextState(GameStateType::WarAcademy, true);
}

void WarAcademyGameMgr::DestroyUI() {
    ScriptedGameMgr::DestroyUI();
    // The panel is held by a reference of this class, so it is removed here in addition to what
    // the base class clears.
    engine::Node::Destroy(_warAcademyBattlePanel);
}

}  // namespace ZQ
