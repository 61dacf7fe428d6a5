#include "net/messages/user.h"

#include "net/registry.h"

namespace ZQ {
using namespace Protocol::ServerInterFace;

void RegisterUser() {
    Register<SceneConnector::FeedbackHandler::Feedback, SceneConnector::FeedbackHandler::GetRestFeedbackCountToday>();
}

}  // namespace ZQ
