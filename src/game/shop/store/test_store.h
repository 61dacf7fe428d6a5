#pragma once
#include <map>
#include <set>

#include "engine/object.h"
#include "game/shop/store/store.h"

namespace ZQ {

class ShopController;
class TestStoreUI;
struct PurchaseReport;

// A store that takes no money, and says so. The server in this process books what the player takes.
class TestStore : public Store {
public:
    explicit TestStore(ShopController& shop) : _shop(shop) {}

    void SetDefaultPrice(const std::string& productId, int price) override { _prices[productId] = price; }
    void LoadProducts() override {}  // it knows every price that it was told
    std::optional<std::string> LocalPrice(const std::string& productId) const override;
    bool HasBought(const std::string& productId) const override { return _bought.contains(productId); }
    void Buy(const StoreOrder& order) override;
    void Abandon() override;

private:
    static bool CheckServer();
    void Take(const StoreOrder& order);
    static void CountMoney(int price);
    void Deliver(const std::string& productId, const PurchaseReport& report);

    ShopController& _shop;
    std::map<std::string, int> _prices;
    std::set<std::string> _bought;
    engine::Ref<TestStoreUI> _window;
};

}  // namespace ZQ
