/*
 * Steps through a battle's tutorial as its frames pass. After Create, LoadAllBattleGuide sorts the
 * rows into steps that run at once, steps that wait for a frame and one for the end. DoGuide hears
 * of each finished frame and starts the current step when its frame comes; the step's Finish
 * returns through CheckGuideIsFinish, which starts the next step or lets the clock go on.
 * Meanwhile the steps set the gates that the queries read, and leave callbacks that the player's
 * actions trigger.
 */
#include "game/guide/battle_guide_mgr.h"

#include <algorithm>
#include <utility>

#include "base/convert_helper.h"
#include "base/log.h"
#include "base/zq_logger.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/time_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/team.h"
#include "data/tables/guide.h"
#include "game/account/accout.h"
#include "game/core/ui/note_controller.h"
#include "game/guide/battle_pause.h"
#include "game/guide/guide_ui_controller.h"
#include "game/guide/steps/make_step.h"
#include "game/guide/steps/pointing_steps.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/match/sub_strate_home_base.h"

namespace ZQ {

BattleGuideMgr& BattleGuideMgr::Create() {
    // The old tutorial goes first, because its Clear also empties the menu guide and the overlay
    // that are set up next.
    if (instance) instance->Clear();
    if (!Accout::isGuideStepFinish()) UIGuideMgr::Create();
    GuideUIController::Get();
    instance = std::make_shared<BattleGuideMgr>();
    // The handler holds only a weak pointer, so a frame that ends after the tutorial is gone does
    // nothing.
    LockStepEngine::instance->OnFrameUpdateFinish.Add(instance.get(), [weak = instance->weak_from_this()](int frame) {
        if (const auto tutorial = weak.lock()) tutorial->DoGuide(frame);
    });
    return *instance;
}

void BattleGuideMgr::Clear() {
    // Keeps this object alive when the next lines drop instance, which may be its last owner.
    const auto self = shared_from_this();
    StopGuide();
    if (instance == self) instance = nullptr;
    if (const auto menuGuide = UIGuideMgr::instance) menuGuide->Clear();
    if (const auto overlay = GuideUIController::instance) overlay->Clear();
    _hideBtns.clear();
    _battleGuideActions.clear();
}

// ---- The steps

void BattleGuideMgr::LoadAllBattleGuide(const std::vector<std::string>& battleGuideIDList) {
    for (const std::string& id : battleGuideIDList) LoadGuide(id);
    if (_battleGuideActions.empty()) return ZQLogger::LogError(LogModule::Debug, "_actionCnt is 0 ");
    _curAction = _battleGuideActions.front();
}

void BattleGuideMgr::LoadGuide(const std::string& id) {
    const SDBattleGuide* row = SDBattleGuide::GetElement(id);
    if (!row) return EngineLog("Can not Find Guide Action ", id);
    const std::optional<GuideType> type = EnumFromName<GuideType>(row->Type);
    const std::shared_ptr<GuideAction> action = type ? GuideSteps::MakeStep(*type) : nullptr;
    if (!action) return EngineLog("The tutorial's step ", id, " is of no known kind: ", row->Type);
    action->Init(row->Frame, *type, row->Params);

    // A set-up step runs right here and never becomes current. The others keep the order of the
    // ids, and DoGuide waits for an exact frame, so the ids must come in rising order of frame;
    // equal frames are fine. If there are several end steps, the last one loaded counts.
    if (row->Frame == GuideAction::setUpFrame)
        action->DoGuide();
    else if (row->Frame != GuideAction::endFrame)
        _battleGuideActions.push_back(action);
    else if (type == GuideType::ShowDialogue || type == GuideType::ShowAutoDialogue)
        _battleEndAction = action;
    else
        EngineLog("The tutorial's end step ", id, " is no dialogue");
}

void BattleGuideMgr::DoGuide(int frame) {
    // A copy, since the step may finish inside its own DoGuide and _curAction then moves on.
    const auto action = _curAction;
    if (!action || frame != action->frame()) return;
    // A lock set by DisableAction lasts until the next step begins.
    if (_disableAllAction) EnablAction();
    // The pause and the click handler come before the step starts. A step that finishes at once
    // resumes the clock inside DoGuide, and a pause set after that would leave the battle
    // standing.
    TimeMgr::instance->BeginPause();
    CheckGuideIsClickBtn();
    action->DoGuide();
}

void BattleGuideMgr::CheckGuideIsClickBtn() {
    // Drops the handler of the step before, so that clicks reach a step only if it waits for a
    // button.
    _onActionBtnClick = nullptr;
    if (auto click = std::dynamic_pointer_cast<GuideSteps::ClickBtnGuide>(_curAction))
        _onActionBtnClick = [click](const std::string& name) { click->OnBtnClick(name); };
}

void BattleGuideMgr::CheckGuideIsFinish() {
    if (!_curAction || !_curAction->CheckGuideIsFinish()) return;
    const int frame = _curAction->frame();
    _curAction = GetNextGuideAction();
    // With steps at frames 100, 100 and 160, the first one's finish starts the second inside this
    // call, with the clock still stopped. The second one's finish lets the clock run, and the
    // third waits for frame 160.
    if (_curAction && _curAction->frame() == frame)
        DoGuide(frame);
    else
        ContinueFrame();
}

std::shared_ptr<GuideAction> BattleGuideMgr::GetNextGuideAction() {
    // Counts up first, because LoadAllBattleGuide already took step 0.
    return ++_nextIndex < _battleGuideActions.size() ? _battleGuideActions[_nextIndex] : nullptr;
}

void BattleGuideMgr::ContinueFrame() {
    ZQLogger::Log(LogModule::Debug, "continue frame");
    BattlePause::ResumeIfFree();
}

void BattleGuideMgr::StopGuide() {
    // _curAction is emptied before the step hears of it, so no gate sees a running step any more.
    // The end step is kept apart and stays usable.
    if (const auto action = std::exchange(_curAction, nullptr)) action->StopGuide();
    if (GuideUIController::instance) GuideUIController::instance->HideUI();
}

void BattleGuideMgr::DoEndAction(std::function<void()> finishCallback) {
    if (!_battleEndAction) return finishCallback();
    _battleEndAction->SetFinishCallback(std::move(finishCallback));  // first: one without words ends at once
    _battleEndAction->DoGuide();
}

// ---- The gates

bool BattleGuideMgr::CheckBtnCanClick(const std::string& name) const {
    const auto disabled = std::ranges::find(_disableBtns, name);
    // The disabled list is asked first. A button outside it may be clicked if no name is set or if
    // it is the one named.
    if (disabled == _disableBtns.end()) return _allowBtnName.empty() || name == _allowBtnName;
    const std::string& note = _disableBtnsDesc[disabled - _disableBtns.begin()];
    if (!note.empty()) NoteController::ShowBattleNote(note);
    return false;
}

bool BattleGuideMgr::CheckAllowDragCamera() const {
    // While a step runs, the camera is free only if moving it is the task; _disableMoveCamera can
    // still forbid it.
    if (isInGuide() && _curAction->guideType() != GuideType::MoveCameraGuide) return false;
    return !_disableMoveCamera;
}

bool BattleGuideMgr::isInGuide() const { return _curAction && _curAction->guideState() == GuideState::Executing; }

bool BattleGuideMgr::isGuiding() const { return _curAction && _curAction->frame() == LockStepHelper::curFrame(); }

void BattleGuideMgr::SetAllowBtnName(const std::string& name) {
    if (const auto disabled = std::ranges::find(_disableBtns, name); disabled != _disableBtns.end()) {
        // Names and notes share their positions, so both lose the same entry. The note goes first,
        // as erasing the name makes the iterator invalid.
        _disableBtnsDesc.erase(_disableBtnsDesc.begin() + (disabled - _disableBtns.begin()));
        _disableBtns.erase(disabled);
    }
    if (BattleUIMgr::instance) BattleUIMgr::instance->EnableGuideBtn(name);
    _allowBtnName = name;
}

void BattleGuideMgr::SetDisableBtn(std::vector<std::string> disableBtns, std::vector<std::string> desc) {
    _disableBtns = std::move(disableBtns);
    _disableBtnsDesc = std::move(desc);
    // Pads absent notes with empty ones, so CheckBtnCanClick can use a name's position in either
    // list.
    _disableBtnsDesc.resize(_disableBtns.size());
    if (BattleUIMgr::instance) BattleUIMgr::instance->DisableGuideBtns(_disableBtns);
}

void BattleGuideMgr::SetLastSelectSubstrate(int lastID) {
    ZQLogger::Log(LogModule::Debug, "last select substrate id is ", lastID);
    _lastSubstrateID = lastID;
}

void BattleGuideMgr::SetAllowSubstrateID(int subStrateID, std::function<void()> callback) {
    _allowSubstrateID = subStrateID;
    _onAllowedSubstrateClick = std::move(callback);
}

void BattleGuideMgr::DisableAction() {
    DisableAllbtn();
    SetFreezeSelectSubstrate();
    _disableMoveCamera = _disableAllAction = true;
}

void BattleGuideMgr::EnablAction() {
    EnableAllbtn();
    SetUnfreezeSelectSubstrate();
    _disableMoveCamera = _disableAllAction = false;
}

// ---- What the player did

void BattleGuideMgr::OnBtnClick(const std::string& name) {
    if (_onActionBtnClick) _onActionBtnClick(name);
}

void BattleGuideMgr::OnSubStrateSelected(int subStrateID) {
    // Slots other than the allowed one are ignored here, and the callback stays set for a later
    // click.
    if (!_onAllowedSubstrateClick || subStrateID != _allowSubstrateID) return;
    _onAllowedSubstrateClick();
    _allowSubstrateID = 0;
}

void BattleGuideMgr::OnHomebaseClicked(const SubStrateHomeBase* homebase) {
    // Only a base of the player's own team counts.
    if (_onHomebaseSelected && homebase && homebase->teamNum() == PlayerMgr::instance->ownTeam()->teamNum())
        _onHomebaseSelected();
}

void BattleGuideMgr::OnReleaseSkill() {
    // The cast gives null when there is no current step or it is of another kind, so a release
    // outside a DragCard step is ignored.
    if (auto* drag = dynamic_cast<GuideSteps::DragCard*>(_curAction.get())) drag->OnSkillRelease();
}

}  // namespace ZQ
