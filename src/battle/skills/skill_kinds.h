#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "battle/skills/skill_type.h"

namespace ZQ {

class Buff;
class Character;
class SkillBaseHelper;
struct SkillBase;

// What belongs to a kind of skill: its table, its casts, and its buff where it has one.
struct SkillKind {
    SkillType type;
    const SkillBase* (*find)(std::string_view id);  // a record of its table, or none
    std::shared_ptr<SkillBaseHelper> (*cast)(Character* source, Character* target, const SkillBase* skill);
    std::shared_ptr<Buff> (*buff)(const SkillBase& skill, Character* owner, Character* source);  // or none
};

const SkillKind* FindSkillKind(std::string_view name);  // none for "Empty" and names that no kind has

}  // namespace ZQ
