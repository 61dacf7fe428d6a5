#pragma once
#include <memory>

#include "engine/camera.h"
#include "game/rewards/boxes/box_scene_mgr.h"

namespace engine {
class Animator;

}  // namespace engine

namespace ZQ {

// A box's model before its camera.
class BoxSceneContainer : public engine::Component {
public:
    engine::Ref<engine::Camera> renderCam;
    BoxSceneType sceneType = BoxSceneType::mainBox;  // of a resident one

    void Init(std::shared_ptr<Box> box);  // once the model stands below it
    void PlayAnimation(BoxAnimType type);
    const std::shared_ptr<Box>& box() const { return _box; }
    const std::shared_ptr<engine::Texture>& rendertexture() const { return _rendertexture; }

protected:
    void Created() override;

private:
    std::shared_ptr<engine::Texture> _rendertexture;
    std::shared_ptr<Box> _box;
    engine::Ref<engine::Animator> animator;

    BOOST_DESCRIBE_CLASS(BoxSceneContainer, (), (renderCam), (), ())
};

// On the model: its clip "unlock" ends with this call.
class BoxAnimCallback : public engine::Component {
public:
    void unlocked() {
        if (BoxSceneMgr::instance) BoxSceneMgr::instance->unlockAnimFinish = true;
    }

    BOOST_DESCRIBE_CLASS(BoxAnimCallback, (), (unlocked), (), ())
};

}  // namespace ZQ
