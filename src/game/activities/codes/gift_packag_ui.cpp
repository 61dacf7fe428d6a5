/*
 * Sends a typed gift code to the server and books the awards that come back. A code with
 * non-printable characters is turned away before sending.
 */
#include "game/activities/codes/gift_packag_ui.h"

#include "game/account/main_ui_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/refusal.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/social/non_printable_char_checker.h"
#include "net/messages/referral.h"

namespace ZQ {

void GiftPackagUI::Created() {
    Init();
    getAward->clicked.Add(this, &GiftPackagUI::OnGetAwardClick);
    close->clicked.Add(this, &GiftPackagUI::DestroyUIAfterAnimation);
}

void GiftPackagUI::OnGetAwardClick() {
    if (NonPrintableCharChecker::CheckIfHasNonPrintableChar(code->value()))
        return NoteController::ShowNote("IDS_Gift_Code_Has_NonPrintableChar");
    // The weak pointer marks the current session without prolonging it: if that controller is gone
    // when the reply comes, the awards are not booked.
    const std::weak_ptr<MainUIController> login = MainUIController::instance;
    PomeloMsgSender::SendGetGiftPackage(code->value(), [login, window = engine::Ref(this)](const auto& reply) {
        if (!login.expired()) OnGetAwardCallback(window, reply);
    });
}

// The awards are booked even when the window has been closed meanwhile.
void GiftPackagUI::OnGetAwardCallback(GiftPackagUI* window, const Protocol::AwardReply& callback) {
    // A refusal shows its note and leaves the window open, so the player can correct the code and
    // try again.
    if (NoteIfRefused(callback)) return;
    if (!callback.awardList.present()) return;
    CommondAwardHelper::HandleCommondAward(callback.awardList, MainUI::instance);
    if (window) window->DestroyUIAfterAnimation();
}

}  // namespace ZQ
