/*
 * Reveals a label's text in timed steps, each showing a longer piece cut from the whole.
 */
#include "game/core/ui/text_print_helper.h"

#include "base/text.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

void TextPrintHelper::SetText(const std::string& text) {
    _text = text;
    _textLen = Utf16Length(text);
}

void TextPrintHelper::Print(engine::Label& label, const std::string& text) {
    auto* helper = label.node()->Get<TextPrintHelper>();
    label.text(helper ? "" : text);
    if (!helper) return;
    helper->SetText(text);
    // Set here as well, for a helper that is already enabled.
    helper->_curIndex = 0;
    helper->enabled(true);
}

void TextPrintHelper::Created() { _label = node()->Get<engine::Label>(); }

void TextPrintHelper::Frame() {
    // With 2.5 seconds gathered and an interval of 1, two steps run and 0.5 is left over.
    for (; _curIndex <= _textLen && _lastPrintTime > printInterval; ++_curIndex) {  // a long frame brings several
        _lastPrintTime -= printInterval;
        SkipRichText();
        if (_label) _label->text(Utf16Cut(_text, 0, _curIndex));
    }
    if (_curIndex <= _textLen) _lastPrintTime += engine::Time().frame;
}

// A markup tag shows at once: half of one would be read as words.
void TextPrintHelper::SkipRichText() {
    // The cut's size turns the UTF-16 index into a byte offset. In "ab[c]d" at index 2 the tag
    // ends at byte 4, so the index becomes 5. A '[' without a ']' counts as plain text.
    const std::size_t next = Utf16Cut(_text, 0, _curIndex).size();
    if (next >= _text.size() || _text[next] != '[') return;
    const std::size_t end = _text.find(']', next);
    if (end != _text.npos) _curIndex = Utf16Length(std::string_view(_text).substr(0, end + 1));
}

}  // namespace ZQ
