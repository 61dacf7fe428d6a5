/*
 * Declares the state of the top-up target: who may claim, how much is paid and which layout shows
 * it. Requests go out through the two Send methods, and their replies arrive in the private
 * callbacks.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/routine.h"

namespace ZQ {

class NewRechargeController;
struct ProtocolAwardData;
namespace Protocol {
struct AwardReply;
}
namespace Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler {
struct GetNewRechargeInfo;
}

// The current top-up target.
class NewRechargeModel : public std::enable_shared_from_this<NewRechargeModel> {
public:
    explicit NewRechargeModel(NewRechargeController& controller);
    // Defined in the .cpp file, where ProtocolAwardData is complete; here it is merely declared,
    // and the vector needs the full type to destroy its elements.
    ~NewRechargeModel();

    void SendGetNewRechargeInfo();
    void SendGetNewRechargeAward();
    void AddUserCostRMB(int amount);

    bool answered() const { return _answered; }  // or refused
    // Set by an info reply, so unlike answered it does not cover a refusal.
    bool getDateSuccess() const { return _getDateSuccess; }
    // Meaningful after getDateSuccess, because the initial id of 0 also passes.
    bool haveNewrecharge() const { return _currentRechargeRecordId != -1; }
    bool canRequire() const { return _canRequire; }
    int userCostRMB() const { return _userCostRMB; }
    int targetRMB() const { return _targetRMB; }
    const std::string& panelName() const { return _panelName; }  // the layout that shows it
    const std::vector<ProtocolAwardData>& awardList() const { return _awardList; }

private:
    using Target = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::GetNewRechargeInfo;

    void OnGetnewRechargeInfoCallback(const Target& reply);
    void OnGetnewRechargeAwardCallback(const Protocol::AwardReply& reply);
    // Static and given a weak pointer, so the waiting routine does not extend the model's life.
    static engine::Routine AskForNextTarget(std::weak_ptr<NewRechargeModel> self);

    NewRechargeController& _controller;
    int _currentRechargeRecordId = 0;
    bool _answered = false, _getDateSuccess = false, _canRequire = false;
    int _userCostRMB = 0, _targetRMB = 0;
    std::string _panelName;
    std::vector<ProtocolAwardData> _awardList;
};

}  // namespace ZQ
