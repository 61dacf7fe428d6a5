/*
 * Runs coroutines over many frames from one list. StartRoutine adds an entry and runs it to its
 * first wait; the await_transform overloads write that wait into the promise, and Due reads it
 * when RunRoutines goes through the list. Stopping or finishing an entry goes through End, which
 * marks it but leaves it in the list, because a loop over the list may be under way. RunRoutines
 * takes the marked ones out after its last pass.
 */
#include "engine/routine.h"

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/clock.h"
#include "engine/component.h"
#include "engine/node.h"
#include "engine/world.h"

namespace engine {
namespace {

using Promise = Routine::promise_type;

struct Running {
    RoutineId id;
    const Component* owner;
    Routine routine;
    bool onStack = false;  // a stopped one runs on to its next wait
    bool ended = false;
};

struct Routines {
    // Ids only rise, so this order is also that of the ids, and IsRunning can search by halves.
    // The pointers keep a Running in its place when a routine starts another and the vector grows.
    std::vector<std::unique_ptr<Running>> all;  // in order of their start
    RoutineId last = 0;
    long long ends = 0;
};
Routines& TheRoutines() {
    static Routines routines;
    return routines;
}

void End(Running& running) {
    if (!running.ended) ++TheRoutines().ends;
    running.ended = true;
    // A coroutine that is running can't be destroyed. Resume calls End again once it has
    // suspended; that second call counts nothing and gets to the line below.
    if (running.onStack) return;
    const Routine gone = std::move(running.routine);
}

bool Due(const Promise& promise) {
    const Clock& time = Time();
    // A wait of 0.3 s ends in the third frame of 0.1 s, whatever their sum was rounded to.
    constexpr double rounding = 1e-4;
    switch (promise.wait) {
        case Promise::Wait::Game:
            return time.number >= promise.frame && time.now + rounding >= promise.until;
        case Promise::Wait::Real:
            return time.number >= promise.frame && time.realNow + rounding >= promise.until;
        case Promise::Wait::Other:
            return !IsRunning(promise.other);
        default:
            return time.number >= promise.frame;
    }
}

void Resume(Running& running) {
    const auto handle = running.routine.handle();
    running.onStack = true;
    // A wait for a routine that has already ended is over at once, so it goes on here without
    // another pass. The other waits need a later frame and leave the loop.
    do {
        handle.resume();
    } while (!handle.done() && !running.ended && handle.promise().wait == Promise::Wait::Other &&
             Due(handle.promise()));
    running.onStack = false;
    if (handle.done() || running.ended) End(running);
}

template <class Condition>
void StopWhere(Condition condition) {
    auto& all = TheRoutines().all;
    for (std::size_t i = 0; i < all.size(); ++i)
        if (!all[i]->ended && condition(*all[i])) End(*all[i]);
}

std::suspend_always Wait(Promise& promise, Promise::Wait wait, double until) {
    promise.wait = wait;
    promise.frame = Time().number + 1;
    promise.until = until;
    return {};
}

}  // namespace

std::suspend_always Promise::await_transform(NextFrame) { return engine::Wait(*this, Wait::Frame, 0); }
std::suspend_always Promise::await_transform(Seconds wait) {
    return engine::Wait(*this, Wait::Game, Time().now + wait.seconds);
}
std::suspend_always Promise::await_transform(RealSeconds wait) {
    return engine::Wait(*this, Wait::Real, Time().realNow + wait.seconds);
}
std::suspend_always Promise::await_transform(Ended wait) {
    other = wait.id;
    return engine::Wait(*this, Wait::Other, 0);
}

bool IsRunning(RoutineId id) {
    const auto& all = TheRoutines().all;
    const auto found = std::lower_bound(all.begin(), all.end(), id,
                                        [](const auto& running, RoutineId wanted) { return running->id < wanted; });
    return found != all.end() && (*found)->id == id && !(*found)->ended;
}

RoutineId StartRoutine(Routine routine, Component* owner) {
    Routines& routines = TheRoutines();
    const RoutineId id = ++routines.last;
    Running& running = *routines.all.emplace_back(new Running{id, owner, std::move(routine)});
    Resume(running);
    return id;
}

void StopRoutine(RoutineId id) {
    StopWhere([id](const Running& running) { return running.id == id; });
}
void StopRoutinesOf(const Component* owner) {
    StopWhere([owner](const Running& running) { return running.owner == owner; });
}
void StopRoutinesBelow(const Node* node) {
    StopWhere([node](const Running& running) { return running.owner->node()->IsBelow(node); });
}
void StopAllRoutines() {
    StopWhere([](const Running&) { return true; });
    TheRoutines().all.clear();
}

void RunRoutines() {
    Routines& routines = TheRoutines();
    // Once more after an end: those who waited for it go on in the same frame.
    for (long long ends = -1; ends != routines.ends;) {
        // A pass in which nothing ended leaves the count as it was and is the last. With routine 3
        // waiting for 5, the first pass goes by 3 and ends 5, the second resumes 3. Whatever waits
        // for time isn't resumed twice, since its frame is now the next one.
        ends = routines.ends;
        for (std::size_t i = 0; i < routines.all.size(); ++i) {
            Running& running = *routines.all[i];
            if (!running.ended && Due(running.routine.handle().promise())) Resume(running);
        }
    }
    std::erase_if(routines.all, [](const auto& running) { return running->ended; });
}

}  // namespace engine
