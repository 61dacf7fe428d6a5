/*
 * Shows a building as a pooled figure on its slot, with the effects that belong to it. InitModel
 * spawns and places the figure and starts caching the effects its units may need. Upgraded drops
 * the figure and runs InitModel again with the card the building has by then; Ended only drops it.
 * Spawning can fail, so the methods that touch _figure check it first.
 */
#include "game/match/building_model.h"

#include <algorithm>

#include "base/system_helper.h"
#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/match/building.h"
#include "battle/match/player_mgr.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/team.h"
#include "data/constant.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"
#include "engine/animation.h"
#include "game/app/coroutine_helper.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/pool/pool_mgr.h"
#include "game/match/character_component.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

namespace {

// One after the other, so that no frame stalls.
engine::Routine CacheEffects(std::vector<std::string> effectIDs) {
    // The list is taken by value, because the coroutine lives on after the temporary it was called
    // with.
    for (const std::string& id : effectIDs) {
        const SDEffect* row = SDEffect::GetElement(id);
        if (!row) continue;
        if (!PoolMgr::instance) co_return;  // the battle is over
        PoolMgr::instance->Cache(Constant::EFFECT_PATH + row->EffectPath, Constant::EFFECT_POOL);
        co_await engine::Seconds{0.1f};
    }
}

// An unknown id adds nothing. Fields of a found row go in unchecked, and EffectsOf sifts them at
// the end.
void AddBullet(std::vector<std::string>& effects, const std::string& bulletID) {
    if (const SDBullet* bullet = SDBullet::GetElement(bulletID))
        effects.insert(effects.end(), {bullet->BulletModelId, bullet->HitEffectId});
}

void AddBuff(std::vector<std::string>& effects, const std::string& buffID) {
    if (const SDBuff* buff = SDBuff::GetElement(buffID))
        effects.insert(effects.end(), {buff->ContinueEffect, buff->RemoveEffect, buff->TriEffect});
}

// Kind is a table looked up by skill id; a skill without a row in it adds no buff from there.
template <class Kind>
void AddBuffOf(std::vector<std::string>& effects, const std::string& skillID) {
    if (const Kind* skill = Kind::GetElement(skillID)) AddBuff(effects, skill->AddBuffId);
}

void AddSkill(std::vector<std::string>& effects, const SkillBase& skill) {
    AddBullet(effects, skill.BulletId);
    effects.push_back(skill.RegionEffectId);
    effects.insert(effects.end(), skill.SpellEffect_id.begin(), skill.SpellEffect_id.end());
    effects.push_back(skill.TargetEffectId);
    AddBuffOf<SkillStun>(effects, skill.Id);
    AddBuffOf<SkillProperty>(effects, skill.Id);
    AddBuffOf<SkillParry>(effects, skill.Id);
    AddBuffOf<SkillDamagePerSecond>(effects, skill.Id);
    if (const auto* promotion = SkillPromoteRate::GetElement(skill.Id)) AddBuff(effects, promotion->AddBuffID);
}

}  // namespace

// SkillId is a list split at commas: "12,15" looks up 12 and 15, and an id without data is passed
// over. An effect used by several skills stays in the result several times.
std::vector<std::string> BuildingModel::EffectsOf(const SDHeroCard& heroCard) {
    std::vector<std::string> effects;
    AddBullet(effects, heroCard.BulletId);
    for (const std::string_view id : Split(heroCard.SkillId, ","))
        if (const SkillBase* skill = SkillController::GetSkillData(std::string(id))) AddSkill(effects, *skill);
    std::erase_if(effects, SystemHelper::IsStringNullOrZero);
    return effects;
}

// The building is kept by reference and must outlive this model. Its side is settled here once;
// with no own team it counts as foreign.
BuildingModel::BuildingModel(const Building& building)
    : _building(building),
      _isOwn(PlayerMgr::instance->ownTeam() && PlayerMgr::instance->ownTeam()->teamNum() == building.teamNum()) {
    InitModel();
}

void BuildingModel::InitModel() {
    const SDHeroCard& heroCard = _building.heroCardData();
    // Passing no unit makes Spawn give the building look, see-through and at building scale.
    _figure = CharacterComponent::Spawn(heroCard, nullptr);
    if (!_figure) return;
    _figure->SetOwnSide(_isOwn);
    // Without a slot in the scene the figure stays where the pool put it.
    if (const engine::Node* at = slot()) {
        model()->position(at->position());
        model()->rotation(at->rotation());
    }
    // Spawn has just put the figure on the Character layer, so the noted fog state must start at
    // false too; otherwise the next SetIsInFogOfWar(true) could be taken for no change.
    _lastFogOfWar = false;
    if (_isOwn && !FightCommonMgr::isCatchingUp()) CharacterComponent::PlayDubAudio(heroCard);
    CoroutineHelper::StartCoroutineBehaviour(CacheEffects(EffectsOf(heroCard)));
}

