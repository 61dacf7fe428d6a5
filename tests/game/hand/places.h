#pragma once
// What there is to see from the main screen, and the way there and back.

#include <string>
#include <vector>

namespace ZQ::Hand {

struct Place {
    std::string name;               // a window, or what a page of one brings
    std::vector<std::string> taps;  // from the main screen; the last one opens it
    // The buttons of its first page, where a window opens with the page that it was left on. Those that are there count.
    std::vector<std::string> page = {};
};
const std::vector<Place>& Places();  // which a look does not change

void GoHome();  // to the main screen, out of any window or battle, and past what is handed over on the way

}  // namespace ZQ::Hand
