/*
 * Fetches the mailbox, reports mails as read and collects their awards. Each request for a single
 * mail carries its shared record along, so the reply's callback changes the very object that the
 * list and the windows hold. The callbacks then call Refresh, which passes the news to the windows
 * and the main screen.
 */
#include "game/social/mail/mail_controller.h"
#include "game/core/on_reply.h"

#include <algorithm>

#include "base/zq_logger.h"
#include "game/account/main_ui_controller.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/social/mail/mail.h"
#include "game/social/mail/mail_info_panel.h"
#include "game/social/mail/mail_ui_panel.h"
#include "game/social/social_helpers.h"
#include "net/messages/mail.h"

namespace ZQ {
namespace {

// Turns a mail as sent into the game's own form. A send time that is no number becomes 0, and a
// flag is true only when it is exactly 1.
Mail MailOf(const Protocol::ServerResponseInterFace::SceneConnector::MailHandler::GetMailList::Mail& record) {
    return {.type = static_cast<MailType>(record.type),
            .registerTime = record.registerTime,
            .title = record.title,
            .content = record.content,
            .sendTime = ParseNumber<long long>(record.sendTime).value_or(0),
            .awardList = record.awardList,
            .isRead = record.isRead == 1,
            .isGetAward = record.isGetAward == 1};
}

}  // namespace

void MailController::Clear(bool clearInstance) {
    // The windows are destroyed in either case; clearInstance decides only about the controller
    // itself.
    if (_mailUI) _mailUI->DestroyUI();
    if (_mailInfoUI) _mailInfoUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

void MailController::GetDataFromServer() {
    // _inited goes along with the callback, since no method of this class sets it.
    PomeloMsgSender::SendGetMailList(OnReply(this, &MailController::OnGetMailList, _inited));
}

// A mail that was held before keeps its record: a request or the window that shows it may hold it, too.
void MailController::OnGetMailList(const MailList& reply) {
    // Takes the old list out and leaves an empty one, so the new list follows the order of the
    // reply and mails no longer in it drop out.
    const auto former = std::exchange(_mailModel.mailList, {});
    for (const auto& sent : reply.mails) {
        const Mail mail = MailOf(sent);
        // Neither the type nor the time is enough alone; both must agree for a mail to count as
        // the same.
        const auto held = std::ranges::find_if(
            former, [&](const auto& one) { return one->type == mail.type && one->registerTime == mail.registerTime; });
        // A mail not held before starts as a blank record, so the assignment below serves both
        // cases.
        const auto record = held == former.end() ? std::make_shared<Mail>() : *held;
        *record = mail;
        _mailModel.mailList.push_back(record);
    }
    Refresh();
}

void MailController::Refresh() {
    if (_mailUI) _mailUI->DataChanged();
    if (_mailInfoUI) _mailInfoUI->DataChanged();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

bool MailController::CheckIfHasUnReadMail() const {
    return std::ranges::any_of(_mailModel.mailList, [](const auto& mail) { return !mail->isRead; });
}

void MailController::AttemptOpenMail() {
    // The window opens with the mails already held; the list requested next reaches it through
    // Refresh.
    UIManager::OpenOrShow(_mailUI, Str(Constant::UI_MAIL_PATH, MailUIPanel::MAIL_UI_NAME));
    GetDataFromServer();
}

void MailController::OpenMailInfo(const std::shared_ptr<Mail>& mail) {
    if (UIManager::OpenOrShow(_mailInfoUI, Str(Constant::UI_MAIL_PATH, MailInfoPanel::MAIL_INFO_NAME)))
        _mailInfoUI->SetMail(mail);
}

void MailController::SendReadMail(const std::shared_ptr<Mail>& mail) {
    // The type and time name the mail to the server, while the record itself is for the callback.
    PomeloMsgSender::SendReadMail(static_cast<int>(mail->type), mail->registerTime, mail,
                                  OnReply(this, &MailController::SendReadMailCallback));
}

void MailController::SendReadMailCallback(const Protocol::PlainReply&, const std::shared_ptr<Mail>& mail) {
    // Marked only now that the reply is here, so a request that fails leaves the mail unread.
    mail->isRead = true;
    Refresh();
}

void MailController::SendGetMailAward(const std::shared_ptr<Mail>& mail) {
    // If the request is lost, only Refresh runs: isGetAward keeps its value and the windows are
    // told to draw the mail as it stood.
    PomeloMsgSender::SendGetMailAward(static_cast<int>(mail->type), mail->registerTime, mail,
                                      OnReply(this, &MailController::SendGetMailAwardCallback))
        .OnLost(WhileAlive(this, &MailController::Refresh));
}

void MailController::SendGetMailAwardCallback(const Protocol::AwardReply& reply, const std::shared_ptr<Mail>& mail) {
    // A reply without an award list is logged and leaves the mail marked as not collected.
    if (!reply.awardList.present()) return ZQLogger::LogError(LogModule::UI, "response awardList is null");
    CommondAwardHelper::HandleCommondAward(reply.awardList, _mailInfoUI);
    mail->isGetAward = true;
    Refresh();
}

}  // namespace ZQ
