/*
 * Opens a window with an OpenGL 3.3 context through SDL, turns SDL's events into WindowEvents and
 * serves screenshots, text input and the clipboard. FitPicture keeps the largest centred 16:9
 * picture, in pixels from the bottom left, while SDL speaks in window units from the top left.
 * Pointers, text fields and screenshots rely on it having run since the last change of size.
 * System owns what SDL hands out and gives it back, also when Open fails halfway. Besides this,
 * pthread_mutex_destroy is replaced.
 */
#include "engine/window/window.h"

#include <SDL.h>
#include <dlfcn.h>
#include <epoxy/gl.h>
#include <malloc.h>
#include <pthread.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <ctime>

#include "base/log.h"
#include "base/setting.h"

// In place of the C library's, for Mesa's software OpenGL. Its fences are freed as soon as all drawing threads have
// been counted, though the last one may still hold the fence's mutex. Where a busy machine holds it up just there, it
// then wrote into freed memory, and the game ended some time later. So whoever destroys a mutex waits until it is free;
// for no longer than a second, since it may be the holder itself.
extern "C" int pthread_mutex_destroy(pthread_mutex_t* mutex) noexcept {
    // The deadline is absolute and must be of CLOCK_REALTIME, which pthread_mutex_timedlock goes
    // by. Only a lock that was got is released; after a timeout the mutex stays with its holder,
    // and 0 is returned all the same.
    timespec end{};
    clock_gettime(CLOCK_REALTIME, &end);
    ++end.tv_sec;
    if (pthread_mutex_timedlock(mutex, &end) == 0) pthread_mutex_unlock(mutex);
    return 0;
}

namespace engine {

struct Window::System {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    std::vector<SDL_FingerID> fingers;  // those that touch, in the order in which they came; a lifted one leaves 0
    bool minimised = false;

    // The context goes before its window, and both before the video system. Either may still be
    // null when Open gives up early.
    ~System() {
        if (context) SDL_GL_DeleteContext(context);
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
};

namespace {

// As large as was asked for, or as the display has room, with the window's frame around it.
void FitDisplay(SDL_Window* window) {
    int width = 0, height = 0, top = 0, left = 0, bottom = 0, right = 0;
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window), &room) != 0) return;
    SDL_PumpEvents();  // which tell of the frame
    SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
    SDL_GetWindowSize(window, &width, &height);
    // The smaller ratio fits both ways and keeps the proportions. A window of 1920 × 1080 in a
    // room of 1366 × 768 with a title bar of 30 gets min(0.711, 0.683), so 1312 × 738.
    const float part = std::min(static_cast<float>(room.w - left - right) / static_cast<float>(width),
                                static_cast<float>(room.h - top - bottom) / static_cast<float>(height));
    if (part >= 1) return;
    const auto fitted = [part](int length) { return static_cast<int>(std::lround(static_cast<float>(length) * part)); };
    SDL_SetWindowSize(window, fitted(width), fitted(height));
    // The position is that of the content, so the frame's left and top are added to keep the frame
    // on the display.
    SDL_SetWindowPosition(window, room.x + left, room.y + top);
}

// Xlib would end the program with exit(), which destroys what other threads still use.
void EndWithDisplay() {
    using Handler = int (*)(void*);
    const auto set = reinterpret_cast<Handler (*)(Handler)>(dlsym(RTLD_DEFAULT, "XSetIOErrorHandler"));
    if (set)
        set([](void*) -> int {
            ZQ::EngineLog("the display has gone");
            _exit(1);
        });
}

}  // namespace

std::unique_ptr<Window> Window::Open(const std::string& title, int width, int height, bool offscreen) {
    // Software OpenGL takes and frees the memory of a frame each time. Kept here, it need not be mapped and cleared
    // anew.
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    // Blocks below 32 MiB now come from the heap, such as a 1920 × 1080 frame of about 8 MB, and
    // up to 256 MiB that are free at its end are kept.
    mallopt(M_TRIM_THRESHOLD, 256 << 20);
    if (offscreen || ZQ::Setting("video") == "offscreen") SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        ZQ::EngineLog("cannot open a window: ", SDL_GetError());
        return nullptr;
    }
    // From here on, each early return also shuts the video system down.
    auto system = std::make_unique<System>();
    // Where there is no display, this driver stands in although nobody has asked for it.
    if (!SDL_GetHint(SDL_HINT_VIDEODRIVER) && SDL_GetCurrentVideoDriver() == std::string_view("offscreen")) {
        ZQ::EngineLog("there is no display to open a window on; video=offscreen runs the game unseen");
        return nullptr;
    }
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // whatever is drawn later lies above
    system->window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                      SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (system->window) system->context = SDL_GL_CreateContext(system->window);
    // Without a window the context stays null as well, so one test covers both failures.
    if (!system->context) {
        ZQ::EngineLog("cannot open a window with OpenGL 3.3: ", SDL_GetError());
        return nullptr;
    }
    SDL_SetWindowMinimumSize(system->window, 640, 360);
    if (SDL_GetCurrentVideoDriver() != std::string_view("offscreen")) FitDisplay(system->window);
    // Needs the context, which SDL_GL_CreateContext has made current; it asks Show to wait for the
    // display's refresh.
    SDL_GL_SetSwapInterval(1);
    StopEditing();
    EndWithDisplay();
    return std::unique_ptr<Window>(new Window(std::move(system)));
}

