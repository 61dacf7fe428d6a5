#pragma once
#include <random>

#include "battle/frame/player_command.h"

namespace ZQ {

// The own player of the battle that stands, as one who knows the buttons but has no plan: every two seconds he builds,
// upgrades or casts whatever comes to his mind. To be called before each frame.
class Dabbler {
public:
    explicit Dabbler(unsigned seed) : _random(seed) {}
    void operator()();

private:
    void BuildOrUpgrade();
    void Cast();
    static void Order(PlayerCommandType type, List<int> parameters);

    template <class Range>
    auto Any(const Range& range) {
        return range[_random() % range.size()];
    }

    std::mt19937 _random;
};

}  // namespace ZQ
