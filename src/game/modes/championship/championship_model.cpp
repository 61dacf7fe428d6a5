/*
 * Keeps the player's championship run: enrolment, match hours, wins, lives and awards. A server
 * reply sets the state; from then on timers move the phases along, and battle results change wins
 * and lives locally. When enrolment closes or the championship ends, the model asks the server
 * again, and the new reply sets the timers afresh. Final awards come separately: they are
 * requested by win count and gathered in a map. The times and the enrolment state must be in place
 * before MonitorTimeCallback runs, because it picks the timers from them.
 */
#include "game/modes/championship/championship_model.h"
#include "game/core/on_reply.h"

#include <algorithm>

#include "base/file_helper.h"
#include "base/json.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/modes/championship/championship_controller.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "net/messages/championship.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

// The base for loseCount(): with 2 lives left it gives 3 - 2 = 1 loss, and with 4, after a bought
// life, it gives 0 and not -1.
constexpr int livesOfARun = 3;

struct AskRelifeData {
    bool isAlreadyAskRelife = false;
};
BOOST_DESCRIBE_STRUCT(AskRelifeData, (), (isAlreadyAskRelife))

long long ServerNow() { return SceneServerTimeMgr::instance->serverTime(); }

// A timestamp that does not parse becomes 0, which the checks of the match hours treat as missing.
long long TimePortOf(const std::string& timestamp) { return ParseNumber<long long>(timestamp).value_or(0); }

}  // namespace

// ---- The state

void ChampionshipModel::SendInitChampionshipInfo() {
    PomeloMsgSender::SendInitChampionshipInfo(OnReply(this, &ChampionshipModel::SendInitChampionshipInfoCallback,
                                                      _answered, [this] { _controller->EndOpening(); }));
}

void ChampionshipModel::SendInitChampionshipInfoCallback(const ChampionshipReply::InitChampionship& reply) {
    _getChampionshipDataSuccess = true;
    _mode = static_cast<GAME_MODE_CLIENT>(reply.gameMode);
    _personalEnrollState = static_cast<PersonalEnrollState>(reply.gaming);
    _peopleCnt = reply.signUpPlayerCount;
    TakeTimes(reply);
    // Needs the enrolment state and the times taken above; it does not depend on the run.
    MonitorTimeCallback();
    TakeRun(reply);
    // Marks the known final awards as outdated without dropping them yet; they are cleared when
    // the next list of awards arrives.
    _victoryDataDirty = true;
    // Has to follow TakeRun, since the win counts to ask for are worked out from the current wins
    // and the limit.
    AttemptGetCurrentAndNextAndMaxAndMinAward();
    _controller->OnStateArrived();
}

void ChampionshipModel::TakeTimes(const ChampionshipReply::InitChampionship& reply) {
    _endTimePort = TimePortOf(reply.endTimestamp);
    _todayChampionshipStartTimePort = TimePortOf(reply.todayOpenTimestamp);
    _todayChampionshipEndTimePort = TimePortOf(reply.todayCloseTimestamp);
    _tomorrowChampionshipStartTimePort = TimePortOf(reply.tomorrowOpenTimestamp);
    _tomorrowChampionshipEndTimePort = TimePortOf(reply.tomorrowCloseTimestamp);
    _enrollStartTimePort = TimePortOf(reply.signUpStartTimestamp);
    _enrollEndTimePort = TimePortOf(reply.signUpEndTimestamp);
}

void ChampionshipModel::TakeRun(const ChampionshipReply::InitChampionship& reply) {
    _singleAwardDic.clear();
    for (const auto& single : reply.singleAwardList)
        _singleAwardDic[single.index] = {single.index, single.acquired == 1, ProtocolAwardData(single.award)};
    _costJewel = reply.costJewel;
    _life = reply.life;
    _needAcquireFinalAward = reply.finalAwardAcquired == 0;
    _loseLimit = livesOfARun;
    _currentWinCount = reply.currentVictoryCount;
    _winLimit = reply.totalVictoryCount;
    maxIncreaseLifeCount = reply.maxIncreaseLifeCount;
    increaseLifeCount = reply.increaseLifeCount;

    const List<int>& prices = reply.increaseLifeCostJewels;
    // There must be one price for each win count from 0 to _winLimit - 1. A list of another length
    // is ignored, and the prices known before stay.
    if (!prices.present() || std::ssize(prices) != _winLimit) return;
    _increaseLifeCostJewelDic.clear();
    for (int wins = 0; wins < _winLimit; ++wins) _increaseLifeCostJewelDic[wins] = prices[wins];
}

