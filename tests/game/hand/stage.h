#pragma once
// Behind the hand: one process's game, with its folder, clock and eye. Journeys do not include this.

#include <atomic>
#include <functional>
#include <map>
#include <set>
#include <string>

#include "hand/eye.h"
#include "source_content.h"

namespace ZQ::Hand {

class Stage {
public:
    static inline Stage* current = nullptr;
    static inline std::map<std::string, std::string> arguments;  // of the program

    // `passFrame` moves the whole world on: clocks, server and every game.
    Stage(const std::string& home, std::function<void(int milliseconds)> passFrame);
    ~Stage();
    Stage(const Stage&) = delete;

    void Set(const std::string& setting, const std::string& value);
    const std::map<std::string, std::string>& settings() const { return _settings; }
    void Start();
    void Quit();
    bool isRunning() const { return _isRunning; }
    void RunFrame(int milliseconds);  // of this game alone

    const std::function<void(int milliseconds)> passFrame;
    std::function<void()> beforeFrame;  // where a test steps in; what it throws ends the hand's steps
    std::atomic<long long> date = 1'700'020'800'000;
    Eye eye;
    unsigned seed = 1;  // of what is random in a game that starts

private:
    SourceContent _content;
    std::map<std::string, std::string> _settings;
    bool _isRunning = false;
    long long _ticks = 0;
};

// The second game's side and the first one's: other_game.cpp.
int PlayOtherGame();
void RunFrameOfOtherGames(int milliseconds);
long long TrafficOfOtherGames();
void WaitUntilQuiet();  // journey.cpp

}  // namespace ZQ::Hand
