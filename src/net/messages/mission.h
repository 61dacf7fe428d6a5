/*
 * Defines the requests and replies for missions, achievements and VIP data, with one push that
 * updates the VIP grade. Each of the three areas has a request that fetches its state and one that
 * claims an award. The two claims for missions and achievements also carry the player's grade,
 * which their senders read from NetHost::instance at the moment of the call, so the host has to
 * exist by then. The other senders need only their callback. Achievements form chains, and the
 * reply to a claim already describes the next step, so the list need not be fetched again for it.
 */
#pragma once
// Daily missions, achievements and the VIP grade.

#include "net/message.h"
#include "net/messages/award.h"
#include "net/net_host.h"

namespace ZQ {
// Task::type and FinishTask::taskType are plain ints, so a type above 7 can still be held and sent
// back. Code that switches on this enum needs a default branch.
enum class MissionType {  // servers may send further ones
    UpgradeCard = 1,
    FinishMatch = 2,
    WinOneMatch = 3,
    OneFriendMatch = 4,
    WinFiveMatch = 5,
    HeroTest = 6,
    MonthCard = 7
};
}  // namespace ZQ

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::TaskHandler {
struct GetTaskList : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    struct Task {
        int type = 0;  // MissionType
        std::string iconName;
        std::string name, description;  // text ids
        // The target, not the remainder: with detail 5 and currentDetail 3, two are still to be
        // done.
        int detail = 0;                 // what is to be reached; currentDetail is the progress
        std::string enterBtn;           // EnterBtnType: where its button leads
        int vipExp = 0;                 // that it brings
        int currentDetail = 0;
        List<Award> awardList;
        int processFlag = 0;  // 1: show the progress
    };
    List<Task> taskList;
    // Parse it into 64 bits; milliseconds since 1970 do not fit a 32-bit int.
    std::string nextRefreshTime;  // ms since 1970 as decimal text
};
BOOST_DESCRIBE_STRUCT(GetTaskList::Task, (),
                      (type, iconName, name, description, detail, enterBtn, vipExp, currentDetail, awardList,
                       processFlag))
BOOST_DESCRIBE_STRUCT(GetTaskList, (PlainReply), (taskList, nextRefreshTime))

using FinishTask = AwardReply;
}  // namespace ServerResponseInterFace::SceneConnector::TaskHandler

namespace ServerResponseInterFace::SceneConnector::AchieveHandler {
// One step of a chain of achievements.
struct AchieveStep {
    // Together with achieveId this names one step. The claim sends the same pair back as
    // achieveType and achieveId.
    int type = 0;  // the chain
    int achieveId = 0;
    std::string iconName;
    std::string name, description;      // text ids
    std::string enterBtn;               // EnterBtnType: where its button leads
    int vipExp = 0;                     // that it brings
    int detail = 0, currentDetail = 0;  // what is to be reached, and the progress
    int processFlag = 0;                // 1: show the progress
};
// Describes the step once for both users. The list entry and the claim's reply derive from it, so
// a field added here and in the struct reaches both.
BOOST_DESCRIBE_STRUCT(AchieveStep, (),
                      (type, achieveId, iconName, name, description, enterBtn, vipExp, detail, currentDetail,
                       processFlag))

struct GetAchievementList : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    struct Achieve : AchieveStep {
        List<Award> awardList;
    };
    List<Achieve> achievementList;
};
// Only awardList is the entry's own. The step's fields come in through the base named in the
// second argument, and leaving it out would hide them from Boost.Describe.
BOOST_DESCRIBE_STRUCT(GetAchievementList::Achieve, (AchieveStep), (awardList))
BOOST_DESCRIBE_STRUCT(GetAchievementList, (PlainReply), (achievementList))

// The step is the next one of the chain.
struct FinishAchievement : PlainReply, AchieveStep {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    // The inherited name, detail and achieveId belong with nextAwardList, not with this list.
    // Showing them beside awardList would mix the finished step with the one after it.
    List<Award> awardList;      // for the finished one
    List<Award> nextAwardList;  // missing: the chain has ended
};
// Both bases have to be named: PlainReply for what every plain answer carries, and AchieveStep for
// the next step. A base left out takes its members out of the description.
BOOST_DESCRIBE_STRUCT(FinishAchievement, (PlainReply, AchieveStep), (awardList, nextAwardList))
}  // namespace ServerResponseInterFace::SceneConnector::AchieveHandler

namespace ServerResponseInterFace::SceneConnector::VipHandler {
struct GetUserVipInfo : PlainReply {
    // These two are also what the push OnSendUpdateVipInfo carries. The remaining fields are not
    // in the push and change only with a new reply of this kind.
    int vipGrade = 0, vipExperience = 0;
    int tavernNormalCount = 0, tavernRareCount = 0;
    std::string nextWeekAwardTime;  // ms since 1970 as decimal text
    int isAllowGetWeekAwardNow = 0;
};
BOOST_DESCRIBE_STRUCT(GetUserVipInfo, (PlainReply),
                      (vipGrade, vipExperience, tavernNormalCount, tavernRareCount, nextWeekAwardTime,
                       isAllowGetWeekAwardNow))

struct GetUserVipWeekAward : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    // Same format as nextWeekAwardTime in GetUserVipInfo but under another name, so one parser
    // serves both.
    std::string nextRefreshTime;  // when the next one is due: ms since 1970 as decimal text
    List<Award> awardList;
};
BOOST_DESCRIBE_STRUCT(GetUserVipWeekAward, (PlainReply), (nextRefreshTime, awardList))
}  // namespace ServerResponseInterFace::SceneConnector::VipHandler

