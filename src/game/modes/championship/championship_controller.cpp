/*
 * Steers the championship's windows, its paid actions and what follows a battle. Requests go out
 * through the model or the message sender, and OnStateArrived brings the windows into line with
 * the model's state: the game window for an enrolled player, the enroll window for one who is not.
 * After a win, _isShowingWin holds back later redraws until the animation has had its time. The
 * routines keep only a weak reference while they wait, so the controller may go away in the
 * meantime.
 */
#include "game/modes/championship/championship_controller.h"
#include "game/core/on_reply.h"

#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/load_ui.h"
#include "game/core/ui/ui_manager.h"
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
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/recruit/turn_table_ui.h"
#include "net/messages/championship.h"

namespace ZQ {
namespace {

constexpr float relifeOfferDelay = 0.4f, winAnimDelay = 1, winAnimLength = 2;  // seconds

// A window that draws itself once, when it is made.
template <class Window>
Window* OpenKeptWindow(engine::Ref<Window>& kept, std::string_view name) {
    // Read before OpenOrShow, which fills kept; afterwards a new window could not be told from an
    // old one.
    const bool isNew = !kept;
    if (UIManager::OpenOrShow(kept, ChampionshipHelper::PathOf(name)) && isNew) kept->Init();
    return kept;
}

}  // namespace

ChampionshipController::ChampionshipController() : _championshipModel(std::make_unique<ChampionshipModel>(this)) {}

ChampionshipController::~ChampionshipController() = default;

bool ChampionshipController::inited() const { return _championshipModel->answered(); }

void ChampionshipController::GetDataFromServer() { _championshipModel->SendInitChampionshipInfo(); }

void ChampionshipController::Clear(bool clearInstance) {
    if (_championshipGameUI) _championshipGameUI->DestroyUI();
    if (_championshipEnrollUI) _championshipEnrollUI->DestroyUI();
    if (_joinChampionshipUI) _joinChampionshipUI->DestroyUI();
    if (_turnTableUI) _turnTableUI->DestroyUI();
    if (!clearInstance) CommondAwardHelper::ShowLater(BookTurnAward());  // of a wheel that went before it stopped
    if (_championshipRelifeUI) _championshipRelifeUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

void ChampionshipController::OnStateArrived() {
    // Taken out and cleared in one step, so an awaited opening serves one arrival only. It also
    // passes the guard below, which lets the window open during a win.
    const bool isAwaited = std::exchange(_opening, {}).IsDue();
    if (_isShowingWin && !isAwaited) return;  // whose end draws what has come meanwhile
    const bool isOver = _championshipModel->championshipGameState() == ChampionshipGameState::Over;
    // The offer of another life has no point once the run is over or a life is there again.
    if (_championshipRelifeUI && (isOver || _championshipModel->life() > 0)) _championshipRelifeUI->DestroyUI();
    for (UIBaseWindow* window :
         std::initializer_list<UIBaseWindow*>{_championshipGameUI, _championshipEnrollUI, _joinChampionshipUI})
        if (window) window->DataChanged();
    const bool isEnrolled = _championshipModel->state() == PersonalEnrollState::Enrolled;
    // True when the window that fits the state does not exist yet. After signing up in the join
    // window, for example, the player is enrolled without a game window, so OpenChampionUI swaps
    // the windows.
    const bool hasTurned = isEnrolled ? !_championshipGameUI : !_championshipEnrollUI;
    // The flag is cleared even if nothing opens below. When it was set, the windows are not asked
    // whether they are shown.
    const bool isShown = std::exchange(_isRunOver, false) || CheckIfInChampionshipState();
    if (isAwaited || (hasTurned && isShown)) OpenChampionUI();
}

// ---- Windows

void ChampionshipController::AttempOpenChampionUI(UIBaseWindow* lastWindow) {
    if (GuideUnlockMgr::Refuses("Adventure_Mode")) return;
    _lastWindow = lastWindow;
    // Data that is already here opens the window at once. Otherwise the wish is noted before the
    // request goes out, so that OnStateArrived finds it. The request is sent in both cases, to
    // renew what is shown.
    if (_championshipModel->getChampionshipDataSuccess())
        OpenChampionUI();
    else
        _opening = AwaitedOpening::Here();
    GetDataFromServer();
}

void ChampionshipController::OpenChampionUI() {
    if (GameStateController::instance->curStateType() != GameStateType::MainUI) return;  // the reply came late
    UIBaseWindow* window = nullptr;
    // Each branch removes the windows of the other state before it opens its own. In a state that
    // is neither of the two, nothing opens.
    if (_championshipModel->state() == PersonalEnrollState::Enrolled) {
        if (_championshipEnrollUI) _championshipEnrollUI->DestroyUI();
        if (_joinChampionshipUI) _joinChampionshipUI->DestroyUI();
        window = OpenChampionshipGameUI();
    }
    if (_championshipModel->state() == PersonalEnrollState::UnEnroll) {
        if (_championshipGameUI) _championshipGameUI->DestroyUI();
        window = OpenChampionshipEnrollUI();
    }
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
}

bool ChampionshipController::CheckIfInChampionshipState() const {
    // A kept window can exist while it is hidden, so its node has to be active as well.
    const auto isShown = [](const UIBaseWindow* window) { return window && window->node()->active(); };
    return isShown(_championshipGameUI) || isShown(_championshipEnrollUI) || isShown(_joinChampionshipUI) ||
           isShown(_turnTableUI) || isShown(_championshipRelifeUI);
}

void ChampionshipController::OnShowDetailInfo(BattlePressedBtns* button, bool pressed, int winCount) {
    if (_joinChampionshipUI) _joinChampionshipUI->OnShowDetailInfo(button, pressed, winCount);
}

void ChampionshipController::AttempOpenChampionRecordPanel() {
    // Only asks for the list; the panel itself is opened by OpenChampionRecordPanel.
    if (const auto records = RecordController::instance) records->model().GetChampionshipTVList();
}

void ChampionshipController::OpenChampionRecordPanel() {
    if (!_championshipGameUI) return;
    if (!OpenKeptWindow(championshipRecordPanel, ChampionshipRecordPanel::CHAMPIONSHIP_RECORDPANEL_NAME)) return;
    championshipRecordPanel->node()->parent(_championshipGameUI->node());
    // Needed on each opening, since OpenKeptWindow draws a window only when it is new.
    championshipRecordPanel->Refresh();
}

// ---- For diamonds

void ChampionshipController::SignUpCurrentChampionship() {
    PomeloMsgSender::SignUpCurrentChampionship(OnReply(this, [this](const auto&) {
        // The price is taken off when the reply comes, not at the press, and is read before the
        // model handles the sign-up.
        Accout::ReduceDiamond(_championshipModel->costJewel());
        _championshipModel->SignUpCurrentChampionshipCallback();
    }));
}

void ChampionshipController::AttempOpenRelifeUI() {
    // A loss passes, and so does Default, which means that no result is waiting. The offer also
    // needs a run that is still going, no life left and the model's consent.
    if (!IsLoss(_battleResult) && _battleResult != BattleResult::Default) return;
    if (_championshipModel->championshipGameState() != ChampionshipGameState::Gaming) return;
    _championshipModel->ReadIfAlreadyAskRelife();
    if (_championshipModel->life() <= 0 && _championshipModel->CheckIfCanRelife())
        CoroutineHelper::StartCoroutineBehaviour(OpenRelifeUICorotine(WeakSelf<ChampionshipController>()));
}

engine::Routine ChampionshipController::OpenRelifeUICorotine(Weak self) {
    co_await engine::RealSeconds{relifeOfferDelay};
    // The controller or the game window may have gone during the delay, so both are looked up
    // again. An offer that is already running is not opened twice.
    const auto controller = self.lock();
    if (!controller || !controller->_championshipGameUI) co_return;
    if (const auto& offer = controller->_championshipRelifeUI; !offer || !offer->running()) controller->OpenRelifeUI();
}

void ChampionshipController::OpenRelifeUI() {
    OpenKeptWindow(_championshipRelifeUI, ChampionshipRelifeUI::CHAMPIONSHIP_RELIFE_UI_PREFAB_NAME);
}

void ChampionshipController::SendChampionshipRelife(Action callback) {
    PomeloMsgSender::SendChampionshipRelife(OnReply(this, [this, callback](const auto& reply) {
        // The model takes in the reply first, so the caller's callback and the game window then
        // work with its new state.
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
    // Set before the window is asked for, since OnStateArrived reads _isShowingWin when the answer
    // comes.
    isChampionshipWin = _isShowingWin = isWon;
    if (isWon) _championshipModel->CheckIfSendGetNextWinAward();
    AttempOpenChampionUI(mainWindow);  // which asks for the result, too
    if (isWon)
        CoroutineHelper::StartCoroutineBehaviour(
            WaitForGetInitChampionshipDataSuccess(WeakSelf<ChampionshipController>()));
    // Clearing the result last lets it be shown once: a second call returns at the top.
    _battleResult = BattleResult::Default;
}

// Waits for the run and its final awards, then one second more and for the loading screen to go,
// before it plays the animation. Two seconds later it lifts the hold on redraws. If the controller
// goes away, the first wait ends and the later steps find nothing to do.
engine::Routine ChampionshipController::WaitForGetInitChampionshipDataSuccess(Weak self) {
    while (!self.expired() && !self.lock()->HasRunAndAwards()) co_await engine::NextFrame{};
    co_await engine::RealSeconds{winAnimDelay};
    while (LoadUI::instance) co_await engine::NextFrame{};  // it would cover the shield
    if (const auto controller = self.lock(); controller && controller->_championshipGameUI)
        controller->_championshipGameUI->PlayBattleResultAnim();
    co_await engine::RealSeconds{winAnimLength};
    const auto controller = self.lock();
    // The flag must be down before OnStateArrived, which would otherwise return early. If
    // something else has cleared it already, no redraw is made here.
    if (controller && std::exchange(controller->_isShowingWin, false)) controller->OnStateArrived();
}

bool ChampionshipController::HasRunAndAwards() const {
    // The two come as separate answers, and the win is shown only when both are in.
    return _championshipModel->getChampionshipDataSuccess() && _championshipModel->getFinalAwardDataSuccess();
}

void ChampionshipController::ShieldAnimaCallback() {
    // Starts the game window's next animation once the shield's clip has ended, if that window
    // still exists.
    if (_championshipGameUI) _championshipGameUI->PlayShowAnim();
}

}  // namespace ZQ
