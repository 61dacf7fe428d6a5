/*
 * Walks the bundle folders with their subfolders. One method notes the relative paths found in the
 * download folder; the other expands shipped bundles into that folder under the same relative
 * paths and leaves the set of names as it is.
 */
#include "game/core/assets/maint_mobile_res_mgr.h"

#include <filesystem>

#include "base/compress_helper.h"
#include "base/zq_logger.h"
#include "data/asset_bundle_config.h"

namespace ZQ {
namespace fs = std::filesystem;
namespace {

// The paths of all files below the folder, relative to it.
std::vector<std::string> FilesBelow(const fs::path& folder) {
    std::vector<std::string> files;
    // With the error code, a folder that is missing gives an empty list instead of an exception.
    std::error_code error;
    for (const auto& entry : fs::recursive_directory_iterator(folder, error))
        if (entry.is_regular_file(error)) files.push_back(entry.path().lexically_relative(folder).string());
    return files;
}

}  // namespace

void MaintMobileResMgr::HoldPersistResFileNames() {
    for (const std::string& path : FilesBelow(AssetBundleConfig::PERSISTENT_PATH())) AddToPersistResList(path);
}

void MaintMobileResMgr::DecompressStreamingToPersist() {
    for (const std::string& path : FilesBelow(AssetBundleConfig::ASSETBUNDLE_PATH())) {
        if (path.ends_with(".meta") || path.ends_with(".manifest")) continue;
        // The two are joined without a separator, so the folder must end with one.
        const std::string target = AssetBundleConfig::PERSISTENT_PATH() + path;
        ZQLogger::Log(LogModule::Debug, "decompress filePath is ", target);
        const bool isThere = CompressHelper::DecompressFileLZMA(AssetBundleConfig::ASSETBUNDLE_PATH() + path, target);
        ZQLogger::Log(LogModule::Debug, isThere ? "have " : "dont have ", target);
    }
}

}  // namespace ZQ
