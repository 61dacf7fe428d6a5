#pragma once
#include <memory>
#include <string>
#include <vector>

#include "battle/frame/battle_memory.h"
#include "battle/frame/battle_singleton.h"
#include "battle/match/player.h"

namespace ZQ {

enum class TeamNum;

class PlayerMgr : public BattleSingleton<PlayerMgr> {
public:
    using Players = std::vector<Player*>;

    Player* InitPlayer(const std::string& nickName, int numberID, bool isAI, int seat, int portrait, TeamNum teamNum);
    Player* InitNPCPlayer(const std::string& nickName, int numberID, bool isAI, int seat, int portrait,
                          TeamNum teamNum);
    void InitOwnPlayer();  // the first human, else the first
    void SetOwnPlayer(Player* player) { _ownPlayer = player; }

    const Players& playerList() const { return _playerList; }  // in the order of their making
    BattleList<Player*> GetPlayerListByTeam(const Team* team) const;
    Player* GetPlayerByNumberID(int numberID) const;  // or none
    Player* GetPlayerBySeat(PlayerSeat seat) const;   // or none

    Player* ownPlayer() const { return _ownPlayer; }  // of this device
    Player* npcPlayer() const { return _npcPlayer; }  // the opponent of the scripted modes
    Team* ownTeam() const { return _ownPlayer ? _ownPlayer->team() : nullptr; }
    Team* competitorTeam() const;

    void Update(int frame);
    void AddTo(StateHash& hash) const;

private:
    std::vector<std::unique_ptr<Player>> _players;
    Players _playerList;
    Player* _ownPlayer = nullptr;
    Player* _npcPlayer = nullptr;
};

}  // namespace ZQ
