/*
 * Loads the configuration table first, copies its Ids into `classes`, then loads each named table
 * in that order. Each table comes back to GetText here for its file's content.
 */
#include "data/static_data_loader.h"

#include "base/files.h"
#include "base/log.h"
#include "data/table_registry.h"
#include "data/tables/general.h"

namespace ZQ {
namespace {

void LoadTable(const std::string& className) {
    if (StaticTable* table = FindTable(className)) return table->LoadData();
    EngineLog("Can not find static data class ", className);
}

}  // namespace

std::vector<std::string> StaticDataLoader::classes;

void StaticDataLoader::LoadStaticDataConfig() {
    // When the file is missing the table keeps its rows, and `classes` is rebuilt from those.
    LoadTable(std::string(STATIC_CONFIG));
    classes.clear();
    for (const SDStaticDataConfig& row : SDStaticDataConfig::GetDataList()) classes.push_back(row.Id);
}

void StaticDataLoader::LoadAllJson() {
    LoadStaticDataConfig();
    for (const std::string& name : classes) LoadTable(name);
}

std::string StaticDataLoader::GetText(std::string_view path) {
    if (auto text = LoadText(path, ".json")) return *std::move(text);
    EngineLog("config file not found: ", path);
    return "";
}

}  // namespace ZQ
