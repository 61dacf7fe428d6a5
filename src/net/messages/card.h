/*
 * Defines the requests and replies for cards, decks and talents, with one sender for each kind of
 * action. A request names its reply type through Reply, and its sender builds it by position and
 * gives it to Send with the callback. Where a reply does not say which deck or card it concerns,
 * some senders pass that value to Send as an extra argument, and the callback receives it beside
 * the reply. Saving a deck and creating one share a single request, which also carries a report
 * number.
 */
#pragma once
// The collection, the decks and the talents.

#include "net/message.h"

namespace ZQ {
// A forward declaration is enough, because the code below only passes a pointer to SDCard and
// never looks inside it.
struct SDCard;
}

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::CardHandler {
struct CardList : PlainReply {
    // Separate from Protocol::Card in the awards: the card number is called cardId here and cid
    // there, and this one adds level and talent.
    struct Card {
        int cardId = 0;  // card number
        int count = 0, level = 0;
        List<int> talent;  // missing: none chosen
    };
    List<Card> cardList;
};
// The nested type gets its own describe line, since describing CardList covers only the members of
// CardList itself. Fields added to either struct belong in the matching list.
BOOST_DESCRIBE_STRUCT(CardList::Card, (), (cardId, count, level, talent))
BOOST_DESCRIBE_STRUCT(CardList, (PlainReply), (cardList))

struct Upgrade : PlainReply {
    // The reply repeats the card number, so the result can be matched to a card without relying on
    // the request.
    int cid = 0;
    int count = 0, level = 0;  // after the upgrade
};
BOOST_DESCRIBE_STRUCT(Upgrade, (PlainReply), (cid, count, level))

struct HandleRedundantCard : PlainReply {
    // One entry covers all sold copies of a card, while cost is the price of a single copy: count
    // 3 at cost 5 stands for 15 gold.
    struct Card {
        int cid = 0, count = 0;
        int cost = 0;  // gold for each
    };
    int gold = 0;
    List<Card> cardList;  // what was sold
};
BOOST_DESCRIBE_STRUCT(HandleRedundantCard::Card, (), (cid, count, cost))
BOOST_DESCRIBE_STRUCT(HandleRedundantCard, (PlainReply), (gold, cardList))

struct GetAllBattleCardGroupList : PlainReply {
    // Open and locked decks arrive in two lists with different fields. Code that wants a deck by
    // groupID, whatever its state, has to look in both.
    struct OpenCardsGroup {
        int groupID = 0;
        std::string groupNickname;
        List<int> cardsList;  // card numbers; missing: never filled
        int isBattle = 0;     // 1: in use
    };
    // A locked deck has no cards and no nickname, only a default name and what it takes to unlock
    // it: a level and a price in jewels.
    struct LockedCardsGroup {
        int groupID = 0;
        std::string defaultName;
        int canUnlock = 0;
        int unlockLevel = 0, unlockCostJewel = 0;
    };
    List<OpenCardsGroup> openCardsGroupList;
    List<LockedCardsGroup> lockedCardsGroupList;
};
BOOST_DESCRIBE_STRUCT(GetAllBattleCardGroupList::OpenCardsGroup, (), (groupID, groupNickname, cardsList, isBattle))
BOOST_DESCRIBE_STRUCT(GetAllBattleCardGroupList::LockedCardsGroup, (),
                      (groupID, defaultName, canUnlock, unlockLevel, unlockCostJewel))
BOOST_DESCRIBE_STRUCT(GetAllBattleCardGroupList, (PlainReply), (openCardsGroupList, lockedCardsGroupList))

using SetCardGroupCardIds = PlainReply;
using SetCardGroupNickname = PlainReply;
using ChooseBattleCardGroup = PlainReply;
using UnlockBattleCardGroup = PlainReply;
}  // namespace ServerResponseInterFace::SceneConnector::CardHandler

namespace ServerResponseInterFace::SceneConnector::TalentHandler {
using ChooseCardTalent = PlainReply;
using ResetCardTalent = PlainReply;
}  // namespace ServerResponseInterFace::SceneConnector::TalentHandler

