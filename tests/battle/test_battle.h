#pragma once
#include <gmock/gmock.h>
#include <unistd.h>

#include <filesystem>
#include <map>

#include "base/files.h"
#include "base/log.h"
#include "battle/frame/a_star_util.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/random_helper.h"
#include "battle/frame/record.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"

namespace ZQ {

// A small world for tests: battle "1" on a map of 12 rows and 40 columns, between player 1 on the left and player 2 on
// the right. Portals stand in row 5, columns 2 and 37. Log lines are kept.
class TestBattle : public testing::Test, public Listener {
protected:
    TestBattle() {
        SetBundleFile([this](const std::string& name) { return folder + name; });
        SetMap([] {
            std::string map;
            for (int row = 0; row < 12; ++row) {
                for (int column = 0; column < 40; ++column)
                    map += std::string(column ? "," : "") + (row != 5       ? ""
                                                             : column == 2  ? "9"
                                                             : column == 37 ? "10"
                                                                            : "");
                map += row < 11 ? "\n" : "";
            }
            return map;
        }());
        SetBattle(R"("BattleType":"oneVersusOne")");
        SDAttackArmor::table.Read("[]");  // what other tests left
        SDConstant::table.Read("[]");
        MakeCard("1099", R"("CardType":"virtual")");  // the carrier of skill cards
    }
    ~TestBattle() override {
        battle.reset();
        SetBundleFile({});
        std::filesystem::remove_all(folder);
    }

    void SetMap(const std::string& text) { WriteWholeFile(folder + "prefabs/pathdata/test.txt", text); }

    // The columns of battle "1" that the test cares about, as JSON.
    void SetBattle(const std::string& columns) {
        SDBattle::table.Read(
            R"([{"Id":"1","ScenePath":"test","SubstrateId":"1099","SubstrateA":[5,2],"SubstrateB":[5,37],)"
            R"("MaxHp":20,"MaxRound":8,"Round":[0],"SpawnTime":[5000],"GoldPerSecond":[30],"MaxPopulation":[8],)"
            R"("LastRoundWaitTime":40000,)" +
            columns + "}]");
    }

    // A card with these columns of its hero row. Made again, it changes for units to come.
    static const SDCard* MakeCard(const std::string& id, const std::string& heroColumns) {
        static std::map<std::string, std::string> heroes;
        heroes[id] = heroColumns;
        std::string cards, rows;
        for (const auto& [card, columns] : heroes) {
            cards += (cards.empty() ? "" : ",") + ("{\"Id\":\"" + card + "\"}");
            rows += (rows.empty() ? "" : ",") + ("{\"Id\":\"" + card + "\"," + columns + "}");
        }
        SDCard::table.Read("[" + cards + "]");
        SDHeroCard::table.Read("[" + rows + "]");
        return SDCard::GetElement(id);
    }

    // Makes the battle, ready for its first frame.
    void Begin(const Record& record = TwoPlayers()) {
        battle = FightCommonMgr::Create(record.battleID.value_or(""), view);
        ASSERT_TRUE(battle);
        ASSERT_TRUE(battle->LoadRecordData(record, 1));
        ASSERT_TRUE(battle->Init());
        LockStepEngine::SetNextKeyFrame(0x7fffffff);
        LockStepEngine::Begin(0);
        time = 0;
    }
    void Run(int frames) { LockStepEngine::Update(time += frames * LockStepEngine::frameInterval()); }

    static Record TwoPlayers() {
        Record record;
        record.battleID = "1";
        record.randomSeed = 1;
        for (const int number : {1, 2}) {
            RecordPlayer& player = record.recordPlayerList.emplace_back(number, "player", 0, 0, 0, number);
            player.cards.present(true);
        }
        return record;
    }

    // A plain troop, unless the test brings a card.
    Character* Unit(int player, int row, int column, const SDCard* card = nullptr) {
        if (!card) card = MakeCard("1008", R"("HpFull":100,"WalkSpeed":2,"ColliderSize":1,"AttackDistance":1000)");
        return CharacterMgr::instance->CreateCharacter(PlayerMgr::instance->GetPlayerByNumberID(player),
                                                       AStarUtil::GetAStarNode(row, column), card);
    }

    // How many numbers the battle's random source gives during the call.
    template <class Call>
    static int Draws(Call call) {
        RandomHelper::instance->InitWithSeed(1);
        call();
        const std::uint32_t next = RandomHelper::instance->Random();
        RandomGenerator same(1);
        int draws = 0;
        while (same.MsRand() != next) ++draws;
        return draws;
    }

    const std::string folder = testing::TempDir() + "battle" + std::to_string(getpid()) + "/";
    std::vector<std::string> lines;
    LogCapture capture{[this](std::string_view line) { lines.emplace_back(line); }};
    BattleView* view = nullptr;  // set before Begin()
    std::unique_ptr<FightCommonMgr> battle;
    long long time = 0;  // ms since the battle began
};

}  // namespace ZQ
