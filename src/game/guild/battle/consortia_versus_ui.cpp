/*
 * Shows the names of both players and a wait time in whole seconds; Refresh leaves the opponent's
 * label alone when the hub or its opponent data is absent.
 */
#include "game/guild/battle/consortia_versus_ui.h"

#include "base/format.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/social/friend_data.h"

namespace ZQ {

void ConsortiaVersusUI::Refresh() {
    const auto hub = MainUIController::instance;
    if (hub && hub->consortiaOpponentData) targetNickName->text(hub->consortiaOpponentData->nickName());
    meNickName->text(Accout::nickName());
}

void ConsortiaVersusUI::SetWaitTime(float seconds) {
    info->text(Format(IDSHelper::GetText("IDS_MATCH_ENTERGAMING"), static_cast<int>(seconds)));
}

}  // namespace ZQ
