// Whole frames of the real game, logged in, with each kind of stage on the screen: what a camera draws into a texture
// for a window to show. On software OpenGL each is to take less than 22 ms, the main screen 8 ms. Afterwards they lie
// as pictures in the build folder.

#include "base/text.h"
#include "frame_times.h"
#include "tour.h"

namespace ZQ {
namespace {

// Each leads from the main screen to the first frame that counts.
void MainScreen() { Wait(1); }

void BoxDetail() { Tap("box2", 0); }

void BoxOpening() {
    Tap("box3", 0);
    Sees("BoxOpeningPanel");
}

void HeroStage() {
    Tap("CardButton");
    Tap("CardPanel/card_001", 0);
}

void DeckStage() {
    Tap("BattleGroupButton");
    Tap("editBtn", 0);
}

// The first frames of a window paint its pictures; "slowest" tells of those.
void FrameWith(benchmark::State& state, void (*open)(), const char* picture) {
    const DrawnJourney journey(1);
    LogIn();
    open();
    TimeFrames(state, [] { engine::Engine::Frame(0.02f); });
    engine::Engine::backEnd()->SavePicture(Str(BINARY_DIR, "/", picture));
}

BENCHMARK_CAPTURE(FrameWith, main_screen, MainScreen, "main_screen.png")->Apply(AsFrames<200>);
BENCHMARK_CAPTURE(FrameWith, box_detail, BoxDetail, "box_detail.png")->Apply(AsFrames<200>);
BENCHMARK_CAPTURE(FrameWith, box_opening, BoxOpening, "box_opening.png")->Apply(AsFrames<200>);
BENCHMARK_CAPTURE(FrameWith, hero_stage, HeroStage, "hero_stage.png")->Apply(AsFrames<200>);
BENCHMARK_CAPTURE(FrameWith, deck_stage, DeckStage, "deck_stage.png")->Apply(AsFrames<200>);

}  // namespace
}  // namespace ZQ
