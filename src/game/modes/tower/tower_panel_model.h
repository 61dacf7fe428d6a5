#pragma once
#include <map>
#include <string>

#include "base/listener.h"
#include "game/modes/tower_difficulty.h"

namespace ZQ {

class TowerPanelController;
namespace Protocol::ServerResponseInterFace::SceneConnector::TowerHandler {
struct InitTower;
}

// The climbs of the day, and which towers the player has been to the top of.
class TowerPanelModel : public Listener {
public:
    explicit TowerPanelModel(TowerPanelController* controller) : _controller(controller) {}

    void SendGetTowerTimes();
    int restCount() const { return _restCount; }
    int totalCount() const { return _totalCount; }
    int DetailOf(TowerDifficulty difficulty) const;  // 1: its final award was gained; 0 also where nothing is known

private:
    void OnGetTowerTimesCallback(
        const Protocol::ServerResponseInterFace::SceneConnector::TowerHandler::InitTower& reply);

    TowerPanelController* const _controller;
    int _restCount = 0, _totalCount = 0;
    std::map<std::string, int> _userTowerDetailDic;  // by the name of the difficulty
};

}  // namespace ZQ
