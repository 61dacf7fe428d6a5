/*
 * Links award cells to an info box that is shown while a cell is held. TellIn makes a handler and
 * SetHoldHandler puts it on the cell's press detector; on a press the handler finds the cell's
 * look through AwardView and shows or hides the box. The FillAwardList overloads do this for a
 * whole row of cells: those that take a vector of awards pass a filling function on to the one
 * that counts and fills.
 */
#include "game/rewards/awards/award_info.h"

#include <algorithm>

#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/ui_list.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/on_press_helper.h"
#include "game/rewards/awards/dan_cell.h"

namespace ZQ {

void ShowAwardInfo(DetaiInfoUI* box, const engine::Node* cell, const std::optional<AwardLook>& look, bool isVisible) {
    if (!box) return;
    if (!isVisible || !look) return box->HideUIDirctly();
    box->node()->position(OnPressHelper::GetShowHelperInfoOffset(cell->position()));
    box->ShowDetailInfo(look->description, look->name, look->icon, look->frame);
}

void ShowAwardInfo(DetaiInfoUI* box, BattlePressedBtns* held, bool isVisible) {
    // A held node without an AwardView is passed over, and the box stays as it is.
    if (const auto* cell = held->node()->Get<AwardView>()) ShowAwardInfo(box, held->node(), cell->look(), isVisible);
}

HoldHandler TellIn(DetaiInfoUI* box) {
    return [box = engine::Ref<DetaiInfoUI>(box)](BattlePressedBtns* held, bool isVisible) {
        ShowAwardInfo(box, held, isVisible);
    };
}

void SetHoldHandler(engine::Node* cell, HoldHandler onHold) {
    if (auto* detector = cell->Get<BattlePressedBtns>()) detector->OnBtnPress = std::move(onHold);
}

void FillAwardList(UIList& list, std::size_t count, const std::function<void(DanCell&, int)>& fill,
                   const HoldHandler& onHold) {
    // No children are added: 5 awards in a list of 3 children show the first 3, and 2 awards show
    // 2 and hide the third child.
    const int shown = static_cast<int>(std::min(count, list.children.size()));
    list.ShowChildren(shown);
    for (int i = 0; i < shown; ++i) {
        engine::Node* child = list.children[i];
        if (auto* cell = child->Get<DanCell>()) fill(*cell, i);
        SetHoldHandler(child, onHold);
    }
}

void FillAwardList(UIList& list, const std::vector<Protocol::Award>& awards, const HoldHandler& onHold) {
    FillAwardList(list, std::vector<ProtocolAwardData>(awards.begin(), awards.end()), onHold);
}

void FillAwardList(UIList& list, const std::vector<ProtocolAwardData>& awards, const HoldHandler& onHold) {
    const auto fill = [&](DanCell& cell, int i) { cell.InitProtocolAward(awards[i]); };
    FillAwardList(list, awards.size(), fill, onHold);
}

void FillAwardList(UIList& list, const std::vector<const SDAward*>& awards, const HoldHandler& onHold) {
    // The pointers of the awards that are shown must not be null.
    const auto fill = [&](DanCell& cell, int i) { cell.InitSDAward(*awards[i]); };
    FillAwardList(list, awards.size(), fill, onHold);
}

}  // namespace ZQ
