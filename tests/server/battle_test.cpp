// Battles as the clients see them: what they are told, and that all of them see the same.

#include <algorithm>

#include "server/battle.h"

#include <climits>
#include <random>
#include <set>
#include <variant>

#include "battle/frame/player_command.h"
#include "battle/frame/record.h"
#include "data/tables/battle.h"
#include "data/tables/general.h"
#include "full_disk.h"
#include "net/messages/history.h"
#include "server/history.h"
#include "server/holdings.h"
#include "server/match.h"
#include "server_fixture.h"
#include "simulation.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using namespace Protocol::ServerPushInterface;
using GameConnector::EntryHandler::EnterFightAreaAfterInvited;
using GameConnector::EntryHandler::EnterMatchQueue;
using GameConnector::EntryHandler::ReconnectFightArea;
using SceneConnector::HistoryHandler::GetHistory1V1List;
using PlayerResult = OnGameOver::PlayerResult;
using Server::BattleWaits;

constexpr int ladder = static_cast<int>(GAME_MODE_CLIENT::ONE_VERSUS_ONE);

class BattleTest : public ServerTest {
protected:
    // The long wait for an opponent lets two queued fighters meet each other and not a simulated
    // player. The short one for frames makes battles run quickly; tests that need another pace set
    // it themselves.
    BattleTest() {
        Wait([](BattleWaits& waits) {
            waits.opponent = 60'000;
            waits.frame = 1;
        });
    }
    // The waits belong to the world, so they are changed on the server. This also works during a
    // battle.
    void Wait(const std::function<void(BattleWaits&)>& change) {
        server.Do([&](Server::World& world) { change(world.Transient<BattleWaits>()); });
    }
};

// A player with both connections.
struct Fighter {
    // The number is read from the scene connection's login, so scene must stay declared before
    // number: members are initialized in the order of their declaration.
    Fighter(ServerTest& test, const std::string& name) : test(test), scene(test, name), number(scene.info.numberID) {}

    void Queue(int gameMode = ladder) {
        // Replaces the connection of an earlier battle, so a fighter can queue again and again.
        fight.emplace(test);
        EXPECT_EQ(fight->Ask(EnterMatchQueue{number, gameMode})->code, 1);
    }
    void Ready() { EXPECT_EQ(fight->Ask(Fight::FightHandler::Ready{})->code, 1); }
    void Start() {
        start = fight->Hear<OnAllPlayersReady>();
        // Leaves only Start when nothing came. The caller goes on, with start empty.
        ASSERT_TRUE(start);
        EXPECT_EQ(fight->Ask(Fight::FightHandler::StartFight{})->code, 1);
    }
    // Comes back to a running battle over a new connection. The server must still know the battle,
    // or the code is not 1.
    void Return() {
        fight.emplace(test);
        EXPECT_EQ(fight->Ask(ReconnectFightArea{number})->code, 1);
    }
    // Doesn't wait for an answer, as the outcome arrives as a push, which Results hears.
    void Report(BattleResult result) { fight->Tell(Fight::FightHandler::EndFight{static_cast<int>(result), 1000, 0}); }

    // Own result, then the other's.
    std::vector<PlayerResult> Results() {
        std::vector<PlayerResult> results;
        const auto push = fight->Hear<OnGameOver>();
        // Two empty results keep the callers' indexes valid, so a missing push fails in their
        // comparisons and doesn't crash them.
        if (!push) return {{}, {}};
        for (const std::string& text : push->playerResultStringList) results.push_back(*FromJson<PlayerResult>(text));
        if (results[0].numberID != number) std::swap(results[0], results[1]);
        return results;
    }

    ServerTest& test;
    Player scene;
    const int number;
    std::optional<Player> fight;
    std::optional<OnAllPlayersReady> start;
};

void Match(Fighter& one, Fighter& other, int gameMode = ladder) {
    // Both queue before either listens, since a match takes two. Likewise both must be ready
    // before OnAllPlayersReady can be heard, which is why Begin starts them only after this.
    one.Queue(gameMode);
    other.Queue(gameMode);
    for (Fighter* fighter : {&one, &other}) {
        EXPECT_TRUE(fighter->fight->Hear<OnMatched>());
        fighter->Ready();
    }
}

void Begin(Fighter& one, Fighter& other, int gameMode = ladder) {
    Match(one, other, gameMode);
    one.Start();
    other.Start();
}

