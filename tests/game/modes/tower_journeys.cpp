// The tower: its rules without a screen, and climbs as a player makes them.

#include <gmock/gmock.h>

#include "base/clock.h"
#include "base/format.h"
#include "base/text.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/random_helper.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate.h"
#include "battle/units/character_mgr.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/modes.h"
#include "full_disk.h"
#include "game/account/accout.h"
#include "hud/board_steps.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "modes/tower_steps.h"
#include "net/messages/tower.h"

namespace ZQ {
namespace {

namespace TowerRequest = Protocol::ServerInterFace::SceneConnector::TowerHandler;

// Player behind the battle in progress; it exists only after InitOwnPlayer in Begin, or once a
// climb has started on screen.
Player& Climber() { return *PlayerMgr::instance->ownPlayer(); }

// One of each card of the starter deck, fighters in front; when the board is full, upgrades. Saves for what comes next.
void FollowThePlainPlan(int level) {
    // Pairs of slot and card number, in order of priority. The level makes the card: number 11
    // becomes "1011" at level 1 and "3011" at level 3.
    constexpr std::pair<int, int> plan[] = {{5008, 1}, {3008, 11}, {5006, 3}, {7008, 12}, {5004, 4},
                                            {3004, 5}, {3006, 6},  {7006, 3}, {7004, 11}};
    for (const auto& [slot, number] : plan) {
        const std::string card = Str(level * 1000 + number);
        if (Slot(slot).currentBuilding()) continue;
        const bool hasRoom = Climber().population() < Climb().curMaxPopulation();
        // Returns instead of trying the next entry, so gold gathers for the first empty slot of
        // the plan and is not spent on a cheaper card further down.
        if (!hasRoom || Climber().gold() < CardDataMgr::GetCardCost(card) || !Climber().CreateBuilding(slot, card))
            return;
    }
    // Reached only when no entry above made the function return, so each slot of the plan holds a
    // building and currentBuilding() can be used without a check.
    for (const auto& [slot, number] : plan) {
        const auto& forms = Slot(slot).currentBuilding()->GetUpgradeBranchList();
        // Takes the first branch only. Gold is asked anew for each slot, because an upgrade just
        // made may have used it up; an empty list means there is nothing to upgrade to.
        if (!forms.empty() && Climber().gold() >= CardDataMgr::GetCardCost(forms[0]))
            Climber().UpgradeBuilding(slot, forms[0]);
    }
}

// ---- The rules

class TowerRules : public Journey {
protected:
    // Stands in for the game's manager and notes the number of the wave where the game would
    // report it, so a climb needs no connection.
    struct Unreported : TowerClimbBattleMgr {
        void ReportWave(const HeroRows&) override { reported.push_back(curWave()); }
    };

    TowerRules() {
        Start();
        SkipBalance("nobody logs in");
        // Must be read before SetMaker replaces it, as the destructor puts this one back for the
        // tests that follow.
        maker = BattleMgr::FindMaker(BattleType::climbtower);
        BattleMgr::SetMaker(BattleType::climbtower,
                            []() -> std::shared_ptr<BattleMgr> { return std::make_shared<Unreported>(); });
    }
    // The battle goes first, while its maker is still registered. The table is loaded anew because
    // BeginWithFirstWave puts its own row in it, and the table is static and outlives the test.
    ~TowerRules() override {
        battle.reset();
        BattleMgr::SetMaker(BattleType::climbtower, maker);
        SDTowerWave::table.LoadData();
    }

