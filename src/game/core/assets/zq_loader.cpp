/*
 * Turns short names into bundle paths and passes them to the bundle loader, whose failures come
 * back as null, empty or false.
 */
#include "game/core/assets/zq_loader.h"

#include "base/log.h"
#include "data/asset_bundle_config.h"
#include "game/core/assets/assetbundle_loader.h"

namespace ZQ {

std::shared_ptr<const engine::Node> ZQLoader::Load(const std::string& path) {
    return AssetbundleLoader::LoadRes("prefabs/" + path + ".prefab");
}

engine::Node* ZQLoader::Instantiate(const std::string& path, engine::Node* parent) {
    // Held until the copy is made, so that the template cannot go away under it.
    const auto original = Load(path);
    return original ? engine::Node::Copy(original.get(), parent) : nullptr;
}

std::string ZQLoader::LoadAtlas(const std::string& atlasName) {
    const auto atlas = AssetbundleLoader::LoadRes("ABResource/Arts/UI/Atlas/MultyLanguage/" + atlasName + ".prefab");
    return atlas ? atlas->name() : std::string();
}

bool ZQLoader::LoadScene(const std::string& path, const std::string& variant) {
    // The parts are joined as they are: town with the variant _night asks for town_night in the
    // scene folder.
    if (AssetbundleLoader::LoadAssetBundle(AssetBundleConfig::SCENE_BUNDLE_FOLDER + path + variant)) return true;
    EngineLog("Load Scene Assetbundle failed! ", path);
    return false;
}

}  // namespace ZQ
