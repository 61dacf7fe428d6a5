/*
 * Edits the map as a graph: castles are entries in a list, and a road is an id noted in the
 * neighbour lists of both its castles. Connecting and deleting each treat both ends, so the lists
 * stay in step.
 */
#include "game/guild/war/union_tower_map_data.h"

#include <algorithm>

#include "base/json.h"
#include "base/text.h"

namespace ZQ {

void UnionTowerMapData::AddNeighbour(const std::string& pid) {
    if (std::ranges::find(NextPidList, pid) == NextPidList.end()) NextPidList.push_back(pid);
}

UnionTowerMapData* UnionTowerMapDataModel::Find(const std::string& id) {
    // Searches from the back: of the ids 3, 5, 3 the last entry is found. The pointer leads into
    // the vector, so adding or deleting a castle may invalidate it.
    const auto found =
        std::ranges::find(unionTowerDataList.rbegin(), unionTowerDataList.rend(), id, &UnionTowerMapData::Id);
    return found == unionTowerDataList.rend() ? nullptr : &*found;
}

bool UnionTowerMapDataMgr::Init(const std::string& json) {
    const auto read = FromJson<UnionTowerMapDataModel>(json);
    if (read) model = *read;
    return read.has_value();
}

// With maxPid 7 the castle gets "7" and maxPid becomes 8; the number is used up even if the castle
// is never added.
UnionTowerMapData UnionTowerMapDataMgr::GenerateTowerData() { return {Str(model.maxPid++)}; }

void UnionTowerMapDataMgr::ConnectTower(const std::string& pid1, const std::string& pid2) {
    UnionTowerMapData* first = model.Find(pid1);
    UnionTowerMapData* second = model.Find(pid2);
    // Comparing the pointers also refuses a road from a castle to itself.
    if (!first || !second || first == second) return;
    first->AddNeighbour(pid2);
    second->AddNeighbour(pid1);
}

void UnionTowerMapDataMgr::DeleteTowerData(const std::string& pid) {
    std::erase_if(model.unionTowerDataList, [&](const UnionTowerMapData& node) { return node.Id == pid; });
    // Without this the remaining castles would list roads to an id that is gone.
    for (UnionTowerMapData& node : model.unionTowerDataList) std::erase(node.NextPidList, pid);
}

}  // namespace ZQ
