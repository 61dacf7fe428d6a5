#pragma once
#include "base/notification.h"

namespace ZQ {

namespace Protocol::ServerResponseInterFace::SceneConnector::VipHandler {
struct GetUserVipInfo;
}

// The player's VIP grade, as the server reports it. What a grade brings stands in SDVipExp.
class AristocratGradeModel {
public:
    using Info = Protocol::ServerResponseInterFace::SceneConnector::VipHandler::GetUserVipInfo;

    Notification<> updateVipGradeCallback;  // after every report, changed or not

    void SetInfo(const Info& info);
    void UpdateVipInfo(int grade, int experience);

    bool getAristocratGradeDataSuccess() const { return _getAristocratGradeDataSuccess; }
    int aristocratGrade() const { return _aristocratGrade; }
    int curExp() const { return _curExp; }

    // The weekly award
    bool canGetAward() const { return _canGetAward; }
    void SetCanGetAward(bool value) { _canGetAward = value; }
    long long refreshTime() const { return _refreshTime; }  // when it is due again: ms of server time
    void SetRefreshTime(long long time) { _refreshTime = time; }

private:
    int _aristocratGrade = 1, _curExp = 0;
    long long _refreshTime = 0;
    bool _canGetAward = false, _getAristocratGradeDataSuccess = false;
};

}  // namespace ZQ
