// The academy, the tower and the championship.

#include "data/tables/modes.h"
#include "full_disk.h"
#include "net/messages/championship.h"
#include "net/messages/tower.h"
#include "net/messages/training.h"
#include "server/championship.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

// Adds a logged-in player and a look at her account on the server. ann.info stays as it was at
// login, so tests compare it with Info() to see what was paid or awarded since.
class ModesTest : public ServerTest {
protected:
    Player ann{*this, "ann"};

    // Copies the data inside server.Do, so the result can be read afterwards without touching the
    // account.
    Protocol::LoginData Info() {
        Protocol::LoginData info;
        server.Do([&](Server::World& world) { info = world.FindAccount(ann.info.numberID)->info; });
        return info;
    }
};

TEST_F(ModesTest, TheAcademyKnowsEveryStageAndPaysOnce) {
    const auto academy = [&] { return ann.Ask(TrainingHandler::GetTrainingInfo{})->chapterList; };
    // Both sets hold pairs of chapter and stage. Their equality fails for a stage the server
    // leaves out as well as for one that the table does not have.
    std::set<std::pair<int, int>> stages, rows;
    for (const auto& chapter : academy())
        for (const auto& stage : chapter.stageData) stages.emplace(chapter.chapter, stage.stage);
    for (const SDTraining& row : SDTraining::GetDataList()) rows.emplace(row.Chapter, row.Stage);
    EXPECT_EQ(stages, rows);

    const auto finish = [&](int stage, int stars) {
        return *ann.Ask(TrainingHandler::FinishTrainingStep{0, stage, stars});
    };
    EXPECT_EQ(finish(2, 3).code, 0);  // behind the first
    // Three stars are the most a stage can bring.
    EXPECT_EQ(finish(1, 4).code, 0);
    const auto first = finish(1, 2);
    EXPECT_EQ(first.isFirstTry, 1);
    // The second of the first-try awards is the gold, and it must have reached the account, not
    // just the reply.
    EXPECT_EQ(Info().gold, ann.info.gold + first.firstTryAwardList.at(1).awardDetail);
    // A better result replaces the old one: 2 stars and then 3 make 3 for the chapter, not 5.
    EXPECT_EQ(finish(1, 3).chapterStars, 3);
    const auto again = finish(1, 1);
    EXPECT_EQ(again.isFirstTry, 0);
    EXPECT_TRUE(again.firstTryAwardList.empty());
    // The later try with one star did not lower the three.
    EXPECT_EQ(academy()[0].stageData[0].stars, 3);

    // Three stars are too few for the chapter's award. After stages 2 to 5 with three each the
    // chapter has 15, and the award can be taken once.
    EXPECT_EQ(ann.Ask(TrainingHandler::GetTrainingChapterStarAward{0})->code, 0);
    for (int stage = 2; stage <= 5; ++stage) EXPECT_EQ(finish(stage, 3).code, 1);
    EXPECT_FALSE(ann.Ask(TrainingHandler::GetTrainingChapterStarAward{0})->awardList.empty());
    EXPECT_EQ(ann.Ask(TrainingHandler::GetTrainingChapterStarAward{0})->code, 0);
}

