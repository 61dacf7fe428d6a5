/*
 * Keeps developer controls that are declared anew at each run. Run calls the panels' functions,
 * whose calls of Text, Button, Field and Mark fill the item list; Click and Edit note one used
 * item, which the matching call takes during the next Run. All of it shares one static state, and
 * places given to Click and Edit refer to the list of the last Run.
 */
#include "engine/developer.h"

#include <optional>

namespace engine::Developer {
namespace {

struct Drawn {
    Ref<Object> owner;
    std::function<void()> draw;
};
struct Used {
    Item item;  // as it was shown
    std::string text;
};
struct Panels {
    std::vector<Drawn> panels;
    std::vector<Item> items;
    std::optional<Used> used;
};
Panels& All() {
    static Panels panels;
    return panels;
}

// Was this what the user has clicked or edited since the last run? Counts once.
std::optional<std::string> Take(Item::Kind kind, const std::string& name) {
    std::optional<Used>& used = All().used;
    // Kind and name identify a control, so of two with the same name the first one drawn takes the
    // use.
    if (!used || used->item.kind != kind || used->item.name != name) return std::nullopt;
    const std::string text = used->text;
    used.reset();
    return text;
}

}  // namespace

void Panel(Object* owner, std::function<void()> draw) { All().panels.push_back({owner, std::move(draw)}); }

void Text(const std::string& text) { All().items.push_back({Item::Kind::Text, "", text}); }

void Mark(const ZQ::Rect& place, const std::string& text) {
    All().items.push_back({Item::Kind::Mark, "", text, "", place});
}

bool Button(const std::string& text, const std::string& key) {
    All().items.push_back({Item::Kind::Button, text, text, key});
    return Take(Item::Kind::Button, text).has_value();
}

std::string Field(const std::string& name, const std::string& text) {
    const std::string now = Take(Item::Kind::Field, name).value_or(text);
    All().items.push_back({Item::Kind::Field, name, now});
    return now;
}

const std::vector<Item>& Run() {
    Panels& all = All();
    all.items.clear();
    std::erase_if(all.panels, [](const Drawn& panel) { return !panel.owner; });
    // draw may add panels and so move the vector's storage, hence the index and the copy. The
    // owner is checked again because an earlier panel may have destroyed it.
    for (std::size_t i = 0; i < all.panels.size(); ++i)
        if (const Drawn panel = all.panels[i]; panel.owner) panel.draw();
    // A use that no panel asked for ends here and cannot reach a later control of the same name.
    all.used.reset();
    return all.items;
}

void Click(std::size_t item) {
    if (item < All().items.size()) All().used = {All().items[item], ""};
}
void Edit(std::size_t item, std::string text) {
    if (item < All().items.size()) All().used = {All().items[item], std::move(text)};
}

}  // namespace engine::Developer
