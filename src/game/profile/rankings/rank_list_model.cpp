#include "game/profile/rankings/rank_list_model.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/core/while_alive.h"
#include "game/profile/ranking_controller.h"
#include "net/network_helper.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

namespace {

constexpr int placesAskedFor = 100;

long long RankTimeOf(const std::string& text) { return ParseNumber<long long>(text).value_or(0); }

}  // namespace

std::string RankText(int place) {
    return place == RankModel::notRanked ? IDSHelper::GetText(Constant::NOT_IN_RANK) : Str(place);
}

template <class Reply>
std::function<void(const Reply&)> RankListModel::OnSuccess(void (RankListModel::*take)(const Reply&)) {
    return WhileAlive(this, [this, take](const Reply& reply) {
        if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
            (this->*take)(reply);
        else
            controller.GetRankingListFailed(reply.errorMsg);
    });
}

const std::optional<RankModel>& RankListModel::ListOf(RankToggleType type) const {
    if (type == RankToggleType::Athletics) return _athletics;
    return type == RankToggleType::SeasonLeague ? _season : _lastSeason;
}

void RankListModel::GetAthleticsFromServer() {
    PomeloMsgSender::SendGetAthleticsRankList(placesAskedFor, OnSuccess(&RankListModel::TakeAthletics));
}

void RankListModel::GetSeasonLeagueFromServer() {
    PomeloMsgSender::SendGetSeasonLeagueFromServer(placesAskedFor, OnSuccess(&RankListModel::TakeSeason));
}

void RankListModel::GetLastSeasonLeagueFromServer() {
    PomeloMsgSender::SendGetLastSeasonLeagueFromServer(placesAskedFor, OnSuccess(&RankListModel::TakeLastSeason));
}

void RankListModel::GetSeasonLeagueAwardFromServer() {
    PomeloMsgSender::SendGetSeasonLeagueAwardFromServer(OnSuccess(&RankListModel::TakeTiers));
}

void RankListModel::TakeAthletics(const RankReply::RankingList& reply) {
    _athletics = RankModel{reply.myRanking, RankTimeOf(reply.currentRankTime), RankTimeOf(reply.nextRankTime), 0,
                           reply.rankingList};
    const long long now = SceneServerTimeMgr::instance->serverTime();
    ZQLogger::Log(LogModule::Debug, "nextRankTime = ", reply.nextRankTime, ", now = ", now);
    ZQLogger::Log(LogModule::Debug, "left = ", _athletics->nextRankTime - now);
    controller.GetRankingListSucceed();
}

void RankListModel::TakeSeason(const RankReply::SeasonLeagueRankList& reply) {
    _season = RankModel{reply.myRank, RankTimeOf(reply.currentRankTime), RankTimeOf(reply.nextRankTime),
                        RankTimeOf(reply.endOfSeasonTime), reply.rankList};
    controller.GetRankingListSucceed();
}

void RankListModel::TakeLastSeason(const RankReply::GetLastSeasonLeagueRankList& reply) {
    _lastSeason = RankModel{.myRanking = reply.myRank, .rankList = reply.rankList};
    controller.GetRankingListSucceed();
}

void RankListModel::TakeTiers(const RankReply::GetSeasonLeagueList& reply) {
    _getSeasonLeagueAwardSuccess = true;
    _seasonLeagueAwardList = reply.seasonLeagueList;
    controller.GetSeasonLeagueAwardSucceed();
}

}  // namespace ZQ
