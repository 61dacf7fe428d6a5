/*
 * Pages through the announcements that AnnouncementController hands out, using one window for all
 * of them. Close forgets the current page and asks the controller again: a further page is drawn
 * in place, and with none left the window goes and the controller is told. ShowUI takes the same
 * path, so being shown anew moves on as well.
 */
#include "game/social/news/announcement_panel.h"

#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/social/news/announcement_controller.h"

namespace ZQ {

void AnnouncementPanel::Created() {
    Init();
    closeBtn->clicked.Add(this, &AnnouncementPanel::Close);
    nextPositionBtn->clicked.Add(this, &AnnouncementPanel::OnNextPositionClick);
}

void AnnouncementPanel::RefreshUI() {
    const AnnouncementInfo* info = AnnouncementController::instance->shown();
    if (!info) return;
    title->text(IDSHelper::GetText(info->title));
    // Switches the page named by the content on and the others off, so the page before needs no
    // hiding of its own.
    for (const auto& page : announcementList) page->active(page->name() == info->content);
    nextPositionBtn->node()->active(AnnouncementController::CanGoTo(info->nextPosition));
}

void AnnouncementPanel::ShowUI(bool setCurrent) {
    UIBaseWindow::ShowUI(setCurrent);
    Close();
    if (!AnnouncementController::instance->shown()) HideUIDirctly();  // the page that was left must not flash up
}

void AnnouncementPanel::Close() {
    AnnouncementController& pages = *AnnouncementController::instance;
    pages.ForgetShown();
    if (pages.shown()) return RefreshUI();
    DestroyUIAfterAnimation();
    pages.OnLastPageClosed();
}

void AnnouncementPanel::OnNextPositionClick() {
    const AnnouncementInfo* info = AnnouncementController::instance->shown();
    if (!info) return;
    if (!AnnouncementController::CanGoTo(info->nextPosition)) return Close();  // no longer
    AnnouncementController::GoToNextPosition(this, info->nextPosition);
}

}  // namespace ZQ
