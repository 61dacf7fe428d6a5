#include "game/social/mail/mail_controller.h"

#include <algorithm>

#include "base/zq_logger.h"
#include "game/account/main_ui_controller.h"
#include "game/core/while_alive.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/social/mail/mail.h"
#include "game/social/mail/mail_info_panel.h"
#include "game/social/mail/mail_ui_panel.h"
#include "game/social/social_helpers.h"
#include "net/messages/mail.h"

namespace ZQ {
namespace {

std::shared_ptr<Mail> MailOf(
    const Protocol::ServerResponseInterFace::SceneConnector::MailHandler::GetMailList::Mail& record) {
    return std::make_shared<Mail>(Mail{.type = static_cast<MailType>(record.type),
                                       .registerTime = record.registerTime,
                                       .title = record.title,
                                       .content = record.content,
                                       .sendTime = ParseNumber<long long>(record.sendTime).value_or(0),
                                       .awardList = record.awardList,
                                       .isRead = record.isRead == 1,
                                       .isGetAward = record.isGetAward == 1});
}

void RefreshMailDot() {
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

}  // namespace

void MailController::Clear(bool clearInstance) {
    _isAttemptOpenUI = false;
    if (_mailUI) _mailUI->DestroyUI();
    if (_mailInfoUI) _mailInfoUI->DestroyUI();
    if (clearInstance) ClearInstance(instance);
}

void MailController::GetDataFromServer() {
    PomeloMsgSender::SendGetMailList(WhileAlive(this, &MailController::OnGetMailList));
}

void MailController::OnGetMailList(const MailList& reply) {
    _inited = true;
    if (!NoteIfRefused(reply)) {
        _getDataSucceed = true;
        _mailModel.mailList.clear();
        for (const auto& record : reply.mails) _mailModel.mailList.push_back(MailOf(record));
        if (_mailUI) _mailUI->CreateMailCells();
        RefreshMailDot();
    }
    if (std::exchange(_isAttemptOpenUI, false)) OpenMail();
}

bool MailController::CheckIfHasUnReadMail() const {
    return std::ranges::any_of(_mailModel.mailList, [](const auto& mail) { return !mail->isRead; });
}

void MailController::AttemptOpenMail() {
    if (_getDataSucceed) return OpenMail();
    _isAttemptOpenUI = true;
    GetDataFromServer();
}

void MailController::OpenMail() {
    const bool isNew = !_mailUI;
    if (UIManager::OpenOrShow(_mailUI, Str(Constant::UI_MAIL_PATH, MailUIPanel::MAIL_UI_NAME)) && isNew)
        _mailUI->CreateMailCells();
}

void MailController::OpenMailInfo(const std::shared_ptr<Mail>& mail) {
    if (UIManager::OpenOrShow(_mailInfoUI, Str(Constant::UI_MAIL_PATH, MailInfoPanel::MAIL_INFO_NAME)))
        _mailInfoUI->SetMail(mail);
}

void MailController::SendReadMail(const std::shared_ptr<Mail>& mail) {
    PomeloMsgSender::SendReadMail(static_cast<int>(mail->type), mail->registerTime, mail,
                                  WhileAlive(this, &MailController::SendReadMailCallback));
}

void MailController::SendReadMailCallback(const Protocol::PlainReply& reply, const std::shared_ptr<Mail>& mail) {
    if (NoteIfRefused(reply)) return;
    mail->isRead = true;
    if (_mailUI) _mailUI->RefreshMailCells();
    RefreshMailDot();
}

void MailController::SendGetMailAward(const std::shared_ptr<Mail>& mail) {
    PomeloMsgSender::SendGetMailAward(static_cast<int>(mail->type), mail->registerTime, mail,
                                      WhileAlive(this, &MailController::SendGetMailAwardCallback))
        .OnLost(WhileAlive(this, &MailController::RefreshMailInfo));
}

void MailController::SendGetMailAwardCallback(const Protocol::AwardReply& reply, const std::shared_ptr<Mail>& mail) {
    if (NoteIfRefused(reply)) return;
    if (!reply.awardList.present()) return ZQLogger::LogError(LogModule::UI, "response awardList is null");
    CommondAwardHelper::HandleCommondAward(reply.awardList, _mailInfoUI);
    mail->isGetAward = true;
    RefreshMailInfo();
    RefreshMailDot();
}

void MailController::RefreshMailInfo() {
    if (_mailInfoUI) _mailInfoUI->Refresh();
}

}  // namespace ZQ
