/*
 * Changes accounts directly on the simulated server, so that situations which take long to play
 * for are there at once. Prepare gives a new account its beginning, and the seed alone decides
 * which steps it takes. Events hands out a fixed table of named changes that can be applied to an
 * account later. Both draw on the small helpers here, which write to the account or call the
 * server's own functions.
 */
#include "monkey/fortune.h"

#include <algorithm>

#include "base/text.h"
#include "data/tables/general.h"
#include "data/tables/guide.h"
#include "net/messages/fight.h"
#include "server/championship.h"
#include "server/guild.h"
#include "server/holdings.h"
#include "server/mission.h"
#include "server/simulated.h"
#include "server/world.h"

namespace ZQ::Fortune {
namespace {

using Server::Account;

// Leaves the account one point short: a MinScore of 1000 gives 999. At the highest grade there is
// no next row and nothing changes.
void ComeCloseToPromotion(Account& account) {
    if (const SDGrade* next = SDGrade::GetElement(Str(account.info.grade + 1)))
        account.info.integral = next->MinScore - 1;
}

void SkipToLadder(Account& account) {
    account.info.lockUI = true;
    // The guide table must have a "rankmode" row, as the found row is used at once.
    account.info.nextGuideStep =
        std::stoi(std::ranges::find(SDGuide::GetDataList(), "rankmode", &SDGuide::GuideName)->Id);
}

void MakeRich(Account& account) {
    account.info.gold = 200'000;
    account.info.jewel = 20'000;
    for (auto& [number, card] : HoldingsOf(account).cards) card.count += 200;
}

void LeadGuild(Account& account) {
    FoundGuild(account, {.unionNickname = Str("Apes", account.info.numberID), .portrait = 1, .joinType = 1});
    for (const auto position :
         {ConsortiaPosition::Deputy_Boss, ConsortiaPosition::Pioneer, ConsortiaPosition::Normal}) {
        Account& member = account.world.NewAccount();
        JoinGuildOf(account, member, position);
        PutUpBeg(member, 1, 10);
    }
}

// Its members answer a beg and accept a friendly battle.
void ServeInGuild(Account& account) {
    JoinGuildOf(*account.world.FindAccount(Server::firstSimulated), account, ConsortiaPosition::Deputy_Boss);
}

template <BattleResult result>
void PlayChampionship(Account& account) {
    using enum GAME_MODE_CLIENT;
    for (int battles = 1 + account.world.Random(3); battles > 0; --battles)
        for (const auto mode : {CHAMPIONSHIP_RANDOM, CHAMPIONSHIP_DOUBLE_GOLD, CHAMPIONSHIP_DOUBLE_CRYSTAL})
            if (MayFightInChampionship(account, static_cast<int>(mode))) CountChampionshipBattle(account, result);
}

constexpr Event events[] = {
    {"come close to a promotion", ComeCloseToPromotion, true},
    {"gain a patron's experience", [](Account& account) { GainVipExperience(account, 50); }},
    {"win in the championship", PlayChampionship<BattleResult::Win>},
    {"lose in the championship", PlayChampionship<BattleResult::Lose>},
};

}  // namespace

bool BeginsWithPrologue(int seed) { return seed % 4 == 1; }
bool HasAllOpen(int seed) { return seed % 2 == 0; }

// Seeds 1 and 5 stay untouched, 3 and 7 skip to the ladder. Seed 2 is rich and leads a guild, 4 is
// rich and serves in one, 10 leads a guild without riches.
void Prepare(Account& newcomer, int seed) {
    if (BeginsWithPrologue(seed)) return;
    if (HasAllOpen(seed))
        newcomer.info.grade = newcomer.info.vipGrade = 4;
    else
        SkipToLadder(newcomer);
    // Has to follow the grade set above, because the next grade is looked up from it.
    ComeCloseToPromotion(newcomer);
    if (seed % 2 == 0 && seed % 10 != 0) MakeRich(newcomer);
    if (seed % 8 == 2) LeadGuild(newcomer);
    if (seed % 8 == 4) ServeInGuild(newcomer);
}

std::span<const Event> Events() { return events; }

}  // namespace ZQ::Fortune
