/*
 * Turns text that describes pictures and text styles into the pictures and looks of a SpriteSheet,
 * and finds them by name. Work goes in two passes: SheetReader::AddFile stores definitions and
 * $words as raw text, then MakePictures puts the words in and parses each piece with a WordReader.
 * A piece of a picture is a size, a use of another picture or template, or a layer with a shape or
 * glyph. Mistakes are logged with file and line, and the remaining pictures are still made. Load
 * starts afresh while Read adds to what is there.
 */
#include "engine/window/sprite_sheet.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <filesystem>
#include <optional>
#include <set>

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/window/shape.h"

namespace engine {
namespace {

using ZQ::Colour;
using ZQ::ParseNumber;
using ZQ::Str;
using ZQ::Trimmed;

// The pieces between separators that stand outside of brackets.
std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> pieces;
    int depth = 0;
    std::size_t start = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // Counts open brackets, so that "card(a, b) turn 5" split at blanks gives "card(a, b)",
        // "turn" and "5". A closing bracket too many makes the depth negative, which does not stop
        // the splitting.
        depth += (text[i] == '(') - (text[i] == ')');
        if (text[i] != separator || depth > 0) continue;
        pieces.push_back(Trimmed(text.substr(start, i - start)));
        start = i + 1;
    }
    // The rest after the last separator. Even an empty text thus gives one piece, an empty one.
    pieces.push_back(Trimmed(text.substr(start)));
    return pieces;
}

struct Call {  // name(argument, argument)
    std::string_view name;
    std::vector<std::string_view> arguments;
};

// Unless there is an opening bracket and the text ends in a closing one, all of it is the name.
// "card()" has one argument, an empty one, as Split returns at least one piece. The views look
// into `text`, which must outlive them.
Call ReadCall(std::string_view text) {
    const std::size_t open = text.find('(');
    if (open == text.npos || text.back() != ')') return {text, {}};
    return {Trimmed(text.substr(0, open)), Split(text.substr(open + 1, text.size() - open - 2), ',')};
}

// "speeds.atlas.sprites" is the atlas "speeds", "signs_En.sprites" the English twin "signs_En"; other files are none.
std::string AtlasOf(const std::string& file) {
    // Takes off the folder and ".sprites"; the "speeds.atlas" that is left has an extension of its
    // own to test.
    const std::filesystem::path name = std::filesystem::path(file).stem();
    if (name.extension() == ".atlas") return name.stem();
    return ZQ::ToLower(name.string()).ends_with("_en") ? name.string() : "";
}

bool IsWordPart(char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; }

// RRGGBB or RRGGBBAA, then any number of +20, -20 and /50.
std::optional<Colour> ReadColour(std::string_view text) {
    const std::size_t end = std::min(text.find_first_of("+-/"), text.size());
    std::optional<Colour> colour = ZQ::ColourFromHex(text.substr(0, end));
    // Changes apply from left to right, each to the result of the one before: a channel of 0.5
    // becomes 0.6 with +20, a fifth of the way to 1, and then 0.48 with -20. "/50" halves the
    // opacity and leaves the channels alone. A change without a valid number makes the whole word
    // no colour.
    for (std::size_t at = end; colour && at < text.size();) {
        const char sign = text[at];
        const std::size_t next = std::min(text.find_first_of("+-/", at + 1), text.size());
        const std::optional<float> percent = ParseNumber<float>(text.substr(at + 1, next - at - 1));
        if (!percent) return std::nullopt;
        const float part = *percent / 100;
        for (float* c : {&colour->r, &colour->g, &colour->b}) {
            if (sign == '+') *c += (1 - *c) * part;
            if (sign == '-') *c *= 1 - part;
        }
        if (sign == '/') colour->a *= part;
        at = next;
    }
    return colour;
}

// Reads the words of one layer or look. The first thing that is wrong stays in `error`.
class WordReader {
public:
    // Several blanks in a row leave empty pieces, which are dropped. The words are views into
    // `text`, so it must live as long as the reader.
    explicit WordReader(std::string_view text) {
        for (std::string_view word : Split(text, ' '))
            if (!word.empty()) _words.push_back(word);
    }

    std::string error;

