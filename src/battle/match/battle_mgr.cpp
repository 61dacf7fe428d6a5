/*
 * Holds what the kinds of battle share: a table of makers by battle type, the start values of
 * players and teams, and the way to end the game. The constructor needs FightCommonMgr with its
 * battle data in place and publishes the new object as instance. InitPlayer then equips players
 * and teams, and the frame phases pass the work on to the managers of players, characters and
 * buildings.
 */
#include "battle/match/battle_mgr.h"

#include <array>

#include "battle/frame/a_star_util.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/state_hash.h"
#include "battle/match/building_mgr.h"
#include "battle/match/one_versus_one_battle_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "battle/units/team_helper.h"
#include "battle/view.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"

namespace ZQ {

namespace {

// By type. The climb of the tower brings its own rules.
std::array<BattleMgr::Maker, 10>& Makers() {
    // Built on first use, so SetMaker finds the table ready even during static initialisation. The
    // climbtower entry is null until SetMaker fills it.
    static auto makers = [] {
        std::array<BattleMgr::Maker, 10> all;
        all.fill([]() -> std::shared_ptr<BattleMgr> { return std::make_shared<OneVersusOneBattleMgr>(); });
        all[static_cast<int>(BattleType::climbtower)] = nullptr;
        return all;
    }();
    return makers;
}

}  // namespace

void BattleMgr::SetMaker(BattleType type, Maker maker) { Makers()[static_cast<int>(type)] = maker; }

BattleMgr::Maker BattleMgr::FindMaker(BattleType type) { return Makers()[static_cast<int>(type)]; }

BattleMgr::BattleMgr()
    : _sdBattle(*FightCommonMgr::instance->sdBattle()),
      _maxWave(_sdBattle.MaxRound),
      _spawnHeroWave(_sdBattle.HeroUnlockRound) {
    instance = this;
}

BattleMgr::~BattleMgr() {
    // A newer battle may have taken over instance already, and its pointer must survive the end of
    // this one.
    if (instance == this) instance = nullptr;
}

// The player in except gets no gold, crystal or character here, but his team still gets its hit
// points.
void BattleMgr::InitPlayer(const Player* except) {
    const auto cell = [this](PlayerSeat seat) -> AStarNode* {
        // Only the first seat of each side has a cell. For other seats, or a place with fewer than
        // two numbers, CreateCharacter is given null.
        if (seat != PlayerSeat::Left_1 && seat != PlayerSeat::Right_1) return nullptr;
        const auto& place = seat == PlayerSeat::Left_1 ? _sdBattle.SubstrateA : _sdBattle.SubstrateB;
        return place.size() < 2 ? nullptr : AStarUtil::GetAStarNode(place[0], place[1]);
    };
    for (Player* player : PlayerMgr::instance->playerList()) {
        if (player == except) continue;
        player->InitGold(_sdBattle.GoldOrigin);
        player->InitCrystal(_sdBattle.CrystalOrigin, _sdBattle.CrystalCardId);
        player->SetVirtualCharacte(CharacterMgr::instance->CreateCharacter(player, cell(player->seat()),
                                                                           SDCard::GetElement(_sdBattle.SubstrateId)));
    }
    for (Team* team : TeamHelper::instance->teamList()) team->InitHP(_sdBattle.MaxHp);
}

void BattleMgr::Update(int frame) { PlayerMgr::instance->Update(frame); }

void BattleMgr::LateUpdate(int) { CharacterMgr::instance->LateUpdate(); }

void BattleMgr::RenderFrameUpdate() {
    for (const Building* building : BuildingMgr::instance->buildingList()) building->look().RenderFrameUpdate();
}

void BattleMgr::AddTo(StateHash& hash) const {
    hash.Add(_curWave);
    hash.Add(_spawnNextWaveFrame);
}

void BattleMgr::GameOver(BattleResult result) { FightCommonMgr::instance->GameOver(result); }

bool BattleMgr::CheckCanBeAI() const {
    // Both minimums must be met. std::ssize is signed, which keeps the comparison with the table's
    // number signed too.
    return _curWave >= _sdBattle.SaveAIMinRounds &&
           std::ssize(BuildingMgr::instance->buildingList()) >= _sdBattle.SaveAIMinUnits;
}

}  // namespace ZQ
