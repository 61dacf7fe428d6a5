#pragma once
#include <functional>

#include "engine/render.h"
#include "game/hud/battle_progress_data.h"

namespace ZQ {

class CharacterComponent;
class SubStrate;

// A slot on the board: its tint says whether it is free for a card, and what was ordered for it shows until it is
// there.
class SubStrateComponent : public engine::Component {
public:
    static constexpr auto EffectSubStratePath = "Prefab/Effect/Effect_Substrate";
    static std::function<void(SubStrate&)> refreshBudingUI;  // the window for what can be done with a selected slot

    void SetSubStrate(SubStrate* slot) { _subStrate = slot; }
    SubStrate* subStrate() const { return _subStrate; }

    void OnSelected();
    void OnUnSelected();
    void FitBoxToBuilding();  // a touch on the building is one on its slot
    void SetColor(const Colour& colour);
    void PlaySplashAnimation();  // green: a card can be dropped here
    void StopSplashAnimation();

    // A card that was ordered for this slot, as it will stand there.
    void SetTempCharacter(const std::string& cardID);
    void SetWaitForBuildingFinish(bool wait, int expectedFrame, int startFrame, const std::string& iconName,
                                  const std::string& cardID = "");
    const BattleProgressData& progressData() const { return _progressData; }

protected:
    void Created() override;
    void Frame() override;

private:
    bool IsOwn() const;

    engine::Ref<engine::PictureRenderer> quad;
    engine::Ref<engine::Node> buildingBox;
    float alpha = 0;  // clips may change it
    float _lastAlpha = 0;
    engine::Ref<engine::Node> selectedEffect;
    engine::Ref<CharacterComponent> _tempCharacter;
    BattleProgressData _progressData;
    SubStrate* _subStrate = nullptr;

    BOOST_DESCRIBE_CLASS(SubStrateComponent, (), (), (), (quad, buildingBox, alpha))
};

}  // namespace ZQ
