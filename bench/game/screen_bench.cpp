// A screen of 500 widgets and a battlefield of 100 figures through the whole engine: each frame is to take less than
// 10 ms with software OpenGL on 8 cores, and an idle one no memory. Afterwards both lie as pictures in the build
// folder.

#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include "../allocations.h"
#include "base/log.h"
#include "base/setting.h"
#include "base/text.h"
#include "engine/draw_list.h"
#include "engine/engine.h"
#include "engine/loader.h"
#include "engine/node.h"
#include "engine/window/back_end.h"
#include "game/core/register.h"

namespace engine {
namespace {

using ZQ::Str;

// Turns a layout into a template of nodes. The static makes the first call in the process register
// the game, before any layout is built, and later calls skip it. Layout problems are logged and
// the result is returned all the same.
std::shared_ptr<Node> Read(const std::string& text) {
    static const bool registered = (ZQ::RegisterGame(), true);
    (void)registered;
    std::vector<LayoutProblem> problems;
    auto made = BuildLayout(text, "bench", problems);
    for (const LayoutProblem& problem : problems) ZQ::EngineLog(problem.line, ": ", problem.text);
    return made;
}

// 70 cards of 7 widgets each, and what stands around them.
std::string Screen() {
    std::string text =
        "<node name='UIRoot' class='UIRoot' scale='0.0026'><node class='Camera' orthographic='true' size='0.975' "
        "z='-1000' sees='UI'/><window name='Cards'><sprite style='dialog' title='Heroes' width='1310' height='700'>"
        "<cells columns='14' gap='6 4'>";
    // Card 17 gets card_002 and cardframe_2, as 17 % 4 + 1 = 2, a bar at 0.7, the label "Hero 17"
    // and the number 17 % 9 + 1 = 9 on its badge. The fraction is made by writing the digit behind
    // "0.".
    for (int i = 0; i < 70; ++i)
        text += Str("<sprite sprite='card_00", i % 4 + 1, "' width='84' height='105'><sprite sprite='cardframe_",
                    i % 4 + 1, "' width='84' height='105'/><bar width='60' height='10' y='-38' value='0.", i % 10,
                    "'/><label text='Hero ", i,
                    "' style='light small' fontSize='12' y='-22'/><sprite sprite='badge' "
                    "width='24' height='24' x='-36' y='44'><label text='",
                    i % 9 + 1, "' style='number' fontSize='15'/></sprite></sprite>");
    return text + "</cells></sprite></window></node>";
}

// A camera, three layers of ground and 100 figures, each a node with three pictures below it: the
// figure, its empty life bar and the filled part. The children are placed relative to their node,
// so only that one carries x and z.
std::string Battlefield() {
    constexpr const char* figures[] = {"prince", "archer", "wizard", "horse", "dragon", "wolf", "boar", "zombie"};
    std::string text =
        "<node name='Battle'><node class='Camera' y='13.5' z='-13' angles='46 0 0' fieldOfView='36'/>"
        "<node class='PictureRenderer' stand='Ground' sprite='ground_table' size='15.6 10.6'/>"
        "<node class='PictureRenderer' stand='Ground' sprite='ground_grass' size='15 10'/>"
        "<node class='PictureRenderer' stand='Ground' sprite='ground_road' size='14 2'/>";
    for (int i = 0; i < 100; ++i) {
        // Ten columns from x = -6.8 to 6.7 and ten rows from z = 4.4 down to -4.15; i / 10 is a
        // whole division.
        const float x = -6.8f + i % 10 * 1.5f, z = 4.4f - i / 10 * 0.95f;
        const char* side = x < 0 ? "own" : "foe";
        // The own side takes the first four figures and the foes the last four. For i = 13, x is
        // -2.3 and 13 * 7 % 4 = 3, so it is an own horse, with a life of 0.9 because 3 + 13 % 7 =
        // 9.
        text += Str("<node x='", x, "' z='", z, "'><node class='PictureRenderer' sprite='gallery_",
                    figures[i * 7 % 4 + (x < 0 ? 0 : 4)],
                    "' size='1.05 1.23'/><node class='PictureRenderer' sprite='life' size='0.7 0.12' y='1.3'/>"
                    "<node class='PictureRenderer' sprite='life_",
                    side, "' size='0.7 0.12' y='1.31' fill='0.", 3 + i % 7, "'/></node>");
    }
    return text + "</node>";
}

void ReadIt(benchmark::State& state) {
    Engine::Start();
    // Each iteration builds the text again, so that is part of the time.
    for (auto _ : state) benchmark::DoNotOptimize(Read(Screen()));
}
BENCHMARK(ReadIt)->Unit(benchmark::kMillisecond);

void OpenIt(benchmark::State& state) {
    Engine::Start();
    // Kept for the whole benchmark, because each iteration copies from it.
    const auto screen = Read(Screen());
    for (auto _ : state) {
        Node* opened = Node::Copy(screen.get());
        // Clearing away is not timed. It happens in each iteration, so that every copy is opened
        // with no earlier one still standing.
        state.PauseTiming();
        Node::Destroy(opened);
        Engine::Frame(0);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenIt)->Unit(benchmark::kMillisecond);

// What the window walks each frame, and what a touch searches.
void DrawingOrder(benchmark::State& state) {
    Engine::Start();
    const Node* screen = Node::Copy(Read(Screen()).get());
    // 0 or 1, from the registration below.
    const auto what = static_cast<DrawList::Of>(state.range(0));
    DrawList list;
    for (auto _ : state) list.Fill(screen, what);
    state.counters["items"] = static_cast<double>(list.size());
}
BENCHMARK(DrawingOrder)->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

// Shared by the benchmarks that run whole frames. The back end is handed over to the engine and
// may be null for a run without a display. A picture may only be named together with a back end,
// since glFinish and SavePicture need one.
void Frames(benchmark::State& state, std::unique_ptr<BackEnd> backEnd, const std::string& scene, const char* picture) {
    Engine::Start(std::move(backEnd));
    // The engine has to be started before this. The template goes at the end of the statement,
    // while its copy stays and is what the frames show.
    Node::Copy(Read(scene).get());
    for (int i = 0; i < 10; ++i) Engine::Frame(0.02f);  // paints the pictures, compiles the shaders
    // Taken after the first ten frames, so that their allocations are left out. The counter below
    // is the sum over all iterations; an idle screen should give 0.
    const long long before = allocations;
    for (auto _ : state) {
        Engine::Frame(0.02f);
        if (picture) glFinish();  // without a display nothing else waits for the picture
    }
    state.counters["allocations"] = static_cast<double>(allocations - before);
    if (picture) Engine::backEnd()->SavePicture(Str(BINARY_DIR, "/", picture));
    // Comes after the picture is saved, which still needs the back end, and lets the next
    // benchmark start the engine with another one.
    Engine::Stop();
}

// The same screen without back end and picture: what a frame costs before anything is drawn.
void HeadlessScreen(benchmark::State& state) { Frames(state, nullptr, Screen(), nullptr); }
BENCHMARK(HeadlessScreen)->Unit(benchmark::kMicrosecond);

void ScreenOf500Widgets(benchmark::State& state) {
    // Set before the back end is made in the next statement.
    ZQ::SetSetting("video", "offscreen");
    Frames(state, MakeWindowBackEnd("bench"), Screen(), "screen.png");
}
// With software OpenGL the drawing may be spread over several threads, so processor time is taken
// for the whole process and real time sets the number of iterations.
BENCHMARK(ScreenOf500Widgets)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

// Differs from the benchmark above in its scene only, so the two can be compared directly.
void BattlefieldOf100Figures(benchmark::State& state) {
    ZQ::SetSetting("video", "offscreen");
    Frames(state, MakeWindowBackEnd("bench"), Battlefield(), "battlefield.png");
}
BENCHMARK(BattlefieldOf100Figures)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

}  // namespace
}  // namespace engine
