#pragma once
// Sounds are data: tones and tunes, written down in docs/sounds.md. Lengths count headless and without a sound device.

#include <cstdint>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/component.h"

namespace engine {

constexpr int soundRate = 44100;

struct Tone {
    float at = 0, length = 0.1f;      // seconds
    float pitch = 440, endPitch = 0;  // it glides there; 0: it stays
    float volume = 1;
    std::string wave = "soft";  // an instrument's name
};
BOOST_DESCRIBE_STRUCT(Tone, (), (at, length, pitch, endPitch, volume, wave))

// Notes in steps of one length: "C4 E4 G4+C5 - . |" has a chord, "-" holds on, "." is silence, "|" is only for the eye.
struct Tune {
    std::string wave = "soft";
    std::vector<std::string> notes;  // one line after the other
    float at = 0, step = 0.25f, volume = 1;
    int times = 1;
};
BOOST_DESCRIBE_STRUCT(Tune, (), (wave, notes, at, step, volume, times))

struct SoundClip {
    std::string name;
    float length = 0;
    float echo = 0;     // 0 dry to 1 a large hall
    bool loop = false;  // what still sounds at the end is heard over the start
    std::vector<Tone> tones;
    std::vector<Tune> tunes;

    const std::vector<std::int16_t>& samples() const;  // left and right in turn; made when first asked for

private:
    struct Made {
        std::once_flag once;
        std::vector<std::int16_t> samples;
    };
    std::shared_ptr<Made> _made = std::make_shared<Made>();

    BOOST_DESCRIBE_CLASS(SoundClip, (), (name, length, echo, loop, tones, tunes), (), ())
};

class SoundSource : public Component {
public:
    const std::shared_ptr<const SoundClip>& clip() const { return _clip; }
    void clip(std::shared_ptr<const SoundClip> value) { _clip = std::move(value); }
    float volume = 1;
    bool loop = false;
    bool playOnEnable = false;
    void Play();  // from the start
    void Pause();
    void GoOn();
    void Stop();                                                                   // also what PlayOnce began
    void PlayOnce(std::shared_ptr<const SoundClip> other, float otherVolume = 1);  // beside what is playing
    bool playing() const;
    float time() const;  // seconds into the clip, on real time

protected:
    void Loaded() override;
    void Enabled() override;
    void Disabled() override;
    void Frame() override;

private:
    std::shared_ptr<const SoundClip> _clip;
    std::string _sound;  // the clip's bundle, for layouts
    double _started = 0, _pausedAt = 0;
    bool _playing = false, _paused = false;
    int _voice = 0;
    std::vector<std::pair<int, float>> _once;  // voices and their own volumes

    BOOST_DESCRIBE_CLASS(SoundSource, (), (volume, loop, playOnEnable), (), (_sound))
};

// Once and without a source: the click of a button.
void PlaySound(const std::shared_ptr<const SoundClip>& clip, float volume = 1);

// The window opens the sound device and closes it; without one nothing is heard.
void OpenSoundDevice();
void CloseSoundDevice();
void MakeSoundsAhead(const std::string& folder);  // the short ones there: the first to be heard would halt the picture

}  // namespace engine
