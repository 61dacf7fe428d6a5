/*
 * Runs the window about a box: its contents, its time and price, and the ways to open it. ShowUI
 * takes the box from a slot, RefreshUI chooses the view by lock state, and Frame keeps time and
 * price current until the countdown ends. Button clicks arrive in OnBtnClick, which leads to the
 * shop for opening, and to the controller for unlocking and time keys. Init must have supplied
 * that controller before such a click.
 */
#include "game/rewards/boxes/box_info_ui.h"

#include <algorithm>

#include "base/text.h"
#include "data/client_system_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/widgets/price_label.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/rewards/boxes/box_container.h"
#include "game/rewards/boxes/box_controller.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/rewards/props/use_item_ui.h"
#include "game/shop/shop_controller.h"

namespace ZQ {
namespace {

// Needs a living KnapsackController; there is no test for none.
TimeKeyModel& TimeKeys() { return KnapsackController::instance->timeKeyModel(); }

}  // namespace

void BoxInfoUI::Created() {
    opened = this;
    for (const auto& button :
         {unlockBtn, fastOpen, fastOpenLocking, fastOpenAfterUnlock, bgBtn, closeBtn, useTimeKeyBtn, timeKeysHelpBtn})
        button->clicked.Add(this, &BoxInfoUI::OnBtnClick);
}

void BoxInfoUI::Init(MainUIController* controller) { _controller = controller; }

void BoxInfoUI::ShowUI(BoxContainer* container) {
    // The slot may hold no box, and then there is nothing to show.
    if (!container->box()) return DestroyUI();
    _box = container->box();
    RefreshUI();
    ShowContents();
}

void BoxInfoUI::RefreshUI() {
    // RefreshUI can be called before ShowUI has given the window a box.
    if (!_box) return;
    if (_box->boxLockState == BoxLockState::Lock)
        InitUnlockInfo();
    else
        InitLockInfo();
    InitTimeKeysUI();
}

void BoxInfoUI::ShowContents() {
    // Lets go of the scene of an earlier ShowUI before asking for a new one.
    DropScene();
    boxTexture->texture(BoxSceneMgr::instance->CreateTemporaryBoxScene(_box, BoxAnimType::spawn));
    boxName->text(_box->name());
    gradeLabel->text(Str(_box->grade));
    // A box without a table row gets blank numbers and no epic section.
    const SDBox* row = _box->row();
    cardNum->text(row ? Str(row->Total) : "");
    rareNum->text(row ? Str(row->RareMin) : "");
    EpicNum->text(row ? Str(row->EpicMin) : "");
    epicInfo->active(row && row->EpicMin >= 1);
}

void BoxInfoUI::InitLockInfo() {
    // Set even for a box that can be opened already: the Frame call draws it at once and then puts
    // the flag to what the state says.
    _startLockingCountDown = true;
    Frame();
}

void BoxInfoUI::InitUnlockInfo() {
    _startLockingCountDown = false;
    ShowView(waitOpenUI);
    openTimeBeforeLock->text(ClientSystemHelper::GetShowTime(_box->restTime()));
    PriceLabel::ShowDiamonds(openDiamondBeforeLock, _box->costDiamond());
}

void BoxInfoUI::Frame() {
    if (!_startLockingCountDown) return;
    openTimeAfterLock->text(ClientSystemHelper::GetShowTime(_box->restTime()));
    PriceLabel::ShowDiamonds(openDiamondAfterLock, _box->costDiamond());
    // When the state leaves LockingCountDown, this pass still shows openedUI, and later frames
    // return at the top.
    _startLockingCountDown = _box->boxLockState == BoxLockState::LockingCountDown;
    ShowView(_startLockingCountDown ? openingUI : openedUI);
}

void BoxInfoUI::ShowView(const engine::Node* view) {
    for (engine::Node* each : {waitOpenUI.get(), openingUI.get(), openedUI.get()}) each->active(each == view);
}

void BoxInfoUI::InitTimeKeysUI() {
    timeKeysCountLabel->text(Str(TimeKeys().keysCount()));
    InitTimeKeysTips();
}

void BoxInfoUI::InitTimeKeysTips() {
    const bool hasKeys = TimeKeys().CheckIfHasTimeKey();
    // Without keys the button only turns dark; nothing here disables it, and OnUseTimeKeys answers
    // a click with a note.
    useTimeKeyBtn->node()->Get<engine::Sprite>()->colour(hasKeys ? Colour{1, 1, 1, 1} : Colour{0, 0, 0, 1});
    timeKeysTipsLabel->text(IDSHelper::GetText(hasKeys ? Constant::USE_TIME_KEYS : Constant::CANT_USE_TIME_KEYS));
}

void BoxInfoUI::DestroyUI() {
    DropScene();
    UIBaseWindow::DestroyUI();
}

void BoxInfoUI::DropScene() {
    // The manager's call names no scene, so it is made only while this window shows one; a
    // repeated DestroyUI does not make it again.
    if (!boxTexture->texture()) return;
    boxTexture->texture(nullptr);
    BoxSceneMgr::instance->DestroyTempBoxScene();
}

void BoxInfoUI::OnBtnClick() {
    const engine::Button* button = engine::Button::current();
    if (!UIGuideMgr::Allows(button->node()->name())) return;
    if (button == useTimeKeyBtn) {
        // A box that does not count down leaves the guide step open; the other branches go on to
        // finish it.
        if (!OnUseTimeKeys()) return;
    } else if (button == fastOpen || button == fastOpenLocking) {
        OnFastOpen();
    } else if (button == fastOpenAfterUnlock) {
        Open();
    } else if (button == unlockBtn) {
        OnUnlock();
    } else if (button == timeKeysHelpBtn) {
        MakeController<HelpWindowController>().OpenHelpWindow(Constant::TIME_KEYS_TITLE, Constant::TIME_KEYS_HELP);
    } else {
        // What is left are bgBtn and closeBtn.
        DestroyUI();
    }
    UIGuideMgr::FinishIfAt(GuideName::openbox);
}

void BoxInfoUI::OnFastOpen() {
    if (Accout::CheckIsDiamondEnough(_box->costDiamond()))
        Open();
    else
        NoteController::ShowNote(Constant::IDS_Common_UserJewelNotEnough);
}

void BoxInfoUI::OnUnlock() {
    // Only one box may count down at a time.
    if (BoxController::instance->CheckIfHasLockingBox())
        NoteController::ShowNote(Constant::BOX_ANOTHER_IS_UNLOCKED);
    else
        _controller->SendUnlockBox(_box);
}

// The price travels with the request: it is due even when this window has gone, or the price has fallen, meanwhile.
void BoxInfoUI::Open() {
    const int price = _box->costDiamond();
    ShopController::instance->SendOpenBox(_box->seat, [price] { ShopController::instance->SetCostDiamond(price); });
}

bool BoxInfoUI::OnUseTimeKeys() {
    if (_box->boxLockState != BoxLockState::LockingCountDown) {
        const bool isLocked = _box->boxLockState == BoxLockState::Lock;
        NoteController::ShowNote(isLocked ? "IDS_No_StartUnlockFlag_Box" : "IDS_Box_Has_Could_Open");
        return false;
    }
    if (!TimeKeys().CheckIfHasTimeKey()) {
        NoteController::ShowNote("IDS_Box_KeysCountNotEnough");
    } else if (auto* chooser = UIManager::Open<UseItemUI>(UseItemUI::PATH, true)) {
        chooser->Init(Constant::TIME_KEYS_ICON_NAME, TimeKeys().ConvertTimeToTimeKeyCnt(_box->restTime()),
                      Constant::TIME_KEYS_USE_TITLE, TimeKeys().keysCount());
        // The chooser may outlast this window, so its action holds a Ref and tests it before use.
        chooser->SetConifirmAction([window = engine::Ref<BoxInfoUI>(this)](int count) {
            if (window) window->OnConfirmTimeKey(count);
        });
    }
    return true;
}

// Since the question the box may have come to need fewer.
void BoxInfoUI::OnConfirmTimeKey(int count) {
    const int needed = TimeKeys().ConvertTimeToTimeKeyCnt(_box->restTime());
    if (!needed) return NoteController::ShowNote("IDS_Box_Has_Could_Open");
    // With 5 keys chosen and only 3 needed by now, 3 are sent.
    _controller->SendOpenBoxByKeys(_box, std::min(count, needed));
}

}  // namespace ZQ
