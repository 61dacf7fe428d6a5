#include "server/simulated.h"

#include "server/friend.h"
#include "server/guild.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

constexpr int thinkingTime = 2000;  // ms

}  // namespace

bool IsSimulated(const Account& account) {
    return account.info.numberID == firstSimulated || account.info.numberID == secondSimulated;
}

void AddSimulatedPlayers(World& world) {
    if (world.FindAccount(firstSimulated)) return;
    const auto add = [&](int number, const char* name, int portrait, int integral) -> Account& {
        Account& account = world.NewAccount(number);
        account.info.nickname = name;
        account.info.portrait = portrait;
        account.info.integral = integral;
        return account;
    };
    Account& first = add(firstSimulated, "Colombina", 3, 240);
    Account& second = add(secondSimulated, "Scapino", 5, 120);
    FoundStarterGuild(first, second);
}

void MeetSimulatedPlayers(Account& account) {
    Befriend(account, *account.world.FindAccount(firstSimulated));
    InviteFriend(*account.world.FindAccount(secondSimulated), account);
}

void Afterwards(Account& simulated, Account& other, void (*action)(Account& simulated, Account& other)) {
    if (!IsSimulated(simulated)) return;
    World& world = simulated.world;
    world.RunAfter(thinkingTime, [&world, one = simulated.info.numberID, two = other.info.numberID, action] {
        action(*world.FindAccount(one), *world.FindAccount(two));
    });
}

std::string SmallTalk(World& world) {
    static constexpr const char* lines[] = {"Break a leg!", "Another round? Invite me!", "The curtain is up.",
                                            "I like your deck.", "See you on the stage."};
    return lines[world.Random(std::size(lines))];
}

}  // namespace ZQ::Server
