#pragma once
#include <memory>
#include <random>
#include <vector>

#include "battle/match/battle_result.h"
#include "net/messages/fight.h"

namespace ZQ {

struct Record;
inline namespace Common {
class FightCommonMgr;
}

// The battle of one client, fed with nothing but what its connection brings. One at a time.
class Simulation {
public:
    Simulation(const Record& start, int ownNumber);
    ~Simulation();

    void Take(const Protocol::ServerPushInterface::OnKeyFrame& keyFrame);
    void CatchUp(const List<Command>& history);
    void Run();  // all that is released

    int frame() const;
    int released() const;
    bool isOver() const;
    BattleResult result() const;
    int CountBuildings(int numberID) const;
    // Something that this player might do now.
    Protocol::ServerInterFace::Fight::FightHandler::Fight AnyWish(std::mt19937& random, int numberID) const;

    std::vector<std::uint64_t> hashes;  // after each frame

private:
    const std::unique_ptr<FightCommonMgr> _battle;
};

}  // namespace ZQ
