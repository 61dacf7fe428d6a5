/*
 * Asks the gate for a fight server's connector by the player's number, then either ends the
 * connect with the refusal or goes on to the named address; a lost request fails the connect, too.
 */
#include "net/battle_pomelo_client.h"

#include "net/messages/look_up.h"
#include "net/net_host.h"
#include "net/network_helper.h"

namespace ZQ {

void BattlePomeloClient::GetConnectorIP() {
    using Connector = Protocol::ServerResponseInterFace::Gate::GateHandler::GetGameConnector;
    PomeloMsgSender::SendGetFightServerConnector(NetHost::instance->player().numberID, [this](const Connector& reply) {
        if (NetworkHelper::CheckPomeloCodeIsFailed(reply.code)) return DoConnectResult({reply.code, reply.errorMsg});
        ConnectConnectorWithIP({reply.host, reply.port});
    }).OnLost(FailWhenLost());
}

}  // namespace ZQ
