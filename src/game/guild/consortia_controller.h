#pragma once
#include <functional>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "game/account/credit.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/guild/cards/give_card_temp_storage.h"
#include "game/guild/consortia_model.h"
#include "game/social/friend_war_type.h"

namespace ZQ {

class AddConsortiaUI;
class BegCardUI;
class ConsortiaBattleUI;
class ConsortiaLogoUI;
class ConsortiaMemberCell;
class ConsortiaMemberUI;
class ConsortiaPromoteConfirmUI;
class ConsortiaQuitConfirmUI;
class ConsortiaRecvedCardTipsUI;
class ConsortiaRecvedCardUI_New;
class ConsortiaRecvedCardUI_New_ManyCards;
class ConsortiaSettingUI;
class ConsortiaUI;
class ConsortiaVersusUI;
class MessageListUI;

enum class PositionChangeType { Promote, Demote };

// The guild: the door for other features, for pushes and for its own windows. Each section has its source file.
class ConsortiaController : public BaseUIController {
public:
    using Action = std::function<void()>;

    static inline std::shared_ptr<ConsortiaController> instance;

    ConsortiaController();
    ~ConsortiaController() override;

    ConsortiaModel consortiaModel{*this};

    // ---- Its life and its window: consortia_life.cpp

    void RequestFirstData() override { SendInitMyConsortiaInfo(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;
    void OnClose() override;
    void Update();  // once a frame

    void SendInitMyConsortiaInfo();  // its reply asks for the members and for what concerns the player's grade
    void AttempOpenConsortiaUI(UIBaseWindow* backWindow);

    void RecvConsortiaMessage(const Protocol::UnionMessage& push) { consortiaModel.RecvConsortiaMessageModel(push); }
    void RecvAcceptEnterUnion();
    void RecvKickedFromConsortia();

    ConsortiaUI* consortiaUI() const { return _consortiaUI.get(); }

    // ---- Finding, joining and running a guild: consortia_membership.cpp

    void SendGetRecommendConsortiaList();
    bool CheckIfIsMyConsortia(int consortiaID) const;
    void AttempOpenOtherConsortDetailInfoUI(const std::shared_ptr<ConsortiaData>& data);
    void SendSearchConsortia(const std::string& searchStr,
                             std::function<void(const std::vector<Protocol::UnionInfo>&)> onFound, Action onNothing);
    void SendCreateConsortia(const std::string& unionName, const std::string& unionDes, int portrait,
                             ConsortiaJoinLimitType joinType, int requestIntegral, Action onCreated);
    void RefreshGold(int goldCost);
    void SendJoinConsortia(int consortiaID, ConsortiaJoinLimitType joinLimit, Action first, Action second = {});
    bool CheckIsAlreadyApplyConsortia(int consortiaID) const { return alreadyApplyConsortiaDic.contains(consortiaID); }
    void SendReplyJoinApply(int isAgree, int applicantNumberID);
    void OpenConsortiaQuitConsirmUI();
    void SendQuitConsortia(Action quitCallback);

    // What a profile offers for a member of the player's guild. Callbacks run when the server has agreed.
    bool CheckIfHasPowerToSetPosition() const;
    bool CheckIsHasPowerSetMemberPosition(int numberID) const;
    bool CheckCanPromotePosition(int numberID) const;
    bool CheckCanDemotePosition(int numberID) const;
    ConsortiaPosition GetChangedPosition(int numberID, PositionChangeType type) const;
    void SetSomeBodyPosition(int numberID, PositionChangeType type, Action first, Action second = {});
    void OpenConsortiaPromoteConfirmUI(int numberID, Action callback);
    void ShotOffConsortiaMember(int numberID, Action callback);

    void OpenConsortiaSettingUI();
    void SendSetMyConsortiaConfig(const std::string& description, int portrait, ConsortiaJoinLimitType joinType,
                                  int requestInternal);
    void OpenConsortiaLogoUI(int defaultPortrait, std::function<void(int portrait)> changePortraitCallback);

    void SendGetMyConsortiaMembersList();  // and what else changes of the player's guild
    void AttempOpenMyConsortiaMembersUI();
    void AttempOpenSearchedConsortiaMembersUI(const std::shared_ptr<ConsortiaData>& consortiaData);
    void SwitchConsortiaMemberCellSelected(ConsortiaMemberCell* cell);

    // Texts in the player's language; empty for what has none.
    static std::string GetJoinLimitStr(ConsortiaJoinLimitType type);
    std::string GetJoinStr(const ConsortiaData& guild) const;  // what a click on its button does
    static std::string GetConsortiaPosition(ConsortiaPosition position);
    std::string GetMyMemberNickName(int numberID) const;
    std::string GetMyMemberPosition(int numberID) const;
    std::string GetNameOnBoard(int numberID) const;  // the player is "You"

    // ---- The board: board/consortia_board.cpp

    void SendConsortiaChatMessage(const std::string& text, Action completion);  // which runs when it was taken
    void SendConsortiaShareRecord(int recordID);
    void SendHandleApplyJoinMsg(int isAgree, int applicantNumberID, const std::string& msgID);
    void SendGetMoreMsgHistory();
    bool CheckIfShowGetMoreBtn() const { return consortiaModel.ifShowGetMoreBtn; }
    bool CheckIsHasConsortiaRedTips() const { return isRecvNewMsg; }
    void ReadRecvedNewMsg() { isRecvNewMsg = false; }
    float cellSpace() const;
    float labelSpace() const;

    void SetRefreshRecvNewMsgUI();

    bool isRecvNewMsg = false;

    // ---- Begging and giving: cards/consortia_begging.cpp

    void SendGetBegCardInfo();
    void AttempOpenBegCardUI();
    void SendBegCard(int cid, Action callback);  // which runs with any reply, and when none can come
    void OpenCardInfoUI(int cid);

    // With isClickBtn the player is told the reason for a no.
    bool CheckIfCanGiveCard(int begCardMsgNumberID, int cid, int giveCount, bool isClickBtn) const;
    int GetMaxGiveCountByCid(int cid, int numberID, bool isClickBtn) const;
    void FakeGiveCardCallback(int beggerNumberID, int cid, int count);  // at once; the server hears of the sum later
    void SendGiveCard(int beggarNumberID, int cid, int count);

    GiveCardTempStorage giveCardTempStorage;
    std::map<int, Credit> prepareRaiseGoldDic;  // what gifts have earned and is about to fly, by their number

    // ---- Cards that the player was given: cards/consortia_received_cards.cpp

    void CheckSendAcquireCardsDonatedToMeOrAttempOpenBegCardUI();
    void SendAcquireCardsDonatedToMe();
    void SetConsortiaTips(const std::shared_ptr<GiveCardMessageData>& gift);
    void OpenConsortiaRecvedCardTipsUI();

    bool isShowingRecvedCardTips = false;

    // ---- Friendly battles: battle/consortia_friendly_battle.cpp

    void OpenConsortiaBattleUI();
    void SendUnionGameInvitation(int gameMode, int grade, const std::string& slogan, Action callback);
    void SendCancelUnionGameInvitation();
    void SendAcceptUnionGameInvitation(const FriendshipWarMessageData& invitation);
    void OpenConsortiaVersusUI();
    void SetWaitTime(float seconds);
    void CloseConsortiaVersusUI();

    FriendBattleInviteType friendBattleBtnState = FriendBattleInviteType::activeInvite;

private:
    friend class ConsortiaModel;

    static bool isOnMainScreen();
    void OpenConsortiaUI();
    void FollowConsortia();  // all windows
    void CloseConsortiaWindows();
    void StoreConsortiaNameInProfile();

    AddConsortiaUI* shownList() const;
    void OpenMyConsortiaMembersUI();
    void RefreshMembers();  // on the member list and on the board's head

    MessageListUI* board() const;
    MessageListUI* shownBoard() const;
    void RefreshBoard();
    void RefreshMessage(const std::string& msgID, bool isOwnNews = false);  // on the board

    void OpenBegCardUI();
    void SimulateGiveCardMsg(int beggerNumberID, int cid, int count);
    void RefreshCollection(int cardID);

    void SendAcquireCardsDonatedToMeCallback(const UnionReply::AcquireCardsDonatedToMe& reply);
    void AttempOpenConsortiaRecvedCardUI_New();
    void OpenConsortiaRecvedCardUI_New(int cid);
    void OpenConsortiaRecvedCardUI_New_ManyCards(int cid1, int cid2);

    void SetOpponent(int numberID);
    void FollowHeldInvitations();

    engine::Ref<ConsortiaUI> _consortiaUI;
    engine::Ref<ConsortiaMemberUI> otherConsortMemberUI, myConsortiaMemberUI;
    engine::Ref<ConsortiaSettingUI> consortiaSettingUI;
    engine::Ref<ConsortiaLogoUI> consortiaLogoUI;
    engine::Ref<BegCardUI> begCardUI;
    engine::Ref<ConsortiaBattleUI> consortiaBattleUI;
    engine::Ref<ConsortiaQuitConfirmUI> consortiaQuitConfirmUI;
    engine::Ref<ConsortiaVersusUI> consortiaVersusUI;
    engine::Ref<ConsortiaPromoteConfirmUI> consortiaPromoteConfirmUI;
    engine::Ref<ConsortiaRecvedCardTipsUI> consortiaRecvedCardTipsUI;
    engine::Ref<ConsortiaRecvedCardUI_New> consortiaRecvedCardUI_New;
    engine::Ref<ConsortiaRecvedCardUI_New_ManyCards> consortiaRecvedCardUI_New_ManyCards;
    engine::Ref<ConsortiaMemberCell> lastSelectedMemberCell;

    std::set<int> alreadyApplyConsortiaDic;
    bool _inited = false;
    AwaitedOpening _opening, _membersOpening, _begCardOpening;

    static constexpr int getChatCount = 10;
    int prepareRaiseGoldIndex = 0;
    double _nextBegCardRefresh = 0;  // real time
    int senderNumberID = -1;         // whose invitation the player has accepted
};

}  // namespace ZQ
