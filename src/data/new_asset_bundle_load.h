#pragma once
#include <string_view>

namespace ZQ {

// Where callers say that they are done with a bundle. Every asset is a file of its own and the loader keeps what it
// read, so nothing is counted or released.
struct NewAssetBundleLoad {
    static void UnLoadAllAB() {}
    static void ManageLoadedAssetBundle() {}
    static void ReleaseLoadedAssetBundle(std::string_view) {}
};

}  // namespace ZQ
