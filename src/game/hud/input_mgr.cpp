/*
 * Reads the pointer each frame and turns a short press on the board into a selection. Frame
 * decides what counts as a tap, and OnTap offers it to slots, then units, then the castle, until
 * one takes it. A tap that none takes clears the selection. The Pick methods ask the tutorial
 * guide first, and a selection of one kind drops that of another, so that the slot manager, the
 * HUD and the remembered unit agree.
 */
#include "game/hud/input_mgr.h"

#include "base/event_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/match/player.h"
#include "battle/match/sub_strate.h"
#include "battle/match/sub_strate_group_data.h"
#include "engine/input.h"
#include "engine/pointer.h"
#include "game/app/login_helper.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/camera_mgr.h"
#include "game/hud/hud_helper.h"
#include "game/match/character_component.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_home_base.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

namespace {

// The ray meets one layer only, so things of other layers do not block it. The collider hit may
// sit on a child node, hence the search upwards for the component.
template <class Thing>
Thing* PickOnBoard(engine::Vec2 at, engine::Layer layer) {
    const engine::Hit hit = engine::Raycast(engine::Camera::Main(), at, engine::MaskOf(layer));
    return hit ? hit.node->Above<Thing>() : nullptr;
}

// The one slot that the tutorial asks for is reached through a building in front of it: else its step could not end.
SubStrateComponent* GuidedSlotAt(engine::Vec2 at) {
    const auto& guide = BattleGuideMgr::instance;
    const SubStrate* asked = guide ? SubStrateGroupData::Find(guide->allowSubstrateID()) : nullptr;
    SubStrateComponent* slot = asked ? SubStrateMgr::instance->Find(*asked) : nullptr;
    if (!slot) return nullptr;
    const engine::Hit ground = engine::Raycast(engine::Camera::Main(), at, engine::MaskOf(engine::Layer::Ground));
    // The tap is measured where it meets the ground, not on the building in front. It must land
    // less than 0.6 units from the middle of the slot.
    return ground && glm::distance(ground.point, slot->node()->position()) < 0.6f ? slot : nullptr;
}

}  // namespace

void InputMgr::Frame() {
    const bool down = engine::Input::wentDown(), up = engine::Input::wentUp();
    if (!down && !up) return;
    const engine::Vec2 at = engine::Input::position();
    // A press or release over a widget, or one marked as no click, forgets the press, so a drag
    // from a widget to the board is no tap.
    if (engine::WidgetAt(at) || engine::ThePointer().isNoClick()) return lastClickPos.reset();
    if (down) lastClickPos = at;
    if (!up) return;
    // Taken and emptied at once, so one press gives at most one tap. When press and release fall
    // in the same frame, the distance is zero and it still counts.
    const auto pressedAt = std::exchange(lastClickPos, std::nullopt);
    const bool cardDragged = CameraMgr::instance && CameraMgr::instance->isSkillDrag();
    if (pressedAt && glm::distance(at, *pressedAt) <= engine::Input::tapReach && !cardDragged) OnTap(at);
}

void InputMgr::OnTap(engine::Vec2 at) {
    // The Pick methods use the HUD and the own player without testing them again, so this check
    // has to come first.
    if (!BattleUIMgr::instance || !HudHelper::ownPlayer() || FightCommonMgr::instance->gameOver()) return;
    // The castle's box reaches over the nearest slots: what is hit first is what is meant.
    if (PickSlot(at) || PickCharacter(at) || PickHomeBase(at)) return;
    ForgetCharacter();
    BattleUIMgr::instance->OnHomeToCard();
    BattleUIMgr::instance->ClearSelectCharacter();
}

bool InputMgr::PickSlot(engine::Vec2 at) {
    SubStrateComponent* slot = GuidedSlotAt(at);
    // While a card is chosen, a free slot is also found by the ground under the tap, before its
    // own collider is tried. The slot the guide asks for goes before both.
    if (!slot && BattleUIMgr::instance->selectCardInfo()) slot = SubStrateMgr::instance->FreeSlotOnGroundAt(at);
    if (!slot) slot = PickOnBoard<SubStrateComponent>(at, engine::Layer::SubState);
    if (!slot) return false;
    const bool bothSides = LoginHelper::instance && LoginHelper::instance->isSingePlayer();
    // A slot of the other side is not taken, so the tap can still mean a unit or castle there. In
    // single player both sides may be chosen.
    if (!bothSides && slot->subStrate()->seat() != HudHelper::ownPlayer()->seat()) return false;

    const auto guide = BattleGuideMgr::instance;
    // An allowed id of 0 leaves every slot open. With any other id only that slot is selected, and
    // the guide is then told so that it can go on.
    if (!guide || guide->allowSubstrateID() == 0) {
        OnSubstrateSelected(slot);
    } else if (const int id = slot->subStrate()->id(); id == guide->allowSubstrateID()) {
        OnSubstrateSelected(slot);
        guide->OnSubStrateSelected(id);
    }
    // True even when the guide refused the slot: the tap is used up and does not clear the present
    // selection.
    return true;
}

void InputMgr::OnSubstrateSelected(SubStrateComponent* slot) {
    // Tested before anything is dropped, so a slot that cannot be selected leaves the old
    // selection alone.
    if (!SubStrateMgr::ChecekSubstrateCanSelect(slot)) return;
    ForgetCharacter();
    SubStrateMgr::instance->OnSubstrateSelected(slot);
    EventMgr::instance->TriggerAction(EventName::SelectSubstrate);
}

bool InputMgr::PickCharacter(engine::Vec2 at) {
    auto* figure = PickOnBoard<CharacterComponent>(at, engine::Layer::Character);
    if (!figure) return false;
    const auto& guide = BattleGuideMgr::instance;
    // A figure without a character, or one tapped while the guide is running, uses up the tap
    // without being selected. Otherwise the tap would go through to the castle behind.
    if (!figure->character() || (guide && (guide->isGuiding() || guide->disableAllAction()))) return true;
    // The former figure is unselected before the new one takes its place, or it would keep its
    // marking with nothing left to remove it.
    ForgetCharacter();
    _lastCharacter = figure;
    figure->OnSelected();
    SubStrateMgr::instance->OnSubstrateUnSelected();
    BattleUIMgr::instance->OnCharacterSelected(*figure->character());
    return true;
}

bool InputMgr::PickHomeBase(engine::Vec2 at) {
    auto* homeBase = PickOnBoard<SubStrateHomeBase>(at, engine::Layer::HomeBase);
    if (!homeBase) return false;
    if (const auto guide = BattleGuideMgr::instance) {
        if (!guide->CheckBtnCanClick("HomeBase")) return true;
        // The guide hears of the click before the owner of the castle is checked.
        guide->OnHomebaseClicked(homeBase);
    }
    const Player& own = *HudHelper::ownPlayer();
    if (homeBase->teamNum() != own.team()->teamNum() || own.crystalCardID().empty())
        return true;  // a climb sells none
    ForgetCharacter();
    SubStrateMgr::instance->OnSubstrateUnSelected();
    BattleUIMgr::instance->OnHomeBaseSelected(homeBase);
    return true;
}

// Called before each new selection and when a tap hits nothing. With no unit remembered it does
// nothing.
void InputMgr::ForgetCharacter() {
    if (_lastCharacter) _lastCharacter->OnUnSelected();
    _lastCharacter = nullptr;
}

}  // namespace ZQ
