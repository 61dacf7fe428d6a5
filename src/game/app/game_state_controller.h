#pragma once
#include <functional>
#include <map>
#include <memory>

#include "engine/component.h"
#include "game/app/game_state.h"

namespace ZQ {

// Owns one instance of every state and switches at most once a frame.
class GameStateController : public engine::Component {
public:
    static GameStateController* instance;  // none until the first scene stands

    // States of features register themselves before the controller is created; an unregistered type is never entered.
    using Maker = std::function<std::unique_ptr<GameState>()>;
    static void Register(GameStateType type, Maker make);
    template <class State>
    static void Register(GameStateType type) {
        Register(type, [type] { return std::make_unique<State>(type); });
    }

    void SetNextState(GameStateType type);
    void SetNextState(GameStateType type, bool force);
    void Disconnect(PomeloClientType pcType, const std::string& error);
    GameStateType curStateType() const;   // Default before the first
    GameStateType nextStateType() const;  // Default when none is pending
    bool isConnected() const { return curStateType() == GameStateType::InBattle; }
    GameState* curState() const { return _curState; }

protected:
    void Created() override;
    void Frame() override;
    void Destroyed() override;

private:
    bool IsChangeDue() const { return _nextState && (_force || _nextState != _curState); }
    void ChangeState();

    std::map<GameStateType, std::unique_ptr<GameState>> _gameStateDic;
    GameState* _curState = nullptr;
    GameState* _nextState = nullptr;
    bool _force = false;
    long long _entries = 0;

    BOOST_DESCRIBE_CLASS(GameStateController, (), (), (), ())
};

}  // namespace ZQ
