#pragma once
#include "engine/routine.h"
#include "game/app/game_state.h"

namespace ZQ {

// The login scene: by itself with the saved account, or by the player's choice.
class LoginState : public GameState {
public:
    using GameState::GameState;

    static bool autoLogin() { return _autoLogin; }
    static void SetAutoLogin() { _autoLogin = true; }
    static void SetNotAutoLogin() { _autoLogin = false; }
    static void Clear();  // what the last player leaves behind

    void OnEnter() override;
    void OnDisconnect(PomeloClientType pcType, const std::string& error) override;

private:
    engine::Routine DelayInit(long long entry);
    engine::Routine BeginAfterIntro(long long entry);
    engine::Routine ReconnectDelay(long long entry);

    static inline bool _autoLogin = true;
    bool _inited = false;  // the login window is there; until then a lost connection is only noted
};

}  // namespace ZQ
