/*
 * Runs one effect from Begin to Despawn, again and again on the same node. Each frame it follows
 * its node, counts its time and hides its renderers in the fog of war. The caller has to call
 * Begin before placing or following, because Begin resets both.
 */
#include "game/core/effects/effect_helper.h"

#include "data/constant.h"
#include "engine/clock.h"
#include "engine/render.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/pool/pool_mgr.h"
#include "game/match/fog_of_war_mgr.h"

namespace ZQ {

void EffectHelper::Created() {
    for (engine::Renderer* renderer : node()->AllBelow<engine::Renderer>(true)) _renders.emplace_back(renderer);
}

void EffectHelper::Enabled() { SetIsInFog(false); }

void EffectHelper::Begin() {
    // Saved once only: later spawns find the node scaled or turned by the one before and are set
    // back to this.
    if (!_ownPlacement) _ownPlacement = {node()->localRotation(), node()->localScale()};
    node()->localRotation(_ownPlacement->rotation);
    node()->localScale(_ownPlacement->scale);
    ++_spawn;
    _despawned = false;
    _startTime = 0;
    _followNode = nullptr;
    SetTarget(nullptr, "");
}

void EffectHelper::SetTarget(engine::Node* model, const std::string& effectID) {
    _target = model;
    _id = effectID;
}

void EffectHelper::Follow(engine::Node* node, bool rotationToo) {
    _followNode = node;
    _followRotation = rotationToo;
    // At once, so that the effect does not wait for the next frame at its old place.
    MoveToNode();
}

void EffectHelper::MoveToNode() {
    node()->position(_followNode->position());
    if (_followRotation) node()->rotation(_followNode->rotation());
}

void EffectHelper::Frame() {
    if (_despawned) return;
    if (_followNode) {
        // A destroyed node makes the reference empty and skips this block; a hidden one ends the
        // effect.
        if (!_followNode->activeInScene()) return Despawn();
        MoveToNode();
    }
    _startTime += engine::Time().frame;
    if (autoDestroy && _startTime > existTime) return Despawn();
    const bool inFog = FogOfWarMgr::instance && FogOfWarMgr::instance->CheckIsInFogOfWar(node()->position());
    if (inFog != _isInFog) SetIsInFog(inFog);
}

void EffectHelper::SetIsInFog(bool inFog) {
    _isInFog = inFog;
    for (engine::Renderer* renderer : _renders)
        if (renderer) renderer->enabled(!inFog);
}

void EffectHelper::Despawn() {
    // Comes first, so that handles find the effect ended while the action runs.
    _despawned = true;
    // Taken out before the call, so it runs once and is not left for the next spawn.
    if (const auto action = std::exchange(OnDespawnAction, nullptr)) action(this);
    if (PoolMgr::instance)
        PoolMgr::instance->Despawn(node(), Constant::EFFECT_POOL, true);
    else
        ZQLoader::DestroyGameObject(node());
}

}  // namespace ZQ
