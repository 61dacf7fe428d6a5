/*
 * Runs the shop's window, its list of offers, the small purchase windows and the purchases for
 * gold and diamonds. An opening notes where the player came from, shows the window at once if a
 * list is known, and requests a new list either way. The reply goes into the shared ShopModel
 * first, then the timer for the next refresh is set, and only then are the open windows brought up
 * to date. Windows are created on demand and kept in references that are tested before use.
 * Purchases go through the model or straight to the server, and book prices and awards when the
 * reply arrives.
 */
#include "game/shop/shop_controller.h"
#include "game/core/on_reply.h"

#include <initializer_list>
#include <utility>

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/collection/redundant_ui.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/boxes/box_open_panel.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/purchase/buy_box_panel.h"
#include "game/shop/purchase/buy_card_panel.h"
#include "game/shop/purchase/buy_gold_panel.h"
#include "game/shop/purchase/buy_prop_no_count_panel.h"
#include "game/shop/purchase/buy_prop_panel.h"
#include "game/shop/purchase/confirm_panel.h"
#include "game/shop/purchase/go_to_shop_panel.h"
#include "game/shop/shop_helper.h"
#include "game/shop/store/test_store.h"
#include "game/shop/window/grade_pack_box_info_ui.h"
#include "game/shop/window/shop_panel.h"
#include "net/messages/shop.h"

