/*
 * Shows one box slot and acts on taps. SetBox stores the box, Show clears what an empty slot must
 * not keep, and UpdateTime, which also runs with each frame, picks the scene, the time text and
 * one of four views. A tap opens a box whose time is up, or brings up the info window for one that
 * still has time left.
 */
#include "game/rewards/boxes/box_container.h"

#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "game/account/main_ui_controller.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/boxes/box_ui.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void BoxContainer::Created() {
    uiButton = node()->Get<engine::Button>();
    if (BoxUI::instance) BoxUI::instance->RegisterBoxContainer(this);
    Show();
}

void BoxContainer::SetBox(std::shared_ptr<Box> box) {
    // A different box forgets the last animation, so ShowScene draws it even if it stands or idles
    // just as the old one did.
    if (box != _box) _lastBoxAnimation = BoxAnimType::none;
    _box = std::move(box);
    Show();
}

void BoxContainer::Show() {
    if (!_box) {
        icon->texture(nullptr);
        leftTime->text("");
    }
    UpdateTime();
}

void BoxContainer::UpdateTime() {
    if (!_box) return ShowView(emptyBox);
    const int rest = _box->restTime();
    const bool couldOpen = _box->boxLockState == BoxLockState::CouldOpen;
    ShowScene(couldOpen ? BoxAnimType::idle : BoxAnimType::stand);
    leftTime->text(couldOpen ? IDSHelper::GetText("IDS_Open") : ClientSystemHelper::GetShowTime(rest));
    if (couldOpen)
        ShowView(unlockedBox);
    else
        ShowView(_box->boxLockState == BoxLockState::Lock ? lockedBox : lockingBox);
}

void BoxContainer::ShowScene(BoxAnimType animation) {
    // UpdateTime gets here each frame; the scene and the name are set only when the animation
    // differs from the last one, for example once when stand turns to idle.
    if (std::exchange(_lastBoxAnimation, animation) == animation) return;
    icon->texture(BoxSceneMgr::instance->CreateResidentBoxScene(_box, animation, BoxSceneType::mainBox));
    boxName->text(_box->name());
}

void BoxContainer::ShowView(const engine::Node* view) {
    for (engine::Node* each : {unlockedBox.get(), lockingBox.get(), lockedBox.get(), emptyBox.get()})
        each->active(each == view);
}

void BoxContainer::OnBoxClick() {
    const std::string name = node()->name();
    if (!UIGuideMgr::Allows(name)) return;
    // Judged by the time, not by the lock state: with 1 left the box is closed, with 0 the tap
    // asks to open it.
    const bool isClosed = _box && _box->restTime() >= 1;
    if (_box && !isClosed)
        OpenBoxOpeningPanel();
    else if (_box && MainUIController::instance)
        MainUIController::instance->AttempOpenBoxInfoUI(this);
    // The guide insists on a closed box, whose window ends the step. Where there is none any more, it ends here.
    if (!isClosed && UIGuideMgr::Insists()) UIGuideMgr::FinishIfAt(GuideName::openbox);
    UIGuideMgr::Advance(name);  // from an empty seat too: the guide may still point at a box that was opened
}

void BoxContainer::OpenBoxOpeningPanel() {
    const auto& shop = ShopController::instance;
    if (shop && !shop->boxOpenPanel()) shop->SendOpenBox(_box->seat, nullptr);
}

}  // namespace ZQ
