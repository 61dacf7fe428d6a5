#include "game/profile/players/player_info_model.h"

#include <utility>

#include "game/core/ui/base_ui_controller.h"
#include "net/network_helper.h"

namespace ZQ {

void PlayerInfoModel::GetPlayerInfo(int numberID, std::function<void()> onArrived) {
    PomeloMsgSender::SendGetPlayerInfo(
        numberID, [weak = weak_from_this(), numberID, onArrived](const PlayerDetail& reply) {
            const auto self = weak.lock();
            if (!self) return;
            if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
                return BaseUIController::ShowGetMsgFailed({reply.code, reply.errorMsg, {}});
            self->playerDetailData[numberID] = reply;
            onArrived();
        });
}

const PlayerDetail* PlayerInfoModel::Find(int numberID) const {
    const auto found = playerDetailData.find(numberID);
    return found == playerDetailData.end() ? nullptr : &found->second;
}

PlayerDetail* PlayerInfoModel::Find(int numberID) {
    return const_cast<PlayerDetail*>(std::as_const(*this).Find(numberID));
}

}  // namespace ZQ
