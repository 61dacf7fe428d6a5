/*
 * Fights battles, watches their recordings and demands that both end alike, in the state's hash as
 * well as in the result. The live outcome is read while the battle is still loaded; then the test
 * leaves, opens the history and plays the record, often faster, paused or without a connection.
 * Battles of others are put straight into the server's history, to fill the lists of the TV. The
 * last test checks how a record is put together, without the game.
 */
#include "base/files.h"
#include "base/json.h"
#include "base/text.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/match/player_mgr.h"
#include "data/tables/battle.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/app/global_mgr.h"
#include "game/match/fog_of_war_mgr.h"
#include "game/match/game_mgr.h"
#include "game/profile/records/record_model.h"
#include "hand/other_game.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/user.h"
#include "server/history.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Replays = Journey;

// The result alone could agree by chance; the hash shows whether the simulation itself took the
// same course. Two outcomes are equal if both members are.
struct Outcome {
    std::uint64_t hash;
    BattleResult result;
    bool operator==(const Outcome&) const = default;
};

// Reads the battle that is loaded now, so it has to be called before the battle is left.
Outcome OutcomeNow() { return {FightCommonMgr::instance->StateHash(), FightCommonMgr::instance->result()}; }

// The record must exist and be readable, as both results are used without asking.
Record Recorded(const char* name) { return *FromJson<Record>(*LoadText(Str("Record/", name), ".json")); }

// Between two others, of whom the first has won.
void AddBattleOfOthers(const Record& record, int grade) {
    Server::FinishedBattle battle;
    const int battleID = *ParseNumber<int>(*record.battleID);
    battle.summary = {.battleId = battleID, .canReplay = 1, .gameMode = 1};
    battle.start = {{}, record.randomSeed, record.keyFrameInterval, record.clientStartDelay, battleID};
    for (const RecordPlayer& p : record.recordPlayerList) {
        // Seat 1 is booked as the winner with 30 points, any other seat as a loser with -25,
        // whatever the recorded commands lead to. The grade comes from the caller and decides
        // under which grade the TV lists the battle.
        const int isFirst = p.seat == 1;
        battle.summary.playerList.push_back({p.numberID, *p.nickname, p.integral, p.portrait, p.seat, isFirst,
                                             isFirst ? 30 : -25, grade, 0, 0, p.isAI});
        // The start of a battle carries the cards as JSON text, while the record holds them as
        // lists.
        battle.start.playerInfoList.push_back(
            {p.numberID, *p.nickname, p.integral, p.portrait, p.seat, ToJson(p.cards), ToJson(p.defaultCards), p.isAI});
    }
    battle.commands = record.records;
    OnServer([&](Server::World& world) { Server::AddToHistory(world, battle); });
}

void AwaitReplay() {
    // The manager may not exist yet while the battle loads, so it is asked for first. Without a
    // replay the steps that follow would have nothing to act on, so the test gives up.
    if (!Until([] { return GameMgr::Instance && GameMgr::Instance->isBattleUIOpen(); })) GiveUp("no replay began");
}

// The buttons hide again while a replay runs, so each use has to call them first.
void Control(const std::string& button) {
    TapAt(At(667, 420));  // calls the buttons
    Tap("RecordGamePanel/" + button, 0.1f);
}

// Measures the speed of the simulation: frames passed while the given seconds go by. The wait
// itself goes on during a pause, so a paused replay gives 0.
int FramesIn(float seconds) {
    const int before = LockStepHelper::curFrame();
    Wait(seconds);
    return LockStepHelper::curFrame() - before;
}

void OpenHistory() {
    // The main window can already be there under the loading screen, where a tap would not reach
    // it; so both conditions count.
    if (!Until([] { return Find("MainUIPanel") && !Find("LoadUI"); })) GiveUp("the main window does not come");
    ClosePopups();
    Tap("RecordButton");
}

// Serves live battles and replays alike, so that both are read at the same moment, with the end
// window open.
Outcome FightToTheEnd() {
    PlayToTheEnd();
    EXPECT_TRUE(Sees("GameEnd"));
    return OutcomeNow();
}

