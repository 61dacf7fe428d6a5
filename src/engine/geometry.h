/*
 * Names the glm types that the engine computes with, declares the rotation and blending helpers,
 * and gives vectors and quaternions a JSON form. The glm types are not described themselves:
 * JsonForm turns them into small described structs for writing and back for reading.
 */
#pragma once
// Up is y, right x, forward z (left-handed); a yaw of 90 degrees looks along +x.

#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

#include "base/reflect.h"

namespace engine {

using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Quat = glm::quat;
using Matrix = glm::mat4;

// Applies roll (z), then pitch (x), then yaw (y), the order that EulerAngles takes apart again.
Quat Euler(Vec3 degrees);
Vec3 EulerAngles(Quat rotation);  // each 0 to 360
Quat LookRotation(Vec3 forward, Vec3 up = {0, 1, 0});
Vec3 Lerp(Vec3 from, Vec3 to, float part);  // clamped to 0…1, like the next two
float Lerp(float from, float to, float part);
Quat Slerp(Quat from, Quat to, float part);

// The member names given to the description are the field names of the JSON form, so renaming one
// changes the stored format.
struct NumberPair {
    float x = 0, y = 0;
};
BOOST_DESCRIBE_STRUCT(NumberPair, (), (x, y))
struct NumberTriple {
    float x = 0, y = 0, z = 0;
};
BOOST_DESCRIBE_STRUCT(NumberTriple, (), (x, y, z))
struct NumberQuadruple {
    float x = 0, y = 0, z = 0, w = 0;
};
BOOST_DESCRIBE_STRUCT(NumberQuadruple, (), (x, y, z, w))

}  // namespace engine

template <>
struct ZQ::JsonForm<glm::vec2> {
    using Form = engine::NumberPair;
    static Form To(const glm::vec2& v) { return {v.x, v.y}; }
    static glm::vec2 From(const Form& f) { return {f.x, f.y}; }
};
template <>
struct ZQ::JsonForm<glm::vec3> {
    using Form = engine::NumberTriple;
    static Form To(const glm::vec3& v) { return {v.x, v.y, v.z}; }
    static glm::vec3 From(const Form& f) { return {f.x, f.y, f.z}; }
};
template <>
struct ZQ::JsonForm<glm::quat> {
    using Form = engine::NumberQuadruple;
    static Form To(const glm::quat& q) { return {q.x, q.y, q.z, q.w}; }
    // glm's constructor takes w first, while the form lists it last.
    static glm::quat From(const Form& f) { return glm::quat(f.w, f.x, f.y, f.z); }
};
