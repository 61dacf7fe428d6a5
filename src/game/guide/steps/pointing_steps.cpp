/*
 * Points at something the player has to use, a button, the castle, a slot or a skill card, and
 * waits until it is used. DoGuide sets which input is let through and starts a coroutine; a click,
 * tap or release only sets a flag, which the coroutine sees on its next turn. It then takes the
 * pointer away, opens the input again and finishes the step. A step that is stopped meanwhile
 * leaves its coroutine without finishing.
 */
#include "game/guide/steps/pointing_steps.h"

#include "base/log.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "data/client_system_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/guide.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/guide_ui_controller.h"
#include "game/guide/steps/castle.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_home_base.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ::GuideSteps {
namespace {

// Limits the search through the HUD, and the check for the flag, to about ten times a second.
constexpr engine::Seconds pollInterval{0.1f};

engine::Node* FindInHud(const std::string& name) {
    return BattleUIMgr::instance ? ClientSystemHelper::FindTransform(name, BattleUIMgr::instance->node()) : nullptr;
}

bool IsFree(const SubStrate& slot) {
    const SubStrateComponent* shown = SubStrateMgr::instance->Find(slot);
    // A slot with no component on the board counts as free here, but SelectSubstrateGuide::DoGuide
    // then refuses it, having nothing to point at.
    return !slot.currentBuilding() && !(shown && shown->progressData().isWaitForBuildingFinish);
}

// Undoes the gates of button and board steps alike, so it also lifts some that the finished step
// never set.
void EndPointing(BattleGuideMgr& tutorial) {
    tutorial.SetUnfreezeSelectSubstrate();
    tutorial.EnableAllbtn();
    tutorial.UnRegisterBtnClick();
    GuideUIController::Get().HideUI();
}

}  // namespace

// ---- A button

void ClickBtnGuide::DoGuide() {
    GuideAction::DoGuide();
    _click = SDGuideClickBtn::GetElement(Param(0));
    if (!_click) {
        EngineLog("The tutorial has no click \"", Param(0), "\"");
        return Finish();
    }
    tutorial().SetFreezeSelectSubstrate();
    CoroutineHelper::StartCoroutineBehaviour(CheckGuide(Self<ClickBtnGuide>()));
}

void ClickBtnGuide::OnBtnClick(const std::string& name) {
    // Other buttons are ignored. The flag may be set even before the button has been found and
    // pointed at, and the wait then ends all the same.
    if (_click && name == _click->BtnName) _clicked = true;
}

engine::Routine ClickBtnGuide::CheckGuide(std::shared_ptr<ClickBtnGuide> step) {
    for (bool needFind = true; !step->_clicked;) {
        // The button may not be in the HUD yet, so the search is repeated until it succeeds once;
        // after that the loop only waits.
        if (needFind) needFind = !step->PointAtButton();
        co_await engine::Seconds{pollInterval};
        // Tested before the flag is read again, so a stop wins over a click that came during the
        // same wait.
        if (step->_stoped) co_return;
    }
    EndPointing(tutorial());
    step->Finish();
}

bool ClickBtnGuide::PointAtButton() const {
    engine::Node* button = FindInHud(_click->BtnName);
    if (!button) return false;
    GuideUIController::Get().ShowClick(button, *_click);
    // Let through only once it has been found, together with the finger that points at it.
    tutorial().SetAllowBtnName(_click->BtnName);
    return true;
}

// ---- The board

std::function<void()> BoardTapStep::TapListener() {
    // The listener shares ownership of the step, so a tap that comes late still has a step to
    // write to.
    return [step = Self<BoardTapStep>()] { step->_clicked = true; };
}

void BoardTapStep::PointAndWait(const engine::Node& target, const std::string& text) {
    // Worked out once, so the finger stays where the target was on screen when the step began.
    const engine::Vec3 position = UIRootManager::ConvertWorldPosToUICameraPos(target.position());
    // If parameter 0 reads as a guider, that guider speaks beside the finger; otherwise the finger
    // is shown alone.
    if (const auto guider = Guider::FromText(Param(0)))
        GuideUIController::Get().ShowFingerUIWithGuider(position, text, engine::Vec3(0), *guider, 0);
    else
        GuideUIController::Get().ShowFingerUI(position, text, engine::Vec3(0));
    CoroutineHelper::StartCoroutineBehaviour(CheckGuide(Self<BoardTapStep>()));
}

