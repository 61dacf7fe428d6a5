/*
 * Keeps a mailbox for each account and answers requests for mails and posters. Login copies
 * missing starter mails into the box and SendMail appends others; the client then names a mail by
 * its type and registerTime, the pair that FindMail looks up. Reading a mail or taking its award
 * sets flags on the stored copy and removes nothing. Both the check for starter mails already
 * delivered and the numbering in SendMail rely on mails staying in the box.
 */
#include "server/mail.h"

#include <algorithm>
#include <set>

#include "base/text.h"
#include "data/tables/guide.h"
#include "net/messages/mail.h"
#include "server/awards.h"
#include "server/daily.h"
#include "server/refusals.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Mails = MailHandler::GetMailList::Reply;

struct Mailbox {
    static constexpr std::string_view keptAs = "mailbox";
    // These are full copies with their own flags, so a later change to a starter mail does not
    // reach boxes that already have it.
    List<Mails::Mail> mails;
};
BOOST_DESCRIBE_STRUCT(Mailbox, (), (mails))

struct Posters {
    static constexpr std::string_view keptAs = "posters";
    std::set<int> sent;  // by their numbers
};
BOOST_DESCRIBE_STRUCT(Posters, (), (sent))

List<Mails::Mail>& MailsOf(Account& account) { return account.Of<Mailbox>().mails; }

// The result points into the mailbox's list, so use it before a mail is added.
Mails::Mail* FindMail(Account& account, int type, const std::string& registerTime) {
    auto& mails = MailsOf(account);
    const auto mail = std::find_if(mails.begin(), mails.end(), [&](const auto& candidate) {
        return candidate.type == type && candidate.registerTime == registerTime;
    });
    return mail == mails.end() ? nullptr : &*mail;
}

// Everybody gets each mail of the starter answer once, those that it gains later too.
void DeliverStarterMails(Account& account) {
    // A mail that is already there is left as it is. Copying it again would bring back an award
    // that has been taken.
    for (const Mails::Mail& mail : account.world.Starter<MailHandler::GetMailList>().mails)
        if (!FindMail(account, mail.type, mail.registerTime)) MailsOf(account).push_back(mail);
}

Mails ListMails(Session& session, const MailHandler::GetMailList&) {
    // The starter reply supplies the other members; its list gives way to the account's own.
    Mails reply = session.world.Starter<MailHandler::GetMailList>();
    reply.mails = MailsOf(*session.account);
    return reply;
}

MailHandler::ReadMail::Reply Read(Session& session, const MailHandler::ReadMail& request) {
    Mails::Mail* mail = FindMail(*session.account, request.type, request.registerTime);
    if (!mail) return Refuse(notPossible);
    mail->isRead = 1;
    return Done;
}

MailHandler::GetMailAward::Reply TakeAward(Session& session, const MailHandler::GetMailAward& request) {
    Mails::Mail* mail = FindMail(*session.account, request.type, request.registerTime);
    // Refuses a second taking as well as a mail that brings nothing.
    if (!mail || mail->isGetAward || mail->awardList.empty()) return Refuse(notPossible);
    // Taking the award also counts as reading the mail.
    mail->isRead = mail->isGetAward = 1;
    return {Done, HandOver(*session.account, mail->awardList)};
}

// A patron's grade opens places one after the other.
bool IsOpen(const Account& account, const std::string& place) {
    // Without lockUI every place is open, whatever the grade.
    if (!account.info.lockUI) return true;
    for (const SDGuideUnlock& row : SDGuideUnlock::GetDataList())
        for (const std::string& button : row.UnlockBytton)
            if (place.starts_with(button)) return account.info.vipGrade >= ParseNumber<int>(row.Id).value_or(0);
    return true;
}

// The game shows all that it is sent, and each takes a click. Once a day is enough, and a place must be open.
AnnouncementHandler::GetAnnouncementList::Reply ListPosters(Session& session,
                                                            const AnnouncementHandler::GetAnnouncementList&) {
    Account& account = *session.account;
    Posters& today = account.Of<Daily<Posters>>().Today(session.world);
    // A copy, so that erasing posters leaves the starter answer whole for other players.
    auto reply = session.world.Starter<AnnouncementHandler::GetAnnouncementList>();
    std::erase_if(reply.announcementList, [&](const auto& poster) {
        // The order matters: a poster for a closed place is dropped before it is noted as sent, so
        // it can still appear the same day once the place opens. The insert fails for a number
        // sent earlier today, which drops the repeat.
        return !IsOpen(account, poster.nextPosition) || !today.sent.insert(poster.announcementId).second;
    });
    return reply;
}

}  // namespace

void SendMail(Account& account, const std::string& title, const std::string& content,
              const List<Protocol::Award>& awards) {
    auto& mails = MailsOf(account);
    const std::string now = Str(account.world.now());
    mails.push_back({.type = static_cast<int>(MailType::NOTICE),
                     .registerTime = Str(now, "-", mails.size()),
                     .title = title,
                     .content = content,
                     .sendTime = now,
                     .awardList = awards});
}

void AnswerMail() {
    Handle<MailHandler::GetMailList>(ListMails);
    Handle<MailHandler::ReadMail>(Read);
    Handle<MailHandler::GetMailAward>(TakeAward);
    Handle<AnnouncementHandler::GetAnnouncementList>(ListPosters);
    // ListMails just reads the box, so starter mails have to be put there beforehand.
    OnLogin(DeliverStarterMails);
}

}  // namespace ZQ::Server
