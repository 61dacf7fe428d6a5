#pragma once
#include <vector>

#include "game/core/effects/effect.h"
#include "game/hud/hand/battle_card.h"

namespace ZQ {

class Character;
struct SDSkillCard;
struct SkillBase;

// A card that is paid in crystal. Over the board it becomes the mark of its reach, and those whom it would reach glow.
class SkillCardUI : public BattleCard {
public:
    SkillCardUI() { _cardType = cardType::skillCard; }

    void SetCardData(const SDCard& cardData) override;
    void ShowCardInfo() override;
    void HideCardInfo() override;

    void OnDragDropStart();
    void UpdateCardPos();
    void ReleaseCard(bool dropped);

protected:
    void Frame() override;

private:
    void ShowRangeEffect(engine::Vec3 pos);
    void HideRangeEffect();
    void SetSelectCharacter();
    void ResetCharacterShader();
    void DoReleaseSkill();

    const SDSkillCard* sdSkillCard = nullptr;
    const SkillBase* _skillbase = nullptr;
    int _rangeEffectSize = 1;   // the radius, in world units
    EffectHandle _rangeEffect;  // while it aims
    engine::Vec3 _skillCardPos{0};
    std::vector<Character*> _lastSelectedCharacters;

    BOOST_DESCRIBE_CLASS(SkillCardUI, (BattleCard), (), (), ())
};

}  // namespace ZQ
