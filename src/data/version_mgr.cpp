#include "data/version_mgr.h"

namespace ZQ {

VersionMgr* VersionMgr::instance = nullptr;

}  // namespace ZQ
