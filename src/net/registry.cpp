#include "net/registry.h"

#include <map>

#include "core/base/log.h"

namespace ZQ {

void RegisterMessages();

namespace {
std::map<std::string_view, Route>& Table() {
    static std::map<std::string_view, Route> table;
    return table;
}

const std::map<std::string_view, Route>& Catalogue() {
    static const bool filled = (RegisterMessages(), true);
    (void)filled;
    return Table();
}

bool StartsWithAny(std::string_view text, std::initializer_list<std::string_view> beginnings) {
    for (const std::string_view beginning : beginnings)
        if (text.starts_with(beginning)) return true;
    return false;
}
}  // namespace

PomeloClientType Route::connection() const {
    return StartsWithAny(name, {"gate.gateHandler.getGameConnector", "gameConnector.", "fight.", "match."})
               ? PomeloClientType::FightServer
               : PomeloClientType::SceneServer;
}

void AddRoute(const Route& route) {
    if (!Table().emplace(route.name, route).second) EngineLog("message registered twice: ", route.name);
}

const Route* FindRoute(std::string_view name) {
    const auto found = Catalogue().find(name);
    return found == Catalogue().end() ? nullptr : &found->second;
}

std::string ClassFullName::GetClassFullName(std::string_view route) {
    const Route* found = FindRoute(route);
    if (!found || !found->answer.type) return {};
    std::string name = found->isPush() ? "Protocol.ServerPushInterface+" : "Protocol.ServerResponseInterFace+";
    bool first = true;  // letter of a level
    for (const char letter : route) {
        name += letter == '.' ? '+' : first && letter >= 'a' ? static_cast<char>(letter - 'a' + 'A') : letter;
        first = letter == '.';
    }
    return name;
}

std::vector<const Route*> AllRoutes() {
    std::vector<const Route*> routes;
    for (const auto& [name, route] : Catalogue()) routes.push_back(&route);
    return routes;
}

}  // namespace ZQ
