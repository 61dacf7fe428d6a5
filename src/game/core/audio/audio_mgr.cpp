/*
 * Plays sounds by their table id on a fixed set of sources: some for effects, and one each for the
 * guide, other voices and music. An id leads to a table row, the row to a holder from the pool or
 * a fresh copy, and the holder to an AudioComponent, which looks after it from then on. Two flags
 * copied from the settings decide whether new sounds start, so the methods for changed settings
 * must be called to refresh them.
 */
#include "game/core/audio/audio_mgr.h"

#include <algorithm>

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "engine/clock.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/audio/audio_component.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/settings/setting_controller.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::SoundSource;

constexpr float sourceVolume = 0.8f;

AudioComponent* MakeSource(Node* parent) {
    Node* node = ZQLoader::Instantiate(Str(Constant::AUDIO_PATH, "AudioSource"));
    if (!node) return nullptr;
    node->parent(parent);
    return node->Get<AudioComponent>();
}

const SDAudioResource* FindRow(const std::string& audioID) {
    const SDAudioResource* row = SDAudioResource::GetElement(audioID);
    if (!row) ZQLogger::Log(LogModule::Debug, "can not find audio ", audioID);
    return row;
}

std::string HolderPath(const SDAudioResource& row) { return Constant::AUDIO_PATH + row.EffectPath; }

// A holder counts only if its sound source has a clip, so callers can read the clip's length
// without a check.
SoundSource* SoundOf(const Node* holder) {
    SoundSource* sound = holder ? holder->Get<SoundSource>() : nullptr;
    return sound && sound->clip() ? sound : nullptr;
}

void GiveBack(Node* holder) { PoolMgr::instance->Despawn(holder, Constant::AUDIO_POOL, true); }

SoundSource* TakeFromPool(const SDAudioResource& row) {
    if (!PoolMgr::instance) return nullptr;
    Node* holder = PoolMgr::instance->Spawn(HolderPath(row), Constant::AUDIO_POOL);
    SoundSource* sound = SoundOf(holder);
    if (!sound) GiveBack(holder);
    return sound;
}

}  // namespace

std::unique_ptr<AudioMgr> AudioMgr::instance;

AudioMgr::AudioMgr() {
    Node* root = Node::Create("Audio");
    root->KeepAcrossScenes();
    for (int i = 0; i < _cacheCnt; ++i)
        if (AudioComponent* source = MakeSource(root)) {
            source->SetVolume(sourceVolume);
            _audioComponents.emplace_back(source);
        }
    _guideAudioComponent = MakeSource(root);
    _dubaudioComponent = MakeSource(root);
    // The music source has no parent, so it must be kept across scenes by itself; the others live
    // under the root, which is kept.
    _musicComponent = MakeSource(nullptr);
    if (_musicComponent) {
        _musicComponent->node()->KeepAcrossScenes();
        _musicComponent->SetVolume(sourceVolume);
    }
    LoadConfig();
}

void AudioMgr::LoadConfig() {
    if (!SettingController::instance) return;
    const SettingModel& settings = SettingController::instance->settingModel();
    _enableAudio = settings.audioOn();
    _enableMusic = settings.musicOn();
}

void AudioMgr::PlayAudio(const std::string& audioID, engine::Vec3 position) {
    if (!_enableAudio) return;
    const SDAudioResource* row = SDAudioResource::GetElement(audioID);
    SoundSource* sound = row ? TakeFromPool(*row) : nullptr;
    // True means that the source has taken over the holder; on false it goes back to the pool at
    // once.
    if (sound && !PlayOnFreeSource(sound, position, true)) GiveBack(sound->node());
}

// Makes a fresh copy instead of using the pool; the false passed on below has the source destroy
// that copy at the end.
void AudioMgr::PlayAudioInstance(const std::string& audioID, engine::Vec3 position) {
    if (!_enableAudio) return;
    const SDAudioResource* row = FindRow(audioID);
    Node* holder = row ? ZQLoader::Instantiate(HolderPath(*row)) : nullptr;
    SoundSource* sound = SoundOf(holder);
    if (!sound || !PlayOnFreeSource(sound, position, false)) ZQLoader::DestroyGameObject(holder);
}

