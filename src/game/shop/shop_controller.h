#pragma once
#include <deque>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/routine.h"
#include "game/core/server_alarm.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/shop/shop_model.h"
#include "game/shop/shop_types.h"

namespace ZQ {

class BoxOpenPanel;
class BuyBoxPanel;
class BuyCardPanel;
class BuyGoldPanel;
class BuyPropNoCountPanel;
class BuyPropPanel;
class ConfirmPanel;
class GoToShopPanel;
class GradePackBoxInfoUI;
class RedundantUI;
class ShopActivityModel;
class ShopGradePackModel;
class ShopPanel;
class Store;
struct BoxCard;
struct PurchaseReport;
namespace Protocol::ServerResponseInterFace::SceneConnector {
namespace ActivityHandler {
struct BuyActivityPacks;
}
namespace ShopHandler {
struct BuyCommonProp;
}
}  // namespace Protocol::ServerResponseInterFace::SceneConnector

// The door to the shop, and to the windows in which every box of the game is opened. Its parts stand in
// shop_controller.cpp, shop_controller_boxes.cpp and shop_controller_packs.cpp.
class ShopController : public BaseUIController {
public:
    using Action = std::function<void()>;

    static inline std::shared_ptr<ShopController> instance;

    ShopController();
    ~ShopController() override;
    void RequestFirstData() override;  // each opening asks by itself
    void Clear(bool clearInstance) override;

    // ---- The shop's window and list

    // Shows what it has, and the new list once it comes. From a card's window the way back leads to the main window.
    void AttemptOpenShopUI(UIBaseWindow* lastWindow, ShopItemTable shopItemTable, bool isFromCardInfoUI,
                           UIBaseWindow* topWindow);
    void OpenShopUI();
    void RefreshShopUI();  // whatever has changed; one that is hidden follows when it shows next
    void RefreshGameinfo();
    void HideUI();
    void ShowUI();

    void GetShopInfo(bool showShopUI, Action callback);  // the callback runs once the list is applied
    bool getShopInfoSuccess = false;                     // there is a list; clearing it has the next opening fetch one
    bool CheckNeedRequestNextRefreshTime() const { return _shopModel->CheckNeedRequestNextRefreshTime(); }
    bool IsListStale() const;  // or there is none yet
    bool IsShopShown() const;

    const auto& Cards() const { return _shopModel->cards(); }
    const auto& BoxModels() const { return _shopModel->boxModels(); }
    const auto& GoldModels() const { return _shopModel->goldModels(); }
    const auto& DiamondModels() const { return _shopModel->diamondModels(); }
    const auto& ShopPropsModel() const { return _shopModel->propsModels(); }
    std::shared_ptr<ZQ::ShopPropsModel> GetPropsModelByID(int id) const { return _shopModel->GetPropsModelByID(id); }
    int refreshCnt() const { return _shopModel->refreshCnt(); }
    int NextRefreshCost() const { return _shopModel->nextRefreshCost(); }

    ShopPanel* shopPanel() const { return _shopPanel; }
    BuyCardPanel* buyCardPanel() const { return _buyCardPanel; }
    BuyBoxPanel* buyBoxPanel() const { return _buyBoxPanel; }
    BuyGoldPanel* buyGoldPanel() const { return _buyGoldPanel; }
    ShopItemTable shopItemTable() const { return _shopItemTable; }
    void shopItemTable(ShopItemTable value) { _shopItemTable = value; }

    void VirtualCoinChangeAllShopCellsRefresh();
    void RenewPropWindows();

    // ---- The small windows

    void OpenBuyCardPanel(std::shared_ptr<ShopCardModel> model, UIBaseWindow* lastWindow, UIBaseWindow* topWindow);
    void OpenBuyBoxPanel(std::shared_ptr<ShopBoxModel> model);
    void OpenBuyGoldPanel(std::shared_ptr<ShopGoldModel> model);
    void OpenBuyPropNoCountUI(std::shared_ptr<ZQ::ShopPropsModel> model);
    void OpenBuyPropCountUI(std::shared_ptr<ZQ::ShopPropsModel> model);
    void OpenGradePackBoxInfoUI(std::shared_ptr<ShopGradePackModel> model);
    void OpenRefreshConfirmPanel();
    void OnRefreshClick();
    // Says what the player lacks and offers the tab that sells it; the shop then returns to these windows.
    void OpenGoShopPanel(BuyType type, UIBaseWindow* lastWindow, UIBaseWindow* topWindow);
    void AttempOpenRedundantUI();
    void OpenRedundantUI();

    // ---- Purchases for gold and diamonds. Callbacks run after a success only.

    void BuyCard(std::shared_ptr<ShopCardModel> model, int count, Action callback);
    void BuyBox(std::shared_ptr<ShopBoxModel> model, Action callback);
    void BuyGold(std::shared_ptr<ShopGoldModel> model, Action callback);
    void OnGoldBuyCallback(int num);
    void SendBuyShopProps(int id, int cnt, Action callback);
    void SendBuyGoldTimeCard(int id, int cnt, Action callback);
    void SendBuyActivityPacks(std::shared_ptr<ShopActivityModel> model, Action callback);

