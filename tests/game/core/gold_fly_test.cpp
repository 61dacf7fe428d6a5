// Flying coins: how many there are, and that every amount is credited exactly once.

#include <numeric>

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/effects/gold_fly_effect.h"
#include "game/core/effects/gold_fly_effect_helper.h"
#include "game/core/pool/pool_mgr.h"
#include "game_screen.h"
#include "net/messages/login.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Vec3;

// Sends coins and diamonds flying to a purse and follows the account from the start of the flight
// to its end. The fixture replaces the constants with rows that say how many icons an amount gets
// and how long they fly. Begin starts the routine, Icons counts what is on the screen, and Accout
// tells what has been credited. The tests change the account shared by the program, so they
// compare with the value it had before or reset it.
constexpr Vec3 middle(667, 375, 0);

class FlyingCoins : public GameScreen {
protected:
    FlyingCoins() {
        PoolMgr::Create().CreatePool(Constant::EFFECT_POOL, 0);
        EffectMgr::instance = std::make_unique<EffectMgr>();
        EffectMgr::instance->CreateDynamicEffect();
        SetRows(R"("10,2", "100,3", "1000,5", "0,7")");
        purse = Make("purse", root, engine::Vec2(500, 300));
    }
    ~FlyingCoins() override {
        SDConstant::table.LoadData();
        EffectMgr::instance.reset();
        AudioMgr::instance.reset();
        PoolMgr::Clear();
    }

    // Builds one row for gold and one for diamonds from each quoted tier, so the first becomes
    // Count_Gold_01 and Count_Jewel_01 with the value "10,2". Reading replaces the whole table,
    // which is how a test takes a row away by passing fewer tiers.
    static void SetRows(const std::string& tiers, const std::string& flyingTime = "800") {
        std::string rows;
        int tier = 0;
        std::istringstream values(tiers);
        // std::quoted keeps the comma inside a value, and ignore skips the comma and space between
        // two. After the last value the next read fails and ends the loop.
        for (std::string value; values >> std::quoted(value); values.ignore(2)) {
            ++tier;
            for (const char* currency : {"Count_Gold_0", "Count_Jewel_0"})
                rows += Str(R"({"Id": ")", currency, tier, R"(", "Value": ")", value, R"("},)");
        }
        SDConstant::table.Read(Str("[", rows, R"({"Id": "FlyingTime", "Value": ")", flyingTime, R"("}])"));
    }
    static void Begin(engine::Routine routine) { CoroutineHelper::StartCoroutineBehaviour(std::move(routine)); }
    std::vector<GoldFlyEffect*> Icons() const { return root->AllBelow<GoldFlyEffect>(); }

    Node* purse;
    int before = Accout::gold();
};

TEST_F(FlyingCoins, TheirNumberGrowsWithTheAmount) {
    struct Case {
        int amount;
        std::size_t icons;
    };
    // A tier holds below its first number: 9 is under 10 and gets 2 icons, while 10 already
    // belongs to the next tier and gets 3. The tier with 0 has no upper end, so 1000 and 50000
    // both get 7.
    for (const Case& test : {Case{9, 2}, Case{10, 3}, Case{99, 3}, Case{100, 5}, Case{1000, 7}, Case{50000, 7}}) {
        SCOPED_TRACE(test.amount);
        before = Accout::gold();
        Begin(GoldFlyEffectHelper::PlayGoldEffect(purse, middle, test.amount));
        // The routine runs up to its first wait inside Begin, so one icon is out before a frame
        // has passed.
        EXPECT_EQ(Icons().size(), 1u);
        Wait(0.45f);
        EXPECT_EQ(Icons().size(), test.icons);
        EXPECT_EQ(Accout::gold(), before);

        std::vector<int> steps;  // the counter climbs
        // last is brought up to date after each round, so a step is the change within one frame.
        // More than one step shows that the amount is counted up, and their sum that nothing is
        // lost or added twice.
        for (int i = 0, last = before; i < 100; ++i, last = Accout::gold()) {
            Frame();
            if (Accout::gold() != last) steps.push_back(Accout::gold() - last);
        }
        EXPECT_GT(steps.size(), 1u);
        EXPECT_EQ(std::accumulate(steps.begin(), steps.end(), 0), test.amount);
        EXPECT_TRUE(Icons().empty());
    }
}

