/*
 * Holds what the server has told about the rankings and tiers, as the single source that the
 * controller and the ranking window read. A list is empty as an optional until its first reply and
 * is replaced as a whole by later ones.
 */
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "net/messages/ranking.h"

namespace ZQ {

class RankingController;
// Declared without its values, which spares including the controller's header here.
enum class RankToggleType;

using Individual = Protocol::Ranking;
namespace RankReply = Protocol::ServerResponseInterFace::SceneConnector::RankHandler;
using LeagueList = RankReply::GetSeasonLeagueList::LeagueList;

// One ranking. Times are the server's, in ms.
struct RankModel {
    static constexpr int notRanked = -1;

    int myRanking = notRanked;
    // -1 means that no time was given, as in the last season's ranking.
    long long currentRankTime = -1, nextRankTime = -1;
    // Stays 0 except in the current season's ranking.
    long long seasonEndTime = 0;
    std::vector<Individual> rankList;
};

std::string RankText(int place);  // the number, or that the player is not ranked

// The three rankings, each none until it has come, and the season's tiers.
class RankListModel : public std::enable_shared_from_this<RankListModel> {
public:
    explicit RankListModel(RankingController& controller) : controller(controller) {}

    void GetAthleticsFromServer();
    void GetSeasonLeagueFromServer();
    void GetLastSeasonLeagueFromServer();
    void GetSeasonLeagueAwardFromServer();

    // Gives a reference into the model: its content changes with the next reply, so callers should
    // check it anew and not keep it.
    const std::optional<RankModel>& ListOf(RankToggleType type) const;
    const std::optional<RankModel>& seasonLeaguiRankModel() const { return _season; }
    const std::optional<RankModel>& lastSeasonLeaguiRankModel() const { return _lastSeason; }
    // Tells "not yet received" from "received but empty", which the list alone cannot.
    bool getSeasonLeagueAwardSuccess() const { return _getSeasonLeagueAwardSuccess; }
    const std::vector<LeagueList>& seasonLeagueAwardList() const { return _seasonLeagueAwardList; }  // the lowest first

private:
    void TakeAthletics(const RankReply::RankingList& reply);
    void TakeSeason(const RankReply::SeasonLeagueRankList& reply);
    void TakeLastSeason(const RankReply::GetLastSeasonLeagueRankList& reply);
    void TakeTiers(const RankReply::GetSeasonLeagueList& reply);

    // Not owned; the controller creates this model and is called back through the reference.
    RankingController& controller;
    std::optional<RankModel> _athletics, _season, _lastSeason;
    std::vector<LeagueList> _seasonLeagueAwardList;
    bool _getSeasonLeagueAwardSuccess = false;
};

}  // namespace ZQ
