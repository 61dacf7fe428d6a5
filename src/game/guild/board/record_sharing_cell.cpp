/*
 * Fills a board cell with a battle that a member shared: the sharer, both players with their
 * scores, and a button that passes the battle to the record controller. It counts on a history
 * being present, which ReadMessage ensures for the records it returns.
 */
#include "game/guild/board/record_sharing_cell.h"

#include "data/client_system_helper.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/consortia_helpers.h"
#include "game/profile/record_controller.h"

namespace ZQ {

void RecordSharingCell::Created() { viewBtn->clicked.Add(this, &RecordSharingCell::OnViewClick); }

void RecordSharingCell::Frame() {
    if (message()) timeLabel->text(ClientSystemHelper::GetShowRoughTime(message()->age()));
}

void RecordSharingCell::Refresh() {
    const auto& data = messageAs<RecordSharingMessageData>();
    const auto& players = data.history->playerList;
    // Both sides or neither: with fewer than two players all four labels are emptied, which also
    // wipes what a reused cell showed before.
    const bool hasBoth = players.size() > 1;
    shareNameLabel->text(Consortia().GetMyMemberNickName(data.sendNumberID));
    leftNameLabel->text(hasBoth ? players[0].nickname : "");
    leftIntegrationLabel->text(hasBoth ? Str(players[0].integral) : "");
    rightNameLabel->text(hasBoth ? players[1].nickname : "");
    rightIntegrationLabel->text(hasBoth ? Str(players[1].integral) : "");
}

void RecordSharingCell::RefreshButtons() {
    viewBtn->enabled(!isLocked() && messageAs<RecordSharingMessageData>().history->canReplay == 1);
}

void RecordSharingCell::OnViewClick() {
    const auto& data = messageAs<RecordSharingMessageData>();
    RecordController::instance->GetConsortiaShareRecordHistroyData(*data.history, data.sendNumberID);
}

}  // namespace ZQ
