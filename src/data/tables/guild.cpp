/*
 * Adds the three guild tables, each under the name of its struct.
 */
#include "data/tables/guild.h"

#include "data/table_registry.h"

namespace ZQ {

void AddGuildTables() {
    AddTable<SDUnion>("SDUnion");
    AddTable<SDUnionIntegral>("SDUnionIntegral");
    AddTable<SDWorldMapCastle>("SDWorldMapCastle");
}

}  // namespace ZQ
