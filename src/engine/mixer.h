#pragma once
// The sound device. A voice is one playing of a clip; 0 is none, and every call about it does nothing.

#include <memory>

namespace engine {

struct SoundClip;

namespace Mixer {
int Play(std::shared_ptr<const SoundClip> clip, float volume, bool loop);
bool Volume(int voice, float volume);  // each frame; false when it has ended
void Pause(int voice);
void GoOn(int voice);
void Stop(int voice);
}  // namespace Mixer

}  // namespace engine
