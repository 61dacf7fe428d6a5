#pragma once
// What a window is made of. Sizes are in units of the screen layout (1334 × 750), y up, x right, the origin in the
// middle of the parent.

#include <memory>
#include <string>
#include <tuple>
#include <vector>

#include "base/shapes.h"
#include "engine/component.h"
#include "engine/geometry.h"
#include "engine/handlers.h"
#include "engine/text_layout.h"

namespace engine {

class ScrollView;
struct Material;
namespace Input {
enum class Key;
}

using ZQ::Colour;
using ZQ::Rect;

// The top of all widgets of a scene. One camera shows them all.
class UIRoot : public Component {
public:
    int manualWidth = 1334, manualHeight = 750;
    int band = 0;  // added to those of its windows: what is kept across scenes lies above all others

    static const std::vector<UIRoot*>& All();  // the active ones

protected:
    void Enabled() override;
    void Disabled() override;

    BOOST_DESCRIBE_CLASS(UIRoot, (), (manualWidth, manualHeight, band), (), ())
};

// A plain one draws nothing: it gives a node its size and tints what is below.
class Widget : public Component {
public:
    enum class Kind { Plain, Sprite, Texture, Label };
    virtual Kind kind() const { return Kind::Plain; }

    const Colour& colour() const { return _colour; }  // only its alpha tints what is below
    void colour(const Colour& value) { _colour = value; }
    float alpha() const { return _colour.a; }
    void alpha(float value) { _colour.a = value; }
    virtual int width() const { return _width; }
    virtual int height() const { return _height; }
    void width(int value) { _width = value; }
    void height(int value) { _height = value; }
    void SetRect(const Rect& rect);  // lower left corner and size, in the parent's space
    Rect rect() const;               // in the own node's space
    Vec2 pivot() const { return _pivot; }
    void pivot(Vec2 value) { _pivot = value; }
    int depth() const { return _depth; }  // within its panel: higher ones lie above, equal ones by file order
    void depth(int value) { _depth = value; }

protected:
    Colour _colour;
    int _width = 100, _height = 100, _depth = 0;
    Vec2 _pivot{0.5f, 0.5f};

    BOOST_DESCRIBE_CLASS(Widget, (), (), (_colour, _width, _height, _depth, _pivot), ())
};

// A width or height of 0 follows the text, and is right as soon as the text is set. In a box with both the text gets
// smaller until it fits. White shows the look's own colours; any other colour, of the label or in the text, takes their
// place, so that a price turns red on paper as well as on a button.
class Label : public Widget {
public:
    Label() { _width = _height = 0; }
    Kind kind() const override { return Kind::Label; }
    const std::string& text() const { return _text; }
    void text(std::string value) { _text = std::move(value); }
    int fontSize() const { return _fontSize; }
    void fontSize(int value) { _fontSize = value; }
    int lineSpacing() const { return _lineSpacing; }
    bool oneLine() const { return _maxLines == 1; }
    const std::string& look() const { return _look; }  // outline and shadow, by name from the sprite files
    bool markup = true;                                // off where the player's own words are shown as typed

    using Widget::height;
    using Widget::width;
    int width() const override;
    int height() const override;

    const TextLayout& layout() const;
    Vec2 textCorner() const;  // where the layout's lower left corner lies, in the own node's space

protected:
    void Loaded() override;

    std::string _text, _look;
    int _fontSize = 24, _lineSpacing = 0, _maxLines = 0;  // 0: any number
    TextAlign _align = TextAlign::Centre;

    mutable std::tuple<std::string, int, int, int> _measured;  // text, width, height, font size that _layout is for
    mutable TextLayout _layout;

    BOOST_DESCRIBE_CLASS(Label, (Widget), (markup), (_text, _look, _fontSize, _lineSpacing, _maxLines, _align), ())
};

// Tinted black it shows in grey: so windows mark what cannot be used. For a dark shade take a dark picture.
class Sprite : public Widget {
public:
    Kind kind() const override { return Kind::Sprite; }
    const std::string& spriteName() const { return _sprite; }  // kept even when no such picture exists
    void spriteName(std::string value) { _sprite = std::move(value); }
    const std::string& atlas() const { return _atlas; }
    void atlas(std::string value) { _atlas = std::move(value); }
    float fill() const { return _fill; }  // 0 to 1
    void fill(float value);
    enum class FillWay { Right, Left, Up, Down, Round };
    BOOST_DESCRIBE_NESTED_ENUM(FillWay, Right, Left, Up, Down, Round)
    FillWay fillWay() const { return _fillWay; }
    bool flip() const { return _flip; }
    bool fit() const { return _fit; }  // the picture keeps its proportions, as large as there is room

protected:
    std::string _sprite, _atlas;
    float _fill = 1;
    FillWay _fillWay = FillWay::Right;
    bool _flip = false, _fit = false;

