#pragma once
#include <memory>
#include <string>

#include "engine/assets.h"
#include "engine/node.h"

namespace ZQ {

// Whatever the game loads by path. A missing asset gives none and one log line.
class ZQLoader {
public:
    static std::shared_ptr<const engine::Node> Load(const std::string& path);  // a template
    static engine::Node* Instantiate(const std::string& path, engine::Node* parent = nullptr);
    static std::string LoadAtlas(const std::string& atlasName);  // its name, or empty
    // Whether the scene's file is there; the scene itself is loaded by name.
    static bool LoadScene(const std::string& path, const std::string& variant);
    static void GC() { engine::DropUnusedAssets(); }  // what nobody uses any more
    static void DestroyGameObject(engine::Node* node) { engine::Node::Destroy(node); }
};

}  // namespace ZQ
