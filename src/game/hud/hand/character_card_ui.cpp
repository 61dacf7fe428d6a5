/*
 * Turns taps and drags on a gold card into build, upgrade and crystal orders, and refreshes its
 * shade and labels while it is in view. A drag comes in from the drop component as
 * OnDragDropStart, then UpdateCardPos on each frame, then ReleaseCard, which places its order
 * through the same OnClick as a tap. Both ways therefore pass the same checks and share the
 * selected slot and the waiting state kept by SubStrateMgr. Until SetCardData has found a table
 * row, Frame and UpdateCardPos do nothing.
 */
#include "game/hud/hand/character_card_ui.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "battle/frame/battle_msg_creator.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/player.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "engine/input.h"
#include "engine/pointer.h"
#include "game/core/assets/zq_loader.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/bottom/battle_home_base_ui.h"
#include "game/hud/camera_mgr.h"
#include "game/hud/hand/card_drop_component.h"
#include "game/hud/hud_helper.h"
#include "game/match/building_model.h"
#include "game/match/character_component.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

// ---- Rows of cards

CharacterCardUI* CharacterCardUI::Create(engine::Node* parent) {
    const engine::Node* made = ZQLoader::Instantiate(std::string(Constant::BATTLE_UI_PATH) + "HeroCard", parent);
    return made ? made->Get<CharacterCardUI>() : nullptr;
}

// Ends at the first card that can't be made, so the row may be shorter than count but holds no
// empty entry; FindInRow relies on that.
CharacterCardUI::Row CharacterCardUI::CreateRow(engine::Grid* grid, int count) {
    Row row;
    for (int i = 0; i < count; ++i) {
        CharacterCardUI* card = Create(grid->node());
        if (!card) break;
        card->node()->Add<CharacterCardDropComponent>();
        card->Hide();
        row.emplace_back(card);
    }
    return row;
}

// The first match wins, and hidden cards are not skipped.
engine::Node* CharacterCardUI::FindInRow(const Row& row, const std::string& cardID) {
    for (const CharacterCardUI* card : row)
        if (card->ShowsCardNumberOf(cardID)) return card->node();
    return nullptr;
}

// ---- What it shows

void CharacterCardUI::SetCardData(const SDCard& cardData) {
    BattleCard::SetCardData(cardData);
    _heroCardData = SDHeroCard::GetElement(cardData.Id);
    // Without a row in the hero table the label and node name keep their former values, though the
    // base class has already taken the new card.
    if (!_heroCardData) return;
    cost->text(Str(_heroCardData->Cost));
    // The seat and ID form the name that OnClick later reports to the guide.
    node()->name(Str(_heroCardData->Seat, cardData.Id));
}

void CharacterCardUI::Enabled() {
    upgradeArrow->active(false);
    // The card may be enabled before it has data or a player. SetMask is used here instead of
    // UpdateMask, so the shade fits the current gold as soon as the card is seen.
    if (const Player* own = HudHelper::ownPlayer(); own && _heroCardData) SetMask(_heroCardData->Cost, own->gold());
}

void CharacterCardUI::Frame() {
    const Player* own = HudHelper::ownPlayer();
    if (!own || !_heroCardData) return;
    BattleCard::Frame();
    UpdateAvailability(own->gold(), own->numberID());
    if (_isUpgradeCard) upgradeArrow->active(own->gold() >= _heroCardData->Cost);
    UpdateDragItem();
}

void CharacterCardUI::UpdateAvailability(int gold, int numberID) {
    const BattleMgr& rules = *BattleMgr::instance;
    // With spawnHeroWave at 5 and curWave at 3, a hero card shows 2 and stays covered. From wave 5
    // on the result is 0 or less, the label goes and the price decides. Other cards count as 0.
    const int wavesLeft = CardDataMgr::IsHeroCard(cardID()) ? rules.spawnHeroWave() - rules.curWave() : 0;
    heroLeftWave->node()->active(wavesLeft > 0);
    if (wavesLeft > 0) heroLeftWave->text(Str(wavesLeft));
    // A mercenary card is spent once the player has none of it left.
    const bool spent = CardHelper::IsMercenaryCard(cardID()) &&
                       !CardDataMgr::instance->CheckPlayerHasMercenaryCards(numberID, cardID());
    // Waiting heroes and spent mercenaries are covered however much gold there is; only the rest
    // are shaded by price.
    wavesLeft > 0 || spent ? Cover() : UpdateMask(_heroCardData->Cost, gold);
}

