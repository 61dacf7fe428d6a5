/*
 * Runs the daily sign-in: it fetches the month, opens the panel, sends the signature and presents
 * the award. Each server answer goes first into the model and then to a second method that updates
 * the panel or reports a failure. A box award is handled at once, while another award waits for
 * the panel's animation in a routine.
 */
#include "game/activities/sign_in/sign_activity_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/sign_in/sign_activity_panel.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/while_alive.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "net/network_helper.h"

namespace ZQ {
void SignActivityController::GetDataFromServer() {
    PomeloMsgSender::SendGetSignData(WhileAlive(this, &SignActivityController::GetSignDataCallback));
}

void SignActivityController::GetSignDataCallback(const SignActivityModel::Month& reply) {
    // Set whatever the code says, so a refused answer also counts as an answer.
    _inited = true;
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) {
        _signModel.SetMonth(reply);
        if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
    }
    ShowSignData({reply.code, reply.errorMsg});
}

void SignActivityController::ShowSignData(const NetworkMsgResponse& response) {
    // The pending opening is taken and emptied before the code is checked, so a failed reply can't
    // leave it for a later one to act on.
    const bool isAwaited = std::exchange(_opening, {}).IsDue();
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return ShowGetMsgFailed(response);
    Refresh();
    if (isAwaited) OpenSignActivityUI();
}

void SignActivityController::Sign() {
    PomeloMsgSender::SendSign(WhileAlive(this, &SignActivityController::OnSignTodayCallback));
}

void SignActivityController::OnSignTodayCallback(const SignActivityModel::Signature& reply) {
    // Stored even on failure, but read by GetSignTodayCallback only after its own check of the
    // code.
    _signModel.awardData = reply;
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) {
        _signModel.SignToday();
        if (const auto hub = MainUIController::instance) hub->OnSignIn();
    }
    GetSignTodayCallback({reply.code, reply.errorMsg});
}

void SignActivityController::GetSignTodayCallback(const NetworkMsgResponse& response) {
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return ShowGetMsgFailed(response);
    const SignActivityModel::Signature& reply = _signModel.awardData;
    // A success without awards still changed the model, so the panel is refreshed.
    if (reply.signInAward.empty()) return Refresh();

    const Protocol::Award& award = reply.signInAward.front();
    if (static_cast<AwardType>(award.awardType) == AwardType::Box) {
        if (_signUI) _signUI->HideUI();
        return CommondAwardHelper::HandleCommondAward(reply.signInAward, nullptr);
    }
    ItemAwardList entries;
    // An isDouble of 1 passes 2 here, any other value 1.
    CommondAwardHelper::BookAward(award, entries, reply.isDouble == 1 ? 2 : 1);
    _isPlayAnim = true;
    if (_signUI) _signUI->PlaySignAnim();
    if (const auto tavern = TavernController::instance) tavern->Refresh();
    CoroutineHelper::StartCoroutineBehaviour(OpenItemAwardUI(WeakSelf<SignActivityController>(), std::move(entries)));
}

// Holds only a weak pointer, so the wait doesn't keep the controller alive; the awards come by
// value because the caller has returned by then.
engine::Routine SignActivityController::OpenItemAwardUI(Self self, ItemAwardList awardData) {
    co_await engine::Seconds{0.7f};
    const auto signIn = self.lock();
    if (!signIn) co_return;
    // Lowered before the panel is tested, or a panel destroyed during the wait would leave the
    // flag set.
    signIn->_isPlayAnim = false;
    if (!signIn->_signUI) co_return;
    signIn->_signUI->HideUI();
    if (const auto awards = ItemAwarController::instance) awards->OnlyItemAwardOpenItemAwardUI(awardData, nullptr);
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

void SignActivityController::AttemptOpenSignActivityUI(UIBaseWindow* backWindow) {
    _lastWindow = backWindow;
    if (_signModel.getDataSucceed) return OpenSignActivityUI();
    // Noted before the request, so that the reply finds it.
    _opening = AwaitedOpening::Here();
    GetDataFromServer();
}

void SignActivityController::OpenSignActivityUI() {
    const std::string path = Str(Constant::SIGN_UI_PATH, SignActivityPanel::ACTIVITY_PANEL_NAME);
    // Taken before OpenOrShow, which may set _signUI; Init then runs for a new panel only, not for
    // one shown again.
    const bool isNew = !_signUI;
    if (UIManager::OpenOrShow(_signUI, path) && isNew) _signUI->Init(this);
}

void SignActivityController::Refresh() {
    if (_signUI) _signUI->DataChanged();
}

void SignActivityController::OnShowSignRewardInfo(BattlePressedBtns* btn, bool isVisible) {
    if (_signUI) _signUI->OnShowAwardInfo(btn, isVisible);
}

bool SignActivityController::panelIsOpen() const { return _signUI && _signUI->running(); }

void SignActivityController::Clear(bool clearInstance) {
    if (_signUI) _signUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
