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

// Callbacks given as Action are optional here. Calling an empty std::function throws
// std::bad_function_call, so they are run through this test.
void RunIfGiven(const ConsortiaController::Action& action) {
    if (action) action();
}

}  // namespace

// ---- Other guilds

void ConsortiaModel::SetRecommendList(const std::vector<Protocol::UnionInfo>& list) {
    // The entries are built anew, not updated. A page that still holds a shared_ptr from the
    // former list keeps a valid object, but one that is no longer in the list.
    recommendConsortiaList.clear();
    for (const Protocol::UnionInfo& info : list)
        recommendConsortiaList.push_back(std::make_shared<ConsortiaData>(info));
}

void ConsortiaController::SendGetRecommendConsortiaList() {
    // The model is filled before the page is told, since RefreshUI reads its guilds from the
    // model.
    PomeloMsgSender::SendGetRecommendConsortiaList(recommendedCount, OnReply(this, [this](const auto& reply) {
                                                       consortiaModel.SetRecommendList(reply.unionInfoList);
                                                       if (shownList()) shownList()->RefreshUI();
                                                   }));
}

// Both pages are of one class, so a reply needn't know which of them the player has open. The
// result is null when the hub or both pages are closed, which can happen while a request is under
// way; callers therefore test it when the reply comes, not when they ask.
AddConsortiaUI* ConsortiaController::shownList() const {
    if (!_consortiaUI) return nullptr;
    for (AddConsortiaUI* list : {_consortiaUI->findConsortiaUI.get(), _consortiaUI->addConsortiaUI.get()})
        if (list->running()) return list;
    return nullptr;
}

// False as long as no guild data have come. Only the ids are compared; whether the player has
// joined is for isJoined to tell.
bool ConsortiaController::CheckIfIsMyConsortia(int consortiaID) const {
    return consortiaModel.myConsortiaData && consortiaModel.myConsortiaData->consortiaID == consortiaID;
}

void ConsortiaController::AttempOpenOtherConsortDetailInfoUI(const std::shared_ptr<ConsortiaData>& data) {
    // The guild travels with the request and comes back as asked, so the detail goes into the very
    // object it was asked for, even if the player has chosen another since. The page then compares
    // the id with its own choice before it shows anything.
    const auto show = [this](const auto& reply, const std::shared_ptr<ConsortiaData>& asked) {
        asked->SetConsortiaDetail(reply.unionInfo);
        if (shownList()) shownList()->RefreshConsortiaDetailUI(asked);
    };
    PomeloMsgSender::SendCheckConsortiaDetailInfo(data,
                                                  OnReply(this, show, [this] { SendGetRecommendConsortiaList(); }));
}

void ConsortiaController::SendSearchConsortia(const std::string& searchStr,
                                              std::function<void(const std::vector<Protocol::UnionInfo>&)> onFound,
                                              Action onNothing) {
    // An empty result goes to onNothing and never reaches onFound. Neither is tested before the
    // call, so both must be given. onFound gets a reference into the reply and has to copy what it
    // wants to keep.
    const auto tell = [onFound, onNothing](const auto& reply) {
        if (reply.unionInfoList.empty()) return onNothing();
        onFound(reply.unionInfoList);
    };
    PomeloMsgSender::SendSearchConsortia(searchStr, OnReply(this, tell));
}

// ---- Coming and going

void ConsortiaController::SendCreateConsortia(const std::string& unionName, const std::string& unionDes, int portrait,
                                              ConsortiaJoinLimitType joinType, int requestIntegral, Action onCreated) {
    // The new guild isn't put together from the arguments but loaded like any other guild of the
    // player. onCreated runs without waiting for that load, so it should not count on finding the
    // new guild in the model.
    const auto created = [this, onCreated](const auto& reply) {
        ZQLogger::Log(LogModule::Debug, "created consortia ", reply.unionId);
        SendInitMyConsortiaInfo();
        RunIfGiven(onCreated);
    };
    PomeloMsgSender::SendCreateConsortia(unionName, unionDes, portrait, static_cast<int>(joinType), requestIntegral,
                                         OnReply(this, created));
}

void ConsortiaController::RefreshGold(int goldCost) { Accout::ReduceGold(goldCost); }

void ConsortiaController::SendJoinConsortia(int consortiaID, ConsortiaJoinLimitType joinLimit, Action first,
                                            Action second) {
    // Serves both as the second handler of OnReply and as the end of taken, so first and second
    // run either way and are no proof that the player got in. Example: for a guild with NeedReview
    // the id is noted on both ways; for one with EveryOneCanJoin only taken notes it.
    const auto answered = [this, consortiaID, joinLimit, first, second] {
        if (joinLimit == ConsortiaJoinLimitType::NeedReview) alreadyApplyConsortiaDic.insert(consortiaID);
        RunIfGiven(first);
        RunIfGiven(second);
    };
    const auto taken = [this, answered](const auto&, int asked) {
        alreadyApplyConsortiaDic.insert(asked);  // its leaders may review requests by now
        SendInitMyConsortiaInfo();               // tells whether the player is in, or has only applied
        answered();
    };
    PomeloMsgSender::SendJoinConsortia(consortiaID, OnReply(this, taken, answered));
}

void ConsortiaController::SendReplyJoinApply(int isAgree, int applicantNumberID) {
    // Nothing is changed on the reply. The entry of an applicant who was let in leaves the board
    // in HandleAddMember, when the push about the new member comes.
    PomeloMsgSender::SendReplyJoinApply(isAgree, applicantNumberID, OnReply(this, [](const auto&) {}));
}

void ConsortiaController::OpenConsortiaQuitConsirmUI() { OpenConsortiaWindow(consortiaQuitConfirmUI); }

void ConsortiaController::SendQuitConsortia(Action quitCallback) {
    // The callback runs while the model still holds the guild. FollowConsortia comes last because
    // it has to meet the state after the reset.
    PomeloMsgSender::SendQuitConsortia(OnReply(this, [this, quitCallback](const auto&) {
        RunIfGiven(quitCallback);
        consortiaModel.ResetJoinedConsortia();
        FollowConsortia();
    }));
}

void ConsortiaController::ShotOffConsortiaMember(int numberID, Action callback) {
    // The number comes back with the reply, so this handler removes the member who was asked
    // about. He must be out of the model before RefreshMembers, or the windows would draw him
    // again.
    const auto remove = [this, callback](const auto&, int kicked) {
        consortiaModel.ShotOffConsortiaMember(kicked);
        RefreshMembers();
        RunIfGiven(callback);
    };
    PomeloMsgSender::ShotOffConsortiaMember(numberID, OnReply(this, remove));
}

void ConsortiaModel::ShotOffConsortiaMember(int numberID) {
    // Without guild data there is nobody to remove. Both the reply to a kick and the push about a
    // member who left end up here.
    if (myConsortiaData) myConsortiaData->RemoveMember(numberID);
}

// ---- Positions

bool ConsortiaModel::MayAnswerApplications() const {
    // The range test rests on the order of the enum, where a lower value is a higher rank: Boss,
    // Deputy_Boss, Pioneer, Normal. Thus the first three may answer and Normal may not. As long as
    // the player isn't found among the members, the answer is no.
    const ConsortiaMemberData* me = FindMember(Accout::numberID());
    return me && me->position >= ConsortiaPosition::Boss && me->position <= ConsortiaPosition::Pioneer;
}

// Narrower than MayAnswerApplications: a Pioneer may answer applications but not set positions.
// Not finding the player in his own guild is logged and counts as no power.
bool ConsortiaController::CheckIfHasPowerToSetPosition() const {
    const ConsortiaMemberData* me = consortiaModel.FindMember(Accout::numberID());
    if (!me) ZQLogger::LogError(LogModule::Debug, "my Consortia dont contain me");
    return me && (me->position == ConsortiaPosition::Boss || me->position == ConsortiaPosition::Deputy_Boss);
}

bool ConsortiaController::CheckIsHasPowerSetMemberPosition(int numberID) const {
    const ConsortiaMemberData* me = consortiaModel.FindMember(Accout::numberID());
    const ConsortiaMemberData* member = consortiaModel.FindMember(numberID);
    // Strictly higher rank is needed, so nobody has power over himself or an equal. A Deputy_Boss
    // has it over a Pioneer, but not over another Deputy_Boss. If either of the two is unknown,
    // the answer is no.
    return me && member && me->position < member->position;
}

