#pragma once
#include <limits>
#include <span>

#include "base/listener.h"
#include "base/notification.h"

namespace ZQ {

class AristocratGradeController;
struct SDVipExp;
namespace Protocol::ServerResponseInterFace::SceneConnector::VipHandler {
struct GetUserVipInfo;
}

// The player's VIP grade, as the server reports it.
class AristocratGradeModel : public Listener {
public:
    using Info = Protocol::ServerResponseInterFace::SceneConnector::VipHandler::GetUserVipInfo;

    explicit AristocratGradeModel(AristocratGradeController& controller) : _controller(controller) {}

    static std::span<const SDVipExp> ariscratGradeList();  // what each grade brings

    Notification<> updateVipGradeCallback;  // after every report, changed or not

    void SendGetAristocratGradeData();
    void UpdateVipInfo(int grade, int experience);

    bool getAristocratGradeDataSuccess() const { return _getAristocratGradeDataSuccess; }
    int aristocratGrade() const { return _aristocratGrade; }
    int curExp() const { return _curExp; }

    // The weekly award
    bool canGetAward() const;
    long long refreshTime() const { return _refreshTime; }  // when it is due: ms of server time
    void SetRefreshTime(long long time);

private:
    void SendGetAristocratGradeDataCallback(const Info& reply);
    void TakeInfo(const Info& reply);

    AristocratGradeController& _controller;
    int _aristocratGrade = 1, _curExp = 0;
    long long _refreshTime = std::numeric_limits<long long>::max();
    bool _getAristocratGradeDataSuccess = false;
};

}  // namespace ZQ
