/*
 * Keeps the month's sign-in days and works out which one counts as today. SetMonth replaces
 * everything from a reply, and SignToday then marks a signature without fetching again.
 */
#include "game/activities/sign_in/sign_activity_model.h"

#include <algorithm>

namespace ZQ {

void SignActivityModel::SetMonth(const Month& month) {
    getDataSucceed = true;
    todayCanSign = month.todayCanSignInFlag != 0;
    signCount = month.signInCount;
    signMonth = month.signInMonth;
    signInHeroIcon = month.signInHeroIcon;
    signInHeroName = month.signInHeroName;
    signInHeroDescription = month.signInHeroDescription;
    signData.clear();
    for (const SignInData& day : month.signInData) signData.push_back(std::make_shared<SignInData>(day));
    // Must come last, as FindToday reads todayCanSign and signData.
    todaySignData = FindToday();
}

// The first open day, or the last signed one when nothing can be signed.
std::shared_ptr<SignActivityModel::SignInData> SignActivityModel::FindToday() const {
    if (signData.empty()) return nullptr;
    const auto isOpen = [](const auto& day) { return day->signInFlag == 0; };
    // With flags 1, 1, 0 this gives the second day. Starting at the second entry keeps std::prev
    // inside the list.
    if (!todayCanSign) return *std::prev(std::find_if(signData.begin() + 1, signData.end(), isOpen));
    const auto open = std::ranges::find_if(signData, isOpen);
    return open == signData.end() ? nullptr : *open;
}

void SignActivityModel::SignToday() {
    todayCanSign = false;
    // The entry is shared with signData, so the list shows the mark too.
    if (todaySignData) todaySignData->signInFlag = 1;
    ++signCount;
}

}  // namespace ZQ
