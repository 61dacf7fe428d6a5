#pragma once
// The program's window: OpenGL 3.3 to draw with, and what the player does. The picture is always 16:9 and lies in the
// middle of the window, with bars around it where the window has another shape; it is what the game knows as the
// screen.

#include <memory>
#include <string>
#include <vector>

#include "base/shapes.h"
#include "engine/geometry.h"
#include "engine/window/bitmap.h"

namespace engine {

struct WindowEvent {
    enum class Kind {
        PointerBegan,
        PointerMoved,
        PointerEnded,
        Wheel,
        KeyDown,
        Text,       // what the player has typed, also through an input method
        Composing,  // what the input method still holds open; empty when it is done
        Minimised,
        Restored,
        Resized,
        Closed,
    };
    enum class Key { Other, Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Copy, Cut, Paste };

    Kind kind;
    int finger = 0;    // the mouse is 0
    Vec2 position{0};  // pixels from the lower left of the picture; outside of it where the bars are
    float wheel = 0;   // steps, away from the player
    Key key = Key::Other;
    std::string text;  // typed; of a key its name, "A" or "F5"
};

class Window {
public:
    // None, and one log line, where no such window can be had. Offscreen needs no display: the picture can only be
    // saved. Setting "video" = "offscreen" makes every window one of those.
    static std::unique_ptr<Window> Open(const std::string& title, int width, int height, bool offscreen = false);
    ~Window();
    Window(const Window&) = delete;

    const std::vector<WindowEvent>& Poll();  // what happened since the last call

    int width() const { return _width; }  // of the picture, in pixels
    int height() const { return _height; }
    int left() const { return _left; }  // of the picture in the window
    int bottom() const { return _bottom; }

    void Resize(int width, int height);
    void Show();                                      // what was drawn since the last call
    Bitmap Picture() const;                           // what was drawn so far; before Show
    bool SavePicture(const std::string& file) const;  // the same as PNG

    // While a text is edited, the input method opens beside its field (in pixels of the picture).
    void EditText(const ZQ::Rect& field);
    static void StopEditing();

    static void Copy(const std::string& text);  // to the system's clipboard
    static std::string Pasted();

private:
    struct System;
    explicit Window(std::unique_ptr<System> system);
    void FitPicture();
    Vec2 InPicture(float x, float y) const;

    std::unique_ptr<System> _system;
    std::vector<WindowEvent> _events;
    int _width = 0, _height = 0, _left = 0, _bottom = 0;
};

}  // namespace engine
