#include "game/activities/codes/gift_packag_ui.h"

#include "game/account/main_ui_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/social/non_printable_char_checker.h"
#include "net/messages/referral.h"
#include "net/network_helper.h"

namespace ZQ {

void GiftPackagUI::Created() {
    Init();
    getAward->clicked.Add(this, &GiftPackagUI::OnGetAwardClick);
    close->clicked.Add(this, &GiftPackagUI::DestroyUIAfterAnimation);
}

// The awards are booked even when the window has been closed meanwhile.
void GiftPackagUI::OnGetAwardClick() {
    if (NonPrintableCharChecker::CheckIfHasNonPrintableChar(code->value()))
        return NoteController::ShowNote("IDS_Gift_Code_Has_NonPrintableChar");
    const std::weak_ptr<MainUIController> login = MainUIController::instance;
    PomeloMsgSender::SendGetGiftPackage(code->value(), [login, window = engine::Ref(this)](const auto& reply) {
        if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return NoteController::ShowNote(reply.errorMsg);
        const auto hub = login.lock();
        if (!hub || !reply.awardList.present()) return;
        CommondAwardHelper::HandleCommondAward(reply.awardList, hub->mainUI());
        if (window) window->DestroyUIAfterAnimation();
    });
}

}  // namespace ZQ