    BOOST_DESCRIBE_CLASS(Sprite, (Widget), (), (_sprite, _atlas, _fill, _fillWay, _flip, _fit), ())
};

class Texture;  // a picture by sprite name, or what a camera drew: engine/render.h

class TextureWidget : public Widget {
public:
    Kind kind() const override { return Kind::Texture; }
    Texture* texture() const { return _texture.get(); }
    void texture(std::shared_ptr<Texture> value) { _texture = std::move(value); }
    Material* material() const { return _material.get(); }
    void material(std::shared_ptr<Material> value) { _material = std::move(value); }

protected:
    void Loaded() override;

    std::shared_ptr<Texture> _texture;
    std::shared_ptr<Material> _material;
    std::string _picture;  // a sprite's name, for layouts

    BOOST_DESCRIBE_CLASS(TextureWidget, (Widget), (), (_picture), ())
};

// `enabled` off stops clicks only, and shows the button in grey; its collider off stops everything and lets the touch
// through. While it is pressed it sinks and darkens, with all below it.
class Button : public Component {
public:
    Handlers clicked;
    static Button* current();  // the one whose handlers are running
    void Click();              // what a tap does
    bool down() const { return _down; }

    bool clickSound = true;
    std::string sound;  // bundle name

protected:
    void Disabled() override;
    void Pressed(bool down) override;

    bool _down = false;

    BOOST_DESCRIBE_CLASS(Button, (), (clicked, clickSound, sound), (_down), ())
};

class Toggle : public Component {
public:
    bool on() const { return _on; }
    void on(bool value);  // listeners hear of it only when it changes; code may leave a group with none on
    int group() const { return _group; }  // 0: none. At most one of a group is on in a window
    void group(int value) { _group = value; }
    static Toggle* ActiveOf(int group);  // the one that is on, of those on the screen
    Handlers changed;
    std::vector<Ref<Node>> shownWhenOn, shownWhenOff;  // applied at load too

protected:
    friend class Pointer;
    void Created() override;
    void Destroyed() override;
    void Tap();  // cannot leave a group with none on
    void Apply();

    bool _on = false;
    int _group = 0;

    BOOST_DESCRIBE_CLASS(Toggle, (), (changed, shownWhenOn, shownWhenOff), (_on, _group), ())
};

// Slider and progress bar: a value from 0 to 1 that moves its fill and its thumb. Without a collider it only shows.
class Slider : public Component {
public:
    virtual float value() const { return _value; }
    void value(float value);
    Handlers changed;
    bool vertical = false;  // 0 is at the top
    Ref<Sprite> fill;
    Ref<Node> thumb;  // moves along the node's widget

protected:
    void Loaded() override;
    void Disabled() override;
    void Pressed(bool down) override;
    void Frame() override;
    virtual void Take(float value) { _value = value; }
    void Show();

    float _value = 0;
    bool _dragging = false;

    BOOST_DESCRIBE_CLASS(Slider, (), (changed, vertical, fill, thumb), (_value), ())
};

// 0 top, 1 end; setting it scrolls.
class ScrollBar : public Slider {
public:
    using Slider::value;
    float value() const override;
    Ref<ScrollView> view;

protected:
    void LateFrame() override;
    void Take(float value) override;

    float _shown = -1;

    BOOST_DESCRIBE_CLASS(ScrollBar, (Slider), (view), (), ())
};

class InputField : public Component {
public:
    const std::string& value() const { return _value; }
    void value(std::string text);  // `changed` runs when code writes, too
    bool editing() const { return current() == this; }
    void editing(bool value);
    static InputField* current();  // the one being edited
    Handlers changed, submitted;
    Ref<Label> label;  // of one line, it shows the part around the caret; else the text wraps
    Ref<Node> caret;   // stands in the label while the text is edited
    std::string placeholder;
    int maxLength = 0;  // in UTF-16 units; 0: any
    bool password = false;
    void Type(std::string_view text);  // at the caret
    void Press(Input::Key key);

protected:
    void Loaded() override;
    void Disabled() override;
    void Frame() override;
    void Show();

    std::string _value;
    std::size_t _cursor = 0;  // in bytes

    BOOST_DESCRIBE_CLASS(InputField, (), (changed, submitted, label, caret, placeholder, maxLength, password), (_value),
                         ())
};

class PopupList : public Component {
public:
    std::vector<std::string> items;
    const std::string& value() const { return _value; }
    void value(std::string item);
    Handlers changed;
    Ref<Label> label;
    Ref<Button> button;
    Ref<Node> list, line;  // what opens, and in it the template of one item: a button with a label
    void Open();
    void Close();

protected:
    void Loaded() override;
    void Created() override;
    void Disabled() override { Close(); }
    void Frame() override;

    std::string _value;
    std::vector<Ref<Node>> _lines;

    BOOST_DESCRIBE_CLASS(PopupList, (), (changed, items, label, button, list, line), (_value), ())
};

}  // namespace engine
