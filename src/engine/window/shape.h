#pragma once
#include <string_view>
#include <vector>

#include "engine/window/stencil.h"

namespace engine {

// A shape that the lines of a sprite file name: its outlines about (0, 0), y up, within `size`.
struct Shape {
    std::string_view name;
    int points;  // unless the layer gives another number: of a star, of rays
    std::vector<Outline> (*outlines)(Vec2 size, int points);
};

const Shape* FindShape(std::string_view name);

}  // namespace engine
