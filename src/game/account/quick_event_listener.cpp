/*
 * Turns the channel's reports into changes of the login state and describes the player to the
 * channel. A switch keeps the new user and sets a flag that LoginController::OnQuickLogin reads; a
 * log-out clears that flag and expires the stored login.
 */
#include "game/account/quick_event_listener.h"

#include "base/setting.h"
#include "base/text.h"
#include "game/account/accout.h"
#include "game/account/login_controller.h"
#include "game/app/game_state_controller.h"
#include "game/app/states/login_state.h"
#include "game/guild/consortia_controller.h"

namespace ZQ {

void QuickEventListener::Destroyed() {
    if (instance == this) instance = nullptr;
}

void QuickEventListener::SetUserInfo() {
    constexpr const char* none = "无";
    GameRoleInfo& role = gameRoleInfo;
    role.gameRoleID = Str(Accout::numberID());
    role.gameRoleName = Accout::nickName();
    // The level field carries the VIP grade, while vipLevel is a fixed "0" below.
    role.gameRoleLevel = Str(Accout::vipGrade());
    role.roleCreateTime = Accout::registerTime();
    role.serverName = Setting("title");
    // The defaults come before the guild lookup, so a player without a loaded or named guild keeps
    // party ID "0" and the placeholder name.
    role.gameRoleBalance = role.serverID = role.vipLevel = role.gameRolePower = "0";
    role.professionId = role.partyRoleId = role.partyId = "0";
    role.gameRoleGender = role.profession = role.partyRoleName = role.friendlist = role.partyName = none;
    const auto guild = ConsortiaController::instance;
    const ConsortiaData* own = guild && guild->inited() ? guild->consortiaModel.myConsortiaData.get() : nullptr;
    if (!own || own->name.empty()) return;
    role.partyName = own->name;
    role.partyId = Str(own->consortiaID);
}

void QuickEventListener::onSwitchAccountSuccess(const ChannelUser& user) {
    GameStateController::instance->SetNextState(GameStateType::Login);
    LoginState::SetAutoLogin();
    _qkNeedLoadFromDisk = false;
    _userInfo = user;
    _isSwitch = true;
}

void QuickEventListener::onLoginFailed(const std::string& /*error*/) {
    if (const auto login = LoginController::instance) login->GiveUpLogin();
}

void QuickEventListener::onLogoutSuccess() {
    LoginState::SetNotAutoLogin();
    GameStateController::instance->SetNextState(GameStateType::Login);
    // With the record expired and the switch flag off, the next quick login has to go through the
    // channel again.
    if (const auto login = LoginController::instance) login->SetExpireTimeIsNow();
    _isSwitch = false;
}

}  // namespace ZQ
