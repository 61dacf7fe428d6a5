/*
 * Shows the conversation with one friend and keeps the battle button in step with that friend's
 * presence and the hold after an invitation. Init draws the last lines of the history, and
 * ShowChatMsg then adds single lines at the end. Frame looks at the button again every few frames.
 * Everything depends on _friend, which is null before Init and after ResetFriendChatUI, so the
 * entry points that can run then test it first.
 */
#include "game/social/chat/friend_chat_ui.h"

#include <span>

#include "base/accurate_timer_mgr.h"
#include "data/ids_helper.h"
#include "engine/collider.h"
#include "game/account/accout.h"
#include "game/core/pool/ui_pool.h"
#include "game/core/widgets/blank_input.h"
#include "game/core/widgets/tint.h"
#include "game/social/chat/chat_cell.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/social_helpers.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"

namespace ZQ {
namespace {

constexpr long long inviteHold = 15;  // seconds
constexpr int framesBetweenLooks = 5;

}  // namespace

void FriendChatUI::Created() {
    sendBtn->clicked.Add(this, &FriendChatUI::OnSendChatMsg);
    friendBattleBtn->clicked.Add(this, &FriendChatUI::OnBattleClick);
}

void FriendChatUI::Enabled() {
    if (_friend) ShowChatHistory();
}

void FriendChatUI::ShowUI(bool setCurrent) {
    _focus = true;
    UIBaseWindow::ShowUI(setCurrent);
}

void FriendChatUI::HideUI() {
    _focus = false;
    UIBaseWindow::HideUI();
}

// The controller uses this to decide between drawing a new line here and marking it as unread, so
// a hidden window must answer no.
bool FriendChatUI::IsTalkingTo(int numberID) const { return _focus && _friend && _friend->numberID() == numberID; }

std::string FriendChatUI::chatID() const {
    return _friend ? FriendUIController::GenerateID(Str(Accout::numberID()), Str(_friend->numberID())) : "";
}

void FriendChatUI::Init(const std::shared_ptr<FriendData>& shown) {
    // The exchange stores the new friend and returns the old one. For the same record nothing is
    // redrawn, which keeps a half-typed text in the input.
    if (std::exchange(_friend, shown) == shown) return;
    ShowChatHistory();
    SetBattleLabel(CountDown());
    RefreshUI();
    input->value("");
}

void FriendChatUI::RefreshUI() {
    if (_friend) friendName->text(_friend->nickName());
}

void FriendChatUI::ResetFriendChatUI() {
    _cnt = 0;
    // Released before _friend is dropped, since the number is read from it. With _friend null, the
    // next Init redraws even for the same friend.
    if (_friend) FriendUIController::instance->ReleaseInviteTimer(_friend->numberID());
    _friend = nullptr;
}

// ---- Lines

void FriendChatUI::ShowChatHistory() {
    UIPool::DespawnAll(_chatCells);
    const std::span lines(FriendUIController::instance->GetHistoryList(_friend->numberID()));
    // Of 70 lines the last 50 are drawn, and of 3 lines all three.
    for (const ChatMsg& line : lines.last(std::min(lines.size(), maxChatCnt))) CreateMsg(line);
    RePosition();
}

void FriendChatUI::ShowChatMsg(const ChatMsg& line) {
    CreateMsg(line);
    RePosition();
}

void FriendChatUI::CreateMsg(const ChatMsg& line) {
    const bool isOwn = line.from == Accout::numberID();
    const std::string path = FriendAsset(isOwn ? ChatCell::SELF_CELL_NAME : ChatCell::CHAT_CELL_NAME);
    auto* cell = UIPool::Spawn<ChatCell>(path, friendGrid);
    if (!cell) return;
    if (isOwn)
        cell->SetMsg(Accout::nickName(), Str(Accout::portrait()), line.content, true);
    else
        cell->SetMsg(_friend->nickName(), Str(_friend->portrait()), line.content, false);
    _chatCells.emplace_back(cell);
    // The 51st cell pushes out the oldest one, which goes back to the pool. The history in the
    // controller is not shortened by this.
    if (_chatCells.size() <= maxChatCnt) return;
    UIPool::Despawn(_chatCells.front());
    _chatCells.pop_front();
}

void FriendChatUI::RePosition() {
    nomessageTip->active(_chatCells.empty());
    friendGrid->Reposition();
    scrollView->ToStart();
    scrollBar->value(1);
}

void FriendChatUI::OnSendChatMsg() {
    if (!_friend || IsBlank(*input)) return;
    // Runs if the message is lost. The text returns to the input only when the window still shows
    // the same friend and nothing new was typed, so it can't overwrite another message. It is
    // copied here, before the input is emptied below.
    const auto giveBack = [chat = engine::Ref(this), text = input->value(), to = _friend->numberID()] {
        if (chat && chat->IsTalkingTo(to) && chat->input->value().empty()) chat->input->value(text);
    };
    FriendUIController::instance->SendChatMsg(input->value(), _friend->numberID(), giveBack);
    input->value("");
}

// ---- The friendly match

void FriendChatUI::OnBattleClick() {
    if (!_friend) return;
    FriendUIController::instance->SendFriendGameInvitation(static_cast<int>(GAME_MODE_CLIENT::FRIEND_MATCH_ONE),
                                                           _friend->numberID());
}

void FriendChatUI::Frame() {
    if (!_friend || ++_cnt < framesBetweenLooks) return;
    _cnt = 0;
    SetBattleLabel(CountDown());
}

// The seconds until the friend can be invited again. A hold that is over is released.
long long FriendChatUI::CountDown() {
    FriendUIController& friends = *FriendUIController::instance;
    const AccurateTimer* hold = friends.FindInviteTimer(_friend->numberID());
    // Time passed is cut to whole seconds: after 4900 ms the label shows 15 - 4 = 11, and from
    // 15000 ms on nothing is left and the timer is released.
    const long long left = hold ? inviteHold - hold->passedTime() / 1000 : 0;
    if (left > 0) return left;
    friends.ReleaseInviteTimer(_friend->numberID());
    return 0;
}

void FriendChatUI::SetBattleLabel(long long countDown) {
    battleLabel->text(countDown > 0 ? Str(countDown) : IDSHelper::GetText("IDS_FRIEND_BATTLE"));
    const bool canInvite = countDown == 0 && _friend->state() == FriendState::Online;
    // Grey is just a look; the collider is switched with it so that the button can't be hit while
    // an invitation is not possible.
    friendBattleBtn->node()->Get<engine::BoxCollider>()->enabled(canInvite);
    SetGrey(friendBattleBtn, !canInvite);
}

}  // namespace ZQ
