#pragma once
#include <optional>
#include <string>

#include "base/notification.h"

namespace ZQ {

struct StoreOrder {
    std::string productId;
    int activityId = -1;     // of a pack from the list, or of the limited offer
    std::string name, icon;  // what the player is asked about: a text id and a sprite
    int diamondNum = 0;      // of a diamond pack
};

// Where things are paid with money. It lives as long as the login.
class Store {
public:
    virtual ~Store() = default;

    virtual void SetDefaultPrice(const std::string& productId, int price) = 0;
    virtual void LoadProducts() = 0;
    virtual std::optional<std::string> LocalPrice(
        const std::string& productId) const = 0;                     // none before they are loaded
    virtual bool HasBought(const std::string& productId) const = 0;  // since the login

    // After ShopController::BeginBuyCommodity. Never inside this call, the goods reach the features and `OnBought` is
    // told; however it ends, the shop is free for the next purchase afterwards.
    virtual void Buy(const StoreOrder& order) = 0;
    virtual void Abandon() = 0;  // the shop's windows are going
    Notification<const std::string&> OnBought;

    // For labels. Without a local price it is the server's, and the products are loaded for the next time.
    std::string PriceText(const std::string& productId, int cost);
};

}  // namespace ZQ
