#include "net/scene_server_time_mgr.h"

#include "base/clock.h"
#include "base/wrapping.h"

namespace ZQ {

SceneServerTimeMgr::~SceneServerTimeMgr() {
    if (instance == this) instance = nullptr;
}

void SceneServerTimeMgr::SetServerTime(long long milliseconds) {
    _beganServerTime = milliseconds;
    _beganClientTime = DeviceNow();
}

long long SceneServerTimeMgr::serverTime() const { return WrapAdd(_beganServerTime, DeviceNow() - _beganClientTime); }

}  // namespace ZQ
