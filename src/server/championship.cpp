/*
 * Keeps a player's run through the championship and answers for it. Run holds only what differs
 * from the starter answer, and StateOf lays it over that answer to give the full state on which
 * the handlers decide. Enrol starts a run, CountChampionshipBattle moves its victories and lives,
 * and IsOver tells when it has ended. Single awards can be claimed on the way, the final one only
 * after the end. Once it is taken and no earned single award is left, TellRun puts a fresh run in
 * place.
 */
#include "server/championship.h"

#include <algorithm>
#include <set>

#include "base/text.h"
#include "net/messages/championship.h"
#include "net/messages/fight.h"
#include "server/awards.h"
#include "server/find.h"
#include "server/holdings.h"
#include "server/refusals.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using State = ChampionshipHandler::InitChampionship::Reply;

// What the player has changed of the starter answer. Its times begin with the current hour, and with a run's first.
struct Run {
    static constexpr std::string_view keptAs = "championship";
    bool isEnrolled = false, isAwardTaken = false;
    int victories = 0, life = 0, boughtLives = 0;
    std::set<int> taken;  // single awards
    int number = 0;       // of runs before this one
    long long close = 0;  // of its last hours, ms since 1970
};
BOOST_DESCRIBE_STRUCT(Run, (), (isEnrolled, isAwardTaken, victories, life, boughtLives, taken, number, close))

bool IsOver(const Account& account, const Run& run, const State& state) {
    // Out of lives, out of victories to win, or out of time. Only the first can be undone, by
    // BuyLife.
    return run.life < 1 || run.victories >= state.totalVictoryCount || account.world.now() >= run.close;
}

// The timestamp comes as text; one that cannot be read counts as 0.
long long CloseOf(const State& state) { return ParseNumber<long long>(state.tomorrowCloseTimestamp).value_or(0); }

int ModeOf(const Run& run, int firstMode) {
    constexpr int lowest = static_cast<int>(GAME_MODE_CLIENT::CHAMPIONSHIP_RANDOM), modes = 3;
    // Steps through three consecutive modes and wraps around. If the starter mode is the third,
    // run number 2 gives (2 + 2) % 3 = 1, the second mode.
    return lowest + (firstMode - lowest + run.number) % modes;
}

State StateOf(Account& account) {
    Run& run = account.Of<Run>();
    const World& world = account.world;
    constexpr long long hour = 3600 * 1000;
    const auto beginningAt = [&](long long time) { return world.Starter<ChampionshipHandler::InitChampionship>(time); };
    world.Left(run.close, CloseOf(beginningAt(0)));
    // The close for a beginning at 0 is the length from beginning to close, so subtracting it from
    // run.close gives back the hour in which the run began. Without a run, the current time is cut
    // to the full hour: 10:47 becomes 10:00.
    State state = beginningAt(run.isEnrolled ? run.close - CloseOf(beginningAt(0)) : world.now() / hour * hour);
    state.gameMode = ModeOf(run, state.gameMode);
    // Before enrolment the starter values stand, and Enrol takes its lives, price and close from
    // them.
    if (!run.isEnrolled) return state;
    state.gaming = 1;
    state.life = run.life;
    state.currentVictoryCount = run.victories;
    state.increaseLifeCount = run.boughtLives;
    state.finalAwardAcquired = run.isAwardTaken;
    // ClaimFinalAward relies on this flag alone, so it must stay false while the run goes on and
    // after the award is taken.
    state.needAcquireAward = IsOver(account, run, state) && !run.isAwardTaken;
    for (auto& single : state.singleAwardList) single.acquired = run.taken.contains(single.index);
    return state;
}

// A run with nothing left to claim makes room for the next one.
State TellRun(Session& session, const ChampionshipHandler::InitChampionship&) {
    Run& run = session.account->Of<Run>();
    const State state = StateOf(*session.account);
    // The index of a single award is the number of victories it needs. With 3 victories, award 2
    // unclaimed keeps the run in place, while award 4 does not.
    const auto isOpen = [&](const auto& single) { return single.index <= run.victories && !single.acquired; };
    const auto& singles = state.singleAwardList;
    if (!run.isAwardTaken || std::any_of(singles.begin(), singles.end(), isOpen)) return state;
    // Everything but the number returns to its default, enrolment included. The higher number
    // gives the next run its game mode, which the second StateOf then tells.
    run = {.number = run.number + 1};
    return StateOf(*session.account);
}

ChampionshipHandler::SignUpCurrentChampionship::Reply Enrol(Session& session,
                                                            const ChampionshipHandler::SignUpCurrentChampionship&) {
    Account& account = *session.account;
    const State state = StateOf(account);
    // A finished run still counts as gaming until TellRun has replaced it, so unclaimed awards are
    // not lost by enrolling again.
    if (state.gaming) return Refuse(notPossible);
    if (!PayDiamonds(account, state.costJewel)) return Refuse(tooFewDiamonds);
    Run& run = account.Of<Run>();
    // The close is fixed now, from the current full hour, and later states are reckoned back from
    // it. Victories, bought lives and taken awards start empty.
    run = {.isEnrolled = true, .life = state.life, .number = run.number, .close = CloseOf(state)};
    return Done;
}

