#pragma once
#include <memory>

#include "engine/render.h"

namespace ZQ {

// The shaders between which figures switch: solid, and see-through while they are not built yet.
class GraphicHelper : public engine::Component {
public:
    static inline std::shared_ptr<const engine::Shader> CHARACTER_SHADER, CHARACTER_TRANSPARENT_SHADER;

protected:
    void Started() override;

    BOOST_DESCRIBE_CLASS(GraphicHelper, (), (), (), ())
};

}  // namespace ZQ
