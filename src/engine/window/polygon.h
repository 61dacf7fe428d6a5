#pragma once
#include <array>
#include <glm/geometric.hpp>

#include "engine/geometry.h"

namespace engine {

// A corner of what is drawn: first in the space of its rectangle, then in clip space.
struct Corner {
    Vec4 at;
    Vec2 texture;
    float fade = 1;
};

// A convex shape; cutting a rectangle along a few lines never gives more corners than this.
struct Polygon {
    int count = 0;
    std::array<Corner, 16> corners;

    void Add(const Corner& corner) {
        if (count < static_cast<int>(corners.size())) corners[count++] = corner;
    }

    // What lies on that side of a plane on which at · side >= 0.
    Polygon Cut(Vec4 side) const {
        Polygon rest;
        for (int i = 0; i < count; ++i) {
            const Corner &from = corners[i], &to = corners[(i + 1) % count];
            const float a = glm::dot(from.at, side), b = glm::dot(to.at, side);
            if (a >= 0) rest.Add(from);
            if ((a >= 0) == (b >= 0)) continue;
            // Not glm::mix: what is equal at both ends must stay exactly so, or no upright rectangle is left.
            const float part = a / (a - b);
            rest.Add({from.at + (to.at - from.at) * part, from.texture + (to.texture - from.texture) * part,
                      from.fade + (to.fade - from.fade) * part});
        }
        return rest;
    }
};

}  // namespace engine
