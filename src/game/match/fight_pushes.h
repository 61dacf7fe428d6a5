#pragma once
#include <vector>

namespace ZQ {

inline namespace Common {
struct Command;
}
namespace Protocol {
struct Command;
}

// Says who handles what the fight server pushes.
void RegisterFightPushes();

// The commands of a message, as the battle takes them.
std::vector<Command> CommandsOf(const std::vector<Protocol::Command>& received);

}  // namespace ZQ
