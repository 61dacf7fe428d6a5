#include "data/version_mgr.h"

namespace ZQ {

VersionMgr* VersionMgr::instance = nullptr;

void VersionMgr::LoadVersionFile() { _appVersion = _lastAppVersion = VersionConfig::app_version; }

void VersionMgr::InitVersion() {
    _appVersion = VersionConfig::app_version;
    _resVersion = VersionConfig::res_version;
}

std::optional<std::string> VersionMgr::GetBigVersionNum(std::string_view version) {
    const auto point = version.find('.');
    if (point == version.npos) return std::nullopt;
    return std::string(version.substr(0, point));
}

}  // namespace ZQ
