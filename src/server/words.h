#pragma once
#include <string>
#include <string_view>

namespace ZQ::Server {

// The text of that id in the language that the server was started with. For what games show as it comes: what
// simulated players say, and the titles of activities.
std::string Words(std::string_view textId);

}  // namespace ZQ::Server
