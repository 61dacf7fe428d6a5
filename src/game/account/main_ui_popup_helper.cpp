/*
 * Runs the sequence of windows that open by themselves over the main window, as one routine that
 * advances frame by frame. A table of Popup entries tells it for each window whether its data is
 * there, how to open it and whether it is still open. The flags of what was shown lie in
 * MainUIPopupController, so they outlast the helper and the next one skips those windows. After
 * the table come the arena upgrade, then the guide, and advice after a lost battle if nothing else
 * was shown.
 */
#include "game/account/main_ui_popup_helper.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/tables/general.h"
#include "game/account/accout.h"
#include "game/account/fail_guide_ui.h"
#include "game/account/login_controller.h"
#include "game/account/main_ui_controller.h"
#include "game/account/main_ui_popup_controller.h"
#include "game/activities/sign_in/sign_activity_controller.h"
#include "game/app/load_ui.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "game/rewards/gifts/nested_box_controller.h"
#include "game/shop/offers/condition_purchase_controller.h"
#include "game/social/news/announce_controller.h"
#include "game/social/news/announcement_controller.h"

namespace ZQ {
namespace {

MainUI* MainWindow() { return MainUIController::instance ? MainUIController::instance->mainUI() : nullptr; }

// A window that opens once a login. One whose controller is absent has its data, and never opens.
struct Popup {
    bool MainUIPopupController::*wasShown;
    bool (*hasData)();
    bool (*open)();  // false when there is nothing to show
    bool (*isOpen)();
    bool onlyOneTry = false;  // it counts as shown even then
};

template <class Controller>
bool IsPanelOpen() {
    // An absent controller counts as closed, so the sequence does not hang on it.
    return Controller::instance && Controller::instance->panelIsOpen();
}

// The next window covers neither what a gift or a battle brought, nor where the player has gone meanwhile.
bool MustWait() {
    // Without a main window the test for the topmost window is skipped; otherwise it could hold up
    // a sequence that has to notice the loss and end.
    const MainUI* main = MainWindow();
    return CommondAwardHelper::HasUnshownAwards() || IsPanelOpen<ItemAwarController>() ||
           !Accout::areBalancesAtRest() || (main && UIGuideMgr::WindowOnTop() != main->node());
}

bool OpenAnnouncements() {
    const auto news = AnnouncementController::instance;
    if (!news || !news->hasNewAnnoucement()) return false;
    news->AttempOpenAnnouncementUI(MainWindow());
    return true;
}

constexpr Popup announcementPopup{
    .wasShown = &MainUIPopupController::popUpAnnouncementUI,
    .hasData = [] { return !AnnouncementController::instance || AnnouncementController::instance->getDataSuccess(); },
    .open = OpenAnnouncements,
    .isOpen = IsPanelOpen<AnnouncementController>,
};

bool OpenBoard() {
    // Unlike its neighbours the board does not ask whether there is something new: it opens
    // whenever its controller exists.
    const auto board = AnnounceController::instance;
    if (board) board->OpenAnnounceUI(MainWindow(), AnnounceTable::GameAnnounce);
    return board != nullptr;
}

constexpr Popup boardPopup{
    .wasShown = &MainUIPopupController::popUpAnnounceUI,
    .hasData = [] { return !AnnounceController::instance || AnnounceController::instance->GetDataSuccess(); },
    .open = OpenBoard,
    .isOpen = IsPanelOpen<AnnounceController>,
};

bool OpenSignIn() {
    const auto signIn = SignActivityController::instance;
    if (!signIn || !signIn->TodayCanSign()) return false;
    signIn->OpenSignActivityUI();
    return true;
}

// Nothing is waited for here. If signing is not possible yet, the flag stays false and the next
// helper tries again.
constexpr Popup signInPopup{
    .wasShown = &MainUIPopupController::popUpSigninUI,
    .hasData = [] { return true; },
    .open = OpenSignIn,
    .isOpen = IsPanelOpen<SignActivityController>,
};

bool OpenNestedBox() {
    const auto gifts = NestedBoxController::instance;
    if (!gifts || gifts->nestedModel().DontHaveNestedbox() || !gifts->nestedModel().CurrentBoxCanGet()) return false;
    gifts->AttempOpenNestedBoxUI();
    return true;
}

// The first try uses up the turn even if no box can be taken, so a box that becomes ready later
// does not open by itself.
constexpr Popup nestedBoxPopup{
    .wasShown = &MainUIPopupController::popUpNestedBoxUI,
    .hasData = [] { return true; },
    .open = OpenNestedBox,
    .isOpen = IsPanelOpen<NestedBoxController>,
    .onlyOneTry = true,
};

bool IsOfferKnown() {
    const auto offers = ConditionPurchaseController::instance;
    return !offers || offers->conditionPurchaseModel()->getConditionDataSucess();
}

bool OpenOffer() {
    const auto offers = ConditionPurchaseController::instance;
    if (!offers || !offers->conditionPurchaseModel()->hasConditionData()) return false;
    offers->OpenConditionPurchaseUI();
    return true;
}

constexpr Popup offerPopup{
    .wasShown = &MainUIPopupController::popUpConditionUI,
    .hasData = IsOfferKnown,
    .open = OpenOffer,
    .isOpen = IsPanelOpen<ConditionPurchaseController>,
};

constexpr Popup popupsInOrder[] = {announcementPopup, boardPopup, signInPopup, nestedBoxPopup, offerPopup};

bool DeservesAdvice(const MainUIController& hub) {
    const BattleResult result = hub.lastBattleResult();
    const bool hasLost = result == BattleResult::Lose || result == BattleResult::PerfectLose;
    // With failGuideTimes at 3 the advice is given at 0, 1 and 2 earlier times, and no more at 3.
    return hasLost && hub.sdUIConfig() && Accout::failTimes() < hub.sdUIConfig()->failGuideTimes;
}

}  // namespace

// The main window goes a little before its scene does: the sequence ends with it.
engine::Routine MainUIPopupHelper::ShowPopups() {
    // The pop-ups need a main window to open over, and must not appear under the login or loading
    // window.
    while (LoginController::instance->isLoginUIShow() || !MainWindow() || LoadUI::instance)
        co_await engine::NextFrame{};
    if (!UIGuideMgr::instance && !Accout::isGuideStepFinish()) UIGuideMgr::Create();  // a step may end before it shows
    if (Accout::isLevelOneGuideFinish()) {
        co_await engine::NextFrame{};
        for (const Popup& popup : popupsInOrder) {
            while (!popup.hasData() || MustWait()) co_await engine::NextFrame{};
            // The window may have gone during the wait, and the openers take it as their argument.
            if (!MainWindow()) co_return;
            // This is a reference into the shared controller, so the assignment below is what the
            // next helper reads.
            if (bool& wasShown = (*MainUIPopupController::instance).*popup.wasShown; !wasShown) {
                const bool hasOpened = popup.open();
                // For a window with nothing to show this gives false and leaves it for a later
                // sequence, unless it has only one try.
                wasShown = hasOpened || popup.onlyOneTry;
                isShowAnyPanel |= hasOpened;
            }
            while (popup.isOpen() || MustWait()) co_await engine::NextFrame{};
        }
        if (MainWindow() && Accout::lastGrade() < Accout::grade()) {
            MainUIController::instance->OpenArenaUpgradeUI();
            Accout::ResetLastGrade();
            isShowAnyPanel = true;
            while (MainWindow() && MainUIController::instance->upgradeUI()) co_await engine::NextFrame{};
        }
    }
    if (MainWindow()) ShowGuideOrAdvice();
    engine::Node::Destroy(node());  // what comes later begins anew
}

// The caller must have checked that the main window exists, since it is dereferenced here.
void MainUIPopupHelper::ShowGuideOrAdvice() {
    MainUIController& hub = *MainUIController::instance;
    if (Accout::iSNewComerGuideFinsih()) UIManager::SetCurrentUI(hub.mainUI()->node());
    hub.ShowGuide();
    // This is asked after ShowGuide, which may have begun a guide; a running guide rules out the
    // advice below.
    isShowAnyPanel |= UIGuideMgr::instance && UIGuideMgr::instance->isInGuide();
    if (isShowAnyPanel || !DeservesAdvice(hub)) return;
    Accout::SetFailTimes(Accout::failTimes() + 1);
    UIManager::OpenUI(Str(Constant::UI_MAINUI_PATH, FailGuideUI::NAME), true);
}

}  // namespace ZQ
