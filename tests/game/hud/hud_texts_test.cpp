// What the battle screen computes for its labels.

#include <gtest/gtest.h>

#include "data/ids_helper.h"
#include "game/hud/battle_ui_top.h"
#include "game/hud/bottom/battle_character_ui.h"
#include "game/hud/info/battle_card_helper.h"

namespace ZQ {
namespace {

// Checks the strings and numbers the battle screen shows by calling its static formatting
// functions with fixed inputs, so no battle has to run. Expected words are looked up through
// IDSHelper, while digits and colour tags are spelled out.
FixedNum Hundredths(int count) { return {count, FixedNumRatio::Percentage}; }

TEST(HudTexts, TheClockShowsOneUntilTheLastFrame) {
    // Twenty frames make a second, and a started one counts in full: 39 / 20 is 1, plus one is 2.
    // Zero stays 0.
    const std::pair<int, int> cases[] = {{-30, -1}, {0, 0}, {1, 1}, {19, 1}, {20, 2}, {39, 2}};
    for (const auto& [frames, seconds] : cases) EXPECT_EQ(BattleUITop::Countdown(frames), seconds) << frames;
}

TEST(HudTexts, TheLastThreeWavesAreAnnouncedAsSuch) {
    const std::pair<int, const char*> cases[] = {{8, "IDS_Last2Round"}, {9, "IDS_Last1Round"}, {10, "IDS_FinalRound"}};
    for (const auto& [wave, id] : cases) EXPECT_EQ(BattleUITop::RoundTipText(wave, 10), IDSHelper::GetText(id));
}

TEST(HudTexts, PercentagesRoundUpButNotTheRemainderOfFixedPoints) {
    EXPECT_EQ(BattleCardHelper::Percent(0), "0%");
    EXPECT_EQ(BattleCardHelper::Percent(Hundredths(125)), "125%");
    // In fixed point 1 - 0.70 can land a hair above 0.30, and plain rounding up would show 31%.
    EXPECT_EQ(BattleCardHelper::Percent(1 - Hundredths(70)), "30%");
    EXPECT_EQ(BattleCardHelper::Percent({152, FixedNumRatio::Permill}), "16%");
}

TEST(HudTexts, ValuesShowWhatBuffsMakeOfThem) {
    const std::string second = IDSHelper::GetText("IDS_Second");
    EXPECT_EQ(BattleCharacterUI::BonusText(40, -5), "40 [ff0000]- 5[-]");
    EXPECT_EQ(BattleCharacterUI::BonusText(20, 20 * Hundredths(15)), "20 [00ff00]+ 3[-]");
    // 1000 ms at half the rate take 2 s, red for slower; at 1.25 they take 0.8 s, green.
    EXPECT_EQ(BattleCharacterUI::IntervalText(1000, 1 - Hundredths(50), 1), "[ff0000]2" + second + "[-]");
    EXPECT_EQ(BattleCharacterUI::IntervalText(1000, Hundredths(125), 1), "[00ff00]0.8" + second + "[-]");
    // A rate of zero has no quotient, so 0 is shown.
    EXPECT_EQ(BattleCharacterUI::IntervalText(1000, 0, 1), "[ff0000]0" + second + "[-]");
    EXPECT_EQ(BattleCardHelper::Interval(1500, 1, "IDS_Second"), "1.50" + second);
}

}  // namespace
}  // namespace ZQ
