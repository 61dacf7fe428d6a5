// The guild from login to log-out: its first data, its pushes, its window.

#include <utility>

#include "base/zq_logger.h"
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

ConsortiaMemberData* ConsortiaModel::FindMember(int numberID) const {
    return myConsortiaData ? myConsortiaData->FindMember(numberID) : nullptr;
}

void ConsortiaModel::SendInitMyConsortiaInfoCallback(const UnionReply::InitUnion& reply) {
    initMyConsortiaInfoDataSuccess = true;
    ClearMsgData();
    if (reply.unionInfo.unionID == ConsortiaData::noConsortia)
        TakeInNoConsortia();
    else
        TakeInConsortia(reply);
    controller.FollowHeldInvitations();
    controller.FollowFirstData();
}

void ConsortiaModel::TakeInNoConsortia() {
    const bool wasJoined = isJoined();  // without the push of the kick when the connection was down
    controller.GenerateUnionStateMgr(ConsortiaState::NotJoinedConsortState);
    myConsortiaData = std::make_shared<MyConsortiaData>(ConsortiaData::noConsortia);
    if (!std::exchange(controller.isKickedFromConsortia, false) && !wasJoined) return;
    ResetJoinedConsortia();
    controller.CheckIsChangeConsortiaUIToggle();
    controller.StoreConsortiaNameInProfile();
}

void ConsortiaModel::TakeInConsortia(const UnionReply::InitUnion& reply) {
    const bool wasJoined = isJoined();
    if (controller.joinConsortiaGetMyInfo) controller.ResetConsortiaDetailInfoUI();
    controller.AttempRemoveFromAlreadyApplyConsortia(reply.unionInfo.unionID);
    controller.GenerateUnionStateMgr(ConsortiaState::JoinedConsortState);
    myConsortiaData = std::make_shared<MyConsortiaData>(reply.unionInfo);
    myConsortiaData->SetConsortiaDetail(reply.unionInfo);
    if (const auto info = myConsortiaBegCardData()) info->Expire();  // gifts may have come without a connection
    if (!getMyConsortiaBegCardSuccess) controller.SendGetBegCardInfo();
    HandleReGetMemberList();
    for (const Push& push : std::exchange(pushMsgBeforeInitUnionReturnList, {})) RecvConsortiaMessageModel(push);
    ReconnectGenerateHistoryMsg(reply.unionMsgList);
    if (!wasJoined) controller.ShowJoinedConsortia();
}

void ConsortiaModel::RecvConsortiaMessageModel(const Push& push) {
    if (!initMyConsortiaInfoDataSuccess) pushMsgBeforeInitUnionReturnList.push_back(push);
    Dispatch(push);
    if (std::exchange(isNeedDeleteConsortiaMsg, false)) CheckOverstep();
    controller.SetRefreshRecvNewMsgUI();
    if (isWaitingMyselfInviteConsortia) controller.SetInviteFriendshipWarGrayUI();
}

void ConsortiaModel::Dispatch(const Push& push) {
    using enum ConsortiaMessageType;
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
        case UpdateMyUnionInfo:
            return HandleUpdateMyUnionInfo(push);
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
        case ReGetMemberList:
            return HandleReGetMemberList();
        case UpdateFriendshipWarState:
            return HandleUpdateFriendshipWarState(push);
    }
}

void ConsortiaModel::ResetJoinedConsortia() {
    getMyConsortiaBegCardSuccess = initMyConsortiaInfoDataSuccess = getMyConsortiaMembersSuccess = false;
    needReadBegCards = ifShowGetMoreBtn = false;
    if (myConsortiaData) myConsortiaData->ResetConsortiaData();
    ClearMsgData();
    canBegCardDic.clear();
    pushMsgBeforeInitUnionReturnList.clear();
    needRefreshConsortiaMemberInfoList.clear();
    controller.ResetJoinedConsortia();
    defGradeConsortiaBegCardDataDic.clear();  // last: gifts that the board still sent are taken back at these rates
}

ConsortiaController::ConsortiaController() = default;
ConsortiaController::~ConsortiaController() = default;

void ConsortiaController::SendInitMyConsortiaInfo() {
    PomeloMsgSender::SendInitMyConsortiaInfo(OnReply(
        [this](const UnionReply::InitUnion& reply) {
            _inited = true;
            consortiaModel.SendInitMyConsortiaInfoCallback(reply);
        },
        [this] { _inited = true; }));
}

void ConsortiaController::FollowFirstData() {
    if (std::exchange(attempOpenConsortiaUI, false)) AlreadyGetMyConsortiaInfo();
    const bool joined = std::exchange(joinConsortiaGetMyInfo, false);
    const bool created = std::exchange(createConsortiaGetMyInfo, false);
    if (joined) consortiaModel.recommendConsortiaDic.erase(consortiaModel.myConsortiaData->consortiaID);
    if (!joined && !created) return;
    AlreadyGetMyConsortiaInfo();
    StoreConsortiaNameInProfile();
}

// Windows that were opened before the player had a guild. No push tells of an acceptance while the connection is down.
void ConsortiaController::ShowJoinedConsortia() {
    if (_consortiaUI && _consortiaUI->running()) SwitchConsortState();
    if (otherConsortMemberUI) otherConsortMemberUI->RefreshJoinBtnState();
}

