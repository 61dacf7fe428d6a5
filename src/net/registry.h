#pragma once
// All routes and pushes of the catalogue by name, with everything that the connections, the cipher and the server ask
// of them. Filled on first use and never changed, so that any thread may look a route up.

#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>

#include "base/reflect.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {

struct RecordType {
    TypeFunction type = nullptr;  // none: there is no such record
    std::shared_ptr<void> (*make)() = nullptr;
};

struct Route {
    std::string_view name;
    unsigned flags = 0;                   // Protocol::Flags
    std::span<const char* const> sealed;  // enciphered members of the request or push: "member" or "list.member"
    RecordType request;
    RecordType answer;  // the reply's record; of a push, the push itself

    bool isPush() const { return name.find('.') == name.npos; }
    PomeloClientType connection() const;  // of a request: the client that it travels on
};

const Route* FindRoute(std::string_view name);  // none: no such route or push
std::vector<const Route*> AllRoutes();          // by name

// The names by which peers and logs know the records of replies and pushes: every nesting level with a capital.
struct ClassFullName {
    static std::string GetClassFullName(std::string_view route);  // empty: no reply or push of that name
};

void AddRoute(const Route& route);

template <class T>
RecordType RecordTypeOf() {
    return {&TypeOf<T>, []() -> std::shared_ptr<void> { return std::make_shared<T>(); }};
}

template <class Record>
Route RouteOf() {
    Route route{.name = Record::InterfaceName};
    if constexpr (requires { Record::flags; }) route.flags = Record::flags;
    if constexpr (requires { Record::sealed; }) route.sealed = Record::sealed;
    if constexpr (requires { typename Record::Reply; }) {
        route.request = RecordTypeOf<Record>();
        if constexpr (!std::is_void_v<typename Record::Reply>) route.answer = RecordTypeOf<typename Record::Reply>();
    } else {
        route.answer = RecordTypeOf<Record>();
    }
    return route;
}

// Enters requests (with their replies), pushes, and replies whose request does not exist.
template <class... Records>
void Register() {
    (AddRoute(RouteOf<Records>()), ...);
}

// Who gets a push that arrives on that connection, on the main thread. One handler each; without one, the push is
// dropped.
void OnPush(PomeloClientType connection, std::string_view push, std::function<void(const void* push)> handler);

template <class Push>
void OnPush(PomeloClientType connection, std::function<void(const Push&)> handler) {
    OnPush(connection, Push::InterfaceName,
           [handler = std::move(handler)](const void* push) { handler(*static_cast<const Push*>(push)); });
}

void RunPush(PomeloClientType connection, const Route& push, const void* message);  // what the connection calls

}  // namespace ZQ
