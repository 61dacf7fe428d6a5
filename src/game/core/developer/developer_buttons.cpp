/*
 * Keeps a table of titled actions, filled by RegisterDeveloperButton and drawn in order of title
 * by ShowDeveloperButtons.
 */
#include "game/core/developer/developer_buttons.h"

#include <map>

#include "engine/developer.h"

namespace ZQ {
namespace {

struct DeveloperButton {
    std::function<void()> action;
    std::function<bool()> isOffered;
};

// The table is made at the first call, so registration does not depend on the order in which
// static objects start.
std::map<std::string, DeveloperButton>& DeveloperButtons() {
    static std::map<std::string, DeveloperButton> buttons;
    return buttons;
}

}  // namespace

void RegisterDeveloperButton(const std::string& title, std::function<void()> action, std::function<bool()> isOffered) {
    // A title registered again replaces the earlier button.
    DeveloperButtons()[title] = {std::move(action), std::move(isOffered)};
}

void ShowDeveloperButtons() {
    for (const auto& [title, button] : DeveloperButtons())
        if ((!button.isOffered || button.isOffered()) && engine::Developer::Button(title)) button.action();
}

}  // namespace ZQ
