/*
 * Puts a SubStrateComponent on the board for each slot, remembers which is selected, and turns
 * build, upgrade and sale into commands. Each order is checked first, counting what earlier orders
 * will still take; Send then passes the command on and marks the slot as waiting. The building
 * itself does not change here, only when the command runs. The last part finds and tints the slots
 * where a card can be dropped.
 */
#include "game/match/sub_strate_mgr.h"

#include <algorithm>

#include "base/reflect.h"
#include "base/text.h"
#include "battle/frame/battle_msg_creator.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/path_helper.h"
#include "battle/match/building.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/units/team.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "engine/camera.h"
#include "engine/input.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/ui/note_controller.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/bottom/battle_home_base_ui.h"
#include "game/match/sub_strate_component.h"

namespace ZQ {

void SubStrateMgr::LoadSubStrateModel() {
    engine::Node* root = engine::Node::Create("Substrates");
    for (const auto& slot : SubStrateGroupData::allSubStrate()) {
        engine::Node* model = ZQLoader::Instantiate("Prefab/Substrate", root);
        auto* component = model ? model->Get<SubStrateComponent>() : nullptr;
        // A slot whose prefab does not load is left out, and Find returns null for it.
        if (!component) continue;
        component->SetSubStrate(slot.get());
        model->position(PathHelper::GetAstarNodePos(slot->astarNode()).vector3());
        // Odd seats are on the left: seat 1 is turned by 90 degrees, seat 2 by -90.
        const bool left = static_cast<int>(slot->seat()) % 2 == 1;
        model->angles({0, left ? 90.0f : -90.0f, 0});
        model->name(Str(left ? "Left_1" : "Right_1", model->name(), "_", slot->id()));
        _slots.emplace_back(component);
    }
}

SubStrateComponent* SubStrateMgr::Find(const SubStrate& slot) const {
    for (SubStrateComponent* component : _slots)
        if (component && component->subStrate() == &slot) return component;
    return nullptr;
}

// ---- Selection

void SubStrateMgr::OnSubstrateSelected(SubStrateComponent* slot) {
    // Selecting the same slot again does nothing unless SetCurrentDirty was called; then it is
    // deselected and selected anew. The slot must not be null: clearing the selection is the task
    // of OnSubstrateUnSelected.
    if (_current == slot && !_isCurrentSubstrateDirty) return;
    if (_current) _current->OnUnSelected();
    _current = slot;
    _current->OnSelected();
    _isCurrentSubstrateDirty = false;
}

void SubStrateMgr::OnSubstrateUnSelected() {
    if (_current) _current->OnUnSelected();
    _current = nullptr;
}

void SubStrateMgr::RefreshSubstrateSelected(const SubStrate* slot) {
    // Calls OnSelected without OnUnSelected before it, so the effect stays and only the window is
    // brought up to date.
    if (_current && _current->subStrate() == slot) _current->OnSelected();
}

SubStrate* SubStrateMgr::slot() const { return _current ? _current->subStrate() : nullptr; }

bool SubStrateMgr::IsWaiting() const { return _current && _current->progressData().isWaitForBuildingFinish; }

// An owner implies a selected slot. The checks below therefore test owner() first and then use
// slot() without a test of its own.
Player* SubStrateMgr::owner() const { return slot() ? PlayerMgr::instance->GetPlayerBySeat(slot()->seat()) : nullptr; }

// ---- Orders for the selected slot

SubStrateMgr::Ordered SubStrateMgr::ordered() const {
    // Needs a selected slot, and adds up the open orders of all slots on the same seat.
    Ordered all;
    const auto isOnItsWay = [](const BattleProgressData& order) {
        // If frameEachSecond() is 20, an order expected at frame 500 counts up to frame 520 and no
        // longer from 521. The slot's own display has a separate limit of 100 frames.
        const int overdue = LockStepHelper::curFrame() - order.expectedFrame;
        return order.isWaitForBuildingFinish && overdue <= LockStepHelper::frameEachSecond();  // else it was refused
    };
    for (const SubStrateComponent* each : _slots) {
        if (!each || each->subStrate()->seat() != slot()->seat() || !isOnItsWay(each->progressData())) continue;
        const std::string& cardID = each->progressData().cardID;
        all.gold += CardDataMgr::GetCardCost(cardID);
        // An order for a slot that already has a building takes no new place, nor does a
        // mercenary: two ordinary builds and one upgrade give 2.
        all.places += !each->subStrate()->currentBuilding() && !CardHelper::IsMercenaryCard(cardID);
        all.hero |= CardDataMgr::IsHeroCard(cardID);
    }
    // The order for the crystal belongs to no slot; the HUD keeps it, so it is added separately.
    if (BattleUIMgr::instance && isOnItsWay(BattleUIMgr::instance->bottomHomeBaseUI->order()))
        all.gold += CardDataMgr::GetCardCost(owner()->crystalCardID());
    return all;
}

bool SubStrateMgr::HasMoney(const std::string& cardID) const {
    // The gold of open orders is passed along because it has not been paid yet; otherwise several
    // quick orders could count on the same gold. A refusal shows a note, so this is more than a
    // silent query.
    if (owner()->CheckIsMoneyEnoughToBuild(cardID, ordered().gold)) return true;
    NoteController::ShowBattleNote(Constant::MONEY_NOT_ENOUGH);
    return false;
}

void SubStrateMgr::Send(std::shared_ptr<PlayerCommand> command, const std::string& iconName,
                        const std::string& cardID) {
    BattleMsgMgr::SendCommandMsg(command);
    // From here on IsWaiting blocks a second order for this slot, and ordered() counts this one.
    _current->SetWaitForBuildingFinish(true, command->executedFrame, command->frameId, iconName, cardID);
}

bool SubStrateMgr::CheckCanBuildBarrack(const std::string& cardID) const {
    // The silent reasons come first, so that no note about money appears for a slot that is taken
    // or waiting.
    if (!owner() || slot()->currentBuilding() || IsWaiting() || !HasMoney(cardID)) return false;
    if (!owner()->CheckIsPopulationEnoughToBuild(cardID, ordered().places)) {
        if (BattleUIMgr::instance) BattleUIMgr::instance->ShowPopulationNotEnoughAnim();
        NoteController::ShowBattleNote(Constant::POPULATION_NOT_ENOUGH);
        return false;
    }
    // A hero that is ordered but not yet built is reported too, so that the check can take it into
    // account.
    return owner()->CheckHeroCanBuild(cardID, ordered().hero) && owner()->CheckMercenryCanBuild(cardID);
}

void SubStrateMgr::OnBuildBarrack(const std::string& cardID) {
    const SDCard* card = SDCard::GetElement(cardID);
    if (!card || !CheckCanBuildBarrack(cardID)) return;
    Send(BattleMsgCreator::GenerateCreateBuilding(cardID, slot()->id(), owner()->numberID()), card->Portrait, cardID);
    // Set after Send, and stays until the wait of the slot ends.
    _current->SetTempCharacter(cardID);
}

bool SubStrateMgr::CheckCanUpgrade(const std::string& cardID) const {
    // Money is checked last: its note appears only if nothing else stands in the way.
    return owner() && slot()->currentBuilding() && !IsWaiting() && slot()->currentBuilding()->CheckCanUpgrade(cardID) &&
           HasMoney(cardID);
}

void SubStrateMgr::OnUpgradeBarrack(const std::string& cardID) {
    const SDCard* card = SDCard::GetElement(cardID);
    if (card && CheckCanUpgrade(cardID))
        Send(BattleMsgCreator::GenerateUpgradeBuilding(cardID, slot()->id(), owner()->numberID()), card->Portrait,
             cardID);
}

// IsForSale looks only at the kind of building; an order that is still open blocks the sale here.
bool SubStrateMgr::CheckCanSold() const { return IsForSale() && !IsWaiting(); }

bool SubStrateMgr::IsForSale() const {
    if (!owner() || !slot()->currentBuilding()) return false;
    const std::string& cardID = slot()->currentBuilding()->cardID();
    return slot()->subStrateType() != SubStrateType::crystal && !CardDataMgr::IsHeroCard(cardID) &&
           !CardHelper::IsMercenaryCard(cardID);
}

void SubStrateMgr::OnBarrackSold() {
    // A sale carries no card, so a fixed icon name stands in for the portrait. What follows is
    // reached only when the sale is refused, and explains it for heroes and mercenaries; other
    // refusals stay silent.
    if (CheckCanSold()) return Send(BattleMsgCreator::GenerateSoldBuilding(slot()->id(), owner()->numberID()), "sold");
    if (!slot() || !slot()->currentBuilding()) return;
    const std::string& cardID = slot()->currentBuilding()->cardID();
    if (CardDataMgr::IsHeroCard(cardID)) NoteController::ShowBattleNote("IDS_CAN_NOT_SOLD_HERO");
    if (CardHelper::IsMercenaryCard(cardID)) NoteController::ShowBattleNote("IDS_CAN_NOT_SOLD_MERCENARY");
}

int SubStrateMgr::GetCurrentSubstrateBuildingSoldGold() const {
    return slot() ? slot()->GetCostOncurrentBuliding() : 0;
}

bool SubStrateMgr::CheckSoldGoldIsOrigin() const {
    return slot() && (slot()->IsCurrentBuildingOriginPrice() || !PlayerMgr::instance->ownPlayer()->soldCharacter());
}

// ---- Where a card can be dropped

bool SubStrateMgr::IsFree(const SubStrateComponent* slot) {
    const SubStrate* place = slot ? slot->subStrate() : nullptr;
    return place && !place->currentBuilding() && place->teanNum() == PlayerMgr::instance->ownTeam()->teamNum();
}

SubStrateComponent* SubStrateMgr::FreeSlotOnGroundAt(engine::Vec2 at) const {
    constexpr float slotRadius = 0.45f;
    // Only the ground layer is tested, so whatever stands on other layers does not stop the ray.
    const engine::Hit ground = engine::Raycast(engine::Camera::Main(), at, MaskOf(engine::Layer::Ground));
    if (!ground) return nullptr;
    // The first free slot within the radius wins: a point 0.4 from its centre hits, one at 0.45
    // does not. The distance includes height, so slots have to lie close to the ground's surface.
    for (SubStrateComponent* slot : _slots)
        if (IsFree(slot) && glm::distance(ground.point, slot->node()->position()) < slotRadius) return slot;
    return nullptr;
}

void SubStrateMgr::ShowGreenGrid() {
    for (SubStrateComponent* slot : _slots)
        if (IsFree(slot)) slot->PlaySplashAnimation();
}

// Also where something has been built meanwhile.
void SubStrateMgr::RevertGreenGrid() {
    for (SubStrateComponent* slot : _slots)
        if (slot) slot->StopSplashAnimation();
}

}  // namespace ZQ
