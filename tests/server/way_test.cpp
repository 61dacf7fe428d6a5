// The game's own connections against the local server.

#include <sys/wait.h>
#include <unistd.h>

#include "base/file_helper.h"
#include "data/constant.h"
#include "data/tables/net.h"
#include "net/custom_pomelo_client.h"
#include "net/ip_mgr.h"
#include "net/messages/training.h"
#include "net/messages/user.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace PomeloMsgSender;

// The game's own client code meets the server of the fixture here: the address goes from a setting
// through the server table to open connections, and over these run a guest login and the steps of
// the guide. The other tests turn to the server's settings: the port it picks for a user of the
// machine, and a guide that is already done for new players.
TEST_F(ServerTest, TheGameFindsItsWayFromTheTableToThePlayer) {
    SetSetting("server", Str("127.0.0.1:", server.port()));
    EXPECT_EQ(LocalServer::ConfiguredPort(), server.port());
    EXPECT_FALSE(LocalServer::StartWhereMissing());  // this one answers
    IPMgr().SetIPConfig("Channel");
    // Emptied before connecting, so that the address must come from what SetIPConfig took in, not
    // from the setting.
    SetSetting("server", "");
    for (const auto type : {PomeloClientType::SceneServer, PomeloClientType::FightServer}) {
        int code = 0;
        PomeloStatueMgr::ConnectServer(type, [&](const PomeloResult& result) { code = result.code; });
        ASSERT_TRUE(Until([&] { return code == 1; }));
        PomeloStatueMgr::SetClientState(type, PomeloClientState::Connected);
    }
    // Another address in the table must work at the next start.
    EXPECT_FALSE(FileHelper::FileExist(FileHelper::GetPath(Constant::GATE_FILE_NAME)));

    std::vector<int> steps;
    const auto finish = [&](int step) {
        // Counted before sending, so that the wait ends with the reply to this very step and not
        // with an earlier one.
        const std::size_t count = steps.size();
        SendFinishNormalGuide(step, [&](const auto& reply) { steps.push_back(reply.nextStep); });
        return Until([&] { return steps.size() > count; });
    };
    SendGuestLogin(1, "ann", "Android", "China", [&](const auto& reply) {
        steps.push_back(FromJson<Protocol::LoginData>(reply.userBasicInfoStr)->nextGuideStep);
    });
    ASSERT_TRUE(Until([&] { return !steps.empty(); }));
    PomeloStatueMgr::GetPomeloClient(PomeloClientType::SceneServer)->DoReSend();
    // Step 7 comes too early on purpose: the player stands at 2 and stays there, hence the second
    // 2 below. The last step, 16, leads no further and answers 16 again.
    for (const int step : {1, 7, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16}) ASSERT_TRUE(finish(step));
    EXPECT_EQ(steps, (std::vector<int>{1, 2, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 16}));
}

TEST_F(ServerTest, EachUserOfTheMachineHasAPortOfHisOwn) {
    if (getuid() != 0) GTEST_SKIP() << "only root can become another user";
    const int own = LocalServer::ConfiguredPort();
    const pid_t child = fork();
    // The child ends with 0 only if it became the other user and its port differs. _exit spares it
    // the destructors of a fixture that belongs to the parent.
    if (child == 0) _exit(setuid(1000) || LocalServer::ConfiguredPort() == own);
    int status = -1;
    waitpid(child, &status, 0);
    EXPECT_EQ(status, 0);
}

TEST_F(ServerTest, TheGuideCanBeBehindNewPlayers) {
    EXPECT_TRUE(Player(*this, "bob").info.lockUI);
    SetSetting("guideDone", "1");
    Player ann(*this, "ann");
    // Reset at once, for later tests; what ann got at her login must outlast it.
    SetSetting("guideDone", "0");
    EXPECT_EQ(ann.info.nextGuideStep, 16);
    EXPECT_FALSE(ann.info.lockUI);
    const auto academy = ann.Ask(Protocol::ServerInterFace::SceneConnector::TrainingHandler::GetTrainingInfo{});
    for (const auto& stage : academy->chapterList.at(0).stageData) EXPECT_EQ(stage.isFinished, 1);
}

}  // namespace
}  // namespace ZQ
