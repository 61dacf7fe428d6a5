#include "server/ranking.h"

#include <algorithm>

#include "base/text.h"
#include "net/messages/ranking.h"
#include "server/awards.h"
#include "server/daily.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

// The first of all players, as many as the client asks for.
List<Protocol::Ranking> RankingOf(World& world, int top) {
    List<Protocol::Ranking> rankings{};
    for (const Account* account : Ranked(world)) {
        const int ranking = static_cast<int>(rankings.size()) + 1;
        if (ranking > top) break;
        const Protocol::LoginData& info = account->info;
        rankings.push_back({ranking, 0, info.numberID, info.nickname, info.integral, info.grade, info.portrait});
    }
    return rankings;
}

RankHandler::RankingList::Reply TellRanking(Session& session, const RankHandler::RankingList& request) {
    return {Done, RankingOf(session.world, request.top), RankOf(*session.account), Str(session.world.now()),
            Str(NextDay(session.world))};
}

RankHandler::SeasonLeagueRankList::Reply TellSeason(Session& session,
                                                    const RankHandler::SeasonLeagueRankList& request) {
    return {Done,
            RankingOf(session.world, request.top),
            RankOf(*session.account),
            Str(session.world.now()),
            Str(NextDay(session.world)),
            {}};
}

RankHandler::GetSeasonLeagueList::Reply TellLeagues(Session& session, const RankHandler::GetSeasonLeagueList&) {
    auto reply = session.world.Starter<RankHandler::GetSeasonLeagueList>();
    reply.integral = session.account->info.integral;
    return reply;
}

}  // namespace

std::vector<Account*> Ranked(World& world) {
    std::vector<Account*> players;
    for (const auto& [number, account] : world.accounts()) players.push_back(world.FindAccount(number));
    std::stable_sort(players.begin(), players.end(),
                     [](const Account* a, const Account* b) { return a->info.integral > b->info.integral; });
    return players;
}

int RankOf(Account& account) {
    const auto players = Ranked(account.world);
    return static_cast<int>(std::find(players.begin(), players.end(), &account) - players.begin()) + 1;
}

void AnswerRanking() {
    Handle<RankHandler::RankingList>(TellRanking);
    Handle<RankHandler::SeasonLeagueRankList>(TellSeason);
    Handle<RankHandler::GetSeasonLeagueList>(TellLeagues);
}

}  // namespace ZQ::Server