TEST_F(ModesTest, TheTowerPaysWaveByWave) {
    const auto tower = [&] { return *ann.Ask(TowerHandler::InitTower{}); };
    EXPECT_EQ(tower().userTowerDetail, R"({"simple":0,"difficult":0,"nightmare":0})");
    EXPECT_EQ(tower().restCount, 1);
    EXPECT_EQ(ann.Ask(TowerHandler::FinishTowerWave{1, {}})->code, 0);  // no climb has begun
    // Difficulties run from 1 to 3, in the order of the counters above.
    EXPECT_EQ(ann.Ask(TowerHandler::StartTower{4})->code, 0);
    EXPECT_EQ(ann.Ask(TowerHandler::StartTower{1})->code, 1);
    // The climb is used up when it starts, not when it ends.
    EXPECT_EQ(tower().restCount, 0);
    EXPECT_EQ(Info().isTowering, 1);

    int gold = 0;
    bool hasCards = false;
    // The simple tower has six waves, so the seventh is refused below. The gold from all the
    // replies is added up and compared with the account, which shows that what was announced was
    // also paid.
    for (int wave = 1; wave <= 6; ++wave) {
        const auto reply = ann.Ask(TowerHandler::FinishTowerWave{wave, {}});
        for (const auto& award : reply->awardList) {
            if (award.awardType == static_cast<int>(AwardType::Gold)) gold += award.awardDetail;
            hasCards |= !award.cardList.empty();
            EXPECT_LE(award.cardList.size(), 2u);
        }
    }
    EXPECT_EQ(Info().gold, ann.info.gold + gold);
    EXPECT_TRUE(hasCards);
    EXPECT_EQ(ann.Ask(TowerHandler::FinishTowerWave{7, {}})->code, 0);
    EXPECT_EQ(ann.Ask(TowerHandler::EndTower{})->code, 1);
    EXPECT_EQ(Info().isTowering, 0);
    // A finished climb raises only the counter of its own difficulty.
    EXPECT_EQ(tower().userTowerDetail, R"({"simple":1,"difficult":0,"nightmare":0})");
    EXPECT_EQ(ann.Ask(TowerHandler::StartTower{1})->errorMsg, "IDS_TOWER_CLIMEB_TIMES_NOT_ENOUGH");
    // The next day brings a new climb.
    now += 24 * 3600 * 1000;
    EXPECT_EQ(ann.Ask(TowerHandler::StartTower{1})->code, 1);
}

TEST_F(ModesTest, AClimbLosesNoMoreThanTheWaveThatCouldNotBeWritten) {
    const auto report = [&](int wave) { return ann.Ask(TowerHandler::FinishTowerWave{wave, {}})->code; };
    {
        // Writing fails only while this object lives, so the braces decide which request meets the
        // full disk.
        const FullDisk full(1);
        EXPECT_EQ(ann.Ask(TowerHandler::StartTower{2})->errorMsg, "IDS_Server_Write_Failed");
    }
    // The start reported a failure, yet the climb stands: its first wave is accepted and the day's
    // only climb is spent.
    EXPECT_EQ(report(1), 1);
    EXPECT_EQ(ann.Ask(TowerHandler::InitTower{})->restCount, 0);
    {
        const FullDisk full(1);
        EXPECT_EQ(report(2), 0);
    }
    // Wave 3 is taken although wave 2 failed, so a single lost wave does not block the rest. Wave
    // 3 cannot be reported twice, and wave 2 cannot be made up for later.
    EXPECT_EQ(report(3), 1);
    EXPECT_EQ(report(3), 0);
    EXPECT_EQ(report(2), 0);
    // The difficult tower ends with wave 8, and the climb counts as won at once, before EndTower
    // is asked.
    for (int wave = 4; wave <= 8; ++wave) EXPECT_EQ(report(wave), 1);
    EXPECT_EQ(ann.Ask(TowerHandler::InitTower{})->userTowerDetail, R"({"simple":0,"difficult":1,"nightmare":0})");
    EXPECT_EQ(ann.Ask(TowerHandler::EndTower{})->code, 1);
    EXPECT_EQ(report(1), 0);
}

TEST_F(ModesTest, AWaveWithoutAwardsSendsAnEmptyList) {
    // Empties the table inside server.Do, where the server's own work on it cannot interleave with
    // the change.
    server.Do([](Server::World&) { SDTowerWave::table.Read("[]"); });
    ann.Ask(TowerHandler::StartTower{1});
    const auto awards = ann.Ask(TowerHandler::FinishTowerWave{1, {}})->awardList;
    // The list has to be sent even when nothing is in it. EXPECT lets the test continue to the
    // reload below, while a failed ASSERT would return before it.
    EXPECT_TRUE(awards.present() && awards.empty());
    // The table is static and outlives this test, so later tests would find it empty without the
    // reload.
    server.Do([](Server::World&) { SDTowerWave::table.LoadData(); });
}

