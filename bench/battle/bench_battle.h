/*
 * Sets up a one-versus-one battle for a benchmark from data written in the code. The constructor
 * writes a map into a temporary folder, points file lookup there, fills the tables, and then
 * creates, loads and starts the battle, in that order. Callers place units with Unit and let time
 * pass with Run. Tables, managers and the lock step engine belong to the whole process, so only
 * one such battle should live at a time. The destructor resets the lookup and deletes the folder,
 * but the tables stay filled.
 */
#pragma once
#include <unistd.h>

#include <filesystem>
#include <memory>
#include <string>

#include "base/files.h"
#include "battle/frame/a_star_util.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/record.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"

namespace ZQ {

// A battle to be measured: players 1 and 2 on a field of 72 rows and 200 columns with a portal at either end, and no
// waves.
class BenchBattle {
public:
    BenchBattle() {
        std::string map;
        for (int row = 0; row < ROWS; ++row) {
            // Cell 3 holds 9 and cell 3 + 191 = 194 holds 10, the columns that SubstrateA and
            // SubstrateB name below. With 3 + 191 + 5 commas this row has 200 cells like the
            // others.
            if (row == ROWS / 2) map += ",,,9" + std::string(COLUMNS - 9, ',') + "10,,,,,";
            if (row != ROWS / 2) map += std::string(COLUMNS - 1, ',');
            if (row < ROWS - 1) map += "\n";
        }
        WriteWholeFile(_folder + "prefabs/pathdata/bench.txt", map);
        SetBundleFile([folder = _folder](const std::string& name) { return folder + name; });
        SDBattle::table.Read(
            R"([{"Id":"1","ScenePath":"bench","BattleType":"oneVersusOne","SubstrateId":"1099","SubstrateA":[36,3],)"
            R"("SubstrateB":[36,194],"MaxHp":1000000,"MaxRound":1000,"Round":[0],"SpawnTime":[1000000],)"
            R"("GoldPerSecond":[30],"MaxPopulation":[8],"LastRoundWaitTime":40000}])");
        SDCard::table.Read(R"([{"Id":"1008"},{"Id":"1099"}])");
        SDHeroCard::table.Read(
            R"([{"Id":"1008","HpFull":1000000,"WalkSpeed":2,"ColliderSize":1,"AttackDistance":1000,"AttackBase":10,)"
            R"("AttackCd":1000,"BulletId":"1"},{"Id":"1099","CardType":"virtual"}])");
        SDBullet::table.Read(R"([{"Id":"1","FlightSpeed":40,"MoveType":"line"}])");

        Record record;
        record.battleID = "1";
        for (const int number : {1, 2})
            record.recordPlayerList.emplace_back(number, "player", 0, 0, 0, number).cards.present(true);
        _battle = FightCommonMgr::Create("1");
        _battle->LoadRecordData(record, 1);
        _battle->Init();
        // The largest int, so that no run here reaches the next key frame.
        LockStepEngine::SetNextKeyFrame(0x7fffffff);
        LockStepEngine::Begin(0);
    }
    ~BenchBattle() {
        SetBundleFile({});
        std::filesystem::remove_all(_folder);
    }

    Character* Unit(int player, int row, int column, const char* card = "1008") {
        return CharacterMgr::instance->CreateCharacter(PlayerMgr::instance->GetPlayerByNumberID(player),
                                                       AStarUtil::GetAStarNode(row, column), SDCard::GetElement(card));
    }
    // Update takes the time since Begin(0), not a step, hence the running sum: Run(400) and then
    // Run(1) ask for 401 intervals.
    void Run(int frames) { LockStepEngine::Update(_time += frames * LockStepEngine::frameInterval()); }

    static constexpr int ROWS = 72, COLUMNS = 200;

private:
    // The process number keeps parallel runs apart. The empty last part ends the path with a
    // slash, so that a file name can be appended as it is.
    const std::string _folder =
        std::filesystem::temp_directory_path() / ("bench_battle" + std::to_string(getpid())) / "";
    std::unique_ptr<FightCommonMgr> _battle;
    long long _time = 0;
};

}  // namespace ZQ
