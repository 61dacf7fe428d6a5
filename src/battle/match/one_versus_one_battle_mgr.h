#pragma once
#include "battle/match/battle_mgr.h"

namespace ZQ {

// Two sides, waves by the clock. The battle table divides the waves into segments with their own pace, salary and
// population.
class OneVersusOneBattleMgr : public BattleMgr {
public:
    void Init() override;
    void Update(int frame) override;
    void AddTo(StateHash& hash) const override;

    int goldPerSecond() const { return _goldPerSecond; }

private:
    void UpdateWaveInfo();
    void GenerateNextWave();
    int CalculateMaxGameTime() const;  // ms
    BattleResult CaculateGameResult() const;

    int _segments = 0;
    int _goldPerSecond = 0;
};

}  // namespace ZQ
