#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/routine.h"
#include "game/core/effects/effect.h"

namespace ZQ {

// The marks on the ground that show how far a skill card reaches. Each has a number, which travels with the command of
// its card and comes back when that runs.
class SkillRangeEffectMgr {
public:
    static std::unique_ptr<SkillRangeEffectMgr> instance;

    EffectHandle GenerateEffect(engine::Vec3 pos, const std::string& effectID);  // none without such an effect
    void RemoveEffect(int uniqueID);
    static engine::Routine RemoveEffectDelay(int uniqueID);  // after five seconds, whatever became of the command
    void Clear();                                            // at the end of a battle: numbers begin anew

private:
    int unique_id = 0;
    std::vector<EffectHandle> _skillRangeEffects;
};

}  // namespace ZQ