// The first idle source moves to the position and plays. When all are busy the new sound is
// dropped, and none is cut short.
bool AudioMgr::PlayOnFreeSource(SoundSource* sound, engine::Vec3 position, bool isSpwan) {
    for (AudioComponent* source : _audioComponents) {
        if (!source || source->isPlaying()) continue;
        source->node()->position(position);
        source->PlayAudio(sound, _audioVol, isSpwan);
        return true;
    }
    return false;
}

// The guide has priority: while it speaks, other voices are not started.
void AudioMgr::PlayDubAudio(const std::string& dubID) {
    if (!isPlayingGuide()) PlayVoice(dubID, _dubaudioComponent);
}
void AudioMgr::PlayGuideDub(const std::string& dubID) { PlayVoice(dubID, _guideAudioComponent); }

void AudioMgr::PlayVoice(const std::string& dubID, AudioComponent* speaker) {
    const SDDub* dub = _enableAudio && speaker ? SDDub::GetElement(dubID) : nullptr;
    if (!dub) return;
    // Every language but Simplified Chinese gets the ZH_TW sound.
    const bool simplified = IDSHelper::curLanguage == Language::SimplifiedChinese;
    const SDAudioResource* row = SDAudioResource::GetElement(simplified ? dub->ZH_CN : dub->ZH_TW);
    SoundSource* sound = row ? TakeFromPool(*row) : nullptr;
    if (!sound) return;
    // A voice of 3 seconds that starts at 10 seconds of game time keeps the music low until 13; a
    // later voice sets its own end.
    if (_musicComponent) _musicComponent->DecreaseVolume(engine::Time().now + sound->clip()->length);
    speaker->PlayAudio(sound, _audioVol, true);
}

void AudioMgr::StopGuideDub() {
    if (_guideAudioComponent) _guideAudioComponent->Stop();
}
bool AudioMgr::isPlayingGuide() const { return _guideAudioComponent && _guideAudioComponent->isPlaying(); }

void AudioMgr::PlayMusic(const std::string& musicID) {
    ZQLogger::Log(LogModule::Debug, "play music ", musicID);
    if (!_enableMusic || !_musicComponent) return;
    const SDAudioResource* row = FindRow(musicID);
    if (SoundSource* sound = row ? TakeFromPool(*row) : nullptr) _musicComponent->PlayMusic(musicID, sound, _audioVol);
}

void AudioMgr::StopMusic(const std::string& musicID) {
    if (_musicComponent && FindRow(musicID)) _musicComponent->StopMusic(musicID);
}

void AudioMgr::PauseMusic(const std::string& musicID) {
    if (_musicComponent && FindRow(musicID)) _musicComponent->PauseMusic();
}

void AudioMgr::UnPauseMusic(const std::string& musicID) {
    if (!_musicComponent || !FindRow(musicID)) return;
    // A holder means that a track was started earlier and can go on. There is none if music was
    // off from the start, so the track is started now.
    if (_musicComponent->originSource())
        _musicComponent->UnPauseMusic();
    else
        PlayMusic(musicID);
}

void AudioMgr::OnMusicSettingChanged(const std::string& musicID) {
    if (!SettingController::instance) return;
    // Set before the calls below, as PlayMusic does nothing while the flag is false.
    _enableMusic = SettingController::instance->settingModel().musicOn();
    if (_enableMusic)
        UnPauseMusic(musicID);
    else
        PauseMusic(musicID);
}

void AudioMgr::OnAudioSettingChanged() {
    // Sounds that are already running play to their end; the flag holds back new ones.
    if (SettingController::instance) _enableAudio = SettingController::instance->settingModel().audioOn();
}

}  // namespace ZQ
