#pragma once
#include <memory>

#include "engine/camera.h"
#include "engine/render.h"
#include "game/hud/level_light_info.h"

namespace ZQ {

// Draws the figures as the light sees them, for the ground to show as their shadows. The setting counts as it was when
// the scene began.
class ShadowRenderMgr : public engine::Component {
public:
    static bool ShouldWork();
    void SetShadowLOD(ShadowLOD level);

protected:
    void Enabled() override { SwitchKeywords(true); }
    void Started() override;
    void LateFrame() override;
    void Disabled() override { SwitchKeywords(false); }
    void Destroyed() override;

private:
    static void SwitchKeywords(bool on);
    void CreateCamera();
    void FollowView();

    std::shared_ptr<const engine::Shader> _shadowShader;
    float _shadowStrength = 0.7f;
    float aspect = 1.75f;
    engine::Vec3 bias{0};  // of the camera's place

    engine::Ref<engine::Camera> _shadowCamera;
    engine::Ref<engine::Node> _dLightTransform;
    std::shared_ptr<engine::Texture> rtDepth;
    engine::Vec3 _targetPos{0};  // on the ground, in the middle of the screen

    BOOST_DESCRIBE_CLASS(ShadowRenderMgr, (), (), (), (_shadowShader, _shadowStrength, aspect, bias))
};

}  // namespace ZQ
