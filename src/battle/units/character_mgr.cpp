// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/character_mgr.h"

#include "battle/frame/a_star_util.h"
#include "data/tables/cards.h"

namespace ZQ {

CharacterMgr::CharacterMgr() {}

CharacterMgr::~CharacterMgr() {}

void CharacterMgr::LateUpdate() {}

Character* CharacterMgr::CreateCharacter(Player* player, AStarNode* node, const SDCard* cardData) {
    const SDHeroCard* hero = cardData ? SDHeroCard::GetElement(cardData->Id) : nullptr;
    if (!hero || !AStarUtil::GetNeibourNodeCanWalk(node, hero->ColliderSize)) return nullptr;
    Character* unit = _all.emplace_back(std::make_shared<Character>(*cardData, _uid++)).get();
    unit->InstaniateModel(node);
    unit->Init(player);
    if (!unit->isVirtual()) AddCharacterInTeamDic(unit);
    unit->Register();
    return unit;
}

Character* CharacterMgr::Summon(Character* owner, AStarNode* node, const SDCard* cardData, int existTime) { return {}; }

void CharacterMgr::ChangeCharacterOwner(Character* character, Player* newOwner) {}

void CharacterMgr::AddDeadCharacter(Character* character) {}

void CharacterMgr::RecycleCharacter(Character* character) {}

void CharacterMgr::RemoveDeadCharacter(Character* character) {}

void CharacterMgr::RemoveCharacterDirectly(Character* character) {}

const CharacterMgr::Characters& CharacterMgr::GetEnemyLists(const Team* team) {
    static CharacterMgr::Characters none;
    return none;
}

FixedNum CharacterMgr::CalColliderDisBetweenCharacters(const Character* a, const Character* b) const { return {}; }

FixedNum CharacterMgr::GetColliderDisBetweenCharacters(const Character* a, const Character* b) { return {}; }

Character* CharacterMgr::GetNearestCanAtkEnemy(const Character* character) { return {}; }

Character* CharacterMgr::GetClearestEnemy(FixedNum distance, const Character* character) const { return {}; }

Character* CharacterMgr::GetMinAngleEnemy(FixedNum distance, const Character* character) { return {}; }

CharacterMgr::Found CharacterMgr::GetAliveCharacterNearby(const FixedVector3& pos, FixedNum distance,
                                                          const Teams& teams) const {
    return {};
}

CharacterMgr::Found CharacterMgr::GetAliveCharacterNearby(const Character* character, FixedNum distance,
                                                          const Teams& teams, bool includeSelf) const {
    return {};
}

CharacterMgr::Found CharacterMgr::GetAliveCharacterNearby(const Character* character, FixedNum distance,
                                                          const Teams& teams, const List<std::string>& cardTypes,
                                                          bool includeSelf) const {
    return {};
}

Character* CharacterMgr::GetRandomCharacter(const Found& around) { return {}; }

CharacterMgr::Found CharacterMgr::GetRandomCharacter(const Found& around, int cnt) { return {}; }

void CharacterMgr::AddCharacterInTeamDic(Character* character) {
    _characters.push_back(character);
    _teamCharacters[static_cast<int>(character->team()->teamNum())].push_back(character);
}

void CharacterMgr::RemoveCharacterInTeam(Character* character) {}

void CharacterMgr::UpdateFrontCharacter(bool force) {}

}  // namespace ZQ
