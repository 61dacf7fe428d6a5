#include "data/static_data_loader.h"

#include <algorithm>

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
    LoadTable(std::string(STATIC_CONFIG));
    classes.clear();
    for (const SDStaticDataConfig& row : SDStaticDataConfig::GetDataList()) classes.push_back(row.Id);
}

void StaticDataLoader::LoadAllJson() {
    LoadStaticDataConfig();
    for (const std::string& name : classes) LoadTable(name);
}

void StaticDataLoader::ReloadJson(const std::vector<std::string>& staticDataNeedReload) {
    for (const std::string& name : classes)
        if (std::ranges::find(staticDataNeedReload, ToLower(name)) != staticDataNeedReload.end()) LoadTable(name);
}

void StaticDataLoader::ReloadAfterUpdate(const std::vector<std::string>& staticDataNeedReload) {
    ReloadJson(staticDataNeedReload);
    // Skill tables lie in a folder of their own, and opponents in the next battle must have the same ones.
    const auto inFolder = [](const std::string& name) { return name.find('/') != name.npos; };
    if (std::ranges::any_of(staticDataNeedReload, inFolder)) LoadAllJson();
}

std::string StaticDataLoader::GetText(std::string_view path) {
    if (auto text = LoadText(path, ".json")) return *std::move(text);
    EngineLog("config file not found: ", path);
    return "";
}

}  // namespace ZQ
