#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "base/listener.h"
#include "game/cards/decks/battle_card_group_data.h"
#include "game/cards/redundant_card.h"
#include "game/cards/server_card.h"

namespace ZQ {

class CardUIController;
namespace Protocol::ServerResponseInterFace::SceneConnector::CardHandler {
struct CardList;
struct GetAllBattleCardGroupList;
struct HandleRedundantCard;
struct Upgrade;
}  // namespace Protocol::ServerResponseInterFace::SceneConnector::CardHandler
namespace CardReply = Protocol::ServerResponseInterFace::SceneConnector::CardHandler;

// The collection and the decks, as the server told them.
class CardsModel : public Listener {
public:
    explicit CardsModel(CardUIController* controller);

    // The collection
    void GetCardFromServer();
    void OnGetCardFromServer(const CardReply::CardList& reply);
    bool getCardDataSuccess() const { return _getCardDataSuccess; }

    const ServerCards& collectedCards() const { return _collectedCards; }
    const ServerCards& heroCollectedCards() const { return _heroCollectedCards; }  // without mercenaries
    const ServerCards& skillCollectedCards() const { return _skillCollectedCards; }
    const ServerCards& unCollectedCards() const { return _unCollectedCards; }
    const ServerCards& heroUnCollectedCards() const { return _heroUnCollectedCards; }
    const ServerCards& skillUnCollectedCards() const { return _skillUnCollectedCards; }
    const std::map<int, int>& cardsGrade() const { return _cardsGrade; }  // card number to the grade that brings it

    std::shared_ptr<ServerCard> GetCollectedCardElement(int cardCid) const;  // or none
    int GetCardLevel(int cardCid) const;                                     // 1 when it is not held
    bool CheckIsCollectedCardBySDCardId(const std::string& sdCardId) const;
    void AddNewCard(int cardID, int cardCnt);
    std::shared_ptr<ServerCard> UpgradeCard(int cardCid, int cardCnt, int level);  // none when it is not held

    // Spare copies of cards at their top level
    bool CheckIfSendRedundantCard() const;  // there are some
    void AttempSendRedundantCard();         // sells them
    void SendRedundantCardCallback(const CardReply::HandleRedundantCard& reply);
    const std::vector<RedundantCard>& redundantCardsDic() const { return _redundantCardsDic; }  // one for each card
    void ClearRedundantDic() { _redundantCardsDic.clear(); }

    // The decks
    bool GetBattleCardGroupSuccess(const CardReply::GetAllBattleCardGroupList& reply);  // false: the cards come first
    const auto& allBattleCardGroupDic() const { return _allBattleCardGroupDic; }

    // Each of these may be none.
    BattleCardGroupData* GetBattleCardGroupDataByGroupID(int groupID) const;
    LockBattleCardGroupData* LockedGroup(int groupID) const;
    CreatedBattleCardGroupData* CreatedGroup(int groupID) const;
    const ServerCardsByNumber* getGroupTotalDic(int groupID) const;
    const ServerCardsByNumber* getGroupHeroDic(int groupID) const;
    const ServerCardsByNumber* getGroupSkillDic(int groupID) const;

    const ServerCardsByNumber& debutTotalDic() const;  // empty without a deck in use
    void SetDebutCardGroup(int groupID);
    bool CheckIfNeedSendSetGroupName(int groupID, const std::string& name) const;
    void RenameBattleGroup(int groupID, const std::string& name);
    bool CheckIsLeastLimitGradeGroup(int groupID) const;  // no locked deck asks for a lower VIP grade
    void UnlockBattleCardGroup(int groupID);              // and pays for it
    void CreateBattleCardGroup(int groupID);              // with the cards of the deck in use

private:
    void InitAllCardGrade();
    void TakeCardList(const CardReply::CardList& reply);
    void AddCollectedCards(const std::shared_ptr<ServerCard>& card);  // it also leaves the uncollected ones
    std::shared_ptr<ServerCard> CardWith(int cardID, int cardCnt, int level);
    static void RemoveCardFromList(int cardId, ServerCards& cards);
    void AttempAddRedundantCards(int cardID, int count, int cost);
    void UpdateRedundantServerCardCnt(int cid);
    void AddCreatedGroup(int groupID, std::string name, int isBattle, const std::vector<int>& cardIDs);
    std::vector<int> RandomDefaultList() const;

    CardUIController* _controller;
    bool _getCardDataSuccess = false;
    ServerCardsByNumber _allCards;  // held or not
    ServerCards _collectedCards, _heroCollectedCards, _skillCollectedCards;
    ServerCards _unCollectedCards, _heroUnCollectedCards, _skillUnCollectedCards;
    std::map<int, int> _cardsGrade;
    std::vector<RedundantCard> _redundantCardsDic;
    std::map<int, std::shared_ptr<BattleCardGroupData>> _allBattleCardGroupDic;
    std::map<int, std::shared_ptr<CreatedBattleCardGroupData>> _createdBattleCardGroupDic;
    int _debutGroupID = -1;  // of the deck in use; -1 until one is known
};

}  // namespace ZQ
