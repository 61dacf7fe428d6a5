#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/render.h"

namespace ZQ {

// A part of a figure: its shapes, each on one of the named bones.
struct SkinMeshData {
    std::shared_ptr<engine::Mesh> mesh;
    std::string rootBoneName;
    std::vector<std::string> boneNameList;
};
BOOST_DESCRIBE_STRUCT(SkinMeshData, (), (mesh, rootBoneName, boneNameList))

// What a figure wears: a file in CharacterSkinConfig/, named by the card's AvatorConfig.
struct SkinMeshConfig {
    std::shared_ptr<engine::Material> mat;
    std::vector<SkinMeshData> skinConfig;
};
BOOST_DESCRIBE_STRUCT(SkinMeshConfig, (), (mat, skinConfig))

}  // namespace ZQ
