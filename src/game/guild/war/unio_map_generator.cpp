/*
 * Rebuilds the editor's view from the map model: old nodes go, the ground stays, then roads and
 * towers are made anew. Data also flows back, as each tower writes its node's position into the
 * model, found by towerID.
 */
#include "game/guild/war/unio_map_generator.h"

#include "game/core/assets/zq_loader.h"
#include "game/guild/war/union_war_map_mgr.h"

namespace ZQ {

void UnioMapGenerator::GenerateEmptyMap() {
    // Loops over a copy, because destroying a child may change the list of children itself.
    for (engine::Node* child : std::vector(node()->children()))
        if (child != ground) engine::Node::Destroy(child);
    if (ground) return;
    ground = ZQLoader::Instantiate(PlanePath, node());
    if (ground) ground->Add<UnioMapGround>();
}

void UnioMapGenerator::Resize(float sizeX, float sizeY) {
    if (ground) ground->localScale({sizeX, 1, sizeY});
}

void UnioMapGenerator::LoadMap() {
    GenerateEmptyMap();
    UnionWarMapMgr::LayRoads(map.model, node());
    for (const UnionTowerMapData& data : map.model.unionTowerDataList) {
        engine::Node* tower = ZQLoader::Instantiate(TowerPath, node());
        if (!tower) return;
        tower->localPosition(data.place());
        auto* cell = tower->Get<UnionTowerCellEditorComponent>();
        cell->towerID = data.Id;
        // The flag shows exactly while no CastleId has been entered.
        cell->notCompleteFlag->active(data.CastleId.empty());
    }
}

void UnionTowerCellEditorComponent::WriteBack() {
    auto* generator = node()->Above<UnioMapGenerator>();
    // The local position is taken because LoadMap sets the same value as a local one.
    const engine::Vec3 place = node()->localPosition();
    if (UnionTowerMapData* data = generator ? generator->map.model.Find(towerID) : nullptr)
        data->pos = {place.x, place.y, place.z};
}

}  // namespace ZQ
