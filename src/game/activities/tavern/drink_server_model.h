#pragma once
#include "net/messages/tavern.h"

namespace ZQ {

// What a recruit brought, and how its wine stands afterwards.
struct DrinkServerModel {
    using Recruit = Protocol::ServerResponseInterFace::SceneConnector::TavernHandler::Recruit;

    long long restTime = 0;  // ms
    int restCount = 0;
    TavernWineType type = TavernWineType::normal;
    int boxId = 0;
    decltype(Recruit::cardList) cardList;
};

}  // namespace ZQ
