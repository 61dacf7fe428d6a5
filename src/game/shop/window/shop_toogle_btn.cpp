/*
 * Numbers a shop tab, writes its captions and plays its entry animation; SetIndex must run before
 * ResetAnimPosition, which returns to the position saved there.
 */
#include "game/shop/window/shop_toogle_btn.h"

namespace ZQ {

void ShopToogleBTN::SetIndex() {
    if (animator) toogleDefaultX = animator->node()->localPosition();
    const int tab = static_cast<int>(shopItemTable);
    // Tables before SalePromotion move back by six, so 0 becomes 6.
    index = shopItemTable < ShopItemTable::SalePromotion ? tab + 6 : tab;
}

void ShopToogleBTN::Refresh() {
    for (UILanguageHelper* label : {grayLabel, lightLabel}) {
        label->replaceStr = shopItemTable == ShopItemTable::SalePromotion ? "IDS_SalePromotion" : "";
        label->SetText();
    }
}

void ShopToogleBTN::PlayEnterAnim() {
    if (animator) animator->Play("shopbutton");
}

void ShopToogleBTN::ResetAnimPosition() {
    if (animator) animator->node()->localPosition(toogleDefaultX);
}

}  // namespace ZQ
