/*
 * Runs a climb frame by frame. Update switches between a preparation, which ends in
 * GenerateNextWave, and a fight, which ends once no enemy has been seen for some frames. SpawnAI
 * draws the wave's cards and SpawnAIInterval puts them out in batches through timed actions. A
 * cleared wave is reported, and after a pause OnOneWaveOver clears the board, starts the next
 * preparation and pays the salary; the last wave ends the game instead. _curWave counts the waves
 * begun and so is also the index of the next one.
 */
#include "game/modes/tower/tower_climb_battle_mgr.h"

#include <algorithm>
#include <limits>

#include "base/log.h"
#include "base/text.h"
#include "battle/frame/a_star_util.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/random_helper.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/idle_state.h"
#include "battle/view.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/modes.h"
#include "engine/clock.h"
#include "game/cards/card_rows.h"
#include "game/core/device/memory_helper.h"
#include "game/core/ui/note_controller.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/camera_mgr.h"
#include "game/modes/tower/tower_ui.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "net/messages/tower.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

using ReportedHero = Protocol::ServerInterFace::SceneConnector::TowerHandler::FinishTowerWave::Hero;

// A row ID that is no number is reported as 0. The fixed-point distance goes out in thousandths.
ReportedHero GenerateHeroData(const SDHeroCard& row) {
    return {.id = ParseNumber<int>(row.Id).value_or(0),
            .attackBase = row.AttackBase,
            .attackDistance = row.AttackDistance.GetOriginalVal(FixedNumRatio::Permill),
            .attackCd = row.AttackCd,
            .armorValue = row.ArmorValue,
            .hpFull = row.HpFull,
            .walkSpeed = row.WalkSpeed,
            .basicCard = row.BasicCard,
            .cost = row.Cost,
            .manaFull = row.ManaFull,
            .manaRecoveryRate = row.ManaRecoveryRate};
}

// Units count as the same when they refer to the same row object. Units of rows A, B, A give A, B,
// in order of first appearance.
std::vector<const SDHeroCard*> DistinctRowsOf(const std::vector<Character*>& units) {
    std::vector<const SDHeroCard*> rows;
    for (const Character* unit : units)
        if (std::ranges::find(rows, &unit->heroCarData()) == rows.end()) rows.push_back(&unit->heroCarData());
    return rows;
}

// The list must not be empty, since the upper bound would then be -1; the callers test this first.
int DrawIndexOf(const auto& list) { return RandomHelper::RandomBattleInt(0, static_cast<int>(list.size()) - 1); }

// A copy, since the caller may take them off the board.
std::vector<Character*> OwnUnits() {
    return CharacterMgr::instance->GetTeamCharacters(PlayerMgr::instance->ownTeam()->teamNum());
}

// Cards alone are booked here, as gold and diamonds wait in awardCredits. The list handed to
// BookAward is discarded.
void BookWaveCards(const List<Protocol::Award>& awardList) {
    ItemAwardList unseen;
    for (const Protocol::Award& award : awardList)
        if (static_cast<AwardType>(award.awardType) == AwardType::Card) CommondAwardHelper::BookAward(award, unseen);
}

}  // namespace

TowerClimbBattleMgr* TowerClimbBattleMgr::Current() { return dynamic_cast<TowerClimbBattleMgr*>(instance); }

void TowerClimbBattleMgr::Init() {
    InitPlayer(PlayerMgr::instance->npcPlayer());
    UpdateWaveInfo();
    _sdTower = SDTower::GetElement(_sdBattle.ClimbTower);
    if (!_sdTower) {
        EngineLog("Battle ", _sdBattle.Id, " has no tower \"", _sdBattle.ClimbTower, "\"");
        // An empty tower takes the place of the missing row, so the other methods can use _sdTower
        // untested and WaveAt finds no wave. It is static because the pointer outlives this call.
        static const SDTower withoutWaves;
        _sdTower = &withoutWaves;
    }
    _salary = _sdTower->SalaryOrigin;
    Prepare(_sdTower->FirstDeployTime, 0);
}

// No frame reaches a key frame at the largest int, so the climb is not held up by one.
void TowerClimbBattleMgr::BeginLockStep() { LockStepHelper::SetNextKeyFrame(std::numeric_limits<int>::max()); }

