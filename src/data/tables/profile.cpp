/*
 * Adds the portrait table, the only one of its group.
 */
#include "data/tables/profile.h"

#include "data/table_registry.h"

namespace ZQ {

void AddProfileTables() { AddTable<SDPortrait>("SDPortrait"); }

}  // namespace ZQ
