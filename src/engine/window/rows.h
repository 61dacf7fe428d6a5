#pragma once
// Software OpenGL draws upright rectangles several times faster than anything else, and one leaning picture slows down
// all around it. But under a camera that only looks down, each line of the screen crosses a picture at one distance. So
// whatever leans or lies on the ground can be drawn as a pile of low, upright rectangles.

#include "engine/window/polygon.h"

namespace engine {

class Batch;
struct Paint;

struct Rows {
    // The rectangles reach beyond a slanting edge by up to so many pixels of the texture, which must be empty.
    static constexpr int margin = 8;

    Vec2 target, texture;  // sizes in pixels
    Vec2 low, high;        // what may be drawn on, in pixels of the target

    static bool Suit(const Matrix& place);  // what it takes from the plane z = 0 to clip space
    void Draw(const Polygon& rectangle, const Paint& paint, Batch& batch) const;  // its four corners in clip space
};

}  // namespace engine
