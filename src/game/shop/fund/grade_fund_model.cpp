/*
 * Keeps the growth fund's state as the server last told it. A request goes out on demand and at a
 * grade change; its answer replaces the prices, the end of the discount and the list of steps,
 * sets the alarm for that end, and then has the controller refresh the windows. Between answers,
 * the controller's reply handlers note a purchase or a claim here.
 */
#include "game/shop/fund/grade_fund_model.h"
#include "game/core/on_reply.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/shop/fund/growth_fund_controller.h"
#include "net/messages/activity.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

GradeFundModel::GradeFundModel(GrowthFundController& controller) : _controller(controller) {
    EventMgr::instance->RegisterAction(EventName::GradeChange, this, &GradeFundModel::GradeChangeCallback);
}

void GradeFundModel::Clear() {
    _accumulateTime.Release();
    if (EventMgr::instance)
        EventMgr::instance->UnRegisterAction(EventName::GradeChange, this, &GradeFundModel::GradeChangeCallback);
}

bool GradeFundModel::isInDiscount() const { return SceneServerTimeMgr::instance->serverTime() < discountEndTime; }

long long GradeFundModel::restTime() const {
    // Milliseconds to whole seconds, rounded down: 1999 left gives 1, 999 gives 0 though
    // isInDiscount() still holds, and a past end gives 0.
    return std::max(0LL, discountEndTime - SceneServerTimeMgr::instance->serverTime()) / 1000;
}

// The pointer goes into the list itself, so it lasts only until the next answer refills that.
FundJewelReturn* GradeFundModel::GetFundJewelReturnByGrade(int grade) {
    const auto tier = std::ranges::find(fundJewelReturnList, grade, &FundJewelReturn::grade);
    return tier == fundJewelReturnList.end() ? nullptr : &*tier;
}

void GradeFundModel::SendGetGradeFundInfo() {
    PomeloMsgSender::GetGradeFundInfo(OnReply(this, &GradeFundModel::SendGetGradeFundInfoCallback, _gradeFundInited));
}

void GradeFundModel::SendGetGradeFundInfoCallback(const Fund& response) {
    ZQLogger::Log(LogModule::Debug, "GetGradeFundInfoSuccess");
    _getGradeFundDataSuccess = true;
    purchased = response.purchased == 1;
    // An end that can't be parsed becomes 0, so the discount counts as over.
    discountEndTime = ParseNumber<long long>(response.discountEndTime).value_or(0);
    fundDiscountCost = response.fundDiscountCost;
    fundOrgCost = response.fundOrgCost;
    // Needs the end and both prices, so it has to follow them.
    _cost = isInDiscount() ? fundDiscountCost : fundOrgCost;
    _accumulateTime.Set(discountEndTime, [this] { DiscountEndCallback(); });

    fundJewelReturnList.clear();
    _totalReturnDiamond = 0;
    for (const auto& tier : response.fundJewelReturnList) {
        fundJewelReturnList.push_back({{tier.canAcquire == 1, tier.acquired == 1}, tier.grade, tier.fundReturn});
        _totalReturnDiamond += tier.fundReturn;
    }
    _controller.RefreshWindows();
}

void GradeFundModel::DiscountEndCallback() {
    _cost = fundOrgCost;
    NoteController::ShowNote("DiscountEndCallback");
    _controller.RefreshWindows();
}

void GradeFundModel::SendBuyGrowthFundCallback(int price) {
    Accout::ReduceDiamond(price);
    purchased = true;
}

void GradeFundModel::AcquireGradeFundReturnCallback(int grade) {
    if (FundJewelReturn* tier = GetFundJewelReturnByGrade(grade)) tier->alreadyGotten = true;
}

}  // namespace ZQ
