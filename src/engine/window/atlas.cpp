#include "engine/window/atlas.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <limits>
#include <utility>
#include <vector>

namespace engine {

unsigned MakeTexture(int width, int height) {
    unsigned texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    // Not GL_RGBA8: here Mesa keeps the bytes in the order that its software OpenGL draws several times faster.
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, nullptr);
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    for (const GLenum wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
    return texture;
}

namespace {

long long PixelsOf(const Spot& spot) { return static_cast<long long>(spot.textureSize.x * spot.textureSize.y); }

void Upload(unsigned texture, int x, int y, int width, int height, const std::uint32_t* pixels) {
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, pixels);
}

// A grown picture mixes in what lies next to it. So that must be nothing, not what stood there before.
void Erase(unsigned texture, int width, int from, int to) {
    constexpr int rows = 32;  // at a time
    const std::vector<std::uint32_t> nothing(static_cast<std::size_t>(width) * rows);
    for (int y = from; y < to; y += rows) Upload(texture, 0, y, width, std::min(rows, to - y), nothing.data());
}

// The edge of a full painting is repeated once around it, so that two tiles side by side show no seam; then follows an
// empty pixel, as every other painting has it, so that neighbours in the texture do not show through.
constexpr int fullBorder = 2;
Bitmap Bordered(const Bitmap& full) {
    Bitmap bordered(full.width + 2 * fullBorder, full.height + 2 * fullBorder);
    for (int y = 1; y < bordered.height - 1; ++y)
        for (int x = 1; x < bordered.width - 1; ++x)
            bordered.at(x, y) =
                full.at(std::clamp(x - fullBorder, 0, full.width - 1), std::clamp(y - fullBorder, 0, full.height - 1));
    return bordered;
}

}  // namespace

Atlas::Atlas(int side, std::function<void()> beforeReuse) : _beforeReuse(std::move(beforeReuse)) { BeginAnew(side); }

Atlas::~Atlas() {
    for (const auto& [key, entry] : _entries)
        if (!entry.shelf) glDeleteTextures(1, &entry.spot.texture);
    glDeleteTextures(1, &_texture);
}

void Atlas::BeginAnew(int side) {
    std::erase_if(_entries, [](const auto& entry) { return entry.second.shelf; });
    _shelves = {{0, side}};
    _crowdedFrames = 0;
    if (std::exchange(_side, side) != side) {
        glDeleteTextures(1, &_texture);
        _texture = MakeTexture(side, side);
    }
    Erase(_texture, side, 0, side);
}

// Crowded frames bring together what they need. If that does not help, it would be painted anew for ever.
void Atlas::BeginFrame() {
    constexpr int patience = 15;  // a window that opens over another one crowds fewer
    ++_frame;
    _crowdedFrames = std::exchange(_isCrowded, false) ? _crowdedFrames + 1 : 0;
    if (_crowdedFrames > patience && _side < longestSide) BeginAnew(2 * _side);
}

const Spot* Atlas::Find(std::string_view key) {
    const auto at = _entries.find(key);
    if (at == _entries.end()) return nullptr;
    Entry& entry = at->second;
    entry.lastUse = _frame;
    return &entry.spot;
}

void Atlas::Clear() {
    if (_entries.empty()) return;
    _beforeReuse();
    for (auto& [key, entry] : _entries) entry.lastUse = -1;
    DropOldTextures(0);
    BeginAnew(_side);
}

// What is large and was drawn lately would be missed most. What is on the screen needs new room at once, so its shelf
// is cleared only for the sake of the others on it: else two paintings could drive each other out in every frame.
void Atlas::WeighShelves() {
    struct Pixels {
        float onScreen = 0, others = 1;
    };
    std::unordered_map<Shelf*, Pixels> pixels;
    for (Shelf& shelf : _shelves) shelf.worth = 0;
    for (const auto& [key, entry] : _entries) {
        if (!entry.shelf) continue;
        const auto size = static_cast<float>(entry.spot.width * entry.spot.height);
        if (IsOnScreen(entry)) {
            pixels[entry.shelf].onScreen += size;
        } else {
            pixels[entry.shelf].others += size;
            entry.shelf->worth += 0.001f * size / static_cast<float>(_frame - entry.lastUse);
        }
    }
    for (const auto& [shelf, its] : pixels) shelf->worth += its.onScreen * (1 + its.onScreen / its.others);
}