namespace ZQ {
namespace {

// The price comes from the reply, not from the prop's model, so the balance follows what was
// charged. Each currency stands alone: costJewel 60 with costGold 0 takes 60 diamonds and leaves
// the gold untouched.
void PayForProp(const Protocol::ServerResponseInterFace::SceneConnector::ShopHandler::BuyCommonProp& reply) {
    if (reply.costJewel > 0) Accout::ReduceDiamond(reply.costJewel);
    if (reply.costGold > 0) Accout::ReduceGold(reply.costGold);
}

// A purchase window that is still open keeps what it shows. True: this one is new, and waits for its item.
template <class Window>
bool OpenAnew(engine::Ref<Window>& kept, const char* name) {
    // This must be read before OpenOrShow, which fills the reference; afterwards a new window and
    // an old one look alike.
    const bool isNew = !kept;
    return UIManager::OpenOrShow(kept, ShopHelper::Path(name)) && isNew;
}

// A new list can bring new model objects, so the prop is looked up again by its id. If the id is
// no longer listed, the window keeps the model it has.
void RenewProp(PropWindow* window, const ShopModel& shop) {
    if (!window || !window->running() || !window->model()) return;
    if (const auto prop = shop.GetPropsModelByID(window->model()->id)) window->Init(prop);
}

}  // namespace

// Both objects receive a controller whose window references and timer are not constructed yet.
// Their constructors may keep the reference but must not call back into it.
ShopController::ShopController()
    : _shopModel(std::make_shared<ShopModel>(*this)), _store(std::make_shared<TestStore>(*this)) {}

ShopController::~ShopController() = default;

// The pending callback is dropped before the store is abandoned, so nothing that happens during
// the teardown can still run it.
void ShopController::Clear(bool clearInstance) {
    BuyPropsSucceedCallback = nullptr;
    _store->Abandon();
    ClearBoxOpenPanels();
    // Windows that were never opened are null and skipped. The windows noted as the way back are
    // not listed, since they were passed in by callers and are not the shop's own.
    for (UIBaseWindow* window : std::initializer_list<UIBaseWindow*>{
             _shopPanel, _goShopUI, _confirmPanel, _buyCardPanel, _buyBoxPanel, _buyGoldPanel, _redundantUI,
             _buyPropNoCountUI, _buyPropUI, _gradePackBoxInfoUI, _buyMaskWin})
        if (window) window->DestroyUI();
    // Clearing the shared pointer may release this controller, so it comes last and no member may
    // be touched after it.
    if (clearInstance) ClearInstance(instance);
}

// ---- The shop's window and list

void ShopController::AttemptOpenShopUI(UIBaseWindow* lastWindow, ShopItemTable shopItemTable, bool isFromCardInfoUI,
                                       UIBaseWindow* topWindow) {
    // A refusal leaves everything as it was: no way back is noted, no tab chosen, no request sent.
    if (GuideUnlockMgr::Refuses("ShopButton")) return;
    if (lastWindow || topWindow) {  // else the shop shows already
        const auto hub = MainUIController::instance;
        // A card's window is not the way back but the one to hide, so it goes into _hideBackWindow
        // until OpenShopUI has shown the shop. Without a main controller the way back is simply
        // empty.
        _lastWindow = isFromCardInfoUI ? (hub ? hub->mainUI() : nullptr) : lastWindow;
        _hideBackWindow = isFromCardInfoUI ? lastWindow : nullptr;
        _topWindow = topWindow;
    }
    // Stored before a window opens, so that shopItemTable() already gives the new tab while the
    // panel sets itself up.
    _shopItemTable = shopItemTable;

    // Read once, so that the opening and the request agree. With a list, the window opens now and
    // the reply only refreshes it; without one, GetShopInfo gets true and the reply opens the
    // window.
    const bool isKnown = getShopInfoSuccess;
    if (isKnown) OpenShopUI();
    if (const auto sale = SalePromotionController::instance) sale->GetDataFromServer();
    GetShopInfo(!isKnown, nullptr);
    AttempOpenRedundantUI();
}

// Nothing is sent while the shop is hidden. A shown shop gets a fresh list without being opened
// again.
void ShopController::RequestFirstData() {
    if (IsShopShown()) GetShopInfo(false, nullptr);
}

// The first box stands for the whole list: if it was made for grade 5 and the player is now grade
// 6, the list is stale. An empty box list says nothing about the grade and leaves the decision to
// the other two tests.
bool ShopController::IsListStale() const {
    const bool isOfOtherGrade = !BoxModels().empty() && BoxModels().front()->grade != Accout::grade();
    return !getShopInfoSuccess || isOfOtherGrade || CheckNeedRequestNextRefreshTime();
}

// The opening is captured when the request is sent, not when the reply comes. A late reply
// therefore still updates the list, but shows the window only if that opening is still due.
void ShopController::GetShopInfo(bool showShopUI, Action callback) {
    const auto onReply = [this, callback, opening = AwaitedOpening::Here()](const auto& data, bool showInfo) {
        GetShopInfoResponse(data, showInfo && opening.IsDue(), callback);
    };
    PomeloMsgSender::SendGetShopData(OnReply(this, onReply), showShopUI);
}

// The model must take the data first, because the timer and the windows below read from it. The
// callback comes last and so finds both the list and the windows renewed.
void ShopController::GetShopInfoResponse(const ShopModel::Offers& data, bool showInfo, const Action& callback) {
    _shopModel->Take(data);
    // Each list sets the alarm for its own successor: when it goes off, a new request is sent,
    // whose reply sets the alarm again.
    _accumulateTimer.Set(_shopModel->nextRefreshTime, [this] { RefreshTimeComedCallback(); });
    getShopInfoSuccess = true;
    RenewPropWindows();
    if (_buyCardPanel) _buyCardPanel->Refresh();
    if (showInfo)
        OpenShopUI();
    else
        RefreshShopUI();
    if (callback) callback();
}

void ShopController::RenewPropWindows() {
    RenewProp(_buyPropNoCountUI, *_shopModel);
    RenewProp(_buyPropUI, *_shopModel);
}

void ShopController::RefreshTimeComedCallback() {
    NoteController::ShowNote("refreshTimeComed");
    GetShopInfo(false, nullptr);
}

// A hidden window still exists, so having one is not enough; it must also be running.
bool ShopController::IsShopShown() const { return _shopPanel && _shopPanel->running(); }

void ShopController::OpenShopUI() {
    // Only a newly created window is filled here. One that is merely shown again keeps its
    // content, while the animation and the way back are renewed on each opening.
    const bool isNew = !_shopPanel;
    if (!UIManager::OpenOrShow(_shopPanel, ShopHelper::Path(ShopPanel::SHOP_PANEL_NAME))) return;
    if (isNew) _shopPanel->RefreshUI();
    _shopPanel->PlayShopToogleBTNsAnim();
    _shopPanel->SetBackWindow(_lastWindow, _topWindow);
    // The note is emptied as it is used, so a later opening from elsewhere does not hide the same
    // card window again.
    if (UIBaseWindow* window = std::exchange(_hideBackWindow, nullptr)) window->HideUI();
    // Spare cards may have been sold after the player had left.
    if (CardUIController::instance && !CardUIController::instance->redundantCardsDic().empty()) OpenRedundantUI();
}

void ShopController::RefreshShopUI() {
    if (_shopPanel) _shopPanel->DataChanged();
    if (_confirmPanel) _confirmPanel->DataChanged();
}

void ShopController::RefreshGameinfo() {
    if (_shopPanel) _shopPanel->RefreshGameinfo();
}

void ShopController::HideUI() {
    if (_shopPanel) _shopPanel->HideUI();
}

void ShopController::ShowUI() {
    if (_shopPanel) _shopPanel->ShowUI(true);
}

void ShopController::VirtualCoinChangeAllShopCellsRefresh() {
    if (_shopPanel) _shopPanel->VirtualCoinChangeAllShopCellsRefresh();
}

// ---- The small windows

void ShopController::OpenBuyCardPanel(std::shared_ptr<ShopCardModel> model, UIBaseWindow* lastWindow,
                                      UIBaseWindow* topWindow) {
    if (OpenAnew(_buyCardPanel, BuyCardPanel::BUY_CARD_PANEL_PREFABL_NAME))
        _buyCardPanel->Init(std::move(model), lastWindow, topWindow);
}

void ShopController::OpenBuyBoxPanel(std::shared_ptr<ShopBoxModel> model) {
    if (OpenAnew(_buyBoxPanel, BuyBoxPanel::BUY_BOX_PANEL_PREFABL_NAME)) _buyBoxPanel->Init(std::move(model));
}

void ShopController::OpenBuyGoldPanel(std::shared_ptr<ShopGoldModel> model) {
    if (OpenAnew(_buyGoldPanel, BuyGoldPanel::BUY_GOLD_PANEL_PREFABL_NAME)) _buyGoldPanel->Init(std::move(model));
}

// Unlike the card, box and gold windows, the two prop windows take the new model even when they
// are already open.
void ShopController::OpenBuyPropNoCountUI(std::shared_ptr<ZQ::ShopPropsModel> model) {
    if (UIManager::OpenOrShow(_buyPropNoCountUI, BuyPropNoCountPanel::PATH)) _buyPropNoCountUI->Init(std::move(model));
}

void ShopController::OpenBuyPropCountUI(std::shared_ptr<ZQ::ShopPropsModel> model) {
    if (UIManager::OpenOrShow(_buyPropUI, BuyPropPanel::PATH)) _buyPropUI->Init(std::move(model));
}

void ShopController::OpenGradePackBoxInfoUI(std::shared_ptr<ShopGradePackModel> model) {
    // The window gets a plain pointer, which does not by itself keep the pack alive.
    if (UIManager::OpenOrShow(_gradePackBoxInfoUI,
                              ShopHelper::Path(GradePackBoxInfoUI::GRADE_PACK_BOXINFO_PREFAB_NAME)))
        _gradePackBoxInfoUI->Init(model.get());
}

void ShopController::OpenRefreshConfirmPanel() {
    if (OpenAnew(_confirmPanel, ConfirmPanel::CONFIRM_PANEL_NAME)) _confirmPanel->RefreshUI();
}

// There is no request for a paid refresh: the list changes with the day.
void ShopController::OnRefreshClick() {
    // While refreshCnt() is 0 the diamonds are not checked. From 1 on, a player whose diamonds do
    // not cover NextRefreshCost() gets the note.
    if (_shopModel->refreshCnt() >= 1 && !Accout::CheckIsDiamondEnough(NextRefreshCost()))
        NoteController::ShowNote(Constant::IDS_Common_UserJewelNotEnough);
}

void ShopController::OpenGoShopPanel(BuyType type, UIBaseWindow* lastWindow, UIBaseWindow* topWindow) {
    // A window that is still there is not opened a second time, only filled again for the new type
    // and way back.
    if (!_goShopUI) _goShopUI = UIManager::Open<GoToShopPanel>(ShopHelper::Path(GoToShopPanel::NAME), true);
    if (_goShopUI) _goShopUI->Init(type, lastWindow, topWindow);
}

void ShopController::AttempOpenRedundantUI() {
    if (CardUIController::instance) CardUIController::instance->cardsModel().AttempSendRedundantCard();
}

// Does nothing while the shop is hidden. The cards are not forgotten, as OpenShopUI calls this
// again when redundantCardsDic still holds some.
void ShopController::OpenRedundantUI() {
    if (IsShopShown() && UIManager::OpenOrShow(_redundantUI, ShopHelper::Path(RedundantUI::REDUNDANT_PREFAB_NAME)))
        _redundantUI->Refresh();
}

// ---- Purchases for gold and diamonds

void ShopController::BuyCard(std::shared_ptr<ShopCardModel> model, int count, Action callback) {
    _shopModel->BuyCard(std::move(model), count, std::move(callback));
}

void ShopController::BuyBox(std::shared_ptr<ShopBoxModel> model, Action callback) {
    _shopModel->BuyBox(std::move(model), std::move(callback));
}

void ShopController::BuyGold(std::shared_ptr<ShopGoldModel> model, Action callback) {
    _shopModel->BuyGold(std::move(model), std::move(callback));
}

// With a shop window the amount goes to its flying effect; without one it is booked directly.
void ShopController::OnGoldBuyCallback(int num) {
    if (_shopPanel)
        _shopPanel->OnFlyGoldEffect(num);
    else
        Accout::RaiseGold(num);
}

// The handler is static and the lambda holds only the callback; the controller is known to OnReply
// alone.
void ShopController::SendBuyShopProps(int id, int cnt, Action callback) {
    PomeloMsgSender::SendBuyCommonProps(
        id, cnt, OnReply(this, [callback](const PropReply& reply) { OnBuyPropsCallback(reply, callback); }));
}

// The price is booked before the awards, and the callback runs after both. A reply without awards
// still costs its price and still runs the callback.
void ShopController::OnBuyPropsCallback(const PropReply& reply, const Action& callback) {
    PayForProp(reply);
    if (reply.awardList.present()) CommondAwardHelper::HandleCommondAward(reply.awardList, nullptr);
    if (callback) callback();
}

void ShopController::SendBuyGoldTimeCard(int id, int cnt, Action callback) {
    PomeloMsgSender::SendBuyGoldTimeCard(
        id, cnt, OnReply(this, [callback](const PropReply& reply) { OnBuyGoldTimeCardCallback(reply, callback); }));
}

void ShopController::OnBuyGoldTimeCardCallback(const PropReply& reply, const Action& callback) {
    PayForProp(reply);
    using enum AwardType;
    // BookAwards has to finish before ShowAwards starts, since its result is what gets shown, so
    // the awards are booked by the time the player sees them.
    ShopHelper::ShowAwards(ShopHelper::BookAwards(reply.awardList, {Gold, Diamond, TimeKeys, DoubleCards, Horn}),
                           nullptr);
    if (callback) callback();
}

}  // namespace ZQ
