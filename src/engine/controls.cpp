// Buttons, toggles, sliders, input fields, pop-up lists.
#include <algorithm>

#include "base/text.h"
#include "engine/assets.h"
#include "engine/clock.h"
#include "engine/input.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "engine/pointer.h"
#include "engine/sound.h"

namespace engine {
namespace {

// Both belong to the whole program: one button's handlers are current at a time, and one field at
// most is edited.
Ref<Button> clicking;
Ref<InputField> edited;

std::vector<Toggle*>& Toggles() {
    static std::vector<Toggle*> toggles;
    return toggles;
}

// Two windows may use the same group number.
const Node* TopOf(const Node* node) {
    if (const Panel* window = WindowOf(node)) return window->node();
    while (node->parent()) node = node->parent();
    return node;
}

// In its window; behind the last one, the first.
InputField& NextField(InputField& field) {
    std::vector<InputField*> fields = TopOf(field.node())->AllBelow<InputField>();
    // With fields A, B, C and B given, the order becomes C, A, B. The field itself comes last, so
    // it is the answer when no other one is enabled.
    std::ranges::rotate(fields, std::ranges::find(fields, &field) + 1);
    return **std::ranges::find_if(fields, [](const InputField* each) { return each->enabled(); });
}

}  // namespace

Button* Button::current() { return clicking; }

void Button::Click() {
    if (clickSound && !sound.empty()) PlaySound(LoadSound(sound));
    // A handler may click another button. Putting the earlier one back keeps current() right for
    // the rest of the outer handlers.
    const Ref<Button> before = std::exchange(clicking, Ref<Button>(this));
    clicked();
    clicking = before;
}

void Button::Disabled() { _down = false; }
void Button::Pressed(bool down) { _down = down; }

void Toggle::on(bool value) {
    if (_on == value) return;
    _on = value;
    // Group 0 means no group. _on is set already, so the handlers of the toggles that go off see
    // this one on, and their own changed() runs before this one's. Turning off does not enter this
    // branch, so the calls go one level deep.
    if (_on && _group)
        for (Toggle* other : TopOf(node())->AllBelow<Toggle>(true))  // also those that run only later
            if (other != this && !other->destroyed() && other->_group == _group) other->on(false);
    Apply();
    changed();
}

// The toggle in the window with the highest order wins. Without a window it counts as order 0,
// which still beats the -1 at the start; between equals, the one created first stays.
Toggle* Toggle::ActiveOf(int group) {
    Toggle* found = nullptr;
    long long order = -1;
    for (Toggle* toggle : Toggles()) {
        if (!toggle->_on || toggle->_group != group || !toggle->running()) continue;
        const Panel* window = WindowOf(toggle->node());
        if (const long long its = window ? window->order() : 0; its > order) {
            order = its;
            found = toggle;
        }
    }
    return found;
}

void Toggle::Created() {
    Toggles().push_back(this);
    Apply();
}
// The list holds plain pointers, so a toggle must leave it before it is gone.
void Toggle::Destroyed() { std::erase(Toggles(), this); }

void Toggle::Tap() {
    // A tap cannot turn off the toggle that is on in a group; only another one of the group does
    // that.
    if (!_on || !_group) on(!_on);
}

void Toggle::Apply() {
    for (const Ref<Node>& shown : shownWhenOn)
        if (shown) shown->active(_on);
    for (const Ref<Node>& shown : shownWhenOff)
        if (shown) shown->active(!_on);
}

namespace {
// The way of a slider's thumb, from 0 to 1, in the slider's space.
struct Way {
    Vec2 from{0}, to{0};
};
// The way is that of the thumb's centre, so half a thumb stays free at each end: a width of 200
// and a thumb of 20 give 90 to either side. A vertical slider has its 0 at the greater y. Without
// a widget both ends coincide, and Frame then leaves the value alone.
Way WayOf(const Slider& slider) {
    const Widget* widget = slider.node()->Get<Widget>();
    if (!widget) return {};
    const Rect room = widget->rect();
    const Widget* thumb = slider.thumb ? slider.thumb->Get<Widget>() : nullptr;
    const Vec2 centre(room.x + room.width / 2, room.y + room.height / 2);
    if (slider.vertical) {
        const Vec2 half(0, (room.height - static_cast<float>(thumb ? thumb->height() : 0)) / 2);
        return {centre + half, centre - half};
    }
    const Vec2 half((room.width - static_cast<float>(thumb ? thumb->width() : 0)) / 2, 0);
    return {centre - half, centre + half};
}
}  // namespace

void Slider::value(float given) {
    given = std::clamp(given, 0.0f, 1.0f);
    // An unchanged value raises no changed(), so a handler may set the same value again without
    // going round in circles.
    if (given == value()) return;
    Take(given);
    Show();
    changed();
}

void Slider::Loaded() { Show(); }
void Slider::Disabled() { _dragging = false; }
void Slider::Pressed(bool down) { _dragging = down && enabled(); }

void Slider::Frame() {
    if (!_dragging) return;
    const Way way = WayOf(*this);
    const Vec2 length = way.to - way.from;
    // Projects the finger onto the way, so movement across it does not count. From (-90, 0) to
    // (90, 0) with the finger at (0, 40), this is 90 * 180 / 180² = 0.5. value() clamps what lies
    // beyond the ends.
    if (const float square = glm::dot(length, length); square > 0)
        value(glm::dot(Vec2(PointIn(node(), Input::position())) - way.from, length) / square);
}

void Slider::Show() {
    if (fill) fill->fill(value());
    if (!thumb) return;
    const Way way = WayOf(*this);
    thumb->localPosition(Vec3(glm::mix(way.from, way.to, value()), thumb->localPosition().z));
}

// While everything fits there is nothing to scroll, and the bar keeps the value that it was given.
float ScrollBar::value() const { return view && view->moves() ? view->position() : _value; }

void ScrollBar::Take(float value) {
    _value = value;
    if (view) view->position(value);
}

void ScrollBar::LateFrame() {
    if (Widget* groove = node()->Get<Widget>(); groove && view) groove->alpha(view->moves() ? 1 : 0);
    // The view's position can change without a call of value(float), so the bar compares it with
    // what it showed last.
    if (const float now = value(); now != _shown) {
        _shown = now;
        Show();
    }
}

namespace {
// Steps back over UTF-8 continuation bytes, 10xxxxxx, to the start of the character before. Behind
// "é", which is C3 A9, 2 goes to 1, where A9 still continues, then to 0, where C3 stops it. At 0
// it stays.
std::size_t Before(const std::string& text, std::size_t at) {
    while (at > 0 && (text[--at] & 0xC0) == 0x80) {
    }
    return at;
}
std::size_t Behind(const std::string& text, std::size_t at) {
    if (at < text.size()) ZQ::NextCharacter(text, at);
    return at;
}
float Width(std::string_view text, int fontSize) {
    float width = 0;
    for (std::size_t at = 0; at < text.size();) width += WidthOf(ZQ::NextCharacter(text, at), fontSize);
    return width;
}
// One dot for each character, not each byte. A dot has three bytes itself, so a cursor into the
// text does not fit the dots; Show converts the parts before and behind the caret separately.
std::string Dots(std::string_view text) {
    std::string dots;
    for (std::size_t at = 0; at < text.size(); ZQ::NextCharacter(text, at)) dots += "•";
    return dots;
}
// Where a caret behind so many bytes of the text stands in its layout.
Vec2 CaretPlace(const std::string& text, std::size_t cursor, const TextLayout& layout) {
    Vec2 place(0, layout.height / 2);
    std::size_t from = 0;
    for (const TextRun& line : layout.runs) {
        // For "ab cd" in the lines "ab" and "cd", cursor 4 first gets the end of "ab", then the
        // second line is found at 3 and the caret goes behind "c". With cursor 2 the second line
        // lies beyond it, and the end of "ab" stands. A line that is not found gives npos, which
        // ends the loop too.
        from = text.find(line.text, from);  // the spaces between two lines are in neither
        if (from > cursor) break;
        place = {line.x + Width(std::string_view(text).substr(from, std::min(cursor - from, line.text.size())),
                                layout.fontSize),
                 line.y};
        from += line.text.size();
    }
    return place;
}
}  // namespace

InputField* InputField::current() { return edited; }

void InputField::value(std::string text) {
    // The limit counts UTF-16 units, while _cursor counts bytes. A limit of 0 means none.
    if (maxLength > 0) text = ZQ::Utf16Cut(text, 0, maxLength);
    if (text == _value) return;
    _value = std::move(text);
    _cursor = std::min(_cursor, _value.size());
    Show();
    changed();
}

void InputField::editing(bool value) {
    if (value == editing()) return;
    // edited changes before the old field is shown again, so that field finds itself no longer
    // edited and hides its caret.
    const Ref<InputField> before = std::exchange(edited, Ref<InputField>(value ? this : nullptr));
    if (before) before->Show();
    _cursor = _value.size();
    Show();
}

void InputField::Loaded() {
    placeholder = ResolvedText(placeholder);
    Show();
}
void InputField::Disabled() { editing(false); }

void InputField::Frame() {
    // Blinks by real time: visible in the first half of each second.
    if (caret && editing()) caret->active(std::fmod(Time().realNow, 1.0) < 0.5);
}

void InputField::Type(std::string_view text) {
    std::string typed;
    // Drops control characters such as line breaks. The cast matters where char is signed: the
    // bytes of characters beyond ASCII would be negative and get lost.
    for (const char c : text)
        if (static_cast<unsigned char>(c) >= ' ') typed += c;
    // Cuts what is typed and not the end of the value: with a limit of 4, "xy" typed before "abc"
    // gives "xabc".
    if (maxLength > 0) typed = ZQ::Utf16Cut(typed, 0, maxLength - ZQ::Utf16Length(_value));
    std::string whole = _value;
    whole.insert(_cursor, typed);
    // Moved before value(), which shows the field with its caret.
    _cursor += typed.size();
    value(std::move(whole));
}

void InputField::Press(Input::Key key) {
    // The cursor is set first because value() shows the field. At either end of the text nothing
    // is erased, and value() returns without changed().
    const auto erase = [&](std::size_t from, std::size_t to) {
        std::string rest = _value;
        rest.erase(from, to - from);
        _cursor = from;
        value(std::move(rest));
    };
    switch (key) {
        case Input::Key::Backspace:
            return erase(Before(_value, _cursor), _cursor);
        case Input::Key::Delete:
            return erase(_cursor, Behind(_value, _cursor));
        case Input::Key::Left:
            _cursor = Before(_value, _cursor);
            break;
        case Input::Key::Right:
            _cursor = Behind(_value, _cursor);
            break;
        case Input::Key::Home:
            _cursor = 0;
            break;
        case Input::Key::End:
            _cursor = _value.size();
            break;
        case Input::Key::Enter:
            // Editing ends before the handlers run, so one of them may start it again, here or in
            // another field.
            editing(false);
            return submitted();
        case Input::Key::Tab:
            return NextField(*this).editing(true);
    }
    Show();
}

void InputField::Show() {
    if (caret) caret->active(editing());
    if (!label) return;
    std::string left = _value.substr(0, _cursor), right = _value.substr(_cursor);
    if (password) left = Dots(left), right = Dots(right);
    // Without a caret to keep in view, all the text counts as right of it, so a long one shows its
    // beginning.
    if (!editing()) right = left + right, left.clear();

    label->text("");  // its width is then what the layout gave it, or 0 where it follows the text
    const auto room = static_cast<float>(label->width());
    // What stands before the caret loses characters at its front until it fits; then what stands
    // behind loses them at its end. The caret thus stays visible. A label without a width of its
    // own, or with several lines, is not cut.
    if (const int size = label->fontSize(); room > 0 && label->oneLine()) {
        while (Width(left, size) > room) left.erase(0, Behind(left, 0));
        while (!right.empty() && Width(left, size) + Width(right, size) > room)
            right.erase(Before(right, right.size()));
    }
    const bool empty = _value.empty() && !editing();
    label->alpha(empty ? 0.5f : 1);
    label->text(empty ? placeholder : left + right);
    if (caret) {
        // left has been cut by now, so its size is the caret's place in the shown text and not in
        // _value.
        const Vec2 place = label->textCorner() + CaretPlace(label->text(), left.size(), label->layout());
        caret->position(label->node()->ToWorld(Vec3(place, 0)));
    }
}

void PopupList::value(std::string item) {
    if (item == _value) return;
    _value = std::move(item);
    if (label) label->text(_value);
    changed();
}

void PopupList::Loaded() {
    for (std::string& item : items) item = ResolvedText(item);
    // Takes the first item without changed(), since nobody has chosen it.
    if (_value.empty() && !items.empty()) _value = items.front();
    if (label) label->text(_value);
}

void PopupList::Created() {
    if (list) list->active(false);
    if (line) line->active(false);
    if (button) button->clicked.Add(this, &PopupList::Open);
}

void PopupList::Open() {
    if (!list || !line) return;
    // A second click on the button closes the list.
    if (list->active()) return Close();
    list->active(true);
    Vec3 place = line->localPosition();
    for (const std::string& item : items) {
        // line is the pattern and stays inactive; each copy is placed, filled and only then shown,
        // one below the other by its height.
        Node* copy = Node::Copy(line, line->parent());
        copy->localPosition(place);
        if (Label* text = copy->Below<Label>(true)) text->text(item);
        // Closes first, so that handlers of changed() find the list closed. The item is captured
        // as a copy.
        if (Button* choice = copy->Below<Button>(true))
            choice->clicked.Add(this, [this, item] {
                Close();
                value(item);
            });
        copy->active(true);
        if (const Widget* size = copy->Get<Widget>()) place.y -= static_cast<float>(size->height());
        _lines.push_back(copy);
    }
}

void PopupList::Close() {
    for (const Ref<Node>& made : _lines) Node::Destroy(made);
    _lines.clear();
    if (list) list->active(false);
}

// A touch elsewhere closes it.
void PopupList::Frame() {
    if (_lines.empty() || !Input::wentDown()) return;
    const Node* touched = WidgetAt(Input::position());
    // Touches on the list are left to its lines. One on the control's own node is left to the
    // button: if it closed the list here, the click that follows would open it again.
    if (!touched || !(touched->IsBelow(list) || touched->IsBelow(node()))) Close();
}

}  // namespace engine
