/*
 * Follows player commands from their making through the queue to the frame in which they run, in a
 * local battle and in one driven by key frames from a server. The view writes the commands that
 * ran into a story string, and comparing it checks both the frame and the order inside a frame.
 * Commands that are refused or come too late leave an entry in lines instead.
 */
#include "battle/frame/commander_mgr.h"

#include "base/clock.h"
#include "battle/frame/ai_commad_mgr.h"
#include "battle/frame/battle_host.h"
#include "battle/frame/battle_msg_creator.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/on_key_frame_msg_handler.h"
#include "battle/frame/time_mgr.h"
#include "test_battle.h"

namespace ZQ {

using enum PlayerCommandType;

class CommanderMgrTest : public TestBattle {
protected:
    CommanderMgrTest() { TestBattle::view = &view; }
    ~CommanderMgrTest() override {
        battle.reset();  // before its view
        // The interval and the clock outlive the battle and would carry over into the next test.
        LockStepEngine::SetKeyFrameInterVal(0);
        SetSteadyClock({});
    }

    // What ran since the last call: frame, player and type of each command.
    std::string RunAll(int frames) {
        view.story.clear();
        Run(frames);
        return view.story;
    }
    static Command Make(int frame, int player, PlayerCommandType type, List<int> parameters = {}) {
        return {frame, player, std::move(parameters), static_cast<int>(type)};
    }

