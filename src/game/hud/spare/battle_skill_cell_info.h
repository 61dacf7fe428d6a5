#pragma once
#include "engine/widget.h"

namespace ZQ {

struct SkillBase;

// A skill as a line: its picture and what it does.
class BattleSkillCellInfo : public engine::Component {
public:
    void Init(const SkillBase& skill);
    void Show();
    void Hide();

private:
    engine::Ref<engine::Sprite> skillIcon;
    engine::Ref<engine::Label> skillDesc;

    BOOST_DESCRIBE_CLASS(BattleSkillCellInfo, (), (), (), (skillIcon, skillDesc))
};

}  // namespace ZQ
