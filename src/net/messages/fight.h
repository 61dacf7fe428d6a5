/*
 * Holds the messages that take a player into a battle, run it, end it and restore it after a lost
 * connection. Entering is a request; the server's pushes then announce the match, the starting
 * data, key frames with commands, and the result. To resume, the client can ask for the starting
 * data and the command history again. AllPlayersReady is the shared base of the push and of that
 * recall reply, so both deliver the same fields. Commands, the end of a battle and a cancelled
 * match go out through Notify, which gets no callback here.
 */
#pragma once
// Into a battle, through it, and back after a loss.

#include "data/command.h"
#include "net/message.h"
#include "net/messages/award.h"
#include "net/net_host.h"

namespace ZQ {

// Counting starts at 1 and runs on to CHAMPIONSHIP_DOUBLE_CRYSTAL = 8. Messages carry the mode as
// a plain int, so inserting a value in the middle would renumber those after it; UNION_MATCH_ONE,
// for example, is 4.
enum class GAME_MODE_CLIENT {
    ONE_VERSUS_ONE = 1,  // the ladder
    FRIEND_MATCH_ONE,
    THREE_VERSUS_THREE,
    UNION_MATCH_ONE,
    UNION_MATCH_ONE_EQUAL,  // all cards at level 1
    CHAMPIONSHIP_RANDOM,
    CHAMPIONSHIP_DOUBLE_GOLD,
    CHAMPIONSHIP_DOUBLE_CRYSTAL
};

}  // namespace ZQ

