/*
 * Asks VersionMgr for the versions on each call; before it exists both are empty.
 */
#include "data/constant.h"

#include "data/version_mgr.h"

namespace ZQ {

std::string Constant::APP_VERSION() { return VersionMgr::instance ? VersionMgr::instance->appVersion() : ""; }

std::string Constant::RES_VERSION() { return VersionMgr::instance ? VersionMgr::instance->resVersion() : ""; }

}  // namespace ZQ
