/*
 * Converts between angles in degrees, quaternions and viewing directions, and blends values with a
 * part held within 0…1. Euler and EulerAngles must agree on the order of the turns.
 */
#include "engine/geometry.h"

#include <algorithm>
#include <cmath>
#include <glm/ext/quaternion_trigonometric.hpp>

namespace engine {

Quat Euler(Vec3 degrees) {
    const Vec3 angles = glm::radians(degrees);
    // The rightmost factor acts first: roll about z, then pitch about x, then yaw about y.
    return glm::angleAxis(angles.y, Vec3(0, 1, 0)) * glm::angleAxis(angles.x, Vec3(1, 0, 0)) *
           glm::angleAxis(angles.z, Vec3(0, 0, 1));
}

Vec3 EulerAngles(Quat rotation) {
    const glm::mat3 m = glm::mat3_cast(rotation);  // m[column][row]
    // Rounding can push the sine a little past 1, where asin would give NaN.
    Vec3 angles(std::asin(std::clamp(-m[2][1], -1.0f, 1.0f)), 0, 0);
    if (std::abs(m[2][1]) < 0.99999f) {
        angles.y = std::atan2(m[2][0], m[2][2]);
        angles.z = std::atan2(m[0][1], m[1][1]);
    } else {  // straight up or down: yaw and roll are one turn
        angles.y = std::atan2(-m[0][2], m[0][0]);
    }
    angles = glm::degrees(angles);
    for (int i = 0; i < 3; ++i) {
        if (std::abs(angles[i]) < 0.0001f) angles[i] = 0;  // else a hair below 0 would read as 360
        // A pitch of -90 is returned as 270.
        if (angles[i] < 0) angles[i] += 360;
    }
    return angles;
}

Quat LookRotation(Vec3 forward, Vec3 up) {
    // Without a direction the result is the identity, since normalizing a zero vector would give
    // NaN.
    if (glm::length(forward) < 1e-6f) return {1, 0, 0, 0};
    forward = glm::normalize(forward);
    Vec3 right = glm::cross(up, forward);
    // Looking straight up, the cross product of (0, 0, -1) and (0, 1, 0) gives +x as the right
    // side.
    if (glm::length(right) < 1e-6f) right = glm::cross(Vec3(0, 0, -forward.y), forward);  // looks along `up`
    right = glm::normalize(right);
    return glm::quat_cast(glm::mat3(right, glm::cross(forward, right), forward));
}

float Lerp(float from, float to, float part) { return from + (to - from) * std::clamp(part, 0.0f, 1.0f); }
Vec3 Lerp(Vec3 from, Vec3 to, float part) { return from + (to - from) * std::clamp(part, 0.0f, 1.0f); }
Quat Slerp(Quat from, Quat to, float part) { return glm::slerp(from, to, std::clamp(part, 0.0f, 1.0f)); }

}  // namespace engine