    // Also false after a mistake, which ends the loops over the words.
    bool more() const { return error.empty() && _next < _words.size(); }
    std::string_view Peek() const { return _next < _words.size() ? _words[_next] : std::string_view(); }
    // Past the end it notes the mistake and hands out an empty word, so callers can read on and
    // look at `error` once they are done.
    std::string_view Next() {
        if (_next >= _words.size()) return Fail("something is missing at the end"), "";
        return _words[_next++];
    }
    void Fail(std::string text) {
        if (error.empty()) error = std::move(text);
    }

    // Gives 0 for a bad number. At the end of the words Next has failed first, so its message is
    // the one that stays.
    float Number() {
        const std::string_view word = Next();
        const std::optional<float> number = ParseNumber<float>(word);
        if (!number) Fail(Str("\"", word, "\" is no number"));
        return number.value_or(0);
    }
    // Takes the word only if it is a length, else leaves it to be read as the next keyword. "50%"
    // becomes a part of 0.5, "12" becomes 12 units.
    std::optional<Length> MaybeLength() {
        std::string_view word = Peek();
        const bool part = word.ends_with('%');
        if (part) word.remove_suffix(1);
        const std::optional<float> number = ParseNumber<float>(word);
        if (!number) return std::nullopt;
        ++_next;
        return part ? Length{0, *number / 100} : Length{*number, 0};
    }
    std::optional<Colour> MaybeColour() {
        const std::optional<Colour> colour = ReadColour(Peek());
        if (colour) ++_next;
        return colour;
    }
    Colour ReadColourHere() {
        const std::optional<Colour> colour = MaybeColour();
        if (!colour) Fail(Str("\"", Peek(), "\" is no colour"));
        return colour.value_or(Colour());
    }

private:
    std::vector<std::string_view> _words;
    std::size_t _next = 0;
};

Stroke ReadStroke(WordReader& words) {
    Stroke stroke;
    stroke.width = words.Number();
    stroke.top = words.ReadColourHere();
    // The second colour is optional; without it the stroke has one colour from top to bottom.
    stroke.bottom = words.MaybeColour().value_or(stroke.top);
    return stroke;
}

Shade ReadShade(WordReader& words) {
    Shade shade;
    shade.offset.x = words.Number();
    shade.offset.y = words.Number();
    shade.blur = words.Number();
    shade.colour = words.ReadColourHere();
    return shade;
}

// True if the word is known, even when what follows it is wrong; that mistake waits in `words`.
// False has consumed nothing, so the caller can report the word. A repeated "shadow" or "inner"
// adds another, while the other words replace what was set.
bool ReadLookWord(std::string_view word, WordReader& words, Look& look) {
    if (word == "fill" || word == "spot") {
        look.spot = word == "spot";
        // One colour must follow; the loop takes more until a word is none.
        look.fill = {words.ReadColourHere()};
        while (const std::optional<Colour> colour = words.MaybeColour()) look.fill.push_back(*colour);
    } else if (word == "outline") {
        look.outline = ReadStroke(words);
    } else if (word == "rim") {
        look.rim = ReadStroke(words);
    } else if (word == "shadow") {
        look.shadows.push_back(ReadShade(words));
    } else if (word == "inner") {
        look.inner.push_back(ReadShade(words));
    } else if (word == "grain") {
        look.grain = words.Number() / 100;
        look.grainSize = words.Number();
    } else if (word == "blur") {
        look.blur = words.Number();
    } else if (word == "bold") {
        look.bold = words.Number() / 100;
    } else if (word == "alpha") {
        look.alpha = words.Number() / 100;
    } else {
        return false;
    }
    return true;
}

void ReadEdges(WordReader& words, PictureLayer& layer) {
    std::vector<Length> lengths;
    while (const std::optional<Length> length = words.MaybeLength()) lengths.push_back(*length);
    // One length serves all four edges. Two are for the sides, then for top and bottom: "in 10 5%"
    // gives left 10, top 5%, right 10, bottom 5%. Any other count but four leaves the layer as it
    // was.
    if (lengths.size() == 1) lengths.resize(4, lengths[0]);
    if (lengths.size() == 2) lengths = {lengths[0], lengths[1], lengths[0], lengths[1]};
    if (lengths.size() != 4) return words.Fail("\"in\" takes one, two or four lengths");
    layer.left = lengths[0], layer.top = lengths[1], layer.right = lengths[2], layer.bottom = lengths[3];
}

