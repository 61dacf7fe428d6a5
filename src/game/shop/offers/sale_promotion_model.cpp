/*
 * Keeps the packs on sale in one map keyed by type and fills it from two separate server requests,
 * one for the activity list and one for the grade pack. Each reply is turned into pack models, and
 * packs sold for money also hand their price to the store. Each reply sets alarms that send its
 * request again, so the map renews itself once the first requests are made. The shop UI is
 * refreshed last, when the map is complete.
 */
#include "game/shop/offers/sale_promotion_model.h"
#include "game/core/on_reply.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/shop/models/shop_sale_promotion_model.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "game/shop/shop_controller.h"
#include "game/shop/shop_helper.h"
#include "game/shop/store/store.h"
#include "net/messages/activity.h"
#include "net/messages/shop.h"

namespace ZQ {
namespace {

// What the packs of the list and the grade pack have in common.
template <class Pack>
ShopSalePromotionModel::Terms TermsOf(const Pack& pack, SalePromotionType type, CostType costType, int isBuy,
                                      const std::string& endTime) {
    // Only an isBuy of 1 counts as bought; 0 or 2 gives false. An end time that does not parse
    // becomes 0.
    return {.grade = pack.grade,
            .name = pack.name,
            .description = pack.description,
            .cost = pack.cost,
            .itunesId = pack.itunesId,
            .isBuy = isBuy == 1,
            .type = type,
            .costType = costType,
            .endTime = ParseNumber<long long>(endTime).value_or(0),
            .awardList = ProtocolAwardDataConvertHelper::ConvertToProtocolAwardDataList(pack.awardList)};
}

// A reply can come while there is no ShopController; the main UI is refreshed all the same.
void RefreshShop() {
    if (ShopController::instance) ShopController::instance->RefreshShopUI();
    ShopHelper::RefreshMainUI();
}

void TellPriceToStore(const ShopSalePromotionModel& pack) {
    if (pack.costType() == CostType::Currency && ShopController::instance)
        ShopController::instance->store().SetDefaultPrice(pack.itunesId(), pack.cost());
}

}  // namespace

SalePromotionModel::SalePromotionModel() : _firstRechargeState(FirstRechargeState::Default) {}

std::shared_ptr<ShopSalePromotionModel> SalePromotionModel::Find(SalePromotionType type) const {
    const auto found = _salePromotionDic.find(type);
    return found == _salePromotionDic.end() ? nullptr : found->second;
}

// The map is keyed by type, so an activity id needs a walk through it. The cast skips the grade
// pack, which has no activity id.
std::shared_ptr<ShopActivityModel> SalePromotionModel::FindActivity(int activityId) const {
    for (const auto& [type, pack] : _salePromotionDic) {
        const auto activity = std::dynamic_pointer_cast<ShopActivityModel>(pack);
        if (activity && activity->activityId() == activityId) return activity;
    }
    return nullptr;
}

// ---- The list of packs

void SalePromotionModel::SendGetActivityInfo() {
    PomeloMsgSender::SendGetActivityInfo(OnReply(this, &SalePromotionModel::SendGetActivityInfoCallback, _answered));
}

void SalePromotionModel::SendGetActivityInfoCallback(const ActivityList& reply) {
    _getActivitySucess = true;
    // The grade pack stays because it comes by its own request. The others must go first: packs
    // missing from the new list would remain on sale, and emplace below would keep old models
    // instead of the new ones.
    std::erase_if(_salePromotionDic,
                  [](const auto& entry) { return !dynamic_cast<ShopGradePackModel*>(entry.second.get()); });
    _firstRechargeState = static_cast<FirstRechargeState>(reply.isGetFirstRechargeAward);
    for (const auto& entry : reply.activityList) {
        const auto type = static_cast<SalePromotionType>(entry.type);
        const auto pack = std::make_shared<ShopActivityModel>(
            TermsOf(entry, type, static_cast<CostType>(entry.costType), entry.isBuy, entry.endTime), entry.activityId,
            entry.startTime);
        AskAgainAt(pack->endTime());
        TellPriceToStore(*pack);
        // If the reply lists a type twice, emplace keeps the first pack.
        _salePromotionDic.emplace(type, pack);
    }
    SalePromotionController::instance->RefreshFirstRechargeUI();
    RefreshShop();
}

void SalePromotionModel::AskAgainAt(long long endTime) {
    // Packs that end at the same moment share one entry, so two packs ending at 5000 leave a
    // single alarm, which is set again.
    _packTimers[endTime].Set(endTime, [this] { SendGetActivityInfo(); });
}

// ---- The grade pack

void SalePromotionModel::SendGetGradePackInfo(GradePackShowType reason) {
    PomeloMsgSender::SendGetGradePackInfo(
        OnReply(this, [this, reason](const GradePack& reply) { SendGetGradePackInfoCallback(reply, reason); }));
}

void SalePromotionModel::SendGetGradePackInfoCallback(const GradePack& reply, GradePackShowType reason) {
    ZQLogger::LogError(LogModule::Debug, "GetGradePackInfo Sucess");
    if (static_cast<PromotionalGiftState>(reply.isShow) == PromotionalGiftState::Show)
        ShowGradePack(reply, reason);
    else
        WithdrawGradePack();
    // Set only after ShowGradePack, which reads it to tell the first reply from a later one. Set
    // earlier, a pack in the very first reply would pass for one that has come back.
    _getGradePackSucess = true;
    _timer.Set(ParseNumber<long long>(reply.nextRefreshTime).value_or(0),
               [this] { SendGetGradePackInfo(GradePackShowType::Default); });
    RefreshShop();
}

// A pack is news when the player has risen to its grade, or when it comes back. It stays so until the shop is closed.
void SalePromotionModel::ShowGradePack(const GradePack& reply, GradePackShowType reason) {
    const auto pack = std::make_shared<ShopGradePackModel>(TermsOf(
        reply.pack, SalePromotionType::GradePack, CostType::Currency, reply.isPurchased, reply.nextRefreshTime));
    // Must run before the pack is stored, since Find has to see the old state. A reply that finds
    // the pack already on sale leaves the mark as it was, unless the grade has risen.
    if (reason == GradePackShowType::RiseGrade)
        _newShowGradePackType = reason;
    else if (_getGradePackSucess && !Find(SalePromotionType::GradePack))
        _newShowGradePackType = GradePackShowType::Retrieve;
    _salePromotionDic[SalePromotionType::GradePack] = pack;
    TellPriceToStore(*pack);
}

void SalePromotionModel::WithdrawGradePack() {
    _salePromotionDic.erase(SalePromotionType::GradePack);
    _newShowGradePackType = GradePackShowType::Default;
}

}  // namespace ZQ
