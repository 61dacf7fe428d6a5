/*
 * Shows one mail as a row and opens it on a click, which also reports an unread mail as read. Init
 * has to supply the mail before the first Frame, which reads its send time.
 */
#include "game/social/mail/mail_cell.h"

#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "engine/node.h"
#include "game/social/mail/mail.h"
#include "game/social/mail/mail_controller.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {

void MailCell::Created() { cellBtn->clicked.Add(this, &MailCell::ReadMailInfo); }

void MailCell::Init(std::shared_ptr<Mail> mail) {
    _mailInfo = std::move(mail);
    index = _mailInfo->isRead ? 2 : 1;
    title->text(IDSHelper::GetText(_mailInfo->title));
    readMailSprite->active(_mailInfo->isRead);
    unreadMailSprite->active(!_mailInfo->isRead);
}

void MailCell::Frame() {
    // Milliseconds until the division below: an age of 90000 is passed on as 90 seconds.
    const long long age = SceneServerTimeMgr::instance->serverTime() - _mailInfo->sendTime;
    passTimeLabel->text(ClientSystemHelper::GetShowRoughTime(age / 1000));
}

void MailCell::ReadMailInfo() {
    MailController::instance->OpenMailInfo(_mailInfo);
    if (!_mailInfo->isRead) MailController::instance->SendReadMail(_mailInfo);
}

}  // namespace ZQ
