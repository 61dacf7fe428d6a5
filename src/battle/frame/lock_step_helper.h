#pragma once
#include "battle/frame/lock_step_engine.h"

namespace ZQ {

// What the rest of the battle asks of the lock step.
class LockStepHelper {
public:
    static constexpr int frameEachSecond() { return LockStepEngine::frameEachSecond(); }
    static constexpr int frameInterval() { return LockStepEngine::frameInterval(); }
    static int curFrame() { return LockStepEngine::curFrame(); }
    static bool isBadNetwork() { return LockStepEngine::isBadNetwork(); }
    // More than two seconds behind the server: catching up. Ask only in a multiplayer battle.
    static bool isReConnect() {
        return LockStepEngine::nextKeyFrame() - LockStepEngine::curFrame() > 2 * frameEachSecond();
    }

    // Times of tables are milliseconds; in 32 bits, as peers compute it.
    static constexpr int ConvertTimeToFrame(int ms) { return WrapMul(ms, frameEachSecond()) / 1000; }
    static void RegisterTimeAction(int frame, Callback callback) {
        LockStepEngine::RegisterTimeAction(frame, std::move(callback));
    }
    // Can end a frame earlier than the same time converted to frames.
    static void RegisterTimeAction(FixedNum second, Callback callback) {
        LockStepEngine::RegisterTimeAction(second, std::move(callback));
    }

    static void SetPause(bool isPaused) { LockStepEngine::SetPaused(isPaused); }
    static void SetGameOver() { LockStepEngine::SetGameOver(); }
    static void SetNextKeyFrame(int frame) { LockStepEngine::SetNextKeyFrame(frame); }
    static void Clear() { LockStepEngine::Clear(); }
};

}  // namespace ZQ
