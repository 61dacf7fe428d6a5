/*
 * Puts players and guilds run by the computer into the world and lets them be friends, opponents
 * and talkers. They are ordinary accounts, told from others by their range of numbers alone.
 * AddSimulatedPlayers has to come first, as the other functions look these numbers up and use the
 * result unchecked. For a battle SimulatedOpponentFor picks one of them and Equip sets the levels
 * of his cards to suit the other player.
 */
#include "server/simulated.h"

#include <algorithm>
#include <cstdlib>
#include <functional>
#include <utility>

#include "base/text.h"
#include "data/card_helper.h"
#include "server/career.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/holdings.h"
#include "server/ranking.h"
#include "server/words.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

constexpr int thinkingTime = 2000;  // ms
constexpr int starterLines = 34;    // more than two pages, said by the first two in turn
constexpr int smallTalks = 5;
constexpr int mercenary = 7;  // the card that players get in a lesson

// Of the computer's players, whom a player met last in the queue.
struct LastOpponent {
    static constexpr std::string_view keptAs = "lastSimulated";
    int one = 0;
};
BOOST_DESCRIBE_STRUCT(LastOpponent, (), (one))

struct SimulatedPlayer {
    const char* name;
    // The grade is worked out from integral, and victories must not exceed battles, or
    // RecentBattlesOf would write past its list.
    int portrait, integral, battles, victories;
};

struct SimulatedGuild {
    const char* name;
    const char* description;
    int emblem;
    ConsortiaJoinLimitType admission;
    int points;
    std::vector<SimulatedPlayer> members;  // by falling position; their numbers run on from guild to guild
};

// The leader stands first. Counted from firstSimulated, the guilds take the numbers 0 to 1, 2 to
// 5, 6 to 8 and 9 to 11, so a member added or removed shifts all who follow.
const std::vector<SimulatedGuild>& SimulatedGuilds() {
    using enum ConsortiaJoinLimitType;
    static const std::vector<SimulatedGuild> guilds{
        {"Commedia",
         "IDS_Simulated_Guild_1",
         1,
         EveryOneCanJoin,
         0,
         {{"Colombina", 3, 240, 21, 13}, {"Scapino", 5, 120, 12, 6}}},
        {"Lanterns",
         "IDS_Simulated_Guild_2",
         4,
         NeedReview,
         0,
         {{"Isabella", 2, 1950, 164, 98},
          {"Brighella", 7, 1320, 120, 68},
          {"Lelio", 4, 840, 75, 41},
          {"Rosaura", 6, 410, 38, 21}}},
        {"OldGuard",
         "IDS_Simulated_Guild_3",
         2,
         NoOneCanJoin,
         0,
         {{"Pantalone", 8, 4460, 512, 322}, {"Dottore", 9, 3540, 388, 231}, {"Tartaglia", 10, 760, 96, 47}}},
        {"Dragons",
         "IDS_Simulated_Guild_4",
         3,
         EveryOneCanJoin,
         700,
         {{"Capitano", 11, 2780, 260, 157}, {"Flavia", 12, 2120, 199, 114}, {"Pedrolino", 1, 1500, 141, 78}}},
    };
    return guilds;
}

// As good as all his battles.
std::vector<int> RecentBattlesOf(const SimulatedPlayer& player) {
    std::vector<int> recent(std::min(player.battles, 10));
    // With 12 battles and 6 victories, 10 * 6 / 12 gives five ones, then five zeros. The check for
    // an empty list also avoids dividing by zero battles.
    if (!recent.empty()) std::fill_n(recent.begin(), std::ssize(recent) * player.victories / player.battles, 1);
    return recent;
}

Account& AddPlayer(World& world, int number, const SimulatedPlayer& player) {
    Account& account = world.NewAccount(number);
    account.info.nickname = player.name;
    account.info.portrait = player.portrait;
    account.info.integral = player.integral;
    account.info.grade = GradeFor(player.integral);
    account.Of<Career>() = {player.battles, player.victories, player.integral, RecentBattlesOf(player)};
    return account;
}

void AddGuild(World& world, int leaderNumber, const SimulatedGuild& guild) {
    Account& leader = AddPlayer(world, leaderNumber, guild.members.front());
    FoundGuild(leader, {.unionNickname = guild.name,
                        .portrait = guild.emblem,
                        .description = Words(guild.description),
                        .requestIntegral = guild.points,
                        .joinType = static_cast<int>(guild.admission)});
    const int count = static_cast<int>(guild.members.size());
    for (int i = 1; i < count; ++i) {
        // The last member is always Normal, the others get the position value i + 1: in a guild of
        // four the values 2 and 3, then Normal.
        const auto position = i == count - 1 ? ConsortiaPosition::Normal : static_cast<ConsortiaPosition>(i + 1);
        JoinGuildOf(leader, AddPlayer(world, leaderNumber + i, guild.members[i]), position);
    }
}