TEST_F(ModesTest, AChampionshipRunEndsWithItsLastAward) {
    const auto state = [&] { return *ann.Ask(ChampionshipHandler::InitChampionship{}); };
    // Books a result directly, without playing a battle. Each call first checks that the run still
    // allows a fight in mode 6, so calling it without a life left would fail the test.
    const auto fight = [&](BattleResult result) {
        server.Do([&](Server::World& world) {
            Server::Account& account = *world.FindAccount(ann.info.numberID);
            EXPECT_TRUE(Server::MayFightInChampionship(account, 6));
            Server::CountChampionshipBattle(account, result);
        });
    };
    // One price for each victory that a run can reach.
    EXPECT_EQ(state().increaseLifeCostJewels.size(), static_cast<std::size_t>(state().totalVictoryCount));
    EXPECT_EQ(ann.Ask(ChampionshipHandler::AcquireFinalAward{})->code, 0);
    EXPECT_EQ(ann.Ask(ChampionshipHandler::SignUpCurrentChampionship{})->code, 1);
    EXPECT_EQ(ann.Ask(ChampionshipHandler::SignUpCurrentChampionship{})->code, 0);
    // The sign-up costs 20 diamonds, and the refused second one costs nothing.
    EXPECT_EQ(Info().jewel, ann.info.jewel - 20);

    using enum BattleResult;
    // The two wins and the perfect win make 3 victories; the two defeats and the perfect one use
    // up all 3 lives. The draw changes neither.
    for (const BattleResult result : {Win, Lose, Draw, PerfectWin, PerfectLose, Win, Lose}) fight(result);
    EXPECT_EQ(state().life, 0);
    EXPECT_EQ(state().currentVictoryCount, 3);
    EXPECT_EQ(ann.Ask(ChampionshipHandler::IncreaseLife{})->increaseLifeCount, 1);
    // The first extra life costs 40 on top of the 20 for signing up.
    EXPECT_EQ(Info().jewel, ann.info.jewel - 20 - 40);
    EXPECT_EQ(ann.Ask(ChampionshipHandler::AcquireFinalAward{})->code, 0);  // there is a life again
    // Loses the bought life, so the run is over and its final award can be taken.
    fight(Lose);

    const auto awards = ann.Ask(ChampionshipHandler::GetFinalAwardByVictoryCount{{0, 3, 5, 9}});
    // Four victory counts are asked for and three come back, so a count without an award is left
    // out and does not fail the request.
    EXPECT_EQ(awards->victoryCountAwardListPairList.size(), 3u);
    EXPECT_EQ(ann.Ask(ChampionshipHandler::AcquireFinalAward{})->awardList.size(), 2u);
    EXPECT_EQ(ann.Ask(ChampionshipHandler::AcquireFinalAward{})->code, 0);
    EXPECT_EQ(state().gaming, 1);  // single awards are left
    // The run reached three victories, so there is no award for a fourth.
    EXPECT_EQ(ann.Ask(ChampionshipHandler::AcquireSingleAward{4})->code, 0);
    for (const int victories : {1, 2, 3}) {
        const auto award = ann.Ask(ChampionshipHandler::AcquireSingleAward{victories})->awardList.at(0);
        // Only the third victory's award is a roulette. Its parameter is JSON text with one turn
        // of eight awards, indexed from 0 to 7.
        if (victories < 3) continue;
        const auto turns = FromJson<List<Protocol::RouletteData>>(award.awardParamString);
        ASSERT_TRUE(turns && turns->size() == 1);
        EXPECT_EQ(turns->at(0).rouletteAwardList.size(), 8u);
        EXPECT_EQ(turns->at(0).rouletteAwardList[7].index, 7);
    }
    EXPECT_EQ(ann.Ask(ChampionshipHandler::AcquireSingleAward{1})->code, 0);
    EXPECT_EQ(state().gaming, 0);  // the next run may begin
    EXPECT_EQ(state().life, 3);
    // The finished run was fought in mode 6 and the next is offered in 7. Signing up must keep the
    // mode already shown.
    EXPECT_EQ(state().gameMode, 7);
    EXPECT_EQ(ann.Ask(ChampionshipHandler::SignUpCurrentChampionship{})->code, 1);
    EXPECT_EQ(state().gameMode, 7);
}

}  // namespace
}  // namespace ZQ
