/*
 * Defines the messages for a player's own referral code, for entering another player's code, for
 * the missions of those who recruit, and for gift codes. Recruiting missions arrive as a list, and
 * claiming one by its type and id brings back the mission that follows it. A push can report
 * progress in between, without a request. Gift codes share only the general pattern with this:
 * their single request carries the code and is answered with an AwardReply.
 */
#pragma once
// Codes that bring awards: referral codes, called virus, and gift codes.

#include "net/message.h"
#include "net/messages/award.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::VirusHandler {
struct GetVirusCode : PlainReply {
    std::string virusCode;  // the player's own
};
BOOST_DESCRIBE_STRUCT(GetVirusCode, (PlainReply), (virusCode))

// What entering somebody's code brings.
struct GetRecruitAward : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    // The list can be fetched before and after a code was entered; this flag tells the two cases
    // apart, not the presence of awards.
    int isAlreadyGet = 0;  // 1: the player has entered one
    List<Award> awardList;
};
BOOST_DESCRIBE_STRUCT(GetRecruitAward, (PlainReply), (isAlreadyGet, awardList))

using InfectVirus = PlainReply;

struct GetVirusList : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    // A mission for those who recruit.
    struct Virus {
        // The pair virusType and virusId is what the claim sends back. The type also decides how
        // the mission gets finished, so it cannot be treated as a mere label.
        int virusType = 0;  // 1: finished by the push onReceiveFinishVirusRecruit
        int virusId = 0;
        std::string name;
        std::string description;  // text id; the text takes detail
        int detail = 0;           // what is to be reached
        int isFinish = 0;         // 1: the award can be claimed
        List<Award> awardList;
    };
    // A total for the player that stands outside the missions. The push carries the same number
    // under the same name, so it can replace this one.
    int virusCount = 0;  // players recruited
    List<Virus> virusList;
};
BOOST_DESCRIBE_STRUCT(GetVirusList::Virus, (), (virusType, virusId, name, description, detail, isFinish, awardList))
BOOST_DESCRIBE_STRUCT(GetVirusList, (PlainReply), (virusCount, virusList))

// The mission that follows the claimed one; none when name is missing and nextVirusId is -1.
struct ClearVirus : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    // Both default to 0, which is not the end marker. A chain has ended only when nextVirusId is
    // really -1 and name is missing.
    int nextVirusType = 0, nextVirusId = 0;
    // Optional, so that a missing name can be told from an empty one. It has to be tested before
    // it is read; the plain strings beside it cannot make that distinction.
    std::optional<std::string> name;
    std::string description;
    int detail = 0, isFinish = 0;
    List<Award> awardList;
};
BOOST_DESCRIBE_STRUCT(ClearVirus, (PlainReply),
                      (nextVirusType, nextVirusId, name, description, detail, isFinish, awardList))
}  // namespace ServerResponseInterFace::SceneConnector::VirusHandler

namespace ServerResponseInterFace::SceneConnector::RedeemCodeHandler {
using GetRedeemCodeAward = AwardReply;
}  // namespace ServerResponseInterFace::SceneConnector::RedeemCodeHandler

namespace ServerInterFace::SceneConnector::VirusHandler {
struct GetVirusCode {
    static constexpr std::string_view InterfaceName = "sceneConnector.virusHandler.getVirusCode";
    using Reply = ServerResponseInterFace::SceneConnector::VirusHandler::GetVirusCode;
};
BOOST_DESCRIBE_STRUCT(GetVirusCode, (), ())

struct GetRecruitAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.virusHandler.getRecruitAward";
    using Reply = ServerResponseInterFace::SceneConnector::VirusHandler::GetRecruitAward;
};
BOOST_DESCRIBE_STRUCT(GetRecruitAward, (), ())

struct InfectVirus {
    static constexpr std::string_view InterfaceName = "sceneConnector.virusHandler.infectVirus";
    using Reply = ServerResponseInterFace::SceneConnector::VirusHandler::InfectVirus;
    // The code of another player, as typed in. The answer is a PlainReply without an award list;
    // the awards are listed by GetRecruitAward.
    std::string virusCode;
};
BOOST_DESCRIBE_STRUCT(InfectVirus, (), (virusCode))

