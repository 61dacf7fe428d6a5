// One request and its reply over loopback, from the call to the callback, with all mapping and enciphering on both
// ends.

#include <benchmark/benchmark.h>

#include <thread>

#include "base/thread_mgr.h"
#include "net/message_mapper.h"
#include "net/messages/look_up.h"
#include "net/msg_recver.h"
#include "net/pomelo_client.h"
#include "net/pomelo_codec.h"
#include "net/pomelo_server.h"
#include "net/registry.h"

namespace ZQ {

static void RequestAndReply(benchmark::State& state) {
    using Ask = Protocol::ServerInterFace::Version::VersionHandler::GetGateServer;
    const Route& route = *FindRoute(Ask::InterfaceName);
    // Port 0 lets the system choose a free port, which the client then learns from server.port().
    PomeloServer server(0, 10);
    server.onMessage = [&](int connection, const Message& message) {
        std::string error;
        const auto request = std::static_pointer_cast<Ask>(ReadRequest(route, message.body, error));
        Ask::Reply reply{{1, ""}, request->requestZone, 1, {}};
        for (int i = 0; i < 20; ++i) reply.servers.push_back({"127.0.0.1", i});
        server.Reply(connection, message.id, WriteReply(route, &reply));
    };
    std::thread serving([&] { server.Run(); });
    PomeloMsgRecver queue;
    ThreadMgr threads;
    const auto client = std::make_shared<PomeloClient>("127.0.0.1", server.port());
    bool done = false;
    // The flag is cleared only after the request has been sent. No reply is lost by that as long
    // as callbacks run inside ExecuteAllMsg, on this thread.
    const auto wait = [&] {
        for (done = false; !done;) queue.ExecuteAllMsg();
    };
    client->ConnectServer(3000, [&](const TavikSocketResult&) { done = true; });
    wait();
    for (auto _ : state) {
        const Ask request{"1.0", "Mainland"};
        client->Request(
            route, WriteRequest(route, &request), [&](const void*) { done = true; }, [] {});
        wait();
    }
    client->Disconnect("done");
    queue.Clear();
    // Stop has to come before join, which waits until Run returns; a thread that is still joinable
    // when it is destroyed would end the program.
    server.Stop();
    serving.join();
}
// Real time counts because the server works on a thread of its own, which the CPU time of this
// thread leaves out.
BENCHMARK(RequestAndReply)->UseRealTime()->Unit(benchmark::kMicrosecond);

}  // namespace ZQ
