/*
 * Turns clips written in XML into the list of ClipState that an animator plays, and computes a
 * curve's value at a given time. ReadClips takes the shared files that the element names, then the
 * element's own clips; both end in Reader, which builds each state from its attributes, curves,
 * length and marks, in that order. Mistakes go to the ClipProblem function, and reading goes on
 * without the faulty part or with a default. ClipCurve::At relies on the rising keys that Reader
 * enforces.
 */
#include "engine/clip_file.h"

#include <algorithm>
#include <pugixml.hpp>

#include "base/files.h"
#include "base/text.h"

namespace engine {
namespace {

using What = ClipCurve::What;
using ZQ::ParseNumber;
using ZQ::Split;
using ZQ::Str;

// The written word has to be lower case: "out" finds an enumerator Out, while "Out" finds nothing
// and makes its key unreadable.
std::optional<Ease> EaseNamed(std::string_view name) {
    for (const ZQ::Enumerator& ease : ZQ::TypeOf<Ease>().enumerators)
        if (ZQ::ToLower(ease.name) == name) return static_cast<Ease>(ease.value);
    return std::nullopt;
}

// One number means all axes of a scale and the turn within the picture; axes that are left out stay as they are.
Vec3 ValueOf(What what, const std::vector<float>& numbers) {
    // Needs one to three numbers, which ReadKey checks. "2" scales to (2, 2, 2) and "2 3" to (2,
    // 3, 1); as a rotation "30" is (0, 0, 30), as a position "5" is (5, 0, 0).
    if (what == What::Scale)
        return numbers.size() == 1 ? Vec3(numbers[0])
                                   : Vec3(numbers[0], numbers[1], numbers.size() > 2 ? numbers[2] : 1);
    if (what == What::Rotation && numbers.size() == 1) return Vec3(0, 0, numbers[0]);
    Vec3 value(0);
    for (std::size_t i = 0; i < numbers.size(); ++i) value[static_cast<int>(i)] = numbers[i];
    return value;
}

// "0.2: 0 30 out": when, what, and how it gets there.
bool ReadKey(std::string_view text, What what, ClipKey& key) {
    const std::size_t colon = text.find(':');
    if (colon == text.npos) return false;
    const auto time = ParseNumber<float>(text.substr(0, colon));
    if (!time || *time < 0) return false;
    key.at = *time;
    std::vector<float> numbers;
    key.ease = Ease::Smooth;
    // "0.2: 0 30 out" leaves the time 0.2, the numbers 0 and 30 and the ease out. The ease may
    // stand anywhere among the numbers; the last one counts, and without one it is Smooth.
    for (const std::string_view word : Split(text.substr(colon + 1))) {
        if (const auto ease = EaseNamed(word))
            key.ease = *ease;
        else if (const auto number = ParseNumber<float>(word))
            numbers.push_back(*number);
        else
            return false;
    }
    const std::size_t most = what == What::Alpha || what == What::Field ? 1 : 3;
    // A key with nothing but an ease is refused too, because ValueOf reads the first number
    // unasked.
    if (numbers.empty() || numbers.size() > most) return false;
    key.value = ValueOf(what, numbers);
    return true;
}

// Holds the problem function by reference, so that must outlive the Reader.
class Reader {
public:
    explicit Reader(const ClipProblem& problem) : _problem(problem) {}

