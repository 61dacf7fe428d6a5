// Whatever a window shows and offers, it shows and offers the same right after a restart: each action, with what can
// come between, and then a look at all places in the game that plays on and in one that starts anew on a copy of the
// server. docs/journeys.md tells how to play all of the table.

#include "account/actions.h"
#include "base/text.h"
#include "hand/restart_judge.h"
#include "hand/stage.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "server/daily.h"

namespace ZQ {
namespace {

// ---- What comes between

void WinLadderBattle() {
    GoHome();
    StartLadderBattle();
    EndBattle(BattleResult::Win);
}

template <long long (*end)(const Server::World&)>
void Pass() {
    GoHome();
    OnServer([](Server::World& world) { MoveDate(end(world) - world.now() + minute); });
    Wait(1);
}

struct Condition {
    const char* name;
    bool losesReply;
    void (*befall)();
};

const Condition conditions[] = {{"plain", false, [] {}},
                                {"reply lost", true, [] { Cut(); }},
                                {"then a battle", false, WinLadderBattle},
                                {"then midnight", false, Pass<Server::NextDay>},
                                {"then the week's end", false, Pass<Server::NextWeek>}};

// ---- The table

struct Case {
    const Action* action;
    const Condition* condition;

    std::string name() const { return Str(action->name, ", ", condition->name); }
    friend void PrintTo(const Case& one, std::ostream* out) { *out << one.name(); }
};

// Those that the setting asks for, else a sample.
std::vector<Case> Cases() {
    std::vector<Case> all;
    for (const auto* actions : {&PurseActions(), &OtherActions()})
        for (const Action& action : *actions)
            for (const Condition& condition : conditions) all.push_back({&action, &condition});
    const std::string part = Hand::Stage::arguments["restarts"];
    constexpr std::size_t sample = 12;
    std::vector<Case> chosen;
    for (std::size_t i = 0; i < all.size(); ++i)
        if (part.empty() ? i % (all.size() / sample) == 0
                         : part == "all" || all[i].name().find(part) != std::string::npos)
            chosen.push_back(all[i]);
    return chosen;
}

class Restarted : public Journey, public testing::WithParamInterface<Case> {
protected:
    ~Restarted() override { OthersLeave(); }
};

TEST_P(Restarted, ShowsAndOffersTheSame) {
    SkipBalance("it may have lost a reply");
    Set("giftCode", "BRAVO");
    const auto& [action, condition] = GetParam();
    LogIn(MakeReadyForAll);
    action->prepare();
    if (condition->losesReply) LoseReplyOf(*action, 1);
    action->act();
    Wait(0.5f);
    condition->befall();
    GoHome();
    OthersLeave();
    Wait(8);
    GoHome();
    for (const Difference& difference : CompareWithRestart())
        ADD_FAILURE() << "DIFFERS " << GetParam().name() << ": " << difference;
}

INSTANTIATE_TEST_SUITE_P(Game, Restarted, testing::ValuesIn(Cases()), [](const auto& test) {
    std::string name = test.param.name();
    std::erase_if(name, [](char letter) { return !std::isalnum(static_cast<unsigned char>(letter)); });
    return name;
});

}  // namespace
}  // namespace ZQ
