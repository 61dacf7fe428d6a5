#pragma once
#include <string>

#include "engine/widget.h"

namespace ZQ {

struct SDCard;
struct SkillBase;

// What the skill of a unit, or the crystal card, is that the player holds.
class BattleSkillInfo : public engine::Component {
public:
    void InitData(const SkillBase& skill, int cardLvl);
    void InitCrystal(const SDCard& heroCard);
    void Show(engine::Vec3 position);  // above that place of the world
    void Hide();

protected:
    void Created() override { _skillLevel = skillLevel->text(); }

private:
    engine::Ref<engine::Label> skillName, skillLevel, skillDesc;
    std::string _skillLevel;  // the format of the level

    BOOST_DESCRIBE_CLASS(BattleSkillInfo, (), (), (), (skillName, skillLevel, skillDesc))
};

}  // namespace ZQ
