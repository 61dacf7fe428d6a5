/*
 * Requests the rankings and the tiers, stores each reply and then tells the controller. Each
 * request pairs a Take method for success with a call to GetRankingListFailed. Storing comes
 * first, because the controller reads the model again from within its callback.
 */
#include "game/profile/rankings/rank_list_model.h"
#include "game/core/on_reply.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/profile/ranking_controller.h"
#include "net/network_helper.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

namespace {

// Applies to the three rankings alike; the tiers are asked for without a limit.
constexpr int placesAskedFor = 100;

// Text that is not a number becomes 0, not the -1 that a RankModel starts with.
long long RankTimeOf(const std::string& text) { return ParseNumber<long long>(text).value_or(0); }

}  // namespace

std::string RankText(int place) {
    // Only -1 turns into the text for unranked players; 12 gives "12".
    return place == RankModel::notRanked ? IDSHelper::GetText(Constant::NOT_IN_RANK) : Str(place);
}

const std::optional<RankModel>& RankListModel::ListOf(RankToggleType type) const {
    if (type == RankToggleType::Athletics) return _athletics;
    // Any type but the first two ends up at the last season, Default included.
    return type == RankToggleType::SeasonLeague ? _season : _lastSeason;
}

void RankListModel::GetAthleticsFromServer() {
    PomeloMsgSender::SendGetAthleticsRankList(
        placesAskedFor, OnReply(this, &RankListModel::TakeAthletics, [this] { controller.GetRankingListFailed(); }));
}

void RankListModel::GetSeasonLeagueFromServer() {
    PomeloMsgSender::SendGetSeasonLeagueFromServer(
        placesAskedFor, OnReply(this, &RankListModel::TakeSeason, [this] { controller.GetRankingListFailed(); }));
}

void RankListModel::GetLastSeasonLeagueFromServer() {
    PomeloMsgSender::SendGetLastSeasonLeagueFromServer(
        placesAskedFor, OnReply(this, &RankListModel::TakeLastSeason, [this] { controller.GetRankingListFailed(); }));
}

void RankListModel::GetSeasonLeagueAwardFromServer() {
    PomeloMsgSender::SendGetSeasonLeagueAwardFromServer(
        OnReply(this, &RankListModel::TakeTiers, [this] { controller.GetRankingListFailed(); }));
}

void RankListModel::TakeAthletics(const RankReply::RankingList& reply) {
    // Replaces the former list as a whole. The 0 stands for the season's end, which this ranking
    // does not have.
    _athletics = RankModel{reply.myRanking, RankTimeOf(reply.currentRankTime), RankTimeOf(reply.nextRankTime), 0,
                           reply.rankingList};
    // The time is needed for the log alone; the stored model does not depend on it.
    const long long now = SceneServerTimeMgr::instance->serverTime();
    ZQLogger::Log(LogModule::Debug, "nextRankTime = ", reply.nextRankTime, ", now = ", now);
    ZQLogger::Log(LogModule::Debug, "left = ", _athletics->nextRankTime - now);
    controller.GetRankingListSucceed();
}

void RankListModel::TakeSeason(const RankReply::SeasonLeagueRankList& reply) {
    // The one list with an end of season, which the window's count-down reads.
    _season = RankModel{reply.myRank, RankTimeOf(reply.currentRankTime), RankTimeOf(reply.nextRankTime),
                        RankTimeOf(reply.endOfSeasonTime), reply.rankList};
    controller.GetRankingListSucceed();
}

void RankListModel::TakeLastSeason(const RankReply::GetLastSeasonLeagueRankList& reply) {
    // The reply's times are not taken, so currentRankTime and nextRankTime stay -1 and
    // seasonEndTime 0.
    _lastSeason = RankModel{.myRanking = reply.myRank, .rankList = reply.rankList};
    controller.GetRankingListSucceed();
}

void RankListModel::TakeTiers(const RankReply::GetSeasonLeagueList& reply) {
    // Kept apart from the list, so that an empty reply still counts as received.
    _getSeasonLeagueAwardSuccess = true;
    _seasonLeagueAwardList = reply.seasonLeagueList;
    controller.GetSeasonLeagueAwardSucceed();
}

}  // namespace ZQ
