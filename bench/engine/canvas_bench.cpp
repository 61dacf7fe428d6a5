// A frame of a full screen and of a full battlefield: each is to take less than 10 ms with software OpenGL on 8 cores.
// Afterwards both lie as pictures in the build folder.

#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "base/text.h"
#include "engine/window/canvas.h"
#include "engine/window/fonts.h"
#include "engine/window/sprite_sheet.h"
#include "engine/window/window.h"

namespace engine {
namespace {

constexpr const char* figures[] = {"🐉", "🧙", "🐺", "🦄", "🧝", "🤺", "🐗", "🦅"};

// Window, sprites, fonts and canvas for one benchmark. The order of the members matters: the
// window is opened first, and the canvas, which is built on the other three, comes last and is
// therefore destroyed first.
struct Stage {
    std::unique_ptr<Window> window = Window::Open("bench", 1334, 750, true);
    SpriteSheet sheet;
    Fonts fonts;
    std::unique_ptr<Canvas> canvas;

    Stage() {
        // Has to come before Read: the text below uses unit() and colours such as $own and $rare
        // without defining them.
        sheet.Load(SOURCE_DIR "/content/sprites");
        std::string text = R"(
card(colour) = 84x112
    box radius 8 fill $colour-50 shadow 0 -2 3 00000077
    box in 1 1 1 3 radius 7 fill $colour+45 $colour $colour-20
    box in 5 5 5 24 radius 4 spot $colour+55 $colour-10 $colour-45 inner 0 -1 3 00000088
    box in 5 91 5 6 radius 3 fill FBF2DC E6D2A8
card_0 = card($common)
card_1 = card($rare)
card_2 = card($epic)
card_3 = card($legend)
cost = 24x24 | circle fill 8E5BD9+40 8E5BD9-20 rim 2 $ink
)";
        // Three pictures for each figure: i = 2 adds hero2, the bare wolf with an outline, and
        // own2 and foe2, the same wolf as a unit in the colour of either side.
        for (int i = 0; i < 8; ++i)
            text += ZQ::Str("hero", i, " = 64x64 | ", figures[i], " size 56 outline 3 FFFDF5\nown", i, " = unit(",
                            figures[i], ", $own)\nfoe", i, " = unit(", figures[i], ", $foe)\n");
        sheet.Read(text, "bench");
        canvas = std::make_unique<Canvas>(*window, sheet, fonts);
    }

    // The name must be in the sheet, as the result of Find is used without a check.
    void Picture(const std::string& name, const ZQ::Rect& rect, const Matrix& place, const Paint& paint = {}) {
        canvas->Draw(*sheet.Find(name), rect, place, paint);
    }
    // Centres the text sideways only: 80 wide around x = 667, it starts at 627. The height is
    // passed on as given.
    void Text(std::string_view text, float size, const char* look, Vec2 centre, const Matrix& place) {
        canvas->Write(text, size, *sheet.FindLook(look), centre - Vec2(fonts.Width(text, size) / 2, 0), place);
    }

