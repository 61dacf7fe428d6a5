#pragma once

namespace ZQ {

// A manager that a battle has once. `instance` is that of the running battle; without a battle there is none.
template <class T>
class BattleSingleton {
public:
    static inline T* instance = nullptr;
    BattleSingleton(const BattleSingleton&) = delete;

protected:
    BattleSingleton() { instance = static_cast<T*>(this); }
    ~BattleSingleton() {
        if (instance == this) instance = nullptr;
    }
};

}  // namespace ZQ
