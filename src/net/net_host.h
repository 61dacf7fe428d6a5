#pragma once
#include <functional>
#include <string>

#include "net/pomelo_statue_mgr.h"

namespace ZQ {

// All that the connections ask of the program above them: windows, notes, game states, waits, who is playing. The game
// implements it; tests use one that records. Everything here runs on the main thread.
class NetHost {
public:
    static inline NetHost* instance = nullptr;

    NetHost();
    virtual ~NetHost();
    NetHost(const NetHost&) = delete;

    struct Player {
        int numberID = 0;
        int grade = 0;
        std::string token;  // of the login; for requests over HTTP
    };
    struct Client {
        std::string country;      // the member name of the player's country
        std::string channelName;  // the distribution channel's member name, and its type number
        int channelType = 0;
    };
    virtual Player player() const = 0;
    virtual Client client() const = 0;
    virtual void SetCountry(const std::string& country) = 0;

    virtual void OpenWaitMsg() = 0;  // the waiting overlay
    virtual void CloseWaitMsg() = 0;
    virtual void ShowNote(const std::string& textId) = 0;
    virtual void RunAfter(float seconds, std::function<void()> action) = 0;  // real time

    // The box that tells of a failed request over HTTP; it holds the request.
    virtual void ShowHttpError(const std::string& route, const std::string& json,
                               std::function<void(const std::string& reply)> callback) = 0;

    // Before a connect: the server that the program brings along. Empty, or why nobody can log in, for
    // ShowServerNotRun.
    virtual std::string StartServer() { return {}; }
    // A connection was closed: the current game state decides what follows.
    virtual void Disconnect(PomeloClientType type, const std::string& reason) = 0;

    // The login side of coming back after a loss.
    virtual void ReloadChannelLogin() = 0;    // the channel's login state, from disk
    virtual void BeginLogin() = 0;            // with the saved login way; ends with the event LoginCallback
    virtual bool isLoginUIShow() const = 0;   // the login window
    virtual bool isProgressFull() const = 0;  // its bar: the player has waited long enough
    virtual void ShowAppUpdate(const std::string& address) = 0;
    virtual void ShowResourceUpdate() = 0;
    virtual void ShowServerNotRun(const std::string& message) = 0;
    virtual void ShowLoginFailed() = 0;
    virtual void ShowNetworkError() = 0;
    virtual void RestoreGame() = 0;  // the reconnecting state begins anew, or the main screen refreshes its data
};

}  // namespace ZQ
