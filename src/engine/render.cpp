/*
 * Holds what drawing needs to know: the globals, keywords and fog shared by all materials, the
 * list of active renderers, and each renderer's own material. It also works out where a flat
 * picture stands for a camera and which particles fly at the present moment. Texture copies are
 * handed to the back end when there is one. The end of the file turns meshes and shaders into the
 * text of layouts and back.
 */
#include "engine/render.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>
#include <set>
#include <sstream>

#include "base/files.h"
#include "base/text.h"
#include "engine/animation.h"
#include "engine/assets.h"
#include "engine/camera.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "engine/sound.h"
#include "engine/steps.h"

namespace engine {
namespace {

struct Stage {
    std::map<std::string, MaterialValue, std::less<>> globals;
    std::set<std::string, std::less<>> keywords;
    Fog fog{.start = 300, .end = 1000};  // beyond every board, until a scene says otherwise
};
Stage& TheStage() {
    static Stage stage;
    return stage;
}

// 0 to 1, always the same for one particle and purpose.
float Chance(int particle, int purpose) {
    // Seven numbers are set aside for each particle, so purposes 0 to 6 do not run into the next
    // one. The products wrap around, which mixes the bits.
    auto bits = static_cast<std::uint32_t>(particle * 7 + purpose) * 2654435761u;
    bits = (bits ^ (bits >> 15)) * 2246822519u;
    // 24 bits remain after the shift, as many as a float holds exactly, so the result stays below
    // 1.
    return static_cast<float>((bits ^ (bits >> 13)) >> 8) / static_cast<float>(1 << 24);
}

}  // namespace

void RegisterStage() {
    RegisterComponents<Animator, TweenScale, TweenAlpha, TweenPosition, Spring, Camera, PictureRenderer, TextRenderer,
                       SkinnedMeshRenderer, LineRenderer, Particles, Light, SoundSource>();
}

// Assigns to the same object, so a reference from SceneFog stays valid, but pointers from Global
// do not.
void ResetStage() { TheStage() = {}; }

std::shared_ptr<Texture> Texture::Picture(const std::string& sprite) {
    if (sprite.empty()) return nullptr;
    auto texture = std::make_shared<Texture>();
    texture->sprite = sprite;
    return texture;
}

std::shared_ptr<Texture> Texture::Drawn(int width, int height, int depthBits) {
    auto texture = std::make_shared<Texture>();
    texture->width = width;
    texture->height = height;
    texture->depthBits = depthBits;
    return texture;
}

void Texture::Copy(const Texture& from, Texture& to, const Material& material, int pass) {
    if (BackEnd* backEnd = Engine::backEnd()) backEnd->Copy(from, to, material, pass);
}

float Material::number(std::string_view name) const {
    const auto found = values.find(name);
    // A value of another kind counts as absent: a colour under this name reads as 0.
    const float* number = found == values.end() ? nullptr : std::get_if<float>(&found->second);
    return number ? *number : 0;
}
Colour Material::colour(std::string_view name) const {
    const auto found = values.find(name);
    const Colour* colour = found == values.end() ? nullptr : std::get_if<Colour>(&found->second);
    return colour ? *colour : Colour();
}

void SetGlobal(const std::string& name, MaterialValue value) { TheStage().globals[name] = std::move(value); }
const MaterialValue* Global(std::string_view name) {
    const auto found = TheStage().globals.find(name);
    return found == TheStage().globals.end() ? nullptr : &found->second;
}
void Keyword(const std::string& name, bool on) {
    if (on)
        TheStage().keywords.insert(name);
    else
        TheStage().keywords.erase(name);
}
bool Keyword(std::string_view name) { return TheStage().keywords.contains(name); }
Fog& SceneFog() { return TheStage().fog; }

namespace {
std::vector<Renderer*>& ActiveRenderers() {
    static std::vector<Renderer*> renderers;
    return renderers;
}
}  // namespace

Renderer::Renderer() {
    static long long last = 0;
    _number = ++last;
}

const std::vector<Renderer*>& Renderer::All() { return ActiveRenderers(); }
// The list is in order of enabling: a renderer turned off and on again goes to the end, while its
// number stays.
void Renderer::Enabled() { ActiveRenderers().push_back(this); }
void Renderer::Disabled() { std::erase(ActiveRenderers(), this); }

void Renderer::material(const std::shared_ptr<Material>& value) {
    // No material given means a fresh default one, not null.
    _material = std::make_shared<Material>(value ? *value : Material());
}

// Splits the node's matrix into directions and lengths, replaces the directions as the stand asks,
// and puts the lengths back, so a picture turned to the camera keeps the scale of its node.
Matrix PictureMatrix(const Node& node, Stand stand, Vec2 size, Vec3 offset, const Camera& camera) {
    const Matrix& place = node.drawnMatrix();
    // A clip may shrink a node to nothing, and then it has no directions.
    const Vec3 scale = glm::max(
        Vec3(glm::length(Vec3(place[0])), glm::length(Vec3(place[1])), glm::length(Vec3(place[2]))), Vec3(1e-6f));
    // The transpose of a rotation is its inverse, so the columns are the camera's right, up and
    // backward directions in the world.
    const glm::mat3 eye = glm::transpose(glm::mat3(camera.view()));
    Vec3 right(place[0] / scale.x), up(place[1] / scale.y);
    switch (stand) {
        case Stand::Free:
            break;
        case Stand::Ground:
            // The node's z axis takes the place of up, which lays the picture flat.
            up = Vec3(place[2] / scale.z);
            break;
        case Stand::Facing:
            right = Vec3(eye[0]);
            up = Vec3(eye[1]);
            break;
        case Stand::Upright: {
            const Vec3 level = glm::normalize(Vec3(eye[0].x, 0, eye[0].z));
            // The sideways angle of the node's up, measured along the camera's right brought
            // level. A straight node gives 0 and gets the camera's own axes; one tipped over fully
            // to the right gives 90 degrees, and the picture's up becomes the camera's right.
            const float lean = std::atan2(glm::dot(up, level), up.y);
            right = Vec3(eye[0]) * std::cos(lean) - Vec3(eye[1]) * std::sin(lean);
            up = Vec3(eye[0]) * std::sin(lean) + Vec3(eye[1]) * std::cos(lean);
            // The small margin keeps a node that looks almost straight at the camera or away from
            // it from flipping to and fro.
            const bool facesLeft = glm::dot(Vec3(place[2] / scale.z), right) < -0.05f;
            if (facesLeft) right = -right;
        }
    }
    right *= size.x * scale.x;
    up *= size.y * scale.y;
    const Vec3 middle(place * Vec4(offset, 1));
    // Upright pictures begin at the height of the point, others half their height below: 3 high,
    // they reach from 0 to 3 or from -1.5 to 1.5. A mirrored right is halved with its sign, so the
    // picture stays centred.
    const Vec3 corner = middle - right / 2.0f - (stand == Stand::Upright ? Vec3(0) : up / 2.0f);
    return {Vec4(right, 0), Vec4(up, 0), Vec4(glm::cross(right, up), 0), Vec4(corner, 1)};
}

void Particles::Enabled() {
    Renderer::Enabled();
    Play();
}
void Particles::Play() {
    _started = Time().now;
    // Negative means without an end; otherwise it is the time of the last birth, which may lie
    // ahead.
    _stopped = loop ? -1 : _started + length;
    _variety = RandomInt(0, 1 << 20);
}
void Particles::Stop() {
    // An end already past stays, as a later one would let new particles be born after it.
    if (_stopped < 0 || _stopped > Time().now) _stopped = Time().now;
}
// Goes on for one lifetime after the end, until the last particle is gone: length 1 and lifetime 2
// play for 3 seconds.
bool Particles::playing() const { return running() && (_stopped < 0 || Time().now < _stopped + lifetime); }

// Nothing is stored for a particle: its path follows from its number and age, so calls at the same
// time give the same result.
void Particles::Flying(std::vector<Particle>& now) const {
    now.clear();
    if (!playing() || lifetime <= 0) return;
    const float time = static_cast<float>(Time().now - _started);
    const auto fly = [&](int number, float born) {
        const float age = time - born;
        if (age < 0 || age >= lifetime) return;
        number += _variety;
        const float turn = 2 * glm::pi<float>() * Chance(number, 0);
        // Height on a unit sphere, from 1 down to the cosine: spread 0.5 reaches 0, the upper
        // half, and spread 1 reaches -1, the whole sphere.
        const float up = glm::mix(1.0f, std::cos(glm::pi<float>() * spread), Chance(number, 1));
        const float out = std::sqrt(1 - up * up);
        const Vec3 way(out * std::cos(turn), up, out * std::sin(turn));
        const float speed = startSpeed * (0.6f + 0.4f * Chance(number, 2)), left = 1 - age / lifetime;
        // Shrinks to half its size and fades only in the second half of its life: with a quarter
        // left, the size factor is 0.625 and alpha 0.5.
        now.push_back({way * speed * age - Vec3(0, gravity * age * age / 2, 0), startSize * (0.5f + 0.5f * left),
                       std::min(1.0f, 2 * left)});
    };
    // Burst particles count down from -1, so they share no number with the stream, which counts up
    // from 0.
    for (int i = 0; i < burst; ++i) fly(-1 - i, 0);
    if (rate <= 0) return;
    const float last = _stopped < 0 ? time : std::min(time, static_cast<float>(_stopped - _started));
    // Skips those already gone: at rate 10, lifetime 1 and time 5 it begins with 40 and ends with
    // 50. Rounding down may include one too old, which fly then drops.
    const int first = std::max(0, static_cast<int>((time - lifetime) * rate));
    for (int i = first; static_cast<float>(i) <= last * rate; ++i) fly(i, static_cast<float>(i) / rate);
}

}  // namespace engine

