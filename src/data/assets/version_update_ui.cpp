/*
 * Handles the clicks in the update windows: one opens an address, one returns to the login, and
 * one passes the confirmation to HotUpdateMgr.
 */
#include "data/assets/version_update_ui.h"

#include "core/app/global_mgr.h"
#include "data/assets/hot_update_mgr.h"
#include "engine/host.h"

namespace ZQ {

void VersionUpdateUI::Created() { updateBTN->clicked.Add(this, &VersionUpdateUI::OnUpdate); }

void VersionUpdateUI::SetPromptNote(const std::string& note, const std::string& title) {
    tipsLabel->text(note);
    titleLabel->text(title);
}

void VersionBigUpdateUI::OnUpdate() {
    // Reads the member _url, so it must come before DestroyUI.
    engine::Host::Current().OpenAddress(_url);
    DestroyUI();
}

void VersionSmallpdateUI::OnUpdate() {
    GlobalMgr::instance->BackToLogin();
    DestroyUI();
}

void VersonUpdatePanel::Created() { confirmBTN->clicked.Add(this, &VersonUpdatePanel::ConfirmVersonUpdate); }

void VersonUpdatePanel::ConfirmVersonUpdate() {
    // HotUpdateMgr gets the closing as a callback, which needs this panel to exist still.
    if (HotUpdateMgr::instance) HotUpdateMgr::instance->HandleConfirm([this] { DestroyUI(); });
}

}  // namespace ZQ
