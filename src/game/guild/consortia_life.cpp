// The guild from login to log-out: its first data, its pushes, its window.

#include <utility>

#include "base/zq_logger.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "game/guild/battle/consortia_battle_ui.h"
#include "game/guild/battle/consortia_versus_ui.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/cards/beg_card_ui.h"
#include "game/guild/cards/consortia_recved_card_tips_ui.h"
#include "game/guild/cards/consortia_recved_card_ui_new.h"
#include "game/guild/cards/my_consortia_beg_card_data.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/consortia_logo_ui.h"
#include "game/guild/hub/consortia_ui.h"
#include "game/guild/members/consortia_confirm_ui.h"
#include "game/guild/members/consortia_member_ui.h"
#include "game/guild/members/consortia_setting_ui.h"
#include "game/profile/player_info_controller.h"
#include "net/messages/friend.h"

namespace ZQ {

ConsortiaModel::ConsortiaModel(ConsortiaController& controller) : controller(controller) {}
ConsortiaModel::~ConsortiaModel() = default;

// Null both when no guild record exists yet and when the number is not a member.
ConsortiaMemberData* ConsortiaModel::FindMember(int numberID) const {
    return myConsortiaData ? myConsortiaData->FindMember(numberID) : nullptr;
}

// Compares the guild in the reply with the one that is held. The same id keeps the record, and
// with it the members until a new list comes; another id starts a new record, after a reset if the
// player was in a guild.
void ConsortiaModel::SendInitMyConsortiaInfoCallback(const UnionReply::InitUnion& reply) {
    const int id = reply.unionInfo.unionID;
    const bool isSame = myConsortiaData && myConsortiaData->consortiaID == id;
    if (isJoined() && !isSame) ResetJoinedConsortia();  // without the push of the kick when the connection was down
    if (!isSame) myConsortiaData = std::make_shared<MyConsortiaData>(id);
    // Set before the kept pushes are replayed, or each of them would be queued again.
    initMyConsortiaInfoDataSuccess = true;
    ClearMsgData();
    // Takes the pushes out of the model, so that they are replayed once at most. Without a guild
    // they are dropped.
    const auto pushes = std::exchange(pushMsgBeforeInitUnionReturnList, {});
    if (isJoined()) TakeInConsortia(reply, pushes);
    controller.FollowConsortia();
}

// The guild's own data is set before the requests and the replay, so that these work on the new
// record. The kept pushes go through the same path as live ones, and the history of the reply
// comes last.
void ConsortiaModel::TakeInConsortia(const UnionReply::InitUnion& reply, const std::vector<Push>& pushes) {
    controller.alreadyApplyConsortiaDic.clear();  // the server has withdrawn them
    myConsortiaData->SetInfo(reply.unionInfo);
    controller.SendGetBegCardInfo();
    controller.SendGetMyConsortiaMembersList();
    for (const Push& push : pushes) RecvConsortiaMessageModel(push);
    ReconnectGenerateHistoryMsg(reply.unionMsgList);
}

// A push that comes before the first data is handled now and kept as well, because the reply calls
// ClearMsgData and then replays what was kept.
void ConsortiaModel::RecvConsortiaMessageModel(const Push& push) {
    if (!initMyConsortiaInfoDataSuccess) pushMsgBeforeInitUnionReturnList.push_back(push);
    Dispatch(push);
    // Reads and resets the mark in one step, so that the check runs only after a push whose kind
    // has set it in Dispatch.
    if (std::exchange(isNeedDeleteConsortiaMsg, false)) CheckOverstep();
    controller.SetRefreshRecvNewMsgUI();
}

void ConsortiaModel::Dispatch(const Push& push) {
    using enum ConsortiaMessageType;
    // A type that has no case here is ignored.
    switch (static_cast<ConsortiaMessageType>(push.type)) {
        case Online:
            return HandleMemberStateChange(push.senderNumberID, FriendState::Online);
        case Offline:
            return HandleMemberStateChange(push.senderNumberID, FriendState::Offline);
        case ChatMessage:
            isNeedDeleteConsortiaMsg = true;
            return HandleChatMsg(push);
        case AddMember:
            isNeedDeleteConsortiaMsg = true;
            return HandleAddMember(push);
        case MemberQuit:
            isNeedDeleteConsortiaMsg = true;
            return HandleMemberQuitConsortia(push);
        case ApplyJoin:
            return HandleApplyJoin(push);
        case BegCard:
            controller.isRecvNewMsg = true;
            return HandleBegCard(push);
        case GiveCard:
            return RealHandleGiveCard(push);
        case UpdateMemberPosition:
            return HandleUpdateMemberPosition(push);
        case CancleBegCard:
            return HandleCancleBegCard(push);
        case RecordSharing:
            return HandleRecordSharing(push);
        case FriendshipWar:
            controller.isRecvNewMsg = true;
            return HandleFriendshipWar(push);
        case CancleFriendshipWar:
            return HandleCancleFriendshipWar(push);
        case UpdateMyUnionInfo:
        case ReGetMemberList:
            return controller.SendGetMyConsortiaMembersList();
        case UpdateFriendshipWarState:
            return HandleUpdateFriendshipWarState(push);
    }
}

// Gifts that are still summed up are taken back at the rates that are held.
void ConsortiaModel::ResetJoinedConsortia() {
    controller.giveCardTempStorage.OnTallyStopCallback();
    begCardData = nullptr;
    // An empty record takes the guild's place instead of null, with isJoined false.
    myConsortiaData = std::make_shared<MyConsortiaData>(ConsortiaData::noConsortia);
    ClearMsgData();
    controller.ReadRecvedNewMsg();
    controller.SetRefreshRecvNewMsgUI();
    controller.CloseConsortiaWindows();
}

// Defined here because the header only declares the window classes that its members refer to.
ConsortiaController::ConsortiaController() = default;
ConsortiaController::~ConsortiaController() = default;

// Asks for the guild anew, at login as well as after joining or being kicked. The model takes in
// the reply first, so that a window that was waiting for it opens on complete guild data.
void ConsortiaController::SendInitMyConsortiaInfo() {
    const auto takeIn = [this](const UnionReply::InitUnion& reply) {
        consortiaModel.SendInitMyConsortiaInfoCallback(reply);
        // The exchange clears the wait, so one wish to open the window is served once at most.
        if (std::exchange(_opening, {}).IsDue()) OpenConsortiaUI();
    };
    const auto refused = [this] {
        consortiaModel.initMyConsortiaInfoDataSuccess = false;  // the next opening asks again
        _opening = {};
    };
    giveCardTempStorage.OnTallyStopCallback();  // gifts are booked before their requests come anew
    PomeloMsgSender::SendInitMyConsortiaInfo(OnReply(this, takeIn, _inited, refused));
}

// Runs after each first reply, with or without a guild, and brings the windows in line with the
// model.
void ConsortiaController::FollowConsortia() {
    FollowHeldInvitations();
    StoreConsortiaNameInProfile();
    // Seen as base windows, the three can share one loop; those that do not exist are skipped.
    for (const engine::Ref<UIBaseWindow>& window :
         {engine::Ref<UIBaseWindow>(_consortiaUI), engine::Ref<UIBaseWindow>(otherConsortMemberUI),
          engine::Ref<UIBaseWindow>(begCardUI)})
        if (window) window->DataChanged();
    if (shownList()) SendGetRecommendConsortiaList();
    RefreshMembers();
    RefreshBoard();
}

// Without a guild an empty name is stored, which wipes that of the guild the player has left.
void ConsortiaController::StoreConsortiaNameInProfile() {
    if (const auto profiles = PlayerInfoController::instance)
        profiles->UpdateMyUserDetailConsortiaName(consortiaModel.isJoined() ? consortiaModel.myConsortiaData->name
                                                                            : "");
}

// The push itself changes nothing in the model; the new guild comes with the reply to the request.
void ConsortiaController::RecvAcceptEnterUnion() {
    if (consortiaModel.isJoined()) return ZQLogger::Log(LogModule::Debug, "already joined in consortia");
    SendInitMyConsortiaInfo();
}

// The note is for the main screen only, but the request goes out from any. When its reply names no
// guild, the model resets the old one and closes its windows.
void ConsortiaController::RecvKickedFromConsortia() {
    if (isOnMainScreen()) NoteController::ShowNote(Constant::KICKED_OUT_FROM_CONSORTIA);
    SendInitMyConsortiaInfo();
}

bool ConsortiaController::isOnMainScreen() {
    const GameStateController* states = GameStateController::instance;
    return states && states->curStateType() == GameStateType::MainUI;
}

void ConsortiaController::AttempOpenConsortiaUI(UIBaseWindow* backWindow) {
    _lastWindow = backWindow;
    alreadyApplyConsortiaDic.clear();  // nobody tells of a refusal, and to apply twice does no harm
    if (consortiaModel.initMyConsortiaInfoDataSuccess) return OpenConsortiaUI();
    // Remembered before the request is sent, so that its reply finds the wait and its refusal can
    // clear it.
    _opening = AwaitedOpening::Here();
    SendInitMyConsortiaInfo();
}

void ConsortiaController::OpenConsortiaUI() {
    // The lambda runs for a new window only. If none could be opened, the return leaves the window
    // behind it on the screen.
    if (!OpenConsortiaWindow(_consortiaUI, [](ConsortiaUI& window) { window.RefreshUI(); })) return;
    if (_lastWindow && _lastWindow->running()) _lastWindow->HideUI();
    if (!consortiaModel.isJoined()) return;
    // The board waits for both, and a refusal must not leave it empty for good.
    if (!consortiaModel.myConsortiaBegCardData()) SendGetBegCardInfo();
    if (!consortiaModel.areMembersKnown()) SendGetMyConsortiaMembersList();
}

void ConsortiaController::OnClose() {
    BaseUIController::OnClose();
    if (board()) board()->ScrollviewSetBottom();
}

// A day may end while the guild's window shows.
void ConsortiaController::Update() {
    // Runs on every screen, so that a sum is still sent off after the player has left the main
    // one.
    giveCardTempStorage.Update();
    const auto info = consortiaModel.myConsortiaBegCardData();
    // An overdue budget keeps reporting 0 ms until a new one arrives, so without the comparison
    // with _nextBegCardRefresh this would ask in every frame.
    if (info && info->timeUntilRefresh() <= 0 && isOnMainScreen() && engine::Time().realNow >= _nextBegCardRefresh)
        SendGetBegCardInfo();
}

// Of the guild that the player has left. Hidden ones, too: a card's detail would lead back to one.
void ConsortiaController::CloseConsortiaWindows() {
    // Destroyed rather than hidden, because OpenConsortiaWindow would show a kept window again
    // without setting it up anew. The guild's main window is not among them: it stays and follows
    // the model through FollowConsortia.
    const engine::Ref<UIBaseWindow> windows[] = {
        myConsortiaMemberUI, otherConsortMemberUI, consortiaSettingUI,     consortiaLogoUI,
        begCardUI,           consortiaBattleUI,    consortiaQuitConfirmUI, consortiaPromoteConfirmUI};
    for (const auto& window : windows)
        if (window) window->DestroyUI();
}

void ConsortiaController::Clear(bool clearInstance) {
    // Comes first, so that the last gifts are reported while the model and the windows still
    // exist.
    giveCardTempStorage.OnTallyStopCallback();
    // Drops the waits, so that a late reply opens no window.
    _opening = _membersOpening = _begCardOpening = {};
    CloseConsortiaWindows();
    // These windows survive a change of guild, but not this.
    const engine::Ref<UIBaseWindow> windows[] = {_consortiaUI, consortiaVersusUI, consortiaRecvedCardTipsUI,
                                                 consortiaRecvedCardUI_New, consortiaRecvedCardUI_New_ManyCards};
    for (const auto& window : windows)
        if (window) window->DestroyUI();
    prepareRaiseGoldIndex = 0;
    prepareRaiseGoldDic.clear();
    // Last, because it may release the shared pointer that keeps this object alive; touch no
    // member after it.
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
