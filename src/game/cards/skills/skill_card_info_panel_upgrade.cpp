// The steps of a skill card's upgrade. Each reports its end to the controller, which lives as long as the window does.
#include <algorithm>

#include "base/convert_helper.h"
#include "base/text.h"
#include "data/tables/cards.h"
#include "engine/clock.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/property_cell.h"
#include "game/cards/skills/skill_card_info_panel.h"

namespace ZQ {
namespace {

// A double, so that dividing the whole number of copies by it keeps the fraction until the result
// is cut.
constexpr double drainSeconds = 0.8;  // of the bar, and about as long of the copies' number

}  // namespace

// ---- The number of copies fades, and comes back as what the upgrade takes

void SkillCardInfoPanel::PlayFadeoutAndinAnimation() {
    PlayOnlyFadeOutAnim();
    fadeEffectObj->active(true);
    // The routine waits for the end of the clip just started, then brings the number back.
    _fade = CoroutineHelper::StartCoroutineBehaviour(FadeCount(this));
}

void SkillCardInfoPanel::PlayOnlyFadeOutAnim() {
    // Without FadeCount behind it, as when this step is called alone, the number stays faded out.
    CardUIController::instance->countAnimType = CountAnimType::fadedout;
    countAnimator->Play("fadeout");
}

engine::Routine SkillCardInfoPanel::FadeCount(Self window) {
    // Each wait below takes the finish flag and clears it in one go, so that an old report cannot
    // end the wait of the next upgrade. The window is tested first; once it is gone, the
    // controller is not touched.
    const auto& cards = CardUIController::instance;
    while (window && !std::exchange(cards->fadedoutAnimFinish, false)) co_await engine::NextFrame{};
    if (!window) co_return;
    cards->countAnimType = CountAnimType::fadein;
    window->countAnimator->Play("fadein");
    // The count starts at the cost, not at the copies held: with a cost of 10 the label comes back
    // as 10/10, whatever the player has.
    window->_tempValue = static_cast<float>(window->_sdCard->UpgradeCardCost);
    window->ShowCountedCopies();

    while (window && !std::exchange(cards->fadedinAnimFinish, false)) co_await engine::NextFrame{};
    if (!window) co_return;
    cards->countAnimType = CountAnimType::numIdle;
    window->countAnimator->Play("numIdle");

    co_await engine::NextFrame{};
    if (!window) co_return;
    // Reported only after the idle clip has had a frame, and after the number has been set for the
    // countdown.
    cards->SetCountFadeAnimateFnished();
    window->fadeEffectObj->active(false);
}

// ---- Number and bar run out

void SkillCardInfoPanel::StartCardCoutLabelReturnZero() {
    _startCardCoutLabelAnimate = true;
    // A cost of 10 gives 12.5, cut to 12 copies a second, so the count takes about 0.83 seconds. A
    // cost of 0 would give a speed of 0 and a count without end, hence the minimum of 1.
    dtSpeed = std::max(static_cast<int>(_sdCard->UpgradeCardCost / drainSeconds), 1);
}

void SkillCardInfoPanel::ShowCardCntProcess(const std::shared_ptr<ServerCard>& updatedServerCard) {
    _startCardCnt = true;
    _updatedServerCard = updatedServerCard;
    progress->greenObj->active(true);
    progress->greenObj->Get<engine::Sprite>()->fill(1);
    // The blue bar is hidden so that only the green one is seen running out.
    progress->blueSprite->node()->active(false);
    processEffectObj->active(true);
}

void SkillCardInfoPanel::PlayCardIconAnim(CardIconAnimType type) {
    // The text of the enum value is the name of the clip, so renaming one means renaming the
    // other.
    cardIconAnimator->Play(ConvertHelper::ConvertToString(type));
}

void SkillCardInfoPanel::Frame() {
    // Bar and number run side by side, and each reports its own end.
    if (_startCardCnt) DrainBar();
    if (_startCardCoutLabelAnimate) CountDown();
}

void SkillCardInfoPanel::DrainBar() {
    // Kept as a share of the whole and not in seconds: a frame of 0.2 seconds adds 0.25, so four
    // of them empty the bar.
    _totalTime += engine::Time().frame / static_cast<float>(drainSeconds);
    progress->greenObj->Get<engine::Sprite>()->fill(1 - std::min(_totalTime, 1.0f));
    if (_totalTime < 1) return;
    _startCardCnt = false;
    // Back to 0, or the next upgrade would find its bar already drained.
    _totalTime = 0;
    CardUIController::instance->SetShowCardCntProcessFnished();
    processEffectObj->active(false);
}

void SkillCardInfoPanel::CountDown() {
    // The end comes one frame after the value has dropped below zero; in between, the label
    // already shows 0, because ShowCountedCopies cuts off negative values.
    if (_tempValue < 0) {
        _tempValue = 0;
        _startCardCoutLabelAnimate = false;
        CardUIController::instance->SetCardCoutLabelFinished();
    } else {
        _tempValue -= engine::Time().frame * static_cast<float>(dtSpeed);
    }
    ShowCountedCopies();
}

void SkillCardInfoPanel::ShowCountedCopies() {
    // Fractions are cut: 3.7 of a cost of 10 reads 3/10.
    progress->countLabel->text(Str(std::max(static_cast<int>(_tempValue), 0), "/", _sdCard->UpgradeCardCost));
}

// ---- The properties count up while the card slides

void SkillCardInfoPanel::ShowPropertyValueChange() {
    for (const auto& cell : _propertyCellList) cell->StartChangeValueAnimate();
}

bool SkillCardInfoPanel::CheckIfNeedPropertyValueChange() const {
    // False for a card without cells.
    return std::ranges::any_of(_propertyCellList, [](const auto& cell) { return cell->isHaPropertyChange(); });
}

// All count for the same time, so the first one speaks for them.
void SkillCardInfoPanel::CheckIfAllPropertyEndChangeValueAnimate() {
    if (std::ranges::any_of(_propertyCellList, [](const auto& cell) { return cell->isEndAnimate(); }))
        CardUIController::instance->SetAllPropertyValueChangeFnished();
}

void SkillCardInfoPanel::StartCardSliderAnim() {
    cardSliderAnimator->Play("cardslider");
    cardsliderEffectObj->active(true);
    // The bar is filled again as the slide starts, with the copies left and the cost of the new
    // level.
    CardCntProcessReturnLeftCount();
    _slide = CoroutineHelper::StartCoroutineBehaviour(SlideCard(this));
}

void SkillCardInfoPanel::CardCntProcessReturnLeftCount() {
    progress->greenObj->Get<engine::Sprite>()->fill(1);
    // _sdCard is still the former row here, so the row comes from the updated card.
    if (const SDCard* row = _updatedServerCard->sdCard()) progress->ShowCopies(*row, _updatedServerCard->cardCnt());
}

engine::Routine SkillCardInfoPanel::SlideCard(Self window) {
    // CardSliderAnimListener sets this flag when the clip ends; it is cleared as it is read.
    while (window && !std::exchange(CardUIController::instance->cardsliderAnimFinish, false))
        co_await engine::NextFrame{};
    if (!window) co_return;
    window->cardsliderEffectObj->active(false);
    window->cardBGEffectObj->active(true);

    // The background effect stays for a second, and only then can the button be pressed again.
    co_await engine::Seconds{1};
    if (!window) co_return;
    window->cardBGEffectObj->active(false);
    window->UpgradeSkillCardCallback();
}

void SkillCardInfoPanel::CloseAllAnims() {
    // _closing is not in this list, as the routine that closes the window has to run on. The ids
    // are set to 0 so that a second call stops nothing twice.
    for (engine::RoutineId* routine : {&_fade, &_slide})
        if (*routine) CoroutineHelper::StopCoroutineBehaviour(std::exchange(*routine, 0));
    _startCardCoutLabelAnimate = _startCardCnt = false;
    _totalTime = 0;
    for (const auto& effect : {skillEffectObj, processEffectObj, fadeEffectObj, cardsliderEffectObj, cardBGEffectObj})
        effect->active(false);
    // A stopped SlideCard no longer gets to unlock the button, so it is done here.
    UpgradeSkillCardCallback();
}

}  // namespace ZQ
