/*
 * Applies one key frame of the server: starts or corrects the clock, releases the frames before
 * the new key frame, then passes the commands on.
 */
#include "battle/frame/on_key_frame_msg_handler.h"

#include "base/clock.h"
#include "battle/frame/battle_host.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/time_mgr.h"

namespace ZQ {

void OnKeyFrameMsgHandler::ExecuteMsg() {
    if (!FightCommonMgr::instance || !FightCommonMgr::instance->inited()) return;
    BattleHost& host = FightCommonMgr::instance->host();
    host.OnKeyFrame();
    const int nextKeyFrame = _onKeyFrameModel.nextKeyFrame;
    if (TimeMgr::instance->setKeyFrame()) {
        TimeMgr::instance->ResetLockStepBeginTime(GetLockStepTime(nextKeyFrame));
    } else if (!host.isReconneting()) {
        host.EnterInBattle();
        TimeMgr::instance->BeginLockStep(GetLockStepTime(nextKeyFrame));
    }
    LockStepHelper::SetNextKeyFrame(nextKeyFrame);
    for (const Command& command : _onKeyFrameModel.commands) BattleMsgMgr::RecvCommand(command);
}

// With a start delay of 20 and a key frame interval of 5, key frame 45 means that frame 20 is due
// now, so frame 0 began 20 * 50 = 1000 ms ago.
long long OnKeyFrameMsgHandler::GetLockStepTime(int nextKeyFrame) {
    const int frame = WrapSub(WrapSub(nextKeyFrame, clientStartDelayFrame()), LockStepEngine::keyFrameInterval());
    return SteadyNow() - WrapMul(LockStepHelper::frameInterval(), frame);
}

}  // namespace ZQ
