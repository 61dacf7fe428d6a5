/*
 * Builds the registered states and moves between them. SetNextState only records a wish; Frame
 * carries it out before it updates the current state. Disconnect carries out a due change early,
 * so that the new state gets the news.
 */
#include "game/app/game_state_controller.h"

#include "base/zq_logger.h"

namespace ZQ {
namespace {

std::map<GameStateType, GameStateController::Maker>& Makers() {
    // Created on first use, so that registering works even during static initialisation.
    static std::map<GameStateType, GameStateController::Maker> makers;
    return makers;
}

}  // namespace

GameStateController* GameStateController::instance = nullptr;

void GameStateController::Register(GameStateType type, Maker make) { Makers()[type] = std::move(make); }

void GameStateController::Created() {
    instance = this;
    // Makers registered after this point produce no state in this controller.
    for (const auto& [type, make] : Makers()) _gameStateDic[type] = make();
}

void GameStateController::Destroyed() {
    if (instance == this) instance = nullptr;
}

void GameStateController::SetNextState(GameStateType type) { SetNextState(type, false); }

void GameStateController::SetNextState(GameStateType type, bool force) {
    ZQLogger::Log(LogModule::Debug, "set next state ", EnumName(type));
    if (const auto found = _gameStateDic.find(type); found != _gameStateDic.end()) {
        // Whoever has to log in again does so, whatever else this frame brings.
        if (type != GameStateType::Login && nextStateType() == GameStateType::Login && IsChangeDue()) return;
        _nextState = found->second.get();
    }
    _force = force;
}

void GameStateController::Disconnect(PomeloClientType pcType, const std::string& error) {
    if (IsChangeDue()) ChangeState();  // what the former one planned now would end with it
    if (_curState) _curState->OnDisconnect(pcType, error);
}

GameStateType GameStateController::curStateType() const {
    return _curState ? _curState->stateType : GameStateType::Default;
}
GameStateType GameStateController::nextStateType() const {
    return _nextState ? _nextState->stateType : GameStateType::Default;
}

void GameStateController::Frame() {
    if (IsChangeDue()) ChangeState();
    if (_curState) _curState->OnUpdate();
}

void GameStateController::ChangeState() {
    if (_curState) _curState->OnExit();
    // Cleared before OnEnter, so a state asked for there waits for the next due check. One asked
    // for in OnExit can still replace the target.
    _curState = std::exchange(_nextState, nullptr);
    // Set before OnEnter, so routines started there see the new number.
    _curState->_entry = ++_entries;
    _curState->OnEnter();
}

}  // namespace ZQ
