/*
 * Switches a sprite to the atlas with "_En" added to its name when the language is English;
 * otherwise the layout's atlas stays.
 */
#include "core/ui/atlas_language_helper.h"

#include "core/base/ids_helper.h"
#include "data/assets/zq_loader.h"
#include "engine/widget.h"

namespace ZQ {

void AtlasLanguageHelper::Created() {
    engine::Sprite* sprite = node()->Get<engine::Sprite>();
    if (sprite && IDSHelper::curLanguage == Language::English)
        sprite->atlas(ZQLoader::LoadAtlas(sprite->atlas() + "_En"));
}

}  // namespace ZQ
