/*
 * Gives the battle tutorial, the menu guide, the unlocks and the academy bodies under which play
 * goes on as if no guide were running. Questions get fixed answers, such as true for whether a
 * button may be clicked and false for whether a guide is active. What state there is lies in the
 * shared instances, which Create or Get makes and which the Clear of the two guide managers drops.
 */
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/guide_ui_controller.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/academy/war_academy_game_mgr.h"

namespace ZQ {

// Replaces whatever instance there was, so a reference kept from an earlier call may no longer be
// valid.
BattleGuideMgr& BattleGuideMgr::Create() { return *(instance = std::make_shared<BattleGuideMgr>()); }
BattleGuideMgr::~BattleGuideMgr() = default;
void BattleGuideMgr::LoadAllBattleGuide(const std::vector<std::string>&) {}
void BattleGuideMgr::CheckGuideIsFinish() {}
// This may destroy the object whose member is running, so nothing that touches a member may follow
// the assignment. Tests of instance, as in ScriptedGameMgr::Started, then take their branch
// without a tutorial.
void BattleGuideMgr::Clear() { instance = nullptr; }
bool BattleGuideMgr::CheckBtnCanClick(const std::string&) const { return true; }
bool BattleGuideMgr::CheckAllowDragCamera() const { return true; }
bool BattleGuideMgr::isInGuide() const { return false; }
bool BattleGuideMgr::isGuiding() const { return false; }
void BattleGuideMgr::OnBtnClick(const std::string&) {}
void BattleGuideMgr::OnSubStrateSelected(int) {}
void BattleGuideMgr::OnHomebaseClicked(const SubStrateHomeBase*) {}
void BattleGuideMgr::OnReleaseSkill() {}
void BattleGuideMgr::SetDisableBtn(std::vector<std::string>, std::vector<std::string>) {}

// Made at first use, and Clear leaves it in place, so the steps can call Get without a null test.
GuideUIController& GuideUIController::Get() {
    if (!instance) instance = std::make_shared<GuideUIController>();
    return *instance;
}
bool GuideUIController::isUIActive() const { return false; }
void GuideUIController::HideUI() {}
void GuideUIController::Clear() {}

UIGuideMgr& UIGuideMgr::Create() { return *(instance = std::make_shared<UIGuideMgr>()); }
bool UIGuideMgr::Allows(const std::string&) { return true; }
void UIGuideMgr::Advance(const std::string&) {}
void UIGuideMgr::FinishIfAt(GuideName) {}
// As this is not firstbattle, ScriptedGameMgr::LoadLesson leaves LoadUIClosed alone.
GuideName UIGuideMgr::CurrentStep() { return GuideName::Default; }
void UIGuideMgr::DoGuide(const std::string&) {}
bool UIGuideMgr::CheckBtnCanClick(const std::string&) const { return true; }
void UIGuideMgr::OnGuideBtnClick() {}
void UIGuideMgr::FinishGuide(std::function<void()>) {}
void UIGuideMgr::Clear() { instance = nullptr; }

GuideUnlockMgr::GuideUnlockMgr() = default;
bool GuideUnlockMgr::Refuses(const std::string&) { return false; }
void GuideUnlockMgr::AddHelper(GuideUnlockHelper*, const std::string&) {}
Colour GuideUnlockMgr::GetLockBtnColor() { return {}; }
int GuideUnlockMgr::GetBtnUnlockLevel(const std::string&) const { return -1; }
bool GuideUnlockMgr::CheckIsLocked(const std::string&, bool) const { return false; }
void GuideUnlockMgr::CheckLevel() {}
void GuideUnlockMgr::UnlockNewLevelBtn(int) {}
void GuideUnlockMgr::Clear(bool) {}

WarStageState WarAcademyModel::CheckWarStageState(int, int) const { return WarStageState::Locked; }
bool WarAcademyModel::CheckIfFinishStage(int, int) const { return false; }
int WarAcademyModel::CheckIfUnlockNewChapter() { return -1; }

void WarAcademyController::RequestFirstData() {}
void WarAcademyController::Clear(bool) {}
void WarAcademyController::AttempOpenWarAcademyUI(UIBaseWindow*) {}

// The cast gives null both when no battle is running and when the running one is of another kind,
// so callers have to test the result.
WarAcademyGameMgr* WarAcademyGameMgr::Current() { return dynamic_cast<WarAcademyGameMgr*>(GameMgr::Instance); }
void WarAcademyGameMgr::SetWarStageData(int, int) {}
void WarAcademyGameMgr::OnOnceAgainBtnClick() {}

}  // namespace ZQ
