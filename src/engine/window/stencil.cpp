/*
 * Turns outlines into coverage from 0 to 255 a pixel and derives other stencils from it. Filled
 * goes row by row: edges leave signed steps in one shared row of sums, and adding these up from
 * left to right gives the cover. Growing, shrinking and blurring copy into a wider stencil first
 * and then work on that copy, so the caller's stays as it was. Places that no step writes rely on
 * the cover starting at 0.
 */
#include "engine/window/stencil.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>
#include <span>
#include <utility>

namespace engine {

Stencil::Stencil(int left, int top, int width, int height)
    : left(left), top(top), width(width), height(height), cover(static_cast<std::size_t>(width) * height) {}

std::uint8_t Stencil::at(int x, int y) const {
    x -= left;
    y -= top;
    return x < 0 || y < 0 || x >= width || y >= height ? 0 : cover[static_cast<std::size_t>(y) * width + x];
}

namespace {

// One row of pixels. Each edge that passes through it is a step up or down in the coverage, and the sum of the steps up
// to a pixel is its own.
class Steps {
public:
    // Two more than the row has: an edge at x = width lands in pixel `width` and hands its
    // remainder to the one after it.
    explicit Steps(int width) : _steps(width + 2) {}

    // `height` is the part of the row that the edge passes, below 0 upwards.
    void AddEdge(float left, float right, float height) {
        // Expects 0 <= left <= right <= width. The edge is cut at pixel borders; each piece gives
        // its pixel the share that lies to the right of it and hands the rest to the next. From
        // 0.5 to 1.5 with height 1 the steps are 0.125, 0.75 and 0.125, so the sums become 0.125,
        // 0.875 and 1.
        const float length = right - left;
        for (float x = left;;) {
            const int pixel = static_cast<int>(x);
            const float end = std::min(right, static_cast<float>(pixel + 1));
            const float part = length > 0 ? height * (end - x) / length : height;
            const float before = (x + end) / 2 - static_cast<float>(pixel);  // so much of the pixel
            Add(pixel, part * (1 - before));
            Add(pixel + 1, part * before);
            if ((x = end) >= right) return;
        }
    }

    // Begins the next row.
    void SumUpInto(std::span<std::uint8_t> row) {
        // The steps come in the order of the edges, but the sum must run from left to right. A
        // pixel whose steps cancelled to 0 in between is listed twice: its first entry takes the
        // value and fills nothing, the second adds 0 and fills.
        std::ranges::sort(_stepped);
        const auto at = [&](std::size_t i) {
            return row.begin() + std::min(i < _stepped.size() ? _stepped[i] : row.size(), row.size());
        };
        float sum = 0;
        for (std::size_t i = 0; i < _stepped.size(); ++i) {
            sum += std::exchange(_steps[_stepped[i]], 0.0f);
            // The sign does not matter, so outlines may run either way round. A sum of 1 gives
            // 255, 1.5 gives 383 and so 127, and 2 gives 510, which wraps to 0.
            const int covers = static_cast<int>(std::abs(sum) * 255 + 0.5f) % 510;  // twice is not at all
            std::fill(at(i), at(i + 1), static_cast<std::uint8_t>(std::min(covers, 510 - covers)));
        }
        _stepped.clear();
    }

private:
    void Add(int pixel, float amount) {
        if (_steps[pixel] == 0) _stepped.push_back(pixel);
        _steps[pixel] += amount;
    }

