/*
 * Writes the board's line for a member who joined or left, showing one of two prepared nodes.
 */
#include "game/guild/board/systerm_message_cell.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/guild/board/consortia_message_data.h"

namespace ZQ {

void SystermMessageCell::Refresh() {
    // Whatever is not AddMember is read as a departure, so the cell fits these two types only, as
    // CellNameOf uses it.
    const bool hasJoined = message()->messageType == ConsortiaMessageType::AddMember;
    joinObj->active(hasJoined);
    quitObj->active(!hasJoined);
    if (hasJoined)
        joinNameLabel->text(Str(messageAs<AddMemberMessageData>().memberData->nickname, ' ',
                                IDSHelper::GetText(Constant::CONSORTIA_JOIN_TIPS)));
    else
        quitNameLabel->text(
            Str(messageAs<MemberQuitMessageData>().nickName, ' ', IDSHelper::GetText(Constant::CONSORTIA_QUIT_TIPS)));
}

}  // namespace ZQ
