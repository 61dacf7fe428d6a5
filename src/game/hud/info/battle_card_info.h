#pragma once
#include "engine/widget.h"

namespace ZQ {

struct SDCard;

// What the card in the hand is that the player holds. It grows upwards with the card's skills.
class BattleCardInfo : public engine::Component {
public:
    void InitData(const SDCard& card);
    void Show(engine::Vec3 position);  // above that place of the world
    void Hide();

protected:
    void Created() override;
    void Enabled() override { ResizeInfoPosition(); }

private:
    void InitName(const SDCard& card);
    void InitSkill(const SDCard& card);
    void ResizeInfoPosition();

    engine::Ref<engine::Label> cardName, hp, atkTypeLabel, atkVal, defTypeLabel, defVal, atkSpeed;
    engine::Ref<engine::Label> skillDesc, characterDesc, characterFlag;
    engine::Ref<engine::Sprite> atkType, defType, bottomSprite;
    engine::Vec3 _initPos{0};
    int _skillDescInitHeight = 0, _bottomSpriteInitHeight = 0;

    BOOST_DESCRIBE_CLASS(BattleCardInfo, (), (), (),
                         (cardName, hp, atkTypeLabel, atkVal, defTypeLabel, defVal, atkSpeed, skillDesc, characterDesc,
                          characterFlag, atkType, defType, bottomSprite))
};

}  // namespace ZQ
