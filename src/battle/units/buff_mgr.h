#pragma once
#include <memory>
#include <optional>
#include <string_view>

#include "battle/frame/battle_singleton.h"
#include "battle/units/buff.h"

namespace ZQ {

// Makes buffs and decides what a new one does to those that a unit has.
class BuffMgr : public BattleSingleton<BuffMgr> {
public:
    // The kind table stands in battle/skills/skill_kinds.cpp. None, with a log line, for a kind without a buff.
    std::shared_ptr<Buff> GenerateBuff(Character* character, const SkillBase& skillBase, Character* source);
    // A stacking buff is added as it is. Else the same skill, or any stun for a stun, is refreshed, and of one group
    // the larger priority stays, the newcomer on a tie. Ignores none.
    void AddBuff(Character* character, std::shared_ptr<Buff> buff);

    static std::shared_ptr<Buff> GetCharacterBuff(const Character* character, std::optional<std::string_view> skillID);
    static std::shared_ptr<Buff> GetStunBuff(const Character* character);
    static void DisperseBuff(Character* character, BuffEffectType buffEffectType);

private:
    static bool CheckBuffRefresh(Character* character, const Buff& buff);
    static bool CheckBuffReplaceRule(Character* character, const Buff& buff);  // whether it may come in
};

}  // namespace ZQ
