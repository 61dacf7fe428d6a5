#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class BoxOpenPanel;
struct SDCard;

// One card out of a box. Hidden until it flies, and face down until it is tapped.
class BoxCardUI : public UIBaseWindow {
public:
    static constexpr const char* BOX_CARD__UI_NAME = "BoxCard";

    void InitCardData(const SDCard& row, int count, int index, BoxOpenPanel* panel);
    void RefreshUI() override;
    void SetCanClick(bool canClick);
    void PlayShow();
    void PlayHide();
    void PlayFlyScaleAnim();
    void PlayRotate();

    // Marks of the clip that turns it.
    void PlayCardFront();
    void RotateFinished();

protected:
    void Created() override;

private:
    static engine::Routine PlayTurnSound(engine::Ref<BoxCardUI> card);
    static engine::Routine FinishTurn(engine::Ref<BoxCardUI> card);
    void PlayCardBack();

    engine::Ref<engine::Sprite> portait, frame, newTips;
    engine::Ref<engine::Label> cardName, cardNum;
    engine::Ref<engine::Button> heroBTN, backBTN;
    engine::Ref<engine::Node> cardBackObj, cardFrontObj, epicObj, legendObj, _boxcardEffect;
    const SDCard* _cardData = nullptr;
    int _count = 0, _index = 0;
    engine::Ref<BoxOpenPanel> _boxOpenPanel;
    bool _turned = false;
    static constexpr float _delayTime = 0.5f;  // to look at it, before the turn counts as finished

    BOOST_DESCRIBE_CLASS(BoxCardUI, (UIBaseWindow), (PlayCardFront, RotateFinished), (),
                         (portait, frame, newTips, cardName, cardNum, heroBTN, backBTN, cardBackObj, cardFrontObj,
                          epicObj, legendObj))
};

}  // namespace ZQ
