#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/window/painter.h"

namespace engine {

unsigned MakeTexture(int width, int height);

// Where a painting lies in the texture.
struct Spot {
    int x = 0, y = 0, width = 0, height = 0;
    int left = 0, top = 0;  // the picture's own corner within it
};

// One texture for all paintings. They stand on shelves, each as high as its first one; when there is no room for
// another shelf, the one that was longest unused is cleared.
class Atlas {
public:
    // `beforeReuse` runs before a shelf is cleared that the current frame has drawn from.
    Atlas(int side, std::function<void()> beforeReuse);
    ~Atlas();
    Atlas(const Atlas&) = delete;

    unsigned texture() const { return _texture; }
    int side() const { return _side; }
    // One frame needs more than there is room for: its pictures would be painted anew each time.
    bool crowded() const { return _crowded; }

    void BeginFrame() { ++_frame; }
    const Spot* Find(std::string_view key);
    // A painting larger than the texture is not kept: its spot is empty. `margin` pixels around it stay free.
    const Spot& Add(std::string_view key, const Painting& painting, bool tile, int margin = 0);
    void Clear();
    void Grow();  // twice as wide and high, with all that is in it: to paint that anew would take seconds

private:
    struct Shelf {
        int y, height, used;
        long long lastUse;
    };
    struct Entry {
        Spot spot;
        std::size_t shelf;
    };
    struct Hash {
        using is_transparent = void;
        std::size_t operator()(std::string_view key) const { return std::hash<std::string_view>()(key); }
    };

    std::size_t ShelfFor(int width, int height);
    bool InUse(const Shelf& shelf) const { return shelf.lastUse == _frame; }
    void Erase(int y, int height);

    int _side;
    bool _crowded = false;
    unsigned _texture;
    long long _frame = 1;
    std::vector<Shelf> _shelves;  // from the bottom up
    std::unordered_map<std::string, Entry, Hash, std::equal_to<>> _entries;
    std::function<void()> _beforeReuse;
};

}  // namespace engine
