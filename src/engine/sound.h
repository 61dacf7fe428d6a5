#pragma once
// Sounds are data: a length and tones. Lengths count headless and without a sound device.

#include <memory>
#include <string>
#include <vector>

#include "engine/component.h"

namespace engine {

struct Tone {
    float at = 0, length = 0.1f;  // seconds
    float pitch = 440, endPitch = 0;
    float volume = 1;
    std::string wave = "sine";  // sine, square, triangle, noise, bell
};
BOOST_DESCRIBE_STRUCT(Tone, (), (at, length, pitch, endPitch, volume, wave))

struct SoundClip {
    std::string name;
    float length = 0;
    std::vector<Tone> tones;
};
BOOST_DESCRIBE_STRUCT(SoundClip, (), (name, length, tones))

class SoundSource : public Component {
public:
    const std::shared_ptr<const SoundClip>& clip() const { return _clip; }
    void clip(std::shared_ptr<const SoundClip> value) { _clip = std::move(value); }
    float volume = 1;
    bool loop = false;
    bool playOnEnable = false;
    void Play();
    void Pause();
    void GoOn();
    void Stop();
    void PlayOnce(std::shared_ptr<const SoundClip> other, float otherVolume = 1);  // beside what is playing
    bool playing() const;
    float time() const;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Frame() override;

    std::shared_ptr<const SoundClip> _clip;
    std::string _sound;  // bundle name, for layouts
    double _started = 0, _pausedAt = 0;
    bool _playing = false, _paused = false;

    BOOST_DESCRIBE_CLASS(SoundSource, (), (volume, loop, playOnEnable), (_sound), ())
};

}  // namespace engine
