/*
 * Aims a skill over the board and sends it as a command paid in crystal. During a drag,
 * UpdateCardPos stores the aim in _skillCardPos, puts the range mark there and lights the units
 * within reach. The mark doubles as the sign that the card is aiming: ReleaseCard casts only if
 * there is one. After a cast the mark belongs to a delayed removal; otherwise HideRangeEffect
 * takes it away at once.
 */
#include "game/hud/hand/skill_card_ui.h"

#include <algorithm>

#include "base/convert_helper.h"
#include "base/text.h"
#include "battle/frame/battle_msg_creator.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/path_helper.h"
#include "battle/match/player.h"
#include "battle/skills/skill_base_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/units/character_mgr.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"
#include "engine/input.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/note_controller.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/camera_mgr.h"
#include "game/hud/hand/card_drop_component.h"
#include "game/hud/hud_helper.h"
#include "game/match/skill_range_effect_mgr.h"

namespace ZQ {

namespace {

// Height is left alone. With bounds of -10 and 10, an x of 12 becomes 10, so aiming past the edge
// still gives a point on the map.
engine::Vec3 ClampToMap(engine::Vec3 point) {
    const auto within = [](float value, FixedNum low, FixedNum high) {
        return std::clamp(value, low.NormalizeToFloat(), high.NormalizeToFloat());
    };
    return {within(point.x, AStarUtil::leftBoundOfWorld(), AStarUtil::rightBoundOfWorld()), point.y,
            within(point.z, AStarUtil::downBoundOfWorld(), AStarUtil::upBoundOfWorld())};
}

CharacterMgr::Teams TeamsReachedBy(const SkillBase& skill) {
    // A SkillDot names those it reaches in ShaderTarget; other skills use Target. The own player
    // must exist, since teams are worked out from his side.
    const auto* dot = dynamic_cast<const SkillDot*>(&skill);
    return SkillBaseHelper::TargetTeams(dot ? dot->ShaderTarget : skill.Target, HudHelper::ownPlayer()->team());
}

}  // namespace

void SkillCardUI::SetCardData(const SDCard& cardData) {
    BattleCard::SetCardData(cardData);
    node()->name(cardData.Id);
    sdSkillCard = SDSkillCard::GetElement(cardData.Id);
    _skillbase = sdSkillCard ? SkillController::GetSkillData(sdSkillCard->SkillId) : nullptr;
    cost->text(sdSkillCard ? Str(sdSkillCard->Cost) : "");
    // A card without a skill keeps the old range, which does no harm to aiming because
    // UpdateCardPos stops without a skill.
    if (!_skillbase) return;
    const auto* aura = dynamic_cast<const SkillAura*>(_skillbase);
    // An aura is drawn by how far it acts, other skills by their target range.
    _rangeEffectSize = aura ? aura->InfluenceRange : _skillbase->TargetRange;
}

void SkillCardUI::Frame() {
    const Player* own = HudHelper::ownPlayer();
    if (!own || !sdSkillCard) return;
    BattleCard::Frame();
    UpdateMask(sdSkillCard->Cost, own->crystal());
}

void SkillCardUI::ShowCardInfo() {
    // The node must carry a SkillCardDropComponent, as it is used here without a test.
    if (node()->Get<SkillCardDropComponent>()->isDrag()) return;
    BattleCard::ShowCardInfo();
    if (_skillbase) BattleUIMgr::instance->ShowSkillCardInfo(*_skillbase, node()->position());
}

void SkillCardUI::HideCardInfo() {
    BattleCard::HideCardInfo();
    if (BattleUIMgr::instance) BattleUIMgr::instance->HideSkillCardInfo();
}

// ---- Aiming

void SkillCardUI::OnDragDropStart() {
    if (CameraMgr::instance) CameraMgr::instance->SetIsDrag(true);
    SetLocalOriginPosBeforeDrag(node()->localPosition());
    Lift(true);
    HideCardInfo();
}

void SkillCardUI::UpdateCardPos() {
    if (!HudHelper::ownPlayer() || !_skillbase) return;
    if (CheckIsInCardPanel()) {
        ShowFace(true);
        return HideRangeEffect();
    }
    const engine::Hit hit =
        engine::Raycast(engine::Camera::Main(), engine::Input::position(), MaskOf(engine::Layer::Ground));
    // Off the ground, the last mark and aim stay, and a release there casts at that point.
    if (!hit) return;
    ShowFace(false);
    _skillCardPos = ClampToMap(hit.point);
    ShowRangeEffect(_skillCardPos);
}

// The first call makes the mark and scales it once; later calls only move it. The lit units are
// worked out anew each time, even if no mark could be made.
void SkillCardUI::ShowRangeEffect(engine::Vec3 pos) {
    if (_rangeEffect) {
        _rangeEffect->SetPos(pos);
    } else {
        _rangeEffect =
            SkillRangeEffectMgr::instance->GenerateEffect(pos, SDConstant::GetValue(Constant::SKILL_RANGE_EFFECT));
        if (_rangeEffect) _rangeEffect->Scale(static_cast<float>(_rangeEffectSize));
    }
    SetSelectCharacter();
}

void SkillCardUI::HideRangeEffect() {
    // Emptied first, so a repeated call removes nothing twice. After a cast the handle is already
    // empty, and only the units are reset.
    const EffectHandle mark = std::exchange(_rangeEffect, nullptr);
    if (mark && SkillRangeEffectMgr::instance) SkillRangeEffectMgr::instance->RemoveEffect(mark->uniqueID());
    ResetCharacterShader();
}

void SkillCardUI::SetSelectCharacter() {
    // Units that have left the range since the last update must lose their glow before the list is
    // replaced.
    ResetCharacterShader();
    // The aim is read from the field, so UpdateCardPos has to set it before it shows the mark.
    const FixedVector3 aim(_skillCardPos.x, _skillCardPos.y, _skillCardPos.z);
    const auto reached =
        CharacterMgr::instance->GetAliveCharacterNearby(aim, _rangeEffectSize, TeamsReachedBy(*_skillbase));
    _lastSelectedCharacters.assign(reached.begin(), reached.end());
    for (Character* unit : _lastSelectedCharacters) unit->SetSelected();
}

void SkillCardUI::ResetCharacterShader() {
    if (CharacterMgr::instance)  // units go with their battle
        for (Character* unit : _lastSelectedCharacters) unit->SetUnSelected();
    _lastSelectedCharacters.clear();
}

// ---- Casting

void SkillCardUI::ReleaseCard(bool dropped) {
    if (CameraMgr::instance) CameraMgr::instance->SetIsDrag(false);
    // Must be worked out before HideRangeEffect, which clears the mark it depends on.
    const bool aimed = _rangeEffect && !CheckIsInCardPanel();
    // In a replay the card can be aimed but casts nothing.
    if (dropped && aimed && HudHelper::ownPlayer() && !HudHelper::isRecord()) DoReleaseSkill();
    HideRangeEffect();
    PushBackToUI();
    Lift(false);
}

void SkillCardUI::DoReleaseSkill() {
    const EffectHandle mark = _rangeEffect;
    // The guide is told before the crystal is counted, so it also hears of a release that then
    // fails.
    if (const auto guide = BattleGuideMgr::instance) guide->OnReleaseSkill();
    const Player& own = *HudHelper::ownPlayer();
    if (!own.CheckIsCrystalEnoughToSkill(cardID())) return NoteController::ShowBattleNote(Constant::CRYSTAL_NOT_ENOUGH);
    const AStarNode* cell = PathHelper::GetAstarNode(FixedVector3(_skillCardPos.x, 0, _skillCardPos.z));
    // Where the aim has no grid cell nothing is sent, and ReleaseCard removes the mark.
    if (!cell) return;
    BattleMsgMgr::SendCommandMsg(BattleMsgCreator::GenerateSkillCmd(
        own.numberID(), ConvertHelper::ConvertToInt(cardID()), {cell->x, cell->y}, mark->uniqueID()));
    // The mark stays until the command runs.
    CoroutineHelper::StartCoroutineBehaviour(SkillRangeEffectMgr::RemoveEffectDelay(mark->uniqueID()));
    // Gives the mark up to the delayed removal; otherwise HideRangeEffect, next in ReleaseCard,
    // would remove it at once.
    _rangeEffect = nullptr;
}

}  // namespace ZQ
