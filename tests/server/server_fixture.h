#pragma once
// The local server with the real content, and players who wait for what they ask:
//
//     TEST_F(ServerTest, CardsCostGold) {
//         Player ann(*this, "ann");
//         const auto reply = ann.Ask(Upgrade{1});
//         EXPECT_EQ(reply->level, 2);
//         server.Do([&](Server::World& world) { EXPECT_EQ(world.FindAccount(ann.info.numberID)->info.gold, 950); });
//     }

#include <atomic>

#include "base/json.h"
#include "data/static_data_loader.h"
#include "net/messages/login.h"
#include "net/net_fixture.h"
#include "net/pomelo_client.h"
#include "server/local_server.h"
#include "server/outside_player.h"
#include "server/world.h"
#include "source_content.h"

namespace ZQ {

class ServerTest : public NetTest, public PlayersGround {
public:
    bool Until(const std::function<bool()>& holds, int milliseconds = 5000) override {
        return NetTest::Until(holds, milliseconds);
    }
    int port() const override { return server.port(); }

    std::atomic<long long> now = 1'700'000'000'000;  // the server's clock

private:
    const SourceContent _content;
    const bool _tables = (StaticDataLoader::LoadAllJson(), true);

public:
    LocalServer server{0, [this] { return now.load(); }, 1};
};

}  // namespace ZQ
