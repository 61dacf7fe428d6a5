#pragma once

namespace ZQ {

// The scene server's time: what the login reply said, and the device's time since.
class SceneServerTimeMgr {
public:
    static inline SceneServerTimeMgr* instance = nullptr;

    SceneServerTimeMgr() { instance = this; }
    ~SceneServerTimeMgr();
    SceneServerTimeMgr(const SceneServerTimeMgr&) = delete;

    void SetServerTime(long long milliseconds);
    long long serverTime() const;  // ms since 1970-01-01; before the first login the device's own
    long long day() const;         // changes at midnight UTC+8, when the server's day begins

private:
    long long _beganServerTime = 0;
    long long _beganClientTime = 0;
};

}  // namespace ZQ
