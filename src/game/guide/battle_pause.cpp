/*
 * Keeps a list of those who want the battle stopped. Hold adds one and stops the clock; Release
 * removes it and starts the clock again if the list is empty and no tutorial step runs.
 */
#include "game/guide/battle_pause.h"

#include <vector>

#include "battle/frame/time_mgr.h"
#include "engine/component.h"
#include "game/guide/battle_guide_mgr.h"

namespace ZQ {
namespace {

std::vector<engine::Ref<engine::Component>>& PauseHolders() {
    static std::vector<engine::Ref<engine::Component>> holders;
    // Destroyed holders are dropped at each access, so a window closed without Release can't block
    // the next resume.
    std::erase_if(holders, [](const auto& holder) { return !holder; });
    return holders;
}

}  // namespace

void BattlePause::Hold(engine::Component* holder) {
    PauseHolders().emplace_back(holder);
    if (TimeMgr::instance) TimeMgr::instance->BeginPause();
}

void BattlePause::Release(engine::Component* holder) {
    // Removes each entry of this holder, so one Release ends several Holds.
    std::erase_if(PauseHolders(), [holder](const auto& other) { return other.get() == holder; });
    ResumeIfFree();
}

void BattlePause::ResumeIfFree() {
    const bool stepRuns = BattleGuideMgr::instance && BattleGuideMgr::instance->isInGuide();
    if (TimeMgr::instance && !stepRuns && PauseHolders().empty()) TimeMgr::instance->EndPause();
}

}  // namespace ZQ