bool ChampionshipModel::AttempReSendInitChampionship() {
    // A final award still to be claimed, or a single award that was reached but not claimed, holds
    // the next run back.
    if (_needAcquireFinalAward || !CheckIfAllCanAquireSingleAwardAcquired()) return false;
    SendInitChampionshipInfo();
    ResetAskRelifeData();
    return true;
}

void ChampionshipModel::SignUpCurrentChampionshipCallback() {
    // Set before the monitoring call, which chooses between enrolment and match timers by this
    // state.
    _personalEnrollState = PersonalEnrollState::Enrolled;
    MonitorTimeCallback();
    _controller->OpenChampionUI();
}

void ChampionshipModel::SetChampionshipResult(BattleResult result) {
    // The run ends with the last life or the last win, and either makes the final award due. With
    // a limit of 12, a win at 11 raises the count to 12 and sets the flag; a loss with 1 life left
    // does the same.
    if (IsLoss(result) && --_life <= 0) _needAcquireFinalAward = true;
    if (IsWin(result) && ++_currentWinCount >= _winLimit) _needAcquireFinalAward = true;
}

// ---- Its hours

bool ChampionshipModel::isInChampionshipMatch() const {
    // The smallest of the four is tested, so one missing time is enough to answer no, even if the
    // other day's span is known.
    if (std::min({_todayChampionshipStartTimePort, _todayChampionshipEndTimePort, _tomorrowChampionshipStartTimePort,
                  _tomorrowChampionshipEndTimePort}) <= 0)
        return false;
    const long long now = ServerNow();
    return (_todayChampionshipStartTimePort <= now && now < _todayChampionshipEndTimePort) ||
           (_tomorrowChampionshipStartTimePort <= now && now < _tomorrowChampionshipEndTimePort);
}

// The wait is cut down to whole seconds: 1500 ms before the start gives 1. During a match, after
// the last one, or when not enrolled it is 0.
long long ChampionshipModel::MatchStartLeftTime() const {
    if (_personalEnrollState != PersonalEnrollState::Enrolled) return 0;
    const long long now = ServerNow();
    if (now < _todayChampionshipStartTimePort) return (_todayChampionshipStartTimePort - now) / 1000;
    const bool isBetween = _todayChampionshipEndTimePort < now && now < _tomorrowChampionshipStartTimePort;
    return isBetween ? (_tomorrowChampionshipStartTimePort - now) / 1000 : 0;
}

// In the Default state, before a reply has set another, neither branch applies and no timer is
// started.
void ChampionshipModel::MonitorTimeCallback() {
    if (_personalEnrollState == PersonalEnrollState::UnEnroll) MonitorEnrolment();
    if (_personalEnrollState == PersonalEnrollState::Enrolled) MonitorMatches();
}

void ChampionshipModel::MonitorEnrolment() {
    const long long now = ServerNow();
    if (now < _enrollStartTimePort) {
        _championEnrollState = ChampionEnrollState::NotStart;
        // When enrolment opens, the whole check runs again and lands in the next branch, which
        // sets the timer for the closing time.
        _unEnrollTimer.Set(_enrollStartTimePort, [this] { MonitorTimeCallback(); });
    } else if (now < _enrollEndTimePort) {
        _championEnrollState = ChampionEnrollState::Enrolling;
        _unEnrollTimer.Set(_enrollEndTimePort, [this] { EnrollEndCallback(); });
    } else {
        _championEnrollState = ChampionEnrollState::Over;
        ZQLogger::LogError(LogModule::Debug, "enroll over");
    }
}

void ChampionshipModel::MonitorMatches() {
    // This runs again after each reply and after signing up, so timers from an earlier round are
    // released first.
    _endTimer.Release();
    _championGameTimer.Release();
    // The fallback for the paths below that only log or return; the others replace it through
    // CreateChampionGameTimer.
    _championshipGameState = ChampionshipGameState::Over;
    const long long now = ServerNow();
    if (now >= _endTimePort) {
        _championEnrollState = ChampionEnrollState::Over;
        return ZQLogger::LogError(LogModule::Debug, "endTimePort is earlier than now");
    }
    _endTimer.Set(_endTimePort, [this] { ChampionEndCallback(); });

    // The order of the tests matters: each branch relies on the earlier ones having failed. Once
    // today's end is reached, only tomorrow's times count, and these are checked just then, so a
    // missing tomorrow does not disturb today's matches.
    if (_todayChampionshipStartTimePort <= 0 || _todayChampionshipEndTimePort <= 0)
        ZQLogger::LogError(LogModule::Debug, "todayChampionshipTime error");
    else if (now < _todayChampionshipStartTimePort)
        CreateChampionGameTimer(ChampionshipGameState::NotStart, _todayChampionshipStartTimePort,
                                &ChampionshipModel::TodayChampionGameStartCallback);
    else if (now < _todayChampionshipEndTimePort)
        TodayChampionGameStartCallback();
    else if (_tomorrowChampionshipStartTimePort <= 0 || _tomorrowChampionshipEndTimePort <= 0)
        ZQLogger::LogError(LogModule::Debug, "_tomorrowChampionshipTimePort error");
    else if (now < _tomorrowChampionshipStartTimePort)
        TodayChampionGameEndCallback();
    else
        TomorrowChampionGameStartCallback();
}

