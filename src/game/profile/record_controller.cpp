/*
 * Opens the record window and turns a fetched record into a running replay. Requests go to the
 * model, which reports back through OnHistoryAnswered, GetTvRefresh and RefreshCellData. For a
 * replay the model stores the record and requests the Record state; LoadCallBack waits for the
 * level, builds the manager from that record and, a frame later, lets BeginReplay feed in the
 * commands. As the routine can outlast both the controller and the state, it checks them again
 * after waiting.
 */
#include "game/profile/record_controller.h"

#include "base/json.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/battle_scene.h"
#include "game/app/game_state_controller.h"
#include "game/app/level_load_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_record_panel.h"
#include "game/profile/records/record_game_mgr.h"
#include "game/profile/records/record_game_panel.h"
#include "game/profile/records/record_model.h"
#include "game/profile/records/record_panel.h"

namespace ZQ {

// The model receives a controller still under construction, which is fine as long as its
// constructor just stores the reference.
RecordController::RecordController() : _recordModel(std::make_shared<RecordModel>(*this)) {}

RecordController::~RecordController() = default;

void RecordController::RequestFirstData() {
    _recordModel->GetHisotryList();
    // Featured battles are requested again only if some grade has been stored before; otherwise
    // the first request is left to SendGetTVList.
    if (!_recordModel->tvDic().empty()) _recordModel->GetExcellentTVList(_recordModel->currentGrade());
}

void RecordController::Clear(bool clearInstance) {
    if (_recordUI) _recordUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

RecordPanel* RecordController::panel() const { return _recordUI; }

// ---- The lists

void RecordController::AttemptOpenRecordUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    // With a list at hand the window opens at once on the old data. Otherwise the wish to open is
    // kept in _opening until the answer comes. Both ways a fresh list is requested, and its answer
    // updates an open window.
    if (_recordModel->getDataSucceed())
        OpenRecordUI();
    else
        _opening = AwaitedOpening::Here();
    _recordModel->GetHisotryList();
}

void RecordController::OpenRecordUI() {
    if (UIManager::OpenOrShow(_recordUI, Str(Constant::UI_RECORD_PATH, RecordPanel::PANEL_NAME)))
        _recordUI->OnRecordBtnClick();
}

void RecordController::OnHistoryAnswered() {
    if (_recordUI) _recordUI->DataChanged();
    // The exchange empties _opening before the test, so one request to open is used up by one
    // answer, even if it is no longer due. The success flag is checked as well, because this
    // method is also handed to OnReply directly, a path that does not set the flag.
    if (std::exchange(_opening, {}).IsDue() && _recordModel->getDataSucceed()) OpenRecordUI();
}

void RecordController::SendGetTVList(int grade) { _recordModel->GetExcellentTVList(grade); }

void RecordController::GetTvRefresh() {
    if (_recordUI) _recordUI->RefreshTv();
}

void RecordController::AddLikeNum(const Protocol::TVHistory& entry) { _recordModel->AddLikeNum(entry); }

void RecordController::RefreshCellData(int recordId) {
    if (_recordUI) _recordUI->RefreshVote(recordId);
    // The same record can be on show in the championship's own window, so its vote count is
    // refreshed there too.
    const auto championship = ChampionshipController::instance;
    if (championship && championship->championshipRecordPanel)
        championship->championshipRecordPanel->RefreshVote(recordId);
}

// ---- A replay

void RecordController::GetHistroyCellData(const Protocol::History1V1& entry) {
    _recordModel->GetHistoryCellData(entry);
}

void RecordController::GetTvCellData(const Protocol::TVHistory& entry) { _recordModel->GetTvCellData(entry); }

void RecordController::GetConsortiaShareRecordHistroyData(const Protocol::HistoryForShare& entry, int senderNumberID) {
    _recordModel->GetConsortiaShareRecordHistroyData(entry, senderNumberID);
}

std::string RecordController::recordBattleID() const { return _recordModel->record().battleID.value_or(""); }

engine::Routine RecordController::LoadCallBack() {
    // A weak reference, so the waiting routine does not keep the controller alive. Members may be
    // used after a wait only once this has been checked.
    const std::weak_ptr<RecordController> self = WeakSelf<RecordController>();
    const GameState* state = GameStateController::instance->curState();
    // Remembers which entry into the state this routine belongs to, so that it ends when that
    // entry is no longer the current one.
    const long long entry = state->entry();
    while (state->IsCurrent(entry) && LevelLoadController::isLoading()) co_await engine::NextFrame{};
    if (self.expired() || !state->IsCurrent(entry)) co_return;

    MainUIController::instance->Clear(false);  // first: it takes the pools along, and the battle makes its own
    // Held as a Ref rather than a raw pointer, since it is tested again after the next wait.
    const engine::Ref<RecordGameMgr> manager = LoadRecordData();
    if (!manager) co_return LeaveMissingBattle();
    // Must follow LoadRecordData, because it looks up the own player in the loaded match.
    manager->TakeIntegralsFrom(_recordModel->historyData());
    manager->SetRecord();

    co_await engine::NextFrame{};  // the manager's Init
    if (manager && !self.expired() && state->IsCurrent(entry)) BeginReplay(*manager);
}

// Creates the manager first and then loads the record into the match. If loading fails, the
// manager's node is destroyed again, so the caller gets either a manager with a loaded record or
// null with nothing left behind.
RecordGameMgr* RecordController::LoadRecordData() {
    const Record& record = _recordModel->record();
    ZQLogger::Log(LogModule::Debug, ToJson(record));
    auto* manager = GameMgr::Create<RecordGameMgr>(recordBattleID());
    if (!manager) return nullptr;
    if (!FightCommonMgr::instance->LoadRecordData(record, Accout::numberID())) {
        engine::Node::Destroy(manager->node());
        return nullptr;
    }
    CardDataMgr::instance->InitPlayerCards();
    // The replay has to step at the interval it was recorded with, not at whichever one was set
    // before.
    LockStepEngine::SetKeyFrameInterVal(record.keyFrameInterval);
    return manager;
}

void RecordController::BeginReplay(RecordGameMgr& manager) {
    // Can be judged only now, after the frame in which the manager's Init ran. On failure the
    // manager goes before the battle is left.
    if (!FightCommonMgr::instance->inited()) {
        engine::Node::Destroy(manager.node());
        return LeaveMissingBattle();
    }
    // All recorded commands are handed over before the local clock starts, since no server will
    // deliver them during the battle.
    for (const Command& command : _recordModel->record().records) BattleMsgMgr::RecvCommand(command);
    manager.BeginLocalClock();
    _recordGamePanel =
        UIManager::Open<RecordGamePanel>(Str(Constant::UI_RECORD_PATH, RecordGamePanel::recordGamePanelName), true);
}

void RecordController::DestroyRecordGamePanel() {
    // The reference is empty if the replay never got as far as opening its panel.
    if (_recordGamePanel) engine::Node::Destroy(_recordGamePanel->node());
}

}  // namespace ZQ
