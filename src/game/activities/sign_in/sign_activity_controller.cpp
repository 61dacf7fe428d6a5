#include "game/activities/sign_in/sign_activity_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/sign_in/sign_activity_panel.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/while_alive.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "game/rewards/boxes/box_open_panel.h"
#include "game/shop/shop_controller.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

// Its window; or none when the main screen is gone, and the cards are booked unseen.
BoxOpenPanel* OpenSignInBox(const Protocol::Award& box) {
    const auto cards = CommondAwardHelper::ToBoxCards(box.cardList);
    const auto shop = ShopController::instance;
    BoxOpenPanel* window = shop && MainUI::instance ? shop->CreateBoxOpenPanel() : nullptr;
    if (window)
        shop->GetAwardOpenBoxPanel(cards, box.awardDetail);
    else if (CardUIController::instance)
        CardUIController::instance->UpdateCards(cards);
    return window;
}

}  // namespace

void SignActivityController::GetDataFromServer() {
    PomeloMsgSender::SendGetSignData(WhileAlive(this, &SignActivityController::GetSignDataCallback));
}

void SignActivityController::GetSignDataCallback(const SignActivityModel::Month& reply) {
    _inited = true;
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) {
        _signModel.SetMonth(reply);
        if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
    }
    ShowSignData({reply.code, reply.errorMsg});
}

void SignActivityController::ShowSignData(const NetworkMsgResponse& response) {
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return ShowGetMsgFailed(response);
    Refresh();
    if (std::exchange(_isAttemptOpenUI, false)) OpenSignActivityUI();
}

void SignActivityController::Sign() {
    PomeloMsgSender::SendSign(WhileAlive(this, &SignActivityController::OnSignTodayCallback));
}

void SignActivityController::OnSignTodayCallback(const SignActivityModel::Signature& reply) {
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
    if (reply.signInAward.empty()) return Refresh();

    const Self self = WeakSelf<SignActivityController>();
    const Protocol::Award& award = reply.signInAward.front();
    if (static_cast<AwardType>(award.awardType) == AwardType::Box) {
        CoroutineHelper::StartCoroutineBehaviour(OpenBoxUI(self, reply.signInAward));
        return;
    }
    ItemAwardList entries;
    CommondAwardHelper::BookAward(award, entries, reply.isDouble == 1 ? 2 : 1);
    _isPlayAnim = true;
    if (_signUI) _signUI->PlaySignAnim();
    if (const auto tavern = TavernController::instance) tavern->Refresh();
    CoroutineHelper::StartCoroutineBehaviour(OpenItemAwardUI(self, std::move(entries)));
}

engine::Routine SignActivityController::OpenItemAwardUI(Self self, ItemAwardList awardData) {
    co_await engine::Seconds{0.7f};
    const auto signIn = self.lock();
    if (!signIn) co_return;
    signIn->_isPlayAnim = false;
    if (!signIn->_signUI) co_return;
    signIn->_signUI->HideUI();
    if (const auto awards = ItemAwarController::instance) awards->OnlyItemAwardOpenItemAwardUI(awardData, nullptr);
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

engine::Routine SignActivityController::OpenBoxUI(Self self, std::vector<Protocol::Award> boxes) {
    for (const Protocol::Award& box : boxes) {
        const engine::Ref<BoxOpenPanel> window = OpenSignInBox(box);
        while (window && window->running()) co_await engine::NextFrame{};
        if (self.expired()) co_return;
    }
    const auto signIn = self.lock();
    if (signIn->_signUI) signIn->_signUI->HideUI();
    signIn->Refresh();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

void SignActivityController::AttemptOpenSignActivityUI(UIBaseWindow* backWindow) {
    _lastWindow = backWindow;
    if (_signModel.getDataSucceed) return OpenSignActivityUI();
    _isAttemptOpenUI = true;
    GetDataFromServer();
}

void SignActivityController::OpenSignActivityUI() {
    const std::string path = Str(Constant::SIGN_UI_PATH, SignActivityPanel::ACTIVITY_PANEL_NAME);
    const bool isNew = !_signUI;
    if (UIManager::OpenOrShow(_signUI, path) && isNew) _signUI->Init(this);
}

void SignActivityController::Refresh() {
    if (!_signUI) return;
    if (_signUI->running())
        _signUI->Refresh();
    else
        _signUI->needRefreshUI = true;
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
