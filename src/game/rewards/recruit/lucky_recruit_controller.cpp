/*
 * Runs the wheel from opening to award. Opening shows the window at once while the model is
 * current; otherwise it asks for the list, and OnInfo opens the window once the answer is stored.
 * A purchase goes to the model first, then a single spin passes through the turntable window while
 * ten spins go straight to the awards. Both ways end in HandleTurnAwardAndMainAward, which empties
 * the winnings held in the model. A timer asks for the list again when the period ends.
 */
#include "game/rewards/recruit/lucky_recruit_controller.h"
#include "game/core/on_reply.h"

#include "base/accurate_timer_mgr.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "game/rewards/recruit/lucky_recruit_extra_award_ui.h"
#include "game/rewards/recruit/lucky_recruit_ui.h"
#include "game/rewards/recruit/turn_table_ui.h"
#include "game/shop/shop_controller.h"
#include "net/messages/shop.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

// The window to go back to is stored first, because OpenLuckyRecruitUI reads it, perhaps only
// after the reply. The awaited opening is noted before sending, so that OnInfo can tell this
// request from a mere refresh.
void LuckyRecruitController::AttempOpenLuckyRecruitUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    if (_model.IsCurrent()) return OpenLuckyRecruitUI();
    _opening = AwaitedOpening::Here();
    SendGetLuckyRecruitList();
}

// The tavern gets the normal opening as its callback and passes it the window to return to.
// Without a tavern controller nothing opens.
void LuckyRecruitController::AttempDirectOpenLuckyRecruitUI(UIBaseWindow* lastWindow) {
    if (const auto tavern = TavernController::instance)
        tavern->AttemptOpenTravenUI(lastWindow, WhileAlive(this, &LuckyRecruitController::AttempOpenLuckyRecruitUI));
}

void LuckyRecruitController::SendGetLuckyRecruitList() {
    // The lambda drops the awaited opening, so that a later reply, such as one asked for by the
    // reset timer, does not open the window unasked.
    PomeloMsgSender::SendInitLuckyRecruitList(
        OnReply(this, &LuckyRecruitController::OnInfo, [this] { _opening = {}; }));
}

void LuckyRecruitController::OnInfo(const LuckyRecruitModel::Info& reply) {
    // Taking the opening out while reading it makes it count once; the next refresh finds it
    // empty.
    const bool opens = std::exchange(_opening, {}).IsDue();
    _model.SendGetLuckyRecruitListCallback(reply);
    // Needs the model updated first, since the delay comes from its resetTimePort. The windows,
    // too, are told after the model has the new data.
    StartResetTimer();
    if (luckyRecruitUI) luckyRecruitUI->DataChanged();
    if (luckyRecruitExtraAwardUI) luckyRecruitExtraAwardUI->DataChanged();
    if (opens) OpenLuckyRecruitUI();
}

// Stops the previous timer first, so that repeated replies do not leave several running. With the
// reset at 5000 and server time 2000 it fires after 3000 ms, and the reply to that request sets
// the next timer.
void LuckyRecruitController::StartResetTimer() {
    StopResetTimer();
    const long long left = _model.resetTimePort - SceneServerTimeMgr::instance->serverTime();
    _resetTimer = AccurateTimerMgr::instance->CreateTimer(
        left, WhileAlive(this, &LuckyRecruitController::SendGetLuckyRecruitList));
}

void LuckyRecruitController::StopResetTimer() {
    if (_resetTimer && AccurateTimerMgr::instance) AccurateTimerMgr::instance->ReleaseTimer(_resetTimer);
}

void LuckyRecruitController::OpenLuckyRecruitUI() {
    const std::string path = Str(Constant::UI_TRAVEN_PATH, LuckyRecruitUI::LUCKYRECRUIT_PANEL_NAME);
    // Read before OpenOrShow, which may fill the reference. Init subscribes to diamond changes, so
    // it must run once per window and not each time the window is shown again.
    const bool isNew = !luckyRecruitUI;
    if (!UIManager::OpenOrShow(luckyRecruitUI, path)) return;
    if (isNew) luckyRecruitUI->Init(this);
    luckyRecruitUI->SetBackWindow(_lastWindow, nullptr);
}

// Closes the windows in both cases. When the instance stays, its timer keeps running, and winnings
// still held are passed on to be shown later, because the turntable window that would have led to
// them is gone.
void LuckyRecruitController::Clear(bool clearInstance) {
    if (luckyRecruitUI) luckyRecruitUI->DestroyUI();
    if (luckyRecruitExtraAwardUI) luckyRecruitExtraAwardUI->DestroyUI();
    if (turnTableUI) turnTableUI->DestroyUI();
    if (clearInstance) {
        // Comes before ClearInstance, which may release the last reference to this object.
        StopResetTimer();
        ClearInstance(instance);
    } else {  // a wheel may still have been turning
        CommondAwardHelper::ShowLater(std::exchange(_model.won, {}));
        _model.credits.clear();
    }
}

