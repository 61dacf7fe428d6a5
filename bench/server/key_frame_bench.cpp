// How late the key frames of a battle of two clients are, from the time that they should leave to their arrival; and
// what a file with many accounts costs.

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <thread>

#include "base/setting.h"
#include "base/thread_mgr.h"
#include "data/static_data_loader.h"
#include "net/message_mapper.h"
#include "net/messages/activity.h"
#include "net/messages/fight.h"
#include "net/messages/login.h"
#include "net/messages/shop.h"
#include "net/msg_recver.h"
#include "net/pomelo_client.h"
#include "net/registry.h"
#include "server/local_server.h"
#include "server/world.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using Clock = std::chrono::steady_clock;

// One connection whose calls block: the constructor and Ask return only when their callback has
// run. Meanwhile they work off the shared queue, so pushes for other clients on it are handled
// too.
class Client {
public:
    Client(PomeloMsgRecver& queue, int port)
        : _queue(queue), _client(std::make_shared<PomeloClient>("127.0.0.1", port)) {
        // The callback holds this, so a Client has to stay where it was built. The time is taken
        // when the queue runs the callback, not when the bytes come in.
        _client->onPush = [this](const Route& push, const void*) {
            if (push.name == Protocol::ServerPushInterface::OnKeyFrame::InterfaceName)
                keyFrames.push_back(Clock::now());
        };
        Wait([&](const auto& done) { _client->ConnectServer(3000, [done](const TavikSocketResult&) { done(); }); });
    }
    ~Client() { _client->Disconnect("done"); }

    template <class Request>
    void Ask(const Request& request) {
        const Route& route = *FindRoute(Request::InterfaceName);
        // The same function serves as reply and as failure callback, so Ask returns in both cases
        // and does not tell which it was.
        Wait([&](const auto& done) {
            _client->Request(
                route, WriteRequest(route, &request), [done](const void*) { done(); }, done);
        });
    }

    std::vector<Clock::time_point> keyFrames;

private:
    // The callback given to begin refers to a local flag, so it must not be called after Wait has
    // returned.
    void Wait(const std::function<void(const std::function<void()>& done)>& begin) {
        bool isDone = false;
        begin([&] { isDone = true; });
        while (!isDone) _queue.ExecuteAllMsg();
    }

    PomeloMsgRecver& _queue;
    const std::shared_ptr<PomeloClient> _client;
};

// The server's home is deleted, so this has to run before a server is opened on it. The settings
// come first because the path to delete is read from them.
void BeginAnew() {
    SetSetting("streaming", BINARY_DIR "/streaming");
    SetSetting("serverHome", BINARY_DIR "/bench_server_home");
    std::filesystem::remove_all(Setting("serverHome"));
    StaticDataLoader::LoadAllJson();
}

// The time is the median of a purchase from request to reply.
void TenThousandAccounts(benchmark::State& state) {
    BeginAnew();
    // This server is a temporary that is gone at the end of the statement. The one below therefore
    // opens the home with the accounts already in it, and only that opening is timed.
    LocalServer(0).Do([](Server::World& world) {
        for (int i = 0; i < 10'000; ++i) {
            Server::Account& account = world.NewAccount();
            Server::Session session{world};
            world.Login(session, account);  // which brings cards, mails, stages and friends
            account.scene = nullptr;
        }
    });
    const auto begin = Clock::now();
    LocalServer server(0);
    state.counters["listens after ms"] = std::chrono::duration<double, std::milli>(Clock::now() - begin).count();
    server.Do([](Server::World& world) {
        // Set before the client logs in, so that a new account can get the jewels for the
        // purchases that follow.
        world.prepareNewcomer = [](Server::Account& account) { account.info.jewel = 1'000'000; };
    });
    PomeloMsgRecver queue;
    ThreadMgr threads;
    // Declared after the queue and the server, the client is destroyed before them and can still
    // disconnect properly.
    Client client(queue, server.port());
    client.Ask(SceneConnector::QuickLoginHandler::AppleLoginWithUniqueID{1, "ann", "Android", "China", "1"});
    const auto loggedIn = Clock::now();
    client.Ask(SceneConnector::ActivityHandler::GetGradeFundInfo{});  // every login asks; they count the buyers
    client.Ask(SceneConnector::ActivityHandler::GetAllFundAwardInfo{});
    state.counters["funds ms"] = std::chrono::duration<double, std::milli>(Clock::now() - loggedIn).count();
    for (auto _ : state) {
        std::vector<double> times;
        for (int i = 0; i < 1001; ++i) {
            const auto asked = Clock::now();
            client.Ask(SceneConnector::ShopHandler::BuyGold{1000});
            times.push_back(std::chrono::duration<double>(Clock::now() - asked).count());
        }
        std::ranges::sort(times);
        // With 1001 samples, index 500 has 500 on either side. The benchmark library expects
        // seconds, hence the plain duration<double> above.
        state.SetIterationTime(times[times.size() / 2]);
    }
}
BENCHMARK(TenThousandAccounts)->UseManualTime()->Iterations(3)->Unit(benchmark::kMillisecond);

