#pragma once
#include <memory>

#include "engine/node.h"
#include "engine/render.h"

namespace ZQ {

BOOST_DEFINE_ENUM_CLASS(ShadowLOD, Default)

// The light of a battle's scene, and the ground on which it throws shadows.
class LevelLightInfo : public engine::Component {
public:
    static inline engine::Ref<LevelLightInfo> instance;

    engine::Ref<engine::Node> light, ground;
    ShadowLOD shadowLod = ShadowLOD::Default;

protected:
    void Created() override;

    BOOST_DESCRIBE_CLASS(LevelLightInfo, (), (light, ground, shadowLod), (), ())
};

}  // namespace ZQ
