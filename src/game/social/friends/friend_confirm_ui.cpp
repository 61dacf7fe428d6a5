#include "game/social/friends/friend_confirm_ui.h"

#include "base/format.h"
#include "base/zq_logger.h"
#include "game/social/friend_ui_controller.h"

namespace ZQ {

void FriendConfirmUI::Created() {
    Init();
    nameStr = nameLabel->text();
    confirmBtn->clicked.Add(this, &FriendConfirmUI::OnConfirmClick);
    cancleBtn->clicked.Add(this, &FriendConfirmUI::OnCancleClick);
}

void FriendConfirmUI::InitDeleteFriend(int numberID) {
    _deleteNumberID = numberID;
    if (const auto record = FriendUIController::instance->friendModel().Find(numberID))
        nameLabel->text(Format(nameStr, record->nickName()));
}

void FriendConfirmUI::OnConfirmClick() {
    if (_deleteNumberID == -1) return ZQLogger::LogError(LogModule::Friend, "_deleteNumberID is -1");
    const auto close = [window = engine::Ref(this), numberID = _deleteNumberID] {
        if (window && window->_deleteNumberID == numberID) window->OnCancleClick();
    };
    FriendUIController::instance->SendDeleteFriend(_deleteNumberID, close);
}

void FriendConfirmUI::OnCancleClick() {
    _deleteNumberID = -1;
    CloseUI();
}

}  // namespace ZQ