void CharacterCardUI::ShowCardInfo() {
    BattleUIMgr& hud = *BattleUIMgr::instance;
    // A card without a drop component can still explain itself; one being dragged can't, as the
    // panel would cover the board.
    if (!hud.CanDragCard() || (dragItem() && dragItem()->isDrag())) return;
    BattleCard::ShowCardInfo();
    if (CardDataMgr::IsCrystalCard(cardID()))
        hud.ShowCrystalCardInfo(*_cardData, node()->position());
    else
        hud.ShowCardInfo(*_cardData, node()->position());
}

void CharacterCardUI::HideCardInfo() {
    ZQLogger::Log(LogModule::Debug, "HideCardInfo");
    BattleCard::HideCardInfo();
    if (BattleUIMgr* hud = BattleUIMgr::instance) {  // both: it may have become another card meanwhile
        hud->HideCrystalCardInfo();
        hud->HideCardInfo();
    }
}

// ---- Taps

void CharacterCardUI::OnClick() {
    const engine::Pointer& pointer = engine::ThePointer();
    // Only the second half of a double click is held back, and only after an order. If the
    // ordering press was at 10.0, a double click pressed at 10.4 is dropped, and one pressed at
    // 11.2 passes.
    if (!CheckCardCanClick() || (pointer.isDoubleClick() && pointer.pressedAt() < _orderedAt + 1)) return;
    BattleUIMgr& hud = *BattleUIMgr::instance;
    SubStrateMgr& slots = *SubStrateMgr::instance;
    // Copied before any order is placed, so the guide hears the name the card had when clicked
    // even if SetCardData renames the node meanwhile.
    const std::string name = node()->name();
    const bool isCrystal = CardDataMgr::IsCrystalCard(cardID());
    if (isCrystal) {
        UpgradeCrystal();
    } else if (_isUpgradeCard) {
        slots.OnUpgradeBarrack(cardID());
    } else if (!slots.currentSelectedSubstrate() || slots.IsWaiting()) {  // it is meant for the next slot
        slots.OnSubstrateUnSelected();
        hud.HideBattleProgress(BattleProgressType::Building);
        ToggleSelection();
    } else {
        slots.OnBuildBarrack(cardID());
    }
    // The waiting state after the call tells whether the double click guard has to start. The
    // crystal has its own in the home base; all other cards use that of the slots.
    if (isCrystal ? hud.bottomHomeBaseUI->IsWaiting() : slots.IsWaiting()) _orderedAt = pointer.pressedAt();
    hud.OnBattleGuideMgrBtnClick(name);
}

void CharacterCardUI::ToggleSelection() {
    BattleUIMgr& hud = *BattleUIMgr::instance;
    // Must be read before the selection is cleared, or a second click on the same card would
    // choose it again instead of letting it go.
    const bool wasSelected = hud.selectCardInfo() == this;
    hud.ClearSelectCharacter();
    if (wasSelected) return;
    hud.SetSelectCharacter(this);
    PlaySelectAnim();
    SubStrateMgr::instance->ShowGreenGrid();
}

void CharacterCardUI::PlaySelectAnim() {
    outline->active(true);
    PlayAnimation("holdon");
}

void CharacterCardUI::PlayUnSelectAnim() {
    outline->active(false);
    PlayAnimation("release");
}

void CharacterCardUI::UpgradeCrystal() {
    const Player& own = *HudHelper::ownPlayer();
    BattleHomeBaseUI& home = *BattleUIMgr::instance->bottomHomeBaseUI;
    // One upgrade at a time: while the base waits for the last command, further clicks send
    // nothing.
    if (!own.CheckCrystalCanUpgrade() || home.IsWaiting()) return;
    const auto command = BattleMsgCreator::GenerateUpgradeCrystal(own.numberID());
    BattleMsgMgr::SendCommandMsg(command);
    // From here on the test above refuses another upgrade, and OnClick notes the time of the
    // order.
    home.SetWaitForBuildingFinish(true, command->executedFrame, command->frameId);
}

