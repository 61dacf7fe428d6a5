/*
 * Queues breakthrough effects and shows them one at a time from a single coroutine. ShowEffect
 * starts it only if none is running; it ends when the queue is empty or the battle is over.
 */
#include "game/match/announcements.h"

#include "battle/frame/fight_common_mgr.h"
#include "data/tables/battle.h"
#include "game/app/coroutine_helper.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/battle_ui_top.h"
#include "game/hud/break_through_ui.h"

namespace ZQ {

Announcements::~Announcements() {
    CoroutineHelper::StopCoroutineBehaviour(_routine);
    BreakThroughUI::Close();
}

void Announcements::ShowEffect(const BreakThroughEffect& effect) {
    _breakEffectList.push_back(effect);
    if (!engine::IsRunning(_routine)) _routine = CoroutineHelper::StartCoroutineBehaviour(ShowEffectOneByOne());
}

engine::Routine Announcements::ShowEffectOneByOne() {
    while (!_breakEffectList.empty() && FightCommonMgr::instance && !FightCommonMgr::instance->gameOver()) {
        // While the top bar tells of a wave, nothing leaves the queue.
        if (BattleUIMgr::instance && BattleUIMgr::instance->top()->tellsWave()) {
            co_await engine::NextFrame{};
            continue;
        }
        // Copied, because the entry is popped before the waits below.
        const BreakThroughEffect effect = _breakEffectList.front();
        _breakEffectList.pop_front();
        const SDFirstBlood* row = SDFirstBlood::GetElement(effect.firstBloodID);
        if (!row) continue;
        BreakThroughUI::Open(effect);
        // ContinueTime counts milliseconds: 2500 waits 2.5 seconds.
        co_await engine::RealSeconds{static_cast<float>(row->ContinueTime) * 0.001f};
        BreakThroughUI::Close();
    }
}

}  // namespace ZQ
