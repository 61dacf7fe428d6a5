#pragma once
// What the 3D part of a scene shows. Headless keeps every value, so code that reads them can be tested.

#include <map>
#include <memory>
#include <set>
#include <string>
#include <variant>
#include <vector>

#include "core/base/shapes.h"
#include "engine/component.h"
#include "engine/geometry.h"

namespace engine {

using ZQ::Colour;

class Texture {
public:
    std::string sprite;  // a picture of the sprite files, or empty for a drawn one
    int width = 0, height = 0, depthBits = 0;
    static std::shared_ptr<Texture> Picture(const std::string& sprite);  // none when there is no such picture
    static std::shared_ptr<Texture> Drawn(int width, int height, int depthBits);
};

using MaterialValue = std::variant<float, Colour, Vec4, std::shared_ptr<Texture>>;

struct Material {
    std::string shader;
    int queue = 2000;
    std::map<std::string, MaterialValue, std::less<>> values;

    float number(std::string_view name) const;  // absent ones read as 0, white, none
    Colour colour(std::string_view name) const;
    void Set(std::string_view name, MaterialValue value);
};

// For all materials.
void SetGlobal(const std::string& name, MaterialValue value);
const MaterialValue* Global(const std::string& name);
void Keyword(const std::string& name, bool on);
bool Keyword(const std::string& name);

class Renderer : public Component {
public:
    std::shared_ptr<Material> material() const;      // its own copy, made when first asked for
    void material(std::shared_ptr<Material> value);  // shared with others until one asks for its own
    const std::shared_ptr<Material>& sharedMaterial() const { return _material; }

protected:
    std::shared_ptr<Material> _material;
    mutable bool _own = false;
    std::string _shader;

    BOOST_DESCRIBE_CLASS(Renderer, (), (), (_shader), ())
};

// A flat picture that stands upright and turns to the camera about the vertical, or lies on the ground.
class PictureRenderer : public Renderer {
public:
    enum class Stand { Upright, Ground, Free };
    BOOST_DESCRIBE_NESTED_ENUM(Stand, Upright, Ground, Free)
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
    std::string text, style;
    float size = 0.5f;  // height in world units
    Colour tint;

    BOOST_DESCRIBE_CLASS(TextRenderer, (Renderer), (text, style, size, tint), (), ())
};

// A mesh is a short list of flat shapes on nodes, its bones.
struct MeshShape {
    std::string sprite;
    Vec2 size{1, 1};
    Vec3 offset{0};
    int bone = 0;
};
BOOST_DESCRIBE_STRUCT(MeshShape, (), (sprite, size, offset, bone))
struct Mesh {
    std::vector<MeshShape> shapes;
};
class SkinnedMeshRenderer : public Renderer {
public:
    std::shared_ptr<Mesh> mesh() const { return _mesh; }
    void mesh(std::shared_ptr<Mesh> value) { _mesh = std::move(value); }
    std::vector<Ref<class Node>> bones;

protected:
    std::shared_ptr<Mesh> _mesh;
    std::vector<MeshShape> _shapes;  // as the layout gives them

    BOOST_DESCRIBE_CLASS(SkinnedMeshRenderer, (Renderer), (bones), (_shapes), ())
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
    float startSize = 1, startSpeed = 1, lifetime = 1, rate = 10, spread = 1, gravity = 0;
    int burst = 0;
    bool loop = true;
    void Play();
    void Stop();
    bool playing() const { return _playing; }

protected:
    void Enabled() override;
    bool _playing = false;
    double _since = 0;

    BOOST_DESCRIBE_CLASS(Particles, (Renderer),
                         (sprite, startSize, startSpeed, lifetime, rate, spread, gravity, burst, loop), (), ())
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
