/*
 * Follows the game's own guide: it finds the topmost request on the screen and answers it with a
 * tap or a drag. Both functions look for the request anew at each call. Nothing is remembered
 * between calls but the number in the picture's name.
 */
#include "hand/finger.h"

#include "base/text.h"
#include "engine/camera.h"
#include "engine/node.h"
#include "hand/hand.h"

namespace ZQ::Hand {
namespace {

engine::Vec2 PointOf(const Path& path) { return engine::Camera::UI()->WorldToScreen(Find(path)->position()); }

void DragBetween(engine::Vec2 from, engine::Vec2 to) {
    PressAt(from);
    MoveTo(to);
    Release();
}

constexpr const char* skillFinger = "FingerSkill";
constexpr const char* viewFinger = "GuidePanel/DragView";
// What asks for something, the topmost first.
constexpr const char* requests[] = {"GuidePanel/nextPage", "GuidePanel/windowGo/bgBtn",
                                    "KingDisplay/close",   "GuidePanel/fingerContent",
                                    skillFinger,           viewFinger};

const char* Request() {
    for (const char* request : requests)
        if (Find(request)) return request;
    return nullptr;
}

}  // namespace

bool IsAskedByGuide() { return Request() != nullptr; }

bool DoAsShown() {
    const char* request = Request();
    if (!request) return false;
    Wait(1);  // it is read, and so seen by the eye and in the pictures
    // The request can go away during the wait, and that counts as done.
    if (!Find(request)) return true;
    static int count = 100;
    Picture(Str("guide_", ++count));

    const engine::Vec2 point = PointOf(request);
    // Comparing pointers is enough here, because the table holds these very constants.
    if (request == skillFinger)
        DragBetween(point, PointOf("FingerSkill/aim"));
    else if (request == viewFinger)
        DragBetween(point + At(380, 0), point - At(100, 0));
    else
        TapAt(point);
    return true;
}

}  // namespace ZQ::Hand
