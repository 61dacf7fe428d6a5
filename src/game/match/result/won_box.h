#pragma once
#include <functional>

namespace ZQ {

class UIBaseWindow;
struct GameResultModel;

// On the way out of a battle: opens the box of the result in place of that window, and calls `leave` when the player
// has seen its cards. Without a box it calls it at once.
void OpenWonBoxAndLeave(const GameResultModel& result, UIBaseWindow* window, std::function<void()> leave);

}  // namespace ZQ
