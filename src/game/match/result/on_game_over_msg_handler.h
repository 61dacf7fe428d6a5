#pragma once

namespace ZQ {

namespace Protocol::ServerPushInterface {
struct OnGameOver;
}

// The server has settled the battle: books what the own player got, and hands the result to the game manager.
class OnGameOverMsgHandler {
public:
    explicit OnGameOverMsgHandler(const Protocol::ServerPushInterface::OnGameOver& push) : _push(push) {}
    void ExecuteMsg() const;

private:
    const Protocol::ServerPushInterface::OnGameOver& _push;
};

}  // namespace ZQ
