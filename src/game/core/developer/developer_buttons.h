#pragma once
#include <functional>
#include <string>

namespace ZQ {

// A button of DeveloperPanel, for what no window starts. Each folder registers its own. It shows once the game runs,
// and while `isOffered` holds, if there is one.
void RegisterDeveloperButton(const std::string& title, std::function<void()> action,
                             std::function<bool()> isOffered = {});
void ShowDeveloperButtons();  // inside a panel's function

}  // namespace ZQ