TEST_F(Replays, TwoPlayersFindTheirBattleAndWatchItToTheBit) {
    LogIn();
    OtherGame bob;
    // The other player queues first, so that the ladder match started next in this game finds him
    // and not a simulated opponent.
    const std::string bobsName = bob.Do([] {
        LogIn();
        BeginLadderMatch();
        return Accout::nickName();
    });
    StartLadderBattle();
    bob.Do([] { AwaitBattle(); });
    // Troops and a phrase are commands that the record has to bring back; without them there would
    // be little to compare.
    BuildTroops(4);
    Tap("Talk");
    Tap("TalkPhrase[2]");
    const Outcome live = FightToTheEnd();
    ASSERT_TRUE(IsWin(live.result));
    // Each side's outcome is kept for itself, since a replay is compared with what the same player
    // saw live.
    const Outcome bobsLive = bob.Do([] { return OutcomeNow(); });
    LeaveBattle();
    const int points = Accout::intergral();

    OpenHistory();
    // The account began without points, so the gain of this win equals all that it has now.
    EXPECT_TRUE(Mentions("RecordCell/changeIntergradeLabel", Str("+", points)));
    EXPECT_TRUE(Shows("RecordCell/rightUserNickName", bobsName));
    Tap("competitorBtn");
    EXPECT_TRUE(Shows("OtherPlayerInfoPanel/nickName", bobsName));
    Tap("close_");
    // The refused request must leave the list open, for the same button is tapped again and then
    // leads to the profile.
    Refuse<UserHandler::UserDetail>();
    Tap("selfPortraitBtn");
    EXPECT_TRUE(Toast("IDS_Network_Login_Failed"));
    EXPECT_TRUE(Gone("Notes"));
    Tap("selfPortraitBtn");
    EXPECT_TRUE(Gone("RecordPanel"));
    Tap("PlayerInfoPanel/close_");
    Tap("selfPortraitBtn");
    // Closing the profile led back to the list before. Now the player goes elsewhere by a
    // shortcut, and a profile opened later must close to the main screen instead.
    Tap("finishMissionBtn");
    Tap("MissionPanel/missionBtn");
    Tap("UnFinished_IDS_Mission_1/goForward");
    ClosePopups();
    Tap("PortraitButton");
    Tap("PlayerInfoPanel/close_");
    EXPECT_TRUE(IsOnMainScreen()) << "the list was left for good";
    Tap("RecordButton");
    Tap("RecordCell/view");
    AwaitReplay();
    EXPECT_EQ(PlayerMgr::instance->ownPlayer()->numberID(), Accout::numberID());
    EXPECT_FALSE(FogOfWarMgr::instance->enableFogOfWar);
    // Phrases count from 0, so the third one that was tapped, index 2, is heard again as
    // IDS_Taunt_3; the other player sees it on his opponent's side.
    EXPECT_TRUE(Shows("ownTalk", "IDS_Taunt_3"));
    Control("TimeScale");
    EXPECT_EQ(FightToTheEnd(), live);
    // A replay ends with the points of the live battle and must not book them a second time, which
    // is checked again after leaving.
    EXPECT_TRUE(Shows("GameEnd/currentIntegral", Str(points)));
    Tap("GameEnd/report");
    Tap("BattleInfoPanel/share");
    OpenHistory();
    EXPECT_EQ(Accout::intergral(), points);

    const Outcome bobsReplay = bob.Do([] {
        LeaveBattle();
        OpenHistory();
        // A defeat has two names, depending on how clear it was, and the test does not settle
        // which it will be.
        EXPECT_TRUE(TextOf("RecordCell/result") == Text("IDS_Lose") ||
                    TextOf("RecordCell/result") == Text("IDS_PerfectLose"));
        Tap("RecordCell/view");
        AwaitReplay();
        EXPECT_TRUE(Shows("competitorTalk", "IDS_Taunt_3"));
        // Two taps give fourfold speed, one tap above gave double; neither may change the outcome.
        Control("TimeScale");
        Control("TimeScale");
        return FightToTheEnd();
    });
    EXPECT_EQ(bobsReplay, bobsLive);
}

