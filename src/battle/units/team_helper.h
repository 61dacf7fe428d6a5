#pragma once
#include <deque>

#include "battle/frame/battle_memory.h"
#include "battle/frame/battle_singleton.h"
#include "battle/units/team.h"

namespace ZQ {

class StateHash;

class TeamHelper : public BattleSingleton<TeamHelper> {
public:
    Team* GetOrCreatTeam(TeamNum num);
    Team* GetTeam(TeamNum num);                 // or none
    Team* GetCompetitorTeam(const Team* team);  // left for right and right for left, else none
    static bool IsEnemyTeam(const Team* a, const Team* b) { return a->teamNum() != b->teamNum(); }

    const BattleList<Team*>& teamList() const { return _teamList; }
    BattleList<Team*> GetEnemyTeams(const Team* team) const;  // all but this one
    static BattleList<Team*> GetAllianceTeams(Team* team) { return {team}; }

    void AddTo(StateHash& hash) const;

private:
    std::deque<Team> _teams;
    BattleList<Team*> _teamList;
};

}  // namespace ZQ
