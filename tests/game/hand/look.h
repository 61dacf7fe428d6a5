#pragma once
// What the game shows and offers, place by place, so that two games can be compared.

#include <map>
#include <string>
#include <vector>

#include "hand/places.h"

namespace engine {
class Node;
}

namespace ZQ::Hand {

// Texts, pictures, and buttons that are on or off, by the path of their nodes; those of one path as they are read.
using View = std::map<std::string, std::vector<std::string>>;
using Views = std::map<std::string, View>;  // by place

const engine::Node* TopWindow();                                        // the one that a player has before him, or none
View ViewOf(const engine::Node* window, bool withPlayersPart = false);  // also what is typed, and where lists stand

bool Open(const Place& place, View& obstacle);  // from the main screen; false: it is not offered, and why

// From the main screen and back to it. Each place is looked at at its own moment after `date`, so that the clocks in
// two games agree.
Views LookAround(long long date, const std::vector<Place>& places);

struct Difference {
    std::string place, path;
    std::vector<std::string> one, other;  // what only the one shows, and only the other; all when they differ in order

    friend std::ostream& operator<<(std::ostream& to, const Difference& difference);
};
std::vector<Difference> Compare(const Views& one, const Views& other);
void Join(std::vector<Difference>& differences);  // those that go together, for people

}  // namespace ZQ::Hand
