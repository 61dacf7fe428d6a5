#pragma once
#include <vector>

#include "data/command.h"

namespace ZQ {

// What the fight server sends again and again: the first frame that may not run yet, and the commands that are
// released.
struct KeyFrame {
    int nextKeyFrame = 0;
    std::vector<Command> commands;
};

class OnKeyFrameMsgHandler {
public:
    explicit OnKeyFrameMsgHandler(KeyFrame keyFrame) : _onKeyFrameModel(std::move(keyFrame)) {}
    void ExecuteMsg();

    // When frame 0 began, for the clock to stand right at this key frame.
    static long long GetLockStepTime(int nextKeyFrame);

    static int clientStartDelayFrame() { return _clientStartDelayFrame; }
    static void SetClientStartDelayFrame(int frame) { _clientStartDelayFrame = frame; }
    static constexpr int networkDelayFrame() { return 2; }

private:
    KeyFrame _onKeyFrameModel;
    static inline int _clientStartDelayFrame = 20;  // outlives the battle: a local one uses the last value
};

}  // namespace ZQ