bool ConsortiaController::CheckCanPromotePosition(int numberID) const {
    // Also makes sure that the player is found, which the dereference on the next line needs.
    if (!CheckIsHasPowerSetMemberPosition(numberID)) return false;
    const ConsortiaPosition own = consortiaModel.FindMember(Accout::numberID())->position;
    const ConsortiaPosition promoted = GetChangedPosition(numberID, PositionChangeType::Promote);
    // The new position must stay below the player's own, except that a Boss may raise somebody to
    // Boss. A Deputy_Boss can make a Normal a Pioneer, as Pioneer is still below him, but can't
    // make a Pioneer a second Deputy_Boss.
    return promoted != ConsortiaPosition::PromoteError && (promoted > own || own == ConsortiaPosition::Boss);
}

bool ConsortiaController::CheckCanDemotePosition(int numberID) const {
    // The rank test alone would let a Boss demote a Normal member; DemoteError stops that, as
    // there is no position below Normal.
    return CheckIsHasPowerSetMemberPosition(numberID) &&
           GetChangedPosition(numberID, PositionChangeType::Demote) != ConsortiaPosition::DemoteError;
}

ConsortiaPosition ConsortiaController::GetChangedPosition(int numberID, PositionChangeType type) const {
    using enum ConsortiaPosition;
    // Both tables are indexed by the position less one, so their order must follow the enum.
    // Normal is 4 and reads index 3: promoted gives Pioneer, demoted gives DemoteError. Boss is 1
    // and reads index 0: PromoteError or Deputy_Boss. A new position needs an entry in each table.
    static constexpr ConsortiaPosition promoted[] = {PromoteError, Boss, Deputy_Boss, Pioneer};
    static constexpr ConsortiaPosition demoted[] = {Deputy_Boss, Pioneer, Normal, DemoteError};
    const bool up = type == PositionChangeType::Promote;
    const ConsortiaMemberData* member = consortiaModel.FindMember(numberID);
    // Keeps the index within 0 to 3, and gives an unknown member the error value that fits the
    // direction asked for.
    if (!member || member->position < Boss || member->position > Normal) return up ? PromoteError : DemoteError;
    return (up ? promoted : demoted)[static_cast<int>(member->position) - 1];
}

void ConsortiaController::SetSomeBodyPosition(int numberID, PositionChangeType type, Action first, Action second) {
    if (!consortiaModel.FindMember(numberID))
        return ZQLogger::LogError(LogModule::Debug, "no such consortia member : ", numberID);
    // The member's position is not touched here. HandleUpdateMemberPosition writes it when the
    // push comes, so the callbacks may still read the old one.
    const auto done = [first, second](const auto&) {
        RunIfGiven(first);
        RunIfGiven(second);
        NoteController::ShowNote(Constant::SETPOSITION_SUCCESS);
    };
    PomeloMsgSender::SendSetSomeBodyPosition(numberID, GetChangedPosition(numberID, type), OnReply(this, done));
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
    // The values that were sent come back with the reply, so the model takes over what was asked
    // for, whatever the settings window shows by then. That window may also have gone, hence the
    // test before closing it.
    const auto saved = [this](const auto&, const PomeloMsgSender::TempConfigConsortiaData& sent) {
        consortiaModel.myConsortiaData->SetMyConsortiaConfig(sent.description, sent.portrait, sent.joinType,
                                                             sent.requestInternal);
        if (consortiaSettingUI) consortiaSettingUI->OnCloseClick();
        RefreshMembers();
    };
    PomeloMsgSender::SendSetMyConsortiaConfig(description, portrait, joinType, requestInternal, OnReply(this, saved));
}

void ConsortiaController::OpenConsortiaLogoUI(int defaultPortrait, std::function<void(int)> changePortraitCallback) {
    if (!OpenConsortiaWindow(consortiaLogoUI, [](ConsortiaLogoUI& window) { window.CreateCells(); })) return;
    // Set at each opening, so the window answers whoever opened it last. If it can't be opened,
    // the callback is dropped without being called.
    consortiaLogoUI->confirmCallback = std::move(changePortraitCallback);
    consortiaLogoUI->SetDefaultSelectAndUnSelectCell(defaultPortrait);
}

