/*
 * Routes the match message to the feature that asked for it. friendWarType on the main hub, set
 * beforehand by the inviting or accepting code, selects the window to update and the next game
 * state.
 */
#include "game/social/match/on_friend_matched.h"

#include <utility>

#include "base/zq_logger.h"
#include "game/account/main_ui_controller.h"
#include "game/app/game_state_controller.h"
#include "game/guild/consortia_controller.h"
#include "game/social/friend_ui_controller.h"

namespace ZQ {

void OnFriendMatchedMsgHandler() {
    const auto hub = MainUIController::instance;
    if (!hub) return;
    // Reading also resets the mark to Default, so it serves one match; a second message without a
    // new mark ends in the error log.
    switch (std::exchange(hub->friendWarType, FriendWarType::Default)) {
        case FriendWarType::FriendshipGame:
            if (const auto friends = FriendUIController::instance) friends->OnMatched();
            return GameStateController::instance->SetNextState(GameStateType::OnInviteMatched);
        case FriendWarType::ConsortiaFriendshipGame:
            if (const auto guild = ConsortiaController::instance) guild->OpenConsortiaVersusUI();
            return GameStateController::instance->SetNextState(GameStateType::OnConsortiaMatched);
        case FriendWarType::Default:
            return ZQLogger::LogError(LogModule::Debug, "dont know friendWarType");
    }
}

}  // namespace ZQ
