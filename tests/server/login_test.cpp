// Who may ask, and for whom.

#include "data/tables/general.h"
#include "data/tables/profile.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"
#include "net/messages/user.h"
#include "server/friend.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using namespace SceneConnector;
using Protocol::LoginReply;

// Turns a login reply into the player's number, or 0 if there was no reply or its code is not 1.
// The login data travels as JSON text inside the reply and is parsed a second time here. Numbers
// in these tests start at 10001, so 0 cannot be mistaken for a player.
int NumberOf(const std::optional<LoginReply>& reply) {
    if (!reply || reply->code != 1) return 0;
    return FromJson<Protocol::LoginData>(reply->userBasicInfoStr)->numberID;
}

TEST_F(ServerTest, EveryWayToLogInLeadsToThePlayerThatItMade) {
    Player someone(*this);
    const auto guest = [&](int type, const std::string& id) {
        return NumberOf(someone.Ask(QuickLoginHandler::AppleLoginWithUniqueID{type, id}));
    };
    const auto elsewhere = [&](const std::string& platform, const std::string& data) {
        return NumberOf(someone.Ask(QuickLoginHandler::ThirdPartyLogin{platform, data}));
    };
    const auto name = [&](const std::string& user, const std::string& digest) {
        return NumberOf(someone.Ask(UserHandler::Login{user, digest}));
    };
    const auto newName = [&](const std::string& user, const std::string& digest) {
        return NumberOf(someone.Ask(UserHandler::Register{user, digest}));
    };
    // The first round makes six players and the second must find the same six. The id "x" is used
    // in several ways to log in, so the kind of login or the platform has to be part of what
    // identifies a player.
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(guest(1, "x"), 10001);
        EXPECT_EQ(guest(2, "x"), 10002);
        EXPECT_EQ(elsewhere("QK", R"({"uid":"x","token":"a"})"), 10003);
        EXPECT_EQ(elsewhere("QQ", R"({"uid":"x","token":"a"})"), 10004);
        // Names are registered in the first round and logged in with in the second; the other ways
        // do both with one request.
        EXPECT_EQ(round ? name("x", "digest") : newName("x", "digest"), 10005);
        EXPECT_EQ(round ? name("y", "digest") : newName("y", "digest"), 10006);
    }
    // None of these may make or find a player: an empty id, data without a uid, data that is not
    // JSON, a wrong digest, an unknown name, a name already taken and an empty digest.
    EXPECT_EQ(guest(1, ""), 0);
    EXPECT_EQ(elsewhere("QK", R"({"token":"a"})"), 0);
    EXPECT_EQ(elsewhere("QK", "x"), 0);
    EXPECT_EQ(name("x", "another"), 0);
    EXPECT_EQ(name("unknown", "digest"), 0);
    EXPECT_EQ(newName("x", "another"), 0);
    EXPECT_EQ(name("z", ""), 0);
}

TEST_F(ServerTest, ANewPlayerCanStartAtOnce) {
    const Player ann(*this, "ann");
    EXPECT_EQ(ann.info.serverTime, Str(now.load()));
    // Grade and portrait are keys into tables, so a value without a row would leave the new player
    // with nothing to look up.
    EXPECT_TRUE(SDGrade::GetElement(Str(ann.info.grade)));
    EXPECT_TRUE(SDPortrait::GetElement(Str(ann.info.portrait)));
    EXPECT_LE(Utf16Length(ann.info.nickname), 9);  // the longest that players may choose
}

TEST_F(ServerTest, AGuestBecomesKnownElsewhereUnlessThatHasAPlayer) {
    Player ann(*this, "ann"), bob(*this, "bob");
    const auto bound = ann.Ask(QuickLoginHandler::VerifyGameCenterToken{"proof"});
    ASSERT_TRUE(bound);
    EXPECT_EQ(bound->needReLogin, 0);
    // The id that binding returned now works as a login of type 2 and leads to Ann's existing
    // player instead of a new one.
    EXPECT_EQ(NumberOf(ann.Ask(QuickLoginHandler::AppleLoginWithUniqueID{2, bound->gameCenterID})), 10001);
    // The same proof already belongs to Ann, so Bob is told to log in again and is shown the
    // nickname of the player he would get.
    const auto taken = bob.Ask(QuickLoginHandler::VerifyGameCenterToken{"proof"});
    EXPECT_EQ(taken->needReLogin, 1);
    EXPECT_EQ(taken->nickname, ann.info.nickname);
}

TEST_F(ServerTest, TheSecondLoginEndsTheFirst) {
    Player first(*this, "ann"), second(*this, "ann");
    // The closing reaches the first connection at some later moment, hence the wait; the reason is
    // printed if it is another one.
    EXPECT_TRUE(Until([&] { return first.closed == "DupLogin"; })) << first.closed;
    EXPECT_TRUE(second.Ask(UserHandler::GetKnapsackInfo{}));
}

TEST_F(ServerTest, WhoLogsInAsAnotherOnTheSameConnectionHasLeft) {
    Player both(*this, "ann"), bob(*this, "bob");
    const int ann = both.info.numberID;
    // Friendship comes first, since the test needs Bob to be able to invite Ann and to be told
    // when her state changes.
    server.Do([&](Server::World& world) { Befriend(*world.FindAccount(ann), *world.FindAccount(bob.info.numberID)); });
    const int friendlyBattle = static_cast<int>(GAME_MODE_CLIENT::FRIEND_MATCH_ONE);
    ASSERT_EQ(bob.Ask(Scene::FriendHandler::SendFriendGameInvitation{friendlyBattle, ann})->code, 1);

    // The connection stays open and only its player changes. For Bob this must look as if Ann had
    // gone: he hears that she is offline, and his invitation to her is cancelled.
    both.Login("cat");
    const auto state = bob.Hear<Protocol::ServerPushInterface::OnMainStateChanged>();
    ASSERT_TRUE(state);
    // Comparing the JSON text checks all the sent fields at once.
    EXPECT_EQ(ToJson(*state),
              ToJson(Protocol::ServerPushInterface::OnMainStateChanged{ann, static_cast<int>(FriendState::Offline)}));
    EXPECT_TRUE(bob.Hear<Protocol::ServerPushInterface::OnReceiveCancelFriendGameInvitation>());

    // Ann's new login must not close the connection she used before, as it now belongs to Cat. Cat
    // is no friend of Bob's, so isFriend is 0 where Ann would get 1.
    const Player annElsewhere(*this, "ann");
    EXPECT_EQ(both.Ask(UserHandler::UserDetail{bob.info.numberID}).value().isFriend, 0) << "it stands, and is Cat's";
}

// What the client holds back for a lost connection must not be taken by somebody who is nobody yet.
TEST_F(ServerTest, WithoutALoginNothingIsAnswered) {
    Player nobody(*this);
    EXPECT_FALSE(nobody.Ask(UserHandler::GetKnapsackInfo{}, 100));
    EXPECT_FALSE(nobody.Ask(Fight::FightHandler::Ready{}, 100));
    // The unanswered requests did not end the connection: after a login it answers the same
    // question.
    nobody.Login("ann");
    EXPECT_TRUE(nobody.Ask(UserHandler::GetKnapsackInfo{}));
    EXPECT_EQ(nobody.closed, "");
}

}  // namespace
}  // namespace ZQ
