#pragma once

namespace ZQ {

// The account that is logged in.
class Accout {
public:
    static int gold() { return _gold; }
    static int diamond() { return _diamond; }
    static void RaiseGold(int gold) { _gold += gold; }
    static void RaiseDiamond(int count) { _diamond += count; }

private:
    static inline int _gold = 0, _diamond = 0;
};

}  // namespace ZQ
