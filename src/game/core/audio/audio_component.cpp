/*
 * Plays effects, voices or music on the sound source beside it and looks after the holder of the
 * current sound. An effect or a voice gives its holder back on Stop, or in Frame once its length
 * has passed; music keeps its holder until the next PlayMusic. Frame also lowers and restores the
 * volume around a voice.
 */
#include "game/core/audio/audio_component.h"

#include <algorithm>

#include "data/constant.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/pool/pool_mgr.h"

namespace ZQ {

constexpr float loweredVolume = 0.4f, volumeASecond = 0.5f;

void AudioComponent::Created() { _audioSource = node()->Get<engine::SoundSource>(); }

void AudioComponent::SetVolume(float volume) {
    _originVol = volume;
    if (_audioSource) _audioSource->volume = volume;
}

void AudioComponent::PlayAudio(engine::SoundSource* clip, float vol, bool isSpwan) {
    if (!clip || !clip->clip() || !_audioSource) return;
    // Stop comes first, because it gives back the former holder by the old _isSpwan, which is
    // overwritten below.
    Stop();
    _originSource = clip;
    _isSpwan = isSpwan;
    _isPlaying = true;
    _beginTime = engine::Time().now;
    _clipLen = clip->clip()->length;
    _audioSource->PlayOnce(clip->clip(), clip->volume * vol);
}

void AudioComponent::Stop() {
    if (_audioSource) _audioSource->Stop();
    if (_isPlaying) ReleaseHolder();
}

void AudioComponent::ReleaseHolder() {
    _isPlaying = false;
    // Cleared before the holder goes, so that nothing here points at a pooled object that may soon
    // serve another sound.
    const auto holder = std::exchange(_originSource, nullptr);
    if (!holder) return;
    if (_isSpwan && PoolMgr::instance)
        PoolMgr::instance->Despawn(holder->node(), Constant::AUDIO_POOL, true);
    else
        ZQLoader::DestroyGameObject(holder->node());
}

void AudioComponent::PlayMusic(const std::string& musicID, engine::SoundSource* clip, float vol) {
    if (!clip || !_audioSource) return;
    _audioSource->Stop();
    // Music leaves _isPlaying false, so Stop would not give its holder back; hence the direct
    // call.
    ReleaseHolder();
    _musicID = musicID;
    _originSource = clip;
    _isSpwan = true;
    _audioSource->loop = true;
    _audioSource->clip(clip->clip());
    _audioSource->volume = clip->volume * vol;
    _audioSource->Play();
}

void AudioComponent::StopMusic(const std::string& musicID) {
    if (_audioSource && _musicID == musicID) _audioSource->Stop();
}
void AudioComponent::PauseMusic() {
    if (_audioSource) _audioSource->Pause();
}
void AudioComponent::UnPauseMusic() {
    if (_audioSource) _audioSource->GoOn();
}

void AudioComponent::DecreaseVolume(double revertTime) {
    _isDecrease = true;
    _revertTime = revertTime;
}

// At 0.5 a second, a fall from 0.8 to 0.4 takes 0.8 seconds. After _revertTime the volume climbs
// at the same rate up to _originVol, and reaching it ends the fade.
void AudioComponent::Fade() {
    float& volume = _audioSource->volume;
    const float step = volumeASecond * engine::Time().frame;
    if (engine::Time().now <= _revertTime) {
        if (volume > loweredVolume) volume = std::max(volume - step, loweredVolume);
    } else {
        volume = std::min(volume + step, _originVol);
        _isDecrease = volume < _originVol;
    }
}

void AudioComponent::Frame() {
    if (_isDecrease && _audioSource) Fade();
    if (_isPlaying && engine::Time().now - _beginTime > _clipLen) ReleaseHolder();
}

}  // namespace ZQ
