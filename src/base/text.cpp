/*
 * Reads, splits and writes UTF-8 text without changing its input. Trimmed, Split and Fields return
 * views into the caller's characters, so that text must outlive the result. NextCharacter is the
 * one decoder: it moves a byte position forward, and the two UTF-16 functions step through it to
 * count characters above U+FFFF as two units. AppendCharacter is the way back from a code point to
 * bytes.
 */
#include "base/text.h"

namespace ZQ {

std::string_view Trimmed(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    const auto first = text.find_first_not_of(blanks);
    // Once one non-blank is found, the search from the end must find one too, so the subtraction
    // cannot go wrong.
    return first == text.npos ? std::string_view() : text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

std::vector<std::string_view> Split(std::string_view text, std::string_view separators) {
    std::vector<std::string_view> pieces;
    while (!text.empty()) {
        // Without a further separator, npos shrinks to the text's size and the rest becomes the
        // last piece.
        const std::size_t end = std::min(text.find_first_of(separators), text.size());
        if (end > 0) pieces.push_back(text.substr(0, end));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return pieces;
}

std::vector<std::string_view> Fields(std::string_view text, char separator) {
    std::vector<std::string_view> fields;
    for (;;) {
        // "a,,b" gives "a", "" and "b"; a separator at the very end adds a last empty field, and
        // an empty text gives one.
        const std::size_t end = text.find(separator);
        fields.push_back(text.substr(0, end));
        if (end == text.npos) return fields;
        text.remove_prefix(end + 1);
    }
}

std::string ToLower(std::string_view text) {
    std::string out(text);
    // Bytes of multi-byte UTF-8 characters lie outside A to Z and pass through unchanged.
    for (char& c : out)
        if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
    return out;
}

char32_t NextCharacter(std::string_view text, std::size_t& position) {
    const auto byte = [&](std::size_t at) { return at < text.size() ? static_cast<unsigned char>(text[at]) : 0u; };
    // The position moves by one even on damage, so a caller's loop ends, and the byte after a bad
    // one is read afresh. Past the end, a byte reads as 0, which is no continuation byte: a
    // cut-off character becomes U+FFFD.
    const unsigned first = byte(position++);
    if (first < 0x80) return first;
    const int more = first >= 0xF0 && first < 0xF5   ? 3
                     : first >= 0xE0 && first < 0xF0 ? 2
                     : first >= 0xC2 && first < 0xE0 ? 1
                                                     : 0;
    if (more == 0) return 0xFFFD;
    // Keeps the payload bits of the first byte. C3 A9: one more byte follows, C3 & 1F is 3, and 3
    // << 6 | 29 makes E9.
    char32_t character = first & (0x3Fu >> more);
    for (int i = 0; i < more; ++i) {
        if ((byte(position + static_cast<std::size_t>(i)) & 0xC0) != 0x80) return 0xFFFD;
        character = character << 6 | (byte(position + static_cast<std::size_t>(i)) & 0x3F);
    }
    // The smallest value each length may hold; E0 80 80 decodes to 0, is below 0x800 and so is
    // refused.
    constexpr char32_t least[] = {0, 0x80, 0x800, 0x10000};
    if (character < least[more] || character > 0x10FFFF || (character >= 0xD800 && character < 0xE000)) return 0xFFFD;
    position += static_cast<std::size_t>(more);
    return character;
}

void AppendCharacter(std::string& out, char32_t c) {
    const auto put = [&](char32_t byte) { out += static_cast<char>(byte); };
    if (c < 0x80) return put(c);
    if (c < 0x800)
        put(0xC0 | c >> 6);
    else if (c < 0x10000)
        put(0xE0 | c >> 12), put(0x80 | (c >> 6 & 0x3F));
    else
        put(0xF0 | c >> 18), put(0x80 | (c >> 12 & 0x3F)), put(0x80 | (c >> 6 & 0x3F));
    // The last six bits are shared by all longer forms: U+20AC puts E2 and 82 above, and AC here.
    put(0x80 | (c & 0x3F));
}

int Utf16Length(std::string_view text) {
    int units = 0;
    for (std::size_t at = 0; at < text.size();) units += NextCharacter(text, at) > 0xFFFF ? 2 : 1;
    return units;
}

std::string Utf16Cut(std::string_view text, int start, int count) {
    std::string out;
    int unit = 0;
    for (std::size_t at = 0; at < text.size();) {
        const std::size_t begin = at;
        const int width = NextCharacter(text, at) > 0xFFFF ? 2 : 1;
        // A pair that straddles either edge is dropped whole: from "a", U+1F600, "b", a cut at 0
        // of 2 units gives just "a". The original bytes are copied, so damaged ones stay as they
        // were.
        if (unit >= start && unit + width <= start + count) out += text.substr(begin, at - begin);
        unit += width;
        if (unit >= start + count) break;
    }
    return out;
}

}  // namespace ZQ
