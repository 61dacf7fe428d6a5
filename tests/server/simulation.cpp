/*
 * Plays one client's battle in lock step and records a state hash per frame. Take and CatchUp hand
 * commands to the message manager, Take also raises the frame limit, and Run plays up to that
 * limit. The engine, the message manager and the slots are reached through statics, so the state
 * belongs to the process and not to a Simulation.
 */
#include "simulation.h"

#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/player_command.h"
#include "battle/frame/record.h"
#include "battle/frame/server_game_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "data/tables/cards.h"

namespace ZQ {
namespace {

std::vector<const SubStrate*> SlotsOf(int numberID) {
    std::vector<const SubStrate*> slots;
    // numberID must belong to a player of this battle.
    const auto seat = PlayerMgr::instance->GetPlayerByNumberID(numberID)->seat();
    for (const auto& slot : SubStrateGroupData::allSubStrate())
        if (slot->seat() == seat && slot->subStrateType() == SubStrateType::hero) slots.push_back(slot.get());
    return slots;
}

}  // namespace

Simulation::Simulation(const Record& start, int ownNumber) : _battle(ServerGameMgr::Begin(start, ownNumber)) {
    // Replaces the limit that an earlier battle may have left in the static engine.
    LockStepEngine::SetNextKeyFrame(0);
}

Simulation::~Simulation() = default;

void Simulation::Take(const Protocol::ServerPushInterface::OnKeyFrame& keyFrame) {
    // Commands go in before the limit rises, so a released frame has its commands by the time Run
    // plays it.
    for (const auto& command : keyFrame.commands) BattleMsgMgr::RecvCommand(command);
    LockStepEngine::SetNextKeyFrame(keyFrame.nextKeyFrame);
}

void Simulation::CatchUp(const List<Command>& history) { BattleMsgMgr::RecvHistory(history); }

void Simulation::Run() {
    while (!isOver() && frame() < released()) {
        // Update takes a time, not a frame: at frame 4 it gets five intervals.
        LockStepEngine::Update((frame() + 1) * LockStepEngine::frameInterval());
        hashes.push_back(_battle->StateHash());
    }
}

int Simulation::frame() const { return LockStepEngine::curFrame(); }
int Simulation::released() const { return LockStepEngine::nextKeyFrame(); }
bool Simulation::isOver() const { return _battle->gameOver(); }
BattleResult Simulation::result() const { return _battle->result(); }

int Simulation::CountBuildings(int numberID) const {
    int count = 0;
    for (const SubStrate* slot : SlotsOf(numberID)) count += slot->currentBuilding() != nullptr;
    return count;
}

Protocol::ServerInterFace::Fight::FightHandler::Fight Simulation::AnyWish(std::mt19937& random, int numberID) const {
    // The size is the divisor, so the list must not be empty.
    const auto any = [&](const auto& from) { return from[random() % from.size()]; };
    const auto& skills = CardDataMgr::instance->GetSkillCardList(numberID);
    // About one wish in four is a skill; the number is drawn even if there are none.
    if (random() % 4 == 0 && !skills.empty())
        return {
            frame() + 17, static_cast<int>(PlayerCommandType::ReleaseSkill), {std::stoi(any(skills)->Id), 6, 20, 0}};
    return {frame() + 17,
            static_cast<int>(PlayerCommandType::CreateBuilding),
            {any(SlotsOf(numberID))->id(), std::stoi(any(CardDataMgr::instance->GetCardList(numberID))->Id)}};
}

}  // namespace ZQ
