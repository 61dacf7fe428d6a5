#pragma once
#include "game/app/game_state.h"

namespace ZQ {

// A friendly battle is arranged: joins the fight server, says that the player is ready and waits for the start, but not
// for ever.
class MatchedState : public GameState {
public:
    using GameState::GameState;
    void OnEnter() override;
    void OnUpdate() override;
    void OnDisconnect(PomeloClientType pcType, const std::string& error) override;

protected:
    virtual double Now() const = 0;                // seconds, of the clock that the wait runs on
    virtual void ShowWaitTime(float seconds) = 0;  // what is left of it,
    virtual void CloseWindow() = 0;                // in the window that shows both players

private:
    void EnterFightArea();
    void SendReady();

    double _enterTime = 0;
    static constexpr float _readyTime = 20;
};

// Between friends.
class OnInviteMatchedState : public MatchedState {
public:
    using MatchedState::MatchedState;

protected:
    double Now() const override;  // game time
    void ShowWaitTime(float seconds) override;
    void CloseWindow() override;
};

// Within a guild.
class OnConsortiaMatchedState : public MatchedState {
public:
    using MatchedState::MatchedState;

protected:
    double Now() const override;  // real time: it goes on in the background
    void ShowWaitTime(float seconds) override;
    void CloseWindow() override;
};

}  // namespace ZQ
