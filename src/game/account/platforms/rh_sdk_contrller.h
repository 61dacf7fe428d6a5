#pragma once
#include <string>

namespace ZQ {

// The way to a second channel's services on the host. No login way leads here; RhSDKListener hears the answers.
class RhSDKContrller {
public:
    static RhSDKContrller& Instance();

    bool RhNeedLoadFromDisk = false;

    void Init();
    void InitSDK();
    void Login(const std::string& loginWay);
    void CreatRole(const std::string& roleId, const std::string& roleName);
    void Enter(const std::string& roleId, const std::string& roleName);
    void Exit();
    void Logout();
    int GetCurrentChannelType();
};

}  // namespace ZQ
