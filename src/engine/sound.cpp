/*
 * Plays clips through Mixer voices but reckons by the real clock: playing() and time() come from
 * the moment of the start and the clip's length, not from the voice. Frame passes volume changes
 * on to the voices, and Stop, which Disabled calls too, ends the main voice and those of PlayOnce.
 */
#include "engine/sound.h"

#include <cmath>

#include "engine/assets.h"
#include "engine/clock.h"
#include "engine/mixer.h"

namespace engine {

void PlaySound(const std::shared_ptr<const SoundClip>& clip, float volume) { Mixer::Play(clip, volume, false); }

void SoundSource::Loaded() {
    if (!_sound.empty()) _clip = LoadSound(_sound);
}

void SoundSource::Enabled() {
    if (playOnEnable) Play();
}
void SoundSource::Disabled() { Stop(); }

void SoundSource::Play() {
    Mixer::Stop(_voice);
    _voice = 0;
    _playing = _clip && running();
    _paused = false;
    if (!_playing) return;
    _started = Time().realNow;
    _voice = Mixer::Play(_clip, volume, loop);
}

void SoundSource::PlayOnce(std::shared_ptr<const SoundClip> other, float otherVolume) {
    if (!running()) return;
    if (const int voice = Mixer::Play(std::move(other), volume * otherVolume, false))
        _once.emplace_back(voice, otherVolume);
}

void SoundSource::Pause() {
    if (!playing() || _paused) return;
    _paused = true;
    _pausedAt = Time().realNow;
    Mixer::Pause(_voice);
}

void SoundSource::GoOn() {
    if (!_paused) return;
    _paused = false;
    // Moves the start by the length of the pause: started at 10, paused at 12, going on at 15
    // gives 13, so time() still says 2.
    _started += Time().realNow - _pausedAt;
    Mixer::GoOn(_voice);
}

void SoundSource::Stop() {
    Mixer::Stop(_voice);
    for (const auto& [voice, own] : _once) Mixer::Stop(voice);
    _once.clear();
    _voice = 0;
    _playing = _paused = false;
}

bool SoundSource::playing() const { return _playing && !_paused && _clip && (loop || time() < _clip->length); }

float SoundSource::time() const {
    if (!_playing || !_clip) return 0;
    const double passed = (_paused ? _pausedAt : Time().realNow) - _started;
    return static_cast<float>(loop && _clip->length > 0 ? std::fmod(passed, _clip->length) : passed);
}

void SoundSource::Frame() {
    Mixer::Volume(_voice, volume);
    // A voice for which the mixer answers false is dropped from the list.
    std::erase_if(_once, [&](const auto& voice) { return !Mixer::Volume(voice.first, volume * voice.second); });
}

}  // namespace engine
