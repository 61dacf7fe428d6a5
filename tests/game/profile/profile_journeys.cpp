/*
 * Plays the game through its windows to test the player's own profile, the profiles of others,
 * nicknames, rankings and the ladder. The fixture names are aliases of one Journey, so they group
 * the tests and add no behaviour. A test shapes the account on the server as it logs in, taps its
 * way through windows, and compares what is shown with the client's account, the tables or fixed
 * numbers. Refusals, delays and cuts are set before the tap that sends the request they are meant
 * for. The checks of NameObstacle alone need neither a login nor a window.
 */
#include "base/names.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/host.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/profile/name/rename_ui.h"
#include "game/profile/players/player_info_ui.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/ranking.h"
#include "net/messages/user.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/session.h"
#include "server/simulated.h"
#include "server/world.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Profile = Journey;
using Rankings = Journey;
using Grades = Journey;

// Points and grade are written separately and neither is derived from the other here, so callers
// pass a pair that belongs together, such as 450 with 2 or 1400 with 4.
void LogInWith(int points, int grade) {
    LogIn([=](Server::Account& account) {
        account.info.integral = points;
        account.info.grade = grade;
    });
}

// Waits until the note has gone as well, so that a later check cannot take an old note for a new
// one. If the note never came, that failure is returned, and not one about its going.
testing::AssertionResult IsTold(const std::string& text) {
    const auto told = Toast(text);
    return told ? Gone("Notes") : told;
}

// Finds a row by the name in it, not by its place, since places shift with the points. Callers
// append the part they want, such as "/portrait".
std::string RowOf(const std::string& name) { return "RankingPanel/RankingCell{" + name + "}"; }

// ---- The own profile

TEST_F(Profile, ShowsThePlayerOnThreePages) {
    LogInWith(450, 2);
    Tap("PortraitButton");
    EXPECT_TRUE(Shows("PlayerInfoPanel/nickName", Accout::nickName()));
    EXPECT_TRUE(Sees("noGuildObj"));
    EXPECT_EQ(FindAll("cardsGrid/raritySprite").size(), 7u) << "heroes only";
    // The finger stays down until Release, and the description is there just as long; so the
    // picture has to be taken in between.
    Hold("cardsGrid/Card_Portrait");
    EXPECT_TRUE(Sees("PlayerInfoPanel/descriptionLabel"));
    Picture("profile card held");
    Release();
    EXPECT_FALSE(Find("PlayerInfoPanel/descriptionLabel"));
    Tap("copyBtn");
    EXPECT_EQ(engine::Host::Current().Pasted(), Str(Accout::numberID()));
    EXPECT_TRUE(IsTold("IDS_CopyToClipboard"));

    Tap("battleInfoTg");
    EXPECT_TRUE(Shows("battles/grade", "450"));
    // The rank follows from the points of the login: 450 gives 10 here, while the Rankings tests
    // get 11 for 405 and 7 for 1400.
    EXPECT_TRUE(Shows("rankNo", "10"));
    EXPECT_TRUE(Mentions("winProb", "100.00")) << "without a battle";
    Picture("profile battles");

    Tap("vipGiftInfoTg");
    // No way back means that the page opens at the first patron level. The next page is for level
    // 2 and has no red dot; the dot belongs to the first, whose award can be taken.
    EXPECT_FALSE(Find("lastBtn"));
    Picture("profile patron");
    Tap("nextBtn");
    EXPECT_TRUE(Mentions("vipLvlCanGetAward", "2"));
    EXPECT_FALSE(Find("patron/reddot"));
    Tap("lastBtn");
    EXPECT_TRUE(Sees("patron/reddot"));
    Tap("getAward");
    Tap("ItemPanel/back");
    EXPECT_TRUE(Sees("getWeekAwardFlag"));
    EXPECT_TRUE(Sees("patron/leftTime"));
    // Once taken, the award must not be offered again: the flag and the time left stand there, and
    // the button no longer answers.
    EXPECT_FALSE(CanTouch("getAward"));

    // Switches pages by the window's own method instead of a tap. The second flag brings the page
    // with the rank, and the false third one must hide the patron page that was open until now.
    Find("PlayerInfoPanel")->Get<PlayerInfoUI>()->SetToggleObjState(false, true, false);
    EXPECT_TRUE(Sees("rankNo"));
    EXPECT_FALSE(Find("getWeekAwardFlag"));
    Tap("close_");
}

