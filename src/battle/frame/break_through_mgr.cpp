// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/break_through_mgr.h"

namespace ZQ {

BreakThroughMgr::BreakThroughMgr() {}

void BreakThroughMgr::CheckShutDown(const Character& unit) {}

void BreakThroughMgr::DoBreakthroughCheck(const Character& unit) {}

void BreakThroughMgr::DoFirstBloodCheck(const Character& unit) {}

void BreakThroughMgr::CheckContiousBreakCount(const Character& unit) {}

void BreakThroughMgr::CheckAllBreakCount(const Character& unit) {}

void BreakThroughMgr::ShowEffect(BreakThroughEffect effect) {}

const std::vector<const SDFirstBlood*>& BreakThroughMgr::Rows(BreakThroughType type) const {
    static std::vector<const SDFirstBlood*> none;
    return none;
}

}  // namespace ZQ
