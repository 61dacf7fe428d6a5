/*
 * Fills the words from the seed, renews them together whenever idx is 0 and tempers one word per
 * draw.
 */
#include "battle/frame/random_generator.h"

namespace ZQ {

RandomGenerator::RandomGenerator(std::uint32_t seed) {
    MT[0] = seed;
    for (std::uint32_t i = 1; i < MT.size(); ++i) MT[i] = 1812433253 * (MT[i - 1] ^ (MT[i - 1] >> 30)) + i;
}

void RandomGenerator::MsRenerate() {
    // Works in place and upwards: from i = 227 on, (i + 397) % 624 reads words already renewed in
    // this pass, and the sequence depends on that.
    for (std::size_t i = 0; i < MT.size(); ++i) {
        const std::uint32_t y = (MT[i] & 0x80000000) + (MT[(i + 1) % MT.size()] & 0x7FFFFFFF);
        MT[i] = MT[(i + 397) % MT.size()] ^ (y >> 1) ^ (y % 2 ? 0x9908B0DF : 0);
    }
}

std::uint32_t RandomGenerator::MsRand() {
    if (idx == 0) MsRenerate();
    std::uint32_t y = MT[idx];
    idx = (idx + 1) % static_cast<int>(MT.size());
    y ^= y >> 11;
    y ^= (y << 7) & 0x9D2C5680;
    y ^= (y << 15) & 0xEFC60000;
    return y ^ (y >> 18);
}

}  // namespace ZQ