TEST_F(Profile, ShortcutsLeadBackToIt) {
    LogIn();
    Tap("PortraitButton");
    for (const char* shortcut : {"upCardBtn", "finishMissionBtn", "donationCardBtn"}) {
        SCOPED_TRACE(shortcut);
        Tap(shortcut, 1);
        EXPECT_FALSE(Find("PlayerInfoPanel"));
        // The windows behind the shortcuts have different ways out. If the last touchable is one,
        // it is tapped, otherwise a fixed point on the screen. The profile must then be back, or
        // the next shortcut could not be tapped, hence the ASSERT.
        TapAt(Touchables().back().isWayOut ? Touchables().back().point : At(64, 698), 1);
        ASSERT_TRUE(Sees("PlayerInfoPanel"));
    }
}

TEST_F(Profile, APortraitChangesOnlyWhenTheServerAgrees) {
    // Begins with a known portrait, so that "1" further down proves that nothing has changed.
    LogIn([](Server::Account& account) { account.info.portrait = 1; });
    // Chooses a cell and leaves by the given button. A single check mark after the tap shows that
    // the mark has moved from the former portrait instead of being added.
    const auto choose = [](const char* cell, const char* button) {
        Tap("changePortBtn");
        EXPECT_EQ(FindAll("PortraitChangePanel/iconSprite").size(), 12u);
        Tap(cell);
        EXPECT_EQ(FindAll("duigouObj").size(), 1u);
        Tap(std::string("PortraitChangePanel/") + button);
    };
    Tap("PortraitButton");
    // Cells count from 0 and pictures from 1, so this would be picture 3 and the refused one
    // picture 4. The one look at the portrait after both covers the cancelled choice as well as
    // the refused one.
    choose("PortraitCell[2]", "cancletBtn");
    Announce("IDS_Network_Login_Failed");
    Refuse<UserHandler::UpdatePortrait>("IDS_Network_Login_Failed");
    choose("PortraitCell[3]", "confirmBtn");
    EXPECT_TRUE(IsTold("IDS_Network_Login_Failed"));
    EXPECT_EQ(PictureOf("PlayerInfoPanel/portrait"), "1");

    // The reply is held back so that the profile is closed before it comes. The main screen's
    // button must still change to picture 5, from cell 4, without the window that asked.
    Delay<UserHandler::UpdatePortrait>(900);
    choose("PortraitCell[4]", "confirmBtn");
    Tap("close_");
    EXPECT_TRUE(Until([] { return PictureOf("PortraitButton") == "5"; }));
    Tap("PortraitButton");
    EXPECT_EQ(PictureOf("PlayerInfoPanel/portrait"), "5");
}

TEST_F(Profile, ARefusedOrLostRequestOpensNothingAndCanBeMadeAgain) {
    LogIn();
    Refuse<UserHandler::UserDetail>("IDS_Network_Login_Failed");
    Tap("PortraitButton");
    EXPECT_TRUE(IsTold("IDS_Network_Login_Failed"));
    // This time the request is lost with the connection, not refused. After ten seconds no profile
    // may have opened by itself, and the next tap must ask anew and succeed.
    CutAt<UserHandler::UserDetail>();
    Tap("PortraitButton");
    Wait(10);
    EXPECT_FALSE(Find("PlayerInfoPanel"));
    Tap("PortraitButton");
    Tap("close_");
    // From here on each request for the details is refused, so a profile that opens can only show
    // what an earlier reply left.
    Refuse<UserHandler::UserDetail>("IDS_Network_Login_Failed", 0, always);
    Tap("PortraitButton");
    EXPECT_TRUE(Sees("PlayerInfoPanel")) << "from the cache";
}

TEST_F(Profile, ABattlesReportOpensBothWithoutShortcuts) {
    LogIn();
    // Opened once before the battle, so that details from that time are already kept. The win
    // counted at the end of the test then has to come from newer ones.
    Tap("PortraitButton");
    Tap("close_");
    StartLadderBattle();
    EndBattle(BattleResult::Win);
    Tap("GameEnd/report");
    Tap("leftPortrait");
    EXPECT_TRUE(Sees("PlayerInfoPanel"));
    // The report shows the own profile without the ways to change or leave it, unlike the one
    // opened from the main screen.
    EXPECT_FALSE(Find("upCardBtn") || Find("changePortBtn"));
    Tap("close_");
    Tap("rightPortrait");
    EXPECT_TRUE(Shows("OtherPlayerInfoPanel/nickName", TextOf("rightNickName")));
    Tap("close_");
    Tap("BattleInfoPanel/share");
    OpenWonBox();
    ASSERT_TRUE(Sees("MainUIPanel"));
    ClosePopups();
    Tap("PortraitButton");
    Tap("battleInfoTg");
    EXPECT_TRUE(Shows("winTimes", "1"));
}

// ---- Other players

TEST_F(Profile, ARankingsRowLeadsToAFriendRequest) {
    LogIn();
    Tap("RankListButton");
    Tap(RowOf("Pantalone") + "/portrait");
    EXPECT_TRUE(Shows("OtherPlayerInfoPanel/partyID", "OldGuard"));
    EXPECT_TRUE(Mentions("winProb", "62.89"));
    EXPECT_FALSE(Find("consortiaObj"));
    Tap("addFriendBtn");
    EXPECT_TRUE(IsTold("IDS_Friend_Invite"));
    // The button stays visible but dead while the request is on its way; it goes when the other
    // has accepted.
    EXPECT_TRUE(Find("addFriendBtn") && !CanTouch("addFriendBtn"));
    Tap("close_");
    Tap(RowOf("Colombina") + "/portrait");
    EXPECT_TRUE(Shows("OtherPlayerInfoPanel/nickName", "Colombina"));
    EXPECT_FALSE(Find("addFriendBtn")) << "a friend already";
    Tap("close_");
    Tap(RowOf("Pantalone") + "/portrait");
    EXPECT_TRUE(Gone("addFriendBtn")) << "he has accepted";
    Tap("close_");
    // Ends the friendship on the server alone. The client has to learn of it, which may come after
    // the window has opened, so the check waits for the button.
    OnAccount([](Server::Account& account) { Server::FriendsOf(account).clear(); });
    Tap(RowOf("Pantalone") + "/portrait");
    EXPECT_TRUE(Until([] { return CanTouch("addFriendBtn"); })) << "after the friendship";
}

TEST_F(Profile, AGuildsLeaderPromotesDemotesAndKicks) {
    LogIn([](Server::Account& account) {
        Server::FoundGuild(account, {.unionNickname = "Company", .portrait = 1, .joinType = 1});
        Server::Account& member = account.world.NewAccount();
        member.info.nickname = "Mezzetino";
        // The member joins at the Normal position, so at first there is a promotion to offer and
        // no demotion.
        Server::JoinGuildOf(account, member, ConsortiaPosition::Normal);
    });
    Tap("UnionButton");
    Tap("messageListUI/detailBtn");
    Tap("ConsortiaMemberCell{Mezzetino}");
    EXPECT_TRUE(Sees("promoteBtn"));
    EXPECT_FALSE(Find("demotionBtn"));
    Tap("promoteBtn");
    EXPECT_TRUE(Sees("demotionBtn"));
    Picture("profile of a member");
    Tap("demotionBtn");
    EXPECT_TRUE(Gone("demotionBtn"));
    // Kicking has to close the member's profile and also take his row out of the list beneath it.
    Tap("shotOffBtn");
    EXPECT_TRUE(Gone("OtherPlayerInfoPanel"));
    EXPECT_TRUE(Gone("ConsortiaMemberCell{Mezzetino}"));
}

// ---- The name

TEST(Nicknames, AreRefusedForTheirLengthOrTheirCharacters) {
    const std::string fine, length = "IDS_NickName_Length", limit = "IDS_NickName_Limit";
    // Length is counted in characters, not bytes: "小丑Pip1234" has 9 characters in 13 bytes and is
    // fine, while the ten of "abcdefghij" are too many. "abcdefghi\n" has ten too, but the note is
    // about the line break, so a forbidden character outweighs the length. Digits alone are
    // refused as well.
    const std::pair<std::string, std::string> cases[] = {
        {"", length},     {"a", length},  {"abcdefghij", length}, {"ab", fine},   {"小丑Pip1234", fine},
        {"12345", limit}, {"a b", limit}, {"abcdefghi\n", limit}, {"Zoë", limit}, {"[b]x", limit}};
    for (const auto& [name, note] : cases) {
        // A name without an obstacle gives null, which is turned into an empty text to be compared
        // with the expected note.
        const char* obstacle = RenameUI::NameObstacle(name);
        EXPECT_EQ(obstacle ? obstacle : "", note) << name;
    }
}

