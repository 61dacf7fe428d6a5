#include "server/battle_plan.h"

#include <algorithm>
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
#include "server/simulated.h"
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
    int hireWave;   // from which he hires mercenaries
    int camps;      // slots that he keeps for them
    int upgrades;   // at most
    int heroWave;   // from which he wants one
    int castPause;  // seconds
};
constexpr int all = 99;
constexpr Manner manners[] = {
    {8, 2, all, 5, 20},  // upgrades, before he builds another troop
    {0, 3, 4, 5, 20},    // mercenaries
    {8, 2, 5, 0, 20},    // an early hero
    {8, 2, 8, 5, 5},     // skills
};

// In turn by points, so that whoever a player meets one after the other plays differently.
const Manner& MannerOf(const World& world, int number) {
    const auto pointsOf = [&](int player) { return world.accounts().at(player).info.integral; };
    int weaker = 0;
    for (int other = firstSimulated; other <= lastSimulated; ++other) weaker += pointsOf(other) < pointsOf(number);
    return manners[weaker % std::size(manners)];
}

// From 3 to 0. A weak player hesitates so many seconds, wants his hero so many waves later, seldom casts, and leaves
// places empty.
int WeaknessAt(int points) { return std::clamp(3 - points / 400, 0, 3); }

// Plays the battle through in his head, second by second, with the gold and crystal that he can count on.
class Planner {
public:
    Planner(World& world, const SDBattle& battle, const Protocol::PlayerInfo& player)
        : _world(world),
          _battle(battle),
          _player(player),
          _manner(MannerOf(world, player.numberID)),
          _weakness(WeaknessAt(player.integral)),
          _gold(battle.GoldOrigin),
          _crystal(battle.CrystalOrigin),
          _source(SDHeroCard::GetElement(battle.CrystalCardId)) {
        for (const int id : SlotsOf(battle, player.seat))
            (std::ssize(_camps) < _manner.camps ? _camps : _slots).push_back({id});
        const auto listed = [](const std::string& cards) {
            return FromJson<std::vector<std::string>>(cards).value_or(std::vector<std::string>());
        };
        for (const std::string& card : listed(player.battleCardGroup)) {
            const SDHeroCard* row = SDHeroCard::GetElement(card);
            if (row && row->BasicCard != 1 && row->Cost > 0 && !row->Lansquenet)
                (CardDataMgr::IsHeroCard(card) ? _heroes : _troops).push_back(row);
            if (const SDSkillCard* skill = SDSkillCard::GetElement(card)) _skills.push_back(skill);
        }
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
                for (Slot& camp : _camps) camp.card = nullptr;  // it has marched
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
        int paid = 0;     // for what stands there
        int changed = 0;  // in which second
    };
    static constexpr int firstOrder = 2, spoils = 5, hurryPause = 15;  // seconds; gold a second; seconds
    static constexpr int holds = 20;                                   // of 100 times; else he rushes
    static constexpr int stays = 30;       // seconds before a sale, so that a client can have paid for it
    static constexpr int crystalWave = 6;  // from which he makes the crystal flow faster, and again as many waves later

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
        if (_source && _wave >= crystalWave * (_crystalLevel + 1) && !_source->CidAdvanceUnlock.empty()) {
            if (_gold < _source->Cost) return;
            Order(Kind::UpgradeCrystalCmd);
            _gold -= _source->Cost;
            _source = SDHeroCard::GetElement(_source->CidAdvanceUnlock[0]);
            ++_crystalLevel;
        }
        if (!_wish) Wish();
        if (!_wish || _gold < _wish->Cost || _second < _nextPurchase) return;
        _nextPurchase = _second + _weakness;
        if (_slot->card && !std::ranges::count(_slot->card->CidAdvanceUnlock, _wish->Id)) {
            Order(Kind::SoldBuilding, {_slot->id});
            _gold += _slot->paid / 2;
            *_slot = {_slot->id};
        }
        Order(_slot->card ? Kind::UpgradeBuilding : Kind::CreateBuilding, {_slot->id, std::stoi(_wish->Id)});
        _upgrades += _slot->card != nullptr;
        _gold -= _wish->Cost;
        _slot->paid += _wish->Cost;
        _slot->changed = _second;
        _slot->card = std::exchange(_wish, nullptr);
    }

    // Only what can be done: a client would try anything else for ever, and nothing behind it.
    void Wish() {
        std::vector<Slot*> free, incomplete, complete, camps;
        const bool mayUpgrade = _upgrades < _manner.upgrades;
        const int population = _battle.MaxPopulation[_segment];
        int places = population - _weakness / 2;
        bool hasHero = false;
        for (Slot& slot : _slots) {
            const bool isHero = slot.card && CardDataMgr::IsHeroCard(slot.card->Id);
            hasHero |= isHero;
            places -= slot.card != nullptr;
            if (!slot.card)
                free.push_back(&slot);
            else if (mayUpgrade && !slot.card->CidAdvanceUnlock.empty())
                incomplete.push_back(&slot);
            else if (!isHero && _second >= slot.changed + stays)
                complete.push_back(&slot);
        }
        for (Slot& camp : _camps)
            if (!camp.card && _wave >= _manner.hireWave) camps.push_back(&camp);
        if (places <= 0) free.clear();
        const bool wantsHero = !hasHero && _wave >= std::max(_manner.heroWave + _weakness, _battle.HeroUnlockRound);
        if (wantsHero && Wish(free.empty() ? complete : free, _heroes)) return;
        if (!incomplete.empty() && (free.empty() || _manner.upgrades == all)) {
            _slot = Any(incomplete);
            _wish = SDHeroCard::GetElement(Any(_slot->card->CidAdvanceUnlock));
            return;
        }
        const bool changes = population > _battle.MaxPopulation[0];  // while places are few, he keeps what he has
        if (!Wish(free, _troops) && !Wish(camps, _mercenaries) && changes) Wish(complete, _troops);
    }
    bool Wish(const std::vector<Slot*>& slots, const std::vector<const SDHeroCard*>& cards) {
        if (slots.empty() || cards.empty()) return false;
        _slot = Any(slots);
        _wish = Any(cards);
        return true;
    }

    void Cast() {
        if (_second < _nextCast || _skills.empty()) return;
        const SDSkillCard* skill = Any(_skills);
        if (_crystal < skill->Cost) return;
        Order(Kind::ReleaseSkill, {std::stoi(skill->Id), 0, 0, 0});
        _crystal -= skill->Cost;
        _nextCast = _second + _manner.castPause * (1 + _weakness);
    }

    void Hurry() {
        if (_second < _nextHurry) return;
        Order(Chance(holds) ? Kind::Wait : Kind::Rush);
        _nextHurry = _second + hurryPause + _weakness;
    }

    World& _world;
    const SDBattle& _battle;
    const Protocol::PlayerInfo& _player;
    const Manner& _manner;
    const int _weakness;
    std::vector<const SDHeroCard*> _troops, _heroes, _mercenaries;
    std::vector<const SDSkillCard*> _skills;
    std::vector<Slot> _slots, _camps;

    int _second = 0, _wave = 0, _segment = 0, _frame = 0, _nextCast = 0, _nextHurry = 0, _nextPurchase = 0;
    int _gold, _crystal, _crystalLevel = 0, _upgrades = 0;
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