TEST_F(Replays, FollowSpeedAndPauseAndOutliveTheConnection) {
    LogIn();
    // The connection is lost as the list is asked for: the window must open empty. The ten seconds
    // leave time to connect again before the battle.
    CutAt<Protocol::ServerInterFace::SceneConnector::HistoryHandler::GetHistory1V1List>();
    Tap("RecordButton");
    EXPECT_TRUE(Sees("noBattleLogObj"));
    Wait(10);
    Tap("RecordPanel/back");
    StartLadderBattle();
    BuildTroops(1);
    const Outcome live = FightToTheEnd();
    LeaveBattle();
    OpenHistory();
    Picture("own battles");
    Tap("RecordCell/view");
    AwaitReplay();
    const int normal = LockStepHelper::frameEachSecond();
    EXPECT_NEAR(FramesIn(1), normal, 2);
    // The button goes round from 1 to 2, 4 and back to 1. The fourth tap leaves the replay at
    // double speed, which the steps below count on.
    for (const int speed : {2, 4, 1, 2}) {
        Control("TimeScale");
        EXPECT_EQ(PictureOf("TimeScale"), Str(speed));
        EXPECT_NEAR(FramesIn(1), speed * normal, 3);
    }
    Control("Pause");
    // A tap on the speed must neither end the pause nor be remembered: after it the replay still
    // runs at 2, so 4 seconds give 8 times the normal frames. At speed 4 it would be 16 times.
    Control("TimeScale");
    EXPECT_EQ(FramesIn(8), 0);
    EXPECT_TRUE(CanTouch("RecordGamePanel/Pause")) << "the buttons stay while it stands";
    Picture("replay paused");
    Control("Pause");
    // All commands are there when the replay begins, so it must run on to the same end without the
    // server.
    Cut();
    EXPECT_NEAR(FramesIn(4), 8 * normal, 4);
    EXPECT_FALSE(CanTouch("RecordGamePanel/Pause"));
    EXPECT_EQ(FightToTheEnd(), live);
    LeaveBattle();

    OpenHistory();
    Tap("RecordCell/view");
    AwaitReplay();
    // The last replay ran at double speed, but a new one has to begin at the normal one.
    EXPECT_NEAR(FramesIn(1), normal, 2);
    Control("Pause");
    // Closed during the pause, the replay has to give the game its normal time back, or the main
    // screen would stand still.
    Control("Close");
    EXPECT_TRUE(Sees("MainUIPanel"));
    EXPECT_EQ(engine::Time().scale, 1);
    EXPECT_FALSE(GameMgr::Instance);
}

TEST_F(Replays, TheTVListsGradesAndCountsViewsAndLikes) {
    LogIn();
    const Record duel = Recorded("Duel");
    // Six battles, one more than the player may like.
    for (int i = 0; i < 6; ++i) AddBattleOfOthers(duel, 2);
    Tap("RecordButton");
    Tap("tvBtn");
    EXPECT_TRUE(Sees("noTVObj"));
    // At the first grade the way back does nothing. Eight taps forward then end at grade 8, as the
    // last finds no ninth, and six back lead to 2, where the battles are.
    Tap("previousGrad");
    EXPECT_TRUE(Shows("titleLable", "IDS_OneVersesOne1"));
    for (int i = 0; i < 8; ++i) Tap("nextGrad");
    EXPECT_TRUE(Shows("titleLable", "IDS_OneVersesOne8"));
    for (int i = 0; i < 6; ++i) Tap("previousGrad");
    for (int row = 0; row < 5; ++row) {
        Tap(Str("TVCell[", row, "]/likeBtn"));
        EXPECT_TRUE(Shows(Str("TVCell[", row, "]/likesNum"), "1"));
        // The second vote for the same battle is tried in the first row only. It must not use up
        // one of the five likes, or the fifth row would be refused.
        if (row > 0) continue;
        Tap("TVCell[0]/likeBtn");
        EXPECT_TRUE(Toast("IDS_TV_AlreadyVoted"));
        EXPECT_TRUE(Gone("Notes"));
    }
    Picture("featured battles");
    Tap("TVCell[5]/likeBtn");
    EXPECT_TRUE(Toast("IDS_TV_VoteCountOver"));
    Tap("RecordPanel/back");
    Tap("RecordButton");
    // The window opens on the own battles again, not on the TV where it was left.
    EXPECT_TRUE(Sees("noBattleLogObj"));

    const auto openSecondGrade = [] {
        Tap("tvBtn");
        Tap("nextGrad");
    };
    openSecondGrade();
    Tap("TVCell[0]/view");
    AwaitReplay();
    Control("TimeScale");
    Control("TimeScale");
    // Waits for whichever comes first, so that a replay without the announcement ends the wait
    // early; the next line then tells the two apart.
    EXPECT_TRUE(Until([] { return Find("FirstBlood") || GameMgr::Instance->gameOver(); }, 200));
    EXPECT_FALSE(GameMgr::Instance->gameOver()) << "no announcement came";
    Control("Close");
    OpenHistory();
    openSecondGrade();
    // A view counts even though the replay was closed before its end, and the like has stayed.
    EXPECT_TRUE(Shows("TVCell[0]/viewNum", "1"));
    EXPECT_TRUE(Shows("TVCell[0]/likesNum", "1"));

    Tap("TVCell[0]/view");
    AwaitReplay();
    // Goes back to the login in the middle of a paused replay, the hardest moment to clear up:
    // battle, buttons and stopped time must all be gone.
    Control("Pause");
    GlobalMgr::instance->BackToLogin();
    EXPECT_TRUE(Sees("LoginPanel"));
    EXPECT_FALSE(GameMgr::Instance || Find("RecordGamePanel"));
    EXPECT_EQ(engine::Time().scale, 1);
    SkipBalance("it ends at the login");
}

