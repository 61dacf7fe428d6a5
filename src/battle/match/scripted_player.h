#pragma once
#include <random>
#include <string>
#include <vector>

#include "battle/frame/record.h"

namespace ZQ {

class Player;
enum class PlayerCommandType;

// Two players with a deck of the starter cards each, one card for every seat of the hand.
Record ScriptedDuel(int seed, const std::string& battleID);

// Plays for one of them: wishes for a building or an upgrade, saves for it, and now and then does something else.
class ScriptedPlayer {
public:
    ScriptedPlayer(int number, int seed, Record& record);  // which then also holds what it does
    void Think();                                          // before each frame

private:
    bool Chance(int percent) { return static_cast<int>(_random() % 100) < percent; }
    template <class T>
    T Any(const std::vector<T>& from) {
        return from[_random() % from.size()];
    }

    void Do(PlayerCommandType type, List<int> parameters = List<int>{std::vector<int>()});
    bool CastSkill();
    void Build();
    void Wish();

    Player& _player;
    std::mt19937 _random;
    Record& _record;
    int _slot = 0;
    std::string _card;
};

}  // namespace ZQ
