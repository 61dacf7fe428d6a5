#pragma once
#include <array>
#include <cstdint>

namespace ZQ {

// The Mersenne Twister MT19937: the same numbers for the same seed on every client.
class RandomGenerator {
public:
    explicit RandomGenerator(std::uint32_t seed = 0);
    std::uint32_t MsRand();  // the next number

    int idx = 0;  // of the next word; at 0 all words are made anew first
    std::array<std::uint32_t, 624> MT;

private:
    void MsRenerate();
};

}  // namespace ZQ
