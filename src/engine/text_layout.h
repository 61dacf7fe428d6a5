#pragma once
// Where a label's characters stand. Back ends draw the runs as they are, so a text looks as it measures.

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/shapes.h"

namespace engine {

// Characters of one line and one colour.
struct TextRun {
    std::string text;
    float x = 0, y = 0;  // left end, half way up the line, from the lower left corner of the whole text
    float width = 0;
    std::optional<ZQ::Colour> colour;  // none: the label's own
    bool struck = false;
};

struct TextLayout {
    std::vector<TextRun> runs;
    int fontSize = 0;  // smaller than asked for where a text had to shrink
    float width = 0, height = 0;
    bool wholeWords = true;  // no word was longer than a line
};

enum class TextAlign { Left, Centre, Right };
BOOST_DESCRIBE_ENUM(TextAlign, Left, Centre, Right)

struct TextShape {
    int fontSize = 24, lineSpacing = 0;
    TextAlign align = TextAlign::Centre;
    float wrapWidth = 0;  // 0: only where the text itself begins a new line
    bool markup = true;
};

// Reads the markup [RRGGBB], [RRGGBBAA], [-], [s] and [/s]; any other bracket prints. An empty text is one line high.
TextLayout LayOutText(std::string_view text, const TextShape& shape);

// How wide a character is printed: the window's fonts. Without them it is half the font size up to U+02FF and the whole
// size above.
using CharacterWidth = std::function<float(char32_t character, int fontSize)>;
void SetCharacterWidth(CharacterWidth measure);
float WidthOf(char32_t character, int fontSize);

}  // namespace engine