namespace ServerInterFace::SceneConnector::TaskHandler {
struct GetTaskList {
    static constexpr std::string_view InterfaceName = "sceneConnector.taskHandler.getTaskList";
    using Reply = ServerResponseInterFace::SceneConnector::TaskHandler::GetTaskList;
};
BOOST_DESCRIBE_STRUCT(GetTaskList, (), ())

struct FinishTask {
    static constexpr std::string_view InterfaceName = "sceneConnector.taskHandler.finishTask";
    using Reply = ServerResponseInterFace::SceneConnector::TaskHandler::FinishTask;
    // The caller of the sender gives taskType only; userGrade is filled in from the host's player.
    int taskType = 0, userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(FinishTask, (), (taskType, userGrade))
}  // namespace ServerInterFace::SceneConnector::TaskHandler

namespace ServerInterFace::SceneConnector::AchieveHandler {
struct GetAchievementList {
    static constexpr std::string_view InterfaceName = "sceneConnector.achieveHandler.getAchievementList";
    using Reply = ServerResponseInterFace::SceneConnector::AchieveHandler::GetAchievementList;
};
BOOST_DESCRIBE_STRUCT(GetAchievementList, (), ())

struct FinishAchievement {
    static constexpr std::string_view InterfaceName = "sceneConnector.achieveHandler.finishAchievement";
    using Reply = ServerResponseInterFace::SceneConnector::AchieveHandler::FinishAchievement;
    // Both numbers are ints, so the order of the members matters: the sender fills them by
    // position, and a swap would compile.
    int achieveType = 0, achieveId = 0;
    int userGrade = 0;
};
BOOST_DESCRIBE_STRUCT(FinishAchievement, (), (achieveType, achieveId, userGrade))
}  // namespace ServerInterFace::SceneConnector::AchieveHandler

namespace ServerInterFace::SceneConnector::VipHandler {
struct GetUserVipInfo {
    static constexpr std::string_view InterfaceName = "sceneConnector.vipHandler.getUserVipInfo";
    using Reply = ServerResponseInterFace::SceneConnector::VipHandler::GetUserVipInfo;
};
BOOST_DESCRIBE_STRUCT(GetUserVipInfo, (), ())

struct GetUserVipWeekAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.vipHandler.getUserVipWeekAward";
    using Reply = ServerResponseInterFace::SceneConnector::VipHandler::GetUserVipWeekAward;
};
BOOST_DESCRIBE_STRUCT(GetUserVipWeekAward, (), ())
}  // namespace ServerInterFace::SceneConnector::VipHandler

namespace ServerPushInterface {
// What the player has now.
struct OnSendUpdateVipInfo {
    static constexpr std::string_view InterfaceName = "onSendUpdateVipInfo";
    // Whole values, not differences: the receiver replaces what it holds and must not add them to
    // it.
    int vipGrade = 0, vipExperience = 0;
};
BOOST_DESCRIBE_STRUCT(OnSendUpdateVipInfo, (), (vipGrade, vipExperience))
}  // namespace ServerPushInterface

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendGetMissionList(const ReplyTo<SceneConnector::TaskHandler::GetTaskList>& callback) {
    return Send(SceneConnector::TaskHandler::GetTaskList{}, callback);
}

inline SendHandle SendFinishMission(int taskType, const ReplyTo<SceneConnector::TaskHandler::FinishTask>& callback) {
    // The grade is copied into the request now, so a change of grade before the answer comes does
    // not alter what was sent. NetHost::instance is dereferenced without a check and must be set
    // before this call.
    return Send(SceneConnector::TaskHandler::FinishTask{taskType, NetHost::instance->player().grade}, callback);
}

inline SendHandle SendGetAchievementList(const ReplyTo<SceneConnector::AchieveHandler::GetAchievementList>& callback) {
    return Send(SceneConnector::AchieveHandler::GetAchievementList{}, callback);
}

inline SendHandle SendGetAchievementAward(int achieveType, int achieveID,
                                          const ReplyTo<SceneConnector::AchieveHandler::FinishAchievement>& callback) {
    // Claims one step. With achieveType 2, achieveID 5 and a player of grade 7, the request holds
    // 2, 5 and 7 in that order. NetHost::instance must be set here too.
    return Send(
        SceneConnector::AchieveHandler::FinishAchievement{achieveType, achieveID, NetHost::instance->player().grade},
        callback);
}

inline SendHandle SendGetVipInfo(const ReplyTo<SceneConnector::VipHandler::GetUserVipInfo>& callback) {
    return Send(SceneConnector::VipHandler::GetUserVipInfo{}, callback);
}

inline SendHandle SendGetVipAward(const ReplyTo<SceneConnector::VipHandler::GetUserVipWeekAward>& callback) {
    // No grade is sent with this claim, unlike the two above, so it does not touch
    // NetHost::instance.
    return Send(SceneConnector::VipHandler::GetUserVipWeekAward{}, callback);
}

}  // namespace ZQ::PomeloMsgSender
