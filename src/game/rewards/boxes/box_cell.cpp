/*
 * Fills one box seat with the state, name and price of its box, and on a click asks the shop to
 * open it. InitBox notes whether the box can be opened, and OnClick relies on that note, so the
 * cell has to be filled anew when the state changes.
 */
#include "game/rewards/boxes/box_cell.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "engine/node.h"
#include "game/rewards/boxes/box.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void BoxCell::InitBox(const std::shared_ptr<Box>& box) {
    empty->active(!box);
    // Reset before the early return, so a seat that has lost its box neither looks ready nor
    // answers clicks.
    _couldOpen = false;
    readyObj->active(false);
    if (!box) return;
    const int rest = box->restTime();
    _couldOpen = box->boxLockState == BoxLockState::CouldOpen;
    const bool isLocked = box->boxLockState == BoxLockState::Lock;
    restTime->text(_couldOpen ? IDSHelper::GetText("IDS_Box_List_Open")
                   : isLocked ? IDSHelper::GetText("IDS_Box_List_Locked")
                              : Str(rest));
    lockedObj->active(isLocked);
    readyObj->active(_couldOpen);
    secondsLeft->active(box->boxLockState == BoxLockState::LockingCountDown);
    boxName->text(box->name());
    diamondNeed->text(Str(box->costDiamond()));
    const SDBox* row = box->row();
    icon->spriteName(row ? row->IconName : "");
}

void BoxCell::OnClick() {
    const auto& shop = ShopController::instance;
    if (_couldOpen && shop && !shop->boxOpenPanel()) shop->SendOpenBox(seat, nullptr);
}

}  // namespace ZQ
