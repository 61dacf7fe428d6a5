#pragma once
#include "engine/component.h"

namespace ZQ {

// The shaders between which figures switch.
class GraphicHelper : public engine::Component {
    BOOST_DESCRIBE_CLASS(GraphicHelper, (), (), (), ())
};

}  // namespace ZQ
