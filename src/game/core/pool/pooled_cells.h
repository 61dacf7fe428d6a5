#pragma once
#include <string>
#include <vector>

#include "game/core/pool/ui_pool.h"

namespace ZQ {

// The cells of a list that is built anew again and again. They come from the pool of the UI and go back there.
template <class Cell>
class PooledCells {
public:
    template <class Kind = Cell>
    Kind* Add(const std::string& path, engine::Node* parent) {  // none without a pool or a template
        Kind* cell = UIPool::Spawn<Kind>(path, parent);
        if (cell) _cells.emplace_back(cell);
        return cell;
    }

    void Clear() { UIPool::DespawnAll(_cells); }

    auto begin() const { return _cells.begin(); }
    auto end() const { return _cells.end(); }
    std::size_t size() const { return _cells.size(); }
    bool empty() const { return _cells.empty(); }

private:
    std::vector<engine::Ref<Cell>> _cells;
};

}  // namespace ZQ
