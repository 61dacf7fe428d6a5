#include "net/ip_mgr.h"

#include "core/base/file_helper.h"
#include "core/base/json.h"
#include "core/base/log.h"
#include "data/constant.h"
#include "data/tables/net.h"
#include "net/gate_file.h"
#include "net/net_host.h"

namespace ZQ {

IPMgr::~IPMgr() {
    if (instance == this) instance = nullptr;
}

void IPMgr::SetIPConfig(const std::string& id) {
    const SDIPConfig* config = SDIPConfig::GetElement(id);
    if (!config) return EngineLog("ip config is null ", id);
    std::vector<ServerAddress> servers;
    const auto& hosts = config->AndroidVersionGateIP;
    const auto& ports = config->AndroidVersionGatePort;
    for (std::size_t i = 0; i < std::min(hosts.size(), ports.size()); ++i) servers.push_back({hosts[i], ports[i]});
    PomeloStatueMgr::SetVersionServer(std::move(servers));
    if (CheckGateServerCanUse()) PomeloStatueMgr::SetGateServer(_gateServerAddresses);
}

bool IPMgr::CheckGateServerCanUse() {
    const std::string path = FileHelper::GetPath(Constant::GATE_FILE_NAME);
    if (!FileHelper::FileExist(path)) return false;
    const auto file = FromJson<GateFile>(FileHelper::ReadFile(path));
    if (!file) return false;
    _gateServerAddresses = file->servers;
    _gateServerAddresses.insert(_gateServerAddresses.begin(), {file->ip, file->port});
    if (!file->country.empty()) NetHost::instance->SetCountry(file->country);
    return LocalNow() - file->time < std::chrono::days(30);
}

}  // namespace ZQ
