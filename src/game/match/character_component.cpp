/*
 * Dresses a pooled model as a unit or as a see-through building and drives its shaders, layers,
 * shadow and skin effects. Init runs once per model, when Spawn first adds the component; shader,
 * scale and layer are set on each Spawn. Despawn takes back selection, stone, glow and colour, so
 * that the next user of the model starts plain. In between, Frame moves stone and glow on by
 * writing values into the skin materials.
 */
#include "game/match/character_component.h"

#include <algorithm>

#include "base/convert_helper.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "engine/clock.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/device/graphic_helper.h"
#include "game/core/device/mesh_combine_helper.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/effects/prefab_node_binding_component.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/settings/setting_controller.h"
#include "game/match/side.h"

namespace ZQ {

using engine::Node;

// A null unit asks for the building look. The result is null if the card names no prefab or the
// pool gives no model, so callers must check it.
CharacterComponent* CharacterComponent::Spawn(const SDHeroCard& heroCard, const Character* unit) {
    if (heroCard.PrefabName.empty() || !PoolMgr::instance) return nullptr;
    Node* model = PoolMgr::instance->Spawn(Constant::CHARACTER_PATH + heroCard.PrefabName, Constant::CHARACTER_POOL);
    if (!model) return nullptr;
    auto* component = model->Get<CharacterComponent>();
    // A model that has the component was set up in an earlier use. Another Init would take its
    // reduced size for its own and gather its renderers twice.
    if (!component) {
        component = model->Add<CharacterComponent>();
        component->Init(heroCard);
    }
    component->_character = unit;
    component->SetIsBuildingMat(!unit);
    // Cells and slots lie close together: at full size a crowd would be one heap, and a building hide the one behind
    // it.
    constexpr float unitScale = 0.78f, buildingScale = 0.64f;
    // A unit is scaled from the size noted in Init, so reuse does not shrink it further; a
    // building gets 0.64 whatever the model's own size.
    model->localScale(unit ? component->_ownScale * unitScale : engine::Vec3(buildingScale));
    component->SetLayer(engine::Layer::Character);  // the last one may have ended in the fog
    return component;
}

void CharacterComponent::Init(const SDHeroCard& heroCard) {
    _ownScale = node()->localScale();
    if (!heroCard.AvatorConfig.empty()) {
        MeshCombineHelper& combiner =
            MeshCombineHelper::instance ? *MeshCombineHelper::instance : MeshCombineHelper::Create();
        combiner.CombineMesh(node(), Constant::AvatorConfig + heroCard.AvatorConfig);
    }
    // Follows the combining, so that the renderers are gathered from the finished model.
    InitRender();
}

void CharacterComponent::InitRender() {
    for (engine::Renderer* renderer : node()->AllBelow<engine::Renderer>(true))
        _allRender.push_back({renderer, renderer->material()->shader});
    for (auto* renderer : node()->AllBelow<engine::SkinnedMeshRenderer>(true)) _skinMeshRender.emplace_back(renderer);
}

void CharacterComponent::Despawn() {
    OnUnSelected();
    _isSelected = false;
    _stone = 0;
    _stoneWay = 0;
    // Written directly, because UpdateStone does nothing once _stoneWay is 0.
    SetOnSkin("_StoneRatio", 0.0f);
    // With _isSelected cleared above, this takes the branch that switches a glow off, without
    // waiting for another frame.
    UpdateGlow();
    ResetColor();
    _character = nullptr;
    if (PoolMgr::instance) PoolMgr::instance->Despawn(node(), Constant::CHARACTER_POOL, true);
}

Node* CharacterComponent::FindNode(std::string_view name) const {
    const auto* binding = node()->Get<PrefabNodeBindingComponent>();
    return binding ? binding->FindNodeByName(name) : nullptr;
}

void CharacterComponent::SetOwnSide(bool own) { ShowSide(node(), own); }

void CharacterComponent::SetIsBuildingMat(bool value) {
    for (const Part& part : _allRender) {
        if (!part.renderer) continue;
        // Only parts with the character shader, compared by name, can turn see-through; the others
        // keep their own.
        const bool solid = part.shader && GraphicHelper::CHARACTER_SHADER &&
                           part.shader->name == GraphicHelper::CHARACTER_SHADER->name;
        engine::Material& material = *part.renderer->material();
        material.shader = value && solid ? GraphicHelper::CHARACTER_TRANSPARENT_SHADER : part.shader;
        if (value && solid) material.Set("_Alpha", 0.85f);
    }
    const auto& settings = SettingController::instance;
    // Missing settings count as real shadows being off. The pooled shadow is then shown for a unit
    // and hidden for a building.
    if (!settings || !settings->settingModel().realShdowOn()) ShowShadow(!value);
}

void CharacterComponent::ShowShadow(bool shown) {
    // Once spawned, the shadow stays with the model and is only switched. Hiding one that was
    // never made does nothing, and neither does showing one on a model without the node for it.
    if (_shadow) return _shadow->active(shown);
    Node* place = shown ? FindNode("node_shadow") : nullptr;
    if (!place) return;
    _shadow = PoolMgr::instance->Spawn(std::string(Constant::SHADOW_PATH) + "shadow", Constant::CHARACTER_POOL);
    if (_shadow) _shadow->parent(place);
}

// Also that of its shadow, and of the box by which it is picked.
void CharacterComponent::SetLayer(engine::Layer layer) { node()->LayerBelow(layer, true); }

void CharacterComponent::SetIsInFogOfWar(bool value) {
    SetLayer(value ? engine::Layer::FogOfWar : engine::Layer::Character);
}

void CharacterComponent::SetDeadLayer() {
    // A unit that dies in the fog keeps the fog layer, so that its death does not bring it into
    // view.
    if (node()->layer() != engine::Layer::FogOfWar) SetLayer(engine::Layer::Default);
    ShowShadow(false);
}

void CharacterComponent::SetColor(const Colour& colour) { SetOnSkin("_Color", colour); }

void CharacterComponent::SetOnSkin(const std::string& name, const engine::MaterialValue& value) {
    for (const auto& renderer : _skinMeshRender)
        if (renderer) renderer->material()->Set(name, value);
}

void CharacterComponent::Frame() {
    UpdateStone();
    UpdateGlow();
}

void CharacterComponent::UpdateStone() {
    if (_stoneWay == 0) return;
    constexpr float duration = 0.5f;
    // The whole way takes half a second: with a way of 1, a frame of 0.1 seconds adds 0.2.
    _stone = std::clamp(_stone + static_cast<float>(_stoneWay) * engine::Time().frame / duration, 0.0f, 1.0f);
    SetOnSkin("_StoneRatio", _stone);
    // Comparing floats exactly works here, because clamp returns the very limit once it is
    // reached.
    if (_stone == (_stoneWay > 0 ? 1.0f : 0.0f)) _stoneWay = 0;
}

void CharacterComponent::UpdateGlow() {
    constexpr float valMax = 0.6f;  // the strongest; it comes and goes
    if (_isSelected && _character) {
        _val += engine::Time().frame;
        // _val runs from 0 to 1.2 and starts over, keeping the surplus. Above 0.6 the strength is
        // mirrored: 0.9 gives 0.3, so the glow rises and falls evenly.
        if (_val > 2 * valMax) _val -= 2 * valMax;
        SetOnSkin("_FlashColor", Colour{0.83f, 0.67f, 1});
        SetOnSkin("_ColorRange", _val > valMax ? 2 * valMax - _val : _val);
    } else if (_val > 0) {
        SetOnSkin("_FlashColor", Colour{0, 0, 0});
        SetOnSkin("_ColorRange", 0.0f);
        // Closes this branch, so the reset is written once and not on every later frame.
        _val = 0;
    }
}

void CharacterComponent::OnSelected() {
    // Selecting again keeps a marker that is still playing.
    if (!EffectMgr::instance || (_selectEffect && _selectEffect->effect())) return;
    _selectEffect = EffectMgr::instance->PlayEffect(node(), Constant::SELECT_EFFECT);
}

void CharacterComponent::OnUnSelected() {
    if (const EffectHandle effect = std::exchange(_selectEffect, nullptr)) effect->Stop();
}

void CharacterComponent::PlayDubAudio(const SDHeroCard& heroCard) {
    if (heroCard.Dub.empty() || !AudioMgr::instance) return;
    // The weights are summed until they pass this number. With "a|30" and "b|50", 45 is not below
    // 30 but is below 80, so b plays; 85 plays nothing. Weights that add up to less than 100 thus
    // leave room for silence.
    const int chosen = engine::RandomInt(0, 100);
    int sum = 0;
    for (const std::string& dub : heroCard.Dub) {  // "id|weight"
        const auto parts = Split(dub, "|");
        if (parts.size() != 2) {
            ZQLogger::LogError(LogModule::Debug, "dub error when split dub ", dub);
            // A malformed entry is logged and adds no weight.
            continue;
        }
        sum += ConvertHelper::ConvertToInt(std::string(parts[1]));
        if (chosen < sum) return AudioMgr::instance->PlayDubAudio(std::string(parts[0]));
    }
}

}  // namespace ZQ
