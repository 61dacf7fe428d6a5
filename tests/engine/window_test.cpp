// What a player sees, pixel by pixel, drawn without a display.

#include <SDL.h>
#include <gmock/gmock.h>

#include <filesystem>
#include <glm/gtc/matrix_transform.hpp>

#include "base/files.h"
#include "base/log.h"
#include "base/setting.h"
#include "engine/engine.h"
#include "engine/window/atlas.h"
#include "engine/window/canvas.h"
#include "engine/window/fonts.h"
#include "engine/window/ground_view.h"
#include "engine/window/sprite_sheet.h"
#include "engine/window/window.h"
#include "temp_path.h"

// What the OpenGL driver holds on to counts as lost once the driver is unloaded: so it stays.
extern "C" int dlclose(void*) noexcept { return 0; }

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Gathers what is logged while it lives. The callback writes into lines through this, so lines is
// declared first: it exists before the capture starts and is destroyed after the capture ends.
struct LoggedLines {
    std::vector<std::string> lines;
    ZQ::LogCapture capture{[this](std::string_view line) { lines.emplace_back(line); }};
};

TEST(SpriteSheet, NamesThePlaceOfEveryFaultAndKeepsTheRest) {
    const std::pair<const char*, const char*> faults[] = {
        {"a = 10x | box fill FFFFFF", "\"10x\" is no size"},
        {"a = box fill FFFFFF", "\"a\" has no size"},
        {"a = 10x10 | bx fill FFFFFF", "unknown shape or picture \"bx\""},
        {"a = 10x10 | box fill", "is no colour"},
        {"a = 10x10 | box fill FFFFFF+", "is no colour"},
        {"a = 10x10 | box glitter 3", "unknown word \"glitter\""},
        {"a = 10x10 | box radius round", "\"round\" is no number"},
        {"a = 10x10 | box fill $nothing", "unknown word \"$nothing\""},
        {"a = 10x10 | lid(FFFFFF, 2)", "\"lid\" takes 1 in its brackets"},
        {"a = 10x10 | a", "\"a\" is made of itself"},
        {"good = 10x10 | box", "\"good\" is named twice"},
        {"10x10 | box", "a name and \"=\" are missing"},
    };
    for (const auto& [line, problem] : faults) {
        LoggedLines log;
        SpriteSheet sheet;
        EXPECT_FALSE(sheet.Read(std::string("lid(c) = circle fill $c\ngood = 8x8 | box\n") + line, "ui.sprites"))
            << line;
        // ElementsAre with a single matcher also demands that one fault logs exactly one line.
        EXPECT_THAT(log.lines, ElementsAre(testing::AllOf(HasSubstr("ui.sprites:3: "), HasSubstr(problem)))) << line;
        EXPECT_TRUE(sheet.Find("good")) << line;
        EXPECT_FALSE(sheet.Find("a")) << line;
    }
}

TEST(SpriteSheet, FilesShareWordsAndTemplatesButNotTheNamesOfAnAtlas) {
    const std::string folder = ZQ::TempPath("sprites");
    // Here sign comes before the badge it is made from, and $night is defined only in the other
    // file. Both files define badge with different sizes, so 9 for sign and 7 for mine show that a
    // file's own template goes first.
    ZQ::WriteWholeFile(folder + "/a.sprites", "sign = badge($night)\nlogo = 10x10 | box\nbadge(c) = 9x9 | box fill $c");
    ZQ::WriteWholeFile(folder + "/b.sprites",
                       "$night = 102030\n# a remark\nbadge(c) = 7x7\n  box fill $c\nmine = badge(FFFFFF)");
    ZQ::WriteWholeFile(folder + "/words_en.sprites", "logo = 20x10 | box");
    ZQ::WriteWholeFile(folder + "/speeds.atlas.sprites", "logo = 30x10 | box\nfast = 5x5 | box");
    SpriteSheet sheet;
    EXPECT_TRUE(sheet.Load(folder));
    EXPECT_EQ(sheet.Find("logo", "speeds")->size.x, 30);
    // A name from an atlas file is found only when that atlas is asked for.
    EXPECT_FALSE(sheet.Find("fast"));
    ASSERT_TRUE(sheet.Find("sign") && sheet.Find("mine") && sheet.Find("logo"));
    EXPECT_EQ(sheet.Find("sign")->size, Vec2(9));
    EXPECT_EQ(sheet.Find("mine")->size, Vec2(7));
    EXPECT_EQ(sheet.Find("sign")->layers[0].look.fill[0], ZQ::ColourFromHex("102030"));
    EXPECT_EQ(sheet.Find("logo")->size.x, 10);
    // The file is called words_en, so this lookup also shows that capitals do not matter in an
    // atlas name.
    EXPECT_EQ(sheet.Find("logo", "Words_En")->size.x, 20);
    std::filesystem::remove_all(folder);
}

