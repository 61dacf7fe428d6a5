#pragma once
// Assets by bundle name ("prefabs/prefab/ui/mainui/settingpanel.prefab"); which file that means says BundleFile(). The
// only cache of templates, pictures and sounds. A missing or broken asset gives none and one log line, never an error.

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object.h"

namespace engine {

class Node;
struct Shader;
struct SoundClip;

// The template of a layout: a node tree that never lives in a scene. Copy it with Node::Copy.
std::shared_ptr<const Node> LoadTemplate(const std::string& bundleName);
std::shared_ptr<const SoundClip> LoadSound(const std::string& bundleName);
std::shared_ptr<const Shader> LoadShader(const std::string& bundleName);

bool HasAsset(const std::string& bundleName);
void ForgetAsset(const std::string& bundleName);
void ForgetAllAssets();   // after an update; what is in use stays valid until it is released
int AssetsVersion();      // grows each time, for those who keep what they made of assets
void DropUnusedAssets();  // what nobody holds but the cache

// Texts in layouts that begin with "IDS_" go through this function before Created.
void SetTextLookup(std::function<std::string(const std::string& id)> lookup);
std::string ResolvedText(const std::string& text);

// What a layout may use beside its own file, as the loader and tools read it.
struct LayoutProblem {
    std::string file;
    int line;
    std::string text;
    bool unusable =
        false;  // a node that the game's code relies on is missing: the running game does without the layout
};

// Reads a layout file without the cache: for the viewer and for tests. Problems go to the list instead of the log; a
// described reference field that no node binds is one too, unless an attribute says that it may: name="none".
std::shared_ptr<Node> ReadLayout(const std::string& file, std::vector<LayoutProblem>& problems);

}  // namespace engine
