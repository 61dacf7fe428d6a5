/*
 * Checks the mission, achievement, sign-in and inviter models by themselves, filling each with a
 * small handmade reply and asking what it makes of it, with no window or server involved.
 */
#include <gtest/gtest.h>

#include "game/activities/codes/popularize_model.h"
#include "game/activities/missions/achievement_model.h"
#include "game/activities/missions/mission_model.h"
#include "game/activities/sign_in/sign_activity_model.h"

namespace ZQ {
namespace {

TEST(ActivitiesRules, OnlyTheFirstTaskOfABoxsKindIsSetApart) {
    MissionModel::Reply reply;
    // Types 3 and 5 are the boxes. The first task of each is set apart, so of the two of type 3
    // the one with detail 2 stays in the list. The finished box is no new award for that list.
    reply.taskList = {{.type = 5, .detail = 5, .currentDetail = 5}, {.type = 3, .detail = 1}, {.type = 3, .detail = 2}};
    MissionModel model;
    model.InitModelList(reply);
    ASSERT_TRUE(model.TempTask(3) && model.TempTask(5));
    EXPECT_EQ(model.TempTask(3)->detail, 1);
    ASSERT_EQ(model.taskList().size(), 1u);
    EXPECT_EQ(model.taskList().front()->detail, 2);
    EXPECT_FALSE(model.GetIsNewAward());

    model.FinishTask(5);  // a box
    EXPECT_EQ(model.taskList().size(), 1u);
}

TEST(ActivitiesRules, AClaimedStageGivesWayToTheNextOrToNothing) {
    AchievementModel::Reply reply;
    // The result follows the listed stage of type 6: 4 while 5 of 5 waits to be claimed, 3 at 3 of
    // 6, and -1 once no stage is left.
    reply.achievementList.push_back({{.type = 6, .detail = 5, .currentDetail = 5}});
    AchievementModel model;
    model.InitModelList(reply);
    EXPECT_EQ(model.GetCurLVAchievement(), 4);

    AchievementModel::Claim next{{}, {.type = 6, .detail = 6, .currentDetail = 3}};
    next.nextAwardList.present(true);  // a stage without awards is still a stage
    model.ReplaceOneAchievement(6, 0, next);
    model.ReplaceOneAchievement(5, 0, {});  // not listed
    EXPECT_EQ(model.GetCurLVAchievement(), 3);

    model.ReplaceOneAchievement(6, 0, {});
    EXPECT_EQ(model.GetCurLVAchievement(), -1);
}

// If he can still sign, today is the first unsigned day: 3 signed give day 4, and 4 of 4 give
// none. If he can't, it is the last signed day, so 3 give day 3, and day 1 if none is signed.
TEST(ActivitiesRules, WhichDayIsTodays) {
    const struct {
        int signedDays, canSign, today;  // of four days; 0: none
    } cases[] = {{0, 1, 1}, {3, 1, 4}, {4, 1, 0}, {0, 0, 1}, {1, 0, 1}, {3, 0, 3}, {4, 0, 4}};
    for (const auto& [signedDays, canSign, today] : cases) {
        SignActivityModel::Month month;
        month.todayCanSignInFlag = canSign;
        for (int number = 1; number <= 4; ++number) month.signInData.push_back({number, number <= signedDays});
        SignActivityModel model;
        model.SetMonth(month);
        EXPECT_EQ(model.todaySignData ? model.todaySignData->day : 0, today) << signedDays << " signed, " << canSign;
    }
}

TEST(ActivitiesRules, AnInvitersMissionWithoutFollowUpGoes) {
    PopularizeModel model;
    model.virusList = {{.virusType = 2, .virusId = 7}, {.virusType = 1, .virusId = 8}};
    // Counts for type 1 alone, so the entry of type 2 stays unfinished and the award comes from id
    // 8.
    model.ReceiveFinishVirusRecruit(1, 4);
    EXPECT_EQ(model.virusList[0].isFinish, 0);
    EXPECT_TRUE(model.IsPopularizeAward());

    PopularizeModel::FollowUp none;
    // No next id means that the entry is removed rather than replaced, after which its id is no
    // longer found.
    none.nextVirusId = -1;
    model.ClearVirus(model.GetVirusIndexAwardByVirusID(8), none);
    EXPECT_EQ(model.GetVirusIndexAwardByVirusID(8), -1);  // a second reply pays nothing
    EXPECT_FALSE(model.IsPopularizeAward());
}

}  // namespace
}  // namespace ZQ
