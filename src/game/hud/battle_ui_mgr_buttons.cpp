// The buttons at the sides of the battle screen.
#include "battle/frame/battle_msg_creator.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/match/player.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/modes.h"
#include "engine/widget.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/guide_end_ui.h"
#include "game/guide/skip_tutotrial_window_ui.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/camera_mgr.h"
#include "game/hud/hud_helper.h"
#include "game/hud/info/battle_help_ui.h"

namespace ZQ {

void BattleUIMgr::BindButtons() {
    // Rush, wait and mercenary are bound as orders because they can be refused and say so; the
    // other buttons are plain actions.
    BindOrder(rushBtn, [this] { return OnRushClick(); });
    BindOrder(waitBtn, [this] { return OnWaitClick(); });
    BindButton(pause, [this] { OnPauseClick(); });
    BindButton(backFront, [this] { OnBackFront(); });
    BindOrder(mercenary, [this] { return OnMercnaryClick(); });
    BindButton(skipGuide, [this] { OnSkipClick(); });
    BindButton(battleHelpBtn, [this] { OnBattleHelpBtnClick(); });
    BindButton(returnBtn, [this] { OnReturnBtnClick(); });
    BindBtnTips(rushBtn->node()->Get<BattlePressedBtns>(), [] { return Constant::RUSH_TIPS; });
    BindBtnTips(waitBtn->node()->Get<BattlePressedBtns>(), [] { return Constant::WAIT_TIPS; });
}

// Wraps the action in an order that reports success, so the click still passes the gate and the
// guide still hears of it.
void BattleUIMgr::BindButton(engine::Button* button, std::function<void()> action) {
    BindOrder(button, [action = std::move(action)] {
        action();
        return true;
    });
}

void BattleUIMgr::BindOrder(engine::Button* button, std::function<bool()> order) {
    button->clicked.Add(this, [this, button, order = std::move(order)] {
        const std::string name = button->node()->name();
        // The gate, the order and the guide come in this order, and the first refusal ends it: a
        // rush still cooling down sends nothing and is not reported to the guide. The name is the
        // node's, so renaming a node changes how the gate and the guide treat the button.
        if (CheckBtnCanClick(name) && order()) OnBattleGuideMgrBtnClick(name);
    });
}

void BattleUIMgr::BindBtnTips(BattlePressedBtns* button, std::function<std::string()> textID) {
    // Both the ID and its text are looked up at each press, not at binding.
    button->OnBtnPress = [this, textID = std::move(textID)](const BattlePressedBtns* held, bool pressed) {
        pressed ? ShowBtnTips(IDSHelper::GetText(textID()), held->offset) : HideBtnTips();
    };
}

void BattleUIMgr::ShowReturnBtn(bool isShow) {
    returnBtn->node()->active(isShow);
    // The three order buttons give way to the return button. When it goes, a button comes back
    // only if its lock is off and the guide has not listed it in _hideGuideBtns; otherwise it is
    // left as it is.
    const auto showUnless = [&](engine::Button* button, bool locked) {
        engine::Node* control = button->node();
        if (isShow)
            control->active(false);
        else if (!locked && !IsHiddenByGuide(control->name()))
            control->active(true);
    };
    showUnless(rushBtn, _rushAndWaitLock);
    showUnless(waitBtn, _rushAndWaitLock);
    showUnless(mercenary, _mercenaryLock);
}

// ---- Rush and wait, which share a cool-down

bool BattleUIMgr::OnRushClick() {
    // The own player is not tested here, because CheckBtnCanbeClick has already refused the click
    // if there is none.
    const Player& own = *HudHelper::ownPlayer();
    if (!own.CheckRushCD()) return false;
    Order(rushBtn, BattleMsgCreator::GenerateRushCmd(own.numberID()), BattleProgressType::Rush);
    return true;
}

bool BattleUIMgr::OnWaitClick() {
    const Player& own = *HudHelper::ownPlayer();
    // The same check as for rush: while it fails, no command is sent and the guide is not told.
    if (!own.CheckRushCD()) return false;
    Order(waitBtn, BattleMsgCreator::GenerateWait(own.numberID()), BattleProgressType::Wait);
    return true;
}

void BattleUIMgr::Order(engine::Button* button, const std::shared_ptr<PlayerCommand>& command,
                        BattleProgressType type) {
    HudHelper::CloseBtnFor5Sec(button);
    BattleMsgMgr::SendCommandMsg(command);
    ShowBattleProgress(command->executedFrame, command->frameId, type);
}

void BattleUIMgr::UpdateRushCD() {
    // Expects an own player. Both fills get the same value, as one cool-down holds back both
    // orders.
    const Player& own = *HudHelper::ownPlayer();
    const float left = HudHelper::CoolDownLeft(own.lastRushFrame(), own.rushCD());
    rushCD->fill(left);
    waitCD->fill(left);
}

// ---- The camera

void BattleUIMgr::OnBackFront() {
    const bool lookRight = BattleGuideMgr::instance && BattleGuideMgr::instance->isLookRightGuide();
    if (CameraMgr::instance) CameraMgr::instance->BackFront(lookRight);
}

void BattleUIMgr::OnBackHome() {
    if (CameraMgr::instance) CameraMgr::instance->BackHome();
}

void BattleUIMgr::UpdateCameraBtn() {
    const CameraMgr* camera = CameraMgr::instance;
    // In a tower climb, or without a camera, both buttons stay as they are.
    if (_isTowerClimb || !camera) return;
    backHome->node()->active(!camera->CheckCanLookAtHome());
    backFront->node()->active(!camera->CheckCanLookAtFront());
}

// ---- In the academy

void BattleUIMgr::OnPauseClick() {
    UIManager::OpenOrShow(_guideEndUI, std::string(Constant::BATTLE_UI_PATH) + GuideEndUI::GUIDE_END_UI);
}

void BattleUIMgr::OnSkipClick() {
    UIManager::OpenOrShow(_skipTutorialWindowUI, std::string(Constant::BATTLE_UI_PATH) + "SkipTutorialWindow");
}

void BattleUIMgr::OnBattleHelpBtnClick() {
    const SDTraining* stage = training();
    // Outside a training there are no tips to show, so nothing opens.
    if (!stage) return;
    battleHelp->node()->active(true);
    battleHelp->SetBattleHelpInfo(stage->TrainingTips);
}

}  // namespace ZQ
