// Where the buttons of the main window lead. One whose controller is absent does nothing.

#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/codes/popularize_controller.h"
#include "game/activities/hub/wonderful_activity_controller.h"
#include "game/activities/missions/allmission_controller.h"
#include "game/activities/sign_in/sign_activity_controller.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/core/settings/setting_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/guild/consortia_controller.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/tower/tower_panel_controller.h"
#include "game/profile/arena_controller.h"
#include "game/profile/player_info_controller.h"
#include "game/profile/ranking_controller.h"
#include "game/profile/record_controller.h"
#include "game/rewards/boxes/box_panel.h"
#include "game/rewards/gifts/nested_box_controller.h"
#include "game/shop/fund/growth_fund_controller.h"
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/shop/offers/new_recharge_controller.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/shop_controller.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/mail/mail_controller.h"
#include "game/social/news/announce_controller.h"

namespace ZQ {
namespace {

// The action of a button that only opens a feature.
template <class Controller, class... Parameters, class... Arguments>
std::function<void()> Opening(void (Controller::*open)(Parameters...), Arguments... arguments) {
    // The arguments are copied when the button is registered, but the controller is looked up at
    // each click. One that is made or replaced later is therefore found without registering again.
    return [=] {
        if (const auto controller = Controller::instance) ((*controller).*open)(arguments...);
    };
}

// Passes the window on as the one the shop is opened from, and does nothing while there is no shop
// controller.
void OpenShopOn(ShopItemTable tab, UIBaseWindow* from) {
    if (const auto shop = ShopController::instance) shop->AttemptOpenShopUI(from, tab, false, nullptr);
}

}  // namespace

// Binds each button once, from Created. The helper wraps every action in OnBtnClick, so a button
// added through it obeys the guide and the grade locks without further code.
void MainUI::RegisterButtons() {
    const auto on = [this](engine::Button* button, std::function<void()> action) {
        // The button itself is captured because OnBtnClick needs the name of its node, by which
        // the guide and the locks know it.
        button->clicked.Add(this, [this, button, action = std::move(action)] { OnBtnClick(*button, action); });
    };
    // These go through methods of the window and not through Opening, since other windows call the
    // same methods.
    on(trainingBtn, [this] { OnTrainingClick(); });
    on(matchBtn, [this] { OnBattleStartClick(); });
    on(heroTest, [this] { OnHeroTestClick(); });
    on(adventure, [this] { OnChampionBtnClick(); });
    // The guide never shuts the way to the log-out.
    settingBtn->clicked.Add(this, [this] { SettingController::instance->OpenSettingUI(this); });

    on(cardBtn, [this] { OnShowCardClick(); });
    on(battleGroupBtn, Opening(&BattleGroupController::AttempOpenBattleCardGroupUI, this));

    on(propsInfoBtn, [this] { TogglePropsInfo(); });
    on(nestedBoxBtn, Opening(&NestedBoxController::AttempOpenNestedBoxUI));

    on(shopBtn, [this] { OnShowShopClick(); });
    on(goldBtn, [this] { OpenShopOn(ShopItemTable::Gold, this); });
    on(diamondBtn, [this] { OpenShopOn(ShopItemTable::Jewel, this); });
    on(firstRechargeBtn, Opening(&SalePromotionController::OpenFirstRechargeUI));
    on(conditionBtn, Opening(&ConditionPurchaseController::OpenConditionPurchaseUI));
    on(growthFundBtn, Opening(&GrowthFundController::AttempOpenGrowthFundUI));
    on(newRechargeBtn, Opening(&NewRechargeController::AttempOpenNewRechargeUI, this));

    on(tavernBtn, Opening(&TavernController::AttemptOpenTravenUI, this, nullptr));
    on(signinBtn, Opening(&SignActivityController::AttemptOpenSignActivityUI, this));
    on(taskBtn, Opening(&AllmissionController::OpenUI, nullptr));
    on(popularizeBtn, Opening(&PopularizeController::AttemptOpenPopularizeUI, this));
    on(aristoratGradeBtn, Opening(&AristocratGradeController::AttemptOpenAristocratGradeUI, this));
    on(activityBtn, Opening(&WonderfulActivityController::AttemptWonderfulActivityUI, this));

    // The number is read within the action. Opening would copy it at registration and keep showing
    // that account after a change.
    on(portraitBtn,
       [] { PlayerInfoController::instance->AttempOpenPlayerInfoUI(Accout::numberID(), false, false, {}); });
    on(recordBtn, [this] { OnRecordClick(); });
    on(ranklistBtn, Opening(&RankingController::AttemptOpenRankingUI));

    on(consortiaBtn, Opening(&ConsortiaController::AttempOpenConsortiaUI, this));

    on(friendBtn, [this] { OnFriendClick(); });
    on(rankBtn, Opening(&AnnounceController::OpenAnnounceUI, this, AnnounceTable::GameAnnounce));
    on(mailBtn, Opening(&MailController::AttemptOpenMail));
}

// A refused click neither acts nor moves the guide on. The guide is asked first, and the grade
// lock only when the guide has let the click through.
void MainUI::OnBtnClick(const engine::Button& button, const std::function<void()>& action) {
    // Copied by value, so that Advance still has the name whatever the action has done to the
    // button or its window.
    const std::string name = button.node()->name();
    if (!UIGuideMgr::Allows(name) || GuideUnlockMgr::Refuses(name)) return;
    action();
    // Comes after the action, so the next step of the guide begins with the feature already
    // called. It also runs when the controller was absent and the action did nothing.
    UIGuideMgr::Advance(name);
}

// OpenTrainingFirst calls this too, without any click, so it must not count on OnBtnClick having
// run.
void MainUI::OnTrainingClick() {
    if (const auto academy = WarAcademyController::instance) academy->AttempOpenWarAcademyUI(this);
}

void MainUI::OnBattleStartClick() {
    // Other windows call this directly and pass by OnBtnClick, so the lock is asked here as well.
    // A click on the button itself is simply checked twice.
    if (GuideUnlockMgr::Refuses(matchBtn->node()->name())) return;
    if (const auto arena = ArenaController::instance) arena->OpenArenaUI(this);
}

void MainUI::OnHeroTestClick() {
    // Checked again for the same reason as in OnBattleStartClick, under the name of this button's
    // own node.
    if (GuideUnlockMgr::Refuses(heroTest->node()->name())) return;
    if (const auto tower = TowerPanelController::instance) tower->AttemptOpenTowerPanel(this);
}

void MainUI::OnChampionBtnClick() {
    if (const auto championship = ChampionshipController::instance) championship->AttempOpenChampionUI(this);
}

void MainUI::OnShowCardClick() {
    if (const auto cards = CardUIController::instance) cards->AttemptOpenCardUI(this);
}

void MainUI::OnFriendClick() {
    if (const auto friends = FriendUIController::instance) friends->OpenFriendUI();
}

// Starts on the promotion tab while there is a promotion and on the card tab otherwise, which
// includes the case that the promotion controller does not exist.
void MainUI::OnShowShopClick() {
    const auto sales = SalePromotionController::instance;
    OpenShopOn(sales && sales->CheckShopIfHasSalePromotion() ? ShopItemTable::SalePromotion : ShopItemTable::Card,
               this);
}

void MainUI::OnRecordClick() {
    if (const auto records = RecordController::instance) records->AttemptOpenRecordUI(this);
}

// Opens the panel by its path, with no feature controller in between, so there is none whose
// absence could stop it.
void MainUI::OnBoxClick() { UIManager::OpenUI(Str(Constant::UI_ROOT_PATH, BoxPanel::BOX_PANEL_NAME), true); }

// The flag is the state, and the node follows it. Disabled sets it back to false, so the first
// click after a return opens the panel.
void MainUI::TogglePropsInfo() {
    _showPropsInfoBtn = !_showPropsInfoBtn;
    propsMainUI->node()->active(_showPropsInfoBtn);
}

}  // namespace ZQ
