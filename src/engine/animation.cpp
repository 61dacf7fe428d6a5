/*
 * Moves nodes frame by frame with clips, tweens and springs. All three enter one shared ClipRunner
 * when they become active and leave it when disabled; its Run steps tweens, then springs, then
 * animators. An animator turns the time of its state into poses, and Lay joins what several
 * animators ask of one node into a single overlay. Tweens and springs, like the field curves of
 * clips, write their values directly instead. Marks are called once their animator's picture is
 * made, and those of clips cut short follow after the walk.
 */
#include "engine/animation.h"

#include <algorithm>
#include <cmath>

#include "base/log.h"
#include "engine/clock.h"
#include "engine/lists.h"
#include "engine/steps.h"

namespace engine {
namespace {

// Components that a step walks. One that ends meanwhile leaves an empty place until the walk is over; one that begins
// is still walked.
template <class T>
class Walked {
public:
    void Add(T* component) { _places.push_back(component); }
    // Emptied and not erased: erasing would shift later components under the index in ForEach, and
    // one would miss its step.
    void Remove(T* component) { std::ranges::replace(_places, component, nullptr); }
    template <class Do>
    void ForEach(Do each) {
        // By index, with the size read anew, because a step may add a component and make the
        // vector move its storage.
        for (std::size_t i = 0; i < _places.size(); ++i)
            if (_places[i]) each(*_places[i]);
        std::erase(_places, nullptr);
    }

private:
    std::vector<T*> _places;
};

// The order of joining makes no difference but for rounding, and Lay needs that: its sort leaves
// entries of one node in no fixed order.
void Add(Overlay& to, const Overlay& other) {
    to.position += other.position;
    to.rotation += other.rotation;
    to.scale *= other.scale;
    to.alpha *= other.alpha;
}

// Rotation is mixed number by number: half way from 350 to 10 is 180, not 0.
Overlay Mix(const Overlay& from, const Overlay& to, float part) {
    return {glm::mix(from.position, to.position, part), glm::mix(from.rotation, to.rotation, part),
            glm::mix(from.scale, to.scale, part), glm::mix(from.alpha, to.alpha, part)};
}

// The marks on the way from one time to another, in the order in which they are passed.
void Pass(const ClipState& state, double from, double to, bool atStart, std::vector<const ClipMark*>& passed) {
    // Advance appends several rounds of a looping clip to one list, so only the marks added here
    // may be reversed below.
    const std::size_t before = passed.size();
    for (const ClipMark& mark : state.marks) {
        // The start is left out and the end taken in, so a mark on the border of two steps is
        // passed once: of 0.2 to 0.5 and 0.5 to 0.8, the first has the mark at 0.5. When both
        // times are equal, atStart alone decides.
        const bool between = from < to ? mark.at > from && mark.at <= to : mark.at < from && mark.at >= to;
        if (between || (atStart && mark.at == from)) passed.push_back(&mark);
    }
    if (to < from) std::reverse(passed.begin() + static_cast<std::ptrdiff_t>(before), passed.end());
}

// Null also for a field that is no number. Write relies on this, since it treats whatever is
// neither Float nor Int as a bool.
const ZQ::Field* NumberField(const Component& component, std::string_view name) {
    using Kind = ZQ::Type::Kind;
    const ZQ::Field* field = component.Field(name);
    if (!field) return nullptr;
    const Kind kind = field->type().kind;
    return kind == Kind::Float || kind == Kind::Int || kind == Kind::Bool ? field : nullptr;
}

void Write(const ZQ::Field& field, Component& component, float value) {
    void* at = field.in(component.described());
    switch (field.type().kind) {
        case ZQ::Type::Kind::Float:
            *static_cast<float*>(at) = value;
            break;
        // To the nearest: 1.6 becomes 2.
        case ZQ::Type::Kind::Int:
            *static_cast<int*>(at) = static_cast<int>(std::lround(value));
            break;
        default:
            *static_cast<bool*>(at) = value != 0;
    }
}

}  // namespace

// Holds its components by plain pointer, so each must take itself out in Disabled.
class ClipRunner {
public:
    static ClipRunner& Current() {
        static ClipRunner runner;
        return runner;
    }

