/*
 * Builds a battle in stages and ends it. Create finds the table row and the map, LoadRecordData
 * brings seed, players and cards, and Init adds the managers that need those players. The clock
 * then calls back into BeginLockStepMgr through a hook that Init sets, and from there the lock
 * step runs. GameOver fixes the result and the last frame once, and tells the rules of the mode
 * before the registered listener. The two groups of managers are owned here, and Clear drops them
 * both.
 */
#include "battle/frame/fight_common_mgr.h"

#include <algorithm>

#include "base/files.h"
#include "base/log.h"
#include "base/reflect.h"
#include "battle/frame/a_star_util.h"
#include "battle/frame/ai_commad_mgr.h"
#include "battle/frame/battle_host.h"
#include "battle/frame/break_through_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/commander_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/portal_node_helper.h"
#include "battle/frame/random_helper.h"
#include "battle/frame/record.h"
#include "battle/frame/simulate_mgr.h"
#include "battle/frame/state_hash.h"
#include "battle/frame/time_mgr.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/skills/skill_aura.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/character_mgr.h"
#include "battle/units/team_helper.h"
#include "battle/view.h"
#include "data/tables/battle.h"

namespace ZQ {

// The members begin in this order and end the other way round.
struct FightCommonMgr::Field {
    LockStepEngine lockStepEngine;
    SimulateMgr simulateMgr;
    PlayerMgr playerMgr;
    CardDataMgr cardDataMgr;
    RandomHelper randomHelper;
    TeamHelper teamHelper;
    PortalNodeHelper portalNodeHelper;
    SubStrateGroupData subStrateGroupData;
    AStarUtil aStarUtil;
};

// Made in Init, when the players are known. battleMgr stays empty until Init fills it; being last,
// it is released before the managers above it are destroyed.
struct FightCommonMgr::Rules {
    CharacterMgr characterMgr;
    LiveAuras liveAuras;
    BuffMgr buffMgr;
    BreakThroughMgr breakThroughMgr;
    CommanderMgr commanderMgr;
    AICommadMgr aiCommadMgr;
    TimeMgr timeMgr;
    BattleReportMgr battleReportMgr;
    BuildingMgr buildingMgr;
    std::shared_ptr<BattleMgr> battleMgr;
};

std::unique_ptr<FightCommonMgr> FightCommonMgr::Create(const std::string& battleID, BattleView* view,
                                                       BattleHost* host) {
    // The former battle gives up its managers before the new ones are made, so the two never
    // overlap. Its object stays with its owner, only emptied.
    if (instance) instance->Clear();
    const SDBattle* row = SDBattle::GetElement(battleID);
    // A missing row and an unknown type name both leave this empty, so the test below must look at
    // it before FindMaker gets the value.
    const auto type = row ? EnumFromName<ZQ::BattleType>(row->BattleType) : std::nullopt;
    if (!type || !BattleMgr::FindMaker(*type)) {
        EngineLog("No battle \"", battleID,
                  row ? "\": nobody knows the rules of " + row->BattleType : "\" in the table");
        return nullptr;
    }
    std::unique_ptr<FightCommonMgr> battle(new FightCommonMgr(*row, *type, view, host));
    // Without a map the battle made above is destroyed on return, and its destructor clears the
    // managers again.
    return battle->LoadPath() ? std::move(battle) : nullptr;
}

FightCommonMgr::FightCommonMgr(const SDBattle& sdBattle, ZQ::BattleType battleType, BattleView* view, BattleHost* host)
    : _sdBattle(&sdBattle), _battleType(battleType) {
    static BattleView noView;
    _view = view ? view : &noView;
    // The parameter hides the method of the same name, hence `this->`.
    this->host(host);
    _field = std::make_unique<Field>();
}

FightCommonMgr::~FightCommonMgr() { Clear(); }

// A replay has all its frames at once, and so has a local battle: there it means nothing.
bool FightCommonMgr::isCatchingUp() {
    // At 20 frames a second the limit is 40 frames: a key frame 41 ahead of the current one counts
    // as catching up, one 40 ahead does not.
    return instance && instance->host().multiPlayerMode() && !instance->host().isRecord() &&
           LockStepHelper::isReConnect();
}

// The rules go before the field, because they work on its players and map. A second call finds
// both already empty, as when the destructor runs after Create has cleared this battle.
void FightCommonMgr::Clear() {
    _rules.reset();
    _field.reset();
    _inited = _gameStart = false;
    // By the time a former battle is destroyed, a newer one may hold `instance`; that entry must
    // stay.
    if (instance == this) instance = nullptr;
}

void FightCommonMgr::host(BattleHost* host) {
    static BattleHost noHost;
    _host = host ? host : &noHost;
}

bool FightCommonMgr::LoadPath() {
    const auto text = LoadText("PathData/" + _sdBattle->ScenePath, ".txt");
    std::vector<std::string> lines;
    // Splits the text at line feeds. On the last line find returns npos, which min turns into the
    // size, and begin then passes the size and ends the loop. "a\nb" gives "a" and "b"; a line
    // feed at the very end adds one empty line. Without a text there are no lines, and LoadMap
    // decides about that.
    for (std::size_t begin = 0; text && begin <= text->size();) {
        const std::size_t end = std::min(text->find('\n', begin), text->size());
        lines.push_back(text->substr(begin, end - begin));
        begin = end + 1;
    }
    if (!AStarUtil::LoadMap(lines)) return false;
    _view->MapLoaded();
    return true;
}

// All players are checked before anything is changed, so refused data leaves the seed and the
// players as they were.
bool FightCommonMgr::LoadRecordData(const Record& record, int ownNumberID) {
    std::vector<const RecordPlayer*> players;
    for (const RecordPlayer& player : record.recordPlayerList) {
        if ((player.seat != 1 && player.seat != 2) || !player.cards.present()) {
            EngineLog("Refused start data: player ", player.numberID, " has seat ", player.seat, " and ",
                      player.cards.size(), " cards");
            return false;
        }
        players.push_back(&player);
    }
    // Players are made in the order of their seats, however the record lists them. Stable, so that
    // two on the same seat keep the order of the record.
    std::ranges::stable_sort(players, {}, &RecordPlayer::seat);

    // Before players and cards, so that any number drawn from here on follows from this seed.
    RandomHelper::instance->InitWithSeed(record.randomSeed);
    PlayerMgr& playerMgr = _field->playerMgr;
    for (const RecordPlayer* from : players) {
        // The seat doubles as the number of the team; the check above limits the cast to 1 and 2.
        // A missing nickname becomes an empty one.
        Player* player = playerMgr.InitPlayer(from->nickname.value_or(""), from->numberID, from->isAI == 1, from->seat,
                                              from->portrait, static_cast<TeamNum>(from->seat));
        player->SetIntergral(from->integral);
        _field->cardDataMgr.RecvCardFromServer(from->numberID, from->cards, from->defaultCards);
    }
    // The default choice is made first and stays when nobody has ownNumberID.
    playerMgr.InitOwnPlayer();
    if (Player* own = playerMgr.GetPlayerByNumberID(ownNumberID)) playerMgr.SetOwnPlayer(own);
    return true;
}

// Needs LoadRecordData before it, for the own player. After Clear it fails too, since `_field` is
// gone.
bool FightCommonMgr::Init() {
    if (!_field || !_field->playerMgr.ownPlayer()) {
        EngineLog("A battle without players cannot begin");
        return false;
    }
    _rules = std::make_unique<Rules>();
    // The clock belongs to `_rules` and so to this object, which is why the hook may keep `this`.
    // It is set here, before anybody can start the clock.
    _rules->timeMgr.onBeginLockStep = [this](long long startTime) { BeginLockStepMgr(startTime); };
    // Create refused types without a maker, so there is one to call here.
    _rules->battleMgr = BattleMgr::FindMaker(_battleType)();
    _rules->battleMgr->Register();  // before any unit: it comes first in every frame
    _rules->battleMgr->Init();
    _inited = true;
    return true;
}

// The listener runs while gameStart() is still false; the rules of the mode follow when the engine
// has begun. Reads `_rules`, so Init must have run.
void FightCommonMgr::BeginLockStepMgr(long long startTime) {
    if (OnBeginLockStepMgr) OnBeginLockStepMgr();
    _gameStart = true;
    LockStepEngine::Begin(startTime);
    _rules->battleMgr->BeginLockStep();
}

void FightCommonMgr::ResgisterGameResult(std::function<void(BattleResult, int)> callback) {
    _onGameResult = std::move(callback);
}

// Perfect means that the winning side kept all its hp: the own team after a win, the competitor's
// after a loss. With a MaxHp of 3000, a win at 3000 becomes PerfectWin and a win at 2999 stays
// Win. Other results, and a side without a team, pass unchanged.
BattleResult FightCommonMgr::CheckResultIsPerfectResut(BattleResult result) const {
    const auto untouched = [this](const Team* team) { return team && team->hp() == _sdBattle->MaxHp; };
    const PlayerMgr& players = _field->playerMgr;
    if (result == BattleResult::Win && untouched(players.ownTeam())) return BattleResult::PerfectWin;
    if (result == BattleResult::Lose && untouched(players.competitorTeam())) return BattleResult::PerfectLose;
    return result;
}

// result() and endFrame() are final before the rules of the mode hear of the end, but gameOver()
// turns true only after they have finished. The listener comes last and sees all of it settled.
void FightCommonMgr::GameOver(BattleResult result) {
    if (_gameOver) return;
    _result = CheckResultIsPerfectResut(result);
    _endFrame = LockStepHelper::curFrame();
    // Stops the engine at the next test of its loop; a frame that is under way still runs to its
    // end.
    LockStepHelper::SetGameOver();
    _rules->battleMgr->OnGameOver(_result);
    _gameOver = true;
    _gameStart = false;
    if (_onGameResult) _onGameResult(_result, _endFrame);
}

// Needs a battle that was not cleared, as it reads `_field`. It does not touch `_rules`, so what
// those managers hold is not added from here.
std::uint64_t FightCommonMgr::StateHash() const {
    ZQ::StateHash hash;
    _field->randomHelper.AddTo(hash);
    _field->playerMgr.AddTo(hash);
    _field->cardDataMgr.AddTo(hash);
    _field->teamHelper.AddTo(hash);
    for (const auto& slot : SubStrateGroupData::allSubStrate()) slot->AddTo(hash);
    SimulateMgr::AddTo(hash);
    return hash.value();
}

}  // namespace ZQ
