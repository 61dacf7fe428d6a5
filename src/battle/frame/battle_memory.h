#pragma once
#include <cstddef>
#include <memory>
#include <vector>

namespace ZQ {

// Casts, bullets, buffs and the lists that queries answer come and go in every frame. Memory that they give back serves
// the next ones, so a running battle asks the system for none. On the main thread only.
void* TakeBattleMemory(std::size_t size);
void GiveBattleMemory(void* memory, std::size_t size);

template <class T>
struct BattleAllocator {
    using value_type = T;

    BattleAllocator() = default;
    template <class U>
    BattleAllocator(BattleAllocator<U>) {}

    T* allocate(std::size_t count) { return static_cast<T*>(TakeBattleMemory(count * sizeof(T))); }
    void deallocate(T* memory, std::size_t count) { GiveBattleMemory(memory, count * sizeof(T)); }
    bool operator==(const BattleAllocator&) const = default;
};

template <class T>
using BattleList = std::vector<T, BattleAllocator<T>>;

template <class T, class... Args>
std::shared_ptr<T> MakeInBattle(Args&&... args) {
    return std::allocate_shared<T>(BattleAllocator<T>(), std::forward<Args>(args)...);
}

}  // namespace ZQ
