#pragma once
#include <functional>
#include <list>
#include <string>
#include <string_view>
#include <unordered_map>

#include "engine/window/painter.h"

namespace engine {

unsigned MakeTexture(int width, int height);

// Where a painting lies.
struct Spot {
    int x = 0, y = 0, width = 0, height = 0;
    int left = 0, top = 0;  // the picture's own corner within it
    unsigned texture = 0;
    Vec2 textureSize{1};
};

// Keeps the paintings. The small ones share one texture, where they stand on shelves; a large one has a texture of its
// own. When room runs out, what has long been unused gives way.
class Atlas {
public:
    // `beforeReuse` runs before a shelf is cleared: what waits to be drawn may stand on it.
    Atlas(int side, std::function<void()> beforeReuse);
    ~Atlas();
    Atlas(const Atlas&) = delete;

    static constexpr int longestSide = 8192;  // of a texture

    void BeginFrame();
    const Spot* Find(std::string_view key);
    // A painting larger than any texture is not kept: its spot is empty. `margin` pixels around it stay free. A `full`
    // one is painted up to its edges.
    const Spot& Add(std::string_view key, const Painting& painting, bool full, int margin = 0);
    void Clear();

private:
    struct Shelf {
        int y, height;
        int used = 0;
        float worth = 0;  // of what stands on it, when it was last weighed
    };
    using Shelves = std::list<Shelf>;
    struct Entry {
        Spot spot;
        Shelf* shelf = nullptr;  // none: the texture is its own
        long long lastUse = 0;
    };
    struct Hash {
        using is_transparent = void;
        std::size_t operator()(std::string_view key) const { return std::hash<std::string_view>()(key); }
    };

    bool IsOnScreen(const Entry& entry) const { return entry.lastUse >= _frame - 1; }
    Entry OnShelf(int width, int height);
    Shelf& ClearShelf(int height);
    void Empty(const Shelf& shelf);
    void WeighShelves();
    std::pair<Shelves::iterator, Shelves::iterator> LeastMissed(int height);
    Entry OnItsOwn(int width, int height);
    void DropOldTextures(long long downToPixels);
    void BeginAnew(int side);

    int _side = 0;
    unsigned _texture = 0;  // the shared one
    Shelves _shelves;       // from the bottom up, without gaps
    long long _frame = 1;
    bool _isCrowded = false;  // this frame has dropped a painting that is on the screen
    int _crowdedFrames = 0;   // in a row
    long long _ownPixels = 0;
    std::unordered_map<std::string, Entry, Hash, std::equal_to<>> _entries;
    std::function<void()> _beforeReuse;
};

}  // namespace engine
