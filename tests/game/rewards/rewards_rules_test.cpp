/*
 * Checks the rules behind the rewards on their models, cells and windows directly, with no login
 * or journey. The fixture replaces the device clock with a number that `Pass` moves forward, so
 * countdowns can be tested to the millisecond. Where values come in a table, each row is a
 * boundary case, and the value is streamed into the message to tell which one failed.
 */
#include "base/accurate_timer_mgr.h"
#include "base/clock.h"
#include "data/tables/rewards.h"
#include "engine/clock.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/pool/pool_mgr.h"
#include "game/rewards/awards/award_cell.h"
#include "game/rewards/awards/dan_cell.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/props/time_key_model.h"
#include "game/rewards/props/virtual_coin_card_model.h"
#include "game/rewards/recruit/lucky_recruit_model.h"
#include "game/rewards/recruit/turn_table_ui.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "game_screen.h"
#include "net/messages/shop.h"
#include "net/messages/user.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

class RewardsRules : public GameScreen {
protected:
    RewardsRules() {
        // The clock reads `now` through `this` at each call, so a change counts at once. The
        // destructor has to take it out again, or it would outlive the fixture it points to.
        SetDeviceClock([this] { return now; });
    }
    ~RewardsRules() override {
        // The pools are emptied here because the base destructor, which runs afterwards, ends the
        // screen.
        PoolMgr::Clear();
        SetDeviceClock({});
    }
    // Moves the clock in one jump and updates the timers once, however long the time.
    void Pass(long long milliseconds) {
        now += milliseconds;
        timers.Update();
    }

    long long now = 1'700'000'000'000;
    AccurateTimerMgr timers;
};

TEST_F(RewardsRules, ABoxOpensAtItsLastSecondAndCostsADiamondForTenMinutesBegun) {
    // Two seconds to go. After 999 ms both still count; after 1000 ms the one that is left is
    // reported as 0.
    Box counting(1, 2, 1, 1, 1);
    Pass(999);
    EXPECT_EQ(counting.restTime(), 2);
    Pass(1);
    EXPECT_EQ(counting.boxLockState, BoxLockState::LockingCountDown);
    EXPECT_EQ(counting.restTime(), 0);
    // Reading `restTime` is what moves the state on, so the order of these checks matters: before
    // the call the box was still counting down.
    EXPECT_EQ(counting.boxLockState, BoxLockState::CouldOpen);
    for (const auto& [seconds, price] : {std::pair{0, 0}, {1, 1}, {600, 1}, {601, 2}, {3600, 6}})
        EXPECT_EQ(Box(1, seconds, 0, 1, 1).costDiamond(), price) << seconds;
}

