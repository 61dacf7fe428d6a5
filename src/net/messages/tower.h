#pragma once
// The tower climb.

#include "net/message.h"
#include "net/net_host.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::TowerHandler {
using StartTower = PlainReply;
using EndTower = PlainReply;
}  // namespace ServerResponseInterFace::SceneConnector::TowerHandler

namespace ServerInterFace::SceneConnector::TowerHandler {
struct StartTower {
    static constexpr std::string_view InterfaceName = "sceneConnector.towerHandler.startTower";
    static constexpr auto flags = Resend | WhileDown;
    using Reply = ServerResponseInterFace::SceneConnector::TowerHandler::StartTower;
    int difficulty = 0;  // TowerDifficulty
};
BOOST_DESCRIBE_STRUCT(StartTower, (), (difficulty))

struct EndTower {
    static constexpr std::string_view InterfaceName = "sceneConnector.towerHandler.endTower";
    static constexpr auto flags = Resend | WhileDown;
    using Reply = ServerResponseInterFace::SceneConnector::TowerHandler::EndTower;
    int userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(EndTower, (), (userGrade))
}  // namespace ServerInterFace::SceneConnector::TowerHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendStartTowerClimb(int difficulty,
                                      const ReplyTo<SceneConnector::TowerHandler::StartTower>& callback) {
    return Send(SceneConnector::TowerHandler::StartTower{difficulty}, callback);
}

inline SendHandle SendEndTowerClimb(const ReplyTo<SceneConnector::TowerHandler::EndTower>& callback) {
    return Send(SceneConnector::TowerHandler::EndTower{NetHost::instance->player().grade}, callback);
}

}  // namespace ZQ::PomeloMsgSender