// Opening a window and loading fonts is done once for each suite, while sheet and canvas are new
// for each test. Whatever a test changes in the window, such as its size, it must put back for the
// next.
class Drawing : public testing::Test {
protected:
    static void SetUpTestSuite() {
        // The static pointer owns the window until TearDownTestSuite. A derived fixture uses the
        // same statics: googletest finishes one suite before it starts the next, so they are
        // filled anew each time.
        window = Window::Open("test", 1334, 750, true).release();
        ASSERT_TRUE(window) << "software OpenGL is missing";
        fonts = new Fonts;
    }
    static void TearDownTestSuite() {
        delete fonts;
        delete window;
    }

    void SetUp() override {
        // The first and third numbers after "in" are the gaps at the left and right: "0 0 40 0" in
        // the 50 wide tile leaves a blue strip over its left 10 pixels. In the bar, "stretch 20"
        // keeps 20 pixels at either end unstretched.
        ASSERT_TRUE(sheet.Read(R"(
plain = 100x100 | box fill FF8000
green = 100x100 | box fill 00FF00
tile = 50x50 tile | box fill 00FF00 | box in 0 0 40 0 fill 0000FF
bar = 100x100 stretch 20 | box fill FF0000 | box in 20 0 20 0 fill 00FF00
heart = 100x100 | ❤ size 100
backdrop = 100x100 cut | box fill 0000FF
black = text fill 000000
)",
                               "test"));
        canvas = std::make_unique<Canvas>(*window, sheet, *fonts);
    }

    // Draws some frames and reads the last one, as the second and later ones may go another way through OpenGL.
    template <class Draw>
    void Show(const Draw& draw) {
        for (int frame = 0; frame < 3; ++frame) {
            canvas->Begin({1, 1, 1});
            draw();
            canvas->End();
            // OpenGL leaves the back buffer undefined after a swap, so the frame is read before it
            // is shown.
            shown = window->Picture();
            window->Show();
        }
    }
    // Gives the colour as RRGGBB. Bitmap rows count from the top, so y = 0 reads row 749 of 750.
    // The mask drops the highest byte, which leaves six digits and the closing zero for text. As
    // the length is fixed and the digits are upper case, comparing two results as strings orders
    // them as numbers.
    std::string At(int x, int y) const {  // from the lower left
        char text[7];
        std::snprintf(text, sizeof text, "%06X", shown.at(x, shown.height - 1 - y) & 0xFFFFFF);
        return text;
    }

    static inline Window* window = nullptr;
    static inline Fonts* fonts = nullptr;
    // One unit is one pixel as long as the window measures 1334 x 750, with the origin at the
    // lower left.
    const Matrix place = glm::ortho(0.0f, 1334.0f, 0.0f, 750.0f);
    SpriteSheet sheet;
    // Declared after sheet, which it was built on, so that it is destroyed first.
    std::unique_ptr<Canvas> canvas;
    Bitmap shown;
};

