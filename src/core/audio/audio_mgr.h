/*
 * Declares the manager through which the game plays sounds, dubs, guide dubs and music by id.
 * Callers reach it through the static instance, which owns it.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/node.h"

namespace ZQ {

// Declared by name only, so code that needs the full type belongs in the source file.
class AudioComponent;

class AudioMgr {
public:
    static std::unique_ptr<AudioMgr> instance;
    AudioMgr();
    ~AudioMgr();

    // Without a position the sound is placed at the origin.
    void PlayAudio(const std::string& audioID, engine::Vec3 position = engine::Vec3(0));
    void PlayAudioInstance(const std::string& audioID, engine::Vec3 position = engine::Vec3(0));
    void PlayDubAudio(const std::string& dubID);
    void PlayGuideDub(const std::string& dubID);
    void StopGuideDub();
    bool isPlayingGuide() const;
    void PlayMusic(const std::string& musicID);
    void StopMusic(const std::string& musicID);
    void PauseMusic(const std::string& musicID);
    void UnPauseMusic(const std::string& musicID);
    void OnMusicSettingChanged(const std::string& musicID);
    void OnAudioSettingChanged();
    void LoadConfig();

private:
    bool _enableAudio = true, _enableMusic = true;
    float _audioVol = 1;
    static constexpr int _cacheCnt = 10;
    std::vector<engine::Ref<AudioComponent>> _audioComponents;
    // Guide, dub and music have a reference each, apart from the list above.
    engine::Ref<AudioComponent> _guideAudioComponent, _dubaudioComponent, _musicComponent;
};

}  // namespace ZQ
