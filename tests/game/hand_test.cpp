// The hand and the eye themselves: a journey that passes by mistake would hide every fault behind it.

#include <gtest/gtest-spi.h>

#include "base/clock.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "hand/other_game.h"
#include "journey.h"
#include "server/outside_player.h"

namespace ZQ {
namespace {

using TheHand = Journey;

TEST_F(TheHand, DoesNotTouchThroughAWindow) {
    LogIn();
    Tap("SettingButton");
    EXPECT_FALSE(CanTouch("ShopButton"));
    EXPECT_NONFATAL_FAILURE(
        try { Tap("ShopButton"); } catch (const testing::AssertionException&){}, "cannot be touched: SettingPanel");
}

TEST_F(TheHand, SeesWhatNoPlayerShould) {
    LogIn();
    Tap("SettingButton");
    auto* label = Find("SettingPanel/logoutBtn")->Below<engine::Label>();
    // Three kinds of bad text, put on the same label in turn: a key that stayed a key, a
    // placeholder left unfilled, and 80 letters that fit only when shrunk.
    const std::pair<std::string, const char*> faults[] = {
        {"IDS_Missing", "no text for players"}, {"{0} gold", "no text for players"}, {std::string(80, 'w'), "shrunk"}};
    for (const auto& [text, complaint] : faults) {
        label->text(text);
        EXPECT_NONFATAL_FAILURE(Wait(1), complaint);
    }
    // An empty text clears the last fault, so that only the missing picture can be reported next.
    label->text("");
    Find("SettingPanel/closeBtn")->Get<engine::Sprite>()->spriteName("nothing_of_the_kind");
    EXPECT_NONFATAL_FAILURE(Wait(1), "there is no picture");
    // Gold raised on the client alone makes the balances differ; taking it back evens them again
    // before the journey ends.
    Accout::RaiseGold(1);
    EXPECT_FALSE(BalancesAgree());
    Accout::RaiseGold(-1);
}

TEST_F(TheHand, TurnsTheClocksOfBothGames) {
    SkipBalance("nobody logs in");
    Start();
    Player ann(Outsiders(), "ann");
    EXPECT_NE(ann.info.numberID, 0);
    OtherGame bob;
    bob.Do([] {
        Start();
        Wait(3);
    });
    MoveDate(day);
    Wait(1);
    EXPECT_EQ(bob.Do([] { return DeviceNow(); }), Now());
    // The number crosses by value, and the check that fails over there has to arrive here as a
    // failure of this test.
    EXPECT_NONFATAL_FAILURE(bob.Do([number = 3] { EXPECT_EQ(number, 4); }), "in the other game");
    bob.Kill();
    EXPECT_EQ(bob.Do([] { return std::string("again"); }), "again");
}

}  // namespace
}  // namespace ZQ
