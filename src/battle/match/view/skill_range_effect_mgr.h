#pragma once

namespace ZQ {

// The marks on the ground that show how far a skill card reaches.
class SkillRangeEffectMgr {
public:
    static inline SkillRangeEffectMgr* instance = nullptr;

    void Clear() {}
};

}  // namespace ZQ
