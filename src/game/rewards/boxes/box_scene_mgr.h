#pragma once
#include <memory>
#include <vector>

#include "engine/object.h"

namespace engine {
class Texture;
}

namespace ZQ {

class Box;
class BoxSceneContainer;

enum class BoxAnimType { idle, spawn, stand, unlock, retract, none };
BOOST_DESCRIBE_ENUM(BoxAnimType, idle, spawn, stand, unlock, retract, none)
enum class BoxSceneType { mainBox, shopBox };

// Boxes that move: each stands before a camera of its own, whose square picture a TextureWidget shows. A box without
// a row or a model gives no picture.
class BoxSceneMgr {
public:
    static inline std::unique_ptr<BoxSceneMgr> instance;  // as long as the program

    // For slots and shop cells: it stays until it is destroyed. Asked again for the same box, it plays another clip.
    std::shared_ptr<engine::Texture> CreateResidentBoxScene(const std::shared_ptr<Box>& box, BoxAnimType type,
                                                            BoxSceneType boxSceneType);
    void DestroyResidentBoxScene(const std::shared_ptr<Box>& box, BoxSceneType type);
    // For windows, which call DestroyTempBoxScene once when they close.
    std::shared_ptr<engine::Texture> CreateTemporaryBoxScene(const std::shared_ptr<Box>& box, BoxAnimType type);
    void DestroyTempBoxScene();          // the oldest
    void PlayTemporaryBoxRetractAnim();  // the oldest

    void OpenMainBoxCameras() { SwitchCameras(BoxSceneType::mainBox, true); }
    void CloseMainBoxCameras() { SwitchCameras(BoxSceneType::mainBox, false); }
    void OpenShopBoxCameras() { SwitchCameras(BoxSceneType::shopBox, true); }
    void CloseShopBoxCameras() { SwitchCameras(BoxSceneType::shopBox, false); }
    void Clear();  // forgets all; they end with their scene

    bool unlockAnimFinish = false;  // a box has sprung open; the opening window resets it

private:
    using Scenes = std::vector<engine::Ref<BoxSceneContainer>>;
    BoxSceneContainer* PlayOrBuild(Scenes& scenes, const std::shared_ptr<Box>& box, BoxAnimType type);
    void ForgetDestroyed();
    void Reposition();
    void SwitchCameras(BoxSceneType type, bool on);

    Scenes _residentBoxScene, _tempBoxScene;  // oldest first
};

}  // namespace ZQ
