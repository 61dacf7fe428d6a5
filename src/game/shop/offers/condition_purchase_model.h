#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/core/server_alarm.h"
#include "game/shop/shop_types.h"

namespace engine {
class Label;
}

namespace ZQ {

class ConditionPurchaseController;
struct ProtocolAwardData;
namespace Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler {
struct GetLimitActivity;
}

class ConditionPurchaseModel : public std::enable_shared_from_this<ConditionPurchaseModel> {
public:
    explicit ConditionPurchaseModel(ConditionPurchaseController& controller);
    ~ConditionPurchaseModel();

    void LoginGetConditionPurchaseData() { GetConditionPurchaseData(false); }
    void MainUIGetConditionPurchaseData() { GetConditionPurchaseData(true); }  // a new offer opens at its turn

    bool answered() const { return _answered; }  // or refused
    bool getConditionDataSucess() const { return _getConditionDataSucess; }
    bool hasConditionData() const { return _hasConditionData; }
    bool hasOpened() const;                         // by itself or by its button
    long long leftTime() const;                     // seconds
    void ShowLeftTime(engine::Label* label) const;  // red in the last hour
    const std::vector<ProtocolAwardData>& awardList() const { return _awardList; }
    void End();

    int activityId = 0;
    CostType costType{};
    int cost = 0;
    std::string itunesID;  // the store's product id
    int discount = 0;      // names the badge's picture; below 1: none
    std::string bgSName;   // the layout that shows it

private:
    using Offer = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::GetLimitActivity;

    void GetConditionPurchaseData(bool mainUIGetData);
    void GetConditionPurchaseDataCallback(const Offer& reply, bool mainUIGetData);
    void Take(const Offer& offer);

    ConditionPurchaseController& _controller;
    bool _answered = false, _getConditionDataSucess = false, _hasConditionData = false;
    long long _dissapearTimePort = 0;  // server time
    ServerAlarm _accumulateTimer;
    std::vector<ProtocolAwardData> _awardList;
};

}  // namespace ZQ
