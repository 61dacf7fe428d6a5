/*
 * Carries the championship from its full state through enrolment and extra lives to its awards.
 * InitChampionship brings the whole state in one reply; the other messages act on it or ask for
 * award details. Both acquire replies reuse AwardReply, while enrolment answers with a bare
 * PlainReply. The senders build the request and give it to Send; enrolment also reads the player's
 * grade from NetHost, which therefore has to exist by then.
 */
#pragma once
// The championship: enrolment, lives and awards.

#include "net/message.h"
#include "net/messages/award.h"
#include "net/net_host.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::ChampionshipHandler {
struct InitChampionship : PlainReply {
    // Entries are identified by index, which holds a victory count and not a position in the list.
    // The same count is what AcquireSingleAward sends.
    struct SingleAward {
        int index = 0;  // the victory count that earns it
        Award award;
        int acquired = 0;
    };
    using Award = Protocol::Award;
    using Card = Protocol::Card;

    int gaming = 0;  // PersonalEnrollState
    int needAcquireAward = 0;
    int life = 0;
    int currentVictoryCount = 0, totalVictoryCount = 0;
    int costJewel = 0;  // diamonds to enrol
    List<SingleAward> singleAwardList;
    // Times: ms since 1970 as decimal text.
    std::string signUpStartTimestamp, signUpEndTimestamp, endTimestamp;
    // Text avoids the range of int: 978307200000, the start of 2001 in UTC, is already far above
    // 2147483647. Parse these into a 64-bit type.
    std::string todayOpenTimestamp, todayCloseTimestamp, tomorrowOpenTimestamp, tomorrowCloseTimestamp;
    int finalAwardAcquired = 0;
    int gameMode = 0;  // GAME_MODE_CLIENT
    int signUpPlayerCount = 0;
    // The difference is what can still be bought: 3 for sale and 1 bought leaves 2.
    int maxIncreaseLifeCount = 0, increaseLifeCount = 0;  // lives for sale, and bought
    // Its length follows totalVictoryCount and not maxIncreaseLifeCount: with 12 victories in
    // total and 2 lives for sale it holds 12 prices.
    List<int> increaseLifeCostJewels;  // the price of each, one for every victory of totalVictoryCount
};
BOOST_DESCRIBE_STRUCT(InitChampionship::SingleAward, (), (index, award, acquired))
BOOST_DESCRIBE_STRUCT(InitChampionship, (PlainReply),
                      (gaming, needAcquireAward, life, currentVictoryCount, totalVictoryCount, costJewel,
                       singleAwardList, signUpStartTimestamp, signUpEndTimestamp, endTimestamp, todayOpenTimestamp,
                       todayCloseTimestamp, tomorrowOpenTimestamp, tomorrowCloseTimestamp, finalAwardAcquired, gameMode,
                       signUpPlayerCount, maxIncreaseLifeCount, increaseLifeCount, increaseLifeCostJewels))

using SignUpCurrentChampionship = PlainReply;

struct GetFinalAwardByVictoryCount : PlainReply {
    // Carries the victory count beside its awards, so that a reply entry can be matched by value
    // instead of by its position in the request.
    struct VictoryCountAwardListPair {
        int victoryCount = 0;
        List<Award> awardList;
    };
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    List<VictoryCountAwardListPair> victoryCountAwardListPairList;
};
BOOST_DESCRIBE_STRUCT(GetFinalAwardByVictoryCount::VictoryCountAwardListPair, (), (victoryCount, awardList))
BOOST_DESCRIBE_STRUCT(GetFinalAwardByVictoryCount, (PlainReply), (victoryCountAwardListPairList))

using AcquireFinalAward = AwardReply;
using AcquireSingleAward = AwardReply;

struct IncreaseLife : PlainReply {
    // A running total, so it replaces the increaseLifeCount known from InitChampionship; adding it
    // to the old value would count earlier lives twice.
    int increaseLifeCount = 0;  // bought so far
};
BOOST_DESCRIBE_STRUCT(IncreaseLife, (PlainReply), (increaseLifeCount))
}  // namespace ServerResponseInterFace::SceneConnector::ChampionshipHandler