struct GetVirusList {
    static constexpr std::string_view InterfaceName = "sceneConnector.virusHandler.getVirusList";
    using Reply = ServerResponseInterFace::SceneConnector::VirusHandler::GetVirusList;
};
BOOST_DESCRIBE_STRUCT(GetVirusList, (), ())

struct ClearVirus {
    static constexpr std::string_view InterfaceName = "sceneConnector.virusHandler.clearVirus";
    using Reply = ServerResponseInterFace::SceneConnector::VirusHandler::ClearVirus;
    // Names the mission being claimed, whereas the reply's nextVirusType and nextVirusId name the
    // one that replaces it.
    int virusType = 0, virusId = 0;
};
BOOST_DESCRIBE_STRUCT(ClearVirus, (), (virusType, virusId))
}  // namespace ServerInterFace::SceneConnector::VirusHandler

namespace ServerInterFace::SceneConnector::RedeemCodeHandler {
struct GetRedeemCodeAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.redeemCodeHandler.getRedeemCodeAward";
    // Repeats the member's name as text. Renaming redeemCode means changing this entry, the member
    // and the description together.
    static constexpr std::array sealed{"redeemCode"};
    using Reply = ServerResponseInterFace::SceneConnector::RedeemCodeHandler::GetRedeemCodeAward;
    std::string redeemCode;
};
BOOST_DESCRIBE_STRUCT(GetRedeemCodeAward, (), (redeemCode))
}  // namespace ServerInterFace::SceneConnector::RedeemCodeHandler

namespace ServerPushInterface {
struct OnReceiveFinishVirusRecruit {
    static constexpr std::string_view InterfaceName = "onReceiveFinishVirusRecruit";
    // The push names no mission: it has neither type nor id. The receiver has to find the mission
    // it concerns in its own list, by virusType 1.
    int isFinish = 0;
    int virusCount = 0;  // players recruited
};
BOOST_DESCRIBE_STRUCT(OnReceiveFinishVirusRecruit, (), (isFinish, virusCount))
}  // namespace ServerPushInterface

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle GetVirusCodeFromServer(const ReplyTo<SceneConnector::VirusHandler::GetVirusCode>& callback) {
    return Send(SceneConnector::VirusHandler::GetVirusCode{}, callback);
}

inline SendHandle GetRecruitAwardFromServer(const ReplyTo<SceneConnector::VirusHandler::GetRecruitAward>& callback) {
    return Send(SceneConnector::VirusHandler::GetRecruitAward{}, callback);
}

inline SendHandle SendGetNewbies(const std::string& virusCode,
                                 const ReplyTo<SceneConnector::VirusHandler::InfectVirus>& callback) {
    // Enters a referral code, whatever the sender's name suggests: it fills InfectVirus and
    // fetches no list of players.
    return Send(SceneConnector::VirusHandler::InfectVirus{virusCode}, callback);
}

inline SendHandle GetGetVirusListFromServer(const ReplyTo<SceneConnector::VirusHandler::GetVirusList>& callback) {
    return Send(SceneConnector::VirusHandler::GetVirusList{}, callback);
}

inline SendHandle SendClearVirus(int type, int virusID,
                                 const ReplyTo<SceneConnector::VirusHandler::ClearVirus>& callback) {
    // Claims a finished mission. Both arguments are ints filled in by position, so type has to
    // come before virusID; a swap would compile and name another mission.
    return Send(SceneConnector::VirusHandler::ClearVirus{type, virusID}, callback);
}

inline SendHandle SendGetGiftPackage(const std::string& code,
                                     const ReplyTo<SceneConnector::RedeemCodeHandler::GetRedeemCodeAward>& callback) {
    // The code goes into the request as given, without trimming or a change of case, so any
    // tidying of typed text belongs before this call.
    return Send(SceneConnector::RedeemCodeHandler::GetRedeemCodeAward{code}, callback);
}

}  // namespace ZQ::PomeloMsgSender