// When that moment has passed already, the matches are over.
void ChampionshipModel::CreateChampionGameTimer(ChampionshipGameState meanwhile, long long timePort, Action callback) {
    // The state describes the time until timePort. If today's matches run until 5000 and the clock
    // shows 4000, Gaming is kept; at 5000 it is already Over.
    _championshipGameState = ServerNow() < timePort ? meanwhile : ChampionshipGameState::Over;
    _championGameTimer.Set(timePort, [this, callback] { (this->*callback)(); });
}

void ChampionshipModel::TodayChampionGameStartCallback() {
    CreateChampionGameTimer(ChampionshipGameState::Gaming, _todayChampionshipEndTimePort,
                            &ChampionshipModel::TodayChampionGameEndCallback);
}

// The pause between the two days counts as NotStart, with the timer running towards tomorrow's
// start.
void ChampionshipModel::TodayChampionGameEndCallback() {
    CreateChampionGameTimer(ChampionshipGameState::NotStart, _tomorrowChampionshipStartTimePort,
                            &ChampionshipModel::TomorrowChampionGameStartCallback);
}

void ChampionshipModel::TomorrowChampionGameStartCallback() {
    CreateChampionGameTimer(ChampionshipGameState::Gaming, _tomorrowChampionshipEndTimePort,
                            &ChampionshipModel::TomorrowChampionGameEndCallback);
}

void ChampionshipModel::TomorrowChampionGameEndCallback() {
    _championshipGameState = ChampionshipGameState::Over;
    _championGameTimer.Release();
}

void ChampionshipModel::ChampionEndCallback() {
    _championshipGameState = ChampionshipGameState::Over;
    _endTimer.Release();
    // The server decides what follows the end; its reply replaces the local state and starts the
    // monitoring anew.
    SendInitChampionshipInfo();
}

void ChampionshipModel::EnrollEndCallback() {
    _championEnrollState = ChampionEnrollState::Over;
    _unEnrollTimer.Release();
    SendInitChampionshipInfo();
}

// ---- Final awards

const ChampionshipModel::FinalAward* ChampionshipModel::FinalAwardFor(int winCount) const {
    const auto found = _finalVictoryDic.find(winCount);
    return found == _finalVictoryDic.end() ? nullptr : &found->second;
}

// Asks for the lowest and highest award and for those of the current and next win, without
// repeating the ends. With a limit of 12, 5 wins ask for 0, 5, 6, 12; no wins for 0, 1, 12; 11
// wins for 0, 11, 12.
void ChampionshipModel::AttemptGetCurrentAndNextAndMaxAndMinAward() {
    if (_currentWinCount > _winLimit) {
        GetAnyFinalVictoryAwardByVictoryCount({0, 1});
        return ZQLogger::LogError(LogModule::Debug, "_winCount and _winLimit error");
    }
    if (_currentWinCount < 0) return;
    std::vector<int> winCounts{0};
    for (const int wins : {_currentWinCount, _currentWinCount + 1})
        if (0 < wins && wins < _winLimit) winCounts.push_back(wins);
    winCounts.push_back(_winLimit);
    GetAnyFinalVictoryAwardByVictoryCount(std::move(winCounts));
}

// At the limit there is no next award, and one already in the map is not requested again.
void ChampionshipModel::CheckIfSendGetNextWinAward() {
    if (_currentWinCount != _winLimit && !AttempGetNextWinAward())
        GetAnyFinalVictoryAwardByVictoryCount({_currentWinCount + 1});
}

void ChampionshipModel::GetAnyFinalVictoryAwardByVictoryCount(std::vector<int> winCounts) {
    // Drawing that waits for the final awards is held from here until the reply comes in.
    _getFinalAwardDataSuccess = false;
    PomeloMsgSender::GetAnyFinalAwardByVictoryCount(
        winCounts, OnReply(this, &ChampionshipModel::GetAnyFinalVictoryAwardByVictoryCountCallback));
}

