/*
 * Passes operations on to a pooled effect helper, as long as that still plays the spawn this
 * handle was made for.
 */
#include "game/core/effects/effect.h"

#include "base/zq_logger.h"
#include "engine/widget.h"
#include "game/core/effects/effect_helper.h"

namespace ZQ {

// The helper must have begun already, since an idle one reports 0 as its spawn.
Effect::Effect(EffectHelper* effect) : _effect(effect), _spawn(effect->spawn()) {}

// A handle made at spawn 3 finds nothing once the helper is idle (0) or plays spawn 4.
EffectHelper* Effect::effect() const { return _effect && _effect->spawn() == _spawn ? _effect.get() : nullptr; }

void Effect::SetPos(engine::Vec3 position) {
    if (effect()) effect()->node()->position(position);
}

void Effect::Scale(float ratio) {
    if (effect()) effect()->node()->localScale(effect()->node()->localScale() * ratio);
}

void Effect::SetLabel(const std::string& text) {
    if (!effect()) return;
    if (auto* label = effect()->node()->Below<engine::Label>())
        label->text(text);
    else
        ZQLogger::Log(LogModule::Debug, "effect ", effect()->node()->name(), " label is null ");
}

void Effect::Stop() {
    if (effect()) effect()->Despawn();
}

}  // namespace ZQ
