#pragma once
#include <functional>
#include <memory>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/shop/shop_types.h"

namespace ZQ {

struct ShopPropsModel;

// What the two windows that sell props share: the prop's picture, and how long the player's time card still runs.
class PropWindow : public UIBaseWindow {
public:
    void Init(std::shared_ptr<ShopPropsModel> model);  // again when the list has changed
    const ShopPropsModel* model() const { return _model.get(); }

protected:
    void Created() override;
    void Frame() override;
    void Destroyed() override;

    virtual void Refresh() = 0;
    void ShowTimeOf(PropsType timeCard, engine::Label* label);  // and keeps it up to date
    bool CheckCanBuy() const;                                   // tells the player when not
    std::function<void()> OnBuySucceed(int count);

    engine::Ref<engine::Sprite> icon, frameSprite;
    engine::Ref<engine::Label> title;
    engine::Ref<engine::Button> close;
    engine::Ref<engine::Node> valid, invalid;  // something is left, or no card runs
    std::shared_ptr<ShopPropsModel> _model;

private:
    void RefreshTime();
    void Close();

    PropsType _timeCard{};
    engine::Ref<engine::Label> _timeLabel;
    long long _lastTime = 0;  // seconds

    BOOST_DESCRIBE_CLASS(PropWindow, (UIBaseWindow), (), (icon, frameSprite, title, close, valid, invalid), ())
};

}  // namespace ZQ
