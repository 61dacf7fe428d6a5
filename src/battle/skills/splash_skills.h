#pragma once
// Skills that spread over units that stand together.

#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillEjector;
struct SkillSputter;

class SkillSputterHelper : public SkillKindHelper<SkillSputter> {
public:
    using SkillKindHelper::SkillKindHelper;
    void DoSkill(Character* target) override;
};

// Jumps from unit to unit, and heals or hurts each.
class SkillEjectHelper : public SkillKindHelper<SkillEjector> {
public:
    SkillEjectHelper(Character* source, Character* target, const SkillBase* skillbase);
    void DoSkill(Character* target) override;

private:
    void Jump(Character* from);  // to another one near it, if there is one
    bool heals() const;

    int _skillEjectCnt = 0;    // jumps so far
    FixedNum _healVal;         // less with each
    Character* lastCharacter;  // where the chain comes from
};

}  // namespace ZQ
