// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/on_key_frame_msg_handler.h"

namespace ZQ {

void OnKeyFrameMsgHandler::ExecuteMsg() {}

long long OnKeyFrameMsgHandler::GetLockStepTime(int nextKeyFrame) { return {}; }

}  // namespace ZQ
