/*
 * Sends the typed text to the server. Once the reply is not a refusal, the settings are told, the
 * player is thanked and the window is hidden.
 */
#include "game/core/dialogs/feed_back_ui.h"

#include "game/core/settings/setting_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/refusal.h"
#include "net/messages/user.h"

namespace ZQ {

FeedBackUI* FeedBackUI::instance = nullptr;

void FeedBackUI::Created() {
    instance = this;
    Init();
    submit->clicked.Add(this, &FeedBackUI::OnSubmit);
    onClose->clicked.Add(this, &FeedBackUI::HideUI);
}

void FeedBackUI::Destroyed() {
    // A newer window may have taken the place already, and its entry must stay.
    if (instance == this) instance = nullptr;
}

void FeedBackUI::OnSubmit() {
    if (input->value().empty()) return NoteController::ShowNote("IDS_Feedback_Content_Empty");
    // The window may be gone when the reply comes, so it is checked there.
    PomeloMsgSender::SendSubmitFeedback(input->value(), [window = engine::Ref<FeedBackUI>(this)](const auto& reply) {
        if (NoteIfRefused(reply)) return;
        if (SettingController::instance) SettingController::instance->OnFeedback();
        NoteController::ShowNote("IDS_Feedback_Thanks");
        if (window) window->HideUI();
    });
}

}  // namespace ZQ
