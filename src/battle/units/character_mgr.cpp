/*
 * Creates units, keeps the lists of those on the field and searches these lists for targets.
 * CreateCharacter stores the unit for good and lists it both overall and by team; the two lists
 * have to change together. LateUpdate stamps each listed unit with a position, and the
 * edge-to-edge searches work from these stamps, while the other searches read current positions.
 * Units leave the lists on death or removal, but their objects stay, so plain pointers to them can
 * still be tested.
 */
#include "battle/units/character_mgr.h"

#include <algorithm>
#include <limits>

#include "base/zq_math.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/path_helper.h"
#include "battle/frame/portal_node_helper.h"
#include "battle/frame/random_helper.h"
#include "battle/match/player.h"
#include "battle/skills/skill_base_helper.h"
#include "data/tables/cards.h"

namespace ZQ {

namespace {

// Being the largest number, it fails the test for "nearer than the best so far", so a unit without
// a measured distance is not picked as the nearest.
constexpr FixedNum UNKNOWN_DISTANCE = FixedNum::MAX;

bool CanBeAttacked(const Character& unit) { return !unit.isDead() && !unit.invincible(); }

// The units of these sides that can be hit and are nearer than that. `accept` has the last word.
template <class Accept>
CharacterMgr::Found FindNearby(const CharacterMgr::Characters& units, const FixedVector3& pos, FixedNum distance,
                               const CharacterMgr::Teams& teams, Accept accept) {
    CharacterMgr::Found found;
    // Squares are compared to spare the root. The comparison is strict: with a distance of 5, a
    // unit whose squared distance is 25 stays out.
    const FixedNum sqrDistance = distance * distance;
    for (Character* unit : units)
        if (CanBeAttacked(*unit) && std::ranges::find(teams, unit->team()) != teams.end() &&
            pos.SqrDistance(unit->pos()) < sqrDistance && accept(unit))
            found.push_back(unit);
    return found;
}

}  // namespace

void CharacterMgr::LateUpdate() {
    // A new number makes all older stamps stale at once: a unit that left the lists at 7 keeps its
    // 7 while the count goes on to 8, and so has no valid distance.
    ++_measurement;
    for (Character* unit : _characters) {
        unit->measurement = _measurement;
        unit->measuredPos = unit->pos();
    }
    // True in one frame of each second; in the others a front unit that is still alive keeps its
    // place.
    const bool force = LockStepHelper::curFrame() % LockStepHelper::frameEachSecond() == 0;
    UpdateFrontCharacter(TeamNum::team_left, force);
    UpdateFrontCharacter(TeamNum::team_right, force);
}

void CharacterMgr::UpdateFrontCharacter(TeamNum teamNum, bool force) {
    // A reference into the array, so the assignments below change the stored front unit.
    Character*& front = _frontCharacters[static_cast<int>(teamNum)];
    if (CheckTargetAlive(front) && !force) return;
    front = nullptr;
    PortalNodeHelper& portals = *PortalNodeHelper::instance;
    if (!portals.GetPortalNode(teamNum)) return;
    // Only the x axis counts as progress; a unit that moves sideways along z gains nothing.
    const FixedNum portalX = portals.GetProtalNodePos(teamNum).x;
    FixedNum farthest;
    for (Character* unit : GetTeamCharacters(teamNum)) {
        const FixedNum distance = ZQMath::Abs(unit->pos().x - portalX);
        if (distance <= farthest) continue;
        farthest = distance;
        front = unit;
    }
}

Character* CharacterMgr::CreateCharacter(Player* player, AStarNode* node, const SDCard* cardData) {
    const SDHeroCard* hero = cardData ? SDHeroCard::GetElement(cardData->Id) : nullptr;
    if (!player || !node || !hero) return nullptr;
    // The search may settle on another cell than the one asked for, depending on the size of the
    // unit.
    AStarNode* cell = AStarUtil::GetNeibourNodeCanWalk(node, hero->ColliderSize);
    if (!cell && hero->CardType != Character::VIRTUAL_TYPE) return nullptr;
    // The number is used up only when the checks above have passed. The list holds shared
    // pointers, so the raw pointer stays good when the list grows.
    Character* unit = _all.emplace_back(std::make_shared<Character>(*cardData, _uid++)).get();
    unit->Init(player);
    unit->InstaniateModel(cell ? cell : node);  // a carrier takes no room
    // Comes after Init, because the listing reads the unit's team.
    if (!unit->isVirtual()) AddCharacterInTeamDic(unit);
    unit->Register();
    return unit;
}

// The owner must not be null. The new unit is already listed and registered when it learns its
// lifetime and its summoner.
Character* CharacterMgr::Summon(Character* owner, AStarNode* node, const SDCard* cardData, int existTime) {
    Character* unit = CreateCharacter(owner->owner(), node, cardData);
    if (!unit) return nullptr;
    unit->aliveFrame(existTime == 0 ? std::numeric_limits<int>::max() : existTime);
    unit->SetSummonCharacter(owner);
    return unit;
}

void CharacterMgr::AddCharacterInTeamDic(Character* character) {
    _characters.push_back(character);
    TeamList(character->team()).push_back(character);
}

// Looks in the list of the unit's present team, so the team must not have changed since it was
// listed. A unit that is in neither list is left as it is. Do not call this while walking one of
// the lists, since the erasing shifts their elements.
void CharacterMgr::RemoveCharacterInTeam(Character* character) {
    std::erase(_characters, character);
    std::erase(TeamList(character->team()), character);
}

// The old side is read from the unit itself. If the unit had changed sides first, it would stay in
// the old list as well. It joins the end of the new list but keeps its place among all units; dead
// and unlisted ones, such as virtual units, are skipped.
void CharacterMgr::ChangeCharacterOwner(Character* character, Player* newOwner) {
    if (character->isDead() || std::ranges::find(_characters, character) == _characters.end()) return;
    std::erase(TeamList(character->team()), character);
    TeamList(newOwner->team()).push_back(character);
}

void CharacterMgr::AddDeadCharacter(Character* character) {
    _deadCharacterList.push_back(character);
    RecycleCharacter(character);
}

void CharacterMgr::RecycleCharacter(Character* character) {
    character->UnRegister();
    RemoveCharacterInTeam(character);
}

void CharacterMgr::RemoveDeadCharacter(Character* character) {
    character->RecyleCharacter();
    std::erase(_deadCharacterList, character);
}

// Leaves the lists before the body goes, and does not pass through the list of the dead.
void CharacterMgr::RemoveCharacterDirectly(Character* character) {
    RecycleCharacter(character);
    character->RecyleCharacter();
}

// Refills one shared buffer, so a second call inside a loop over the result would change the list
// being walked. Invincible units are included.
const CharacterMgr::Characters& CharacterMgr::GetEnemyLists(const Team* team) {
    _enemyList.clear();
    std::ranges::copy_if(_characters, std::back_inserter(_enemyList),
                         [team](const Character* unit) { return unit->team() != team; });
    return _enemyList;
}

FixedNum CharacterMgr::GetColliderDisBetweenCharacters(const Character* a, const Character* b) const {
    if (!a || !b || a == b || a->measurement != _measurement || b->measurement != _measurement) return UNKNOWN_DISTANCE;
    // Half of each width is taken off the distance of the centres: 5 apart, with capacities 1 and
    // 3 and a grid diameter of 0.5, gives 5 - 4 * 0.5 / 2 = 4.
    return a->measuredPos.Distance(b->measuredPos) - (a->capacity() + b->capacity()) * AStarUtil::GRID_DIAMETER / 2;
}

Character* CharacterMgr::GetNearestCanAtkEnemy(const Character* character) const {
    Character* nearest = nullptr;
    FixedNum best = UNKNOWN_DISTANCE;
    for (Character* unit : _characters) {
        if (unit->team() == character->team() || !CanBeAttacked(*unit)) continue;
        const FixedNum distance = GetColliderDisBetweenCharacters(character, unit);
        if (distance >= best) continue;
        best = distance;
        nearest = unit;
    }
    return nearest;
}

Character* CharacterMgr::GetClearestEnemy(FixedNum distance, const Character* character) const {
    Character* nearest = nullptr;
    FixedNum best = distance * distance;
    ++best;  // one at exactly the distance counts
    for (Character* unit : _characters) {
        if (unit->team() == character->team() || !CanBeAttacked(*unit)) continue;
        FixedVector3 way = unit->pos() - character->pos();
        // Height is left out, so only the distance on the ground decides.
        way.y = 0;
        const FixedNum sqrDistance = way.sqrmagnitude();
        if (sqrDistance >= best) continue;
        best = sqrDistance;
        nearest = unit;
    }
    return nearest;
}

Character* CharacterMgr::GetMinAngleEnemy(FixedNum distance, const Character* character) const {
    Character* straightest = nullptr;
    // Lower than any dot product of two unit vectors, which runs from -1 behind to 1 straight
    // ahead, so the first candidate is taken. An enemy 30 degrees aside (0.87) then beats one at
    // 60 degrees (0.5).
    FixedNum best = -100;
    for (Character* unit : _characters) {
        if (unit->team() == character->team() || !CanBeAttacked(*unit)) continue;
        if (GetColliderDisBetweenCharacters(character, unit) > distance) continue;
        FixedVector3 way = unit->pos() - character->pos();
        way.y = 0;
        const FixedNum dot = way.normalized().Dot(character->forward);
        if (dot <= best) continue;
        best = dot;
        straightest = unit;
    }
    return straightest;
}

CharacterMgr::Found CharacterMgr::GetAliveCharacterNearby(const FixedVector3& pos, FixedNum distance,
                                                          const Teams& teams) const {
    return FindNearby(_characters, pos, distance, teams, [](const Character*) { return true; });
}

CharacterMgr::Found CharacterMgr::GetAliveCharacterNearby(const Character* character, FixedNum distance,
                                                          const Teams& teams, bool includeSelf) const {
    // Asking for the unit itself has an effect only if its own team is among the teams.
    return FindNearby(_characters, character->pos(), distance, teams,
                      [&](const Character* unit) { return includeSelf || unit != character; });
}

CharacterMgr::Found CharacterMgr::GetAliveCharacterNearby(const Character* character, FixedNum distance,
                                                          const Teams& teams, const List<std::string>& cardTypes,
                                                          bool includeSelf) const {
    return FindNearby(_characters, character->pos(), distance, teams, [&](const Character* unit) {
        return (includeSelf || unit != character) && SkillBaseHelper::CheckTargetTypeCanBeSelected(cardTypes, unit);
    });
}

Character* CharacterMgr::GetRandomCharacter(const Found& around) {
    if (around.empty()) return nullptr;
    // Both bounds can be drawn: of three units the index is 0, 1 or 2. An empty list has to return
    // earlier, as its upper bound would be -1.
    return around[RandomHelper::RandomBattleInt(0, static_cast<int>(around.size()) - 1)];
}

// Draws from a copy that shrinks, so nobody is chosen twice and the caller's list stays whole. For
// 2 out of 5 the draws run over 0 to 4 and then 0 to 3. A count of 0 or less gives an empty list.
CharacterMgr::Found CharacterMgr::GetRandomCharacter(const Found& around, int cnt) {
    if (cnt >= std::ssize(around)) return around;
    Found left = around, chosen;
    for (int i = 0; i < cnt; ++i) {
        const int index = RandomHelper::RandomBattleInt(0, static_cast<int>(left.size()) - 1);
        chosen.push_back(left[index]);
        left.erase(left.begin() + index);
    }
    return chosen;
}

}  // namespace ZQ
