/*
 * Reveals the guide's entries one by one, 0.2 seconds apart.
 */
#include "game/account/fail_guide_ui.h"

#include "engine/node.h"
#include "game/app/coroutine_helper.h"

namespace ZQ {

void FailGuideUI::Created() {
    instance = this;
    Init();
    back->clicked.Add(this, &FailGuideUI::DestroyUIAfterAnimation);
    CoroutineHelper::StartCoroutineBehaviour(ShowEntries(this));
}

engine::Routine FailGuideUI::ShowEntries(engine::Ref<FailGuideUI> window) {
    // A copy, because the window may go during the waits; each entry is checked for the same
    // reason.
    const auto entries = window->failGuideBtns;
    for (const auto& entry : entries) {
        co_await engine::Seconds{0.2f};
        if (entry) entry->node()->active(true);
    }
}

}  // namespace ZQ