    void Run() {
        _tweens.ForEach([](Tween& tween) { tween.Step(Time().frame); });
        // On real time, so springs move on while the time scale is 0.
        _springs.ForEach([](Spring& spring) { spring.Step(Time().realFrame); });
        _animators.ForEach([this](Animator& animator) { Advance(animator); });
        CallOpenMarks();
        Lay();
        _frame = Time().number;
    }

    void Add(Tween* tween) { _tweens.Add(tween); }
    void Add(Spring* spring) { _springs.Add(spring); }
    void Add(Animator* animator) { _animators.Add(animator); }
    void Remove(Tween* tween) { _tweens.Remove(tween); }
    void Remove(Spring* spring) { _springs.Remove(spring); }
    void Remove(Animator* animator) { _animators.Remove(animator); }

    // What begins or ends after this frame's step must not be drawn as it was before.
    void Changed() {
        _changed = true;
        // During Run _frame is still an earlier one, so a change is only noted and laid at the
        // end. Laying at once would start a second ForEach inside the walk and erase places under
        // it.
        if (_frame == Time().number) Lay();
    }

    // The animator's node is hidden, and nobody will see the rest of the clip.
    void Cut(Animator* animator, const ClipState& state, double time, bool begins) {
        // The newest cut replaces the older one: of several states played while hidden, only the
        // last has its marks called.
        std::erase_if(_cut, [&](const CutClip& cut) { return cut.animator.get() == animator; });
        _cut.push_back({animator, &state, time, begins});
    }

    // Forgets the components too; one that is still active is not stepped until it is enabled
    // anew.
    void Reset() { *this = {}; }

private:
    void Advance(Animator& animator) {
        // A clip may end before its fade does; it is then still shown, with its time standing.
        const bool fading = animator._faded < animator._fade;
        if (!animator._playing && !fading) return;
        const bool now = animator._begun == Time().number;  // its first picture is shown first
        const float frame = animator._realTime ? std::min(Time().realFrame, Clock::longestFrame) : Time().frame;
        if (!now) animator._faded += frame;
        std::vector<const ClipMark*> passed;
        // A step of 0 leaves the time alone but still passes a mark right at the beginning.
        if (animator._playing) animator.Advance(now ? 0 : frame, passed);
        animator.Show();
        _changed = true;
        // Last, because an operation may play another state or disable the animator. The marks are
        // in a list of their own, so that does not disturb the loop.
        for (const ClipMark* mark : passed) Call(animator, *mark);
    }

    void CallOpenMarks() {
        while (!_cut.empty()) {
            // Taken out before the calls, since an operation may cut a clip itself and change
            // _cut.
            const CutClip cut = _cut.front();
            _cut.erase(_cut.begin());
            // An animator that plays again has a _state, and its old cut is dropped.
            if (!cut.animator || !cut.animator->enabled() || cut.animator->_state) continue;
            std::vector<const ClipMark*> open;
            // To the end once, even if the clip loops. Cut at 0.4 of a 1 second clip, a mark at
            // 0.8 is still open and one at 0.3 is not.
            Pass(*cut.state, cut.time, cut.animator->End(*cut.state), cut.begins, open);
            for (const ClipMark* mark : open)
                if (mark->always) Call(*cut.animator, *mark);
        }
    }

    static void Call(Animator& animator, const ClipMark& mark) {
        // An earlier mark of the same step may have destroyed it.
        if (animator.destroyed()) return;
        // The first component that takes the operation ends the search.
        for (Component* component : animator.node()->components())
            if (component->Call(mark.operation, mark.text)) return;
        ZQ::EngineLog("clip ", animator.current(), " on ", animator.node()->name(),
                      ": nothing beside the animator has ", mark.operation);
    }

