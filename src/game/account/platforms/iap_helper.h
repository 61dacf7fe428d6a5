#pragma once
#include <string>

namespace ZQ {

struct IAPHelper {
    struct CommonSettings {
        static std::string WXAppID();  // setting "weChatAppID"
    };
    static std::string WXApi();  // the host's handle of WeChat, registered anew at every use
};

}  // namespace ZQ