// By victories.
ChampionshipHandler::GetFinalAwardByVictoryCount::Reply TellFinalAwards(
    Session& session, const ChampionshipHandler::GetFinalAwardByVictoryCount& request) {
    // The starter answer has the awards for all its victory counts; those not asked for are
    // removed, and a count it does not know adds nothing.
    auto reply = session.world.Starter<ChampionshipHandler::GetFinalAwardByVictoryCount>();
    const auto& asked = request.victoryCountList;
    std::erase_if(reply.victoryCountAwardListPairList, [&](const auto& pair) {
        return std::find(asked.begin(), asked.end(), pair.victoryCount) == asked.end();
    });
    return reply;
}

ChampionshipHandler::AcquireFinalAward::Reply ClaimFinalAward(Session& session,
                                                              const ChampionshipHandler::AcquireFinalAward&) {
    Run& run = session.account->Of<Run>();
    if (!StateOf(*session.account).needAcquireAward) return Refuse(notPossible);
    const auto awards = TellFinalAwards(session, {{run.victories}}).victoryCountAwardListPairList;
    // Set even if no award matches the victories, as TellRun waits for this flag before it makes
    // room for the next run.
    run.isAwardTaken = true;
    return {Done, HandOver(*session.account, awards.empty() ? List<Protocol::Award>{} : awards.front().awardList)};
}

ChampionshipHandler::AcquireSingleAward::Reply ClaimSingleAward(
    Session& session, const ChampionshipHandler::AcquireSingleAward& request) {
    Run& run = session.account->Of<Run>();
    const State state = StateOf(*session.account);
    const auto* single = Find(state.singleAwardList, &State::SingleAward::index, request.victoryCount);
    if (!run.isEnrolled || !single || single->index > run.victories || single->acquired) return Refuse(notPossible);
    // Noted before the award is given, so that a second request finds it acquired.
    run.taken.insert(single->index);
    // This kind of award is one turn of the wheel, and the answer tells what the wheel gave
    // instead of the award itself.
    if (single->award.awardType == static_cast<int>(AwardType::Turntable))
        return {Done, {TurnWheel(*session.account, 1)}};
    return {Done, HandOver(*session.account, {single->award})};
}

ChampionshipHandler::IncreaseLife::Reply BuyLife(Session& session, const ChampionshipHandler::IncreaseLife&) {
    Account& account = *session.account;
    Run& run = account.Of<Run>();
    const State state = StateOf(account);
    // A life can be bought only when none is left and the run could otherwise go on. Taking the
    // final award gives up this chance.
    if (!run.isEnrolled || run.life > 0 || run.isAwardTaken || run.victories >= state.totalVictoryCount ||
        run.boughtLives >= state.maxIncreaseLifeCount || session.world.now() >= run.close)
        return Refuse(notPossible);
    // The price depends on the victories so far: with 2 of them it is the third entry.
    const int price = state.increaseLifeCostJewels.at(run.victories);
    if (!PayDiamonds(account, price)) return Refuse(tooFewDiamonds);
    // With a life again the run is no longer over, so battles are allowed and the final award has
    // to wait.
    ++run.life;
    return {Done, ++run.boughtLives};
}

}  // namespace

bool MayFightInChampionship(Account& account, int gameMode) {
    const State state = StateOf(account);
    return state.gaming && state.gameMode == gameMode && !IsOver(account, account.Of<Run>(), state);
}

void CountChampionshipBattle(Account& account, BattleResult result) {
    Run& run = account.Of<Run>();
    // Without a run there is nothing to count, and the lives stay at 0 instead of falling below.
    if (!run.isEnrolled) return;
    if (IsWin(result)) ++run.victories;
    if (IsLoss(result)) --run.life;
}

// These stay readable after a run has ended, until TellRun clears them; before any run they are 0.
int VictoriesInChampionship(Account& account) { return account.Of<Run>().victories; }

void AnswerChampionship() {
    Handle<ChampionshipHandler::InitChampionship>(TellRun);
    Handle<ChampionshipHandler::SignUpCurrentChampionship>(Enrol);
    Handle<ChampionshipHandler::GetFinalAwardByVictoryCount>(TellFinalAwards);
    Handle<ChampionshipHandler::AcquireFinalAward>(ClaimFinalAward);
    Handle<ChampionshipHandler::AcquireSingleAward>(ClaimSingleAward);
    Handle<ChampionshipHandler::IncreaseLife>(BuyLife);
}

}  // namespace ZQ::Server
