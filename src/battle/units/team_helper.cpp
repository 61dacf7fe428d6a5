/*
 * Creates the teams of a battle on first request and finds them by number with a linear search.
 * The teams live in a deque, which does not move its elements when it grows at the end, so the
 * pointers in the list and those handed out stay valid.
 */
#include "battle/units/team_helper.h"

#include <algorithm>

#include "battle/frame/state_hash.h"

namespace ZQ {

Team* TeamHelper::GetOrCreatTeam(TeamNum num) {
    if (Team* team = GetTeam(num)) return team;
    _teamList.push_back(&_teams.emplace_back(num));
    return _teamList.back();
}

Team* TeamHelper::GetTeam(TeamNum num) {
    const auto found = std::ranges::find(_teamList, num, &Team::teamNum);
    return found != _teamList.end() ? *found : nullptr;
}

Team* TeamHelper::GetCompetitorTeam(const Team* team) {
    if (!team) return nullptr;
    if (team->teamNum() == TeamNum::team_right) return GetTeam(TeamNum::team_left);
    // A team that is neither left nor right has no competitor.
    return team->teamNum() == TeamNum::team_left ? GetTeam(TeamNum::team_right) : nullptr;
}

BattleList<Team*> TeamHelper::GetEnemyTeams(const Team* team) const {
    BattleList<Team*> enemies = _teamList;
    std::erase(enemies, team);
    return enemies;
}

void TeamHelper::AddTo(StateHash& hash) const {
    // Adds life in order of creation, so two runs must create their teams in the same order to get
    // equal hashes.
    for (const Team* team : _teamList) hash.Add(team->hp());
}

}  // namespace ZQ
