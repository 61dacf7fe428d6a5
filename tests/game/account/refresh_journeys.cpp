// Data that come anew leave the player at what he is: each place is opened once for every thing that can be touched
// there, its lists are scrolled, and then the connection ends and comes back. The page, whatever is chosen or typed and
// the place in each list must be the same.

#include <ranges>

#include "account/actions.h"
#include "engine/input.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "hand/eye.h"
#include "hand/look.h"
#include "hand/stage.h"
#include "journey.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/holdings.h"
#include "server/world.h"

namespace ZQ {
namespace {

void FillTheLists(Server::Account& account) {
    MakeReadyForAll(account);
    for (int card = 2; card < 40; ++card) Server::HoldingsOf(account).cards[card] = {card, 0, 1, {}};
    Server::FoundGuild(account, {.unionNickname = "Company", .portrait = 1, .joinType = 1});
    for (int i = 0; i < 12; ++i) {
        Server::Account& other = account.world.NewAccount();
        Server::Befriend(account, other);
        Server::JoinGuildOf(account, other, ConsortiaPosition::Normal);
        Server::PutUpBeg(other, 1, 10);
    }
}

void Rest(int seconds) {
    for (int frames = seconds * 10; frames > 0; --frames) Frame(0.1f);
}

// Minutes that are left or have passed begin with a login or a touch. None of them changes now.
void AwaitSteadyClocks() { MoveDate((minute + 40'000 - Now() % minute) % minute); }

bool IsInMainState() { return GameStateController::instance->curStateType() == GameStateType::MainUI; }

// These lead out of the main screen, or to an invitation that ends with the connection. A guild's board that is left
// near its end follows it.
bool IsLeftOut(const Touchable& one) {
    constexpr std::string_view names[] = {"logoutBtn", "networkLine1", "networkLine2", "startBattle",
                                          "matchBtn",  "trainBtn",     "confirmBtn",   "scrollviewBar"};
    return std::ranges::find(names, one.node->name()) != std::end(names);
}

// Those of the topmost window, the last of each kind: the first may be chosen already.
std::vector<Touchable> ThingsToTouch() {
    std::vector<Touchable> things;
    std::set<std::string> kinds;
    const std::vector<Touchable> all = Touchables();
    for (const Touchable& one : std::views::reverse(all))
        if (one.node->IsBelow(TopWindow()) && !one.isWayOut && !IsLeftOut(one) && kinds.insert(PathOf(one.node)).second)
            things.push_back(one);
    return things;
}

void Touch(const Touchable& thing) {
    TapAt(thing.point);
    if (engine::InputField::current()) engine::Input::Type("abc");
    for (const Touchable& one : Touchables()) {
        engine::Input::Move(one.point);
        engine::Input::Wheel(-1);
        Frame();
    }
}

std::vector<Difference> WhatAReconnectMoves() {
    AwaitSteadyClocks();
    Rest(8);  // wheels stop, and coins land
    if (!IsInMainState()) return {};
    const auto look = [] { return Views{{TopWindow()->name(), ViewOf(TopWindow(), true)}}; };
    const Views former = look();
    Rest(1);
    const Views before = look();
    const int statement = Accout::statementNumber();
    Cut();
    EXPECT_TRUE(Until([=] { return Accout::statementNumber() != statement; }));
    Rest(1);
    std::vector<Difference> moved = Compare(before, look());
    const std::vector<Difference> clocks = Compare(former, before);
    std::erase_if(moved, [&](const Difference& one) {
        return one.path.ends_with("lastRefreshPort") ||  // when the ranking was asked for
               std::ranges::find(clocks, one.path, &Difference::path) != clocks.end();
    });
    Join(moved);
    return moved;
}

class Refreshed : public Journey, public testing::WithParamInterface<Place> {};

TEST_P(Refreshed, LeavesThePlayerWhereHeIs) {
    SkipBalance("it touches whatever there is");
    LogIn(FillTheLists);
    View obstacle;
    for (std::size_t i = 0; Open(GetParam(), obstacle); ++i) {
        const std::vector<Touchable> things = ThingsToTouch();
        if (i >= things.size()) break;
        const std::string name = PathOf(things[i].node);
        Touch(things[i]);
        for (const Difference& difference : WhatAReconnectMoves())
            ADD_FAILURE() << "MOVED after a touch of " << name << ": " << difference;
        GoHome();
    }
    GoHome();
}

// Those that the setting asks for, else the places with most to choose.
std::vector<Place> ChosenPlaces() {
    constexpr std::string_view sample[] = {"CardInfoUI", "BuyPropPanel", "BattleArrayPanel",
                                           "ShopPanel",  "FriendPanel",  "UnionSettingPanel"};
    const std::string part = Stage::arguments["refreshes"];
    std::vector<Place> places = Places();
    std::erase_if(places, [&](const Place& place) {
        return part.empty() ? std::ranges::find(sample, place.name) == std::end(sample)
                            : part != "all" && place.name.find(part) == std::string::npos;
    });
    return places;
}

INSTANTIATE_TEST_SUITE_P(Game, Refreshed, testing::ValuesIn(ChosenPlaces()),
                         [](const auto& test) { return test.param.name; });

}  // namespace
}  // namespace ZQ
