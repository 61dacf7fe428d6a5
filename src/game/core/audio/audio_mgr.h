#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/node.h"

namespace engine {
class SoundSource;
}

namespace ZQ {

class AudioComponent;

// All that is heard, by the ids of the sound tables: effects, one piece of music, and voices, for which the music makes
// room. Whatever has no row, no holder in the pool or no free source stays silent.
class AudioMgr {
public:
    static std::unique_ptr<AudioMgr> instance;
    AudioMgr();

    // Sounds are as loud everywhere.
    void PlayAudio(const std::string& audioID, engine::Vec3 position = engine::Vec3(0));
    void PlayAudioInstance(const std::string& audioID, engine::Vec3 position = engine::Vec3(0));  // past the pool's cap
    void PlayDubAudio(const std::string& dubID);  // of a unit; silent while the tutorial speaks
    void PlayGuideDub(const std::string& dubID);
    void StopGuideDub();
    bool isPlayingGuide() const;
    void PlayMusic(const std::string& musicID);
    void StopMusic(const std::string& musicID);  // unless it is another one that plays
    void PauseMusic(const std::string& musicID);
    void UnPauseMusic(const std::string& musicID);  // starts it where there is none to go on with
    void OnMusicSettingChanged(const std::string& musicID);
    void OnAudioSettingChanged();
    void LoadConfig();

private:
    bool PlayOnFreeSource(engine::SoundSource* sound, engine::Vec3 position, bool isSpwan);
    void PlayVoice(const std::string& dubID, AudioComponent* speaker);

    bool _enableAudio = true, _enableMusic = true;
    float _audioVol = 1;
    static constexpr int _cacheCnt = 10;
    std::vector<engine::Ref<AudioComponent>> _audioComponents;
    engine::Ref<AudioComponent> _guideAudioComponent, _dubaudioComponent, _musicComponent;
};

}  // namespace ZQ
