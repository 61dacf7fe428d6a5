/*
 * Plays effects described by table rows. A play looks up the row, finds the named node on the
 * target where there is one, takes a helper from the pool, places it and returns a handle. Scene
 * effects that do not follow a node are gathered under one root and UI effects under another, so
 * CreateDynamicEffect has to run first. Hit effects are limited in number as well.
 */
#include "game/core/effects/effect_mgr.h"

#include "base/zq_logger.h"
#include "battle/frame/fight_common_mgr.h"
#include "data/constant.h"
#include "data/tables/general.h"
#include "engine/camera.h"
#include "game/app/coroutine_helper.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/effects/effect_helper.h"
#include "game/core/effects/prefab_node_binding_component.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/match/skill_range_effect_mgr.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Vec3;

// The row names a node of the target, which its binding component resolves. A null target, a
// missing component or an unknown name gives null, and then nothing is played.
Node* FindNode(const Node* target, const SDEffect& row) {
    if (!target) return nullptr;
    const auto* binding = target->Get<PrefabNodeBindingComponent>();
    if (!binding) {
        ZQLogger::Log(LogModule::Debug, target->name(), " can not get PrefabNodeBindingComponent ");
        return nullptr;
    }
    Node* node = binding->FindNodeByName(row.NodeName);
    if (!node) ZQLogger::Log(LogModule::Debug, " can not find node ", row.NodeName);
    return node;
}

// Par2 lifts the effect above the node along the world's y axis.
Vec3 Raised(const Node* node, const SDEffect& row) { return node->position() + Vec3(0, row.Par2, 0); }

// Returns a helper that has begun, or null. A node that cannot be used goes straight back to the
// pool.
EffectHelper* Spawn(const SDEffect& row) {
    Node* node = PoolMgr::instance
                     ? PoolMgr::instance->Spawn(Constant::EFFECT_PATH + row.EffectPath, Constant::EFFECT_POOL)
                     : nullptr;
    if (!node) return nullptr;
    auto* helper = node->Get<EffectHelper>();
    // What ends by itself is past while a battle catches up; what lasts begins.
    if (helper && !(helper->autoDestroy && FightCommonMgr::isCatchingUp())) {
        helper->Begin();
        return helper;
    }
    if (!helper) ZQLogger::Log(LogModule::Debug, " can not find effect helper ", row.Id);
    PoolMgr::instance->Despawn(node, Constant::EFFECT_POOL, true);
    return nullptr;
}

// Call it after placing the helper, as the sounds play at its position. While a battle catches up,
// effects that last still appear, but silently.
EffectHandle Show(EffectHelper* helper, const SDEffect& row, const std::string& text = "") {
    if (AudioMgr::instance && !FightCommonMgr::isCatchingUp())
        for (const std::string& audioID : row.SDAudioResourceIDList)
            AudioMgr::instance->PlayAudio(audioID, helper->node()->position());
    auto effect = std::make_shared<Effect>(helper);
    if (!text.empty()) effect->SetLabel(text);
    return effect;
}

// An empty handle, so that callers can use the result without a check for null.
EffectHandle Nothing() { return std::make_shared<Effect>(); }

// The parameters are copies because the routine outlives the call that starts it. If the target is
// gone after the wait, an empty handle is added.
engine::Routine PlayLater(engine::Ref<Node> target, std::string effectID, float seconds,
                          std::shared_ptr<std::vector<EffectHandle>> list) {
    co_await engine::Seconds{seconds};
    if (EffectMgr::instance) list->push_back(EffectMgr::instance->PlayEffect(target, effectID));
}

}  // namespace

std::unique_ptr<EffectMgr> EffectMgr::instance;

// Also creates the managers for audio and skill ranges, replacing former ones.
EffectMgr::EffectMgr() {
    AudioMgr::instance = std::make_unique<AudioMgr>();
    SkillRangeEffectMgr::instance = std::make_unique<SkillRangeEffectMgr>();
}

void EffectMgr::CreateDynamicEffect() {
    _dynamicEffect = Node::Create("DynamicEffect");
    // Stays null without a UI root, which makes both PlayUIEffect methods return empty handles.
    _uiEffect = nullptr;
    if (UIRootManager* root = UIRootManager::instance()) {
        _uiEffect = Node::Create("UIEffect");
        root->AddUI(_uiEffect);
    }
}

void EffectMgr::Clear() {
    if (SkillRangeEffectMgr::instance) SkillRangeEffectMgr::instance->Clear();
}

