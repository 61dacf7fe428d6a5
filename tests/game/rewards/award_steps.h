#pragma once
// How a player gets through the windows that hand something over.

#include "journey.h"

namespace ZQ {

// A new day's offer opens by itself once the main window is shown again.
inline void NoMoreOffers() { Answer("sceneConnector.activityHandler.getLimitActivity", R"({"code": 1})", always); }

inline void TapBesideTheCards(float thenWait = aMoment) {
    Until([] { return Find("BoxOpeningPanel/BoxCard") && !Find("BoxOpeningPanel/mask"); });
    TapAt({20, 20}, thenWait);
}

inline void TurnAllCardsAndLeave() {
    ASSERT_TRUE(Sees("BoxOpeningPanel/BoxCard"));
    const auto allAreTurned = [] { return TextOf("BoxOpeningPanel/tipsLabel") == Text("IDS_Return"); };
    for (int taps = 0; taps < 60 && !Until(allAreTurned, 2); ++taps) TapBesideTheCards();
    TapAt({20, 20});
}

inline void CloseAwardWindow() {
    ASSERT_TRUE(Sees("ItemPanel"));
    Wait(2);
    Tap("ItemPanel/back");
    EXPECT_TRUE(Gone("ItemPanel"));
}

}  // namespace ZQ
