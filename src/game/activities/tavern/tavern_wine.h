#pragma once
#include <memory>

namespace ZQ {

class AccurateTimer;
enum class TavernWineType;

// One of the tavern's two free recruits: how many are left, and when the next is ready.
class TavernWine {
public:
    explicit TavernWine(TavernWineType type) : _wineType(type) {}
    TavernWine(const TavernWine&) = delete;
    ~TavernWine();

    void Init(long long restTime, int restCnt, bool canDrink);  // ms from now on
    void SetTotalCnt(int totalCnt) { _totalCnt = totalCnt; }

    TavernWineType wineType() const { return _wineType; }
    int restCnt() const { return _restCnt; }
    int totalCnt() const { return _totalCnt; }
    bool canDrink() const { return _restCnt >= 1 && (_canDrink || passedTime() > _restTime); }
    long long restShowTime() const { return (_restTime - passedTime()) / 1000; }  // seconds; below 0 once it is over

private:
    long long passedTime() const;
    void ReleaseTimer();

    TavernWineType _wineType;
    long long _restTime = 9999999;
    std::shared_ptr<AccurateTimer> _timer;
    int _restCnt = 0, _totalCnt = 0;
    bool _canDrink = false;  // as the server said
};

}  // namespace ZQ
