#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/node.h"

namespace ZQ {

class EffectHelper;

// What the caller of an effect keeps. It belongs to one spawn: after that ended, its operations do nothing.
class Effect {
public:
    EffectHelper* effect() const;  // none once it ended
    int uniqueID() const { return _uniqueID; }
    void SetUniqueID(int id) { _uniqueID = id; }
    void SetPos(engine::Vec3 position);
    void Scale(float ratio);
    void SetLabel(const std::string& text);
    void Stop();

private:
    friend class EffectMgr;
    engine::Ref<EffectHelper> _effect;
    long long _spawn = 0;
    int _uniqueID = 0;
    float _ratio = 1;
};
using EffectHandle = std::shared_ptr<Effect>;

class EffectMgr {
public:
    static std::unique_ptr<EffectMgr> instance;
    EffectMgr();
    ~EffectMgr();

    void CreateDynamicEffect();  // the roots of world and UI effects, anew in each scene
    void Clear();

    EffectHandle PlayEffect(engine::Node* target, const std::string& effectID);  // never null
    EffectHandle PlayEffect(engine::Vec3 position, const std::string& effectID);
    // Delayed ones join the list later.
    std::shared_ptr<std::vector<EffectHandle>> PlayEffect(engine::Node* target,
                                                          const std::vector<std::string>& effects);
    EffectHandle PlayUIEffect(engine::Node* target, const std::string& effectID, const std::string& text);
    EffectHandle PlayUIEffect(engine::Vec3 screenPoint, const std::string& effectID, const std::string& text);
    EffectHandle PlayHitEffect(engine::Node* target, const std::string& effectID);  // at most ten at once

private:
    static constexpr int _maxHitEffectNums = 10;
    engine::Ref<engine::Node> _dynamicEffect, _uiEffect;
    std::vector<engine::Ref<EffectHelper>> _hitEffectList;
};

}  // namespace ZQ
