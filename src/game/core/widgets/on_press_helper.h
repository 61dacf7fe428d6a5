#pragma once
#include "engine/geometry.h"

namespace ZQ {

// Where the info box of an icon that is held down belongs: beside it, towards the middle of the screen. Points are in
// the world.
struct OnPressHelper {
    static engine::Vec3 GetShowHelperInfoOffset(engine::Vec3 position);
    static engine::Vec3 GetShowSigninHelperInfoOffset(engine::Vec3 position);  // in the window of daily gifts
};

}  // namespace ZQ
