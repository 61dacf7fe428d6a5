/*
 * Holds the frame clock and a randomly seeded number generator, each made at first use and shared
 * by all callers.
 */
#include "engine/clock.h"

#include <random>

namespace engine {
namespace {
std::mt19937& Source() {
    static std::mt19937 source{std::random_device{}()};
    return source;
}
}  // namespace

Clock& Time() {
    static Clock clock;
    return clock;
}

int RandomInt(int from, int below) {
    // From 3, below 7 gives 3 to 6. An empty range gives from, as the distribution needs ordered
    // bounds.
    return below <= from ? from : std::uniform_int_distribution(from, below - 1)(Source());
}

float RandomFloat(float from, float to) {
    return from + (to - from) * static_cast<float>(Source()()) / static_cast<float>(std::mt19937::max());
}

void SeedRandom(unsigned seed) { Source().seed(seed); }

}  // namespace engine
