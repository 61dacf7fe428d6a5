// Whatever a window shows and offers, it shows and offers the same right after a restart: each action, with what can
// come between, and then a look at all places in the game that plays on and in one that starts anew on a copy of the
// server. docs/journeys.md tells how to play all of the table.

#include <algorithm>
#include <cstdio>

#include "account/actions.h"
#include "base/text.h"
#include "hand/look.h"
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

// ---- Both games

std::vector<Place> AllPlaces() {
    std::vector<Place> places = Places();
    places.insert(places.begin(), {"MainUIPanel", {}});
    return places;
}

// The marks of new cards and chapters, and the dots for news of the guild and a new grade pack, which no server knows.
void ReadWhatOnlyTheClientKnows() {
    for (const char* page : {"CardPanel/skillBtn", "CardPanel/heroBtn"})
        for (bool hasNewCard = true; hasNewCard; GoHome()) {
            Tap("CardButton");
            Tap(page);
            if ((hasNewCard = Find("CardPanel/newTips"))) Tap("CardPanel/newTips");
        }
    for (const char* button : {"UnionButton", "ShopButton", "Training"}) {
        Tap(button);
        Wait(1);
        GoHome();
    }
}

Views LookAfterRestart(long long date, const std::vector<Place>& places, unsigned seed, long long later) {
    ReturnToKeptWorld(seed, later);
    Restart();
    ReadWhatOnlyTheClientKnows();
    return LookAround(date + later, places);
}

// What two restarts do not show alike is a clock or a random offer.
void LeaveOutWhatVaries(std::vector<Difference>& differences, const Views& restarted, long long date) {
    constexpr long long shifts[] = {1700, -1700};
    unsigned seed = 1;
    for (const long long shift : shifts) {
        std::vector<Place> places = AllPlaces();
        std::erase_if(places, [&](const Place& place) {
            return std::ranges::find(differences, place.name, &Difference::place) == differences.end();
        });
        if (places.empty()) return;
        const std::vector<Difference> varying = Compare(restarted, LookAfterRestart(date, places, ++seed, shift));
        std::erase_if(differences, [&](const Difference& one) {
            return std::ranges::any_of(
                varying, [&](const Difference& other) { return one.place == other.place && one.path == other.path; });
        });
    }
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
    ReadWhatOnlyTheClientKnows();

    KeepWorld();
    const long long date = Now() + minute;
    const Views playedOn = LookAround(date, AllPlaces());
    const Views restarted = LookAfterRestart(date, AllPlaces(), 1, 0);
    std::vector<Difference> differences = Compare(playedOn, restarted);
    LeaveOutWhatVaries(differences, restarted, date);
    Join(differences);
    for (const Difference& difference : differences)
        ADD_FAILURE() << "DIFFERS " << GetParam().name() << ": " << difference;
}

INSTANTIATE_TEST_SUITE_P(Game, Restarted, testing::ValuesIn(Cases()), [](const auto& test) {
    std::string name = test.param.name();
    std::erase_if(name, [](char letter) { return !std::isalnum(static_cast<unsigned char>(letter)); });
    return name;
});

}  // namespace
}  // namespace ZQ
