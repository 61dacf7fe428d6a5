/*
 * Runs a timed battle between two sides. Init reads the segments of the battle table and fixes the
 * last frame; after that Update ends the battle, sends waves and pays the salary, each when its
 * frame comes. UpdateWaveInfo must run after every change of _curWave, because it both enters a
 * new segment and sets the frame of the next wave.
 */
#include "battle/match/one_versus_one_battle_mgr.h"

#include <algorithm>

#include "base/log.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/state_hash.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "data/tables/battle.h"

namespace ZQ {

void OneVersusOneBattleMgr::Init() {
    const auto lengths = {_sdBattle.Round.size(), _sdBattle.SpawnTime.size(), _sdBattle.GoldPerSecond.size(),
                          _sdBattle.MaxPopulation.size()};
    // Only segments present in all four lists are used, so lengths 3, 3, 2 and 3 give two segments
    // and no index runs past a list.
    _segments = static_cast<int>(std::ranges::min(lengths));
    if (std::ranges::max(lengths) != std::ranges::min(lengths))
        EngineLog("Battle ", _sdBattle.Id, " describes its waves in lists of unequal length: ", _segments, " count");
    UpdateWaveInfo();
    _maxGameFrame = LockStepHelper::ConvertTimeToFrame(CalculateMaxGameTime()) - 1;
    InitPlayer();
}

void OneVersusOneBattleMgr::Update(int frame) {
    // The end is tested first, so a battle that ends on this frame gets no further wave, salary or
    // base update.
    if (frame == _maxGameFrame || (_curWave == _maxWave && !CharacterMgr::instance->IsAnyCharacterInScene()))
        return GameOver(CaculateGameResult());
    if (frame == _spawnNextWaveFrame) GenerateNextWave();
    if (frame % LockStepHelper::frameEachSecond() == 0)
        for (Player* player : PlayerMgr::instance->playerList()) player->AddGold(_goldPerSecond, true);
    BattleMgr::Update(frame);
}

void OneVersusOneBattleMgr::AddTo(StateHash& hash) const {
    BattleMgr::AddTo(hash);
    hash.Add(_goldPerSecond);
}

void OneVersusOneBattleMgr::UpdateWaveInfo() {
    // Segments are entered in order, each when _curWave equals its Round. Until the next match the
    // old pace, salary and population limit stay in force.
    if (_specialRoundIndex < _segments && _sdBattle.Round[_specialRoundIndex] == _curWave) {
        const int segment = _specialRoundIndex++;
        _goldPerSecond = _sdBattle.GoldPerSecond[segment];
        _curMaxPopulation = _sdBattle.MaxPopulation[segment];
        _spawnNextWaveIntervalFrame = LockStepHelper::ConvertTimeToFrame(_sdBattle.SpawnTime[segment]);
    }
    _spawnNextWaveFrame = _spawnNextWaveIntervalFrame + LockStepHelper::curFrame();
}

void OneVersusOneBattleMgr::GenerateNextWave() {
    if (_curWave >= _maxWave) return;
    for (Building* building : BuildingMgr::instance->buildingList()) building->CreateCharacter();
    OnSpawnArmy();
    ++_curWave;
    UpdateWaveInfo();
}

int OneVersusOneBattleMgr::CalculateMaxGameTime() const {
    int time = _sdBattle.LastRoundWaitTime;
    int end = _maxWave;
    // Goes backwards, so that each segment ends where the one after it begins. With 10 waves,
    // Round {0, 4}, SpawnTime {30000, 20000} and a last wait of 15000, the sum is 15000 + 20000 *
    // 6 + 30000 * 4 = 255000.
    for (int segment = _segments - 1; segment >= 0; --segment) {
        time += _sdBattle.SpawnTime[segment] * (end - _sdBattle.Round[segment]);
        end = _sdBattle.Round[segment];
    }
    return time;
}

BattleResult OneVersusOneBattleMgr::CaculateGameResult() const {
    // A missing competitor team counts as having no life left.
    const Team* other = PlayerMgr::instance->competitorTeam();
    const int own = PlayerMgr::instance->ownTeam()->hp(), others = other ? other->hp() : 0;
    return own < others ? BattleResult::Lose : own == others ? BattleResult::Draw : BattleResult::Win;
}

}  // namespace ZQ