    std::vector<float> _steps;
    std::vector<std::size_t> _stepped;  // pixels; between them the coverage stays as it is
};

}  // namespace

Stencil Filled(const std::vector<Outline>& outlines) {
    Vec2 low(1e9f), high(-1e9f);
    for (const Outline& outline : outlines)
        for (const Vec2& point : outline) low = glm::min(low, point), high = glm::max(high, point);
    if (low.x >= high.x || low.y >= high.y) return {};
    const int left = static_cast<int>(std::floor(low.x)), top = static_cast<int>(std::floor(low.y));
    Stencil stencil(left, top, static_cast<int>(std::ceil(high.x)) - left, static_cast<int>(std::ceil(high.y)) - top);

    Steps steps(stencil.width);
    for (int row = 0; row < stencil.height; ++row) {
        const auto upper = static_cast<float>(top + row), lower = upper + 1;
        for (const Outline& outline : outlines)
            for (Vec2 last = outline.back(); const Vec2& to : outline) {
                const Vec2 from = std::exchange(last, to);
                // Both ends are cut to this row. If they come out equal, the edge is level or
                // passes the row by, and skipping it also keeps xAt from dividing by 0.
                const float enters = std::clamp(from.y, upper, lower), leaves = std::clamp(to.y, upper, lower);
                if (enters == leaves) continue;
                const auto xAt = [&](float y) {
                    const float x = from.x + (to.x - from.x) * (y - from.y) / (to.y - from.y);
                    return std::clamp(x - static_cast<float>(left), 0.0f, static_cast<float>(stencil.width));
                };
                const auto [least, most] = std::minmax({xAt(enters), xAt(leaves)});
                steps.AddEdge(least, most, leaves - enters);
            }
        steps.SumUpInto(std::span(stencil.cover).subspan(static_cast<std::size_t>(row) * stencil.width, stencil.width));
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
        // An arc may take at most half of the shorter edge, so the arcs of neighbouring corners
        // cannot overlap. In a square of side 10, radius 8 becomes 5 and the arcs meet in a
        // circle.
        const float room = std::min(glm::length(toLast), glm::length(toNext)) / 2;
        const Vec2 last = glm::normalize(toLast), next = glm::normalize(toNext);
        const float half = std::acos(std::clamp(glm::dot(last, next), -1.0f, 1.0f)) / 2;
        const float distance = std::min(room, radius / std::tan(half));  // from the corner to where the arc begins
        const float fitting = distance * std::tan(half);
        const Vec2 centre = corner + glm::normalize(last + next) * (fitting / std::sin(half));
        // Written as a negation so that NaN is caught as well, which comes from two neighbouring
        // points in the same place. On a straight line last + next has almost no length, so no
        // centre can be had from it.
        if (!(fitting > 0.01f) || half > 1.55f) {  // nearly straight
            round.push_back(corner);
            continue;
        }
        const Vec2 start = corner + last * distance - centre, end = corner + next * distance - centre;
        const float angle = std::acos(std::clamp(glm::dot(start, end) / (fitting * fitting), -1.0f, 1.0f));
        const int pieces = std::clamp(static_cast<int>(angle * std::sqrt(fitting) * 2), 2, 24);
        for (int piece = 0; piece <= pieces; ++piece) {
            const float part = static_cast<float>(piece) / pieces;
            // Blending by sines keeps each point equally far from the centre, where a plain mean
            // of start and end would cut inside the arc.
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

// Each pixel becomes at least as strong as the source's at that distance, which counts `weight` 256ths.
void Strengthen(Stencil& stencil, const Stencil& source, int dx, int dy, std::uint16_t weight = 256) {
    // Only places whose source lies inside are visited, and both stencils must be of one size.
    // Products fit into 16 bits: 255 * 256 is 65280, and weight 128 turns 255 into 127.
    const int width = stencil.width, fromX = std::max(0, -dx), toX = std::min(width, width - dx);
    for (int y = std::max(0, -dy); y < std::min(stencil.height, stencil.height - dy); ++y) {
        const std::uint8_t* from = &source.cover[static_cast<std::size_t>(y + dy) * width];
        std::uint8_t* to = &stencil.cover[static_cast<std::size_t>(y) * width];
        for (int x = fromX; x < toX; ++x)
            to[x] = std::max(to[x], static_cast<std::uint8_t>(static_cast<std::uint16_t>(from[x + dx] * weight) >> 8));
    }
}

// The strongest cover within the radius, for every pixel; fractions of a pixel count in part, so edges stay smooth.
// The circle is taken line by line from its ends inwards, and each line's whole pixels at once.
void Widen(Stencil& stencil, float radius) {
    const int reach = static_cast<int>(std::ceil(radius));
    const Stencil source = stencil;
    Stencil wide = stencil;  // by `whole` pixels to either side
    // From the outermost line inwards `whole` only grows, so `wide` keeps its earlier shifts and
    // needs just the new ones. Radius 1.5 begins at dy = 2, where dx 0 and 1 count in part; at dy
    // = 1 `whole` becomes 1, and at dy = 0 only dx = 2 is left to test.
    for (int dy = reach, whole = -1; dy >= 0; --dy) {
        for (int dx = whole + 1; dx <= reach; ++dx) {
            const float inside = radius + 1 - std::hypot(static_cast<float>(dx), static_cast<float>(dy));
            if (inside <= 0) break;
            if (inside >= 1) whole = dx;
            for (const int x : {-dx, dx}) {
                if (inside >= 1)
                    Strengthen(wide, source, x, 0);
                else
                    for (const int y : {-dy, dy}) Strengthen(stencil, source, x, y, static_cast<int>(256 * inside));
            }
        }
        if (whole < 0) continue;
        for (const int y : {-dy, dy}) Strengthen(stencil, wide, 0, y);
    }
}

void Invert(Stencil& stencil) {
    for (std::uint8_t& cover : stencil.cover) cover = 255 - cover;
}

// Each pixel becomes the mean of `size` neighbours in its row.
void AverageRows(Stencil& stencil, int size) {
    // `size` must be odd, so that the window reaches equally far to both sides. The share counts
    // in 65536ths, which spares a division for each pixel: with size 3 a lone 255 gives (1 + 255)
    // * 21845 >> 16, which is 85.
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
    // A row that leaves the window has already been overwritten in the stencil, so the sums need a
    // copy.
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
    // An odd size keeps the mean centred. For 6 pixels it is 5, and three passes spread 2 pixels
    // each, 6 in all, which the margin holds. Size 1, as for 1 pixel, changes nothing.
    const int size = static_cast<int>(std::round(pixels * 2 / 3)) | 1;  // three plain means are close to a soft brush
    for (int pass = 0; pass < 3; ++pass) {
        AverageRows(blurred, size);
        AverageColumns(blurred, size);
    }
    return blurred;
}

Stencil Moved(const Stencil& stencil, Vec2 pixels) {
    // Rounding down keeps the part from 0 to below 1 for negative moves too: -0.25 becomes -1 and
    // 0.75.
    const Vec2 whole = glm::floor(pixels), part = pixels - whole;
    if (part == Vec2(0)) {
        Stencil moved = stencil;
        moved.left += static_cast<int>(whole.x);
        moved.top += static_cast<int>(whole.y);
        return moved;
    }
    // A new pixel mixes up to four old ones. Moved right by 0.25, a lone 255 leaves 191 in its
    // place and 64 beside it, which needs the extra column.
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
    // Half the diagonal, halved again for the new scale, which is enough for a stencil whose
    // middle lies at (0, 0). For 40 × 30 that is 12.5, hence a reach of 14 and a result of 28 ×
    // 28.
    const int reach = static_cast<int>(std::ceil(std::hypot(stencil.width, stencil.height) / 4)) + 1;
    Stencil turned(-reach, -reach, 2 * reach, 2 * reach);
    if (!stencil.colours.empty()) turned.colours.resize(turned.cover.size());
    // Goes backwards, from a new pixel to its old place, so the result gets no gaps. At 90 degrees
    // (0, 1) comes from (2, 0): what lay to the right is now below.
    const auto source = [&](Vec2 at) { return 2.0f * Vec2(at.x * cosine + at.y * sine, at.y * cosine - at.x * sine); };
    std::array<Vec2, 16> places;  // in each pixel
    for (int i = 0; i < 16; ++i) places[i] = source((Vec2(i % 4, i / 4) - 1.5f) / 4.0f);
    const Vec2 size(stencil.width, stencil.height);
    for (int y = 0; y < turned.height; ++y)
        for (int x = 0; x < turned.width; ++x) {
            const Vec2 middle = source(Vec2(x - reach, y - reach) + 0.5f) - Vec2(stencil.left, stencil.top);
            // The places lie less than 1.1 from the middle, so a pixel skipped here would have got
            // nothing.
            if (middle.x < -2 || middle.y < -2 || middle.x > size.x + 2 || middle.y > size.y + 2) continue;
            std::uint32_t cover = 0, even = 0, odd = 0;  // two channels in each
            for (const Vec2 place : places) {
                const Vec2 at = middle + place;
                if (at.x < 0 || at.y < 0 || at.x >= size.x || at.y >= size.y) continue;
                const int from = static_cast<int>(at.y) * stencil.width + static_cast<int>(at.x);
                cover += stencil.cover[from];
                if (stencil.colours.empty()) continue;
                // Each channel has 16 bits of room and 16 * 255 is 4080, so the sums do not run
                // into each other. The mask after the division drops the bits that the upper
                // channel shifts down.
                even += stencil.colours[from] & 0xFF00FF;
                odd += stencil.colours[from] >> 8 & 0xFF00FF;
            }
            const std::size_t to = static_cast<std::size_t>(y) * turned.width + x;
            turned.cover[to] = static_cast<std::uint8_t>(cover / 16);
            if (!stencil.colours.empty()) turned.colours[to] = (even / 16 & 0xFF00FF) | (odd / 16 & 0xFF00FF) << 8;
        }
    return turned;
}

}  // namespace engine
