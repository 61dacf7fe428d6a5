#include "base/fixed_vector3.h"

#include <glm/vec3.hpp>

#include "base/text.h"

namespace ZQ {

glm::vec3 FixedVector3::vector3() const { return {x.NormalizeToFloat(), y.NormalizeToFloat(), z.NormalizeToFloat()}; }

std::string FixedVector3::toString() const {
    return Str("x: ", x.toString(), " y: ", y.toString(), " z: ", z.toString());
}

}  // namespace ZQ
