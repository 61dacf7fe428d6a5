// The friend controller's share of friendly matches.

#include "base/accurate_timer_mgr.h"
#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/core/on_reply.h"
#include "game/profile/arena_controller.h"
#include "game/profile/ladder/arena_ui.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/match/friend_match_ui.h"
#include "game/social/social_helpers.h"
#include "net/messages/friend.h"

namespace ZQ {
namespace {

bool IsInMainState() { return GameStateController::instance->curStateType() == GameStateType::MainUI; }

MainUI* MainWindowOfHub() { return MainUIController::instance ? MainUIController::instance->mainUI() : nullptr; }

// The ladder counts only while a main window exists, even if that one is not running itself.
bool IsMainWindowOrLadderShown() {
    const MainUI* main = MainWindowOfHub();
    const ArenaUI* ladder = ArenaController::instance ? ArenaController::instance->arenaUI() : nullptr;
    return main && (main->running() || (ladder && ladder->running()));
}

// Leaves the mark that OnFriendMatchedMsgHandler reads to tell a friendly match from a guild one.
// Without a hub no mark is left.
void ExpectFriendlyMatch() {
    if (const auto hub = MainUIController::instance) hub->friendWarType = FriendWarType::FriendshipGame;
}

}  // namespace

// ---- Inviting

void FriendUIController::SendFriendGameInvitation(int gameMode, int targetNumberID) {
    // Marked before sending, so that the mark is in place whenever the match message arrives.
    ExpectFriendlyMatch();
    const auto onReply = [this, targetNumberID](const auto&) {
        // Remembered only with the reply: from here on HoldInviteTime and
        // ReceiveCancleFriendGameInvitation know whom the invitation went to.
        _targetFriendNumberID = targetNumberID;
        OpenFriendMatchUI(targetNumberID, FriendBattleInviteType::activeInvite);
    };
    PomeloMsgSender::SendFriendGameInvitation(gameMode, targetNumberID, OnReply(this, onReply));
}

void FriendUIController::SendCancelInviteGame() {
    // Takes any arguments because the same closure serves as both handlers of OnReply; the window
    // closes in either case.
    const auto close = [this](const auto&...) { CloseFriendMatchUI(); };
    PomeloMsgSender::SendCancelInviteGame(OnReply(this, close, close));
}

// Starts a timer for the friend who was invited last, which FindInviteTimer then returns.
void FriendUIController::HoldInviteTime() {
    // -1 stands for no outgoing invitation, as after ReceiveFriendMatch.
    if (_targetFriendNumberID == -1) return;
    // A friend has one timer at most; an older one is released first, since the assignment below
    // would otherwise drop it without telling the timer manager.
    ReleaseInviteTimer(_targetFriendNumberID);
    _inviteTimeDic[_targetFriendNumberID] = AccurateTimerMgr::instance->CreateTimer(-1, {});
}

// Null means that no hold is recorded for this friend. The pointer is valid only until the hold is
// released or replaced.
const AccurateTimer* FriendUIController::FindInviteTimer(int numberID) const {
    const auto hold = _inviteTimeDic.find(numberID);
    return hold == _inviteTimeDic.end() ? nullptr : hold->second.get();
}

void FriendUIController::ReleaseInviteTimer(int numberID) {
    // extract takes the entry out of the map while the node keeps the timer alive for the release.
    // For an unknown number the node is empty and nothing happens.
    if (const auto hold = _inviteTimeDic.extract(numberID)) AccurateTimerMgr::instance->ReleaseTimer(hold.mapped());
}

// ---- Being invited

void FriendUIController::ReceiveFriendMatch(int inviterNumberID, FriendBattleInviteType inviteType) {
    _targetFriendNumberID = -1;  // what is withdrawn next is this invitation
    // With a main window there is no need to wait. Otherwise the inviter is stored and shown later
    // by ShowPendingInvitation.
    if (IsInMainState() && MainWindowOfHub()) return OpenFriendMatchUI(inviterNumberID, inviteType);
    _friendModel.pendingInviter = inviterNumberID;
    // Ties the invitation to the present login, so that it is not shown after another one.
    _friendModel.pendingInvitersLogin = Accout::statementNumber();
    // The main scene is still on its way: a window would go with the old one.
    if (IsInMainState()) CheckPendingFriendBattleInvitation();
}

void FriendUIController::CheckPendingFriendBattleInvitation() {
    // One waiting routine is enough, because it reads pendingInviter only at the end: if 12
    // invites and then 30 while it waits, only 30 is shown. 0 means that nobody is pending.
    if (!_friendModel.pendingInviter || engine::IsRunning(_pendingInvitation)) return;
    _pendingInvitation =
        CoroutineHelper::StartCoroutineBehaviour(ShowPendingInvitation(WeakSelf<FriendUIController>()));
}

// Waits frame by frame until the main window or the ladder is running. It holds the controller
// weakly, so waiting does not keep it alive, and it ends when the controller is gone.
engine::Routine FriendUIController::ShowPendingInvitation(std::weak_ptr<FriendUIController> controller) {
    while (!controller.expired() && !IsMainWindowOrLadderShown()) co_await engine::NextFrame{};
    const auto friends = controller.lock();
    if (!friends) co_return;
    // Taken and zeroed in one step, so an invitation is handled once. One that was withdrawn
    // during the wait is already 0 here and opens nothing.
    const int inviter = std::exchange(friends->_friendModel.pendingInviter, 0);
    if (inviter && friends->_friendModel.pendingInvitersLogin == Accout::statementNumber())
        friends->OpenFriendMatchUI(inviter, FriendBattleInviteType::inactiveInvited);
}

void FriendUIController::SendReplyGameInvitation(int accept, int inviterNumberID) {
    // Accepting leaves the window open for the match that follows and sets the mark before the
    // reply is sent; refusing closes the window without waiting for the server.
    if (accept)
        ExpectFriendlyMatch();
    else
        CloseFriendMatchUI();
    // The handler captures nothing, so it does not depend on this controller still existing when
    // the reply comes.
    PomeloMsgSender::SendReplyGameInvitation(accept, inviterNumberID, [](const auto& reply) {
        ZQLogger::Log(LogModule::Friend, "SendReplyGameInvitationCallBack");
        NoteIfRefused(reply);
    });
}

// Also when the invited friend refuses.
void FriendUIController::ReceiveCancleFriendGameInvitation() {
    const auto invited = _friendModel.Find(_targetFriendNumberID);
    // Must come before the reset to -1, which would turn HoldInviteTime into a no-op. A friend who
    // is offline gets no hold.
    if (invited && invited->state() != FriendState::Offline) HoldInviteTime();
    _targetFriendNumberID = -1;
    // Stops a ShowPendingInvitation that is still waiting from showing the withdrawn invitation.
    _friendModel.pendingInviter = 0;
    CloseFriendMatchUI();
    if (IsInMainState()) NoteController::ShowNote(Constant::FRIENDSHIP_BATTLE_CANCLE_TIPS);
}

// ---- The window

void FriendUIController::OpenFriendMatchUI(int numberID, FriendBattleInviteType inviteType) {
    const auto other = _friendModel.Find(numberID);
    // Init runs only when the friend is known and the window could be opened, which keeps its
    // friend pointer from being null.
    if (other && UIManager::OpenOrShow(_friendMatchUI, FriendAsset(FriendMatchUI::FRIEND_MATCH_NAME)))
        _friendMatchUI->Init(other, inviteType);
}

void FriendUIController::CloseFriendMatchUI() {
    // Hidden, not destroyed, so that OpenOrShow can use the window again.
    if (_friendMatchUI && _friendMatchUI->running()) _friendMatchUI->HideUI();
}

void FriendUIController::OnMatched() {
    if (_friendMatchUI) _friendMatchUI->OnMatched();
}

void FriendUIController::SetWaitTime(float seconds) {
    if (_friendMatchUI) _friendMatchUI->SetTime(seconds);
}

}  // namespace ZQ
