#pragma once
#include "engine/widget.h"

namespace ZQ {

struct SkillBase;

// In a battle: what the skill card does that the player holds.
class SkillCardInfo : public engine::Component {
public:
    void InitData(const SkillBase& skill);
    void Show(float x, float y, float z);  // above that place of the world, at its own height
    void Hide();

private:
    engine::Ref<engine::Label> skillName, skillDesc;

    BOOST_DESCRIBE_CLASS(SkillCardInfo, (), (), (), (skillName, skillDesc))
};

}  // namespace ZQ
