/*
 * Lets the player type a name or draw a random one, and sends it to the server. A name with a
 * visible obstacle is turned down here with a note, without a request. The reply either shows the
 * server's objection and leaves the window open, or updates the account, closes the window and
 * returns to the main one.
 */
#include "game/profile/name/rename_ui.h"

#include "base/names.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/account/quick_event_listener.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/profile/name/random_name_helper.h"
#include "net/messages/user.h"
#include "net/network_helper.h"

namespace ZQ {

void RenameUI::Created() {
    confirm->clicked.Add(this, &RenameUI::OnConfirmClick);
    randomName->clicked.Add(this, &RenameUI::OnRandomNameClick);
    instance = this;
    if (!guideDubID.empty()) AudioMgr::instance->PlayGuideDub(guideDubID);
}

void RenameUI::DestroyUI() { engine::Node::Destroy(node()); }

// The length is judged before the characters: a text that is both too long and wrongly spelt gets
// the length error, unless the line feed case applies.
const char* RenameUI::NameObstacle(const std::string& text) {
    if (IsName(text, longestNickname)) return nullptr;
    // A line feed behind a good name is a wrong character, even where it makes the name too long.
    const bool endsInLineFeed = text.ends_with('\n') && IsName(text.substr(0, text.size() - 1), longestNickname);
    const bool isLengthWrong = !endsInLineFeed && !HasNameLength(text, longestNickname);
    return isLengthWrong ? Constant::NICKNAME_LEGNTH_ERROR : Constant::NICKNAME_REGEX_ERROR;
}

void RenameUI::OnConfirmClick() {
    if (const char* obstacle = NameObstacle(name->value())) return NoteController::ShowNote(obstacle);
    // The reply may come after the window is gone, so the callback holds a Ref and checks it, not
    // a bare pointer.
    PomeloMsgSender::SendRename(name->value(), [window = engine::Ref<RenameUI>(this)](const Reply& reply) {
        if (window) window->OnRenameCallback(reply);
    });
}

void RenameUI::OnRandomNameClick() {
    // When no name could be made, the field keeps what it had.
    if (const auto random = RandomNameHelper::GetRandomName(addRandomChar)) name->value(*random);
}

void RenameUI::OnRenameCallback(const Reply& reply) {
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) {
        // The flag is static, so it also holds for a window opened later.
        if (reply.errorMsg == Constant::IDS_User_NicknameExisted) addRandomChar = true;
        return NoteController::ShowNote(reply.errorMsg);
    }
    const auto hub = MainUIController::instance;
    // The account takes the name from the reply, not from the field. This comes before the refresh
    // and the role report below, so that both follow the change.
    Accout::Rename(reply.nickname);
    hub->RefreshAccountInfo();
    if (const auto guide = UIGuideMgr::instance) guide->FinishGuide();
    DestroyUI();
    if (hub->mainUI()) UIManager::SetCurrentUI(hub->mainUI()->node());
    QuickEventListener::instance->SetUserInfo();
    ChannelSDK::CreateRole(QuickEventListener::instance->GetGameRoleInfo());
}

}  // namespace ZQ
