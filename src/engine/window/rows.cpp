#include "engine/window/rows.h"

#include <glm/matrix.hpp>
#include <limits>
#include <span>

#include "engine/window/batch.h"

namespace engine {
namespace {

// From a pixel of the target to the texture, with the perspective's divisor as z.
glm::mat3 TextureByPixel(const Polygon& rectangle, Vec2 target) {
    glm::mat3 onTarget, inTexture;
    for (int i = 0; i < 3; ++i) {
        const Corner& corner = rectangle.corners[i];
        onTarget[i] = Vec3((Vec2(corner.at) + corner.at.w) / 2.0f * target, corner.at.w);
        inTexture[i] = Vec3(corner.texture, 1);
    }
    return glm::mat3(glm::dmat3(inTexture) * glm::inverse(glm::dmat3(onTarget)));
}

// The least and the greatest x of an outline between two heights.
Vec2 ReachBetween(std::span<const Vec2> outline, float bottom, float top) {
    Vec2 reach(std::numeric_limits<float>::max(), std::numeric_limits<float>::lowest());
    for (std::size_t i = 0; i < outline.size(); ++i) {
        const Vec2 from = outline[i], to = outline[(i + 1) % outline.size()];
        if (from.y == to.y || std::max(from.y, to.y) < bottom || std::min(from.y, to.y) > top) continue;
        for (const float y : {bottom, top}) {
            const float x = glm::mix(from.x, to.x, std::clamp((y - from.y) / (to.y - from.y), 0.0f, 1.0f));
            reach = {std::min(reach.x, x), std::max(reach.y, x)};
        }
    }
    return reach;
}

struct RowKind {
    float height;
    bool straight;  // each takes an upright piece of the texture, which is three times as fast
};

// By how the texture runs at the left and the right end: as high as they can be without a step to be seen.
RowKind KindOfRows(const glm::mat2& left, const glm::mat2& right) {
    const float across = glm::length(left[0]), up = std::max(glm::length(left[1]), glm::length(right[1]));
    const auto rows = [&](float height) {
        return std::max(1.0f, std::floor(std::min((Rows::margin - 2) / up, height)));
    };
    const float slant = std::max(std::abs(left[1].x), std::abs(right[1].x)) / across;  // pixels a line
    if (std::abs(left[0].y) < 2e-3f * across && slant < 0.75f) return {rows(std::max(2.0f, 1 + 0.5f / slant)), true};
    const float narrowing = glm::length(right[1] - left[1]) / across;
    return {rows(2.4f / narrowing), false};
}

// To so few digits that sums are exact: else the two halves of a rectangle are not recognised as one.
Vec2 Coarse(Vec2 texture) {
    constexpr float steps = 1 << 19;
    return glm::round(texture * steps) / steps;
}

}  // namespace

bool Rows::Suit(const Matrix& place) {
    const Vec2 x(place[0].x, place[1].x), y(place[0].y, place[1].y), w(place[0].w, place[1].w);
    const Vec2 alongLine(y.y * place[3].w - w.y * place[3].y, w.x * place[3].y - y.x * place[3].w);
    return std::abs(glm::dot(w, alongLine)) < 1e-3f * std::abs(glm::dot(x, alongLine));
}

void Rows::Draw(const Polygon& rectangle, const Paint& paint, Batch& batch) const {
    const Vec2 from = low / target * 2.0f - 1.0f, to = high / target * 2.0f - 1.0f;
    const Polygon shown =
        rectangle.Cut({1, 0, 0, -from.x}).Cut({-1, 0, 0, to.x}).Cut({0, 1, 0, -from.y}).Cut({0, -1, 0, to.y});
    if (shown.count < 3) return;
    std::array<Vec2, std::tuple_size_v<decltype(shown.corners)>> corners;
    Vec2 least = high, most = low;
    for (int i = 0; i < shown.count; ++i) {
        const Vec4& at = shown.corners[i].at;
        corners[i] = glm::clamp((Vec2(at) / std::max(at.w, 1e-4f) + 1.0f) / 2.0f * target, low, high);
        least = glm::min(least, corners[i]);
        most = glm::max(most, corners[i]);
    }
    const std::span<const Vec2> outline(corners.data(), shown.count);

    const glm::mat3 toTexture = TextureByPixel(rectangle, target);
    const auto textureAt = [&](float x, float y) {
        const Vec3 at = toTexture * Vec3(x, y, 1);
        return Vec2(at) / at.z;
    };
    const Vec2 middle = (least + most) / 2.0f;
    const auto stepsAt = [&](float x) {  // in pixels of the texture, for one to the right and one up
        const Vec2 here = textureAt(x, middle.y);
        return glm::mat2((textureAt(x + 1, middle.y) - here) * texture, (textureAt(x, middle.y + 1) - here) * texture);
    };
    const RowKind kind = KindOfRows(stepsAt(least.x), stepsAt(most.x));

    Polygon row{.count = 4};
    for (float bottom = std::round(least.y); bottom < std::round(most.y); bottom += kind.height) {
        const float top = std::min(bottom + kind.height, std::round(most.y));
        const Vec2 reach = glm::round(ReachBetween(outline, bottom, top));
        if (reach.y <= reach.x) continue;
        const Vec2 centre((reach.x + reach.y) / 2, (bottom + top) / 2);
        const Vec2 left = textureAt(reach.x, centre.y);
        Vec2 across = Coarse(textureAt(reach.y, centre.y) - left);
        Vec2 up = Coarse(textureAt(centre.x, top) - textureAt(centre.x, bottom));
        if (kind.straight) across.y = up.x = 0;
        const Vec2 start = Coarse(left - up / 2.0f);
        const Vec2 a = Vec2(reach.x, bottom) / target * 2.0f - 1.0f, b = Vec2(reach.y, top) / target * 2.0f - 1.0f;
        row.corners[0] = {{a.x, a.y, 0, 1}, start};
        row.corners[1] = {{a.x, b.y, 0, 1}, start + up};
        row.corners[2] = {{b.x, b.y, 0, 1}, start + up + across};
        row.corners[3] = {{b.x, a.y, 0, 1}, start + across};
        batch.Add(row, paint);
    }
}

}  // namespace engine
