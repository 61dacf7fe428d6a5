// The settings file, and the window that changes it.

#include "base/file_helper.h"
#include "base/log.h"
#include "engine/animation.h"
#include "game/core/settings/setting_controller.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using engine::Node;

// Puts the five values into one string in a fixed order: music, audio, shadows, frame maximum,
// network line. One comparison then covers the whole model.
std::string Values(const SettingModel& model) {
    return Str(model.musicOn(), " ", model.audioOn(), " ", model.realShdowOn(), " ", model.framemax(), " ",
               model.networkChoose());
}

class Settings : public GameScreen {
protected:
    const std::string file = FileHelper::GetPath("GameSetting");
};

TEST_F(Settings, AreReadFromWhateverTheFileHolds) {
    const LogCapture quiet([](std::string_view) {});
    // What comes out when the text cannot be used as a whole. It differs from having no file,
    // where the shadows are off.
    const std::string untouched = "true true true true 0";
    struct Case {
        const char* text;  // none: no file
        std::string expected;
    };
    // The case without a file has to come first, since the later ones write it. In a readable
    // object, missing music and audio become false while missing shadows and frame maximum stay
    // true, and a line of -3 becomes 0. One value of the wrong type spoils the whole text: musicOn
    // is false in the fifth case and still comes out true.
    for (const Case& test : std::vector<Case>{
             {nullptr, "true true false true 0"},
             {"", untouched},
             {"{\"networkChoose\":1}", "false false true true 1"},
             {"{\"networkChoose\":-3,\"musicOn\":true}", "true false true true 0"},
             {"{\"musicOn\":false,\"networkChoose\":\"one\"}", untouched},
             {"{\"musicOn\":fal", untouched},
         }) {
        if (test.text) WriteWholeFile(file, test.text);
        EXPECT_EQ(Values(SettingModel()), test.expected) << (test.text ? test.text : "no file");
    }
}

TEST_F(Settings, AreWrittenWhole) {
    SettingModel model;
    model.SetAudio(false);
    model.SetNetworkChoose(1);
    model.WriteConfig();
    EXPECT_EQ(FileHelper::ReadFile(file),
              "{\"musicOn\":true,\"audioOn\":false,\"realShadowOn\":false,\"frameMax\":true,\"networkChoose\":1}\n");
    // A new model reads the file when it is constructed, so this is the round trip.
    EXPECT_EQ(Values(SettingModel()), Values(model));

    // With a plain file in place of the folder, nothing can be written below it. WriteConfig()
    // must then log the name of the file and return.
    std::filesystem::remove_all(PersistentPath());
    WriteWholeFile(PersistentPath(), "a file where the folder should be");
    std::string logged;
    const LogCapture log([&](std::string_view line) { logged += line; });
    model.WriteConfig();
    EXPECT_THAT(logged, testing::HasSubstr("GameSetting"));
}

TEST_F(Settings, AreChangedInTheirWindow) {
    SettingController::instance = std::make_shared<SettingController>();
    SettingController& controller = *SettingController::instance;
    controller.OpenSettingUI(nullptr);
    Wait(0.4f);
    const engine::Ref<Node> window = root->Child("SettingPanel");
    ASSERT_TRUE(window);
    // The name of the running animation tells whether a button is drawn as on or off.
    const auto shown = [&](const char* button) { return Find<engine::Animator>(window, button)->current(); };
    EXPECT_EQ(shown("musicBtn"), "btnon");
    EXPECT_EQ(shown("shadowBtn"), "btnoff");

    // Each tap flips one value. Without a file they begin as true, true, false, so they end as
    // false, false, true.
    for (const char* button : {"musicBtn", "audioBtn", "shadowBtn"}) Tap(window, button);
    EXPECT_EQ(Values(controller.settingModel()), "false false true true 0");
    EXPECT_EQ(shown("musicBtn"), "btnoff");
    Tap(window, "feedback");
    EXPECT_EQ(TextOf(root->Child("Notes"), "note"), IDSHelper::GetText("IDS_Feedback_Cnt_Zero"));

    // The network line changes only after the notice is confirmed.
    Tap(Find<engine::Toggle>(window, "networkLine2"));
    Wait(0.4f);
    const engine::Ref<Node> notice = root->Child("CommonConfrim");
    ASSERT_TRUE(notice);
    Tap(notice, "confirm");
    EXPECT_FALSE(notice);
    Tap(Find<engine::Toggle>(window, "networkLine2"));
    EXPECT_FALSE(root->Child("CommonConfrim")) << "it is chosen already";

    EXPECT_FALSE(FileHelper::FileExist(file)) << "nothing is kept before the window is closed";
    Tap(window, "closeBtn");
    Wait(0.4f);
    // Closing hides the window and writes the file. The model built next reads that file, so its
    // values prove that it was written.
    EXPECT_FALSE(window->active());
    EXPECT_EQ(Values(SettingModel()), "false false true true 1");

    controller.OpenSettingUI(nullptr);
    Wait(0.4f);
    EXPECT_EQ(shown("musicBtn"), "btnoff");
    controller.Clear(true);
    EXPECT_FALSE(window);
    EXPECT_TRUE(SettingController::instance) << "settings live as long as the program";
    // The instance is static, so it is put away here, or the next test would find this one's
    // settings.
    SettingController::instance.reset();
}

}  // namespace
}  // namespace ZQ