    // Draws untimed frames first, then times drawing, showing and finishing together. Without
    // glFinish the clock could stop while OpenGL still has work queued.
    template <class DrawFrame>
    void Run(benchmark::State& state, const char* file, const DrawFrame& draw) {
        for (int frame = 0; frame < 5; ++frame) draw(), glFinish();  // paints the pictures, compiles the shaders
        for (auto _ : state) {
            draw();
            window->Show();
            glFinish();
        }
        // One more frame after the last Show, so that SavePicture finds a freshly drawn one.
        draw();
        window->SavePicture(ZQ::Str(BINARY_DIR, "/", file));
        state.counters["drawCalls"] = canvas->drawCalls();
    }
};

// 70 cards of 7 widgets each, and what stands around them.
void ScreenOf500Widgets(benchmark::State& state) {
    Stage stage;
    // One unit is one pixel of the 1334 x 750 window, with y pointing up.
    const Matrix place = glm::ortho(0.0f, 1334.0f, 0.0f, 750.0f);
    stage.Run(state, "widgets.png", [&] {
        stage.canvas->Begin({0.1f, 0.14f, 0.21f});
        stage.Picture("panel", {12, 12, 1310, 700}, place);
        stage.Picture("headband", {487, 676, 360, 64}, place);
        stage.Text("英雄卡牌 Heroes", 30, "title", {667, 710}, place);
        for (int i = 0; i < 70; ++i) {
            // 14 cards to a row and 5 rows, from the top down. The division i / 14 is whole: card
            // 17 lies in column 3 of row 1, at x = 40 + 270 = 310 and y = 550 - 116 = 434.
            const float x = 40 + i % 14 * 90.0f, y = 550 - i / 14 * 116.0f;
            // The names are put together anew in each frame, so this work is part of the measured
            // time.
            const auto name = ZQ::Str("Hero ", i), frame = ZQ::Str("card_", i % 4), cost = ZQ::Str(i % 9 + 1);
            stage.Picture(frame, {x, y, 84, 112}, place);
            stage.Picture(ZQ::Str("hero", i % 8), {x + 12, y + 32, 60, 60}, place);
            stage.Picture("life", {x + 12, y + 26, 60, 8}, place);
            // Lies exactly over the empty bar and is filled from 0 to 0.9: card 17 shows 0.7.
            stage.Picture("life_own", {x + 12, y + 26, 60, 8}, place, {.fill = i % 10 / 10.0f});
            stage.Text(name, 12, "caption", {x + 42, y + 15}, place);
            stage.Picture("cost", {x - 4, y + 90, 24, 24}, place);
            stage.Text(cost, 15, "number", {x + 8, y + 102}, place);
        }
        const char* const buttons[] = {"button_gold", "button_blue", "button_red", "button_grey"};
        for (int i = 0; i < 4; ++i) {
            stage.Picture(buttons[i], {200 + i * 240.0f, 20, 200, 56}, place);
            stage.Text("Battle 战斗", 24, "title", {300 + i * 240.0f, 51}, place);
        }
        stage.canvas->End();
    });
}
// Counts the processor time of all threads, not just the calling one, while real time decides how
// many iterations are run.
BENCHMARK(ScreenOf500Widgets)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

void BattlefieldOf100Standees(benchmark::State& state) {
    Stage stage;
    const Matrix view = glm::lookAtLH(Vec3(0, 13.5f, -13), Vec3(0, 0, 0.2f), Vec3(0, 1, 0));
    const Matrix camera = glm::perspectiveLH(glm::radians(36.0f), 16 / 9.0f, 0.3f, 1000.0f) * view;
    // A picture is measured in hundredths of a world unit: 100 wide becomes 1.
    constexpr float unit = 0.01f;
    // The transpose of a rotation is its inverse, so it cancels the turn of the view and the
    // pictures stand parallel to the screen.
    const Matrix facing = glm::scale(Matrix(glm::transpose(glm::mat3(view))), Vec3(unit));  // turned to the camera
    // Lays a picture flat: its x stays x, its y becomes the world's z. The rectangle is centred on
    // the origin and then moved: a size of 15 x 10 gives -750, -500, 1500, 1000, which the scale
    // of 0.01 brings back to 15 x 10.
    const auto ground = [&](const char* name, Vec2 centre, Vec2 size) {
        const Matrix lying(Vec4(unit, 0, 0, 0), Vec4(0, 0, unit, 0), Vec4(0, unit, 0, 0),
                           Vec4(centre.x, 0, centre.y, 1));
        stage.Picture(name, {size.x * -50, size.y * -50, size.x * 100, size.y * 100}, camera * lying);
    };
    stage.Run(state, "standees.png", [&] {
        stage.canvas->Begin({0.1f, 0.14f, 0.21f});
        ground("ground_table", {0, 0}, {15.6f, 10.6f});
        ground("ground_grass", {0, 0}, {15, 10});
        ground("ground_road", {0, 0}, {14, 2});
        for (int i = 0; i < 100; ++i) {  // from the back to the front
            // Ten rows of ten. The camera stands at z = -13, so z = 4.4 is the farthest row and
            // -4.15 the nearest; drawn in this order, near figures cover those behind them.
            const Vec2 at(-6.8f + i % 10 * 1.5f, 4.4f - i / 10 * 0.95f);
            // Columns 0 to 4 lie at x = -6.8 to -0.8 and are own, columns 5 to 9 are foes.
            const bool own = at.x < 0;
            const Matrix place = camera * glm::translate(Matrix(1), Vec3(at.x, 0, at.y)) * facing;
            // As 7 and 8 have no common divisor, i * 7 % 8 runs through all eight figures, and
            // neighbours differ: 0, 7, 6, 5.
            stage.Picture(ZQ::Str(own ? "own" : "foe", i * 7 % 8), {-52, -26, 105, 123}, place, {.flip = own});
            stage.Picture("life", {-35, 100, 70, 12}, place);
            stage.Picture(own ? "life_own" : "life_foe", {-35, 100, 70, 12}, place, {.fill = 0.3f + i % 7 / 10.0f});
        }
        stage.canvas->End();
    });
}
BENCHMARK(BattlefieldOf100Standees)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

}  // namespace
}  // namespace engine
