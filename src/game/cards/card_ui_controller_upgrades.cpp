// Upgrades: what is sent, what is booked, and the order of what the windows show.
#include "data/tables/cards.h"
#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/hero/card_info_panel.h"
#include "game/cards/hero/promote_btn.h"
#include "game/cards/skills/skill_card_info_panel.h"
#include "game/core/on_reply.h"
#include "game/core/ui/note_controller.h"
#include "game/guide/ui_guide_mgr.h"
#include "net/messages/award.h"
#include "net/messages/card.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

// Carries out upgrades of heroes and skill cards, which send the same request but settle it
// differently. A hero's reply takes the gold and updates the model at once, and a timed routine
// later lets the window show the new level. A skill card's reply updates the model but parks the
// price in _skillUpgrade; a routine then advances the steps frame by frame as the window reports
// their ends through flags, and BookSkillUpgrade takes the gold. The routines hold the controller
// weakly and lock it after each wait, so they do not keep it alive.
constexpr float heroUpgradeSeconds = 1.7f;  // of its effect

// The slot is emptied before the call, so a callback runs once however many paths end here, and
// one that starts another upgrade can store a new callback without losing it.
void RunUpgradeCallback(std::function<void()>& callback) {
    if (const auto action = std::exchange(callback, nullptr)) action();
}

// The client may not have heard of an earlier upgrade.
int UpgradePrice(const CardReply::Upgrade& reply) {
    // The cost stands on the row that was left: a reply with level 6 is priced from the row of
    // level 5. Without such a row the price is 0.
    const SDCard* former = CardUIController::GetSDCardElement(reply.cid, reply.level - 1);
    return former ? former->UpgradeGoldCost : 0;
}

}  // namespace

void CardUIController::FinishUpgradeGuide() { UIGuideMgr::FinishIfAt(GuideName::upgradecard); }

// ---- A hero: the gold leaves with the reply, the window shows the new level when its effect is over

void CardUIController::UpgradeHeroCard(int cid, const SDCard* row, std::function<void()> callback) {
    _setHeroUpgradeBtnTouchable = std::move(callback);
    const auto onReply = [this](const auto& reply, const SDCard*) { OnGetUpgradeHeroCardInfo(reply); };
    // Serves both the reply handler and a lost request. On success the button waits for
    // RefreshAfterUpgrade or ResetRefreshCoroutine instead.
    const auto notDone = WhileAlive(this, [this] { RunUpgradeCallback(_setHeroUpgradeBtnTouchable); });
    PomeloMsgSender::SendUpgradeCard(cid, row, OnReply(this, onReply, notDone)).OnLost(notDone);
}

void CardUIController::OnGetUpgradeHeroCardInfo(const CardReply::Upgrade& reply) {
    const auto held = GetCollectedCardElement(reply.cid);
    Accout::ReduceGold(UpgradePrice(reply));
    // Must be set, with the former level, before UpdateHeroUpgradeInfo: that changes the card and
    // redraws the hero's window, which is not to show the new level yet.
    _isUpgrading = true;
    _isUpgradingLevel = held ? held->level() : -1;
    UpdateHeroUpgradeInfo(reply.cid, reply.count, reply.level);
}

void CardUIController::UpdateHeroUpgradeInfo(int cid, int count, int level) {
    FinishUpgradeGuide();
    const auto card = _cardsModel.UpgradeCard(cid, count, level);
    needSwitchToMasterCardBlueFocus = false;
    RefresCardhUI();  // the player may have gone back before the reply
    if (_cardInfoUI && _cardInfoUI->cardID() == cid) _cardInfoUI->ShowUpgradeEffect();
    // Not on the window: hiding it for the shop would end the routine and leave the button off.
    _refreshCoroutine =
        CoroutineHelper::StartCoroutineBehaviour(RefreshAfterUpgrade(WeakSelf<CardUIController>(), card));
}

engine::Routine CardUIController::RefreshAfterUpgrade(std::weak_ptr<CardUIController> self,
                                                      std::shared_ptr<ServerCard> card) {
    co_await engine::Seconds{heroUpgradeSeconds};
    const auto cards = self.lock();
    if (!cards) co_return;
    // The routine forgets its own id first, so a ResetRefreshCoroutine called from the redraw or
    // the callback below does not try to stop it while it runs. The flag falls before the redraw
    // so that the new level can appear.
    cards->_refreshCoroutine = 0;
    cards->_isUpgrading = false;
    if (card && cards->_cardInfoUI) cards->_cardInfoUI->DataChanged();
    RunUpgradeCallback(cards->_setHeroUpgradeBtnTouchable);
}

// Cuts the wait short and gives the button back at once. _isUpgrading is left as it is, so a
// caller that needs it off must clear it, as Clear does.
void CardUIController::ResetRefreshCoroutine() {
    if (_refreshCoroutine) CoroutineHelper::StopCoroutineBehaviour(std::exchange(_refreshCoroutine, 0));
    RunUpgradeCallback(_setHeroUpgradeBtnTouchable);
}

// ---- A skill card: the gold leaves when the window has played all steps

