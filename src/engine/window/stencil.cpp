#include "engine/window/stencil.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

namespace engine {

Stencil::Stencil(int left, int top, int width, int height)
    : left(left), top(top), width(width), height(height), cover(static_cast<std::size_t>(width) * height) {}

std::uint8_t Stencil::at(int x, int y) const {
    x -= left;
    y -= top;
    return x < 0 || y < 0 || x >= width || y >= height ? 0 : cover[static_cast<std::size_t>(y) * width + x];
}

Stencil Filled(const std::vector<Outline>& outlines) {
    Vec2 low(1e9f), high(-1e9f);
    for (const Outline& outline : outlines)
        for (const Vec2& point : outline) low = glm::min(low, point), high = glm::max(high, point);
    if (low.x >= high.x || low.y >= high.y) return {};
    const int left = static_cast<int>(std::floor(low.x)), top = static_cast<int>(std::floor(low.y));
    Stencil stencil(left, top, static_cast<int>(std::ceil(high.x)) - left, static_cast<int>(std::ceil(high.y)) - top);

    // Each row of pixels is cut into thin lines. Between two crossings of the outline such a line is covered; that is
    // noted as a step up and a step down, and the sum of the steps is the coverage.
    constexpr int linesPerRow = 16;
    std::vector<float> steps(stencil.width + 2), crossings;
    std::vector<std::pair<Vec2, Vec2>> edges;  // that pass through the row
    const auto step = [&](float x, float amount) {
        x = std::clamp(x - left, 0.0f, static_cast<float>(stencil.width));
        const int pixel = static_cast<int>(x);
        const float behind = x - pixel;  // so much of this pixel lies before the step
        steps[pixel] += amount * (1 - behind);
        steps[pixel + 1] += amount * behind;
    };
    for (int row = 0; row < stencil.height; ++row) {
        std::fill(steps.begin(), steps.end(), 0.0f);
        edges.clear();
        for (const Outline& outline : outlines) {
            Vec2 from = outline.back();
            for (const Vec2& to : outline) {
                if (std::min(from.y, to.y) < top + row + 1 && std::max(from.y, to.y) > top + row)
                    edges.emplace_back(from, to);
                from = to;
            }
        }
        for (int line = 0; line < linesPerRow; ++line) {
            const float y = top + row + (line + 0.5f) / linesPerRow;
            crossings.clear();
            for (const auto& [from, to] : edges)
                if ((from.y <= y) != (to.y <= y))
                    crossings.push_back(from.x + (to.x - from.x) * (y - from.y) / (to.y - from.y));
            std::sort(crossings.begin(), crossings.end());
            for (std::size_t i = 0; i + 1 < crossings.size(); i += 2) {
                step(crossings[i], 255.0f / linesPerRow);
                step(crossings[i + 1], -255.0f / linesPerRow);
            }
        }
        float sum = 0;
        for (int x = 0; x < stencil.width; ++x) {
            sum += steps[x];
            stencil.cover[static_cast<std::size_t>(row) * stencil.width + x] =
                static_cast<std::uint8_t>(std::clamp(sum + 0.5f, 0.0f, 255.0f));
        }
    }
    return stencil;
}

Outline Rounded(const Outline& outline, float radius) {
    if (radius <= 0) return outline;
    Outline round;
    const std::size_t count = outline.size();
    for (std::size_t i = 0; i < count; ++i) {
        const Vec2 corner = outline[i];
        const Vec2 toLast = outline[(i + count - 1) % count] - corner, toNext = outline[(i + 1) % count] - corner;
        const float room = std::min(glm::length(toLast), glm::length(toNext)) / 2;
        const Vec2 last = glm::normalize(toLast), next = glm::normalize(toNext);
        const float half = std::acos(std::clamp(glm::dot(last, next), -1.0f, 1.0f)) / 2;
        const float distance = std::min(room, radius / std::tan(half));  // from the corner to where the arc begins
        const float fitting = distance * std::tan(half);
        const Vec2 centre = corner + glm::normalize(last + next) * (fitting / std::sin(half));
        if (!(fitting > 0.01f) || half > 1.55f) {  // nearly straight
            round.push_back(corner);
            continue;
        }
        const Vec2 start = corner + last * distance - centre, end = corner + next * distance - centre;
        const float angle = std::acos(std::clamp(glm::dot(start, end) / (fitting * fitting), -1.0f, 1.0f));
        const int pieces = std::clamp(static_cast<int>(angle * std::sqrt(fitting) * 2), 2, 24);
        for (int piece = 0; piece <= pieces; ++piece) {
            const float part = static_cast<float>(piece) / pieces;
            round.push_back(centre +
                            (start * std::sin((1 - part) * angle) + end * std::sin(part * angle)) / std::sin(angle));
        }
    }
    return round;
}

namespace {

Stencil WithMargin(const Stencil& stencil, int margin) {
    Stencil larger(stencil.left - margin, stencil.top - margin, stencil.width + 2 * margin,
                   stencil.height + 2 * margin);
    for (int y = 0; y < stencil.height; ++y)
        std::copy_n(&stencil.cover[static_cast<std::size_t>(y) * stencil.width], stencil.width,
                    &larger.cover[static_cast<std::size_t>(y + margin) * larger.width + margin]);
    return larger;
}

// The strongest cover within the radius, for every pixel; fractions of a pixel count in part, so edges stay smooth.
void Widen(Stencil& stencil, float radius) {
    const int reach = static_cast<int>(std::ceil(radius));
    const Stencil source = stencil;
    for (int dy = -reach; dy <= reach; ++dy)
        for (int dx = -reach; dx <= reach; ++dx) {
            const int weight = static_cast<int>(
                256 * std::clamp(radius + 1 - std::sqrt(static_cast<float>(dx * dx + dy * dy)), 0.0f, 1.0f));
            if (weight == 0 || (dx == 0 && dy == 0)) continue;
            const int fromX = std::max(0, -dx), toX = std::min(stencil.width, stencil.width - dx);
            for (int y = std::max(0, -dy); y < std::min(stencil.height, stencil.height - dy); ++y) {
                const std::uint8_t* from = &source.cover[static_cast<std::size_t>(y + dy) * stencil.width + dx];
                std::uint8_t* to = &stencil.cover[static_cast<std::size_t>(y) * stencil.width];
                if (weight == 256)
                    for (int x = fromX; x < toX; ++x) to[x] = std::max(to[x], from[x]);
                else
                    for (int x = fromX; x < toX; ++x)
                        to[x] = std::max(to[x], static_cast<std::uint8_t>(from[x] * weight >> 8));
            }
        }
}

void Invert(Stencil& stencil) {
    for (std::uint8_t& cover : stencil.cover) cover = 255 - cover;
}

// Each pixel becomes the mean of `size` neighbours in its row.
void AverageRows(Stencil& stencil, int size) {
    const int half = size / 2, share = 65536 / size;
    std::vector<std::uint8_t> row(stencil.width + 2 * size);
    for (int y = 0; y < stencil.height; ++y) {
        std::uint8_t* pixels = &stencil.cover[static_cast<std::size_t>(y) * stencil.width];
        std::copy_n(pixels, stencil.width, &row[size]);
        int sum = size / 2;  // for rounding
        for (int x = size; x < size + half; ++x) sum += row[x];
        for (int x = 0; x < stencil.width; ++x) {
            sum += row[x + size + half] - row[x + size - half - 1];
            pixels[x] = static_cast<std::uint8_t>(sum * share >> 16);
        }
    }
}

// The same in its column, for all columns at once.
void AverageColumns(Stencil& stencil, int size) {
    const int half = size / 2, share = 65536 / size;
    const Stencil source = stencil;
    std::vector<int> sums(stencil.width, size / 2);
    const auto add = [&](int y, int times) {
        if (y < 0 || y >= stencil.height) return;
        const std::uint8_t* row = &source.cover[static_cast<std::size_t>(y) * stencil.width];
        for (int x = 0; x < stencil.width; ++x) sums[x] += times * row[x];
    };
    for (int y = 0; y < half; ++y) add(y, 1);
    for (int y = 0; y < stencil.height; ++y) {
        add(y + half, 1);
        add(y - half - 1, -1);
        std::uint8_t* pixels = &stencil.cover[static_cast<std::size_t>(y) * stencil.width];
        for (int x = 0; x < stencil.width; ++x) pixels[x] = static_cast<std::uint8_t>(sums[x] * share >> 16);
    }
}

}  // namespace

Stencil Grown(const Stencil& stencil, float pixels) {
    Stencil grown = WithMargin(stencil, static_cast<int>(std::ceil(pixels)) + 1);
    Widen(grown, pixels);
    return grown;
}

Stencil Shrunk(const Stencil& stencil, float pixels) {
    Stencil shrunk = WithMargin(stencil, static_cast<int>(std::ceil(pixels)) + 1);  // what lies outside counts as empty
    Invert(shrunk);
    Widen(shrunk, pixels);
    Invert(shrunk);
    return shrunk;
}

Stencil Blurred(const Stencil& stencil, float pixels) {
    if (pixels < 0.5f) return WithMargin(stencil, 0);
    Stencil blurred = WithMargin(stencil, static_cast<int>(std::ceil(pixels)) + 1);
    const int size = static_cast<int>(std::round(pixels * 2 / 3)) | 1;  // three plain means are close to a soft brush
    for (int pass = 0; pass < 3; ++pass) {
        AverageRows(blurred, size);
        AverageColumns(blurred, size);
    }
    return blurred;
}

Stencil Moved(const Stencil& stencil, Vec2 pixels) {
    const Vec2 whole = glm::floor(pixels), part = pixels - whole;
    if (part == Vec2(0)) {
        Stencil moved = stencil;
        moved.left += static_cast<int>(whole.x);
        moved.top += static_cast<int>(whole.y);
        return moved;
    }
    Stencil moved(stencil.left + static_cast<int>(whole.x), stencil.top + static_cast<int>(whole.y), stencil.width + 1,
                  stencil.height + 1);
    for (int y = 0; y < moved.height; ++y)
        for (int x = 0; x < moved.width; ++x) {
            const int sx = stencil.left + x, sy = stencil.top + y;
            const float upper = stencil.at(sx, sy - 1) * (1 - part.x) + stencil.at(sx - 1, sy - 1) * part.x;
            const float lower = stencil.at(sx, sy) * (1 - part.x) + stencil.at(sx - 1, sy) * part.x;
            moved.cover[static_cast<std::size_t>(y) * moved.width + x] =
                static_cast<std::uint8_t>(upper * part.y + lower * (1 - part.y) + 0.5f);
        }
    return moved;
}

Stencil TurnedHalf(const Stencil& stencil, float degrees) {
    const float sine = std::sin(glm::radians(degrees)), cosine = std::cos(glm::radians(degrees));
    const int reach = static_cast<int>(std::ceil(std::hypot(stencil.width, stencil.height) / 4)) + 1;
    Stencil turned(-reach, -reach, 2 * reach, 2 * reach);
    if (!stencil.colours.empty()) turned.colours.resize(turned.cover.size());
    for (int y = 0; y < turned.height; ++y)
        for (int x = 0; x < turned.width; ++x) {
            int cover = 0, colour[4] = {};
            for (int part = 0; part < 16; ++part) {  // sixteen places in each pixel
                const Vec2 at((x - reach + (part % 4 + 0.5f) / 4) * 2, (y - reach + (part / 4 + 0.5f) / 4) * 2);
                const int fromX = static_cast<int>(std::floor(at.x * cosine + at.y * sine)) - stencil.left;
                const int fromY = static_cast<int>(std::floor(at.y * cosine - at.x * sine)) - stencil.top;
                if (fromX < 0 || fromY < 0 || fromX >= stencil.width || fromY >= stencil.height) continue;
                const std::size_t from = static_cast<std::size_t>(fromY) * stencil.width + fromX;
                cover += stencil.cover[from];
                if (!stencil.colours.empty())
                    for (int c = 0; c < 4; ++c) colour[c] += stencil.colours[from] >> (8 * c) & 255;
            }
            const std::size_t to = static_cast<std::size_t>(y) * turned.width + x;
            turned.cover[to] = static_cast<std::uint8_t>(cover / 16);
            if (!stencil.colours.empty())
                for (int c = 0; c < 4; ++c) turned.colours[to] |= static_cast<std::uint32_t>(colour[c] / 16) << (8 * c);
        }
    return turned;
}

}  // namespace engine
