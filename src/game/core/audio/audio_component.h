#pragma once
#include <string>

#include "engine/sound.h"

namespace ZQ {

// Beside the sound source that it plays on. What it plays comes from a holder, an object with a sound and its volume,
// which it gives back at the end.
class AudioComponent : public engine::Component {
public:
    void SetVolume(float volume);
    bool isPlaying() const { return _isPlaying; }  // an effect or a voice; music does not count
    const engine::SoundSource* originSource() const { return _originSource; }

    // isSpwan: the holder came from the pool, else it is a copy of our own.
    void PlayAudio(engine::SoundSource* clip, float vol, bool isSpwan);
    void Stop();

    void PlayMusic(const std::string& musicID, engine::SoundSource* clip, float vol);
    void StopMusic(const std::string& musicID);
    void PauseMusic();
    void UnPauseMusic();

    // Makes room for a voice until that moment of game time; then the volume rises again.
    void DecreaseVolume(double revertTime);
    void SetRevertTime(double revertTime) { _revertTime = revertTime; }

protected:
    void Created() override;
    void Frame() override;

private:
    void Fade();
    void ReleaseHolder();

    engine::Ref<engine::SoundSource> _audioSource, _originSource;
    bool _isPlaying = false, _isSpwan = false;
    double _beginTime = 0;
    float _clipLen = 0;
    float _originVol = 1;
    bool _isDecrease = false;
    double _revertTime = 0;
    std::string _musicID;

    BOOST_DESCRIBE_CLASS(AudioComponent, (), (), (), ())
};

}  // namespace ZQ
