// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/buff_mgr.h"

#include "battle/skills/skill_kinds.h"
#include "core/base/log.h"
#include "data/tables/skills.h"

namespace ZQ {

std::shared_ptr<Buff> BuffMgr::GenerateBuff(Character* character, const SkillBase& skillBase, Character* source) {
    const SkillKind* kind = FindSkillKind(skillBase.SkillType);
    if (kind && kind->buff) return kind->buff(skillBase, character, source);
    EngineLog("can not find skill type ", skillBase.SkillType, " when generated buff ");
    return nullptr;
}

void BuffMgr::AddBuff(Character* character, std::shared_ptr<Buff> buff) {}

std::shared_ptr<Buff> BuffMgr::GetCharacterBuff(const Character* character, const std::optional<std::string>& skillID) {
    return {};
}

std::shared_ptr<Buff> BuffMgr::GetStunBuff(const Character* character) { return {}; }

void BuffMgr::DisperseBuff(Character* character, BuffEffectType buffEffectType) {}

bool BuffMgr::CheckBuffRefresh(Character* character, const Buff& buff) { return {}; }

bool BuffMgr::CheckBuffReplaceRule(Character* character, const Buff& buff) { return {}; }

}  // namespace ZQ
