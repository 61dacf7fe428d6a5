#pragma once
#include <string>
#include <utility>

#include "data/constant.h"
#include "game/core/pool/pool_mgr.h"

namespace ZQ {

// The cells of lists, from the pool of the windows and back.
struct UIPool {
    // As the last child of the grid, and shown anew there. None when there is no such layout, or no pool.
    template <class Cell>
    static Cell* Spawn(const std::string& path, const engine::Component* grid) {
        return Spawn<Cell>(path, grid->node());
    }
    template <class Cell>
    static Cell* Spawn(const std::string& path, engine::Node* grid) {
        engine::Node* node = PoolMgr::instance ? PoolMgr::instance->Spawn(path, Constant::UI_POOL) : nullptr;
        if (!node) return nullptr;
        node->active(false);
        node->parent(grid);
        node->localScale(engine::Vec3(1));
        node->active(true);
        return node->Get<Cell>();
    }

    static void Despawn(const engine::Component* cell) {
        if (!cell) return;
        if (PoolMgr::instance)
            PoolMgr::instance->Despawn(cell->node(), Constant::UI_POOL, true);
        else
            engine::Node::Destroy(cell->node());
    }

    template <class Cells>
    static void DespawnAll(Cells& cells) {  // and empties the list
        for (const auto& cell : std::exchange(cells, {})) Despawn(cell);
    }
};

}  // namespace ZQ
