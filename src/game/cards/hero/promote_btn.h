#pragma once
#include <string>

#include "engine/widget.h"

namespace ZQ {

struct SDCard;

// One form of a hero. A tap shows it in the hero's window.
class PromoteBtn : public engine::Component {
public:
    void Init(const std::string& sdCardID);  // without such a row the button hides
    const SDCard* sdCard() const { return _sdCard; }
    void SetBlueFocus(bool isVisible);

private:
    void OnClick();

    engine::Ref<engine::Sprite> icon, raritySprite, blueFocus;
    engine::Ref<engine::Label> cardName;
    const SDCard* _sdCard = nullptr;

    BOOST_DESCRIBE_CLASS(PromoteBtn, (), (), (), (icon, raritySprite, blueFocus, cardName, OnClick))
};

}  // namespace ZQ