bool ReadPlaceWord(std::string_view word, WordReader& words, PictureLayer& layer) {
    if (word == "in") {
        ReadEdges(words, layer);
    } else if (word == "size") {
        const std::optional<Length> width = words.MaybeLength();
        if (!width) words.Fail("\"size\" takes one or two lengths");
        layer.width = width.value_or(Length());
        // One length serves for both: "size 40" is 40 by 40.
        layer.height = words.MaybeLength().value_or(layer.width);
    } else if (word == "at") {
        layer.at.x = words.Number();
        layer.at.y = words.Number();
    } else if (word == "turn") {
        layer.turn = words.Number();
    } else if (word == "radius") {
        layer.radius = words.Number();
    } else if (word == "points") {
        // Fractions are cut off before the bounds apply: 5.9 becomes 5, 1 becomes 2, 500 becomes
        // 100.
        layer.points = std::clamp(static_cast<int>(words.Number()), 2, 100);
    } else if (word == "flip") {
        layer.flip = true;
    } else {
        return false;
    }
    return true;
}

}  // namespace

// Reads files into a sheet, then makes its pictures: a line may use what stands in another file.
class SheetReader {
public:
    explicit SheetReader(SpriteSheet& sheet) : _sheet(sheet) {}

    void AddFile(const std::string& text, const std::string& file) {
        const std::string atlas = AtlasOf(file);
        // Where indented lines go. Null at the top, after a $word and after a faulty definition;
        // indented lines are then passed over. Blank lines and comments leave it alone.
        SpriteSheet::Definition* last = nullptr;
        int number = 0;
        for (const std::string_view line : SplitLines(text)) {
            ++number;
            const std::string_view content = Trimmed(line);
            if (content.empty() || content.starts_with('#')) continue;
            // The line has a first character, or `content` would have been empty.
            const bool indented = line.front() == ' ' || line.front() == '\t';
            const SpriteSheet::Line place{file, std::string(content), number};
            if (!indented)
                last = AddDefinition(place, atlas);
            else if (last)
                AddPieces(*last, content, place);
        }
    }

    // Templates are left out, as their parameters get values only where they are used. The loop
    // covers the whole sheet, definitions from earlier calls of Read included.
    bool MakePictures() {
        for (const auto& [key, definition] : _sheet._definitions)
            if (definition.parameters.empty()) Make(definition);
        return _complete;
    }

private:
    using Line = SpriteSheet::Line;
    using Definition = SpriteSheet::Definition;
    using Words = SpriteSheet::ByName<std::string>;

    static std::vector<std::string_view> SplitLines(std::string_view text) {
        std::vector<std::string_view> lines;
        while (!text.empty()) {
            // A last line without a line break ends with the text, and the second min keeps
            // remove_prefix within it.
            const std::size_t end = std::min(text.find('\n'), text.size());
            lines.push_back(text.substr(0, end));
            text.remove_prefix(std::min(end + 1, text.size()));
        }
        return lines;
    }

    // Each call makes the reading incomplete, but of several problems on one line only the first
    // is logged.
    void Report(const Line& line, std::string_view problem) {
        _complete = false;
        if (_reported.insert({line.file, line.number}).second)
            ZQ::EngineLog(line.file, ":", line.number, ": ", problem);
    }

    Definition* AddDefinition(const Line& line, const std::string& atlas) {
        const std::size_t equals = line.text.find('=');
        const std::string_view left = Trimmed(std::string_view(line.text).substr(0, equals));
        // Without "=" the substr above took the whole line. This check has to come before `equals
        // + 1` is used.
        if (equals == std::string::npos || left.empty()) return Report(line, "a name and \"=\" are missing"), nullptr;
        const std::string_view right = Trimmed(std::string_view(line.text).substr(equals + 1));
        if (left.starts_with('$')) {
            if (!_sheet._words.emplace(left.substr(1), right).second)
                Report(line, Str("\"", left, "\" is given twice"));
            return nullptr;
        }
        const Call call = ReadCall(left);
        Definition definition{std::string(call.name), atlas, {call.arguments.begin(), call.arguments.end()}, {}};
        const bool isTemplate = !definition.parameters.empty();
        // A template is keyed by its file, a picture by its atlas, if any. So "badge(c)" in a file
        // ui.sprites is stored as "ui.sprites/badge", and a picture "10" of the atlas speeds as
        // "speeds/10".
        const std::string place = isTemplate ? line.file : atlas;
        const auto [at, isNew] =
            _sheet._definitions.emplace(place.empty() ? definition.name : Str(place, "/", definition.name), definition);
        if (!isNew) return Report(line, Str("\"", call.name, "\" is named twice")), nullptr;
        // Lets other files find the template by its bare name. emplace keeps the first, so of
        // equal names in two files the one read earlier wins.
        if (isTemplate) _sheet._templates.emplace(definition.name, at->first);
        AddPieces(at->second, right, line);
        return &at->second;
    }

