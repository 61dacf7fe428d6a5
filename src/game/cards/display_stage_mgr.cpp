/*
 * Draws one hero figure at a time into a texture that a window can show. ShowCharacter swaps the
 * figure and opens the camera, and PlaceModel turns it and sets it on a stage. The last id, the
 * card row and the turn carry over from call to call. The texture is made when the camera first
 * opens and is used again after that.
 */
#include "game/cards/display_stage_mgr.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "engine/animation.h"
#include "engine/render.h"
#include "game/cards/card_rows.h"
#include "game/cards/stage_figure.h"
#include "game/core/device/mesh_combine_helper.h"
#include "game/core/effects/effect_helper.h"
#include "game/core/effects/effect_mgr.h"
#include "game/match/character_component.h"

namespace ZQ {
namespace {

bool Flies(const SDHeroCard& hero) {
    constexpr int fliers[] = {21, 22, 551, 552, 553};
    return hero.CardType == Constant::FLIGHT_TYPE || std::ranges::count(fliers, CardNumberOf(hero.Id)) > 0;
}

// How far a figure that is too tall for the picture stands below its stage.
float SunkBy(int cid) {
    if (cid == 545 || cid == 546) return 1.5f;
    return cid == 547 ? 1.2f : 0;
}

}  // namespace

void DisplayStageMgr::Created() {
    instance = this;
    InitStage();
}

void DisplayStageMgr::InitStage() {
    if (!MeshCombineHelper::instance) MeshCombineHelper::Create();
    CloseCamera();
}

void DisplayStageMgr::Destroyed() {
    // Another stage may have taken the place meanwhile; its entry must survive.
    if (instance == this) instance = nullptr;
}

std::shared_ptr<engine::Texture> DisplayStageMgr::ShowCharacter(int sdCardID, const std::string& effectID,
                                                                const std::string& animationName) {
    // This return leaves camera and node as they are. After CloseCamera, ResumeCamera or
    // ResetModelData has to come before the same row is asked for again.
    if (sdCardID == _lastCardID) return _rendertexture;
    _lastCardID = sdCardID;
    EnableGameObject();
    OpenCamera();
    DespawnStageFigure(std::exchange(_model, nullptr));

    const std::string id = Str(sdCardID);
    // Compared by card number and before _sdcard is replaced, so another row of the same card
    // keeps the player's turn.
    const bool sameCard = _sdcard && CardNumberOf(_sdcard->Id) == CardNumberOf(id);
    if (!sameCard) _modelRotationY = 0;
    _sdcard = SDCard::GetElement(id);
    const SDHeroCard* hero = SDHeroCard::GetElement(id);
    if (hero) _model = SpawnStageFigure(*hero, engine::Layer::Character);
    if (!_model) return _rendertexture;

    CharacterComponent::PlayDubAudio(*hero);
    PlaceModel(*hero, sameCard);
    if (auto* animator = _model->Get<engine::Animator>(); animator && !animationName.empty())
        animator->Play(animationName);
    if (!effectID.empty())
        if (const EffectHelper* effect = EffectMgr::instance->PlayEffect(_model.get(), effectID)->effect())
            effect->node()->LayerBelow(engine::Layer::Character, false);
    return _rendertexture;
}

void DisplayStageMgr::PlaceModel(const SDHeroCard& hero, bool sameCard) {
    _model->localRotation(sameCard ? _model->localRotation() * engine::Euler({0, _modelRotationY, 0})
                                   : engine::Euler({0, 0, 0}));
    _model->parent(Flies(hero) && flyStage ? flyStage : stage);
    // Local to the stage, so it follows the change of parent: card 547 stands 1.2 below it, 545
    // stands 1.5.
    if (const float depth = SunkBy(CardNumberOf(hero.Id)); depth > 0) _model->localPosition({0, -depth, 0});
}

void DisplayStageMgr::OpenCamera() {
    if (!_rendertexture) renderCamera->target = _rendertexture = engine::Texture::Drawn(1024, 1024, 16);
    renderCamera->enabled(true);
}

void DisplayStageMgr::CloseCamera() {
    if (renderCamera) renderCamera->enabled(false);
}

void DisplayStageMgr::ResumeCamera() {
    if (_lastCardID != 0) OpenCamera();
}

// The figure itself stays until the next ShowCharacter despawns it. With the id at 0 that call
// cannot return early, and ResumeCamera does nothing.
void DisplayStageMgr::ResetModelData() {
    _sdcard = nullptr;
    _modelRotationY = 0;
    _lastCardID = 0;
}

}  // namespace ZQ
