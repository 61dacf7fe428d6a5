#pragma once
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

// The values of a unit that the next wave may bring.
class TowerCardInfo : public engine::Component {
public:
    bool SetCardInfo(const std::string& cardID);  // false without its rows
    void Show() { node()->active(true); }
    void Hide() { node()->active(false); }

protected:
    void Created() override { Hide(); }

private:
    engine::Ref<engine::Label> cardName, hp, atk, atkType, armor, armorType, atkSpeed, desc;
    engine::Ref<engine::Sprite> atkTypeSprite, armorTypeSprite;

    BOOST_DESCRIBE_CLASS(TowerCardInfo, (), (), (),
                         (cardName, hp, atk, atkType, atkTypeSprite, armor, armorType, armorTypeSprite, atkSpeed, desc))
};

}  // namespace ZQ
