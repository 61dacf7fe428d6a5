// The whole game with a server that it brings along.

#include "base/event_mgr.h"
#include "base/text.h"
#include "engine/host.h"
#include "game/account/accout.h"
#include "game/account/country_and_language.h"
#include "game/account/login/login_model.h"
#include "game/account/login_controller.h"
#include "net/custom_pomelo_client.h"
#include "net/messages/user.h"
#include "net/net_host.h"
#include "net/pomelo_server.h"
#include "net/scene_pomelo_client_helper.h"
#include "patience.h"
#include "running_game.h"
#include "server/local_server.h"
#include "server/world.h"

namespace ZQ {
namespace {

// The running game is ended and started again with a server address of its own, so that real
// connections lead to a server in the same process. Tests change or read that server's world
// through LocalServer::Do and let frames pass until the game has noticed. The game reports a
// finished login or return by the Reconnect event, which the fixture counts. Several tests end and
// restart the game to see what survives in the server's file.
class Network : public RunningGame, public Listener {
protected:
    Network() {
        CustomPomeloClient::connectTimeout = 60'000;
        EndGame();
        // The temporary server takes whatever port the system gives it and is gone at the end of
        // this statement, which frees the port for the real one. The setting has to stand before
        // the game starts.
        SetSetting("server", Str("127.0.0.1:", PomeloServer(0, 0).port()));  // a port that is free
        StartGame();
        Frames(2);
        Enter(GameStateType::Disconnected);
        LoginController::instance->Init();
        // With a recorded guest login, reconnecting has a way in without anybody choosing one in a
        // window.
        LoginController::instance->loginModel()->RecordFor(LoginWay::Guest);
        EventMgr::instance->RegisterAction(EventName::Reconnect, this, &Network::OnReconnect);
    }
    void OnReconnect() { ++returns; }

    static bool Until(const std::function<bool()>& holds) {
        return WaitPatiently([] { Frames(1); }, holds);
    }

    // The first login counts as well: it is 1 after the first connection and 2 after one loss and
    // return.
    int returns = 0;
};

TEST_F(Network, ALostPlayerComesBack) {
    ASSERT_TRUE(LocalServer::instance);
    EXPECT_FALSE(LocalServer::StartWhereMissing()) << "a second game plays on the same one";
    ScenePomeloClientHelper::instance->ReconnectSceneServer();
    ASSERT_TRUE(Until([&] { return returns == 1; }));
    // Taken before the kick, so the span includes the whole wait of at least two seconds before
    // the game is back.
    const double lostAt = engine::Time().realNow;
    LocalServer::instance->Do([](Server::World& world) {
        for (const auto& [number, account] : world.accounts()) Kick(account.scene, DisconnectError::ServerBusy);
    });
    ASSERT_TRUE(Until([&] { return returns == 2; }));
    EXPECT_GE(engine::Time().realNow - lostAt, 2);
}

TEST_F(Network, AServerThatDoesNotRunSaysWhy) {
    LocalServer::instance->Do([](Server::World& world) {
        world.overrides["sceneConnector.quickLoginHandler.checkWhiteList"] = {
            Server::Override::Kind::Refuse, 7, R"({"content":"Back at noon","title":"Closed"})"};
    });
    ScenePomeloClientHelper::instance->ReconnectSceneServer();
    // Looked up anew on every call, because the window does not exist until the answer has come.
    const auto window = [] { return UIRootManager::instance()->node()->Child("ServerNotRun"); };
    ASSERT_TRUE(Until([&] { return window() != nullptr; }));
    std::vector<std::string> texts;
    for (const engine::Label* label : window()->AllBelow<engine::Label>()) texts.push_back(label->text());
    // The window may hold other labels, such as those of its buttons, so only these two are asked
    // for.
    EXPECT_THAT(texts, testing::IsSupersetOf({"Back at noon", "Closed"}));
}

TEST_F(Network, AGameWhoseServerIsGoneStartsItFromTheSameFile) {
    EndGame();
    // This server stands for that of another game and holds the port when this game starts.
    auto firstGames = std::make_unique<LocalServer>(LocalServer::ConfiguredPort());
    firstGames->Do([](Server::World& world) { world.NewAccount(77).info.gold = 123; });
    StartGame();
    Frames(2);
    // Ending it leaves the account in the file; the server started next must read 123 gold from
    // there.
    firstGames = nullptr;
    EXPECT_EQ(NetHost::instance->StartServer(), "");
    ASSERT_TRUE(LocalServer::instance);
    LocalServer::instance->Do([](Server::World& world) { EXPECT_EQ(world.FindAccount(77)->info.gold, 123); });
}

TEST_F(Network, WhatIsSentLastIsBookedBeforeTheServerEndsWithTheGame) {
    ScenePomeloClientHelper::instance->ReconnectSceneServer();
    ASSERT_TRUE(Until([&] { return returns == 1; }));
    // Read while the game still runs, as the account is needed by number after its end.
    const int player = Accout::numberID();
    // No frame passes between sending and ending, so the message has to be carried out during the
    // shutdown itself.
    PomeloMsgSender::SendChangePortrait(7, [](const auto&) {});
    EndGame();
    {
        // The inner block ends this server, and so frees the port, before the game starts again.
        LocalServer next(LocalServer::ConfiguredPort());
        next.Do([=](Server::World& world) { EXPECT_EQ(world.FindAccount(player)->info.portrait, 7); });
    }
    StartGame();
}

TEST_F(Network, ThePlayerIsToldWhereADamagedFileLies) {
    EndGame();
    // The file is overwritten while no server runs, so that none can write its own data over the
    // damage.
    WriteWholeFile(Server::Store::Path(), std::string(5000, 'x'));
    StartGame();
    Frames(2);
    ScenePomeloClientHelper::instance->ReconnectSceneServer();
    const engine::Node* window = UIRootManager::instance()->node()->Child("ServerNotRun");
    ASSERT_TRUE(window);
    std::string texts;
    for (const engine::Label* label : window->AllBelow<engine::Label>()) texts += label->text();
    EXPECT_THAT(texts, testing::HasSubstr(Server::Store::Path()));
}

TEST_F(Network, APlayerLostOnTheWayToABattleGoesOnFromThere) {
    Enter(GameStateType::Reconneting);
    // Restoring the game must not replace the request to reconnect by one for another state.
    NetHost::instance->RestoreGame();
    EXPECT_EQ(states().nextStateType(), GameStateType::Reconneting);
}

TEST_F(Network, TheCountryIsWhatTheGatesWereKeptForOrWhatTheDeviceSays) {
    NetHost::instance->SetCountry("Mars");
    EXPECT_EQ(NetHost::instance->client().country, "Default");
    // Codes are compared with their case: "CN" gives Mainland, while "cn" and an empty answer both
    // fall to Taiwan.
    for (const auto& [code, country] :
         std::map<std::string, std::string>{{"CN", "Mainland"}, {"cn", "Taiwan"}, {"", "Taiwan"}}) {
        engine::Host::Current().answer = [&](const engine::HostCall&) { return code; };
        // The country is settled when the object is made, so each code needs a new one.
        CountryAndLanguage anew;
        EXPECT_EQ(EnumName(anew.userCountry()), country) << code;
    }
    // The last answer refers to a loop variable that is gone by now, so it must not be called
    // again.
    engine::Host::Current().answer = nullptr;
}

}  // namespace
}  // namespace ZQ
