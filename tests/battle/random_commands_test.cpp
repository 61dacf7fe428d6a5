/*
 * Plays whole battles on randomly drawn commands and checks that they neither break a battle nor
 * keep it from ending. A random start record begins the battle, then commands are handed over
 * before the engine moves on by ten frames, until the battle reports its end. Start data and
 * commands come from one generator that is seeded once per battle, so a failing seed can be played
 * again as long as the order of draws stays the same.
 */
#include <gtest/gtest.h>

#include <random>

#include "base/log.h"
#include "base/text.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/player_command.h"
#include "battle/frame/record.h"
#include "battle/frame/server_game_mgr.h"
#include "battle/match/building.h"
#include "battle/match/sub_strate_group_data.h"
#include "data/static_data_loader.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "source_content.h"

namespace ZQ {

// Short battles of rich players who get any commands at any time, some of them sensible.
struct RandomCommandsTest : testing::Test {
    RandomCommandsTest() {
        StaticDataLoader::LoadAllJson();
        // Has to follow the full load, so that battle 1, the id that AnyStartData asks for, has
        // these values.
        SDBattle::table.Read(
            R"([{"Id":"1","BattleType":"oneVersusOne","ScenePath":"Stage_01","SubstrateId":"1099","SubstrateA":[5,2],)"
            R"("SubstrateB":[5,37],"MaxHp":30,"MaxRound":6,"Round":[0],"SpawnTime":[3000],"GoldPerSecond":[100],)"
            R"("MaxPopulation":[8],"LastRoundWaitTime":12000,"GoldOrigin":4000,"CrystalOrigin":500,)"
            R"("CrystalCardId":"1010","HeroUnlockRound":1,"SpeedUpCD":1000,"ChangeCD":1000,)"
            R"("LansquenetCardId":["1007"]}])");
    }

    // Answers 0 to count - 1. The count must be above zero, so the tables and slot lists drawn
    // from must not be empty.
    int Any(int count) { return static_cast<int>(random() % count); }
    template <class Rows>
    int AnyId(const Rows& rows) {
        return ParseNumber<int>((rows.begin() + Any(static_cast<int>(rows.size())))->Id).value_or(0);
    }

    const SubStrate& AnySlot() {
        const auto& slots = SubStrateGroupData::allSubStrate();
        return *slots[Any(static_cast<int>(slots.size()))];
    }
    int AnyNumber() {
        // Four sources with equal chance: any integer, also a negative one; -5 to 44; the id of a
        // slot that exists; a card.
        const int choice = Any(4);
        return choice == 0   ? static_cast<int>(random())
               : choice == 1 ? Any(50) - 5
               : choice == 2 ? AnySlot().id()
                             : AnyCard();
    }

    Command AnyCommand(int frame) {
        // Due between 2 frames before and 37 frames after the given one, so some come late and
        // some have to wait.
        Command command{frame + Any(40) - 2, 1 + Any(2), {}, Any(9)};
        for (int count = 4 - (Any(10) == 0); count > 0; --count) command.paramsList.push_back(AnyNumber());
        if (Any(3)) MakeSensible(command);
        // Comes after MakeSensible, so that a sensible command can still be spoiled in a single
        // field.
        if (Any(20) == 0) command.numberID = AnyNumber();
        if (Any(20) == 0) command.type = AnyNumber();
        if (Any(20) == 0) command.executeFrame = AnyNumber();
        return command;
    }
    void MakeSensible(Command& command) {
        const SubStrate& slot = AnySlot();
        switch (static_cast<PlayerCommandType>(command.type)) {
            case PlayerCommandType::CreateBuilding:
                // The slot's seat replaces the random player. That works because AnyStartData
                // gives both players a seat equal to their number.
                command.numberID = static_cast<int>(slot.seat());
                command.paramsList = {slot.id(), AnyId(SDHeroCard::GetDataList())};
                break;
            case PlayerCommandType::UpgradeBuilding:
                // Without a building that can be upgraded, the command keeps its random values.
                if (!slot.currentBuilding() || slot.currentBuilding()->GetUpgradeBranchList().empty()) break;
                command.numberID = static_cast<int>(slot.seat());
                command.paramsList = {slot.id(), *ParseNumber<int>(slot.currentBuilding()->GetUpgradeBranchList()[0])};
                break;
            case PlayerCommandType::ReleaseSkill:
                command.paramsList = {AnyId(SDSkillCard::GetDataList()), Any(12), Any(40), 0};
                break;
            default:
                break;
        }
    }

    int AnyCard() { return Any(20) ? AnyId(SDCard::GetDataList()) : Any(10000); }

    Record AnyStartData() {
        Record record;
        record.battleID = "1";
        record.randomSeed = static_cast<int>(random());
        for (const int number : {1, 2}) {
            auto& player = record.recordPlayerList.emplace_back(number, "player", 0, 0, Any(4) == 0, number);
            // Marks the list as given even when no card is drawn for it.
            player.cards.present(true);
            for (int count = Any(30); count > 0; --count) player.cards.push_back(Str(AnyCard()));
            for (int count = Any(10); count > 0; --count) player.defaultCards.push_back(Str(AnyCard()));
        }
        return record;
    }

    // As a member it is constructed before the constructor's body loads the tables.
    const SourceContent content;
    std::mt19937 random;
};

// The environment variable STREAMS asks for more than the few of every day.
TEST_F(RandomCommandsTest, NeitherBreakNorHoldUpABattle) {
    const LogCapture quiet([](std::string_view) {});
    const char* streams = std::getenv("STREAMS");
    // Text that is no number counts as 0, and then no battle runs.
    for (int seed = 1; seed <= (streams ? std::atoi(streams) : 100); ++seed) {
        SCOPED_TRACE(seed);
        random.seed(seed);
        const auto battle = ServerGameMgr::Begin(AnyStartData(), 1);
        ASSERT_TRUE(battle);
        for (int frame = 0; !battle->gameOver(); frame += 10) {
            // The battle has to be over after 70 updates, or 700 frames; without this bound one
            // that hangs would loop forever.
            ASSERT_LT(frame, 700);
            std::vector<Command> commands;
            for (int count = Any(8); count > 0; --count) commands.push_back(AnyCommand(frame));
            if (Any(10) == 0)
                BattleMsgMgr::RecvHistory(commands);
            else
                for (const Command& command : commands) BattleMsgMgr::RecvCommand(command);
            // Takes the time since the start, not a step: 10 intervals in the first pass, 20 in
            // the second.
            LockStepEngine::Update((frame + 10) * LockStepEngine::frameInterval());
        }
    }
}

}  // namespace ZQ
