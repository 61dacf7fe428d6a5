/*
 * Shows the first award of the current gift large, its further awards as a list, and the whole
 * series with the state of each gift, all read from the controller's model. Init must store the
 * controller before RefreshUI runs. Both buttons lead to OnBtnClick, which asks the guide first; a
 * claim goes out through the controller, and the window hides once it is answered.
 */
#include "game/rewards/gifts/nested_box_ui.h"

#include <algorithm>

#include "base/format.h"
#include "engine/lists.h"
#include "game/account/main_ui.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/rewards/awards/award_info.h"
#include "game/rewards/awards/dan_cell.h"
#include "game/rewards/gifts/nested_box_controller.h"
#include "net/messages/activity.h"

namespace ZQ {

void NestedBoxUI::Created() {
    // The labels start out with patterns. They are saved here because ShowNestedBoxInfo overwrites
    // the labels, and each day has to be filled into the untouched pattern.
    _rareNameStr = rareInfoName->text();
    _rareDesStr = rareInfoDes->text();
    getBtn->clicked.Add(this, &NestedBoxUI::OnBtnClick);
    close->clicked.Add(this, &NestedBoxUI::OnBtnClick);
    for (const auto& day : boxList)
        SetHoldHandler(day->node(), [this](BattlePressedBtns* btn, bool held) { ShowNestedBoxInfo(btn, held); });
}

void NestedBoxUI::Init(NestedBoxController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
}

void NestedBoxUI::RefreshUI() {
    RefreshCurrentBox();
    RefreshProgressState();
}

void NestedBoxUI::RefreshCurrentBox() {
    const NestedBoxModel& model = _controller->nestedModel();
    // Without a current gift this is an empty one. Its day 0 matches no i + 1, so every large
    // picture is hidden and the list below gets no cells.
    const Nestedbox box = model.currentBox() ? *model.currentBox() : Nestedbox{};
    for (int i = 0; i < std::ssize(cardInfoList); ++i) {
        const bool isToday = box.boxId == i + 1;
        cardInfoList[i]->node()->active(isToday);
        if (isToday && !box.awardList.empty()) cardInfoList[i]->InitAward(box.awardList.front());
    }
    // The first award is in the large picture already, so cell i takes award i + 1: four awards
    // give three cells, with awards 1 to 3 counted from 0.
    const auto fill = [&](DanCell& cell, int i) { cell.InitProtocolAward(box.awardList[i + 1]); };
    FillAwardList(*awardList, box.awardList.empty() ? 0 : box.awardList.size() - 1, fill, TellIn(awardInfo));
    if (auto* grid = awardList->node()->Get<engine::Grid>()) grid->Reposition();
    getBtn->node()->Get<engine::Sprite>()->colour(model.CurrentBoxCanGet() ? Colour{} : Colour{0, 0, 0, 1});
}

void NestedBoxUI::RefreshProgressState() {
    const auto& series = _controller->nestedModel().nestedBoxList();
    for (std::size_t i = 0; i < boxList.size(); ++i) {
        // Cells beyond the series are hidden and then skipped, which keeps series[i] in range.
        boxList[i]->node()->active(i < series.size());
        if (i >= series.size()) continue;
        const NestedBoxState state = series[i]->boxState;
        const bool claimed = state == NestedBoxState::ALREADY_RECEIVE, waits = state == NestedBoxState::CAN_RECEIVE;
        // There may be fewer progress marks than gifts.
        if (i < progressList.size()) progressList[i]->active(claimed || waits);
        boxList[i]->SetEffectActive(waits);
        boxList[i]->SetBoxState(claimed);
        boxList[i]->SetMissed(state == NestedBoxState::EXPIRED);
        boxList[i]->SetBoxId(series[i]->boxId);
    }
}

void NestedBoxUI::ShowNestedBoxInfo(BattlePressedBtns* btn, bool isVisible) {
    const auto* day = btn->node()->Get<NestedBoxCardCell>();
    // The wrapping's sprite name picks the panel, not the day. Only the panel for "gift_1" has
    // texts that take the day's number.
    if (day->wrapping() == "gift_1") {
        rareInfoName->text(Format(_rareNameStr, day->boxId()));
        rareInfoDes->text(Format(_rareDesStr, day->boxId()));
        thirdDayInfo->active(isVisible);
    } else if (day->wrapping() == "gift_2") {
        secondDayInfo->active(isVisible);
    } else if (day->wrapping() == "gift_3") {
        SeventhDayInfo->active(isVisible);
    }
}

void NestedBoxUI::OnBtnClick() {
    const engine::Button* button = engine::Button::current();
    // A click the guide refuses does nothing at all, not even close the window.
    if (!UIGuideMgr::Allows(button->node()->name())) return;
    if (button == getBtn)
        OnGetAwardClick();
    else
        OnClose();
    // Reached after either button, so closing the window ends this step of the guide as well as
    // claiming does.
    UIGuideMgr::FinishIfAt(GuideName::getnestedbox);
}

void NestedBoxUI::OnGetAwardClick() {
    // The button only turns black when there is nothing to claim and can still be clicked, so the
    // state is tested again.
    if (!_controller->nestedModel().CurrentBoxCanGet()) return;
    // The answer may come after the window is destroyed. The reference is null then, where a
    // captured this would dangle.
    _controller->SendGetNestedBoxAward([window = engine::Ref<NestedBoxUI>(this)] {
        if (window) window->HideUIDirctly();
    });
}

void NestedBoxUI::OnClose() {
    CloseUI();
    if (MainUI::instance) UIManager::SetCurrentUI(MainUI::instance->node());
}

}  // namespace ZQ
