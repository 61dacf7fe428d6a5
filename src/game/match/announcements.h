#pragma once
#include <deque>

#include "battle/frame/break_through_mgr.h"
#include "engine/routine.h"

namespace ZQ {

// Breakthroughs are announced one after the other, however fast they come.
class Announcements {
public:
    ~Announcements();
    void ShowEffect(const BreakThroughEffect& effect);

private:
    engine::Routine ShowEffectOneByOne();

    std::deque<BreakThroughEffect> _breakEffectList;
    engine::RoutineId _routine = 0;
};

}  // namespace ZQ
