/*
 * Puts the model of one hero on the window's stage and closes at a click. With an unknown card or
 * no model the stage stays empty, but the window still closes and runs its callback, so the lesson
 * goes on.
 */
#include "game/guide/overlay/character_display_in_training.h"

#include <utility>

#include "data/tables/cards.h"
#include "game/cards/stage_figure.h"

namespace ZQ {

void CharacterDisplayInTraining::Created() {
    CreateCharacter();
    close->clicked.Add(this, &CharacterDisplayInTraining::OnBtnClick);
}

void CharacterDisplayInTraining::CreateCharacter() {
    const SDHeroCard* hero = SDHeroCard::GetElement(cardID);
    engine::Node* model = hero ? SpawnStageFigure(*hero, stage->layer()) : nullptr;
    if (!model) return;
    model->parent(stage);
    model->localPosition(engine::Vec3(0));  // one from the pool still has its place on the board
    model->localAngles(engine::Vec3(0));
}

void CharacterDisplayInTraining::OnBtnClick() {
    // Taken out of the member first, so that another click cannot run it twice.
    if (const auto callback = std::exchange(_callback, nullptr)) callback();
    engine::Node::Destroy(node());
}

}  // namespace ZQ
