/*
 * Swaps the sprite's atlas once, on creation: "Main" becomes "Main_En". A later change of
 * curLanguage does not reach the sprite.
 */
#include "game/core/ui/atlas_language_helper.h"

#include "data/ids_helper.h"
#include "engine/widget.h"
#include "game/core/assets/zq_loader.h"

namespace ZQ {

void AtlasLanguageHelper::Created() {
    engine::Sprite* sprite = node()->Get<engine::Sprite>();
    if (sprite && IDSHelper::curLanguage == Language::English)
        sprite->atlas(ZQLoader::LoadAtlas(sprite->atlas() + "_En"));
}

}  // namespace ZQ