TEST_F(Profile, TheTutorialAsksForANameUntilOneIsFree) {
    // Puts the new account at the guide's step that asks for a name, without playing the lessons
    // before it.
    PrepareNewcomers([](Server::Account& account) { account.info.nextGuideStep = 6; });
    Start();
    Tap("channelLoginBtn");
    // The first name breaks the rules; the second keeps them but belongs to another player, who
    // also stands in the rankings. The first pair states the type, which the second, in bare
    // braces, takes over.
    for (const auto& [name, note] :
         {std::pair("12345", "IDS_NickName_Limit"), {"Scapino", "IDS_User_NicknameExisted"}}) {
        TypeInto("ReNamePanel/name", name);
        Tap("ReNamePanel/confirm");
        EXPECT_TRUE(IsTold(note));
    }
    EXPECT_TRUE(RenameUI::addRandomChar);
    std::string name;
    // The names are drawn at random, so one good name would prove little. The last of the twenty
    // stays in the field and is the one confirmed below.
    for (int i = 0; i < 20; ++i) {
        Tap("randomName", 0.05f);
        name = TextOf("ReNamePanel/name");
        EXPECT_TRUE(IsName(name, longestNickname)) << name;
    }
    Tap("ReNamePanel/confirm");
    EXPECT_TRUE(Gone("ReNamePanel"));
    EXPECT_TRUE(Shows("MainUIPanel/nickName", name));
    EXPECT_TRUE(Until([] { return UIGuideMgr::CurrentStep() != GuideName::rename; }));
    // The host must hear of the new role once, for the name that was accepted, and not for the two
    // refused attempts.
    EXPECT_EQ(std::ranges::count(engine::Host::Current().calls, "CreateRole", &engine::HostCall::method), 1);
}

// ---- Rankings

TEST_F(Rankings, ShowAllPlayersTheSeasonAndTheLastOne) {
    LogInWith(1400, 4);
    Tap("RankListButton");
    EXPECT_TRUE(Shows("RankingPanel/own/rank", "7"));
    EXPECT_EQ(PictureOf(RowOf("Dottore") + "/specialRankSprite"), "rank2");
    EXPECT_FALSE(Find("seasonRestTimeObj"));

    // The season's page needs two lists, and both are refused once. The page must stay closed and
    // keep nothing of the failure, so that the second tap asks again and opens it.
    Refuse<RankHandler::GetLastSeasonLeagueRankList>("IDS_Network_Login_Failed");
    Refuse<RankHandler::SeasonLeagueRankList>("IDS_Network_Login_Failed");
    Tap("seasonChartBtn");
    EXPECT_TRUE(IsTold("IDS_Network_Login_Failed"));
    EXPECT_FALSE(Find("seasonRestTimeObj"));
    Tap("seasonChartBtn");
    EXPECT_TRUE(Sees("seasonRestTimeObj")) << "asked for again";
    Tap("detailBtn");
    EXPECT_TRUE(Shows("RankingPanel/own/rank", IDSHelper::GetText("NOT_IN_RANK")));
    // The lists differ in length, 12 rows last season and 13 in this one, so the count also tells
    // which of them is shown.
    EXPECT_EQ(FindAll("seasonGrid/score").size(), 12u);
    Picture("last season");
    Tap("detailBtn");
    EXPECT_EQ(FindAll("seasonGrid/score").size(), 13u);
    EXPECT_TRUE(Shows("topRankCellList[2]/nameLabel", "Capitano"));
    EXPECT_TRUE(Mentions("seasonRestTimeLabel", "15")) << "days to the end of November";
    Picture("season");
    // Rows count from 0, so this scrolls to the last of the 13. Tapping the tab of the page
    // already shown must not wind the list back to its top.
    Reach("seasonGrid/RankingCell[12]/portrait");
    Tap("seasonChartBtn");
    EXPECT_TRUE(CanTouch("seasonGrid/RankingCell[12]/portrait")) << "the list that is shown stays where it is";
    Tap("seasonHelpBtn");
    Tap("HelpWindow/close");
    Tap("detailBtn");
    EXPECT_TRUE(Sees("lastSeasonObj"));
    // With 15 days left, 16 days lead past the end of the season while the window is open, and the
    // label has to change by itself.
    MoveDate(16 * day);
    EXPECT_TRUE(Shows("seasonRestTimeLabel", "IDS_Season_League_Has_Ended"));
}