TEST_F(Drawing, PicturesLieExactlyWhereTheyAreSaidTo) {
    Show([&] {
        canvas->Draw(*sheet.Find("plain"), {10, 20, 100, 100}, place);
        canvas->Draw(*sheet.Find("bar"), {200, 20, 900, 50}, place);
        canvas->Draw(*sheet.Find("tile"), {10, 200, 125, 50}, place);
        canvas->Draw(*sheet.Find("plain"), {-50, 700, 100, 100}, place);  // half outside
    });
    // All four pictures, stretched and tiled ones too, must go to OpenGL in one call.
    EXPECT_EQ(canvas->drawCalls(), 1);
    EXPECT_THAT((std::vector{At(9, 60), At(10, 20), At(109, 119), At(110, 60), At(49, 749)}),
                ElementsAre("FFFFFF", "FF8000", "FF8000", "FFFFFF", "FF8000"));
    // The bar covers x from 200 to 1099. Its red ends keep their 20 pixels, so green runs from 220
    // to 1079 however wide the bar is drawn.
    EXPECT_THAT((std::vector{At(219, 40), At(220, 40), At(1079, 40), At(1080, 40), At(1099, 69), At(1100, 40)}),
                ElementsAre("FF0000", "00FF00", "00FF00", "FF0000", "FF0000", "FFFFFF"));
    // A width of 125 holds two and a half tiles of 50. The blue strips begin at 10, 60 and 110,
    // and the last tile is cut off after 134.
    EXPECT_THAT((std::vector{At(10, 200), At(20, 200), At(60, 200), At(110, 200), At(134, 249), At(135, 200)}),
                ElementsAre("0000FF", "00FF00", "0000FF", "0000FF", "00FF00", "FFFFFF"));
}

// Of what the texture held before nothing may show at the edges of later pictures.
TEST_F(Drawing, OlderPicturesDoNotShowBesideNewOnes) {
    // An uneven scale puts the edges between pixels, where filtering would mix in whatever lies
    // next to the picture in the texture.
    const Matrix grown = glm::scale(place, Vec3(1.13f));
    Show([&] {
        for (int i = 0; i < 40; ++i) canvas->Draw(*sheet.Find("green"), {0, 0, 400, 200.0f + i}, place);
    });
    Show([&] {
        // The white that Begin clears to has a full green part and would hide the fault looked
        // for, so blue covers all of it.
        canvas->Fill({0, 0, 1}, {0, 0, 1334, 750}, place);
        for (int i = 0; i < 30; ++i) canvas->Draw(*sheet.Find("plain"), {i * 1.3f, i * 1.7f, 300, 120.0f + i}, grown);
    });
    // Orange has 80 in its green part and blue has 00, so no blend of them exceeds 80, and 81
    // leaves room for rounding. A trace of the earlier green pictures would push it higher.
    for (int x = 0; x < 1334; ++x)
        for (int y = 0; y < 750; ++y) ASSERT_LE(At(x, y).substr(2, 2), "81") << x << " " << y;
}

TEST_F(Drawing, APictureThatIsPaintedToItsEdgeDoesNotShowBesideOthers) {
    const Matrix grown = glm::scale(place, Vec3(1.13f));
    Show([&] {
        for (int i = 0; i < 30; ++i) {
            canvas->Draw(*sheet.Find("backdrop"), {-90, 0, 100, 100.0f + i}, grown);
            canvas->Draw(*sheet.Find("plain"), {100 + i * 17.3f, i * 11.7f, 100, 100.0f + i}, grown);
        }
    });
    // The backdrop ends at (-90 + 100) * 1.13 = 11.3, so from 20 on only orange and white may
    // show. Both have a full red part, which a trace of the blue backdrop would lower.
    for (int x = 20; x < 1334; ++x)
        for (int y = 0; y < 750; ++y) ASSERT_EQ(At(x, y).substr(0, 2), "FF") << x << " " << y;
}

