/*
 * Adds the six card record types to the table registry, each under the name of its struct;
 * AddAllTables calls it.
 */
#include "data/tables/cards.h"

#include "data/table_registry.h"

namespace ZQ {

void AddCardTables() {
    AddTable<SDCard>("SDCard");
    AddTable<SDHeroCard>("SDHeroCard");
    AddTable<SDSkillCard>("SDSkillCard");
    AddTable<SDGradeCard>("SDGradeCard");
    AddTable<SDCardDeblocking>("SDCardDeblocking");
    AddTable<SDVipExpCard>("SDVipExpCard");
}

}  // namespace ZQ
