#pragma once
#include "base/files.h"

namespace ZQ {

// Where bundles lie, and the small local file that records which versions they have.
struct AssetBundleConfig {
    static constexpr const char* SCENE_BUNDLE_FOLDER = "scene/";

    static constexpr const char* VERSION_FILE_NAME = "version";  // key of the local file; its lines are "KEY,version"
    static constexpr const char* APP_VERSION_KEY = "APP_VERSION";
    static constexpr const char* RES_VERSION_KEY = "RES_VERSION";
    static constexpr const char* BUILD_AB_VERSION = "";  // of the resources that came with the program

    static std::string PERSISTENT_PATH() { return ZQ::PersistentPath() + "/"; }
    static std::string ASSETBUNDLE_PATH() { return ZQ::StreamingPath() + "/"; }
};

}  // namespace ZQ
