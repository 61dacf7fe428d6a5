#pragma once
#include <string>
#include <vector>

#include "engine/object.h"
#include "game/guild/war/union_tower_map_data.h"

namespace ZQ {

// Who holds what in the guild war. No server knows of it, so all of it is made up.

class CastleCell;

struct UnionInfo {
    int unionID = 0;
    std::string unionName;
};

struct UnionStrongHoldData {
    int seat = 0;
    std::string spriteName;
    int unionID = 0;
    std::string strongHoldID, castleID;
};

struct CastleInfoData {
    std::vector<UnionStrongHoldData> strongHoldDataList;
};

struct UnionStrongDetailData {
    std::string strongHoldID, castleID;
};

struct UnionTowerServerBaseModel {
    UnionInfo unionInfo;
    std::string id;
    int towerState = 0;
    std::vector<UnionStrongHoldData> unionStrongHoldDataList;
};

struct UnionTowerData {
    std::string id;
    engine::Ref<CastleCell> towerCell;
    UnionTowerMapData unionTowerMapData;
    UnionTowerServerBaseModel unionTowerServerData;
};

}  // namespace ZQ
