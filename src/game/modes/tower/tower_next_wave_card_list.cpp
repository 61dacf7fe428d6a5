/*
 * Hints at a wave with two icons: the front card of its pool, and a random card shown as unknown.
 */
#include "game/modes/tower/tower_next_wave_card_list.h"

#include "data/tables/modes.h"
#include "game/modes/tower/tower_ui_next_wave_icon.h"

namespace ZQ {

void TowerNextWaveCardList::Created() {
    for (const engine::Node* child : children) icons.emplace_back(child->Get<TowerUINextWaveIcon>());
}

void TowerNextWaveCardList::ShowTowerWaveInfo(const SDTowerWave& wave) {
    // Icons follow the order of the children; with fewer than two nothing changes.
    if (icons.size() < 2) return;
    if (wave.SpawnCardID.empty())
        icons[0]->SetUnkonwnCard();
    else
        icons[0]->SetCardID(wave.SpawnCardID.front());
    if (wave.RandomCardCount > 0) icons[1]->SetUnkonwnCard();
}

}  // namespace ZQ
