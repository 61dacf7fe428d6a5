/*
 * Shows the number of wins on a shield and plays the effects of a win, with a glow that is closed
 * again after a second.
 */
#include "game/modes/championship/win_count_ui.h"

#include "game/core/audio/audio_mgr.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "game/modes/championship/num_anim_con.h"

namespace ZQ {

void WinCountUI::SetWinCount(int winCount) {
    if (winCount >= std::ssize(numSpriteList)) return;
    // With a count of 3 node 3 alone is active; a negative count hides them all.
    for (int i = 0; i < std::ssize(numSpriteList); ++i) numSpriteList[i]->active(i == winCount);
}

void WinCountUI::PlayWinAnim() {
    const int wins = ChampionshipHelper::Model().currentWinCount();
    // Both bounds are tested before indexing, and a number without NumAnimCon also ends the method
    // before sound and glow.
    auto* number = 0 <= wins && wins < std::ssize(numSpriteList) ? numSpriteList[wins]->Get<NumAnimCon>() : nullptr;
    if (!number) return;
    number->PlayNumAnim();
    dunpaiAnimator->Play("UI_EFF_JinBiaoSai_DunPai");
    AudioMgr::instance->PlayAudio("136");
    Start(OpenEffect());
}

engine::Routine WinCountUI::OpenEffect() {
    CloseEffect();  // so that it begins anew
    effectObj->active(true);
    co_await engine::RealSeconds{1};
    CloseEffect();
}

void WinCountUI::CloseEffect() {
    if (effectObj) effectObj->active(false);
}

}  // namespace ZQ