void ConsortiaController::StoreConsortiaNameInProfile() {
    if (const auto profiles = PlayerInfoController::instance)
        profiles->UpdateMyUserDetailConsortiaName(consortiaModel.isJoined() ? consortiaModel.myConsortiaData->name
                                                                            : "");
}

void ConsortiaController::RecvAcceptEnterUnion() {
    if (consortiaModel.isJoined()) return ZQLogger::Log(LogModule::Debug, "already joined in consortia");
    if (_consortiaUI && _consortiaUI->running()) joinConsortiaGetMyInfo = true;
    SendInitMyConsortiaInfo();
}

void ConsortiaController::RecvKickedFromConsortia() {
    if (isOnMainScreen()) NoteController::ShowNote(Constant::KICKED_OUT_FROM_CONSORTIA);
    consortiaModel.initMyConsortiaInfoDataSuccess = false;
    isKickedFromConsortia = true;
    SendInitMyConsortiaInfo();
}

bool ConsortiaController::isOnMainScreen() {
    const GameStateController* states = GameStateController::instance;
    return states && states->curStateType() == GameStateType::MainUI;
}

void ConsortiaController::GenerateUnionStateMgr(ConsortiaState state) {
    if (state == ConsortiaState::JoinedConsortState) _unionStateMgr = std::make_unique<JoinedConsortiaState>();
    if (state == ConsortiaState::NotJoinedConsortState) _unionStateMgr = std::make_unique<NotJoinedConsortiaStateMgr>();
}

bool ConsortiaController::isInJoinedState() const {
    return _unionStateMgr && _unionStateMgr->state == ConsortiaState::JoinedConsortState;
}

void ConsortiaController::AttempOpenConsortiaUI(UIBaseWindow* backWindow) {
    _lastWindow = backWindow;
    if (consortiaModel.initMyConsortiaInfoDataSuccess) return AlreadyGetMyConsortiaInfo();
    attempOpenConsortiaUI = true;
    SendInitMyConsortiaInfo();
}

void ConsortiaController::AlreadyGetMyConsortiaInfo() {
    if (!consortiaModel.isJoined() && !consortiaModel.getRecommendListDataSucess) {
        attempOpenConsortiaUI = true;
        return SendGetRecommendConsortiaList();
    }
    OpenConsortiaUI();
    if (!consortiaModel.isJoined()) return;
    // The board waits for both, and a refusal must not leave it empty for good.
    if (!consortiaModel.getMyConsortiaBegCardSuccess) SendGetBegCardInfo();
    if (!consortiaModel.getMyConsortiaMembersSuccess) SendGetMyConsortiaMembersList();
}

void ConsortiaController::OpenConsortiaUI() {
    const bool standsOpen = _consortiaUI && _consortiaUI->isOpen();  // then it does not fade in once more
    if (!standsOpen && !OpenConsortiaWindow(_consortiaUI)) return;
    if (_lastWindow && _lastWindow->running()) _lastWindow->HideUI();
    SwitchConsortState();
}

void ConsortiaController::SwitchConsortState() {
    if (_consortiaUI) _consortiaUI->SwitchConsortState();
}

void ConsortiaController::OnClose() {
    BaseUIController::OnClose();
    ResetConsortiaDetailInfoUI();
    CheckSetMsgToBottom();
}

void ConsortiaController::Update() {
    if (!consortiaModel.getMyConsortiaBegCardSuccess || !IsBegCardInfoDue()) return;
    consortiaModel.getMyConsortiaBegCardSuccess = false;
    SendGetBegCardInfo();
}

void ConsortiaController::ResetJoinedConsortia() {
    initMyConsortiaMemberUI = initMessageListUI = false;
    if (board()) board()->Reset();
    FollowHeldInvitations();
}

void ConsortiaController::CheckIsChangeConsortiaUIToggle() {
    if (!_consortiaUI || !_consortiaUI->running()) return;
    AlreadyGetMyConsortiaInfo();
    const engine::Ref<UIBaseWindow> windows[] = {myConsortiaMemberUI, otherConsortMemberUI, consortiaLogoUI,
                                                 begCardUI,           consortiaBattleUI,    consortiaQuitConfirmUI};
    for (const auto& window : windows)
        if (window && window->running()) window->DestroyUI();
}

void ConsortiaController::Clear(bool clearInstance) {
    const engine::Ref<UIBaseWindow> windows[] = {_consortiaUI,
                                                 otherConsortMemberUI,
                                                 myConsortiaMemberUI,
                                                 consortiaSettingUI,
                                                 consortiaLogoUI,
                                                 begCardUI,
                                                 consortiaBattleUI,
                                                 consortiaQuitConfirmUI,
                                                 consortiaVersusUI,
                                                 consortiaPromoteConfirmUI,
                                                 consortiaRecvedCardTipsUI,
                                                 consortiaRecvedCardUI_New,
                                                 consortiaRecvedCardUI_New_ManyCards};
    for (const auto& window : windows)
        if (window) window->DestroyUI();
    initMyConsortiaMemberUI = initMessageListUI = false;
    prepareRaiseGoldIndex = 0;
    prepareRaiseGoldDic.clear();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
