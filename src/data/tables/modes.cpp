/*
 * Adds the tower and training tables under their struct names.
 */
#include "data/tables/modes.h"

#include "data/table_registry.h"

namespace ZQ {

void AddModeTables() {
    AddTable<SDTower>("SDTower");
    AddTable<SDTowerWave>("SDTowerWave");
    AddTable<SDTraining>("SDTraining");
}

}  // namespace ZQ
