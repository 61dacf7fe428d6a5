#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "base/listener.h"

namespace ZQ {

struct NetworkMsgResponse;

// Brings the scene connection up, and back after a loss: wait, connect, check, log in.
class ScenePomeloClientHelper : public Listener {
public:
    static inline ScenePomeloClientHelper* instance = nullptr;

    ScenePomeloClientHelper() { instance = this; }
    ~ScenePomeloClientHelper();
    ScenePomeloClientHelper(const ScenePomeloClientHelper&) = delete;

    // Connects unless that is done, then asks whether this channel and this version may play. The callback runs once,
    // unless a later call has taken its place or the connection closes: then the game state tries again.
    void Login(std::function<void(const NetworkMsgResponse&)> callback);

    void ReconnectDelay(float seconds);  // an attempt after that time, under the waiting overlay; one at a time
    void ReconnectSceneServer();         // an attempt now
    void ShowErrorBox();                 // the player decides whether to go on
    void Clear();                        // forgets what is under way

private:
    void CheckWhiteList();
    void CheckVersion();
    void Report(int code, const std::string& msg, std::vector<std::string> url = {});
    std::function<void()> FailWhenUnreadable();  // for the SendHandle of a check

    void OnReconnect(const NetworkMsgResponse& response);
    bool HasFailedTooOften() const;
    void AskThePlayer();  // whether to go on
    void OnLoginCallback(int code);

    std::function<void(const NetworkMsgResponse&)> _connectCallback;
    std::shared_ptr<void> _plannedAttempt;  // it is off when this is gone
    int _attempts = 0;                      // since the last success
};

}  // namespace ZQ
