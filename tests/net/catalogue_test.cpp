// The names that the servers know. A misspelt route would reach nobody, and the local server, which reads the same
// record, would not notice.

#include <gtest/gtest.h>

#include <set>
#include <sstream>

#include "net/message.h"
#include "net/registry.h"

namespace ZQ {
namespace {

constexpr std::pair<const char*, const char*> known[] = {
    {"",
     "onAcceptEnterUnion onAdd onAddedFriend onAllPlayersReady onChat onGameOver onIsKickedFromUnion onKeyFrame "
     "onLeave onMainStateChanged onMatched onReceiveAddFriendInvitation onReceiveCancelFriendGameInvitation "
     "onReceiveDeleteUserFriend onReceiveFinishVirusRecruit onReceiveFriendGameInvitation "
     "onReceiveReplyAddFriendInvitation onReceiveUnionMsg onReceivedTrumpet onSendUpdateVipInfo"},
    {"chat.chatHandler", "joinTrumpetChannel useTrumpet"},
    {"fight.fightHandler", "endFight fight getActionsHistory ready recallOnAllPlayersReadyMessage startFight"},
    {"gameConnector.entryHandler", "enterFightAreaAfterInvited enterMatchQueue reconnectFightArea"},
    {"gate.gateHandler", "getGameConnector getSceneConnector"},
    {"match.matchHandler", "cancelMatch"},
    {"scene.friendHandler",
     "cancelFriendGameInvitation chat deleteUserFriend initFriendsList replyAddFriendInvitation "
     "replyFriendGameInvitation sendAddFriendMsg sendFriendGameInvitation"},
    {"scene.unionBattleHandler", "getUnionBattleInfo"},
    {"scene.unionHandler",
     "acceptUnionGameInvitation acquireCardsDonatedToMe begCard cancelUnionGameInvitation configUnion getBegCardInfo "
     "getChatHistory getOwnUnionMembers getState giveCard handleApplyMsg initUnion sendChatMsg sendUnionGameInvitation "
     "setAnnouncement setIntegral setSomebodyPosition shareRecord"},
    {"sceneConnector.UserHandler", "getRestUpdateNicknameCount"},
    {"sceneConnector.achieveHandler", "finishAchievement getAchievementList"},
    {"sceneConnector.activityHandler",
     "acquireAccumulateActivityAward acquireAllFundAward acquireGradeFundReturn buyActivityPacks buyGradeFund "
     "buyLimitActivity getAccumulateActivity getActivityList getAllFundAwardInfo getCurrentNestedBoxAward "
     "getDynamicActivityTypes getFirstRechargeAward getGradeFundInfo getLimitActivity getNestedBoxList "
     "getNewRechargeAward getNewRechargeInfo"},
    {"sceneConnector.announcementHandler", "getAnnouncementList getChannelAnnouncementList"},
    {"sceneConnector.boxHandler", "boxList getKeysInfo openBox openBoxByKeys startUnlockBox"},
    {"sceneConnector.cardHandler",
     "cardList chooseBattleCardGroup getAllBattleCardGroupList handleRedundantCard setCardGroupCardIds "
     "setCardGroupNickname unlockBattleCardGroup upgrade"},
    {"sceneConnector.championshipHandler",
     "acquireFinalAward acquireSingleAward getFinalAwardByVictoryCount increaseLife initChampionship "
     "signUpCurrentChampionship"},
    {"sceneConnector.feedbackHandler", "feedback getRestFeedbackCountToday"},
    {"sceneConnector.friendHandler", "delete getRecommendFriendList search"},
    {"sceneConnector.gradePackHandler", "getGradePack"},
    {"sceneConnector.guideHandler", "finishGuideStep"},
    {"sceneConnector.historyHandler",
     "get1V1Record getHistory1V1List getShare1v1Record getTV1v1Record getTVList voteTVRecord"},
    {"sceneConnector.mailHandler", "getMailAward getMailList readMail"},
    {"sceneConnector.quickLoginHandler",
     "appleLoginWithUniqueID bindThirdPartyAccount checkWhiteList thirdPartyLogin verifyDeviceVersion "
     "verifyGameCenterToken"},
    {"sceneConnector.rankHandler", "getLastSeasonLeagueRankList getSeasonLeagueList rankingList seasonLeagueRankList"},
    {"sceneConnector.redeemCodeHandler", "getRedeemCodeAward"},
    {"sceneConnector.sceneHandler", "main"},
    {"sceneConnector.shopHandler",
     "acquireRouletteWeekAward buyBox buyCard buyCommonProp buyGold buyGoldTimeCard buyRoulette buyShopProps buySkin "
     "getNewShopList getRouletteInfo"},
    {"sceneConnector.signInHandler", "getList signInToday"},
    {"sceneConnector.skinHandler", "getCrystalSkinList setGlobalBattleSkinId"},
    {"sceneConnector.talentHandler", "chooseCardTalent resetCardTalent"},
    {"sceneConnector.taskHandler", "finishTask getTaskList"},
    {"sceneConnector.tavernHandler", "getList recruit"},
    {"sceneConnector.towerHandler", "endTower finishTowerWave initTower startTower"},
    {"sceneConnector.trainingHandler", "finishTrainingStep getTrainingChapterStarAward getTrainingInfo"},
    {"sceneConnector.unionHandler",
     "createUnion exitUnion getOtherUnionMembers getRecommendedUnions getUnionDetail joinUnion kickMember "
     "searchUnions"},
    {"sceneConnector.userHandler",
     "getKnapsackInfo login register updateNickname updatePassword updatePortrait userDetail"},
    {"sceneConnector.vipHandler", "getUserVipInfo getUserVipWeekAward"},
    {"sceneConnector.virusHandler", "clearVirus getRecruitAward getVirusCode getVirusList infectVirus"},
    {"version.versionHandler", "getGateServer"},
};

// Unfolds the table into full names and compares them with the registered routes. The table is
// written out by hand and not derived from the routes, as otherwise a misspelling would stand on
// both sides and go unseen. A new route therefore needs an entry here too, and a removed one must
// leave the table.
TEST(Catalogue, IsWhatTheServersKnow) {
    // Sets make the order of the table and of the registration irrelevant. They also swallow
    // duplicates, which is why the size is checked on its own.
    std::set<std::string, std::less<>> names, ours;
    for (const auto& [handler, operations] : known) {
        std::istringstream words(operations);
        // Looking at the first character tells whether there is a handler. "gate.gateHandler" with
        // "getGameConnector" becomes "gate.gateHandler.getGameConnector", while "onChat" stays as
        // it is, without a leading dot.
        for (std::string word; words >> word;) names.insert(*handler ? std::string(handler) + "." + word : word);
    }
    // Checks the table itself before it is used: a lost name, or two names fused by a missing
    // space, changes the count. Adding or removing an operation means changing this number as
    // well.
    ASSERT_EQ(names.size(), 181u);
    // The filter looks for "test" in lower case anywhere in the name. A real route that contained
    // these letters, say in "latest", would be left out on this side only and make the comparison
    // fail.
    for (const Route* route : AllRoutes())
        if (route->name.find("test") == route->name.npos) ours.emplace(route->name);  // other tests bring their own
    // Equality works in both directions. A misspelt route shows up twice, as a name too many among
    // ours and as one missing from the table.
    EXPECT_EQ(ours, names);
}

// Without one the server would book it twice.
TEST(Catalogue, EveryReportHasANumber) {
    // The rule concerns the routes flagged Resend, whose request can go out more than once. Their
    // request must have a member called exactly "reportNumber".
    for (const Route* route : AllRoutes()) {
        // The type is tested before it is called, since a route may have no request at all. Such a
        // route counts as having no number, so it would fail if it were flagged Resend.
        const bool hasNumber = route->request.type && route->request.type().FindField("reportNumber");
        // Reads as "Resend implies a number": a route without the flag passes either way. The
        // expectation does not stop the loop, so one run names all offenders.
        EXPECT_TRUE(hasNumber || !(route->flags & Protocol::Resend)) << route->name;
    }
}

}  // namespace
}  // namespace ZQ
