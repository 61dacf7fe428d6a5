/*
 * Passes each request type of ranking.h to Register: one ranking and three for the season league.
 */
#include "net/messages/ranking.h"

#include "net/registry.h"

namespace ZQ {

void RegisterRankingMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<RankHandler::RankingList, RankHandler::SeasonLeagueRankList, RankHandler::GetLastSeasonLeagueRankList,
             RankHandler::GetSeasonLeagueList>();
}

}  // namespace ZQ