// "sprite width height x y z bone; …": what is left out keeps its default.
std::string ZQ::JsonForm<std::shared_ptr<engine::Mesh>>::To(const std::shared_ptr<engine::Mesh>& mesh) {
    std::string text;
    if (mesh)
        for (const engine::MeshShape& s : mesh->shapes)
            text += Str(text.empty() ? "" : "; ", s.sprite, " ", s.size.x, " ", s.size.y, " ", s.offset.x, " ",
                        s.offset.y, " ", s.offset.z, " ", s.bone);
    return text;
}
// Does not return null: an empty text gives a mesh without shapes, so a null mesh written by To
// comes back as an empty one.
std::shared_ptr<engine::Mesh> ZQ::JsonForm<std::shared_ptr<engine::Mesh>>::From(const std::string& text) {
    auto mesh = std::make_shared<engine::Mesh>();
    std::istringstream shapes(text);
    for (std::string shape; std::getline(shapes, shape, ';');) {
        std::istringstream words(shape);
        engine::MeshShape made;
        // Passes over blank parts, such as one after a last semicolon.
        if (!(words >> made.sprite)) continue;
        // At the end of the words the stream fails and leaves the rest untouched: "leaf 2" sets
        // the width to 2 and keeps the height at 1.
        words >> made.size.x >> made.size.y >> made.offset.x >> made.offset.y >> made.offset.z >> made.bone;
        mesh->shapes.push_back(std::move(made));
    }
    return mesh;
}

std::optional<std::shared_ptr<const engine::Shader>> ZQ::JsonForm<std::shared_ptr<const engine::Shader>>::From(
    const std::string& name) {
    // An empty name is a valid "no shader", a null within the optional; an empty optional says
    // that loading failed.
    if (name.empty()) return nullptr;
    const auto shader = engine::LoadShader(BundleName(name, ".shader"));
    return shader ? std::optional(shader) : std::nullopt;
}
