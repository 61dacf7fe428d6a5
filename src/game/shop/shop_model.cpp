/*
 * Keeps the shop's offers and carries out purchases paid in gold or diamonds. Take replaces all
 * the lists from one server reply, tells the store its default prices and saves the time of the
 * next refresh. The Buy methods send a request along with the model; their handlers get that model
 * back with the reply, deduct the price, have the controller refresh and then run the caller's
 * callback. Prices and limits of cards are shared by rarity in ShopCardModel, so Take and a card
 * purchase both write them.
 */
#include "game/shop/shop_model.h"
#include "game/core/on_reply.h"

#include <algorithm>

#include "base/file_helper.h"
#include "base/text.h"
#include "data/tables/rewards.h"
#include "game/account/accout.h"
#include "game/cards/card_ui_controller.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/shop/shop_controller.h"
#include "game/shop/store/store.h"
#include "net/messages/shop.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

ShopDiamondModel DiamondPackOf(const ShopModel::Offers::SellJewelInfo& entry) {
    return {.itunesID = entry.itunesId,
            .cost = entry.costRMB,
            .diamondNum = entry.jewelOutput,
            .isFirstRecharge = entry.isFirstRecharge == 1,
            .extraPercent = entry.jewelPercent,
            .extraNum = entry.jewelExtra,
            .limitBuyCount = entry.limitBuyCount,
            .todayBuyCount = entry.todayBuyCount,
            .desc = entry.description,
            .iconName = entry.iconName};
}

ShopPropsModel PropOf(const ShopModel::Offers::SellPropsInfo& entry) {
    // The description is reached in two steps, from the award's row to its DescriptionId. Without
    // a row for the award it stays null, so users of the prop must allow for that.
    const SDAward* award = SDAward::GetElement(Str(entry.mainAwardId));
    return {.id = entry.propsID,
            .costVal = entry.costCount,
            .costType = static_cast<CostType>(entry.costType),
            .itunesID = entry.itunesId,
            .limitCnt = entry.limitBuyCount,
            .buyCnt = entry.todayBuyCount,
            .propsType = static_cast<PropsType>(entry.propsType),
            .sdAwardDescription = award ? SDAwardDescription::GetElement(Str(award->DescriptionId)) : nullptr};
}

template <class Item>
void Append(ShopModel::Items<Item>& items, Item item) {
    items.push_back(std::make_shared<Item>(std::move(item)));
}

}  // namespace

// The lists are emptied first, so a kind that the reply leaves out ends up with nothing to sell.
// Models held elsewhere by shared_ptr live on, but are no longer in the lists.
void ShopModel::Take(const Offers& offers) {
    _cards.clear();
    _boxModels.clear();
    _goldModels.clear();
    _diamondModels.clear();
    _propsModels.clear();
    // A time that cannot be parsed becomes 0 and is saved as such, so
    // CheckNeedRequestNextRefreshTime then asks for a new list at any positive server time.
    nextRefreshTime = ParseNumber<long long>(offers.nextRefreshTime).value_or(0);

    if (offers.sellCardInfoList.present()) TakeCards(offers);
    for (const auto& box : offers.sellBoxInfoList)
        Append(_boxModels, {box.boxId, box.costJewel, box.boxGrade, box.boxSeat});
    for (const auto& gold : offers.sellGoldInfoList)
        Append(_goldModels, {gold.goldOutput, gold.costJewel, gold.iconName, gold.description});
    for (const auto& diamonds : offers.sellJewelInfoList) {
        Append(_diamondModels, DiamondPackOf(diamonds));
        _controller.store().SetDefaultPrice(diamonds.itunesId, diamonds.costRMB);
    }
    for (const auto& prop : offers.sellPropInfoList) {
        Append(_propsModels, PropOf(prop));
        // Props without a product id are not paid through the store, so they get no default price
        // there.
        if (!prop.itunesId.empty()) _controller.store().SetDefaultPrice(prop.itunesId, prop.costCount);
    }
    SaveNextRefreshTime(nextRefreshTime);
}

void ShopModel::TakeCards(const Offers& offers) {
    // The costs by rarity are static and outlive the former cards, so they are cleared before the
    // new cards are added.
    ShopCardModel::ClearRarityCostDic();
    for (const auto& card : offers.sellCardInfoList) {
        // Without a card controller there is nothing to compare with, and the card counts as new.
        const bool isNew = !CardUIController::instance || CardUIController::instance->CheckIfCardIsNew(card.cardId);
        Append(_cards, {card.cardId, card.costGold, card.batchTenCostGold, isNew, card.cardRarity});
    }
    for (const auto& count : offers.cardCountInfoList)
        ShopCardModel::SetBuyCntLimit(static_cast<RarityType>(count.cardGrade), count.purchased, count.limit);
}

