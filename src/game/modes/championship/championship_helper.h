#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace engine {
class Component;
}

namespace ZQ {

class ChampionshipModel;

// What the championship's windows share. They exist only while its controller does.
struct ChampionshipHelper {
    static ChampionshipModel& Model();
    static std::string PathOf(std::string_view layout);

    // In the player's language; empty for an unknown mode.
    static std::string ModeName();
    static std::string ModeDescription();

    // At once when they are known; never after the window is gone.
    static void WhenFinalAwardsArrive(engine::Component* window, std::function<void()> draw);
    static void OpenHelp(std::string_view title, std::string_view text);  // text ids
};

}  // namespace ZQ
