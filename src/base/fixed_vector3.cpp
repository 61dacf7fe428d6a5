#include "base/fixed_vector3.h"

#include <glm/vec3.hpp>

namespace ZQ {

glm::vec3 FixedVector3::vector3() const { return {x.NormalizeToFloat(), y.NormalizeToFloat(), z.NormalizeToFloat()}; }

}  // namespace ZQ
