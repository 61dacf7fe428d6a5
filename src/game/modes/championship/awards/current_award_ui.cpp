/*
 * Shows the final award for the wins so far and, where there is one, the award that comes next.
 * Refresh fills both and leaves the animators off; the Play methods switch them on when their
 * clips are due. The side on which the next award stands follows from the wins.
 */
#include "game/modes/championship/awards/current_award_ui.h"

#include <algorithm>

#include "game/modes/championship/awards/final_award_ui.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"

namespace ZQ {
namespace {

// The first box in the list gives the icon. Without a box, or without its description, the name is
// empty.
std::string BoxIconAmong(const std::vector<ProtocolAwardData>& awards) {
    const auto box = std::ranges::find(awards, AwardType::Box, &ProtocolAwardData::awardType);
    const auto look = box == awards.end() ? std::nullopt : AwardLook::Described(box->awardDescriptionId);
    return look ? look->icon : "";
}

}  // namespace

void CurrentAwardUI::Refresh() {
    const ChampionshipModel& model = ChampionshipHelper::Model();
    if (const auto* current = model.AttempGetCurrentWinAward()) {
        iconSprite->spriteName(BoxIconAmong(*current));
        currentFinalAwardUI->Init(model.currentWinCount(), *current);
    }
    const auto* next = model.AttempGetNextWinAward();
    nextAnimator->node()->active(next != nullptr);
    if (next) nextFinalAwardUI->Init(model.winLimit(), *next);
    curAnimator->enabled(false);
    nextAnimator->enabled(false);
}

// With 5 wins the next award goes to the right, at x 0; with 6 it goes to the left, at x -506.
bool CurrentAwardUI::isNextOnTheRight() { return ChampionshipHelper::Model().currentWinCount() < tippingWinCount; }

void CurrentAwardUI::SetPositionByCurrent(float curX) {
    const engine::Vec3 own = node()->position(), next = nextTransform->localPosition();
    node()->position({curX, own.y, own.z});
    nextTransform->localPosition({isNextOnTheRight() ? rightX : leftX, next.y, next.z});
}

void CurrentAwardUI::PlayCurAnim() {
    curAnimator->enabled(true);
    node()->active(true);
    curAnimator->Play("showaward");
}

void CurrentAwardUI::PlayNextAnim() {
    nextAnimator->enabled(true);
    nextAnimator->Play(isNextOnTheRight() ? "nextawardright" : "nextawardleft");
}

}  // namespace ZQ
