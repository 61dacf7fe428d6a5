#include "game/core/widgets/battle_pressed_btns.h"

#include "engine/clock.h"
#include "engine/pointer.h"

namespace ZQ {

void BattlePressedBtns::Pressed(bool down) {
    _pressed = down;
    if (down) return void(pressedTime = engine::Time().realNow);
    callback = false;
    Tell(false);
}

void BattlePressedBtns::Frame() {
    if (!_pressed || callback || engine::Time().realNow - pressedTime <= activeTime) return;
    callback = true;
    Tell(true);
}

// The finger's release no longer reaches a hidden button, and the info box would stay open.
void BattlePressedBtns::Disabled() {
    if (_pressed) Pressed(false);
}

void BattlePressedBtns::Tell(bool held) {
    const auto told = OnBtnPress;  // a copy, since it may destroy the button
    if (told && held) engine::ThePointer().OnlyReads();
    if (told) told(this, held);
}

}  // namespace ZQ
