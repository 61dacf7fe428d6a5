#pragma once
#include <memory>
#include <string>

namespace engine {

// Scenes are layouts named "scene/NAME.scene". A switch takes effect at the end of the running frame; top nodes then
// die in order of creation, kept ones stay, and the time scale becomes 1.

// False when there is no such scene: the old one stays.
bool LoadScene(const std::string& name);

struct SceneLoad {
    float progress = 0;  // 0 to 1 over several frames
    bool done = false;   // the new scene's Created hooks have run
};
// None when there is no such scene.
std::shared_ptr<const SceneLoad> LoadSceneAsync(const std::string& name);

const std::string& CurrentScene();

}  // namespace engine
