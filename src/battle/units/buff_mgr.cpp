// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/buff_mgr.h"

namespace ZQ {

std::shared_ptr<Buff> BuffMgr::GenerateBuff(Character* character, const SkillBase& skillBase, Character* source) {
    return {};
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
