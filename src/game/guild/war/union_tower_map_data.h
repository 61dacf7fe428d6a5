#pragma once
#include <string>
#include <vector>

#include "base/reflect.h"
#include "engine/geometry.h"

namespace ZQ {

struct UnionMapPoint {
    float x = 0, y = 0, z = 0;
};
BOOST_DESCRIBE_STRUCT(UnionMapPoint, (), (x, y, z))

// A castle in the file of a map.
struct UnionTowerMapData {
    std::string Id;
    std::string CastleId;  // a row of SDWorldMapCastle; empty while it is not finished
    UnionMapPoint pos;
    std::vector<std::string> NextPidList;  // its roads, each listed at both ends

    void AddNeighbour(const std::string& pid);
    engine::Vec3 place() const { return {pos.x, pos.y, pos.z}; }
};
BOOST_DESCRIBE_STRUCT(UnionTowerMapData, (), (Id, CastleId, pos, NextPidList))

struct UnionTowerMapDataModel {
    std::vector<UnionTowerMapData> unionTowerDataList;
    int maxPid = 0;  // the next free id

    UnionTowerMapData* Find(const std::string& id);  // of equal ids the last one counts
};
BOOST_DESCRIBE_STRUCT(UnionTowerMapDataModel, (), (unionTowerDataList, maxPid))

// The map that is being edited.
class UnionTowerMapDataMgr {
public:
    bool Init(const std::string& json);     // false: unreadable, and the map stays
    UnionTowerMapData GenerateTowerData();  // with a new id, and not on the map yet
    void AddTowerData(const UnionTowerMapData& node) { model.unionTowerDataList.push_back(node); }
    void ConnectTower(const std::string& pid1, const std::string& pid2);
    void DeleteTowerData(const std::string& pid);

    UnionTowerMapDataModel model;
};

}  // namespace ZQ
