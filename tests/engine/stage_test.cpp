// Cameras, pictures in the world, sounds and host services, all without a window.

#include <gmock/gmock.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <thread>

#include "base/files.h"
#include "base/json.h"
#include "base/log.h"
#include "base/setting.h"
#include "engine/assets.h"
#include "engine/camera.h"
#include "engine/developer.h"
#include "engine/engine.h"
#include "engine/host.h"
#include "engine/mixer.h"
#include "engine/render.h"
#include "engine/sound.h"
#include "source_content.h"
#include "temp_path.h"

namespace engine {
namespace {

using testing::ElementsAre;

class Stage : public testing::Test {
protected:
    Stage() { Engine::Start(); }
    ~Stage() override { Engine::Stop(); }
};

// Compares by distance, so one small tolerance covers all three coordinates.
void ExpectNear(Vec3 value, Vec3 expected, const char* what) {
    EXPECT_NEAR(glm::distance(value, expected), 0, 1e-3f)
        << what << ": (" << value.x << ", " << value.y << ", " << value.z << ")";
}

TEST_F(Stage, CamerasConvertBothWays) {
    Engine::Screen(1600, 900);
    Node* rig = Node::Create("rig");
    rig->localScale(Vec3(0.01f));  // must not shrink what is seen
    // The place and angles below are set in world terms, so the rig's scale does not move the
    // camera.
    Camera* camera = Node::Create("camera", rig)->Add<Camera>();
    camera->fieldOfView = 90;
    camera->node()->position({5, 1, 0});
    camera->node()->angles({0, 90, 0});  // looks along +x

    // With a field of view of 90 degrees, half the visible height equals the distance. At 10 units
    // ahead the upper edge is 10 above the camera, at y = 11, and the right edge is 10 × 1600 /
    // 900 to the side, which is 16 / 0.9. The third number of each result is the distance.
    ExpectNear(camera->WorldToScreen({15, 1, 0}), {800, 450, 10}, "straight ahead");
    ExpectNear(camera->WorldToScreen({15, 11, 0}), {800, 900, 10}, "the upper edge");
    ExpectNear(camera->WorldToViewport({15, 1, -16 / 0.9f}), {1, 0.5f, 10}, "the right edge");
    ExpectNear(camera->RayDirection({800, 900}), glm::normalize(Vec3(1, 1, 0)), "a ray through the upper edge");
    for (const bool flat : {false, true}) {
        camera->orthographic = flat;
        const Vec3 world(9, 2, -3);
        ExpectNear(camera->ScreenToWorld(camera->WorldToScreen(world)), world, "there and back");
        // What a back end draws with says the same.
        const Vec4 clip = camera->projection() * camera->view() * Vec4(world, 1);
        // The viewport runs from 0 to 1 and clip space from -1 to 1, hence twice the value less
        // one. Depth is left out of the comparison.
        ExpectNear(camera->WorldToViewport(world) * Vec3(2, 2, 0) - Vec3(1, 1, 0), Vec3(clip.x, clip.y, 0) / clip.w,
                   "the projection");
    }
    // The middle of a target of 400 × 400 is 200, 200, whatever the size of the screen.
    camera->target = Texture::Drawn(400, 400, 16);
    ExpectNear(camera->WorldToScreen({15, 1, 0}), {200, 200, 10}, "a target has pixels of its own");
}

TEST_F(Stage, CamerasAreFoundAndDrawnInTheirOrder) {
    std::vector<std::string> drawn;
    const auto make = [&](const char* name, int depth, std::vector<Layer> sees) {
        Camera* camera = Node::Create(name)->Add<Camera>();
        camera->depth = depth;
        camera->sees = std::move(sees);
        // The name is captured by value, because the parameter is gone when the camera draws.
        camera->beforeDrawing = [&drawn, name] { drawn.emplace_back(name); };
        return camera;
    };
    Camera* ui = make("ui", 5, {Layer::UI});
    Camera* battle = make("battle", 0, {});
    // A camera with a target draws before those for the screen, so "box" comes first in spite of
    // its depth of 9. It also sees the UI layer, yet it is not taken for the UI camera.
    make("box", 9, {Layer::UI})->target = Texture::Drawn(400, 400, 16);
    battle->node()->tag("MainCamera");
    EXPECT_EQ(Camera::UI(), ui);
    EXPECT_EQ(Camera::Main(), battle);
    // An empty list of layers does not take in the UI or the fog.
    EXPECT_EQ(battle->mask() & (MaskOf(Layer::UI) | MaskOf(Layer::FogOfWar)), 0u);
    Engine::Frame(0.02f);
    EXPECT_THAT(drawn, ElementsAre("box", "battle", "ui"));
    battle->node()->active(false);
    EXPECT_EQ(Camera::Main(), nullptr);
}

// A figure turns fully to the camera, however high that is, looks where its node looks and falls where it leans.
TEST_F(Stage, FiguresStandLeanAndTurn) {
    Camera* camera = Node::Create("camera")->Add<Camera>();
    camera->node()->position({0, 10, -10});
    camera->node()->angles({45, 0, 0});
    Node* unit = Node::Create("unit");
    // Maps a corner of the picture, from 0, 0 at the lower left to 1, 1 at the upper right, to its
    // place in the world.
    const auto at = [&](float x, float y) {
        return Vec3(PictureMatrix(*unit, Stand::Upright, {2, 3}, Vec3(0), *camera) * Vec4(x, y, 0, 1));
    };
    // The camera looks down at 45 degrees. A picture 3 high that faces it rises by 3 × √0.5, about
    // 2.12, and reaches as far back.
    const float high = 3 * std::sqrt(0.5f);
    unit->angles({0, 90, 0});
    ExpectNear(at(0, 0), {-1, 0, 0}, "facing right: lower left corner");
    ExpectNear(at(1, 1), {1, high, high}, "facing right: upper right corner");
    unit->angles({0, 270, 0});
    ExpectNear(at(1, 1), {-1, high, high}, "facing left: mirrored");
    // The node still looks left, so the fall takes the middle of the upper edge 3 units to the
    // left, flat on the ground.
    unit->overlay({.rotation = {90, 0, 0}});
    ExpectNear(at(0.5f, 1), {-3, 0, 0}, "fallen on its face");
    unit->overlay({.scale = Vec3(0)});
    ExpectNear(at(1, 1), {0, 0, 0}, "shrunk to nothing");
}

TEST_F(Stage, LengthsOfSoundsCountWithoutADevice) {
    // Steps of 0.25 seconds put the rest of the second part beside the chord of the first.
    const auto clip = std::make_shared<SoundClip>(*ZQ::FromJson<SoundClip>(
        R"({"name":"chime","length":1.5,"echo":0.3,"tunes":[{"wave":"bell","notes":["C5 E5+G5 -","| ."],"step":0.25}]})"));
    SoundSource* source = Node::Create("source")->Add<SoundSource>();
    source->clip(clip);
    source->Play();
    Engine::Frame(1);
    EXPECT_TRUE(source->playing());
    // The 5 seconds of the pause do not count: the sound goes on at 1, and 0.6 more bring it past
    // its length of 1.5.
    source->Pause();
    Engine::Frame(5);
    EXPECT_FALSE(source->playing());
    source->GoOn();
    EXPECT_EQ(source->time(), 1);
    Engine::Frame(0.6f);
    EXPECT_FALSE(source->playing());
    // Looping makes the finished sound count as playing again without another Play.
    source->loop = true;
    EXPECT_TRUE(source->playing());
    source->node()->active(false);
    EXPECT_FALSE(source->playing());

    const std::vector<std::int16_t>& samples = clip->samples();
    // 1.5 seconds at 44100 a second are 66150 samples for each of two channels.
    EXPECT_EQ(samples.size(), 2u * 66150);
    const auto loudest = [&](std::size_t from, std::size_t to) {
        return *std::max_element(samples.begin() + static_cast<long>(from), samples.begin() + static_cast<long>(to));
    };
    // The channels alternate, so index 22050 lies at 0.25 seconds, where the second step of the
    // tune begins.
    EXPECT_GT(loudest(22050, 33000), 5000) << "the chord sounds";
    EXPECT_LT(loudest(samples.size() - 100, samples.size()), 500) << "no click at the end";
}

TEST_F(Stage, ADevicePlaysManyAtOnceAndMusicWhenItIsMade) {
    // This has to be set before the device is opened, since SDL reads it then. The dummy driver
    // needs no sound hardware.
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    OpenSoundDevice();
    const auto tone = [](float length) {
        auto clip = std::make_shared<SoundClip>();
        clip->length = length;
        clip->tones.push_back({});
        return clip;
    };
    // Music is made in the background, and its volume cannot be set until it plays. The loop waits
    // for that, so that the music surely holds a channel when they are counted.
    const int music = Mixer::Play(tone(8), 0.5f, true);
    while (!Mixer::Volume(music, 0.4f)) std::this_thread::yield();
    const auto blow = tone(4);
    const int hit = Mixer::Play(blow, 1, false);
    EXPECT_TRUE(Mixer::Volume(hit, 1));
    // The music and the first blow are two. Each blow lasts 4 seconds, long enough that none ends
    // while the channels fill up.
    int playing = 2;
    while (Mixer::Play(blow, 1, false)) ++playing;
    EXPECT_EQ(playing, 32) << "what finds no channel is not heard";
    // This frees a channel, which the sounds below need.
    Mixer::Stop(hit);
    EXPECT_FALSE(Mixer::Volume(hit, 1));

    const auto start = std::chrono::steady_clock::now();
    const auto longOne = tone(60);
    Mixer::Stop(Mixer::Play(longOne, 1, true));
    EXPECT_NE(Mixer::Play(tone(0.1f), 1, false), 0);
    const auto waited = std::chrono::steady_clock::now() - start;
    // Asking for the samples takes until all 60 seconds of music are made. Comparing the wait with
    // this time, and not with a fixed limit, keeps the test independent of the machine's speed.
    longOne->samples();
    EXPECT_LT(waited, (std::chrono::steady_clock::now() - start) / 2) << "nobody waits for music that is being made";
    Mixer::Play(tone(8), 1, true);  // still being made when the device closes
    CloseSoundDevice();
    EXPECT_FALSE(Mixer::Volume(music, 1));
}

TEST_F(Stage, SoundsOfTheGameAreInOrder) {
    const ZQ::SourceContent content;
    std::vector<std::string> log;
    // Captures from before the first sound is loaded, so that a sound which loads but complains
    // fails the test too.
    const ZQ::LogCapture capture([&](std::string_view line) { log.emplace_back(line); });
    for (const auto& file : std::filesystem::directory_iterator(SOURCE_DIR "/content/Prefab/Audio"))
        if (file.path().extension() == ".json") {
            const auto clip = LoadSound(ZQ::BundleName("Prefab/Audio/" + file.path().stem().string(), ".json"));
            ASSERT_TRUE(clip) << file;
            EXPECT_FALSE(clip->samples().empty()) << file;
        }
    EXPECT_THAT(log, testing::IsEmpty());
}

TEST(Host, RecordsAndOpensOnlyTheWeb) {
    Host::Use(nullptr);
    Host& host = Host::Current();
    // The answer depends on the method alone; other calls get an empty one.
    host.answer = [](const HostCall& call) { return call.method == "isLowMemory" ? "true" : ""; };
    EXPECT_EQ(host.Call({"Memory", "isLowMemory", {}}), "true");
    const ZQ::LogCapture quiet([](std::string_view) {});
    for (const char* address : {"file:///etc/passwd", "javascript:alert(1)", "-http://a", "http://a b", ""})
        EXPECT_FALSE(host.OpenAddress(address)) << address;
    EXPECT_TRUE(host.OpenAddress("HTTPS://example.com/?a=1;b"));
    // The question about memory and the one address that was opened make two, so refused addresses
    // do not reach the host. The scheme may be in capitals, and the address is passed on
    // unchanged.
    ASSERT_EQ(host.calls.size(), 2u);
    EXPECT_THAT(host.calls[1].arguments, ElementsAre("HTTPS://example.com/?a=1;b"));
}

TEST(Device, IsMadeOnceAndItsKeyIsPrivate) {
    const std::string home = ZQ::TempPath("device");
    // What an earlier run has left would otherwise be read instead of made.
    std::filesystem::remove_all(home);
    ZQ::SetSetting("home", home);
    const std::string identifier = DeviceIdentifier(), key = DeviceKey();
    EXPECT_EQ(identifier.size(), 32u);
    EXPECT_EQ(key.size(), 32u);
    struct stat file {};
    ASSERT_EQ(stat((home + "/device.json").c_str(), &file), 0);
    // Only the owner may read and write the file.
    EXPECT_EQ(file.st_mode & 0777, 0600u);
    ZQ::SetSetting("home", home + "_other");  // a second player on this machine
    EXPECT_NE(DeviceIdentifier(), identifier);
    // Back at the first home the same values are read again, so they belong to the folder and not
    // to the process.
    ZQ::SetSetting("home", home);
    EXPECT_EQ(DeviceIdentifier(), identifier);
    EXPECT_EQ(DeviceKey(), key);
    std::filesystem::remove_all(home);
    std::filesystem::remove_all(home + "_other");
}

TEST(Device, IsTheSameForGamesThatStartAtOnce) {
    const std::string home = ZQ::TempPath("shared_device");
    for (int start = 0; start < 5; ++start) {
        std::filesystem::remove_all(home);
        // A new folder for each round means that neither the file nor its folder exists when both
        // games start.
        ZQ::SetSetting("home", home + "/" + std::to_string(start));
        int answers[2];
        ASSERT_EQ(::pipe(answers), 0);
        // Each child sends its 32 bytes in one write, which a pipe keeps together at this size. It
        // leaves by _exit, so that it does not run the rest of the test program.
        for (int game = 0; game < 2; ++game)
            if (::fork() == 0) ::_exit(::write(answers[1], DeviceIdentifier().data(), 32) != 32);
        std::string identifiers(64, ' ');
        for (int game = 0; game < 2; ++game) EXPECT_EQ(::read(answers[0], &identifiers[game * 32], 32), 32);
        EXPECT_EQ(identifiers.substr(0, 32), identifiers.substr(32));
        // The parent asks last and has to find what the children agreed on.
        EXPECT_EQ(identifiers.substr(0, 32), DeviceIdentifier());
        for (const int end : answers) ::close(end);
        while (::wait(nullptr) > 0) continue;
    }
    std::filesystem::remove_all(home);
}

TEST(Device, IsNeverReplaced) {
    const std::string home = ZQ::TempPath("broken_device"), file = home + "/device.json";
    const ZQ::LogCapture quiet([](std::string_view) {});
    ZQ::SetSetting("home", home);
    // Asks for both values first, so the fault is judged after a real attempt to read or make the
    // file.
    const auto fault = [&] {
        EXPECT_TRUE(DeviceIdentifier().empty() && DeviceKey().empty());
        return FindDeviceFault();
    };
    // An empty file, half an object and values that are too short are all damaged. The file is
    // left as it was, so nothing is made over it.
    for (const char* damaged : {"", "{", R"({"identifier": "12", "key": "34"})"}) {
        ZQ::WriteWholeFile(file, damaged);
        EXPECT_EQ(fault(), DeviceFault::Damaged) << damaged;
        EXPECT_EQ(ZQ::ReadWholeFile(file), damaged);
    }
    std::filesystem::remove(file);
    // A folder in the file's place cannot be read as a file.
    std::filesystem::create_directory(file);
    EXPECT_EQ(fault(), DeviceFault::Unreadable);
    std::filesystem::remove_all(home);
    ZQ::WriteWholeFile(home, "where the folder should be");
    EXPECT_EQ(fault(), DeviceFault::Unwritable);
    std::filesystem::remove(home);
    // The fault is found anew each time, so it is gone with its cause, without a restart.
    EXPECT_EQ(FindDeviceFault(), DeviceFault::None) << "made now that it can be";
    std::filesystem::remove_all(home);
}

TEST_F(Stage, DeveloperPanelsAnswerClicksOnce) {
    Node* owner = Node::Create("developer");
    int clicks = 0;
    std::string card = "1001";
    Developer::Panel(owner, [&] {
        if (Developer::Button("Spawn")) ++clicks;
        // The field is given the current text in each run and returns the edited one, so its
        // result has to be stored.
        card = Developer::Field("card", card);
    });
    EXPECT_EQ(Developer::Run().size(), 2u);
    // Widgets are addressed by their order in the panel: the button is 0 and the field 1. The
    // click is answered in the next run and is used up by it; the two runs after that do not count
    // it again.
    Developer::Click(0);
    Developer::Run();
    Developer::Edit(1, "1002");
    Developer::Run();
    Developer::Run();
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(card, "1002");
    // The panel goes with its owner.
    Node::Destroy(owner);
    EXPECT_TRUE(Developer::Run().empty());
}

}  // namespace
}  // namespace engine
