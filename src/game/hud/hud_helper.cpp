/*
 * Gives the battle screen its common answers, such as who plays here and how much of a cool-down
 * is left. The queries about player, front unit and battle type yield none or false when their
 * managers are gone, so callers must expect that.
 */
#include "game/hud/hud_helper.h"

#include <algorithm>

#include "battle/frame/battle_host.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "engine/collider.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/app/coroutine_helper.h"

namespace ZQ {

namespace {

engine::Routine SwitchOffFor(engine::Ref<engine::BoxCollider> collider, float seconds) {
    collider->enabled(false);
    co_await engine::RealSeconds{seconds};
    // The button may have been destroyed during the wait, so the reference is tested again.
    if (collider) collider->enabled(true);
}

}  // namespace

Player* HudHelper::ownPlayer() { return PlayerMgr::instance ? PlayerMgr::instance->ownPlayer() : nullptr; }

const Character* HudHelper::ownFrontUnit() {
    const Player* own = ownPlayer();
    return own && CharacterMgr::instance ? CharacterMgr::instance->GetFrontCharacte(own->team()->teamNum()) : nullptr;
}

bool HudHelper::isRecord() { return FightCommonMgr::instance && FightCommonMgr::instance->host().isRecord(); }

bool HudHelper::isTowerClimb() {
    return FightCommonMgr::instance && FightCommonMgr::instance->battleType() == BattleType::climbtower;
}

// A whole of 0 is caught before the division.
float HudHelper::Share(float part, float whole) { return whole == 0 ? 0 : std::clamp(part / whole, 0.0f, 1.0f); }

// With lastFrame 100 and cd 50, frame 120 leaves 30 of 50, or 0.6; from frame 150 on the clamp
// holds it at 0.
float HudHelper::CoolDownLeft(int lastFrame, int cd) { return Share(lastFrame + cd - LockStepHelper::curFrame(), cd); }

void HudHelper::CloseBtnFor5Sec(engine::Button* button) {
    // The button's node needs a BoxCollider, which is switched off without a test.
    CoroutineHelper::StartCoroutineBehaviour(SwitchOffFor(button->node()->Get<engine::BoxCollider>(), 5));
}

void HudHelper::MoveToX(engine::Node* node, float worldX) {
    engine::Vec3 position = node->position();
    position.x = worldX;
    node->position(position);
}

}  // namespace ZQ
