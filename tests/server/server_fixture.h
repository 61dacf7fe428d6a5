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
#include "net/traffic.h"
#include "server/local_server.h"
#include "server/outside_player.h"
#include "server/world.h"
#include "source_content.h"

namespace ZQ {

class ServerTest : public NetTest, public PlayersGround {
public:
    // Turns the clock of the server's waits, and lets arrive whatever is on its way before each tick.
    bool Until(const std::function<bool()>& holds, int milliseconds = 5000) override {
        for (int waited = 0;; ++waited, ++_ticks) {
            server.TicksTurned();
            EXPECT_TRUE(
                WaitPatiently([] {}, [&] { return Traffic::balance() == _quiet; }, std::chrono::microseconds(20)));
            queue.ExecuteAllMsg();
            if (holds()) return true;
            if (waited == milliseconds) return false;
        }
    }
    int port() const override { return server.port(); }

    std::atomic<long long> now = 1'700'000'000'000;  // the server's clock

private:
    const SourceContent _content;
    const bool _tables = (StaticDataLoader::LoadAllJson(), true);
    const long long _quiet = Traffic::balance();
    std::atomic<long long> _ticks = 0;

public:
    LocalServer server{0, [this] { return now.load(); }, 1, [this] { return _ticks.load(); }};
};

}  // namespace ZQ