// ---- Member lists

void ConsortiaController::SendGetMyConsortiaMembersList() {
    if (!consortiaModel.isJoined()) return;     // news can come before the guild itself has been told
    giveCardTempStorage.OnTallyStopCallback();  // the reply counts all gifts
    const auto takeIn = [this](const UnionReply::GetOwnUnionMembers& reply) {
        // Tested again because the player may have left the guild while the request was under way.
        if (!consortiaModel.isJoined() || !reply.unionMemberList.present()) return;
        consortiaModel.myConsortiaData->SetMyConsortiaMembers(reply.unionMemberList);
        // Needs the new member list, since it removes the messages of those who aren't in it. The
        // board is refreshed only afterwards.
        consortiaModel.AttempRemoveNoExistMemberConsortiaMsg();
        RefreshMembers();
        RefreshBoard();
        // The wish is emptied as it is read, so it opens the window once at most. Lists that are
        // fetched because of a push find no wish and only refresh what is open.
        if (std::exchange(_membersOpening, {}).IsDue()) OpenMyConsortiaMembersUI();
    };
    const auto takeInDetail = [this](const auto& reply, const std::shared_ptr<ConsortiaData>& asked) {
        asked->SetInfo(reply.unionInfo);
        RefreshMembers();
    };
    // The two requests don't wait for each other, and each reply refreshes the windows by itself.
    // The second handler drops the wish, or some later list would open the window out of the blue.
    PomeloMsgSender::SendGetMyConsortiaMembersList(OnReply(this, takeIn, [this] { _membersOpening = {}; }));
    // The type is spelled out so that myConsortiaData, a pointer to MyConsortiaData, travels as
    // the pointer to ConsortiaData that takeInDetail takes.
    PomeloMsgSender::SendCheckConsortiaDetailInfo<std::shared_ptr<ConsortiaData>>(consortiaModel.myConsortiaData,
                                                                                  OnReply(this, takeInDetail));
}

void ConsortiaController::AttempOpenMyConsortiaMembersUI() {
    if (consortiaModel.areMembersKnown()) return OpenMyConsortiaMembersUI();
    // Noted before the request goes out, so that takeIn finds it when the list has come.
    _membersOpening = AwaitedOpening::Here();
    SendGetMyConsortiaMembersList();
}

void ConsortiaController::OpenMyConsortiaMembersUI() {
    if (OpenConsortiaWindow(myConsortiaMemberUI)) myConsortiaMemberUI->ShowFromStart();
}

void ConsortiaController::AttempOpenSearchedConsortiaMembersUI(const std::shared_ptr<ConsortiaData>& consortiaData) {
    if (CheckIfIsMyConsortia(consortiaData->consortiaID)) return AttempOpenMyConsortiaMembersUI();
    // The opening is noted at the moment of the call and kept in the handler, not in
    // _membersOpening, so each request judges its own. The members are stored even when the window
    // is no longer due.
    const auto show = [this, opening = AwaitedOpening::Here()](const auto& reply,
                                                               const std::shared_ptr<ConsortiaData>& asked) {
        asked->SetMembers(reply.unionMemberList);
        if (opening.IsDue() && OpenConsortiaWindow(otherConsortMemberUI))
            otherConsortMemberUI->CreateOtherConsortiaMemberUI(asked);
    };
    PomeloMsgSender::SendGetOtherConsortiaMembersList(consortiaData,
                                                      OnReply(this, show, [this] { SendGetRecommendConsortiaList(); }));
}

void ConsortiaController::SwitchConsortiaMemberCellSelected(ConsortiaMemberCell* cell) {
    // Off before on: if the same cell is chosen twice, the other order would leave it unselected.
    // A null cell just clears the selection.
    if (lastSelectedMemberCell) lastSelectedMemberCell->SetSelectedObjVal(false);
    lastSelectedMemberCell = cell;
    if (cell) cell->SetSelectedObjVal(true);
}

// To be called after the model has been changed. Each view is tested, since any of them may not
// exist at the moment.
void ConsortiaController::RefreshMembers() {
    if (myConsortiaMemberUI) myConsortiaMemberUI->DataChanged();
    if (consortiaSettingUI) consortiaSettingUI->DataChanged();
    if (shownBoard()) shownBoard()->RefreshBaseInfoUI();
    if (const auto profiles = PlayerInfoController::instance) profiles->OnConsortiaPositionChanged();
}

