/*
 * Measures and paints text and emojis with SDL_ttf into stencils, which hold a cover value per
 * pixel and, where an emoji was laid in, colours. Advance and Width measure in the caller's units;
 * Line uses them to size its stencil and to place each character, so both must choose between text
 * font and emoji font in the same way. Glyph paints a single sign centred on its origin, by way of
 * Line unless it is an emoji. Fonts and emoji bitmaps are kept in the Library, which every method
 * shares.
 */
#include "engine/window/fonts.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <boost/interprocess/file_mapping.hpp>
#include <boost/interprocess/mapped_region.hpp>
#include <cmath>
#include <map>
#include <string>

#include "base/log.h"
#include "base/setting.h"
#include "base/text.h"
#include "engine/window/bitmap.h"

namespace engine {
namespace {

constexpr float emojiSize = 1.2f;  // of the font size: as high as Chinese signs look

struct CloseFont {
    void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
};
using Font = std::unique_ptr<TTF_Font, CloseFont>;

// The pitch counts bytes and may be more than the width times four, hence the step through a char
// pointer.
const std::uint32_t* RowOf(const SDL_Surface& surface, int y) {
    return reinterpret_cast<const std::uint32_t*>(static_cast<const char*>(surface.pixels) +
                                                  static_cast<std::size_t>(y) * surface.pitch);
}

struct FreeSurface {
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

// Mapped into memory: there, opening another size and drawing a sign take a tenth of the time.
struct FontFile {
    std::string name;
    boost::interprocess::mapped_region bytes;

    // The region stays mapped after the file_mapping is gone. If mapping fails, it stays empty and
    // Open returns null.
    explicit FontFile(std::string file) : name(std::move(file)) {
        try {
            using namespace boost::interprocess;
            bytes = mapped_region(file_mapping(name.c_str(), read_only), read_only);
        } catch (const boost::interprocess::interprocess_exception&) {  // Open says so
        }
    }

    // The font goes on reading from the mapped bytes, so this FontFile has to outlive it. The 1
    // lets SDL_ttf free the stream.
    Font Open(int size) const {
        Font font(TTF_OpenFontRW(SDL_RWFromConstMem(bytes.get_address(), static_cast<int>(bytes.get_size())), 1, size));
        if (!font) ZQ::EngineLog("cannot open the font ", name, ": ", TTF_GetError());
        return font;
    }
};

// Joins and varies the characters beside it and has no picture of its own.
bool IsInvisible(char32_t character) {
    return character < 0x20 || (character >= 0x200B && character <= 0x200F) ||
           (character >= 0xFE00 && character <= 0xFE0F);
}

}  // namespace

// The files stand before the fonts because members are destroyed in reverse order: the fonts must
// close while their bytes are still mapped.
struct Fonts::Library {
    const FontFile textFile{ZQ::Setting("font", "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc")};
    const FontFile emojiFile{ZQ::Setting("emojiFont", "/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf")};
    Font emoji;
    std::map<int, Font> texts;                          // by size in pixels
    std::map<std::string, Bitmap, std::less<>> emojis;  // in the only size that the font has

    TTF_Font* Text(int pixels) {
        // A size that could not be opened stays in the map as null, so it is tried and logged
        // once.
        const auto [at, isNew] = texts.try_emplace(std::max(1, pixels));
        if (isNew) {
            at->second = textFile.Open(at->first);
            if (at->second) {
                TTF_SetFontKerning(at->second.get(), 0);  // so that a line is as wide as its characters together
                TTF_SetFontHinting(at->second.get(), TTF_HINTING_LIGHT);
            }
        }
        return at->second.get();
    }

    bool IsEmoji(char32_t character) const {
        // Characters up to 0xFF stay with the text font even if the emoji font has them too.
        // Without an emoji font this is false, which keeps callers from reaching Emoji with a null
        // font.
        return character > 0xFF && emoji && TTF_GlyphIsProvided32(emoji.get(), character);
    }

