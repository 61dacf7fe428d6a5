#pragma once
#include <functional>
#include <memory>

#include "base/notification.h"
#include "battle/frame/simulate_obj.h"
#include "battle/match/battle_result.h"
#include "battle/match/battle_type.h"

namespace ZQ {

class Player;
struct SDBattle;

// The rules of a battle, which differ by its type. The first object of the simulation: waves and salary come before the
// units.
class BattleMgr : public SimulateObj {
public:
    static inline BattleMgr* instance = nullptr;

    // Who makes the rules of a type. A mode adds its own; a type that has none is refused.
    using Maker = std::shared_ptr<BattleMgr> (*)();
    static void SetMaker(BattleType type, Maker maker);
    static Maker FindMaker(BattleType type);  // or none

    BattleMgr();
    ~BattleMgr() override;
    virtual void Init() = 0;  // players and first wave; called once it is registered

    void Update(int frame) override;
    void LateUpdate(int frame) override;
    void RenderFrameUpdate() override;  // of the buildings
    void AddTo(StateHash& hash) const override;
    virtual void OnGameOver(BattleResult) {}
    virtual void BeginLockStep() {}

    void GameOver(BattleResult result);
    bool CheckCanBeAI() const;  // the battle may serve as a computer opponent's script

    int curWave() const { return _curWave; }  // waves sent out
    int maxWave() const { return _maxWave; }
    int spawnHeroWave() const { return _spawnHeroWave; }  // from which heroes may be built
    int curMaxPopulation() const { return _curMaxPopulation; }
    int spawnNextWaveFrame() const { return _spawnNextWaveFrame; }
    int spawnNextWaveIntervalFrame() const { return _spawnNextWaveIntervalFrame; }
    int maxGameFrame() const { return _maxGameFrame; }  // the last one

    Notification<> OnSpawnArmy;  // after each wave

protected:
    void InitPlayer(const Player* except = nullptr);  // gold, crystal and carriers of skills, and the life of all sides

    const SDBattle& _sdBattle;
    int _curWave = 0;
    int _maxWave;
    int _spawnHeroWave;
    int _curMaxPopulation = 0;
    int _specialRoundIndex = 0;  // of the next segment of waves
    int _spawnNextWaveIntervalFrame = 0;
    int _spawnNextWaveFrame = 0;
    int _maxGameFrame = 0;
};

}  // namespace ZQ
