/*
 * Compares the level of the card in the card window with its own and switches all its nodes
 * together.
 */
#include "game/core/widgets/level_sprite_switch.h"

#include "game/cards/card_ui_controller.h"
#include "game/cards/hero/card_info_panel.h"

namespace ZQ {

void LevelSpriteSwitch::Refresh() {
    const auto cards = CardUIController::instance;
    const CardInfoPanel* window = cards ? cards->cardInfoUI() : nullptr;
    // Without a window or a server card the nodes stay as they were.
    if (!window || !window->talentTag || !window->talentTag->serverCard()) return;
    const bool shown = window->talentTag->serverCard()->level() >= level;
    for (const auto& sprite : sprites)
        if (sprite) sprite->active(shown);
}

}  // namespace ZQ
