/*
 * Builds the war map from a map file and puts the castles' labels over it. LoadMap first fills the
 * dictionary of castles, then gives each an owner, creates the nodes, and opens the panel with its
 * labels; each step reads what the ones before it stored. Tapping a castle later leads back here,
 * when the castle controller asks for its data by id.
 */
#include "game/guild/war/union_war_map_mgr.h"

#include <cmath>

#include "base/files.h"
#include "base/json.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/clock.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/pool/ui_pool.h"
#include "game/core/ui/ui_manager.h"
#include "game/guild/war/castle_cell.h"
#include "game/guild/war/union_war_castle_controller.h"
#include "game/guild/war/union_war_panel.h"

namespace ZQ {
namespace {

constexpr int madeUpOwners = 5;
constexpr const char* roadPath = "Prefab/UnionMap/Road";  // one unit long, along x

}  // namespace

UnionWarMapMgr::UnionWarMapMgr() {
    InitPool();
    // Replaces any earlier castle controller, and with it the strongholds that one had made up.
    UnionWarCastleController::instance = std::make_shared<UnionWarCastleController>();
}

void UnionWarMapMgr::InitPool() { PoolMgr::CreateForBoard(); }

void UnionWarMapMgr::LoadMap(const std::string& mapName) {
    UnionTowerMapDataMgr file;
    // A file that cannot be read is logged and leaves the model empty, so the steps below still
    // run but get no castles or roads from it.
    if (!file.Init(LoadText(MapPath + mapName, ".json").value_or("")))
        EngineLog("the map ", mapName, " cannot be read");
    // Of equal ids the later entry replaces the earlier, which agrees with
    // UnionTowerMapDataModel::Find.
    for (const UnionTowerMapData& node : file.model.unionTowerDataList)
        towerDataDic[node.Id] = {node.Id, nullptr, node};
    GetInitDataFromServer();
    GenerateMap(file.model);
    InitUI();
}

const UnionTowerData* UnionWarMapMgr::GetTowerData(const std::string& id) const {
    const auto found = towerDataDic.find(id);
    return found == towerDataDic.end() ? nullptr : &found->second;
}

void UnionWarMapMgr::GetInitDataFromServer() {
    for (auto& [id, castle] : towerDataDic) {
        const int owner = engine::RandomInt(0, madeUpOwners);
        castle.unionTowerServerData = {.unionInfo = {owner, Str(owner)}, .id = id, .towerState = 1};
    }
}

void UnionWarMapMgr::GenerateMap(UnionTowerMapDataModel& map) {
    engine::Node* root = engine::Node::Create("CastleMapMgr");
    LayRoads(map, root);
    for (auto& [id, castle] : towerDataDic) {
        engine::Node* node = ZQLoader::Instantiate(TowerPath, root);
        // Gives up at the first failure. The castles not reached keep an empty towerCell, which
        // InitUI tests before it makes a label.
        if (!node) return;
        node->localPosition(castle.unionTowerMapData.place());
        castle.towerCell = node->Get<CastleCell>();
        castle.towerCell->towerID = id;
    }
}

void UnionWarMapMgr::LayRoads(UnionTowerMapDataModel& map, engine::Node* parent) {
    for (const UnionTowerMapData& from : map.unionTowerDataList)
        for (const std::string& pid : from.NextPidList) {
            const UnionTowerMapData* to = map.Find(pid);
            // A road is listed at both ends, so only the end with the smaller id lays it. Ids
            // compare as text: between "9" and "10" it is laid from "10", which is as good, since
            // just one of the two passes the test. A neighbour that is not on the map gets no
            // road.
            engine::Node* road = to && from.Id < pid ? ZQLoader::Instantiate(roadPath, parent) : nullptr;
            if (!road) continue;
            // From (0, 0, 0) to (3, 0, 4) the road sits at the middle (1.5, 0, 2), is turned by
            // about -53 degrees and is stretched to length 5. The stretch equals the distance only
            // because the prefab is one unit long.
            const engine::Vec3 way = to->place() - from.place();
            road->localPosition(from.place() + way / 2.0f);
            road->localAngles({0, -glm::degrees(std::atan2(way.z, way.x)), 0});
            road->localScale({glm::length(way), 1, 1});
        }
}

void UnionWarMapMgr::InitUI() {
    unionWarPanel = UIManager::Open<UnionWarPanel>(Str(Constant::UI_UNIONWAR_PATH, UnionWarPanel::UI_NAME), true);
    // Without the panel there is nothing to hang the labels on; the castles themselves are already
    // standing.
    if (!unionWarPanel) return;
    const std::string path = Str(Constant::UI_UNIONWAR_PATH, UnionWarCastelDescInMapInfo::UI_NAME);
    for (const auto& [id, castle] : towerDataDic) {
        if (!castle.towerCell) continue;
        if (auto* label = UIPool::Spawn<UnionWarCastelDescInMapInfo>(path, unionWarPanel->castlePanelName))
            label->InitData(castle.unionTowerServerData.unionInfo, castle.towerCell->infoNode);
    }
}

void UnionWarMapMgr::Clear(bool clearInstance) {
    if (unionWarPanel) unionWarPanel->Clear();
    PoolMgr::Clear();
    // The local copy keeps the controller alive while its Clear resets the static instance. The
    // flag reaches only that controller; this manager's own instance is not reset here.
    if (const auto castles = UnionWarCastleController::instance) castles->Clear(clearInstance);
}

}  // namespace ZQ
