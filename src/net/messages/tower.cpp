/*
 * Registers the four tower requests; they stay distinct types although two share PlainReply as
 * reply.
 */
#include "net/messages/tower.h"

#include "net/registry.h"

namespace ZQ {

void RegisterTowerMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<TowerHandler::InitTower, TowerHandler::StartTower, TowerHandler::FinishTowerWave,
             TowerHandler::EndTower>();
}

}  // namespace ZQ
