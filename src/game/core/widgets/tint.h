#pragma once
#include "engine/collider.h"
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

// Tints a picture black, which shows it in grey, or white, which shows its own colours.
inline void SetGrey(engine::Sprite* sprite, bool grey) {
    if (sprite) sprite->colour(grey ? Colour{0, 0, 0} : Colour{});
}
// The same with a button's picture. The button goes on answering.
inline void SetGrey(engine::Button* button, bool grey) { SetGrey(button->node()->Get<engine::Sprite>(), grey); }
// Grey and deaf to touches, or neither.
inline void SetTouchable(engine::Button* button, bool touchable) {
    SetGrey(button, !touchable);
    button->node()->Get<engine::BoxCollider>()->enabled(touchable);
}

}  // namespace ZQ
