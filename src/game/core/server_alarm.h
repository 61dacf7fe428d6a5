#pragma once
#include <functional>
#include <memory>

namespace ZQ {

class AccurateTimer;

// Does something once, at a moment of the server's clock. It ends with its owner, so the action may use `this`.
class ServerAlarm {
public:
    ServerAlarm() = default;
    ServerAlarm(const ServerAlarm&) = delete;
    ~ServerAlarm() { Release(); }

    // In place of the former one. A moment (ms since 1970) that is not ahead sets none.
    void Set(long long moment, std::function<void()> action);
    void Release();
    long long leftTime() const;  // ms, as of the latest frame; 0 when none is set

private:
    std::shared_ptr<AccurateTimer> _timer;
};

}  // namespace ZQ
