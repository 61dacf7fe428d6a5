#pragma once
#include <string>
#include <vector>

#include "net/pomelo_statue_mgr.h"

namespace ZQ {

// Prepares the server addresses at start: the version servers from the tables, the gates from the device's cache.
class IPMgr {
public:
    static inline IPMgr* instance = nullptr;

    IPMgr() { instance = this; }
    ~IPMgr();
    IPMgr(const IPMgr&) = delete;

    void SetIPConfig(const std::string& id);  // the row of SDIPConfig

    // The setting "server" (host:port), else what that row says.
    static std::vector<ServerAddress> VersionServers(const std::string& id);

private:
    bool CheckGateServerCanUse();

    std::vector<ServerAddress> _gateServerAddresses;
};

}  // namespace ZQ
