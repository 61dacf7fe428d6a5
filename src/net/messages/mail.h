/*
 * Defines the requests and replies for listing, reading and claiming mail, and for two separate
 * lists of announcements. A mail has no id of its own: the type and registerTime from the list go
 * back unchanged in the read and claim requests. Those two senders also carry an object of the
 * caller's through to the callback, so the answer can be matched to the mail it concerns. The
 * announcement senders take the channel's name and type instead, and their two replies have
 * entries of different shapes that cannot stand in for each other.
 */
#pragma once
// Mail, and the makers' announcements.

#include "net/message.h"
#include "net/messages/award.h"

namespace ZQ {
// Mail::type and the type fields of the requests are plain ints, so they can hold values outside
// these three. A switch over this enum needs a default branch.
enum class MailType { NOTICE = 1, PREDICTION = 2, MAINTENANCE_AWARD = 3 };
}  // namespace ZQ

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::MailHandler {
struct GetMailList : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    struct Mail {
        int type = 0;              // MailType
        // Kept as text and sent back as text. Converting it and formatting it anew could change
        // the characters and so the key of the mail.
        std::string registerTime;  // with type, it names the mail
        std::string title, content;
        // Needs 64 bits when parsed: a time such as 1700000000000 is far above 2147483647, the
        // largest 32-bit int.
        std::string sendTime;  // ms since 1970 as decimal text
        List<Award> awardList;
        int isRead = 0, isGetAward = 0;
    };
    List<Mail> mails;
};
// The nested struct needs its own description, because the one for GetMailList covers only the
// mails field itself and not what is inside an entry.
BOOST_DESCRIBE_STRUCT(GetMailList::Mail, (),
                      (type, registerTime, title, content, sendTime, awardList, isRead, isGetAward))
BOOST_DESCRIBE_STRUCT(GetMailList, (PlainReply), (mails))

using ReadMail = PlainReply;
using GetMailAward = AwardReply;
}  // namespace ServerResponseInterFace::SceneConnector::MailHandler

namespace ServerResponseInterFace::SceneConnector::AnnouncementHandler {
// They pop up after the login.
struct GetAnnouncementList : PlainReply {
    struct AnnouncementInfo {
        int announcementId = 0;  // they are shown in this order
        std::string startTime, endTime;
        std::string title;         // text id
        std::string content;       // the page of the window that shows it
        std::string nextPosition;  // where its button leads: ShopButton, Adventure_Mode, Tavern_Parent
    };
    List<AnnouncementInfo> announcementList;
};
BOOST_DESCRIBE_STRUCT(GetAnnouncementList::AnnouncementInfo, (),
                      (announcementId, startTime, endTime, title, content, nextPosition))
BOOST_DESCRIBE_STRUCT(GetAnnouncementList, (PlainReply), (announcementList))

// They stand on the board.
struct GetChannelAnnouncementList : PlainReply {
    struct AnnouncementInfo {
        // Text here, whereas the pop-up announcements have an int. Compared as strings, "10" would
        // come before "9", so numeric order needs a conversion first.
        std::string id;              // a number; the board is sorted by it
        int type = 0;                // 1: of the game, 2: of an activity
        std::string title, content;  // text ids
    };
    List<AnnouncementInfo> announcementList;
};
BOOST_DESCRIBE_STRUCT(GetChannelAnnouncementList::AnnouncementInfo, (), (id, type, title, content))
BOOST_DESCRIBE_STRUCT(GetChannelAnnouncementList, (PlainReply), (announcementList))
}  // namespace ServerResponseInterFace::SceneConnector::AnnouncementHandler