// Sends nothing unless the prices are current and the diamonds suffice. Stale prices cause a new
// list request instead, and the player has to press again; too few diamonds lead to the shop.
void LuckyRecruitController::SendBuyRoulette(int cnt) {
    if (!_model.IsCurrent()) return SendGetLuckyRecruitList();  // the prices are last week's
    if (!Accout::CheckIsDiamondEnough(_model.Price(cnt))) {
        if (const auto& shop = ShopController::instance)
            shop->OpenGoShopPanel(BuyType::diamond, luckyRecruitUI, nullptr);
        return;
    }
    PomeloMsgSender::SendBuyRoulette(cnt, OnReply(this, &LuckyRecruitController::SendBuyRouletteCallback));
}

// Finishing an open turntable first empties `won` and `credits` before the model adds those of
// this purchase. Ten spins, or a single one without spin data, skip the wheel.
void LuckyRecruitController::SendBuyRouletteCallback(const LuckyRecruitModel::Purchase& reply, int cnt) {
    if (turnTableUI) TurnOneFinishedCallback();  // its award must not be lost to this one
    _model.SendBuyRouletteCallback(cnt, reply);
    if (luckyRecruitUI) luckyRecruitUI->RefreshUI();
    if (cnt == 1 && _model.turnOneRouletteData())
        OpenTurnTabelUI();
    else
        HandleTurnAwardAndMainAward();
}

// The caller has checked that there is spin data, which is why the pointer is dereferenced below.
// If awards cannot be shown now or the window does not open, the wheel is skipped and the awards
// follow at once.
void LuckyRecruitController::OpenTurnTabelUI() {
    const std::string path = Str(Constant::UI_CHAMPIONSHIP_UI_PATH, TurnTableUI::TURN_TABLE_UI_PREFAB_NAME);
    if (!CommondAwardHelper::CanShowAwards() || !UIManager::OpenOrShow(turnTableUI, path))
        return HandleTurnAwardAndMainAward();
    turnTableUI->SetBackWindow(luckyRecruitUI, nullptr);
    const auto stopped = WhileAlive(this, &LuckyRecruitController::TurnOneFinishedCallback);
    // When Refresh returns false, the end of the turn is run from here, so the awards do not wait
    // on the wheel.
    if (!turnTableUI->Refresh(*_model.turnOneRouletteData(), stopped)) TurnOneFinishedCallback();
}

// Needs the turntable window to exist. The window behind it is brought back before it is
// destroyed, as the request goes through the turntable itself.
void LuckyRecruitController::TurnOneFinishedCallback() {
    turnTableUI->ShowLastWindow();
    turnTableUI->DestroyUI();
    HandleTurnAwardAndMainAward();
}

void LuckyRecruitController::HandleTurnAwardAndMainAward() {
    // Emptied while being read, so that neither a later purchase nor Clear shows the same winnings
    // again.
    const ItemAwardList entries = std::exchange(_model.won, {});
    _model.credits.clear();
    if (ItemAwarController::instance) ItemAwarController::instance->OpenItemAwardUI(entries, luckyRecruitUI);
    if (MainUIController::instance) MainUIController::instance->RefreshMainUI();
}

void LuckyRecruitController::OpenLuckyRecruitExtraAwardUI(int recruitCnt) {
    const std::string path =
        Str(Constant::UI_TRAVEN_PATH, LuckyRecruitExtraAwardUI::LUCKY_RECRUIT_EXTRA_AWARD_PANEL_NAME);
    if (!UIManager::OpenOrShow(luckyRecruitExtraAwardUI, path)) return;
    // Must precede Refresh, which reads the model through this pointer. Repeating it for a window
    // that already exists merely stores the pointer again.
    luckyRecruitExtraAwardUI->Init(this);
    luckyRecruitExtraAwardUI->Refresh(recruitCnt);
}

void LuckyRecruitController::AcquireRouletteWeekAward(int recruitCnt) {
    const auto answered = OnReply(this, &LuckyRecruitController::AcquireRouletteWeekAwardCallback);
    PomeloMsgSender::AcquireRouletteWeekAward(recruitCnt, answered);
}

// Marks the milestone as claimed only now that the reply is here, and does so before RefreshUI, so
// that its cell is redrawn as claimed.
void LuckyRecruitController::AcquireRouletteWeekAwardCallback(const Protocol::AwardReply& reply, int recruitCnt) {
    _model.AcquireRouletteWeekAwardCallback(recruitCnt);
    CommondAwardHelper::HandleCommondAward(reply.awardList, nullptr);
    if (luckyRecruitExtraAwardUI) luckyRecruitExtraAwardUI->HideUI();
    if (luckyRecruitUI) luckyRecruitUI->RefreshUI();
}

}  // namespace ZQ
