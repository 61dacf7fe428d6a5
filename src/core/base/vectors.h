#pragma once
// The engine's vectors in files and layouts: {"x":1,"y":2,"z":3}.

#include <boost/describe/class.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

namespace glm {
BOOST_DESCRIBE_STRUCT(vec2, (), (x, y))
BOOST_DESCRIBE_STRUCT(vec3, (), (x, y, z))
BOOST_DESCRIBE_STRUCT(quat, (), (x, y, z, w))
}  // namespace glm
