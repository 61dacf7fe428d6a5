/*
 * Fills a window with one grade and its privileges, and on closing passes the player's role on to
 * the channel. Created must run before Init, which formats with the text saved there.
 */
#include "game/activities/vip/vip_grade_update_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "data/tables/activities.h"
#include "game/account/channel_sdk.h"
#include "game/account/quick_event_listener.h"

namespace ZQ {

void VipGradeUpdateUI::Created() {
    _curLvlStr = curLvl->text();
    closeBtn->clicked.Add(this, &VipGradeUpdateUI::OnCloseClick);
}

void VipGradeUpdateUI::Init(int grade) {
    curLvl->text(Format(_curLvlStr, grade));
    if (const SDVipExp* row = SDVipExp::GetElement(Str(grade))) ShowPrivileges(*row, *towerCnt, nullptr);
}

void VipGradeUpdateUI::OnCloseClick() {
    ZQLogger::Log(LogModule::Debug, "VipGrade close");
    // The user info is set before the role info is read and sent. Without a listener the window
    // just closes.
    if (QuickEventListener::instance) {
        QuickEventListener::instance->SetUserInfo();
        ChannelSDK::UpdateRole(QuickEventListener::instance->GetGameRoleInfo());
    }
    DestroyUI();
}

}  // namespace ZQ
