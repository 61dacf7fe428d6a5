/*
 * Passes each request type of mail.h to Register; the reply types are not listed themselves.
 */
#include "net/messages/mail.h"

#include "net/registry.h"

namespace ZQ {

void RegisterMailMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<MailHandler::GetMailList, MailHandler::ReadMail, MailHandler::GetMailAward,
             AnnouncementHandler::GetAnnouncementList, AnnouncementHandler::GetChannelAnnouncementList>();
}

}  // namespace ZQ