void KeyFrames(benchmark::State& state) {
    BeginAnew();
    const LocalServer server(0);
    PomeloMsgRecver queue;
    ThreadMgr threads;
    constexpr std::size_t count = 60;
    const std::chrono::duration<double, std::milli> interval(250);
    std::vector<double> delays;
    for (auto _ : state) {
        // Each player has two connections, one for the login and one for the battle; all four
        // share one queue.
        Client scenes[] = {{queue, server.port()}, {queue, server.port()}};
        Client fights[] = {{queue, server.port()}, {queue, server.port()}};
        for (const int i : {0, 1}) {
            // Ask blocks, so the login of player i is answered before the battle connection enters
            // the queue with 10001 + i.
            scenes[i].Ask(SceneConnector::QuickLoginHandler::AppleLoginWithUniqueID{1, std::to_string(i)});
            fights[i].Ask(GameConnector::EntryHandler::EnterMatchQueue{10001 + i, 1});
        }
        // Two loops, so that both players are ready before either starts the fight.
        for (Client& client : fights) client.Ask(Fight::FightHandler::Ready{});
        for (Client& client : fights) client.Ask(Fight::FightHandler::StartFight{});
        // The slower client decides. The pause of 50 microseconds adds about as much to an arrival
        // time, which is little beside the milliseconds that are reported.
        while (std::min(fights[0].keyFrames.size(), fights[1].keyFrames.size()) < count) {
            queue.ExecuteAllMsg();
            std::this_thread::sleep_for(std::chrono::microseconds(50));
        }
        for (const Client& client : fights) {
            // When the battle began, as near as its most punctual key frame tells.
            std::vector<double> offsets;
            // With arrivals at 0, 252 and 499 ms, the offsets from the 250 ms grid are 0, 2 and
            // -1. The smallest, -1, is taken as punctual, so the delays become 1, 3 and 0.
            // Measuring from the first frame alone would hide its own delay.
            for (std::size_t i = 0; i < count; ++i)
                offsets.push_back((client.keyFrames[i] - client.keyFrames[0] - i * interval) /
                                  std::chrono::duration<double, std::milli>(1));
            const double first = *std::min_element(offsets.begin(), offsets.end());
            for (const double offset : offsets) delays.push_back(offset - first);
        }
    }
    std::sort(delays.begin(), delays.end());
    state.counters["median ms"] = delays[delays.size() / 2];
    // Two clients with 60 frames each give 120 delays, so this is index 114 of the sorted list,
    // and the median is index 60.
    state.counters["p95 ms"] = delays[delays.size() * 95 / 100];
    state.counters["latest ms"] = delays.back();
}
BENCHMARK(KeyFrames)->Iterations(1)->UseRealTime()->Unit(benchmark::kSecond);

}  // namespace
}  // namespace ZQ
