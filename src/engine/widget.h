#pragma once
// What a window is made of. Sizes are in units of the screen layout (1334 × 750), y up, x right, the origin in the
// middle of the parent. Colour and alpha of a widget tint everything below it only by alpha.

#include <memory>
#include <string>
#include <vector>

#include "core/base/shapes.h"
#include "engine/component.h"
#include "engine/geometry.h"
#include "engine/handlers.h"

namespace engine {

class BoxCollider;
class Panel;
class ScrollView;
struct Material;

using ZQ::Colour;
using ZQ::Rect;

class Widget : public Component {
public:
    const Colour& colour() const { return _colour; }
    void colour(const Colour& value) { _colour = value; }
    float alpha() const { return _colour.a; }  // with everything below it
    void alpha(float value) { _colour.a = value; }
    float drawnAlpha() const;  // with all alphas and clips above
    int width() const { return _width; }
    int height() const { return _height; }
    virtual void width(int value) { _width = value; }
    virtual void height(int value) { _height = value; }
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

// [RRGGBB], [RRGGBBAA], [-], [s] and [/s] are markup; any other bracket prints.
class Label : public Widget {
public:
    enum class Align { Left, Centre, Right };
    BOOST_DESCRIBE_NESTED_ENUM(Align, Left, Centre, Right)
    enum class Overflow { Shrink, Wrap, Grow, Clip };
    BOOST_DESCRIBE_NESTED_ENUM(Overflow, Shrink, Wrap, Grow, Clip)

    const std::string& text() const { return _text; }
    void text(std::string value);
    int fontSize() const { return _fontSize; }
    void fontSize(int value);
    int lineSpacing() const { return _lineSpacing; }
    Align align() const { return _align; }
    Vec2 printedSize() const;  // right as soon as the text is set; an empty label is one line high
    using Widget::width;
    void width(int value) override;

    const std::string& style() const { return _style; }  // outline, shadow: by name, from the style file

protected:
    void Measure();

    std::string _text, _style;
    int _fontSize = 24, _lineSpacing = 0;
    Align _align = Align::Centre;
    Overflow _overflow = Overflow::Shrink;
    int _maxLines = 0;

    BOOST_DESCRIBE_CLASS(Label, (Widget), (), (_text, _style, _fontSize, _lineSpacing, _align, _overflow, _maxLines),
                         ())
};

class Sprite : public Widget {
public:
    const std::string& spriteName() const { return _sprite; }  // kept even when no such picture exists
    void spriteName(std::string value) { _sprite = std::move(value); }
    const std::string& atlas() const { return _atlas; }
    void atlas(std::string value) { _atlas = std::move(value); }
    float fill() const { return _fill; }  // 0 to 1
    void fill(float value);
    enum class FillWay { Right, Left, Up, Down, Round };
    BOOST_DESCRIBE_NESTED_ENUM(FillWay, Right, Left, Up, Down, Round)
    FillWay fillWay() const { return _fillWay; }
    bool grey() const { return _grey; }
    void grey(bool value) { _grey = value; }

protected:
    std::string _sprite, _atlas;
    float _fill = 1;
    FillWay _fillWay = FillWay::Right;
    bool _grey = false, _flip = false;

    BOOST_DESCRIBE_CLASS(Sprite, (Widget), (), (_sprite, _atlas, _fill, _fillWay, _grey, _flip), ())
};

class Texture;  // a picture by sprite name, or what a camera drew: engine/render.h

class TextureWidget : public Widget {
public:
    Texture* texture() const { return _texture.get(); }
    void texture(std::shared_ptr<Texture> value) { _texture = std::move(value); }
    Material* material() const { return _material.get(); }
    void material(std::shared_ptr<Material> value) { _material = std::move(value); }

protected:
    std::shared_ptr<Texture> _texture;
    std::shared_ptr<Material> _material;
    std::string _picture;  // a sprite's name, for layouts

    BOOST_DESCRIBE_CLASS(TextureWidget, (Widget), (), (_picture), ())
};

// `enabled` off stops clicks only; its collider off stops everything and lets the touch through.
class Button : public Component {
public:
    Handlers clicked;
    static Button* current();  // the one whose handlers are running
    void Click();              // what a tap does

    bool clickSound = true;
    std::string normal, pressed, disabled;  // sprite names; empty: the look is derived from the normal one
    std::string sound;

protected:
    void Enabled() override;
    void Disabled() override;
    void Pressed(bool down) override;

    BOOST_DESCRIBE_CLASS(Button, (), (clicked, clickSound, normal, pressed, disabled, sound), (), ())
};

class Toggle : public Component {
public:
    bool on() const { return _on; }
    void on(bool value);  // listeners hear of it only when it changes; code may leave a group with none on
    int group() const { return _group; }
    void group(int value) { _group = value; }
    static Toggle* ActiveOf(int group);
    Handlers changed;
    std::vector<Ref<Node>> shownWhenOn, shownWhenOff;  // applied at load too

protected:
    friend class Pointer;
    void Created() override;
    void Destroyed() override;
    void Apply();

    bool _on = false;
    int _group = 0;  // 0: none

    BOOST_DESCRIBE_CLASS(Toggle, (), (changed, shownWhenOn, shownWhenOff), (_on, _group), ())
};

// Slider and progress bar: a value from 0 to 1 that moves its fill and its thumb. Without a collider it only shows.
class Slider : public Component {
public:
    float value() const { return _value; }
    void value(float value);
    Handlers changed;
    Ref<Sprite> fill;
    Ref<Node> thumb;

protected:
    void Created() override;
    void Pressed(bool down) override;
    void Frame() override;
    virtual void Apply();

    float _value = 0;
    bool _dragging = false;

    BOOST_DESCRIBE_CLASS(Slider, (), (changed, fill, thumb), (_value), ())
};

// 0 top, 1 end; setting it scrolls.
class ScrollBar : public Slider {
public:
    Ref<ScrollView> view;

protected:
    void Apply() override;

    BOOST_DESCRIBE_CLASS(ScrollBar, (Slider), (view), (), ())
};

class InputField : public Component {
public:
    const std::string& value() const { return _value; }
    void value(std::string text);  // `changed` runs when code writes, too
    bool editing() const { return _editing; }
    void editing(bool value);
    int cursor() const { return _cursor; }  // in characters
    Handlers changed, submitted;
    Ref<Label> label;
    std::string placeholder;
    int maxLength = 0;  // in UTF-16 units; 0: any
    bool password = false;

protected:
    friend class Pointer;
    void Created() override;
    void Disabled() override;
    void Show();

    std::string _value;
    bool _editing = false;
    int _cursor = 0;

    BOOST_DESCRIBE_CLASS(InputField, (), (changed, submitted, label, placeholder, maxLength, password), (_value), ())
};

class PopupList : public Component {
public:
    std::vector<std::string> items;
    const std::string& value() const { return _value; }
    void value(std::string item);
    Handlers changed;
    Ref<Label> label;
    Ref<Button> button;
    Ref<Node> list, item_;  // what opens, and the template of one line in it
    void Open();
    void Close();

protected:
    void Created() override;

    std::string _value;

    BOOST_DESCRIBE_CLASS(PopupList, (), (changed, items, label, button, list, item_), (_value), ())
};

}  // namespace engine