// Not the base's, so there is no income of crystal.
void TowerClimbBattleMgr::Update(int frame) {
    if (_isPreparationStage) {
        if (frame >= _spawnNextWaveFrame) GenerateNextWave();
        return;
    }
    if (_waitForNextWave) return;
    if (CharacterMgr::instance->IsCharacterInScene(PlayerMgr::instance->npcPlayer()->team())) _startCheckFrame = frame;
    // With the last enemy seen at frame 100, frames 101 to 105 return here and frame 106 goes on.
    if (frame - _startCheckFrame <= _checkFrame) return;
    // _curWave was raised when this wave began, so equality means that the last wave is cleared.
    if (_curWave == _maxWave)
        GameOver(CaculateGameResult());
    else
        OnOneWaveOverDelay();
}

// ---- A wave comes

const SDTowerWave* TowerClimbBattleMgr::WaveAt(int index) const {
    return index < std::ssize(_sdTower->WaveList) ? SDTowerWave::GetElement(_sdTower->WaveList[index]) : nullptr;
}

const SDTowerWave* TowerClimbBattleMgr::GetCurrentTowerWave() const { return WaveAt(_curWave); }

const SDTowerWave* TowerClimbBattleMgr::GetNextTowerWave() const { return WaveAt(_curWave + 1); }

void TowerClimbBattleMgr::UpdateWaveInfo() {
    const auto segments = std::min(std::ssize(_sdBattle.Round), std::ssize(_sdBattle.MaxPopulation));
    // Must run after each change of _curWave, since a number that is passed over would never match
    // and would block the later entries. With Round 0, 5 and MaxPopulation 6, 8, read from the
    // first entry, the limit is 6 at once and 8 when five waves have begun.
    if (_specialRoundIndex < segments && _sdBattle.Round[_specialRoundIndex] == _curWave)
        _curMaxPopulation = _sdBattle.MaxPopulation[_specialRoundIndex++];
}

void TowerClimbBattleMgr::Prepare(int ms, int fromFrame) {
    _spawnNextWaveIntervalFrame = LockStepHelper::ConvertTimeToFrame(ms);
    _spawnNextWaveFrame = fromFrame + _spawnNextWaveIntervalFrame;
    _isPreparationStage = true;
}

void TowerClimbBattleMgr::GenerateNextWaveDirectly() {
    // The wave still comes out of Update, one frame later, and not out of the caller.
    if (_isPreparationStage) _spawnNextWaveFrame = LockStepHelper::curFrame() + 1;
}

void TowerClimbBattleMgr::GenerateNextWave() {
    if (_curWave >= _maxWave) return;
    for (Building* building : BuildingMgr::instance->buildingList()) building->CreateCharacter();
    // SpawnAI must come before the increment: with _curWave at 0 it reads WaveList[0]. Listeners
    // of OnSpawnArmy also still see the old number, while UpdateWaveInfo needs the new one.
    SpawnAI();
    OnSpawnArmy();
    ++_curWave;
    UpdateWaveInfo();
    _isPreparationStage = false;
}

void TowerClimbBattleMgr::SpawnAI() {
    _numOfAI = 0;
    _curWaveAICharacters.clear();
    _spawnCardList.clear();
    _curSDTowerWave = GetCurrentTowerWave();
    if (!_curSDTowerWave) return EngineLog("Tower ", _sdTower->Id, " has no wave ", _curWave + 1);
    std::vector<std::string> pool = _curSDTowerWave->SpawnCardID;
    // Draws without putting back, from a copy so that the table stays whole. With A, B, C and a
    // RandomCount of 2, B may come first and then A or C. A count above the pool's size takes the
    // whole pool.
    for (int i = 0; i < _curSDTowerWave->RandomCount && !pool.empty(); ++i) {
        const auto drawn = pool.begin() + DrawIndexOf(pool);
        _spawnCardList.push_back(*drawn);
        pool.erase(drawn);
    }
    SpawnAIInterval();
}