// ---- Drags

CharacterCardDropComponent* CharacterCardUI::dragItem() const { return node()->Get<CharacterCardDropComponent>(); }

void CharacterCardUI::UpdateDragItem() {
    CharacterCardDropComponent* item = dragItem();
    if (!item) return;
    // Switching the item off in a guide also ends a drag under way, which reaches ReleaseCard with
    // false.
    item->enabled(!BattleGuideMgr::instance || !BattleGuideMgr::instance->isInGuide());
    item->interactable = BattleUIMgr::instance->CanDragCard();
}

void CharacterCardUI::OnDragDropStart() {
    BattleUIMgr& hud = *BattleUIMgr::instance;
    hud.ClearSelectCharacter();  // or it would stay chosen without its green slots
    hud.SetIsDrag(true);
    if (CameraMgr::instance) CameraMgr::instance->SetIsDrag(true);
    Lift(true);
    HideCardInfo();
    SubStrateMgr::instance->ShowGreenGrid();
    // Drops any slot chosen by an earlier tap, so that only one found under the finger can be
    // built on.
    SubStrateMgr::instance->OnSubstrateUnSelected();
}

void CharacterCardUI::UpdateCardPos() {
    using engine::Layer;
    if (!HudHelper::ownPlayer() || !_heroCardData) return;
    // Back over the hand, the model goes but the selected slot stays. ReleaseCard checks the panel
    // again, so letting go here builds nothing.
    if (CheckIsInCardPanel()) {
        ShowFace(true);
        return RemoveModel();
    }
    const engine::Hit hit = engine::Raycast(engine::Camera::Main(), engine::Input::position(),
                                            MaskOf(Layer::SubState) | MaskOf(Layer::Ground));
    // A ray that hits nothing leaves the model and slot of the previous frame in force.
    if (!hit) return;
    ShowFace(false);
    // Made once and then only moved. RemoveModel clears it, so lifting the card out again makes a
    // new one.
    if (!_characterModel) _characterModel = BuildingModel::CreateCharacterModel(*_heroCardData);
    if (_characterModel) _characterModel->node()->position(hit.point);

    SubStrateMgr& slots = *SubStrateMgr::instance;
    auto* slot = hit.node->Above<SubStrateComponent>();
    // The ray may hit bare ground or a slot already taken; then a free slot is looked for from the
    // pointer's position.
    if (!SubStrateMgr::IsFree(slot)) slot = slots.FreeSlotOnGroundAt(engine::Input::position());
    slot ? slots.OnSubstrateSelected(slot) : slots.OnSubstrateUnSelected();
}

// Also runs when the card is disabled in mid-drag, possibly while the battle is being cleared
// away, hence the tests on each manager.
void CharacterCardUI::ReleaseCard(bool dropped) {
    if (CameraMgr::instance) CameraMgr::instance->SetIsDrag(false);
    if (BattleUIMgr::instance) BattleUIMgr::instance->SetIsDrag(false);
    if (SubStrateMgr* slots = SubStrateMgr::instance; slots && HudHelper::ownPlayer()) {
        // Read before OnClick, which may itself start the waiting.
        const bool isFree = slots->currentSelectedSubstrate() && !slots->IsWaiting();
        if (dropped && isFree && !CheckIsInCardPanel()) OnClick();
        // The slot stays selected only if it was free before and is waiting now, that is, if this
        // release placed an order on it. In all other cases it is let go.
        if (!isFree || !slots->IsWaiting()) slots->OnSubstrateUnSelected();
        slots->RevertGreenGrid();
    }
    RemoveModel();
    PushBackToUI();
    Lift(false);
    if (auto* grid = node()->Above<engine::Grid>()) grid->Reposition();
}

void CharacterCardUI::OnDragDropRelease() {
    // Cancel calls ReleaseCard only if a drag is running, so this may be called at any time.
    if (dragItem()) dragItem()->Cancel();
}

void CharacterCardUI::RemoveModel() {
    if (_characterModel) _characterModel->Despawn();
    _characterModel = nullptr;
}

}  // namespace ZQ
