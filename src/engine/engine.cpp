/*
 * Drives the whole program: one process-wide state holds the back end, the screen size and the
 * calls posted by other threads, and Frame carries the world through one step of time. Hooks run
 * over the components by index while the world may grow, and destroyed objects stay in memory
 * until FreeDead, late in the frame, so pointers met earlier in it remain valid. Run repeats Frame
 * at the target rate until Quit has been called or the back end reports a closed window.
 */
#include "engine/engine.h"

#include <algorithm>
#include <chrono>
#include <mutex>
#include <thread>

#include "engine/assets.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "engine/steps.h"
#include "engine/world.h"

namespace engine {
namespace {

struct State {
    std::unique_ptr<BackEnd> backEnd;
    int width = 1334, height = 750;
    int rate = 45;
    bool quit = false;
    double fixedNow = 0;
    std::mutex lock;
    std::vector<std::function<void()>> posted;
};
// Never destroyed: where a library ends the program by exit(), the window would wait for a display that has gone.
State& TheState() {
    static State& state = *new State;
    return state;
}

// The list is swapped out under the lock and run without it, so a call may post again without a
// deadlock. What it posts lands in the emptied list and runs in the next frame.
void RunPosted() {
    std::vector<std::function<void()>> calls;
    {
        const std::scoped_lock guard(TheState().lock);
        calls.swap(TheState().posted);
    }
    for (const auto& call : calls) call();
}

}  // namespace

void Engine::Start(std::unique_ptr<BackEnd> backEnd) {
    static const bool registered = [] {
        RegisterWidgets();
        RegisterStage();
        return true;
    }();
    (void)registered;
    // Clears what an earlier run left, so that a second Start begins from the same state as the
    // first.
    Stop();
    TheState().backEnd = std::move(backEnd);
}

void Engine::Stop() {
    World& world = TheWorld();
    while (!world.top.empty()) Node::Destroy(world.top.front());
    StopAllRoutines();
    FreeDead();
    ForgetScene();
    ForgetAllAssets();
    ResetInput();
    ResetStage();
    ResetAnimations();
    Time() = {};
    State& state = TheState();
    state.backEnd.reset();
    state.width = 1334, state.height = 750;
    state.quit = false;
    state.fixedNow = 0;
    // Declared before the guard and therefore destroyed after it, when the lock is free again.
    std::vector<std::function<void()>> dropped;  // not under the lock: what they hold may post once more as it goes
    const std::scoped_lock guard(state.lock);
    dropped.swap(state.posted);
}

BackEnd* Engine::backEnd() { return TheState().backEnd.get(); }

// Components made or enabled meanwhile have not been started: they wait for the next frame.
template <class Hook>
static void Each(Hook hook) {
    // The count is taken once, before the first hook. Access goes by index because a hook may add
    // components and make the vector move its storage, which would break iterators.
    const auto& components = TheWorld().components;
    for (std::size_t i = 0, count = components.size(); i < count; ++i) hook(components[i]);
}

bool Engine::Frame(float seconds) {
    State& state = TheState();
    // A closed window does not cut the frame short: the remaining steps still run, and the return
    // value tells the caller to end.
    if (state.backEnd && !state.backEnd->Poll()) Quit();  // what came while the last frame lasted
    Clock& time = Time();
    ++time.number;
    time.realFrame = seconds;
    time.realNow += seconds;
    // A long stall counts as no more than longestFrame, so game time cannot leap; realFrame and
    // realNow keep the full length.
    time.frame = std::min(seconds, Clock::longestFrame) * time.scale;
    time.now += time.frame;
    // Runs on at normal speed while the scale is 0, so what follows this clock still moves in a
    // paused game.
    time.windowNow += time.scale > 0 ? time.frame : std::min(seconds, Clock::longestFrame);

    RunPosted();
    RunPointer();
    RunFixedSteps();
    RunStarted();
    Each([](Component* component) {
        if (component->_wasStarted && component->_wasEnabled) component->Frame();
    });
    RunRoutines();
    RunAnimations();
    Each([](Component* component) {
        if (component->_wasStarted && component->_wasEnabled) component->LateFrame();
    });
    SwitchScene();
    // After the scene switch, so that nodes destroyed by it are freed in the same frame, and
    // before the cameras draw.
    FreeDead();
    RunCameras();
    if (state.backEnd) state.backEnd->Draw();
    return !state.quit;
}

void Engine::RunFixedSteps() {
    double& fixedNow = TheState().fixedNow;
    // Catches up in whole steps and leaves the remainder for later. A frame of two and a half
    // steps runs two, and the half counts towards the next frame.
    while (fixedNow + Clock::fixedStep <= Time().now) {
        fixedNow += Clock::fixedStep;
        Each([](Component* component) {
            if (component->_wasStarted && component->_wasEnabled) component->FixedFrame();
        });
    }
}

void Engine::RunStarted() {
    auto& toStart = TheWorld().toStart;
    // The size is read anew each time, because Started may make further components, which are then
    // started in this same pass.
    for (std::size_t i = 0; i < toStart.size(); ++i) {
        Component* component = toStart[i];
        if (component->_wasStarted || !component->_wasEnabled) continue;
        // Set before the call, so that a component listed twice is started once.
        component->_wasStarted = true;
        component->Started();
    }
    toStart.clear();
}

void Engine::FreeDead() {
    World& world = TheWorld();
    if (world.deadNodes.empty() && world.deadComponents.empty()) return;
    // Both lists must let go of the components before these are deleted, since the test reads the
    // objects themselves.
    std::erase_if(world.components, [](const Component* component) { return component->destroyed(); });
    std::erase_if(world.toStart, [](const Component* component) { return component->destroyed(); });
    for (Component* component : world.deadComponents) delete component;
    for (Node* node : world.deadNodes) delete node;
    world.deadComponents.clear();
    world.deadNodes.clear();
}

void Engine::Run() {
    using namespace std::chrono;
    auto last = steady_clock::now();
    // No frame has been measured yet, so the first one is given its nominal length, 1/45 s at the
    // default rate.
    float passed = 1.0f / static_cast<float>(TheState().rate);
    while (Frame(passed)) {
        // Counted from the start of the last frame, so the time spent working is part of the
        // interval. After a frame that took too long the wait ends at once, and `passed` carries
        // the true length.
        const auto next = last + duration_cast<steady_clock::duration>(duration<double>(1.0 / TheState().rate));
        std::this_thread::sleep_until(next);
        const auto now = steady_clock::now();
        passed = duration<float>(now - last).count();
        last = now;
    }
}

void Engine::Quit() { TheState().quit = true; }
// At least 1, because Run divides by the rate.
void Engine::TargetRate(int framesPerSecond) { TheState().rate = std::max(framesPerSecond, 1); }

int Engine::screenWidth() { return TheState().width; }
int Engine::screenHeight() { return TheState().height; }
void Engine::Screen(int width, int height) {
    TheState().width = width;
    TheState().height = height;
}

void Engine::Post(std::function<void()> call) {
    const std::scoped_lock guard(TheState().lock);
    TheState().posted.push_back(std::move(call));
}

}  // namespace engine
