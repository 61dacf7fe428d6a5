/*
 * Controls the speed and pause of a replay and slides its buttons in and out. A touch restarts the
 * idle timer in Frame and brings the buttons back; once the timer runs out they leave. Speed and
 * pause are kept apart, and SetTimeScale combines them into the game's time scale.
 */
#include "game/profile/records/record_game_panel.h"

#include "base/text.h"
#include "battle/frame/time_mgr.h"
#include "engine/animation.h"
#include "engine/clock.h"
#include "engine/input.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/match/game_mgr.h"

namespace ZQ {

namespace {

// Expresses a speed as a multiple of normal, used for both the sprite name and the time scale.
int TimesNormal(LockStepSpeedType speed) { return static_cast<int>(speed) / static_cast<int>(LockStepSpeedType::One); }

// Cycles from One to Twice to Forth and back to One.
LockStepSpeedType SpeedAfter(LockStepSpeedType speed) {
    if (speed == LockStepSpeedType::One) return LockStepSpeedType::Twice;
    return speed == LockStepSpeedType::Twice ? LockStepSpeedType::Forth : LockStepSpeedType::One;
}

}  // namespace

void RecordGamePanel::Frame() {
    if (engine::Input::wentDown()) {
        _fingerReleaseTime = 0;
        if (_btnHide && BattleUIMgr::instance) ShowBtn();
    }
    if (_fingerReleaseTime > buttonHideTime && !_btnHide) HideBtn();
    // Counted in game time: a pause stops the count, so the buttons stay, and at double speed the
    // 6 seconds pass in about 3 real ones.
    _fingerReleaseTime += engine::Time().frame;
}

void RecordGamePanel::Slide(bool in) {
    _btnHide = !in;
    for (const auto& button : {TimeScale, Pause, Close}) button->node()->Get<engine::TweenPosition>()->Play(in);
}

// The battle runs on the device's clock, its looks on game time: each has a lever of its own.
void RecordGamePanel::OnSpeedClick() {
    // Clicks during a pause are ignored, so the battle resumes at the speed it had.
    if (_paused) return;
    playSpeed = SpeedAfter(playSpeed);
    TimeScale->node()->Get<engine::Sprite>()->spriteName(Str(TimesNormal(playSpeed)));
    LockStepEngine::SetLockStepSpeed(playSpeed);
    SetTimeScale();
}

void RecordGamePanel::OnPauseClick() {
    _paused = !_paused;
    Pause->node()->Get<engine::Sprite>()->spriteName(_paused ? "start" : "pause");
    SetTimeScale();
    // The time scale halts just the visuals; the battle's clock needs its own pause. Since _paused
    // flips with each click, begin and end alternate.
    if (_paused)
        TimeMgr::instance->BeginPause();
    else
        TimeMgr::instance->EndPause();
}

void RecordGamePanel::SetTimeScale() {
    // playSpeed survives a pause, so resuming at Twice restores a scale of 2.
    engine::Time().scale = _paused ? 0 : static_cast<float>(TimesNormal(playSpeed));
}

// The manager takes this window along, and lets time run again.
void RecordGamePanel::OnStopClick() { GameMgr::Instance->OnGameEndBtnClick(); }

}  // namespace ZQ
