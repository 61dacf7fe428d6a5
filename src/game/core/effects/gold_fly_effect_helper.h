#pragma once
#include "engine/node.h"

namespace ZQ {

// Shows a gain as a burst of icons that spread out and fly into the wallet's counter. Each brings its share, and the
// whole amount is credited exactly once, whatever becomes of them: callers never credit it themselves.
//
//     CoroutineHelper::StartCoroutineBehaviour(GoldFlyEffectHelper::PlayGoldEffect(goldIcon, screenPoint, 250));
struct GoldFlyEffectHelper {
    using Target = engine::Ref<engine::Node>;
    static engine::Routine PlayGoldEffect(Target target, engine::Vec3 startPos, int goldNum);
    static engine::Routine PlayDiamondEffect(Target target, engine::Vec3 startPos, int diamondNum);

    // Moves an icon towards a place in its parent, ever slower.
    static engine::Routine SetGoldStartPos(engine::Ref<engine::Node> gold, engine::Vec3 pos, float flyTime);
};

}  // namespace ZQ