    // Each piece keeps the place where it was written, so a later mistake points there and not at
    // the start of the definition. Empty pieces, as after a "|" at the end of a line, are dropped.
    static void AddPieces(Definition& definition, std::string_view text, const Line& place) {
        for (const std::string_view piece : Split(text, '|'))
            if (!piece.empty()) definition.pieces.push_back({place.file, std::string(piece), place.number});
    }

    // The text with its $words put in. What a template was given hides the words of the sheet.
    std::optional<std::string> WithWords(std::string_view text, const Words& given, const Line& line, int depth = 0) {
        // Values in `given` go in as they are, since their own words were put in where the
        // template was used. Words of the sheet may hold further $words, so they are worked
        // through again, but without `given`: they cannot see a template's parameters.
        std::string result;
        for (std::size_t at = 0; at < text.size();) {
            if (text[at] != '$') {
                result += text[at++];
                continue;
            }
            // The name ends at the first character that is no letter, digit or underscore: with
            // $dark as 804020, "$dark+20" becomes "804020+20", which ReadColour can then brighten.
            const std::size_t start = ++at;
            while (at < text.size() && IsWordPart(text[at])) ++at;
            const std::string_view name = text.substr(start, at - start);
            if (const auto own = given.find(name); own != given.end()) {
                result += own->second;
                continue;
            }
            const auto word = _sheet._words.find(name);
            // Words that name each other would go round for ever, so past a depth of 8 they count
            // as unknown.
            if (word == _sheet._words.end() || depth > 8)
                return Report(line, Str("unknown word \"$", name, "\"")), std::nullopt;
            const std::optional<std::string> inner = WithWords(word->second, {}, line, depth + 1);
            if (!inner) return std::nullopt;
            result += *inner;
        }
        return result;
    }

    // The first piece decides, before any $words are put in: "text" at its start makes a look,
    // anything else a picture. After a mistake nothing is stored.
    void Make(const Definition& definition) {
        if (definition.pieces.empty()) return;
        if (definition.pieces[0].text.starts_with("text")) return MakeLook(definition);
        Picture picture;
        picture.name = definition.name;
        if (!AddLayers(definition, {}, picture, 0)) return;
        // The size may come from a picture or template used inside, so it can be checked only once
        // all pieces are read.
        if (picture.size.x <= 0) return Report(definition.pieces[0], Str("\"", definition.name, "\" has no size"));
        _sheet._pictures[definition.atlas].insert_or_assign(definition.name, std::move(picture));
    }

    void MakeLook(const Definition& definition) {
        Look look;
        for (const Line& piece : definition.pieces) {
            const std::optional<std::string> text = WithWords(piece.text, {}, piece);
            if (!text) return;
            WordReader words(*text);
            // Later pieces may begin with "text" or go without it.
            if (words.Peek() == "text") words.Next();
            while (words.more()) {
                const std::string_view word = words.Next();
                if (!ReadLookWord(word, words, look)) words.Fail(Str("unknown word \"", word, "\""));
            }
            if (!words.error.empty()) return Report(piece, words.error);
        }
        // Looks are kept by name alone, without the atlas.
        _sheet._looks.insert_or_assign(definition.name, std::move(look));
    }

    bool AddLayers(const Definition& definition, const Words& given, Picture& picture, int depth) {
        for (const Line& piece : definition.pieces) {
            // Words go in before AddLayer takes the piece apart, so the arguments of a call in it
            // are finished text by the time AddOther hands them on.
            const std::optional<std::string> text = WithWords(piece.text, given, piece);
            if (!text || !AddLayer(*text, piece, picture, depth)) return false;
        }
        return true;
    }

