/*
 * Keeps one table of controller classes, sorted by name, from which the hub's list and the
 * clearing at log-out are drawn.
 */
#include "game/core/ui/controllers.h"

#include <algorithm>
#include <map>
#include <string>

namespace ZQ {
namespace {

// Built on first use, so registration may come at any moment of the start-up.
std::map<std::string, ControllerClass, std::less<>>& ControllerClasses() {
    static std::map<std::string, ControllerClass, std::less<>> classes;
    return classes;
}

}  // namespace

void RegisterController(std::string_view className, ControllerClass controller) {
    ControllerClasses()[std::string(className)] = controller;
}

const ControllerClass* FindController(std::string_view className) {
    const auto found = ControllerClasses().find(className);
    return found == ControllerClasses().end() ? nullptr : &found->second;
}

// With B given first and A and B registered for the hub, the result is B, A. The added names point
// into the table's keys.
std::vector<std::string_view> ControllersOfHub(std::span<const std::string_view> first) {
    std::vector<std::string_view> names(first.begin(), first.end());
    for (const auto& [name, registered] : ControllerClasses())
        if (registered.madeBy == MadeBy::Hub && std::ranges::find(first, name) == first.end()) names.push_back(name);
    return names;
}

void ClearControllers() {
    // Clears all before dropping any, and asks for each instance anew, since an earlier Clear may
    // have emptied it.
    for (const auto& [name, registered] : ControllerClasses())
        if (BaseUIController* controller = registered.instance()) controller->Clear(true);
    for (const auto& [name, registered] : ControllerClasses()) registered.drop();
}

}  // namespace ZQ