void ChampionshipModel::GetAnyFinalVictoryAwardByVictoryCountCallback(
    const ChampionshipReply::GetFinalAwardByVictoryCount& reply) {
    // Set even when the reply brings no list, so waiting windows go on; they must therefore expect
    // a null award.
    _getFinalAwardDataSuccess = true;
    if (!reply.victoryCountAwardListPairList.present()) return;
    // Reads and resets the flag in one step. Later replies then add to the map, while a reply
    // without a list returns above and leaves the flag set.
    if (std::exchange(_victoryDataDirty, false)) _finalVictoryDic.clear();
    // try_emplace keeps an entry that is already there, so a repeated win count does not overwrite
    // it.
    for (const auto& [wins, awards] : reply.victoryCountAwardListPairList)
        if (awards.present()) _finalVictoryDic.try_emplace(wins, awards.begin(), awards.end());
}

// ---- Single awards

const SingleAward* ChampionshipModel::SingleAwardFor(int winCount) const {
    const auto found = _singleAwardDic.find(winCount);
    return found == _singleAwardDic.end() ? nullptr : &found->second;
}

// Awards above the current wins do not count. With 4 wins an unclaimed award for 3 gives false,
// while one for 5 is ignored; an empty map gives true.
bool ChampionshipModel::CheckIfAllCanAquireSingleAwardAcquired() const {
    return std::ranges::all_of(_singleAwardDic, [this](const auto& entry) {
        return entry.second.acquired || entry.second.index > _currentWinCount;
    });
}

void ChampionshipModel::AcquireSingleAward(int winCount) {
    // The contains test matters because operator[] would otherwise insert a blank award for an
    // unknown win count.
    if (_singleAwardDic.contains(winCount)) _singleAwardDic[winCount].acquired = true;
}

// Only the first wheel of the parsed list is used. When parsing fails or the wheel has no awards,
// it returns before touching the wheel and credit stored earlier.
bool ChampionshipModel::AnalysisTurnData(const Protocol::Award& award) {
    const auto turns = FromJson<List<Protocol::RouletteData>>(award.awardParamString);
    if (!turns || turns->empty() || !turns->front().rouletteAwardList.present()) return false;
    rouletteData = turns->front();
    turnCredit = CommondAwardHelper::CreditOf(rouletteData->targetAward);
    CommondAwardHelper::BookTurn(*rouletteData, turnAward);
    return true;
}

// ---- One more life

int ChampionshipModel::increaseLifeCostJewel() const {
    // The price depends on the wins so far, so it can change after a victory.
    const auto found = _increaseLifeCostJewelDic.find(_currentWinCount);
    if (found != _increaseLifeCostJewelDic.end()) return found->second;
    ZQLogger::LogError(LogModule::Debug, "dont contain winCount ", _currentWinCount);
    return 0;
}

void ChampionshipModel::SendChampionshipRelifeCallback(const ChampionshipReply::IncreaseLife& reply) {
    // Once the limit is reached a reply changes nothing, neither lives nor diamonds.
    if (increaseLifeCount >= maxIncreaseLifeCount) return;
    increaseLifeCount = reply.increaseLifeCount;
    ++_life;
    // The wins are unchanged here, so this is still the price for the current win count.
    Accout::ReduceDiamond(increaseLifeCostJewel());
}

void ChampionshipModel::ReadIfAlreadyAskRelife() {
    // If no data can be parsed, the flag keeps its value.
    if (const auto data = FromJson<AskRelifeData>(FileHelper::ReadFile(FileHelper::GetPath(_fileName))))
        _isAlreadyAskRelife = data->isAlreadyAskRelife;
}

// The flag serves this session and the file carries the answer over to a later one.
void ChampionshipModel::WriteIfAlreadyAskRelife() {
    _isAlreadyAskRelife = true;
    FileHelper::WriteFile(ToJson(AskRelifeData{true}), FileHelper::GetPath(_fileName));
}

void ChampionshipModel::ResetAskRelifeData() {
    // Without an enrolled run the answer is kept, both in memory and on the device.
    if (_personalEnrollState != PersonalEnrollState::Enrolled) return;
    _isAlreadyAskRelife = false;
    if (const std::string path = FileHelper::GetPath(_fileName); FileHelper::FileExist(path))
        FileHelper::DeleteFile(path);
}

}  // namespace ZQ
