#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/render.h"

namespace ZQ {

struct SkinMeshConfig;

// Makes one mesh of the parts that a figure wears. All figures that wear the same share it.
class MeshCombineHelper {
public:
    static std::unique_ptr<MeshCombineHelper> instance;
    static MeshCombineHelper& Create();  // a new one in place of the old
    static void Clear();                 // then there is none

    // configName: for example "CharacterSkinConfig/Guard". Without such a file the figure keeps its own picture.
    void CombineMesh(engine::Node* root, const std::string& configName);
    void GC();  // drops the materials, which are read again when they are needed

private:
    struct SkinnedMeshData {
        std::shared_ptr<engine::Mesh> mesh;
        std::shared_ptr<engine::Material> mat;
        std::vector<std::string> bone;
    };
    static SkinnedMeshData Combine(const SkinMeshConfig& config);

    std::map<std::string, SkinnedMeshData, std::less<>> _characterMeshes;
};

}  // namespace ZQ
