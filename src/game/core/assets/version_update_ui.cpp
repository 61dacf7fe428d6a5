/*
 * Connects each window's button to its action: a big update opens the address and leaves for
 * login, a small one goes back to login, and the panel asks the hot-update manager.
 */
#include "game/core/assets/version_update_ui.h"

#include "engine/host.h"
#include "game/app/global_mgr.h"
#include "game/core/assets/hot_update_mgr.h"

namespace ZQ {

void VersionUpdateUI::Created() { updateBTN->clicked.Add(this, &VersionUpdateUI::OnUpdate); }

void VersionUpdateUI::SetPromptNote(const std::string& note, const std::string& title) {
    tipsLabel->text(note);
    titleLabel->text(title);
}

void VersionBigUpdateUI::OnUpdate() {
    engine::Host::Current().OpenAddress(_url);
    LeaveForLogin();
}

void VersionSmallpdateUI::OnUpdate() {
    GlobalMgr::instance->BackToLogin();
    DestroyUI();
}

void VersonUpdatePanel::Created() { confirmBTN->clicked.Add(this, &VersonUpdatePanel::ConfirmVersonUpdate); }

void VersonUpdatePanel::ConfirmVersonUpdate() {
    // HandleConfirm runs this before it opens the address, and for a big update alone.
    if (HotUpdateMgr::instance) HotUpdateMgr::instance->HandleConfirm([this] { DestroyUI(); });
}

}  // namespace ZQ
