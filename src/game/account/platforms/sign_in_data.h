#pragma once
// What the services outside answer, as far as the game reads it.

#include <string>

#include "base/reflect.h"

namespace ZQ {

struct WeChatData {
    std::string access_token;
    int expires_in = 0;  // seconds
    std::string openid, refresh_token;
    int errcode = 0;
    std::string errmsg;
};
BOOST_DESCRIBE_STRUCT(WeChatData, (), (access_token, expires_in, openid, refresh_token, errcode, errmsg))

struct QQLoginData {
    int ret = 0;
    std::string pay_token, pf;
    int query_authority_cost = 0, authority_cost = 0;
    std::string openid;
    int expires_in = 0;
    std::string pfkey, msg, access_token;
    int login_cost = 0;
};
BOOST_DESCRIBE_STRUCT(QQLoginData, (),
                      (ret, pay_token, pf, query_authority_cost, authority_cost, openid, expires_in, pfkey, msg,
                       access_token, login_cost))

struct GameCenterVerifyData {
    std::string data, puk, sig;
};
BOOST_DESCRIBE_STRUCT(GameCenterVerifyData, (), (data, puk, sig))

// The other account that the device's Game Center is bound to.
struct GameCenterNewUserData {
    std::string guestID, nickName;
    int grade = 0;
};

}  // namespace ZQ
