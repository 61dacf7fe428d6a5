#pragma once

namespace ZQ {

struct SkillBase;

// What designers got wrong in skill records. Each is found, and logged, once.
class SkillCheck {
public:
    // Its trigger finds the parameters that it reads. A unit is never offered a skill without them.
    static bool HasTriggerParams(const SkillBase& skill);
    // It starts a skill that starts it again, on and on: the follow-up is then left out.
    static bool LeadsToItself(const SkillBase& skill);
};

}  // namespace ZQ
