#pragma once

namespace ZQ {

// The battle's clock: when frame 0 began, by the steady clock, as the fight server's key frames tell it.
class ServerTimeMgr {
public:
    void SetServerTime(long long start);    // the lock step begins
    void ResetServerTime(long long start);  // a later estimate: only one that is clearly earlier counts
    void Update();                          // once per rendered frame
    long long timeSinceServerStart() const { return _timeSinceServerStart; }  // ms, at the last Update

private:
    long long _serverStartTime = 0;
    long long _timeSinceServerStart = 0;
};

}  // namespace ZQ
