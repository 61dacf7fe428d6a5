#pragma once
#include <string>
#include <utility>
#include <vector>

#include "data/constant.h"
#include "engine/node.h"
#include "game/core/pool/pool_mgr.h"

namespace ZQ {

// The cells of a list that is built anew again and again. They come from the pool of the UI and go back there.
template <class Cell>
class PooledCells {
public:
    Cell* Add(const std::string& path, engine::Node* parent) {  // none without a pool or a template
        engine::Node* node = PoolMgr::instance ? PoolMgr::instance->Spawn(path, Constant::UI_POOL) : nullptr;
        if (!node) return nullptr;
        node->parent(parent);
        return _cells.emplace_back(node->Get<Cell>());
    }

    void Clear() {
        for (const auto& cell : std::exchange(_cells, {}))
            if (cell && PoolMgr::instance) PoolMgr::instance->Despawn(cell->node(), Constant::UI_POOL, true);
    }

    auto begin() const { return _cells.begin(); }
    auto end() const { return _cells.end(); }
    std::size_t size() const { return _cells.size(); }
    bool empty() const { return _cells.empty(); }

private:
    std::vector<engine::Ref<Cell>> _cells;
};

}  // namespace ZQ
