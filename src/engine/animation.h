#pragma once
// Clips, tweens and springs. They run headless too, since rules wait on their ends.

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/component.h"
#include "engine/geometry.h"
#include "engine/handlers.h"

namespace engine {

struct ClipState;  // a state's curves and marks, as its layout describes them

struct ClipInfo {
    std::string name;
    float length;
};

// Plays states by name. A clip lies over what code sets: position and rotation add, scale and alpha multiply. Its last
// picture stays until another state plays or the node becomes active again. Marks call operations of components on the
// same node by name, headless too.
class Animator : public Component {
public:
    void Play(const std::string& state,
              float from = 0);  // from 0 (start) to 1 (end); none of that name: nothing happens
    void CrossFade(const std::string& state, float seconds);
    void CrossFadePart(const std::string& state, float partOfLength);
    float speed() const { return _speed; }
    void speed(float value) { _speed = value; }
    const std::string& current() const { return _current; }  // kept after its end
    float time() const;                                      // of the current state, in lengths: 1 is its end
    float length() const;
    bool playing() const;
    std::vector<ClipInfo> clips() const;
    float number(const std::string& name) const;  // "walkSpeed", "attackSpeed", "skillSpeed", "playSpeed"
    void number(const std::string& name, float value);
    void trigger(const std::string& state) { Play(state); }

protected:
    friend class Engine;
    friend class Loader;
    friend class AnimationRunner;
    void Enabled() override;
    void Disabled() override;

    std::shared_ptr<const std::vector<ClipState>> _states;
    std::map<std::string, float, std::less<>> _numbers;
    std::string _current;
    float _speed = 1;
    double _time = 0;
    bool _realTime = false;  // clips on a window's root run on while the time scale is 0

    BOOST_DESCRIBE_CLASS(Animator, (), (), (_states, _speed), ())
};

// From one value to another, with delay. Field names are those of layouts.
class Tween : public Component {
public:
    float delay = 0, duration = 1;
    enum class Curve { Linear, EaseIn, EaseOut, EaseInOut, Bounce };
    BOOST_DESCRIBE_NESTED_ENUM(Curve, Linear, EaseIn, EaseOut, EaseInOut, Bounce)
    Curve curve = Curve::EaseInOut;
    enum class Repeat { Once, Loop, PingPong };
    BOOST_DESCRIBE_NESTED_ENUM(Repeat, Once, Loop, PingPong)
    Repeat repeat = Repeat::Once;
    Handlers finished;

    void Play(bool forwards = true);
    void Reset();  // to its start
    float part() const { return _part; }

protected:
    friend class AnimationRunner;
    virtual void Apply(float part) = 0;
    void Enabled() override;

    float _part = 0, _waited = 0;
    bool _forwards = true, _playing = false;

    BOOST_DESCRIBE_CLASS(Tween, (), (delay, duration, curve, repeat, finished), (), ())
};

class TweenScale : public Tween {
public:
    Vec3 from{1}, to{1};

protected:
    void Apply(float part) override;
    BOOST_DESCRIBE_CLASS(TweenScale, (Tween), (from, to), (), ())
};

class TweenAlpha : public Tween {
public:
    float from = 1, to = 1;

protected:
    void Apply(float part) override;
    BOOST_DESCRIBE_CLASS(TweenAlpha, (Tween), (from, to), (), ())
};

class TweenPosition : public Tween {
public:
    Vec3 from{0}, to{0};

protected:
    void Apply(float part) override;
    BOOST_DESCRIBE_CLASS(TweenPosition, (Tween), (from, to), (), ())
};

// Pulls its node to a local target, on real time; on a scroll view it moves the view.
class Spring : public Component {
public:
    static Spring* Begin(Node* node, Vec3 target, float strength);
    Vec3 target{0};  // may be moved on the way
    float strength = 10;
    Handlers finished;

protected:
    friend class AnimationRunner;
    BOOST_DESCRIBE_CLASS(Spring, (), (target, strength), (), ())
};

}  // namespace engine
