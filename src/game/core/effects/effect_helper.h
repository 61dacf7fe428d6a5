#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/node.h"

namespace engine {
class Renderer;
}

namespace ZQ {

// On every effect template. Each time the effect is played is a spawn of its own; between them it lies in the pool.
class EffectHelper : public engine::Component {
public:
    float existTime = 1;      // seconds
    bool autoDestroy = true;  // ends by itself after that time
    std::function<void(EffectHelper*)> OnDespawnAction;

    void Begin();  // a new spawn: all that a former one left is undone
    void SetTarget(engine::Node* model, const std::string& effectID);
    // Until the node is hidden, which ends the effect. Destroyed, it leaves the effect where it is.
    void Follow(engine::Node* node, bool rotationToo);
    void Despawn();

    long long spawn() const { return _despawned ? 0 : _spawn; }  // 0 while idle
    engine::Node* target() const { return _target; }
    const std::string& id() const { return _id; }

protected:
    void Created() override;
    void Enabled() override;
    void Frame() override;

private:
    struct Placement {
        engine::Quat rotation;
        engine::Vec3 scale;
    };
    void MoveToNode();
    void SetIsInFog(bool inFog);

    std::optional<Placement> _ownPlacement;  // before the first spawn
    long long _spawn = 0;
    bool _despawned = true;
    float _startTime = 0;  // seconds since the spawn
    engine::Ref<engine::Node> _target, _followNode;
    bool _followRotation = false;
    std::string _id;
    bool _isInFog = false;
    std::vector<engine::Ref<engine::Renderer>> _renders;

    BOOST_DESCRIBE_CLASS(EffectHelper, (), (existTime, autoDestroy), (), ())
};

}  // namespace ZQ
