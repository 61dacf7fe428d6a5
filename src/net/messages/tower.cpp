#include "net/messages/tower.h"

#include "net/registry.h"

namespace ZQ {

void RegisterTower() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<TowerHandler::StartTower, TowerHandler::EndTower>();
}

}  // namespace ZQ
