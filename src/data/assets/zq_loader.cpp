/*
 * Loads templates by path and makes nodes from them; a missing template gives null, or an empty
 * name for an atlas.
 */
#include "data/assets/zq_loader.h"

#include "core/base/files.h"
#include "core/base/text.h"
#include "engine/assets.h"

namespace ZQ {

std::shared_ptr<const engine::Node> ZQLoader::Load(const std::string& path) {
    return engine::LoadTemplate(BundleName(path, ".prefab"));
}

engine::Node* ZQLoader::Instantiate(const std::string& path, engine::Node* parent) {
    const auto original = Load(path);
    return original ? engine::Node::Copy(original.get(), parent) : nullptr;
}

std::string ZQLoader::LoadAtlas(const std::string& atlasName) {
    // The whole path is put in lower case: "Main_En" is looked up as
    // ".../multylanguage/main_en.prefab".
    const auto atlas = engine::LoadTemplate(ToLower("ABResource/Arts/UI/Atlas/MultyLanguage/" + atlasName + ".prefab"));
    return atlas ? atlas->name() : std::string();
}

}  // namespace ZQ
