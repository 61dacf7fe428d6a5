/*
 * Lays the items of Developer out as rows, draws them and hands presses and typing back to
 * Developer. Run fetches the list and rebuilds the rows; Draw and the input methods then work on
 * these rows, which hold indices into that list. Before the first Run there are no rows, so input
 * is refused and nothing is drawn. The edited field is remembered by name and therefore outlasts a
 * new layout.
 */
#include "engine/window/developer_view.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "base/text.h"
#include "engine/engine.h"
#include "engine/text_layout.h"
#include "engine/window/canvas.h"
#include "engine/window/sprite_sheet.h"

namespace engine {
namespace {

using Kind = Developer::Item::Kind;
using ZQ::Colour;
using ZQ::Rect;

constexpr int textSize = 15;
constexpr Colour dark{0.05f, 0.07f, 0.1f, 0.8f}, blue{0.2f, 0.35f, 0.6f, 0.9f}, mark{1, 0.2f, 0.6f};

// Run measures this same text and Draw writes it, so a change here keeps both in step.
std::string TextOf(const Developer::Item& item) {
    if (item.kind == Kind::Field) return ZQ::Str(item.name, ": ", item.text);
    return item.key.empty() ? item.text : ZQ::Str("[", item.key, "] ", item.text);
}

// The left and lower edges belong to the rectangle, the right and upper ones do not: two that
// touch never both contain a point.
bool Contains(const Rect& rect, Vec2 at) {
    return at.x >= rect.x && at.y >= rect.y && at.x < rect.x + rect.width && at.y < rect.y + rect.height;
}

void DrawFrame(Canvas& canvas, const Rect& rect, const Matrix& place) {
    canvas.Fill(mark, {rect.x, rect.y, rect.width, 1}, place);
    canvas.Fill(mark, {rect.x, rect.y + rect.height - 1, rect.width, 1}, place);
    canvas.Fill(mark, {rect.x, rect.y, 1, rect.height}, place);
    canvas.Fill(mark, {rect.x + rect.width - 1, rect.y, 1, rect.height}, place);
}

}  // namespace

void DeveloperView::Run() {
    _items = &Developer::Run();
    _rows.clear();
    const auto height = static_cast<float>(Engine::screenHeight());
    float left = 6, top = height;
    for (std::size_t i = 0; i < _items->size(); ++i) {
        if ((*_items)[i].kind == Kind::Mark) continue;
        // y points up, so rows go down from the top. At a height of 768 the 29th row lies at 14;
        // the next would lie at -12 and starts a second column at left 336, top 742.
        if ((top -= 26) < 0) left += 330, top = height - 26;
        // Of the 20, Draw puts 8 before the text; 12 remain behind it.
        const float width = LayOutText(TextOf((*_items)[i]), {.fontSize = textSize, .markup = false}).width + 20;
        _rows.push_back({i, {left, top, std::max(width, 200.0f), 24}});
    }
}

void DeveloperView::Draw(Canvas& canvas) const {
    if (!_items || _items->empty()) return;
    // Static, because the canvas finds a painted text again by the address of its look, which has
    // to be the same in each frame.
    static const Look look;
    const Matrix place =
        glm::ortho(0.0f, static_cast<float>(Engine::screenWidth()), 0.0f, static_cast<float>(Engine::screenHeight()));
    const auto write = [&](const std::string& text, const Rect& at, const Colour& back) {
        canvas.Fill(back, at, place);
        canvas.Write(text, textSize, look, {at.x + 8, at.y + at.height / 2}, place);
    };
    for (const Developer::Item& item : *_items)
        if (item.kind == Kind::Mark) DrawFrame(canvas, item.place, place);
    for (const Developer::Item& item : *_items) {
        if (item.kind != Kind::Mark || item.text.empty()) continue;
        const float width = LayOutText(item.text, {.fontSize = textSize, .markup = false}).width + 16;
        write(item.text, {item.place.x, item.place.y + item.place.height - 18, width, 18}, dark);
    }
    // Rows come last and so cover marks and their labels. Edited returns an address within _rows,
    // so comparing addresses finds the row that gets the caret.
    for (const Row& row : _rows)
        write(TextOf(ItemOf(row)) + (&row == Edited() ? "|" : ""), row.place,
              ItemOf(row).kind == Kind::Button ? blue : dark);
}

const DeveloperView::Row* DeveloperView::Edited() const {
    const auto row = std::ranges::find_if(
        _rows, [this](const Row& each) { return ItemOf(each).kind == Kind::Field && ItemOf(each).name == _edited; });
    // An empty name means that nothing is edited, even if some field has no name. The pointer
    // holds until the next Run clears the rows.
    return _edited.empty() || row == _rows.end() ? nullptr : &*row;
}

bool DeveloperView::Press(Vec2 at) {
    // Pressing anywhere, even beside the panels, ends the editing; a field that was hit starts it
    // anew.
    _edited.clear();
    const auto row = std::ranges::find_if(_rows, [at](const Row& each) { return Contains(each.place, at); });
    if (row == _rows.end()) return false;
    if (ItemOf(*row).kind == Kind::Button) Developer::Click(row->item);
    if (ItemOf(*row).kind == Kind::Field) _edited = ItemOf(*row).name;
    return true;
}

bool DeveloperView::Press(std::string_view key) {
    // While a field is edited, keys are left to Type. An empty key would match the items that have
    // none.
    if (Edited() || key.empty()) return false;
    const auto row = std::ranges::find_if(_rows, [&](const Row& each) { return ItemOf(each).key == key; });
    if (row != _rows.end()) Developer::Click(row->item);
    return row != _rows.end();
}

bool DeveloperView::Type(std::string_view text) {
    const Row* row = Edited();
    if (row) Developer::Edit(row->item, ItemOf(*row).text + std::string(text));
    return row;
}

bool DeveloperView::Backspace() {
    const Row* row = Edited();
    if (!row) return false;
    std::string text = ItemOf(*row).text;
    while (!text.empty() && (text.back() & 0xC0) == 0x80) text.pop_back();
    // The loop took the continuation bytes of UTF-8, this takes the first byte: for C3 A9 the loop
    // removes A9 and this C3. An empty field stays empty and still counts as handled.
    if (!text.empty()) text.pop_back();
    Developer::Edit(row->item, std::move(text));
    return true;
}

}  // namespace engine
