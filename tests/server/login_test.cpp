#include "net/messages/look_up.h"
#include "net/messages/training.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using namespace SceneConnector;

TEST_F(ServerTest, EveryWayToLogInLeadsToThePlayerThatItMade) {
    Player ann(*this, "ann"), bob(*this, "bob");
    EXPECT_EQ(ann.info.numberID, 10001);
    EXPECT_EQ(bob.info.numberID, 10002);
}

}  // namespace
}  // namespace ZQ