    // One node may lie under several animators: what they all ask of it is put together here.
    void Lay() {
        if (!_changed) return;
        _changed = false;
        _asked.clear();
        _animators.ForEach([this](const Animator& animator) {
            for (const Animator::Pose& pose : animator._poses)
                if (pose.node) _asked.emplace_back(pose.node.get(), pose.now);
        });
        // Brings the entries of one node together for the sum, and makes the binary search below
        // possible.
        std::ranges::sort(_asked, std::less(), &Asked::first);
        // Nodes laid last time that nobody asks for now would otherwise keep the last picture of a
        // clip that is gone.
        for (const Ref<Node>& node : _laid)
            if (node && !std::ranges::binary_search(_asked, node.get(), std::less(), &Asked::first)) node->overlay({});
        _laid.clear();
        for (auto asked = _asked.begin(); asked != _asked.end();) {
            Node* node = asked->first;
            Overlay sum;
            // The qualifier is needed: the member functions named Add hide the one for overlays.
            for (; asked != _asked.end() && asked->first == node; ++asked) engine::Add(sum, asked->second);
            if (node->overlay() != sum) node->overlay(sum);
            _laid.emplace_back(node);
        }
    }

    struct CutClip {
        Ref<Animator> animator;
        const ClipState* state;
        double time;
        bool begins;
    };
    using Asked = std::pair<Node*, Overlay>;