EffectHandle EffectMgr::PlayEffect(Node* target, const std::string& effectID) {
    const SDEffect* row = SDEffect::GetElement(effectID);
    Node* node = row ? FindNode(target, *row) : nullptr;
    EffectHelper* helper = node ? Spawn(*row) : nullptr;
    if (!helper) return Nothing();

    helper->SetTarget(target, effectID);
    Node* shown = helper->node();
    // A followed effect sits exactly on the node, without the lift of Par2, and takes its rotation
    // too in DirectionMode 2.
    if (row->FollowMode >= 1) {
        helper->Follow(node, row->DirectionMode == 2);
    } else {
        shown->position(Raised(node, *row));
        // Placed before it gets its parent; keeping the world placement leaves it there.
        shown->parent(_dynamicEffect, Node::Keep::World);
    }
    // Only the heading comes from the node: an effect with own angles (90, 0, 0) at a node turned
    // by 45 gets (90, 45, 0).
    if (row->DirectionMode == 0) {
        const Vec3 own = shown->localAngles();
        shown->angles({own.x, node->angles().y, own.z});
    }
    return Show(helper, *row);
}

EffectHandle EffectMgr::PlayEffect(Vec3 position, const std::string& effectID) {
    const SDEffect* row = SDEffect::GetElement(effectID);
    EffectHelper* helper = row ? Spawn(*row) : nullptr;
    // Null here, not an empty handle as for a target: the caller has to check it.
    if (!helper) return nullptr;
    helper->node()->position(position);
    return Show(helper, *row);
}

std::shared_ptr<std::vector<EffectHandle>> EffectMgr::PlayEffect(Node* target, const List<std::string>& effects) {
    // An absent list gives null, an empty one an empty vector.
    if (!effects.present()) return nullptr;
    auto list = std::make_shared<std::vector<EffectHandle>>();
    for (const std::string& id : effects) {
        const SDEffect* row = SDEffect::GetElement(id);
        // Delay counts milliseconds: 250 waits 0.25 seconds. The caller gets the list before
        // delayed effects are in it, so it grows later and its order can differ from that of the
        // ids.
        if (row && row->Delay > 0)
            CoroutineHelper::StartCoroutineBehaviour(
                PlayLater(target, id, static_cast<float>(row->Delay) * 0.001f, list));
        else
            list->push_back(PlayEffect(target, id));
    }
    return list;
}

EffectHandle EffectMgr::PlayUIEffect(Node* target, const std::string& effectID, const std::string& text) {
    // The check also covers the use of UIRootManager below, since _uiEffect is made only when
    // there is a root.
    const SDEffect* row = _uiEffect ? SDEffect::GetElement(effectID) : nullptr;
    Node* node = row ? FindNode(target, *row) : nullptr;
    EffectHelper* helper = node ? Spawn(*row) : nullptr;
    if (!helper) return Nothing();
    helper->node()->parent(_uiEffect);
    // Converted once: the effect does not move along with its target.
    helper->node()->localPosition(UIRootManager::instance()->ConvertWorldPosToUIPos(Raised(node, *row)));
    return Show(helper, *row, text);
}

EffectHandle EffectMgr::PlayUIEffect(Vec3 screenPoint, const std::string& effectID, const std::string& text) {
    const SDEffect* row = _uiEffect ? SDEffect::GetElement(effectID) : nullptr;
    EffectHelper* helper = row ? Spawn(*row) : nullptr;
    if (!helper) return Nothing();
    helper->node()->parent(_uiEffect);
    // Without a UI camera the effect is shown all the same, but not moved to the point.
    if (const engine::Camera* camera = engine::Camera::UI())
        helper->node()->position(camera->ScreenToWorld(screenPoint));
    return Show(helper, *row, text);
}

// Returns null when a limit is reached, the same effect already plays on this target, or nothing
// could be spawned.
EffectHandle EffectMgr::PlayHitEffect(Node* target, const std::string& effectID) {
    std::erase_if(_hitEffectList, [](const auto& effect) { return !effect; });  // gone with their scene
    if (!target || _hitEffectList.size() >= _maxHitEffectNums) return nullptr;
    int ofTarget = 0;
    // Effects on other targets are not counted. With a limit of 3 per target, two with other ids
    // let a new one pass and a third refuses it.
    for (const EffectHelper* effect : _hitEffectList)
        if (effect->target() == target && (effect->id() == effectID || ++ofTarget >= _maxHitEffectNumsOfTarget))
            return nullptr;
    EffectHandle effect = PlayEffect(target, effectID);
    // The handle itself is not null here, as PlayEffect on a target returns an empty one on
    // failure.
    if (!effect->effect()) return nullptr;
    // Frees the place in the list when the effect ends. It goes through instance, because the
    // effect may outlive the manager.
    effect->effect()->OnDespawnAction = [](EffectHelper* ended) {
        if (instance) std::erase(instance->_hitEffectList, ended);
    };
    _hitEffectList.emplace_back(effect->effect());
    return effect;
}

}  // namespace ZQ
