#include "net/messages/user.h"

#include "server/holdings.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

UserHandler::GetKnapsackInfo::Reply ListProps(Session& session, const UserHandler::GetKnapsackInfo&) {
    UserHandler::GetKnapsackInfo::Reply reply{Done, {}};
    for (const auto& [type, prop] : HoldingsOf(*session.account).props) reply.propsInfoList.push_back(prop);
    return reply;
}

}  // namespace

void AnswerUser() { Handle<UserHandler::GetKnapsackInfo>(ListProps); }

}  // namespace ZQ::Server