// One batch: the drawn cards one after the other, at last the random one, which each batch draws anew.
void TowerClimbBattleMgr::SpawnAIInterval() {
    if (!_curSDTowerWave) return;
    const SDTowerWave& wave = *_curSDTowerWave;
    const bool hasRandomCard = !wave.RandomCardID.empty();
    const std::string randomCard = hasRandomCard ? wave.RandomCardID[DrawIndexOf(wave.RandomCardID)] : "";
    const int drawnUnits = static_cast<int>(_spawnCardList.size()) * wave.SpawnCount;
    const int allUnits = drawnUnits + (hasRandomCard ? wave.RandomCardCount : 0);
    // Two drawn cards with a SpawnCount of 3 and a RandomCardCount of 2 give 6 and 8: units 0 to 2
    // are the first card, 3 to 5 the second, 6 and 7 the random one. The maximum keeps a negative
    // RandomCardCount from cutting the drawn units short. With a SpawnCount of 0 there are no
    // drawn units, so the division is not reached.
    for (int made = 1; _numOfAI < std::max(drawnUnits, allUnits); ++made) {
        SpawnUnit(_numOfAI < drawnUnits ? _spawnCardList[_numOfAI / wave.SpawnCount] : randomCard);
        // _numOfAI lives on between batches, so the next call continues where this one stopped. A
        // CountPerFrame of 0 is never met, and the whole wave comes in one batch.
        if (made != wave.CountPerFrame) continue;
        const FixedNum delay(wave.SpwanTimeInterval, FixedNumRatio::Permill);
        return LockStepHelper::RegisterTimeAction(delay, Callback::To<&TowerClimbBattleMgr::SpawnAIInterval>(this));
    }
}

// It counts also when it finds no place.
void TowerClimbBattleMgr::SpawnUnit(const std::string& cardID) {
    // Without this count a wave with no usable place would ask for the same unit again and again.
    ++_numOfAI;
    const List<int>& places = _curSDTowerWave->SpawnPosition;
    // Positions lie flat in pairs, and halving and doubling rounds the draw down to the start of
    // its pair: 5 gives 4, so entries 4 and 5 are used. An empty list or a last entry without a
    // partner leads to no cell.
    const int pair = places.empty() ? 0 : DrawIndexOf(places) / 2 * 2;
    AStarNode* cell = pair + 1 < std::ssize(places) ? AStarUtil::GetAStarNode(places[pair], places[pair + 1]) : nullptr;
    if (!cell) return EngineLog("Tower wave ", _curSDTowerWave->Id, " has no cell at position ", pair);
    Player* opponent = PlayerMgr::instance->npcPlayer();
    if (Character* unit = CharacterMgr::instance->CreateCharacter(opponent, cell, SDCard::GetElement(cardID)))
        _curWaveAICharacters.push_back(unit);
}

// ---- It is cleared

void TowerClimbBattleMgr::OnOneWaveOverDelay() {
    // Keeps Update from clearing the same wave again until OnOneWaveOver resets it.
    _waitForNextWave = true;
    CharacterIdle();
    HeroRows heroes;
    // Draws of 71 to 99 name the units, so about 29 reports in 100 do; the others carry an empty
    // list. The rows are gathered now because the own units leave the board before the next
    // preparation.
    if (engine::RandomInt(0, 100) > _towerCheckProb) {
        heroes = DistinctRowsOf(CharacterMgr::instance->GetAllCharacter());
        for (const SDHeroCard* enemy : DistinctRowsOf(_curWaveAICharacters)) heroes.push_back(enemy);
    }
    ReportWave(heroes);
    LockStepHelper::RegisterTimeAction(FixedNum(_delaySecond), Callback::To<&TowerClimbBattleMgr::OnOneWaveOver>(this));
}

void TowerClimbBattleMgr::CharacterIdle() {
    for (Character* unit : OwnUnits()) {
        CharacterStateController* states = unit->stateController();
        // As long as the delay before OnOneWaveOver, so the units stand still until they are taken
        // away.
        if (auto* idle = states->GetState<IdleState>(StateType::Idle)) idle->SetIdleTime(_delaySecond * 1000);
        states->SetNextState(StateType::Idle);
    }
}

void TowerClimbBattleMgr::OnOneWaveOver() {
    _waitForNextWave = false;
    ClearOwnerCharacter();
    Prepare(_sdTower->DeployTime, LockStepHelper::curFrame());
    SendSalaryToPlayer();
    if (MemoryHelper::instance) MemoryHelper::instance->ClearPool();
}

