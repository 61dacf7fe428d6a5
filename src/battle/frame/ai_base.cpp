/*
 * Collects the building slots of the player's side, picks one inside their outline at random, and
 * calls Open at a random frame. The constructor does all the choosing, so the slots and the
 * player's team must exist before it runs.
 */
#include "battle/frame/ai_base.h"

#include <algorithm>

#include "battle/frame/random_helper.h"
#include "battle/match/player.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/units/team.h"

namespace ZQ {

AIBase::AIBase(Player* player) : _player(player) {
    Init();
    _openTime = RandomHelper::instance->Random(0, 100) + 80;
}

void AIBase::Update(int frame) {
    // Tests for equality, so Open is missed if Update is not called with exactly that frame.
    if (frame == _openTime) Open();
}

void AIBase::Init() {
    for (const auto& slot : SubStrateGroupData::allSubStrate()) {
        if (slot->teanNum() != _player->team()->teamNum()) continue;
        _ownerSubStrate.push_back(slot.get());
        _subStrateTop = std::min(_subStrateTop, slot->row());
        _subStrateDown = std::max(_subStrateDown, slot->row());
        _subStrateLeft = std::min(_subStrateLeft, slot->col());
        _subStrateRight = std::max(_subStrateRight, slot->col());
    }
    InitFirstSubstrate();
}

void AIBase::InitFirstSubstrate() {
    const auto isInner = [this](const SubStrate* slot) {
        // Inner slots touch no side of the outline: with rows 2 to 8 and columns 1 to 7, (5, 4) is
        // inner and (2, 4) is not.
        return slot->row() != _subStrateTop && slot->row() != _subStrateDown && slot->col() != _subStrateLeft &&
               slot->col() != _subStrateRight;
    };
    if (_ownerSubStrate.empty()) return;
    _firstSubstrate = _ownerSubStrate[0];
    // Without an inner slot the loop below would never end; the first slot is kept instead.
    if (std::ranges::none_of(_ownerSubStrate, isInner)) return;
    do {
        const int index = RandomHelper::instance->Random(0, static_cast<int>(_ownerSubStrate.size()) - 1);
        _firstSubstrate = _ownerSubStrate[index];
    } while (!isInner(_firstSubstrate));
}

}  // namespace ZQ
