/*
 * Shows an applicant's name with a refuse and an accept button, which send 0 or 1 through Answer;
 * the application leaves the board when the reply comes, not at the click.
 */
#include "game/guild/board/apply_join_cell.h"

#include "game/guild/board/consortia_message_data.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

void ApplyJoinCell::Created() {
    refuseBtn->clicked.Add(this, [this] { Answer(0); });
    recvBtn->clicked.Add(this, [this] { Answer(1); });
}

void ApplyJoinCell::Refresh() { nameLabel->text(messageAs<ApplyJoinMessageData>().nickName); }

void ApplyJoinCell::RefreshButtons() {
    refuseBtn->enabled(!isLocked());
    recvBtn->enabled(!isLocked());
}

void ApplyJoinCell::Answer(int isAgree) {
    Consortia().SendHandleApplyJoinMsg(isAgree, messageAs<ApplyJoinMessageData>().applyNumberID, msgID());
}

}  // namespace ZQ