    void States(const pugi::xml_node& clips, std::vector<ClipState>& states) {
        for (const pugi::xml_node element : clips.children()) {
            if (element.type() != pugi::node_element) continue;
            if (std::string_view(element.name()) != "clip") {
                _problem(element, Str("unknown element <", element.name(), ">: expected <clip>"));
                continue;
            }
            ClipState state = State(element);
            // A repeated name takes the earlier clip's place in the list, so the order stays. This
            // is how a layout's own clips override shared ones.
            const auto same = std::ranges::find(states, state.name, &ClipState::name);
            if (same == states.end())
                states.push_back(std::move(state));
            else
                *same = std::move(state);
        }
    }

private:
    ClipState State(const pugi::xml_node& element) {
        ClipState state;
        for (const pugi::xml_attribute attribute : element.attributes()) {
            const std::string_view name = attribute.name();
            if (name == "name")
                state.name = attribute.value();
            else if (name == "length")
                state.length = Number(element, attribute);
            else if (name == "loop")
                state.loop = attribute.as_bool();
            else if (name == "default")
                state.byDefault = attribute.as_bool();
            else if (name == "speed")
                state.speed = attribute.value();
            else
                Unknown(element, attribute);
        }
        if (state.name.empty()) _problem(element, "a clip without a name");
        // Curves are read before marks, wherever they stand in the file: a mark's "end", "middle"
        // and default time need the final length.
        for (const pugi::xml_node child : element.children())
            if (child.type() == pugi::node_element && !IsMark(child)) Curve(child, state);
        // Curves whose last keys are at 0.3 and 0.5 give a length of 0.5. back() is valid because
        // Curve drops curves without keys. A written length stands, even one shorter than the
        // curves.
        if (!element.attribute("length"))
            for (const ClipCurve& curve : state.curves) state.length = std::max(state.length, curve.keys.back().at);
        for (const pugi::xml_node child : element.children())
            if (IsMark(child)) Mark(child, state);
        // Stable, so marks at the same time keep their written order.
        std::ranges::stable_sort(state.marks, {}, &ClipMark::at);
        if (state.loop && state.length <= 0) {
            _problem(element, Str("clip ", state.name, " loops without a length"));
            state.loop = false;
        }
        return state;
    }

    static bool IsMark(const pugi::xml_node& element) {
        const std::string_view name = element.name();
        return name == "mark" || name == "sound";
    }

    void Curve(const pugi::xml_node& element, ClipState& state) {
        static constexpr std::pair<std::string_view, What> kinds[] = {{"position", What::Position},
                                                                      {"rotation", What::Rotation},
                                                                      {"scale", What::Scale},
                                                                      {"alpha", What::Alpha},
                                                                      {"field", What::Field}};
        const auto kind =
            std::ranges::find(kinds, std::string_view(element.name()), &std::pair<std::string_view, What>::first);
        if (kind == std::end(kinds)) return _problem(element, Str("unknown element <", element.name(), "> in a clip"));
        // The kind comes from the element and is known before any attribute is read: Keys needs it
        // to tell how many numbers a key may have.
        ClipCurve curve{.what = kind->second};
        for (const pugi::xml_attribute attribute : element.attributes()) {
            const std::string_view name = attribute.name();
            if (name == "of")
                curve.of = attribute.value();
            else if (name == "name" && curve.what == What::Field)
                curve.field = attribute.value();
            else if (name == "keys")
                Keys(element, attribute.value(), curve);
            else
                Unknown(element, attribute);
        }
        if (curve.what == What::Field && curve.field.empty()) return _problem(element, "a field without a name");
        if (curve.keys.empty()) return _problem(element, "a curve without keys");
        state.curves.push_back(std::move(curve));
    }

    void Keys(const pugi::xml_node& element, std::string_view text, ClipCurve& curve) {
        // A refused key is left out, and the next is compared with the last one kept: "0: 1, 0.5:
        // 2, 0.3: 4, 0.8: 0" keeps the keys at 0, 0.5 and 0.8. Strictly rising times let At divide
        // by the gap and let State take the last key as the end.
        for (const std::string_view part : Split(text, ",")) {
            ClipKey key;
            if (!ReadKey(part, curve.what, key))
                _problem(element, Str("cannot read the key \"", part, "\""));
            else if (!curve.keys.empty() && key.at <= curve.keys.back().at)
                _problem(element, Str("the key \"", part, "\" does not come after the one before"));
            else
                curve.keys.push_back(key);
        }
    }

