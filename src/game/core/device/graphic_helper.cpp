/*
 * Loads both character shaders into shared statics when the component starts; until then both are
 * null.
 */
#include "game/core/device/graphic_helper.h"

#include "base/files.h"
#include "engine/assets.h"

namespace ZQ {

void GraphicHelper::Started() {
    CHARACTER_SHADER = engine::LoadShader(BundleName("ZQShader/CharacterMatCap", ".shader"));
    CHARACTER_TRANSPARENT_SHADER = engine::LoadShader(BundleName("ZQShader/CharacterMatCap_Transparent", ".shader"));
}

}  // namespace ZQ
