#pragma once
#include <string>

#include "engine/component.h"
#include "game/account/platforms/sign_in_data.h"

namespace ZQ {

// Binds a guest to the device's Game Center player, so that the account outlives the device. As long as the program.
class GameCenterManager : public engine::Component {
public:
    static GameCenterManager& GetInstance();

    void Login();  // only the first call asks
    void HandleAuthenticated(bool success);
    // The device calls these two.
    void IOSGameGameCenterVerifySuccess(const std::string& verifyData);
    void IOSGameGameCenterVerifyFail(const std::string& /*error*/) {}

private:
    void Authenticate();
    engine::Routine AuthenticateUntilAnswered();
    void OnVerifyGamecenterCallback(int needReLogin, const GameCenterNewUserData& player);
    engine::Routine OfferOtherAccount(GameCenterNewUserData player);

    static inline engine::Ref<GameCenterManager> instance;
    bool _verifyed = false, _authenticatedCallback = false;

    BOOST_DESCRIBE_CLASS(GameCenterManager, (), (IOSGameGameCenterVerifySuccess, IOSGameGameCenterVerifyFail), (), ())
};

}  // namespace ZQ
