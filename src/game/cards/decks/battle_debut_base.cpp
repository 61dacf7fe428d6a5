/*
 * Draws the edited deck's heroes into a texture and records who is chosen. Init puts the stored
 * heroes on their pedestals, and SwitchDebutCharacter exchanges a single one. Both go through
 * Seat, so the figures and the controller's tempSelectedHeroCardsDic change together.
 */
#include "game/cards/decks/battle_debut_base.h"

#include "data/tables/cards.h"
#include "engine/render.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/portrait_cell.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/cards/stage_figure.h"

namespace ZQ {

void BattleDebutBase::Created() { renderCam->target = rendertexture = engine::Texture::Drawn(1800, 600, 16); }

void BattleDebutBase::CreateDebutCharacter(int groupID) {
    for (const auto& [seat, model] : std::exchange(_models, {})) DespawnStageFigure(model);
    // Emptied before the deck is looked up, so a deck without stored heroes does not inherit the
    // choice of the one before.
    BattleGroupController::instance->tempSelectedHeroCardsDic.clear();
    const ServerCardsByNumber* heroes = CardUIController::instance->cardsModel().getGroupHeroDic(groupID);
    if (!heroes) return;
    for (const auto& [cardID, card] : *heroes)
        if (const SDHeroCard* hero = HeroRowOf(card->sdCard())) Seat(*hero);
}

void BattleDebutBase::SwitchDebutCharacter(const PortraitCell& cell) {
    if (const SDHeroCard* hero = HeroRowOf(cell.sdCard())) Seat(*hero);
}

void BattleDebutBase::Seat(const SDHeroCard& hero) {
    // Rows count seats from 1, the tables from 0: Seat 3 becomes key 2 and pedestal
    // characterBases[2].
    const int seat = hero.Seat - 1;
    BattleGroupController::instance->tempSelectedHeroCardsDic[seat] = CardNumberOf(hero.Id);
    if (seat < 0 || seat >= std::ssize(characterBases)) return;
    DespawnStageFigure(_models[seat]);
    engine::Node* model = _models[seat] = SpawnStageFigure(hero, engine::Layer::BattleDebutBase);
    if (!model) return;
    model->localAngles({0, 0, 0});
    model->parent(characterBases[seat]);
}

void BattleDebutBase::Clear() { engine::Node::Destroy(node()); }

}  // namespace ZQ
