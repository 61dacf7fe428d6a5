/*
 * Draws a bullet as a pooled effect that glides between the frames of the simulation. Placed snaps
 * it to the simulated position, and RenderFrameUpdate carries it on along the target direction
 * until the next Placed. Ended gives the node back and sets the flag that ended() reports.
 */
#include "game/match/bullet_model.h"

#include "base/system_helper.h"
#include "base/zq_logger.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/path_helper.h"
#include "battle/units/bullet.h"
#include "battle/units/character.h"
#include "data/constant.h"
#include "data/tables/battle.h"
#include "data/tables/general.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/pool/pool_mgr.h"
#include "game/match/character_look.h"

namespace ZQ {

using engine::Node;
using engine::Vec3;

BulletModel::BulletModel(const Bullet& bullet, Node* parent) : _bullet(&bullet) {
    const std::string& id = bullet.sdBullet().BulletModelId;
    const SDEffect* row = SDEffect::GetElement(id);
    if (!row) ZQLogger::LogWarning(LogModule::Debug, "bullet is null, bullet_model_id is ", id);
    // _effect stays empty from here on, and the methods that move it return early.
    if (!row || !PoolMgr::instance) return;
    const std::string path = Constant::EFFECT_PATH + row->EffectPath;
    _effect = PoolMgr::instance->Spawn(path, Constant::EFFECT_POOL);
    if (!_effect) {
        ZQLogger::LogWarning(LogModule::Debug, "no bullet at ", path);
        return;
    }
    _effect->parent(parent);
    // Comes before the sounds, which play at the _renderPos set in it.
    Placed();
    if (AudioMgr::instance && !FightCommonMgr::isCatchingUp())
        for (const std::string& audioID : row->SDAudioResourceIDList)
            AudioMgr::instance->PlayAudio(audioID, _renderPos);
}

void BulletModel::Placed() {
    _renderPos = _bullet->pos().vector3();
    if (!_effect) return;
    _effect->active(PathHelper::GetAstarNode(_bullet->pos()));  // what flies on and on is seen above the board only
    _effect->position(_renderPos);
    const Vec3 direction = _bullet->targetDir().vector3();
    // A zero direction has nothing to look along, so the last rotation stays.
    if (direction != Vec3(0)) _effect->rotation(engine::LookRotation(direction));
}

void BulletModel::RenderFrameUpdate() {
    if (!_effect) return;
    // Milliseconds become seconds: 50 ms at speed 10 moves the picture 0.5 along a direction of
    // length 1.
    const float seconds = static_cast<float>(LockStepEngine::GetDeltaTime()) * 0.001f;
    _renderPos += _bullet->targetDir().vector3() * seconds * static_cast<float>(_bullet->speed());
    _effect->position(_renderPos);
}

void BulletModel::Hit(const Character* target) {
    // No target, or one with another kind of look, means no hit effect.
    const auto* look = target ? dynamic_cast<const CharacterLook*>(&target->look()) : nullptr;
    const std::string& effectID = _bullet->sdBullet().HitEffectId;
    if (look && look->model() && !SystemHelper::IsStringNullOrZero(effectID))
        EffectMgr::instance->PlayHitEffect(look->model(), effectID);
}

void BulletModel::Ended() {
    // The pool may be gone before the bullet; then the node is only forgotten.
    if (_effect && PoolMgr::instance) PoolMgr::instance->Despawn(_effect, Constant::EFFECT_POOL, true);
    _effect = nullptr;
    _ended = true;
}

}  // namespace ZQ
