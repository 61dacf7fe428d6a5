/*
 * Answers what a player asks about daily missions, achievement chains and the VIP grade. Other
 * server code reports deeds through Count, which keeps them with the account for the day; listing
 * and claiming both compare those counts with the goals in the data tables. A claim checks the
 * progress again, marks the mission or step as claimed, adds VIP experience and then hands over
 * the awards. That experience can raise the VIP grade, which is itself the progress of one
 * achievement chain, so claims here can complete steps there.
 */
#include "server/mission.h"

#include <set>

#include "base/text.h"
#include "data/tables/activities.h"
#include "net/messages/mission.h"
#include "server/awards.h"
#include "server/career.h"
#include "server/daily.h"
#include "server/friend.h"
#include "server/holdings.h"
#include "server/refusals.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using AchieveStep = Protocol::ServerResponseInterFace::SceneConnector::AchieveHandler::AchieveStep;
using Protocol::Award;

// Reached through Daily<Deeds>::Today, so counts and claims belong to the same day and lapse
// together.
struct Deeds {
    static constexpr std::string_view keptAs = "deeds";
    std::map<Deed, int> counts;
    std::set<int> claimed;  // missions
};
BOOST_DESCRIBE_STRUCT(Deeds, (), (counts, claimed))

struct Vip {
    static constexpr std::string_view keptAs = "vip";
    int experience = 0;
    // Starts at 0, a moment long past, so an account that has not claimed yet finds its award due.
    long long nextWeekAward = 0;  // ms since 1970
};
BOOST_DESCRIBE_STRUCT(Vip, (), (experience, nextWeekAward))

// The chain of achievements whose steps are the VIP grades.
constexpr int vipChain = 6;

// Text that does not parse as a number becomes 0 instead of failing.
int NumberOf(const std::string& id) { return ParseNumber<int>(id).value_or(0); }

int MissionProgress(Account& account, MissionType type) {
    // Reading a deed that has not been counted today adds it to the map with the value 0.
    auto& counts = account.Of<Daily<Deeds>>().Today(account.world).counts;
    switch (type) {
        case MissionType::UpgradeCard:
            return counts[Deed::UpgradeCard];
        case MissionType::FinishMatch:
            return counts[Deed::FinishBattle];
        // Both missions read the same count and differ by the goal in their rows, so one victory
        // advances both.
        case MissionType::WinOneMatch:
        case MissionType::WinFiveMatch:
            return counts[Deed::WinBattle];
        case MissionType::OneFriendMatch:
            return counts[Deed::FriendBattle];
        case MissionType::HeroTest:
            return counts[Deed::ClimbTower];
        // Not a counted deed: the progress is whatever the account's holdings say at the moment of
        // asking.
        case MissionType::MonthCard:
            return HoldsTimeCard(account, PropsType::JewelCard);
    }
    // A mission type without a case makes no progress, so with a goal of 1 or more it is listed
    // but cannot be claimed.
    return 0;
}

// Just the first number of the detail counts; a row without any asks for one.
int GoalOf(const List<int>& detail) { return detail.empty() ? 1 : detail.front(); }

// What missions and the steps of chains have in common.
template <class Told, class Row>
Told Describe(const Row& row, int goal, int progress) {
    Told told;
    told.iconName = row.IconName;
    told.name = row.Name;
    told.description = row.Description;
    told.enterBtn = row.EnterBtn;
    told.vipExp = row.VipExp;
    told.detail = goal;
    // Capped at the goal, so 7 victories towards 5 are told as 5 of 5. ClaimAchievement relies on
    // this pair: a step is unfinished as long as currentDetail is below detail.
    told.currentDetail = std::min(progress, goal);
    told.processFlag = 1;
    return told;
}

TaskHandler::GetTaskList::Reply ListMissions(Session& session, const TaskHandler::GetTaskList&) {
    Account& account = *session.account;
    TaskHandler::GetTaskList::Reply reply{Done, {}, Str(NextDay(session.world))};
    // Set before the loop, so that the list counts as present even when each mission has been
    // claimed and nothing is added.
    reply.taskList.present(true);
    const auto& claimed = account.Of<Daily<Deeds>>().Today(session.world).claimed;
    for (const SDMission& row : SDMission::GetDataList()) {
        const int type = NumberOf(row.Id), goal = GoalOf(row.Detail);
        if (claimed.contains(type)) continue;
        const int progress = MissionProgress(account, static_cast<MissionType>(type));
        // Describe fills what missions share with achievement steps; the type and the awards are
        // added through the reference to the new entry.
        auto& task = reply.taskList.emplace_back(Describe<TaskHandler::GetTaskList::Reply::Task>(row, goal, progress));
        task.type = type;
        task.awardList = AwardsOf(row.AwardList);
    }
    return reply;
}