// ---- Pushes

void ConsortiaModel::HandleMemberStateChange(int numberID, FriendState mainState) {
    if (myConsortiaData) myConsortiaData->SetMemberState(numberID, mainState);
    controller.RefreshMembers();
}

void ConsortiaModel::HandleAddMember(const Push& push) {
    // A push that can't be read is dropped whole, before the board or the member list is touched.
    const auto message = ReadMessage<AddMemberMessageData>(push);
    if (!message) return;
    const int numberID = message->newMemberNumberID;
    AddNewMessage(message, 0);
    RemoveMessage(Str(numberID));                // the application
    controller.SendGetMyConsortiaMembersList();  // a newcomer changes the ranks of others
}

void ConsortiaModel::HandleMemberQuitConsortia(const Push& push) {
    const auto message = std::make_shared<MemberQuitMessageData>(push);
    // Added while the leaver is still a member, so that a lookup by FindMember during this call
    // can find him.
    AddNewMessage(message, 0);
    ShotOffConsortiaMember(message->delMemberNumberID);
    // When the player himself has left, there is no member list to ask for.
    if (message->delMemberNumberID != Accout::numberID()) controller.SendGetMyConsortiaMembersList();
}

void ConsortiaModel::HandleApplyJoin(const Push& push) {
    // An application that the player may not answer isn't kept. Should he get the right later,
    // HandleUpdateMemberPosition loads the guild data anew to make up for it.
    if (MayAnswerApplications()) AddNewMessage(std::make_shared<ApplyJoinMessageData>(push), 0);
}

void ConsortiaModel::HandleUpdateMemberPosition(const Push& push) {
    // Read before the position is written, as the push may be about the player himself. From
    // Normal to Pioneer this is false and the later test true, so the data are loaded anew; from
    // Pioneer to Deputy_Boss both are true and nothing is loaded.
    const bool couldAnswer = MayAnswerApplications();
    const auto message = std::make_shared<UpdateMemberPositionMessageData>(push);
    AddNewMessage(message, 0);
    if (ConsortiaMemberData* member = FindMember(message->updateNumberID))
        member->position = message->position;
    else
        ZQLogger::LogError(LogModule::Debug, "dont contain member : ", message->updateNumberID);
    controller.RefreshMembers();
    controller.RefreshBoard();  // which tells positions, and shows applications to some
    if (!couldAnswer && MayAnswerApplications()) controller.SendInitMyConsortiaInfo();  // with those of before
}

// ---- Texts

std::string ConsortiaController::GetJoinLimitStr(ConsortiaJoinLimitType type) {
    // There is no default, so a compiler with that warning on points out a missing case. A value
    // outside the enum ends in the empty text below.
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

std::string ConsortiaController::GetJoinStr(const ConsortiaData& guild) const {
    // Comes first, so a guild that was applied to shows that whatever its limit is. Otherwise only
    // NeedReview gets the text for applying; NoOneCanJoin shares the plain text for joining.
    if (CheckIsAlreadyApplyConsortia(guild.consortiaID))
        return IDSHelper::GetText(Constant::CONSORTIA_ALREADY_APPLY_JOIN);
    const bool needsReview = guild.joinLimit == ConsortiaJoinLimitType::NeedReview;
    return IDSHelper::GetText(needsReview ? Constant::CONSORTIA_APPLY_JOIN : Constant::CONSORTIA_JOIN_IN);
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
        // PromoteError and DemoteError belong to the same enum but are no real positions, so they
        // have no text.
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
    // Unlike GetMyMemberNickName, this gives an empty text for an unknown member without logging
    // an error.
    return member ? GetConsortiaPosition(member->position) : std::string();
}

std::string ConsortiaController::GetNameOnBoard(int numberID) const {
    // The player's own number needs no lookup, so this works for him even before the members are
    // known.
    return numberID == Accout::numberID() ? IDSHelper::GetText(Constant::CONSORTIA_MYSELF)
                                          : GetMyMemberNickName(numberID);
}

}  // namespace ZQ
