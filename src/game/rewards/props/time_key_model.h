#pragma once
namespace ZQ {

// The player's time keys: each shortens the countdown of a box.
class TimeKeyModel {
public:
    void Init(int keysCount, int reducedTime);  // as the server told them

    int keysCount() const { return _keysCount; }
    bool CheckIfHasTimeKey() const { return _keysCount > 0; }
    int ConvertTimeToTimeKeyCnt(int timeSec) const;  // the keys that cover so many seconds
    void RaiseTimeKeysCount(int count) { _keysCount += count; }
    void ReduceTimeKeysCount(int cnt);

private:
    int _keysCount = 0;
    int _reducedTime = 0;  // ms that one key takes off
};

}  // namespace ZQ
