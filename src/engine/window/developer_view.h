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
    void Run() { _items = &Developer::Run(); }
    void Draw(Canvas& canvas) const;

    // False where this is not meant.
    bool Press(Vec2 at);
    bool Type(std::string_view text);
    bool Backspace();

private:
    int EditedRow() const;

    const std::vector<Developer::Item>* _items = nullptr;
    std::string _edited;  // the name of a field
};

}  // namespace engine
