#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/node.h"
#include "engine/render.h"
#include "game/core/effects/effect.h"

namespace ZQ {

class Character;
struct SDHeroCard;

// On every figure of a battle, of a unit or of a building: what its pictures look like.
class CharacterComponent : public engine::Component {
public:
    // The card's figure from the pool; none when it has no template. A building's has no unit.
    static CharacterComponent* Spawn(const SDHeroCard& heroCard, const Character* unit);
    void Despawn();

    const Character* character() const { return _character; }  // or none
    engine::Node* FindNode(std::string_view name) const;       // where effects, shadow and bar are shown

    void SetOwnSide(bool own);          // the colour of its foot
    void SetIsBuildingMat(bool value);  // see-through: it is not a unit yet
    void SetIsInFogOfWar(bool value);
    void SetDeadLayer();  // nothing picks it any more
    void SetStone() { _stoneWay = 1; }
    void ResetStone() { _stoneWay = -1; }
    void SetColor(const Colour& colour);
    void ResetColor() { SetColor({}); }
    void SetSelected(bool value) { _isSelected = value; }  // glows: a skill card aims at it

    void OnSelected();  // touched: it is the one whose values the player reads
    void OnUnSelected();
    static void PlayDubAudio(const SDHeroCard& heroCard);  // one of its lines, or none

protected:
    void Frame() override;

private:
    struct Part {
        engine::Ref<engine::Renderer> renderer;
        std::shared_ptr<const engine::Shader> shader;
    };
    void Init(const SDHeroCard& heroCard);
    void InitRender();
    void ShowShadow(bool shown);
    void SetLayer(engine::Layer layer);
    void SetOnSkin(const std::string& name, const engine::MaterialValue& value);
    void UpdateStone();
    void UpdateGlow();

    const Character* _character = nullptr;
    std::vector<Part> _allRender;
    std::vector<engine::Ref<engine::SkinnedMeshRenderer>> _skinMeshRender;  // the figure itself, without its foot
    engine::Ref<engine::Node> _shadow;
    float _stone = 0, _val = 0;  // how much of it is stone; seconds into a wave of the glow
    int _stoneWay = 0;           // 1 to stone, -1 back
    engine::Vec3 _ownScale{1};   // as its layout has it: some are giants
    bool _isSelected = false;
    EffectHandle _selectEffect;

    BOOST_DESCRIBE_CLASS(CharacterComponent, (), (), (), ())
};

}  // namespace ZQ