TEST_F(BattleTest, AResultThatCannotBeWrittenIsToldOnlyOnceItIs) {
    // Shortened so that the result follows soon once it can be written.
    Wait([](BattleWaits& waits) { waits.result = 20; });
    Fighter ann(*this, "ann"), bob(*this, "bob");
    Begin(ann, bob);
    {
        // Holds until the end of the block. Within it the players agree on the result, and yet
        // neither that nor a second report may bring it.
        const FullDisk full(1);
        ann.Report(BattleResult::Win);
        bob.Report(BattleResult::Lose);
        EXPECT_FALSE(ann.fight->Hear<OnGameOver>(100));
        ann.Report(BattleResult::Win);
        EXPECT_FALSE(ann.fight->Hear<OnGameOver>(100));
    }
    // Nobody reports again after the block, so the server itself must have tried once more. Ann
    // has reported twice, but the points are booked once and the history has one battle.
    EXPECT_EQ(ann.Results()[0].currentIntegral, 30);
    server.Do([&](Server::World& world) { EXPECT_EQ(world.FindAccount(ann.number)->info.integral, 30); });
    EXPECT_EQ(ann.scene.Ask(GetHistory1V1List{10})->history1V1List.size(), 1u);
}

TEST_F(BattleTest, BothClientsSeeTheSameBattleThoughOneIsCutOff) {
    // Bob's result comes only after his battle has been simulated as a whole, long after Ann's.
    // The server must not settle it before then.
    Wait([](BattleWaits& waits) { waits.result = 300'000; });
    Fighter ann(*this, "ann"), bob(*this, "bob");
    Begin(ann, bob);
    ASSERT_EQ(ToJson(*ann.start), ToJson(*bob.start));

    // Ann's simulation runs during the battle. Bob's connection is written down and simulated afterwards, since there
    // is one battle in a process.
    std::vector<std::variant<OnKeyFrame, List<Command>>> heard;
    // Takes all that has arrived without waiting for more, so it can be called in each turn of
    // Ann's battle.
    const auto listen = [&] {
        while (const auto keyFrame = bob.fight->Hear<OnKeyFrame>(0)) heard.push_back(*keyFrame);
    };
    std::optional<Simulation> simulation(std::in_place, RecordOf(*ann.start), ann.number);
    std::mt19937 random(1);
    bool wasCut = false, isBack = false;
    int next = 0;
    while (!simulation->isOver()) {
        const auto keyFrame = ann.fight->Hear<OnKeyFrame>();
        ASSERT_TRUE(keyFrame);
        simulation->Take(*keyFrame);
        simulation->Run();
        const int frame = simulation->frame();
        // One wish from each player at least 40 frames apart, and none once the battle is over.
        // Bob's are left out while he is cut off.
        if (frame >= next && !simulation->isOver()) {
            next = frame + 40;
            ann.fight->Tell(simulation->AnyWish(random, ann.number));
            if (!wasCut || isBack) bob.fight->Tell(simulation->AnyWish(random, bob.number));
        }
        if (!wasCut && frame > 600) {
            // Collects what reached Bob before the connection goes, since its unheard key frames
            // would go with it.
            listen();
            bob.fight->Leave();
            wasCut = true;
        } else if (wasCut && !isBack && frame > 1000) {
            bob.Return();
            // The history is asked for only when live key frames beyond Ann's frame arrive again.
            // What the history then tells and the frames heard live leave no gap between them.
            // Until this point heard holds only key frames, so std::get can't throw.
            ASSERT_TRUE(Until([&] {
                listen();
                return std::get<OnKeyFrame>(heard.back()).nextKeyFrame > frame;
            }));
            const auto history = bob.fight->Ask(Fight::FightHandler::GetActionsHistory{});
            ASSERT_TRUE(history && history->code == 1);
            // Key frames that came along with the answer are put before the history, so the
            // simulation later takes all of them up before it catches up.
            listen();
            heard.push_back(history->commands);
            isBack = true;
        }
        if (isBack) listen();
    }
    ASSERT_TRUE(isBack);
    // Copied, because the simulation is destroyed before the second one is made.
    const auto hashes = simulation->hashes;
    const BattleResult result = simulation->result();
    ann.Report(result);

    simulation.reset();
    simulation.emplace(RecordOf(*bob.start), bob.number);
    bool isBehind = false;
    for (std::size_t i = 0; !simulation->isOver(); ++i) {
        // Bob's recording ends where Ann's loop did, which may be too soon for his battle to end.
        // This waits for the key frames that the server goes on sending.
        while (i >= heard.size()) {
            listen();
            Until([] { return true; });
        }
        if (const auto* keyFrame = std::get_if<OnKeyFrame>(&heard[i])) {
            // A key frame that starts beyond the released frames shows the gap of the cut. If the
            // range were 5 and 600 frames were released, 605 would follow on, but 1000 would not.
            isBehind |= keyFrame->nextKeyFrame - simulation->released() > ann.start->keyFrameRange;
            simulation->Take(*keyFrame);
        } else {
            simulation->CatchUp(std::get<List<Command>>(heard[i]));
            isBehind = false;
        }
        // Running on without the missed commands would lead to another battle, so it stands still
        // until CatchUp has brought them.
        if (!isBehind) simulation->Run();
    }
    ASSERT_EQ(simulation->hashes.size(), hashes.size());
    // Compared as a whole in a plain condition, so a failure doesn't print two long lists.
    EXPECT_TRUE(simulation->hashes == hashes);
    bob.Report(simulation->result());

    // Each fighter has its own result first, so Ann's first must be Bob's second and the other way
    // round.
    const auto own = ann.Results(), others = bob.Results();
    EXPECT_EQ(own[0].gameResult, static_cast<int>(result));
    EXPECT_EQ(own[1].gameResult, static_cast<int>(simulation->result()));
    EXPECT_EQ(ToJson(own[0]), ToJson(others[1]));
    EXPECT_EQ(ToJson(own[1]), ToJson(others[0]));
    EXPECT_EQ(own[0].ignoreComputeIntegral, 0);
    EXPECT_EQ(log, std::vector<std::string>());
}

TEST_F(BattleTest, ALonePlayerMeetsASimulatedOneWhoPlays) {
    // Overrides the fixture's long wait, so that nobody else has to queue for Ann.
    Wait([](BattleWaits& waits) { waits.opponent = 10; });
    Fighter ann(*this, "ann");
    ann.Queue();
    ASSERT_TRUE(ann.fight->Hear<OnMatched>());
    ann.Ready();
    ann.Start();
    EXPECT_EQ(ann.start->playerInfoList[1].isAI, 1);
    Simulation simulation(RecordOf(*ann.start), ann.number);
    std::set<int> frames;
    while (!simulation.isOver()) {
        const auto keyFrame = ann.fight->Hear<OnKeyFrame>();
        ASSERT_TRUE(keyFrame);
        for (const Command& command : keyFrame->commands) {
            // Each command has a later frame than all before it. The set is sorted, so its last
            // element is the latest frame so far.
            EXPECT_TRUE(frames.empty() || command.executeFrame > *frames.rbegin());
            frames.insert(command.executeFrame);
        }
        simulation.Take(*keyFrame);
        simulation.Run();
    }
    EXPECT_EQ(simulation.result(), BattleResult::PerfectLose);  // Ann did nothing
    EXPECT_GT(simulation.CountBuildings(ann.start->playerInfoList[1].numberID), 0);

    ann.Report(simulation.result());
    const auto results = ann.Results();
    EXPECT_EQ(results[0].gameResult, static_cast<int>(BattleResult::PerfectLose));
    // The simulated player's points stay as they are, whatever the result.
    EXPECT_EQ(results[1].changeIntegral, 0);
    EXPECT_EQ(ann.scene.Ask(GetHistory1V1List{20})->history1V1List.at(0).playerList.at(1).isAI, 1);
}

TEST_F(BattleTest, CommandsRunInFramesThatAreStillToCome) {
    // Slower than the fixture's pace, so that the wishes arrive while the battle is still young.
    Wait([](BattleWaits& waits) { waits.frame = 10; });
    Fighter ann(*this, "ann"), bob(*this, "bob");
    Begin(ann, bob);
    const auto first = ann.fight->Hear<OnKeyFrame>();
    ASSERT_TRUE(first);
    EXPECT_EQ(first->nextKeyFrame, ann.start->keyFrameRange);
    // Frames that have passed, the same one twice, and one that would never come. The server has
    // to give each a frame of its own.
    for (const int frame : {-5, 0, 0, INT_MAX})
        ann.fight->Tell(Fight::FightHandler::Fight{frame, static_cast<int>(PlayerCommandType::Rush), {}});
    int released = first->nextKeyFrame, latest = 0;
    std::vector<Command> commands;
    while (commands.size() < 4) {
        const auto keyFrame = bob.fight->Hear<OnKeyFrame>();
        ASSERT_TRUE(keyFrame);
        for (const Command& command : keyFrame->commands) {
            // A key frame carries only commands for the frames it releases. With a range of 5, one
            // that ends at 20 may hold 15 to 19.
            EXPECT_GE(command.executeFrame, keyFrame->nextKeyFrame - ann.start->keyFrameRange);
            EXPECT_LT(command.executeFrame, keyFrame->nextKeyFrame);
            EXPECT_GT(command.executeFrame, latest);
            latest = command.executeFrame;
            commands.push_back(command);
        }
        released = keyFrame->nextKeyFrame;
    }
    // Even the wish for INT_MAX has run by now, so the frame asked for isn't simply kept.
    EXPECT_LT(released, 1000);
    EXPECT_EQ(ann.fight->Ask(Fight::FightHandler::GetActionsHistory{})->commands.size(), 4u);
}

TEST_F(BattleTest, AFloodOfCommandsStopsAtTheServer) {
    // Frames pass slowly at first, so the whole flood falls on few of them.
    Wait([](BattleWaits& waits) { waits.frame = 100; });
    Fighter ann(*this, "ann"), bob(*this, "bob");
    Begin(ann, bob);
    const int rush = static_cast<int>(PlayerCommandType::Rush);
    // A command with a thousand parameters, which must be dropped: at the end no command in the
    // history may have any.
    ann.fight->Tell(Fight::FightHandler::Fight{0, rush, std::vector<int>(1000)});
    for (int i = 0; i < 1000; ++i) ann.fight->Tell(Fight::FightHandler::Fight{0, rush, {}});
    // Answered after the messages sent before it on the same connection, so the flood has arrived
    // when the pace goes up.
    ASSERT_TRUE(ann.fight->Ask(Fight::FightHandler::GetActionsHistory{}));
    Wait([](BattleWaits& waits) { waits.frame = 1; });
    // Listens past frame 1200, so that commands the server has put off get their frames before
    // they are counted.
    while (const auto keyFrame = bob.fight->Hear<OnKeyFrame>())
        if (keyFrame->nextKeyFrame > 1200) break;
    const auto history = bob.fight->Ask(Fight::FightHandler::GetActionsHistory{})->commands;
    // Some of the thousand must get through, so that quick players aren't held back, but fewer
    // than half.
    EXPECT_GE(history.size(), 100u);
    EXPECT_LT(history.size(), 500u);
    for (const Command& command : history) EXPECT_EQ(command.paramsList.size(), 0u);
}

TEST_F(BattleTest, WhoWaitsForAnotherIsNotLeftAlone) {
    Wait([](BattleWaits& waits) { waits.ready = 300; });
    Fighter ann(*this, "ann"), bob(*this, "bob");
    // Waits until the server has closed the fight connection for just this reason.
    const auto closed = [this](Fighter& fighter, std::string_view reason) {
        return Until([&] { return fighter.fight->closed == reason; });
    };
    ann.Queue();
    bob.Queue();
    ann.Ready();
    // Ann was ready and may look for another match, while Bob let the time run out; the reasons
    // tell them apart.
    EXPECT_TRUE(closed(ann, "ReMatch"));
    EXPECT_TRUE(closed(bob, "ReadyTimeout"));

    ann.Queue();
    bob.Queue();
    bob.fight->Leave();
    // Bob leaves before he is ready, and Ann is told who has gone.
    EXPECT_EQ(ann.fight->Hear<OnLeave>()->numberID, bob.number);

    ann.Queue();
    ann.fight->Tell(Protocol::ServerInterFace::Match::MatchHandler::CancelMatch{});
    EXPECT_TRUE(closed(ann, "CancelMatch"));
    bob.Queue();
    // Had Ann's cancelling not taken her out of the queue, Bob would be matched with her at once.
    EXPECT_FALSE(bob.fight->Hear<OnMatched>(50));

    // Return can't be used here, as it expects code 1; Ann has no battle to come back to.
    ann.fight.emplace(*this);
    EXPECT_EQ(ann.fight->Ask(ReconnectFightArea{ann.number})->code, 0);
    EXPECT_TRUE(closed(ann, "GameOver"));
}

TEST_F(BattleTest, WhoIsLostWhileItLoadsHoldsUpNobody) {
    Fighter ann(*this, "ann"), bob(*this, "bob");
    // Match and not Begin, because Bob has to be ready but never send StartFight. His leaving must
    // stand in for it, or Ann would get no key frame.
    Match(ann, bob);
    ann.Start();
    bob.fight->Leave();
    EXPECT_TRUE(ann.fight->Hear<OnKeyFrame>());
}

TEST_F(BattleTest, EachGradeFightsOnItsOwnStage) {
    Fighter ann(*this, "ann"), bob(*this, "bob");
    for (const SDGrade& grade : SDGrade::GetDataList()) {
        for (const auto mode : {GAME_MODE_CLIENT::ONE_VERSUS_ONE, GAME_MODE_CLIENT::FRIEND_MATCH_ONE}) {
            // Only Bob's grade is set, afresh before each battle, and the stage must be that of
            // his grade in both modes.
            server.Do([&](Server::World& world) { world.FindAccount(bob.number)->info.grade = std::stoi(grade.Id); });
            Begin(ann, bob, static_cast<int>(mode));
            EXPECT_EQ(SDBattle::GetElement(Str(ann.start->battleID))->SceneName, grade.SceneName);
            ann.Report(BattleResult::Draw);
            bob.Report(BattleResult::Draw);
            // The result itself doesn't matter, but hearing it makes sure that the battle is over
            // before both queue again.
            ann.Results();
        }
    }
}

TEST_F(BattleTest, TheLaddersAwardsEndAtTheirDailyLimits) {
    Fighter ann(*this, "ann"), bob(*this, "bob");
    // One win more than the higher limit, so the last one shows that gold stops too.
    for (int win = 1; win <= 21; ++win) {
        SCOPED_TRACE(win);
        Begin(ann, bob);
        ann.Report(BattleResult::Win);
        bob.Report(BattleResult::Lose);
        const auto result = ann.Results()[0];
        const auto brings = [&](AwardType type) {
            return std::ranges::count(result.awardList, static_cast<int>(type), &Protocol::Award::awardType);
        };
        EXPECT_EQ(result.goldMultiple, win == 1 ? 2 : 1);
        // The count is compared with a truth value: exactly one box up to the third win and none
        // after that, and the same for gold up to the twentieth.
        EXPECT_EQ(brings(AwardType::Box), win <= 3);
        EXPECT_EQ(brings(AwardType::Gold), win <= 20);
        ASSERT_EQ(result.awardLimitList.size(), 2u);
        // The counts stop at the limits and don't go on with the wins: after win 21 they are 3 and
        // 20.
        EXPECT_EQ(result.awardLimitList[0].currentGetCount, std::min(win, 3));
        EXPECT_EQ(result.awardLimitList[1].currentGetCount, std::min(win, 20));
    }
    // Wins against friends pay gold as often, and nothing else.
    for (int win = 1; win <= 21; ++win) {
        // The ladder's gold is used up by now, so twenty more payments show that friends' battles
        // are counted apart.
        Begin(ann, bob, static_cast<int>(GAME_MODE_CLIENT::FRIEND_MATCH_ONE));
        ann.Report(BattleResult::Win);
        bob.Report(BattleResult::Lose);
        EXPECT_EQ(ann.Results()[0].awardList.size(), win <= 20) << win;
    }
}

TEST_F(BattleTest, TheResultIsWhatThePlayersAgreeOn) {
    Fighter ann(*this, "ann"), bob(*this, "bob");
    Player cleo(*this, "cleo");
    // Cleo takes no part in the battles. She is in Bob's union only to hear that its members'
    // points have changed.
    for (Player* member : {&bob.scene, &cleo}) member->Ask(SceneConnector::UnionHandler::JoinUnion{1});
    Begin(ann, bob);
    ann.Report(BattleResult::Win);
    bob.Report(BattleResult::Lose);
    const auto hasHeardOfPoints = [&] {
        // Passes over other messages of the union until the right one comes; when no more arrive,
        // the answer is false.
        while (const auto push = cleo.Hear<OnReceiveUnionMsg>())
            if (push->type == static_cast<int>(ConsortiaMessageType::ReGetMemberList)) return true;
        return false;
    };
    EXPECT_TRUE(hasHeardOfPoints());
    auto results = ann.Results();
    EXPECT_EQ(results[0].gameResult, static_cast<int>(BattleResult::Win));
    EXPECT_GT(results[0].changeIntegral, 0);
    EXPECT_EQ(results[0].awardList.size(), 2u);
    EXPECT_EQ(results[1].awardList.size(), 0u);
    const int integral = results[0].currentIntegral;
    ann.Report(BattleResult::Win);
    EXPECT_EQ(ann.Results()[0].currentIntegral, integral);  // told again, not booked again

    Begin(ann, bob);
    ann.Report(BattleResult::Win);
    // Both claim to have won. The server believes neither, makes it a draw and leaves the points
    // alone.
    bob.Report(BattleResult::Win);
    results = bob.Results();
    EXPECT_EQ(results[0].gameResult, static_cast<int>(BattleResult::Draw));
    EXPECT_EQ(results[1].ignoreComputeIntegral, 1);
    EXPECT_EQ(results[1].currentIntegral, integral);
    ASSERT_EQ(log.size(), 1u);  // with the battle's record, but without names
    EXPECT_EQ(log[0].find(ann.scene.info.nickname), std::string::npos);

    // Only Ann will report, so the server's wait for the other result has to run out soon.
    Wait([](BattleWaits& waits) { waits.result = 100; });
    Begin(ann, bob);
    bob.fight->Leave();
    ann.Report(BattleResult::PerfectLose);
    // Ann's word alone decides, and Bob gets the counterpart of what she reported.
    EXPECT_EQ(ann.Results()[1].gameResult, static_cast<int>(BattleResult::PerfectWin));

    const auto history = ann.scene.Ask(GetHistory1V1List{2})->history1V1List;
    ASSERT_EQ(history.size(), 2u);
    // The third battle comes first, so the history runs from the newest back, and the two asked
    // for leave out the oldest.
    EXPECT_EQ(history[0].recordId, 3);
    const auto record = ann.scene.Ask(SceneConnector::HistoryHandler::Get1V1Record{3});
    // Ann's start is that of the last battle, so it must agree with record 3.
    EXPECT_EQ(record->randomSeed, ann.start->randomSeed);
    EXPECT_EQ(record->playerRecordList.at(0).cardList, ann.start->playerInfoList.at(0).cardIds);
}

TEST_F(BattleTest, ABattleWithoutClientsIsDropped) {
    Wait([](BattleWaits& waits) { waits.desertion = 200; });
    Fighter ann(*this, "ann"), bob(*this, "bob");
    Begin(ann, bob);
    const auto isGaming = [&] {
        int value = 0;
        server.Do([&](Server::World& world) { value = world.FindAccount(ann.number)->info.isGaming; });
        return value;
    };
    bob.fight->Leave();
    // Waits twice as long as a desertion takes. One client that stays is enough to keep the
    // battle.
    EXPECT_FALSE(Until([&] { return !isGaming(); }, 400));
    ann.fight->Leave();
    // Now nobody is left, and the account must become free without a result from anyone.
    EXPECT_TRUE(Until([&] { return !isGaming(); }));
}

TEST_F(BattleTest, InvitedPlayersAreMatchedOnTheirSceneConnections) {
    Fighter ann(*this, "ann"), bob(*this, "bob");
    std::vector<int> states;
    server.Do([&](Server::World& world) {
        auto& card = Server::HoldingsOf(*world.FindAccount(ann.number)).cards.at(1);
        // Makes Ann's cards differ from Bob's, so that the equal cards checked below can only come
        // from the game mode.
        card.level = 3;
        Server::StartInvitedMatch(
            *world.FindAccount(ann.number), *world.FindAccount(bob.number),
            static_cast<int>(GAME_MODE_CLIENT::UNION_MATCH_ONE_EQUAL), 1,
            [&](ConsortiaFriendshipWarState state) { states.push_back(static_cast<int>(state)); });
    });
    for (Fighter* fighter : {&ann, &bob}) {
        EXPECT_TRUE(fighter->scene.Hear<OnMatched>());
        // The match is told on the scene connection; the fight connection is opened only then and
        // enters by the player's number, without queueing.
        fighter->fight.emplace(*this);
        EXPECT_EQ(fighter->fight->Ask(EnterFightAreaAfterInvited{fighter->number})->code, 1);
        fighter->Ready();
    }
    ann.Start();
    bob.Start();
    EXPECT_EQ(ann.start->battleID, 3);
    EXPECT_EQ(ann.start->playerInfoList[0].cardIds, ann.start->playerInfoList[1].cardIds);
    ann.Report(BattleResult::Win);
    bob.Report(BattleResult::Lose);
    EXPECT_EQ(ann.Results()[0].changeIntegral, 0);  // no ladder battle
    server.Do([&](Server::World&) {
        // Each state is told once, and in this order.
        EXPECT_EQ(states, (std::vector{static_cast<int>(ConsortiaFriendshipWarState::Running),
                                       static_cast<int>(ConsortiaFriendshipWarState::End)}));
    });
}

}  // namespace
}  // namespace ZQ
