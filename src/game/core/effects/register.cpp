/*
 * Makes the component classes of effects known to the engine and EffectMgr to the services.
 * RegisterGame calls it before the first layout is read; a new component class of this folder
 * belongs in the list.
 */
#include "game/app/services.h"
#include "game/core/effects/btn_effect_helper.h"
#include "game/core/effects/effect_helper.h"
#include "game/core/effects/effect_layer.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/effects/effect_rotate_helper.h"
#include "game/core/effects/gold_fly_effect.h"
#include "game/core/effects/prefab_node_binding_component.h"
#include "game/core/effects/ui_effect_helper.h"

namespace ZQ {

void RegisterEffects() {
    engine::RegisterComponents<EffectHelper, EffectLayer, UIEffectHelper, EffectRotateHelper, GoldFlyEffect,
                               BtnEffectHelper, PrefabNodeBindingComponent>();
    RegisterService<EffectMgr>();
}

}  // namespace ZQ
