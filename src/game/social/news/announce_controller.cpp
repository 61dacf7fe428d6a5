/*
 * Fetches the announcements of the player's channel, hands them to the model and opens the board.
 * A reply that arrives while the panel exists is passed on to it through DataChanged.
 */
#include "game/social/news/announce_controller.h"

#include "game/account/accout.h"
#include "game/social/news/announce_panel.h"
#include "game/social/social_helpers.h"
#include "net/messages/mail.h"

namespace ZQ {

void AnnounceController::Clear(bool clearInstance) {
    if (announcePanel) announcePanel->DestroyUI();
    // Only the panel and its flag are reset; the entries in announceModel stay.
    PanelClose();
    if (clearInstance) ClearInstance(instance);
}

void AnnounceController::GetDataFromSerever() {
    PomeloMsgSender::SendGetChannelAnnouncementList(
        OnReply(this, &AnnounceController::GetChannelAnnouncementListCallback, _inited), Accout::ChannelName(),
        Accout::ChannelType());
}

void AnnounceController::GetChannelAnnouncementListCallback(const Entries& reply) {
    announceModel.getDataSuccess = true;
    std::vector<AnnounceDate> entries;
    for (const auto& info : reply.announcementList) entries.push_back({info.id, info.type, info.title, info.content});
    // Rebuilds both lists, so a repeated reply does not double the entries.
    announceModel.ReadAnnounceData(entries);
    if (announcePanel) announcePanel->DataChanged();
}

void AnnounceController::OpenAnnounceUI(UIBaseWindow* lastWindow, AnnounceTable table) {
    _lastWindow = lastWindow;
    announceTable = table;
    if (!UIManager::OpenOrShow(announcePanel, Str(Constant::UI_ANNOUNCE_PATH, AnnouncePanel::UI_NAME))) return;
    // Sets announceTable to WonderfulActivity, whatever table was passed in; the passed value
    // remains only if the window did not open.
    announcePanel->CreatAnnounceToggle(AnnounceTable::WonderfulActivity);
    _panelIsOpen = true;
}

}  // namespace ZQ
