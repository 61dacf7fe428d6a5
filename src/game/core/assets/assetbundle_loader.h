#pragma once
#include <memory>
#include <string>

#include "engine/node.h"

namespace ZQ {

// Loads bundles, each after all that it needs; the manifest "StreamingAssets" says what that is. The engine keeps what
// is loaded.
class AssetbundleLoader {
public:
    // The template in a bundle, or none.
    static std::shared_ptr<const engine::Node> LoadRes(const std::string& path);
    static bool LoadAssetBundle(const std::string& path);    // alone; false when there is no such bundle
    static void UnloadAssetbundle(const std::string& path);  // the next load reads its file again
    static void ForgetAll();  // an update has brought new files: the next loads read them
};

}  // namespace ZQ
