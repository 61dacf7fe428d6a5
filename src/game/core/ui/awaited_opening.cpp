/*
 * Remembers the current window, the entry of the game state and the login number, and later
 * compares all three with the present ones.
 */
#include "game/core/ui/awaited_opening.h"

#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {
namespace {

// Gives 0 without a state, which still differs from the -1 of an opening that nobody began.
long long CurrentStateEntry() {
    const GameStateController* states = GameStateController::instance;
    return states && states->curState() ? states->curState()->entry() : 0;
}

}  // namespace

AwaitedOpening AwaitedOpening::Here() {
    AwaitedOpening opening;
    opening._window = UIManager::currentUI();
    opening._stateEntry = CurrentStateEntry();
    opening._login = Accout::statementNumber();
    return opening;
}

bool AwaitedOpening::IsDue() const {
    return _stateEntry == CurrentStateEntry() && _login == Accout::statementNumber() &&
           _window.get() == UIManager::currentUI();
}

}  // namespace ZQ
