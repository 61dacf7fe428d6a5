#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/window/painter.h"

namespace engine {

// Where a painting lies in the texture.
struct Spot {
    int x = 0, y = 0, width = 0, height = 0;
    int left = 0, top = 0;  // the picture's own corner within it
};

// One texture for all paintings. It is divided into bands; when they are full, the one that was longest unused is
// emptied.
class Atlas {
public:
    // `beforeReuse` runs before a band is emptied that the current frame has drawn from.
    Atlas(int side, std::function<void()> beforeReuse);
    ~Atlas();
    Atlas(const Atlas&) = delete;

    unsigned texture() const { return _texture; }
    int side() const { return _side; }
    int largest() const { return _side / bands - 2; }  // height of a painting that fits

    void BeginFrame() { ++_frame; }
    const Spot* Find(std::string_view key);
    const Spot& Add(std::string_view key, const Painting& painting, bool tile);
    void Clear();

private:
    static constexpr int bands = 4;
    struct Shelf {
        int y, height, used;
    };
    struct Band {
        std::vector<Shelf> shelves;
        long long lastUse = 0;
    };
    struct Entry {
        Spot spot;
        int band;
    };
    struct Hash {
        using is_transparent = void;
        std::size_t operator()(std::string_view key) const { return std::hash<std::string_view>()(key); }
    };

    bool Reserve(Band& band, int index, int width, int height, Spot& spot);
    void Empty(int band);

    int _side;
    unsigned _texture = 0;
    long long _frame = 1;
    int _current = 0;
    std::array<Band, bands> _bands;
    std::unordered_map<std::string, Entry, Hash, std::equal_to<>> _entries;
    std::function<void()> _beforeReuse;
};

}  // namespace engine
