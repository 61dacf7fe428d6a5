#pragma once
#include "net/custom_pomelo_client.h"

namespace ZQ {

// The connection for matchmaking and battles. It uses the gates that the scene connection found.
class BattlePomeloClient final : public CustomPomeloClient {
public:
    BattlePomeloClient() : CustomPomeloClient(PomeloClientType::FightServer) {}

private:
    void GetConnectorIP() override;
};

}  // namespace ZQ
