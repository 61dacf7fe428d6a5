/*
 * Keeps the day's pop-up pages and leads from a page to the feature it advertises. Replies fill
 * CurrentList, sorted by id; the window reads the front page through shown and drops it with
 * ForgetShown. When the last page closes, panelIsOpen stays true for a moment longer before it
 * falls. GoToNextPosition opens the shop, the championship or the tavern.
 */
#include "game/social/news/announcement_controller.h"
#include "game/core/on_reply.h"

#include <algorithm>
#include <utility>

#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/account/main_ui_popup_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/modes/championship/championship_controller.h"
#include "game/rewards/recruit/lucky_recruit_controller.h"
#include "game/shop/shop_controller.h"
#include "game/social/news/announcement_panel.h"
#include "game/social/social_helpers.h"
#include "net/messages/mail.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

constexpr const char* toShop = "ShopButton";
constexpr const char* toChampionship = "Adventure_Mode";
constexpr const char* toTavern = "Tavern_Parent";

// A locked one shows its note.
bool MayEnter(const char* buttonName) {
    if (!GuideUnlockMgr::Refuses(buttonName)) return true;
    // A refusal opens no new window, so the main window is brought up instead.
    if (const auto hub = MainUIController::instance) hub->ShowUI();
    return false;
}

}  // namespace

void AnnouncementController::Clear(bool clearInstance) {
    if (announcementPanel) announcementPanel->DestroyUI();
    // The pages and their day are kept; only the window and its flag go.
    _panelIsOpen = false;
    if (clearInstance) ClearInstance(instance);
}

void AnnouncementController::GetDataFromServer() {
    PomeloMsgSender::SendGetAnnouncementList(OnReply(this, &AnnouncementController::OnGetAnnouncementCallback, _inited),
                                             Accout::ChannelName(), Accout::ChannelType());
}

void AnnouncementController::OnGetAnnouncementCallback(const Pages& reply) {
    _getDataSuccess = true;
    // Each is sent once a day: others of the same day join those that were not shown yet.
    auto& pages = announcementModel.CurrentList;
    const auto& popups = MainUIPopupController::instance;
    // Stores today and compares it with the day before: with _day at 0 and today at 120 the list
    // is emptied, a second reply on 120 adds to it, and one on 121 empties it again.
    if (const long long today = SceneServerTimeMgr::instance->day(); std::exchange(_day, today) != today) {
        pages.clear();
        // A new day also takes back the mark in the pop-up controller.
        if (popups) popups->popUpAnnouncementUI = false;
    }
    for (const auto& info : reply.announcementList)
        pages.push_back({info.announcementId, info.title, info.content, info.nextPosition});
    // Sorted after each reply because the new pages are appended behind older ones, while shown
    // relies on the lowest id being in front.
    std::ranges::stable_sort(pages, {}, &AnnouncementInfo::announcementId);
    if (announcementPanel) announcementPanel->DataChanged();
}

void AnnouncementController::AttempOpenAnnouncementUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    const std::string path = Str(Constant::UI_ANNOUNCEMENT_UI_PATH, AnnouncementPanel::ANNOUNCEMENT_PANEL_NAME);
    // If the window does not open, panelIsOpen keeps its value.
    if (!UIManager::OpenOrShow(announcementPanel, path)) return;
    announcementPanel->RefreshUI();
    _panelIsOpen = true;
}

// The pointer leads into CurrentList: ForgetShown or the next reply can invalidate it, so it must
// not be kept.
const AnnouncementInfo* AnnouncementController::shown() const {
    return hasNewAnnoucement() ? &announcementModel.CurrentList.front() : nullptr;
}

void AnnouncementController::ForgetShown() {
    auto& pages = announcementModel.CurrentList;
    // Removing the front moves the next id up; on an empty list nothing happens.
    if (!pages.empty()) pages.erase(pages.begin());
}

void AnnouncementController::OnLastPageClosed() {
    CoroutineHelper::StartCoroutineBehaviour(LetNextPopupOpen(WeakSelf<AnnouncementController>()));
}

engine::Routine AnnouncementController::LetNextPopupOpen(std::weak_ptr<AnnouncementController> controller) {
    // panelIsOpen stays true during these 0.2 seconds.
    co_await engine::Seconds{0.2f};
    // The routine holds the controller weakly, so one that was released in the meantime is simply
    // left alone.
    if (const auto self = controller.lock()) self->_panelIsOpen = false;
}

// A window that the player has opened before the poster came may hold the main window hidden. Opened again from the
// poster, it would forget the way back.
bool AnnouncementController::CanGoTo(const std::string& nextPosition) {
    const MainUI* main = MainUIController::instance ? MainUIController::instance->mainUI() : nullptr;
    // Only an existing main window that is inactive forbids the way; if there is none, the
    // position alone decides.
    if (main && !main->node()->active()) return false;
    return nextPosition == toShop || nextPosition == toChampionship || nextPosition == toTavern;
}

// The names are the ones CanGoTo accepts; any other does nothing, as does a feature whose
// controller does not exist.
void AnnouncementController::GoToNextPosition(UIBaseWindow* from, const std::string& nextPosition) {
    if (nextPosition == toShop) {
        // The shop is opened on its card table and, unlike the other two, without asking MayEnter.
        if (const auto shop = ShopController::instance)
            shop->AttemptOpenShopUI(from, ShopItemTable::Card, false, nullptr);
    } else if (nextPosition == toChampionship) {
        if (const auto championship = ChampionshipController::instance; championship && MayEnter("Adventure_Mode"))
            championship->AttempOpenChampionUI(from);
    } else if (nextPosition == toTavern) {
        // The lock is asked for as "Tavern", which differs from the position name "Tavern_Parent".
        if (const auto recruit = LuckyRecruitController::instance; recruit && MayEnter("Tavern"))
            recruit->AttempDirectOpenLuckyRecruitUI(from);
    }
}

}  // namespace ZQ
