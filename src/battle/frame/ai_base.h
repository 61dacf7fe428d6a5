#pragma once
#include <vector>

#include "battle/frame/simulate_obj.h"

namespace ZQ {

class Player;
class SubStrate;

// A computer opponent that opens at a frame of its choice. Make it as a shared object and register it.
class AIBase : public SimulateObj {
public:
    explicit AIBase(Player* player);  // draws the first slot, then the frame
    virtual void Open() {}
    void Update(int frame) override;

protected:
    Player* _player;
    std::vector<SubStrate*> _ownerSubStrate;  // the slots of its side
    SubStrate* _firstSubstrate = nullptr;     // an inner one; none where there is no slot
    int _openTime = 0;

private:
    void Init();
    void InitFirstSubstrate();

    int _subStrateTop = 1000000, _subStrateDown = -100, _subStrateLeft = 10000000, _subStrateRight = -100;
};

}  // namespace ZQ