// A texture that was made for the window as it was before.
TEST_F(Drawing, WritesIntoAPictureThatIsMuchLargerThanTheWindow) {
    DrawnPicture large(3440, 1440);
    window->Resize(640, 360);
    canvas->Begin(large, {0, 0, 0, 0});
    canvas->Write("Victory", 160, *sheet.FindLook("black"), {300, 375}, place);
    canvas->End();
    // The window is shared, and both place and At count on this size.
    window->Resize(1334, 750);
    Show([&] { canvas->Draw(large, {0, 0, 1334, 750}, place); });
    int black = 0;
    for (int x = 0; x < 1334; ++x) black += At(x, 375) == "000000";
    EXPECT_GT(black, 50);
}

// Each frame brings new pictures of mixed heights, as windows do that come and go.
TEST_F(Drawing, TheAtlasKeepsWhatIsShownAndGrowsOnlyWhenThatDoesNotFit) {
    Atlas atlas(512, [] {});
    int paintings = 0;
    // Paints a picture only if the atlas no longer knows it, so paintings counts how often
    // something was new or had been dropped.
    const auto need = [&](int number, int width, int height) {
        const std::string key = std::to_string(number);
        if (const Spot* known = atlas.Find(key)) return *known;
        ++paintings;
        return atlas.Add(key, {Bitmap(width, height)}, false);
    };
    need(-1, 500, 400);
    for (int frame = 0; frame < 200; ++frame) {
        atlas.BeginFrame();
        EXPECT_EQ(need(0, 40, 40).textureSize.x, 512);
        // The heights run from 10 to 59: in frame 0 they are 23, 36, 49 and 12. The numbers never
        // repeat from frame to frame, so each of these pictures is used in one frame only.
        for (int i = 1; i < 5; ++i) need(frame * 10 + i, 100, 10 + (frame * 7 + i * 13) % 50);
        need(frame * 10 + 5, 300, 300);
    }
    // The 2 are pictures -1 and 0. Picture 0 is asked for in each frame and so is painted just
    // once, while -1 was not asked for again and had to make room.
    EXPECT_EQ(paintings, 2 + 200 * 5);
    EXPECT_FALSE(atlas.Find("-1"));

    for (int frame = 0; frame < 20; ++frame) {
        atlas.BeginFrame();
        paintings = 0;
        // A hundred pictures of 60 x 60 need 360,000 pixels, more than the 262,144 of a 512 x 512
        // texture, so the atlas must grow. The count restarts with each frame, so the check below
        // sees the last frame, when everything has found its place.
        for (int i = 0; i < 100; ++i) need(10'000 + i, 60, 60);
    }
    EXPECT_EQ(paintings, 0);
}

// Each window stays over the last one for a while, and shares some of its pictures: so no shelf is ever wholly unused.
TEST_F(Drawing, AHalfEmptyAtlasComesToRestWithoutGrowing) {
    Atlas atlas(512, [] {});
    for (int frame = 0; frame < 1000; ++frame) {
        atlas.BeginFrame();
        const int window = frame / 10;
        for (int picture = 0; picture < 60; ++picture) {
            // The divisor, 1 to 5, sets for how many windows a picture stays. Picture 4 in window
            // 3 gives (3 + 4) / 5 = 1 and so number 64, the same in windows 1 to 5. Adding
            // multiples of 60 keeps the numbers of different pictures apart.
            const int number = picture + 60 * ((window + picture) / (1 + picture % 5));
            const std::string key = std::to_string(number);
            if (atlas.Find(key)) continue;
            const Painting painting{Bitmap(10 + number * 37 % 83, 8 + number * 11 % 53)};
            ASSERT_EQ(atlas.Add(key, painting, false).textureSize.x, 512) << frame;
        }
    }
}

TEST_F(Drawing, TintsFillsAndClips) {
    const Picture& plain = *sheet.Find("plain");
    Show([&] {
        canvas->Draw(plain, {0, 0, 100, 100}, place, {.tint = {0.5f, 1, 1}});
        canvas->Draw(plain, {100, 0, 100, 100}, place, {.tint = {1, 1, 1, 0.5f}});
        canvas->Draw(plain, {200, 0, 100, 100}, place, {.tint = {0, 0, 1}, .tone = Paint::Tone::White});
        canvas->Draw(plain, {300, 0, 100, 100}, place, {.fill = 0.25f, .fillWay = Paint::FillWay::Up});
        canvas->Draw(plain, {400, 0, 100, 100}, place, {.fill = 0.6f, .fillWay = Paint::FillWay::Round});
        canvas->Clip({500, 0, 60, 100}, place, {20, 0});
        canvas->Draw(plain, {500, 0, 100, 100}, place);
        canvas->Unclip();
        canvas->Draw(plain, {600, 0, 100, 100}, place);
    });
    // Half the red of FF gives 80. At half opacity over white, 80 becomes BF and 00 becomes 7F.
    // With Tone::White only the tint is left of the orange.
    EXPECT_THAT((std::vector{At(50, 50), At(150, 50), At(250, 50), At(650, 50)}),
                ElementsAre("808000", "FFBF7F", "0000FF", "FF8000"));
    EXPECT_THAT((std::vector{At(350, 24), At(350, 25)}), ElementsAre("FF8000", "FFFFFF"));
    // The four points fit a wedge that runs clockwise from the top: 0.6 is 216 degrees, which
    // takes in the right at 90 and the lower left at 194, but not the left at 270.
    EXPECT_THAT((std::vector{At(490, 50), At(440, 10), At(410, 50), At(440, 90)}),
                ElementsAre("FF8000", "FF8000", "FFFFFF", "FFFFFF"));
    EXPECT_THAT((std::vector{At(530, 50), At(561, 50)}), ElementsAre("FF8000", "FFFFFF"));
    // The clip fades over 20 pixels inside its edge, so 10 pixels in, the green part lies about
    // halfway between 80 and FF.
    EXPECT_GT(At(510, 60), "FFB000");  // half faded
    EXPECT_LT(At(510, 60), "FFD000");
}

TEST_F(Drawing, WritesTextAsWideAsItMeasures) {
    const float width = fonts->Width("HHHH 战斗", 30);
    EXPECT_FLOAT_EQ(width, 4 * fonts->Advance('H', 30) + fonts->Advance(' ', 30) + 2 * fonts->Advance(U'战', 30));
    // A joiner and a variation selector take no room of their own.
    EXPECT_FLOAT_EQ(fonts->Width("\u200D\uFE0F", 30), 0);
    EXPECT_NEAR(fonts->Advance(U'战', 30), 30, 2);
    EXPECT_NEAR(fonts->Advance(U'🐉', 30), 36, 1);
    Show([&] {
        canvas->Write("HHHH 战斗", 30, *sheet.FindLook("black"), {100, 100}, place);
        canvas->Draw(*sheet.Find("heart"), {300, 300, 100, 100}, place);
    });
    // The limits start crossed over, so the first dark pixel sets all four, and text that is
    // missing altogether fails the checks. The rows searched end below the heart.
    int left = 1334, right = 0, bottom = 750, top = 0;
    for (int y = 60; y < 140; ++y)
        for (int x = 0; x < 1334; ++x)
            if (At(x, y) < "808080")
                left = std::min(left, x), right = std::max(right, x), bottom = std::min(bottom, y),
                top = std::max(top, y);
    EXPECT_NEAR(left, 100, 5);
    EXPECT_NEAR(right, 100 + width, 5);
    EXPECT_NEAR((top + bottom) / 2.0f, 100, 4);
    EXPECT_GT(At(350, 340), "C00000") << "a red heart";
    // Without its red part the colour is GGBB, so this asks for a green part below 80.
    EXPECT_LT(At(350, 340).substr(2), "8000");
}

TEST_F(Drawing, StandsPicturesInPerspective) {
    const Matrix camera = glm::perspectiveLH(glm::radians(60.0f), 1334 / 750.0f, 0.3f, 100.0f);
    Show([&] {
        canvas->Draw(*sheet.Find("plain"), {-1, -1, 2, 2}, camera * glm::translate(Matrix(1), Vec3(0, 0, 10)));
        // A floor that begins behind the camera.
        const Matrix lying(Vec4(1, 0, 0, 0), Vec4(0, 0, 1, 0), Vec4(0, 1, 0, 0), Vec4(0, -2, 0, 1));
        canvas->Draw(*sheet.Find("plain"), {-50, -50, 100, 150}, camera * lying);
    });
    // At distance 10, half the window's height spans 10 * tan(30°) units, so the picture's half
    // side of 1 unit comes to 64 pixels. The checks stay 2 or 3 pixels off the edge on either
    // side.
    const int half = static_cast<int>(750 / 2 / std::tan(glm::radians(30.0f)) / 10);
    EXPECT_THAT((std::vector{At(667, 375 + half - 2), At(667, 375 + half + 2), At(667 - half + 2, 375),
                             At(667 - half - 3, 375)}),
                ElementsAre("FF8000", "FFFFFF", "FF8000", "FFFFFF"));
    // The floor lies 2 units below the camera and must be cut where it passes behind it, yet still
    // reach the bottom of the window.
    EXPECT_THAT((std::vector{At(667, 10), At(5, 5), At(1330, 200)}), ElementsAre("FF8000", "FF8000", "FF8000"));
}

// A camera of the battle's kind, and pictures whose left fifth is blue.
class DrawingFromAbove : public Drawing {
protected:
    void SetUp() override {
        Drawing::SetUp();
        sheet.Read("flag = 100x100 | box fill 00FF00 | box in 0 0 80 0 fill 0000FF", "test");
        Engine::Screen(1334, 750);
    }
    void LookAt(float x) {
        camera = glm::perspectiveLH(glm::radians(30.0f), 1334 / 750.0f, 0.3f, 100.0f) *
                 glm::lookAtLH(Vec3(x, 10, -10), Vec3(x, 0, 0), Vec3(0, 1, 0));
    }
    // Finds the pixel where a point of a picture's plane appears: dividing by w gives -1 to 1, and
    // 667 and 375 are half the window's size. It uses the current camera, so LookAt must not be
    // called between Show and this.
    std::string Over(const Matrix& toWorld, float x, float y) const {
        const Vec4 at = camera * toWorld * Vec4(x, y, 0, 1);
        return At(static_cast<int>((at.x / at.w + 1) * 667), static_cast<int>((at.y / at.w + 1) * 375));
    }
    // Lays a picture flat: its x stays x, and its y runs into the depth.
    static Matrix Lying(Vec3 at) { return {Vec4(1, 0, 0, 0), Vec4(0, 0, 1, 0), Vec4(0, 1, 0, 0), Vec4(at, 1)}; }

    Matrix camera{1};
};

TEST_F(DrawingFromAbove, WhatLeansOrLiesKeepsItsShapeAndShowsNoNeighbour) {
    LookAt(0);
    // The camera looks down at 45 degrees, so this plane faces it squarely, while the lying ones
    // are seen at a slant.
    const Matrix standing = glm::rotate(Matrix(1), glm::radians(45.0f), Vec3(1, 0, 0));
    const Matrix beside = glm::translate(Matrix(1), Vec3(4, 0, 0));
    for (const Matrix& plane : {Lying(Vec3(0)), beside * Lying(Vec3(0)), standing})
        for (const float degrees : {0.0f, 7.0f, 130.0f}) {
            const Matrix at = glm::rotate(plane, glm::radians(degrees), Vec3(0, 0, 1));
            Show([&] {
                // Half transparent, so that any part painted twice would differ in colour from the
                // rest.
                canvas->Draw(*sheet.Find("flag"), {-1, -1, 2, 2}, camera * at, {.tint = {1, 1, 1, 0.5f}});
                canvas->Draw(*sheet.Find("plain"), {-1, -1, 2, 2}, camera * glm::translate(plane, Vec3(-4, 0, 0)));
            });
            const std::string green = Over(at, 0, 0), blue = Over(at, -0.8f, 0);
            ASSERT_NE(green, blue);
            for (float along = -0.95f; along < 0.95f; along += 0.01f) {
                SCOPED_TRACE(testing::Message() << degrees << " degrees, at " << along);
                // The picture spans -1 to 1, so its blue fifth ends at -0.6. Samples 0.06 to
                // either side of that line and of the outer edges follow the whole length, so a
                // bent or blurred edge is caught.
                ASSERT_THAT((std::vector{Over(at, -0.66f, along), Over(at, -0.54f, along), Over(at, 0.94f, along),
                                         Over(at, 1.06f, along), Over(at, along, 1.06f), Over(at, along, -1.06f)}),
                            ElementsAre(blue, green, green, "FFFFFF", "FFFFFF", "FFFFFF"));
            }
        }
}

TEST_F(DrawingFromAbove, TheKeptGroundFollowsTheCameraAndItsPieces) {
    GroundView ground(*canvas, sheet);
    const Matrix lawn = Lying({-2, -0.2f, -2}), path = Lying({0, -0.1f, 0});
    // The second case moves only the camera and the third changes only a piece, so each shows by
    // itself that the kept ground is renewed.
    for (const auto& [x, onTheLawn, colour] :
         {std::tuple(0.0f, "plain", "FF8000"), {2, "plain", "FF8000"}, {2, "green", "00FF00"}}) {
        LookAt(x);
        Show([&] {
            ground.Add(*sheet.Find("flag"), {0, 0, 4, 4}, lawn, {});
            ground.Add(*sheet.Find(onTheLawn), {0, 0, 1, 1}, path, {});
            ground.Draw(camera, glm::normalize(Vec3(0, -1, 1)));
        });
        EXPECT_THAT(
            (std::vector{Over(lawn, 0.7f, 1), Over(lawn, 0.9f, 1), Over(lawn, 2, -0.1f), Over(path, 0.5f, 0.5f)}),
            ElementsAre("0000FF", "00FF00", "FFFFFF", colour));
    }
}

TEST_F(Drawing, SavesWhatWasDrawnElsewhere) {
    DrawnPicture small(64, 32);
    canvas->Begin(small, {0, 0, 1});
    canvas->Draw(*sheet.Find("plain"), {0, 0, 32, 16}, glm::ortho(0.0f, 64.0f, 0.0f, 32.0f));
    canvas->End();
    Show([&] { canvas->Draw(small, {100, 100, 640, 320}, place); });
    // Enlarged ten times, the orange quarter covers 100 to 420 across and 100 to 260 up, so these
    // points also show that the picture is not upside down.
    EXPECT_THAT((std::vector{At(150, 150), At(150, 400), At(700, 150)}), ElementsAre("FF8000", "0000FF", "0000FF"));

    const std::string file = ZQ::TempPath("picture.png");
    EXPECT_TRUE(window->SavePicture(file));
    EXPECT_THAT(ZQ::ReadWholeFile(file).value_or(""), testing::StartsWith("\x89PNG"));
    std::filesystem::remove(file);
    LoggedLines log;
    EXPECT_FALSE(window->SavePicture("/nowhere/picture.png"));
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("/nowhere/picture.png")));
}

