/*
 * Declares the model behind the shop's windows: lists of offers to read, and purchases that end in
 * a callback. Replies arrive later, so the object must be owned by a shared_ptr for
 * enable_shared_from_this to work. Take fills the lists, and until its first call they are empty.
 */
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "game/shop/models/shop_card_model.h"
#include "game/shop/models/shop_item_models.h"

namespace ZQ {

class ShopController;
namespace Protocol::ServerResponseInterFace::SceneConnector::ShopHandler {
// Declared here and used just by reference, so that this header does not pull in the messages.
struct GetNewShopList;
struct BuyBox;
struct BuyCard;
}  // namespace Protocol::ServerResponseInterFace::SceneConnector::ShopHandler

// What the shop sells today, and the purchases of cards, boxes and gold.
class ShopModel : public std::enable_shared_from_this<ShopModel> {
public:
    using Offers = Protocol::ServerResponseInterFace::SceneConnector::ShopHandler::GetNewShopList;
    // Shared, so that a purchase under way can keep its model while Take replaces the lists.
    template <class Item>
    using Items = std::vector<std::shared_ptr<Item>>;

    static constexpr const char* fileName = "NextRefreshTime";

    explicit ShopModel(ShopController& controller) : _controller(controller) {}

    void Take(const Offers& offers);
    // These return the live lists, not copies. Take clears them, so no iterator or element
    // reference may be kept across it.
    const Items<ShopCardModel>& cards() const { return _cards; }
    const Items<ShopBoxModel>& boxModels() const { return _boxModels; }
    const Items<ShopGoldModel>& goldModels() const { return _goldModels; }
    const Items<ShopDiamondModel>& diamondModels() const { return _diamondModels; }
    const Items<ShopPropsModel>& propsModels() const { return _propsModels; }
    std::shared_ptr<ShopPropsModel> GetPropsModelByID(int id) const;

    // No server sells a new list before its time.
    int refreshCnt() const { return _refreshCnt; }
    int nextRefreshCost() const { return _nextRefreshCost; }

    // Take sets this and writes the same value to the file; setting it directly does not save it.
    long long nextRefreshTime = 0;  // server time
    static void SaveNextRefreshTime(long long nextRefreshTime);
    static bool CheckNeedRequestNextRefreshTime();  // the stored time has passed, or none can be read

    // The count is 1 or 10, the two that have a price. The callback may be empty, and it does not
    // run when the card is refused.
    void BuyCard(std::shared_ptr<ShopCardModel> model, int count, std::function<void()> callback);
    void BuyBox(std::shared_ptr<ShopBoxModel> model, std::function<void()> callback);
    void BuyGold(std::shared_ptr<ShopGoldModel> model, std::function<void()> callback);

private:
    using CardReply = Protocol::ServerResponseInterFace::SceneConnector::ShopHandler::BuyCard;
    using BoxReply = Protocol::ServerResponseInterFace::SceneConnector::ShopHandler::BuyBox;

    // Appends to _cards, so Take must have cleared them before.
    void TakeCards(const Offers& offers);
    void OnBuyCardCallback(const CardReply& data, const ShopCardModel& model, int count,
                           const std::function<void()>& callback);
    void OnBuyBoxCallBack(const BoxReply& data, const ShopBoxModel& model, const std::function<void()>& callback);
    void OnBuyGold(const ShopGoldModel& model, const std::function<void()>& callback);

    // Not owned; the controller has to outlive this model.
    ShopController& _controller;
    Items<ShopCardModel> _cards;
    Items<ShopBoxModel> _boxModels;
    Items<ShopGoldModel> _goldModels;
    Items<ShopDiamondModel> _diamondModels;
    Items<ShopPropsModel> _propsModels;
    int _refreshCnt = 0, _nextRefreshCost = 0;
};

}  // namespace ZQ
