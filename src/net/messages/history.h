/*
 * Defines the requests and replies for listing, replaying and voting on past battles, with a send
 * helper for each request. A helper fills a request struct by position, passes it to Send with the
 * callback and returns the handle that Send gives. The request names its route in InterfaceName
 * and its answer type in Reply, and the callback type is chosen by the request rather than by the
 * reply. Request and reply share a name and differ by namespace: ServerInterFace goes out,
 * ServerResponseInterFace comes back.
 */
#pragma once
// Finished battles: the player's own, the featured ones (TV) and those that guild members share.

#include "data/command.h"
#include "net/message.h"

namespace ZQ::Protocol {

// A finished battle as lists show it.
struct History1V1 {
    struct Player {
        int numberID = 0;
        std::string nickname;
        int integral = 0, portrait = 0;
        int seat = 0;    // PlayerSeat
        int result = 0;  // BattleResult
        int changeIntegral = 0;
        int previousGrade = 0;
        int getGold = 0, getKeys = 0;
        int isAI = 0;
    };
    int recordId = 0;
    int battleId = 0;      // SDBattle
    // Convert this to a 64-bit type: a signed 32-bit int ends at 2,147,483,647 ms, which is less
    // than 25 days.
    std::string pastTime;  // ms since the battle, as decimal text
    int canReplay = 0;     // 0: no
    int gameMode = 0;      // GAME_MODE_CLIENT
    List<Player> playerList;
};
// Boost.Describe sees just the members listed here. A field added to the struct but not to this
// list still compiles, yet code that walks the description passes over it.
BOOST_DESCRIBE_STRUCT(History1V1::Player, (),
                      (numberID, nickname, integral, portrait, seat, result, changeIntegral, previousGrade, getGold,
                       getKeys, isAI))
BOOST_DESCRIBE_STRUCT(History1V1, (), (recordId, battleId, pastTime, canReplay, gameMode, playerList))

// A finished battle among the featured ones.
struct TVHistory : History1V1 {
    int replayCount = 0;
    int goodCount = 0, badCount = 0;
};
// The list in the middle names the base, which is how the History1V1 fields stay reachable through
// the description; the last list holds just the fields added here.
BOOST_DESCRIBE_STRUCT(TVHistory, (History1V1), (replayCount, goodCount, badCount))

// A finished battle on a guild's board; pastTime stays empty.
struct HistoryForShare : History1V1 {
    std::string battleTime, costTime;
};
BOOST_DESCRIBE_STRUCT(HistoryForShare, (History1V1), (battleTime, costTime))

struct PlayerRecordInfo {
    int numberID = 0;
    // This is JSON inside a text field, so it needs a parse of its own after the reply has been
    // read. The ids are texts, as in ["101","102"], not numbers.
    std::string cardList;         // JSON: a list of texts, the card row ids of all held cards
    std::string battleCardGroup;  // the same, of the deck in use
};
BOOST_DESCRIBE_STRUCT(PlayerRecordInfo, (), (numberID, cardList, battleCardGroup))

namespace ServerResponseInterFace::SceneConnector::HistoryHandler {
struct GetHistory1V1List : PlainReply {
    using History1V1 = Protocol::History1V1;
    using Player = Protocol::History1V1::Player;
    List<History1V1> history1V1List;
};
BOOST_DESCRIBE_STRUCT(GetHistory1V1List, (PlainReply), (history1V1List))

// All that it takes to play the battle again.
struct Get1V1Record : PlainReply {
    using Command = ZQ::Command;
    using PlayerRecordInfo = Protocol::PlayerRecordInfo;
    int randomSeed = 0;
    List<PlayerRecordInfo> playerRecordList;
    int keyFrameRange = 0, clientStartDelay = 0;  // frames
    List<Command> commands;
};
// The shared and the featured record replies are aliases of this struct, so a field added here
// appears in all three. Overloads on the reply type can't tell them apart; the request type can.
BOOST_DESCRIBE_STRUCT(Get1V1Record, (PlainReply),
                      (randomSeed, playerRecordList, keyFrameRange, clientStartDelay, commands))

using GetShare1v1Record = Get1V1Record;
using GetTV1v1Record = Get1V1Record;

struct GetTVList : PlainReply {
    using Player = Protocol::History1V1::Player;
    using History1V1 = Protocol::TVHistory;
    // History1V1 means TVHistory inside this struct, so the entries carry replay and vote counts
    // as well as the plain battle fields.
    List<History1V1> history1V1List;
    int todayUpVoteCount = 0, todayDownVoteCount = 0;  // that the player may still give today
};
BOOST_DESCRIBE_STRUCT(GetTVList, (PlainReply), (history1V1List, todayUpVoteCount, todayDownVoteCount))

using VoteTVRecord = PlainReply;
}  // namespace ServerResponseInterFace::SceneConnector::HistoryHandler

namespace ServerInterFace::SceneConnector::HistoryHandler {
struct GetHistory1V1List {
    // Being static, the route takes no place in brace initialisation and isn't in the described
    // list. That is why GetHistory1V1List{20} sets top.
    static constexpr std::string_view InterfaceName = "sceneConnector.historyHandler.getHistory1V1List";
    using Reply = ServerResponseInterFace::SceneConnector::HistoryHandler::GetHistory1V1List;
    int top = 0;  // how many
};
BOOST_DESCRIBE_STRUCT(GetHistory1V1List, (), (top))

struct Get1V1Record {
    // The capital V matters: this route ends in get1V1Record, whereas the shared and featured ones
    // are spelled with 1v1.
    static constexpr std::string_view InterfaceName = "sceneConnector.historyHandler.get1V1Record";
    using Reply = ServerResponseInterFace::SceneConnector::HistoryHandler::Get1V1Record;
    int recordId = 0;
};
BOOST_DESCRIBE_STRUCT(Get1V1Record, (), (recordId))

struct GetShare1v1Record {
    static constexpr std::string_view InterfaceName = "sceneConnector.historyHandler.getShare1v1Record";
    using Reply = ServerResponseInterFace::SceneConnector::HistoryHandler::GetShare1v1Record;
    int recordId = 0;
    int sharerNumberID = 0;
};
BOOST_DESCRIBE_STRUCT(GetShare1v1Record, (), (recordId, sharerNumberID))

struct GetTV1v1Record {
    static constexpr std::string_view InterfaceName = "sceneConnector.historyHandler.getTV1v1Record";
    using Reply = ServerResponseInterFace::SceneConnector::HistoryHandler::GetTV1v1Record;
    int recordId = 0;
};
BOOST_DESCRIBE_STRUCT(GetTV1v1Record, (), (recordId))

struct GetTVList {
    static constexpr std::string_view InterfaceName = "sceneConnector.historyHandler.getTVList";
    using Reply = ServerResponseInterFace::SceneConnector::HistoryHandler::GetTVList;
    int grade = 0;  // -1: all
    int top = 0;
    int gameMode = 0;  // GAME_MODE_CLIENT
};
BOOST_DESCRIBE_STRUCT(GetTVList, (), (grade, top, gameMode))

struct VoteTVRecord {
    static constexpr std::string_view InterfaceName = "sceneConnector.historyHandler.voteTVRecord";
    using Reply = ServerResponseInterFace::SceneConnector::HistoryHandler::VoteTVRecord;
    int recordId = 0;
    int isUpVote = 0;
};
BOOST_DESCRIBE_STRUCT(VoteTVRecord, (), (recordId, isUpVote))
}  // namespace ServerInterFace::SceneConnector::HistoryHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

// Asks for 20 battles at most; the caller has no say in the number.
inline SendHandle SendGetHistoryList(const ReplyTo<SceneConnector::HistoryHandler::GetHistory1V1List>& callback) {
    return Send(SceneConnector::HistoryHandler::GetHistory1V1List{20}, callback);
}

inline SendHandle SendGetHistory(int recordId, const ReplyTo<SceneConnector::HistoryHandler::Get1V1Record>& callback) {
    return Send(SceneConnector::HistoryHandler::Get1V1Record{recordId}, callback);
}

// Only recordId and sendNumberID go into the request, the latter as sharerNumberID. The board
// entry is handed to Send beside the message, matching the extra type that the callback declares.
inline SendHandle SendGetConsortiaShareRecordHistory(
    int recordId, int sendNumberID, const Protocol::HistoryForShare& history,
    const ReplyTo<SceneConnector::HistoryHandler::GetShare1v1Record, Protocol::HistoryForShare>& callback) {
    return Send(SceneConnector::HistoryHandler::GetShare1v1Record{recordId, sendNumberID}, callback, history);
}

// The id sent is the recordId argument, not history.recordId, and nothing here compares the two,
// so the caller must pass a matching pair.
inline SendHandle SendGet1V1TV(
    int recordId, const Protocol::TVHistory& history,
    const ReplyTo<SceneConnector::HistoryHandler::GetTV1v1Record, Protocol::TVHistory>& callback) {
    return Send(SceneConnector::HistoryHandler::GetTV1v1Record{recordId}, callback, history);
}

// The arguments come as mode then grade, but the struct wants grade, top, mode. For example,
// gameMode 1 with grade -1 becomes {-1, 20, 1}. Both are int, so a swap would compile unnoticed.
inline SendHandle SendGetTVList(int gameMode, int grade,
                                const ReplyTo<SceneConnector::HistoryHandler::GetTVList>& callback) {
    return Send(SceneConnector::HistoryHandler::GetTVList{grade, 20, gameMode}, callback);
}

// Unlike the record requests, this takes the id from the entry itself, so the vote can't name
// another battle than the one handed on with the callback.
inline SendHandle SendVoteTvRecord(
    const Protocol::TVHistory& history, int isUpvote,
    const ReplyTo<SceneConnector::HistoryHandler::VoteTVRecord, Protocol::TVHistory>& callback) {
    return Send(SceneConnector::HistoryHandler::VoteTVRecord{history.recordId, isUpvote}, callback, history);
}

}  // namespace ZQ::PomeloMsgSender
