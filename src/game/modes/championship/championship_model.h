#pragma once
#include <map>
#include <optional>
#include <string_view>
#include <vector>

#include "base/listener.h"
#include "battle/match/battle_result.h"
#include "game/account/credit.h"
#include "game/core/server_alarm.h"
#include "game/modes/championship/awards/single_award.h"
#include "game/rewards/awards/item_award_data.h"

namespace ZQ {

class ChampionshipController;
enum class GAME_MODE_CLIENT;
namespace Protocol::ServerResponseInterFace::SceneConnector::ChampionshipHandler {
struct GetFinalAwardByVictoryCount;
struct IncreaseLife;
struct InitChampionship;
}  // namespace Protocol::ServerResponseInterFace::SceneConnector::ChampionshipHandler
namespace ChampionshipReply = Protocol::ServerResponseInterFace::SceneConnector::ChampionshipHandler;

enum class PersonalEnrollState { UnEnroll, Enrolled, Default };
enum class ChampionEnrollState { NotStart, Enrolling, Over };  // counts while the player is not enrolled
enum class ChampionshipGameState { NotStart, Gaming, Over };   // counts once he is

// The player's run as the server told it, kept current by the clock and by his battles. Time ports are ms of the
// server's clock; a span includes its start and not its end.
class ChampionshipModel : public Listener {
public:
    using FinalAward = std::vector<ProtocolAwardData>;

    explicit ChampionshipModel(ChampionshipController* controller) : _controller(controller) {}

    // ---- The state
    void SendInitChampionshipInfo();
    void SendInitChampionshipInfoCallback(const ChampionshipReply::InitChampionship& reply);
    bool AttempReSendInitChampionship();  // asks for the next run once nothing is left to claim; whether that is so
    bool answered() const { return _answered; }  // or refused
    bool getChampionshipDataSuccess() const { return _getChampionshipDataSuccess; }

    PersonalEnrollState state() const { return _personalEnrollState; }
    GAME_MODE_CLIENT mode() const { return _mode; }
    int costJewel() const { return _costJewel; }
    int peopleCnt() const { return _peopleCnt; }
    void SignUpCurrentChampionshipCallback();

    // ---- Its hours
    ChampionEnrollState championEnrollState() const { return _championEnrollState; }
    ChampionshipGameState championshipGameState() const { return _championshipGameState; }
    long long todayChampionshipStartTimePort() const { return _todayChampionshipStartTimePort; }
    long long todayChampionshipEndTimePort() const { return _todayChampionshipEndTimePort; }
    bool isInChampionshipMatch() const;  // enrolled or not
    // Seconds: until enrolment opens or closes, the same for the matches, and until those begin. 0: no such wait.
    long long enrollLeftTime() const { return _unEnrollTimer.leftTime() / 1000; }
    long long gameLeftTime() const { return _championGameTimer.leftTime() / 1000; }
    long long MatchStartLeftTime() const;

    // ---- The run
    int currentWinCount() const { return _currentWinCount; }
    int winLimit() const { return _winLimit; }
    int life() const { return _life; }
    int loseCount() const { return _life > _loseLimit ? 0 : _loseLimit - _life; }
    bool CheckMyChampionshipIfOver() const { return _currentWinCount >= _winLimit || _life < 1; }
    void SetChampionshipResult(BattleResult result);

    // ---- Awards. A final one is none until it has been fetched.
    bool needAcquireFinalAward() const { return _needAcquireFinalAward; }
    void AcquireFinalAwardCallback() { _needAcquireFinalAward = false; }
    bool getFinalAwardDataSuccess() const { return _getFinalAwardDataSuccess; }
    void CheckIfSendGetNextWinAward();
    const FinalAward* AttempGetCurrentWinAward() const { return FinalAwardFor(_currentWinCount); }
    const FinalAward* AttempGetNextWinAward() const { return FinalAwardFor(_currentWinCount + 1); }
    const FinalAward* AttempGetMinWinAward() const { return FinalAwardFor(0); }
    const FinalAward* AttempGetMaxWinAward() const { return FinalAwardFor(_winLimit); }

    const std::map<int, SingleAward>& singleAwardDic() const { return _singleAwardDic; }
    const SingleAward* SingleAwardFor(int winCount) const;  // or none
    bool CheckIfAllCanAquireSingleAwardAcquired() const;
    void AcquireSingleAward(int winCount);

    bool AnalysisTurnData(const Protocol::Award& award);  // whether it brought a wheel
    std::optional<Protocol::RouletteData> rouletteData;   // until its award is shown
    ItemAwardList turnAward;
    Credit turnCredit;  // its gold or diamonds

    // ---- One more life
    int maxIncreaseLifeCount = 0, increaseLifeCount = 0;
    int increaseLifeCostJewel() const;
    bool CheckIfCanRelife() const { return increaseLifeCount < maxIncreaseLifeCount && !_isAlreadyAskRelife; }
    void SendChampionshipRelifeCallback(const ChampionshipReply::IncreaseLife& reply);
    // That the offer was answered is a file of the device, whoever plays on it.
    void ReadIfAlreadyAskRelife();
    void WriteIfAlreadyAskRelife();

private:
    using Action = void (ChampionshipModel::*)();
    static constexpr std::string_view _fileName = "AskRelife";

    void TakeTimes(const ChampionshipReply::InitChampionship& reply);
    void TakeRun(const ChampionshipReply::InitChampionship& reply);
    void ResetAskRelifeData();

    void MonitorTimeCallback();
    void MonitorEnrolment();
    void MonitorMatches();
    void CreateChampionGameTimer(ChampionshipGameState meanwhile, long long timePort, Action callback);
    void TodayChampionGameStartCallback();
    void TodayChampionGameEndCallback();
    void TomorrowChampionGameStartCallback();
    void TomorrowChampionGameEndCallback();
    void ChampionEndCallback();
    void EnrollEndCallback();

    const FinalAward* FinalAwardFor(int winCount) const;
    void AttemptGetCurrentAndNextAndMaxAndMinAward();
    void GetAnyFinalVictoryAwardByVictoryCount(std::vector<int> winCounts);
    void GetAnyFinalVictoryAwardByVictoryCountCallback(const ChampionshipReply::GetFinalAwardByVictoryCount& reply);

    ChampionshipController* const _controller;
    bool _answered = false, _getChampionshipDataSuccess = false;
    PersonalEnrollState _personalEnrollState = PersonalEnrollState::Default;
    GAME_MODE_CLIENT _mode{};
    int _costJewel = 0, _peopleCnt = 0;

    ChampionEnrollState _championEnrollState = ChampionEnrollState::Over;
    ChampionshipGameState _championshipGameState = ChampionshipGameState::NotStart;
    long long _enrollStartTimePort = 0, _enrollEndTimePort = 0, _endTimePort = 0;
    long long _todayChampionshipStartTimePort = 0, _todayChampionshipEndTimePort = 0;
    long long _tomorrowChampionshipStartTimePort = 0, _tomorrowChampionshipEndTimePort = 0;
    ServerAlarm _unEnrollTimer, _championGameTimer, _endTimer;

    int _currentWinCount = 0, _winLimit = 0, _life = 0, _loseLimit = 0;
    bool _needAcquireFinalAward = false, _getFinalAwardDataSuccess = false;
    bool _victoryDataDirty = false;  // the next final awards take the place of all that are known
    // By wins
    std::map<int, SingleAward> _singleAwardDic;
    std::map<int, FinalAward> _finalVictoryDic;
    std::map<int, int> _increaseLifeCostJewelDic;
    bool _isAlreadyAskRelife = false;
};

}  // namespace ZQ
