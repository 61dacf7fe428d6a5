/*
 * Ties the academy's model, windows and server requests together. A progress reply goes into the
 * model first, and then the open windows are told to redraw from it. If the player asks for the
 * academy before the first reply, the wish is kept in _opening and the window opens from the
 * reply. Starting a stage may first end a step of the menu guide, and then changes the game state.
 */
#include "game/modes/academy/war_academy_controller.h"
#include "game/core/on_reply.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "data/tables/modes.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/modes/academy/war_academy_star_award_ui.h"
#include "game/modes/academy/war_academy_ui.h"
#include "game/modes/academy/war_check_info_ui.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "net/messages/training.h"

namespace ZQ {
namespace {

// The steps of the menu guide that end when a stage is started.
struct GuidedStage {
    GuideName step;
    int chapter, stage;
    bool operator==(const GuidedStage&) const = default;
};
// A stage counts just for its own step: stage 5 of chapter 0 matches both fifthbattle and
// finalbattle, while stage 4 during fifthbattle matches nothing.
constexpr GuidedStage guidedStages[] = {{GuideName::secondbattle, 0, 2}, {GuideName::thirdbattle, 0, 3},
                                        {GuideName::forthbattle, 0, 4},  {GuideName::fifthbattle, 0, 5},
                                        {GuideName::finalbattle, 0, 5},  {GuideName::unlockrushhold, 2, 1},
                                        {GuideName::mercenary, 3, 1}};

std::string AcademyWindow(std::string_view name) { return Str(Constant::UI_TRAINING_PATH, name); }

// Holds its own copy of the reference, because _unlockEffect may point to a newer effect by the
// time the 4 seconds are over.
engine::Routine EndUnlockEffect(engine::Ref<engine::Node> effect) {
    co_await engine::Seconds{4};
    engine::Node::Destroy(effect);
}

}  // namespace

// ---- The server

void WarAcademyController::RequestFirstData() {
    PomeloMsgSender::GetUnlockedWarChapterDataList(
        OnReply(this, &WarAcademyController::OnProgress, _inited, [this] { _opening = {}; }));
}

void WarAcademyController::OnProgress(const WarAcademyModel::Progress& progress) {
    // Emptied while it is read, so that a later progress reply does not open the window again.
    const bool isAwaited = std::exchange(_opening, {}).IsDue();
    // Has to be read before SetProgress, which sets this flag.
    const bool isFirst = !_warAcademyModel.getWarAcademyDataSucess();
    _warAcademyModel.SetProgress(progress);
    if (_warAcademyUI) _warAcademyUI->DataChanged();
    if (_warAcademyStarAwardUI) _warAcademyStarAwardUI->DataChanged();
    if (isFirst) TellMainWindow();
    if (isAwaited) OpenWarAcademyUI();
}

// It opens without the progress when the server refuses that or takes long.
void WarAcademyController::TellMainWindow() {
    const auto hub = MainUIController::instance;
    // Without a main window the locks are not checked here either.
    if (!hub || !hub->mainUI()) return;
    if (const auto locks = GuideUnlockMgr::instance) locks->CheckLessons();
    hub->RefreshMainUI();
    hub->ShowGuide();
}

void WarAcademyController::SendGetStarAward(int chapter) {
    PomeloMsgSender::SendGetStarAward(chapter, OnReply(this, &WarAcademyController::OnStarAward));
}

void WarAcademyController::OnStarAward(const Protocol::AwardReply& reply, int chapter) {
    // The chapter is marked as taken before the list is looked at, so a reply without awards still
    // books the claim and just skips the presentation and the closing of the award window.
    _warAcademyModel.SendGetStarAwardCallback(chapter);
    if (_warAcademyUI) _warAcademyUI->RefreshUI();
    if (!reply.awardList.present()) return;
    CommondAwardHelper::HandleCommondAward(reply.awardList, _warAcademyUI);
    if (_warAcademyStarAwardUI) _warAcademyStarAwardUI->HideUI();
}

// ---- The windows

void WarAcademyController::AttempOpenWarAcademyUI(UIBaseWindow* lastWindow) {
    // Kept in a member because the window may open much later, from OnProgress.
    _lastWindow = lastWindow;
    if (_warAcademyModel.getWarAcademyDataSucess()) return OpenWarAcademyUI();
    _opening = AwaitedOpening::Here();
    RequestFirstData();
}

void WarAcademyController::OpenWarAcademyUI() {
    if (!UIManager::OpenOrShow(_warAcademyUI, AcademyWindow(WarAcademyUI::AWRACADEMY_PREFAB_NAME))) return;
    // Runs at each opening, so the window starts at the chapter that the model picks and not at
    // the one last looked at.
    _warAcademyUI->Init(this);
    _warAcademyUI->SetBackWindow(_lastWindow, nullptr);
}

void WarAcademyController::OpenWarCheckInfoUI(const WarStageData& stage) {
    if (!UIManager::OpenOrShow(_warCheckInfoUI, AcademyWindow(WarCheckInfoUI::WARCHECKINFO_PREFAB_NAME))) return;
    _warCheckInfoUI->Refresh(stage);
    // A copy, since SetProgress rebuilds the model's chapters and a pointer to the stage would not
    // outlive that. If the window does not open, the former choice stays.
    _warAcademyData = stage;
}

void WarAcademyController::OpenWarAcademyStarAwardUI(int chapter) {
    const std::string path = AcademyWindow(WarAcademyStarAwardUI::WARACADEMYSTARAWARD_PREFAB_NAME);
    if (UIManager::OpenOrShow(_warAcademyStarAwardUI, path)) _warAcademyStarAwardUI->Refresh(chapter);
}

// Not as the current window: the menu guide looks for a stage of the new chapter in just that moment.
void WarAcademyController::OpenBreakThroughUI() {
    // An effect that is still playing goes first, so that two do not overlap.
    engine::Node::Destroy(_unlockEffect);
    _unlockEffect = UIManager::OpenUI(AcademyWindow("UnlockChapter"), false);
    if (_unlockEffect && _warAcademyUI) _unlockEffect->parent(_warAcademyUI->node());
    CoroutineHelper::StartCoroutineBehaviour(EndUnlockEffect(_unlockEffect));
}

// With clearInstance false the progress and the chosen stage survive; the windows and the effect
// go in both cases. Dropping the shared instance comes last, as it may end this object.
void WarAcademyController::Clear(bool clearInstance) {
    if (_warAcademyUI) _warAcademyUI->DestroyUI();
    if (_warCheckInfoUI) _warCheckInfoUI->DestroyUI();
    if (_warAcademyStarAwardUI) _warAcademyStarAwardUI->DestroyUI();
    engine::Node::Destroy(_unlockEffect);
    if (clearInstance) ClearInstance(instance);
}

// ---- Into a stage

void WarAcademyController::OnTrainBtnClick(const WarStageData& stage) {
    // For a guided stage the change of state is handed to FinishGuide as its follow-up; otherwise
    // it happens at once.
    if (UIGuideMgr::instance && CheckGuideMatchTraining(stage))
        UIGuideMgr::instance->FinishGuide(EnterGuideBattle);
    else
        EnterGuideBattle();
}

bool WarAcademyController::CheckGuideMatchTraining(const WarStageData& stage) {
    // Chapter and stage are read from the table row, so a stage without a row cannot belong to a
    // guide step.
    if (!stage.traning) return false;
    const GuidedStage started{UIGuideMgr::CurrentStep(), stage.traning->Chapter, stage.traning->Stage};
    return std::ranges::count(guidedStages, started) > 0;
}

void WarAcademyController::EnterGuideBattle() {
    GameStateController::instance->SetNextState(GameStateType::WarAcademy);
}

}  // namespace ZQ
