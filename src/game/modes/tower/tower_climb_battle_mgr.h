#pragma once
#include <string>
#include <vector>

#include "base/listener.h"
#include "battle/match/battle_mgr.h"
#include "game/account/credit.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

class Character;
struct SDHeroCard;
struct SDTower;
struct SDTowerWave;

// The rules of a climb. The opponent builds nothing: his units come from the tower's table, wave by wave. Between the
// waves the board is cleared and a salary is paid, and the server answers each cleared wave with its awards.
class TowerClimbBattleMgr : public BattleMgr, public Listener {
public:
    static TowerClimbBattleMgr* Current();                                                // none in any other battle
    static bool getFinishTowerWaveDataSucess() { return _getFinishTowerWaveDataSucess; }  // of the last report

    void Init() override;
    void Update(int frame) override;
    void BeginLockStep() override;
    void OnGameOver(BattleResult result) override;

    bool isPreparationStage() const { return _isPreparationStage; }
    void GenerateNextWaveDirectly();                 // cuts the preparation short
    const SDTowerWave* GetCurrentTowerWave() const;  // the first that has not begun; or none
    const SDTowerWave* GetNextTowerWave() const;     // the one after it; or none

    // Cards go into the collection as they come. Gold and diamonds add up, until the end window leaves them to the main
    // screen; what comes later still is credited when the battle goes.
    int awardGold() const { return _awardGold; }
    int awardDiamond() const { return _awardDiamond; }
    const std::vector<ProtocolCardData>& cardList() const { return _cardList; }  // of the last wave
    std::vector<Credit> awardCredits;

    Notification<int> OnSalarySend;     // what the own player got
    Notification<int, int> OnGetAward;  // gold and diamonds so far

protected:
    using HeroRows = std::vector<const SDHeroCard*>;
    virtual void ReportWave(const HeroRows& heroes);  // with the values that units had, for the server to check

private:
    const SDTowerWave* WaveAt(int index) const;
    void UpdateWaveInfo();
    void Prepare(int ms, int fromFrame);
    void GenerateNextWave();
    void SpawnAI();
    void SpawnAIInterval();
    void SpawnUnit(const std::string& cardID);
    void OnOneWaveOverDelay();
    void CharacterIdle();
    void OnOneWaveOver();
    void ClearOwnerCharacter();
    void SendSalaryToPlayer();
    BattleResult CaculateGameResult() const;
    void OnGetTowerWaveResult(const List<Protocol::Award>& awardList);

    static constexpr int _towerCheckProb = 70;  // above this draw of 0 to 99 a report names the units
    static constexpr int _checkFrame = 5;       // a wave is cleared after more frames than these without an enemy
    static constexpr int _delaySecond = 2;      // from then until the next preparation
    static inline bool _getFinishTowerWaveDataSucess = false;

    const SDTower* _sdTower = nullptr;
    bool _isPreparationStage = false, _waitForNextWave = false;
    int _startCheckFrame = 0;  // the last one with an enemy
    int _salary = 0;

    // The wave that is coming out
    const SDTowerWave* _curSDTowerWave = nullptr;
    std::vector<std::string> _spawnCardList;
    int _numOfAI = 0;
    std::vector<Character*> _curWaveAICharacters;  // dead or alive

    int _reportedWave = 0;
    int _awardGold = 0, _awardDiamond = 0;
    std::vector<ProtocolCardData> _cardList;
};

}  // namespace ZQ
