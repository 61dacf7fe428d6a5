#include "server/battle_plan.h"

#include <algorithm>
#include <cstdlib>
#include <sstream>
#include <utility>

#include "base/files.h"
#include "base/json.h"
#include "base/text.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/player_command.h"
#include "data/card_helper.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

// The building slots of a side, as commands name them.
std::vector<int> SlotsOf(const SDBattle& battle, int seat) {
    std::vector<int> slots;
    std::istringstream map(LoadText("PathData/" + battle.ScenePath, ".txt").value_or(""));
    std::string line, cell;
    for (int row = 0; std::getline(map, line); ++row) {
        std::istringstream cells(line);
        for (int column = 0; std::getline(cells, cell, ','); ++column)
            if (ParseNumber<int>(cell) == seat) slots.push_back(row * 1000 + column);
    }
    return slots;
}

using Kind = PlayerCommandType;

// What one learns to know a simulated player by.
struct Manner {
    int dearest;      // troop that he builds, in gold
    int freeSlots;    // which he leaves to mercenaries
    int upgrades;     // of 100 purchases, while there is room for another troop
    int heroWave;     // from which he wants one
    int crystalWave;  // from which he makes the crystal flow faster, and again as many waves later
    int castPause;    // seconds
};
constexpr Manner manners[] = {
    {200, 2, 15, 4, 8, 15},  // many cheap troops
    {999, 2, 70, 4, 8, 15},  // few well upgraded ones
    {999, 3, 10, 3, 5, 15},  // an early hero
    {999, 2, 30, 4, 3, 5},   // skills
};

// Of 100 purchases those that buy a mercenary for the next wave, though a troop would march in every one. This is what
// makes a player of few points weak.
int HasteAt(int points) {
    constexpr int newcomer = 80, average = 66, averagePoints = 700, masterPoints = 2500;
    if (points < averagePoints) return newcomer - (newcomer - average) * std::max(points, 0) / averagePoints;
    return average * std::max(masterPoints - points, 0) / (masterPoints - averagePoints);
}

// Seconds that he thinks between two purchases.
int HesitationAt(int points) {
    constexpr int newcomer = 9, quickPoints = 1800;
    return newcomer * std::max(quickPoints - std::max(points, 0), 0) / quickPoints;
}

// Plays the battle through in his head, second by second, with the gold and crystal that he can count on.
class Planner {
public:
    Planner(World& world, const SDBattle& battle, const Protocol::PlayerInfo& player)
        : _world(world),
          _battle(battle),
          _player(player),
          _manner(manners[std::abs(player.numberID) % std::size(manners)]),
          _haste(HasteAt(player.integral)),
          _hesitation(HesitationAt(player.integral)),
          _gold(battle.GoldOrigin),
          _crystal(battle.CrystalOrigin),
          _source(SDHeroCard::GetElement(battle.CrystalCardId)) {
        for (const int id : SlotsOf(battle, player.seat)) _slots.push_back({id});
        const auto listed = [](const std::string& cards) {
            return FromJson<std::vector<std::string>>(cards).value_or(std::vector<std::string>());
        };
        for (const std::string& card : listed(player.battleCardGroup)) {
            const SDHeroCard* row = SDHeroCard::GetElement(card);
            if (row && row->BasicCard != 1 && row->Cost > 0 && !row->Lansquenet)
                (CardDataMgr::IsHeroCard(card) ? _heroes : _troops).push_back(row);
            if (const SDSkillCard* skill = SDSkillCard::GetElement(card)) _skills.push_back(skill);
        }
        const auto isDear = [&](const SDHeroCard* troop) { return troop->Cost > _manner.dearest; };
        if (!std::ranges::all_of(_troops, isDear)) std::erase_if(_troops, isDear);
        for (const std::string& card : listed(player.cardIds))
            if (std::ranges::count(battle.LansquenetCardId, card)) _mercenaries.push_back(SDHeroCard::GetElement(card));
    }

    std::vector<Command> Make() {
        const int segments = static_cast<int>(std::min({_battle.Round.size(), _battle.SpawnTime.size(),
                                                        _battle.GoldPerSecond.size(), _battle.MaxPopulation.size()}));
        if (segments == 0) return {};
        int nextWave = _battle.SpawnTime.at(0) / 1000;
        for (_second = 1; _wave < _battle.MaxRound; ++_second) {
            if (_second == nextWave) {
                ++_wave;
                if (_segment + 1 < segments && _battle.Round[_segment + 1] == _wave) ++_segment;
                nextWave += _battle.SpawnTime[_segment] / 1000;
                for (Slot& slot : _slots)
                    if (slot.card && slot.card->Lansquenet) slot.card = nullptr;  // it has marched
            }
            _gold += _battle.GoldPerSecond[_segment] + (_wave > 0 ? spoils : 0);
            _crystal += _source ? _source->AttackBase : 0;
            if (_second >= firstOrder) Spend();
            if (_wave > 0) Cast(), Hurry();
        }
        return std::move(_plan);
    }

private:
    struct Slot {
        int id;
        const SDHeroCard* card = nullptr;
        bool isForMercenaries = false;  // from the first on: one who still waits for gold finds no troop there
    };
    static constexpr int firstOrder = 2, spoils = 5, hurryPause = 15;  // seconds; gold a second; seconds
    static constexpr int holds = 20;                                   // of 100 times; else he rushes