TEST_F(Drawing, ReportsWhatThePlayerDoes) {
    // Empties the queue, so that only the events pushed below are counted.
    window->Poll();
    SDL_Event event{.type = SDL_MOUSEBUTTONDOWN};
    // The button shares its memory with the type, so the type has to be given again here.
    event.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 30, .y = 50};
    SDL_PushEvent(&event);
    event = {.type = SDL_KEYDOWN};
    event.key.keysym = {.sym = SDLK_v, .mod = KMOD_LCTRL};
    SDL_PushEvent(&event);
    event = {.type = SDL_QUIT};
    SDL_PushEvent(&event);
    const std::vector<WindowEvent>& events = window->Poll();
    ASSERT_EQ(events.size(), 3u);
    EXPECT_EQ(events[0].kind, WindowEvent::Kind::PointerBegan);
    // SDL counts y from the top, so 50 becomes 750 - 50 = 700.
    EXPECT_EQ(events[0].position, Vec2(30, 700));
    EXPECT_EQ(events[1].key, WindowEvent::Key::Paste);
    EXPECT_EQ(events[2].kind, WindowEvent::Kind::Closed);
}

TEST(Window, KeepsItsPictureWide) {
    const auto tall = Window::Open("test", 800, 750, true);
    ASSERT_TRUE(tall);
    EXPECT_EQ(tall->width(), 800);
    // The width allows a height of 800 * 9 / 16 = 450, and the 300 left over are split evenly
    // below and above.
    EXPECT_EQ(tall->height(), 450);
    EXPECT_EQ(tall->bottom(), 150);
}

