#pragma once
#include "base/notification.h"
#include "game/account/channel_sdk.h"

namespace ZQ {

// Hears what the channel reports: logins, changes of the account, the end.
class QuickEventListener : public ChannelListener {
public:
    static inline QuickEventListener* instance = nullptr;

    Notification<const ChannelUser&> SendUserInfoEvent;  // a player has signed in
    bool CheckQkLoginEventIsNull() const { return SendUserInfoEvent.empty(); }

    bool QkNeedLoadFromDisk() const { return _qkNeedLoadFromDisk; }
    void QkNeedLoadFromDisk(bool value) { _qkNeedLoadFromDisk = value; }
    int channelType() const { return ChannelSDK::channelType(); }
    // The player changed the account in the channel's own windows: until a log-out, logins take that one.
    bool IsSwitch() const { return _isSwitch; }
    const ChannelUser& GetCurrentUserInfo() const { return _userInfo; }

    void SetUserInfo();  // fills the role from the account
    const GameRoleInfo& GetGameRoleInfo() const { return gameRoleInfo; }

    void onLoginSuccess(const ChannelUser& user) override { SendUserInfoEvent(user); }
    void onSwitchAccountSuccess(const ChannelUser& user) override;
    void onLoginFailed(const std::string& error) override;
    void onLogoutSuccess() override;
    void onExitSuccess() override { ChannelSDK::ExitGame(); }

protected:
    void Created() override { instance = this; }
    void Started() override { ChannelSDK::SetListener(this); }
    void Destroyed() override;

private:
    ChannelUser _userInfo;
    GameRoleInfo gameRoleInfo;
    bool _qkNeedLoadFromDisk = false, _isSwitch = false;

    BOOST_DESCRIBE_CLASS(QuickEventListener, (), (), (), ())
};

}  // namespace ZQ
