// What is heard: how many at once, which voice in which language, and how music makes room for voices.

#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/assets.h"
#include "engine/clock.h"
#include "game/core/audio/audio_component.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/audio/ui_sound_helper.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/settings/setting_controller.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using engine::Node;

// Builds the settings, the pool and the manager anew for each test and takes them down in the
// opposite order, so the manager goes while what it plays through still stands. The table of
// voices is loaded again because a test overwrites it.
class Audio : public GameScreen {
protected:
    Audio() {
        IDSHelper::curLanguage = Language::English;  // a journey before it may have played in another
        SettingController::instance = std::make_shared<SettingController>();
        SetSwitches(true, true);
        PoolMgr::Create().CreatePool(Constant::AUDIO_POOL, 2);
        AudioMgr::instance = std::make_unique<AudioMgr>();
        Frame();
    }
    ~Audio() override {
        AudioMgr::instance.reset();
        PoolMgr::Clear();
        SettingController::instance.reset();
        IDSHelper::curLanguage = Language::English;
        SDDub::table.LoadData();
    }

    static void SetSwitches(bool music, bool audio) {
        SettingController::instance->settingModel().SetMusic(music);
        SettingController::instance->settingModel().SetAudio(audio);
    }
    // Names of the holders that sources play from, effects and voices.
    static std::vector<std::string> Heard() {
        std::vector<std::string> names;
        // A holder is named by its path, and only the last part is kept: "Prefab/Audio/Coin" gives
        // "Coin".
        for (const auto* source : Node::Find("Audio")->AllBelow<AudioComponent>())
            if (source->isPlaying())
                names.push_back(std::filesystem::path(source->originSource()->node()->name()).filename());
        return names;
    }
    // Music plays from a node at the top, unlike effects and voices, which Heard finds below
    // "Audio". The result is null when there is no such node, and MusicName does not allow for
    // that.
    static engine::SoundSource* Music() {
        for (Node* node : Node::Top())
            if (auto* component = node->Get<AudioComponent>()) return component->node()->Get<engine::SoundSource>();
        return nullptr;
    }
    static std::string MusicName() { return Music()->playing() ? Music()->clip()->name : ""; }
    static AudioMgr& audio() { return *AudioMgr::instance; }
};

TEST_F(Audio, TenEffectsAtOnceAndTwoOfAKind) {
    for (const char* id : {"Sfx_Coin", "Sfx_Coin", "Sfx_Coin"}) audio().PlayAudio(id);
    EXPECT_THAT(Heard(), testing::ElementsAre("Coin", "Coin"));
    // Two coins and two each of four more kinds make 2 + 4 * 2 = 10, so the drum is turned away by
    // the total and not by the limit for its kind.
    for (const char* id : {"Sfx_Hit", "Sfx_Bow", "Sfx_Magic", "Sfx_Blast"})
        for (int i = 0; i < 2; ++i) audio().PlayAudio(id);
    audio().PlayAudio("Sfx_Drum");
    audio().PlayAudioInstance("Sfx_Drum");
    audio().PlayAudio("no such sound");
    EXPECT_EQ(Heard().size(), 10u);
    EXPECT_THAT(Heard(), testing::Not(testing::Contains("Drum")));

    Wait(2);
    EXPECT_THAT(Heard(), testing::IsEmpty());
    for (int i = 0; i < 2; ++i) audio().PlayAudio("Sfx_Drum");  // its holder went back
    // The two ways to play do not share the limit of two of a kind: 2 + 2 = 4 drums are heard.
    for (int i = 0; i < 2; ++i) audio().PlayAudioInstance("Sfx_Drum");
    EXPECT_EQ(Heard().size(), 4u);
    Wait(2);
    EXPECT_EQ(Node::Find("AudioPool")->children().size(), 12u);

    SetSwitches(true, false);
    audio().OnAudioSettingChanged();
    audio().PlayAudio("Sfx_Coin");
    audio().PlayAudioInstance("Sfx_Coin");
    audio().PlayDubAudio("Dub_King");
    EXPECT_THAT(Heard(), testing::IsEmpty());
}

