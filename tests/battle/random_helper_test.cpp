/*
 * Compares RandomHelper draw by draw with a std::mt19937 of the same seed, so a changed algorithm
 * or a changed number of draws per call shows at once.
 */
#include "battle/frame/random_helper.h"

#include <gtest/gtest.h>

#include <random>

#include "base/clock.h"

namespace ZQ {

TEST(RandomHelper, DrawsThePublishedSequence) {
    RandomHelper source;
    for (const int seed : {0, 1, -1}) {
        std::mt19937 published(static_cast<std::uint32_t>(seed));
        source.InitWithSeed(seed);
        // The generator's state has 624 words, so 1300 draws renew it more than once.
        for (int i = 0; i < 1300; ++i) ASSERT_EQ(source.Random(), published()) << seed << " " << i;
    }
}

TEST(RandomHelper, EveryQuestionCostsOneDraw) {
    constexpr int lowest = -2147483648, highest = 2147483647;
    RandomHelper source;
    source.InitWithSeed(7);
    std::mt19937 published(7);
    const auto next = [&published] { return static_cast<long long>(published()); };
    EXPECT_EQ(source.Random(0, 9), next() % 10);
    EXPECT_EQ(source.Random(-5, 5), next() % 11 - 5);
    EXPECT_EQ(source.Random(lowest, highest), next() + lowest);
    // A range whose upper end is not above its lower one gives 0, not the bound, and still uses up
    // a draw.
    for (const int max : {3, 2, lowest}) {
        EXPECT_EQ(source.Random(3, max), 0);
        next();
    }
    for (const auto& [percent, expected] : {std::pair{0, false}, {-1, false}, {100, true}}) {
        EXPECT_EQ(RandomHelper::MeetBattleProb(percent), expected);
        next();
    }
    // Both are still in step, so the static calls above drew from this source too.
    EXPECT_EQ(source.Random(), next());
}

}  // namespace ZQ
