#pragma once
#include "engine/component.h"
#include "engine/geometry.h"

namespace engine {

// A box in its node's space. `enabled` off: touches go through. Widgets without a size of their own box use the
// widget's rectangle (size 0).
class BoxCollider : public Component {
public:
    Vec3 centre{0};
    Vec3 size{0};

    BOOST_DESCRIBE_CLASS(BoxCollider, (), (centre, size), (), ())
};

}  // namespace engine
