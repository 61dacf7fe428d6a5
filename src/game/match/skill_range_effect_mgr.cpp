/*
 * Plays effects through EffectMgr and keeps their handles under running numbers, so that a mark
 * can be stopped by number alone. RemoveEffect may be called twice for one number, by the command
 * and by the delay; the second call finds nothing.
 */
#include "game/match/skill_range_effect_mgr.h"

#include "game/core/effects/effect_mgr.h"

namespace ZQ {

std::unique_ptr<SkillRangeEffectMgr> SkillRangeEffectMgr::instance;

EffectHandle SkillRangeEffectMgr::GenerateEffect(engine::Vec3 pos, const std::string& effectID) {
    const EffectHandle effect = EffectMgr::instance->PlayEffect(pos, effectID);
    // An effect that fails to play uses up no number.
    if (!effect) return nullptr;
    effect->SetUniqueID(unique_id++);
    _skillRangeEffects.push_back(effect);
    return effect;
}

void SkillRangeEffectMgr::RemoveEffect(int uniqueID) {
    std::erase_if(_skillRangeEffects, [uniqueID](const EffectHandle& effect) {
        if (effect->uniqueID() != uniqueID) return false;
        effect->Stop();
        return true;
    });
}

engine::Routine SkillRangeEffectMgr::RemoveEffectDelay(int uniqueID) {
    co_await engine::Seconds{5};
    // The manager may have gone during the five seconds.
    if (instance) instance->RemoveEffect(uniqueID);
}

void SkillRangeEffectMgr::Clear() {
    for (const EffectHandle& effect : _skillRangeEffects) effect->Stop();
    _skillRangeEffects.clear();
    unique_id = 0;
}

}  // namespace ZQ
