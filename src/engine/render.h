#pragma once
// What the 3D part of a scene shows. Headless keeps every value, so code that reads them can be tested.

#include <map>
#include <memory>
#include <string>
#include <variant>
#include <vector>

#include "base/shapes.h"
#include "engine/component.h"
#include "engine/geometry.h"

namespace engine {

class Camera;
class Node;
struct Material;
using ZQ::Colour;

class Texture {
public:
    std::string sprite;  // a picture of the sprite files, or empty for a drawn one
    int width = 0, height = 0, depthBits = 0;
    std::shared_ptr<void> drawing;  // what the window keeps for it

    static std::shared_ptr<Texture> Picture(const std::string& sprite);  // none for an empty name
    static std::shared_ptr<Texture> Drawn(int width, int height, int depthBits);
    // Through a pass of a material: how a picture is blurred.
    static void Copy(const Texture& from, Texture& to, const Material& material, int pass);
};

using MaterialValue = std::variant<float, Colour, Vec4, Matrix, std::shared_ptr<Texture>>;

// How a material is drawn. Its file is JSON, for example content/ZQShader/CharacterMatCap.shader.
struct Shader {
    std::string name;     // the file's path below content/, without its extension
    bool opaque = false;  // "_Alpha" does not count
    // Of the ground: while "SHADOW_ON" holds, the picture "_DepthTexture" lies on it, at the height 0. "_DirLight_VP"
    // takes the world into that picture, and "_shadowStrength" says how much of it shows.
    bool receivesShadows = false;
};
BOOST_DESCRIBE_STRUCT(Shader, (), (name, opaque, receivesShadows))

struct Material {
    static constexpr int ordinary = 2000;
    std::shared_ptr<const Shader> shader;  // none: the ordinary one
    int queue = ordinary;                  // higher ones draw later
    std::map<std::string, MaterialValue, std::less<>> values;

    float number(std::string_view name) const;   // absent ones read as 0,
    Colour colour(std::string_view name) const;  // and white
    void Set(const std::string& name, MaterialValue value) { values[name] = std::move(value); }
};

// For all materials.
void SetGlobal(const std::string& name, MaterialValue value);
const MaterialValue* Global(std::string_view name);
void Keyword(const std::string& name, bool on);
bool Keyword(std::string_view name);

class Renderer : public Component {
public:
    Renderer();
    // Its own: changing it changes no other renderer.
    const std::shared_ptr<Material>& material() const { return _material; }
    void material(const std::shared_ptr<Material>& value);  // takes a copy

    static const std::vector<Renderer*>& All();   // the active ones
    long long number() const { return _number; }  // in order of creation

protected:
    void Enabled() override;
    void Disabled() override;

    std::shared_ptr<Material> _material = std::make_shared<Material>();
    long long _number;

    BOOST_DESCRIBE_CLASS(Renderer, (), (), (_material), ())
};

// Upright pictures stand on their node and turn fully to the camera; a node that leans makes them lean, one that faces
// left mirrors them. Ground lies flat around its node, Free hangs in the node's own plane, Facing always
// shows its front: texts and particles.
enum class Stand { Upright, Ground, Free, Facing };
BOOST_DESCRIBE_ENUM(Stand, Upright, Ground, Free, Facing)

// From the square (0, 0) to (1, 1) to the world, for one camera.
Matrix PictureMatrix(const Node& node, Stand stand, Vec2 size, Vec3 offset, const Camera& camera);

class PictureRenderer : public Renderer {
public:
    std::string sprite;
    Vec2 size{1, 1};
    Vec3 offset{0};
    Stand stand = Stand::Upright;
    bool flip = false;
    float fill = 1;
    Colour tint;

    BOOST_DESCRIBE_CLASS(PictureRenderer, (Renderer), (sprite, size, offset, stand, flip, fill, tint), (), ())
};

// A text in the world: damage numbers, names.
class TextRenderer : public Renderer {
public:
    std::string text, look;  // a look of texts, from the sprite files
    float size = 0.5f;       // height in world units
    Colour tint;

