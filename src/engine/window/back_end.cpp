/*
 * Runs a game in a desktop window. Poll takes the window's events, passes them to the developer
 * panels, the engine's input or the host's handlers, then loads changed assets and follows the
 * field being edited. Render draws one camera at a time, into its target texture or onto the
 * screen; Draw then lays composed text and developer panels over the cameras' picture and shows
 * it. _begun links the two: it tells whether a camera has already cleared the screen for this
 * frame.
 */
#include "engine/window/back_end.h"

#include <malloc.h>

#include <cstdio>
#include <filesystem>
#include <glm/gtc/matrix_transform.hpp>

#include "base/files.h"
#include "base/log.h"
#include "base/setting.h"
#include "engine/assets.h"
#include "engine/camera.h"
#include "engine/host.h"
#include "engine/input.h"
#include "engine/node.h"
#include "engine/scene.h"
#include "engine/sound.h"
#include "engine/steps.h"
#include "engine/widget.h"
#include "engine/window/canvas.h"
#include "engine/window/developer_view.h"
#include "engine/window/drawings.h"
#include "engine/window/fonts.h"
#include "engine/window/sprite_sheet.h"
#include "engine/window/widget_view.h"
#include "engine/window/window.h"
#include "engine/window/world_view.h"

namespace engine {
namespace {

// Members are built in the order of their declaration: the canvas takes references to the window,
// the sheet and the fonts, and the views take one to the canvas. They go in reverse, so the window
// outlives what draws in it.
class WindowBackEnd : public BackEnd {
public:
    // The width function captures this and reads _fonts, so the destructor has to take it back
    // before the fonts go.
    explicit WindowBackEnd(std::unique_ptr<Window> window) : _window(std::move(window)) {
        SetCharacterWidth(
            [this](char32_t character, int size) { return _fonts.Advance(character, static_cast<float>(size)); });
        Host::Use(MakeWindowHost());
        if (ZQ::Setting("video") != "offscreen") OpenSoundDevice();  // where nobody looks, nobody listens
    }

    ~WindowBackEnd() override {
        CloseSoundDevice();
        Host::Use(nullptr);
        SetCharacterWidth({});
    }

    bool Poll() override {
        // Closing ends the poll at once: events after it are dropped and nothing below runs.
        for (const WindowEvent& event : _window->Poll())
            if (!Take(event)) return false;
        Engine::Screen(_window->width(), _window->height());
        if (_assetsVersion != AssetsVersion()) LoadAssets();
        if (_scene != CurrentScene()) GiveBackMemory();
        FollowEditing();
        _developer.Run();
        return true;
    }

    void Render(Camera& camera) override {
        if (_minimised || (camera.target && _widgets.WasCovered(*camera.target))) return;
        // The first camera on the screen clears it, and later ones with a background alpha of 0
        // draw over what is there. A later camera with any other alpha clears the screen again. A
        // target is cleared every time, to full transparency if a replacement shader is set.
        if (camera.target)
            _canvas.Begin(_drawings.Make(*camera.target),
                          camera.replacementShader ? Colour{0, 0, 0, 0} : camera.background);
        else if (_begun && camera.background.a == 0)
            _canvas.BeginOver();
        else
            _canvas.Begin(camera.background);
        _begun |= !camera.target;
        _world.Draw(camera);
        if (camera.mask() & MaskOf(Layer::UI)) _widgets.Draw(camera);
        _canvas.End();
    }

    void Copy(const Texture& from, Texture& to, const Material& material, int pass) override;

    void Draw() override {
        if (_minimised) return;
        Finish();
        _canvas.BeginOver();
        if (!_composing.empty()) DrawComposing();
        _developer.Draw(_canvas);
        _canvas.End();
        _window->Show();
        _drawings.DropUnused();
    }

    // The screen as it is now, without developer panels: what was shown last is no longer at hand.
    bool SavePicture(const std::string& file) override {
        RunCameras();
        Finish();
        return _window->SavePicture(file);
    }

    void Resize(int width, int height) override { _window->Resize(width, height); }

private:
    // Completes this frame's picture, black if no camera drew to the screen, and lets the next
    // frame's first camera clear again.
    void Finish() {
        if (!_begun) {  // no camera sees anything
            _canvas.Begin({0, 0, 0});
            _canvas.End();
        }
        _begun = false;
    }

    void LoadAssets();
    void GiveBackMemory();
    bool Take(const WindowEvent& event);
    void Press(const WindowEvent& event);
    void FollowEditing();
    void DrawComposing();