    struct View : BattleView {
        void CommandRan(PlayerCommandType type, const Player& player, bool, int) override {
            // An entry such as 4:2/5 means frame 4, player 2, type 5. In the checks below 4 is
            // Rush, 5 is Wait and 8 is ChatCmd.
            story += std::to_string(LockStepEngine::curFrame()) + ":" + std::to_string(player.numberID()) + "/" +
                     std::to_string(static_cast<int>(type)) + " ";
        }
        std::string story;
    } view;
};

TEST_F(CommanderMgrTest, RunsEachInItsFrameTheNewestFirst) {
    Begin();
    CommanderMgr& queue = *CommanderMgr::instance;
    queue.PushCommand(Make(2, 1, Rush));
    queue.PushCommand(Make(4, 1, ChatCmd, {1}));
    queue.PushCommand(Make(4, 2, Wait));
    queue.PushCommand(Make(4, 1, ChatCmd, {2}));  // what it says is not compared
    queue.PushCommand(Make(0, 1, Rush));
    queue.PushCommand(Make(4, 1, Rush));
    // Frame 4 was given chat, wait, chat and rush in this order; the second chat is taken for a
    // repeat of the first, and the rest run backwards. The frames themselves go upward, whatever
    // the order of pushing.
    EXPECT_EQ(RunAll(10), "0:1/4 2:1/4 4:1/4 4:2/5 4:1/8 ");
    EXPECT_TRUE(lines.empty());
}

TEST_F(CommanderMgrTest, OneThatComesTooLateHoldsNobodyUp) {
    Begin();
    CommanderMgr& queue = *CommanderMgr::instance;
    queue.PushCommand(Make(-1, 1, Rush));
    Run(1);
    // Frame 0 has just run, so this one is dropped with a line, as the one for -1 was, while frame
    // 1 is still to come.
    queue.PushCommand(Make(0, 1, Rush));
    queue.PushCommand(Make(1, 1, Rush));
    EXPECT_EQ(RunAll(3), "1:1/4 ");
    EXPECT_EQ(lines.size(), 2u);
}

TEST_F(CommanderMgrTest, RefusesWhatNobodyCanRun) {
    Begin();
    // A player who is not in the battle, two types outside the known range, and two commands with
    // too few parameters: a building needs 2 values and a skill 4.
    const Command refused[] = {Make(5, 3, Rush),
                               {5, 1, {}, 9},
                               {5, 1, {}, -1},
                               Make(5, 1, CreateBuilding, {3}),
                               Make(5, 1, ReleaseSkill, {1, 2, 3})};
    for (const Command& command : refused) BattleMsgMgr::RecvCommand(command);
    EXPECT_EQ(lines.size(), std::size(refused));
    EXPECT_EQ(RunAll(10), "");
}

TEST_F(CommanderMgrTest, CommandsSurviveTheWayToTheServer) {
    Begin();
    for (const auto& [made, parameters] :
         {std::pair{BattleMsgCreator::GenerateCreateBuilding("2005", 3, 1), List<int>{3, 2005}},
          {BattleMsgCreator::GenerateUpgradeBuilding("2005", 3, 1), {3, 2005}},
          {BattleMsgCreator::GenerateSoldBuilding(3, 1), {3}},
          {BattleMsgCreator::GenerateRefreshCard(1), {}},
          {BattleMsgCreator::GenerateRushCmd(1), {}},
          {BattleMsgCreator::GenerateWait(1), {}},
          {BattleMsgCreator::GenerateSkillCmd(1, 1101, {4, 5}, 6), {1101, 4, 5, 6}},
          {BattleMsgCreator::GenerateUpgradeCrystal(1), {}},
          {BattleMsgCreator::GenerateChatCmd(1, 7), {7}}}) {
        EXPECT_EQ(made->GetParams(), parameters);
        // Even a command without parameters carries a list, empty but present.
        EXPECT_TRUE(made->GetParams().present());
        const auto back = CommanderMgr::GenerateCommand(Make(0, 1, made->CommandType(), made->GetParams()));
        EXPECT_EQ(back->CommandType(), made->CommandType());
        EXPECT_EQ(back->GetParams(), parameters);
    }
}

TEST_F(CommanderMgrTest, OwnCommandsRunAfterTheDelayOfTheNetwork) {
    Begin();
    LockStepEngine::SetKeyFrameInterVal(5);
    Run(100);
    BattleMsgMgr::SendCommandMsg(BattleMsgCreator::GenerateRushCmd(1));
    // 100 frames have run, and the command is set 27 frames ahead.
    EXPECT_EQ(RunAll(50), "127:1/4 ");
}

TEST_F(CommanderMgrTest, ComputersDoOneThingAFrameAndTryAgain) {
    struct Order : PlayerCommand {
        Order(PlayerCommandType type, int frame, int works, std::string& story)
            : PlayerCommand(type, frame, 2), works(works), story(story) {
            SetExecuteFrame(frame);
        }
        bool Execute() override {
            // Written before the outcome is known, so failed tries appear in the story as well.
            story += std::to_string(LockStepEngine::curFrame()) + ":" + std::to_string(frameId) + " ";
            return LockStepEngine::curFrame() >= works;
        }
        int works;
        std::string& story;
    };
    Begin();
    AICommadMgr& computers = *AICommadMgr::instance;
    std::string story;
    // Type, frame and the first frame in which Execute succeeds; the Rush with 9 fails its one try
    // in frame 3.
    for (const auto& [type, frame, works] : {std::tuple{CreateBuilding, 1, 4},
                                             {SoldBuilding, 1, 0},
                                             {Rush, 2, 9},
                                             {UpgradeBuilding, 3, 4},
                                             {UpgradeBuilding, 3, 0}})
        computers.PushAICommands(std::make_shared<Order>(type, frame, works, story));
    Run(10);
    // The building of frame 1 waits until 4, the upgrade of frame 3 behind it. The sale comes a frame later, since
    // one a frame runs; the rush is over with its frame; the second upgrade is the first one again.
    EXPECT_EQ(story, "1:1 2:1 2:1 3:1 3:2 4:1 4:3 ");
}

TEST_F(CommanderMgrTest, KeyFramesStartAndReleaseTheBattle) {
    struct Host : BattleHost {
        bool multiPlayerMode() const override { return true; }
        bool isReconneting() const override { return away; }
        void SendCommand(const PlayerCommand& command) override { sent += std::to_string(command.executedFrame); }
        bool away = true;
        std::string sent;
    } host;
    long long now = 100000;
    SetSteadyClock([&] { return now; });
    LockStepEngine::SetKeyFrameInterVal(5);
    OnKeyFrameMsgHandler({5, {}}).ExecuteMsg();  // without a battle
    battle = FightCommonMgr::Create("1", &view, &host);
    battle->LoadRecordData(TwoPlayers(), 1);
    battle->Init();
    // Plays one tick at a given time. The clock is set first and TimeMgr updated next, since the
    // engine is handed the time that TimeMgr has worked out.
    const auto advance = [&](long long time) {
        view.story.clear();
        now = time;
        TimeMgr::instance->Update();
        LockStepEngine::Update(TimeMgr::instance->GetTimeSinceLockStep());
        return view.story;
    };

    // The battle does not start while the host is reconnecting, but the command is kept and runs
    // in frame 4 later on.
    OnKeyFrameMsgHandler({5, {Make(4, 1, Rush)}}).ExecuteMsg();
    EXPECT_FALSE(battle->gameStart());
    host.away = false;
    OnKeyFrameMsgHandler({5, {}}).ExecuteMsg();
    EXPECT_TRUE(battle->gameStart());
    advance(101000);
    EXPECT_EQ(LockStepEngine::curFrame(), 0);  // a second after the key frame
    EXPECT_EQ(advance(102000), "4:1/4 ");
    EXPECT_EQ(LockStepEngine::curFrame(), 5);
    BattleMsgMgr::SendCommandMsg(BattleMsgCreator::GenerateRushCmd(1));
    EXPECT_EQ(host.sent, "32");
    OnKeyFrameMsgHandler({40, {}}).ExecuteMsg();
    EXPECT_EQ(advance(102001), "");  // only the server makes it run
    // The battle runs a second behind the clock: (2001 - 1000) / 50 gives 20. Until now key frame
    // 5 had held it at 5.
    EXPECT_EQ(LockStepEngine::curFrame(), 20);
    // The host is a local of this test and would be gone by the time the fixture's destructor
    // resets the battle.
    battle.reset();
}

TEST_F(CommanderMgrTest, AfterARejoinTheOrderIsThatOfTheOthers) {
    Record record = TwoPlayers();
    record.recordPlayerList.emplace_back(3, "computer", 0, 0, 1, 2).cards.present(true);
    const std::vector<Command> all = {Make(3, 1, Rush), Make(6, 1, Rush), Make(6, 3, Rush), Make(6, 2, Rush),
                                      Make(6, 1, Wait), Make(7, 3, Wait), Make(8, 2, Wait)};
    Begin(record);
    for (const Command& command : all) BattleMsgMgr::RecvCommand(command);
    const std::string expected = RunAll(10);

    Begin(record);
    BattleMsgMgr::RecvCommand(all[0]);
    std::string story = RunAll(5);
    for (const int arrived : {4, 5, 6}) BattleMsgMgr::RecvCommand(all[arrived]);  // 1 to 3 were missed
    // The history repeats the command that ran in frame 3 and two that arrived just now; none of
    // them may run twice or leave a line. It ends before the last command, which is known only
    // from its live arrival.
    BattleMsgMgr::RecvHistory({all.begin(), all.end() - 1});
    story += RunAll(5);
    EXPECT_EQ(story, expected);
    // Frame 6 is not in plain reverse order of arrival: the rush of player 3 came after that of
    // player 1 but still runs behind it.
    EXPECT_EQ(expected, "3:1/4 6:1/5 6:2/4 6:1/4 6:3/4 7:3/5 8:2/5 ");
    EXPECT_TRUE(lines.empty());
}

}  // namespace ZQ