Window::Window(std::unique_ptr<System> system) : _system(std::move(system)) { FitPicture(); }

Window::~Window() = default;

void Window::FitPicture() {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(_system->window, &width, &height);
    // 2000 × 900 gives a picture of 1600 × 900 with 200 free on the left. Both limits come from
    // the drawable size, not from each other.
    _width = std::min(width, (height * 16 + 8) / 9);  // rounded up: 1334 × 750 has no bars
    _height = std::min(height, (width * 9 + 15) / 16);
    _left = (width - _width) / 2;
    _bottom = (height - _height) / 2;
}

Vec2 Window::InPicture(float x, float y) const {
    int width = 1, height = 1, drawnWidth = 1, drawnHeight = 1;
    SDL_GetWindowSize(_system->window, &width, &height);
    SDL_GL_GetDrawableSize(_system->window, &drawnWidth, &drawnHeight);
    // In a window of 1000 × 450 units with 2000 × 900 pixels, (500, 0) becomes (800, 900), the
    // middle of the top edge. A point on the bars comes out beyond the picture, below 0 or past
    // its size.
    return {x * drawnWidth / width - _left, drawnHeight - y * drawnHeight / height - _bottom};
}

namespace {

WindowEvent::Key KeyOf(const SDL_Keysym& key) {
    using Key = WindowEvent::Key;
    // Only these three letters are caught with Ctrl or the GUI key; the rest goes on to the table,
    // so Ctrl with an arrow is still an arrow.
    if (key.mod & (KMOD_CTRL | KMOD_GUI)) {
        if (key.sym == SDLK_c) return Key::Copy;
        if (key.sym == SDLK_x) return Key::Cut;
        if (key.sym == SDLK_v) return Key::Paste;
    }
    switch (key.sym) {
        case SDLK_AC_BACK:
        case SDLK_ESCAPE:
            return Key::Escape;
        case SDLK_RETURN:
        case SDLK_KP_ENTER:
            return Key::Enter;
        case SDLK_BACKSPACE:
            return Key::Backspace;
        case SDLK_DELETE:
            return Key::Delete;
        case SDLK_LEFT:
            return Key::Left;
        case SDLK_RIGHT:
            return Key::Right;
        case SDLK_UP:
            return Key::Up;
        case SDLK_DOWN:
            return Key::Down;
        case SDLK_HOME:
            return Key::Home;
        case SDLK_END:
            return Key::End;
        case SDLK_TAB:
            return Key::Tab;
        default:
            return Key::Other;
    }
}

}  // namespace

