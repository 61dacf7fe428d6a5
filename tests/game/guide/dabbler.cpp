/*
 * Makes random but repeatable moves for the own player. Every decision draws from one seeded
 * generator, so the order of the draws is part of the result, and changing it changes all plans.
 * The chosen move goes through Order to CommanderMgr, dated one second ahead of the current frame.
 */
#include "guide/dabbler.h"

#include "battle/frame/card_data_mgr.h"
#include "battle/frame/commander_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/match/building.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "data/tables/cards.h"

namespace ZQ {

void Dabbler::operator()() {
    if (LockStepEngine::curFrame() % (2 * LockStepEngine::frameEachSecond()) != 0) return;
    if (_random() % 5 == 0)
        Cast();
    else
        BuildOrUpgrade();
}

void Dabbler::BuildOrUpgrade() {
    const auto& player = *PlayerMgr::instance->ownPlayer();
    std::vector<const SubStrate*> slots;
    for (const auto& slot : SubStrateGroupData::allSubStrate())
        if (slot->seat() == player.seat() && slot->subStrateType() == SubStrateType::hero) slots.push_back(slot.get());
    // Any takes a remainder by the size, so the list must hold at least one slot.
    const SubStrate* slot = Any(slots);
    const Building* building = slot->currentBuilding();
    if (!building)
        Order(PlayerCommandType::CreateBuilding,
              {slot->id(), std::stoi(Any(CardDataMgr::instance->GetCardList(player.numberID()))->Id)});
    else if (!building->GetUpgradeBranchList().empty())
        Order(PlayerCommandType::UpgradeBuilding, {slot->id(), std::stoi(Any(building->GetUpgradeBranchList()))});
}

// Somewhere in the middle of the board.
void Dabbler::Cast() {
    const auto& skills = CardDataMgr::instance->GetSkillCardList(PlayerMgr::instance->ownPlayer()->numberID());
    // Rows 3 to 7 and columns 14 to 27, drawn even when there is no skill to cast.
    const int row = 3 + _random() % 5, column = 14 + _random() % 14;
    if (!skills.empty()) Order(PlayerCommandType::ReleaseSkill, {std::stoi(Any(skills)->Id), row, column, 0});
}

void Dabbler::Order(PlayerCommandType type, List<int> parameters) {
    CommanderMgr::instance->PushCommand({LockStepEngine::curFrame() + LockStepEngine::frameEachSecond(),
                                         PlayerMgr::instance->ownPlayer()->numberID(), std::move(parameters),
                                         static_cast<int>(type)});
}

}  // namespace ZQ
