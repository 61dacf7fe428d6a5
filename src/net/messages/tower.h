/*
 * Carries a tower climb to the server: ask for the climbs left, start with a difficulty, report
 * each finished wave with the heroes, then end. Only the start names the difficulty, so the later
 * reports rely on it having gone before; nothing here enforces that order. The three that report
 * progress are marked Resend and carry a report number, while the first is a plain query.
 */
#pragma once
// The tower climb.

#include "base/zq_logger.h"
#include "net/message.h"
#include "net/messages/award.h"
#include "net/net_host.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::TowerHandler {
struct InitTower : PlainReply {
    int restCount = 0, totalCount = 0;  // climbs left, and allowed
    // JSON inside a string, so it has to be parsed on its own. The default, an empty text, is not
    // a valid object and needs a check first.
    std::string userTowerDetail;        // JSON: an object, TowerDifficulty name to 1 (final award gained) or 0
};
BOOST_DESCRIBE_STRUCT(InitTower, (PlainReply), (restCount, totalCount, userTowerDetail))

using StartTower = PlainReply;
using FinishTowerWave = AwardReply;
using EndTower = PlainReply;
}  // namespace ServerResponseInterFace::SceneConnector::TowerHandler

namespace ServerInterFace::SceneConnector::TowerHandler {
struct InitTower {
    static constexpr std::string_view InterfaceName = "sceneConnector.towerHandler.initTower";
    using Reply = ServerResponseInterFace::SceneConnector::TowerHandler::InitTower;
};
BOOST_DESCRIBE_STRUCT(InitTower, (), ())

struct StartTower {
    static constexpr std::string_view InterfaceName = "sceneConnector.towerHandler.startTower";
    static constexpr auto flags = Resend;
    using Reply = ServerResponseInterFace::SceneConnector::TowerHandler::StartTower;
    int difficulty = 0;  // TowerDifficulty
    // Left out of the braces by the sender, so the initialiser runs and each new request draws a
    // number. A copy keeps the number it has. It must stay last, or the values given by position
    // would land in it.
    int reportNumber = NewReportNumber();
};
BOOST_DESCRIBE_STRUCT(StartTower, (), (difficulty, reportNumber))

struct FinishTowerWave {
    struct Hero {
        int id = 0;  // SDHeroCard, as the next nine
        int attackBase = 0;
        // Whole numbers only: a distance of 2.5 is given as 2500.
        int attackDistance = 0;  // thousandths
        int attackCd = 0;
        int armorValue = 0;
        int hpFull = 0;
        int walkSpeed = 0;
        int basicCard = 0;
        int cost = 0;
        int manaFull = 0;
        int manaRecoveryRate = 0;
    };
    static constexpr std::string_view InterfaceName = "sceneConnector.towerHandler.finishTowerWave";
    // The one tower request with two flags; Quiet is added to what the others have.
    static constexpr auto flags = Resend | Quiet;
    using Reply = ServerResponseInterFace::SceneConnector::TowerHandler::FinishTowerWave;
    int wave = 0;
    List<Hero> heroCardList;
    int reportNumber = NewReportNumber();
};
BOOST_DESCRIBE_STRUCT(FinishTowerWave::Hero, (),
                      (id, attackBase, attackDistance, attackCd, armorValue, hpFull, walkSpeed, basicCard, cost,
                       manaFull, manaRecoveryRate))
BOOST_DESCRIBE_STRUCT(FinishTowerWave, (), (wave, heroCardList, reportNumber))

struct EndTower {
    static constexpr std::string_view InterfaceName = "sceneConnector.towerHandler.endTower";
    static constexpr auto flags = Resend;
    using Reply = ServerResponseInterFace::SceneConnector::TowerHandler::EndTower;
    int userGrade = 0;
    int reportNumber = NewReportNumber();
};
BOOST_DESCRIBE_STRUCT(EndTower, (), (userGrade, reportNumber))
}  // namespace ServerInterFace::SceneConnector::TowerHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendGetTowerTimes(const ReplyTo<SceneConnector::TowerHandler::InitTower>& callback) {
    return Send(SceneConnector::TowerHandler::InitTower{}, callback);
}

inline SendHandle SendStartTowerClimb(int difficulty,
                                      const ReplyTo<SceneConnector::TowerHandler::StartTower>& callback) {
    return Send(SceneConnector::TowerHandler::StartTower{difficulty}, callback);
}

inline SendHandle SendFinishTowerWave(int wave, const List<SceneConnector::TowerHandler::FinishTowerWave::Hero>& heros,
                                      const ReplyTo<SceneConnector::TowerHandler::FinishTowerWave>& callback) {
    // Written before sending, so the line shows an attempt and not that the wave was accepted.
    ZQLogger::Log(LogModule::Debug, "wave = ", wave);
    return Send(SceneConnector::TowerHandler::FinishTowerWave{wave, heros}, callback);
}

inline SendHandle SendEndTowerClimb(const ReplyTo<SceneConnector::TowerHandler::EndTower>& callback) {
    // Names neither wave nor difficulty, only the player's grade, which NetHost must already hold.
    return Send(SceneConnector::TowerHandler::EndTower{NetHost::instance->player().grade}, callback);
}

}  // namespace ZQ::PomeloMsgSender