    BOOST_DESCRIBE_CLASS(TextRenderer, (Renderer), (text, look, size, tint), (), ())
};

// A mesh is a short list of flat shapes on nodes, its bones. In layouts: "sprite width height x y z bone; …".
struct MeshShape {
    std::string sprite;
    Vec2 size{1, 1};
    Vec3 offset{0};
    int bone = 0;
};
struct Mesh {
    std::vector<MeshShape> shapes;
};
class SkinnedMeshRenderer : public Renderer {
public:
    std::shared_ptr<Mesh> mesh;  // may be shared
    std::vector<Ref<Node>> bones;

    BOOST_DESCRIBE_CLASS(SkinnedMeshRenderer, (Renderer), (mesh, bones), (), ())
};

class LineRenderer : public Renderer {
public:
    std::vector<Vec3> points;
    float lineWidth = 0.1f;
    Colour tint;

    BOOST_DESCRIBE_CLASS(LineRenderer, (Renderer), (points, lineWidth, tint), (), ())
};

// Simple glyphs that fly off and fade.
class Particles : public Renderer {
public:
    std::string sprite;
    float startSize = 1, startSpeed = 1, lifetime = 1;
    int burst = 0;      // at the start,
    float rate = 10;    // and so many a second
    float spread = 1;   // 0 all upwards, 1 to all sides
    float gravity = 0;  // pulls down
    float length = 1;   // of the stream, when it does not loop
    bool loop = true;
    void Play();
    void Stop();  // those that fly go on
    bool playing() const;

    struct Particle {
        Vec3 position;  // in the node's space
        float size, alpha;
    };
    void Flying(std::vector<Particle>& now) const;

protected:
    void Enabled() override;

private:
    double _started = 0, _stopped = -1;
    int _variety = 0;  // no two streams fly alike

    BOOST_DESCRIBE_CLASS(Particles, (Renderer),
                         (sprite, startSize, startSpeed, lifetime, burst, rate, spread, gravity, length, loop), (), ())
};

class Light : public Component {
public:
    Colour colour;
    float intensity = 1;
    bool shadows = false;

    BOOST_DESCRIBE_CLASS(Light, (), (colour, intensity, shadows), (), ())
};

struct Fog {
    bool on = false;
    Colour colour;
    float start = 0, end = 300;
};
Fog& SceneFog();

}  // namespace engine

template <>
struct ZQ::JsonForm<std::shared_ptr<engine::Mesh>> {
    using Form = std::string;
    static Form To(const std::shared_ptr<engine::Mesh>& mesh);
    static std::shared_ptr<engine::Mesh> From(const Form& text);
};

// In layouts a shader is its name, and a material that of its shader. Copies of a renderer do not share their material.
template <>
struct ZQ::JsonForm<std::shared_ptr<const engine::Shader>> {
    using Form = std::string;
    static Form To(const std::shared_ptr<const engine::Shader>& shader) { return shader ? shader->name : ""; }
    static std::optional<std::shared_ptr<const engine::Shader>> From(const Form& name);
};
template <>
struct ZQ::JsonForm<std::shared_ptr<engine::Material>> {
    using Form = std::shared_ptr<const engine::Shader>;
    static Form To(const std::shared_ptr<engine::Material>& material) { return material ? material->shader : nullptr; }
    static std::shared_ptr<engine::Material> From(const Form& shader) {
        auto material = std::make_shared<engine::Material>();
        material->shader = shader;
        return material;
    }
};
template <>
struct ZQ::TypeHook<std::shared_ptr<engine::Material>> {
    static Type Describe() {
        Type type = reflect::ConvertedType<std::shared_ptr<engine::Material>>();
        type.copy = [](void* to, const void* from) {
            const auto& original = *static_cast<const std::shared_ptr<engine::Material>*>(from);
            auto& copy = *static_cast<std::shared_ptr<engine::Material>*>(to);
            copy = original ? std::make_shared<engine::Material>(*original) : nullptr;
        };
        return type;
    }
};
