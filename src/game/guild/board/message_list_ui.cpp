/*
 * Keeps the guild board on screen in step with the controller's model. RefreshUI goes through the
 * whole list and FollowMessage through one message; both use ShowMessage, which looks the id up in
 * the model and makes, refills or removes its cell. messageDic maps ids to the living cells, plus
 * one key for the history button. startScrollview is settled from isAtBottom() when the list
 * changes, and Frame then moves the bar to the end over several frames. _isLocked is copied from
 * the controller's state and passed on to the cells.
 */
#include "game/guild/board/message_list_ui.h"

#include <algorithm>
#include <utility>

#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/effects/gold_fly_effect_helper.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/guild/battle/friendship_war_cell.h"
#include "game/guild/board/apply_join_cell.h"
#include "game/guild/board/chat_message_cell.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/board/get_more_msg_cell.h"
#include "game/guild/board/record_sharing_cell.h"
#include "game/guild/board/systerm_message_cell.h"
#include "game/guild/cards/beg_card_msg_cell.h"
#include "game/guild/cards/my_consortia_beg_card_data.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/consortia_ui.h"
#include "game/social/sensitive_msg_helper.h"

namespace ZQ {
namespace {

// On the bar's scale, where 1 is the end: 0.95 still counts as the bottom, 0.85 does not.
constexpr float nearBottom = 0.9f;
constexpr int longestSubmitted = 20;  // characters that the field shows after the return key
constexpr float goldDelay = 0.7f;     // seconds

// None for messages that the board does not show.
const char* CellNameOf(const ConsortiaMessageData* message) {
    using enum ConsortiaMessageType;
    // Lets RefreshUI pass in the model's answer for an id that is gone: no message, no cell.
    if (!message) return nullptr;
    switch (message->messageType) {
        case ChatMessage:
            return message->person() == Accout::numberID() ? ChatMessageCell::MY_CELL_NAME : ChatMessageCell::CELL_NAME;
        case AddMember:
        case MemberQuit:
            return SystermMessageCell::CELL_NAME;
        case ApplyJoin:
            // The right is asked for on each call, so a player who loses it also loses these cells
            // at the next RefreshUI.
            return Consortia().consortiaModel.MayAnswerApplications() ? ApplyJoinCell::CELL_NAME : nullptr;
        case BegCard:
            return BegCardMsgCell::CELL_NAME;
        case RecordSharing:
            return RecordSharingCell::CELL_NAME;
        case FriendshipWar:
            return FriendshipWarCell::CELL_NAME;
        default:
            return nullptr;
    }
}

// The parameters are values because the coroutine outlives the call that starts it. The weak
// pointer allows the controller to go away during the delay.
engine::Routine DisplayGoldFromBattle(std::weak_ptr<ConsortiaController> owner, engine::Ref<engine::Node> purse,
                                      int index) {
    co_await engine::Seconds{goldDelay};
    const auto guild = owner.lock();
    if (!guild) co_return;
    // Taking the entry out after the delay means that gold added meanwhile flies along, and that a
    // second flight for the same index finds nothing and ends.
    auto gift = guild->prepareRaiseGoldDic.extract(index);
    if (!gift) co_return;
    const int gold = gift.mapped().Take(gift.mapped().amount());
    CoroutineHelper::StartCoroutineBehaviour(
        GoldFlyEffectHelper::PlayGoldEffect(purse, UIRootManager::screenMiddle(), gold));
}

}  // namespace

void MessageListUI::Created() {
    sendMessageBtn->clicked.Add(this, &MessageListUI::OnSendClick);
    messageInput->submitted.Add(this, &MessageListUI::OnSubmit);
    detailBtn->clicked.Add(this, [] { Consortia().AttempOpenMyConsortiaMembersUI(); });
    begCardBtn->clicked.Add(this, [] { Consortia().CheckSendAcquireCardsDonatedToMeOrAttempOpenBegCardUI(); });
    friendBattleBtn->clicked.Add(this, [] { Consortia().OpenConsortiaBattleUI(); });
    getReceivedBtn->clicked.Add(this, [] { Consortia().SendAcquireCardsDonatedToMe(); });
    withdrawBtn->clicked.Add(this, [] { Consortia().SendCancelUnionGameInvitation(); });
}

void MessageListUI::Enabled() {
    // Comes before the hub is redrawn, so that the hub shows the state after reading. The hub
    // itself may be absent.
    Consortia().ReadRecvedNewMsg();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
    RefreshUI();
}

void MessageListUI::Frame() {
    // It stands still during quick gifts, which would hit what moves below the finger.
    if (startScrollview && !Consortia().giveCardTempStorage.isTapping()) ScrollTowardsBottom();
    RefreshBegCardInfo();
}

// ---- Cells

void MessageListUI::RefreshUI() {
    const ConsortiaModel& model = Consortia().consortiaModel;
    const bool wasAtBottom = isAtBottom();
    // Without loaded data every cell goes; otherwise those whose message is gone or has no cell
    // any more. As long as no message uses the history button's key, its cell goes too and is made
    // anew below if still wanted.
    std::erase_if(messageDic, [&](const auto& entry) {
        if (model.isBoardDataLoaded() && CellNameOf(model.FindMessage(entry.first).get())) return false;
        UIPool::Despawn(entry.second);
        return true;
    });
    if (!model.isBoardDataLoaded()) return;
    for (const auto& [msgID, message] : model.allConsortiaMessageDic) ShowMessage(msgID);
    if (Consortia().CheckIfShowGetMoreBtn())
        if (ConsortiaMessageCell* cell = GenerateMsgCell(getMoreBtnKey, GetMoreMsgCell::CELL_NAME))
            cell->Init(nullptr, messageGrid->node());
    Reposition();
    // Only a player who was at the end is taken along to the new end; one who had scrolled up to
    // read is left there.
    startScrollview = wasAtBottom;
    RefreshBaseInfoUI();
    FollowFriendBattleBtnState();
}

// Overwrites an entry under the same key without despawning its cell, so callers must have removed
// the old one. Null comes back for a kind that is not shown or when nothing was spawned, and then
// messageDic stays as it was.
ConsortiaMessageCell* MessageListUI::GenerateMsgCell(const std::string& key, const char* name) {
    if (!name) return nullptr;
    auto* cell = UIPool::Spawn<ConsortiaMessageCell>(Str(Constant::UI_CONSORTIA_MESSAGE_PATH, name), messageGrid);
    if (cell) messageDic[key] = cell;
    return cell;
}

// Makes, fills or removes the cell, as the model has it now.
void MessageListUI::ShowMessage(const std::string& msgID) {
    const auto message = Consortia().consortiaModel.FindMessage(msgID);
    const auto shown = messageDic.find(msgID);
    ConsortiaMessageCell* cell = shown == messageDic.end() ? nullptr : shown->second.get();
    // The cell stays in messageDic while it disappears; the entry is removed at the end of the
    // animation, by when the board may be gone, hence the check in the callback.
    if (!message) {
        if (!cell) return;
        return cell->PlayDisappear([board = engine::Ref(this)](ConsortiaMessageCell* gone) {
            if (board) board->DissappearAnimationFinished(gone);
        });
    }
    // The id alone cannot show this, as a repeated beg has the same one. After the erase the
    // iterator is invalid, and the null cell makes the code below spawn a fresh one.
    if (cell && cell->message()->sendTime != message->sendTime) {  // asked anew: what was chosen or pressed is void
        UIPool::Despawn(cell);
        messageDic.erase(shown);
        cell = nullptr;
    }
    if (!cell) cell = GenerateMsgCell(msgID, CellNameOf(message.get()));
    if (!cell) return;
    cell->Init(message, messageGrid->node());
    // Needs Init first, since it reads the message and the id from the cell.
    FollowLock(*cell);
}

void MessageListUI::FollowMessage(const std::string& msgID, bool isOwnNews) {
    // Nothing is lost by leaving here: once the data is loaded, RefreshUI goes through all
    // messages of the model.
    if (!Consortia().consortiaModel.isBoardDataLoaded()) return;
    // Own news pulls the list down even if the player had scrolled up; news of others does so only
    // from the bottom.
    startScrollview = isAtBottom() || isOwnNews;
    ShowMessage(msgID);
    Reposition();
}

void MessageListUI::DissappearAnimationFinished(ConsortiaMessageCell* cell) {
    const auto shown = messageDic.find(cell->msgID());
    // The id is not enough: it may belong to a newer cell by now, which must stay. So the pointers
    // are compared too.
    if (shown == messageDic.end() || shown->second.get() != cell) return;  // the board was built anew meanwhile
    startScrollview = isAtBottom();
    UIPool::Despawn(shown->second);
    messageDic.erase(shown);
    Reposition();
}

void MessageListUI::Reposition() {
    messageGrid->Reposition();
    // The history button and cells that are still disappearing count as entries, so the sign for
    // an empty board waits for them to go.
    emptyObj->active(messageDic.empty());
}

// ---- Keeping the end in view

// To be asked before the list changes: in a short one a single new cell moves the bar a long way.
bool MessageListUI::isAtBottom() const {
    // A scroll under way counts as being at the bottom, so news that arrives in the middle of it
    // does not stop it. A list too short to move is at its end anyway.
    return startScrollview || !messageScrollview->moves() || scrollviewBar->value() > nearBottom;
}

void MessageListUI::ScrollTowardsBottom() {
    const float speed = Consortia().consortiaUI()->scrollviewSpeed;
    // Scaled by the frame's length, so the pace does not depend on the frame rate. At speed 2 and
    // 0.02 s a frame adds 0.04: 0.90 becomes 0.94, while 0.97 would pass 1, so the list is set to
    // its end and the scroll stops.
    const float next = scrollviewBar->value() + engine::Time().frame * speed;
    startScrollview = messageScrollview->moves() && next < 1;
    if (startScrollview)
        scrollviewBar->value(next);
    else
        ScrollviewSetBottom();
}

void MessageListUI::ScrollviewSetBottom() {
    messageScrollview->ToStart();
    messageScrollview->position(1);
}

// ---- The head

void MessageListUI::RefreshBaseInfoUI() {
    // Dereferenced unchecked, so the guild's data must be there; RefreshUI calls this only once
    // the board is loaded.
    const MyConsortiaData& guild = *Consortia().consortiaModel.myConsortiaData;
    nameLabel->text(guild.name);
    consortiaCupLabel->text(Str(guild.intergration));
    onlineCountLabel->text(Str(guild.onlineMemberDic.size(), '/', guild.consortiaMembersDic.size()));
    portraitSprite->spriteName(LogoSprite(guild.portrait));
}

// Every frame, since the time until the next beg counts down.
void MessageListUI::RefreshBegCardInfo() {
    const auto info = Consortia().consortiaModel.myConsortiaBegCardData();
    if (!info) return;
    // In milliseconds, never negative, and 0 while received cards wait to be collected. The label
    // gets whole seconds: 90500 shows as 90, and 400 shows as 0 although the button stays disabled
    // until the rest has run out.
    const long long wait = info->canAcquireCards ? 0 : std::max(0LL, info->begCardLeftTime());
    getReceivedBtn->node()->active(info->canAcquireCards);
    begCardBtn->node()->active(!info->canAcquireCards);
    // The lock has to be included here, because this runs every frame and would undo a state set
    // elsewhere.
    begCardBtn->enabled(wait == 0 && !_isLocked);
    timeLabel->node()->active(wait > 0);
    timeLabel->text(ClientSystemHelper::GetShowTime(wait / 1000));
    // Shares its place in time with the countdown: at most one of the two labels is visible.
    sundayLabel->node()->active(wait == 0 && !info->labelStr.empty());
    sundayLabel->text(IDSHelper::GetText(info->labelStr));
}

void MessageListUI::ShowGoldFly(int beggar, int index) {
    const auto& earned = Consortia().prepareRaiseGoldDic;
    const auto gift = earned.find(index);
    // Only a look; the entry is taken out later by the coroutine. If the beggar's cell is not on
    // the board, it stays where it is.
    if (gift == earned.end() || gift->second.amount() <= 0) return;
    if (messageDic.contains(ConsortiaMessageData::GenerateCardConsortiaID(beggar)))
        CoroutineHelper::StartCoroutineBehaviour(
            DisplayGoldFromBattle(ConsortiaController::instance, goldSprite->node(), index));
}

// ---- The lock, while the player waits for a friendly battle

void MessageListUI::FollowFriendBattleBtnState() {
    // Any state other than activeInvite locks the board.
    _isLocked = Consortia().friendBattleBtnState != FriendBattleInviteType::activeInvite;
    friendshipWarWaitingMask->active(_isLocked);
    withdrawBtn->node()->active(Consortia().consortiaModel.isWaitingMyselfInviteConsortia);
    // The beg button is missing here because RefreshBegCardInfo sets it each frame, and the
    // withdraw button because it must work during the lock.
    for (const auto& button : {friendBattleBtn, myConsortiaBtn, searchBtn, detailBtn, backBtn})
        button->enabled(!_isLocked);
    for (const auto& [msgID, cell] : messageDic)
        if (cell) FollowLock(*cell);
}

void MessageListUI::FollowLock(ConsortiaMessageCell& cell) const {
    const bool isOwnInvitation =
        cell.msgID() == ConsortiaMessageData::GenerateFriendshipWarConsortiaID(Accout::numberID());
    // The history button's cell was given no message and is left out by the first test. The
    // player's own invitation is left out by the second, so the lock does not reach it.
    if (cell.message() && !isOwnInvitation) cell.SetCellBtnIsTouchable(!_isLocked);
}

// ---- Writing

void MessageListUI::OnSubmit() {
    const std::string& text = messageInput->value();
    // Changes the label only; the field's value stays whole and is what gets sent. A text of 25
    // shows its first 20 and three dots, one of exactly 20 is left alone.
    if (Utf16Length(text) > longestSubmitted) messageInput->label->text(Utf16Cut(text, 0, longestSubmitted) + "...");
}

void MessageListUI::OnSendClick() {
    if (IsBlank(*messageInput)) return NoteController::ShowNote(Constant::CONSORTIA_INPUT_MESSAGE);
    // A copy, so the field keeps what was typed, whatever the check does to the text. The field is
    // emptied only when the callback comes, and the window may be gone by then.
    std::string text = messageInput->value();
    SensitiveMsgHelper::CheckStrIsSensitive(text);
    Consortia().SendConsortiaChatMessage(text, [input = messageInput] {
        if (input) input->value("");
    });
}

}  // namespace ZQ
