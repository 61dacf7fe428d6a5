/*
 * Keeps one table from class name to maker function, which RegisterService fills and MakeService
 * reads.
 */
#include "game/app/services.h"

#include <map>
#include <string>

namespace ZQ {
namespace {

std::map<std::string, std::function<Service()>, std::less<>>& Makers() {
    // Built on first use; std::less<> lets find take a string_view without making a string.
    static std::map<std::string, std::function<Service()>, std::less<>> makers;
    return makers;
}

}  // namespace

void RegisterService(std::string_view className, std::function<Service()> make) {
    // Registering a name again replaces its earlier maker.
    Makers()[std::string(className)] = std::move(make);
}

Service MakeService(std::string_view className) {
    const auto found = Makers().find(className);
    return found == Makers().end() ? nullptr : found->second();
}

}  // namespace ZQ
