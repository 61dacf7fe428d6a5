#pragma once
#include <initializer_list>
#include <string>
#include <vector>

#include "game/rewards/awards/item_award_data.h"
#include "game/shop/shop_types.h"

namespace engine {
class Button;
}

namespace ZQ {

class UIBaseWindow;
enum class AwardType;
struct BoxCard;
namespace Protocol {
struct Award;
}

// What the shop and its offers all do.
struct ShopHelper {
    static std::string Path(const char* layout);  // in the shop's folder
    static void RefreshMainUI();

    static bool CanPay(CostType type, int cost);  // money always can
    static void Pay(CostType type, int cost);     // money is paid in the store

    // Books the awards of these types and skips the others. The entries are for ShowAwards.
    static ItemAwardList BookAwards(const std::vector<Protocol::Award>& awards, std::initializer_list<AwardType> types);
    static void BookCards(const std::vector<BoxCard>& cards);
    static ItemAwardList EntriesOf(const std::vector<BoxCard>& cards);
    static void ShowAwards(const ItemAwardList& entries, UIBaseWindow* lastWindow);  // nothing without entries

    static void Light(engine::Button* button, bool isLit);  // else grey; it takes clicks either way
    static void Offer(engine::Button* button, bool isOn);   // else grey, and takes none
};

}  // namespace ZQ
