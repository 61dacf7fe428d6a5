#pragma once
#include <string>

#include "engine/widget.h"

namespace ZQ {

class TavernWine;

// One wine in the tavern's window: ready, counting down, or sold out.
class WineUI : public engine::Component {
public:
    void Init(const TavernWine& wine);  // of the model, which outlives the window

protected:
    void Created() override;
    void Frame() override;

private:
    void ShowLeftTime();
    void OnBtnClick();

    engine::Ref<engine::Button> drinkBtn;
    engine::Ref<engine::Node> timeTip;
    engine::Ref<engine::Label> cnt, leftTime, soldOut;
    const TavernWine* _wine = nullptr;
    std::string _cntStr, _leftTimeStr;
    bool _lastCanDrink = true;  // as it is drawn

    BOOST_DESCRIBE_CLASS(WineUI, (), (), (), (drinkBtn, timeTip, cnt, leftTime, soldOut))
};

}  // namespace ZQ
