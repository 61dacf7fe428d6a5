// The same scenes with and without a window; and what cameras show in it, pixel by pixel.

#include <SDL.h>
#include <dlfcn.h>
#include <gmock/gmock.h>
#include <png.h>
#include <pthread.h>

#include <atomic>
#include <chrono>
#include <filesystem>
#include <thread>

#include "base/files.h"
#include "base/log.h"
#include "base/setting.h"
#include "base/text.h"
#include "engine/assets.h"
#include "engine/camera.h"
#include "engine/developer.h"
#include "engine/engine.h"
#include "engine/host.h"
#include "engine/input.h"
#include "engine/lists.h"
#include "engine/loader.h"
#include "engine/node.h"
#include "engine/render.h"
#include "engine/window/back_end.h"
#include "temp_path.h"

namespace game {

// Writes down what happens to it.
class Theatre : public engine::Component {
public:
    // Static because the scene creates the component from its class name, and the tests read the
    // events without looking for it.
    static inline std::vector<std::string> heard;
    // The current button is known while its click runs, which tells apart buttons that share this
    // method.
    void Hit() { heard.push_back("hit " + engine::Button::current()->node()->name()); }
    void Turned() { heard.push_back("turned"); }
    void Typed() { heard.push_back("typed"); }
    void Sent() { heard.push_back("sent"); }
    void Opened() { heard.push_back("opened"); }

    // The layout connects events by text, such as click="Hit", so each method must be described
    // under the name used there.
    BOOST_DESCRIBE_CLASS(Theatre, (), (Hit, Turned, Typed, Sent, Opened), (), ())
};

}  // namespace game

namespace engine {
namespace {

using testing::ElementsAre;

// The camera sees 0.975 up and down from the middle, and 0.975 / 0.0026 = 375. One unit of the
// layout is thus one pixel of a picture 750 high, and taps can use the numbers written here.
// "closed" has its Button switched off and must not react.
constexpr const char* screen = R"(
<scene>
  <node name="root" class="UIRoot" scale="0.0026" layer="UI">
    <window name="theatre" class="Theatre">
      <clips><clip name="open" length="0.3" default="true">
        <position keys="0: 0 50, 0.3: 0"/><mark call="Opened"/>
      </clip></clips>
      <button name="go" x="-400" width="200" height="100" click="Hit"/>
      <button name="closed" x="-400" y="-200" width="200" height="100" click="Hit" off="Button"/>
      <toggle name="choice" width="100" height="100" change="Turned"/>
      <input name="name" y="200" width="300" height="60" change="Typed" submit="Sent"><label field="label"/></input>
      <scroll name="list" x="400" clip="0 0 200 200">
        <column><button name="first" width="200" height="300" click="Hit"/><widget width="200" height="300"/></column>
      </scroll>
    </window>
  </node>
  <node class="Camera" orthographic="true" size="0.975" z="-10" sees="UI"/>
</scene>)";

// What a player does: told to the engine, or to the window by its system.
struct Player {
    bool window;

