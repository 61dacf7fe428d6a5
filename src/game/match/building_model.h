#pragma once
#include <vector>

#include "battle/view.h"
#include "engine/node.h"
#include "game/core/effects/effect.h"

namespace ZQ {

class CharacterComponent;
struct SDCard;
struct SDHeroCard;

// A building on its slot: the see-through figure of the unit that it sends out.
class BuildingModel : public BuildingLook {
public:
    explicit BuildingModel(const Building& building);

    // Such a figure for a card that is only being placed, facing the enemy. It goes back with Despawn.
    static CharacterComponent* CreateCharacterModel(const SDHeroCard& heroCard);
    // The effects that a card's units may show, in the order in which they are put into the pool.
    static std::vector<std::string> EffectsOf(const SDHeroCard& heroCard);

    engine::Node* model() const;  // or none
    void SetIsInFogOfWar(bool value);

    void Upgraded() override;
    void Animated(const std::string& animation) override;
    void HideModel() override;
    void ShowModel() override;
    void Sold(int refund) override;
    void Ended() override;
    void RenderFrameUpdate() override { CheckUpgradeEffect(); }

private:
    engine::Node* slot() const;  // the scene object below it, or none
    void InitModel();
    void DestroyModel();
    void CheckUpgradeEffect();
    bool CanBeUpgraded() const;

    const Building& _building;
    bool _isOwn;
    engine::Ref<CharacterComponent> _figure;
    EffectHandle _upgradeEffect;
    bool _lastFogOfWar = false;
};

}  // namespace ZQ
