#pragma once
// Into a battle, through it, and back after a loss.

#include "net/message.h"
#include "net/net_host.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::GameConnector::EntryHandler {
using EnterFightAreaAfterInvited = PlainReply;
using ReconnectFightArea = PlainReply;
}  // namespace ServerResponseInterFace::GameConnector::EntryHandler

namespace ServerResponseInterFace::Fight::FightHandler {
using Ready = PlainReply;

struct RecallOnAllPlayersReadyMessage : PlainReply {
    struct PlayerInfo {
        int numberID = 0;
        std::string nickname;
        int integral = 0, portrait = 0, seat = 0;
        std::string cardIds;                         // JSON: a list of card row ids
        std::optional<std::string> battleCardGroup;  // the same, of the deck in use
        int isAI = 0;
    };
    List<PlayerInfo> playerInfoList;
    int randomSeed = 0;
    int keyFrameRange = 0;     // frames between two key frames
    int clientStartDelay = 0;  // frames
    int battleID = 0;          // SDBattle
};
BOOST_DESCRIBE_STRUCT(RecallOnAllPlayersReadyMessage::PlayerInfo, (),
                      (numberID, nickname, integral, portrait, seat, cardIds, battleCardGroup, isAI))
BOOST_DESCRIBE_STRUCT(RecallOnAllPlayersReadyMessage, (PlainReply),
                      (playerInfoList, randomSeed, keyFrameRange, clientStartDelay, battleID))
}  // namespace ServerResponseInterFace::Fight::FightHandler

namespace ServerInterFace::GameConnector::EntryHandler {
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

struct RecallOnAllPlayersReadyMessage {
    static constexpr std::string_view InterfaceName = "fight.fightHandler.recallOnAllPlayersReadyMessage";
    using Reply = ServerResponseInterFace::Fight::FightHandler::RecallOnAllPlayersReadyMessage;
};
BOOST_DESCRIBE_STRUCT(RecallOnAllPlayersReadyMessage, (), ())
}  // namespace ServerInterFace::Fight::FightHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendEnterFriendMatchChannel(
    int numberID, const ReplyTo<GameConnector::EntryHandler::EnterFightAreaAfterInvited>& callback) {
    return Send(GameConnector::EntryHandler::EnterFightAreaAfterInvited{numberID}, callback);
}

// The player's number is sent in place of the token.
inline SendHandle SendReconnectFightChannel(const std::string& /*token*/,
                                            const ReplyTo<GameConnector::EntryHandler::ReconnectFightArea>& callback) {
    return Send(GameConnector::EntryHandler::ReconnectFightArea{NetHost::instance->player().numberID}, callback);
}

inline SendHandle SendReady(const ReplyTo<Fight::FightHandler::Ready>& callback) {
    return Send(Fight::FightHandler::Ready{}, callback);
}

inline SendHandle SendRecallPlayerReady(const ReplyTo<Fight::FightHandler::RecallOnAllPlayersReadyMessage>& callback) {
    return Send(Fight::FightHandler::RecallOnAllPlayersReadyMessage{}, callback);
}

}  // namespace ZQ::PomeloMsgSender
