/*
 * Fetches profiles and stores them by player number. A reply is stored first and reported
 * afterwards, so a caller can read it with Find in its callback. A later fetch replaces the
 * earlier profile.
 */
#include "game/profile/players/player_info_model.h"

#include <utility>

#include "game/core/ui/base_ui_controller.h"
#include "game/core/while_alive.h"
#include "net/network_helper.h"

namespace ZQ {

void PlayerInfoModel::GetPlayerInfo(int numberID, std::function<void()> onArrived) {
    // Bound to the model's life, as the callback uses this.
    const auto onReply = WhileAlive(this, [this, numberID, onArrived](const PlayerDetail& reply) {
        GetPlayerInfoCallback(reply, numberID, onArrived);
    });
    PomeloMsgSender::SendGetPlayerInfo(numberID, onReply);
}

void PlayerInfoModel::GetPlayerInfoCallback(const PlayerDetail& reply, int numberID,
                                            const std::function<void()>& onArrived) {
    // On a refusal onArrived isn't called, and a profile stored earlier stays as it was.
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
        return BaseUIController::ShowGetMsgFailed({reply.code, reply.errorMsg, {}});
    playerDetailData[numberID] = reply;
    onArrived();
}

const PlayerDetail* PlayerInfoModel::Find(int numberID) const {
    const auto found = playerDetailData.find(numberID);
    return found == playerDetailData.end() ? nullptr : &found->second;
}

PlayerDetail* PlayerInfoModel::Find(int numberID) {
    // Casting const away is allowed because this overload runs on a model that isn't const.
    return const_cast<PlayerDetail*>(std::as_const(*this).Find(numberID));
}

}  // namespace ZQ
