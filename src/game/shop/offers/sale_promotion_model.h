#pragma once
#include <map>
#include <memory>

#include "game/core/server_alarm.h"
#include "game/shop/shop_types.h"

namespace ZQ {

class ShopActivityModel;
class ShopSalePromotionModel;
namespace Protocol::ServerResponseInterFace::SceneConnector {
namespace ActivityHandler {
struct GetActivityList;
}
namespace GradePackHandler {
struct GetGradePack;
}
}  // namespace Protocol::ServerResponseInterFace::SceneConnector

// The packs on sale, one of each kind. The server shows and withdraws the grade pack by turns.
class SalePromotionModel : public std::enable_shared_from_this<SalePromotionModel> {
public:
    using Packs = std::map<SalePromotionType, std::shared_ptr<ShopSalePromotionModel>>;

    SalePromotionModel();

    const Packs& salePromotionDic() const { return _salePromotionDic; }
    std::shared_ptr<ShopSalePromotionModel> Find(SalePromotionType type) const;
    std::shared_ptr<ShopActivityModel> FindActivity(int activityId) const;
    bool answered() const { return _answered; }  // the list came, or was refused
    bool getActivitySucess() const { return _getActivitySucess; }
    bool getGradePackInfoSucess() const { return _getGradePackSucess; }
    FirstRechargeState firstRechargeState() const { return _firstRechargeState; }
    void firstRechargeState(FirstRechargeState value) { _firstRechargeState = value; }
    GradePackShowType newShowGradePackType() const { return _newShowGradePackType; }
    void newShowGradePackType(GradePackShowType value) { _newShowGradePackType = value; }

    void SendGetActivityInfo();
    void SendGetGradePackInfo(GradePackShowType reason);

private:
    using ActivityList = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::GetActivityList;
    using GradePack = Protocol::ServerResponseInterFace::SceneConnector::GradePackHandler::GetGradePack;

    void SendGetActivityInfoCallback(const ActivityList& reply);
    void AskAgainAt(long long endTime);
    void SendGetGradePackInfoCallback(const GradePack& reply, GradePackShowType reason);
    void ShowGradePack(const GradePack& reply, GradePackShowType reason);
    void WithdrawGradePack();

    Packs _salePromotionDic;
    bool _answered = false, _getActivitySucess = false, _getGradePackSucess = false;
    FirstRechargeState _firstRechargeState;
    GradePackShowType _newShowGradePackType = GradePackShowType::Default;
    std::map<long long, ServerAlarm> _packTimers;  // by the ends of all packs that were listed, replaced ones too
    ServerAlarm _timer;                            // the end of the grade pack's period
};

}  // namespace ZQ
