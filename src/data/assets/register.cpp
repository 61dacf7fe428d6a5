/*
 * Registers the update windows and the services that manage resources.
 */
#include "core/app/services.h"
#include "data/assets/asset_bundle_framework.h"
#include "data/assets/download_mgr.h"
#include "data/assets/hot_update_mgr.h"
#include "data/assets/maint_mobile_res_mgr.h"
#include "data/assets/version_update_ui.h"

namespace ZQ {

void RegisterAssets() {
    engine::RegisterComponents<DownloadMgr, VersionBigUpdateUI, VersionSmallpdateUI, VersonUpdatePanel>();
    // Boot is nested in another class, so its dotted name is given by hand and must stay as it is.
    engine::RegisterAs<AssetBundleFramework::Boot>("AssetBundleFramework.Boot");
    RegisterService<MaintMobileResMgr>();
    RegisterService<HotUpdateMgr>();
}

}  // namespace ZQ