    Walked<Tween> _tweens;
    Walked<Spring> _springs;
    Walked<Animator> _animators;
    std::vector<CutClip> _cut;
    // Plain pointers, good within one Lay only. What lasts until the next one is kept as Ref in
    // _laid.
    std::vector<Asked> _asked;
    std::vector<Ref<Node>> _laid;
    long long _frame = -1;  // the last one whose step is done
    bool _changed = false;
};

void RunAnimations() { ClipRunner::Current().Run(); }
void ResetAnimations() { ClipRunner::Current().Reset(); }

void Animator::Play(const std::string& state, float from) {
    if (const ClipState* found = Find(state)) Begin(*found, from, 0);
}
void Animator::CrossFade(const std::string& state, float seconds) {
    if (const ClipState* found = Find(state)) Begin(*found, 0, seconds);
}
void Animator::CrossFadePart(const std::string& state, float partOfLength) {
    // The length of the state that begins: 0.25 of a 2 second clip fades for half a second.
    if (const ClipState* found = Find(state)) Begin(*found, 0, partOfLength * found->length);
}

const std::vector<ClipState>& Animator::clips() const {
    static const std::vector<ClipState> none;
    return _states ? *_states : none;
}

// Points into the list held by _states and is good no longer than that list.
const ClipState* Animator::Find(std::string_view state) const {
    const auto found = std::ranges::find(clips(), state, &ClipState::name);
    return found == clips().end() ? nullptr : &*found;
}

// Looked up by name, as _state is null while hidden; a state chosen meanwhile still has its
// length.
float Animator::length() const {
    const ClipState* state = Find(_current);
    return state ? state->length : 0;
}
float Animator::time() const { return length() > 0 ? static_cast<float>(_time) / length() : 1; }

float Animator::number(std::string_view name) const {
    const auto found = _numbers.find(name);
    return found == _numbers.end() ? 1 : found->second;
}

// Speed 2 with a number of -0.5 gives -1: backwards at the normal pace.
float Animator::Pace(const ClipState& state) const { return _speed * (state.speed.empty() ? 1 : number(state.speed)); }
double Animator::End(const ClipState& state) const { return Pace(state) < 0 ? 0 : state.length; }

void Animator::Enabled() {
    ClipRunner::Current().Add(this);
    if (_state && _begun == Time().number) return;  // a Created chose one
    const auto first = std::ranges::find(clips(), true, &ClipState::byDefault);
    if (first != clips().end())
        Begin(*first, 0, 0);
    else
        _current.clear();
}

void Animator::Disabled() {
    ClipRunner::Current().Remove(this);
    // Before _state is cleared, which is needed here. If the component itself was switched off,
    // its open marks are not called.
    if (_playing && enabled()) ClipRunner::Current().Cut(this, *_state, _time, _begins);
    _state = nullptr;
    _playing = false;
    _tracks.clear();
    _poses.clear();
    // The poses are gone, so laying now takes their overlays off the nodes.
    ClipRunner::Current().Changed();
}

void Animator::Begin(const ClipState& state, float from, float fade) {
    if (!enabled()) return;
    _current = state.name;
    _time = std::clamp(from, 0.0f, 1.0f) * state.length;
    _begins = true;
    // Not shown, the state is only remembered by name and time, and its marks are left to
    // CallOpenMarks.
    if (!running()) return ClipRunner::Current().Cut(this, state, _time, true);
    _state = &state;
    _begun = Time().number;
    _playing = true;
    _fade = fade;
    _faded = 0;
    // A fade keeps the old poses and starts from their last picture; nodes that the new clip does
    // not move fade back to rest. A pose added by Bind starts from an empty overlay.
    if (fade <= 0) _poses.clear();
    for (Pose& pose : _poses) pose.before = pose.now;
    _tracks.clear();
    for (const ClipCurve& curve : state.curves) Bind(curve);
    Show();
    ClipRunner::Current().Changed();
}

void Animator::Bind(const ClipCurve& curve) {
    Node* target = curve.of.empty() ? node() : node()->Child(curve.of);
    // No track and no message for a missing node or field; Loose reports them.
    if (!target) return;
    if (curve.what == ClipCurve::What::Field) {
        for (Component* component : target->components())
            if (const ZQ::Field* field = NumberField(*component, curve.field))
                return void(_tracks.push_back({&curve, 0, component, field}));
        return;
    }
    // One pose per node, so its curves come together. Tracks keep the index because _poses may
    // grow and move.
    std::size_t pose = 0;
    while (pose < _poses.size() && _poses[pose].node.get() != target) ++pose;
    if (pose == _poses.size()) _poses.push_back({target, {}, {}});
    _tracks.push_back({&curve, pose, nullptr, nullptr});
}

void Animator::Advance(float frame, std::vector<const ClipMark*>& passed) {
    const float pace = Pace(*_state);
    // Backwards, the end is 0, so a state begun at 0 with a negative pace has reached its end at
    // once; it has to begin from 1.
    const double start = pace < 0 ? _state->length : 0, end = End(*_state);
    double to = _time + pace * frame;
    // One turn for each end reached. Looping with length 1, at 0.9 and a step of 0.3, to is 1.2:
    // marks after 0.9 up to 1 are passed, to becomes 0.2 and _time 0, and the last Pass takes
    // those from 0 to 0.2.
    while (pace < 0 ? to <= end : to >= end) {
        Pass(*_state, _time, end, _begins, passed);
        if (!_state->loop) {
            // The rest of the step is dropped, so the last picture is exactly that of the end.
            _time = end;
            _playing = _begins = false;
            return;
        }
        to += start - end;
        _time = start;
        _begins = true;
    }
    Pass(*_state, _time, to, _begins, passed);
    _time = to;
    _begins = false;
}

void Animator::Show() {
    // Curves add and multiply, so without this each frame would pile up on the one before.
    for (Pose& pose : _poses) pose.now = {};
    for (const Track& track : _tracks) {
        const Vec3 value = track.curve->At(_time);
        switch (track.curve->what) {
            case ClipCurve::What::Position:
                _poses[track.pose].now.position += value;
                break;
            case ClipCurve::What::Rotation:
                _poses[track.pose].now.rotation += value;
                break;
            case ClipCurve::What::Scale:
                _poses[track.pose].now.scale *= value;
                break;
            case ClipCurve::What::Alpha:
                _poses[track.pose].now.alpha *= value.x;
                break;
            case ClipCurve::What::Field:
                // Goes straight into the component: it is not faded, and not taken back when the
                // clip ends.
                if (track.component) Write(*track.field, *track.component, value.x);
        }
    }
    // Also keeps a fade of 0 from the division below.
    if (_faded >= _fade) return;
    for (Pose& pose : _poses) pose.now = Mix(pose.before, pose.now, Eased(Ease::Smooth, _faded / _fade));
}

// Uses the same lookups as Bind, so a curve named here is one that would get no track. A lack
// shared by several clips is listed once.
std::vector<std::string> Animator::Loose() const {
    std::vector<std::string> loose;
    const auto miss = [&](const std::string& what) {
        if (std::ranges::find(loose, what) == loose.end()) loose.push_back(what);
    };
    for (const ClipState& state : clips()) {
        for (const ClipCurve& curve : state.curves) {
            const Node* target = curve.of.empty() ? node() : node()->Child(curve.of);
            const auto hasField = [&](const Component* c) { return NumberField(*c, curve.field); };
            if (!target)
                miss("clips move " + curve.of + ", which is not there");
            else if (curve.what == ClipCurve::What::Field && std::ranges::none_of(target->components(), hasField))
                miss("clips change " + curve.field + ", which nothing on " + target->name() + " has");
        }
        for (const ClipMark& mark : state.marks)
            if (std::ranges::none_of(node()->components(),
                                     [&](const Component* c) { return c->Operation(mark.operation); }))
                miss("clips call " + mark.operation + ", which nothing on " + node()->name() + " has");
    }
    return loose;
}

void Tween::Enabled() {
    ClipRunner::Current().Add(this);
    // Before Play, which goes on from where the tween is.
    Reset();
    Play();
}
void Tween::Disabled() {
    ClipRunner::Current().Remove(this);
    _playing = false;
}

void Tween::Play(bool forwards) {
    // A tween turned round on its way does not wait for its delay again.
    if (!_playing) _waited = 0;
    _forwards = forwards;
    _playing = true;
}

void Tween::Reset() {
    _part = _waited = 0;
    Apply(0);
}

void Tween::Step(float seconds) {
    if (!_playing) return;
    _waited += seconds;
    if (_waited < delay) return;
    // When the delay ends within a step, only the time beyond it counts: delay 0.5, 0.4 waited and
    // a step of 0.2 give 0.1 of a 1 second duration. A duration of 0 goes the whole way at once.
    const float way = duration > 0 ? std::min(seconds, _waited - delay) / duration : 1;
    _part += _forwards ? way : -way;
    if (_forwards ? _part >= 1 : _part <= 0) {
        if (repeat == Repeat::Once) _playing = false;
        // Keeps the overshoot: 1.1 goes on at 0.1, and -0.1, backwards, at 0.9.
        if (repeat == Repeat::Loop) _part -= std::floor(_part);
        if (repeat == Repeat::PingPong) {
            // Mirrored at the end: 1.1 becomes 0.9 on the way back, -0.1 becomes 0.1 on the way
            // forth.
            _part = _forwards ? 2 - _part : -_part;
            _forwards = !_forwards;
        }
        // Once stops exactly at 0 or 1, and a ping-pong step longer than the whole way stays in
        // range.
        _part = std::clamp(_part, 0.0f, 1.0f);
    }
    Apply(Eased(curve, _part));
    // After the end value is applied and _playing is off, so a handler may play the tween again.
    if (!_playing) finished();
}

void TweenScale::Apply(float part) { node()->localScale(glm::mix(from, to, part)); }
void TweenPosition::Apply(float part) { node()->localPosition(glm::mix(from, to, part)); }
void TweenAlpha::Apply(float part) {
    const float alpha = glm::mix(from, to, part);
    if (Widget* widget = node()->Get<Widget>())
        widget->alpha(alpha);
    else if (Panel* panel = node()->Get<Panel>())
        panel->alpha(alpha);
}

Spring* Spring::Begin(Node* node, Vec3 target, float strength) {
    Spring* spring = node->Get<Spring>();
    // A spring already there is used again: its pull is redirected, and its finished handlers
    // stay.
    if (!spring) spring = node->Add<Spring>();
    spring->target = target;
    spring->strength = strength;
    spring->enabled(true);
    return spring;
}

void Spring::Enabled() { ClipRunner::Current().Add(this); }
void Spring::Disabled() { ClipRunner::Current().Remove(this); }

void Spring::Step(float seconds) {
    constexpr float near = 0.1f;
    const Vec3 way = target - node()->localPosition();
    // The pull below only ever covers a share of the way, so the last bit is taken in one step.
    const bool there = glm::length(way) < near;
    // Depends on the time and not on how frames divide it: strength 10 covers about 63% in 0.1
    // seconds, in one step or in two.
    const Vec3 step = there ? way : way * (1 - std::exp(-strength * seconds));
    if (ScrollView* view = node()->Get<ScrollView>())
        view->MoveBy(step);
    else
        node()->localPosition(node()->localPosition() + step);
    if (!there) return;
    // Off before the handlers, so one that calls Begin again leaves the spring on.
    enabled(false);
    finished();
}

}  // namespace engine