    // The reference holds until a later call empties the full map, so use it at once. What cannot
    // be drawn is remembered as an empty bitmap, and callers check its width.
    const Bitmap& Emoji(std::string_view glyph) {
        const auto known = emojis.find(glyph);
        if (known != emojis.end()) return known->second;
        if (emojis.size() > 500) emojis.clear();
        std::string text(glyph);
        const Surface drawn(TTF_RenderUTF8_Blended(emoji.get(), text.c_str(), SDL_Color{255, 255, 255, 255}));
        Bitmap& bitmap = emojis[std::move(text)];
        if (!drawn) return bitmap;
        // Cuts a square out of the middle of the width: 136 by 128 gives side 128 and margin 4, so
        // columns 4 to 131 are kept.
        const int side = std::min(drawn->w, drawn->h), margin = (drawn->w - side) / 2;
        bitmap = Bitmap(side, side);
        for (int y = 0; y < side; ++y)  // its colours are already multiplied by their alpha
            std::copy_n(RowOf(*drawn, y) + margin, side, &bitmap.at(0, y));
        return bitmap;
    }
};

Fonts::Fonts() : _library(std::make_unique<Library>()) {
    // Has to come before the first Open; making the Library merely maps the files.
    TTF_Init();
    _library->emoji = _library->emojiFile.Open(109);
}

Fonts::~Fonts() {
    // The fonts must be closed before TTF_Quit shuts the library down.
    _library.reset();
    TTF_Quit();
}

float Fonts::Advance(char32_t character, float size) {
    if (IsInvisible(character)) return 0;
    const int pixels = static_cast<int>(std::round(size));
    TTF_Font* font = _library->Text(pixels);
    if (!font) return 0;
    if (!TTF_GlyphIsProvided32(font, character) && _library->IsEmoji(character)) return size * emojiSize;
    int advance = 0;
    TTF_GlyphMetrics32(font, character, nullptr, nullptr, nullptr, nullptr, &advance);
    // Measured at whole pixels, then scaled back: at size 20.4 an advance of 10 from the 20 pixel
    // font becomes 10.2.
    return advance * size / std::max(1, pixels);
}

float Fonts::Width(std::string_view line, float size) {
    float width = 0;
    for (std::size_t at = 0; at < line.size();) width += Advance(ZQ::NextCharacter(line, at), size);
    return width;
}

namespace {

// Lays a drawn glyph into the line.
void Add(Stencil& line, const SDL_Surface& glyph, int left, int top) {
    // The limits cut off what lies outside the line: with top -3 the glyph starts at its row 3, in
    // row 0 of the line. Where glyphs overlap, the stronger cover stays, so a neighbour's empty
    // edge erases nothing.
    for (int y = std::max(0, -top); y < std::min(glyph.h, line.height - top); ++y) {
        const std::uint32_t* row = RowOf(glyph, y);
        std::uint8_t* cover = &line.cover[static_cast<std::size_t>(y + top) * line.width];
        for (int x = std::max(0, -left); x < std::min(glyph.w, line.width - left); ++x)
            cover[x + left] = std::max(cover[x + left], static_cast<std::uint8_t>(row[x] >> 24));
    }
}

void Add(Stencil& line, const Bitmap& emoji, int left, int top) {
    // Colours get their room with the first emoji; a line of plain text has none.
    line.colours.resize(line.cover.size());
    for (int y = std::max(0, -top); y < std::min(emoji.height, line.height - top); ++y)
        for (int x = std::max(0, -left); x < std::min(emoji.width, line.width - left); ++x) {
            const std::size_t at = static_cast<std::size_t>(y + top) * line.width + x + left;
            line.colours[at] = emoji.at(x, y);
            line.cover[at] = emoji.at(x, y) >> 24;
        }
}

}  // namespace

// The stencil's left and top are relative to the start of the line at half the height of its
// capitals, y down. `scale` is pixels per unit of `size`. Without a font the result is empty.
Stencil Fonts::Line(std::string_view line, float size, float scale) {
    const int pixels = static_cast<int>(std::round(size * scale));
    TTF_Font* font = _library->Text(pixels);
    if (!font) return {};
    int capitals = 0;
    TTF_GlyphMetrics32(font, 'H', nullptr, nullptr, nullptr, &capitals, nullptr);
    const int above = std::max(TTF_FontAscent(font), pixels), margin = pixels / 4 + 1;
    const int baseline = capitals / 2;  // below the middle of the line
    // With 40 pixels, an ascent of 37 and capitals 30 high, above is 40 and baseline 15: the
    // stencil starts 25 above the middle and is 60 high. The margin of 11 on both sides leaves
    // room for overhanging strokes.
    Stencil stencil(-margin, baseline - above, static_cast<int>(std::ceil(Width(line, size) * scale)) + 2 * margin,
                    above + pixels / 2);
    float x = 0;
    for (std::size_t at = 0; at < line.size();) {
        const std::size_t start = at;
        const char32_t character = ZQ::NextCharacter(line, at);
        const float advance = Advance(character, size);
        // Rounded from the exact sum each time, so that rounding errors do not add up along the
        // line.
        const int left = static_cast<int>(std::round(x * scale)) + margin;
        if (IsInvisible(character)) continue;
        if (!TTF_GlyphIsProvided32(font, character) && _library->IsEmoji(character)) {
            const Bitmap& emoji = _library->Emoji(line.substr(start, at - start));
            const int side = static_cast<int>(std::round(size * scale * emojiSize));
            // Row above - baseline is the middle of the capitals, and the emoji is centred on it:
            // in the example above, row 25 and side 48 give top 1.
            if (emoji.width > 0) Add(stencil, Scaled(emoji, side, side), left, above - baseline - side / 2);
        } else if (const Surface glyph{TTF_RenderGlyph32_Blended(font, character, SDL_Color{255, 255, 255, 255})}) {
            int bearing = 0;  // what reaches to the left of its place lies within the drawn glyph
            TTF_GlyphMetrics32(font, character, &bearing, nullptr, nullptr, nullptr, nullptr);
            // A glyph's baseline lies one ascent below its top; the difference brings it to row
            // `above`, here 40 - 37 = 3.
            Add(stencil, *glyph, left + std::min(0, bearing), above - TTF_FontAscent(font));
        }
        // Also reached when nothing could be drawn, so the line keeps its measured width.
        x += advance;
    }
    return stencil;
}

Stencil Fonts::Glyph(std::string_view glyph, float pixels) {
    std::size_t at = 0;
    // The first character decides, but the whole string goes to Emoji, so that a sequence can
    // become one picture.
    if (_library->IsEmoji(ZQ::NextCharacter(glyph, at))) {
        const int side = std::max(1, static_cast<int>(std::round(pixels)));
        Stencil stencil(-side / 2, -side / 2, side, side);
        const Bitmap& emoji = _library->Emoji(glyph);
        if (emoji.width > 0) Add(stencil, Scaled(emoji, side, side), 0, 0);
        return stencil;
    }
    const float width = Width(glyph, pixels);
    // Shrinks what is too wide: at 40 pixels a width of 50 gives 40 * 40 / 50 = 32. Narrower signs
    // keep their size.
    Stencil stencil = Line(glyph, pixels * std::min(1.0f, pixels / std::max(1.0f, width)), 1);
    int first = stencil.width, last = 0, top = stencil.height, bottom = 0;  // of what is really inked
    for (int y = 0; y < stencil.height; ++y)
        for (int x = 0; x < stencil.width; ++x)
            if (stencil.cover[static_cast<std::size_t>(y) * stencil.width + x] > 0) {
                first = std::min(first, x), last = std::max(last, x);
                top = std::min(top, y), bottom = std::max(bottom, y);
            }
    // Centres the ink rather than the stencil: ink in columns 6 to 25 gives left -16, so it spans
    // -10 to 9. Without ink the starting values centre the whole stencil.
    stencil.left = -(first + last + 1) / 2;
    stencil.top = -(top + bottom + 1) / 2;
    return stencil;
}

}  // namespace engine
