/*
 * Leads the player through a step as a sequence of clicks. DoGuide collects the clicks and starts
 * a coroutine, which watches the top window, looks for the click that belongs there and has the
 * overlay point at its button. Windows ask Allows before they act and call Advance afterwards,
 * which moves _guideIndex on. FinishGuide reports the step, and the reply stores the next one.
 * Starting a click sequence, finishing and clearing raise _run, which ends an older coroutine at
 * its next turn.
 */
#include "game/guide/ui_guide_mgr.h"

#include <algorithm>

#include "base/convert_helper.h"
#include "data/client_system_helper.h"
#include "data/constant.h"
#include "data/tables/guide.h"
#include "engine/collider.h"
#include "engine/lists.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/core/ui/waiting_panel.h"
#include "game/guide/guide_ui_controller.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/guide/overlay/guide_ui.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/profile/name/rename_ui.h"
#include "game/rewards/boxes/box_controller.h"
#include "game/rewards/gifts/nested_box_controller.h"
#include "net/messages/training.h"

namespace ZQ {
namespace {

using StepReply = Protocol::ServerResponseInterFace::SceneConnector::GuideHandler::FinishGuideStep;

// Without an academy controller the answer is false, so the lesson steps that depend on it are not
// shown.
bool IsNextPrologueStage(int stage) {
    const auto academy = WarAcademyController::instance;
    return academy && academy->warAcademyModel()->CheckWarStageState(0, stage) == WarStageState::NotClearance;
}

// A lesson's step ends when the lesson begins, and the next one waits for its victory. After a defeat, or a quit in its
// middle, the finger therefore goes the way of the step before once more.
const SDGuide* StepToShow(const std::string& guideID) {
    constexpr std::pair<GuideName, int> lessons[] = {{GuideName::secondbattle, 2},
                                                     {GuideName::thirdbattle, 3},
                                                     {GuideName::forthbattle, 4},
                                                     {GuideName::fifthbattle, 5}};
    // For id 7 this is row 6. If row 6 is thirdbattle and stage 3 is still not cleared, row 6 is
    // shown again; otherwise row 7 is.
    const SDGuide* before = SDGuide::GetElement(Str(ConvertHelper::ConvertToInt(guideID) - 1));
    for (const auto& [step, stage] : lessons)
        if (before && before->GuideName == EnumName(step) && IsNextPrologueStage(stage)) return before;
    return SDGuide::GetElement(guideID);
}

// A missing lock manager counts as open, but a missing MainUI as closed, since the button's name
// comes from it.
bool IsTowerOpen() {
    const auto locks = GuideUnlockMgr::instance;
    return MainUI::instance && !(locks && locks->CheckIsLocked(MainUI::instance->heroTest->node()->name(), false));
}

// Tavern and tower have their step only once the grade has opened their button.
bool WaitsForGrade(GuideName step) {
    if (step != GuideName::tavernnormal && step != GuideName::herotest) return false;
    // The button's name is needed to look up its level, so without MainUI the step has to wait.
    if (!MainUI::instance) return true;
    const engine::Button* button =
        step == GuideName::herotest ? MainUI::instance->heroTest : MainUI::instance->tavernBtn;
    const auto locks = GuideUnlockMgr::instance;
    // With an unlock level of 3, a grade of 2 waits and a grade of 3 does not. Without a lock
    // manager nothing waits.
    return locks && Accout::vipGrade() < locks->GetBtnUnlockLevel(button->node()->name());
}

// Scrolled out of its list, a forced button would leave nothing on the screen that reacts.
void KeepInView(const engine::Node& button) {
    auto* list = button.Above<engine::ScrollView>();
    if (!list || !list->panel()) return;
    constexpr float margin = 20;
    const Rect shown = list->panel()->shown();
    const engine::Vec2 corner(shown.x, shown.y), size(shown.width, shown.height);
    const engine::Vec2 place(list->node()->ToLocal(button.position()));
    // The button's place is clamped to the visible area less the margin, and the list moves by the
    // difference. If x is visible from 0 to 400, a button at 450 is clamped to 380 and the list
    // moves by -70; one at 200 gives 0 and stays.
    list->MoveBy(glm::clamp(place, corner + margin, corner + size - margin) - place);
}

// It needs no manager: a battle often begins while the reply is on its way.
void OnStepFinished(const StepReply& reply) {
    // A refused report leaves the account at its old step.
    if (NoteIfRefused(reply)) return;
    // Must come before CurrentStep() below, which reads the step from the account.
    Accout::SetGuideStep(Str(reply.nextStep));
    const auto hub = MainUIController::instance;
    if (hub && !WaitsForGrade(UIGuideMgr::CurrentStep())) hub->ShowGuide();
}

}  // namespace

UIGuideMgr& UIGuideMgr::Create() {
    GuideUIController::Get();
    // This lets go of the previous manager. Its coroutine holds only a weak pointer, so it does
    // not keep that manager alive.
    instance = std::make_shared<UIGuideMgr>();
    return *instance;
}

void UIGuideMgr::Clear() {
    // The static instance may be the last owner, so this copy keeps the object alive until the
    // method returns.
    const auto self = shared_from_this();
    ++_run;
    if (const auto overlay = GuideUIController::instance) overlay->Clear();
    // A newer manager that has already taken the place is left alone.
    if (instance == self) instance = nullptr;
}

// ---- For windows

// Banners take no touches, and what waits for the server leaves by itself.
engine::Node* UIGuideMgr::WindowOnTop() {
    // The band is compared first and the order only within the same band: band 2 with order 1 lies
    // above band 1 with order 50.
    const auto height = [](const engine::Panel* panel) { return std::pair(panel->band(), panel->order()); };
    const engine::Panel* top = nullptr;
    for (const UIRootManager* root : {UIRootManager::instance(), UIRootManager::kept()})
        for (const engine::Node* window : root->node()->children()) {
            const auto* panel = window->Get<engine::Panel>();
            // A window without a collider below it takes no touches and cannot be the one the
            // player is using.
            if (!panel || !window->active() || !window->Below<engine::BoxCollider>()) continue;
            if (window->Get<GuideUI>() || window->Get<WaitingPanel>()) continue;
            if (!top || height(panel) > height(top)) top = panel;
        }
    return top ? top->node() : nullptr;
}

// Without a manager every button is allowed.
bool UIGuideMgr::Allows(const std::string& btnName) { return !instance || instance->CheckBtnCanClick(btnName); }

void UIGuideMgr::Advance(const std::string& btnName) {
    if (instance && instance->CheckBtnCanClick(btnName)) instance->OnGuideBtnClick();
}

// Does nothing at another step, so a window may call it each time its goal is reached.
void UIGuideMgr::FinishIfAt(GuideName step) {
    if (instance && CurrentStep() == step) instance->FinishGuide();
}

bool UIGuideMgr::Insists() { return !Allows(""); }

GuideName UIGuideMgr::CurrentStep() { return ConvertHelper::ConvertToEnum<GuideName>(Accout::guideName()); }

bool UIGuideMgr::CheckBtnCanClick(const std::string& name) const {
    // A click is forced only while the row demands it, the account's step is unfinished and the
    // overlay is showing. If one of these fails, every name is allowed.
    const bool isForced = _isForceToClick && !Accout::isGuideStepFinish() && GuideUIController::Get().isUIActive();
    const auto* button = _pointedAt ? _pointedAt->Get<engine::Button>() : nullptr;
    const bool isShut = button && !button->enabled();  // to insist on it would shut the player in
    return !isForced || isShut || name == _guideBtn;
}

void UIGuideMgr::OnGuideBtnClick() {
    if (!GuideUIController::Get().isUIActive()) return;
    ++_guideIndex;
    // The next click may be in the same window. Without this the coroutine would see an unchanged
    // window name and pass over it.
    _forceRefresh = true;
    HideFinger();
}

// ---- A step

void UIGuideMgr::DoGuide(const std::string& guideID) {
    const SDGuide* guide = StepToShow(guideID);
    // CheckGuideCanDisplay may itself report the step as done, so it is more than a query. It also
    // runs before the comparison with the current step.
    if (!guide || !CheckGuideCanDisplay(*guide) || _curGuide == guide->Id) return;
    _curGuide = guide->Id;
    _isInGuide = true;
    if (ConvertHelper::ConvertToEnum<GuideName>(guide->GuideName) == GuideName::rename) {
        UIManager::OpenUI(Str(Constant::UI_GUIDE_PATH, RenameUI::RENAME_UI_NAME), true);
        return;
    }
    // Steps of another type are only noted as current; there is no button for them to point at.
    if (EnumFromName<GuideEnum>(guide->GuideType) != GuideEnum::ClickButton) return;

    _guideIndex = 0;
    _guideParams.clear();
    for (const std::string& id : guide->paramsList)
        if (const SDGuideClickBtn* click = SDGuideClickBtn::GetElement(id)) _guideParams.push_back(click);
    // Lets the search start at whichever click fits the open window, not just at the first.
    _isNewGuide = true;
    CoroutineHelper::StartCoroutineBehaviour(StartClickBtnGuide(weak_from_this(), ++_run));
}

bool UIGuideMgr::CheckGuideCanDisplay(const SDGuide& guide) {
    switch (ConvertHelper::ConvertToEnum<GuideName>(guide.GuideName)) {
        case GuideName::firstbattle:  // comes before the hub: here its report was refused
            if (const auto academy = WarAcademyController::instance;
                academy && academy->warAcademyModel()->CheckIfFinishStage(0, 1))
                FinishGuide();
            return true;
        case GuideName::secondbattle:
            return IsNextPrologueStage(2);
        case GuideName::thirdbattle:
            return IsNextPrologueStage(3);
        case GuideName::forthbattle:
            return IsNextPrologueStage(4);
        case GuideName::fifthbattle:
        // Both steps belong to stage 5 and are shown only until it is cleared.
        case GuideName::finalbattle:
            return IsNextPrologueStage(5);
        case GuideName::rename:
        case GuideName::upgradecard:
        case GuideName::rankmode:
            return Accout::iSNewComerGuideFinsih();
        case GuideName::openbox:
            return BoxController::instance && !BoxController::instance->boxList().empty();
        case GuideName::tavernnormal:
            return GuideUnlockMgr::instance && GuideUnlockMgr::instance->CheckNormalUnlock() && Accout::vipGrade() > 1;
        case GuideName::getnestedbox:
            if (!Accout::iSNewComerGuideFinsih()) return false;
            // If there is no box to lead to, the step is reported as finished. The order of the
            // tests matters: gifts must be known to exist before its model is read.
            if (const auto gifts = NestedBoxController::instance;
                !gifts || !gifts->nestedModel().currentBox() || gifts->nestedModel().DontHaveNestedbox())
                FinishGuide();
            return true;
        case GuideName::herotest:
            return IsTowerOpen() && Accout::vipGrade() > 2;
        case GuideName::gointobattle:
            return Accout::isForthBattleFinish();
        case GuideName::unlockrushhold:
            return Accout::grade() == 2;
        case GuideName::mercenary:
            return Accout::grade() == 3;
        default:
            return true;
    }
}

void UIGuideMgr::FinishGuide(std::function<void()> callback) {
    // Stops the pointing coroutine now rather than with the reply, so no finger comes back while
    // the report is on its way.
    ++_run;
    _isInGuide = false;
    HideFinger();
    PomeloMsgSender::SendFinishNormalGuide(ConvertHelper::ConvertToInt(Accout::guideStep()),
                                           [callback = std::move(callback)](const StepReply& reply) {
                                               // The callback runs before the new step is stored,
                                               // so it still finds the account at the old one. The
                                               // manager is not captured, as it may be gone by
                                               // then.
                                               if (callback) callback();
                                               OnStepFinished(reply);
                                           });
}

// ---- Its clicks

engine::Routine UIGuideMgr::StartClickBtnGuide(std::weak_ptr<UIGuideMgr> weak, int run) {
    std::string lastUI;
    bool isSearching = false;  // for the button, in the right window
    while (true) {
        // While the button is missing from the right window, the search repeats every 0.1 seconds
        // of real time; otherwise the window is checked every frame.
        if (isSearching)
            co_await engine::RealSeconds{0.1f};
        else
            co_await engine::NextFrame{};
        // The lock is taken anew on each turn and released before the next wait, so the coroutine
        // never keeps the manager alive while suspended.
        const auto guide = weak.lock();
        if (!guide || guide->_run != run || !guide->hasClicksLeft()) co_return;
        engine::Node* top = WindowOnTop();
        // Has to come before the tests below: it clears _isPointing, which guards the use of
        // _pointedAt, and sets _forceRefresh, which makes this turn search again.
        guide->DropLostFinger(top);
        if (guide->_isPointing && guide->_isForceToClick) KeepInView(*guide->_pointedAt);
        // An unchanged window needs no work unless a refresh was asked for or its button is still
        // being looked for.
        if (!top || (top->name() == lastUI && !guide->_forceRefresh && !isSearching)) continue;
        lastUI = top->name();
        guide->_forceRefresh = false;
        // Becomes true only if the window is right but the button was not found. In a wrong window
        // it is false, and the loop waits for another window to come up.
        isSearching = guide->FindClickIn(lastUI) && !guide->ShowBtnGuideFinger(top);
    }
}

// A sequence begins at the first of its clicks that is in the window which the player sees.
bool UIGuideMgr::FindClickIn(const std::string& windowName) {
    // The index is valid here because the coroutine has checked hasClicksLeft() in the same turn.
    if (_guideParams[_guideIndex]->PanelName == windowName) return true;
    // Once a finger has been shown, the sequence keeps its order and no longer jumps to fit the
    // window.
    if (!_isNewGuide) return false;
    const auto first = std::ranges::find(_guideParams, windowName, &SDGuideClickBtn::PanelName);
    if (first == _guideParams.end()) return false;
    // If the clicks lie in windows A, B and C and the player is already in B, the index becomes 1
    // and the click in A is skipped.
    _guideIndex = first - _guideParams.begin();
    return true;
}

bool UIGuideMgr::ShowBtnGuideFinger(engine::Node* window) {
    const SDGuideClickBtn& click = *_guideParams[_guideIndex];
    _guideBtn = click.BtnName;
    _pointedAt = ClientSystemHelper::FindTransform(_guideBtn, window);
    // Returning here leaves _isNewGuide set, so a sequence that has not begun can still start in
    // another window.
    if (!_pointedAt) return false;
    _isNewGuide = false;
    _isPointing = true;
    _isForceToClick = click.IsForece == 1;
    GuideUIController::Get().ShowClick(_pointedAt, click);
    return true;
}

// A window that opens by itself may hide the button, and a forced click on it would shut the player in.
void UIGuideMgr::DropLostFinger(const engine::Node* window) {
    const bool canBeSeen = _pointedAt && _pointedAt->activeInScene() && _pointedAt->IsBelow(window);
    // The button must exist, be active and lie below the top window. A finger that is not showing
    // cannot be lost, so nothing happens then.
    if (canBeSeen || !_isPointing) return;
    HideFinger();
    // The sequence may now resume at the first click that fits the top window, even one before the
    // lost click, and the refresh makes the search run though the window's name may be the same.
    _isNewGuide = _forceRefresh = true;
}

void UIGuideMgr::HideFinger() {
    // With this off, the coroutine neither scrolls to the old button nor treats it as lost.
    // _pointedAt and _guideBtn keep their values until the next button is looked up.
    _isPointing = false;
    GuideUIController::Get().HideUI();
}

}  // namespace ZQ