void TowerClimbBattleMgr::ClearOwnerCharacter() {
    for (Character* unit : OwnUnits()) {
        unit->look().PlayEffect(SDConstant::GetValue("BreakEffect"));
        unit->ClearCharacterDirectly();
    }
}

void TowerClimbBattleMgr::SendSalaryToPlayer() {
    for (Player* player : PlayerMgr::instance->playerList()) {
        player->AddGold(_salary, true);
        if (player == PlayerMgr::instance->ownPlayer()) OnSalarySend(_salary);
    }
    // Raised after the loop, so all players get the same sum. An origin of 100 and a rise of 20
    // pay 100 after the first wave and 120 after the second; the last wave pays nothing, as it
    // ends the game.
    _salary += _sdTower->SalaryRise;
}

// ---- The end

BattleResult TowerClimbBattleMgr::CaculateGameResult() const {
    return PlayerMgr::instance->ownTeam()->hp() > 0 ? BattleResult::Win : BattleResult::Lose;
}

void TowerClimbBattleMgr::OnGameOver(BattleResult result) {
    const auto& units = CharacterMgr::instance->GetAllCharacter();
    // The last wave skips OnOneWaveOverDelay, so it is reported here, without the draw. A lost
    // climb sends no report.
    if (IsWin(result)) ReportWave(DistinctRowsOf(units));
    for (Character* unit : units) unit->PlayAnim("idle");
    if (CameraMgr::instance) CameraMgr::instance->SetAllowMoveByPlayer(false);
    if (BattleUIMgr::instance) BattleUIMgr::instance->HideAll();
    if (TowerUI::instance) TowerUI::instance->Hide();
}

// ---- Awards

void TowerClimbBattleMgr::ReportWave(const HeroRows& heroes) {
    List<ReportedHero> heroCardList;
    // Marks the list as present even when no hero follows.
    heroCardList.present(true);
    for (const SDHeroCard* row : heroes) heroCardList.push_back(GenerateHeroData(*row));
    _getFinishTowerWaveDataSucess = false;
    _reportedWave = _curWave;
    // The reply may come when this battle is gone, so lives() is asked before a member is touched.
    // The wave is captured because _curWave may have moved on by then.
    const auto onReply = [this, lives = WatchLife(this), wave = _curWave,
                          since = Accout::statementNumber()](const auto& reply) {
        if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) {
            if (lives()) NoteController::ShowBattleNote(reply.errorMsg);
            return;
        }
        // Stands before the test of lives(), so that cards reach the collection even after the
        // battle has ended.
        BookWaveCards(reply.awardList);
        for (const Protocol::Award& award : reply.awardList) {
            Credit credit = CommondAwardHelper::CreditOf(award, 1, since);
            if (lives()) awardCredits.push_back(std::move(credit));
        }
        if (!lives()) return;
        // If waves 3 and 4 are both reported, a reply to 3 leaves this false and the reply to 4
        // sets it.
        _getFinishTowerWaveDataSucess = wave == _reportedWave;  // after an outage there are replies to several
        OnGetTowerWaveResult(reply.awardList);
    };
    PomeloMsgSender::SendFinishTowerWave(_curWave, heroCardList, onReply);
}

void TowerClimbBattleMgr::OnGetTowerWaveResult(const List<Protocol::Award>& awardList) {
    // A present list, even an empty one, replaces the cards and leaves the sums to grow; an absent
    // one sets both sums to 0 and keeps the cards.
    if (awardList.present())
        _cardList.clear();
    else
        _awardGold = _awardDiamond = 0;
    for (const Protocol::Award& award : awardList) {
        const auto type = static_cast<AwardType>(award.awardType);
        if (type == AwardType::Gold) _awardGold += award.awardDetail;
        if (type == AwardType::Diamond) _awardDiamond += award.awardDetail;
        if (type == AwardType::Card) _cardList.insert(_cardList.end(), award.cardList.begin(), award.cardList.end());
    }
    OnGetAward(_awardGold, _awardDiamond);
}

}  // namespace ZQ
