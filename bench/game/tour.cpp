/*
 * Fills an account so that its windows have long lists to show, and tells which taps lead to each
 * window. LogInVeteran hands MakeVeteran to LogIn, and this writes straight into the server's
 * world, where the same rivals serve as guild members, friends and opponents. Tour takes over the
 * visits of Places and appends those that change the account. Approach walks one visit up to its
 * last tap and leaves that one to the caller.
 */
#include "tour.h"

#include <algorithm>

#include "base/text.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "game/match/game_mgr.h"
#include "match/battle_steps.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/history.h"
#include "server/holdings.h"
#include "server/mail.h"
#include "server/ranking.h"
#include "server/world.h"

namespace ZQ {
namespace {

using Server::Account;

// Number 13, for instance, gets portrait 1 + 13 % 12 = 2 and 23 * 13 = 299 points. The grade
// follows from the points, so it is set after them.
Account& AddRival(Server::World& world, int number) {
    Account& rival = world.NewAccount();
    rival.info.nickname = Str("Understudy ", number);
    rival.info.portrait = 1 + number % 12;
    rival.info.integral = 23 * number;
    rival.info.grade = Server::GradeFor(rival.info.integral);
    return rival;
}

void AddReplay(Account& winner, Account& loser) {
    Server::FinishedBattle battle;
    battle.summary.gameMode = battle.summary.battleId = battle.summary.canReplay = 1;
    for (const Account* account : {&winner, &loser}) {
        const Protocol::LoginData& info = account->info;
        const bool wins = account == &winner;
        battle.summary.playerList.push_back({info.numberID, info.nickname, info.integral, info.portrait, wins ? 0 : 1,
                                             static_cast<int>(wins ? BattleResult::Win : BattleResult::Lose),
                                             wins ? 30 : -30, info.grade});
    }
    AddToHistory(winner.world, std::move(battle));
}

void MakeVeteran(Account& account) {
    account.info.integral = 2500;
    account.info.grade = Server::GradeFor(account.info.integral);
    account.info.vipGrade = 4;
    account.info.gold = 200'000;
    account.info.jewel = 20'000;
    for (const SDGradeCard& grade : SDGradeCard::GetDataList())
        for (const List<int>& cards : {grade.NormalCards, grade.RareCards, grade.EpicCards, grade.LegendCards})
            for (const int card : cards) HoldingsOf(account).cards[card] = {card, 200, 1, {}};

    FoundGuild(account, {.unionNickname = "Company", .portrait = 1, .joinType = 1});
    for (int number = 0; number < 200; ++number) {
        Account& rival = AddRival(account.world, number);
        // Rivals 0 to 28 and the account itself make a guild of 30, which has to be founded before
        // they can join. Each of the 29 asks for one of the cards 1 to 6 and says nine lines, 261
        // in all.
        if (number < 29) JoinGuildOf(account, rival, ConsortiaPosition::Normal);
        if (number < 29) PutUpBeg(rival, 1 + number % 6, 10);
        for (int line = 0; number < 29 && line < 9; ++line) SayToGuild(rival, Str("I saw scene ", line, " twice."));
        if (FriendsOf(account).size() < 99) Befriend(account, rival);
        // Odd numbers stop here, so 100 of the 200 rivals bring a replay and a mail. What all
        // rivals need must stand above this line.
        if (number % 2) continue;
        AddReplay(account, rival);
        SendMail(account, "IDS_Mail_Gift", "IDS_Mail_Gift", {});
    }
}

void WinBattle() {
    StartLadderBattle();
    EndBattle(BattleResult::Win);
}

}  // namespace

void LogInVeteran() { LogIn(MakeVeteran); }

const std::vector<Visit>& Tour() {
    static const std::vector<Visit> visits = [] {
        std::vector<Visit> all;
        for (const Place& place : Places()) all.push_back({place.name, place.taps});
        // What changes the account comes last.
        all.insert(all.end(), {{"BoxOpeningPanel", {"box3"}},
                               {"ItemPanel", {"VipButton", "AristocratGradeUI/getAward"}},
                               {"ChampionshipGamePanel", {"Adventure_Mode", "erollBtn", "enrollBtn"}},
                               {"MatchingPanel", {"Ranking_Mode", "startBattle"}},
                               {"BattleInfoPanel", {"GameEnd/report"}, WinBattle}});
        return all;
    }();
    return visits;
}

// The taps must not be empty. With three of them, the first two are carried out and the point of
// the third is returned; with one, nothing is tapped here.
engine::Vec2 Approach(const Visit& visit) {
    if (visit.before) visit.before();
    for (std::size_t i = 0; i + 1 < visit.taps.size(); ++i) Tap(visit.taps[i]);
    return Reach(visit.taps.back());
}

}  // namespace ZQ
