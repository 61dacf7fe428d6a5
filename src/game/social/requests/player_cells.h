#pragma once
#include <algorithm>
#include <utility>
#include <vector>

#include "game/core/pool/ui_pool.h"
#include "game/profile/user_detail.h"
#include "game/social/social_helpers.h"

namespace ZQ {

// Shows these players in a list, in their order. Whoever was in it keeps his cell: it may be pressed.
template <class Cell>
void ShowPlayers(const std::vector<UserDetail>& players, const char* layout, std::vector<engine::Ref<Cell>>& cells,
                 const engine::Component* grid) {
    auto former = std::exchange(cells, {});
    for (const UserDetail& player : players) {
        const auto own = std::ranges::find(former, player.numberID(), &Cell::numberID);
        Cell* cell = own != former.end() ? own->get() : UIPool::Spawn<Cell>(FriendAsset(layout), grid);
        if (own != former.end()) former.erase(own);
        if (!cell) continue;
        cell->node()->index(static_cast<int>(cells.size()));
        cell->Init(player);
        cells.emplace_back(cell);
    }
    UIPool::DespawnAll(former);
}

}  // namespace ZQ
