/*
 * Makes the scene's light and ground known through a shared instance, and gives the ground the
 * shader that shows shadows when the setting is on.
 */
#include "game/hud/level_light_info.h"

#include "base/files.h"
#include "engine/assets.h"
#include "game/hud/shadow_render_mgr.h"

namespace ZQ {

void LevelLightInfo::Created() {
    instance = this;
    const auto* renderer = ground ? ground->Get<engine::Renderer>() : nullptr;
    // With the setting off, or no renderer on the ground, the material keeps its own shader.
    if (renderer && ShadowRenderMgr::ShouldWork())
        renderer->material()->shader = engine::LoadShader(BundleName("ZQShader/Ground_Shadow", ".shader"));
}

}  // namespace ZQ
