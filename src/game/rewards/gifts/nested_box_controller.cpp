/*
 * Fetches the series of gifts, claims the current one, and keeps the window and the main window's
 * button in step with the model. A reply changes the model first; ShowSeries then passes the
 * change on. AttempOpenNestedBoxUI opens the window when a series is already held, and otherwise
 * just asks for one, without opening the window on the reply.
 */
#include "game/rewards/gifts/nested_box_controller.h"
#include "game/core/on_reply.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/gifts/nested_box_ui.h"
#include "net/messages/activity.h"

namespace ZQ {

bool NestedBoxController::panelIsOpen() const { return _nestedBoxUI && _nestedBoxUI->node()->active(); }

void NestedBoxController::AttempOpenNestedBoxUI() {
    if (_nestedModel.DontHaveNestedbox()) return SendGetNestedBoxList();
    OpenNestedBoxUI();
}

void NestedBoxController::OpenNestedBoxUI() {
    const std::string path = Str(Constant::UI_NESTEDBOX_UI_PATH, NestedBoxUI::NESTEDBOX_PANEL_NAME);
    if (!UIManager::OpenOrShow(_nestedBoxUI, path)) return;
    // Init comes first because RefreshUI reads the model through the controller stored there.
    _nestedBoxUI->Init(this);
    _nestedBoxUI->RefreshUI();
}

void NestedBoxController::SendGetNestedBoxList() {
    PomeloMsgSender::SendGetNestedBoxList(OnReply(this, &NestedBoxController::OnList, _inited));
}

void NestedBoxController::OnList(const NestedBoxModel::Reply& reply) {
    _nestedModel.SetList(reply);
    ShowSeries();
}

void NestedBoxController::SendGetNestedBoxAward(std::function<void()> answered) {
    // The callback is given twice, inside the handler and on its own, so that it runs whatever the
    // answer is. In the handler it runs before the award is shown and the model moves on.
    PomeloMsgSender::SendGetNestedBoxAward(OnReply(
        this,
        [this, answered](const auto& reply) {
            answered();
            OnAward(reply);
        },
        answered));
}

void NestedBoxController::OnAward(const Protocol::AwardReply& reply) {
    // Without an award list nothing is marked as claimed, and the gift stays current.
    if (!reply.awardList.present()) return;
    CommondAwardHelper::HandleCommondAward(reply.awardList, MainUI::instance);
    RefreshNextBox();
}

void NestedBoxController::RefreshNextBox() {
    // Moves on in the local model; the list is not asked for again.
    _nestedModel.ClaimCurrentBox();
    ShowSeries();
}

void NestedBoxController::ShowSeries() {
    // An emptied series closes an open window. In the other cases an existing window is told of
    // the change, even while it is hidden.
    if (panelIsOpen() && _nestedModel.DontHaveNestedbox())
        _nestedBoxUI->CloseUI();
    else if (_nestedBoxUI)
        _nestedBoxUI->DataChanged();
    if (_nestedModel.DontHaveNestedbox()) UIGuideMgr::FinishIfAt(GuideName::getnestedbox);  // its button goes
    if (!MainUI::instance) return;
    MainUI::instance->CheckShowNestedBoxBtn();
    MainUI::instance->RefreshNestedboxRedDot();
}

void NestedBoxController::Clear(bool clearInstance) {
    if (_nestedBoxUI) _nestedBoxUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
