/*
 * Checks the windows that follow a battle by feeding them results and looking at what they show.
 * The fixture logs in and starts one ladder battle, which gives the windows the scene and
 * singletons they rely on. From there the tests open the end window directly with made-up models,
 * end the battle for real and open its report, or build the menu of a stage by hand. Windows open
 * with animations, so the tests let time pass before they look for a part.
 */
#include "base/event_mgr.h"
#include "base/text.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/player_mgr.h"
#include "game/account/accout.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/match/game_mgr.h"
#include "game/match/result/end_menu_ui.h"
#include "game/match/result/game_end_ui.h"
#include "journey.h"
#include "match/battle_steps.h"

namespace ZQ {
namespace {

// In a battle that stands, whose windows are shown with made-up results.
class EndWindows : public Journey {
protected:
    void SetUp() override {
        LogIn();
        StartLadderBattle();
        SkipBalance("it ends in the battle");
    }
};

TEST_F(EndWindows, ShowWhatTheResultHolds) {
    struct Case {
        const char* name;
        GameResultModel result;
        std::vector<std::string> shown;
    };
    // The first number is what has been reached and the second the limit: 3 of 3 is full, 2 of 3
    // leaves room.
    constexpr AwardLimit reached{3, 3}, open{2, 3};
    // Fields not named keep their defaults, so each case states just what matters to it. "Limits"
    // asks for double gold with the gold limit reached, and the missing "doubleGold" in its list
    // says that it must not show.
    const std::vector<Case> cases{
        {"Draw", {.result = BattleResult::Draw, .boxLimit = open, .goldLimit = open}, {"noAwardNote"}},
        {"Limits",
         {.result = BattleResult::Win, .isDoubleGold = true, .boxLimit = reached, .goldLimit = reached},
         {"boxFullGo", "haveBoxTransform/goldSprite"}},
        {"Flawless",
         {.result = BattleResult::PerfectWin, .gold = 30, .changeIntergral = 36, .finalIntergral = 36, .diamond = 5},
         {"perfectWinExtraScoreLabel", "noBoxTransform/goldSprite", "diamondSprite"}},
        {"FlawlessWithoutPoints", {.result = BattleResult::PerfectWin}, {"noAwardNote"}},
        {"BonusWithheld",
         {.result = BattleResult::PerfectWin, .changeIntergral = 30, .isCancelPerfectWinAddition = true},
         {"perpectAddObj", "noAwardNote"}},
        {"NotCounted",
         {.result = BattleResult::PerfectLose, .isHandleIntegral = true, .isCancelPerfectWinAddition = true},
         {"intervalTipsObj", "noAwardNote"}}};
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        // Opens the window without ending the battle, so the one battle of the fixture serves all
        // cases.
        GameMgr::Instance->OpenGameEndUIDirectly(c.result);
        EXPECT_FALSE(Find("GameEnd/goldSprite")) << "not before the window has opened";
        Wait(1.2f);
        Picture(c.name);
        std::vector<std::string> shown;
        // Collects the visible parts in this fixed order, and since vectors are compared, the
        // lists above must keep the same order. Asking for all parts also catches one that shows
        // when it shouldn't.
        for (const std::string part :
             {"boxFullGo", "perfectWinExtraScoreLabel", "perpectAddObj", "intervalTipsObj",
              "haveBoxTransform/goldSprite", "noBoxTransform/goldSprite", "doubleGold", "diamondSprite", "noAwardNote"})
            if (Find("GameEnd/" + part)) shown.push_back(part);
        EXPECT_EQ(shown, c.shown);
        // Each case cleans up after itself. Without this and the wait for the banner, the next
        // case could find parts of the window before it.
        engine::Node::Destroy(Find("GameEnd"));
        EXPECT_TRUE(Until([] { return !engine::Node::Find("Result"); })) << "the banner goes with its window";
    }
}

TEST_F(EndWindows, TheReportGivesSharesAndSkipsUnknownCards) {
    const int own = Accout::numberID();
    // The two damages add up to 51, of which 12.75 is exactly a quarter. The row is then looked up
    // by 12, as the fraction isn't shown.
    BattleReportMgr::instance->RecvCharacterDoDamage(own, "1001", FixedNum(12.75f));
    BattleReportMgr::instance->RecvCharacterDoDamage(own, "1002", FixedNum(38.25f));
    // No card has this id, so it must not get a row: two are expected, though three cards were
    // reported.
    BattleReportMgr::instance->RecvCharacterGoOutOfBattle(own, "999999", 1);
    EndBattle(BattleResult::Draw);
    Tap("GameEnd/report");
    // After a draw neither side carries the sign of the winner.
    EXPECT_FALSE(Find("teamLeftWin") || Find("teamRightWin"));
    Tap("BattleInfoPanel/confirm");
    EXPECT_EQ(FindAll("leftGrid/damage").size(), 2u);
    EXPECT_TRUE(Shows("leftGrid/*{12}/damagePercent", "25.00%"));
    // Nobody healed, so the total is zero, and the share must still read as 0%.
    EXPECT_TRUE(Shows("leftGrid/*{12}/healPercent", "0%"));
    EXPECT_TRUE(Sees("rightEmpty"));
    Tap("backGame");
    EXPECT_TRUE(Sees("MainUIPanel"));
}

TEST_F(EndWindows, StarsComeOneByOneAndNewCardsATapEach) {
    struct Closings : Listener {
        void Count() { ++count; }
        int count = 0;
    } closings;
    EventMgr::instance->RegisterAction(EventName::GetNewCardUIClosed, &closings, &Closings::Count);
    engine::Node* window = engine::Node::Create("StageEnd", UIRootManager::instance()->node());
    window->layer(engine::Layer::UI);
    window->Add<engine::Panel>();
    auto* menu = ZQLoader::Instantiate("Prefab/UI/Battle/OnceAgainEndMenu", window)->Get<EndMenuUI>();
    menu->Init({.gold = 50, .cardsCid = {1, 101}, .stars = 2, .isFirstClearance = true, .chapter = 1}, window);
    // With two stars won, the first is there after 0.1 seconds and the second within the next one.
    // The third place stays grey.
    Wait(0.1f);
    EXPECT_EQ(FindAll("starList").size(), 1u);
    Wait(1);
    EXPECT_EQ(FindAll("starList").size(), 2u);
    EXPECT_EQ(FindAll("grayStarList").size(), 1u);
    EXPECT_FALSE(Find("OnceAgainEndMenu/diamondSprite"));

    // Confirming closes the menu and shows the new cards one after the other, in the order of the
    // list.
    Tap("OnceAgainEndMenu/confirm");
    EXPECT_FALSE(Find("OnceAgainEndMenu"));
    EXPECT_TRUE(Shows("TrainningGetNewCard/cardName", "IDS_Card_001"));
    Tap("TrainningGetNewCard/bgBtn");
    EXPECT_TRUE(Shows("TrainningGetNewCard/cardName", "IDS_Card_101"));
    // The event tells that the whole series is over, so it must not come between two cards but
    // once, after the last tap.
    EXPECT_EQ(closings.count, 0);
    Tap("TrainningGetNewCard/bgBtn");
    EXPECT_FALSE(Find("TrainningGetNewCard"));
    EXPECT_EQ(closings.count, 1);
}

}  // namespace
}  // namespace ZQ
