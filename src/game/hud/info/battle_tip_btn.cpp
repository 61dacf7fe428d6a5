#include "game/hud/info/battle_tip_btn.h"

#include "engine/animation.h"
#include "game/app/coroutine_helper.h"
#include "game/core/effects/effect_helper.h"
#include "game/hud/hud_helper.h"

namespace ZQ {

void BattleTipBtn::Created() { node()->Get<engine::Animator>()->enabled(false); }

void BattleTipBtn::Disabled() {
    if (actualBtnEffect) actualBtnEffect->node()->active(false);
}

void BattleTipBtn::PlayActualEffect() {
    actualBtnEffect->node()->active(false);  // so that its clip begins again
    actualBtnEffect->node()->active(true);
}

void BattleTipBtn::Disappear() {
    node()->Get<engine::Animator>()->enabled(true);
    HudHelper::MoveToX(disapperEffect->node(), node()->position().x);
    disapperEffect->node()->active(true);
    // Not a routine of its own: the click may hide the button, and the marker with it.
    CoroutineHelper::StartCoroutineBehaviour(HideLater(node(), disapperEffect->existTime));
}

engine::Routine BattleTipBtn::HideLater(engine::Ref<engine::Node> marker, float seconds) {
    co_await engine::Seconds{seconds};
    if (marker) marker->active(false);
}

}  // namespace ZQ
