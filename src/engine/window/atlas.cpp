#include "engine/window/atlas.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <utility>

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

Atlas::Atlas(int side, std::function<void()> beforeReuse)
    : _side(side), _texture(MakeTexture(side, side)), _beforeReuse(std::move(beforeReuse)) {
    Erase(0, side);
}

Atlas::~Atlas() { glDeleteTextures(1, &_texture); }

const Spot* Atlas::Find(std::string_view key) {
    const auto at = _entries.find(key);
    if (at == _entries.end()) return nullptr;
    _shelves[at->second.shelf].lastUse = _frame;
    return &at->second.spot;
}

void Atlas::Clear() {
    _beforeReuse();
    _entries.clear();
    _shelves.clear();
    Erase(0, _side);
}

void Atlas::Grow() {
    const unsigned smaller = std::exchange(_texture, MakeTexture(2 * _side, 2 * _side));
    unsigned frame = 0;
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    const auto attach = [](unsigned texture) {
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    };
    attach(_texture);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
    attach(smaller);
    glCopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, 0, 0, _side, _side);
    glDeleteFramebuffers(1, &frame);
    glDeleteTextures(1, &smaller);
    _side *= 2;
    _crowded = false;
}

// A grown picture mixes in what lies next to it. So that must be nothing, not what stood there before.
void Atlas::Erase(int y, int height) {
    const std::vector<std::uint32_t> nothing(static_cast<std::size_t>(_side) * height);
    glBindTexture(GL_TEXTURE_2D, _texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, y, _side, height, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, nothing.data());
}

std::size_t Atlas::ShelfFor(int width, int height) {
    const auto fits = [&](const Shelf& shelf) { return shelf.height >= height && shelf.height <= height * 3 / 2 + 16; };
    Shelf* best = nullptr;
    for (Shelf& shelf : _shelves)
        if (fits(shelf) && shelf.used + width <= _side && (!best || shelf.height < best->height)) best = &shelf;
    if (best) return best - _shelves.data();

    const int top = _shelves.empty() ? 0 : _shelves.back().y + _shelves.back().height;
    if (top + height <= _side) {
        _shelves.push_back({top, std::min((height + 15) / 16 * 16, _side - top), 0, _frame});
        return _shelves.size() - 1;
    }
    for (Shelf& shelf : _shelves)
        if (fits(shelf) && (!best || shelf.lastUse < best->lastUse)) best = &shelf;
    if (!best) {
        _crowded |= std::ranges::any_of(_shelves, [this](const Shelf& shelf) { return InUse(shelf); });
        Clear();
        return ShelfFor(width, height);
    }
    if (InUse(*best)) {
        _crowded = true;
        _beforeReuse();
    }
    const std::size_t cleared = best - _shelves.data();
    std::erase_if(_entries, [&](const auto& entry) { return entry.second.shelf == cleared; });
    best->used = 0;
    Erase(best->y, best->height);
    return cleared;
}

const Spot& Atlas::Add(std::string_view key, const Painting& painting, bool tile, int margin) {
    // The edge of a tile is repeated once around it, so that two of them side by side show no seam; then follows an
    // empty pixel, as every other painting has it, so that neighbours in the texture do not show through.
    const int border = tile ? 2 : 0;
    const int width = painting.bitmap.width + 2 * border, height = painting.bitmap.height + 2 * border;
    if (std::max(width, height) + 2 * margin > _side) {
        static const Spot none;
        return none;
    }
    Bitmap bordered(tile ? width : 0, tile ? height : 0);
    for (int y = 1; y < bordered.height - 1; ++y)
        for (int x = 1; x < width - 1; ++x)
            bordered.at(x, y) = painting.bitmap.at(std::clamp(x - border, 0, painting.bitmap.width - 1),
                                                   std::clamp(y - border, 0, painting.bitmap.height - 1));

    const std::size_t index = ShelfFor(width + 2 * margin, height + 2 * margin);
    Shelf& shelf = _shelves[index];
    const int x = shelf.used + margin, y = shelf.y + margin;
    glBindTexture(GL_TEXTURE_2D, _texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV,
                    (tile ? bordered : painting.bitmap).pixels.data());
    const Spot spot{x + border, y + border, painting.bitmap.width, painting.bitmap.height, painting.left, painting.top};
    shelf.used += width + 2 * margin;
    shelf.lastUse = _frame;
    return _entries.insert_or_assign(std::string(key), Entry{spot, index}).first->second.spot;
}

}  // namespace engine
