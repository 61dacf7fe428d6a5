/*
 * Declares a window whose two buttons both end in Answer, which calls the function given to Ask.
 */
#pragma once
#include <functional>
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

struct StoreOrder;

// The test store's question: take it, or not.
class TestStoreUI : public UIBaseWindow {
public:
    // Buy passes this to ShopHelper::Path to find the layout.
    static constexpr const char* NAME = "TestStorePanel";

    void Ask(const StoreOrder& order, const std::string& price, std::function<void(bool isTaken)> onAnswer);

protected:
    void Created() override;

private:
    void OnTake() { Answer(true); }
    void OnCancel() { Answer(false); }
    void Answer(bool isTaken);

    engine::Ref<engine::Sprite> iconSprite;
    engine::Ref<engine::Label> itemLabel, priceLabel;
    // Created uses both right after Init, so they must be set by then.
    engine::Ref<engine::Button> takeBtn, cancelBtn;
    std::function<void(bool)> _onAnswer;

    // Boost.Describe finds just the members listed here.
    BOOST_DESCRIBE_CLASS(TestStoreUI, (UIBaseWindow), (), (),
                         (OnCancel, iconSprite, itemLabel, priceLabel, takeBtn, cancelBtn))
};

}  // namespace ZQ
