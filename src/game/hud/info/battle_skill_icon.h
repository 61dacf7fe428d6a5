#pragma once
#include "engine/widget.h"

namespace ZQ {

struct SkillBase;

// A skill of a building or a unit. Held, it explains itself.
class BattleSkillIcon : public engine::Component {
public:
    void InitSkillData(const SkillBase& skillBase, int cardLvl);
    void Show();
    void Hide();

protected:
    void Created() override;

private:
    void OnHeld(bool held);

    engine::Ref<engine::Sprite> icon;
    const SkillBase* _skillbase = nullptr;
    int _cardLvl = 0;

    BOOST_DESCRIBE_CLASS(BattleSkillIcon, (), (), (), (icon))
};

}  // namespace ZQ
