// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/match/one_versus_one_battle_mgr.h"

namespace ZQ {

void OneVersusOneBattleMgr::Init() {}

void OneVersusOneBattleMgr::Update(int frame) {}

void OneVersusOneBattleMgr::AddTo(StateHash& hash) const {}

int OneVersusOneBattleMgr::SegmentCount() const { return {}; }

void OneVersusOneBattleMgr::InitPlayer() {}

void OneVersusOneBattleMgr::UpdateWaveInfo() {}

void OneVersusOneBattleMgr::GenerateNextWave() {}

int OneVersusOneBattleMgr::CalculateMaxGameTime() const { return {}; }

BattleResult OneVersusOneBattleMgr::CaculateGameResult() const { return {}; }

}  // namespace ZQ