namespace ServerInterFace::SceneConnector::CardHandler {
struct CardList {
    static constexpr std::string_view InterfaceName = "sceneConnector.cardHandler.cardList";
    using Reply = ServerResponseInterFace::SceneConnector::CardHandler::CardList;
};
BOOST_DESCRIBE_STRUCT(CardList, (), ())

struct Upgrade {
    static constexpr std::string_view InterfaceName = "sceneConnector.cardHandler.upgrade";
    using Reply = ServerResponseInterFace::SceneConnector::CardHandler::Upgrade;
    int cid = 0;  // card number
};
BOOST_DESCRIBE_STRUCT(Upgrade, (), (cid))

struct HandleRedundantCard {
    static constexpr std::string_view InterfaceName = "sceneConnector.cardHandler.handleRedundantCard";
    using Reply = ServerResponseInterFace::SceneConnector::CardHandler::HandleRedundantCard;
};
BOOST_DESCRIBE_STRUCT(HandleRedundantCard, (), ())

struct GetAllBattleCardGroupList {
    static constexpr std::string_view InterfaceName = "sceneConnector.cardHandler.getAllBattleCardGroupList";
    using Reply = ServerResponseInterFace::SceneConnector::CardHandler::GetAllBattleCardGroupList;
};
BOOST_DESCRIBE_STRUCT(GetAllBattleCardGroupList, (), ())

struct SetCardGroupCardIds {
    static constexpr std::string_view InterfaceName = "sceneConnector.cardHandler.setCardGroupCardIds";
    // Belongs together with reportNumber below: the number is part of the request object, so
    // sending the same object again repeats the same number.
    static constexpr auto flags = Resend;
    using Reply = ServerResponseInterFace::SceneConnector::CardHandler::SetCardGroupCardIds;
    int groupID = 0;
    List<int> cardsList;  // card numbers, heroes first
    // Drawn afresh whenever a request is built without naming it, while a copy keeps the number of
    // its source. It stays last so that {groupID, cardsList} can leave it out; a field placed
    // after it would force callers to supply a number by hand.
    int reportNumber = NewReportNumber();
};
BOOST_DESCRIBE_STRUCT(SetCardGroupCardIds, (), (groupID, cardsList, reportNumber))

struct SetCardGroupNickname {
    static constexpr std::string_view InterfaceName = "sceneConnector.cardHandler.setCardGroupNickname";
    using Reply = ServerResponseInterFace::SceneConnector::CardHandler::SetCardGroupNickname;
    int groupID = 0;
    std::string newNickname;
};
BOOST_DESCRIBE_STRUCT(SetCardGroupNickname, (), (groupID, newNickname))

struct ChooseBattleCardGroup {
    static constexpr std::string_view InterfaceName = "sceneConnector.cardHandler.chooseBattleCardGroup";
    using Reply = ServerResponseInterFace::SceneConnector::CardHandler::ChooseBattleCardGroup;
    int groupID = 0;
};
BOOST_DESCRIBE_STRUCT(ChooseBattleCardGroup, (), (groupID))

struct UnlockBattleCardGroup {
    static constexpr std::string_view InterfaceName = "sceneConnector.cardHandler.unlockBattleCardGroup";
    using Reply = ServerResponseInterFace::SceneConnector::CardHandler::UnlockBattleCardGroup;
    int groupID = 0;
};
BOOST_DESCRIBE_STRUCT(UnlockBattleCardGroup, (), (groupID))
}  // namespace ServerInterFace::SceneConnector::CardHandler

namespace ServerInterFace::SceneConnector::TalentHandler {
struct ChooseCardTalent {
    static constexpr std::string_view InterfaceName = "sceneConnector.talentHandler.chooseCardTalent";
    using Reply = ServerResponseInterFace::SceneConnector::TalentHandler::ChooseCardTalent;
    int cid = 0;       // card number
    int talentId = 0;  // SDTalentTree
};
BOOST_DESCRIBE_STRUCT(ChooseCardTalent, (), (cid, talentId))

struct ResetCardTalent {
    static constexpr std::string_view InterfaceName = "sceneConnector.talentHandler.resetCardTalent";
    using Reply = ServerResponseInterFace::SceneConnector::TalentHandler::ResetCardTalent;
    int cid = 0;                                // card number
    // Old talent first, then new. With cid that makes three int fields in a row, so a wrong order
    // compiles without complaint.
    int previousTalentId = 0, newTalentId = 0;  // of one tier
};
BOOST_DESCRIBE_STRUCT(ResetCardTalent, (), (cid, previousTalentId, newTalentId))
}  // namespace ServerInterFace::SceneConnector::TalentHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendGetCardsList(const ReplyTo<SceneConnector::CardHandler::CardList>& callback) {
    return Send(SceneConnector::CardHandler::CardList{}, callback);
}

