#pragma once
#include <string>

#include "base/reflect.h"

namespace ZQ {

enum class PomeloClientType;

enum class GameStateType {
    Login,
    MainUI,
    Match,
    OnMatched,
    OnAllPlayerReady,
    Disconnected,
    InBattle,
    Reconneting,
    OnInviteMatched,
    Record,
    GuideBattle,
    TowerClimbState,
    OnConsortiaMatched,
    UnionWarState,
    UnionWarBattleState,
    WarAcademy,
    Default  // none
};
BOOST_DESCRIBE_ENUM(GameStateType, Login, MainUI, Match, OnMatched, OnAllPlayerReady, Disconnected, InBattle,
                    Reconneting, OnInviteMatched, Record, GuideBattle, TowerClimbState, OnConsortiaMatched,
                    UnionWarState, UnionWarBattleState, WarAcademy, Default)

// One top-level phase of the game. A constructor only stores its type; overrides call the base first.
class GameState {
public:
    explicit GameState(GameStateType type) : stateType(type) {}
    virtual ~GameState() = default;
    const GameStateType stateType;

    virtual void OnEnter() {}
    virtual void OnUpdate() {}
    virtual void OnExit() {}
    virtual void OnDisconnect(PomeloClientType pcType, const std::string& error);  // the shared policy

    // Each entry has a number of its own. Routines and replies go on only while the entry that started them is current.
    long long entry() const { return _entry; }
    bool IsCurrent(long long entry) const;

private:
    friend class GameStateController;
    long long _entry = 0;
};

}  // namespace ZQ
