/*
 * Loads scenes by name, at once or asynchronously, and keeps one shared record of the current
 * scene's name, its operation and whether its content is built. Both loads go through ZQLoader
 * first and the engine second, and store the new name only when both succeed.
 */
#include "game/app/level_load_controller.h"

#include "data/new_asset_bundle_load.h"
#include "engine/scene.h"
#include "game/core/assets/zq_loader.h"

namespace ZQ {
namespace {

struct Level {
    std::string name;
    std::shared_ptr<const engine::SceneLoad> operation;
    bool finished = false;
};
Level& Current() {
    static Level level;
    return level;
}

// Drops the operation so that isLoading answers false, but keeps the former name, so a retry of
// the failed scene is not mistaken for one already loaded.
bool Fail() {
    Current().operation = nullptr;
    return false;
}

}  // namespace

bool LevelLoadController::LoadLevel(const std::string& levelName) {
    Level& level = Current();
    // Asking for the current scene again succeeds without loading anything, and its operation and
    // finished flag stay as they are.
    if (level.name == levelName) return true;
    if (!ZQLoader::LoadScene(levelName, ".scene") || !engine::LoadScene(levelName)) return Fail();
    level.name = levelName;
    level.operation = nullptr;
    NewAssetBundleLoad::ManageLoadedAssetBundle();
    return true;
}

bool LevelLoadController::LoadLevelAsync(const std::string& levelName) {
    Level& level = Current();
    if (level.name == levelName) return true;
    if (!ZQLoader::LoadScene(levelName, ".scene")) return Fail();
    const auto operation = engine::LoadSceneAsync(levelName);
    if (!operation) return Fail();
    // Replacing the whole record also sets `finished` back to false for the new scene.
    level = {levelName, operation};
    NewAssetBundleLoad::ManageLoadedAssetBundle();
    return true;
}

const std::string& LevelLoadController::curLevelName() { return Current().name; }
const std::shared_ptr<const engine::SceneLoad>& LevelLoadController::asyncOperation() { return Current().operation; }
bool LevelLoadController::isLoading() { return Current().operation && !Current().operation->done; }
bool LevelLoadController::loadFinish() { return Current().finished; }
void LevelLoadController::SetLoadFinish() { Current().finished = true; }
void LevelLoadController::Forget() { Current() = {}; }

}  // namespace ZQ