    bool AddLayer(const std::string& text, const Line& line, Picture& picture, int depth) {
        // Whatever begins with a digit is taken for a size, so a picture "10" cannot be used by
        // its bare name, though "speeds/10" can.
        if (std::isdigit(static_cast<unsigned char>(text[0]))) return ReadSize(text, line, picture);
        const Call call = ReadCall(text);
        // FindShape gets the whole text: a bare "star" is the shape, while "star fill ff0000" is
        // not found as one here and, unless a definition has that very name, goes on to the words
        // below.
        const Definition* other =
            FindShape(text) ? nullptr : FindDefinition(call, line);  // a picture may be called "star"
        if (other) return AddOther(*other, call, line, picture, depth);

        WordReader words(text);
        PictureLayer layer;
        const std::string_view kind = words.Next();
        layer.shape = FindShape(kind);
        // A first byte from 0x80 up belongs to a character outside ASCII, which needs no "glyph"
        // before it.
        if (kind == "glyph")
            layer.glyph = words.Next();
        else if (static_cast<unsigned char>(kind[0]) >= 0x80)
            layer.glyph = kind;
        else if (!layer.shape)
            words.Fail(Str("unknown shape or picture \"", kind, "\""));
        while (words.more()) {
            const std::string_view word = words.Next();
            if (!ReadPlaceWord(word, words, layer) && !ReadLookWord(word, words, layer.look))
                words.Fail(Str("unknown word \"", word, "\""));
        }
        if (!words.error.empty()) return Report(line, words.error), false;
        picture.layers.push_back(std::move(layer));
        return true;
    }

    // Without brackets the name is the key itself, so a picture of an atlas needs the atlas in
    // front. With arguments, the file of this very line comes first, even if the line belongs to a
    // template that is used from another file.
    const Definition* FindDefinition(const Call& call, const Line& line) const {
        const auto find = [&](std::string_view key) {
            const auto at = _sheet._definitions.find(key);
            return at == _sheet._definitions.end() ? nullptr : &at->second;
        };
        if (call.arguments.empty()) return find(call.name);
        if (const Definition* own = find(Str(line.file, "/", call.name))) return own;
        const auto elsewhere = _sheet._templates.find(call.name);
        return elsewhere == _sheet._templates.end() ? nullptr : find(elsewhere->second);
    }

    bool AddOther(const Definition& other, const Call& call, const Line& line, Picture& picture, int depth) {
        // A definition that uses itself would never end. The bound holds for any nesting, so
        // chains deeper than this are refused too.
        if (depth > 8) return Report(line, Str("\"", call.name, "\" is made of itself")), false;
        if (call.arguments.size() != other.parameters.size())
            return Report(line, Str("\"", call.name, "\" takes ", other.parameters.size(), " in its brackets")), false;
        // A fresh set: the template sees its own arguments, not those of the template that uses
        // it.
        Words given;
        for (std::size_t i = 0; i < call.arguments.size(); ++i) given[other.parameters[i]] = call.arguments[i];
        return AddLayers(other, given, picture, depth + 1);
    }

    // 200x72 stretch 24. The outermost one counts: it is read first.
    bool ReadSize(const std::string& text, const Line& line, Picture& picture) {
        WordReader words(text);
        const std::string_view size = words.Next();
        const std::size_t by = size.find('x');
        const std::optional<float> width = ParseNumber<float>(size.substr(0, by));
        const std::optional<float> height = by == size.npos ? std::nullopt : ParseNumber<float>(size.substr(by + 1));
        if (!width || !height || *width <= 0 || *height <= 0)
            return Report(line, Str("\"", size, "\" is no size like 200x72")), false;
        Picture read;
        read.size = {*width, *height};
        while (words.more()) {
            const std::string_view word = words.Next();
            if (word == "tile") {
                read.tile = true;
            } else if (word == "soft") {
                read.soft = true;
            } else if (word == "cut") {
                read.cut = true;
            } else if (word == "stretch") {
                read.stretch = true;
                read.stretchLeft = words.Number();
                // "stretch 24" sets both sides to 24, "stretch 24 10" sets the right one to 10.
                const std::optional<Length> right = words.MaybeLength();
                read.stretchRight = right ? right->units : read.stretchLeft;
            } else {
                words.Fail(Str("unknown word \"", word, "\""));
            }
        }
        if (!words.error.empty()) return Report(line, words.error), false;
        // A size was read before, so this one is dropped, but only now, so that mistakes in its
        // line are still reported.
        if (picture.size.x > 0) return true;
        // `read` began empty: the name and the layers gathered so far must move over before it
        // replaces `picture`.
        read.name = std::move(picture.name);
        read.layers = std::move(picture.layers);
        picture = std::move(read);
        return true;
    }

