#pragma once
#include <memory>
#include <vector>

#include "net/messages/tavern.h"

namespace ZQ {

// The month's days with their awards, and which of them is today's.
class SignActivityModel {
public:
    using Month = Protocol::ServerResponseInterFace::SceneConnector::SignInHandler::GetList;
    using Signature = Protocol::ServerResponseInterFace::SceneConnector::SignInHandler::SignInToday;
    using SignInData = Month::SignInData;

    bool getDataSucceed = false, todayCanSign = false;
    int signCount = 0, signMonth = 0;
    std::string signInHeroIcon, signInHeroName, signInHeroDescription;
    std::vector<std::shared_ptr<SignInData>> signData;
    std::shared_ptr<SignInData> todaySignData;  // also when it is signed
    Signature awardData;                        // the last reply to a signature

    void SetMonth(const Month& month);
    void SignToday();

private:
    std::shared_ptr<SignInData> FindToday() const;
};

}  // namespace ZQ
