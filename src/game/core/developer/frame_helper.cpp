/*
 * Adds up the time of five frames, turns it into a rate and shows that rounded until the next five
 * are done.
 */
#include "game/core/developer/frame_helper.h"

#include "base/text.h"
#include "engine/clock.h"
#include "engine/developer.h"

namespace ZQ {

constexpr int measuredFrames = 5;

void FrameHelper::Created() {
    engine::Developer::Panel(
        this, [this] { engine::Developer::Text(Str(static_cast<int>(_frameRate + 0.5f), " frames a second")); });
}

void FrameHelper::Frame() {
    _seconds += engine::Time().frame;
    if (++_frames < measuredFrames) return;
    // Five frames in 0.1 seconds give 50; a total of 0 gives 0 instead of a division by zero.
    _frameRate = _seconds > 0 ? measuredFrames / _seconds : 0;
    _frames = 0;
    _seconds = 0;
}

}  // namespace ZQ
