#pragma once
#include <optional>
#include <string>

#include "base/convert_helper.h"
#include "base/date_time.h"
#include "game/app/global_mgr.h"

namespace ZQ {

// What lets the player in again without a question. None of it is ever logged.
struct LoginUserInfo {
    using Text = std::optional<std::string>;

    Text lastLoginWay;
    Text guestID;                          // of Game Center; without it a guest is known by the device
    Text lastLoginSdkID;                   // at a service outside
    Text lastLoginuserName, lastLoginPwd;  // the password's digest
    Text token;
    DateTime exprieTime = LocalNow();  // of the token
    Text refreshToken;

    LoginWay way() const { return ConvertHelper::ConvertToEnum<LoginWay>(lastLoginWay.value_or("")); }
    bool isExpired() const { return LocalNow() > exprieTime; }
    void SignIn(const std::string& id, const std::string& newToken, std::chrono::seconds validFor) {
        lastLoginSdkID = id;
        token = newToken;
        exprieTime = LocalNow() + validFor;
    }
};
BOOST_DESCRIBE_STRUCT(LoginUserInfo, (),
                      (lastLoginWay, guestID, lastLoginSdkID, lastLoginuserName, lastLoginPwd, token, exprieTime,
                       refreshToken))

}  // namespace ZQ
