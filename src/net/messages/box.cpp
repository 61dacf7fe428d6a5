/*
 * Hands the five box requests to Register in one call; a new one joins this list.
 */
#include "net/messages/box.h"

#include "net/registry.h"

namespace ZQ {

void RegisterBoxMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<BoxHandler::BoxList, BoxHandler::StartUnlockBox, BoxHandler::OpenBox, BoxHandler::OpenBoxByKeys,
             BoxHandler::GetKeysInfo>();
}

}  // namespace ZQ