TEST_F(Rankings, FollowAWonBattleWithinAMinute) {
    // 405 points put the player one place behind Rosaura, so that a single win is enough to pass
    // her.
    LogInWith(405, 2);
    Tap("RankListButton");
    EXPECT_TRUE(Shows("RankingPanel/own/rank", "11"));
    // Leaves the rankings on the season's page, which is the one they must open on after the
    // battle.
    Tap("seasonChartBtn");
    Tap("RankingPanel/backBtn");
    StartLadderBattle();
    EndBattle(BattleResult::Win);
    LeaveBattle();
    ClosePopups();
    // The ranking may be up to a minute old, so the new order is not expected before that time has
    // passed.
    MoveDate(minute);
    Tap("RankListButton");
    EXPECT_TRUE(Find("seasonChartBtn/mark") && !Find("athleticBtn/mark")) << "on the page that it was left on";
    Tap("athleticBtn");
    const std::string own = RowOf(Accout::nickName());
    EXPECT_TRUE(Shows(own + "/score", Str(Accout::intergral())));
    EXPECT_TRUE(Sees(own + "/upGreen"));
    EXPECT_TRUE(Sees(RowOf("Rosaura") + "/downRed"));
    // Passed by one player, she falls by one place.
    EXPECT_TRUE(Shows(RowOf("Rosaura") + "/rankChangeLabel", "1"));
    Reach(RowOf("Scapino") + "/portrait");
    Picture("ranking moved");
}

TEST_F(Rankings, TheSeasonsAwardsOpenAtTheOwnTier) {
    LogInWith(1200, 4);
    Tap("RankListButton");
    Tap("seasonLeagueHelpBtn");
    // The row is found by the words it shows, so the key has to be translated first.
    const std::string tier = "LeagueMatchCell{" + Text("IDS_League_4") + "}";
    EXPECT_TRUE(Sees(tier + "/highLightObj"));
    EXPECT_EQ(FindAll("highLightObj").size(), 1u);
    EXPECT_TRUE(CanTouch(tier + "/DanCell")) << "without scrolling";
    // The first award is gold and has nothing to explain; the second is a box, and its contents
    // show as long as the finger rests on it.
    Hold(tier + "/DanCell[0]");
    EXPECT_FALSE(Find("boxInfoObj")) << "gold";
    Release();
    Hold(tier + "/DanCell[1]");
    EXPECT_TRUE(Sees("boxInfoObj"));
    EXPECT_NE(TextOf("cardNumLabel"), "");
    Picture("season box");
    Release();
    EXPECT_FALSE(Find("boxInfoObj"));
    Tap("LeagueMatchInfoPanel/backBtn");
    Tap("RankingPanel/backBtn");
    Tap("Ranking_Mode");
    EXPECT_TRUE(Shows("arenaName", "IDS_League_4"));
}

TEST_F(Rankings, TheSeasonsAwardsBeginAtTheirTopForTheHighestTier) {
    LogInWith(6000, 8);
    Tap("RankListButton");
    Tap("seasonLeagueHelpBtn");
    const auto top = [] { return Reach("LeagueMatchCell{" + Text("IDS_League_9") + "}/DanCell").y; };
    // The place is measured before and after the drag. A list that had opened away from its end
    // would stay moved; this one must settle where it was, within 1.
    const float first = top();
    Picture("the highest tier");
    Drag("LeagueMatchCell[0]/DanCell", At(0, 60));
    Wait(1);
    EXPECT_NEAR(top(), first, 1);
}

// ---- The ladder

