#pragma once
#include <memory>
#include <string>

namespace engine {
struct SceneLoad;
}

namespace ZQ {

// The one place that changes the scene. Both answer whether the scene is there or on its way.
class LevelLoadController {
public:
    static bool LoadLevel(const std::string& levelName);
    static bool LoadLevelAsync(const std::string& levelName);
    static const std::string& curLevelName();
    static const std::shared_ptr<const engine::SceneLoad>& asyncOperation();  // none after a synchronous load
    static bool loadFinish();
    static void SetLoadFinish();
    static void Forget();  // the program ends: the next one starts without a level
};

}  // namespace ZQ
