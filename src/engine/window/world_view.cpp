/*
 * Draws the scene's renderers as one camera sees them. See keeps the camera and its matrices, and
 * the drawing methods after it rely on them. Draw for a whole camera sorts the renderers into
 * turns, collects the ground pictures in _ground, lays shadows over them and then draws what
 * stands, far to near. For a single renderer, the material and the fog become a paint and a list
 * of washes. DrawShapes picks the method for the renderer's kind, and pictures, meshes and
 * particles end in the Draw that takes a sprite, which repeats the picture once for every wash.
 */
#include "engine/window/world_view.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/camera.h"
#include "engine/engine.h"
#include "engine/node.h"
#include "engine/text_layout.h"
#include "engine/window/canvas.h"
#include "engine/window/drawings.h"
#include "engine/window/shape.h"
#include "engine/window/sprite_sheet.h"
#include "engine/window/write_text.h"

namespace engine {

using ZQ::Rect;

namespace {

constexpr float spriteUnits = 100;  // of a picture in a unit of the world

// Whole hundredths of a unit, so 1.234 becomes 123. Distances that round to the same step tie, and
// the next field of Turn decides.
int Steps(float distance) { return static_cast<int>(std::lround(distance * 100)); }

Colour Times(const Colour& a, const Colour& b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }

// A node fades with its ancestors: 0.5 below a parent of 0.5 gives 0.25.
float AlphaOf(const Node* node) {
    float alpha = 1;
    for (; node; node = node->parent()) alpha *= node->overlay().alpha;
    return alpha;
}

// Null when the global holds a value of another type, so callers must test the result.
template <class Value>
const Value* GlobalOf(std::string_view name) {
    return std::get_if<Value>(Global(name));
}

// Models in windows end where the panel around them does.
void ClipToPanel(Canvas& canvas, const Material& material) {
    const auto found = material.values.find("_PanelCenterAndSharpness");
    const Vec4* centre = found == material.values.end() ? nullptr : std::get_if<Vec4>(&found->second);
    if (!centre) return;
    const Vec2 size(material.number("_PanelSizeX"), material.number("_PanelSizeY"));
    // The panel is given in coordinates from 0 to 1. A centre of 0.5, 0.5 with a size of 0.4, 0.2
    // clips to the rectangle that starts at 0.3, 0.4.
    const Matrix viewport = glm::ortho(0.0f, 1.0f, 0.0f, 1.0f);
    canvas.Clip({centre->x - size.x / 2, centre->y - size.y / 2, size.x, size.y}, viewport,
                size / Vec2(centre->z, centre->w));
}

}  // namespace

void WorldView::See(const Camera& camera) {
    // Only the address is kept, so the camera must outlive the drawing that follows.
    _camera = &camera;
    _toEye = camera.view();
    _toScreen = camera.projection() * _toEye;
}

void WorldView::Draw(const Camera& camera) {
    See(camera);
    const LayerMask mask = camera.mask() & ~MaskOf(Layer::UI);
    _turns.clear();
    for (const Renderer* renderer : Renderer::All())
        if (MaskOf(renderer->node()->layer()) & mask) _turns.push_back(TurnOf(*renderer));
    std::ranges::sort(_turns);

    // The queue is compared before stands, so a ground picture with a higher queue than the first
    // standing renderer lands in the second part and is drawn straight to the canvas.
    const auto standing = std::ranges::find(_turns, true, &Turn::stands);
    if (camera.replacementShader) return DrawSilhouettes({standing, _turns.end()});
    // Without a target, ground pictures are gathered in _ground, and the flag must be off again
    // before anything standing is drawn. With a target they go straight to the canvas.
    _onGround = !camera.target;
    for (auto turn = _turns.begin(); turn != standing; ++turn) Draw(*turn->renderer, AlphaOf(turn->renderer->node()));
    _onGround = false;
    const auto receivesShadows = [](const Turn& turn) {
        const auto& shader = turn.renderer->material()->shader;
        return shader && shader->receivesShadows;
    };
    // PrepareShadows stands last because it draws: it is skipped unless some ground renderer's
    // shader receives shadows.
    const bool shadows = !camera.target && Keyword("SHADOW_ON") &&
                         std::any_of(_turns.begin(), standing, receivesShadows) && PrepareShadows();
    // This must follow the loop that filled _ground and precede the shadows, which darken the
    // ground but not the figures drawn later.
    _ground.Draw(_toScreen, camera.node()->forward());
    if (shadows) _canvas.Draw(*_shadows, {-1, -1, 2, 2}, Matrix(1));
    for (auto turn = standing; turn != _turns.end(); ++turn) {
        ClipToPanel(_canvas, *turn->renderer->material());
        Draw(*turn->renderer, AlphaOf(turn->renderer->node()));
        // Otherwise the clip of one panel would also cut the next renderer.
        _canvas.Unclip();
    }
}

void WorldView::DrawSilhouettes(std::span<const Turn> turns) {
    // The Draw for sprites lays on whatever washes are left, so those of an earlier renderer must
    // go first.
    _washes.clear();
    for (const Turn& turn : turns) {
        const Paint dark{.tint = {0.04f, 0.05f, 0.1f, AlphaOf(turn.renderer->node())}, .tone = Paint::Tone::White};
        DrawShapes(*turn.renderer, dark);
    }
}

// They are soft: so they are laid on the ground at a small size, which costs little, and that picture is enlarged.
bool WorldView::PrepareShadows() {
    const auto* texture = GlobalOf<std::shared_ptr<Texture>>("_DepthTexture");
    const auto* toTexture = GlobalOf<Matrix>("_DirLight_VP");
    const auto* strength = GlobalOf<float>("_shadowStrength");
    const DrawnPicture* shadows = texture && *texture ? Drawings::Of(**texture) : nullptr;
    if (!shadows || !toTexture || !strength) return false;
    // A point of the texture is a ray of light: slide along it to the ground.
    Matrix toGround = glm::inverse(*toTexture);
    // The direction in the world that belongs to the texture's depth axis. If it runs almost level
    // it never meets the ground, and the division below would explode.
    const Vec4 ray = toGround[2];
    if (std::abs(ray.y) < 1e-6f) return false;
    // Each column moves along the ray until its y is 0. With a ray of (1, -2, 0), the point (2, 6,
    // 0) moves by three rays to (5, 0, 0).
    for (const int column : {0, 1, 3}) toGround[column] -= ray * (toGround[column].y / ray.y);

    // A screen of 1920 by 1080 gives 480 by 270, a sixteenth of the pixels. The picture is made
    // anew only when this size changes.
    const int width = Engine::screenWidth() / 4, height = Engine::screenHeight() / 4;
    if (!_shadows || _shadows->width() != width || _shadows->height() != height)
        _shadows = std::make_unique<DrawnPicture>(width, height);
    _canvas.Aside(*_shadows, [&] {
        _canvas.Draw(*shadows, {0, 0, 1, 1}, _toScreen * toGround, {.tint = {1, 1, 1, *strength}});
    });
    return true;
}

// The caller supplies the alpha here; the node's ancestors are not consulted, and no panel clip is
// set.
void WorldView::Draw(const Renderer& renderer, const Camera& camera, float alpha) {
    See(camera);
    Draw(renderer, alpha);
}

WorldView::Turn WorldView::TurnOf(const Renderer& renderer) const {
    const int queue = renderer.material()->queue;
    const auto* picture = dynamic_cast<const PictureRenderer*>(&renderer);
    const Vec3 at(renderer.node()->drawnMatrix() * Vec4(picture ? picture->offset : Vec3(0), 1));
    // Depth grows away from the camera, so the negated value sorts far things first: a depth of
    // 12.5 gives -1250 and comes before 8 with -800.
    const auto nearness = [&](Vec3 point) { return -Steps((_toEye * Vec4(point, 1)).z); };
    // For ground pictures the two fields swap their meaning: the lower one comes first, and depth
    // decides between equal heights.
    if (picture && picture->stand == Stand::Ground)
        return {queue, false, Steps(at.y), nearness(at), renderer.number(), &renderer};
    // The first depth is taken at the point's foot, where y is 0, so a label above a figure shares
    // the figure's place. The second uses the real point.
    return {queue, true, nearness({at.x, 0, at.z}), nearness(at), renderer.number(), &renderer};
}

void WorldView::Draw(const Renderer& renderer, float alpha) {
    const Material& material = *renderer.material();
    Paint paint{.tint = {1, 1, 1, alpha}};
    _washes.clear();
    // The strength becomes the wash's alpha, held between 0 and 1; at 0 or below no wash is added
    // and no extra drawing is done.
    const auto wash = [&](Paint::Tone tone, Colour colour, float strength) {
        colour.a = std::clamp(strength, 0.0f, 1.0f);
        if (colour.a > 0) _washes.push_back({.tint = colour, .tone = tone});
    };
    if (!material.values.empty()) {
        paint.tint = Times(paint.tint, Times(material.colour("_Color"), material.colour("_TintColor")));
        const bool opaque = material.shader && material.shader->opaque;
        if (!opaque && material.values.contains("_Alpha")) paint.tint.a *= material.number("_Alpha");
        wash(Paint::Tone::Grey, {}, material.number("_StoneRatio"));
        wash(Paint::Tone::White, material.colour("_FlashColor"), material.number("_ColorRange"));
    }
    if (const Fog& fog = SceneFog(); fog.on && renderer.node()->layer() != Layer::UI) {
        const float distance = (_toEye * renderer.node()->drawnMatrix()[3]).z;
        // With a start of 10 and an end of 30, a distance of 15 gives 0.25. The lower bound
        // prevents a division by zero when start and end coincide. Fog is added last, so it also
        // covers stone and flash.
        wash(Paint::Tone::White, fog.colour, (distance - fog.start) / std::max(fog.end - fog.start, 1e-3f));
    }
    DrawShapes(renderer, paint);
}

// A renderer of none of these kinds draws nothing.
void WorldView::DrawShapes(const Renderer& renderer, const Paint& paint) {
    if (const auto* picture = dynamic_cast<const PictureRenderer*>(&renderer))
        Draw(*picture, paint);
    else if (const auto* mesh = dynamic_cast<const SkinnedMeshRenderer*>(&renderer))
        Draw(*mesh, paint);
    else if (const auto* particles = dynamic_cast<const Particles*>(&renderer))
        Draw(*particles, paint);
    else if (const auto* text = dynamic_cast<const TextRenderer*>(&renderer))
        Draw(*text, paint);
    else if (const auto* line = dynamic_cast<const LineRenderer*>(&renderer))
        Draw(*line, paint);
}

void WorldView::Draw(const PictureRenderer& picture, const Paint& paint) {
    Paint own = paint;
    own.tint = Times(paint.tint, picture.tint);
    own.flip = picture.flip;
    own.fill = picture.fill;
    Draw(picture.sprite, picture.size,
         PictureMatrix(*picture.node(), picture.stand, picture.size, picture.offset, *_camera), own);
}

void WorldView::Draw(const SkinnedMeshRenderer& mesh, const Paint& paint) {
    if (!mesh.mesh) return;
    for (const MeshShape& shape : mesh.mesh->shapes) {
        // A negative bone turns into a huge index, fails the range test and so falls back to the
        // mesh's own node, as an empty bone does.
        const auto bone = static_cast<std::size_t>(shape.bone);
        const Node* node = bone < mesh.bones.size() && mesh.bones[bone] ? mesh.bones[bone].get() : mesh.node();
        Draw(shape.sprite, shape.size, PictureMatrix(*node, Stand::Upright, shape.size, shape.offset, *_camera), paint);
    }
}

void WorldView::Draw(const Particles& particles, const Paint& paint) {
    particles.Flying(_flying);
    for (const Particles::Particle& each : _flying) {
        Paint own = paint;
        own.tint.a *= each.alpha;
        const Vec2 size(each.size);
        Draw(particles.sprite, size, PictureMatrix(*particles.node(), Stand::Facing, size, each.position, *_camera),
             own);
    }
}

void WorldView::Draw(const TextRenderer& text, const Paint& paint) {
    const TextLayout layout = LayOutText(text.text, {.fontSize = 40});
    // The text is laid out at font size 40 and scaled down: a size of 2 gives 0.05 for each layout
    // unit. Starting at minus half the layout's extent centres it on the node.
    const Vec2 unit(text.size / 40);
    const Matrix place = _toScreen * PictureMatrix(*text.node(), Stand::Facing, unit, Vec3(0), *_camera);
    // Only the alpha of the paint reaches the text; its colour and the washes do not. The text's
    // own alpha goes in here because WriteText sets the colour's alpha to 1.
    const Colour tint{1, 1, 1, paint.tint.a * text.tint.a};
    WriteText(_canvas, _sheet, layout, Vec2(layout.width, layout.height) / -2.0f, place, {text.look, text.tint, tint});
}

void WorldView::Draw(const LineRenderer& line, const Paint& paint) {
    static const Picture beam{
        .name = "beam",
        .size = {16, 16},
        .layers = {{.shape = FindShape("box"), .look = {.fill = {{1, 1, 1, 0}, {}, {1, 1, 1, 0}}}}}};
    Paint own = paint;
    own.tint = Times(paint.tint, line.tint);
    // The points go through _toScreen alone, so they are in world space whatever the node's
    // matrix. Washes are not laid over lines.
    _canvas.DrawLine(beam, line.points, line.lineWidth, _toScreen, own);
}

void WorldView::Draw(const std::string& sprite, Vec2 size, const Matrix& square, const Paint& paint) {
    const Picture* picture = _sheet.Find(sprite);
    if (!picture || size.x <= 0 || size.y <= 0) return;
    // Grounds and roads go on for as long as they are; all else is squeezed into its size.
    const Vec2 units = picture->tile || picture->stretch ? size * spriteUnits : picture->size;
    const Rect rect{0, 0, units.x, units.y};
    // Ground pictures stay in world space here, since _ground.Draw applies _toScreen itself.
    Matrix place = _onGround ? square : _toScreen * square;
    // The rectangle is measured in picture units but the matrix expects a unit square. A tiled
    // picture 3 wide has 300 units, and 300 must land on 1.
    place[0] /= rect.width;
    place[1] /= rect.height;
    const auto draw = [&](const Paint& own) {
        _onGround ? _ground.Add(*picture, rect, place, own) : _canvas.Draw(*picture, rect, place, own);
    };
    draw(paint);
    for (Paint wash : _washes) {
        // A wash fades with its picture: fog of 0.25 over a picture of alpha 0.5 is laid on at
        // 0.125. Flip and fill must match too, or it would cover other parts.
        wash.tint.a *= paint.tint.a;
        wash.flip = paint.flip;
        wash.fill = paint.fill;
        draw(wash);
    }
}

}  // namespace engine
