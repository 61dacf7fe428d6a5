// The hand and the eye themselves: a journey that passes by mistake would hide every fault behind it.

#include <gtest/gtest-spi.h>

#include "base/clock.h"
#include "engine/clock.h"
#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"
#include "game/core/ui/ui_manager.h"
#include "hand/other_game.h"
#include "journey.h"
#include "server/outside_player.h"

namespace ZQ {
namespace {

using TheHand = Journey;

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
    EXPECT_NONFATAL_FAILURE(bob.Do([number = 3] { EXPECT_EQ(number, 4); }), "in the other game");
    bob.Kill();
    EXPECT_EQ(bob.Do([] { return std::string("again"); }), "again");
}

}  // namespace
}  // namespace ZQ
