/*
 * Builds buffs from skill rows and settles what happens when one meets the buffs a unit already
 * has. GenerateBuff takes the maker from the table of skill kinds, and AddBuff then refuses the
 * result, lets it refresh or replace a running buff, or puts it into the unit's currentBuff and
 * starts it. That list is the only state used here, and its searches return the first match in
 * order of adding.
 */
#include "battle/units/buff_mgr.h"

#include <algorithm>

#include "base/log.h"
#include "battle/skills/skill_kinds.h"
#include "battle/units/character.h"
#include "data/tables/skills.h"

namespace ZQ {

namespace {

// The property is a pointer to a field or a method of Buff, which std::ranges::find applies
// through the shared pointer.
template <class Value, class Property>
std::shared_ptr<Buff> FirstBuff(const Character* character, const Value& value, Property property) {
    const auto found = std::ranges::find(character->currentBuff, value, property);
    return found != character->currentBuff.end() ? *found : nullptr;
}

}  // namespace

std::shared_ptr<Buff> BuffMgr::GenerateBuff(Character* character, const SkillBase& skillBase, Character* source) {
    const SkillKind* kind = FindSkillKind(skillBase.SkillType);
    if (kind && kind->buff) return kind->buff(skillBase, character, source);
    EngineLog("can not find skill type ", skillBase.SkillType, " when generated buff ");
    return nullptr;
}

void BuffMgr::AddBuff(Character* character, std::shared_ptr<Buff> buff) {
    if (!buff) return;
    // The refresh is tried first, so a buff of the same skill is never measured against its own
    // group. The second check also acts: it ends the rival it beats.
    if (!buff->allowOverlay() && (CheckBuffRefresh(character, *buff) || !CheckBuffReplaceRule(character, *buff)))
        return;
    character->AddBuff(buff);
    // The buff starts only when it is in the list, so one that ends itself at once can be found
    // there and taken out.
    buff->DoBuff();
}

bool BuffMgr::CheckBuffRefresh(Character* character, const Buff& buff) {
    const auto running =
        buff.buffType == SkillType::SkillStun ? GetStunBuff(character) : GetCharacterBuff(character, buff.skillID());
    if (running) running->Refresh();
    return running != nullptr;
}

bool BuffMgr::CheckBuffReplaceRule(Character* character, const Buff& buff) {
    const auto rival = FirstBuff(character, buff.groupID(), &Buff::groupID);
    // A group without a running buff lets the newcomer in. Otherwise a running priority of 2 turns
    // away a 1, while a 3 ends the running one.
    if (!rival) return true;
    if (buff.priority() < rival->priority()) return false;
    rival->OnBuffRemove();
    return true;
}

std::shared_ptr<Buff> BuffMgr::GetCharacterBuff(const Character* character, std::optional<std::string_view> skillID) {
    return FirstBuff(character, skillID, &Buff::skillID);
}

std::shared_ptr<Buff> BuffMgr::GetStunBuff(const Character* character) {
    return FirstBuff(character, SkillType::SkillStun, &Buff::buffType);
}

void BuffMgr::DisperseBuff(Character* character, BuffEffectType buffEffectType) {
    // A copy, because OnBuffRemove may take the buff out of the unit's list during the walk.
    const auto buffs = character->currentBuff;
    for (const auto& buff : buffs)
        if (buff->disperseable() && buff->buffEffectType() == buffEffectType) buff->OnBuffRemove();
}

}  // namespace ZQ
