// Where the buttons of the main window lead. One whose controller is absent does nothing.

#include "game/account/accout.h"
#include "game/account/main_ui.h"
#include "game/core/settings/setting_controller.h"

namespace ZQ {

void MainUI::RegisterButtons() {
    const auto on = [this](engine::Button* button, std::function<void()> action) {
        button->clicked.Add(this, [this, button, action = std::move(action)] { OnBtnClick(*button, action); });
    };
    on(trainingBtn, [this] { OnTrainingClick(); });
    on(matchBtn, [this] { OnBattleStartClick(); });
    on(heroTest, [this] { OnHeroTestClick(); });
    on(adventure, [this] { OnChampionBtnClick(); });
    on(settingBtn, [this] { SettingController::instance->OpenSettingUI(this); });

    on(cardBtn, [this] { OnShowCardClick(); });
    on(battleGroupBtn, [] {});  // PENDING(cards): BattleGroupController AttempOpenBattleCardGroupUI(this)

    on(propsInfoBtn, [this] { TogglePropsInfo(); });
    on(nestedBoxBtn, [] {});  // PENDING(rewards): NestedBoxController AttempOpenNestedBoxUI()

    on(shopBtn, [this] { OnShowShopClick(); });
    on(goldBtn, [] {});           // PENDING(shop): the shop on ShopItemTable::Gold
    on(diamondBtn, [] {});        // PENDING(shop): the shop on ShopItemTable::Jewel
    on(firstRechargeBtn, [] {});  // PENDING(shop): SalePromotionController OpenFirstRechargeUI
    on(conditionBtn, [] {});      // PENDING(shop): ConditionPurchaseController OpenConditionPurchaseUI()
    on(growthFundBtn, [] {});     // PENDING(shop): GrowthFundController AttempOpenGrowthFundUI()
    on(newRechargeBtn, [] {});    // PENDING(shop): NewRechargeController AttempOpenNewRechargeUI(this)

    on(tavernBtn, [] {});          // PENDING(activities): TavernController AttemptOpenTravenUI(this)
    on(signinBtn, [] {});          // PENDING(activities): SignActivityController AttemptOpenSignActivityUI(this)
    on(taskBtn, [] {});            // PENDING(activities): AllmissionController OpenUI(nullptr)
    on(popularizeBtn, [] {});      // PENDING(activities): PopularizeController AttemptOpenPopularizeUI(this)
    on(aristoratGradeBtn, [] {});  // PENDING(activities): AristocratGradeController AttemptOpenAristocratGradeUI(this)
    on(activityBtn, [] {});        // PENDING(activities): WonderfulActivityController AttemptWonderfulActivityUI(this)

    on(portraitBtn, [] {});  // PENDING(profile): AttempOpenPlayerInfoUI(Accout::numberID(), false, false, none)
    on(recordBtn, [this] { OnRecordClick(); });
    on(ranklistBtn, [] {});  // PENDING(profile): RankingController AttemptOpenRankingUI()

    on(consortiaBtn, [] {});  // PENDING(guild): ConsortiaController AttempOpenConsortiaUI(this)

    on(friendBtn, [this] { OnFriendClick(); });
    on(rankBtn, [] {});  // PENDING(social): AnnounceController OpenAnnounceUI(this, AnnounceTable::GameAnnounce)
    on(mailBtn, [] {});  // PENDING(social): MailController AttemptOpenMail()
}

void MainUI::OnBtnClick(const engine::Button& /*button*/, const std::function<void()>& action) {
    // PENDING(guide): return when a running menu guide forbids the button's name (UIGuideMgr CheckBtnCanClick), or when
    // GuideUnlockMgr CheckIsLocked(name, with the note)
    action();
    // PENDING(guide): when a running menu guide allows it, UIGuideMgr OnGuideBtnClick
}

bool MainUI::IsLocked(const engine::Button* /*button*/) {
    // PENDING(guide): the button's GuideUnlockHelper IsLocked
    return false;
}

void MainUI::OnTrainingClick() {
    // PENDING(guide): WarAcademyController AttempOpenWarAcademyUI(this)
}

void MainUI::OnBattleStartClick() {
    if (IsLocked(matchBtn)) return;
    // PENDING(profile): ArenaController OpenArenaUI(this)
}

void MainUI::OnHeroTestClick() {
    if (IsLocked(heroTest)) return;
    // PENDING(modes): TowerPanelController AttemptOpenTowerPanel(this)
}

void MainUI::OnChampionBtnClick() {
    // PENDING(modes): ChampionshipController AttempOpenChampionUI(this)
}

void MainUI::OnShowCardClick() {
    // PENDING(cards): CardUIController AttemptOpenCardUI(this)
}

void MainUI::OnFriendClick() {
    // PENDING(social): FriendUIController OpenFriendUI()
}

void MainUI::OnShowShopClick() {
    // PENDING(shop): AttemptOpenShopUI(this, SalePromotion when CheckShopIfHasSalePromotion, else Card, 0, none)
}

void MainUI::OnRecordClick() {
    // PENDING(profile): RecordController AttemptOpenRecordUI(this)
}

void MainUI::OnBoxClick() {
    // PENDING(rewards): open UI_ROOT_PATH BoxPanel::BOX_PANEL_NAME as the current window
}

void MainUI::TogglePropsInfo() {
    _showPropsInfoBtn = !_showPropsInfoBtn;
    // PENDING(rewards): show or hide propsMainUI
}

}  // namespace ZQ
