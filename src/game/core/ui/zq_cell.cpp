/*
 * Sorts just the nodes that have a cell and deals them back into the places such nodes held
 * before.
 */
#include "game/core/ui/zq_cell.h"

#include <algorithm>

#include "engine/node.h"

namespace ZQ {

void ZQGrid::Sort(std::vector<engine::Node*>& cells) const {
    std::vector<std::size_t> places;
    std::vector<ZQCell*> sorted;
    for (std::size_t place = 0; place < cells.size(); ++place)
        if (ZQCell* cell = cells[place]->Get<ZQCell>()) {
            places.push_back(place);
            sorted.push_back(cell);
        }
    std::ranges::stable_sort(sorted, {}, &ZQCell::index);
    // With indices 5, none, 2 the places are 0 and 2, and the result is 2, none, 5.
    for (std::size_t i = 0; i < places.size(); ++i) cells[places[i]] = sorted[i]->node();
}

}  // namespace ZQ