    // ---- Purchases for money: one at a time, behind a mask

    Store& store() const { return *_store; }
    // For buy buttons. False, and the player is told so, while another purchase is in progress.
    bool BeginBuyCommodity();
    bool isProcessingBuyCommodity() const { return _isProcessingBuyCommodity; }
    void ProcessBuyCommodity();
    void RecoveyBuyCommodityIfExpire();
    void RecoveryBuyCommodity();

    // What the store calls when something has been bought. A callback runs when the pack's box is closed.
    void OnReceieveBuyDiamond(const std::string& ituneID, int diamondNum);
    void ShowMonthCardAwardList(const PurchaseReport& report);
    void SendBuyRMBGradePackCallback(const PurchaseReport& report, Action callback);
    void SendBuyRMBActivityPacksCallback(const PurchaseReport& report, Action callback);
    void openBoxFinishedFlyAnim();
    Action BuyPropsSucceedCallback;  // once, when the diamond card has been bought

    // ---- Boxes

    BoxOpenPanel* boxOpenPanel() const { return _boxOpenPanel; }
    // Makes the current box window ready; the callback runs when the player closes it.
    BoxOpenPanel* CreateBoxOpenPanel(Action callback = nullptr);
    BoxOpenPanel* CreateBoxOpenPanelWithSeat(int seat);
    // These three fill the window that was made ready.
    void GetAwardOpenBoxPanel(const std::vector<BoxCard>& cardList, int boxId);
    void GetGameEndOpenBoxPanel(const std::vector<BoxCard>& cardList, int boxId);
    void BuySalePromotionOpenBoxPanel(const std::vector<BoxCard>& cardList, int boxId, int grade);
    void OpenShopBoxOpenPanel(const std::vector<BoxCard>& cardList, const ShopBoxModel& model);

    void SendOpenBox(int seat, Action callback);
    void SetCostDiamond(int cost) { _costDiamond = cost; }  // taken when the next box opens

    // Windows that are shown one after the other: the oldest is the one that the player sees.
    BoxOpenPanel* CommonCreateBoxOpenPanel();
    void AttempDequeueFromQueue(BoxOpenPanel* bop);
    BoxOpenPanel* FirstInQueue();  // or none

private:
    using PropReply = Protocol::ServerResponseInterFace::SceneConnector::ShopHandler::BuyCommonProp;
    using PackReply = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::BuyActivityPacks;

    void GetShopInfoResponse(const ShopModel::Offers& data, bool showInfo, const Action& callback);
    void RefreshTimeComedCallback();

    static void OnBuyPropsCallback(const PropReply& reply, const Action& callback);
    static void OnBuyGoldTimeCardCallback(const PropReply& reply, const Action& callback);
    void SendBuyActivityPacksCallback(const PackReply& reply, const ShopActivityModel& model, const Action& callback);
    void OpenBuyMask();
    void CloseBuyMask();
    void OnDiamondCallback(int num);
    static engine::Routine OpenItemAwardUI(std::weak_ptr<ShopController> self, std::vector<BoxCard> cards);
    void ShowBoughtBox(const PurchaseReport& report, Action callback);

    void ClearBoxOpenPanels();  // the current one and the queue

    const std::shared_ptr<ShopModel> _shopModel;
    const std::shared_ptr<Store> _store;

    engine::Ref<ShopPanel> _shopPanel;
    engine::Ref<ConfirmPanel> _confirmPanel;
    engine::Ref<BuyCardPanel> _buyCardPanel;
    engine::Ref<BuyBoxPanel> _buyBoxPanel;
    engine::Ref<BuyGoldPanel> _buyGoldPanel;
    engine::Ref<BuyPropNoCountPanel> _buyPropNoCountUI;
    engine::Ref<BuyPropPanel> _buyPropUI;
    engine::Ref<GradePackBoxInfoUI> _gradePackBoxInfoUI;
    engine::Ref<GoToShopPanel> _goShopUI;
    engine::Ref<RedundantUI> _redundantUI;
    engine::Ref<UIBaseWindow> _buyMaskWin;
    // Where it was opened from: each way in sets both that the shop leads back to, and the one that hides under it.
    engine::Ref<UIBaseWindow> _topWindow;  // shown again after _lastWindow
    engine::Ref<UIBaseWindow> _hideBackWindow;

    ShopItemTable _shopItemTable = ShopItemTable::Default;
    ServerAlarm _accumulateTimer;

    static constexpr float _processingExpireTime = 10;  // seconds
    bool _isProcessingBuyCommodity = false;
    double _processPurchaseTime = 0;

    engine::Ref<BoxOpenPanel> _boxOpenPanel;
    std::deque<engine::Ref<BoxOpenPanel>> _queue;
    int _costDiamond = 0;
};

}  // namespace ZQ