CharacterComponent* BuildingModel::CreateCharacterModel(const SDHeroCard& heroCard) {
    CharacterComponent* figure = CharacterComponent::Spawn(heroCard, nullptr);
    if (!figure) return nullptr;
    const Team* own = PlayerMgr::instance->ownTeam();
    figure->SetOwnSide(true);
    // Turned by 90 degrees for the left team, by -90 for the other and also when there is no own
    // team.
    figure->node()->angles({0, own && own->teamNum() == TeamNum::team_left ? 90.0f : -90.0f, 0});
    if (auto* animator = figure->node()->Get<engine::Animator>()) animator->Play("stand");
    return figure;
}

engine::Node* BuildingModel::slot() const {
    const SubStrateComponent* slot = SubStrateMgr::instance->Find(*_building.subStrate());
    return slot ? slot->node() : nullptr;
}

engine::Node* BuildingModel::model() const { return _figure ? _figure->node() : nullptr; }

void BuildingModel::DestroyModel() {
    // The marker was played on the figure's node, so it is stopped before that node goes back to
    // the pool for reuse.
    if (const EffectHandle marker = std::exchange(_upgradeEffect, nullptr)) marker->Stop();
    if (_figure) _figure->Despawn();
    _figure = nullptr;
}

void BuildingModel::Ended() { DestroyModel(); }

void BuildingModel::Upgraded() {
    // Read first, because InitModel sets it back to false. An upgrade in the fog plays no effect
    // that would give it away.
    const bool hidden = _lastFogOfWar;
    DestroyModel();
    // Played on the slot, since the old figure is gone and the new one is not there yet.
    if (!hidden) EffectMgr::instance->PlayEffect(slot(), SDConstant::GetValue(Constant::UPGRADE_EFFECT));
    InitModel();
}

void BuildingModel::Animated(const std::string& animation) {
    if (auto* animator = _figure ? _figure->node()->Get<engine::Animator>() : nullptr) animator->Play(animation);
}

void BuildingModel::HideModel() {
    if (_figure) model()->active(false);
}

void BuildingModel::ShowModel() {
    if (_figure) model()->active(true);
}

void BuildingModel::Sold(int refund) {
    if (!_figure) return;
    EffectMgr::instance->PlayEffect(model(), SDConstant::GetValue(Constant::GOLD_EFFECT_ID));
    EffectMgr::instance->PlayUIEffect(model(), SDConstant::GetValue(Constant::GOLD_NUM_EFFECT_ID), Str(refund));
}

void BuildingModel::SetIsInFogOfWar(bool value) {
    // Only a change passes, so the layers below the figure are not set again on each call.
    if (!_figure || value == _lastFogOfWar) return;
    _lastFogOfWar = value;
    _figure->SetIsInFogOfWar(value);
}

// The marker shows while the own player can pay for the next step of the building.
void BuildingModel::CheckUpgradeEffect() {
    if (!_isOwn || !_figure || !model()->activeInScene()) return;
    // A handle whose effect is gone counts as not shown, so a new marker can start.
    const bool shown = _upgradeEffect && _upgradeEffect->effect();
    // This runs on each render frame; acting only on a difference keeps the marker from starting
    // over.
    if (CanBeUpgraded() == shown) return;
    if (shown)
        std::exchange(_upgradeEffect, nullptr)->Stop();
    else
        _upgradeEffect = EffectMgr::instance->PlayEffect(model(), Constant::BUILDING_UPGRADE_EFFECT);
}

// One affordable branch is enough, and the exact price counts: with 100 gold, steps costing 150
// and 100 give true. A card without a row is passed over. The own player must exist, which the
// _isOwn check in CheckUpgradeEffect comes before.
bool BuildingModel::CanBeUpgraded() const {
    return std::ranges::any_of(_building.GetUpgradeBranchList(), [](const std::string& cardID) {
        const SDHeroCard* next = SDHeroCard::GetElement(cardID);
        return next && next->Cost <= PlayerMgr::instance->ownPlayer()->gold();
    });
}

}  // namespace ZQ