const std::vector<WindowEvent>& Window::Poll() {
    using Kind = WindowEvent::Kind;
    _events.clear();
    const auto pointer = [&](Kind kind, int finger, float x, float y) {
        _events.push_back({.kind = kind, .finger = finger, .position = InPicture(x, y)});
    };
    const auto touch = [&](Kind kind, const SDL_TouchFingerEvent& event) {
        std::vector<SDL_FingerID>& fingers = _system->fingers;
        // Ids are kept one higher, so that 0 can mean a free place. The place is the finger's
        // number: with two fingers down, lifting the first frees 0 for the next to come, while the
        // other stays 1.
        auto at = std::ranges::find(fingers, event.fingerId + 1);
        if (at == fingers.end()) at = std::ranges::find(fingers, 0);
        if (at == fingers.end()) at = fingers.insert(at, 0);
        *at = kind == Kind::PointerEnded ? 0 : event.fingerId + 1;
        int width = 0, height = 0;
        SDL_GetWindowSize(_system->window, &width, &height);
        // SDL gives touches as parts of the window from 0 to 1, while `pointer` expects window
        // units.
        pointer(kind, static_cast<int>(at - fingers.begin()), event.x * width, event.y * height);
    };
    SDL_Event event;
    while (SDL_PollEvent(&event)) switch (event.type) {
            case SDL_MOUSEBUTTONDOWN:
            case SDL_MOUSEBUTTONUP:
                // SDL also makes mouse events out of touches; they are dropped here, or a touch
                // would count twice.
                if (event.button.which != SDL_TOUCH_MOUSEID && event.button.button == SDL_BUTTON_LEFT)
                    pointer(event.type == SDL_MOUSEBUTTONDOWN ? Kind::PointerBegan : Kind::PointerEnded, 0,
                            event.button.x, event.button.y);
                break;
            case SDL_MOUSEMOTION:
                if (event.motion.which != SDL_TOUCH_MOUSEID)
                    pointer(Kind::PointerMoved, 0, event.motion.x, event.motion.y);
                break;
            case SDL_FINGERDOWN:
                touch(Kind::PointerBegan, event.tfinger);
                break;
            case SDL_FINGERMOTION:
                touch(Kind::PointerMoved, event.tfinger);
                break;
            case SDL_FINGERUP:
                touch(Kind::PointerEnded, event.tfinger);
                break;
            case SDL_MOUSEWHEEL:
                _events.push_back({.kind = Kind::Wheel, .wheel = event.wheel.preciseY});
                break;
            case SDL_KEYDOWN:
                _events.push_back({.kind = Kind::KeyDown,
                                   .key = KeyOf(event.key.keysym),
                                   .text = SDL_GetKeyName(event.key.keysym.sym)});
                break;
            case SDL_TEXTINPUT:
                _events.push_back({.kind = Kind::Text, .text = event.text.text});
                break;
            case SDL_TEXTEDITING:
                _events.push_back({.kind = Kind::Composing, .text = event.edit.text});
                break;
            case SDL_QUIT:
                _events.push_back({.kind = Kind::Closed});
                break;
            case SDL_WINDOWEVENT:
                if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
                    FitPicture();
                    _events.push_back({.kind = Kind::Resized});
                } else if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) {
                    _system->minimised = true;
                    _events.push_back({.kind = Kind::Minimised});
                } else if (event.window.event == SDL_WINDOWEVENT_RESTORED && _system->minimised) {
                    // SDL also reports this when a window is no longer maximised, so only one that
                    // was minimised before counts.
                    _system->minimised = false;
                    _events.push_back({.kind = Kind::Restored});
                }
                break;
            default:
                break;
        }
    return _events;
}

void Window::Resize(int width, int height) {
    SDL_SetWindowSize(_system->window, width, height);
    // Done at once, so that positions do not wait for Poll to meet the event.
    FitPicture();
}

void Window::Show() { SDL_GL_SwapWindow(_system->window); }

Bitmap Window::Picture() const {
    // Reads the framebuffer that is bound for reading. For the screen this must come before Show,
    // since a swap leaves the back buffer undefined. OpenGL's first row is the lowest, hence the
    // turn; each pixel comes as 0xAARRGGBB, and its alpha is made full.
    Bitmap upsideDown(_width, _height), picture(_width, _height);
    glReadPixels(_left, _bottom, _width, _height, GL_BGRA, GL_UNSIGNED_INT_8_8_8_8_REV, upsideDown.pixels.data());
    for (int y = 0; y < _height; ++y)
        for (int x = 0; x < _width; ++x) picture.at(x, y) = upsideDown.at(x, _height - 1 - y) | 0xFF000000;
    return picture;
}

bool Window::SavePicture(const std::string& file) const { return SavePng(Picture(), file); }

void Window::EditText(const ZQ::Rect& field) {
    int width = 1, height = 1, drawnWidth = 1, drawnHeight = 1;
    SDL_GetWindowSize(_system->window, &width, &height);
    SDL_GL_GetDrawableSize(_system->window, &drawnWidth, &drawnHeight);
    // The way of InPicture backwards. In a window of 1000 × 450 units with 2000 × 900 pixels and
    // 200 free on the left, a field of 400 × 100 at (0, 0) becomes 200 × 50 at (100, 400). One
    // scale serves both directions.
    const float scale = static_cast<float>(width) / drawnWidth;
    const SDL_Rect place{static_cast<int>((_left + field.x) * scale),
                         static_cast<int>((drawnHeight - _bottom - field.y - field.height) * scale),
                         static_cast<int>(field.width * scale), static_cast<int>(field.height * scale)};
    SDL_SetTextInputRect(&place);
    SDL_StartTextInput();
}

void Window::StopEditing() {
    SDL_StopTextInput();
    // Must follow SDL_StopTextInput, which switches these events off.
    SDL_EventState(SDL_TEXTINPUT, SDL_ENABLE);  // who types right after a click is ahead of the field that it opens
}

void Window::Copy(const std::string& text) { SDL_SetClipboardText(text.c_str()); }

std::string Window::Pasted() {
    char* text = SDL_GetClipboardText();
    // Copied before SDL's own text is freed; null becomes an empty string.
    std::string result = text ? text : "";
    SDL_free(text);
    return result;
}

}  // namespace engine
