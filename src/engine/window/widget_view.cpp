/*
 * Paints the items of a draw list in order, later ones above earlier ones, and leaves out what
 * would only be hidden. Draw fills the list, searches from its end for the topmost item that hides
 * the whole screen and starts there, handing items to the canvas, the text writer or the world
 * view. For a camera without a target it also notes the textures left behind with the frame's
 * number, and WasCovered answers from these notes one frame later.
 */
#include "engine/window/widget_view.h"

#include <algorithm>

#include "engine/camera.h"
#include "engine/clock.h"
#include "engine/render.h"
#include "engine/window/canvas.h"
#include "engine/window/drawings.h"
#include "engine/window/sprite_sheet.h"
#include "engine/window/world_view.h"
#include "engine/window/write_text.h"

namespace engine {
namespace {

Colour Grey(const Colour& colour) {
    const float light = 0.2f * colour.r + 0.5f * colour.g + 0.3f * colour.b;
    return {light, light, light, colour.a};
}

// Keeps the proportions and centres the result: 50 × 50 in a room of 200 × 100 grows by 2, not 4,
// and leaves 50 free on either side.
Rect FitInto(const Rect& room, Vec2 size) {
    size *= std::min(room.width / size.x, room.height / size.y);
    return {room.x + (room.width - size.x) / 2, room.y + (room.height - size.y) / 2, size.x, size.y};
}

bool FillsScreen(const Rect& rect, const Matrix& place) {
    constexpr float edge = 0.999f;  // less than half a pixel is missing
    const Vec4 low = place * Vec4(rect.x, rect.y, 0, 1);
    const Vec4 high = place * Vec4(rect.x + rect.width, rect.y + rect.height, 0, 1);
    // Without turning or perspective, two opposite corners tell everything. A mirrored item has
    // them the other way round and gets false, which costs only needless painting.
    const bool upright = place[0].y == 0 && place[1].x == 0 && place[0].w == 0 && place[1].w == 0;
    return upright && std::max(low.x, low.y) <= -edge * low.w && std::min(high.x, high.y) >= edge * high.w;
}

const Texture* TextureOf(const DrawItem& item) {
    const bool isTexture = item.widget && item.widget->kind() == Widget::Kind::Texture;
    return isTexture ? static_cast<const TextureWidget*>(item.widget)->texture() : nullptr;
}

}  // namespace

void WidgetView::Draw(const Camera& camera) {
    _list.Fill();
    const Matrix view = camera.projection() * camera.view();
    const std::size_t first = FirstThatShows(camera, view);
    if (!camera.target) NoteCoveredTextures(first);
    int clip = -1;
    for (std::size_t i = first; i < _list.size(); ++i) {
        const DrawItem& item = _list[i];
        if (!(MaskOf(item.node->layer()) & camera.mask())) continue;
        // Neighbours with the same clip share one call. Items of other layers are passed over
        // before this, so they do not change the clip.
        if (item.clip != clip) {
            clip = item.clip;
            _canvas.Unclip();
            if (clip >= 0) {
                const DrawClip& shown = _list.clips()[static_cast<std::size_t>(clip)];
                _canvas.Clip(shown.rect, view, shown.softness);
            }
        }
        if (item.renderer) {
            _world.Draw(*item.renderer, camera, item.tint.a);
            continue;
        }
        const Matrix place = view * item.matrix;
        switch (item.widget->kind()) {
            case Widget::Kind::Sprite:
                Draw(static_cast<const Sprite&>(*item.widget), item, place);
                break;
            case Widget::Kind::Texture:
                Draw(static_cast<const TextureWidget&>(*item.widget), item, place);
                break;
            case Widget::Kind::Label:
                Draw(static_cast<const Label&>(*item.widget), item, place);
                break;
            case Widget::Kind::Plain:
                break;
        }
    }
    _canvas.Unclip();
}

// Most windows fill the screen or lay a blurred picture of it behind themselves, and software OpenGL pays for every
// pixel that is drawn only to be covered.
std::size_t WidgetView::FirstThatShows(const Camera& camera, const Matrix& view) const {
    for (std::size_t i = _list.size(); i-- > 0;) {
        const DrawItem& item = _list[i];
        // The layer test must match the one in Draw, or an item that this camera does not paint
        // could hide others. A clipped one may leave parts of the screen free.
        if (!item.widget || item.clip >= 0 || !(MaskOf(item.node->layer()) & camera.mask())) continue;
        if (FillsScreen(item.widget->rect(), view * item.matrix) && IsOpaque(item)) return i;
    }
    return 0;
}

bool WidgetView::IsOpaque(const DrawItem& item) const {
    if (item.tint.a < 1) return false;
    if (const Texture* texture = TextureOf(item)) {
        const DrawnPicture* drawing = Drawings::Of(*texture);
        return drawing && drawing->opaque;
    }
    if (item.widget->kind() != Widget::Kind::Sprite) return false;
    const auto& sprite = static_cast<const Sprite&>(*item.widget);
    const Picture* picture = _sheet.Find(sprite.spriteName(), sprite.atlas());
    // A picture that is partly filled, or fitted into its rect, may leave gaps. In doubt the
    // answer must be false, since true drops all that lies behind.
    return picture && picture->IsOpaque() && sprite.fill() >= 1 && !sprite.fit();
}

void WidgetView::NoteCoveredTextures(std::size_t firstThatShows) {
    _covered.clear();
    _coveredInFrame = Time().number;
    for (std::size_t i = 0; i < _list.size(); ++i) {
        const Texture* texture = TextureOf(_list[i]);
        if (!texture) continue;
        // Items come in order, so a texture is noted first and struck out again if it is also used
        // further up, where it may show.
        if (i < firstThatShows)
            _covered.push_back(texture);
        else
            std::erase(_covered, texture);
    }
}

// Notes that are not from the frame just before count for nothing.
bool WidgetView::WasCovered(const Texture& texture) const {
    // One that was never drawn may have come to the address of one that is gone.
    return _coveredInFrame == Time().number - 1 && Drawings::Of(texture) &&
           std::ranges::find(_covered, &texture) != _covered.end();
}

void WidgetView::Draw(const Sprite& sprite, const DrawItem& item, const Matrix& place) {
    const Picture* picture = _sheet.Find(sprite.spriteName(), sprite.atlas());
    if (!picture) return;
    // The number of the fill way is passed on as it is, so the sprite's values must match Paint's.
    _canvas.Draw(*picture, sprite.fit() ? FitInto(sprite.rect(), picture->size) : sprite.rect(), place,
                 {.tint = item.tint,
                  .tone = item.grey ? Paint::Tone::Grey : Paint::Tone::Plain,
                  .flip = sprite.flip(),
                  .fill = sprite.fill(),
                  .fillWay = static_cast<Paint::FillWay>(sprite.fillWay())});
}

void WidgetView::Draw(const TextureWidget& widget, const DrawItem& item, const Matrix& place) {
    const Texture* texture = widget.texture();
    if (!texture) return;
    const Paint paint{.tint = item.tint, .tone = item.grey ? Paint::Tone::Grey : Paint::Tone::Plain};
    // What was drawn for the texture goes before the picture that it names; with neither, nothing
    // is painted.
    if (const DrawnPicture* drawing = Drawings::Of(*texture))
        _canvas.Draw(*drawing, widget.rect(), place, paint);
    else if (const Picture* picture = _sheet.Find(texture->sprite))
        _canvas.Draw(*picture, widget.rect(), place, paint);
}

void WidgetView::Draw(const Label& label, const DrawItem& item, const Matrix& place) {
    WriteText(_canvas, _sheet, label.layout(), label.textCorner(), place,
              {label.look(), item.grey ? Grey(label.colour()) : label.colour(), item.tint});
}

}  // namespace engine