    void Touch(SDL_EventType type, Vec2 at) const {  // from the middle of the screen
        // Half of 1334 by 750. The engine counts y from below and SDL from above: a touch at (0,
        // 200) is pixel (667, 575) for the engine and y = 175 for SDL.
        const Vec2 pixel = at + Vec2(667, 375);
        if (!window) {
            if (type == SDL_MOUSEBUTTONDOWN) Input::Press(pixel);
            if (type == SDL_MOUSEMOTION) Input::Move(pixel);
            if (type == SDL_MOUSEBUTTONUP) Input::Release();
        } else {
            SDL_Event event{.type = static_cast<Uint32>(type)};
            const auto x = static_cast<int>(pixel.x), y = 750 - static_cast<int>(pixel.y);
            // Motion and button events are parts of one union. Assigning either replaces the whole
            // event, so the type has to be given again.
            if (type == SDL_MOUSEMOTION)
                event.motion = {.type = type, .x = x, .y = y};
            else
                event.button = {.type = static_cast<Uint32>(type), .button = SDL_BUTTON_LEFT, .x = x, .y = y};
            SDL_PushEvent(&event);
        }
        // A frame after each touch lets the engine read it, so press and release fall into
        // different frames as they do with a real finger.
        Engine::Frame(0.02f);
    }
    void Tap(Vec2 at) const {
        Touch(SDL_MOUSEBUTTONDOWN, at);
        Touch(SDL_MOUSEBUTTONUP, at);
    }
    void Type(const char* text) const {
        SDL_Event event{.type = SDL_TEXTINPUT};
        // SDL keeps the text in an array of fixed size inside the event. snprintf cuts longer text
        // and ends it with a zero.
        std::snprintf(event.text.text, sizeof event.text.text, "%s", text);
        window ? static_cast<void>(SDL_PushEvent(&event)) : Input::Type(text);
        // SDL copies an event when it is pushed, so the variable can be used again. Text and Enter
        // are read in the same frame, in this order.
        event = {.type = SDL_KEYDOWN};
        event.key.keysym.sym = SDLK_RETURN;
        window ? static_cast<void>(SDL_PushEvent(&event)) : Input::Press(Input::Key::Enter);
        Engine::Frame(0.02f);
    }
};

class BackEnds : public testing::Test {
protected:
    // Prepares what must be there before an engine starts: the choice of an offscreen window, the
    // sprites and the component. The tests start the engine themselves, with or without a window.
    BackEnds() {
        ZQ::SetSetting("video", "offscreen");
        ZQ::WriteWholeFile(folder + "/sprites/test.sprites", R"(
red = 100x100 | box fill FF0000
green = 100x100 | box fill 00FF00
blue = 100x100 | box fill 0000FF
blue_disc = 100x100 | circle fill 0000FF
plain = text fill 000000
)");
        // Puts the folder in place of whatever stands before the first slash:
        // "bundle/sprites/test.sprites" leads to "/sprites/test.sprites" in it. The name must
        // therefore hold a slash.
        ZQ::SetBundleFile([](const std::string& name) { return folder + name.substr(name.find('/')); });
        RegisterComponents<game::Theatre>();
    }
    ~BackEnds() override {
        // The engine stops while its files can still be found; the lookup and the folder go
        // afterwards.
        Engine::Stop();
        ZQ::SetBundleFile({});
        ZQ::SetSetting("video", "");
        std::filesystem::remove_all(folder);
    }

    static void Show(const std::string& scene) {
        std::vector<LayoutProblem> problems;
        const auto layout = BuildLayout(scene, "scene", problems);
        // A problem fails the test but doesn't stop it. The scene is still entered, so the later
        // checks show what came of it.
        for (const LayoutProblem& problem : problems) ADD_FAILURE() << problem.line << ": " << problem.text;
        Node::EnterScene(layout.get());
    }

