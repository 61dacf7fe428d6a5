/*
 * Registers the activity tables; no path has a folder part, so each is also the class name.
 */
#include "data/tables/activities.h"

#include "data/table_registry.h"

namespace ZQ {

void AddActivityTables() {
    AddTable<SDMission>("SDMission");
    AddTable<SDAchievement>("SDAchievement");
    AddTable<SDAchievementType>("SDAchievementType");
    AddTable<SDSignIn>("SDSignIn");
    AddTable<SDVipExp>("SDVipExp");
}

}  // namespace ZQ
