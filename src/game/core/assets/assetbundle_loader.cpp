/*
 * Loads templates together with the bundles they need. LoadRes reads the manifest on first use,
 * opens each needed bundle and then loads the template itself; the set of opened bundles spares a
 * second check.
 */
#include "game/core/assets/assetbundle_loader.h"

#include <map>
#include <set>
#include <vector>

#include "base/files.h"
#include "base/text.h"
#include "engine/assets.h"

namespace ZQ {
namespace {

// By bundle: all that it needs, in loading order. A bundle without an entry needs nothing.
using Manifest = std::map<std::string, std::vector<std::string>, std::less<>>;

struct Bundles {
    std::unique_ptr<const Manifest> manifest;
    std::set<std::string, std::less<>> opened;
};
Bundles& TheBundles() {
    static Bundles bundles;
    return bundles;
}

void LoadManifest() {
    const auto text = ReadWholeFile(BundleFile("StreamingAssets"));
    // Without the file the manifest stays null: LoadRes then loads the template alone, and the
    // next call tries the file again.
    if (!text) return;
    auto manifest = std::make_unique<Manifest>();
    for (const std::string_view line : Split(*text, "\n")) {
        const auto names = Split(line, ",");
        // The first name on a line is the bundle and the rest are its needs, in order: "a,b,c"
        // means that b and then c are opened before a. A later line for the same bundle replaces
        // the earlier one.
        if (!names.empty()) (*manifest)[std::string(names[0])] = {names.begin() + 1, names.end()};
    }
    TheBundles().manifest = std::move(manifest);
}

}  // namespace

std::shared_ptr<const engine::Node> AssetbundleLoader::LoadRes(const std::string& path) {
    const std::string bundle = ToLower(path);
    // A reference, so that it sees the manifest which LoadManifest puts in place on the next line.
    const auto& manifest = TheBundles().manifest;
    if (!manifest) LoadManifest();
    if (manifest)
        if (const auto needs = manifest->find(bundle); needs != manifest->end())
            for (const std::string& needed : needs->second) LoadAssetBundle(needed);
    return engine::LoadTemplate(bundle);
}

bool AssetbundleLoader::LoadAssetBundle(const std::string& path) {
    std::set<std::string, std::less<>>& opened = TheBundles().opened;
    if (opened.contains(path)) return true;
    const bool isThere = path.ends_with(".prefab") ? engine::LoadTemplate(path) != nullptr : engine::HasAsset(path);
    // Only what was found is remembered, so a missing bundle is looked for again at the next call.
    if (isThere) opened.insert(path);
    return isThere;
}

void AssetbundleLoader::UnloadAssetbundle(const std::string& path) {
    // Removed from the set as well, or LoadAssetBundle would still report it as open. The bundles
    // it needed stay.
    TheBundles().opened.erase(path);
    engine::ForgetAsset(path);
}

void AssetbundleLoader::ForgetAll() {
    // The manifest goes too, so the next LoadRes reads it anew.
    TheBundles() = {};
    engine::ForgetAllAssets();
}

}  // namespace ZQ