engine::Routine BoardTapStep::CheckGuide(std::shared_ptr<BoardTapStep> step) {
    // The flag is checked every frame, since unlike a button there is nothing to search for.
    while (!step->_clicked) {
        co_await engine::NextFrame{};
        if (step->_stoped) co_return;
    }
    EndPointing(tutorial());
    step->Finish();
}

void ClickHomeBaseAction::DoGuide() {
    GuideAction::DoGuide();
    const SubStrateHomeBase* castle = CastleOf(PlayerMgr::instance->ownTeam());
    if (!castle) {
        EngineLog("The tutorial finds no castle to point at");
        return Finish();
    }
    // All gates are set before the finger appears, so the first tap it invites already reaches the
    // listener.
    tutorial().SetAllowBtnName("HomeBase");
    tutorial().SetFreezeSelectSubstrate();
    tutorial().SetAllowHomebase(TapListener());
    PointAndWait(*castle->node(), "");
}

void SelectSubstrateGuide::DoGuide() {
    GuideAction::DoGuide();
    const SubStrate* slot = ChooseSlot();
    const SubStrateComponent* shown = slot ? SubStrateMgr::instance->Find(*slot) : nullptr;
    if (!shown) {
        EngineLog("The tutorial finds no slot to point at in frame ", _frame);
        return Finish();
    }
    if (BattleUIMgr::instance) BattleUIMgr::instance->ClearSelectCharacter();  // or the slot gets that card
    tutorial().DisableAllbtn();
    // Remembered so that a later step with "last" can point at the same slot.
    tutorial().SetLastSelectSubstrate(slot->id());
    tutorial().SetAllowSubstrateID(slot->id(), TapListener());
    PointAndWait(*shown->node(), IDSHelper::GetText(Param(1)));
}

const SubStrate* SelectSubstrateGuide::ChooseSlot() const {
    // Neither "last" nor "only" asks whether the slot is free; "only" takes its id from parameter
    // 3.
    if (Param(2) == "last") return SubStrateGroupData::Find(tutorial().lastSubstrateID());
    if (Param(2) == "only") return SubStrateGroupData::Find(IntParam(3));
    // From parameter 2 on come candidate ids in order of preference: with 3, 5 and 7, where 3 is
    // built on and 5 is free, the result is 5. If none is free, the result is null and the step is
    // passed over.
    for (std::size_t i = 2; i < _params.size(); ++i)
        if (const SubStrate* slot = SubStrateGroupData::Find(IntParam(i)); slot && IsFree(*slot)) return slot;
    return nullptr;
}

// ---- A skill

void DragCard::DoGuide() {
    tutorial().DisableAction();
    GuideAction::DoGuide();
    CoroutineHelper::StartCoroutineBehaviour(CheckGuide(Self<DragCard>()));
}

void DragCard::StopGuide() {
    // The coroutine returns on a stop without clearing up, so the finger has to be removed here.
    engine::Node::Destroy(_fingerPanel);
    GuideAction::StopGuide();
}

engine::Routine DragCard::CheckGuide(std::shared_ptr<DragCard> step) {
    for (bool needFind = true; !step->_skillReleased;) {
        // Once the finger is up, card stays null and the loop only waits for the release.
        if (const engine::Ref<engine::Node> card = needFind ? FindInHud(step->Param(0)) : nullptr) {
            needFind = false;
            step->_fingerPanel = UIManager::OpenUI(Str(Constant::UI_GUIDE_PATH, "FingerSkill"), false);
            co_await engine::Seconds{0.5f};  // the card rises into its place
            // Both are tested again, as a stop may have destroyed the finger, and the HUD its
            // card, during the half second.
            if (step->_fingerPanel && card) step->_fingerPanel->position(card->position());
        }
        co_await engine::Seconds{pollInterval};
        if (step->_stoped) co_return;
    }
    engine::Node::Destroy(step->_fingerPanel);
    // Lifts the lock that DoGuide set, before Finish can lead to a step that sets its own.
    tutorial().EnablAction();
    step->Finish();
}

}  // namespace ZQ::GuideSteps