TEST_F(FlyingCoins, BringTheAmountWhateverHappens) {
    struct Case {
        const char* what;
        std::function<void()> early, late;  // before, and after a fifth of a second
        // True where no flight is possible; the full amount must then be credited before Begin
        // returns.
        bool atOnce = false;
    };
    const auto nothing = [] {};
    const std::vector<Case> cases{
        {"the purse is hidden", nothing, [&] { purse->active(false); }},
        {"the purse is gone", nothing, [&] { Node::Destroy(purse); }},
        {"the icons are gone", nothing,
         [&] {
             for (auto* icon : Icons()) Node::Destroy(icon->node());
         }},
        {"no effects any more", nothing, [] { PoolMgr::Clear(); }},
        {"there never was a purse", [&] { purse = nullptr; }, nothing, true},
        {"a row is missing", [] { SetRows(R"("10,2", "100,3", "1000,5")"); }, nothing, true},
        {"a row cannot be read", [] { SetRows(R"("10,2", "100,3", "1000;5", "0,7")"); }, nothing, true},
        {"no icons", [] { SetRows(R"("10,0", "100,0", "1000,0", "0,0")"); }, nothing, true},
        {"no flight time", [] { SetRows(R"("10,2", "100,3", "1000,5", "0,7")", "soon"); }, nothing, true},
        {"it takes no time", [] { SetRows(R"("10,2", "100,3", "1000,5", "0,7")", "0"); }, nothing},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.what);
        // Each case starts with good rows and a new purse, as the one before may have spoiled
        // both; early then does its damage on top.
        SetRows(R"("10,2", "100,3", "1000,5", "0,7")");
        purse = Make("purse", root, engine::Vec2(500, 300));
        test.early();
        const int gold = Accout::gold(), diamonds = Accout::diamond();
        // Gold and diamonds fly at the same time with different amounts, so a mix-up between the
        // two accounts would show.
        Begin(GoldFlyEffectHelper::PlayGoldEffect(purse, middle, 501));
        Begin(GoldFlyEffectHelper::PlayDiamondEffect(purse, middle, 7));
        EXPECT_EQ(Accout::gold() - gold, test.atOnce ? 501 : 0);
        Wait(0.2f);
        test.late();
        Wait(2);
        EXPECT_EQ(Accout::gold() - gold, 501);
        EXPECT_EQ(Accout::diamond() - diamonds, 7);
        EXPECT_TRUE(Icons().empty());
    }
}

TEST_F(FlyingCoins, BringNothingThatALoginHasBroughtMeanwhile) {
    Begin(GoldFlyEffectHelper::PlayGoldEffect(purse, middle, 1000));
    Wait(0.2f);  // some are out, the others are still to come
    // The login sets the balance outright, and that sum counts as holding the flying coins
    // already. If they were still credited on landing, the account would show 2000 instead of
    // 1000.
    Accout::SetUserGameInfo({.gold = 1000});
    Wait(2);
    EXPECT_EQ(Accout::gold(), 1000);
    EXPECT_TRUE(Icons().empty());
    Accout::Forget();
}

TEST_F(FlyingCoins, SpreadAroundTheirStart) {
    for (const auto& play : {GoldFlyEffectHelper::PlayGoldEffect, GoldFlyEffectHelper::PlayDiamondEffect}) {
        // The start is given in screen pixels, 367 across, which is -300 measured from the middle
        // of the screen as the icons' local positions are.
        Begin(play(purse, middle - Vec3(300, 0, 0), 1000));
        Wait(0.48f);
        ASSERT_EQ(Icons().size(), 7u);
        for (const GoldFlyEffect* icon : Icons()) {
            EXPECT_NEAR(icon->node()->localPosition().x, -300, 110);
            EXPECT_NEAR(icon->node()->localPosition().y, 0, 110);
        }
        Wait(0.16f);  // the sum is shown when all are out
        std::vector<std::string> texts;
        for (const auto* label : root->AllBelow<engine::Label>()) texts.push_back(label->text());
        EXPECT_THAT(texts, testing::Contains("1000"));
        // Lets the gold land, or its icons would be counted with the diamonds of the second round.
        Wait(2);
    }
}

}  // namespace
}  // namespace ZQ
