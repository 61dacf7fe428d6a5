#pragma once
// Clips, tweens and springs. They run headless too, since rules wait on their ends.

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/clip_file.h"
#include "engine/component.h"
#include "engine/ease.h"
#include "engine/geometry.h"
#include "engine/handlers.h"
#include "engine/node.h"

namespace engine {

// Plays states by name. A clip lies over what code sets: position and rotation add, scale and alpha multiply. Its last
// picture stays until another state plays or the node becomes active again, which plays its default state. Marks
// call operations of components on the same node by name, headless too.
class Animator : public Component {
public:
    // From its start (0), its end (1) or between. None of that name: nothing happens.
    void Play(const std::string& state, float from = 0);
    void CrossFade(const std::string& state, float seconds);
    void CrossFadePart(const std::string& state, float partOfLength);
    float speed() const { return _speed; }
    void speed(float value) { _speed = value; }
    const std::string& current() const { return _current; }  // kept after its end
    float time() const;                                      // of the current state, in lengths: 1 is its end
    float length() const;                                    // of the current state, in seconds
    bool playing() const { return _playing; }
    const std::vector<ClipState>& clips() const;
    void clips(std::shared_ptr<const std::vector<ClipState>> value) { _states = std::move(value); }
    // Clips on a window's root run on real time: a pause window must open while the time scale is 0.
    void realTime(bool value) { _realTime = value; }
    // What scales the speed of the states that name it: "walkSpeed", "attackSpeed", "skillSpeed", "playSpeed". 1 until
    // set; below 0 a state runs backwards.
    float number(std::string_view name) const;
    void number(const std::string& name, float value) { _numbers[name] = value; }

    // Curves and marks whose node, field or operation is missing: for those who check layouts.
    std::vector<std::string> Loose() const;

protected:
    friend class ClipRunner;
    void Enabled() override;
    void Disabled() override;

private:
    struct Pose {
        Ref<Node> node;
        Overlay now, before;  // before: what a cross-fade leaves
    };
    struct Track {
        const ClipCurve* curve;
        std::size_t pose;
        Ref<Component> component;  // of a described field
        const ZQ::Field* field;
    };
    const ClipState* Find(std::string_view state) const;
    float Pace(const ClipState& state) const;
    double End(const ClipState& state) const;
    void Begin(const ClipState& state, float from, float fade);
    void Bind(const ClipCurve& curve);
    void Advance(float frame, std::vector<const ClipMark*>& passed);
    void Show();

    std::shared_ptr<const std::vector<ClipState>> _states;
    std::map<std::string, float, std::less<>> _numbers;
    std::string _current;
    const ClipState* _state = nullptr;
    std::vector<Track> _tracks;
    std::vector<Pose> _poses;
    double _time = 0;      // seconds into the state
    long long _begun = 0;  // in which frame
    float _faded = 0, _fade = 0;
    float _speed = 1;
    bool _realTime = false;
    bool _playing = false, _begins = false;

    BOOST_DESCRIBE_CLASS(Animator, (), (), (), (_states, _speed, _realTime))
};

// From one value to another, with delay. It begins when its node becomes active. Field names are those of layouts.
class Tween : public Component {
public:
    float delay = 0, duration = 1;
    Ease curve = Ease::Smooth;
    enum class Repeat { Once, Loop, PingPong };
    BOOST_DESCRIBE_NESTED_ENUM(Repeat, Once, Loop, PingPong)
    Repeat repeat = Repeat::Once;
    Handlers finished;

    void Play(bool forwards = true);  // from where it is
    void Reset();                     // to its start
    float part() const { return _part; }

protected:
    friend class ClipRunner;
    virtual void Apply(float part) = 0;
    void Enabled() override;
    void Disabled() override;

private:
    void Step(float seconds);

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

// Of the node's widget or panel.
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

// Pulls its node to a local target, on real time, and is off once it is there. On a scroll view it moves the view.
class Spring : public Component {
public:
    static Spring* Begin(Node* node, Vec3 target, float strength);
    Vec3 target{0};  // may be moved on the way
    float strength = 10;
    Handlers finished;

protected:
    friend class ClipRunner;
    void Enabled() override;
    void Disabled() override;

private:
    void Step(float seconds);

    BOOST_DESCRIBE_CLASS(Spring, (), (target, strength, finished), (), ())
};

}  // namespace engine