    template <class T>
    const T& Any(const std::vector<T>& from) {
        return from[_world.Random(static_cast<int>(from.size()))];
    }
    bool Chance(int percent) { return _world.Random(100) < percent; }

    void Order(Kind type, const List<int>& parameters = std::vector<int>()) {
        _frame = std::max(_frame + 1, _second * LockStepEngine::frameEachSecond());
        _plan.push_back({_frame, _player.numberID, parameters, static_cast<int>(type)});
    }

    void Spend() {
        if (_source && _wave >= _manner.crystalWave * (_crystalLevel + 1) && !_source->CidAdvanceUnlock.empty()) {
            if (_gold < _source->Cost) return;
            Order(Kind::UpgradeCrystalCmd);
            _gold -= _source->Cost;
            _source = SDHeroCard::GetElement(_source->CidAdvanceUnlock[0]);
            ++_crystalLevel;
        }
        if (!_wish) Wish();
        if (!_wish || _gold < _wish->Cost || _second < _nextPurchase) return;
        _nextPurchase = _second + _hesitation;
        Order(_slot->card ? Kind::UpgradeBuilding : Kind::CreateBuilding, {_slot->id, std::stoi(_wish->Id)});
        _gold -= _wish->Cost;
        _slot->card = std::exchange(_wish, nullptr);
    }

    // Only what can be done: a client would try anything else for ever, and nothing behind it.
    void Wish() {
        std::vector<Slot*> free, camps, incomplete;
        int places = std::min<int>(_battle.MaxPopulation[_segment], _slots.size() - _manner.freeSlots);
        bool hasHero = false, hasHired = false;
        for (Slot& slot : _slots) {
            hasHired |= slot.isForMercenaries;
            if (!slot.card) (slot.isForMercenaries ? camps : free).push_back(&slot);
            if (!slot.card || slot.isForMercenaries) continue;
            --places;
            hasHero |= CardDataMgr::IsHeroCard(slot.card->Id);
            if (!slot.card->CidAdvanceUnlock.empty()) incomplete.push_back(&slot);
        }
        const bool hasRoom = places > 0 && !free.empty();
        const bool wantsHero = _wave >= std::max(_manner.heroWave, _battle.HeroUnlockRound);
        const bool canHire = !_mercenaries.empty() && !(free.empty() && camps.empty());
        if (canHire && (_wave > 0 || !hasHired) && Chance(_haste))  // more could not be met in the first wave
            Hire(camps.empty() ? free : camps);
        else if (hasRoom && wantsHero && !hasHero && !_heroes.empty())
            Wish(free, _heroes);
        else if (!incomplete.empty() && (!hasRoom || Chance(_manner.upgrades)))
            _slot = Any(incomplete), _wish = SDHeroCard::GetElement(Any(_slot->card->CidAdvanceUnlock));
        else if (hasRoom && !_troops.empty())
            Wish(free, _troops);
        else if (canHire)
            Hire(camps.empty() ? free : camps);
    }
    void Wish(const std::vector<Slot*>& slots, const std::vector<const SDHeroCard*>& cards) {
        _slot = Any(slots);
        _wish = Any(cards);
    }
    void Hire(const std::vector<Slot*>& slots) {
        Wish(slots, _mercenaries);
        _slot->isForMercenaries = true;
    }

    void Cast() {
        if (_second < _nextCast || _skills.empty()) return;
        const SDSkillCard* skill = Any(_skills);
        if (_crystal < skill->Cost) return;
        Order(Kind::ReleaseSkill, {std::stoi(skill->Id), 0, 0, 0});
        _crystal -= skill->Cost;
        _nextCast = _second + _manner.castPause;
    }

    void Hurry() {
        if (_second < _nextHurry) return;
        Order(Chance(holds) ? Kind::Wait : Kind::Rush);
        _nextHurry = _second + hurryPause;
    }

    World& _world;
    const SDBattle& _battle;
    const Protocol::PlayerInfo& _player;
    const Manner& _manner;
    const int _haste, _hesitation;
    std::vector<const SDHeroCard*> _troops, _heroes, _mercenaries;
    std::vector<const SDSkillCard*> _skills;
    std::vector<Slot> _slots;

    int _second = 0, _wave = 0, _segment = 0, _frame = 0, _nextCast = 0, _nextHurry = 0, _nextPurchase = 0;
    int _gold, _crystal, _crystalLevel = 0;
    const SDHeroCard* _source;          // of the crystal
    const SDHeroCard* _wish = nullptr;  // and for which slot
    Slot* _slot = nullptr;
    std::vector<Command> _plan;
};

}  // namespace

std::vector<Command> PlanBattle(World& world, const SDBattle& battle, const Protocol::PlayerInfo& player) {
    return Planner(world, battle, player).Make();
}

}  // namespace ZQ::Server
