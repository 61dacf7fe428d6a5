#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "battle/frame/battle_memory.h"
#include "battle/frame/battle_singleton.h"
#include "battle/units/character.h"
#include "battle/units/talent_cards_model.h"
#include "battle/units/team.h"

namespace ZQ {

struct SDHeroCard;

// Makes all units, knows who is on the field, and answers whom to act on. Queries walk the units in the order of their
// creation, and the first of equals wins. Virtual units are made but never listed.
class CharacterMgr : public BattleSingleton<CharacterMgr> {
public:
    using Characters = std::vector<Character*>;
    using Found = BattleList<Character*>;
    using Teams = BattleList<Team*>;

    void LateUpdate();  // once a frame: distances and front units

    // None without card, hero row or cell, or when there is no room within 19 cells: test the answer.
    Character* CreateCharacter(Player* player, AStarNode* node, const SDCard* cardData);
    // For the summoner's player; lives that many frames, or without end for 0.
    Character* Summon(Character* owner, AStarNode* node, const SDCard* cardData, int existTime);

    void ChangeCharacterOwner(Character* character, Player* newOwner);  // before the unit itself does
    void AddDeadCharacter(Character* character);         // out of the simulation and all lists; the body stays
    void RecycleCharacter(Character* character);         // the same without a body
    void RemoveDeadCharacter(Character* character);      // the body goes
    void RemoveCharacterDirectly(Character* character);  // unit and body

    const Characters& GetAllCharacter() const { return _characters; }
    const Characters& GetTeamCharacters(TeamNum teamNum) const { return _teamCharacters[static_cast<int>(teamNum)]; }
    bool IsCharacterInScene(const Team* team) const { return !GetTeamCharacters(team->teamNum()).empty(); }
    bool IsAnyCharacterInScene() const { return !_characters.empty(); }
    const Characters& GetEnemyLists(const Team* team);  // valid until the next call
    const Characters& GetEnemyLists(const Character* source) { return GetEnemyLists(source->team()); }
    // The unit of a side that is farthest from its own portal, chosen once a second; or none.
    Character* GetFrontCharacte(TeamNum teamNum) const { return _frontCharacters[static_cast<int>(teamNum)]; }

    static bool CheckTargetAlive(const Character* target) { return target && !target->isDead(); }
    static bool CheckCharactersAreEnemy(const Character* source, const Character* target) {
        return source && target && source->team() != target->team();
    }

    // Edge to edge, below 0 where they overlap, as they stood at the last late update. The largest number where one is
    // none or was not there.
    FixedNum GetColliderDisBetweenCharacters(const Character* a, const Character* b) const;

    // Alive, not invincible, and:
    Character* GetNearestCanAtkEnemy(const Character* character) const;                // nearest edge to edge
    Character* GetClearestEnemy(FixedNum distance, const Character* character) const;  // nearest centre within reach
    Character* GetMinAngleEnemy(FixedNum distance, const Character* character) const;  // in reach, most straight ahead
    // All of these sides whose centre is nearer than the distance. Empty card types: all.
    Found GetAliveCharacterNearby(const FixedVector3& pos, FixedNum distance, const Teams& teams) const;
    Found GetAliveCharacterNearby(const Character* character, FixedNum distance, const Teams& teams,
                                  bool includeSelf) const;
    Found GetAliveCharacterNearby(const Character* character, FixedNum distance, const Teams& teams,
                                  const List<std::string>& cardTypes, bool includeSelf) const;

    static Character* GetRandomCharacter(const Found& around);  // draws once, unless there is nobody
    static Found GetRandomCharacter(const Found& around,
                                    int cnt);  // different ones; all, without a draw, for that many

    static TalentProperty GetTalentProperty(const std::string& cardID) {
        return TalentCardsModel::GetCardTalentProperty(cardID);
    }
    // None: no message tells a battle of the players' talents.
    static const std::vector<std::string>* GetSkillTalentByCardID(const std::string& /*cardID*/) { return nullptr; }

    // Path searches of all walking units: allowed a frame, and made in this one.
    int maxNumPathFindInOneFrame = 2;
    int numOfPathFind = 0;

private:
    void AddCharacterInTeamDic(Character* character);
    void RemoveCharacterInTeam(Character* character);
    void UpdateFrontCharacter(TeamNum teamNum, bool force);
    Characters& TeamList(const Team* team) { return _teamCharacters[static_cast<int>(team->teamNum())]; }

    std::vector<std::shared_ptr<Character>> _all;  // every unit that was ever made
    int _uid = 0;
    Characters _characters;
    std::array<Characters, 4> _teamCharacters;        // by TeamNum
    std::array<Character*, 4> _frontCharacters = {};  // by TeamNum
    Characters _deadCharacterList;
    Characters _enemyList;
    int _measurement = 0;  // counts them: one in every late update
};

}  // namespace ZQ
