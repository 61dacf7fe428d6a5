/*
 * Asks the server for the player's climbs, keeps the answer and passes the result on to the
 * controller.
 */
#include "game/modes/tower/tower_panel_model.h"

#include "base/convert_helper.h"
#include "base/json.h"
#include "game/core/ui/note_controller.h"
#include "game/core/while_alive.h"
#include "game/modes/tower/tower_panel_controller.h"
#include "net/messages/tower.h"
#include "net/network_helper.h"

namespace ZQ {

void TowerPanelModel::SendGetTowerTimes() {
    PomeloMsgSender::SendGetTowerTimes(WhileAlive(this, &TowerPanelModel::OnGetTowerTimesCallback));
}

void TowerPanelModel::OnGetTowerTimesCallback(
    const Protocol::ServerResponseInterFace::SceneConnector::TowerHandler::InitTower& reply) {
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) {
        using Details = decltype(_userTowerDetailDic);
        _restCount = reply.restCount;
        _totalCount = reply.totalCount;
        // Text that cannot be parsed gives an empty map, so every tower then counts as not yet
        // climbed.
        _userTowerDetailDic = FromJson<Details>(reply.userTowerDetail).value_or(Details{});
    } else {
        NoteController::ShowNote(reply.errorMsg);
    }
    // Told after the fields are stored, because the controller may refresh the panel from them at
    // once; told on failure too, so that the awaited opening is settled.
    _controller->OnGetTowerTimesResponse({reply.code, reply.errorMsg, {}});
}

int TowerPanelModel::DetailOf(TowerDifficulty difficulty) const {
    const auto found = _userTowerDetailDic.find(ConvertHelper::ConvertToString(difficulty));
    return found == _userTowerDetailDic.end() ? 0 : found->second;
}

}  // namespace ZQ