    // Sets up a whole battle without a screen: players, deck, manager, then the engine. It may be
    // called repeatedly in one test, since each call drops the former battle and its reports.
    void Begin(const char* difficulty, int seed = 1, int level = 1) {
        // Assigning alone would build the new battle while the old one still lives; the reset
        // makes sure the two never overlap.
        battle.reset();
        reported.clear();
        battle = FightCommonMgr::Create(SDConstant::GetValue(difficulty));
        RandomHelper::instance->InitWithSeed(seed);
        PlayerMgr::instance->InitPlayer("climber", 1, false, 1, 1, TeamNum::team_left);
        PlayerMgr::instance->InitNPCPlayer("tower", 3, false, 2, 1, TeamNum::team_right);
        PlayerMgr::instance->InitOwnPlayer();
        List<std::string> deck;
        // The seven different numbers FollowThePlainPlan builds from, raised by the same level, so
        // deck and plan name the same cards: level 5 turns 12 into "5012".
        for (const int number : {1, 3, 4, 5, 11, 12, 6}) deck.push_back(Str(level * 1000 + number));
        CardDataMgr::instance->RecvCardFromServer(1, deck, deck);
        CardDataMgr::instance->InitPlayerCards();
        battle->Init();
        Climb().BeginLockStep();
        // Sets the clock of the fixture back together with the engine's, because Run hands over
        // absolute times counted from here.
        LockStepEngine::Begin(time = 0);
    }
    // The argument is the rest of the JSON row and must not end in a comma, as the closing brace
    // follows it. Returns at the frame in which wave 1 has begun, stepping one frame at a time, so
    // that callers count their frames from there.
    void BeginWithFirstWave(const std::string& columns) {
        SDTowerWave::table.Read(R"([{"Id": "101", "SpwanTimeInterval": 1000, )" + columns + "}]");
        Begin("TOWER_CLIMB_SIMPLE");
        Climb().GenerateNextWaveDirectly();
        while (Climb().curWave() == 0) Run(1);
    }
    // Update takes the time reached and not the time passed, hence the running sum.
    void Run(int frames) { LockStepEngine::Update(time += frames * LockStepEngine::frameInterval()); }

    // Plays one climb for each seed from 1 up and counts the won ones. A round of the inner loop
    // is one second of battle: build if allowed, call the wave, run. A climb still undecided after
    // 1800 such seconds fails the test.
    int WinsOfThePlainPlan(const char* difficulty, int seeds, int level = 1) {
        int wins = 0;
        for (int seed = 1; seed <= seeds; ++seed) {
            Begin(difficulty, seed, level);
            for (int second = 0; second < 1800 && !battle->gameOver(); ++second) {
                if (Climb().isPreparationStage()) FollowThePlainPlan(level);
                // Called in each second, even during a wave; AWaveWithoutAPlaceIsSkippedAndPaid
                // checks that a call made too early begins no further wave.
                Climb().GenerateNextWaveDirectly();
                Run(LockStepHelper::frameEachSecond());
            }
            EXPECT_TRUE(battle->gameOver()) << "seed " << seed;
            wins += IsWin(battle->result());
        }
        return wins;
    }

