/*
 * Settles which servers the client may contact at start. The version servers, from the setting or
 * else a table row, go to PomeloStatueMgr first; without any, nothing more is done. Then the JSON
 * cache fills the gate list, which is passed on only when the cache is fresh and the setting is
 * empty.
 */
#include "net/ip_mgr.h"

#include <unistd.h>

#include "base/file_helper.h"
#include "base/json.h"
#include "base/log.h"
#include "base/setting.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/tables/net.h"
#include "net/gate_file.h"
#include "net/net_host.h"

namespace ZQ {
namespace {

// Each user of this machine has a server of his own, with his accounts.
int OffsetOfUser() {
    constexpr int users = 20'000;  // all below the ports that the system hands out
    return static_cast<int>(getuid() % users);
}

}  // namespace

IPMgr::~IPMgr() {
    // A later manager may have taken the slot in its constructor, so only the current one clears
    // it.
    if (instance == this) instance = nullptr;
}

void IPMgr::SetIPConfig(const std::string& id) {
    std::vector<ServerAddress> servers = VersionServers(id);
    if (servers.empty()) return EngineLog("ip config is null ", id);
    PomeloStatueMgr::SetVersionServer(std::move(servers));
    // The check comes first because it also sets the country, which is wanted even when the
    // setting "server" rules out the cached gates.
    if (CheckGateServerCanUse() && Setting("server").empty()) PomeloStatueMgr::SetGateServer(_gateServerAddresses);
}

std::vector<ServerAddress> IPMgr::VersionServers(const std::string& id) {
    if (const std::string server = Setting("server"); !server.empty()) {
        const auto colon = server.rfind(':');
        const auto port = colon == server.npos ? std::nullopt : ParseNumber<int>(server.substr(colon + 1));
        if (port) return {{server.substr(0, colon), *port}};
        EngineLog("the setting server is not host:port: ", server);
    }
    std::vector<ServerAddress> servers;
    if (const SDIPConfig* config = SDIPConfig::GetElement(id)) {
        const auto& hosts = config->AndroidVersionGateIP;
        const auto& ports = config->AndroidVersionGatePort;
        // Stops at the shorter list. Only loopback ports are shifted: for uid 1000, port 3000
        // becomes 4000.
        for (std::size_t i = 0; i < std::min(hosts.size(), ports.size()); ++i)
            servers.push_back({hosts[i], ports[i] + (hosts[i] == "127.0.0.1" ? OffsetOfUser() : 0)});
    }
    return servers;
}

bool IPMgr::CheckGateServerCanUse() {
    const std::string path = FileHelper::GetPath(Constant::GATE_FILE_NAME);
    if (!FileHelper::FileExist(path)) return false;
    const auto file = FromJson<GateFile>(FileHelper::ReadFile(path));
    if (!file) return false;
    _gateServerAddresses = file->servers;
    // The file's own ip and port go to the front, before its further servers.
    _gateServerAddresses.insert(_gateServerAddresses.begin(), {file->ip, file->port});
    if (!file->country.empty()) NetHost::instance->SetCountry(file->country);
    return LocalNow() - file->time < std::chrono::days(30);
}

}  // namespace ZQ
