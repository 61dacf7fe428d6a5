// The life of the main window, and the account that it shows.

#include "game/account/main_ui.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/activities.h"
#include "data/tables/general.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/missions/achievement_controller.h"
#include "game/activities/missions/mission_controller.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/effects/gold_fly_effect_helper.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/shop/offers/condition_purchase_controller.h"

namespace ZQ {
namespace {

constexpr float awardDelay = 0.7f;
constexpr float awardSpacing = 75;  // units from the middle, when both currencies fly

// The amount is read after the wait and taken in the same step: two showings within that time credit it once. When the
// window goes meanwhile, it stays pending for the next one.
engine::Routine FlyInGold(engine::Ref<engine::Node> counter, engine::Vec3 from) {
    co_await engine::Seconds{awardDelay};
    const int amount = Accout::prepareRaiseGold();
    if (!counter || amount < 1) co_return;
    Accout::ActullayRaiseGold();
    CoroutineHelper::StartCoroutineBehaviour(GoldFlyEffectHelper::PlayGoldEffect(counter, from, amount));
}

// Works in the same order as FlyInGold: wait, read, check the counter, take, then play. Taking the
// amount before the check would lose it along with a closed window.
engine::Routine FlyInDiamonds(engine::Ref<engine::Node> counter, engine::Vec3 from) {
    co_await engine::Seconds{awardDelay};
    const int amount = Accout::prepareRaiseDiamond();
    if (!counter || amount < 1) co_return;
    Accout::ActullayRaiseDiamond();
    CoroutineHelper::StartCoroutineBehaviour(GoldFlyEffectHelper::PlayDiamondEffect(counter, from, amount));
}

// Counts as zero while there is no controller, so the bar can be drawn before the grade data
// exists.
int VipExperience() {
    const auto& vip = AristocratGradeController::instance;
    return vip ? vip->aristocratGradeModel().curExp() : 0;
}

}  // namespace

void MainUI::Created() {
    instance = this;
    // The two balances redraw themselves on their own events, whether the window is shown or not.
    // The other account labels change only through RefreshAccountInfo.
    Accout::OnGoldChanged.Add(this, [this] { gold->text(Accout::FormatGold()); });
    Accout::OnDiamondChanged.Add(this, [this] { diamond->text(Accout::FormatDiamond()); });
    if (EffectMgr::instance) EffectMgr::instance->CreateDynamicEffect();
    RegisterButtons();
    EventMgr::instance->RegisterAction(EventName::FinishedTask, this, &MainUI::FinishedTempTaskCallback);
    EventMgr::instance->RegisterAction(EventName::MainUIConditionPurchaseRefresh, this,
                                       &MainUI::RefreshConditionPurchase);
    missionInfoObj->active(false);
    conditionBtn->node()->active(false);
}

void MainUI::Destroyed() {
    if (instance == this) instance = nullptr;
    // The ID is empty before Init has run, or when no theme is configured, and then there is
    // nothing to stop.
    if (AudioMgr::instance && !_musicID.empty()) AudioMgr::instance->StopMusic(_musicID);
}

void MainUI::Init(MainUIController* controller) {
    // Kept so that Destroyed stops the very track that was started here.
    _musicID = controller->mainUIMusicID();
    if (AudioMgr::instance) AudioMgr::instance->PlayMusic(_musicID);
}

void MainUI::ShowUI(bool setCurrent) {
    UIBaseWindow::ShowUI(setCurrent);
    if (BoxSceneMgr::instance) BoxSceneMgr::instance->OpenMainBoxCameras();
}

void MainUI::HideUI() {
    UIBaseWindow::HideUI();
    if (BoxSceneMgr::instance) BoxSceneMgr::instance->CloseMainBoxCameras();
}

void MainUI::RefreshUI() { RefreshShopRedDot(); }

// The first-enable mark is cleared last, because AskForChangedData reads it to skip requests that
// the hub has just sent. When training comes first, the method returns before that: the awards
// stay pending and the mark stays as it was, both for a later showing.
void MainUI::Enabled() {
    MainUIController& hub = *MainUIController::instance;
    _active = true;
    // Changes that came while the window was hidden left only this flag, and one full redraw
    // covers them all.
    if (_needRefresh) Refresh();
    if (hub.checkTrainingFirst()) {
        Start(OpenTrainingFirst());
        return;
    }
    ShowBattleAwards();
    AskForChangedData();
    hub.mainUIFirstEnable(false);
}

void MainUI::AskForChangedData() {
    RefreshActivityRedDot();
    MainUIController& hub = *MainUIController::instance;
    if (hub.mainUIFirstEnable()) return;  // all has just been asked for
    // True means that the hub has just asked its controllers for their first data again, so these
    // two are asked singly only when it has not.
    if (!hub.FollowServer(true)) {
        if (const auto achievements = AchievementController::instance) achievements->RequestFirstData();
        if (const auto missions = MissionController::instance) missions->RequestFirstData();
    }
    const auto offers = ConditionPurchaseController::instance;
    // Asked on each return until the model reports that the offer has been opened.
    if (offers && !offers->conditionPurchaseModel()->hasOpened())
        offers->conditionPurchaseModel()->MainUIGetConditionPurchaseData();
}

// Waits a frame so that Enabled is over before another window opens on top of this one. The flag
// is cleared before the check, so the detour is tried once, even when shouldBackMainUI then holds
// it back.
engine::Routine MainUI::OpenTrainingFirst() {
    co_await engine::NextFrame{};
    MainUIController::instance->checkTrainingFirst(false);
    if (!Accout::shouldBackMainUI()) OnTrainingClick();
}

// Only decides what will fly and from where; the routines read the amounts again after their wait.
// With both currencies and 2 pixels per unit, gold starts 150 pixels to one side of the middle and
// diamonds 150 to the other. A single currency starts from the middle itself.
void MainUI::ShowBattleAwards() {
    const bool hasGold = Accout::prepareRaiseGold() > 0, hasDiamonds = Accout::prepareRaiseDiamond() > 0;
    const engine::Vec3 middle = UIRootManager::screenMiddle();
    const engine::Vec3 aside(hasGold && hasDiamonds ? awardSpacing * UIRootManager::pixelsPerUnit() : 0, 0, 0);
    if (hasGold) CoroutineHelper::StartCoroutineBehaviour(FlyInGold(goldSprite->node(), middle - aside));
    if (hasDiamonds) CoroutineHelper::StartCoroutineBehaviour(FlyInDiamonds(diamondSprite->node(), middle + aside));
}

void MainUI::Disabled() {
    _active = false;
    if (BoxSceneMgr::instance) BoxSceneMgr::instance->CloseMainBoxCameras();  // also when hidden directly
    if (_showPropsInfoBtn) propsMainUI->HideUIDirctly();
    // Without this reset the next TogglePropsInfo would try to close a panel that is already
    // hidden.
    _showPropsInfoBtn = false;
}

void MainUI::Frame() {
    RefreshTavernTips();
    // Once in 60 frames, which is about a second at 60 frames a second. The tavern tips and the
    // rest time of the offer are brought up to date in every frame instead.
    if (engine::Time().number % 60 == 0) {  // time changes them, and the windows over this one
        RefreshPropsEffect();
        RefreshChampionshipTip();
        RefreshActivityRedDot();
    }
    RefreshConditionRestTime();
}

void MainUI::Refresh() {
    // Cleared before the drawing, so that a request made while it runs is kept for the next
    // showing.
    _needRefresh = false;
    RefreshAccountInfo();
    RefreshAristocratGrade();
    RefreshFeatureMarks();
    RefreshTaskProcess();
    // A grade without a row in the table leaves the former name and icon standing.
    if (const SDGrade* grade = SDGrade::GetElement(Str(Accout::grade()))) {
        curBattleName->text(IDSHelper::GetText(grade->SceneName));
        gradeSprite->spriteName(grade->GradeIcon);
    }
    RefreshActivityRedDot();
    RefreshConditionPurchase();
    RefreshGrowthFund();
    RefreshNewRechargeRedDot();
    CheckShowNestedBoxBtn();
    RefreshOfferButtons();
}

void MainUI::RefreshAccountInfo() {
    gold->text(Accout::FormatGold());
    diamond->text(Accout::FormatDiamond());
    nickName->text(Accout::nickName());
    portrait->spriteName(Str(Accout::portrait()));
    scoreLabel->text(Str(Accout::intergral()));
    RefreshVipExperience();
}

// Two labels share the bar: one with the goal, and after the last grade one without.
void MainUI::RefreshVipExperience() {
    // Looks one grade ahead: at grade 3 it reads the row with key 4. No such row means that the
    // last grade is reached, and the goal becomes 0.
    const SDVipExp* next = SDVipExp::GetElement(Str(Accout::vipGrade() + 1));
    const int experience = VipExperience(), goal = next ? next->Experience : 0;
    exp->text(Str(experience, "/", goal));
    exp->node()->active(next != nullptr);
    expLabel->text(Str(experience));
    expLabel->node()->active(!next);
    // With 150 of 600 the bar is a quarter full. A goal of 0 shows a full bar and keeps the
    // division from being by zero.
    aristoGradeBar->fill(goal > 0 ? static_cast<float>(experience) / static_cast<float>(goal) : 1);
}

void MainUI::RefreshAristocratGrade() {
    aristocratGradeLabel->text(Str(Accout::vipGrade()));
    RefreshVipExperience();
    RefreshAristocratGradeTips();
}

}  // namespace ZQ