namespace ServerInterFace::SceneConnector::MailHandler {
struct GetMailList {
    static constexpr std::string_view InterfaceName = "sceneConnector.mailHandler.getMailList";
    using Reply = ServerResponseInterFace::SceneConnector::MailHandler::GetMailList;
};
// Even a request without fields is described. Without this line Boost.Describe would not count the
// struct as a described type.
BOOST_DESCRIBE_STRUCT(GetMailList, (), ())

struct ReadMail {
    static constexpr std::string_view InterfaceName = "sceneConnector.mailHandler.readMail";
    // The entry repeats the name of the member below as text, so renaming registerTime means
    // changing both places and the description. The array's length is deduced, so another name can
    // be added without a count.
    static constexpr std::array sealed{"registerTime"};
    using Reply = ServerResponseInterFace::SceneConnector::MailHandler::ReadMail;
    int type = 0;
    std::string registerTime;
};
BOOST_DESCRIBE_STRUCT(ReadMail, (), (type, registerTime))

struct GetMailAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.mailHandler.getMailAward";
    // Same entry as in ReadMail, since the claim carries the same key. The two requests are
    // separate types with separate lists, so a change to one does not reach the other.
    static constexpr std::array sealed{"registerTime"};
    using Reply = ServerResponseInterFace::SceneConnector::MailHandler::GetMailAward;
    int type = 0;
    std::string registerTime;
};
BOOST_DESCRIBE_STRUCT(GetMailAward, (), (type, registerTime))
}  // namespace ServerInterFace::SceneConnector::MailHandler

namespace ServerInterFace::SceneConnector::AnnouncementHandler {
struct GetAnnouncementList {
    static constexpr std::string_view InterfaceName = "sceneConnector.announcementHandler.getAnnouncementList";
    using Reply = ServerResponseInterFace::SceneConnector::AnnouncementHandler::GetAnnouncementList;
    std::string thirdPartyPlatform;  // the channel's name, and its type number
    int channelType = 0;
};
BOOST_DESCRIBE_STRUCT(GetAnnouncementList, (), (thirdPartyPlatform, channelType))

struct GetChannelAnnouncementList {
    static constexpr std::string_view InterfaceName = "sceneConnector.announcementHandler.getChannelAnnouncementList";
    using Reply = ServerResponseInterFace::SceneConnector::AnnouncementHandler::GetChannelAnnouncementList;
    std::string thirdPartyPlatform;
    int channelType = 0;
};
BOOST_DESCRIBE_STRUCT(GetChannelAnnouncementList, (), (thirdPartyPlatform, channelType))
}  // namespace ServerInterFace::SceneConnector::AnnouncementHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendGetMailList(const ReplyTo<SceneConnector::MailHandler::GetMailList>& callback) {
    return Send(SceneConnector::MailHandler::GetMailList{}, callback);
}

// These two keep the feature's own mail for the callback.
template <class Mail>
SendHandle SendReadMail(int type, const std::string& registerTime, Mail mailInfo,
                        const std::type_identity_t<ReplyTo<SceneConnector::MailHandler::ReadMail, Mail>>& callback) {
    // Mail is deduced from mailInfo alone. type_identity_t keeps callback out of the deduction, so
    // a lambda can be converted to the ReplyTo type; without it the compiler would try to deduce
    // Mail from the lambda and fail.
    return Send(SceneConnector::MailHandler::ReadMail{type, registerTime}, callback, mailInfo);
}

// mailInfo is taken by value, so the caller may change or drop its own object after the call. If
// Mail is a pointer, only the pointer is copied and the object behind it has to outlive the
// request.
template <class Mail>
SendHandle SendGetMailAward(
    int type, const std::string& registerTime, Mail mailInfo,
    const std::type_identity_t<ReplyTo<SceneConnector::MailHandler::GetMailAward, Mail>>& callback) {
    return Send(SceneConnector::MailHandler::GetMailAward{type, registerTime}, callback, mailInfo);
}

inline SendHandle SendGetAnnouncementList(
    const ReplyTo<SceneConnector::AnnouncementHandler::GetAnnouncementList>& callback,
    const std::string& thirdPartyPlatform, int channelType) {
    // The callback comes first in the parameter list, unlike in the mail senders above that take
    // further arguments. The braces fill thirdPartyPlatform and then channelType.
    return Send(SceneConnector::AnnouncementHandler::GetAnnouncementList{thirdPartyPlatform, channelType}, callback);
}

inline SendHandle SendGetChannelAnnouncementList(
    const ReplyTo<SceneConnector::AnnouncementHandler::GetChannelAnnouncementList>& callback,
    const std::string& thirdPartyPlatform, int channelType) {
    return Send(SceneConnector::AnnouncementHandler::GetChannelAnnouncementList{thirdPartyPlatform, channelType},
                callback);
}

}  // namespace ZQ::PomeloMsgSender
