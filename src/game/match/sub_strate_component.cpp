/*
 * Shows the state of one slot: its tint, the effect of being selected, and a preview of what was
 * ordered. SetWaitForBuildingFinish stores the order and asks SubStrateMgr for a refresh; if this
 * slot is selected, that leads back to OnSelected and on to refreshBudingUI. Frame ends a wait
 * that has lasted too long.
 */
#include "game/match/sub_strate_component.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "game/core/pool/pool_mgr.h"
#include "game/match/building_model.h"
#include "game/match/character_component.h"
#include "game/match/sub_strate_group.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

std::function<void(SubStrate&)> SubStrateComponent::refreshBudingUI;

void SubStrateComponent::Created() {
    SetColor(SubStrateGroup::normalColor());
    // Both start equal, so the first Frame does not write the colour again.
    alpha = _lastAlpha = SubStrateGroup::normalColor().a;
}

void SubStrateComponent::SetColor(const Colour& colour) { quad->material()->Set("_TintColor", colour); }

void SubStrateComponent::Frame() {
    // Carries a change of the field into the material, keeping its red, green and blue.
    if (alpha != _lastAlpha) {
        Colour colour = quad->material()->colour("_TintColor");
        colour.a = _lastAlpha = alpha;
        SetColor(colour);
    }
    // Refused when its turn came.
    constexpr int timeOut = 100;  // frames
    // With an expected frame of 500, the slot still waits at frame 600 and gives up at 601, which
    // also removes the preview.
    if (_progressData.isWaitForBuildingFinish && LockStepHelper::curFrame() > _progressData.expectedFrame + timeOut)
        SetWaitForBuildingFinish(false, 0, 0, "");
}

bool SubStrateComponent::IsOwn() const {
    const Player* own = PlayerMgr::instance ? PlayerMgr::instance->ownPlayer() : nullptr;
    return own && own->seat() == _subStrate->seat();
}

// Runs again on each refresh of a selected slot, so an effect that is already there is kept, not
// spawned anew. Slots of others get no effect but still reach refreshBudingUI.
void SubStrateComponent::OnSelected() {
    if (IsOwn()) {
        if (!selectedEffect && PoolMgr::instance) {
            selectedEffect = PoolMgr::instance->Spawn(EffectSubStratePath, Constant::EFFECT_POOL);
            if (selectedEffect) {
                selectedEffect->parent(node());
                selectedEffect->localPosition(engine::Vec3(0));
            }
        }
        if (selectedEffect) selectedEffect->active(true);
    }
    if (refreshBudingUI) refreshBudingUI(*_subStrate);
}

void SubStrateComponent::OnUnSelected() {
    if (selectedEffect && PoolMgr::instance) PoolMgr::instance->Despawn(selectedEffect, Constant::EFFECT_POOL, true);
    selectedEffect = nullptr;
}

void SubStrateComponent::FitBoxToBuilding() { buildingBox->active(_subStrate->currentBuilding() != nullptr); }

void SubStrateComponent::PlaySplashAnimation() { SetColor({0.1f, 0.9f, 0.1f, 1}); }

void SubStrateComponent::StopSplashAnimation() { SetColor(SubStrateGroup::normalColor()); }

void SubStrateComponent::SetTempCharacter(const std::string& cardID) {
    const SDHeroCard* heroCard = SDHeroCard::GetElement(cardID);
    // An unknown card leaves the slot without a preview.
    _tempCharacter = heroCard ? BuildingModel::CreateCharacterModel(*heroCard) : nullptr;
    if (!_tempCharacter) return;
    _tempCharacter->node()->position(node()->position());
    _tempCharacter->node()->rotation(node()->rotation());
}

void SubStrateComponent::SetWaitForBuildingFinish(bool wait, int expectedFrame, int startFrame,
                                                  const std::string& iconName, const std::string& cardID) {
    // Only the end of a wait removes the preview; starting one leaves it alone.
    if (!wait && _tempCharacter) {
        _tempCharacter->Despawn();
        _tempCharacter = nullptr;
    }
    _progressData = {wait, expectedFrame, startFrame, iconName, cardID};
    // Comes last, so that whatever the refresh calls finds the new _progressData.
    if (SubStrateMgr::instance) SubStrateMgr::instance->RefreshSubstrateSelected(_subStrate);
}

}  // namespace ZQ
