// Finding, founding, joining, running and leaving a guild.

#include <utility>

#include "base/zq_logger.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/add_consortia_ui.h"
#include "game/guild/hub/consortia_logo_ui.h"
#include "game/guild/hub/consortia_recommend_cell.h"
#include "game/guild/hub/consortia_ui.h"
#include "game/guild/members/consortia_confirm_ui.h"
#include "game/guild/members/consortia_member_cell.h"
#include "game/guild/members/consortia_member_ui.h"
#include "game/guild/members/consortia_setting_ui.h"
#include "game/profile/player_info_controller.h"

namespace ZQ {
namespace {

constexpr int recommendedCount = 10;

void RunIfGiven(const ConsortiaController::Action& action) {
    if (action) action();
}

}  // namespace

// ---- Other guilds

void ConsortiaModel::SetRecommendList(const std::vector<Protocol::UnionInfo>& list) {
    recommendConsortiaDic.clear();
    getRecommendListDataSucess = true;
    for (const Protocol::UnionInfo& info : list)
        if (!controller.CheckIfIsMyConsortia(info.unionID))
            recommendConsortiaDic[info.unionID] = std::make_shared<OtherConsortiaData>(info);
}

std::shared_ptr<OtherConsortiaData> ConsortiaModel::FindRecommended(int consortiaID) const {
    const auto found = recommendConsortiaDic.find(consortiaID);
    if (found != recommendConsortiaDic.end()) return found->second;
    ZQLogger::Log(LogModule::Debug, "no consortiaID = ", consortiaID);
    return nullptr;
}

bool ConsortiaModel::CheckIfNeedSendGetConsortiaDetailInfo(const ConsortiaData& data) const {
    const auto held = FindRecommended(data.consortiaID);
    return !held || !held->getDetailInfoSuccuss;
}

bool ConsortiaModel::CheckIfNeedSendGetOtherConsortiaMember(int consortiaID) const {
    const auto held = FindRecommended(consortiaID);
    return !held || !held->getMemberSuccuss;
}

void ConsortiaController::SendGetRecommendConsortiaList() {
    const auto takeIn = [this](const auto& reply) {
        consortiaModel.SetRecommendList(reply.unionInfoList);
        if (std::exchange(attempOpenConsortiaUI, false)) OpenConsortiaUI();
    };
    PomeloMsgSender::SendGetRecommendConsortiaList(recommendedCount, OnReply(takeIn));
}

void ConsortiaController::ReGetRecommendList() {
    if (AddConsortiaUI* list = listOfState()) list->isFirstOpenAddConsortiaUI = true;
    consortiaModel.getRecommendListDataSucess = false;
    SendGetRecommendConsortiaList();
}

AddConsortiaUI* ConsortiaController::listOfState() const {
    if (!_consortiaUI) return nullptr;
    return isInJoinedState() ? _consortiaUI->findConsortiaUI.get() : _consortiaUI->addConsortiaUI.get();
}

bool ConsortiaController::CheckIfIsMyConsortia(int consortiaID) const {
    return consortiaModel.myConsortiaData && consortiaModel.myConsortiaData->consortiaID == consortiaID;
}

void ConsortiaController::SwitchOtherConsortDetailInfo(ConsortiaRecommendCell* selectCell,
                                                       const std::shared_ptr<ConsortiaData>& data) {
    SwitchOtherConsortCell(selectCell);
    AttempOpenOtherConsortDetailInfoUI(data);
}

void ConsortiaController::SwitchOtherConsortCell(ConsortiaRecommendCell* selectCell) {
    if (lastSelectCell) lastSelectCell->SetSelectObjectVisible(false);
    lastSelectCell = selectCell;
    if (selectCell) selectCell->SetSelectObjectVisible(true);
}

void ConsortiaController::AttempOpenOtherConsortDetailInfoUI(const std::shared_ptr<ConsortiaData>& data) {
    if (!consortiaModel.CheckIfNeedSendGetConsortiaDetailInfo(*data)) return OpenOtherConsortDetailInfoUI(data);
    const auto show = [this](const auto& reply, const std::shared_ptr<ConsortiaData>& asked) {
        if (const auto held = consortiaModel.FindRecommended(asked->consortiaID))
            held->SetConsortiaDetail(reply.unionInfo);
        asked->SetConsortiaDetail(reply.unionInfo);  // a cell may be older than the list that is held
        OpenOtherConsortDetailInfoUI(asked);
    };
    PomeloMsgSender::SendCheckConsortiaDetailInfo(data, OnReply(show, [this] { ReGetRecommendList(); }));
}

void ConsortiaController::OpenOtherConsortDetailInfoUI(const std::shared_ptr<ConsortiaData>& consortiaData) {
    SetOtherConsortiaDetailInfoVisible(true, consortiaData);
}

void ConsortiaController::SetOtherConsortiaDetailInfoVisible(bool isVal,
                                                             const std::shared_ptr<ConsortiaData>& consortiaData) {
    AddConsortiaUI* list = listOfState();
    if (!list) return;
    list->SetOtherConsortiaDetailInfoVisible(isVal);
    if (consortiaData) list->RefreshConsortiaDetailUI(consortiaData);
}

void ConsortiaController::ResetConsortiaDetailInfoUI() {
    SwitchOtherConsortCell(nullptr);
    SetOtherConsortiaDetailInfoVisible(false, nullptr);
}

void ConsortiaController::SendSearchConsortia(const std::string& searchStr,
                                              std::function<void(const std::vector<Protocol::UnionInfo>&)> onFound,
                                              Action onNothing) {
    const auto tell = [onFound, onNothing](const auto& reply) {
        if (reply.unionInfoList.empty()) return onNothing();
        onFound(reply.unionInfoList);
    };
    PomeloMsgSender::SendSearchConsortia(searchStr, OnReply(tell));
}

// ---- Coming and going

void ConsortiaController::SendCreateConsortia(const std::string& unionName, const std::string& unionDes, int portrait,
                                              ConsortiaJoinLimitType joinType, int requestIntegral, Action onCreated) {
    const auto created = [this, onCreated](const auto& reply) {
        ZQLogger::Log(LogModule::Debug, "created consortia ", reply.unionId);
        createConsortiaGetMyInfo = true;
        ResetConsortiaDetailInfoUI();
        GenerateUnionStateMgr(ConsortiaState::JoinedConsortState);
        SendInitMyConsortiaInfo();
        RunIfGiven(onCreated);
    };
    PomeloMsgSender::SendCreateConsortia(unionName, unionDes, portrait, static_cast<int>(joinType), requestIntegral,
                                         OnReply(created));
}

void ConsortiaController::RefreshGold(int goldCost) { Accout::ReduceGold(goldCost); }

void ConsortiaController::SendJoinConsortia(int consortiaID, ConsortiaJoinLimitType joinLimit, Action first,
                                            Action second) {
    const auto answered = [this, consortiaID, joinLimit, first, second] {
        if (joinLimit == ConsortiaJoinLimitType::NeedReview) PushAlreadyApplyConsortia(consortiaID);
        RunIfGiven(first);
        RunIfGiven(second);
    };
    const auto taken = [this, answered](const auto&, int) {
        joinConsortiaGetMyInfo = true;  // the first data tell whether the player is in, or has only applied
        SendInitMyConsortiaInfo();
        answered();
    };
    PomeloMsgSender::SendJoinConsortia(consortiaID, OnReply(taken, answered));
}

void ConsortiaController::SendReplyJoinApply(int isAgree, int applicantNumberID) {
    PomeloMsgSender::SendReplyJoinApply(isAgree, applicantNumberID, OnReply([](const auto&) {}));
}

void ConsortiaController::OpenConsortiaQuitConsirmUI() { OpenConsortiaWindow(consortiaQuitConfirmUI); }

void ConsortiaController::SendQuitConsortia(Action quitCallback) {
    PomeloMsgSender::SendQuitConsortia(OnReply([this, quitCallback](const auto&) {
        consortiaModel.PushJustQuitConsortiaIntoRecommendDic();
        consortiaModel.ResetJoinedConsortia();
        GenerateUnionStateMgr(ConsortiaState::NotJoinedConsortState);
        QuitConsortiaUIResponse(quitCallback);
        const auto hub = MainUIController::instance;
        AttempOpenConsortiaUI(hub ? hub->mainUI() : nullptr);
        StoreConsortiaNameInProfile();
    }));
}

void ConsortiaController::QuitConsortiaUIResponse(const Action& quitCallback) {
    RunIfGiven(quitCallback);
    if (board()) board()->ClearGrid();
    if (myConsortiaMemberUI) myConsortiaMemberUI->OnCloseClick();
}

void ConsortiaModel::PushJustQuitConsortiaIntoRecommendDic() {
    if (!isJoined() || myConsortiaData->consortiaMembersDic.size() == 1) return;
    const int id = myConsortiaData->consortiaID;
    if (CheckIfBelongRecommendDic(id)) return ZQLogger::Log(LogModule::Debug, "already contain consortiaID : ", id);
    const auto former = std::make_shared<OtherConsortiaData>(*myConsortiaData);
    --former->memberCount;
    former->isCanJoin = true;
    former->consortiaMembersDic.erase(Accout::numberID());
    recommendConsortiaDic[id] = former;
}

void ConsortiaController::ShotOffConsortiaMember(int numberID, Action callback) {
    const auto remove = [this, callback](const auto&, int kicked) {
        consortiaModel.ShotOffConsortiaMember(kicked);
        SetDeleteMemberRefreshMemberUI();
        RunIfGiven(callback);
    };
    PomeloMsgSender::ShotOffConsortiaMember(numberID, OnReply(remove));
}

void ConsortiaModel::ShotOffConsortiaMember(int numberID) {
    bootMemberList.insert(numberID);
    if (myConsortiaData) myConsortiaData->RemoveMember(numberID);
}

// ---- Positions

bool ConsortiaModel::MayAnswerApplications() const {
    const ConsortiaMemberData* me = FindMember(Accout::numberID());
    return me && me->position >= ConsortiaPosition::Boss && me->position <= ConsortiaPosition::Pioneer;
}

bool ConsortiaController::CheckIfHasPowerToSetPosition() const {
    const ConsortiaMemberData* me = consortiaModel.FindMember(Accout::numberID());
    if (!me) ZQLogger::LogError(LogModule::Debug, "my Consortia dont contain me");
    return me && (me->position == ConsortiaPosition::Boss || me->position == ConsortiaPosition::Deputy_Boss);
}

bool ConsortiaController::CheckIsHasPowerSetMemberPosition(int numberID) const {
    const ConsortiaMemberData* me = consortiaModel.FindMember(Accout::numberID());
    const ConsortiaMemberData* member = consortiaModel.FindMember(numberID);
    return me && member && me->position < member->position;
}

bool ConsortiaController::CheckCanPromotePosition(int numberID) const {
    if (!CheckIsHasPowerSetMemberPosition(numberID)) return false;
    const ConsortiaPosition own = consortiaModel.FindMember(Accout::numberID())->position;
    const ConsortiaPosition promoted = GetChangedPosition(numberID, PositionChangeType::Promote);
    return promoted != ConsortiaPosition::PromoteError && (promoted > own || own == ConsortiaPosition::Boss);
}

bool ConsortiaController::CheckCanDemotePosition(int numberID) const {
    return CheckIsHasPowerSetMemberPosition(numberID) &&
           GetChangedPosition(numberID, PositionChangeType::Demote) != ConsortiaPosition::DemoteError;
}

ConsortiaPosition ConsortiaController::GetChangedPosition(int numberID, PositionChangeType type) const {
    using enum ConsortiaPosition;
    static constexpr ConsortiaPosition promoted[] = {PromoteError, Boss, Deputy_Boss, Pioneer};
    static constexpr ConsortiaPosition demoted[] = {Deputy_Boss, Pioneer, Normal, DemoteError};
    const bool up = type == PositionChangeType::Promote;
    const ConsortiaMemberData* member = consortiaModel.FindMember(numberID);
    if (!member || member->position < Boss || member->position > Normal) return up ? PromoteError : DemoteError;
    return (up ? promoted : demoted)[static_cast<int>(member->position) - 1];
}

void ConsortiaController::SetSomeBodyPosition(int numberID, PositionChangeType type, Action first, Action second) {
    if (!consortiaModel.FindMember(numberID))
        return ZQLogger::LogError(LogModule::Debug, "no such consortia member : ", numberID);
    const auto done = [first, second](const auto&) {
        RunIfGiven(first);
        RunIfGiven(second);
        NoteController::ShowNote(Constant::SETPOSITION_SUCCESS);
    };
    PomeloMsgSender::SendSetSomeBodyPosition(numberID, GetChangedPosition(numberID, type), OnReply(done));
}

void ConsortiaController::OpenConsortiaPromoteConfirmUI(int numberID, Action callback) {
    if (OpenConsortiaWindow(consortiaPromoteConfirmUI))
        consortiaPromoteConfirmUI->InitData(numberID, std::move(callback));
}

// ---- Settings

void ConsortiaController::OpenConsortiaSettingUI() {
    if (OpenConsortiaWindow(consortiaSettingUI)) consortiaSettingUI->ShowConsortiaDefaultUI();
}

void ConsortiaController::SendSetMyConsortiaConfig(const std::string& description, int portrait,
                                                   ConsortiaJoinLimitType joinType, int requestInternal) {
    const auto saved = [this](const auto&, const PomeloMsgSender::TempConfigConsortiaData& sent) {
        consortiaModel.myConsortiaData->SetMyConsortiaConfig(sent.description, sent.portrait, sent.joinType,
                                                             sent.requestInternal);
        SendSetMyConsortiaConfigResponse();
    };
    PomeloMsgSender::SendSetMyConsortiaConfig(description, portrait, joinType, requestInternal, OnReply(saved));
}

void ConsortiaController::SendSetMyConsortiaConfigResponse() {
    if (!consortiaSettingUI) return;
    consortiaSettingUI->OnCloseClick();
    if (myConsortiaMemberUI) myConsortiaMemberUI->RefreshMyConsortiaMemberUI();
    if (board()) board()->RefreshPortrait();
}

void ConsortiaController::OpenConsortiaLogoUI(int defaultPortrait, std::function<void(int)> changePortraitCallback) {
    if (!OpenConsortiaWindow(consortiaLogoUI, [](ConsortiaLogoUI& window) { window.CreateCells(); })) return;
    consortiaLogoUI->confirmCallback = std::move(changePortraitCallback);
    consortiaLogoUI->SetDefaultSelectAndUnSelectCell(defaultPortrait);
}

// ---- Member lists

void ConsortiaController::SendGetMyConsortiaMembersList() {
    PomeloMsgSender::SendGetMyConsortiaMembersList(OnReply([this](const auto& reply) { TakeInMembers(reply); }));
}

void ConsortiaController::TakeInMembers(const UnionReply::GetOwnUnionMembers& reply) {
    if (!consortiaModel.isJoined()) return;
    if (reply.unionMemberList.present()) {
        consortiaModel.myConsortiaData->SetMyConsortiaMembers(reply.unionMemberList);
        if (std::exchange(attempOpenMyConsortiaMembersUI, false)) OpenMyConsortiaMembersUI();
        SetMessageListUIRefreshBaseInfoUI();
        RefreshMembers(&ConsortiaMemberUI::CreateMyConsortiaMemberUI, isNeedNewlyCreateMyConsortiaMemberUI);
    } else {
        ZQLogger::LogError(LogModule::Debug, "unionMemberList is null");
    }
    consortiaModel.AttempRemoveNoExistMemberConsortiaMsg();
    consortiaModel.getMyConsortiaMembersSuccess = true;
}

void ConsortiaController::AttempOpenMyConsortiaMembersUI() {
    if (consortiaModel.getMyConsortiaMembersSuccess) return OpenMyConsortiaMembersUI();
    attempOpenMyConsortiaMembersUI = true;
    SendGetMyConsortiaMembersList();
}

void ConsortiaController::OpenMyConsortiaMembersUI() {
    if (!OpenConsortiaWindow(myConsortiaMemberUI)) return;
    myConsortiaMemberUI->Init(true);
    myConsortiaMemberUI->CreateMyConsortiaMemberUI();
}

void ConsortiaController::AttempOpenSearchedConsortiaMembersUI(const std::shared_ptr<ConsortiaData>& consortiaData) {
    const int id = consortiaData->consortiaID;
    if (CheckIfIsMyConsortia(id)) return AttempOpenMyConsortiaMembersUI();
    if (!consortiaModel.CheckIfNeedSendGetOtherConsortiaMember(id))
        return OpenOtherConsortiaMembersUI(*consortiaModel.FindRecommended(id));
    const auto show = [this](const auto& reply, const std::shared_ptr<ConsortiaData>& asked) {
        if (auto* other = dynamic_cast<OtherConsortiaData*>(asked.get()))
            other->SetOtherConsortiaMembers(reply.unionMemberList);
        OpenOtherConsortiaMembersUI(*asked);
    };
    PomeloMsgSender::SendGetOtherConsortiaMembersList(consortiaData, OnReply(show, [this] { ReGetRecommendList(); }));
}

void ConsortiaController::OpenOtherConsortiaMembersUI(const ConsortiaData& data) {
    if (!OpenConsortiaWindow(otherConsortMemberUI)) return;
    otherConsortMemberUI->Init(false);
    otherConsortMemberUI->CreateOtherConsortiaMemberUI(data);
}

void ConsortiaController::SwitchConsortiaMemberCellSelected(ConsortiaMemberCell* cell) {
    if (lastSelectedMemberCell) lastSelectedMemberCell->SetSelectedObjVal(false);
    lastSelectedMemberCell = cell;
    if (cell) cell->SetSelectedObjVal(true);
}

void ConsortiaController::RefreshMembers(void (ConsortiaMemberUI::*refresh)(), bool& flag) {
    if (!myConsortiaMemberUI) return;
    if (myConsortiaMemberUI->running())
        (myConsortiaMemberUI->*refresh)();
    else
        flag = true;
}

void ConsortiaController::SetDeleteMemberRefreshMemberUI() {
    RefreshMembers(&ConsortiaMemberUI::DeleteMemberRefreshUI, deleteMemberIsNeedRefreshMemberUI);
    SetMessageListUIRefreshBaseInfoUI();
}

void ConsortiaController::SetNewMemberRefreshMemberUI() {
    RefreshMembers(&ConsortiaMemberUI::AddMemberRefreshUI, newMemberRefreshMemberUI);
}

void ConsortiaController::SetUpdateMemberPositionRefreshMemberUI() {
    RefreshMembers(&ConsortiaMemberUI::UpdateMemberPositionRefreshMemberUI, updateMemberPositionRefreshMemberUI);
}

void ConsortiaController::SetRefreshConsortiaMemberInfo() {
    RefreshMembers(&ConsortiaMemberUI::RefreshConsortiaMemberCellInfo, isNeedRefreshConsortiaMemberInfo);
}

// ---- Pushes

void ConsortiaModel::HandleMemberStateChange(int numberID, FriendState mainState) {
    if (myConsortiaData) myConsortiaData->SetMemberState(numberID, mainState);
    if (controller.initMessageListUI) controller.SetMessageListUIRefreshBaseInfoUI();
}

void ConsortiaModel::HandleAddMember(const Push& push) {
    const auto message = ReadMessage<AddMemberMessageData>(push);
    if (!message) return;
    const int numberID = message->newMemberNumberID;
    AddNewMessage(message, 0);
    RemoveMessage(Str(numberID));  // the application
    if (myConsortiaData && !FindMember(numberID)) {
        const Protocol::MemberData& sent = *message->memberData;
        const auto member = std::make_shared<ConsortiaMemberData>(Protocol::UnionMembers{sent.numberID,
                                                                                         sent.nickname,
                                                                                         sent.position,
                                                                                         {},
                                                                                         sent.onlineState,
                                                                                         sent.integral,
                                                                                         sent.rank,
                                                                                         sent.donateCardCount,
                                                                                         0});
        myConsortiaData->consortiaMembersDic[numberID] = member;
        myConsortiaData->onlineMemberDic[numberID] = member;
        newAddConsortiaMemberDic.insert(numberID);
    }
    controller.SetRefreshOnlineCount();
    controller.SetMessageListUIRefreshBaseInfoUI();
    controller.SetNewMemberRefreshMemberUI();
}

void ConsortiaModel::HandleMemberQuitConsortia(const Push& push) {
    const auto message = std::make_shared<MemberQuitMessageData>(push);
    AddNewMessage(message, 0);
    ShotOffConsortiaMember(message->delMemberNumberID);
    controller.SetRefreshOnlineCount();
    controller.SetDeleteMemberRefreshMemberUI();
}

void ConsortiaModel::HandleApplyJoin(const Push& push) {
    if (MayAnswerApplications()) AddNewMessage(std::make_shared<ApplyJoinMessageData>(push), 0);
}

void ConsortiaModel::HandleUpdateMemberPosition(const Push& push) {
    const auto message = std::make_shared<UpdateMemberPositionMessageData>(push);
    AddNewMessage(message, 0);
    if (ConsortiaMemberData* member = FindMember(message->updateNumberID))
        member->position = message->position;
    else
        ZQLogger::LogError(LogModule::Debug, "dont contain member : ", message->updateNumberID);
    if (const auto profiles = PlayerInfoController::instance) profiles->OnConsortiaPositionChanged();
    if (!controller.initMyConsortiaMemberUI) return;
    updateMemberPosDic.insert(message->updateNumberID);
    controller.SetUpdateMemberPositionRefreshMemberUI();
}

void ConsortiaModel::HandleUpdateMyUnionInfo(const Push& push) {
    const auto portrait = ParseNumber<int>(push.options);
    if (!portrait || !myConsortiaData) return;
    myConsortiaData->UpdateUnionInfo(push.content, *portrait);
    controller.SetMessageListUIRefreshBaseInfoUI();
    controller.RefreshMembers(&ConsortiaMemberUI::RefreshMyConsortiaMemberUI,
                              controller.isNeedNewlyCreateMyConsortiaMemberUI);
}

void ConsortiaModel::HandleReGetMemberList() {
    getMyConsortiaMembersSuccess = false;
    controller.SendGetMyConsortiaMembersList();
}

// ---- Texts

std::string ConsortiaController::GetJoinLimitStr(ConsortiaJoinLimitType type) {
    switch (type) {
        case ConsortiaJoinLimitType::EveryOneCanJoin:
            return IDSHelper::GetText(Constant::EVERYONE_CAN_JOIN_CONSORTIA);
        case ConsortiaJoinLimitType::NoOneCanJoin:
            return IDSHelper::GetText(Constant::NOONE_CAN_JOIN_CONSORTIA);
        case ConsortiaJoinLimitType::NeedReview:
            return IDSHelper::GetText(Constant::NEED_REVIEW_JOIN_CONSORTIA);
    }
    return {};
}

std::string ConsortiaController::GetConsortiaPosition(ConsortiaPosition position) {
    switch (position) {
        case ConsortiaPosition::Boss:
            return IDSHelper::GetText(Constant::CONSORTIA_POSITION_BOSS);
        case ConsortiaPosition::Deputy_Boss:
            return IDSHelper::GetText(Constant::CONSORTIA_POSITION_DEPUTY_BOSS);
        case ConsortiaPosition::Pioneer:
            return IDSHelper::GetText(Constant::CONSORTIA_POSITION_PIONEER);
        case ConsortiaPosition::Normal:
            return IDSHelper::GetText(Constant::CONSORTIA_POSITION_NORMAL);
        default:
            return {};
    }
}

std::string ConsortiaController::GetMyMemberNickName(int numberID) const {
    if (const ConsortiaMemberData* member = consortiaModel.FindMember(numberID)) return member->nickname;
    ZQLogger::LogError(LogModule::Debug, "cant find consortia memberID = ", numberID);
    return {};
}

std::string ConsortiaController::GetMyMemberPosition(int numberID) const {
    const ConsortiaMemberData* member = consortiaModel.FindMember(numberID);
    return member ? GetConsortiaPosition(member->position) : std::string();
}

std::string ConsortiaController::GetNameOnBoard(int numberID) const {
    return numberID == Accout::numberID() ? IDSHelper::GetText(Constant::CONSORTIA_MYSELF)
                                          : GetMyMemberNickName(numberID);
}

}  // namespace ZQ
