#pragma once
#include <string>
#include <vector>

#include "net/messages/award.h"

namespace ZQ {

enum class MailType;

struct Mail {
    MailType type{};
    std::string registerTime;    // with the type, it names the mail
    std::string title, content;  // text ids, or texts as they stand
    long long sendTime = 0;      // ms since 1970
    std::vector<Protocol::Award> awardList;
    bool isRead = false, isGetAward = false;
};

}  // namespace ZQ