namespace ZQ::Protocol {

struct PlayerInfo {
    int numberID = 0;
    std::string nickname;
    int integral = 0, portrait = 0;
    int seat = 0;                 // PlayerSeat: 1 left, 2 right
    // JSON text within a field, so it needs a parse of its own after the message has been read,
    // and its elements are texts and not numbers.
    std::string cardIds;          // JSON: a list of texts, the card row ids of all held cards
    std::string battleCardGroup;  // the same, of the deck in use; empty: none
    int isAI = 0;                 // 1: played by the computer
};
BOOST_DESCRIBE_STRUCT(PlayerInfo, (), (numberID, nickname, integral, portrait, seat, cardIds, battleCardGroup, isAI))

// What a battle is built from.
struct AllPlayersReady {
    using PlayerInfo = Protocol::PlayerInfo;
    List<PlayerInfo> playerInfoList;
    int randomSeed = 0;
    // A count of frames and not of milliseconds, as is clientStartDelay; emtime in EnterMatchQueue
    // is in milliseconds.
    int keyFrameRange = 0;     // frames between two key frames
    int clientStartDelay = 0;  // frames
    int battleID = 0;          // SDBattle
};
BOOST_DESCRIBE_STRUCT(AllPlayersReady, (), (playerInfoList, randomSeed, keyFrameRange, clientStartDelay, battleID))

namespace ServerResponseInterFace::GameConnector::EntryHandler {
struct EnterMatchQueue : PlainReply {
    int emtime = 0;                 // expected waiting time, ms
    int ignoreComputeIntegral = 0;  // 1: the battle will not count for ladder points
};
BOOST_DESCRIBE_STRUCT(EnterMatchQueue, (PlainReply), (emtime, ignoreComputeIntegral))

using EnterFightAreaAfterInvited = PlainReply;
using ReconnectFightArea = PlainReply;
}  // namespace ServerResponseInterFace::GameConnector::EntryHandler

namespace ServerResponseInterFace::Fight::FightHandler {
using Ready = PlainReply;
using StartFight = PlainReply;
using Fight = PlainReply;
using EndFight = PlainReply;

// The alias fixes which Command is meant. Without it, an unqualified Command would resolve to
// Protocol::Command wherever that is declared first, because the inner namespace is searched
// before ZQ.
struct GetActionsHistory : PlainReply {
    using Command = ZQ::Command;
    List<Command> commands;  // all of the battle so far
};
BOOST_DESCRIBE_STRUCT(GetActionsHistory, (PlainReply), (commands))

struct RecallOnAllPlayersReadyMessage : PlainReply, AllPlayersReady {};
// Has no fields of its own, so the describe line lists both bases and an empty member list.
// Leaving out AllPlayersReady would hide the battle data from code that walks the described bases.
BOOST_DESCRIBE_STRUCT(RecallOnAllPlayersReadyMessage, (PlainReply, AllPlayersReady), ())
}  // namespace ServerResponseInterFace::Fight::FightHandler

namespace ServerResponseInterFace::Match::MatchHandler {
using CancelMatch = PlainReply;
}  // namespace ServerResponseInterFace::Match::MatchHandler

namespace ServerInterFace::GameConnector::EntryHandler {
struct EnterMatchQueue {
    static constexpr std::string_view InterfaceName = "gameConnector.entryHandler.enterMatchQueue";
    using Reply = ServerResponseInterFace::GameConnector::EntryHandler::EnterMatchQueue;
    int numberID = 0;
    int gameMode = 0;  // GAME_MODE_CLIENT
};
BOOST_DESCRIBE_STRUCT(EnterMatchQueue, (), (numberID, gameMode))

struct EnterFightAreaAfterInvited {
    static constexpr std::string_view InterfaceName = "gameConnector.entryHandler.enterFightAreaAfterInvited";
    using Reply = ServerResponseInterFace::GameConnector::EntryHandler::EnterFightAreaAfterInvited;
    int numberID = 0;
};
BOOST_DESCRIBE_STRUCT(EnterFightAreaAfterInvited, (), (numberID))

struct ReconnectFightArea {
    static constexpr std::string_view InterfaceName = "gameConnector.entryHandler.reconnectFightArea";
    using Reply = ServerResponseInterFace::GameConnector::EntryHandler::ReconnectFightArea;
    int numberID = 0;
};
BOOST_DESCRIBE_STRUCT(ReconnectFightArea, (), (numberID))
}  // namespace ServerInterFace::GameConnector::EntryHandler

namespace ServerInterFace::Fight::FightHandler {
struct Ready {
    static constexpr std::string_view InterfaceName = "fight.fightHandler.ready";
    using Reply = ServerResponseInterFace::Fight::FightHandler::Ready;
};
BOOST_DESCRIBE_STRUCT(Ready, (), ())

struct StartFight {
    static constexpr std::string_view InterfaceName = "fight.fightHandler.startFight";
    using Reply = ServerResponseInterFace::Fight::FightHandler::StartFight;
};
BOOST_DESCRIBE_STRUCT(StartFight, (), ())

struct Fight {
    // Carries no player number, unlike the commands that come back from the server, where numberID
    // tells who acted.
    static constexpr std::string_view InterfaceName = "fight.fightHandler.fight";
    using Reply = ServerResponseInterFace::Fight::FightHandler::Fight;
    int expectedExecuteFrame = 0;
    int type = 0;  // PlayerCommandType
    List<int> paramsList;
};
BOOST_DESCRIBE_STRUCT(Fight, (), (expectedExecuteFrame, type, paramsList))

struct EndFight {
    static constexpr std::string_view InterfaceName = "fight.fightHandler.endFight";
    using Reply = ServerResponseInterFace::Fight::FightHandler::EndFight;
    // A BattleResult passed as an int, in the same encoding that PlayerResult uses for its
    // gameResult.
    int gameResult = 0;  // BattleResult
    int endFrame = 0;
    int isAsAI = 0;  // 1: the computer may take this side over
};
BOOST_DESCRIBE_STRUCT(EndFight, (), (gameResult, endFrame, isAsAI))

struct GetActionsHistory {
    static constexpr std::string_view InterfaceName = "fight.fightHandler.getActionsHistory";
    static constexpr auto flags = Quiet;
    using Reply = ServerResponseInterFace::Fight::FightHandler::GetActionsHistory;
};
BOOST_DESCRIBE_STRUCT(GetActionsHistory, (), ())

struct RecallOnAllPlayersReadyMessage {
    static constexpr std::string_view InterfaceName = "fight.fightHandler.recallOnAllPlayersReadyMessage";
    using Reply = ServerResponseInterFace::Fight::FightHandler::RecallOnAllPlayersReadyMessage;
};
BOOST_DESCRIBE_STRUCT(RecallOnAllPlayersReadyMessage, (), ())
}  // namespace ServerInterFace::Fight::FightHandler

namespace ServerInterFace::Match::MatchHandler {
struct CancelMatch {
    static constexpr std::string_view InterfaceName = "match.matchHandler.cancelMatch";
    using Reply = ServerResponseInterFace::Match::MatchHandler::CancelMatch;
};
BOOST_DESCRIBE_STRUCT(CancelMatch, (), ())
}  // namespace ServerInterFace::Match::MatchHandler

namespace ServerPushInterface {
struct OnAllPlayersReady : AllPlayersReady {
    static constexpr std::string_view InterfaceName = "onAllPlayersReady";
    // Members are named by path as text: a dot leads from the list to a field of its elements.
    // Renaming one of these members in PlayerInfo means changing its path here too.
    static constexpr std::array sealed{"playerInfoList.nickname", "playerInfoList.cardIds",
                                       "playerInfoList.battleCardGroup"};
};
BOOST_DESCRIBE_STRUCT(OnAllPlayersReady, (AllPlayersReady), ())

struct OnKeyFrame {
    static constexpr std::string_view InterfaceName = "onKeyFrame";
    using Command = ZQ::Command;
    // With a keyFrameRange of 5, a push that moves this from 15 to 20 lets the client run five
    // more frames.
    int nextKeyFrame = 0;  // clients may run up to this frame
    List<Command> commands;
};
BOOST_DESCRIBE_STRUCT(OnKeyFrame, (), (nextKeyFrame, commands))

struct OnMatched {
    static constexpr std::string_view InterfaceName = "onMatched";
    // The text must stay equal to the name of the member below.
    static constexpr std::array sealed{"fightAreaName"};
    std::string fightAreaName;
};
BOOST_DESCRIBE_STRUCT(OnMatched, (), (fightAreaName))

struct OnGameOver {
    // What is left for today is the limit minus the current count: 30 of 100 leaves 70.
    struct AwardLimit {
        int awardType = 0;  // AwardType
        int currentGetCount = 0, limitGetCount = 0;
    };
    // Not a direct member of the push: it is the shape of the text in playerResultStringList.
    struct PlayerResult {
        int numberID = 0;
        int changeIntegral = 0, currentIntegral = 0, currentGrade = 0;
        int gameResult = 0;                  // BattleResult
        // The flag is negative: 0 leaves the bonus in place and 1 takes it away.
        int isCancelPerfectWinAddition = 0;  // 1: no bonus for a perfect win
        int ignoreComputeIntegral = 0;       // 1: points and grade stay as they were
        int goldMultiple = 0;
        List<Award> awardList;
        List<AwardLimit> awardLimitList;  // today's caps on what battles give
    };
    static constexpr std::string_view InterfaceName = "onGameOver";
    static constexpr std::array sealed{"fightAreaName"};
    std::string fightAreaName;
    // Reading a result takes two steps: first the push, then each text as a PlayerResult. The
    // numberID inside tells whose result it is, so find a player by that and not by position.
    List<std::string> playerResultStringList;  // each the JSON text of a PlayerResult
};
// AwardLimit and PlayerResult are described although the push itself holds only strings, because
// code that parses those strings by reflection needs their member lists.
BOOST_DESCRIBE_STRUCT(OnGameOver::AwardLimit, (), (awardType, currentGetCount, limitGetCount))
BOOST_DESCRIBE_STRUCT(OnGameOver::PlayerResult, (),
                      (numberID, changeIntegral, currentIntegral, currentGrade, gameResult, isCancelPerfectWinAddition,
                       ignoreComputeIntegral, goldMultiple, awardList, awardLimitList))
BOOST_DESCRIBE_STRUCT(OnGameOver, (), (fightAreaName, playerResultStringList))

struct OnAdd {
    static constexpr std::string_view InterfaceName = "onAdd";
    int numberID = 0;
};
BOOST_DESCRIBE_STRUCT(OnAdd, (), (numberID))

struct OnLeave {
    static constexpr std::string_view InterfaceName = "onLeave";
    int numberID = 0;
};
BOOST_DESCRIBE_STRUCT(OnLeave, (), (numberID))

struct OnMainStateChanged {
    static constexpr std::string_view InterfaceName = "onMainStateChanged";
    // The number of the friend whose state changed, not of the player who receives the push.
    int friendNumberID = 0;
    int mainState = 0;  // FriendState
};
BOOST_DESCRIBE_STRUCT(OnMainStateChanged, (), (friendNumberID, mainState))
}  // namespace ServerPushInterface

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

// The mode is an int, so a GAME_MODE_CLIENT value needs a cast first: player 7 on the ladder goes
// out as {7, 1}. Both arguments are int, and swapping them would compile.
inline SendHandle SendEnterMatchChannel(int numberID, int gameModel,
                                        const ReplyTo<GameConnector::EntryHandler::EnterMatchQueue>& callback) {
    return Send(GameConnector::EntryHandler::EnterMatchQueue{numberID, gameModel}, callback);
}

// Takes no game mode, since the request has only the player's number.
inline SendHandle SendEnterFriendMatchChannel(
    int numberID, const ReplyTo<GameConnector::EntryHandler::EnterFightAreaAfterInvited>& callback) {
    return Send(GameConnector::EntryHandler::EnterFightAreaAfterInvited{numberID}, callback);
}

// The player's number is sent in place of the token.
inline SendHandle SendReconnectFightChannel(const std::string& /*token*/,
                                            const ReplyTo<GameConnector::EntryHandler::ReconnectFightArea>& callback) {
    // Needs NetHost::instance set and the player's numberID already known, since it is read at the
    // moment of the call.
    return Send(GameConnector::EntryHandler::ReconnectFightArea{NetHost::instance->player().numberID}, callback);
}

inline SendHandle SendReady(const ReplyTo<Fight::FightHandler::Ready>& callback) {
    return Send(Fight::FightHandler::Ready{}, callback);
}

inline SendHandle SendStartFight(const ReplyTo<Fight::FightHandler::StartFight>& callback) {
    return Send(Fight::FightHandler::StartFight{}, callback);
}

// Goes out through Notify and takes no callback, so the caller learns nothing of a reply here.
// Commands reach the client through the lists in OnKeyFrame or GetActionsHistory.
inline SendHandle SendBattleCommand(int expectedExecuteFrame, int type, const List<int>& content) {
    return Notify(Fight::FightHandler::Fight{expectedExecuteFrame, type, content});
}

// The bool becomes the int field isAsAI, true as 1 and false as 0. The final result does not come
// from this call but from the OnGameOver push.
inline SendHandle SendGameOver(int result, int endFrame, bool canBeAI) {
    return Notify(Fight::FightHandler::EndFight{result, endFrame, canBeAI});
}

// The reply holds the battle from its beginning, so commands that were already applied are in it
// again. A caller that adds them to a running battle has to skip those.
inline SendHandle SendGetHistory(const ReplyTo<Fight::FightHandler::GetActionsHistory>& callback) {
    return Send(Fight::FightHandler::GetActionsHistory{}, callback);
}

// Asks for the data of OnAllPlayersReady once more; the reply shares its base, so the same setup
// code can take either one as AllPlayersReady.
inline SendHandle SendRecallPlayerReady(const ReplyTo<Fight::FightHandler::RecallOnAllPlayersReadyMessage>& callback) {
    return Send(Fight::FightHandler::RecallOnAllPlayersReadyMessage{}, callback);
}

// Takes no callback, so a caller cannot learn from this function whether the cancellation came in
// time; an OnMatched push may already be on its way.
inline SendHandle SendCancelMatch() { return Notify(Match::MatchHandler::CancelMatch{}); }

}  // namespace ZQ::PomeloMsgSender