TaskHandler::FinishTask::Reply ClaimMission(Session& session, const TaskHandler::FinishTask& request) {
    Account& account = *session.account;
    const SDMission* row = SDMission::GetElement(Str(request.taskType));
    auto& claimed = account.Of<Daily<Deeds>>().Today(session.world).claimed;
    // The order matters: the row must be known to exist before its detail is read. The progress is
    // worked out anew, so a claim does not depend on what the client was last told.
    if (!row || claimed.contains(request.taskType) ||
        MissionProgress(account, static_cast<MissionType>(request.taskType)) < GoalOf(row->Detail))
        return Refuse(notPossible);
    // From here on a repeated request is refused until the day changes.
    claimed.insert(request.taskType);
    GainVipExperience(account, row->VipExp);
    return {Done, HandOver(account, AwardsOf(row->AwardList))};
}

// A chain stands at its first step that is not claimed yet.
struct Chains {
    static constexpr std::string_view keptAs = "achievements";
    // The count is also the index of the current step: with 2 steps claimed, the chain stands at
    // index 2, its third step.
    std::map<int, std::size_t> claimed;  // steps by chain
};
BOOST_DESCRIBE_STRUCT(Chains, (), (claimed))

struct Step : AchieveStep {
    // Kept beside the message part because the list and the claim reply carry the awards in fields
    // of their own.
    List<Award> awards;
};

// None: the chain has ended, or there is no such chain.
std::optional<Step> CurrentStep(Account& account, int chain) {
    const SDAchievementType* steps = SDAchievementType::GetElement(Str(chain));
    if (!steps) return std::nullopt;
    const bool isVip = chain == vipChain;  // one row describes all of its steps
    // Looking up the chain adds an entry with 0 when there is none. The chain number can come
    // straight from a request, so this waits until the chain is known to exist.
    const std::size_t claimed = account.Of<Chains>().claimed[chain];
    // The VIP chain is as long as the table of VIP grades, the others as long as their own list of
    // achievements.
    if (claimed >= (isVip ? SDVipExp::GetDataList().size() : steps->Aid.size())) return std::nullopt;
    const SDAchievement* row = SDAchievement::GetElement(steps->Aid.at(isVip ? 0 : claimed));
    if (!row) return std::nullopt;

    // A chain without a case below keeps a progress of 0.
    int progress = 0, goal = GoalOf(row->Detail);
    List<Award> awards = AwardsOf(row->AwardList);
    switch (chain) {
        case 1:
            progress = account.Of<Career>().victories;
            break;
        case 2:
            progress = static_cast<int>(HoldingsOf(account).cards.size());
            break;
        case 3:
            progress = static_cast<int>(FriendsOf(account).size());
            break;
        // The claimed count picks a row of the VIP table, whose grade is the goal and whose award
        // replaces that of the achievement row. With 2 steps claimed, the third row is the current
        // one, so the order of the rows is the order of the steps.
        case vipChain: {
            const SDVipExp& grade = SDVipExp::GetDataList()[claimed];
            progress = account.info.vipGrade;
            goal = grade.VipGrade;
            awards = AwardsOf(grade.Award);
            break;
        }
        default:
            break;
    }
    Step step{Describe<AchieveStep>(*row, goal, progress), std::move(awards)};
    step.type = chain;
    // The VIP steps share one achievement row and so one Id; the grade to reach tells them apart
    // instead.
    step.achieveId = isVip ? goal : NumberOf(row->Id);
    return step;
}

AchieveHandler::GetAchievementList::Reply ListAchievements(Session& session,
                                                           const AchieveHandler::GetAchievementList&) {
    AchieveHandler::GetAchievementList::Reply reply{Done, {}};
    reply.achievementList.present(true);
    // Chains that have ended yield no step and are left out.
    for (const SDAchievementType& chain : SDAchievementType::GetDataList())
        if (const auto step = CurrentStep(*session.account, NumberOf(chain.Id)))
            reply.achievementList.push_back({*step, step->awards});
    return reply;
}

