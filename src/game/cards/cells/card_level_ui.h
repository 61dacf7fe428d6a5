#pragma once
#include <memory>

#include "engine/widget.h"

namespace ZQ {

class ServerCard;
struct SDCard;

// A hero's level and main values in one row. A tap opens its window.
class CardLevelUI : public engine::Component {
public:
    void Init(const std::shared_ptr<ServerCard>& card);

private:
    void OnClick();

    engine::Ref<engine::Sprite> icon;
    engine::Ref<engine::Label> cardName, cardLevel, atkLable, defLable, atkSpeed, Count;
    std::shared_ptr<ServerCard> _card;
    const SDCard* _sdCard = nullptr;
    int _cardCnt = 0;

    BOOST_DESCRIBE_CLASS(CardLevelUI, (), (), (),
                         (icon, cardName, cardLevel, atkLable, defLable, atkSpeed, Count, OnClick))
};

}  // namespace ZQ
