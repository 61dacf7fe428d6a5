#pragma once
// Pictures as text, read from files "*.sprites". docs/sprites.md tells how to write them.

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "base/shapes.h"
#include "engine/geometry.h"

namespace engine {

struct Length {
    float units = 0, part = 0;  // of the area that it is measured in
    float in(float whole) const { return units + part * whole; }
};

struct Stroke {
    float width = 0;
    ZQ::Colour top, bottom;
};

struct Shade {
    Vec2 offset{0};
    float blur = 0;
    ZQ::Colour colour;
};

// How a shape or a text is painted.
struct Look {
    std::vector<ZQ::Colour> fill;  // empty: none, or an emoji's own colours
    bool spot = false;             // from the middle outwards, not from top to bottom
    Stroke outline, rim;
    std::vector<Shade> shadows, inner;
    float grain = 0, grainSize = 8, blur = 0, alpha = 1, bold = 0;
};

struct Shape;

struct PictureLayer {
    const Shape* shape = nullptr;  // none: a glyph
    std::string glyph;
    Length left, top, right, bottom;  // away from the edges of the picture
    Length width, height;             // 0: as the edges say
    Vec2 at{0};
    float turn = 0, radius = 0;
    int points = 0;
    bool flip = false;
    Look look;
};

struct Picture {
    std::string name;
    Vec2 size{0};
    bool stretch = false, tile = false, soft = false, cut = false;
    float stretchLeft = 0, stretchRight = 0;
    std::vector<PictureLayer> layers;

    bool IsOpaque() const;  // for certain, from edge to edge
};

class SpriteSheet {
public:
    // All files "*.sprites" below the folder, in place of what was loaded before. A line that is wrong is logged with
    // its file and number and left out; then the answer is false. The names of a file "….atlas.sprites" or
    // "…_En.sprites" are found only when asked for in that atlas.
    bool Load(const std::string& folder);
    bool Load(const std::vector<std::string>& files);
    bool Read(const std::string& text, const std::string& file);  // adds one file's text

    // None when there is no such name. Valid until the next Load.
    const Picture* Find(std::string_view name, std::string_view atlas = {}) const;
    const Look* FindLook(std::string_view name) const;
    int version() const { return _version; }  // grows with every change

private:
    struct Line {
        std::string file, text;
        int number = 0;
    };
    struct Definition {
        std::string name, atlas;
        std::vector<std::string> parameters;
        std::vector<Line> pieces;  // what stands between "=", "|" and line ends
    };
    template <class T>
    using ByName = std::map<std::string, T, std::less<>>;
    // Bundles have small letters only.
    struct IgnoreCase {
        using is_transparent = void;
        bool operator()(std::string_view a, std::string_view b) const;
    };
    friend class SheetReader;

    ByName<std::string> _words;
    ByName<Definition> _definitions;  // those of an atlas as "atlas/name", templates as "file/name"
    ByName<std::string> _templates;   // the first one of each name, for files without their own
    std::map<std::string, ByName<Picture>, IgnoreCase> _pictures;  // by atlas; "" for those of none
    ByName<Look> _looks;
    int _version = 0;
};

}  // namespace engine
