#include "engine/window/atlas.h"

#include <epoxy/gl.h>

#include <algorithm>

namespace engine {

Atlas::Atlas(int side, std::function<void()> beforeReuse) : _side(side), _beforeReuse(std::move(beforeReuse)) {
    glGenTextures(1, &_texture);
    glBindTexture(GL_TEXTURE_2D, _texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, side, side, 0, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, nullptr);
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    for (const GLenum wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
}

Atlas::~Atlas() { glDeleteTextures(1, &_texture); }

const Spot* Atlas::Find(std::string_view key) {
    const auto at = _entries.find(key);
    if (at == _entries.end()) return nullptr;
    _bands[at->second.band].lastUse = _frame;
    return &at->second.spot;
}

// Pictures of about the same height share a shelf.
bool Atlas::Reserve(Band& band, int index, int width, int height, Spot& spot) {
    const int bandHeight = _side / bands;
    Shelf* best = nullptr;
    for (Shelf& shelf : band.shelves)
        if (shelf.height >= height && shelf.height <= height * 3 / 2 + 8 && shelf.used + width <= _side &&
            (!best || shelf.height < best->height))
            best = &shelf;
    if (!best) {
        const int y = band.shelves.empty() ? 0 : band.shelves.back().y + band.shelves.back().height;
        if (y + height > bandHeight || width > _side) return false;
        best = &band.shelves.emplace_back(Shelf{y, std::min((height + 7) / 8 * 8, bandHeight - y), 0});
    }
    spot = {best->used, index * bandHeight + best->y, width, height};
    best->used += width;
    return true;
}

void Atlas::Empty(int band) {
    if (_bands[band].lastUse == _frame) _beforeReuse();
    std::erase_if(_entries, [&](const auto& entry) { return entry.second.band == band; });
    _bands[band] = {};
}

void Atlas::Clear() {
    for (int band = 0; band < bands; ++band) Empty(band);
}

const Spot& Atlas::Add(std::string_view key, const Painting& painting, bool tile) {
    // The edge of a tile is repeated once around it: two of them side by side then show no seam.
    const int border = tile ? 1 : 0;
    const int width = painting.bitmap.width + 2 * border, height = painting.bitmap.height + 2 * border;
    Spot spot;
    if (!Reserve(_bands[_current], _current, width, height, spot)) {
        _current = static_cast<int>(std::ranges::min_element(_bands, {}, &Band::lastUse) - _bands.begin());
        Empty(_current);
        if (!Reserve(_bands[_current], _current, width, height, spot)) spot = {};  // larger than a band: nothing shows
    }
    _bands[_current].lastUse = _frame;
    if (spot.width > 0) {
        Bitmap bordered(tile ? width : 0, tile ? height : 0);
        for (int y = 0; y < bordered.height; ++y)
            for (int x = 0; x < width; ++x)
                bordered.at(x, y) =
                    painting.bitmap.at(std::clamp(x - 1, 0, width - 3), std::clamp(y - 1, 0, height - 3));
        glBindTexture(GL_TEXTURE_2D, _texture);
        glTexSubImage2D(GL_TEXTURE_2D, 0, spot.x, spot.y, width, height, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV,
                        (tile ? bordered : painting.bitmap).pixels.data());
        spot = {spot.x + border,        spot.y + border, painting.bitmap.width,
                painting.bitmap.height, painting.left,   painting.top};
    }
    return _entries.insert_or_assign(std::string(key), Entry{spot, _current}).first->second.spot;
}

}  // namespace engine
