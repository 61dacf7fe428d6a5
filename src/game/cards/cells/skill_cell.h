#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct SkillBase;

// One skill of a hero, and the texts of all skills.
class SkillCell : public ZQCell {
public:
    static constexpr const char* SKILL_CELL_NAME = "CardInfoSkillCell";

    static std::string GetSkillDesc(const SkillBase& skill);
    static std::string GetSkillSimpleDesc(const SkillBase& skill);
    // "Stuns {0} foes for {1} s|TargetCount|StunTimeRead": behind the text stand the columns that fill it.
    static std::string GetSkillDetailDesc(const SkillBase& skill, const std::string& pattern);

    void Init(const std::string& skillID, int level);

    engine::Ref<engine::Label> skillName, skillLevel;
    engine::Ref<engine::Sprite> skillIcon;
    std::string description;  // shown while the cell is held

    BOOST_DESCRIBE_CLASS(SkillCell, (ZQCell), (skillName, skillLevel, skillIcon), (), ())
};

}  // namespace ZQ