    SpriteSheet& _sheet;
    std::set<std::pair<std::string, int>> _reported;  // a template's mistake shows in every picture made of it
    bool _complete = true;
};

bool SpriteSheet::Load(const std::string& folder) {
    std::vector<std::string> files;
    std::error_code error;
    // With the error code, a folder that cannot be opened gives an empty loop instead of an
    // exception.
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, error))
        if (entry.path().extension() == ".sprites") files.push_back(entry.path());
    if (error) ZQ::EngineLog("cannot read the pictures in ", folder, ": ", error.message());
    // Load comes first in the condition, so the sheet is replaced even after an error.
    return Load(files) && !error;
}

// Empties the sheet first, so pointers from earlier calls of Find and FindLook must not be used
// afterwards.
bool SpriteSheet::Load(const std::vector<std::string>& files) {
    // The count has to outlive the reset: 3 becomes 4 instead of starting again.
    const int version = _version;
    *this = SpriteSheet();
    _version = version + 1;
    std::vector<std::string> sorted = files;
    // The order within a folder is up to the system, and of two definitions with one key the first
    // is kept. Sorting makes the outcome the same for the same files.
    std::ranges::sort(sorted);
    SheetReader reader(*this);
    for (const std::string& file : sorted)
        if (const std::optional<std::string> text = ZQ::ReadWholeFile(file)) reader.AddFile(*text, file);
    return reader.MakePictures();
}

// A name that the sheet already has counts as named twice. All pictures are made again, so an
// older piece with a mistake makes this return false too.
bool SpriteSheet::Read(const std::string& text, const std::string& file) {
    ++_version;
    SheetReader reader(*this);
    reader.AddFile(text, file);
    return reader.MakePictures();
}

// Names that differ in case alone are equal here, as neither comes before the other. The unsigned
// char matters: tolower is undefined for the negative values that a plain char can have.
bool SpriteSheet::IgnoreCase::operator()(std::string_view a, std::string_view b) const {
    const auto lower = [](unsigned char c) { return std::tolower(c); };
    return std::ranges::lexicographical_compare(a, b, {}, lower, lower);
}

// Tries the given atlas, then the pictures that belong to none, so an atlas can put its own
// picture in place of a common one.
const Picture* SpriteSheet::Find(std::string_view name, std::string_view atlas) const {
    for (const std::string_view place : {atlas, std::string_view()}) {
        const auto pictures = _pictures.find(place);
        if (pictures == _pictures.end()) continue;
        if (const auto picture = pictures->second.find(name); picture != pictures->second.end())
            return &picture->second;
    }
    return nullptr;
}

const Look* SpriteSheet::FindLook(std::string_view name) const {
    const auto look = _looks.find(name);
    return look == _looks.end() ? nullptr : &look->second;
}

// Judges by the first layer alone and answers false unless that is plainly a full, solid box: "box
// radius 4 fill 202020" fails by its radius, "box fill 202020/50" by its opacity of 0.5.
bool Picture::IsOpaque() const {
    if (layers.empty()) return false;
    // The shapes stand in one table, so comparing pointers is enough; being static, this one is
    // looked up once.
    static const Shape* const box = FindShape("box");
    const PictureLayer& ground = layers.front();
    const auto isNone = [](const Length& length) { return length.units == 0 && length.part == 0; };
    const auto isSolid = [](const ZQ::Colour& colour) { return colour.a == 1; };
    const bool isWhole =
        ground.shape == box && ground.at == Vec2(0) && ground.turn == 0 && ground.radius == 0 &&
        std::ranges::all_of(
            std::array{ground.left, ground.top, ground.right, ground.bottom, ground.width, ground.height}, isNone);
    const Look& look = ground.look;
    return isWhole && look.alpha == 1 && look.blur == 0 && !look.fill.empty() &&
           std::ranges::all_of(look.fill, isSolid);
}

}  // namespace engine
