#pragma once
#include <memory>
#include <string>

namespace engine {
struct SceneLoad;
}

namespace ZQ {

// The one place that changes the scene. Both loads answer whether the scene is there or on its way; after a failed one
// the former scene stays, and the same one may be asked for again.
class LevelLoadController {
public:
    static bool LoadLevel(const std::string& levelName);  // stands at the end of this frame
    static bool LoadLevelAsync(const std::string& levelName);
    static const std::string& curLevelName();
    static const std::shared_ptr<const engine::SceneLoad>& asyncOperation();  // none after a synchronous load
    static bool isLoading();                                                  // an asynchronous load is not done yet

    static bool loadFinish();  // whoever loaded the scene has also built what belongs there
    static void SetLoadFinish();

    static void Forget();  // the program ends: the next one starts without a level
};

}  // namespace ZQ
