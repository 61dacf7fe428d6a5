#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "base/ordered_map.h"
#include "game/guild/cards/recved_card_info_data.h"
#include "game/guild/consortia_data.h"

namespace ZQ {

class ConsortiaController;
class MyConsortiaBegCardData;
struct BegCardLimit;
struct BegCardMessageData;
struct BoxCard;
struct ConsortiaMessageData;
struct FriendshipWarMessageData;
struct GiveCardMessageData;
struct UpdateFriendshipWarMsgData;
enum class RarityType;
namespace Protocol {
struct UnionMessage;
namespace ServerResponseInterFace::Scene::UnionHandler {
struct AcquireCardsDonatedToMe;
struct GetBegCardInfo;
struct GetOwnUnionMembers;
struct InitUnion;
}  // namespace ServerResponseInterFace::Scene::UnionHandler
}  // namespace Protocol
namespace UnionReply = Protocol::ServerResponseInterFace::Scene::UnionHandler;

// All that the client knows about guilds. Each section has its source file, which it shares with the controller.
class ConsortiaModel {
public:
    using Push = Protocol::UnionMessage;
    using Message = std::shared_ptr<ConsortiaMessageData>;

    explicit ConsortiaModel(ConsortiaController& controller);
    ~ConsortiaModel();

    // ---- The player's guild and its pushes: consortia_life.cpp

    void SendInitMyConsortiaInfoCallback(const UnionReply::InitUnion& reply);
    void RecvConsortiaMessageModel(const Push& push);
    void ResetJoinedConsortia();
    bool isJoined() const { return myConsortiaData && myConsortiaData->isJoined; }
    ConsortiaMemberData* FindMember(int numberID) const;  // of the player's guild

    std::shared_ptr<MyConsortiaData> myConsortiaData;  // none until the first data have come
    bool initMyConsortiaInfoDataSuccess = false;

    // ---- Other guilds and the members: consortia_membership.cpp

    void SetRecommendList(const std::vector<Protocol::UnionInfo>& list);
    void ShotOffConsortiaMember(int numberID);
    bool MayAnswerApplications() const;

    std::vector<std::shared_ptr<ConsortiaData>> recommendConsortiaList;

    // ---- The board: board/consortia_board.cpp

    Message FindMessage(const std::string& msgID) const;
    void RemoveMessage(const std::string& msgID);  // the board takes its cell away
    void AddOlderMessage(const Push& element);     // of a page of the history
    void AttempRemoveNoExistMemberConsortiaMsg();  // what those have said who are no members any more
    std::string GetMaxPageIndex() const;           // of the oldest talk that is held
    bool CheckIsRecordShared(int recordID) const;
    bool areMembersKnown() const { return isJoined() && myConsortiaData->getMemberSuccuss; }
    bool isBoardDataLoaded() const { return areMembersKnown() && myConsortiaBegCardData(); }

    std::map<std::string, Message> allConsortiaMessageDic;
    bool ifShowGetMoreBtn = false;

    // ---- Begging and giving: cards/consortia_begging.cpp

    std::shared_ptr<MyConsortiaBegCardData> myConsortiaBegCardData() const;  // of the player's grade; or none
    void SetMyBegCardData(const UnionReply::GetBegCardInfo& reply);
    std::vector<int> BegCards(RarityType rarity) const;  // card numbers
    BegCardLimit LimitOf(int cid) const;                 // of the card's rarity; allows nothing where none is known
    std::shared_ptr<BegCardMessageData> FindBeg(int beggar) const;
    int GetGiveExpByCidAndCount(int cid, int count) const;
    void GiveCardRaiseExp(int cid, int count);
    void HandleGiveCard(const Push& push);
    void RemoveIfFulfilled(const BegCardMessageData* beg);
    void TakeBackGift(BegCardMessageData* beg, int cid, int count);

    // ---- Cards that the player was given: cards/consortia_received_cards.cpp

    void AcquireCardsDonatedToMeCallback(const UnionReply::AcquireCardsDonatedToMe& reply);
    int GetFirstItemFromrRecvedCardInfoDic() const;  // -1: none
    int GetSecondItemFromrRecvedCardInfoDic() const;
    int GetTotalRecvedCntByCid(int cid) const;
    void PushIntoWaitingRecvedCardQueue(const std::shared_ptr<GiveCardMessageData>& gift);
    void CheckIfContinueShowRecvedCardTipsUI();
    void ClearRecvedCardTips();

    OrderedMap<int, OrderedMap<int, RecvedCardInfoData>> recvedCardInfoDic;   // by card, then by giver
    std::vector<std::shared_ptr<GiveCardMessageData>> recvedGiveCardMsgList;  // the first is the one whose tip shows

    // ---- Friendly battles: battle/consortia_friendly_battle.cpp

    std::shared_ptr<FriendshipWarMessageData> FindInvitation(int inviter) const;

    bool isWaitingMyselfInviteConsortia = false;

private:
    void TakeInConsortia(const UnionReply::InitUnion& reply, const std::vector<Push>& pushes);
    void Dispatch(const Push& push);

    void HandleMemberStateChange(int numberID, FriendState mainState);
    void HandleAddMember(const Push& push);
    void HandleMemberQuitConsortia(const Push& push);
    void HandleApplyJoin(const Push& push);
    void HandleUpdateMemberPosition(const Push& push);

    void AddToAllConsortiaMessageDic(const Message& message);
    void AddNewMessage(const Message& message, int senderNumberID);  // and the board hears of it
    void GenerateMsg(const Push& element);
    void HandleChatMsg(const Push& push);
    void HandleRecordSharing(const Push& push);
    void ReconnectGenerateHistoryMsg(const std::vector<Push>& history);
    void ClearMsgData();
    void CheckOverstep();
    void DeleteOverstepConsortiaMsg();

    void GenerateBegCardMsg(const Push& element);
    void HandleBegCard(const Push& push);
    void RealHandleGiveCard(const Push& push);
    void HandleCancleBegCard(const Push& push);
    void CountDonation(int giver, int count);
    void CountOwnGift(int cid, int count);

    void HandleFriendshipWar(const Push& push);
    void HandleCancleFriendshipWar(const Push& push);
    void HandleUpdateFriendshipWarState(const Push& push);
    void FollowWarState(const UpdateFriendshipWarMsgData& update);

    ConsortiaController& controller;
    std::vector<Push> pushMsgBeforeInitUnionReturnList;

    static constexpr std::size_t msgCountUpper = 50;
    static constexpr int overstepLimit = 10;
    std::map<long long, Message> needCheckOverStepMsgDic;  // those that count towards the cap, by their time
    int overstepCnt = 0;
    bool isNeedDeleteConsortiaMsg = false;

    std::shared_ptr<MyConsortiaBegCardData> begCardData;
};

}  // namespace ZQ
