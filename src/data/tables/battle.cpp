/*
 * Registers the battle tables so that FindTable knows them by name; no rows are read until a table
 * is loaded.
 */
#include "data/tables/battle.h"

#include "data/table_registry.h"

namespace ZQ {

void AddBattleTables() {
    AddTable<SDBattle>("SDBattle");
    AddTable<SDBullet>("SDBullet");
    AddTable<SDBuff>("SDBuff");
    AddTable<SDAttackArmor>("SDAttackArmor");
    AddTable<SDFirstBlood>("SDFirstBlood");
    AddTable<NormalAttackEffect>("NormalAttackEffect");
    AddTable<SDTaunt>("SDTaunt");
}

}  // namespace ZQ
