/*
 * Lets the player pick a count between buttons and hands it to the stored action on confirming.
 * The add, sub and max buttons go through Choose, which keeps the count and its label in step.
 */
#include "game/rewards/props/use_item_ui.h"

#include <algorithm>

#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"

namespace ZQ {

void UseItemUI::Created() {
    confirm->clicked.Add(this, &UseItemUI::OnConfrim);
    close->clicked.Add(this, &UseItemUI::DestroyUIAfterAnimation);
    // At either limit the same count is chosen again, so these two buttons cannot leave the range
    // from 1 to _maxNum.
    add->clicked.Add(this, [this] { Choose(_useCnt < _maxNum ? _useCnt + 1 : _useCnt); });
    sub->clicked.Add(this, [this] { Choose(_useCnt > 1 ? _useCnt - 1 : _useCnt); });
    max->clicked.Add(this, [this] { Choose(_maxNum); });
}

void UseItemUI::Init(const std::string& iconName, int maxCanUseNum, const std::string& titleStr, int ownNum) {
    UIBaseWindow::Init();
    title->text(IDSHelper::GetText(titleStr));
    icon->spriteName(iconName);
    // The label's own text serves as the format and is overwritten here, which suits a window that
    // is made anew for every opening.
    ownLabel->text(Format(ownLabel->text(), ownNum));
    SetMaxNum(std::min(maxCanUseNum, ownNum));
}

void UseItemUI::Choose(int count) {
    _useCnt = count;
    num->text(Str(_useCnt));
}

void UseItemUI::OnConfrim() {
    _confirmNum(_useCnt);
    DestroyUIAfterAnimation();
}

}  // namespace ZQ
