/*
 * Maps class names to tables; the first lookup or read fills the map.
 */
#include "data/table_registry.h"

namespace ZQ {

void AddAllTables();  // tables/register.cpp

namespace {
std::unordered_map<std::string_view, StaticTable*>& Tables() {
    static std::unordered_map<std::string_view, StaticTable*> tables;
    return tables;
}
}  // namespace

// The key is a view into the path given to AddTable, so that text must outlive the map, as a
// string literal does.
void AddToRegistry(StaticTable& table) { Tables()[table.className()] = &table; }

void RegisterTables() {
    static const bool once = (AddAllTables(), true);
    (void)once;
}

StaticTable* FindTable(std::string_view className) {
    RegisterTables();
    const auto found = Tables().find(className);
    return found == Tables().end() ? nullptr : found->second;
}

}  // namespace ZQ
