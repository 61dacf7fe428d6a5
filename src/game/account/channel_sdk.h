#pragma once
#include <string>

#include "engine/component.h"

namespace ZQ {

struct ChannelUser {
    std::string uid, userName, token;
};

// The player, as channels want to hear of him.
struct GameRoleInfo {
    std::string serverName, serverID, gameRoleName, gameRoleID, gameRoleBalance, vipLevel, gameRoleLevel, partyName;
    std::string roleCreateTime, gameRoleGender, gameRolePower, partyId, professionId, profession, partyRoleId;
    std::string partyRoleName, friendlist;
};
BOOST_DESCRIBE_STRUCT(GameRoleInfo, (),
                      (serverName, serverID, gameRoleName, gameRoleID, gameRoleBalance, vipLevel, gameRoleLevel,
                       partyName, roleCreateTime, gameRoleGender, gameRolePower, partyId, professionId, profession,
                       partyRoleId, partyRoleName, friendlist))

class ChannelListener : public engine::Component {
public:
    virtual void onLoginSuccess(const ChannelUser& user) = 0;
    virtual void onSwitchAccountSuccess(const ChannelUser& user) = 0;
    virtual void onLoginFailed(const std::string& error) = 0;
    virtual void onLogoutSuccess() = 0;
    virtual void onExitSuccess() = 0;
};

// What the channel that distributes the game brings along. Ours has no windows of its own, and knows a player by the
// device. The host records what it is told; when it answers a sign-in with a text, that is why the sign-in fails.
class ChannelSDK {
public:
    static void Init() {}  // nothing to prepare
    static void SetListener(ChannelListener* listener) { _listener = listener; }
    static int channelType() { return 0; }

    static void Login();  // the listener hears of it in the next frame
    static void Logout();
    static bool IsShowExitDialog() { return false; }
    static void Exit();  // the player wants to leave
    static void ExitGame();

    static void EnterGame(const GameRoleInfo& role);
    static void CreateRole(const GameRoleInfo& role);
    static void UpdateRole(const GameRoleInfo& role);

private:
    static inline engine::Ref<ChannelListener> _listener;
};

}  // namespace ZQ