namespace ServerInterFace::SceneConnector::ChampionshipHandler {
struct InitChampionship {
    static constexpr std::string_view InterfaceName = "sceneConnector.championshipHandler.initChampionship";
    using Reply = ServerResponseInterFace::SceneConnector::ChampionshipHandler::InitChampionship;
};
BOOST_DESCRIBE_STRUCT(InitChampionship, (), ())

struct SignUpCurrentChampionship {
    static constexpr std::string_view InterfaceName = "sceneConnector.championshipHandler.signUpCurrentChampionship";
    using Reply = ServerResponseInterFace::SceneConnector::ChampionshipHandler::SignUpCurrentChampionship;
    int userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(SignUpCurrentChampionship, (), (userGrade))

struct GetFinalAwardByVictoryCount {
    static constexpr std::string_view InterfaceName = "sceneConnector.championshipHandler.getFinalAwardByVictoryCount";
    using Reply = ServerResponseInterFace::SceneConnector::ChampionshipHandler::GetFinalAwardByVictoryCount;
    // Several victory counts can be asked for in one request.
    List<int> victoryCountList;
};
BOOST_DESCRIBE_STRUCT(GetFinalAwardByVictoryCount, (), (victoryCountList))

struct AcquireFinalAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.championshipHandler.acquireFinalAward";
    using Reply = ServerResponseInterFace::SceneConnector::ChampionshipHandler::AcquireFinalAward;
};
BOOST_DESCRIBE_STRUCT(AcquireFinalAward, (), ())

struct AcquireSingleAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.championshipHandler.acquireSingleAward";
    using Reply = ServerResponseInterFace::SceneConnector::ChampionshipHandler::AcquireSingleAward;
    int victoryCount = 0;
};
BOOST_DESCRIBE_STRUCT(AcquireSingleAward, (), (victoryCount))

struct IncreaseLife {
    static constexpr std::string_view InterfaceName = "sceneConnector.championshipHandler.increaseLife";
    using Reply = ServerResponseInterFace::SceneConnector::ChampionshipHandler::IncreaseLife;
};
BOOST_DESCRIBE_STRUCT(IncreaseLife, (), ())
}  // namespace ServerInterFace::SceneConnector::ChampionshipHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendInitChampionshipInfo(
    const ReplyTo<SceneConnector::ChampionshipHandler::InitChampionship>& callback) {
    return Send(SceneConnector::ChampionshipHandler::InitChampionship{}, callback);
}

// The grade is read at the moment of the call, so NetHost::instance must be set and its player
// filled in first. A grade that changes later does not alter a request already built.
inline SendHandle SignUpCurrentChampionship(
    const ReplyTo<SceneConnector::ChampionshipHandler::SignUpCurrentChampionship>& callback) {
    return Send(SceneConnector::ChampionshipHandler::SignUpCurrentChampionship{NetHost::instance->player().grade},
                callback);
}

inline SendHandle GetAnyFinalAwardByVictoryCount(
    const List<int>& victoryCountList,
    const ReplyTo<SceneConnector::ChampionshipHandler::GetFinalAwardByVictoryCount>& callback) {
    return Send(SceneConnector::ChampionshipHandler::GetFinalAwardByVictoryCount{victoryCountList}, callback);
}

// The function has the same name as the request type, so the type is written with its handler
// namespace here. The same holds for AcquireSingleAward and SignUpCurrentChampionship.
inline SendHandle AcquireFinalAward(const ReplyTo<SceneConnector::ChampionshipHandler::AcquireFinalAward>& callback) {
    return Send(SceneConnector::ChampionshipHandler::AcquireFinalAward{}, callback);
}

// AwardReply adds only a list of awards, so victoryCount is passed along to tell the callback
// which entry was collected.
inline SendHandle AcquireSingleAward(
    int victoryCount, const ReplyTo<SceneConnector::ChampionshipHandler::AcquireSingleAward, int>& callback) {
    return Send(SceneConnector::ChampionshipHandler::AcquireSingleAward{victoryCount}, callback, victoryCount);
}

// Sends no amount and no price; the reply's total shows how many lives have been bought.
inline SendHandle SendChampionshipRelife(const ReplyTo<SceneConnector::ChampionshipHandler::IncreaseLife>& callback) {
    return Send(SceneConnector::ChampionshipHandler::IncreaseLife{}, callback);
}

}  // namespace ZQ::PomeloMsgSender
