/*
 * Runs battles between two scripted players, each from a seed one higher than the last. Play is
 * the outer loop: it clears the old battle, makes a record, loads the scene, calls Begin and waits
 * until the game is over. Meanwhile Frame feeds scaled time to the lock-step engine, and its
 * finished frames make both players think. Pausing, stepping and speed all work through the
 * engine's time scale.
 */
#include "game/match/battle_show.h"

#include <algorithm>

#include "base/setting.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/server_game_mgr.h"
#include "battle/match/player_mgr.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/static_data_loader.h"
#include "data/tables/battle.h"
#include "engine/clock.h"
#include "engine/host.h"
#include "engine/input.h"
#include "engine/scene.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/ui/ui_manager.h"
#include "game/hud/battle_show_panel.h"
#include "game/match/scene_battle_view.h"
#include "game/match/sub_strate_group.h"
#include "game/match/sub_strate_home_base.h"

namespace ZQ {

namespace {

constexpr int leftNumber = 1, rightNumber = 2;

// Scripted players try what they may not do yet, and nobody needs to be told.
class ShownBattle : public SceneBattleView {
    void Note(const Player&, const std::string&) override {}
};

}  // namespace

BattleShow::BattleShow() = default;
BattleShow::~BattleShow() = default;

void BattleShow::Created() {
    IDSHelper::curLanguage = LanguageOf(engine::Host::Current().systemLanguage());
    StaticDataLoader::LoadAllJson();
    _effectMgr = MakeService("EffectMgr");
}

void BattleShow::Started() {
    _seed = SettingInt("seed", engine::RandomInt(1, 1000000));
    Start(Play());
}

void BattleShow::Destroyed() { End(); }

engine::Routine BattleShow::Play() {
    for (;; ++_seed) {
        End();
        _record = ScriptedDuel(_seed, Setting("battle", "1"));
        const SDBattle* row = SDBattle::GetElement(*_record.battleID);
        if (!row || !engine::LoadScene(row->Scene)) co_return;
        co_await engine::NextFrame{};
        Begin();
        while (_battle && !_battle->gameOver()) co_await engine::NextFrame{};
        // Begin may have failed, or End may have run; the loop then stops instead of trying
        // another seed.
        if (!_battle) co_return;
        // The end is not to be watched at a speed chosen during the battle.
        SetSpeed(1);
        PlayDeadAnim();
        _panel->ShowResult();
        co_await engine::Seconds{8};
    }
}

void BattleShow::Begin() {
    _view = std::make_unique<ShownBattle>();
    _battle = ServerGameMgr::Begin(_record, leftNumber, _view.get());
    if (!_battle) return;
    _left.emplace(leftNumber, _seed, _record);
    // The negated seed gives the second player its own number, yet one seed still fixes both.
    _right.emplace(rightNumber, -_seed, _record);
    LockStepEngine::instance->OnFrameUpdateFinish.Add(this, [this](int) { Think(); });
    Think();
    _time = 0;
    _panel = UIManager::Open<BattleShowPanel>(std::string(Constant::BATTLE_UI_PATH) + "BattleShowPanel", true);
    for (const std::string& music : _battle->sdBattle()->BattleFirstMusicID) AudioMgr::instance->PlayMusic(music);
}

// The battle goes before the view, because it was given a bare pointer to it.
void BattleShow::End() {
    _left.reset();
    _right.reset();
    _battle.reset();
    _view.reset();
}

void BattleShow::Think() {
    _left->Think();
    _right->Think();
}

// The simulation runs on game time, as do clips and effects: at any speed all that is seen stays together.
void BattleShow::Frame() {
    if (!_battle || _battle->gameOver()) return;
    TakeKeys();
    _time += engine::Time().frame;
    // The engine gets the battle's total time, not the last step: 1.5 seconds become 1500.
    LockStepEngine::Update(static_cast<long long>(_time * 1000));
    // A step begun at frame 120 stops time as soon as curFrame is above 120.
    if (_stoppedFrame >= 0 && LockStepEngine::curFrame() > _stoppedFrame) {
        _stoppedFrame = -1;
        engine::Time().scale = 0;
    }
}

void BattleShow::TakeKeys() {
    using engine::Input::wentDown;
    if (wentDown("Space")) Pause();
    if (wentDown("Right")) Step();
    if (wentDown("Up")) Faster();
    if (wentDown("Down")) Slower();
}

void BattleShow::SetSpeed(float speed) {
    // Drops a step under way, or Frame would soon stop time again.
    _stoppedFrame = -1;
    engine::Time().scale = _speed = speed;
}

void BattleShow::Pause() {
    // Read before SetSpeed, which sets time running: what stood goes on at _speed, what ran is
    // stopped again.
    const bool stands = engine::Time().scale == 0;
    SetSpeed(_speed);
    if (!stands) engine::Time().scale = 0;
}

void BattleShow::Step() {
    _stoppedFrame = LockStepEngine::curFrame();
    engine::Time().scale = 1;
}

// From 1 this gives 2, 4 and then 8. Changing the speed also ends a pause.
void BattleShow::Faster() { SetSpeed(std::min(_speed * 2, 8.0f)); }

void BattleShow::Slower() { SetSpeed(std::max(_speed / 2, 0.25f)); }

void BattleShow::PlayDeadAnim() const {
    const BattleResult result = _battle->result();
    if (result == BattleResult::Draw) return;
    const bool won = result == BattleResult::Win || result == BattleResult::PerfectWin;
    // Any result but a draw or these two wins makes the own team the loser.
    const Team* loser = won ? PlayerMgr::instance->competitorTeam() : PlayerMgr::instance->ownTeam();
    const SubStrateGroup* group = SubStrateGroup::Find(loser->teamNum());
    if (SubStrateHomeBase* home = group ? group->homeBaseModel() : nullptr) home->Dead();
}

}  // namespace ZQ
