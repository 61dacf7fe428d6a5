/*
 * Adds the table of server addresses, the only one here.
 */
#include "data/tables/net.h"

#include "data/table_registry.h"

namespace ZQ {

void AddNetTables() { AddTable<SDIPConfig>("SDIPConfig"); }

}  // namespace ZQ
