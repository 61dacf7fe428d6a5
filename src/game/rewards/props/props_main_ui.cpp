/*
 * Shows the time left on two cards and reads it again every so many frames, more often once the
 * card that ends first is in its last hour.
 */
#include "game/rewards/props/props_main_ui.h"

#include <algorithm>

#include "data/client_system_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/clock.h"
#include "game/rewards/props/knapsack_controller.h"

namespace ZQ {
namespace {

std::string TimeCardText(long long seconds) {
    return seconds > 0 ? ClientSystemHelper::GetShowTime(seconds) : IDSHelper::GetText(Constant::IDS_NOT_ACTIVE);
}

}  // namespace

void PropsMainUI::RefreshTime() {
    const auto& knapsack = KnapsackController::instance;
    _lastMonthLeftTime = knapsack ? knapsack->virtualCoinCardModel().GetLeftMoonCardsTimeSec() : 0;
    _lastGoldCardLeftTime = knapsack ? knapsack->virtualCoinCardModel().GetLeftDoubleCardsTimeSec() : 0;
    monthCardLeftTime->text(TimeCardText(_lastMonthLeftTime));
    goldCardsLeftTime->text(TimeCardText(_lastGoldCardLeftTime));
}

// Seconds show only in the last hour.
void PropsMainUI::Frame() {
    const auto [shorter, longer] = std::minmax(_lastMonthLeftTime, _lastGoldCardLeftTime);
    // With both cards at 0 the refreshing stops, and it takes another call of RefreshTime to start
    // it again.
    if (longer == 0) return;
    // A card at 0 has ended and must not set the pace: 0 and 7200 give 7200, a refresh every 1000
    // frames, while 1800 and 7200 give 1800, one every 10.
    const long long endsFirst = shorter > 0 ? shorter : longer;
    const int frames = endsFirst <= 3600 ? 10 : 1000;
    if (engine::Time().number % frames == 0) RefreshTime();
}

}  // namespace ZQ
