#include "game/core/effects/btn_effect_helper.h"

#include "engine/clock.h"
#include "engine/node.h"

namespace ZQ {
namespace {

using engine::Vec3;

// Ends with the component that starts it.
engine::Routine PassThrough(engine::Node* node, std::vector<Vec3> scales, std::vector<float> durations) {
    durations.resize(scales.size());
    Vec3 from = node->localScale();
    float time = 0;
    for (std::size_t i = 0; i < scales.size(); ++i) {
        for (; time < durations[i]; time += engine::Time().realFrame) {  // pause windows have buttons, too
            node->localScale(engine::Lerp(from, scales[i], time / durations[i]));
            co_await engine::NextFrame{};
        }
        node->localScale(scales[i]);
        from = scales[i];
        time -= durations[i];
    }
}

}  // namespace

void BtnEffectHelper::Pressed(bool down) {
    _moved = true;
    StopAll();
    Start(down ? PassThrough(node(), pressedScale, pressedDuration)
               : PassThrough(node(), releaseScale, releaseScaleDuration));
}

// The click may have closed its window: when that opens again, the button is as large as ever.
void BtnEffectHelper::Disabled() {
    if (std::exchange(_moved, false) && !releaseScale.empty()) node()->localScale(releaseScale.back());
}

}  // namespace ZQ
