/*
 * Checks what a simulated opponent plans to do in a battle, how its cards are levelled and who is
 * chosen to meet a player. The strength tests turn the start of a battle and the plan into a
 * Record, play it in a Simulation against a ScriptedPlayer and count the wins. The test of habits
 * only reads the planned commands, and the last two look at what a meeting tells and at a long row
 * of choices. The server's accounts are touched only within server.Do, while the simulations run
 * outside it on copies.
 */
#include "server/battle_plan.h"

#include <map>
#include <set>
#include <span>

#include "battle/frame/card_data_mgr.h"
#include "battle/frame/player_command.h"
#include "battle/frame/record.h"
#include "battle/match/player_mgr.h"
#include "battle/match/scripted_player.h"
#include "data/card_helper.h"
#include "data/tables/battle.h"
#include "server/battle.h"
#include "server/holdings.h"
#include "server/simulated.h"
#include "server_fixture.h"
#include "simulation.h"

namespace ZQ {
namespace {

using Levels = std::vector<int>;  // of a deck's cards: six troops, a hero and skills

class BattlePlan : public ServerTest {
protected:
    // Levels go by position in the deck, not by card, and are read unchecked: there must be at
    // least as many as the deck has cards. A card of the deck that the account doesn't hold makes
    // at() throw.
    static void SetCards(Server::Account& account, int points, const Levels& levels) {
        account.info.integral = points;
        auto& cards = Server::HoldingsOf(account).cards;
        const List<int>& deck = Server::DeckOf(account);
        for (std::size_t i = 0; i < deck.size(); ++i) cards.at(deck[i]).level = levels[i];
    }
    // What the player is told when a battle between them begins.
    static Protocol::AllPlayersReady Meet(Server::Account& player, Server::Account& opponent) {
        // The order of the two accounts is that of playerInfoList, so the opponent is found at
        // index 1. The start is returned by value and can be used after the battle is gone.
        Server::Battle::Match({&player, &opponent}, GAME_MODE_CLIENT::ONE_VERSUS_ONE, ladder(), false);
        Server::Battle::Of(player)->Ready(player);
        return Server::Battle::Of(player)->start();
    }
    static const SDBattle& ladder() { return *SDBattle::GetElement("1"); }
};

struct Level {
    const char* name;
    int points;
    Levels levels;
    int fewest, most;  // wins, in percent, ten of which so few battles may owe to chance
};

class Strength : public BattlePlan, public testing::WithParamInterface<Level> {};

// Against one who builds, upgrades and casts at random.
TEST_P(Strength, IsAsThePointsAndTheCardsSay) {
    constexpr int battles = 60;
    const Level& level = GetParam();
    Outside::Player ann(*this, "ann");
    int wins = 0, goldLeft = 0;
    // The seed varies how the scripted player plays, so that the battles differ and yet come out
    // the same in each run.
    for (int seed = 1; seed <= battles; ++seed) {
        Record record;
        server.Do([&](Server::World& world) {
            Server::Account& account = *world.FindAccount(ann.info.numberID);
            SetCards(account, level.points, level.levels);
            // The cards and points are set before this, since the opponent is chosen by the
            // account's points.
            const auto start = Meet(account, SimulatedOpponentFor(account));
            record = RecordOf(start, PlanBattle(world, ladder(), start.playerInfoList[1]));
        });
        // The player is renumbered to 1 in both places, to match the number given to Simulation
        // and ScriptedPlayer below.
        record.mainPlayerNumberID = record.recordPlayerList[0].numberID = 1;
        Simulation battle(record, 1);
        ScriptedPlayer player(1, seed, record);
        while (!battle.isOver()) {
            player.Think();
            // Releases one more frame without commands. The opponent's are already in the record,
            // and the player has just had its turn to think.
            battle.Take({battle.frame() + 1, {}});
            battle.Run();
        }
        wins += IsWin(battle.result());
        // Read while the simulation still exists, as it is the battle's own player that holds the
        // gold.
        goldLeft += PlayerMgr::instance->GetPlayerByNumberID(record.recordPlayerList[1].numberID)->gold();
    }
    // Multiplied out to avoid rounding: with 60 battles, a least share of 60 percent asks for 36
    // wins, and a greatest of 90 allows 54.
    EXPECT_GE(wins * 100, level.fewest * battles);
    EXPECT_LE(wins * 100, level.most * battles);
    // An opponent that hoards what it earns would not be playing; on average less than 600 may be
    // left.
    EXPECT_LT(goldLeft / battles, 600);
}

// The round brackets make fourteen ones; braces would make a list of the two numbers 14 and 1. The
// second list gives its fourteen levels one by one.
const Levels asNew(14, 1), afterAnEvening{5, 5, 4, 4, 3, 2, 1, 3, 1, 2, 2, 1, 1, 1};

// The names become part of the tests' names, so each has to be unique and made of letters and
// digits.
INSTANTIATE_TEST_SUITE_P(BattlePlan, Strength,
                         testing::Values(Level{"At60", 60, asNew, 60, 90}, Level{"At400", 400, asNew, 50, 80},
                                         Level{"At650", 650, asNew, 30, 60},
                                         Level{"At60AfterAnEvening", 60, afterAnEvening, 50, 85},
                                         Level{"At400AfterAnEvening", 400, afterAnEvening, 50, 80},
                                         Level{"At650AfterAnEvening", 650, afterAnEvening, 40, 75},
                                         Level{"At700", 700, Levels(14, 2), 40, 75},
                                         Level{"At2500", 2500, Levels(14, 4), 0, 45},
                                         Level{"At4500", 4500, Levels(14, 5), 0, 45}),
                         [](const auto& test) { return test.param.name; });

// Among any four neighbours in points.
TEST_F(BattlePlan, EachHasAWayOfPlaying) {
    // That is 1200, 1000 and 400 frames.
    constexpr int battles = 40, firstWaves = 60 * 20, opening = 50 * 20, stays = 20 * 20;  // frames
    enum Habit { Hires, Upgrades, Waits, Casts };                                          // for a hero
    std::vector<std::pair<int, int>> players;                                              // points, and who
    server.Do([&](Server::World& world) {
        for (int number = Server::firstSimulated; number <= Server::lastSimulated; ++number)
            players.emplace_back(world.FindAccount(number)->info.integral, number);
    });
    std::ranges::sort(players);
    // The second number is an index into the sorted players, where a group of four starts. The
    // last group takes 8 to 11, so there must be at least twelve simulated players.
    for (const auto& [points, first] : {std::pair{150, 0}, {650, 0}, {650, 2}, {2780, 0}, {2780, 6}, {2780, 8}}) {
        SCOPED_TRACE(Str(points, " points, from player ", first));
        std::vector<std::pair<int, int>> by[4];  // how much, and who
        int hirelings = 0, hurried = 0;          // who hires more than all else, and who does so in the first waves
        for (const auto& [_, number] : std::span(players).subspan(first, 4)) {
            bool hurries = false;
            int hired = 0, built = 0, upgraded = 0, heroFrame = 0, casts = 0;
            server.Do([&](Server::World& world) {
                // All four get the same points, seat, deck and cards, so only the number can make
                // them play differently.
                Protocol::PlayerInfo info{.numberID = number, .integral = points, .seat = 2};
                info.battleCardGroup = ToJson(ScriptedDuel(1, "1").recordPlayerList[1].defaultCards);
                info.cardIds = ToJson(ScriptedDuel(1, "1").recordPlayerList[1].cards);
                for (int i = 0; i < battles; ++i) {
                    bool hasHero = false;
                    std::map<int, int> changed;  // in which frame, by slot
                    for (const Command& command : PlanBattle(world, ladder(), info)) {
                        const auto kind = static_cast<PlayerCommandType>(command.type);
                        // Leans on the order of the enum: the kinds up to SoldBuilding have the
                        // slot as their first parameter.
                        if (kind <= PlayerCommandType::SoldBuilding) {
                            // Yields the frame of the slot's last change and notes the new one.
                            // Built in frame 1000 and sold in 1500, a building has stood for 500,
                            // which is enough; an untouched slot counts from 0.
                            const int before = std::exchange(changed[command.paramsList[0]], command.executeFrame);
                            if (kind == PlayerCommandType::SoldBuilding) {
                                // A client that could not pay for it yet would try to upgrade what has gone, for ever.
                                EXPECT_GE(command.executeFrame - before, stays);
                                EXPECT_GT(command.executeFrame, opening);
                            }
                        }
                        upgraded += kind == PlayerCommandType::UpgradeBuilding;
                        casts += kind == PlayerCommandType::ReleaseSkill;
                        if (kind != PlayerCommandType::CreateBuilding) continue;
                        const std::string card = Str(command.paramsList[1]);
                        const bool isMercenary = CardHelper::IsMercenaryCard(card);
                        ++(isMercenary ? hired : built);
                        hurries |= isMercenary && command.executeFrame < firstWaves;
                        // Only a battle's first hero counts. The frames are summed over all
                        // battles, which compares players as well as an average would.
                        if (CardDataMgr::IsHeroCard(card) && !std::exchange(hasHero, true))
                            heroFrame += command.executeFrame;
                    }
                    // A battle without a hero would add nothing to heroFrame and make its player
                    // look quick.
                    EXPECT_TRUE(hasHero);
                }
            });
            hirelings += hired > built + upgraded;
            hurried += hurries;
            by[Hires].emplace_back(hired, number);
            by[Upgrades].emplace_back(upgraded, number);
            by[Waits].emplace_back(heroFrame, number);
            by[Casts].emplace_back(casts, number);
        }
        // Sorted upwards, index 0 is the least of the four and index 3 the greatest.
        for (auto& players : by) std::ranges::sort(players);
        EXPECT_LE(hirelings, 1);
        // Just one of the four hires before frame 1200 in any of its battles.
        EXPECT_EQ(hurried, 1);
        EXPECT_GE(by[Upgrades][3].first, 2 * by[Upgrades][0].first);
        // The one who hires most, the one who upgrades most, the one whose hero comes soonest and
        // the one who casts most. The set has four members only if these are four different
        // players.
        const std::set known{by[Hires][3].second, by[Upgrades][3].second, by[Waits][0].second, by[Casts][3].second};
        EXPECT_EQ(known.size(), 4u);
    }
}

TEST_F(BattlePlan, CardsGrowWithThoseOfWhoeverIsMet) {
    Outside::Player ann(*this, "ann"), bob(*this, "bob");
    server.Do([&](Server::World& world) {
        Server::Account &strong = *world.FindAccount(ann.info.numberID), &fresh = *world.FindAccount(bob.info.numberID);
        Server::Account& opponent = *world.FindAccount(Server::firstSimulated);
        SetCards(strong, 60, Levels(14, 4));
        // The same opponent meets both, one after the other, so a difference in its cards can only
        // come from whom it meets.
        const auto first = Meet(strong, opponent).playerInfoList, second = Meet(fresh, opponent).playerInfoList;
        EXPECT_EQ(first[1].battleCardGroup, first[0].battleCardGroup);
        EXPECT_EQ(second[1].battleCardGroup, second[0].battleCardGroup);
        EXPECT_NE(first[1].battleCardGroup, second[1].battleCardGroup);
    });
}

TEST_F(BattlePlan, OpponentsAreNearAndChange) {
    Outside::Player ann(*this, "ann");
    server.Do([&](Server::World& world) {
        Server::Account& account = *world.FindAccount(ann.info.numberID);
        // The player's points, then those of the opponent to be met often and of the one to be met
        // seldom. At 9000 the nearest has only 4460, so whoever is above them all still finds
        // somebody.
        for (const auto& [points, nearest, farthest] :
             {std::array{0, 120, 410}, {1400, 1320, 1500}, {9000, 4460, 2780}}) {
            account.info.integral = points;
            std::map<int, int> met;  // by their points
            int last = 0;
            for (int i = 0; i < 300; ++i) {
                const int now = SimulatedOpponentFor(account).info.integral;
                // No opponent comes twice running. The first comparison is with 0, which must not
                // be the points of any of them.
                EXPECT_NE(now, std::exchange(last, now));
                ++met[now];
            }
            // Counted before the lookups below, since met[...] adds an entry for points that were
            // never met.
            EXPECT_EQ(met.size(), 3u);
            EXPECT_GT(met[nearest], met[farthest]);
            EXPECT_GT(met[farthest], 0);
        }
    });
}

}  // namespace
}  // namespace ZQ
