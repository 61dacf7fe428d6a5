#pragma once
// What a player does and sees, in this process's game. Time passes only inside these calls.

#include <gtest/gtest.h>

#include <functional>
#include <source_location>
#include <string>
#include <vector>

#include "engine/geometry.h"

namespace engine {
class Node;
}

namespace ZQ::Hand {

// Names of active nodes, each somewhere below the one before: "ShopPanel/goldText". Behind a name, "[2]" takes only the
// third of that name, and "{Colombina}" only those that show this text somewhere. "*" is any name.
struct Path {
    Path(const char* text, std::source_location place = std::source_location::current()) : text(text), place(place) {}
    Path(std::string text, std::source_location place = std::source_location::current())
        : text(std::move(text)), place(place) {}
    std::string text;
    std::source_location place;
};

constexpr float patience = 20;   // seconds that a player waits for something
constexpr float aMoment = 0.4f;  // after a touch: windows have opened or closed by then

// The program
void Set(const std::string& setting, const std::string& value);  // until the journey ends
void Start();                                                    // the first scene opens
void Quit();
void LogIn();                            // a new player: from the start to the main screen, with all pop-ups closed
void Restart();                          // a returning one: the same without a click
std::vector<std::string> ClosePopups();  // gives their names, in their order

// Time
void Frame(float seconds = 0.02f);
void Wait(float seconds);
bool Until(const std::function<bool()>& holds, float seconds = patience);
bool UntilInRealTime(const std::function<bool()>& holds);  // for downloads, which follow no clock of ours

// Touches. Each waits until its target is there, at rest and would get the touch, and scrolls to it. If that does not
// come, the journey ends, and tells what is on the screen.
void Tap(const Path& target, float thenWait = aMoment);
void Hold(const Path& target, float seconds = 1);  // the finger stays down: look, then Release
void Release(float thenWait = aMoment);
void Drag(const Path& from, const Path& to);
void Drag(const Path& from, engine::Vec2 distance);         // in pixels, y up
void TypeInto(const Path& field, const std::string& text);  // in place of what it holds
void Back();                                                // the back key
void PressDeveloperButton(const std::string& title);        // after Set("scene", "Developer")

// The same with points of the screen, in pixels from its lower left.
engine::Vec2 At(float x, float y);       // a point, or a distance, of a screen of 1334 x 750
engine::Vec2 Reach(const Path& target);  // where a touch gets there
void TapAt(engine::Vec2 point, float thenWait = aMoment);
void PressAt(engine::Vec2 point);
void MoveTo(engine::Vec2 point);  // in some frames

// Looks that wait for what they are asked. A text "IDS_…" is looked up, and its "{0}" stands for anything.
testing::AssertionResult Sees(const Path& path, float seconds = patience);
testing::AssertionResult Gone(const Path& path, float seconds = patience);
testing::AssertionResult Shows(const Path& path, const std::string& text);     // a label there or below, all of it
testing::AssertionResult Mentions(const Path& path, const std::string& text);  // a part of one
testing::AssertionResult Toast(const std::string& text);

// Looks that do not wait.
std::vector<engine::Node*> FindAll(const Path& path);
engine::Node* Find(const Path& path);     // the first; or none
bool CanTouch(const Path& path);          // a touch would get there, and a button there is on
std::string TextOf(const Path& path);     // of the first label there or below
std::string PictureOf(const Path& path);  // of the first sprite
std::string Text(const std::string& id);  // in the journey's language
std::string Screen();                     // the windows that show, with what can be touched in them

struct Touchable {
    engine::Node* node;
    engine::Vec2 point;
    bool isWayOut;  // closes its window
};
std::vector<Touchable> Touchables();  // the topmost last
bool IsOnMainScreen();                // with nothing over it

// The eye
void Announce(const std::string& part);  // lines of the log that hold this are expected
bool WasLogged(const std::string& part);
void Picture(const std::string& name);  // one more, with the setting "pictures"

[[noreturn]] void GiveUp(const std::string& why, std::source_location place = std::source_location::current());

}  // namespace ZQ::Hand
