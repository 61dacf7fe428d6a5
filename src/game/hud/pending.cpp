// Bodies that are not written yet.
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/camera_mgr.h"
#include "game/hud/input_mgr.h"

namespace ZQ {

// The shared instance is how InputMgr and the skill icons reach the HUD. They test it for null, so
// it is set on creation and cleared again in Destroyed.
void BattleUIMgr::Created() { instance = this; }
void BattleUIMgr::Started() {}
void BattleUIMgr::Frame() {}
void BattleUIMgr::Destroyed() { instance = nullptr; }
void BattleUIMgr::OnReturnBtnClick() {}
void BattleUIMgr::ShowCurrentBottomWindow() {}
void BattleUIMgr::HideCurrentBottomWindow() {}
void BattleUIMgr::HideAll() {}
// Gives null for every name, so a caller has to test the result.
engine::Node* BattleUIMgr::GetCardGo(const std::string&) const { return nullptr; }
void BattleUIMgr::ShowPopulationNotEnoughAnim() {}
void BattleUIMgr::ShowGuideBtns(const std::string&, const std::string&, const std::string&) {}
void BattleUIMgr::DisableGuideBtns(const std::vector<std::string>&) {}
void BattleUIMgr::EnableGuideBtn(const std::string&) {}
void BattleUIMgr::ShowCharacterHelpTips(const std::string&, const std::string&, float) {}

void CameraMgr::InitCameraPos() {}
// After this, those who test the instance go on without a camera manager: a tap no longer asks
// about a dragged skill, and the shadow camera gets no main view to aim by.
void CameraMgr::Clear() { instance = nullptr; }
void CameraMgr::BackFront(bool) {}
void CameraMgr::MoveCameraToTarget(engine::Vec3) {}
void CameraMgr::PlayAnimation(const std::string&) {}
void CameraMgr::Frame() {}

void InputMgr::Frame() {}

}  // namespace ZQ
