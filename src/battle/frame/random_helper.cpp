/*
 * Counts the draws and adds the count and the generator's current word to the state hash, so that
 * diverging draws show up there.
 */
#include "battle/frame/random_helper.h"

#include "base/clock.h"
#include "battle/frame/state_hash.h"

namespace ZQ {

void RandomHelper::InitWithSeed(int seed) {
    _randomGenerator = RandomGenerator(static_cast<std::uint32_t>(seed));
    _draws = 0;
}

void RandomHelper::InitByClinet() { InitWithSeed(static_cast<int>(DeviceNow() % 2147483647)); }

std::uint32_t RandomHelper::Random() {
    ++_draws;
    return _randomGenerator.MsRand();
}

int RandomHelper::Random(int min, int max) {
    const std::int64_t draw = Random();
    // In 64 bits, since the width of the range can exceed an int. Random(3, 5) with draw 7 gives 3
    // + 7 % 3 = 4.
    const std::int64_t count = std::int64_t{max} - min + 1;
    return count < 2 ? 0 : static_cast<int>(min + draw % count);
}

void RandomHelper::AddTo(StateHash& hash) const {
    hash.Add(_draws);
    hash.Add(_randomGenerator.MT[_randomGenerator.idx]);
}

}  // namespace ZQ
