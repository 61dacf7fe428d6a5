#pragma once
// Counts what the program asks of the system's memory. For one source file of a benchmark.

#include <atomic>
#include <cstdlib>
#include <new>

inline std::atomic<long long> allocations;

// Not inlined: the compiler would warn that new and free do not match.
[[gnu::noinline]] void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }
