// A screen of 500 widgets: how long it takes to read, to open, and what an idle frame of it costs.

#include <benchmark/benchmark.h>

#include <atomic>
#include <cstdlib>
#include <new>

#include "core/base/log.h"
#include "engine/draw_list.h"
#include "engine/engine.h"
#include "engine/loader.h"
#include "engine/node.h"

namespace {
// Atomic, because operator new may be called from several threads at once.
std::atomic<long long> allocations;
}

// Not inlined: the compiler would warn that new and free do not match.
[[gnu::noinline]] void* operator new(std::size_t size) {
    // Counts calls, not bytes; memory that is freed again is not subtracted.
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
// Both forms are replaced, since the compiler may call either. Each must end in free, because the
// memory came from malloc.
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace engine {
namespace {

// Fifty rows of ten widgets: a panel, three pairs of label and icon, a button with its label, and
// a frame. Window, column and the rows themselves come on top of these 500.
std::string Screen() {
    std::string text = "<window name='Screen'><column gap='4'>";
    for (int row = 0; row < 50; ++row) {
        text += "<row gap='8'><sprite sprite='panel' width='64' height='64'/>";
        for (int column = 0; column < 3; ++column)
            text += "<label text='Card' width='120' height='30'/><sprite sprite='icon' width='40' height='40'/>";
        text +=
            "<button sprite='button' width='120' height='40'><label text='Open'/></button>"
            "<sprite sprite='frame' width='40' height='40'/></row>";
    }
    return text + "</column></window>";
}

// Problems in the layout are logged and do not stop the benchmark; what BuildLayout made is
// returned in any case.
std::shared_ptr<Node> Template() {
    std::vector<LayoutProblem> problems;
    auto made = BuildLayout(Screen(), "screen", problems);
    for (const LayoutProblem& problem : problems) ZQ::EngineLog(problem.line, ": ", problem.text);
    return made;
}

void ReadIt(benchmark::State& state) {
    Engine::Start();
    // Putting the text together is timed along with reading it.
    for (auto _ : state) benchmark::DoNotOptimize(Template());
}
BENCHMARK(ReadIt)->Unit(benchmark::kMillisecond);

void OpenIt(benchmark::State& state) {
    Engine::Start();
    const auto screen = Template();
    for (auto _ : state) {
        Node* opened = Node::Copy(screen.get());
        // Only the copying is to be measured. Removing the copy and the frame that follows are
        // kept out of the time, and no copies pile up from one iteration to the next.
        state.PauseTiming();
        Node::Destroy(opened);
        Engine::Frame(0);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenIt)->Unit(benchmark::kMillisecond);

void IdleFrame(benchmark::State& state) {
    Engine::Start();
    // The template is a temporary and is released at the end of this statement; the copy remains
    // for the frames to work on.
    Node::Copy(Template().get());
    // What the first frames allocate once is not to count as the cost of an idle one.
    for (int i = 0; i < 3; ++i) Engine::Frame(0.02f);
    const long long before = allocations;
    for (auto _ : state) Engine::Frame(0.02f);
    // The total over all iterations, not the number for one frame.
    state.counters["allocations"] = static_cast<double>(allocations - before);
}
BENCHMARK(IdleFrame)->Unit(benchmark::kMicrosecond);

// What the window walks each frame, and what a touch searches.
void DrawingOrder(benchmark::State& state) {
    Engine::Start();
    const Node* screen = Node::Copy(Template().get());
    // The two arguments registered below, 0 and 1, pick the kind of list.
    const auto what = static_cast<DrawList::Of>(state.range(0));
    DrawList list;
    // A first filling outside the count, so that the counter shows what filling the same list
    // again asks for.
    list.Fill(screen, what);
    const long long before = allocations;
    for (auto _ : state) list.Fill(screen, what);
    state.counters["allocations"] = static_cast<double>(allocations - before);
    state.counters["items"] = static_cast<double>(list.size());
}
BENCHMARK(DrawingOrder)->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine
