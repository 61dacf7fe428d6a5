#pragma once
// Plain buttons and text fields for developer components, one below the other at the screen's edge. Only the window
// shows them:
//   Developer::Panel(this, [this] { if (Developer::Button("Spawn")) Spawn(); _id = Developer::Field("card", _id); });

#include <functional>
#include <string>
#include <vector>

#include "base/shapes.h"
#include "engine/object.h"

namespace engine::Developer {

void Panel(Object* owner, std::function<void()> draw);  // each frame, while the owner lives

// Inside a panel's function.
void Text(const std::string& text);
bool Button(const std::string& text, const std::string& key = "");    // true once for each click, or press of that key
std::string Field(const std::string& name, const std::string& text);  // the text as the user changed it
void Mark(const ZQ::Rect& place, const std::string& text);            // a frame around a part of the screen, in pixels

// For the window: runs the panels and gives what they hold; then says what was used, which counts at the next run.
struct Item {
    enum class Kind { Text, Button, Field, Mark } kind;
    std::string name, text, key;
    ZQ::Rect place;
};
const std::vector<Item>& Run();
void Click(std::size_t item);
void Edit(std::size_t item, std::string text);

}  // namespace engine::Developer
