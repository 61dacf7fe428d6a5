/*
 * Prepares versions, downloaded files and static tables once, then runs the queued messages on
 * each frame. DownloadMgr must have its instance before this is created.
 */
#include "game/app/boot.h"

#include "data/static_data_loader.h"
#include "data/version_mgr.h"
#include "game/core/assets/download_mgr.h"
#include "game/core/assets/maint_mobile_res_mgr.h"
#include "net/msg_recver.h"

namespace ZQ {

// Defined here, where the types held by the unique pointers are complete, as deleting them
// requires.
Boot::Boot() = default;
Boot::~Boot() = default;

void Boot::Created() {
    _versionMgr = std::make_unique<VersionMgr>(*DownloadMgr::instance);
    _maintMobileResMgr = std::make_unique<MaintMobileResMgr>();
    _msgRecver = std::make_unique<PomeloMsgRecver>();
    _versionMgr->LoadVersionFile();
    // Downloads of an older program would hide the files that came with this one.
    if (VersionMgr::GetBigVersionNum(_versionMgr->appVersion()) !=
        VersionMgr::GetBigVersionNum(_versionMgr->lastAppVersion())) {
        _versionMgr->DeleteABsInPersistentFile();
        _maintMobileResMgr->ClearPersistResFileNames();
    }
    // Comes last, once outdated downloads have been removed.
    StaticDataLoader::LoadAllJson();
}

void Boot::Frame() { _msgRecver->ExecuteAllMsg(); }

}  // namespace ZQ
