#include "game/modes/championship/championship_controller.h"

#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/while_alive.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/modes/championship/championship_enroll_ui.h"
#include "game/modes/championship/championship_game_ui.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "game/modes/championship/championship_record_panel.h"
#include "game/modes/championship/championship_relife_ui.h"
#include "game/modes/championship/join_championship_ui.h"
#include "game/profile/record_controller.h"
#include "game/profile/records/record_model.h"
#include "game/rewards/recruit/turn_table_ui.h"
#include "net/messages/championship.h"

namespace ZQ {
namespace {

constexpr float relifeOfferDelay = 0.4f, winAnimDelay = 1;  // seconds

// A window that draws itself once, when it is made.
template <class Window>
Window* OpenKeptWindow(engine::Ref<Window>& kept, std::string_view name) {
    const bool isNew = !kept;
    if (UIManager::OpenOrShow(kept, ChampionshipHelper::PathOf(name)) && isNew) kept->Init();
    return kept;
}

}  // namespace

ChampionshipController::ChampionshipController() : _championshipModel(std::make_unique<ChampionshipModel>(this)) {}

ChampionshipController::~ChampionshipController() = default;

void ChampionshipController::GetDataFromServer() { _championshipModel->SendInitChampionshipInfo(); }

void ChampionshipController::GetDataAnew() { _championshipModel->ReSendInitChampionship(); }

void ChampionshipController::Clear(bool clearInstance) {
    if (_championshipGameUI) _championshipGameUI->DestroyUI();
    if (_championshipEnrollUI) _championshipEnrollUI->DestroyUI();
    if (_joinChampionshipUI) _joinChampionshipUI->DestroyUI();
    if (_turnTableUI && (clearInstance || !_championshipModel->afreshSendChampionData())) _turnTableUI->DestroyUI();
    if (!_turnTableUI && !clearInstance)
        BookTurnAward();  // of a wheel that went before it stopped, also with its scene
    if (_championshipRelifeUI) _championshipRelifeUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

void ChampionshipController::OnStateArrived() {
    const bool isAnew = _championshipModel->afreshSendChampionData();
    _isReOpenChampionshipUI |= isAnew;
    const bool isShown = isAnew && (std::exchange(_isNeedClearChampionUI, false) || CheckIfInChampionshipState());
    if (std::exchange(_attempOpenChampionUI, false) || isShown) OpenChampionUI();
}

// ---- Windows

void ChampionshipController::AttempOpenChampionUI(UIBaseWindow* lastWindow) {
    if (GuideUnlockMgr::Refuses("Adventure_Mode")) return;
    _lastWindow = lastWindow;
    if (_championshipModel->getChampionshipDataSuccess()) return OpenChampionUI();
    _attempOpenChampionUI = true;
    GetDataFromServer();
}

void ChampionshipController::OpenChampionUI() {
    if (std::exchange(_isReOpenChampionshipUI, false)) Clear(false);
    UIBaseWindow* window = nullptr;
    if (_championshipModel->state() == PersonalEnrollState::Enrolled) window = OpenChampionshipGameUI();
    if (_championshipModel->state() == PersonalEnrollState::UnEnroll) window = OpenChampionshipEnrollUI();
    if (!window) return;
    window->SetBackWindow(_lastWindow, nullptr);
    if (_turnTableUI) _turnTableUI->SetBackWindow(window, nullptr);  // a wheel that turns is left to finish
}

UIBaseWindow* ChampionshipController::OpenChampionshipEnrollUI() {
    return OpenKeptWindow(_championshipEnrollUI, "ChampionshipPanel");
}

UIBaseWindow* ChampionshipController::OpenChampionshipGameUI() {
    return OpenKeptWindow(_championshipGameUI, "ChampionshipGamePanel");
}

void ChampionshipController::OpenJoinChampionshipUI(UIBaseWindow* lastWindow) {
    if (!OpenKeptWindow(_joinChampionshipUI, "JoinChampionshipPanel")) return;
    _joinChampionshipUI->SetBackWindow(lastWindow, nullptr);
    _joinChampionshipUI->Refresh();
}

bool ChampionshipController::CheckIfInChampionshipState() const {
    const auto isShown = [](const UIBaseWindow* window) { return window && window->node()->active(); };
    return isShown(_championshipGameUI) || isShown(_championshipEnrollUI) || isShown(_joinChampionshipUI) ||
           isShown(_turnTableUI) || isShown(_championshipRelifeUI);
}

void ChampionshipController::OnShowDetailInfo(BattlePressedBtns* button, bool pressed, int winCount) {
    if (_joinChampionshipUI) _joinChampionshipUI->OnShowDetailInfo(button, pressed, winCount);
}

void ChampionshipController::AttempOpenChampionRecordPanel() {
    const auto records = RecordController::instance;
    if (records && !records->model().getChampionShipTVListSuccess()) return records->model().GetChampionshipTVList();
    OpenChampionRecordPanel();
}

void ChampionshipController::OpenChampionRecordPanel() {
    if (!_championshipGameUI) return;
    if (!OpenKeptWindow(championshipRecordPanel, ChampionshipRecordPanel::CHAMPIONSHIP_RECORDPANEL_NAME)) return;
    championshipRecordPanel->node()->parent(_championshipGameUI->node());
    championshipRecordPanel->Refresh();
}

// ---- For diamonds

void ChampionshipController::SignUpCurrentChampionship(Action callback) {
    PomeloMsgSender::SignUpCurrentChampionship(WhileAlive(this, [this, callback](const auto& reply) {
        if (NoteIfRefused(reply)) return;
        Accout::ReduceDiamond(_championshipModel->costJewel());
        _championshipModel->SignUpCurrentChampionshipCallback();
        callback();
    }));
}

void ChampionshipController::AttempOpenRelifeUI() {
    if (!IsLoss(_battleResult) && _battleResult != BattleResult::Default) return;
    if (_championshipModel->championshipGameState() != ChampionshipGameState::Gaming) return;
    _championshipModel->ReadIfAlreadyAskRelife();
    if (_championshipModel->life() <= 0 && _championshipModel->CheckIfCanRelife())
        CoroutineHelper::StartCoroutineBehaviour(OpenRelifeUICorotine(WeakSelf<ChampionshipController>()));
}

engine::Routine ChampionshipController::OpenRelifeUICorotine(Weak self) {
    co_await engine::RealSeconds{relifeOfferDelay};
    if (const auto controller = self.lock(); controller && controller->_championshipGameUI) controller->OpenRelifeUI();
}

void ChampionshipController::OpenRelifeUI() {
    OpenKeptWindow(_championshipRelifeUI, ChampionshipRelifeUI::CHAMPIONSHIP_RELIFE_UI_PREFAB_NAME);
}

void ChampionshipController::SendChampionshipRelife(Action callback) {
    PomeloMsgSender::SendChampionshipRelife(WhileAlive(this, [this, callback](const auto& reply) {
        if (NoteIfRefused(reply)) return;
        _championshipModel->SendChampionshipRelifeCallback(reply);
        callback();
        if (_championshipGameUI) _championshipGameUI->RefreshRelife();
    }));
}

// ---- Battles

void ChampionshipController::SetChampionshipResult(BattleResult result) {
    _battleResult = result;
    _championshipModel->SetChampionshipResult(result);
}

void ChampionshipController::ShowBattleResult(UIBaseWindow* mainWindow) {
    if (_battleResult == BattleResult::Default) return;
    const bool isWon = IsWin(_battleResult);
    isChampionshipWin = isWon;
    if (isWon) _championshipModel->CheckIfSendGetNextWinAward();
    AttempOpenChampionUI(mainWindow);  // which asks for the result, too
    if (isWon)
        CoroutineHelper::StartCoroutineBehaviour(
            WaitForGetInitChampionshipDataSuccess(WeakSelf<ChampionshipController>()));
    _battleResult = BattleResult::Default;
}

engine::Routine ChampionshipController::WaitForGetInitChampionshipDataSuccess(Weak self) {
    while (!self.expired() && !self.lock()->HasRunAndAwards()) co_await engine::NextFrame{};
    co_await engine::RealSeconds{winAnimDelay};
    if (const auto controller = self.lock(); controller && controller->_championshipGameUI)
        controller->_championshipGameUI->PlayBattleResultAnim();
}

bool ChampionshipController::HasRunAndAwards() const {
    return _championshipModel->getChampionshipDataSuccess() && _championshipModel->getFinalAwardDataSuccess();
}

void ChampionshipController::ShieldAnimaCallback() {
    if (_championshipGameUI) _championshipGameUI->PlayShowAnim();
}

}  // namespace ZQ