    void Mark(const pugi::xml_node& element, ClipState& state) {
        const bool sound = std::string_view(element.name()) == "sound";
        // A sound starts at 0 and calls PlayAudio with its id as the text; a mark stands at the
        // end and must name its call. With a length of 0.5, "middle" gives 0.25.
        ClipMark mark{.at = sound ? 0 : state.length, .operation = sound ? "PlayAudio" : "", .always = false};
        for (const pugi::xml_attribute attribute : element.attributes()) {
            const std::string_view name = attribute.name(), value = attribute.value();
            if (name == "at" && (value == "end" || value == "middle"))
                mark.at = value == "end" ? state.length : state.length / 2;
            else if (name == "at")
                mark.at = Number(element, attribute);
            else if (name == "call" && !sound)
                mark.operation = value;
            else if (name == (sound ? "id" : "text"))
                mark.text = value;
            else if (name == "always" && !sound)
                mark.always = attribute.as_bool();
            else
                Unknown(element, attribute);
        }
        if (mark.operation.empty()) return _problem(element, "a mark that calls nothing");
        if (mark.at > state.length) return _problem(element, "a mark after the end of its clip");
        state.marks.push_back(std::move(mark));
    }

    float Number(const pugi::xml_node& element, const pugi::xml_attribute& attribute) {
        const auto number = ParseNumber<float>(attribute.value());
        // Negative times and text that is no number are reported and become 0, so the clip or mark
        // itself is still read.
        if (number && *number >= 0) return *number;
        _problem(element, Str(attribute.name(), "=\"", attribute.value(), "\" is no time"));
        return 0;
    }
    void Unknown(const pugi::xml_node& element, const pugi::xml_attribute& attribute) {
        _problem(element, Str("unknown attribute ", attribute.name()));
    }

    const ClipProblem& _problem;
};

void ReadSharedClips(std::string_view name, const pugi::xml_node& user, const ClipProblem& problem,
                     std::vector<ClipState>& states) {
    const std::optional<std::string> text = ZQ::LoadText(Str("clips/", name), ".xml");
    if (!text) return problem(user, Str("no clips named ", name));
    // The layout's own lines mean nothing here.
    const auto tell = [&](std::ptrdiff_t offset, std::string_view what) {
        const auto end = text->begin() + std::clamp<std::ptrdiff_t>(offset, 0, std::ssize(*text));
        problem(user, Str("clips/", name, ".xml:", 1 + std::count(text->begin(), end, '\n'), ": ", what));
    };
    pugi::xml_document file;
    // load_buffer parses a copy, so offsets still fit the untouched text that tell counts in.
    const pugi::xml_parse_result result = file.load_buffer(text->data(), text->size());
    if (!result) return tell(result.offset, result.description());
    const ClipProblem inFile = [&](const pugi::xml_node& where, const std::string& what) {
        tell(where.offset_debug(), what);
    };
    Reader(inFile).States(file.document_element(), states);
}

}  // namespace

Vec3 ClipCurve::At(double time) const {
    // Finds the first key later than the time; a time exactly on a key counts as past it. There
    // must be at least one key, as Curve ensures.
    const auto next = std::ranges::find_if(keys, [&](const ClipKey& key) { return key.at > time; });
    if (next == keys.begin()) return next->value;
    const ClipKey& last = next[-1];
    if (next == keys.end()) return last.value;
    // Between keys at 0.2 and 0.6, the time 0.3 gives a part of 0.25. The gap is above zero
    // because key times rise strictly.
    const float part = static_cast<float>((time - last.at) / (next->at - last.at));
    return last.value + (next->value - last.value) * Eased(next->ease, part);
}

std::string ClipBundle(std::string_view name) { return ZQ::BundleName(Str("clips/", name), ".xml"); }

std::shared_ptr<const std::vector<ClipState>> ReadClips(const pugi::xml_node& element, const ClipProblem& problem) {
    const pugi::xml_attribute shared = element.attribute("clips");
    const pugi::xml_node own = element.child("clips");
    // None says that the element mentions no clips at all; one that names only an unreadable file
    // gets an empty list instead.
    if (!shared && !own) return nullptr;
    auto states = std::make_shared<std::vector<ClipState>>();
    for (const std::string_view name : Split(shared.value())) ReadSharedClips(name, element, problem, *states);
    if (own) Reader(problem).States(own, *states);
    return states;
}

}  // namespace engine