TEST_F(Replays, RandomCardsOfAChampionshipComeAsTheyCame) {
    LogIn();
    Tap("Adventure_Mode");
    Tap("ChampionshipPanel/erollBtn");
    Tap("JoinChampionshipPanel/enrollBtn");
    Tap("ChampionshipGamePanel/matchBtn");
    AwaitBattle();
    // If another battle came up, no random cards would be tested, and the test could pass for
    // nothing.
    ASSERT_EQ(GameMgr::Instance->sdbattle()->Name, "IDS_Battle_CupRandom");
    EXPECT_GT(BuildTroops(2), 0);
    // The live championship ends with a window of its own, so FightToTheEnd, which expects
    // GameEnd, fits just the replay below.
    PlayToTheEnd();
    const Outcome live = OutcomeNow();
    Tap("ChampionshipGameEnd/confirm");
    ASSERT_TRUE(Until([] { return Find("ChampionshipGamePanel") && !Find("LoadUI"); }));

    Tap("tvBtn");
    EXPECT_TRUE(Shows("leftChampionshipPlayer", Accout::nickName()));
    Tap("TVCell/view");
    AwaitReplay();
    Control("TimeScale");
    EXPECT_EQ(FightToTheEnd(), live);
    Wait(4);
    Picture("end of a replayed championship");
    LeaveBattle();
}

TEST_F(Replays, ARecordThatIsNoBattleLeadsBackToTheMainScreen) {
    LogIn();
    AddBattleOfOthers(Recorded("Duel"), 1);
    Tap("RecordButton");
    Tap("tvBtn");
    Hand::Refuse<HistoryHandler::GetTV1v1Record>("IDS_Network_Login_Failed");
    Tap("TVCell/view");
    EXPECT_TRUE(Toast("IDS_Network_Login_Failed"));
    EXPECT_TRUE(Gone("Notes"));
    Announce("cards");
    // The reply reports success but names no players, so the refusal above does not cover it. The
    // game has to notice by itself that no battle can be made of it, and leave none half begun.
    Hand::Answer<HistoryHandler::GetTV1v1Record>(R"({"code": 1, "playerRecordList": []})");
    Tap("TVCell/view");
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    EXPECT_TRUE(Sees("MainUIPanel"));
    EXPECT_FALSE(GameMgr::Instance);
}

TEST(RecordAssembly, TakesTheEntrysPlayersWithTheFirstCardsThatNameThem) {
    Protocol::History1V1 entry{.battleId = 3};
    entry.playerList = {{.numberID = 8, .seat = 2}, {.numberID = 7, .seat = 1}, {.numberID = 6}};
    HistoryReply::Get1V1Record reply;
    // Player 9 is not in the entry and is passed over, 7 comes twice and keeps the first cards, 8
    // has an empty list, and 6 is missing.
    reply.playerRecordList = {{9, R"(["9"])", "[]"}, {7, R"(["1"])", "[]"}, {7, R"(["2"])", "[]"}, {8, "[]", "[]"}};
    const Record record = AssembleRecord(entry, reply);
    EXPECT_EQ(record.battleID, "3");
    ASSERT_EQ(record.recordPlayerList.size(), 3u);
    // The players keep the entry's order, 8, 7, 6. An empty list of cards is still present, while
    // a player whom the reply does not name has none at all.
    EXPECT_TRUE(record.recordPlayerList[0].cards.present());
    EXPECT_EQ(record.recordPlayerList[1].cards, std::vector<std::string>{"1"});
    EXPECT_FALSE(record.recordPlayerList[2].cards.present());
}

}  // namespace
}  // namespace ZQ