AchieveHandler::FinishAchievement::Reply ClaimAchievement(Session& session,
                                                          const AchieveHandler::FinishAchievement& request) {
    Account& account = *session.account;
    const auto step = CurrentStep(account, request.achieveType);
    // The request must name the step at which the chain stands now. A request sent twice therefore
    // does not claim the following step, whose id differs.
    if (!step || step->achieveId != request.achieveId || step->currentDetail < step->detail) return Refuse(notPossible);
    // Both this and the experience come before the next CurrentStep: the first moves the chain on,
    // the second may raise the grade that the VIP chain reports as progress.
    ++account.Of<Chains>().claimed[request.achieveType];
    GainVipExperience(account, step->vipExp);
    AchieveHandler::FinishAchievement::Reply reply{Done, {}, HandOver(account, step->awards), {}};
    if (const auto next = CurrentStep(account, request.achieveType)) {
        // Overwrites the step part of the reply with the next step. When the chain has ended, that
        // part keeps its default values.
        static_cast<AchieveStep&>(reply) = *next;
        reply.nextAwardList = next->awards;
    }
    return reply;
}

VipHandler::GetUserVipInfo::Reply TellVip(Session& session, const VipHandler::GetUserVipInfo&) {
    Vip& vip = session.account->Of<Vip>();
    const long long now = session.world.now();
    const bool isDue = !session.world.Left(vip.nextWeekAward, weekLength);
    VipHandler::GetUserVipInfo::Reply reply{Done, session.account->info.vipGrade, vip.experience};
    // While the award is due, this names the time that would follow from a claim made now. Nothing
    // is stored until ClaimWeekAward runs.
    reply.nextWeekAwardTime = Str(isDue ? now + weekLength : vip.nextWeekAward);
    reply.isAllowGetWeekAwardNow = isDue;
    return reply;
}

VipHandler::GetUserVipWeekAward::Reply ClaimWeekAward(Session& session, const VipHandler::GetUserVipWeekAward&) {
    Account& account = *session.account;
    Vip& vip = account.Of<Vip>();
    const SDVipExp* row = SDVipExp::GetElement(Str(account.info.vipGrade));
    // A VIP grade without a row in the table has no weekly award.
    if (!row || session.world.Left(vip.nextWeekAward, weekLength)) return Refuse(notPossible);
    // The week runs from the claim and not from a fixed weekday, so claiming late moves the later
    // awards back too.
    vip.nextWeekAward = session.world.now() + weekLength;
    return {Done, Str(vip.nextWeekAward), HandOver(account, AwardsOf(row->WeekAward))};
}

}  // namespace

void Count(Account& account, Deed deed) { ++account.Of<Daily<Deeds>>().Today(account.world).counts[deed]; }

// Nothing is pushed when there is nothing to gain. Otherwise the grade becomes the highest whose
// experience has been reached, whatever the order of the rows, and is not lowered. If grades 1 and
// 2 need 100 and 300, going from 90 to 310 gives grade 2 at once.
void GainVipExperience(Account& account, int experience) {
    if (experience <= 0) return;
    int& total = account.Of<Vip>().experience;
    total += experience;
    for (const SDVipExp& row : SDVipExp::GetDataList())
        if (total >= row.Experience) account.info.vipGrade = std::max(account.info.vipGrade, row.VipGrade);
    // Sent also when the grade stays the same, since the total has changed.
    Push(account, Protocol::ServerPushInterface::OnSendUpdateVipInfo{account.info.vipGrade, total});
}

void AnswerMission() {
    Handle<TaskHandler::GetTaskList>(ListMissions);
    Handle<TaskHandler::FinishTask>(ClaimMission);
    Handle<AchieveHandler::GetAchievementList>(ListAchievements);
    Handle<AchieveHandler::FinishAchievement>(ClaimAchievement);
    Handle<VipHandler::GetUserVipInfo>(TellVip);
    Handle<VipHandler::GetUserVipWeekAward>(ClaimWeekAward);
}

}  // namespace ZQ::Server
