#pragma once
#include "game/activities/tavern/tavern_wine.h"

namespace ZQ {

namespace Protocol::ServerResponseInterFace::SceneConnector::TavernHandler {
struct GetList;
struct Recruit;
}  // namespace Protocol::ServerResponseInterFace::SceneConnector::TavernHandler

class TavernModel {
public:
    using Wines = Protocol::ServerResponseInterFace::SceneConnector::TavernHandler::GetList;
    using Recruit = Protocol::ServerResponseInterFace::SceneConnector::TavernHandler::Recruit;

    TavernModel();

    TavernWine normalWine, rareWine;

    void SetWines(const Wines& list);
    void SetDrunk(TavernWineType type, const Recruit& recruit);
    bool getDataSucceed() const { return _getDataSucceed; }
    void SetDataDirty() { _getDataSucceed = false; }

private:
    bool _getDataSucceed = false;
};

}  // namespace ZQ
