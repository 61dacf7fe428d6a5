/*
 * Adds the talent, award and box tables to the registry under their struct names. A new row type
 * in rewards.h needs its own line here.
 */
#include "data/tables/rewards.h"

#include "data/table_registry.h"

namespace ZQ {

void AddRewardTables() {
    AddTable<SDTalentTree>("SDTalentTree");
    AddTable<SDTalentCards>("SDTalentCards");
    AddTable<SDSkillTalent>("SDSkillTalent");
    AddTable<SDSkillTalentTest>("SDSkillTalentTest");
    AddTable<SDTalentCost>("SDTalentCost");
    AddTable<SDTalentProperty>("SDTalentProperty");
    AddTable<SDAward>("SDAward");
    AddTable<SDAwardDescription>("SDAwardDescription");
    AddTable<SDBox>("SDBox");
}

}  // namespace ZQ
