#pragma once
#include <string>

#include "engine/component.h"

namespace engine {
class Label;
}

namespace ZQ {

// Reveals the text of its label character by character, from the start whenever it is switched on.
class TextPrintHelper : public engine::Component {
public:
    float printInterval = 1;  // seconds a step

    void SetText(const std::string& text);
    // From its first character, where the label has a helper; else all at once.
    static void Print(engine::Label& label, const std::string& text);

protected:
    void Created() override;
    void Enabled() override { _curIndex = 0; }
    void Frame() override;

private:
    void SkipRichText();

    std::string _text;
    engine::Ref<engine::Label> _label;
    int _curIndex = 0, _textLen = 0;  // UTF-16 units
    float _lastPrintTime = 0;         // seconds since the last step

    BOOST_DESCRIBE_CLASS(TextPrintHelper, (), (printInterval), (), ())
};

}  // namespace ZQ
