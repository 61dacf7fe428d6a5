#include "net/messages/box.h"

#include "net/registry.h"

namespace ZQ {

void RegisterBox() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<BoxHandler::BoxList, BoxHandler::StartUnlockBox, BoxHandler::OpenBox, BoxHandler::OpenBoxByKeys,
             BoxHandler::GetKeysInfo>();
}

}  // namespace ZQ
