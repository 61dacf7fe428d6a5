#include "server/battle_plan.h"

#include <sstream>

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

constexpr int firstBuild = 2, buildPause = 4, skillPause = 12;  // seconds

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

// One that can never be built would hold up all behind it.
bool CanAlwaysBeBuilt(const std::string& card) {
    const SDHeroCard* row = SDHeroCard::GetElement(card);
    return row && row->BasicCard != 1 && !CardDataMgr::IsHeroCard(card) && !CardHelper::IsMercenaryCard(card);
}

template <class T>
T TakeAny(World& world, std::vector<T>& from) {
    const auto taken = from.begin() + world.Random(static_cast<int>(from.size()));
    const T value = *taken;
    from.erase(taken);
    return value;
}

}  // namespace

std::vector<Protocol::Command> PlanBattle(World& world, const SDBattle& battle, const Protocol::PlayerInfo& player) {
    std::vector<int> buildings, skills;
    for (const std::string& card :
         FromJson<std::vector<std::string>>(player.battleCardGroup).value_or(std::vector<std::string>())) {
        if (CanAlwaysBeBuilt(card)) buildings.push_back(std::stoi(card));
        if (SDSkillCard::GetElement(card)) skills.push_back(std::stoi(card));
    }

    std::vector<Protocol::Command> plan;
    int second = firstBuild;
    const auto add = [&](PlayerCommandType type, const List<int>& parameters, int pause) {
        plan.push_back(
            {second * LockStepEngine::frameEachSecond(), player.numberID, static_cast<int>(type), parameters});
        second += pause;
    };
    std::vector<int> slots = SlotsOf(battle, player.seat);
    const int places = battle.MaxPopulation.empty() ? 0 : battle.MaxPopulation.back();
    for (int i = 0; i < places && !slots.empty() && !buildings.empty(); ++i)
        add(PlayerCommandType::CreateBuilding,
            {TakeAny(world, slots), buildings[world.Random(static_cast<int>(buildings.size()))]}, buildPause);
    const int wave = battle.SpawnTime.empty() ? 0 : battle.SpawnTime.back() / 1000;
    while (!skills.empty() && second < wave * battle.MaxRound)
        add(PlayerCommandType::ReleaseSkill, {skills[world.Random(static_cast<int>(skills.size()))], 0, 0, 0},
            skillPause);
    return plan;
}

}  // namespace ZQ::Server
