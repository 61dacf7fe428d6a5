/*
 * Finds a team's castle through its side of the board, giving null if the team or side is missing.
 */
#pragma once
#include "battle/units/team.h"
#include "game/match/sub_strate_group.h"

namespace ZQ::GuideSteps {

inline SubStrateHomeBase* CastleOf(const Team* team) {  // or none
    const SubStrateGroup* side = team ? SubStrateGroup::Find(team->teamNum()) : nullptr;
    return side ? side->homeBaseModel() : nullptr;
}

}  // namespace ZQ::GuideSteps
