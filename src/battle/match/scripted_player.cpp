/*
 * Sets up the record of a two-player battle and plays for one of the players by seeded random
 * choices. Think is called before each frame, acts on one frame in fifteen, and tries the rarer
 * actions before it falls through to Build. Build pursues a wish, the slot and card that Wish
 * picked, over as many turns as the money needs. What it decides goes through Do, which writes the
 * command to the record and then hands it to BattleMsgMgr.
 */
#include "battle/match/scripted_player.h"

#include "battle/frame/a_star_node.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/player_command.h"
#include "battle/match/building.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/skill_type.h"
#include "battle/units/character_mgr.h"
#include "battle/units/team_helper.h"
#include "data/tables/cards.h"
#include "data/tables/skills.h"

namespace ZQ {

using Kind = PlayerCommandType;

Record ScriptedDuel(int seed, const std::string& battleID) {
    std::mt19937 random(seed);
    Record record;
    record.battleID = battleID;
    record.randomSeed = seed;
    record.mainPlayerNumberID = 1;
    for (const int number : {1, 2}) {
        RecordPlayer& player =
            record.recordPlayerList.emplace_back(number, number == 1 ? "Anna" : "Ben", 1000, number, 0, number);
        // One draw is made per pair, even where both cards are the same, and an odd number picks
        // the first. std::mt19937 yields the same sequence everywhere, so a seed settles both
        // decks.
        for (const auto& [card, instead] : {std::pair{"1001", "1016"},
                                            {"1003", "1014"},
                                            {"1004", "1004"},
                                            {"1005", "1005"},
                                            {"1011", "1011"},
                                            {"1012", "1012"},
                                            {"1006", "1015"}})
            player.defaultCards.push_back(random() % 2 ? card : instead);
        for (const char* card : {"1101", "1102", "1103", "1104", "1105", "1107", "1108"})
            player.defaultCards.push_back(card);
        // Copied before the last two cards are added: defaultCards holds 7 + 7 = 14, cards holds
        // 16.
        player.cards = player.defaultCards;
        for (const char* card : {"1007", "1010"}) player.cards.push_back(card);
    }
    return record;
}

// The player must already exist in PlayerMgr, and the record must outlive this object, which keeps
// references to both.
ScriptedPlayer::ScriptedPlayer(int number, int seed, Record& record)
    : _player(*PlayerMgr::instance->GetPlayerByNumberID(number)), _random(seed), _record(record) {}

void ScriptedPlayer::Think() {
    constexpr int PAUSE = 15;  // frames
    // Player 1 acts on frames 1, 16, 31 and player 2 on 2, 17, 32, so they never act on the same
    // frame. A number of 15 or above would never match.
    if (LockStepEngine::curFrame() % PAUSE != _player.numberID()) return;
    // The roll comes before the check here and below, so each line reached uses up a draw whatever
    // the battle's state. Reordering these lines changes what a given seed plays.
    if (Chance(3) && _player.CheckCrystalCanUpgrade()) return Do(Kind::UpgradeCrystalCmd);
    // A skill that cannot be cast does not cost the turn; the choices below still get their
    // chance.
    if (Chance(25) && CastSkill()) return;
    if (Chance(3) && _player.CheckRushCD()) return Do(Chance(70) ? Kind::Rush : Kind::Wait);
    if (Chance(3) && _player.CheckCanRefresh()) return Do(Kind::RefreshCard);
    if (Chance(1)) return Do(Kind::ChatCmd, {1});
    Build();
}

void ScriptedPlayer::Do(Kind type, List<int> parameters) {
    const Command& command = _record.records.emplace_back(LockStepEngine::curFrame(), _player.numberID(),
                                                          std::move(parameters), static_cast<int>(type));
    BattleMsgMgr::RecvCommand(command);
}

bool ScriptedPlayer::CastSkill() {
    const auto& cards = CardDataMgr::instance->GetSkillCardList(_player.numberID());
    const std::string id = cards.empty() ? "" : Any(cards)->Id;
    if (!_player.CheckIsCrystalEnoughToSkill(id)) return false;
    const SkillBase* skill = SkillController::GetSkillData(SDSkillCard::GetElement(id)->SkillId);
    // Skills for the own side aim at its front unit, others at the front unit of the competitor.
    const bool forOwn = skill->Target == static_cast<int>(SkillTargetFaction::Alliance);
    const Team* side = forOwn ? _player.team() : TeamHelper::instance->GetCompetitorTeam(_player.team());
    const Character* front = CharacterMgr::instance->GetFrontCharacte(side->teamNum());
    // With no unit to aim at nothing is sent, and false lets Think go on.
    if (!front) return false;
    Do(Kind::ReleaseSkill, {std::stoi(id), front->curNode->x, front->curNode->y, 0});
    return true;
}

void ScriptedPlayer::Build() {
    // A standing wish is dropped on 3 turns in 100, so one that stays too dear does not block
    // building for good.
    if (_card.empty() || Chance(3)) Wish();
    // Wish can leave the card empty, so it is tested again here.
    if (_card.empty() || !_player.CheckIsMoneyEnoughToBuild(_card)) return;
    const SubStrate* slot = SubStrateGroupData::Find(_slot);
    // Whether to create or upgrade is decided now, by what stands in the slot when the money is
    // there. _slot is set together with _card, so a non-empty card comes with a slot.
    Do(slot->currentBuilding() ? Kind::UpgradeBuilding : Kind::CreateBuilding, {_slot, std::stoi(_card)});
    _card.clear();
}

void ScriptedPlayer::Wish() {
    _card.clear();
    std::vector<const SubStrate*> free, complete, others;
    for (const auto& slot : SubStrateGroupData::allSubStrate()) {
        if (slot->seat() != _player.seat() || slot->subStrateType() != SubStrateType::hero) continue;
        // Sorts the player's own hero slots into empty ones, those whose building has no further
        // upgrade, and those that can still be upgraded.
        const Building* building = slot->currentBuilding();
        (!building ? free : building->GetUpgradeBranchList().empty() ? complete : others).push_back(slot.get());
    }
    // Upgrades if no slot is empty, else in 30 of 100 cases; of several branches the first is
    // taken.
    if (!others.empty() && (free.empty() || Chance(30))) {
        const SubStrate* slot = Any(others);
        _slot = slot->id();
        _card = slot->currentBuilding()->GetUpgradeBranchList()[0];
    } else if (!free.empty()) {
        // A copy, so the mercenaries added below, each with a chance of 10 in 100, do not enter
        // the real hand.
        auto hand = CardDataMgr::instance->GetCardList(_player.numberID());
        for (const SDCard* card : CardDataMgr::instance->GetMercenaryCard(_player.numberID()))
            if (Chance(10)) hand.push_back(card);
        const std::string& card = Any(hand)->Id;
        // Leaves the card empty, so the next turn that reaches Build wishes again.
        if (!_player.CheckIsPopulationEnoughToBuild(card) || !_player.CheckHeroCanBuild(card)) return;
        _slot = Any(free)->id();
        _card = card;
    } else if (!complete.empty() && Chance(10)) {
        // Reached only when every hero slot of the player holds a fully upgraded building; selling
        // one makes room for a new wish.
        Do(Kind::SoldBuilding, {Any(complete)->id()});
    }
}

}  // namespace ZQ