// Neighbouring shelves that are so high together.
std::pair<Atlas::Shelves::iterator, Atlas::Shelves::iterator> Atlas::LeastMissed(int height) {
    WeighShelves();
    std::pair best(_shelves.begin(), _shelves.end());
    float least = std::numeric_limits<float>::max();
    for (auto first = _shelves.begin(); first != _shelves.end() && first->y + height <= _side; ++first) {
        float worth = 0;
        auto end = first;
        for (; end != _shelves.end() && end->y < first->y + height; ++end) worth += end->worth;
        if (worth < least) best = {first, end}, least = worth;
    }
    return best;
}

void Atlas::Empty(const Shelf& shelf) {
    if (shelf.used == 0) return;
    _beforeReuse();
    std::erase_if(_entries, [&](const auto& entry) {
        _isCrowded |= entry.second.shelf == &shelf && IsOnScreen(entry.second);
        return entry.second.shelf == &shelf;
    });
    Erase(_texture, _side, shelf.y, shelf.y + shelf.height);
}

Atlas::Shelf& Atlas::ClearShelf(int height) {
    const auto [first, end] = LeastMissed(height);
    const int from = first->y, to = end == _shelves.end() ? _side : end->y;
    for (auto shelf = first; shelf != end; ++shelf) Empty(*shelf);
    _shelves.erase(first, end);
    Shelf& cleared = *_shelves.insert(end, {from, height});
    if (from + height < to) _shelves.insert(end, {from + height, to - from - height});
    return cleared;
}

Atlas::Entry Atlas::OnShelf(int width, int height) {
    Shelf* best = nullptr;
    for (Shelf& shelf : _shelves) {
        const bool fits = shelf.height >= height && shelf.height <= height * 3 / 2 + 16 && shelf.used + width <= _side;
        if (fits && (!best || shelf.height < best->height)) best = &shelf;
    }
    if (!best) best = &ClearShelf((height + 15) / 16 * 16);
    const int x = std::exchange(best->used, best->used + width);
    return {{.x = x, .y = best->y, .texture = _texture, .textureSize = Vec2(static_cast<float>(_side))}, best, _frame};
}

// What is on the screen stays, however much that is.
void Atlas::DropOldTextures(long long downToPixels) {
    const auto lastUse = [this](const auto& entry) { return entry.second.shelf ? _frame : entry.second.lastUse; };
    while (_ownPixels > downToPixels) {
        const auto oldest = std::ranges::min_element(_entries, {}, lastUse);
        if (oldest == _entries.end() || oldest->second.shelf || IsOnScreen(oldest->second)) return;
        _ownPixels -= PixelsOf(oldest->second.spot);
        glDeleteTextures(1, &oldest->second.spot.texture);
        _entries.erase(oldest);
    }
}

Atlas::Entry Atlas::OnItsOwn(int width, int height) {
    Spot spot{.textureSize = Vec2(width, height)};
    DropOldTextures(1LL * _side * _side - PixelsOf(spot));
    _ownPixels += PixelsOf(spot);
    spot.texture = MakeTexture(width, height);
    return {spot, nullptr, _frame};
}

const Spot& Atlas::Add(std::string_view key, const Painting& painting, bool full, int margin) {
    const Bitmap bordered = full ? Bordered(painting.bitmap) : Bitmap();
    const Bitmap& bitmap = full ? bordered : painting.bitmap;
    const int width = bitmap.width + 2 * margin, height = bitmap.height + 2 * margin;
    if (std::max(width, height) > longestSide) {
        static const Spot none;
        return none;
    }
    const bool isLarge = height > _side / 8 || width > _side || width * height > _side * _side / 32;
    Entry entry = isLarge ? OnItsOwn(width, height) : OnShelf(width, height);
    Spot& spot = entry.spot;
    if (isLarge && margin > 0) Erase(spot.texture, width, 0, height);
    Upload(spot.texture, spot.x + margin, spot.y + margin, bitmap.width, bitmap.height, bitmap.pixels.data());
    const int inset = margin + (full ? fullBorder : 0);
    spot.x += inset, spot.y += inset;
    spot.width = painting.bitmap.width, spot.height = painting.bitmap.height;
    spot.left = painting.left, spot.top = painting.top;
    return _entries.emplace(key, entry).first->second.spot;
}

}  // namespace engine
