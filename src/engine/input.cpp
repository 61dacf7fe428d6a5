#include "engine/input.h"

#include <algorithm>
#include <optional>
#include <vector>

#include "engine/pointer.h"
#include "engine/steps.h"

namespace engine {
namespace {

struct Report {
    enum class Kind { Press, Move, Release } kind;
    int finger;
    Vec2 at;
};
struct Typed {
    std::string text;
    std::optional<Input::Key> key;
};

struct InputState {
    std::vector<Report> reports;
    std::vector<Typed> typed;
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

// False when the report has to wait for the next frame.
bool Take(const Report& report) {
    const auto touch = std::ranges::find(state.touches, report.finger, &Touch::finger);
    if (touch == state.touches.end()) {
        if (report.kind == Report::Kind::Press)
            state.touches.push_back({.finger = report.finger, .position = report.at});
        else if (report.kind == Report::Kind::Move && state.touches.empty())
            state.position = report.at;
        return true;
    }
    switch (report.kind) {
        case Report::Kind::Press:
            return touch->phase != Touch::Phase::Ended;
        case Report::Kind::Release:
            if (touch->phase == Touch::Phase::Began) return false;
            touch->phase = Touch::Phase::Ended;
            return true;
        case Report::Kind::Move:
            touch->moved += report.at - touch->position;
            touch->position = report.at;
            if (touch->phase == Touch::Phase::Resting) touch->phase = Touch::Phase::Moving;
            return true;
    }
    return true;
}

}  // namespace

void TakeInput() {
    std::erase_if(state.touches, [](const Touch& touch) { return touch.phase == Touch::Phase::Ended; });
    for (Touch& touch : state.touches) {
        touch.phase = Touch::Phase::Resting;
        touch.moved = Vec2(0);
    }
    std::vector<int> waiting;  // fingers: what they did later waits too
    std::erase_if(state.reports, [&](const Report& report) {
        if (std::ranges::find(waiting, report.finger) == waiting.end() && Take(report)) return true;
        waiting.push_back(report.finger);
        return false;
    });
    if (!state.touches.empty()) state.position = state.touches.front().position;
    state.wheel = std::exchange(state.wheelReported, 0.0f);
    state.backKey = std::exchange(state.backKeyReported, false);
    state.keys = std::exchange(state.keysReported, {});

    for (const Typed& typed : std::exchange(state.typed, {}))
        if (InputField* field = InputField::current()) typed.key ? field->Press(*typed.key) : field->Type(typed.text);
}

void ResetInput() {
    state = {};
    ThePointer() = {};
}

int Input::touchCount() { return static_cast<int>(state.touches.size()); }
Touch Input::touch(int index) {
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
void Input::Release(int finger) { state.reports.push_back({Report::Kind::Release, finger, Vec2(0)}); }
void Input::BackKey() { state.backKeyReported = true; }
void Input::KeyDown(std::string_view name) { state.keysReported.emplace_back(name); }
void Input::Wheel(float steps) { state.wheelReported += steps; }
void Input::Type(std::string_view text) { state.typed.push_back({std::string(text), {}}); }
void Input::Press(Key key) { state.typed.push_back({{}, key}); }

}  // namespace engine
