/*
 * Defines the requests and replies for the general ranking, the current and the last season's
 * league ranking, and the table of leagues with their awards. The three rankings share the entry
 * type Ranking and take top as the number of entries wanted, while the table needs no argument.
 * The player's own rank comes in a field beside the list, so it need not be searched for among the
 * entries. The senders hold nothing back: each call makes a new request.
 */
#pragma once
// The rankings and the season league.

#include "net/message.h"
#include "net/messages/award.h"

namespace ZQ::Protocol {

// Shared by the three ranking replies through an alias in each, so code that shows an entry can
// serve them all. A change here reaches all three.
struct Ranking {
    int ranking = 0;
    int changeRanking = 0;  // since the ranking before
    int numberID = 0;
    std::string nickname;
    int integral = 0, grade = 0, portrait = 0;
};
BOOST_DESCRIBE_STRUCT(Ranking, (), (ranking, changeRanking, numberID, nickname, integral, grade, portrait))

namespace ServerResponseInterFace::SceneConnector::RankHandler {
struct RankingList : PlainReply {
    using Ranking = Protocol::Ranking;
    List<Ranking> rankingList;
    // The reply to RankingList calls this myRanking and rankingList; the two league replies say
    // myRank and rankList. Generic code over the three has to allow for that.
    int myRanking = 0;
    std::string currentRankTime, nextRankTime;  // when it was made, and the next will be: ms since 1970 as decimal text
};
BOOST_DESCRIBE_STRUCT(RankingList, (PlainReply), (rankingList, myRanking, currentRankTime, nextRankTime))

struct SeasonLeagueRankList : PlainReply {
    using Ranking = Protocol::Ranking;
    List<Ranking> rankList;
    int myRank = 0;
    std::string currentRankTime, nextRankTime;  // as above
    // Test for empty before parsing, since an empty text is not a number and a conversion such as
    // std::stoll would throw.
    std::string endOfSeasonTime;                // may be empty: not known
};
BOOST_DESCRIBE_STRUCT(SeasonLeagueRankList, (PlainReply),
                      (rankList, myRank, currentRankTime, nextRankTime, endOfSeasonTime))

struct GetLastSeasonLeagueRankList : PlainReply {
    using Ranking = Protocol::Ranking;
    List<Ranking> rankList;
    // Unlike the reply for the running season, this one has no times, so nothing here tells when
    // to ask again.
    int myRank = 0;
};
BOOST_DESCRIBE_STRUCT(GetLastSeasonLeagueRankList, (PlainReply), (rankList, myRank))

struct GetSeasonLeagueList : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    struct LeagueList {
        int leagueIntegral = 0;  // the points from which it begins
        std::string name;
        List<Award> awardList;  // at the end of the season
        int boxGrade = 0;
    };
    // The rising order lets a reader find a league by its lower bound. With bounds 0, 100 and 300
    // and an integral of 250, the last bound not above 250 is 100, so the second entry is the
    // player's.
    List<LeagueList> seasonLeagueList;  // by rising leagueIntegral
    int integral = 0;                   // the player's points in this season
};
BOOST_DESCRIBE_STRUCT(GetSeasonLeagueList::LeagueList, (), (leagueIntegral, name, awardList, boxGrade))
BOOST_DESCRIBE_STRUCT(GetSeasonLeagueList, (PlainReply), (seasonLeagueList, integral))
}  // namespace ServerResponseInterFace::SceneConnector::RankHandler

namespace ServerInterFace::SceneConnector::RankHandler {
struct RankingList {
    static constexpr std::string_view InterfaceName = "sceneConnector.rankHandler.rankingList";
    using Reply = ServerResponseInterFace::SceneConnector::RankHandler::RankingList;
    // Passed on by the sender as the caller gave it, with no range check there.
    int top = 0;  // how many
};
BOOST_DESCRIBE_STRUCT(RankingList, (), (top))

struct SeasonLeagueRankList {
    static constexpr std::string_view InterfaceName = "sceneConnector.rankHandler.seasonLeagueRankList";
    using Reply = ServerResponseInterFace::SceneConnector::RankHandler::SeasonLeagueRankList;
    int top = 0;
};
BOOST_DESCRIBE_STRUCT(SeasonLeagueRankList, (), (top))

struct GetLastSeasonLeagueRankList {
    static constexpr std::string_view InterfaceName = "sceneConnector.rankHandler.getLastSeasonLeagueRankList";
    using Reply = ServerResponseInterFace::SceneConnector::RankHandler::GetLastSeasonLeagueRankList;
    int top = 0;
};
BOOST_DESCRIBE_STRUCT(GetLastSeasonLeagueRankList, (), (top))

struct GetSeasonLeagueList {
    static constexpr std::string_view InterfaceName = "sceneConnector.rankHandler.getSeasonLeagueList";
    using Reply = ServerResponseInterFace::SceneConnector::RankHandler::GetSeasonLeagueList;
};
BOOST_DESCRIBE_STRUCT(GetSeasonLeagueList, (), ())
}  // namespace ServerInterFace::SceneConnector::RankHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendGetAthleticsRankList(int top, const ReplyTo<SceneConnector::RankHandler::RankingList>& callback) {
    return Send(SceneConnector::RankHandler::RankingList{top}, callback);
}

inline SendHandle SendGetSeasonLeagueFromServer(
    int top, const ReplyTo<SceneConnector::RankHandler::SeasonLeagueRankList>& callback) {
    return Send(SceneConnector::RankHandler::SeasonLeagueRankList{top}, callback);
}

inline SendHandle SendGetLastSeasonLeagueFromServer(
    int top, const ReplyTo<SceneConnector::RankHandler::GetLastSeasonLeagueRankList>& callback) {
    return Send(SceneConnector::RankHandler::GetLastSeasonLeagueRankList{top}, callback);
}

inline SendHandle SendGetSeasonLeagueAwardFromServer(
    const ReplyTo<SceneConnector::RankHandler::GetSeasonLeagueList>& callback) {
    // Fetches the table of leagues with their awards and the player's points. It claims nothing,
    // despite Award in the sender's name.
    return Send(SceneConnector::RankHandler::GetSeasonLeagueList{}, callback);
}

}  // namespace ZQ::PomeloMsgSender
