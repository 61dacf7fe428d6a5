/*
 * Plays sound clips on the channels of SDL_mixer and names each playing by a voice number. Short
 * clips start inside Play; longer ones get their samples on another thread, and Volume, called
 * each frame, starts them once that is done. One SoundDevice holds the channels and the futures of
 * work put aside. A channel keeps its clip and voice after the sound has run out, until it is
 * stopped, reused or the device closes. While closed there are no channels, so Play gives 0.
 */
#include "engine/mixer.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <filesystem>
#include <future>
#include <utility>
#include <vector>

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/assets.h"
#include "engine/sound.h"

namespace engine {
namespace {

struct Channel {
    int voice = 0;
    std::shared_ptr<const SoundClip> clip;  // the device reads its samples
    Mix_Chunk* chunk = nullptr;
    std::future<void> making;
    bool loop = false, paused = false;
    float volume = 1;
};

constexpr float shortOnes = 5;  // seconds

// Asks without waiting; the future must be valid, as wait_for on an empty one is undefined.
bool IsDone(const std::future<void>& making) {
    return making.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

// Lets go of the clips, too: to free the last hold on music takes longer than a frame may wait.
std::future<void> Make(std::vector<std::shared_ptr<const SoundClip>> clips) {
    return std::async(std::launch::async, [clips = std::move(clips)]() mutable {
        for (auto& clip : clips) std::exchange(clip, nullptr)->samples();
    });
}

// A volume of 0.5 gives 64 of SDL_mixer's 128; 1.5 is cut to 128.
int Loudness(float volume) { return static_cast<int>(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME); }

class SoundDevice {
public:
    bool open() const { return !_channels.empty(); }

    void Open() {
        if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
            Mix_OpenAudioDevice(soundRate, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0) {
            _channels.resize(32);
            Mix_AllocateChannels(static_cast<int>(_channels.size()));
            return;
        }
        ZQ::EngineLog("no sound: ", std::string_view(SDL_GetError()));
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    void Close() {
        // Free may put unfinished work aside, so it comes before _unheard is cleared, which waits
        // for that work to end.
        for (Channel& channel : _channels) Free(channel);
        _channels.clear();
        _unheard.clear();
        Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    Channel* Find(int voice) {
        const auto found = std::ranges::find(_channels, voice, &Channel::voice);
        // Free channels carry voice 0, so 0 would otherwise match one of them.
        return voice == 0 || found == _channels.end() ? nullptr : &*found;
    }

    // A channel whose sound ran out still holds its chunk and clip; they are let go here, just
    // before it is used again.
    Channel* FindFree() {
        const auto found = std::ranges::find_if(_channels, [this](Channel& channel) { return !Plays(channel); });
        if (found == _channels.end()) return nullptr;
        Free(*found);
        return &*found;
    }

    int Number(const Channel& channel) const { return static_cast<int>(&channel - _channels.data()); }
    // A channel whose samples are still being made counts as playing, or FindFree would hand it
    // out.
    bool Plays(const Channel& channel) const { return channel.making.valid() || Mix_Playing(Number(channel)); }

    void Begin(Channel& channel) {
        const std::vector<std::int16_t>& samples = channel.clip->samples();
        auto* bytes = reinterpret_cast<Uint8*>(const_cast<std::int16_t*>(samples.data()));
        // The chunk borrows the samples instead of copying them, so channel.clip must outlive it.
        channel.chunk = Mix_QuickLoad_RAW(bytes, static_cast<Uint32>(samples.size() * sizeof samples[0]));
        Mix_Volume(Number(channel), Loudness(channel.volume));
        Mix_PlayChannel(Number(channel), channel.chunk, channel.loop ? -1 : 0);
        // A pause asked for while the samples were being made had nothing to act on, so it is made
        // up for here.
        if (channel.paused) Mix_Pause(Number(channel));
    }

    void Free(Channel& channel) {
        // Halt first, then free the chunk, and drop the clip last: the device reads the samples
        // until the halt.
        Mix_HaltChannel(Number(channel));
        if (channel.chunk) Mix_FreeChunk(channel.chunk);
        if (channel.making.valid()) PutAside(std::move(channel.making));
        channel = {};
    }

    // A future that goes waits for its end.
    void PutAside(std::future<void> making) {
        std::erase_if(_unheard, IsDone);
        _unheard.push_back(std::move(making));
    }

private:
    std::vector<Channel> _channels;  // none while closed
    std::vector<std::future<void>> _unheard;
};

SoundDevice& TheSoundDevice() {
    static SoundDevice device;
    return device;
}

}  // namespace

void OpenSoundDevice() {
    if (!TheSoundDevice().open()) TheSoundDevice().Open();
}
void CloseSoundDevice() {
    if (TheSoundDevice().open()) TheSoundDevice().Close();
}

void MakeSoundsAhead(const std::string& folder) {
    if (!TheSoundDevice().open()) return;
    std::vector<std::shared_ptr<const SoundClip>> clips;
    for (const std::filesystem::path file : ZQ::BundleFilesIn(folder))
        if (file.extension() == ".json")
            clips.push_back(LoadSound(folder + "/" + ZQ::ToLower(file.filename().string())));
    // Clips that did not load go too: Make calls samples on each without a check.
    std::erase_if(clips, [](const auto& clip) { return !clip || clip->length > shortOnes; });
    TheSoundDevice().PutAside(Make(std::move(clips)));
}

int Mixer::Play(std::shared_ptr<const SoundClip> clip, float volume, bool loop) {
    static int lastVoice = 0;
    Channel* channel = clip ? TheSoundDevice().FindFree() : nullptr;
    if (!channel) return 0;
    // Numbers count up, so an old voice finds nothing after its channel is reused.
    channel->voice = ++lastVoice;
    channel->clip = std::move(clip);
    channel->volume = volume;
    channel->loop = loop;
    // Music takes longer to make than a frame may last: it begins a little later.
    if (channel->clip->length > shortOnes)
        channel->making = Make({channel->clip});
    else
        TheSoundDevice().Begin(*channel);
    return channel->voice;
}

bool Mixer::Volume(int voice, float volume) {
    Channel* channel = TheSoundDevice().Find(voice);
    if (!channel) return false;
    if (volume != channel->volume) Mix_Volume(TheSoundDevice().Number(*channel), Loudness(volume));
    channel->volume = volume;
    if (channel->making.valid() && IsDone(channel->making)) {
        // This empties the future, so from here on Plays asks the mixer, and Begin runs once.
        channel->making.get();
        TheSoundDevice().Begin(*channel);
    }
    return TheSoundDevice().Plays(*channel);
}

void Mixer::Pause(int voice) {
    Channel* channel = TheSoundDevice().Find(voice);
    if (!channel) return;
    channel->paused = true;
    Mix_Pause(TheSoundDevice().Number(*channel));
}
void Mixer::GoOn(int voice) {
    Channel* channel = TheSoundDevice().Find(voice);
    if (!channel) return;
    channel->paused = false;
    Mix_Resume(TheSoundDevice().Number(*channel));
}
void Mixer::Stop(int voice) {
    if (Channel* channel = TheSoundDevice().Find(voice)) TheSoundDevice().Free(*channel);
}

}  // namespace engine
