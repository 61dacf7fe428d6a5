/*
 * Works out the corner points of the simple shapes that pictures are built from, and finds such a
 * shape by its name. FindShape searches a fixed table that pairs each name with a function, and
 * calling that function with a size gives outlines about the middle. All but the rays are laid out
 * in a square from -1 to 1 and pass through Stretched, so they follow the proportions of the size.
 * No function keeps any state.
 */
#include "engine/window/shape.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>

namespace engine {
namespace {

// Drawn in a square from -1 to 1.
std::vector<Outline> Stretched(Outline outline, Vec2 size) {
    // Half the size, as the square is 2 wide: for 200x72 the corner (1, 1) comes to (100, 36).
    for (Vec2& point : outline) point *= size / 2.0f;
    return {std::move(outline)};
}

// 0 is (0, 1), the top, and 0.25 is (1, 0), the right.
Vec2 Around(float turns) {  // clockwise from the top
    return {std::sin(turns * glm::two_pi<float>()), std::cos(turns * glm::two_pi<float>())};
}

// Adds a quadratic Bézier curve as 16 straight steps. It begins at the last point of the outline,
// which therefore must not be empty.
void Curve(Outline& outline, Vec2 control, Vec2 end) {
    // A copy, since push_back may move the points that a reference would look at.
    const Vec2 start = outline.back();
    for (int i = 1; i <= 16; ++i) {
        const float t = i / 16.0f;
        outline.push_back((1 - t) * (1 - t) * start + 2 * t * (1 - t) * control + t * t * end);
    }
}

std::vector<Outline> Spikes(Vec2 size, int points, float inner) {
    Outline outline;
    // Tips at even i, inner corners at odd i. With 5 points, i = 1 lies at 0.1 turns, halfway
    // between the tips at 0 and 0.2.
    for (int i = 0; i < 2 * points; ++i) outline.push_back(Around(0.5f * i / points) * (i % 2 ? inner : 1));
    return Stretched(outline, size);
}

std::vector<Outline> Box(Vec2 size, int) { return Stretched({{-1, -1}, {-1, 1}, {1, 1}, {1, -1}}, size); }

std::vector<Outline> Circle(Vec2 size, int) {
    Outline outline;
    // Corners grow with the root of the longer side: 100 gives 40, up to 16 gives 16, from 1600 on
    // it is 160.
    const int points = std::clamp(static_cast<int>(4 * std::sqrt(std::max(size.x, size.y))), 16, 160);
    for (int i = 0; i < points; ++i) outline.push_back(Around(static_cast<float>(i) / points));
    return Stretched(outline, size);
}

std::vector<Outline> Shield(Vec2 size, int) {
    Outline outline{{0, 1}};
    Curve(outline, {0.5f, 0.78f}, {1, 0.8f});
    Curve(outline, {1.06f, -0.5f}, {0, -1});
    Curve(outline, {-1.06f, -0.5f}, {-1, 0.8f});
    Curve(outline, {-0.5f, 0.78f}, {0, 1});
    // The last curve came back to (0, 1), where the outline began, so the double point goes.
    outline.pop_back();
    return Stretched(outline, size);
}

std::vector<Outline> Star(Vec2 size, int points) { return Spikes(size, points, 0.48f); }
std::vector<Outline> Burst(Vec2 size, int points) { return Spikes(size, points, 0.84f); }

// Each ray is a triangle of its own, half as broad as its share of the circle: of 12 rays the
// first spans -7.5 to 7.5 degrees and the next begins at 22.5.
std::vector<Outline> Rays(Vec2 size, int points) {
    std::vector<Outline> rays;
    for (int i = 0; i < points; ++i)
        rays.push_back(
            {{0, 0}, Around((i - 0.25f) / points) * size / 2.0f, Around((i + 0.25f) / points) * size / 2.0f});
    return rays;
}

// Hangs down and ends in two tails.
std::vector<Outline> Banner(Vec2 size, int) {
    // In half heights, so that the depth is a quarter of the width: 40x100 gives 0.2, or 10 of 50.
    // It stops at the middle.
    const float notch = std::min(1.0f, size.x / size.y * 0.5f);
    return Stretched({{-1, 1}, {1, 1}, {1, -1}, {0, -1 + notch}, {-1, -1}}, size);
}

// Lies across; a notch at either end.
std::vector<Outline> Ribbon(Vec2 size, int) {
    // In half widths, 0.35 of the height deep: 200x40 gives 0.14, or 14. The bound keeps the two
    // notches apart on a short ribbon.
    const float notch = std::min(0.5f, size.y / size.x * 0.7f);
    return Stretched({{-1, 1}, {1, 1}, {1 - notch, 0}, {1, -1}, {-1, -1}, {-1 + notch, 0}}, size);
}

std::vector<Outline> Arrow(Vec2 size, int) {
    return Stretched({{-1, 0.42f}, {0, 0.42f}, {0, 1}, {1, 0}, {0, -1}, {0, -0.42f}, {-1, -0.42f}}, size);
}

std::vector<Outline> Triangle(Vec2 size, int) { return Stretched({{0, 1}, {1, -1}, {-1, -1}}, size); }
std::vector<Outline> Diamond(Vec2 size, int) { return Stretched({{0, 1}, {1, 0}, {0, -1}, {-1, 0}}, size); }
std::vector<Outline> Hexagon(Vec2 size, int) {
    return Stretched({{-0.5f, 1}, {0.5f, 1}, {1, 0}, {0.5f, -1}, {-0.5f, -1}, {-1, 0}}, size);
}

std::vector<Outline> Heart(Vec2 size, int) {
    Outline outline{{0, 0.62f}};
    Curve(outline, {0.22f, 1.05f}, {0.58f, 1});
    Curve(outline, {1.05f, 0.92f}, {1, 0.35f});
    Curve(outline, {0.9f, -0.3f}, {0, -1});
    Curve(outline, {-0.9f, -0.3f}, {-1, 0.35f});
    Curve(outline, {-1.05f, 0.92f}, {-0.58f, 1});
    Curve(outline, {-0.22f, 1.05f}, {0, 0.62f});
    outline.pop_back();
    return Stretched(outline, size);
}

constexpr float bar = 0.3f;  // half as broad as the bars of a plus

std::vector<Outline> Plus(Vec2 size, int) {
    return Stretched({{-bar, 1},
                      {bar, 1},
                      {bar, bar},
                      {1, bar},
                      {1, -bar},
                      {bar, -bar},
                      {bar, -1},
                      {-bar, -1},
                      {-bar, -bar},
                      {-1, -bar},
                      {-1, bar},
                      {-bar, bar}},
                     size);
}

std::vector<Outline> Cross(Vec2 size, int) {
    const float b = 0.38f;
    return Stretched({{-1, 1 - b},
                      {-1 + b, 1},
                      {0, b},
                      {1 - b, 1},
                      {1, 1 - b},
                      {b, 0},
                      {1, -1 + b},
                      {1 - b, -1},
                      {0, -b},
                      {-1 + b, -1},
                      {-1, -1 + b},
                      {-b, 0}},
                     size);
}

std::vector<Outline> Check(Vec2 size, int) {
    return Stretched({{-1, 0}, {-0.68f, 0.36f}, {-0.28f, -0.08f}, {0.66f, 0.9f}, {1, 0.54f}, {-0.28f, -0.84f}}, size);
}

// Names must differ, as the first match is taken. The number is 0 where the function ignores it.
constexpr Shape shapes[] = {
    {"box", 0, Box},      {"circle", 0, Circle},     {"shield", 0, Shield},   {"star", 5, Star},
    {"burst", 16, Burst}, {"rays", 12, Rays},        {"banner", 0, Banner},   {"ribbon", 0, Ribbon},
    {"arrow", 0, Arrow},  {"triangle", 0, Triangle}, {"diamond", 0, Diamond}, {"hexagon", 0, Hexagon},
    {"heart", 0, Heart},  {"plus", 0, Plus},         {"cross", 0, Cross},     {"check", 0, Check}};

}  // namespace

// Case counts. The pointer leads into the table, so it stays valid and one name gives equal
// pointers, which Picture::IsOpaque relies on.
const Shape* FindShape(std::string_view name) {
    const auto at = std::ranges::find(shapes, name, &Shape::name);
    return at == std::end(shapes) ? nullptr : &*at;
}

}  // namespace engine
