/*
 * Writes the clock, the wave, the population and the crystal of the top bar from the running
 * battle. UpdateBattleUITop is the way in and does nothing without a BattleMgr, which the methods
 * behind it then use untested. Labels are rewritten when their value differs from the last one
 * kept, while the clock's sprite also moves between two seconds. A new wave can start the round
 * tip, which is hidden when its animation is over.
 */
#include "game/hud/battle_ui_top.h"

#include "base/format.h"
#include "base/text.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/player.h"
#include "data/client_system_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/widgets/animation_helper.h"
#include "game/hud/break_through_ui.h"
#include "game/hud/hud_helper.h"

namespace ZQ {

void BattleUITop::Created() {
    // The label arrives with the wave format as its text, so this is saved before the label is
    // emptied; UpdateTurn later puts the number in.
    _turnLabel = turn->text();
    turn->text("");
    if (HudHelper::isTowerClimb()) rightTime->active(false);
}

void BattleUITop::UpdateBattleUITop() {
    if (!BattleMgr::instance) return;
    UpdateClock();
    UpdateTurn();
    UpdatePopulation();
    UpdateCrystal();
}

// Whole seconds, plus one while frames remain: at 30 frames a second, 1 to 29 frames give 1, 30
// give 2 and 0 gives 0.
int BattleUITop::Countdown(int frames) { return frames / LockStepHelper::frameEachSecond() + (frames > 0 ? 1 : 0); }

void BattleUITop::UpdateClock() {
    const BattleMgr& rules = *BattleMgr::instance;
    const int now = LockStepHelper::curFrame();
    // No wave follows the last one, so its clock runs to the end of the game instead.
    const int next = rules.curWave() == rules.maxWave() ? rules.maxGameFrame() : rules.spawnNextWaveFrame();
    const int frames = next - now - (HudHelper::isTowerClimb() ? 1 : 0);
    const int countdown = Countdown(frames);
    if (countdown != _lastCountDown) {
        ShowLastSeconds(countdown);
        if (countdown <= 0) return clock->text("0");
        clock->text(Str(countdown));
        const int seconds = (rules.maxGameFrame() - now) / LockStepHelper::frameEachSecond();
        leftTime->text(ClientSystemHelper::GetShowTimeWithoutChar(seconds));
    }
    _lastCountDown = countdown;
    const int interval = rules.spawnNextWaveIntervalFrame();
    // With an interval of 300 and 75 frames to go, Share gets 225 of 300.
    clockSprite->fill(HudHelper::Share(interval - frames, interval));
}

void BattleUITop::ShowLastSeconds(int countdown) {
    // UpdateClock calls this on a change of the countdown, so 3, 2 and 1 each play and sound once;
    // at 0 all three go off.
    threeSecondLeft->active(countdown == 3);
    twoSecondLeft->active(countdown == 2);
    oneSecondLeft->active(countdown == 1);
    if (countdown < 1 || countdown > 3) return;
    clockAnimator->Play("numcount");
    AudioMgr::instance->PlayAudio("Audio_Countdown_1");
}

void BattleUITop::UpdateTurn() {
    const BattleMgr& rules = *BattleMgr::instance;
    // _curWave starts at -1, so wave 0 also counts as new and brings the preparation text.
    if (rules.curWave() == _curWave) return;
    _curWave = rules.curWave();
    if (_curWave < 1)
        turn->text(IDSHelper::GetText(Constant::PREPARE_TIPS));
    else if (_curWave == rules.maxWave())
        turn->text(IDSHelper::GetText(Constant::FINAL_ROUND_TIPS));
    else
        turn->text(Format(_turnLabel, _curWave));
    PlayRoundTip(_curWave);
}

std::string BattleUITop::RoundTipText(int wave, int maxWave) {
    // With 10 waves, wave 7 gets the numbered tip and waves 8, 9 and 10 get the three special
    // ones.
    if (wave + 2 == maxWave) return IDSHelper::GetText(Constant::THE_LAST_THREE_ROUND);
    if (wave + 1 == maxWave) return IDSHelper::GetText(Constant::THE_LAST_SECOND_ROUND);
    if (wave == maxWave) return IDSHelper::GetText(Constant::THE_LAST_ROUND);
    return Format(IDSHelper::GetText(Constant::ROUND_TIPS), wave);
}

// Not over the banner of a breakthrough: the number stands beside the clock as well.
void BattleUITop::PlayRoundTip(int wave) {
    if (wave <= 0 || BreakThroughUI::IsOpen()) return;
    RoundTip->active(true);
    auto* animation = RoundTip->Get<AnimationHelper>();
    animation->PlayAnimation();
    animation->SetOnAnimaionPlayOver([this] { OnRoundTipPlayOver(); });
    RoundTip->Below<engine::Label>()->text(RoundTipText(wave, BattleMgr::instance->maxWave()));
}

void BattleUITop::OnRoundTipPlayOver() { RoundTip->active(false); }

void BattleUITop::UpdatePopulation() {
    const int now = HudHelper::ownPlayer()->population(), most = BattleMgr::instance->curMaxPopulation();
    // A new limit alone also redraws, because the text turns red when the population equals it.
    if (now == _lastPopulation && most == _lastMaxPopulation) return;
    _lastPopulation = now;
    _lastMaxPopulation = most;
    const std::string text = Str(now, " / ", most);
    population->text(now == most ? Format("[dd0000]{0}[-]", text) : text);
}

void BattleUITop::UpdateCrystal() {
    const int now = HudHelper::ownPlayer()->crystal();
    if (now == _lastCrystal) return;
    _lastCrystal = now;
    crystal->text(Str(now));
}

}  // namespace ZQ
