#include "engine/window/developer_view.h"

#include <glm/gtc/matrix_transform.hpp>

#include "core/base/text.h"
#include "engine/engine.h"
#include "engine/window/canvas.h"
#include "engine/window/sprite_sheet.h"

namespace engine {
namespace {

using Kind = Developer::Item::Kind;
using ZQ::Colour;
using ZQ::Rect;

constexpr float textSize = 15;

Rect RowAt(int row) {
    return {10, static_cast<float>(Engine::screenHeight()) - 30 * (static_cast<float>(row) + 1), 260, 26};
}

}  // namespace

void DeveloperView::Draw(Canvas& canvas) const {
    static const Look text;
    const Matrix place =
        glm::ortho(0.0f, static_cast<float>(Engine::screenWidth()), 0.0f, static_cast<float>(Engine::screenHeight()));
    for (int row = 0; _items && row < static_cast<int>(_items->size()); ++row) {
        const Developer::Item& item = (*_items)[row];
        const Rect at = RowAt(row);
        const Colour back = item.kind == Kind::Button ? Colour{0.2f, 0.35f, 0.6f, 0.9f} : Colour{0, 0, 0, 0.7f};
        canvas.Fill(back, at, place);
        const std::string shown =
            item.kind == Kind::Field ? ZQ::Str(item.name, ": ", item.text, row == EditedRow() ? "|" : "") : item.text;
        canvas.Write(shown, textSize, text, {at.x + 8, at.y + at.height / 2}, place);
    }
}

int DeveloperView::EditedRow() const {
    for (int row = 0; _items && !_edited.empty() && row < static_cast<int>(_items->size()); ++row)
        if ((*_items)[row].kind == Kind::Field && (*_items)[row].name == _edited) return row;
    return -1;
}

bool DeveloperView::Press(Vec2 at) {
    _edited.clear();
    for (int row = 0; _items && row < static_cast<int>(_items->size()); ++row) {
        const Rect rect = RowAt(row);
        if (at.x < rect.x || at.y < rect.y || at.x > rect.x + rect.width || at.y > rect.y + rect.height) continue;
        if ((*_items)[row].kind == Kind::Button) Developer::Click(row);
        if ((*_items)[row].kind == Kind::Field) _edited = (*_items)[row].name;
        return true;
    }
    return false;
}

bool DeveloperView::Type(std::string_view text) {
    const int row = EditedRow();
    if (row >= 0) Developer::Edit(row, (*_items)[row].text + std::string(text));
    return row >= 0;
}

bool DeveloperView::Backspace() {
    const int row = EditedRow();
    if (row < 0) return false;
    std::string text = (*_items)[row].text;
    while (!text.empty() && (text.back() & 0xC0) == 0x80) text.pop_back();
    if (!text.empty()) text.pop_back();
    Developer::Edit(row, std::move(text));
    return true;
}

}  // namespace engine
