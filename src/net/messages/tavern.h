#pragma once
// The monthly sign-in and the tavern with its two recruits.

#include "net/message.h"
#include "net/messages/award.h"

namespace ZQ {
enum class TavernWineType { normal = 1, senior = 2 };
}  // namespace ZQ

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::SignInHandler {
struct GetList : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    struct SignInData {
        int day = 0;
        int signInFlag = 0;  // 1: signed
        List<Award> awardList;
        int doubleVipLevel = 0;  // the VIP grade that doubles the award; 0: none does
    };
    int signInMonth = 0, signInCount = 0;
    int todayCanSignInFlag = 0;   // not 0: yes
    List<SignInData> signInData;  // one for each day of the month
    std::string signInHeroIcon;   // of the hero of the month; the next two are text ids
    std::string signInHeroName, signInHeroDescription;
};
BOOST_DESCRIBE_STRUCT(GetList::SignInData, (), (day, signInFlag, awardList, doubleVipLevel))
BOOST_DESCRIBE_STRUCT(GetList, (PlainReply),
                      (signInMonth, signInCount, todayCanSignInFlag, signInData, signInHeroIcon, signInHeroName,
                       signInHeroDescription))

struct SignInToday : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    List<Award> signInAward;  // the first one counts
    int isDouble = 0;         // 1: the player gets it twice
};
BOOST_DESCRIBE_STRUCT(SignInToday, (PlainReply), (signInAward, isDouble))
}  // namespace ServerResponseInterFace::SceneConnector::SignInHandler

namespace ServerResponseInterFace::SceneConnector::TavernHandler {
struct GetList : PlainReply {
    struct TavernInfo {
        int tavernFlag = 0;  // 1: a recruit is possible now
        int restTime = 0;    // ms until it is again
        int restCount = 0, totalCount = 0;
    };
    TavernInfo normalTavern, seniorTavern;
};
BOOST_DESCRIBE_STRUCT(GetList::TavernInfo, (), (tavernFlag, restTime, restCount, totalCount))
BOOST_DESCRIBE_STRUCT(GetList, (PlainReply), (normalTavern, seniorTavern))

struct Recruit : PlainReply {
    using Card = Protocol::Card;
    int restTime = 0, restCount = 0;  // as above
    int bid = 0;                      // the box that shows the cards
    List<Card> cardList;
};
BOOST_DESCRIBE_STRUCT(Recruit, (PlainReply), (restTime, restCount, bid, cardList))
}  // namespace ServerResponseInterFace::SceneConnector::TavernHandler

namespace ServerInterFace::SceneConnector::SignInHandler {
struct GetList {
    static constexpr std::string_view InterfaceName = "sceneConnector.signInHandler.getList";
    using Reply = ServerResponseInterFace::SceneConnector::SignInHandler::GetList;
};
BOOST_DESCRIBE_STRUCT(GetList, (), ())

struct SignInToday {
    static constexpr std::string_view InterfaceName = "sceneConnector.signInHandler.signInToday";
    using Reply = ServerResponseInterFace::SceneConnector::SignInHandler::SignInToday;
};
BOOST_DESCRIBE_STRUCT(SignInToday, (), ())
}  // namespace ServerInterFace::SceneConnector::SignInHandler

namespace ServerInterFace::SceneConnector::TavernHandler {
struct GetList {
    static constexpr std::string_view InterfaceName = "sceneConnector.tavernHandler.getList";
    using Reply = ServerResponseInterFace::SceneConnector::TavernHandler::GetList;
};
BOOST_DESCRIBE_STRUCT(GetList, (), ())

struct Recruit {
    static constexpr std::string_view InterfaceName = "sceneConnector.tavernHandler.recruit";
    using Reply = ServerResponseInterFace::SceneConnector::TavernHandler::Recruit;
    int type = 0;  // TavernWineType
};
BOOST_DESCRIBE_STRUCT(Recruit, (), (type))
}  // namespace ServerInterFace::SceneConnector::TavernHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendGetSignData(const ReplyTo<SceneConnector::SignInHandler::GetList>& callback) {
    return Send(SceneConnector::SignInHandler::GetList{}, callback);
}

inline SendHandle SendSign(const ReplyTo<SceneConnector::SignInHandler::SignInToday>& callback) {
    return Send(SceneConnector::SignInHandler::SignInToday{}, callback);
}

inline SendHandle SendGetTavernInfo(const ReplyTo<SceneConnector::TavernHandler::GetList>& callback) {
    return Send(SceneConnector::TavernHandler::GetList{}, callback);
}

inline SendHandle SendDrink(int type, const ReplyTo<SceneConnector::TavernHandler::Recruit>& callback) {
    return Send(SceneConnector::TavernHandler::Recruit{type}, callback);
}

}  // namespace ZQ::PomeloMsgSender