// Each in a process of its own, since the others have opened windows without a display.
class Display : public testing::Test {
protected:
    void SetUp() override {
        if (std::system("command -v Xvfb > /dev/null") != 0) GTEST_SKIP() << "needs Xvfb";
        // In this style googletest starts the test program afresh for the child instead of only
        // forking it, so no SDL or OpenGL state comes along.
        GTEST_FLAG_SET(death_test_style, "threadsafe");
    }

    // Starts a virtual screen that timeout ends after the given seconds. Xvfb writes its display
    // number to the pipe once it is ready, so fgets also does the waiting. The exit code 2 is one
    // that neither test expects.
    static std::unique_ptr<Window> OpenOnDisplay(const std::string& seconds) {
        const std::string xvfb = " Xvfb -displayfd 1 -terminate -screen 0 1024x600x24 2> /dev/null";
        FILE* display = popen(("exec timeout " + seconds + xvfb).c_str(), "r");
        char number[8] = "";
        if (!fgets(number, sizeof(number), display)) _exit(2);
        setenv("DISPLAY", (":" + std::string(number, strcspn(number, "\n"))).c_str(), 1);
        // SDL chooses its driver when video starts, so this and DISPLAY must be set before the
        // window opens.
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "x11");
        return Window::Open("test", 1334, 750);
    }
};

