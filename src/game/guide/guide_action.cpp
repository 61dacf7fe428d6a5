/*
 * Carries what the kinds of step share: their parameters, their state and the way they end.
 * DoGuide marks a step as executing, and Finish marks it finished, tells the tutorial and then
 * calls back.
 */
#include "game/guide/guide_action.h"

#include <utility>

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "battle/frame/lock_step_helper.h"
#include "game/guide/battle_guide_mgr.h"

namespace ZQ {

void GuideAction::Init(int frame, GuideType guideType, const std::vector<std::string>& param) {
    _frame = frame;
    _guideType = guideType;
    _params = param;
}

void GuideAction::DoGuide() {
    ZQLogger::LogError(LogModule::Debug, LockStepHelper::curFrame(), " Do Guide ", EnumName(_guideType));
    _guideState = GuideState::Executing;
}

BattleGuideMgr& GuideAction::tutorial() { return *BattleGuideMgr::instance; }

void GuideAction::Finish() {
    // The tutorial may drop its pointer to this step during the call, so the step holds itself
    // until the end.
    const auto self = shared_from_this();
    // Set before the tutorial is told, because its CheckGuideIsFinish asks for this state.
    _guideState = GuideState::Finished;
    if (_stoped) return;
    if (const auto sequence = BattleGuideMgr::instance) sequence->CheckGuideIsFinish();
    // Taken out before it is called, so it runs once at most.
    if (const auto callback = std::exchange(_finishCallback, nullptr)) callback();
}

std::function<void()> GuideAction::Finisher() {
    // A weak pointer, so a wait that outlasts the step neither keeps it alive nor touches it.
    return [weak = weak_from_this()] {
        if (const auto step = weak.lock()) step->Finish();
    };
}

const std::string& GuideAction::Param(std::size_t index) const {
    static const std::string none;
    return index < _params.size() ? _params[index] : none;
}

int GuideAction::IntParam(std::size_t index) const { return ConvertHelper::ConvertToInt(Param(index)); }

}  // namespace ZQ
