#pragma once
#include <memory>
#include <string>
#include <vector>

#include "base/list.h"
#include "engine/node.h"
#include "game/core/effects/effect.h"

namespace ZQ {

struct SDEffect;

// Shows the rows of SDEffect, with their sounds: on a model's node, at a point, or on the screen above all of that.
class EffectMgr {
public:
    static std::unique_ptr<EffectMgr> instance;
    EffectMgr();  // makes the sound service and the marks of skill cards, too

    void CreateDynamicEffect();  // the roots of world and UI effects, anew in each scene
    void Clear();                // at the end of a battle

    EffectHandle PlayEffect(engine::Node* target, const std::string& effectID);   // never null
    EffectHandle PlayEffect(engine::Vec3 position, const std::string& effectID);  // null when there is nothing to show
    // Rows with a delay join the list when they start. Null when the list of ids is not there.
    std::shared_ptr<std::vector<EffectHandle>> PlayEffect(engine::Node* target, const List<std::string>& effects);
    // Both never null. The text goes to the effect's label.
    EffectHandle PlayUIEffect(engine::Node* target, const std::string& effectID, const std::string& text);
    EffectHandle PlayUIEffect(engine::Vec3 screenPoint, const std::string& effectID, const std::string& text);
    // Null where there are enough: ten in all, three on one target and one of each id.
    EffectHandle PlayHitEffect(engine::Node* target, const std::string& effectID);

private:
    static constexpr int _maxHitEffectNums = 10, _maxHitEffectNumsOfTarget = 3;
    engine::Ref<engine::Node> _dynamicEffect, _uiEffect;
    std::vector<engine::Ref<EffectHelper>> _hitEffectList;
};

}  // namespace ZQ
