/*
 * Keeps a side's life and tells the listener of each change made here. Losing life also restarts
 * the damage count.
 */
#include "battle/units/team.h"

#include "battle/frame/fight_common_mgr.h"
#include "battle/match/player_mgr.h"

namespace ZQ {

void Team::InitHP(int hp) {
    _hp = _hpMax = hp;
    UpdateHP();
}

void Team::RemoveHP(int damage) {
    ResetCountDamage();
    _hp -= damage;
    // The listener hears before the battle ends, and may get a negative number: 3 less 5 is -2.
    UpdateHP();
    if (_hp < 1)
        FightCommonMgr::instance->GameOver(this == PlayerMgr::instance->ownTeam() ? BattleResult::Lose
                                                                                  : BattleResult::Win);
}

void Team::UpdateHP() {
    if (onLifeChanged) onLifeChanged(_hp, _hpMax);
}

void Team::ResetCountDamage() {
    _countDamage = 0;
    _countDamageID.clear();
}

}  // namespace ZQ
