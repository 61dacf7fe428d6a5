/*
 * Joins the parts named in a config into one mesh and hangs it on a figure. CombineMesh looks the
 * config up by name and has Combine build it on first use. Each figure then gets a renderer of its
 * own, with the shared mesh and material but with bones found in its own tree. GC drops only the
 * materials, and CombineMesh reads them again from the config.
 */
#include "game/core/device/mesh_combine_helper.h"

#include "base/files.h"
#include "base/json.h"
#include "base/log.h"
#include "engine/node.h"
#include "game/core/device/skin_mesh_config.h"

namespace ZQ {
namespace {

using engine::Node;

// A missing file gives nothing without a log entry; one that cannot be parsed gives nothing and is
// logged.
std::optional<SkinMeshConfig> LoadConfig(const std::string& configName) {
    const auto text = LoadText(configName, ".asset");
    if (!text) return std::nullopt;
    std::string error;
    auto config = FromJson<SkinMeshConfig>(*text, &error);
    if (!config) EngineLog(configName, ".asset: ", error);
    return config;
}

// Searches depth first, the root included. An inactive node hides all below it, and of several
// nodes with the same name the first in this order wins.
Node* FindActive(Node* root, std::string_view name) {
    if (!root->active()) return nullptr;
    if (root->name() == name) return root;
    for (Node* child : root->children())
        if (Node* found = FindActive(child, name)) return found;
    return nullptr;
}

}  // namespace

std::unique_ptr<MeshCombineHelper> MeshCombineHelper::instance;

MeshCombineHelper& MeshCombineHelper::Create() {
    instance = std::make_unique<MeshCombineHelper>();
    return *instance;
}

void MeshCombineHelper::Clear() { instance = nullptr; }

void MeshCombineHelper::CombineMesh(Node* root, const std::string& configName) {
    auto found = _characterMeshes.find(configName);
    if (found == _characterMeshes.end()) {
        const auto config = LoadConfig(configName);
        // A failure is not remembered, so the next figure with this name tries the file again.
        if (!config) return;
        found = _characterMeshes.emplace(configName, Combine(*config)).first;
    }
    SkinnedMeshData& data = found->second;
    // The entry outlives GC without its material. If the config cannot be read now, the material
    // stays null and the next call tries again.
    if (!data.mat)
        if (const auto config = LoadConfig(configName)) data.mat = config->mat;

    auto* renderer = root->Add<engine::SkinnedMeshRenderer>();
    renderer->mesh = data.mesh;
    renderer->material(data.mat);
    // A bone that this figure lacks keeps its place, or all shapes behind it would hang on the wrong ones.
    for (const std::string& bone : data.bone) renderer->bones.emplace_back(FindActive(root, bone));
}

MeshCombineHelper::SkinnedMeshData MeshCombineHelper::Combine(const SkinMeshConfig& config) {
    SkinnedMeshData data{std::make_shared<engine::Mesh>(), config.mat, {}};
    for (const SkinMeshData& part : config.skinConfig) {
        const int first = static_cast<int>(data.bone.size());
        if (part.mesh)
            for (engine::MeshShape shape : part.mesh->shapes) {
                // A shape counts bones within its part, while the joined list holds the names of
                // all parts in a row. After a part with 3 bones, bone 1 of the next part becomes
                // 4.
                shape.bone += first;
                data.mesh->shapes.push_back(std::move(shape));
            }
        // Names that occur in several parts are kept each time, because shapes find their bones by
        // position.
        data.bone.insert(data.bone.end(), part.boneNameList.begin(), part.boneNameList.end());
    }
    return data;
}

void MeshCombineHelper::GC() {
    // The entries themselves stay, so meshes need not be joined again.
    for (auto& [name, data] : _characterMeshes) data.mat = nullptr;
}

}  // namespace ZQ
