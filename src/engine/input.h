#pragma once
// Fingers and keys. The mouse is one finger. Points are pixels from the lower left of the screen.

#include <string>
#include <string_view>

#include "engine/geometry.h"
#include "engine/object.h"

namespace engine {

class Node;
class Camera;
class Component;

struct Touch {
    enum class Phase { Began, Moving, Resting, Ended };
    int finger = 0;
    Phase phase = Phase::Began;
    Vec2 position{0};
    Vec2 moved{0};     // since the last frame
    double since = 0;  // when it went down, in the clock's real time
};

namespace Input {

constexpr float tapReach = 10;  // pixels; who moves further does not tap

int touchCount();
Touch touch(int index);
bool wentDown();  // in this frame
bool wentUp();
Vec2 position();  // of the first finger, or where it was last
bool backKey();   // went down in this frame
float wheel();
Vec3 acceleration();
// A key of a desktop, by name: "P", "Space", "Right". Not while a text is edited, and never on a phone.
bool wentDown(std::string_view key);

// What back ends and tests report; the next frame's step 3 takes it. However long the frames last, a finger is seen
// going down in one, moving in the next and going up in a third; a touch that has waited longer than a second is
// dropped.
void Press(Vec2 at, int finger = 0);
void Move(Vec2 to, int finger = 0);  // of a mouse also while no button is down
void Release(int finger = 0);
void BackKey();
void KeyDown(std::string_view name);
void Wheel(float steps);
void Type(std::string_view text);  // into the input field being edited
enum class Key { Backspace, Delete, Left, Right, Home, End, Enter, Tab };
void Press(Key key);

}  // namespace Input

// The nearest box along a ray from the camera through a screen point. Widgets are hit by the UI camera, topmost first.
struct Hit {
    Ref<Node> node;
    Vec3 point{0};
    explicit operator bool() const { return static_cast<bool>(node); }
};
Hit Raycast(const Camera* camera, Vec2 screenPoint, unsigned layerMask, float length = 1000);
Node* WidgetAt(Vec2 screenPoint);  // the topmost widget with a collider that is on

}  // namespace engine
