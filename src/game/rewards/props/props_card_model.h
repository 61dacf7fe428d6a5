#pragma once

namespace ZQ {

enum class PropsType;

// One time card. It runs on the device's clock.
class PropsCardModel {
public:
    void Init(long long leftTime, PropsType type);  // so many ms more than it still has
    long long GetLeftTimeSec() const { return LeftTime() / 1000; }
    PropsType propsType() const { return _propsType; }

private:
    long long LeftTime() const;

    long long _initTime = 0, _initLeftTime = 0;
    PropsType _propsType{};
};

}  // namespace ZQ
