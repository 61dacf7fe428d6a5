#pragma once
// The ways from a card's window to the shop.

namespace ZQ {

class UIBaseWindow;
enum class ShopItemTable;
struct SDCard;

void OpenShopTab(UIBaseWindow* from, ShopItemTable tab, bool backToMainUI = false);

// Opens the shop's offer of that card, and fetches the shop's list first where needed. A toast says when it is not
// sold.
void OfferCardInShop(int cardID, UIBaseWindow* lastWindow, UIBaseWindow* topWindow);

// Whether copies and gold pay for the level after that row. If not, the player is told what is missing, or offered
// gold.
bool CheckCanUpgrade(const SDCard* row, int copies, UIBaseWindow* window);

}  // namespace ZQ
