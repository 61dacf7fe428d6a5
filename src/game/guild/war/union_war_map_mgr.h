/*
 * Keeps the castles of the war map by id and answers questions about them. After construction,
 * LoadMap must run before GetTowerData can find anything.
 */
#pragma once
#include <map>
#include <memory>
#include <string>

#include "engine/node.h"
#include "game/guild/war/union_war_data.h"

namespace ZQ {

class UnionWarPanel;

// The map of the guild war.
class UnionWarMapMgr {
public:
    static inline std::shared_ptr<UnionWarMapMgr> instance;
    static constexpr const char* MapPath = "MapData/";
    static constexpr const char* TowerPath = "Prefab/UnionMap/Castle";

    UnionWarMapMgr();
    void LoadMap(const std::string& mapName);
    // The pointer leads into the dictionary and stays valid while the entry exists, since std::map
    // does not move its elements.
    const UnionTowerData* GetTowerData(const std::string& id) const;  // or none
    void Clear(bool clearInstance);                                   // the windows; the castles stay

    // Static, so that the map editor can lay roads without a manager. The map is not const only
    // because Find is not.
    static void LayRoads(UnionTowerMapDataModel& map, engine::Node* parent);

private:
    static void InitPool();
    void GetInitDataFromServer();
    void GenerateMap(UnionTowerMapDataModel& map);
    void InitUI();

    std::map<std::string, UnionTowerData> towerDataDic;
    engine::Ref<UnionWarPanel> unionWarPanel;
};

}  // namespace ZQ
