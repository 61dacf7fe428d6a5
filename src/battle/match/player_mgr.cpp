/*
 * Creates the players of a battle and finds them again by number, seat or team. One vector owns
 * them, while a list of plain pointers, filled in the same order, serves the lookups, the frame
 * update and the state hash. TeamHelper supplies the teams, so its instance must exist before a
 * player is made. The own player is picked from that list, so the players have to be made first.
 */
#include "battle/match/player_mgr.h"

#include <algorithm>

#include "battle/units/team_helper.h"

namespace ZQ {

Player* PlayerMgr::InitPlayer(const std::string& nickName, int numberID, bool isAI, int seat, int portrait,
                              TeamNum teamNum) {
    // The unique_ptr keeps each Player at a fixed address when the vector grows, so the pointers
    // in _playerList and those handed out stay valid.
    Player* player = _players.emplace_back(std::make_unique<Player>(nickName, numberID, isAI)).get();
    player->_team = TeamHelper::instance->GetOrCreatTeam(teamNum);
    player->SetSeat(static_cast<PlayerSeat>(seat));
    player->SetPortrait(portrait);
    _playerList.push_back(player);
    return player;
}

Player* PlayerMgr::InitNPCPlayer(const std::string& nickName, int numberID, bool isAI, int seat, int portrait,
                                 TeamNum teamNum) {
    return _npcPlayer = InitPlayer(nickName, numberID, isAI, seat, portrait, teamNum);
}

void PlayerMgr::InitOwnPlayer() {
    // With AI players only, the first of them is taken; with no players at all, _ownPlayer stays
    // as it was.
    const auto human = std::ranges::find(_playerList, false, &Player::isAI);
    if (human != _playerList.end())
        _ownPlayer = *human;
    else if (!_playerList.empty())
        _ownPlayer = _playerList[0];
}

BattleList<Player*> PlayerMgr::GetPlayerListByTeam(const Team* team) const {
    BattleList<Player*> players;
    std::ranges::copy_if(_playerList, std::back_inserter(players),
                         [=](Player* player) { return player->team() == team; });
    return players;
}

Player* PlayerMgr::GetPlayerByNumberID(int numberID) const {
    const auto found = std::ranges::find(_playerList, numberID, &Player::numberID);
    return found != _playerList.end() ? *found : nullptr;
}

Player* PlayerMgr::GetPlayerBySeat(PlayerSeat seat) const {
    const auto found = std::ranges::find(_playerList, seat, &Player::seat);
    return found != _playerList.end() ? *found : nullptr;
}

// Until an own player is set, ownTeam() is null and that null is what gets passed on.
Team* PlayerMgr::competitorTeam() const { return TeamHelper::instance->GetCompetitorTeam(ownTeam()); }

void PlayerMgr::Update(int frame) {
    for (Player* player : _playerList) player->Update(frame);
}

void PlayerMgr::AddTo(StateHash& hash) const {
    for (const Player* player : _playerList) player->AddTo(hash);
}

}  // namespace ZQ
