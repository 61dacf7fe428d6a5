#pragma once
// The real game against the real local server, touched as a player touches it. docs/journeys.md tells how.
//
//     using Settings = Journey;
//     TEST_F(Settings, AnotherLineNeedsANewLogin) {
//         LogIn();
//         Tap("SettingButton");
//         Tap("SettingPanel/networkLine2");
//         EXPECT_TRUE(Sees("confirm"));
//     }

#include <gtest/gtest.h>

#include <memory>

#include "hand/hand.h"

namespace ZQ {

using namespace Hand;

class PlayersGround;
namespace Server {
class World;
struct Account;
}  // namespace Server

// A new server and a new player's folder for each test. New accounts have the guide behind them, unless the journey
// says Set("guideDone", "0") first.
class Journey : public testing::Test {
protected:
    Journey();
    ~Journey() override;
    void TearDown() override;  // the client's gold, diamonds and cards must equal the server's

private:
    struct Parts;
    std::unique_ptr<Parts> _parts;
};

// What a journey does to the server. Actions run on the server's thread.
namespace Hand {

void OnServer(const std::function<void(Server::World&)>& action);
void OnAccount(const std::function<void(Server::Account&)>& action, int numberID = 0);  // 0: this game's player
void PrepareNewcomers(std::function<void(Server::Account&)> prepare);  // before their first login is answered
void LogIn(std::function<void(Server::Account&)> prepare);             // only this one, and on as LogIn()

constexpr long long minute = 60'000, hour = 60 * minute, day = 24 * hour;
void MoveDate(long long milliseconds);  // of server and devices; no frame passes
long long Now();                        // ms since 1970. A journey begins on Wednesday, 15 November 2023, noon UTC+8

// The server's file, the player's folder and the date are kept as they are now, and all goes on. The way back ends the
// game, and begins with a new server. Other players must have gone by then.
void KeepWorld();
void ReturnToKeptWorld(unsigned seed = 1, long long later = 0);  // in both, random numbers begin anew; in ms

void Cut(int numberID = 0);        // the scene connection
void CutBattle(int numberID = 0);  // that to the battle
void Offline(bool isOffline);      // while it holds, nobody gets a new connection or login

constexpr int always = 0;  // in place of a number of times
void Refuse(std::string_view route, const std::string& text, int code, int times);
void Answer(std::string_view route, const std::string& json, int times);
void Ignore(std::string_view route, int times);
void LoseReply(std::string_view route, int times);
void CutAt(std::string_view route, int times);
void Delay(std::string_view route, int milliseconds, int times);
void Allow(std::string_view route);

template <class Request>
void Refuse(const std::string& text = "IDS_Network_Login_Failed", int code = 0, int times = 1) {
    Refuse(Request::InterfaceName, text, code, times);
}
template <class Request>
void Answer(const std::string& json, int times = 1) {  // this reply in place of the server's own
    Answer(Request::InterfaceName, json, times);
}
template <class Request>
void Ignore(int times = 1) {  // nothing is booked, and the connection stands
    Ignore(Request::InterfaceName, times);
}
template <class Request>
void LoseReply(int times = 1) {  // it is booked, and the connection stands
    LoseReply(Request::InterfaceName, times);
}
template <class Request>
void CutAt(int times = 1) {  // nothing is booked, and the connection ends
    CutAt(Request::InterfaceName, times);
}
template <class Request>
void Delay(int milliseconds, int times = 1) {
    Delay(Request::InterfaceName, milliseconds, times);
}
template <class Request>
void Allow() {
    Allow(Request::InterfaceName);
}

// For a second player without a game (server/outside_player.h): Player bob(Outsiders(), "bob"). It lives on the
// game's threads: make it after the start, and let it go before the game quits.
PlayersGround& Outsiders();

testing::AssertionResult BalancesAgree();  // gold, diamonds and cards of client and server, once nothing flies
// The journey ends elsewhere than on the main screen, has lost a reply, or meets a difference that is accepted.
void SkipBalance(std::string_view because);

}  // namespace Hand
}  // namespace ZQ
