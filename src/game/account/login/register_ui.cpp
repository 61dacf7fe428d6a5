/*
 * Checks a new account's name and password in the window and hands them to the controller. Filled
 * boxes come first, then the rule for each text; the window closes only once both have passed.
 * Going back hides it and brings up the login panel with its buttons.
 */
#include "game/account/login/register_ui.h"

#include <algorithm>

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "game/account/login_controller.h"
#include "game/core/ui/note_controller.h"

namespace ZQ {
namespace {

constexpr int shortestName = 3, longestName = 18;

bool IsLetterOrDigit(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9'); }

}  // namespace

std::string_view RegisterUI::Objection(std::string_view text) {
    // Counts UTF-16 units, 3 to 18 inclusive, so "ab" fails on length. That also keeps front()
    // below from meeting an empty text. "_abc" fails on its first character, "a_1" passes.
    const int length = Utf16Length(text);
    if (length < shortestName || length > longestName) return Constant::ACCOUNT_PWD_LEGNTH_ERROR;
    const bool isWord = std::ranges::all_of(text, [](char c) { return IsLetterOrDigit(c) || c == '_'; });
    if (!isWord || !IsLetterOrDigit(text.front())) return Constant::ACCOUNT_PWD_REGEX_ERROR;
    return {};
}

bool RegisterUI::IsFilledIn() const {
    const std::pair<bool, const char*> mistakes[] = {
        {accountLabel->value().empty(), "Please Input UserName"},
        {pwdLabel->value().empty(), "Please Input passward"},
        {pwdRepeatLabel->value().empty(), "Please Input pwdRepeat"},
        {pwdLabel->value() != pwdRepeatLabel->value(), "password not equal to repeat password"},
    };
    for (const auto& [isMade, line] : mistakes) {
        if (!isMade) continue;
        ZQLogger::LogError(LogModule::Login, line);
        return false;
    }
    return true;
}

void RegisterUI::OnRegisterClick() {
    if (!IsFilledIn()) return;
    // These may refer into the input fields, so Register runs before DestroyUI.
    const std::string &name = accountLabel->value(), &password = pwdLabel->value();
    for (const std::string_view objection : {Objection(name), Objection(password)})
        if (!objection.empty()) return NoteController::ShowNote(std::string(objection));
    _controller->Register(name, password);
    DestroyUI();
}

void RegisterUI::OnBack() {
    HideUIDirctly();
    _controller->OpenLoginPanel();
    _controller->SetSliderAndButtonActive(false);
}

}  // namespace ZQ
