/*
 * Shows an order and reports the player's answer once. Created connects the buttons, then Ask
 * stores the callback and fills the labels; without a stored callback, Answer does nothing.
 */
#include "game/shop/store/test_store_ui.h"

#include <utility>

#include "base/text.h"
#include "data/ids_helper.h"
#include "game/shop/store/store.h"

namespace ZQ {

void TestStoreUI::Created() {
    Init();
    takeBtn->clicked.Add(this, &TestStoreUI::OnTake);
    cancelBtn->clicked.Add(this, &TestStoreUI::OnCancel);
}

void TestStoreUI::Ask(const StoreOrder& order, const std::string& price, std::function<void(bool)> onAnswer) {
    _onAnswer = std::move(onAnswer);
    const std::string name = IDSHelper::GetText(order.name);
    // With 60 diamonds the label ends in " x60".
    itemLabel->text(order.diamondNum > 0 ? Str(name, " x", order.diamondNum) : name);
    iconSprite->spriteName(order.icon);
    priceLabel->text(price);
}

void TestStoreUI::Answer(bool isTaken) {
    // Emptied before onAnswer runs, so a new Ask from inside it is kept.
    const auto onAnswer = std::exchange(_onAnswer, nullptr);
    if (!onAnswer) return;  // a second tap while it closes
    DestroyUIAfterAnimation();
    onAnswer(isTaken);
}

}  // namespace ZQ
