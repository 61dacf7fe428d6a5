/*
 * Gathers what back ends and tests report between frames and hands it out as the state of the
 * current frame. The reporting functions only queue; TakeInput, once a frame, moves the reports
 * into the touches, keys and wheel that the query functions read. A finger passes through at most
 * one phase per frame, so a report that comes too early stays queued together with what that
 * finger did afterwards. Typed text shares the queue, which keeps it in order with the touches
 * around it.
 */
#include "engine/input.h"

#include <algorithm>
#include <optional>
#include <vector>

#include "engine/clock.h"
#include "engine/pointer.h"
#include "engine/steps.h"

namespace engine {
namespace {

// Either text to insert or, when `key` is set, an editing key.
struct Typed {
    std::string text;
    std::optional<Input::Key> key;
};
struct Report {
    enum class Kind { Press, Move, Release, Type } kind;
    int finger = 0;
    Vec2 at{0};
    Typed typed;
    double since = Time().realNow;  // or later: it may have come at any time since the last frame
};

struct InputState {
    std::vector<Report> reports;
    float wheelReported = 0;
    bool backKeyReported = false;
    std::vector<std::string> keysReported;

    std::vector<Touch> touches;  // the first one went down first
    Vec2 position{0};
    float wheel = 0;
    bool backKey = false;
    std::vector<std::string> keys;
};
InputState state;

// False when the report has to wait for the next frame: each sees one thing of a finger, however many came together.
bool Take(const Report& report) {
    constexpr double longestWait = 1;  // seconds; by then something else may lie there
    using Phase = Touch::Phase;
    const auto touch = std::ranges::find(state.touches, report.finger, &Touch::finger);
    if (touch == state.touches.end()) {  // what belongs to a press that was not taken goes with it
        // Once a press has been dropped for its age, the finger has no touch, so its later moves
        // and its release fall through here and vanish as well.
        if (report.kind == Report::Kind::Press && Time().realNow - report.since <= longestWait)
            state.touches.push_back({.finger = report.finger, .position = report.at, .since = report.since});
        else if (report.kind == Report::Kind::Move && state.touches.empty())
            state.position = report.at;
        return true;
    }
    // The ended touch stays visible for this frame; a new press of the same finger has to wait
    // until the next TakeInput has removed it.
    if (touch->phase == Phase::Ended) return false;
    if (report.kind == Report::Kind::Move) {
        // In the frame of the press, a move of 6 pixels is swallowed, while one of 14 waits for
        // the next frame, so the press is seen where it happened.
        if (touch->phase == Phase::Began) return glm::distance(report.at, touch->position) <= Input::tapReach;
        // Several moves in one frame add up here, and the last position stands.
        touch->moved += report.at - touch->position;
        touch->position = report.at;
        touch->phase = Phase::Moving;
    } else if (report.kind == Report::Kind::Release) {
        // A release waits until the press has had its frame, and so has a movement beyond
        // tapReach. After a smaller movement it may end the touch in the same frame.
        if (touch->phase == Phase::Began || glm::length(touch->moved) > Input::tapReach) return false;
        touch->phase = Phase::Ended;
    }
    return true;
}

}  // namespace

void TakeInput() {
    // Touches that ended were visible for one frame and go before new reports are taken.
    std::erase_if(state.touches, [](const Touch& touch) { return touch.phase == Touch::Phase::Ended; });
    for (Touch& touch : state.touches) {
        touch.phase = Touch::Phase::Resting;
        touch.moved = Vec2(0);
    }
    std::vector<int> waiting;  // fingers: what they did later waits too
    std::vector<Typed> typed;
    bool isTouched = false;  // what was typed after a touch goes where that leads
    // The test itself does the work: true means the report was used and leaves the queue, false
    // keeps it in its place for the next frame.
    std::erase_if(state.reports, [&](const Report& report) {
        if (report.kind == Report::Kind::Type) {
            if (!isTouched) typed.push_back(report.typed);
            return !isTouched;
        }
        isTouched = true;
        // Once one report of a finger waits, its later ones must not overtake it; other fingers go
        // on.
        if (std::ranges::find(waiting, report.finger) == waiting.end() && Take(report)) return true;
        waiting.push_back(report.finger);
        return false;
    });
    // Without a touch the last position stays.
    if (!state.touches.empty()) state.position = state.touches.front().position;
    state.wheel = std::exchange(state.wheelReported, 0.0f);
    state.backKey = std::exchange(state.backKeyReported, false);
    state.keys = std::exchange(state.keysReported, {});

    // The current field is asked for anew each time, since an earlier key may have changed it.
    // Without a field the typing is lost.
    for (const Typed& each : typed)
        if (InputField* field = InputField::current()) each.key ? field->Press(*each.key) : field->Type(each.text);
}

void ResetInput() {
    state = {};
    ThePointer() = {};
}

int Input::touchCount() { return static_cast<int>(state.touches.size()); }
Touch Input::touch(int index) {
    // An index out of range gives a default Touch, whose phase is Began; the queries below
    // therefore check the count first.
    return index >= 0 && index < touchCount() ? state.touches[static_cast<std::size_t>(index)] : Touch{};
}
bool Input::wentDown() { return touchCount() && touch(0).phase == Touch::Phase::Began; }
bool Input::wentUp() { return touchCount() && touch(0).phase == Touch::Phase::Ended; }
Vec2 Input::position() { return state.position; }
bool Input::backKey() { return state.backKey; }
bool Input::wentDown(std::string_view key) { return std::ranges::find(state.keys, key) != state.keys.end(); }
float Input::wheel() { return state.wheel; }
Vec3 Input::acceleration() { return {0, 0, -0.5f}; }  // a computer is not tilted

void Input::Press(Vec2 at, int finger) { state.reports.push_back({Report::Kind::Press, finger, at}); }
void Input::Move(Vec2 to, int finger) { state.reports.push_back({Report::Kind::Move, finger, to}); }
void Input::Release(int finger) { state.reports.push_back({Report::Kind::Release, finger}); }
void Input::BackKey() { state.backKeyReported = true; }
void Input::KeyDown(std::string_view name) { state.keysReported.emplace_back(name); }
void Input::Wheel(float steps) { state.wheelReported += steps; }
void Input::Type(std::string_view text) {
    state.reports.push_back({.kind = Report::Kind::Type, .typed = {std::string(text), {}}});
}
void Input::Press(Key key) { state.reports.push_back({.kind = Report::Kind::Type, .typed = {{}, key}}); }

}  // namespace engine