TEST_F(Grades, ArePagedThroughAndLeadToDeckAndMatch) {
    LogInWith(450, 2);
    Tap("Ranking_Mode");
    EXPECT_TRUE(Shows("arenaLevel", "IDS_Stage_2"));
    // The bar is measured from zero, not from where the grade begins: 450 of 700 fills about 0.64
    // of it. Counted from 300, where grade 2 begins, it would be 0.375.
    EXPECT_FLOAT_EQ(Find("ArenaUIPanel/progress")->Get<engine::Sprite>()->fill(), 450 / 700.0f);
    EXPECT_EQ(TextOf("ArenaUIPanel/maxScore"), TextOf("grade3/gradeLab"));
    EXPECT_TRUE(Sees("grade2/currentObj") && Sees("grade3/unlockObj"));
    // A grade already passed is marked neither as the current one nor as locked.
    EXPECT_FALSE(Find("grade1/currentObj") || Find("grade1/unlockObj"));
    // Seven taps from grade 2, though six reach the last, grade 8. The seventh must change
    // nothing, which is what the min stands for.
    for (int grade = 3; grade <= 9; ++grade) {
        Tap("ArenaUIPanel/next", 1);
        EXPECT_TRUE(Shows("arenaLevel", Str("IDS_Stage_", std::min(grade, 8))));
    }
    EXPECT_TRUE(Sees("noCardsObj"));
    Picture("ladder top");
    Tap("grade1");
    EXPECT_TRUE(Shows("arenaLevel", "IDS_Stage_1"));
    const SDGradeCard& brought = *SDGradeCard::GetElement("1");
    EXPECT_EQ(FindAll("BattleCardInfo").size(), brought.NormalCards.size() + brought.RareCards.size() +
                                                    brought.EpicCards.size() + brought.LegendCards.size());
    // At the first grade the way back has to stay where it is, as the way on does at the last.
    Tap("ArenaUIPanel/previous");
    EXPECT_TRUE(Shows("arenaLevel", "IDS_Stage_1"));
    Hold("BattleCardInfo[2]");
    EXPECT_TRUE(Shows("ArenaUIPanel/awardNameLabel", TextOf("BattleCardInfo[2]")));
    Picture("ladder card held");
    Release();

    // Left while the strip glides, it opens at the own grade with arrows that work.
    Tap("ArenaUIPanel/next", 0.05f);
    Tap("ArenaUIPanel/back");
    Tap("Ranking_Mode");
    EXPECT_TRUE(Shows("arenaLevel", "IDS_Stage_2"));
    EXPECT_EQ(FindAll("BattleCardInfo").size(), 3u);
    EXPECT_TRUE(CanTouch("ArenaUIPanel/next"));

    Tap("battleArrayBtn", 1);
    TapAt(At(64, 698));
    Tap("startBattle");
    EXPECT_TRUE(Sees("MatchingPanel"));
    SkipBalance("it ends in the queue");
}

TEST_F(Grades, EachButtonOfThePromotionLeadsOn) {
    // Sets the points just short of a grade and wins, which lifts them over it. The loop then
    // closes whatever lies before the promotion; it stops when the promotion shows or nothing is
    // left to close, and in that case the caller's next step fails.
    const auto riseFrom = [](int points) {
        OnAccount([points](Server::Account& account) { account.info.integral = points; });
        StartLadderBattle();
        EndBattle(BattleResult::Win);
        LeaveBattle();
        while (!Sees("DanUpgradePanel", 3) && Touchables().back().isWayOut) TapAt(Touchables().back().point);
    };
    LogIn();
    // Each start lies 5 points below a limit: 295 for 300, 695 for 700 and 1195 for 1200. The
    // calls have to rise in this order, since each promotion starts from the grade that the one
    // before has reached.
    riseFrom(295);
    EXPECT_TRUE(Shows("DanUpgradePanel/gradeLabel", "IDS_Grade_2"));
    Wait(3);
    Picture("promotion");
    Tap("goFightBtn");
    EXPECT_TRUE(Shows("ArenaUIPanel/currentGrade", "IDS_Grade_2"));
    riseFrom(695);
    Tap("DanUpgradePanel/close");
    EXPECT_TRUE(Gone("DanUpgradePanel"));
    ClosePopups();
    riseFrom(1195);
    Tap("goChallengeBtn");
    EXPECT_TRUE(Sees("TrainingPanel_New"));
}

}  // namespace
}  // namespace ZQ
