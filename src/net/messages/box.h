/*
 * Defines the box messages and the functions that send them. A request struct holds the outgoing
 * fields, the InterfaceName it goes under and a Reply alias to its counterpart in the response
 * namespace. The senders fill a request by position and pass it to Send with the caller's
 * callback. Field order in a request is therefore part of its contract with the sender.
 */
#pragma once
// The boxes that battles leave on the main screen.

#include "net/message.h"
#include "net/messages/award.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::BoxHandler {
struct BoxList : PlainReply {
    struct Box {
        int id = 0;
        int restTime = 0;  // ms until it opens
        int startUnlockFlag = 0;
        int seat = 0, grade = 0;
    };
    List<Box> boxList;
};
// The describe macro has to stand at namespace scope, so the nested Box is described here, once
// BoxList is complete. A new field must be added to this list too, or code that walks the
// described members will not see it.
BOOST_DESCRIBE_STRUCT(BoxList::Box, (), (id, restTime, startUnlockFlag, seat, grade))
BOOST_DESCRIBE_STRUCT(BoxList, (PlainReply), (boxList))

using StartUnlockBox = PlainReply;

// The Card alias lets callers write OpenBox::Card, just as they write BoxList::Box.
struct OpenBox : PlainReply {
    using Card = Protocol::Card;
    List<Card> cardList;
};
BOOST_DESCRIBE_STRUCT(OpenBox, (PlainReply), (cardList))

struct OpenBoxByKeys : PlainReply {
    int restTime = 0;  // ms
};
BOOST_DESCRIBE_STRUCT(OpenBoxByKeys, (PlainReply), (restTime))

struct GetKeysInfo : PlainReply {
    int keysCount = 0;
    int reducedTime = 0;  // ms that one key takes off
    int dailyMaxKeysCount = 0;
};
BOOST_DESCRIBE_STRUCT(GetKeysInfo, (PlainReply), (keysCount, reducedTime, dailyMaxKeysCount))
}  // namespace ServerResponseInterFace::SceneConnector::BoxHandler

namespace ServerInterFace::SceneConnector::BoxHandler {
struct BoxList {
    static constexpr std::string_view InterfaceName = "sceneConnector.boxHandler.boxList";
    static constexpr auto flags = Quiet;  // the main window opens without it
    using Reply = ServerResponseInterFace::SceneConnector::BoxHandler::BoxList;
};
BOOST_DESCRIBE_STRUCT(BoxList, (), ())

struct StartUnlockBox {
    static constexpr std::string_view InterfaceName = "sceneConnector.boxHandler.startUnlockBox";
    using Reply = ServerResponseInterFace::SceneConnector::BoxHandler::StartUnlockBox;
    int seat = 0;
};
BOOST_DESCRIBE_STRUCT(StartUnlockBox, (), (seat))

struct OpenBox {
    static constexpr std::string_view InterfaceName = "sceneConnector.boxHandler.openBox";
    using Reply = ServerResponseInterFace::SceneConnector::BoxHandler::OpenBox;
    int seat = 0;
};
BOOST_DESCRIBE_STRUCT(OpenBox, (), (seat))

struct OpenBoxByKeys {
    static constexpr std::string_view InterfaceName = "sceneConnector.boxHandler.openBoxByKeys";
    using Reply = ServerResponseInterFace::SceneConnector::BoxHandler::OpenBoxByKeys;
    // Both are int, so swapping them in an initializer still compiles.
    int seat = 0, keysCount = 0;
};
BOOST_DESCRIBE_STRUCT(OpenBoxByKeys, (), (seat, keysCount))

struct GetKeysInfo {
    static constexpr std::string_view InterfaceName = "sceneConnector.boxHandler.getKeysInfo";
    using Reply = ServerResponseInterFace::SceneConnector::BoxHandler::GetKeysInfo;
};
BOOST_DESCRIBE_STRUCT(GetKeysInfo, (), ())
}  // namespace ServerInterFace::SceneConnector::BoxHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendGetBoxList(const ReplyTo<SceneConnector::BoxHandler::BoxList>& callback) {
    return Send(SceneConnector::BoxHandler::BoxList{}, callback);
}

// The box is addressed by its seat, not by the id that BoxList reports.
inline SendHandle SendUnlockBox(int seat, const ReplyTo<SceneConnector::BoxHandler::StartUnlockBox>& callback) {
    return Send(SceneConnector::BoxHandler::StartUnlockBox{seat}, callback);
}

inline SendHandle SendOpenBox(int seat, const ReplyTo<SceneConnector::BoxHandler::OpenBox>& callback) {
    return Send(SceneConnector::BoxHandler::OpenBox{seat}, callback);
}

// For seat 2 and cnt 3 the request is {2, 3}: seat first, then keysCount.
inline SendHandle SendOpenBoxByKeys(int seat, int cnt,
                                    const ReplyTo<SceneConnector::BoxHandler::OpenBoxByKeys>& callback) {
    return Send(SceneConnector::BoxHandler::OpenBoxByKeys{seat, cnt}, callback);
}

inline SendHandle GetTimeKeysInfo(const ReplyTo<SceneConnector::BoxHandler::GetKeysInfo>& callback) {
    return Send(SceneConnector::BoxHandler::GetKeysInfo{}, callback);
}

}  // namespace ZQ::PomeloMsgSender