TEST_F(Audio, VoicesFollowTheLanguageAndTheTutorialComesFirst) {
    // With English set it is the ZH_TW voice that is heard and not the one under EN; Simplified
    // Chinese takes ZH_CN. Row "b" has no voice at all, so a guide started with it does not count
    // as playing.
    SDDub::table.Read(R"([{"Id": "a", "ZH_CN": "Voice_King", "ZH_TW": "Voice_Guard", "EN": "Sfx_Coin"}, {"Id": "b"}])");
    audio().PlayDubAudio("a");
    EXPECT_THAT(Heard(), testing::ElementsAre("VoiceGuard"));
    IDSHelper::curLanguage = Language::SimplifiedChinese;
    audio().PlayDubAudio("a");  // cuts the other one off
    EXPECT_THAT(Heard(), testing::ElementsAre("VoiceKing"));
    audio().PlayGuideDub("b");
    EXPECT_FALSE(audio().isPlayingGuide());
    audio().PlayGuideDub("a");
    EXPECT_TRUE(audio().isPlayingGuide());
    // A guide does not cut off a voice that is already speaking, so both are heard. The other way
    // round, below, a voice asked for during a guide is dropped.
    EXPECT_EQ(Heard().size(), 2u);
    audio().StopGuideDub();
    EXPECT_FALSE(audio().isPlayingGuide());

    Wait(3);
    audio().PlayGuideDub("a");
    audio().PlayDubAudio("a");
    EXPECT_EQ(Heard().size(), 1u);
}

TEST_F(Audio, MusicMakesRoomForVoices) {
    audio().PlayMusic("Music_Main");
    const float loud = Music()->volume;
    audio().PlayDubAudio("Dub_Guard");  // shorter than the way down
    const float voice = engine::LoadSound("prefabs/prefab/audio/voiceguard.json")->length;
    ASSERT_LT(voice, 0.8f);
    Wait(voice);
    // The music sinks by 0.5 a second from 0.8 to 0.4, which takes 0.8 seconds. This voice ends
    // sooner, so the music must turn back on the way: after 0.6 seconds, say, it would stand at
    // 0.8 - 0.3 = 0.5.
    EXPECT_NEAR(Music()->volume, loud - voice * 0.5f, 0.03f);
    Wait(1);
    EXPECT_FLOAT_EQ(Music()->volume, 0.8f);

    audio().PlayDubAudio("Dub_King");
    Wait(0.5f);
    // The guide starts half a second after the first voice and outlasts it. The music has to stay
    // down until the later one ends, and not rise when the first is over.
    const float later = static_cast<float>(engine::Time().now);
    audio().PlayGuideDub("Dub_King");
    const float until = later + engine::LoadSound("prefabs/prefab/audio/voiceking.json")->length;
    while (engine::Time().now + 0.03 < until) {
        Frame();
        // By now a full second has passed since the first voice began, more than the 0.8 seconds
        // of the way down. The 0.03 in the loop keeps the frame in which the guide ends out of the
        // check.
        if (engine::Time().now > later + 0.5f) {
            ASSERT_FLOAT_EQ(Music()->volume, 0.4f);
        }
    }
    Wait(1);
    EXPECT_FLOAT_EQ(Music()->volume, 0.8f);
}

TEST_F(Audio, OnePieceOfMusicAtATime) {
    audio().PlayMusic("Music_Main");
    EXPECT_EQ(MusicName(), "MusicMain");
    EXPECT_TRUE(Music()->loop);
    audio().PlayMusic("Music_Battle");
    // Stopping a piece that is no longer playing leaves the present one alone, so a late stop from
    // an earlier screen does no harm.
    audio().StopMusic("Music_Main");
    EXPECT_EQ(MusicName(), "MusicBattle");
    audio().PauseMusic("Music_Battle");
    EXPECT_EQ(MusicName(), "");
    audio().UnPauseMusic("Music_Main");  // goes on with what there is
    EXPECT_EQ(MusicName(), "MusicBattle");
    audio().StopMusic("Music_Battle");
    EXPECT_EQ(MusicName(), "");

    // Switched off, nothing starts; switched on, the screen's own music begins.
    SetSwitches(false, true);
    audio().OnMusicSettingChanged("Music_Main");
    Node::Destroy(Node::Find("Prefab/Audio/MusicBattle"));  // with its scene
    audio().PlayMusic("Music_Main");
    EXPECT_EQ(MusicName(), "");
    SetSwitches(true, true);
    audio().OnMusicSettingChanged("Music_Main");
    EXPECT_EQ(MusicName(), "MusicMain");
}

TEST_F(Audio, ButtonsAreSilentWhileSoundsAreOff) {
    Node* node = Make("button", root);
    auto* button = node->Add<engine::Button>();
    node->Add<UISoundHelper>();
    for (const bool on : {false, true}) {
        SetSwitches(true, on);
        // The helper passes the switch on to the button in the course of a frame, so one has to
        // run before the button is asked.
        Frame();
        EXPECT_EQ(button->clickSound, on);
    }
}

}  // namespace
}  // namespace ZQ