void CardUIController::UpgradeSkillCard(int cid, const SDCard* row, std::function<void()> callback) {
    _upgradeSkillCardCallback = std::move(callback);
    const auto onReply = [this](const auto& reply, const SDCard*) { OnGetUpgradeSkillInfo(reply); };
    const auto notDone = WhileAlive(this, [this] { RunUpgradeCallback(_upgradeSkillCardCallback); });
    PomeloMsgSender::SendUpgradeCard(cid, row, OnReply(this, onReply, notDone)).OnLost(notDone);
}

void CardUIController::OnGetUpgradeSkillInfo(const CardReply::Upgrade& reply) { UpdateSkillUpgradeInfo(reply); }

void CardUIController::UpdateSkillUpgradeInfo(const CardReply::Upgrade& reply) {
    // An earlier upgrade may still be playing. It is booked now, because the assignment below
    // would overwrite its price and that gold would never leave.
    BookSkillUpgrade();
    _skillUpgrade = SkillUpgrade{_cardsModel.UpgradeCard(reply.cid, reply.count, reply.level),
                                 Credit(AwardType::Gold, -UpgradePrice(reply))};
    // The player may not have waited for the reply.
    if (!_skillUpgrade->card || !_skillCardInfoUI || !_skillCardInfoUI->IsShowing(reply.cid)) return BookSkillUpgrade();
    // Old reports would skip steps of this upgrade. Clearing comes before the animation starts, so
    // that an end reported at once is not wiped.
    SetAllAnimFlags(false);
    _skillCardInfoUI->PlayFadeoutAndinAnimation();
    CoroutineHelper::StartCoroutineBehaviour(AnimateSkillUpgrade(WeakSelf<CardUIController>()));
}

engine::Routine CardUIController::AnimateSkillUpgrade(std::weak_ptr<CardUIController> self) {
    while (!self.expired() && self.lock()->_skillUpgrade) {
        self.lock()->AdvanceSkillUpgrade();
        co_await engine::NextFrame{};
    }
}

// Takes every step that is due, so that a window that closes early ends them all in one frame.
void CardUIController::AdvanceSkillUpgrade() {
    using enum SkillUpgrade::Step;
    SkillCardInfoPanel* window = _skillCardInfoUI;
    if (!window) return BookSkillUpgrade();
    // This refers into _skillUpgrade, which BookSkillUpgrade empties, so nothing may use it after
    // that call. The tests below are separate and not chained with else: with all flags set by
    // FinishAllAnims, one call can go from Fade through Count and Properties to the booking.
    SkillUpgrade::Step& step = _skillUpgrade->step;
    if (step == Fade && std::exchange(_countFadeAnimFinish, false)) {
        step = Count;
        window->StartCardCoutLabelReturnZero();
        window->ShowCardCntProcess(_skillUpgrade->card);
        ShowSkillEffect();
        window->PlayCardIconAnim(CardIconAnimType::heartBeat);
    }
    // Two animations run side by side in this step, and the slower one decides when it ends.
    if (step == Count && _showCardCntProcessFnished && _cardCoutLabelFinished) {
        step = Properties;
        _showCardCntProcessFnished = _cardCoutLabelFinished = false;
        window->ShowPropertyValueChange();
        window->PlayCardIconAnim(CardIconAnimType::normal);
        window->StartCardSliderAnim();
        // With no value to change, no end would be reported, so it is set here and the last test
        // books in the same frame.
        if (!window->CheckIfNeedPropertyValueChange()) _allPropertyValueChangeFnished = true;
    }
    if (step == Properties && std::exchange(_allPropertyValueChangeFnished, false)) BookSkillUpgrade();
}

void CardUIController::ShowSkillEffect() {
    _skillCardInfoUI->ShowSkillEffect();
    CoroutineHelper::StartCoroutineBehaviour(EndSkillEffect(WeakSelf<CardUIController>()));
}

engine::Routine CardUIController::EndSkillEffect(std::weak_ptr<CardUIController> self) {
    co_await engine::Seconds{effectLastTime};
    const auto cards = self.lock();
    if (!cards) co_return;
    if (cards->_skillCardInfoUI) cards->_skillCardInfoUI->CloseSkillEffect();
}

void CardUIController::BookSkillUpgrade() {
    // Taken out before anything else, so a second call, even one made during the redraw, finds
    // nothing and the price is booked once.
    auto upgrade = std::exchange(_skillUpgrade, std::nullopt);
    if (!upgrade) return;
    upgrade->price.Book();
    RefresCardhUI();
}

void CardUIController::ReSetAllAnims() {
    // Cutting the animations short must not lose the price, so it is booked first. The callback is
    // dropped without being run.
    BookSkillUpgrade();
    SetAllAnimFlags(false);
    _upgradeSkillCardCallback = nullptr;
    if (_skillCardInfoUI) _skillCardInfoUI->CloseAllAnims();
}

void CardUIController::SetAllAnimFlags(bool finished) {
    fadedoutAnimFinish = fadedinAnimFinish = cardsliderAnimFinish = finished;
    _countFadeAnimFinish = _showCardCntProcessFnished = finished;
    _allPropertyValueChangeFnished = _cardCoutLabelFinished = finished;
}

}  // namespace ZQ
