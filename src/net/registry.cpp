/*
 * Holds the table of routes by name and the handlers of pushes by connection and name. The first
 * lookup fills the table through RegisterMessages, which calls AddRoute for each message;
 * FindRoute, AllRoutes and GetClassFullName then read it. OnPush stores a handler, and RunPush
 * calls it when that push arrives.
 */
#include "net/registry.h"

#include <map>

#include "base/log.h"
#include "base/zq_logger.h"

namespace ZQ {

void RegisterMessages();

namespace {
// The keys are views, so the characters of a name must outlive the table. Kept apart from
// Catalogue so that AddRoute can write while the table is being filled.
std::map<std::string_view, Route>& Table() {
    static std::map<std::string_view, Route> table;
    return table;
}

const std::map<std::string_view, Route>& Catalogue() {
    // Runs once, on first use. RegisterMessages must not look up a route itself, since that would
    // enter this initialization again.
    static const bool filled = (RegisterMessages(), true);
    (void)filled;
    return Table();
}

using PushKey = std::pair<PomeloClientType, std::string_view>;

std::map<PushKey, std::function<void(const void*)>>& PushHandlers() {
    static std::map<PushKey, std::function<void(const void*)>> handlers;
    return handlers;
}

bool StartsWithAny(std::string_view text, std::initializer_list<std::string_view> beginnings) {
    for (const std::string_view beginning : beginnings)
        if (text.starts_with(beginning)) return true;
    return false;
}
}  // namespace

// The dots matter: "fight.a.b" goes to FightServer, but "fightLog.a" to SceneServer, as do the
// gate routes other than the one listed.
PomeloClientType Route::connection() const {
    return StartsWithAny(name, {"gate.gateHandler.getGameConnector", "gameConnector.", "fight.", "match."})
               ? PomeloClientType::FightServer
               : PomeloClientType::SceneServer;
}

void AddRoute(const Route& route) {
    // The first registration stays; a second one is only logged.
    if (!Table().emplace(route.name, route).second) EngineLog("message registered twice: ", route.name);
}

const Route* FindRoute(std::string_view name) {
    const auto found = Catalogue().find(name);
    return found == Catalogue().end() ? nullptr : &found->second;
}

// Empty for an unknown route or one without an answer type. Otherwise each level gets a capital
// and dots become plus signs: "gate.gateHandler.getGameConnector" ends as
// "Gate+GateHandler+GetGameConnector".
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
    // In order of name, which PomeloServer relies on for its codes. The pointers lead into the
    // table, whose entries do not move when others are added.
    for (const auto& [name, route] : Catalogue()) routes.push_back(&route);
    return routes;
}

void OnPush(PomeloClientType connection, std::string_view push, std::function<void(const void*)> handler) {
    auto& current = PushHandlers()[{connection, push}];
    if (current) ZQLogger::LogError(LogModule::Pomelo, "Repeat register pomelo action ", push);
    // The newer handler wins, after the error is logged.
    current = std::move(handler);
}

void RunPush(PomeloClientType connection, const Route& push, const void* message) {
    const auto found = PushHandlers().find({connection, push.name});
    // A push that nobody has registered for is dropped silently.
    if (found != PushHandlers().end()) found->second(message);
}

}  // namespace ZQ
