#pragma once
#include <map>

#include "battle/view.h"
#include "engine/animation.h"
#include "game/core/effects/effect.h"

namespace ZQ {

class CharacterComponent;
class HPBar;

// A unit on the board: its figure, which glides and turns between the frames of the simulation, its bar and effects.
class CharacterLook : public UnitLook {
public:
    explicit CharacterLook(const Character& unit);

    engine::Node* model() const;  // none before it has a figure and after that went back
    const engine::Vec3& renderPos() const { return _renderPos; }

    void Placed() override;
    void Turned(const FixedVector3& direction, bool directly) override;
    void Animated(const std::string& animation) override;
    void AnimatorSpeedChanged(AnimatorState state, FixedNum speed) override;
    void SetStone(bool value) override;
    void SetColor(const Colour& colour) override;
    void SetSelected(bool value) override;
    void SetIsInFogOfWar(bool value) override;

    void BarChanged() override;
    void BarSetDirectly() override;
    void BarDropped() override;

    void PlayEffect(const std::string& effectID) override;
    void PlayUIEffect(const std::string& effectID, const std::string& text) override;
    int BeginEffects(const List<std::string>& effectIDs) override;
    void StopEffects(int token) override;
    int BuffBegan(const SDBuff& buff) override;
    void BuffEnded(const SDBuff& buff, int token) override;
    void Lightning(const Character& target, const std::string& effectID) override;

    void KnockedUp() override;
    void Died() override;
    void Recycled() override;
    void RenderFrameUpdate() override;

private:
    using Effects = std::shared_ptr<std::vector<EffectHandle>>;
    struct Lasting {
        Effects effects;
        engine::RoutineId start = 0;  // of an effect that begins later
    };

    void TakeSide();
    void UpdateRenderPos();
    void TurnTo(const engine::Vec3& direction, float part);
    float hpPart() const;
    float GetAnimationTime(std::string_view animation) const;
    int Keep(Lasting lasting);

    // All of these run on the figure and end when it goes back.
    static engine::Routine TurnToStone(engine::Ref<CharacterComponent> figure, engine::Ref<engine::Animator> animator);
    static engine::Routine PlayLater(engine::Ref<engine::Node> model, std::string effectID, float seconds,
                                     Effects effects);
    static engine::Routine HitFly(engine::Ref<engine::Node> model);
    static engine::Routine DeadDrop(engine::Ref<CharacterComponent> figure, float animationTime);

    const Character& _unit;
    engine::Ref<CharacterComponent> _figure;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<HPBar> _hpBar;
    engine::Vec3 _renderPos{0}, _nextForward{0};
    engine::RoutineId _stone = 0;  // waits to begin
    std::map<int, Lasting> _lasting;
    int _lastToken = 0;
    bool _isCompetitor = false, _inFogOfWar = false, _dead = false;
};

}  // namespace ZQ
