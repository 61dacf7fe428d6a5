/*
 * Makes the three audio components known to the engine in one call.
 */
#include "game/core/audio/animation_audio_helper.h"
#include "game/core/audio/audio_component.h"
#include "game/core/audio/ui_sound_helper.h"

namespace ZQ {

void RegisterAudio() { engine::RegisterComponents<AudioComponent, AnimationAudioHelper, UISoundHelper>(); }

}  // namespace ZQ