std::shared_ptr<ShopPropsModel> ShopModel::GetPropsModelByID(int id) const {
    // The projection reads id through the shared_ptr. With a duplicate id the first prop wins.
    const auto found = std::ranges::find(_propsModels, id, &ShopPropsModel::id);
    return found == _propsModels.end() ? nullptr : *found;
}

void ShopModel::SaveNextRefreshTime(long long nextRefreshTime) {
    FileHelper::WriteFile(Str(nextRefreshTime), FileHelper::GetPath(fileName));
}

bool ShopModel::CheckNeedRequestNextRefreshTime() {
    const auto stored = ParseNumber<long long>(FileHelper::ReadFile(FileHelper::GetPath(fileName)));
    // The stored time itself is not yet past: with 1000 stored, server time 1000 gives false and
    // 1001 gives true. The time manager must exist once a stored time could be read.
    return !stored || *stored < SceneServerTimeMgr::instance->serverTime();
}

void ShopModel::BuyCard(std::shared_ptr<ShopCardModel> model, int count, std::function<void()> callback) {
    const auto onReply = [this, count, callback](const auto& data, auto card) {
        OnBuyCardCallback(data, *card, count, callback);
    };
    // OnBuyCardCallback looks at the reply's code itself, so the reply goes there through
    // WhileAlive, not OnReply as for boxes and gold.
    PomeloMsgSender::SendBuyShopCard(model, count, WhileAlive(this, onReply));
}

void ShopModel::OnBuyCardCallback(const CardReply& data, const ShopCardModel& model, int count,
                                  const std::function<void()>& callback) {
    // This stands before the refusal check, which returns: a card that is no longer sold must
    // still make the shop load its list again.
    if (NetworkHelper::CheckPomeloCodeIsCardNotExit(data.code)) _controller.GetShopInfo(false, nullptr);
    if (NoteIfRefused(data)) return;

    const RarityType rarity = model.cardRarity;
    // The price has to be read before UpdateRarityCost overwrites it with the next one. If a
    // single card costs 100 now and 120 next, gold becomes 100, the table then holds 120, and 100
    // is deducted. Prices exist for 1 and 10 cards.
    int gold = 0;
    if (count == 1) gold = ShopCardModel::GetOneCost(rarity);
    if (count == 10) gold = ShopCardModel::GetTenCost(rarity);
    ShopCardModel::UpdateRarityCost(rarity, data.nextCostGold, data.nextTenCostGold);
    if (ShopCardModel::UpdateBuyCnt(rarity, count)) _controller.RefreshShopUI();
    Accout::ReduceGold(gold);
    _controller.RefreshGameinfo();
    if (CardUIController::instance) CardUIController::instance->UpdateCards({BoxCard{model.cardID, count}});
    if (callback) callback();
}

void ShopModel::BuyBox(std::shared_ptr<ShopBoxModel> model, std::function<void()> callback) {
    const auto onReply = [this, callback](const auto& data, auto box) { OnBuyBoxCallBack(data, *box, callback); };
    PomeloMsgSender::SendBuyShopBox(model, OnReply(this, onReply));
}

void ShopModel::OnBuyBoxCallBack(const BoxReply& data, const ShopBoxModel& model,
                                 const std::function<void()>& callback) {
    Accout::ReduceDiamond(model.costDiamond);
    _controller.RefreshGameinfo();
    if (callback) callback();
    // The shop may have been closed while the request was under way; the box is then left to
    // ShowBoxLater instead of opening over another screen. The diamonds are deducted in both
    // cases.
    if (!_controller.IsShopShown()) return CommondAwardHelper::ShowBoxLater(model.boxId, data.cardList);
    _controller.OpenShopBoxOpenPanel(CommondAwardHelper::ToBoxCards(data.cardList), model);
    _controller.HideUI();
}

void ShopModel::BuyGold(std::shared_ptr<ShopGoldModel> model, std::function<void()> callback) {
    const auto onReply = [this, callback](const auto&, auto pack) { OnBuyGold(*pack, callback); };
    PomeloMsgSender::SendBuyShopGold(model, OnReply(this, onReply));
}

// Nothing is read from the reply: the price and the gold come from the model that was sent. The
// gold is handed to the controller rather than added here.
void ShopModel::OnBuyGold(const ShopGoldModel& model, const std::function<void()>& callback) {
    Accout::ReduceDiamond(model.costDiamond);
    _controller.OnGoldBuyCallback(model.goldOutput);
    _controller.RefreshGameinfo();
    if (callback) callback();
}

}  // namespace ZQ
