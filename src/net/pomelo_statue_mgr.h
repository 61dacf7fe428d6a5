#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "base/reflect.h"

namespace ZQ {

class CustomPomeloClient;
class SendHandle;

enum class PomeloClientType { FightServer = 0, SceneServer = 1, VersionServer = 2 };
BOOST_DESCRIBE_ENUM(PomeloClientType, FightServer, SceneServer, VersionServer)

enum class PomeloClientState { Connected = 0, Disconneted = 1 };

struct ServerAddress {
    std::string ip;  // host name or literal address
    int port = 0;
};
BOOST_DESCRIBE_STRUCT(ServerAddress, (), (ip, port))

// How a connect ended.
struct PomeloResult {
    int code = 0;  // PomeloCode
    std::string errorMsg;
};

// The connections by type, made on first use, and the one way to send. Main thread only.
class PomeloStatueMgr {
public:
    // False, and the callback is dropped, while a connect of that connection is in flight.
    static bool ConnectServer(PomeloClientType type, std::function<void(const PomeloResult&)> callback);
    static void Disconnect(PomeloClientType type, const std::string& reason);
    static void DisconnectAll(const std::string& reason);

    // Every request and notify goes through here (net/message.h). While the scene connection is down its messages are
    // dropped, but for those flagged WhileDown or Resend. Without a callback the message is a notify.
    static SendHandle SendMsg(std::string_view route, const void* message,
                              std::function<void(const void* reply)> callback);

    static CustomPomeloClient* GetPomeloClient(PomeloClientType type);  // none before the first connect
    static PomeloClientState GetPomeloCliemtState(PomeloClientType type);
    static void SetClientState(PomeloClientType type, PomeloClientState state);
    static bool IsServerConnected();  // the scene connection

    static void SetVersionServer(std::vector<ServerAddress> servers);  // for connections made later
    static void SetGateServer(std::vector<ServerAddress> servers);     // for all; empty: ask a version server again
    static void ClearConnectorIP();                                    // the next connects ask a gate again

    // The end of the run: closes and forgets all connections and whatever the queue of events still holds. Their
    // threads end by themselves; ThreadMgr waits for them, and the queue must outlive it.
    static void Clear();
};

}  // namespace ZQ