    static inline const std::string folder = ZQ::TempPath("back_end");
};

// As the driver finds it: a drawing thread of software OpenGL may be just about to let go.
TEST(Drivers, WaitForAMutexThatTheyDestroy) {
    // Looked up at run time, as a library loaded later would find it, so a definition that takes
    // the place of the system's own is the one under test.
    const auto destroy = reinterpret_cast<int (*)(pthread_mutex_t*)>(dlsym(RTLD_DEFAULT, "pthread_mutex_destroy"));
    pthread_mutex_t mutex = PTHREAD_MUTEX_INITIALIZER;
    std::atomic<bool> isHeld = false, isLeft = false;
    std::thread holder([&] {
        pthread_mutex_lock(&mutex);
        isHeld = true;
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        // Set before unlocking. If destroy really waits for the mutex, it can't return before this
        // is true; if it returns at once, the 20 milliseconds make it false.
        isLeft = true;
        pthread_mutex_unlock(&mutex);
    });
    while (!isHeld) std::this_thread::yield();
    // Called once the holder is known to have the lock, so there is something to wait for.
    destroy(&mutex);
    EXPECT_TRUE(isLeft);
    holder.join();
}

// Names, what is shown, and where.
void Describe(const Node* node, std::vector<std::string>& all) {
    // The fourth column of the matrix is the position. Divided by the root's scale it is in units
    // of the layout again, and rounding hides the small differences between two ways of
    // calculating.
    const Vec2 at = glm::round(Vec2(node->drawnMatrix()[3]) / 0.0026f);
    all.push_back(ZQ::Str(node->name(), " ", node->active(), " ", at.x, " ", at.y));
    for (const Node* child : node->children()) Describe(child, all);
}

TEST_F(BackEnds, GiveTheSameNodesAndEvents) {
    std::vector<std::string> heard[2], nodes[2];
    // The first round runs without a window and the second with one; the flag is also the index of
    // the results.
    for (const bool window : {false, true}) {
        Engine::Start(window ? MakeWindowBackEnd("test") : nullptr);
        Show(screen);
        game::Theatre::heard.clear();
        const Player player{window};
        // Twenty frames make 0.4 seconds, longer than the opening clip of 0.3. The window has then
        // reached its place and the taps hit what they aim at.
        for (int i = 0; i < 20; ++i) Engine::Frame(0.02f);
        player.Tap({-400, 0});
        // Meets the button that is switched off, so nothing may be heard of it.
        player.Tap({-400, -200});
        player.Tap({0, 0});
        // Touching the input gives it the keyboard. Without that, the typed text would have
        // nowhere to go.
        player.Tap({0, 200});
        player.Type("Ann");
        player.Tap({400, 0});
        // Pressing and moving 120 pixels scrolls the list and must not count as a click, although
        // it begins on the same button. "hit first" is therefore heard once, from the tap before.
        player.Touch(SDL_MOUSEBUTTONDOWN, {400, 0});
        for (int i = 1; i < 5; ++i) player.Touch(SDL_MOUSEMOTION, {400, i * 30.0f});
        player.Touch(SDL_MOUSEBUTTONUP, {400, 120});
        heard[window] = game::Theatre::heard;
        // Taken after the drag, so the places compared include how far the list has scrolled.
        for (const Node* top : Node::Top()) Describe(top, nodes[window]);
        Engine::Stop();
    }
    EXPECT_THAT(heard[0], ElementsAre("opened", "hit go", "turned", "typed", "sent", "hit first"));
    EXPECT_EQ(heard[1], heard[0]);
    EXPECT_EQ(nodes[1], nodes[0]);
}

TEST(Window, NoneOpensUnseenUnlessItWasAskedFor) {
    std::string said;
    const ZQ::LogCapture log([&](std::string_view line) { said += line; });
    const char* display = std::getenv("DISPLAY");
    // Copied, because the pointer from getenv may no longer be valid once the variable is removed.
    const std::string former = display ? display : "";
    unsetenv("DISPLAY");
    unsetenv("WAYLAND_DISPLAY");
    // A driver chosen by an earlier hint might open without any display, and then the refusal
    // wouldn't be seen.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, nullptr);
    EXPECT_FALSE(MakeWindowBackEnd("nobody sees it"));
    EXPECT_THAT(said, testing::HasSubstr("no display"));
    if (display) setenv("DISPLAY", former.c_str(), 1);
}

class Shown : public BackEnds {
protected:
    // Runs after the constructor of BackEnds, so the video setting, the sprites and the component
    // are already in place when the window is made.
    Shown() { Engine::Start(MakeWindowBackEnd("test")); }

