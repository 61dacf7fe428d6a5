// The windows of a player whose lists are full. From a tap to the first picture is to take less than 100 ms, and a
// frame less than 8 ms while a list scrolls.

#include <thread>

#include "base/text.h"
#include "engine/input.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "frame_times.h"
#include "tour.h"

namespace ZQ {
namespace {

constexpr double frameLength = 1000.0 / 45;  // ms

// As the program's loop runs it: a quick frame lasts as long as any other, and meanwhile the server answers.
double PacedFrame() {
    const double time = TimeOf([] { engine::Engine::Frame(frameLength / 1000); });
    std::this_thread::sleep_for(std::chrono::duration<double, std::milli>(frameLength - time));
    return time;
}

// The game has just been started, and has painted nothing but the screens on the way there. What comes later, with
// a reply or as the window grows, shows in "slowest_next_ms".
void FirstPicture(benchmark::State& state, const Visit& visit) {
    const DrawnJourney journey(16);
    LogInVeteran();
    const engine::Vec2 point = Approach(visit);
    DrawnJourney::DrawEvery(1);
    TimeOf([&] { Frame(), PressAt(point); });
    for (auto _ : state) {
        engine::Input::Release();
        double waited = 0, last = PacedFrame();
        for (; !Find(visit.goal); last = PacedFrame())
            if ((waited += std::max(last, frameLength)) > 5000) GiveUp(visit.goal + " does not come" + Screen());
        state.counters["first_picture_ms"] = waited + last;
        state.counters["waited_ms"] = waited;
        double slowest = 0;
        for (int frame = 0; frame < 16; ++frame) slowest = std::max(slowest, PacedFrame());
        state.counters["slowest_next_ms"] = slowest;
    }
}

const bool tourIsRegistered = [] {
    for (const Visit& visit : Tour())
        benchmark::RegisterBenchmark(("FirstPicture/" + visit.goal).c_str(), FirstPicture, visit)->Apply(AsFrames<1>);
    return true;
}();

engine::ScrollView* LongestList(const std::string& window) {
    const auto length = [](const engine::ScrollView* list) { return list->node()->AllBelow<engine::Widget>().size(); };
    return std::ranges::max(Find(window)->AllBelow<engine::ScrollView>(), {}, length);
}

// To and fro at the speed of a quick finger, into rows that have not been painted yet.
void Scrolling(benchmark::State& state, const std::string& window) {
    const DrawnJourney journey(0);
    LogInVeteran();
    TapAt(Approach(*std::ranges::find(Tour(), window, &Visit::goal)));
    DrawnJourney::DrawEvery(1);
    TimeOf([] { Wait(1); });
    engine::ScrollView* list = LongestList(window);
    state.counters["widgets"] = static_cast<double>(Find(window)->AllBelow<engine::Widget>().size());
    engine::Vec2 step = list->way == engine::ScrollView::Way::Horizontal ? engine::Vec2(-20, 0) : engine::Vec2(0, 20);
    float end = 1;
    TimeFrames(state, [&] {
        list->MoveBy(step);
        if (std::abs(list->position() - end) < 0.001f) step = -step, end = 1 - end;
        engine::Engine::Frame(0.02f);
    });
    engine::Engine::backEnd()->SavePicture(Str(BINARY_DIR, "/", window, ".png"));
}

const bool listsAreRegistered = [] {
    for (const char* window : {"RankingPanel", "FriendPanel", "MailPanel", "RecordPanel", "ConsortiaPanel",
                               "ConsortiaMemberUI", "CardPanel", "BattleArrayPanel", "ShopPanel", "MissionPanel"})
        benchmark::RegisterBenchmark(Str("Scrolling/", window).c_str(), Scrolling, window)->Apply(AsFrames<300>);
    return true;
}();

}  // namespace
}  // namespace ZQ