TEST_F(RewardsRules, KeysCoverTheWholeRestAndNeverFallBelowNone) {
    TimeKeyModel keys;
    // 1200 seconds take exactly two keys of 600, one second more takes a third. A key worth 999 ms
    // comes to no whole second, and the answer is 0 instead of a division by zero.
    for (const auto& [reduced, seconds, needed] :
         {std::tuple{600'000, 1200, 2}, {600'000, 1201, 3}, {600'000, 0, 0}, {999, 50, 0}}) {
        keys.Init(2, reduced);
        EXPECT_EQ(keys.ConvertTimeToTimeKeyCnt(seconds), needed) << seconds;
    }
    // The last `Init` left two keys; taking three stops at 0, not -1.
    keys.ReduceTimeKeysCount(3);
    EXPECT_EQ(keys.keysCount(), 0);
}

TEST_F(RewardsRules, ATimeCardIsLengthenedFromWhatIsLeft) {
    constexpr long long day = 86'400'000;
    VirtualCoinCardModel cards;
    cards.SetLeftTimeByType(PropsType::JewelCard, 20 * day);
    Pass(10 * day);
    // Despite its name the call adds to what is left: 10 of 20 days remain, and 30 more make 40.
    cards.SetLeftTimeByType(PropsType::JewelCard, 30 * day);
    EXPECT_EQ(cards.GetLeftMoonCardsTimeSec(), 40 * day / 1000);
    EXPECT_EQ(cards.GetLeftDoubleCardsTimeSec(), 0);
    // The card ran out ten days ago. The new day counts from now and is not eaten up by the
    // overdue time.
    Pass(50 * day);
    cards.SetLeftTimeByType(PropsType::JewelCard, day);
    EXPECT_EQ(cards.GetLeftMoonCardsTimeSec(), day / 1000);
}

TEST_F(RewardsRules, TheGiftsDayEndsAtMidnightEightHoursEast) {
    SceneServerTimeMgr server;
    // 16:00 UTC is midnight eight hours east, so this is the last millisecond of a day there. The
    // next one begins a new day, which then holds for a full 86,400,000 ms.
    server.SetServerTime(1'714'579'200'000 - 1);  // 1 May 2024, 16:00 UTC
    const long long ended = server.day();
    Pass(1);
    EXPECT_EQ(server.day(), ended + 1);
    Pass(86'400'000 - 1);
    EXPECT_EQ(server.day(), ended + 1);
}

TEST_F(RewardsRules, TheBarRunsFromMilestoneToMilestone) {
    LuckyRecruitModel model;
    EXPECT_EQ(model.CalculateProcess({}), 1);
    LuckyRecruitModel::Info info;
    // The milestones arrive unsorted and the model has to order them. With stops at 0, 0.5 and 1
    // for 10, 20 and 30 spins, 15 lies halfway to the second: 0.25.
    info.luckyRecruitExtraAwardList = {{30}, {10}, {20}};
    model.SendGetLuckyRecruitListCallback(info);
    for (const auto& [spins, fill] : {std::pair{5, 0.0f}, {10, 0.0f}, {15, 0.25f}, {25, 0.75f}, {30, 1.0f}}) {
        model.recruitedCnt = spins;
        EXPECT_FLOAT_EQ(model.CalculateProcess({0, 0.5f, 1}), fill) << spins;
    }
    model.recruitedCnt = 25;
    // Two stops for three milestones can't be matched, so the bar is full, where 25 spins gave
    // 0.75 before.
    EXPECT_EQ(model.CalculateProcess({0, 0.5f}), 1);  // the layout has too few
}

TEST_F(RewardsRules, TheWheelStopsOnceWithThePrizeUnderThePointer) {
    // Eight places with six seeds each.
    for (int spin = 0; spin < 48; ++spin) {  // each place, with two turns and with three
        engine::SeedRandom(spin);
        auto* window = UIManager::Open<TurnTableUI>("Prefab/UI/ChampionshipUI/TurnTableUI", true);
        Protocol::RouletteData data{{{{3, 1, 1}, 1, 8}}, {{}, 1, spin % 8}};
        int stops = 0, steps = 0;
        ASSERT_TRUE(window->Refresh(data, [&] { ++stops; }));
        for (; stops == 0 && steps < 450; ++steps) Frame();
        // One frame more, in which a second call of the callback would be noticed.
        Frame();
        ASSERT_EQ(stops, 1) << spin;
        const engine::Node* place = window->node()->AllBelow<TurnCell>().at(spin % 8)->node();
        // The place's own up direction must point straight up; 0.9999 allows less than one degree
        // of tilt.
        EXPECT_GT(place->up().y, 0.9999f) << spin;
        window->DestroyUI();
    }
}

TEST_F(RewardsRules, ACellThatIsUsedAgainKeepsNothingOfItsFormerAward) {
    PoolMgr::Create().CreatePool("EffectPool", 0);
    engine::Node* node = ZQLoader::Instantiate("Prefab/UI/DanCell/DanCell", root);
    auto* cell = node->Get<DanCell>();
    const engine::Node* count = node->Child("numLabel");
    const Protocol::Award shiningBox{1, 3, 13};
    const std::pair<std::function<void()>, const char*> fillers[] = {
        {[&] {
             cell->InitProtocolAward(ProtocolAwardData(Protocol::Award{3, 500, 1}));
         },
         "500"},
        {[&] {
             cell->InitProtocolAward(ProtocolAwardData({2, 0, 9, {{1, 4}, {3, 7}}}));
         },
         "4"},
        {[&] { cell->InitSDAward(*SDAward::GetElement("56")); }, "x3"},  // talent reels
    };
    // The shining box goes in before each filler, so there is always an effect to remove and a
    // hidden count to bring back.
    for (const auto& [fill, text] : fillers) {
        cell->InitProtocolAward(ProtocolAwardData(shiningBox));
        ASSERT_TRUE(cell->effect() && !count->active());
        fill();
        EXPECT_FALSE(cell->effect());
        EXPECT_TRUE(count->active());
        EXPECT_EQ(TextOf(node, "numLabel"), text);
    }

    engine::Node* other = ZQLoader::Instantiate("Prefab/UI/GeneralUI/AwardCell", root);
    // The same award 56 reads "3" here, but "x3" in a `DanCell`.
    for (const auto& [id, text] : {std::pair{56, "3"}, {53, "x1"}, {43, "3"}, {404, "3"}}) {
        other->Get<AwardCell>()->Init(id);
        EXPECT_EQ(TextOf(other, "numLabel"), text) << id;
    }
}

TEST_F(RewardsRules, AListOfAwardsGivesItsSumsItsBoxAndAllCards) {
    using Helper = ProtocolAwardDataConvertHelper;
    EXPECT_FALSE(Helper::GetCardListAwardData(Helper::ConvertToProtocolAwardDataList({})).present());
    // An expiry text that is no number becomes 0, while "-1" stays -1.
    const auto list = Helper::ConvertToProtocolAwardDataList(
        {{3, 100, 1, {}, "abc"}, {2, 0, 9, {{101, 3}}, "-1"}, {1, 2, 12, {{205, 1}, {306, 2}}}, {3, 50, 1}});
    EXPECT_EQ(list[0].awardExpiredTime, 0);
    EXPECT_EQ(list[1].awardExpiredTime, -1);
    EXPECT_EQ(Helper::GetGoldAwardData(list), 150);
    EXPECT_EQ(Helper::GetDiamondAwardData(list), 0);
    // The result points into `list` and is no copy, so it is valid only as long as the list is.
    EXPECT_EQ(Helper::GetBoxData(list), &list[2]);
    const auto cards = Helper::GetCardListAwardData(list);
    // The card entry gives one card and the box two, joined in list order: 101, 205, 306.
    ASSERT_EQ(cards.size(), 3u);
    EXPECT_EQ(cards[2].cid, 306);
}

}  // namespace
}  // namespace ZQ