// Only cardId goes into the request. The sdCard pointer travels to the callback as its extra
// argument and the object is not copied here, so it has to live for as long as the callback may
// use it.
inline SendHandle SendUpgradeCard(int cardId, const SDCard* sdCard,
                                  const ReplyTo<SceneConnector::CardHandler::Upgrade, const SDCard*>& callback) {
    return Send(SceneConnector::CardHandler::Upgrade{cardId}, callback, sdCard);
}

inline SendHandle SendRedundantCard(const ReplyTo<SceneConnector::CardHandler::HandleRedundantCard>& callback) {
    return Send(SceneConnector::CardHandler::HandleRedundantCard{}, callback);
}

// Takes no groupID: one reply brings the open and the locked decks together.
inline SendHandle SendGetBattleCardGroup(
    const ReplyTo<SceneConnector::CardHandler::GetAllBattleCardGroupList>& callback) {
    return Send(SceneConnector::CardHandler::GetAllBattleCardGroupList{}, callback);
}

// The groupID is used twice: in the request, and as the extra argument that tells the callback
// which deck was saved, since the reply type is a bare PlainReply. The card list is copied into
// the request, so the caller's list may change afterwards.
inline SendHandle SendSetBattleCardGroup(
    int groupID, const List<int>& cardList,
    const ReplyTo<SceneConnector::CardHandler::SetCardGroupCardIds, int>& callback) {
    return Send(SceneConnector::CardHandler::SetCardGroupCardIds{groupID, cardList}, callback, groupID);
}

// Creating a deck is the same request as saving one, but with an empty card list: group 4 is sent
// as {4, {}} plus a new report number. Callers of either function get the same callback type.
inline SendHandle SendCreateBattleCardGroup(
    int groupID, const ReplyTo<SceneConnector::CardHandler::SetCardGroupCardIds, int>& callback) {
    return Send(SceneConnector::CardHandler::SetCardGroupCardIds{groupID, {}}, callback, groupID);
}

// Unlike the other deck senders that take a groupID, this one does not pass it on to the callback;
// a caller that needs it there must capture it.
inline SendHandle SendRenameBattleGroup(int groupID, const std::string& name,
                                        const ReplyTo<SceneConnector::CardHandler::SetCardGroupNickname>& callback) {
    return Send(SceneConnector::CardHandler::SetCardGroupNickname{groupID, name}, callback);
}

// Chooses the deck to be used in battle; the groupID comes back to the callback so that the caller
// can mark the right deck.
inline SendHandle SendSetDebutCardGroup(
    int groupID, const ReplyTo<SceneConnector::CardHandler::ChooseBattleCardGroup, int>& callback) {
    return Send(SceneConnector::CardHandler::ChooseBattleCardGroup{groupID}, callback, groupID);
}

inline SendHandle SendUnlockBattleCardGroup(
    int groupID, const ReplyTo<SceneConnector::CardHandler::UnlockBattleCardGroup, int>& callback) {
    return Send(SceneConnector::CardHandler::UnlockBattleCardGroup{groupID}, callback, groupID);
}

// Neither the card nor the talent is handed to the callback, and the reply is a bare PlainReply,
// so the caller has to remember both.
inline SendHandle SendAddNewTalentSkill(int cardCID, int talentSkill,
                                        const ReplyTo<SceneConnector::TalentHandler::ChooseCardTalent>& callback) {
    return Send(SceneConnector::TalentHandler::ChooseCardTalent{cardCID, talentSkill}, callback);
}

// The arguments keep the order of the request: card 12 changing from talent 3 to talent 4 goes out
// as {12, 3, 4}.
inline SendHandle SendChangeTalentSkill(int cardCID, int originTalent, int targetTalent,
                                        const ReplyTo<SceneConnector::TalentHandler::ResetCardTalent>& callback) {
    return Send(SceneConnector::TalentHandler::ResetCardTalent{cardCID, originTalent, targetTalent}, callback);
}

}  // namespace ZQ::PomeloMsgSender
