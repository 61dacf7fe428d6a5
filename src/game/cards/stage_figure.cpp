/*
 * Spawns a hero's figure without a unit for show on a given layer, and despawns it again through
 * its CharacterComponent.
 */
#include "game/cards/stage_figure.h"

#include "game/match/character_component.h"

namespace ZQ {

engine::Node* SpawnStageFigure(const SDHeroCard& hero, engine::Layer layer) {
    CharacterComponent* figure = CharacterComponent::Spawn(hero, nullptr);
    if (!figure) return nullptr;
    figure->SetIsBuildingMat(false);  // a figure without a unit comes see-through
    figure->node()->LayerBelow(layer, true);
    return figure->node();
}

void DespawnStageFigure(engine::Node* figure) {
    // The node must be one that carries a CharacterComponent, as those from SpawnStageFigure do.
    if (figure) figure->Get<CharacterComponent>()->Despawn();
}

}  // namespace ZQ
