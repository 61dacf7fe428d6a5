/*
 * Ranks the accounts of the world by ladder points and answers the requests for ranking lists.
 * IsAhead is the one order behind both the lists and a single player's place, so the two agree.
 * The day's first request for a current ranking also records where the best stand, and later lists
 * of that day show each player's movement against it. Apart from that record the places are worked
 * out from the accounts anew each time.
 */
#include "server/ranking.h"

#include <algorithm>

#include "base/text.h"
#include "data/tables/general.h"
#include "net/messages/ranking.h"
#include "server/awards.h"
#include "server/daily.h"
#include "server/simulated.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

constexpr long long rankingLife = 60'000;  // ms for which a client keeps a list
constexpr int placesRemembered = 200;
constexpr int notRanked = -1;

// Where the best stood when the day's first ranking was asked for.
struct MorningOrder {
    static constexpr std::string_view keptAs = "morningOrder";
    std::map<int, int> places;  // by the players' numbers
};
BOOST_DESCRIBE_STRUCT(MorningOrder, (), (places))

// Of two with equal points the older account is ahead.
bool IsAhead(const Account* a, const Account* b) {
    // The account numbers are swapped between the pairs, so at equal points the lower number wins:
    // with 500 points each, numbers 3 and 8 compare as (500, 8) > (500, 3), and 3 is ahead. As
    // numbers differ, no two players share a place.
    return std::pair(a->info.integral, b->info.numberID) > std::pair(b->info.integral, a->info.numberID);
}

bool IsAnybody(const Account&) { return true; }

List<Protocol::Ranking> Best(const World& world, int top, bool (*takesPart)(const Account&)) {
    std::vector<const Account*> players;
    for (const auto& [number, account] : world.accounts())
        if (takesPart(account)) players.push_back(&account);
    // The client chooses `top`. A negative one gives an empty list and one that is too large gives
    // everybody; partial_sort needs its middle within the range.
    const int count = std::clamp(top, 0, static_cast<int>(players.size()));
    // Puts just the first `count` in order; what follows them is unsorted and must not be read as
    // a ranking.
    std::partial_sort(players.begin(), players.begin() + count, players.end(), IsAhead);
    List<Protocol::Ranking> rankings = std::vector<Protocol::Ranking>();
    for (int i = 0; i < count; ++i) {
        const Protocol::LoginData& info = players[i]->info;
        rankings.push_back({.ranking = i + 1,
                            .numberID = info.numberID,
                            .nickname = info.nickname,
                            .integral = info.integral,
                            .grade = info.grade,
                            .portrait = info.portrait});
    }
    return rankings;
}

// The first of all players, and how far they have moved today.
List<Protocol::Ranking> RankingOf(World& world, int top) {
    // Kept with the world and not with an account, so the players are measured against one common
    // order.
    std::map<int, int>& morning = world.Of<Daily<MorningOrder>>().Today(world).places;
    if (morning.empty())
        for (const auto& row : Best(world, placesRemembered, IsAnybody)) morning[row.numberID] = row.ranking;
    // The place just behind the remembered ones: 201 when 200 are kept.
    const int behindAll = static_cast<int>(morning.size()) + 1;
    List<Protocol::Ranking> rankings = Best(world, top, IsAnybody);
    for (Protocol::Ranking& row : rankings) {
        const auto before = morning.find(row.numberID);
        // A positive number is a climb: from 10 to 4 gives 6. Somebody not remembered counts as
        // coming from behind all: now at 50, with 200 remembered, that gives 151. The maximum
        // keeps a newcomer at place 230 at 0, where 201 - 230 would show a fall.
        row.changeRanking = (before != morning.end() ? before->second : std::max(behindAll, row.ranking)) - row.ranking;
    }
    return rankings;
}

RankHandler::RankingList::Reply TellRanking(Session& session, const RankHandler::RankingList& request) {
    World& world = session.world;
    return {Done, RankingOf(world, request.top), RankOf(*session.account), Str(world.now()),
            Str(world.now() + rankingLife)};
}

// A season is a month of the calendar.
RankHandler::SeasonLeagueRankList::Reply TellSeason(Session& session,
                                                    const RankHandler::SeasonLeagueRankList& request) {
    World& world = session.world;
    // The same order as in TellRanking; the season adds no points of its own, just the time at
    // which it ends.
    RankHandler::SeasonLeagueRankList::Reply reply{Done, RankingOf(world, request.top), RankOf(*session.account)};
    reply.currentRankTime = Str(world.now());
    reply.nextRankTime = Str(world.now() + rankingLife);
    reply.endOfSeasonTime = Str(NextMonth(world));
    return reply;
}

// No season is kept: the last one belongs to those who were here before everybody else.
RankHandler::GetLastSeasonLeagueRankList::Reply TellLastSeason(
    Session& session, const RankHandler::GetLastSeasonLeagueRankList& request) {
    // The asking player is told as not ranked, whatever place they hold in the current list.
    return {Done, Best(session.world, request.top, IsSimulated), notRanked};
}

RankHandler::GetSeasonLeagueList::Reply TellLeagues(Session& session, const RankHandler::GetSeasonLeagueList&) {
    auto reply = session.world.Starter<RankHandler::GetSeasonLeagueList>();
    reply.integral = session.account->info.integral;
    return reply;
}

}  // namespace

int RankOf(Account& account) {
    // Counts those ahead and adds one. An account is not ahead of itself, so it can stay in the
    // count. Each call goes through all accounts.
    const auto isAhead = [&](const auto& other) { return IsAhead(&other.second, &account); };
    return static_cast<int>(std::ranges::count_if(account.world.accounts(), isAhead)) + 1;
}

// Takes the highest grade whose least score is reached, whatever the order of the rows, and 1 when
// none is. With 0, 100 and 300 for grades 1 to 3, 250 points give grade 2.
int GradeFor(int integral) {
    int grade = 1;
    for (const SDGrade& row : SDGrade::GetDataList())
        if (integral >= row.MinScore) grade = std::max(grade, ParseNumber<int>(row.Id).value_or(1));
    return grade;
}

void AnswerRanking() {
    Handle<RankHandler::RankingList>(TellRanking);
    Handle<RankHandler::SeasonLeagueRankList>(TellSeason);
    Handle<RankHandler::GetLastSeasonLeagueRankList>(TellLastSeason);
    Handle<RankHandler::GetSeasonLeagueList>(TellLeagues);
}

}  // namespace ZQ::Server
