#pragma once
#include <memory>
#include <string>

#include "engine/geometry.h"
#include "engine/object.h"

namespace ZQ {

class EffectHelper;

// What the caller of an effect keeps. It belongs to one spawn: after that ended, its operations do nothing.
class Effect {
public:
    Effect() = default;
    explicit Effect(EffectHelper* effect);

    EffectHelper* effect() const;  // none once it ended
    int uniqueID() const { return _uniqueID; }
    void SetUniqueID(int id) { _uniqueID = id; }
    void SetPos(engine::Vec3 position);
    void Scale(float ratio);
    void SetLabel(const std::string& text);
    void Stop();

private:
    engine::Ref<EffectHelper> _effect;
    long long _spawn = 0;
    int _uniqueID = 0;
};
using EffectHandle = std::shared_ptr<Effect>;

}  // namespace ZQ
