#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/developer.h"
#include "engine/geometry.h"

namespace engine {

class Canvas;

// Shows the developer panels as one column at the upper left edge. Points are in pixels of the screen.
class DeveloperView {
public:
    void Run();
    void Draw(Canvas& canvas) const;

    // Each is false where it was not meant for a panel.
    bool Press(Vec2 at);
    bool Press(std::string_view key);
    bool Type(std::string_view text);
    bool Backspace();
    const ZQ::Rect* edited() const { return Edited() ? &Edited()->place : nullptr; }

private:
    struct Row {
        std::size_t item;
        ZQ::Rect place;
    };
    const Developer::Item& ItemOf(const Row& row) const { return (*_items)[row.item]; }
    const Row* Edited() const;

    const std::vector<Developer::Item>* _items = nullptr;
    std::vector<Row> _rows;
    std::string _edited;  // the name of a field
};

}  // namespace engine