void FillStarterBoard(World& world) {
    // Texts count from 1, speakers from 0: the first player says the odd lines, the second the
    // even ones.
    for (int line = 0; line < starterLines; ++line)
        SayToGuild(*world.FindAccount(firstSimulated + line % 2), Words(Str("IDS_Simulated_Board_", line + 1)));
    PutUpBeg(*world.FindAccount(secondSimulated), 1, 10);
}

std::vector<int> LevelsOfStrongerHalf(Account& player) {
    const auto& cards = HoldingsOf(player).cards;
    std::vector<int> levels;
    for (const int number : DeckOf(player))
        if (const auto card = cards.find(number); card != cards.end()) levels.push_back(card->second.level);
    std::ranges::sort(levels, std::greater());
    // Rounds up: levels 5, 4, 4, 2, 1 leave 5, 4, 4. An empty deck leaves an empty list, which
    // Equip allows for.
    levels.resize((levels.size() + 1) / 2);
    return levels;
}

}  // namespace

bool IsSimulated(const Account& account) {
    return account.info.numberID >= firstSimulated && account.info.numberID <= lastSimulated;
}

void AddSimulatedPlayers(World& world) {
    int leader = firstSimulated;
    for (const SimulatedGuild& guild : SimulatedGuilds()) {
        // A leader who exists stands for his whole guild, so a repeated call adds nothing twice.
        // The number moves on either way.
        if (!world.FindAccount(leader)) {
            AddGuild(world, leader, guild);
            if (leader == firstSimulated) FillStarterBoard(world);
        }
        leader += static_cast<int>(guild.members.size());
    }
}

void MeetSimulatedPlayers(Account& account) {
    Befriend(account, *account.world.FindAccount(firstSimulated));
    InviteFriend(*account.world.FindAccount(secondSimulated), account);
}

Account& SimulatedOpponentFor(Account& player) {
    constexpr int near = 500, fewest = 3;
    World& world = player.world;
    int& last = player.Of<LastOpponent>().one;
    std::vector<std::pair<int, int>> others;  // how far away, who
    for (int number = firstSimulated; number <= lastSimulated; ++number)
        others.emplace_back(std::abs(world.accounts().at(number).info.integral - player.info.integral), number);
    std::ranges::sort(others);
    const auto isNear = [](const auto& other) { return other.first <= near; };
    // Keeps all within 500 points, but at least the three nearest. As the last opponent is struck
    // out only afterwards, two or more remain to choose from.
    others.resize(std::max(fewest, static_cast<int>(std::ranges::count_if(others, isNear))));
    std::erase_if(others, [&](const auto& other) { return other.second == last; });  // nobody from afar replaces him
    const int count = static_cast<int>(others.size());
    int chosen = 0;
    // The nearer, the likelier. With three left there are six lots: 0 to 2 choose the first, 3 and
    // 4 the second, 5 the third.
    for (int lot = world.Random(count * (count + 1) / 2); lot >= count - chosen; ++chosen) lot -= count - chosen;
    last = others[chosen].second;
    return *world.FindAccount(last);
}

void Equip(Account& simulated, Account& other) {
    const int points = simulated.info.integral, usual = points < 700 ? 1 : points < 1500 ? 2 : points < 2500 ? 3 : 4;
    const std::vector<int> others = LevelsOfStrongerHalf(other);
    std::size_t next = 0;
    auto& cards = HoldingsOf(simulated).cards;
    cards.try_emplace(mercenary, Holdings::Cards::Card{mercenary, 1, 1});
    for (auto& [number, card] : cards) {
        // Levels are set anew, so nothing remains from an earlier opponent. With usual 2 and
        // others 5 and 1 the cards get 5, 2, 5, 2 in turn; a level that the card does not have is
        // then lowered, at most down to 1.
        card.level = others.empty() ? usual : std::max(usual, others[next++ % others.size()]);
        while (card.level > 1 && !CardHelper::GetSDCardElement(number, card.level)) --card.level;
    }
}

void Afterwards(Account& simulated, Account& other, void (*action)(Account& simulated, Account& other)) {
    if (!IsSimulated(simulated)) return;
    World& world = simulated.world;
    // Keeps numbers instead of references and looks the accounts up when the time has come. The
    // action therefore sees them as they are then, and has to check again whatever may have
    // changed.
    world.RunAfter(thinkingTime, [&world, one = simulated.info.numberID, two = other.info.numberID, action] {
        action(*world.FindAccount(one), *world.FindAccount(two));
    });
}

std::string SmallTalk(World& world) { return Words(Str("IDS_Simulated_Talk_", world.Random(smallTalks) + 1)); }

}  // namespace ZQ::Server
