#pragma once
// A player whose lists are all full, and the way to each window that a tap opens.

#include <string>
#include <vector>

#include "hand/places.h"
#include "journey.h"

namespace ZQ {

// A journey in a window. It draws one frame in so many; 0: none, until DrawEvery says otherwise.
class DrawnJourney : public Journey {
public:
    explicit DrawnJourney(int drawEvery) { DrawEvery(drawEvery); }
    static void DrawEvery(int frames) { Set("drawEvery", std::to_string(frames)); }

private:
    void TestBody() override {}
};

// All cards, 100 friends, a guild of 30 with a full board, 100 mails, 100 replays, and 200 rivals on the ladder.
void LogInVeteran();

struct Visit {
    std::string goal;               // a window, or what a page of one brings
    std::vector<std::string> taps;  // from the main screen; the last one opens it
    void (*before)() = nullptr;     // where the taps begin elsewhere
};
const std::vector<Visit>& Tour();

engine::Vec2 Approach(const Visit& visit);  // up to its last tap, whose point this gives

}  // namespace ZQ
