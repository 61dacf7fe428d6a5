#pragma once
#include "battle/frame/battle_singleton.h"
#include "battle/frame/random_generator.h"

namespace ZQ {

class StateHash;

// The only random source of the simulation. Number and order of the draws are part of the rules, so each draw is a
// statement of its own: C++ does not order the operands of an expression.
class RandomHelper : public BattleSingleton<RandomHelper> {
public:
    void InitWithSeed(int seed);
    void InitByClinet();  // from the device's clock

    std::uint32_t Random();
    int Random(int min, int max);  // both included; draws even where there is nothing to choose

    static int RandomBattleInt(int left, int right) { return instance->Random(left, right); }
    static bool MeetBattleProb(int prob) { return RandomBattleInt(0, 99) < prob; }  // percent

    void AddTo(StateHash& hash) const;

private:
    RandomGenerator _randomGenerator;
    int _draws = 0;
};

}  // namespace ZQ
