#pragma once
#include <string_view>

namespace ZQ {

struct SkillBase;

// What designers got wrong in skill records. Each is logged once.
class SkillCheck {
public:
    // It is of the kind that its id names, and its trigger finds the parameters that it reads. Others are left out.
    static bool IsSound(const SkillBase& skill, std::string_view kind);
    // It starts a skill that starts it again, on and on: the follow-up is then left out. Ask wherever one is made that
    // acts at once.
    static bool LeadsToItself(const SkillBase& skill);
};

}  // namespace ZQ
