#pragma once
#include <algorithm>
#include <array>
#include <cmath>
#include <glm/common.hpp>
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
            const float part = a / (a - b);
            rest.Add({glm::mix(from.at, to.at, part), glm::mix(from.texture, to.texture, part),
                      glm::mix(from.fade, to.fade, part)});
        }
        return rest;
    }

    bool IsUpright() const {
        for (int i = 0; i < count; ++i) {
            const Vec4 &from = corners[i].at, &to = corners[(i + 1) % count].at;
            if (from.w != to.w || (from.x != to.x && from.y != to.y)) return false;
        }
        return true;
    }
    float ShareOfTarget() const {  // once it lies within it
        float twice = 0;
        for (int i = 0; i < count; ++i) {
            const Vec4 &from = corners[i].at, &to = corners[(i + 1) % count].at;
            twice += (from.x * to.y - from.y * to.x) / (from.w * to.w);
        }
        return std::abs(twice) / 8;
    }
    bool Fades() const {
        return std::any_of(corners.begin(), corners.begin() + count, [](const Corner& c) { return c.fade < 1; });
    }

    // Cutting leaves sides upright but for the last digit.
    void Align() {
        for (int i = 0; i < count; ++i) {
            const Corner& from = corners[i];
            Corner& to = corners[(i + 1) % count];
            for (const int axis : {0, 1}) {
                if (std::abs(to.at[axis] - from.at[axis]) < 1e-5f) to.at[axis] = from.at[axis];
                if (std::abs(to.texture[axis] - from.texture[axis]) < 1e-6f) to.texture[axis] = from.texture[axis];
            }
        }
    }
};

}  // namespace engine
