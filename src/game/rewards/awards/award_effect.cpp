/*
 * Keeps at most one pooled effect under a parent node: Show gives the former one back before it
 * borrows the next.
 */
#include "game/rewards/awards/award_effect.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/ui/tools.h"

namespace ZQ {

void AwardEffect::Show(const std::string& name, engine::Node* parent, float scale) {
    Clear();
    if (name.empty() || !PoolMgr::instance) return;
    _node = PoolMgr::instance->Spawn(Str(Constant::UI_EFFECT_PATH, name), Constant::EFFECT_POOL);
    if (!_node) return;
    Tools::SetParentAndReposition(_node, parent);
    _node->localScale(engine::Vec3(scale));
}

void AwardEffect::Clear() {
    // The field is emptied before the node is given back. Without a pool the node is destroyed
    // instead.
    engine::Node* effect = std::exchange(_node, nullptr);
    if (effect && PoolMgr::instance)
        PoolMgr::instance->Despawn(effect, Constant::EFFECT_POOL, true);
    else
        engine::Node::Destroy(effect);
}

}  // namespace ZQ
