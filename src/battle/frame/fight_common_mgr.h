#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "battle/frame/battle_singleton.h"
#include "battle/match/battle_result.h"
#include "battle/match/battle_type.h"

namespace ZQ {

class BattleHost;
class BattleView;
struct Record;
struct SDBattle;

inline namespace Common {

// The battle. It owns everything that lives as long as the battle; all others hold plain pointers. Its managers are
// reached through their `instance`. Destroying it ends all of that, and the next battle starts from the same state as
// the first.
//
//     auto battle = FightCommonMgr::Create(battleID);  // map, slots, portals; ends a battle that still runs
//     battle->LoadRecordData(record, ownNumberID);     // seed, players and their cards
//     CardDataMgr::instance->InitPlayerCards();        // first hands
//     battle->Init();                                  // units, command queues, clock, the rules of the mode
//     TimeMgr::instance->BeginLockStep(SteadyNow());
//     ... once per rendered frame: TimeMgr::Update, then LockStepEngine::Update(TimeMgr::GetTimeSinceLockStep())
class FightCommonMgr : public BattleSingleton<FightCommonMgr> {
public:
    // None, with a log line, when the battle has no row, no known type or no map, or nobody knows the rules of its
    // type. View and host must outlive the battle; none: a local battle that nobody sees.
    static std::unique_ptr<FightCommonMgr> Create(const std::string& battleID, BattleView* view = nullptr,
                                                  BattleHost* host = nullptr);
    ~FightCommonMgr();

    // Players sorted by seat. The own player is the one of that number, else the first human, else the first. False,
    // and no player is made, when one sits elsewhere than on seat 1 or 2 or has no cards.
    bool LoadRecordData(const Record& record, int ownNumberID);
    bool Init();  // false when the rules cannot start

    void GameOver(BattleResult result);  // once
    BattleResult result() const { return _result; }
    int endFrame() const { return _endFrame; }  // the frame that ran when it ended
    void ResgisterGameResult(std::function<void(BattleResult, int endFrame)> callback);
    void Clear();  // ends the battle; the object is then empty

    // Makes up for what was missed: whatever is seen for a moment only is past, and would come all at once.
    static bool isCatchingUp();

    static bool isChampionShips(const std::string& battleType) { return battleType.starts_with("championships"); }

    bool inited() const { return _inited; }
    bool gameStart() const { return _gameStart; }
    bool gameOver() const { return _gameOver; }
    BattleType battleType() const { return _battleType; }
    const SDBattle* sdBattle() const { return _sdBattle; }
    BattleView& view() const { return *_view; }
    BattleHost& host() const { return *_host; }
    void host(BattleHost* host);  // none: a local battle

    // All that the rules read, after the last frame.
    std::uint64_t StateHash() const;

    std::function<void()> OnBeginLockStepMgr;

private:
    FightCommonMgr(const SDBattle& sdBattle, BattleType battleType, BattleView* view, BattleHost* host);
    bool LoadPath();
    void BeginLockStepMgr(long long startTime);
    BattleResult CheckResultIsPerfectResut(BattleResult result) const;

    const SDBattle* _sdBattle;
    BattleType _battleType;
    BattleView* _view;
    BattleHost* _host;
    bool _inited = false, _gameStart = false, _gameOver = false;
    BattleResult _result = BattleResult::Default;
    int _endFrame = 0;
    std::function<void(BattleResult, int endFrame)> _onGameResult;

    // The managers: what players and map need, then what the running battle adds.
    struct Field;
    struct Rules;
    std::unique_ptr<Field> _field;
    std::unique_ptr<Rules> _rules;
};

}  // namespace Common
}  // namespace ZQ
