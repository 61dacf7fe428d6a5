/*
 * Declares the owner of the mailbox, through which the mail windows and rows act. They read the
 * model, but changes go through its requests, whose replies update the records and refresh the
 * windows.
 */
#pragma once
#include <vector>

#include "game/core/ui/base_ui_controller.h"

namespace ZQ::Protocol {
// Declared only by name: the callbacks take these replies by reference, so users of this header
// need not include the messages.
struct AwardReply;
struct PlainReply;
}  // namespace ZQ::Protocol
namespace ZQ::Protocol::ServerResponseInterFace::SceneConnector::MailHandler {
struct GetMailList;
}

namespace ZQ {

class MailInfoPanel;
class MailUIPanel;
struct Mail;

struct MailModel {
    // Shared records, because rows, the info window and requests under way may outlast a list that
    // is replaced.
    std::vector<std::shared_ptr<Mail>> mailList;
};

// The mailbox, which is also fetched whenever it is opened.
class MailController : public BaseUIController {
public:
    static inline std::shared_ptr<MailController> instance;

    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    void AttemptOpenMail();
    bool CheckIfHasUnReadMail() const;

    // For its windows
    const MailModel& mailModel() const { return _mailModel; }
    // There is one info window; opening another mail puts it in place of the former.
    void OpenMailInfo(const std::shared_ptr<Mail>& mail);
    void SendReadMail(const std::shared_ptr<Mail>& mail);
    void SendGetMailAward(const std::shared_ptr<Mail>& mail);

private:
    using MailList = Protocol::ServerResponseInterFace::SceneConnector::MailHandler::GetMailList;

    void GetDataFromServer();
    void OnGetMailList(const MailList& reply);
    void SendReadMailCallback(const Protocol::PlainReply& reply, const std::shared_ptr<Mail>& mail);
    void SendGetMailAwardCallback(const Protocol::AwardReply& reply, const std::shared_ptr<Mail>& mail);
    void Refresh();  // its windows and the dot

    MailModel _mailModel;
    // Both windows are empty until first opened, which is why Refresh and Clear test them.
    engine::Ref<MailUIPanel> _mailUI;
    engine::Ref<MailInfoPanel> _mailInfoUI;
    bool _inited = false;
};

}  // namespace ZQ
