#pragma once
#include <string>

#include "game/core/audio/audio_mgr.h"

namespace ZQ {

// Beside an animator: its clips play sounds through it.
class AnimationAudioHelper : public engine::Component {
public:
    void PlayAudio(const std::string& audioID) {
        if (AudioMgr::instance) AudioMgr::instance->PlayAudio(audioID);
    }

    BOOST_DESCRIBE_CLASS(AnimationAudioHelper, (), (PlayAudio), (), ())
};

}  // namespace ZQ
