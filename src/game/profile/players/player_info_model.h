#pragma once
#include <functional>
#include <map>
#include <memory>

#include "net/messages/user.h"

namespace ZQ {

using PlayerDetail = Protocol::ServerResponseInterFace::SceneConnector::UserHandler::UserDetail;

// The profiles that were fetched since the last battle.
class PlayerInfoModel : public std::enable_shared_from_this<PlayerInfoModel> {
public:
    void GetPlayerInfo(int numberID, std::function<void()> onArrived);  // a refusal is shown instead
    PlayerDetail* Find(int numberID);                                   // or none
    const PlayerDetail* Find(int numberID) const;
    void Clear() { playerDetailData.clear(); }

private:
    void GetPlayerInfoCallback(const PlayerDetail& reply, int numberID, const std::function<void()>& onArrived);

    std::map<int, PlayerDetail> playerDetailData;
};

}  // namespace ZQ
