/*
 * At the start it finds the panel above and the model's material, then writes the panel's visible
 * area into that material in viewport coordinates of the UI camera. It does so again whenever the
 * panel tells that its clip moved.
 */
#include "game/core/widgets/model_clip.h"

#include "engine/camera.h"

namespace ZQ {

using engine::Vec2;
using engine::Vec3;

void ModelClip::Started() {
    m_panel = node()->Above<engine::Panel>();
    const auto* renderer = node()->Get<engine::Renderer>();
    if (!m_panel || !renderer) return;
    m_material = renderer->material();
    UpdateClip(m_panel);
    m_panel->clipMoved.Add(this, &ModelClip::OnClipMoved);
}

void ModelClip::UpdateClip(const engine::Panel* panel) {
    const engine::Camera* camera = engine::Camera::UI();
    // A panel that does not clip leaves the material's values untouched.
    if (!panel || !panel->clips() || !camera || !m_material) return;
    const engine::Rect shown = panel->shown();
    const Vec2 softness = panel->softness();
    // A width of 400 with a soft edge of 20 gives 20; without a soft edge the fixed 1000 avoids a
    // division by zero.
    const float sharpnessX = softness.x > 0 ? shown.width / softness.x : 1000;
    const float sharpnessY = softness.y > 0 ? shown.height / softness.y : 1000;
    const auto viewport = [&](float x, float y) {
        return Vec2(camera->WorldToViewport(panel->node()->ToWorld({x, y, 0})));
    };
    // Two opposite corners are enough while the panel is not turned in the camera's view: 0.2 and
    // 0.6 give a size of 0.4 and a centre of 0.4.
    const Vec2 low = viewport(shown.x, shown.y), high = viewport(shown.x + shown.width, shown.y + shown.height);
    const Vec2 centre = (low + high) / 2.0f;
    m_material->Set("_PanelSizeX", high.x - low.x);
    m_material->Set("_PanelSizeY", high.y - low.y);
    m_material->Set("_PanelCenterAndSharpness", engine::Vec4(centre, sharpnessX, sharpnessY));
}

}  // namespace ZQ
