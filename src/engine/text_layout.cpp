/*
 * Turns a string with inline markup into positioned runs. Read gives each character a width and
 * the index of a style, BreakIntoLines cuts the characters into index ranges that fit the room,
 * and LayOutText places those ranges and gathers neighbours of one style into runs. Widths come
 * from WidthOf, so a function given to SetCharacterWidth counts only for layouts made afterwards.
 */
#include "engine/text_layout.h"

#include <algorithm>

#include "base/text.h"

namespace engine {
namespace {

CharacterWidth& Measure() {
    static CharacterWidth measure;
    return measure;
}

struct Style {
    std::optional<ZQ::Colour> colour;
    bool struck = false;
};

struct Character {
    char32_t sign;
    float width;
    std::size_t style;  // in Text::styles
};

struct Text {
    std::vector<Character> characters;
    std::vector<Style> styles;
};

// The length of the markup that begins here, 0 if none does. What it says goes to `colours` and `struck`.
std::size_t ReadMarkup(std::string_view text, std::vector<ZQ::Colour>& colours, bool& struck) {
    // Ten bytes hold the longest markup, [RRGGBBAA], so no bracket further on is looked for. The
    // text must not be empty, since front() is read next.
    const std::size_t end = text.substr(0, 10).find(']');
    if (text.front() != '[' || end == text.npos) return 0;
    const std::string_view inside = text.substr(1, end - 1);
    if (inside == "-") {
        if (!colours.empty()) colours.pop_back();
    } else if (inside == "s" || inside == "/s") {
        struck = inside == "s";
    } else if (const auto colour = inside.starts_with('#') ? std::nullopt : ZQ::ColourFromHex(inside)) {
        colours.push_back(*colour);
    } else {
        return 0;
    }
    return end + 1;
}

Text Read(std::string_view text, const TextShape& shape) {
    Text read;
    read.styles.emplace_back();
    std::vector<ZQ::Colour> colours;
    bool struck = false;
    for (std::size_t at = 0; at < text.size();) {
        if (const std::size_t length = shape.markup ? ReadMarkup(text.substr(at), colours, struck) : 0) {
            at += length;
            // Each markup adds a style, even one equal to the last, so a character can refer to
            // the newest one by index.
            read.styles.push_back({colours.empty() ? std::nullopt : std::optional(colours.back()), struck});
            continue;
        }
        const char32_t sign = ZQ::NextCharacter(text, at);
        if (sign == '\r') continue;
        // The line break stays in the list, at width 0, for BreakIntoLines to find.
        read.characters.push_back({sign, sign == '\n' ? 0 : WidthOf(sign, shape.fontSize), read.styles.size() - 1});
    }
    return read;
}

bool IsSpace(char32_t sign) { return sign == ' ' || sign == 0x3000; }

// Between signs that are no letters of a word, unless the first one opens a phrase or the second one closes it.
bool MayBreakBetween(char32_t before, char32_t after) {
    constexpr std::u32string_view opening = U"（《〈「『【〔［“‘([{";
    constexpr std::u32string_view closing = U"，。、！？：；）》〉」』】〕］”’…·～％,.!?:;)]}%";
    if (opening.find(before) != opening.npos || closing.find(after) != closing.npos) return false;
    return IsSpace(before) || before > 0x2FF || after > 0x2FF;
}

struct Line {
    std::size_t from, to;
    float width;
};

// With room 50 and every character 10 wide, "ab cdef" overflows at e: the break noted before c
// gives the lines "ab", 20 wide, and "cdef", 40 wide.
std::vector<Line> BreakIntoLines(const std::vector<Character>& characters, float room, bool& wholeWords) {
    std::vector<Line> lines;
    std::size_t from = 0, breakAt = 0;
    float width = 0, widthAtBreak = 0;
    for (std::size_t i = 0; i < characters.size(); ++i) {
        const Character& next = characters[i];
        if (next.sign == '\n') {
            lines.push_back({from, i, width});
            from = breakAt = i + 1;
            width = 0;
            continue;
        }
        if (i > from && MayBreakBetween(characters[i - 1].sign, next.sign)) {
            breakAt = i;
            widthAtBreak = width;
        }
        // A space may hang over the edge, and a line takes its first character however narrow the
        // room is.
        if (room > 0 && i > from && width + next.width > room && !IsSpace(next.sign)) {
            if (breakAt == from) {
                wholeWords = false;
                breakAt = i;
                widthAtBreak = width;
            }
            // What stands after the break moves to the next line. This must come before the loop
            // below takes the trailing spaces out of widthAtBreak.
            width -= widthAtBreak;
            std::size_t end = breakAt;
            while (end > from && IsSpace(characters[end - 1].sign)) widthAtBreak -= characters[--end].width;
            lines.push_back({from, end, widthAtBreak});
            from = breakAt;
        }
        width += next.width;
    }
    // Pushed even when nothing is left, so a text that ends in a line break gets its empty last
    // line.
    lines.push_back({from, characters.size(), width});
    return lines;
}

}  // namespace

void SetCharacterWidth(CharacterWidth measure) { Measure() = std::move(measure); }

float WidthOf(char32_t character, int fontSize) {
    if (Measure()) return Measure()(character, fontSize);
    return static_cast<float>(fontSize) * (character > 0x2FF ? 1.0f : 0.5f);
}

TextLayout LayOutText(std::string_view text, const TextShape& shape) {
    const Text read = Read(text, shape);
    TextLayout layout{.fontSize = shape.fontSize};
    const std::vector<Line> lines = BreakIntoLines(read.characters, shape.wrapWidth, layout.wholeWords);
    for (const Line& line : lines) layout.width = std::max(layout.width, line.width);

    const int count = static_cast<int>(lines.size());
    const int pitch = shape.fontSize + shape.lineSpacing;
    layout.height = static_cast<float>(count * pitch - shape.lineSpacing);
    for (int number = 0; number < count; ++number) {
        const Line& line = lines[static_cast<std::size_t>(number)];
        // Left, Centre and Right count as 0, 1 and 2, so none, half or all of the free room goes
        // before the line.
        float x = (layout.width - line.width) * static_cast<float>(shape.align) / 2;
        // With font size 20 and spacing 4, two lines are 44 high and their middles lie at 34 and
        // 10.
        const float y = layout.height - static_cast<float>(number * pitch) - static_cast<float>(shape.fontSize) / 2;
        // No character has this index, so the first one of each line opens a run, and runs.back()
        // exists below.
        std::size_t style = read.styles.size();
        for (std::size_t i = line.from; i < line.to; ++i) {
            const Character& character = read.characters[i];
            if (character.style != style) {
                style = character.style;
                layout.runs.push_back(
                    {.x = x, .y = y, .colour = read.styles[style].colour, .struck = read.styles[style].struck});
            }
            ZQ::AppendCharacter(layout.runs.back().text, character.sign);
            layout.runs.back().width += character.width;
            x += character.width;
        }
    }
    return layout;
}

}  // namespace engine