    // Static because the maker creates the manager and passes it no link to the fixture.
    static inline std::vector<int> reported;
    BattleMgr::Maker maker = nullptr;  // the game's
    std::unique_ptr<FightCommonMgr> battle;
    // Time last given to the engine, in the unit of frameInterval().
    long long time = 0;
};

TEST_F(TowerRules, TheStarterDeckWinsTheSimpleTowerAndNotTheNightmare) {
    EXPECT_GE(WinsOfThePlainPlan("TOWER_CLIMB_SIMPLE", 12), 9);
    EXPECT_EQ(WinsOfThePlainPlan("TOWER_CLIMB_NIGHTMARE", 4), 0);
}

// Half of 24 climbs must succeed with cards of level 3, while for the nightmare one win in six
// with level 5 shows that its top can be reached.
TEST_F(TowerRules, UpgradedCardsReachTheHigherTops) {
    EXPECT_GE(WinsOfThePlainPlan("TOWER_CLIMB_DIFFICULT", 24, 3), 12);
    EXPECT_GE(WinsOfThePlainPlan("TOWER_CLIMB_NIGHTMARE", 6, 5), 1);
}

TEST_F(TowerRules, EachTowerHasAllItsWavesAndTheyRiseToTheLast) {
    const auto meanCost = [](const List<std::string>& cards) {
        double sum = 0;
        for (const std::string& card : cards) sum += CardDataMgr::GetCardCost(card);
        // An empty list costs 0, which avoids a division by zero and lets a wave without random
        // cards count for its regular ones alone.
        return cards.empty() ? 0 : sum / static_cast<double>(cards.size());
    };
    for (const SDBattle& row : SDBattle::GetDataList()) {
        if (row.BattleType != "climbtower") continue;
        const auto& waves = SDTower::GetElement(row.ClimbTower)->WaveList;
        EXPECT_EQ(std::ssize(waves), row.MaxRound) << row.Id;
        EXPECT_LE(row.MaxPopulation.back(), 9) << row.Id;
        double former = 0;
        for (const std::string& id : waves) {
            const SDTowerWave& wave = *SDTowerWave::GetElement(id);
            // Cards are drawn by chance, so the mean cost stands for each. Two cards of three
            // fighters at a mean of 10, with one random card at 30, make 2 * 3 * 10 + 30 = 90.
            const double worth = wave.RandomCount * wave.SpawnCount * meanCost(wave.SpawnCardID) +
                                 wave.RandomCardCount * meanCost(wave.RandomCardID);
            // The exchange yields the former worth for the comparison and stores this one for the
            // next round. Equal waves fail too, and the first must be worth more than 0.
            EXPECT_GT(worth, std::exchange(former, worth)) << id;
        }
    }
}

TEST_F(TowerRules, AWaveComesInBatches) {
    const std::string cards = R"("SpawnCardID": ["1001", "1011"], "RandomCount": 2, "SpawnCount": 3, )";
    const std::string surprise = R"("RandomCardCount": 1, "RandomCardID": ["1008"], )";
    const std::string place = R"("SpawnPosition": [3, 34, 7, 34])";
    // Two cards of three fighters and one surprise make 7: with a CountPerFrame of 4 they come as
    // 4 and 3, with 0 all together. Without a RandomCardID the count of 2 adds nobody, which
    // leaves 6. Three draws from a single card yield that card once, so 2 fighters.
    const struct {
        std::string columns;
        std::size_t atOnce, all;
    } cases[] = {{cards + surprise + R"("CountPerFrame": 4, )" + place, 4, 7},
                 {cards + surprise + R"("CountPerFrame": 0, )" + place, 7, 7},
                 {cards + R"("RandomCardCount": 2, "CountPerFrame": 3, )" + place, 3, 6},
                 {R"("SpawnCardID": ["1001"], "RandomCount": 3, "SpawnCount": 2, )" + place, 2, 2}};
    for (const auto& [columns, atOnce, all] : cases) {
        BeginWithFirstWave(columns);
        // Frame 18 lies before the second batch and frame 60 after it. Where all came at once, the
        // later look checks that nobody follows.
        Run(18);
        EXPECT_EQ(TowerEnemies().size(), atOnce) << columns;
        Run(42);
        EXPECT_EQ(TowerEnemies().size(), all) << columns;
    }
}

TEST_F(TowerRules, AWaveWithoutAPlaceIsSkippedAndPaid) {
    Announce("has no cell");
    // No position at all, half a pair, and a full pair for which the board has no cell.
    for (const char* places : {"[]", "[3]", "[300, 300]"}) {
        BeginWithFirstWave(
            Str(R"("SpawnCardID": ["1001"], "RandomCount": 1, "SpawnCount": 2, "SpawnPosition": )", places));
        const int gold = Climber().gold(), crystal = Climber().crystal();
        Run(10);
        Climb().GenerateNextWaveDirectly();  // too early
        Run(60);
        // Exactly one report: the wave counts as finished although nobody appeared, and the early
        // call has not begun a second.
        EXPECT_THAT(reported, testing::ElementsAre(1)) << places;
        EXPECT_TRUE(Climb().isPreparationStage());
        EXPECT_EQ(Climber().gold(), gold + SDTower::GetElement("1")->SalaryOrigin);
        EXPECT_EQ(Climber().crystal(), crystal);
    }
}

// ---- Climbs

class Tower : public Journey {
protected:
    static void LogInAndClimb() {
        LogIn();
        Tap("HeroTest_Mode");
        BeginClimb();
    }
};

TEST_F(Tower, ThePanelExplainsAndChangesWithTheDifficulty) {
    LogIn();
    Refuse<TowerRequest::InitTower>("IDS_Battle_Not_Available");
    Tap("HeroTest_Mode");
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    EXPECT_FALSE(Find("TowerPanel"));

    // The detail is JSON inside a JSON string, hence the escaped quotes. Its nightmare entry makes
    // the flag list show for that difficulty only, and the restCount of 0 makes the start fail
    // below.
    Answer<TowerRequest::InitTower>(
        R"({"code": 1, "restCount": 0, "totalCount": 5, "userTowerDetail": "{\"nightmare\": 1}"})");
    Tap("HeroTest_Mode");
    EXPECT_TRUE(Shows("TowerPanel/restLabel", "0 / 5"));
    for (const char* element : {"water", "fire", "wind", "solid"}) {
        Hold(Str(element, "InfoBtn"));
        EXPECT_TRUE(Find(Str(element, "InfoObj")));
        Picture(element);
        Release();
        EXPECT_FALSE(Find(Str(element, "InfoObj")));
    }
    Tap("difficultBtn", 1);
    EXPECT_EQ(PictureOf("towerPicAnimator"), "tower_2");
    EXPECT_TRUE(Find("difficultAward") && !Find("simpleAward") && !Find("getFlagList"));
    Picture("difficult");
    Tap("nightmareBtn", 1);
    EXPECT_TRUE(Find("nightmareAward/getFlagList"));
    Hold("waterInfoBtn");
    EXPECT_FALSE(Find("waterInfoObj"));
    Release();
    Picture("nightmare");
    Tap("startFightBtn");
    EXPECT_TRUE(Toast("IDS_TOWER_CLIMEB_TIMES_NOT_ENOUGH"));

    Tap("TowerPanel/goldBTN");
    Tap("ShopPanel/backBtn");
    Tap("TowerPanel/backBtn");
    // Opening the panel again brings the server's own count in place of the prepared 0 / 5, while
    // the difficulty chosen before stays.
    Tap("HeroTest_Mode");
    EXPECT_TRUE(Shows("TowerPanel/restLabel", "1 / 1"));
    EXPECT_EQ(PictureOf("towerPicAnimator"), "tower_3");
    BeginClimb();
    EXPECT_EQ(GameMgr::Instance->sdbattle()->Id, SDConstant::GetValue("TOWER_CLIMB_NIGHTMARE"));
    DecideBattle(BattleResult::Lose);
    LeaveBattle();
}

TEST_F(Tower, AFirstWaveIsFoughtWithTheSmallerHudAndItsAwardOutlivesADefeat) {
    LogInAndClimb();
    const int gold = Accout::gold();
    for (const char* hidden : {"Rush", "Wait", "MercenaryBtn", "Talk", "LookRight", "backHome", "rightTime"})
        EXPECT_FALSE(Find(hidden)) << hidden;
    EXPECT_FALSE(CanTouch("skillbtn"));
    EXPECT_TRUE(Shows("competitorPlayerInfo/hpText", Format(Text("IDS_Tower_LastWave"), 6, 6)));

    EXPECT_FALSE(Find("surpriseCard"));
    Hold("TowerUI/waveCard");
    EXPECT_TRUE(Shows("towerCardInfo/hp", "90"));
    EXPECT_TRUE(Shows("towerCardInfo/atkSpeed", Str("0.9", Text("IDS_Second"))));
    Picture("a card of the wave");
    Release();
    Tap("foldBtn");
    EXPECT_FALSE(CanTouch("TowerUI/startBattle"));
    Picture("folded");
    // Unfolds the panel again, since CallWave has to tap the start button in it.
    Tap("foldBtn");
    DragViewTo(-100);
    TapOwnCastle();
    EXPECT_FALSE(Find("bottomHomeBaseUI")) << "it would sell crystal, which no skill needs here";

    for (const auto& [card, slot] : {std::pair{"11001", 5008}, {"51011", 3008}, {"21003", 5006}}) {
        DragToSlot(card, slot);
        ASSERT_TRUE(Until([slot = slot] { return Slot(slot).currentBuilding(); }));
        Wait(aMoment);
    }
    CallWave();
    const int frame = LockStepHelper::curFrame();
    const long long start = SteadyNow();
    // The three steps add up to zero, 10 - 60 + 50 minutes, so the date ends where it was. The
    // frames must follow the steady clock and ignore each jump.
    for (const long long sleep : {10 * minute, -hour, 50 * minute}) {  // the date is set right, too
        MoveDate(sleep);
        Wait(1);
    }
    const int passed = LockStepHelper::ConvertTimeToFrame(static_cast<int>(SteadyNow() - start));
    EXPECT_NEAR(LockStepHelper::curFrame(), frame + passed, 2) << "the battle goes on where it stood";
    Hold("TowerUI/surpriseCard");
    EXPECT_FALSE(Find("towerCardInfo"));
    Release();
    Picture("a wave");
    ASSERT_TRUE(Until([] { return Climb().isPreparationStage(); }, 60));
    Wait(0.2f);
    Picture("salary");
    EXPECT_TRUE(CharacterMgr::instance->GetAllCharacter().empty());
    const int award = SDTowerWave::GetElement("101")->AwardGold;
    EXPECT_TRUE(Shows("TowerUI/goldLabel", Str(award)));

    PlayToTheEnd();
    EXPECT_TRUE(Sees("GameEnd/towerLose"));
    EXPECT_FALSE(Find("TowerUI"));
    LeaveBattle();
    EXPECT_TRUE(BalancesAgree());
    EXPECT_GE(Accout::gold(), gold + award);
    ClosePopups();
    Tap("HeroTest_Mode");
    Tap("startFightBtn");
    EXPECT_TRUE(Toast("IDS_TOWER_CLIMEB_TIMES_NOT_ENOUGH"));
    // The only climb of the day is used up, so the count can return only with the new date, here
    // while the panel stays open.
    MoveDate(day);
    EXPECT_TRUE(Shows("TowerPanel/restLabel", "1 / 1")) << "the new day's, without a way over the main screen";
    Tap("TowerPanel/backBtn");
    ClosePopups();
}

TEST_F(Tower, BoughtGoldThatStillFliesAtTheStartIsKept) {
    LogIn();
    Tap("HeroTest_Mode");
    Tap("TowerPanel/goldBTN");
    Tap("ShopGoldCell/buy");
    // Read before the purchase. The climb is lost without a wave, so only the bought gold can
    // raise it.
    const int gold = Accout::gold();
    Tap("BuyGoldPanel/buyBTN", 0);
    Tap("ShopPanel/backBtn", 0);
    BeginClimb();
    DecideBattle(BattleResult::Lose);
    LeaveBattle();
    EXPECT_GT(Accout::gold(), gold);
}

// The loop stops one wave short of the top: with a maxWave() of 6 it clears 5. A failed ASSERT
// leaves only ClearWave, so ASSERT_NO_FATAL_FAILURE must end the test, or the loop might never
// finish.
TEST_F(Tower, TheTopBringsCards) {
    LogInAndClimb();
    while (Climb().curWave() + 1 < Climb().maxWave()) ASSERT_NO_FATAL_FAILURE(ClearWave());
    CallWave();
    Wait(3.1f);
    EXPECT_FALSE(CanTouch("TowerUI/startBattle") || Find("TowerUI/foldBtn")) << "no wave follows";
    Picture("the last wave");
    // TowerEnemies returns its own vector, so removing characters does not disturb the iteration.
    for (Character* enemy : TowerEnemies()) enemy->ClearCharacterDirectly();
    EXPECT_TRUE(Sees("GameEnd/towerWin"));
    EXPECT_TRUE(Sees("GameEnd/towerTwoCardObj"));
    EXPECT_TRUE(Shows("GameEnd/towerGoldNum", Str("x", Climb().awardGold())));
    Wait(1);
    Picture("the top");
    LeaveBattle();
    ClosePopups();
    Tap("HeroTest_Mode");
    EXPECT_TRUE(Sees("simpleAward/getFlagList"));
    Tap("TowerPanel/backBtn");
}

TEST_F(Tower, ALostConnectionStopsTheClimbAndItsReportsPayOnce) {
    LogInAndClimb();
    Offline(true);
    Cut();
    Wait(0.5f);
    const int frame = LockStepHelper::curFrame();
    Wait(2);
    EXPECT_EQ(LockStepHelper::curFrame(), frame);
    Offline(false);
    ASSERT_TRUE(Until([frame] { return LockStepHelper::curFrame() > frame; }));
    // Two seconds went by offline; a climb that caught up on them would be far more than five
    // frames ahead.
    EXPECT_LT(LockStepHelper::curFrame(), frame + 5);

    // The answer to the wave's report gets lost and the connection is cut afterwards; the label
    // must then show the award of wave 101 once, not twice.
    LoseReply<TowerRequest::FinishTowerWave>();
    ClearWave();
    Cut();
    EXPECT_TRUE(Shows("TowerUI/goldLabel", Str(SDTowerWave::GetElement("101")->AwardGold)));

    while (Climb().curWave() + 1 < Climb().maxWave()) ASSERT_NO_FATAL_FAILURE(ClearWave());
    LoseReply<TowerRequest::FinishTowerWave>();
    ClearWave();
    EXPECT_TRUE(Sees("GameEnd/towerWin"));  // which has waited long enough
    Cut();
    Wait(3);
    LeaveBattle();
}

TEST_F(Tower, ReportsWithoutAnswerLockNobodyIn) {
    LogInAndClimb();
    LoseReply<TowerRequest::FinishTowerWave>(always);
    LoseReply<TowerRequest::EndTower>();
    // Comes back only if the next preparation begins without an answer to the report.
    ClearWave();
    CallWave();
    DecideBattle(BattleResult::Win);
    LeaveBattle();
    ClosePopups();
    EXPECT_TRUE(CanTouch("CardButton"));
    Restart();  // which brings what the lost replies held
}

TEST_F(Tower, AServerThatCannotWriteCostsOnlyTheWavesOfThatTime) {
    LogIn();
    Announce("has failed");
    Tap("HeroTest_Mode");
    {
        // Lasts to the end of the block, so the start of the climb and wave 101 fall into it. Wave
        // 102 comes after, and the label shows its award alone, not the sum of both.
        const FullDisk full(1);
        BeginClimb();
        ClearWave();
    }
    ClearWave();
    EXPECT_TRUE(Shows("TowerUI/goldLabel", Str(SDTowerWave::GetElement("102")->AwardGold)));
    DecideBattle(BattleResult::Lose);
    LeaveBattle();
}

TEST_F(Tower, ARefusedReportSaysWhyAndStillOpensTheResult) {
    LogInAndClimb();
    Refuse<TowerRequest::FinishTowerWave>("IDS_Battle_Not_Available");
    CallWave();
    DecideBattle(BattleResult::Win);
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    // The refused report was the climb's only one, so the result opens with no gold.
    EXPECT_TRUE(Shows("GameEnd/towerGoldNum", "x0"));
    LeaveBattle();
}

}  // namespace
}  // namespace ZQ
