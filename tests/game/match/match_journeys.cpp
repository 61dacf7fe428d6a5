/*
 * Plays ladder and debug battles from login through the queue and the fight back to the main
 * screen, and compares what the screen shows with the account on the server. The four fixture
 * names are aliases of one class, so they merely group the tests. Who comes first into the queue
 * gets the left seat, hence the order of Rival and BeginLadderMatch matters. A battle has to be
 * awaited before orders are given, and must be decided or played to its end before LeaveBattle.
 */
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/player_command.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character.h"
#include "battle/units/character_mgr.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "game/app/login_helper.h"
#include "game/core/effects/effect_helper.h"
#include "game/match/building_model.h"
#include "game/match/fog_of_war_mgr.h"
#include "game/match/game_mgr.h"
#include "hand/other_game.h"
#include "hud/board_steps.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "server/battle.h"
#include "server/outside_player.h"
#include "server/world.h"

namespace ZQ {
namespace {

using Protocol::ServerInterFace::GameConnector::EntryHandler::EnterMatchQueue;
namespace FightRoute = Protocol::ServerInterFace::Fight::FightHandler;
namespace Pushed = Protocol::ServerPushInterface;

using Matching = Journey;
using Ladder = Journey;
using BattleReturn = Journey;
using DebugBattles = Journey;

GameStateType StateNow() { return GameStateController::instance->curStateType(); }

// 600'000 milliseconds are the 600 seconds that the matching panel later shows as expected time.
// Within that span the server supplies no opponent of its own, so a test can cancel at leisure or
// bring its own Rival or second game.
void LetNobodyJoin() {
    OnServer([](Server::World& world) { world.Transient<Server::BattleWaits>().opponent = 600'000; });
}

// The three conditions are checked in the order in which the way back happens, and the first that
// fails is returned. Until yields a plain bool, so the middle one adds the screen's content as its
// message.
testing::AssertionResult IsBackAtTheLadder() {
    if (const auto gone = Gone("MatchingPanel"); !gone) return gone;
    if (!Until([] { return StateNow() == GameStateType::MainUI; })) return testing::AssertionFailure() << Screen();
    return Sees("startBattle");
}

// An opponent without a game, who waits in the queue and so gets the left seat.
struct Rival {
    // The queue is entered on construction, so the place of the declaration decides the seats:
    // before BeginLadderMatch the rival sits on the left, after it the game does. Both connections
    // exist by then, since members are built before the constructor's body runs.
    Rival() { fight.Ask(EnterMatchQueue{scene.info.numberID, 1}); }
    // Plays the handshake that a real game would: matched, ready, all ready, start. It needs the
    // tested game in the queue already, or there is nobody to be matched with. A failed ASSERT
    // returns from here and not from the calling test, which then goes on to AwaitBattle.
    void Start() {
        ASSERT_TRUE(fight.Hear<Pushed::OnMatched>());
        fight.Ask(FightRoute::Ready{});
        ASSERT_TRUE(fight.Hear<Pushed::OnAllPlayersReady>());
        fight.Ask(FightRoute::StartFight{});
    }

    // Sends a battle order as the rival's game would, with the command type as its integer value.
    // The meaning of the parameters depends on the type: creating a building takes a slot and a
    // second number, selling it takes the slot.
    void Order(PlayerCommandType type, std::vector<int> parameters) {
        fight.Tell(FightRoute::Fight{0, static_cast<int>(type), std::move(parameters)});
    }

    // The named connection supplies the player's number and the other one carries the queue and
    // the battle. Leaving with fight therefore drops the opponent out of the match while scene
    // stays.
    Outside::Player scene{Outsiders(), "rival"}, fight{Outsiders()};
};

// Of the buildings of one side, how many the fog hides.
int HiddenBuildings(bool own) {
    // Comparing the team test with own lets one predicate serve both sides: true counts the
    // player's buildings, false those of the opponent. The fog is asked about the position of the
    // visible figure.
    return static_cast<int>(std::ranges::count_if(BuildingMgr::instance->buildingList(), [own](const Building* each) {
        // The cast is unchecked and relies on each building's look being a BuildingModel.
        const engine::Node* figure = static_cast<BuildingModel&>(each->look()).model();
        return (each->teamNum() == PlayerMgr::instance->ownTeam()->teamNum()) == own &&
               FogOfWarMgr::instance->CheckIsInFogOfWar(figure->position());
    }));
}

int EffectsShown() {
    int count = 0;
    // Goes through the top nodes and everything below them, and adds one for each effect whose
    // spawn is not zero.
    for (const engine::Node* top : engine::Node::Top())
        for (const auto* effect : top->AllBelow<EffectHelper>()) count += effect->spawn() != 0;
    return count;
}

std::vector<int> ReportColumn(const std::string& grid, const std::string& label) {
    std::vector<engine::Node*> labels = FindAll(grid + "/" + label);
    // The greatest y comes first, so the values follow the rows on the screen from top to bottom,
    // whatever order FindAll gives. Heights of 10, 40 and -20 are read as 40, 10, -20.
    std::ranges::sort(labels, std::greater(), [](const engine::Node* each) { return each->position().y; });
    std::vector<int> values;
    // A label that does not begin with a number makes stoi throw, so the report must be filled
    // before it is read.
    for (const engine::Node* each : labels) values.push_back(std::stoi(each->Get<engine::Label>()->text()));
    return values;
}

// Both sides are compared once and without waiting, so the result has to have reached the game
// before this is called.
void ExpectTheServersPoints() {
    OnAccount([](Server::Account& account) {
        EXPECT_EQ(Accout::intergral(), account.info.integral);
        EXPECT_EQ(Accout::grade(), account.info.grade);
    });
}

TEST_F(Matching, TipsTurnAndACancelLeadsBack) {
    LogIn();
    LetNobodyJoin();
    BeginLadderMatch();
    EXPECT_TRUE(Shows("MatchingPanel/expectTimeLabel", "600" + Text("IDS_Second")));
    // Counts the pictures that lie in the scroll at the moment; a newly opened panel has one.
    const auto pictures = [] { return Find("matchTips/scroll")->children().size(); };
    Tap("getNext");
    Tap("getNext");  // too soon
    // One picture was there and the first tap brought another. The second tap came in the same
    // moment and is swallowed, or there would be three.
    EXPECT_EQ(pictures(), 2u);
    for (const char* button : {"getPrevious", "getPrevious", "getPrevious", "getPrevious"}) {
        // A second between the taps keeps them clear of the pause that swallowed the second
        // getNext.
        Wait(1);
        Tap(button);
    }
    EXPECT_EQ(pictures(), 4u);
    EXPECT_TRUE(Shows("MatchingPanel/timeLabel", "00:09"));

    Tap("MatchingPanel/cancelBtn");
    EXPECT_TRUE(IsBackAtTheLadder());
    // A new search must not inherit anything from the cancelled one: the clock falls from 00:09 to
    // 00:00 and the pictures from four to one.
    BeginLadderMatch();
    EXPECT_TRUE(Shows("MatchingPanel/timeLabel", "00:00"));
    EXPECT_EQ(pictures(), 1u);
    Tap("MatchingPanel/cancelBtn");
    EXPECT_TRUE(IsBackAtTheLadder());
}

TEST_F(Matching, ARefusalOrACutLeadsBack) {
    LogIn();
    LetNobodyJoin();
    // The refusal has to be arranged before the request goes out. It is used up by that request,
    // since the next search does get its panel.
    Refuse<EnterMatchQueue>("IDS_Battle_Not_Available");
    BeginLadderMatch();
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    EXPECT_TRUE(IsBackAtTheLadder());

    BeginLadderMatch();
    EXPECT_TRUE(Sees("MatchingPanel"));
    // The connection breaks while the game is waiting in the queue, so it can't count on an answer
    // to a cancel.
    CutBattle();
    EXPECT_TRUE(IsBackAtTheLadder());

    // Here the request gets no reply at all, and the game has to give up by itself.
    Ignore<EnterMatchQueue>();
    BeginLadderMatch();
    EXPECT_TRUE(IsBackAtTheLadder());
}

TEST_F(Matching, BeginsAnewWhenTheOpponentLeaves) {
    LogIn();
    {
        // Start is not called, so this opponent never reports ready and the game stays in the
        // matched state.
        Rival rival;
        BeginLadderMatch();
        EXPECT_TRUE(Until([] { return StateNow() == GameStateType::OnMatched; }));
        Tap("MatchingPanel/cancelBtn");  // too late
        // The clock has gone on to 00:02 with the panel still open, which shows that the late
        // cancel had no effect.
        EXPECT_TRUE(Shows("MatchingPanel/timeLabel", "00:02"));
        rival.fight.Leave();
    }
    // The clock back at zero proves a new search. Nobody has been kept out of this queue, so the
    // server's own opponent can join and the battle comes about.
    EXPECT_TRUE(Shows("MatchingPanel/timeLabel", "00:00"));
    AwaitBattle();
    EndBattle(BattleResult::Draw);
    LeaveBattle();
}

TEST_F(Ladder, AWinIsReportedAndPaid) {
    LogIn([](Server::Account& account) { account.info.integral = 100; });
    // Taken before the battle, as the base for the 60 gold expected at the end.
    const int gold = Accout::gold();
    BeginLadderMatch();
    EXPECT_TRUE(Shows("VSPanel/playerLeft/playerName", Accout::nickName()));
    EXPECT_TRUE(Shows("VSPanel/playerLeft/playerIngtergral", "100"));
    Wait(1);
    AwaitBattle();
    EXPECT_EQ(Accout::battleCnt(), 1);
    EXPECT_GT(BuildTroops(4), 1);
    Wait(10);
    EXPECT_TRUE(Sees("FogOfWar"));
    // Fog may hide buildings of the opponent and must leave the player's own in sight.
    EXPECT_GT(HiddenBuildings(false), 0);
    EXPECT_EQ(HiddenBuildings(true), 0);
    Picture("Fog");
    // Closing and opening again has to restore both the fog's node and its effect on the
    // opponent's buildings.
    FogOfWarMgr::instance->CloseFogOfWar();
    EXPECT_TRUE(Gone("FogOfWar"));
    FogOfWarMgr::instance->OpenFogOfWar();
    EXPECT_TRUE(Sees("FogOfWar"));
    EXPECT_GT(HiddenBuildings(false), 0);
    // 160 frames of a quarter second are 40 seconds of battle, in which the troops can do the
    // damage that the report is expected to show.
    for (int i = 0; i < 160; ++i) Frame(0.25f);

    DecideBattle(BattleResult::Win);
    Wait(2.5f);
    EXPECT_FALSE(Find("GameEnd")) << "the castle is seen to fall first";
    EXPECT_FALSE(Find("FogOfWar"));
    EXPECT_TRUE(Shows("GameEnd/changeIntegral", "+30"));
    // The label counts from 100 to 130, and 115 is a value on the way. It has to be looked for
    // first, as it is gone once 130 is reached.
    EXPECT_TRUE(Shows("GameEnd/currentIntegral", "115"));
    EXPECT_TRUE(Shows("GameEnd/currentIntegral", "130"));
    EXPECT_TRUE(Shows("GameEnd/goldNum", "60"));
    EXPECT_TRUE(Sees("GameEnd/doubleGold"));
    EXPECT_TRUE(Mentions("GameEnd/boxProgres", "1/3"));
    Picture("Win");

    Tap("GameEnd/report");
    EXPECT_TRUE(Shows("BattleInfoPanel/leftNickName", Accout::nickName()));
    // The player was first in the queue and sits on the left, so the left team must be marked as
    // the winner.
    EXPECT_TRUE(Sees("teamLeftWin"));
    EXPECT_FALSE(Find("teamRightWin"));
    Tap("BattleInfoPanel/confirm");
    Picture("Cards");
    EXPECT_GT(ReportColumn("leftGrid", "damage").at(0), 0);
    EXPECT_TRUE(std::ranges::is_sorted(ReportColumn("rightGrid", "damage"), std::greater()));
    // The report opens sorted by damage, greatest first. A tap on the column already in use turns
    // the order round, while another column starts with its greatest value again.
    Tap("sortByDamageBtn");
    EXPECT_TRUE(Sees("sortByDamageBtn/up"));
    EXPECT_TRUE(std::ranges::is_sorted(ReportColumn("rightGrid", "damage")));
    Tap("sortByRecvDamageBtn");
    EXPECT_TRUE(std::ranges::is_sorted(ReportColumn("rightGrid", "receieveDamage"), std::greater()));
    Tap("playerReport");
    Tap("BattleInfoPanel/share");
    OpenWonBox();

    EXPECT_TRUE(Sees("MainUIPanel"));
    // The gold may arrive after the main window has appeared, so it is waited for and not read
    // once.
    EXPECT_TRUE(Until([&] { return Accout::gold() == gold + 60; }));
    ExpectTheServersPoints();
}

TEST_F(Ladder, IsWonByHandFromEitherSeatAndAPromotionShowsOnce) {
    // A win adds 30, so 290 becomes 320 and crosses the border to the second stage. The second
    // round starts above it and must not announce the promotion again.
    LogIn([](Server::Account& account) { account.info.integral = 290; });
    LetNobodyJoin();
    for (const bool isLeft : {true, false}) {
        SCOPED_TRACE(isLeft ? "left" : "right");
        if (isLeft) BeginLadderMatch();
        Rival rival;
        if (!isLeft) BeginLadderMatch();
        rival.Start();
        AwaitBattle();
        ASSERT_EQ(PlayerMgr::instance->ownTeam()->teamNum() == TeamNum::team_left, isLeft);
        // A slot's number is its row times 1000 plus its column: row 3 is 3006 for the left seat
        // and 3033 for the right one.
        const int column = isLeft ? 6 : 33;
        for (const auto& [card, row] : {std::pair{"11001", 3}, {"21003", 5}, {"51011", 7}}) {
            DragToSlot(card, row * 1000 + column);
            EXPECT_TRUE(Gone("battleProgress"));
        }
        EXPECT_TRUE(Sees("FogOfWar"));
        PlayToTheEnd();
        // The rival has no game that would report for it, so its result is sent by hand. It is
        // told from the rival's side, hence a defeat for the player's victory.
        rival.fight.Tell(FightRoute::EndFight{static_cast<int>(BattleResult::PerfectLose)});
        EXPECT_TRUE(Sees("GameEnd/boxGameobject"));
        LeaveBattle();
        EXPECT_EQ(std::ranges::count(ClosePopups(), "DanUpgradePanel"), isLeft ? 1 : 0);
        EXPECT_TRUE(Shows("MainUIPanel/curBattleName", "IDS_Stage_2"));
        ExpectTheServersPoints();
    }
}

TEST_F(Ladder, ALoginAfterTheResultHidesNeitherThePointsNorThePromotion) {
    LogIn([](Server::Account& account) { account.info.integral = 290; });
    StartLadderBattle();
    DecideBattle(BattleResult::Win);
    // Long enough for the result to go out and too short for the end window to open.
    Wait(0.1f);
    Cut();  // the login comes before the end window
    // Zero stands for a window that is not there yet, which lets the wait below end as soon as
    // real points are shown.
    const auto points = [] {
        return Find("GameEnd/currentIntegral") ? std::stoi(TextOf("GameEnd/currentIntegral")) : 0;
    };
    ASSERT_TRUE(Until([&] { return points() > 0; }));
    EXPECT_EQ(points(), 290);
    // Follows the count frame by frame: it may stand still or rise, must not fall back or pass
    // 320, and ends there. A run such as 290, 304, 320 passes, while a start at 320 would already
    // have failed above.
    for (int former = 290; points() != 320; Frame()) {
        ASSERT_LE(former, points());
        ASSERT_LE(former = points(), 320);
    }
    LeaveBattle();
    EXPECT_EQ(std::ranges::count(ClosePopups(), "DanUpgradePanel"), 1);
    ExpectTheServersPoints();
}

TEST_F(Ladder, WhoDoesNothingLoses) {
    LogIn([](Server::Account& account) { account.info.integral = 100; });
    StartLadderBattle();
    // No troops are built, so the castle falls by the ordinary course of the battle and 100 points
    // become 80.
    PlayToTheEnd();
    EXPECT_TRUE(Shows("GameEnd/currentIntegral", "80"));
    EXPECT_TRUE(Shows("GameEnd/changeIntegral", "-20"));
    EXPECT_EQ(PictureOf("GameEnd/lightSprite"), "loselight");
    EXPECT_TRUE(Sees("GameEnd/noAwardNote"));
    LeaveBattle();
    ExpectTheServersPoints();
}

TEST_F(Ladder, ADefeatThatCostsNothingIsNotLitLikeAVictory) {
    LogIn();
    StartLadderBattle();
    EndBattle(BattleResult::Lose);
    // An account without points has none to lose. The change is 0 and not negative, so the light
    // has to follow the result and not the sign of the change.
    EXPECT_TRUE(Shows("GameEnd/changeIntegral", "0"));
    EXPECT_EQ(PictureOf("GameEnd/lightSprite"), "loselight");
    LeaveBattle();
}

TEST_F(Ladder, TheRightSeatHasItsFogOnTheOtherSideAndWaitsForTheResult) {
    LogIn();
    Rival rival;
    BeginLadderMatch();
    rival.Start();
    AwaitBattle();
    // The rival entered the queue first, and what follows about the fog holds for the right seat
    // alone.
    ASSERT_EQ(PlayerMgr::instance->ownPlayer()->seat(), PlayerSeat::Right_1);
    BuildTroops(1);
    // Slot 5006 is row 5, column 6, on the left side. With the player's one building the list then
    // holds two, of which the fog hides the rival's.
    rival.Order(PlayerCommandType::CreateBuilding, {5006, 1001});
    EXPECT_TRUE(Until([] { return BuildingMgr::instance->buildingList().size() == 2; }));
    EXPECT_EQ(HiddenBuildings(false), 1);
    EXPECT_EQ(HiddenBuildings(true), 0);
    rival.Order(PlayerCommandType::SoldBuilding, {5006});

    // The edge goes ahead with the first unit.
    const float edge = FogOfWarMgr::instance->fogOfWar();
    Picture("RightSeat");
    EXPECT_TRUE(Until([&] { return FogOfWarMgr::instance->fogOfWar() > edge + 0.05f; }, 60));

    // When that unit falls, it slides back and does not jump.
    auto* front = CharacterMgr::instance->GetFrontCharacte(TeamNum::team_right);
    // The right team walks towards smaller x, so this waits until the front unit is well ahead of
    // the resting edge.
    EXPECT_TRUE(Until([&] { return front->pos().vector3().x < 8.5f; }));
    front->Dead();
    // After 0.4 seconds the edge must still be on its way back, and after 1.4 seconds it must be
    // where it began. A jump would fail the first check.
    Wait(0.4f);
    EXPECT_GT(FogOfWarMgr::instance->fogOfWar(), edge + 0.01f);
    Wait(1);
    EXPECT_NEAR(FogOfWarMgr::instance->fogOfWar(), edge, 0.001f);

    // The player's own result alone does not end the match; the waiting window stays until the
    // rival has told its result too.
    DecideBattle(BattleResult::Win);
    EXPECT_TRUE(Sees("BattleWaitUI"));
    Picture("AwaitingResult");
    rival.fight.Tell(FightRoute::EndFight{static_cast<int>(BattleResult::Lose)});
    EXPECT_TRUE(Sees("GameEnd", 0.5f));
    EXPECT_FALSE(Find("BattleWaitUI"));
    LeaveBattle();
}

TEST_F(Ladder, AResultForOthersOnlyLeadsToTheMainScreen) {
    LogIn();
    StartLadderBattle();
    OnAccount([](Server::Account& account) {
        // One entry belongs to number 1 and the other is not JSON, so the game finds no result of
        // its own and has to leave the battle without an end window.
        Push(account.fight, Pushed::OnGameOver{"", std::vector<std::string>{R"({"numberID": 1})", "?"}});
    });
    EXPECT_TRUE(Sees("MainUIPanel"));
    EXPECT_FALSE(GameMgr::Instance);
}

TEST_F(BattleReturn, OutlastsALostAndARefusedHistory) {
    LogIn();
    StartLadderBattle();
    using History = FightRoute::GetActionsHistory;
    // Three ways to spoil the request for the battle's history: a cut, a refusal and a lost reply.
    // Each is arranged before CutBattle, because the request is made during the return.
    const std::function<void()> troubles[] = {[] { CutAt<History>(); }, [] { Refuse<History>(); },
                                              [] { LoseReply<History>(); }};
    for (const auto& makeTrouble : troubles) {
        makeTrouble();
        CutBattle();
        EXPECT_TRUE(Until([] { return StateNow() == GameStateType::Reconneting; }));
        EXPECT_TRUE(Until([] { return StateNow() == GameStateType::InBattle; }));
        EXPECT_TRUE(Gone("RecoveryHistory"));
        // A building that can still be placed shows that the battle takes orders again and is not
        // merely drawn.
        EXPECT_EQ(BuildTroops(1), 1);
    }

    // The result is lost with the connection, and told again.
    CutAt<FightRoute::EndFight>();
    EndBattle(BattleResult::Lose);
    LeaveBattle();
}

TEST_F(BattleReturn, TwoGamesAgreeAfterACutAndAKill) {
    LogIn();
    // With the server's opponent kept away, the two games are sure to be matched with each other.
    LetNobodyJoin();
    OtherGame bob;
    // The function runs in the other game and its value comes back here. Bob is in the queue
    // before this game begins, so he has the left seat.
    const int bobsNumber = bob.Do([] {
        LogIn();
        BeginLadderMatch();
        return Accout::numberID();
    });
    StartLadderBattle();
    bob.Do([] {
        AwaitBattle();
        BuildTroops(4);
    });

    CutBattle(bobsNumber);
    BuildTroops(1);
    bob.Do([] { AwaitBattle(); });
    Wait(40);
    bob.Kill();
    // This building and the phrase happen while Bob's game is dead. It has to replay the one and
    // must not show the other as if it were new.
    BuildTroops(1);
    Tap("Talk");
    Tap("TalkPhrase[2]");
    bob.Do([] {
        Start();
        int most = 0;
        const auto hasCaughtUp = [&most] {
            // Keeps the greatest number of effects seen in a frame of the catching up. A phrase on
            // the screen counts as 1000, so that it fails the limit of 60 by itself.
            most = std::max(most, Find("competitorTalk") ? 1000 : EffectsShown());
            return GameMgr::Instance && GameMgr::Instance->gameStart() && !LockStepHelper::isReConnect();
        };
        EXPECT_TRUE(Until(hasCaughtUp));
        // One more frame is looked at after the end of the catching up, since leftovers could
        // burst out just then.
        Frame();
        hasCaughtUp();
        EXPECT_LT(most, 60) << "what was to be seen meanwhile is past";
        AwaitBattle();
        EXPECT_TRUE(Gone("RecoveryHistory"));
        EXPECT_EQ(FindAll("FogOfWar").size(), 1u);
    });

    PlayToTheEnd();
    EXPECT_TRUE(Sees("GameEnd"));
    const auto hash = [] { return FightCommonMgr::instance->StateHash(); };
    const auto isWon = [] { return IsWin(FightCommonMgr::instance->result()); };
    // Equal hashes mean that both games computed the same battle in spite of the cut and the
    // restart.
    EXPECT_EQ(bob.Do(hash), hash());
    EXPECT_TRUE(bob.Do(isWon));
    EXPECT_FALSE(isWon());
    bob.Do([] {
        EXPECT_TRUE(Sees("GameEnd/boxGameobject"));
        Tap("GameEnd/addFriendBtn");
        Tap("AddFriendWindow/confirm");
        EXPECT_TRUE(Toast("IDS_Friend_Invite") && Gone("Notes"));
        Tap("GameEnd/report");
        Tap("BattleInfoPanel/rightPortrait");
        Tap("OtherPlayerInfoPanel/addFriendBtn");
        // The player was invited from the end window, so asking again from the report has to be
        // recognised as a repetition.
        EXPECT_TRUE(Toast("IDS_Friend_AlreadySendInvitation"));
        Tap("OtherPlayerInfoPanel/close_");
        Tap("BattleInfoPanel/backBtn");
        OpenWonBox();
        EXPECT_TRUE(Sees("MainUIPanel")) << "without a hub, which only now comes into being";
    });
    LeaveBattle();
}

TEST_F(DebugBattles, EachIsPlayedWithoutTheServerAndLeft) {
    struct Case {
        const char* button;
        bool hasFog, opponentBuilds, isSinglePlayer;
    };
    Set("scene", "Developer");
    LogIn();
    for (const Case& c : {Case{"Debug battle", false, false, true}, Case{"AI debug battle", false, true, false},
                          Case{"Friend match battle", true, true, false}, Case{"AI check battle", true, true, false}}) {
        SCOPED_TRACE(c.button);
        PressDeveloperButton(c.button);
        AwaitBattle();
        EXPECT_EQ(BuildTroops(1), 1);
        // The player's own building is one, so more than one means that the opponent builds too.
        EXPECT_EQ(BuildingMgr::instance->buildingList().size() > 1, c.opponentBuilds);
        EXPECT_EQ(Find("FogOfWar") != nullptr, c.hasFog);
        EXPECT_EQ(LoginHelper::instance->isSingePlayer(), c.isSinglePlayer);
        EndBattle(BattleResult::Win);
        EXPECT_FALSE(Find("addFriendBtn"));
        LeaveBattle();
        ClosePopups();
    }
    // Four victories without the server must leave the points in the game equal to those in the
    // account.
    ExpectTheServersPoints();
}

}  // namespace
}  // namespace ZQ
