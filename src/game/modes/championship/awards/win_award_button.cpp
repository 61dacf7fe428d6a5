/*
 * Shows whether the single award at one number of wins is out of reach, ready or claimed, and
 * claims it when pressed. Refresh and OnClick both ask the model afresh, so nothing is remembered
 * between them.
 */
#include "game/modes/championship/awards/win_award_button.h"

#include "engine/node.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"

namespace ZQ {

void WinAwardButton::Created() { winBtn->clicked.Add(this, &WinAwardButton::OnClick); }

void WinAwardButton::Refresh() {
    const ChampionshipModel& model = ChampionshipHelper::Model();
    const SingleAward* single = model.SingleAwardFor(winCount);
    // At a stop for 3 wins, a player with 4 has reached it: the light is on until the award is
    // acquired, then the claimed mark replaces it.
    const bool isReached = single && model.currentWinCount() >= winCount;
    const bool isClaimed = isReached && single->acquired;
    awardObj->active(single != nullptr);
    alreadyGetAwardSprite->active(isClaimed);
    lightObj->active(isReached && !isClaimed);
    if (!single) return;
    if (const auto look = AwardLook::Described(single->award.awardDescriptionId)) iconSprite->spriteName(look->icon);
    winBtn->enabled(!isClaimed);
    iconSprite->enabled(!isClaimed);
}

void WinAwardButton::OnClick() {
    const ChampionshipModel& model = ChampionshipHelper::Model();
    const SingleAward* single = model.SingleAwardFor(winCount);
    // Checked again here, because the button is also enabled for a stop that is not reached yet.
    if (single && !single->acquired && model.currentWinCount() >= winCount)
        ChampionshipController::instance->AcquireSingleAward(winCount);
}

}  // namespace ZQ
