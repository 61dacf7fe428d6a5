/*
 * Declares the game's side of the interface through which the network code reaches windows, states
 * and login. It also owns the local server, if this game runs one.
 */
#pragma once
#include <memory>

#include "game/account/country_and_language.h"
#include "net/net_host.h"

namespace ZQ {

// Only named here, so users of this header don't depend on the server's code.
class LocalServer;

// What the connections ask for, done by the windows, states and controllers of the game.
class GameNetHost final : public NetHost {
public:
    GameNetHost();
    // Defined in the source file, where LocalServer is complete; the unique pointer can't delete
    // it otherwise.
    ~GameNetHost() override;

    Player player() const override;
    Client client() const override;
    void SetCountry(const std::string& country) override;

    void OpenWaitMsg() override;
    void CloseWaitMsg() override;
    void ShowNote(const std::string& textId) override;
    // Counts real seconds.
    void RunAfter(float seconds, std::function<void()> action) override;
    void ShowHttpError(const std::string& route, const std::string& json,
                       std::function<void(const std::string& reply)> callback) override;

    // Returns an empty string when all is well, otherwise JSON with a title and a content to show.
    // May be called again after a failure.
    std::string StartServer() override;
    void Disconnect(PomeloClientType type, const std::string& reason) override;

    void ReloadChannelLogin() override;
    void BeginLogin() override;
    bool isLoginUIShow() const override;
    bool isProgressFull() const override;
    void ShowAppUpdate(const std::string& address) override;
    void ShowResourceUpdate() override;
    void ShowServerNotRun(const std::string& message) override;
    void ShowLoginFailed() override;
    void ShowNetworkError() override;
    void RestoreGame() override;

private:
    CountryAndLanguage _country;
    std::unique_ptr<LocalServer> _server;  // none: somebody else's serves this game
};

}  // namespace ZQ