TEST_F(Display, ThatIsSmallHasTheWholeWindow) {
    const auto open = [] {
        if (const auto window = OpenOnDisplay("20")) std::cerr << window->width() << " x " << window->height();
        _exit(0);
    };
    // The size goes to stderr because that is what EXPECT_EXIT matches: the full width of 1024,
    // and 1024 * 9 / 16 = 576.
    EXPECT_EXIT(open(), testing::ExitedWithCode(0), "1024 x 576");
}

TEST_F(Display, ThatGoesEndsTheGameBeforeWhatItsThreadsUse) {
    const auto outlive = [] {
        const auto window = OpenOnDisplay("3");
        // Handlers run at a normal exit, the latest registered first. A normal exit would thus end
        // with 3, and the expected 1 shows that the process ended without running them.
        std::atexit([] { _exit(3); });
        while (window) window->Poll();
    };
    EXPECT_EXIT(outlive(), testing::ExitedWithCode(1), "");
}

TEST(Fonts, LogsOnceWhatIsMissing) {
    LoggedLines log;
    // The log must already be listening and the setting be in place when Fonts is built. The real
    // font set afterwards no longer changes these fonts, whose widths stay 0.
    ZQ::SetSetting("font", "/nowhere.ttf");
    Fonts fonts;
    ZQ::SetSetting("font", "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc");
    EXPECT_EQ(fonts.Width("text", 20), 0);
    EXPECT_EQ(fonts.Width("text", 20), 0);
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("/nowhere.ttf")));
}

}  // namespace
}  // namespace engine
