#pragma once

namespace engine {
class Component;
}

namespace ZQ {

// The clock of a battle on this device is a flag that several want stopped: a running step of the tutorial, a window
// that stops the battle, a lost connection. It goes on only when none of them is left.
class BattlePause {
public:
    static void Hold(engine::Component* holder);  // until it is released; one that was destroyed no longer counts
    static void Release(engine::Component* holder);
    static void ResumeIfFree();
};

}  // namespace ZQ