    std::unique_ptr<Window> _window;
    Fonts _fonts;
    SpriteSheet _sheet;
    int _assetsVersion = -1;  // that the sheet is of
    std::string _scene;       // of the last frame
    Canvas _canvas{*_window, _sheet, _fonts};
    Drawings _drawings;
    WorldView _world{_canvas, _sheet};
    WidgetView _widgets{_canvas, _sheet, _world};
    DeveloperView _developer;
    Rect _field{0, 0, 0, 0};  // being edited, in pixels of the screen
    std::string _composing;   // what the input method still holds open
    bool _begun = false;      // this frame's picture
    bool _minimised = false;
};

}  // namespace

void WindowBackEnd::LoadAssets() {
    _assetsVersion = AssetsVersion();
    _sheet.Load(ZQ::BundleFilesIn("prefabs/sprites"));
    MakeSoundsAhead("prefabs/prefab/audio");
}

// Between frames what is freed is kept, to be used again at once. What a whole scene leaves would stay as gaps.
void WindowBackEnd::GiveBackMemory() {
    _scene = CurrentScene();
    malloc_trim(0);
}

bool WindowBackEnd::Take(const WindowEvent& event) {
    // Host::Current() is asked when the posted call runs, not when the event comes, so the handler
    // is that of the host in use by then.
    const auto tell = [](Handlers Host::*what) { Engine::Post([what] { (Host::Current().*what)(); }); };
    switch (event.kind) {
        case WindowEvent::Kind::PointerBegan: {
            const Vec2 at = event.position;
            // The far edges are outside: with a width of 1334, x = 1333.5 counts and 1334 does
            // not. Only the start of a touch is checked, so moves and releases beyond the picture
            // still reach Input.
            const bool inside = at.x >= 0 && at.y >= 0 && at.x < _window->width() && at.y < _window->height();
            if (inside && !_developer.Press(at)) Input::Press(at, event.finger);
            break;
        }
        case WindowEvent::Kind::PointerMoved:
            Input::Move(event.position, event.finger);
            break;
        case WindowEvent::Kind::PointerEnded:
            Input::Release(event.finger);
            break;
        case WindowEvent::Kind::Wheel:
            Input::Wheel(event.wheel);
            break;
        case WindowEvent::Kind::KeyDown:
            Press(event);
            break;
        case WindowEvent::Kind::Text:
            if (!_developer.Type(event.text)) Input::Type(event.text);
            break;
        case WindowEvent::Kind::Composing:
            _composing = event.text;
            break;
        case WindowEvent::Kind::Minimised:
            _minimised = true;
            tell(&Host::paused);
            break;
        case WindowEvent::Kind::Restored:
            _minimised = false;
            tell(&Host::resumed);
            break;
        case WindowEvent::Kind::Resized:
            break;
        case WindowEvent::Kind::Closed:
            return false;
    }
    return true;
}

// The keys in the table go to Input whether or not a field is open. Without a field the developer
// panels may take the key; if they do not, it goes on as KeyDown, and Escape is then the back key
// too.
void WindowBackEnd::Press(const WindowEvent& event) {
    using Key = WindowEvent::Key;
    const Key key = event.key;
    static constexpr std::pair<Key, Input::Key> typing[] = {
        {Key::Enter, Input::Key::Enter},   {Key::Backspace, Input::Key::Backspace},
        {Key::Delete, Input::Key::Delete}, {Key::Left, Input::Key::Left},
        {Key::Right, Input::Key::Right},   {Key::Home, Input::Key::Home},
        {Key::End, Input::Key::End},       {Key::Tab, Input::Key::Tab}};
    if (key == Key::Backspace && _developer.Backspace()) return;
    for (const auto& [pressed, typed] : typing)
        if (pressed == key) Input::Press(typed);

    const Ref<InputField> field = InputField::current();
    if (!field && _developer.Press(event.text)) return;
    if (!field) Input::KeyDown(event.text);
    if (key == Key::Escape) {  // leaves the field first, as a phone's back key does
        field ? field->editing(false) : Input::BackKey();
    } else if (key == Key::Paste) {
        Input::Type(Window::Pasted());
    } else if ((key == Key::Copy || key == Key::Cut) && field && !field->password) {  // all of it, as no part is marked
        Window::Copy(field->value());
        if (key == Key::Cut) Engine::Post([field] { field ? field->value("") : void(); });
    }
}

// The input method opens beside the field that is edited, wherever that moves.
void WindowBackEnd::FollowEditing() {
    const InputField* field = InputField::current();
    const Camera* camera = Camera::UI();
    const Widget* widget = field && camera ? field->node()->Get<Widget>() : nullptr;
    Rect now{0, 0, 0, 0};
    if (widget) {
        const Rect rect = widget->rect();
        const Vec3 low = camera->WorldToScreen(field->node()->ToWorld({rect.x, rect.y, 0}));
        const Vec3 high = camera->WorldToScreen(field->node()->ToWorld({rect.x + rect.width, rect.y + rect.height, 0}));
        now = {low.x, low.y, high.x - low.x, high.y - low.y};
    }
    if (const Rect* edited = _developer.edited()) now = *edited;
    // The window is told of changes only. A field that moves also loses its composed text here,
    // until the next Composing event.
    if (now == _field) return;
    _field = now;
    _composing.clear();
    now == Rect{0, 0, 0, 0} ? _window->StopEditing() : _window->EditText(now);
}

// A field 40 high at (100, 200) gives letters of size 18 on a strip from y = 160 to 200, straight
// below it; the text starts at x = 109, with half a size free at each end.
void WindowBackEnd::DrawComposing() {
    // Static, because the canvas knows painted text by the address of its Look: the same address
    // finds the same painting in later frames.
    static const Look look{.fill = {{0.1f, 0.1f, 0.1f}}};
    const auto size = 0.45f * _field.height;
    const Matrix screen =
        glm::ortho(0.0f, static_cast<float>(_window->width()), 0.0f, static_cast<float>(_window->height()));
    const Rect strip{_field.x, _field.y - _field.height, _fonts.Width(_composing, size) + size, _field.height};
    _canvas.Fill({1, 1, 1, 0.95f}, strip, screen);
    _canvas.Write(_composing, size, look, {strip.x + size / 2, strip.y + strip.height / 2}, screen);
}

// The mean of four copies side by side, or one above the other in the second pass, blurs by "_blurSize" pixels.
void WindowBackEnd::Copy(const Texture& from, Texture& to, const Material& material, int pass) {
    const DrawnPicture* source = Drawings::Of(from);
    // A texture cannot be read while it is drawn into, so copying onto itself does nothing.
    if (!source || &from == &to) return;
    const Rect all{0, 0, static_cast<float>(to.width), static_cast<float>(to.height)};
    const Matrix place = glm::ortho(0.0f, all.width, 0.0f, all.height);
    const float size = material.number("_blurSize");
    _canvas.Begin(_drawings.Make(to), Colour{0, 0, 0, source->opaque ? 1.0f : 0.0f});
    if (source->opaque && size > 0) _canvas.Draw(*source, all, place);  // for the edges that the copies leave bare
    for (int copy = 0; copy < (size > 0 ? 4 : 1); ++copy) {
        // A "_blurSize" of 4 gives shifts of -3, -1, 1 and 3 pixels; at 0 the one copy lies
        // unmoved.
        const float shift = size > 0 ? (static_cast<float>(copy) - 1.5f) * size / 2 : 0;
        const Rect moved{pass == 0 ? shift : 0, pass == 0 ? 0 : shift, all.width, all.height};
        // Opacities of 1, 1/2, 1/3 and 1/4 give each copy the same share in the end: the second
        // makes halves, the third keeps 2/3 of those and adds 1/3, the fourth leaves a quarter
        // each.
        _canvas.Draw(*source, moved, place, {.tint = {1, 1, 1, 1 / static_cast<float>(copy + 1)}});
    }
    _canvas.End();
}

std::unique_ptr<BackEnd> MakeWindowBackEnd(const std::string& title) {
    int width = 0, height = 0;
    const std::string size = ZQ::Setting("size", "1334x750");
    // Both numbers are needed: "800x" reads only one and falls back to 1334 by 750. What follows
    // the second is ignored, so "800x600x2" opens 800 by 600.
    if (std::sscanf(size.c_str(), "%dx%d", &width, &height) != 2 || width < 1 || height < 1) {
        ZQ::EngineLog("the setting size is not like 1334x750: ", size);
        width = 1334, height = 750;
    }
    auto window = Window::Open(title, width, height);
    return window ? std::make_unique<WindowBackEnd>(std::move(window)) : nullptr;
}

}  // namespace engine
