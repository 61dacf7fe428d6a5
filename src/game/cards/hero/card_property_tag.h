#pragma once
#include "engine/widget.h"
#include "game/cards/hero/card_page.h"

namespace ZQ {

struct SDCard;
struct SDHeroCard;

// A hero's description and values. Where it can be upgraded now, each has behind it what the next level adds.
class CardPropertyTag : public CardPage {
public:
    void InitCard(const SDCard& card, bool canUpgrade);
    void Refresh() override;

private:
    int LevelToCompare() const;
    void ShowKind(const SDHeroCard& hero);
    void ShowValues(const SDHeroCard& hero, const SDHeroCard& next);

    engine::Ref<engine::Label> Hp, atk, def, atkSpeed, manaRecovery, atkDis;
    engine::Ref<engine::Label> info, atkType, armorType, cost, breakDamageVal;
    engine::Ref<engine::Sprite> atkTypeSprite, armorSprite, sex;
    const SDCard* _sdCard = nullptr;
    bool _canUpgrade = false;

    BOOST_DESCRIBE_CLASS(CardPropertyTag, (), (), (),
                         (Hp, atk, def, atkSpeed, manaRecovery, atkDis, info, atkType, armorType, cost, breakDamageVal,
                          atkTypeSprite, armorSprite, sex))
};

}  // namespace ZQ