    // After some frames, since what stands still goes another way than what has just come.
    void Look(int frames = 4) {
        for (int i = 0; i < frames; ++i) Engine::Frame(0.02f);
        const std::string file = folder + "/picture.png";
        ASSERT_TRUE(Engine::backEnd()->SavePicture(file));
        png_image image{.version = PNG_IMAGE_VERSION};
        ASSERT_TRUE(png_image_begin_read_from_file(&image, file.c_str()));
        // Set between the two reading steps: libpng then converts whatever the file holds to three
        // bytes a pixel, on which the index in At relies.
        image.format = PNG_FORMAT_RGB;
        _width = image.width;
        _pixels.resize(PNG_IMAGE_SIZE(image));
        ASSERT_TRUE(png_image_finish_read(&image, nullptr, _pixels.data(), 0, nullptr));
    }
    // From the middle of the screen, 100 pixels a unit.
    std::string At(float x, float y) const {
        const auto column = static_cast<std::size_t>(667 + x * 100), row = static_cast<std::size_t>(375 - y * 100);
        const unsigned char* pixel = &_pixels[(row * _width + column) * 3];
        char text[7];
        std::snprintf(text, sizeof text, "%02X%02X%02X", pixel[0], pixel[1], pixel[2]);
        return text;
    }
    // The result of the search is used unchecked, so the scene must hold a node of this name.
    template <class T>
    static T* Find(const char* name) {
        return Node::Find(name)->Get<T>();
    }

private:
    std::vector<unsigned char> _pixels;
    std::size_t _width = 0;
};

// Size 3.75 means 7.5 units over 750 pixels, which gives the 100 pixels a unit that At counts
// with.
constexpr const char* eye =
    "<node name='eye' class='Camera' tag='MainCamera' orthographic='true' size='3.75' z='-10' background='FFFFFF'/>";

TEST_F(Shown, WhatIsNearerCoversWhatIsFarther) {
    Show(ZQ::Str("<scene>", eye, R"(
        <node name="near" class="PictureRenderer" sprite="blue" size="2 2" x="1" z="1"/>
        <node name="far" class="PictureRenderer" sprite="red" size="2 2" z="2"/>
        <node class="PictureRenderer" sprite="green" size="9 9" layer="FogOfWar"/>
      </scene>)"));
    Look();
    // Far covers x from -1 to 1 and near from 0 to 2, so at 0.5 the nearer blue wins although it
    // comes first in the scene. The big green picture would reach -2, but this camera doesn't see
    // its layer.
    EXPECT_THAT((std::vector{At(-0.5f, 1), At(0.5f, 1), At(-2, 1)}), ElementsAre("FF0000", "0000FF", "FFFFFF"));
    // Moves red from behind blue to a place nearer to the camera. A single frame must be enough to
    // change the order, even after both have stood still.
    Find<PictureRenderer>("far")->node()->position({0, 0, -1});
    Look(1);
    EXPECT_EQ(At(0.5f, 1), "FF0000");
}

TEST_F(Shown, TheGroundLiesBelowEverythingAndFollowsItsChanges) {
    Show(R"(<scene>
        <node class="Camera" orthographic="true" size="3.75" y="10" angles="90 0 0" background="FFFFFF"/>
        <node class="PictureRenderer" sprite="blue" size="1 1" z="-1"/>
        <node name="mark" class="PictureRenderer" stand="Ground" sprite="red" size="2 2" y="0.1" x="2"/>
        <node name="lawn" class="PictureRenderer" stand="Ground" sprite="green" size="8 6"/>
      </scene>)");
    Look();
    // The camera looks straight down. Lawn comes last in the scene and still lies under
    // everything: blue is at the same height but doesn't belong to the ground, and mark is 0.1
    // higher. The lawn is 8 wide, so -5 shows the background.
    EXPECT_THAT((std::vector{At(0, -0.5f), At(2, 0), At(-2, 2), At(-5, 0)}),
                ElementsAre("0000FF", "FF0000", "00FF00", "FFFFFF"));
    // The ground has stood still for several frames. The change must show in the next one, with
    // the lawn closed over the old place of the mark.
    Node::Find("mark")->position({-2, 0.1f, 0});
    Look(1);
    EXPECT_THAT((std::vector{At(2, 0), At(-2, 0)}), ElementsAre("00FF00", "FF0000"));
    Find<PictureRenderer>("lawn")->enabled(false);
    Look(1);
    EXPECT_THAT((std::vector{At(2, 0), At(-2, 0)}), ElementsAre("FFFFFF", "FF0000"));
}

TEST_F(Shown, MaterialsAndFogChangeColours) {
    Show(ZQ::Str("<scene>", eye, R"(
        <node name="tinted" class="PictureRenderer" sprite="green" x="-3"/>
        <node name="stone" class="PictureRenderer" sprite="green" x="-1"/>
        <node name="flash" class="PictureRenderer" sprite="green" x="1"/>
        <node name="far" class="PictureRenderer" sprite="green" x="3" z="10"/>
      </scene>)"));
    Find<Renderer>("tinted")->material()->Set("_Alpha", 0.5f);
    Find<Renderer>("stone")->material()->Set("_StoneRatio", 1.0f);
    Find<Renderer>("flash")->material()->Set("_FlashColor", Colour{1, 0, 1});
    Find<Renderer>("flash")->material()->Set("_ColorRange", 0.6f);
    // The camera is at z = -10. The picture at z = 10 is 20 away and takes on the full colour of
    // the fog, while the others, at 10, are just where it begins.
    SceneFog() = {.on = true, .colour = {0, 0, 1}, .start = 10, .end = 20};
    Look();
    // Half of green over white gives 7FFF7F. For the flash, 0.6 of FF00FF and 0.4 of 00FF00 give
    // 153, 102, 153, which is 996699.
    EXPECT_THAT((std::vector{At(-3, 0.5f), At(-1, 0.5f), At(1, 0.5f), At(3, 0.5f)}),
                ElementsAre("7FFF7F", "7F7F7F", "996699", "0000FF"));
}

TEST_F(Shown, WindowsLieOverTheWorldAndMayHoldItsThings) {
    Show(ZQ::Str("<scene>", eye, R"(
        <node class="PictureRenderer" sprite="green" size="9 9" y="-4"/>
        <node class="Camera" orthographic="true" size="0.975" z="-10" sees="UI" depth="1"/>
        <node class="UIRoot" scale="0.0026" layer="UI"><window name="window">
          <sprite sprite="blue" width="400" height="400"/>
          <node class="PictureRenderer" sprite="red" size="200 200" x="-100"/>
          <sprite sprite="blue" width="100" height="100" x="-150" y="50"/>
          <texture name="mirror" width="100" height="100" x="150"/>
          <label text="[FF0000][s]HHHH[-]" look="plain" fontSize="40" y="-150" width="200" height="60"/>
        </window></node>
      </scene>)"));
    // Sees a layer on which this scene has nothing, so its texture holds just the yellow
    // background, which the mirror then shows.
    Camera* second = Node::Create("second")->Add<Camera>();
    second->node()->position({0, 0, -10});
    second->orthographic = true;
    second->background = {1, 1, 0};
    second->sees = {Layer::Castle};
    second->target = Texture::Drawn(50, 50, 0);
    Find<TextureWidget>("mirror")->texture(second->target);
    Look();
    // Inside the window the order of the nodes decides: red lies over the first blue sprite and
    // under the second. Both cameras give 100 pixels a unit, so 400 units of the window reach from
    // -2 to 2.
    EXPECT_THAT((std::vector{At(-3, 0), At(1, 1), At(-0.5f, 0.5f), At(-1.5f, 0.5f), At(1.5f, 0)}),
                ElementsAre("00FF00", "0000FF", "FF0000", "0000FF", "FFFF00"));
    int struck = 0;  // the line through the text, also between its letters
    // Ninety pixels in a row are tested. Six hex digits compare as text just as they do as
    // numbers, so this counts pixels with red of at least E0; the blue sprite behind the text
    // gives 0000FF and doesn't count.
    for (int x = -45; x < 45; ++x) struck += At(x / 100.0f, -1.5f) >= "E00000";
    EXPECT_GT(struck, 80);
}

TEST_F(Shown, OnlyWhatIsOpaqueAndFillsTheScreenHidesWhatIsBehindIt) {
    Show(ZQ::Str("<scene>", eye, R"(
        <node class="Camera" orthographic="true" size="0.975" z="-10" sees="UI" depth="1"/>
        <node class="UIRoot" scale="0.0026" layer="UI">
          <texture name="mirror" width="1334" height="750"/>
          <sprite name="cover" sprite="blue" width="1334" height="750"/>
        </node>
      </scene>)"));
    Camera* second = Node::Create("second")->Add<Camera>();
    second->background = {0, 1, 0};
    second->target = Texture::Drawn(50, 50, 0);
    Find<TextureWidget>("mirror")->texture(second->target);
    Look();
    // The cover is opaque and fills the screen, so nothing of the green mirror may be seen, even
    // in the corner.
    EXPECT_EQ(At(-6.6f, 3.7f), "0000FF");

    // The mirror is hidden and its camera needn't draw. When the cover lets light through, the
    // texture must show the new red and not the green from before.
    second->background = {1, 0, 0};  // while it rests
    Sprite* cover = Find<Sprite>("cover");
    cover->colour({1, 1, 1, 0.5f});
    Look();
    // The first two digits are the red part. Half of 255 shines through the half transparent
    // cover, with a little room for rounding.
    EXPECT_NEAR(std::stoi(At(0, 0).substr(0, 2), nullptr, 16), 128, 3);
    cover->colour({});
    // Ten units to the right uncover the ten leftmost pixels. At(-6.6, 0) reads column 7, inside
    // that strip.
    cover->node()->localPosition({10, 0, 0});
    Look();
    EXPECT_EQ(At(-6.6f, 0), "FF0000");
    cover->node()->localPosition({0, 0, 0});
    // The disc takes up the same rectangle, but its corners are transparent. Filling the screen by
    // size isn't enough to hide what lies behind.
    cover->spriteName("blue_disc");
    Look();
    EXPECT_EQ(At(-6.6f, 3.7f), "FF0000");
}

TEST_F(Shown, CopiesOfWhatACameraSeesAreBlurred) {
    Show(ZQ::Str("<scene>", eye, R"(
        <node class="PictureRenderer" sprite="blue" size="10 10" x="5" y="-5" layer="Castle"/>
        <node class="Camera" orthographic="true" size="0.975" z="-10" sees="UI" depth="1"/>
        <node class="UIRoot" scale="0.0026" layer="UI"><texture name="mirror" width="400" height="400"/></node>
      </scene>)"));
    const auto seen = Texture::Drawn(100, 100, 0), copy = Texture::Drawn(100, 100, 0);
    Camera* camera = Find<Camera>("eye");
    Engine::Frame(0.02f);
    camera->target = seen;
    camera->background = {1, 0, 0};
    // Draws at once, outside the usual frame, into the texture: red background on the left, the
    // blue picture from x = 0 to the right.
    camera->Render();
    // Without a target the camera draws to the screen again, as Look needs.
    camera->target = nullptr;
    Material material;
    material.Set("_blurSize", 8.0f);
    Texture::Copy(*seen, *copy, material, 0);
    Find<TextureWidget>("mirror")->texture(copy);
    Look();
    EXPECT_THAT((std::vector{At(-1.5f, 0), At(1.5f, 0)}), ElementsAre("FF0000", "0000FF"));
    // Away from the edge both colours stay pure. On the edge itself the blur mixes them evenly, so
    // the red part is about half of 255.
    EXPECT_NEAR(std::stoi(At(0, 0).substr(0, 2), nullptr, 16), 128, 3);
}

TEST_F(Shown, PanelsOfDevelopersTakeClicksAndKeys) {
    Node* owner = Node::Create("owner");
    int clicks = 0;
    // The function runs again with each drawing of the panel, and the button answers true when it
    // was clicked or its key was pressed. Adding that answer counts the uses.
    Developer::Panel(owner, [&] { clicks += Developer::Button("Spawn", "P"); });
    const Player player{true};
    // The panel has to be drawn once before there is a button to hit.
    Engine::Frame(0.02f);
    // Pixel 67 from the left and 15 from the top, where the panel lies. The frame after the tap
    // lets the button report it.
    player.Tap({-600, 360});
    Engine::Frame(0.02f);
    EXPECT_EQ(clicks, 1);
    SDL_Event key{.type = SDL_KEYDOWN};
    key.key.keysym.sym = SDLK_p;
    SDL_PushEvent(&key);
    Engine::Frame(0.02f);
    Engine::Frame(0.02f);
    EXPECT_EQ(clicks, 2);
}

// Minimised the program goes on, as a phone would not let it, but the game hears of it; closing ends it.
TEST_F(Shown, TellsTheGameWhatBecomesOfItsWindow) {
    std::vector<std::string> heard;
    Node* owner = Node::Create("owner");
    Host::Current().paused.Add(owner, [&] { heard.push_back("paused"); });
    Host::Current().resumed.Add(owner, [&] { heard.push_back("resumed"); });
    SDL_Event event{.type = SDL_WINDOWEVENT};
    for (const SDL_WindowEventID what : {SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_RESTORED}) {
        event.window.event = static_cast<Uint8>(what);
        SDL_PushEvent(&event);
        // True means that the program should go on, also while it is minimised.
        EXPECT_TRUE(Engine::Frame(0.02f));
    }
    EXPECT_THAT(heard, ElementsAre("paused", "resumed"));
    event = {.type = SDL_QUIT};
    SDL_PushEvent(&event);
    // A request to close ends the loop through the result of the very frame that reads it.
    EXPECT_FALSE(Engine::Frame(0.02f));
}

}  // namespace
}  // namespace engine
