/*
 * Makes the asset components known to the engine and registers the hot-update manager as a
 * service; the boot component goes by a dotted name of its own.
 */
#include "game/app/services.h"
#include "game/core/assets/asset_bundle_framework.h"
#include "game/core/assets/download_mgr.h"
#include "game/core/assets/hot_update_mgr.h"
#include "game/core/assets/version_update_ui.h"

namespace ZQ {

void RegisterAssets() {
    engine::RegisterComponents<DownloadMgr, VersionBigUpdateUI, VersionSmallpdateUI, VersonUpdatePanel>();
    engine::RegisterAs<AssetBundleFramework::Boot>("AssetBundleFramework.Boot");
    RegisterService<HotUpdateMgr>();
}

}  // namespace ZQ
