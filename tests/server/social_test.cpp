// Friends, guilds and the players whom the server plays.

#include <algorithm>
#include <thread>

#include "base/text.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"
#include "net/messages/guild.h"
#include "net/messages/ranking.h"
#include "net/messages/user.h"
#include "server/awards.h"
#include "server/holdings.h"
#include "server/simulated.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using namespace Protocol::ServerPushInterface;
using Scene::UnionHandler::GiveCard;
namespace Outside = SceneConnector::UnionHandler;
using Server::firstSimulated;
using Server::secondSimulated;

// Two players are connected before a test begins. The members are initialised in this order, since
// the numbers are copied out of the players' info.
class SocialTest : public ServerTest {
protected:
    Player ann{*this, "ann"}, bob{*this, "bob"};
    const int annID = ann.info.numberID, bobID = bob.info.numberID;

    // The next message of that kind on the board; none: nothing came in that time.
    std::optional<OnReceiveUnionMsg> HearBoard(Player& player, ConsortiaMessageType type) {
        // Board messages of other kinds are dropped on the way. A test must therefore ask for the
        // kinds in the order in which they are sent; one that was skipped cannot be heard later.
        while (auto message = player.Hear<OnReceiveUnionMsg>())
            if (message->type == static_cast<int>(type)) return message;
        // Callers that use the result with an arrow count on a message; those that only test for
        // one wrap it in EXPECT_TRUE.
        return std::nullopt;
    }
    // Leads both players through the request and the answer and also takes in the two pushes, so
    // that neither is left for a later Hear of the test. It works only while they are not friends
    // yet.
    void BecomeFriends() {
        EXPECT_EQ(ann.Ask(Scene::FriendHandler::SendAddFriendMsg{bobID})->code, 1);
        EXPECT_EQ(bob.Hear<OnReceiveAddFriendInvitation>()->inviterNumberID, annID);
        EXPECT_EQ(bob.Ask(Scene::FriendHandler::ReplyAddFriendInvitation{annID, 1})->isOnline, 1);
        EXPECT_EQ(ann.Hear<OnReceiveReplyAddFriendInvitation>()->isAgree, 1);
    }
};

TEST_F(SocialTest, FriendshipTakesTwo) {
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::ReplyAddFriendInvitation{annID, 1})->code, 0);  // nobody asked
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::Chat{"hello", bobID})->code, 0);
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::SendAddFriendMsg{annID})->code, 0);
    BecomeFriends();
    // Friends cannot be asked again, just as ann could not ask herself above.
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::SendAddFriendMsg{bobID})->code, 0);

    EXPECT_EQ(ann.Ask(Scene::FriendHandler::Chat{"hello", bobID})->code, 1);
    const auto heard = bob.Hear<OnChat>();
    EXPECT_EQ(heard->content, "hello");
    EXPECT_EQ(heard->from, annID);
    // The sender gets no echo. The short wait keeps a check for silence from costing the full one.
    EXPECT_FALSE(ann.Hear<OnChat>(20));
    // Each text breaks one rule only: the first is too long but plain, the second is short but has
    // a line break.
    for (const std::string& text : {std::string(101, 'x'), std::string("two\nlines")})
        EXPECT_EQ(ann.Ask(Scene::FriendHandler::Chat{text, bobID})->code, 0);
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::ReplyAddFriendInvitation{bobID, 1})->code,
              1);  // a request that is left over

    bob.Leave();
    // The server notices a closed connection in its own time, so this reads state changes until
    // one says 0. The initial 1 only lets the loop begin. Without the wait the list below could
    // still show bob as present.
    for (int state = 1; state;) state = ann.Hear<OnMainStateChanged>()->mainState;
    const auto friends = ann.Ask(Scene::FriendHandler::InitFriendsList{})->friendInfoList;
    // The two are bob and the simulated player who is a friend from the start.
    ASSERT_EQ(friends.size(), 2u);
    EXPECT_EQ(friends[0].mainState, 0);
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::Chat{"hello", bobID})->errorMsg, "IDS_Friend_Is_Offline");
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::DeleteUserFriend{bobID})->code, 1);
    // The first deletion has ended the friendship, so there is nothing left to delete.
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::DeleteUserFriend{bobID})->code, 0);
}

TEST_F(SocialTest, AnInvitationToABattleIsAcceptedRefusedOrWithdrawn) {
    BecomeFriends();
    // Makes one open invitation and takes bob's push off his queue. It expects success, so no
    // earlier invitation of ann's may still be open when it is called.
    const auto invite = [&] {
        EXPECT_EQ(ann.Ask(Scene::FriendHandler::SendFriendGameInvitation{2, bobID})->code, 1);
        EXPECT_EQ(bob.Hear<OnReceiveFriendGameInvitation>()->inviterNumberID, annID);
    };
    // There is no invitation yet that bob could accept.
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::ReplyFriendGameInvitation{1})->code, 0);
    invite();
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::SendFriendGameInvitation{2, firstSimulated})->code, 0);  // one at a time
    // While the invitation is open, bob can invite neither the one who invited him nor a third
    // player.
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::SendFriendGameInvitation{2, annID})->code, 0);
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::SendFriendGameInvitation{2, firstSimulated})->code, 0);
    // 0 refuses. The one who invited hears of it through the same message that tells the invited
    // one of a withdrawal.
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::ReplyFriendGameInvitation{0})->code, 1);
    EXPECT_TRUE(ann.Hear<OnReceiveCancelFriendGameInvitation>());
    invite();
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::CancelFriendGameInvitation{})->code, 1);
    EXPECT_TRUE(bob.Hear<OnReceiveCancelFriendGameInvitation>());
    // An acceptance that comes after the withdrawal finds nothing to accept.
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::ReplyFriendGameInvitation{1})->code, 0);
    invite();
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::ReplyFriendGameInvitation{1})->code, 1);
    // The same area name shows that both were sent into one battle. Hearing both messages here
    // also clears the queues; otherwise the last check of this test could find this old one.
    EXPECT_EQ(ann.Hear<OnMatched>()->fightAreaName, bob.Hear<OnMatched>()->fightAreaName);

    // Nobody is taken out of another battle.
    invite();
    // A second connection without a login of its own; the request itself names the player who
    // enters the queue.
    Player fight(*this);
    EXPECT_EQ(fight.Ask(GameConnector::EntryHandler::EnterMatchQueue{annID, 1})->code, 1);
    // ann now waits for another match, so bob's acceptance fails although the invitation was made
    // in good order.
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::ReplyFriendGameInvitation{1})->code, 0);
    EXPECT_FALSE(ann.Hear<OnMatched>(50));
}

// Searching works by number and by nickname, and the case of a nickname does not matter. The
// counts below rest on 14 accounts: twelve simulated players, ann and bob.
TEST_F(SocialTest, PlayersFindEachOther) {
    const auto search = [&](const std::string& input) {
        return *ann.Ask(SceneConnector::FriendHandler::Search{input});
    };
    EXPECT_EQ(search(Str(bobID)).nickname, bob.info.nickname);
    EXPECT_EQ(search(bob.info.nickname).numberID, bobID);
    EXPECT_EQ(search(ToLower(bob.info.nickname)).numberID, bobID);
    EXPECT_EQ(search("nobody").code, 404);
    const auto others = ann.Ask(SceneConnector::FriendHandler::GetRecommendFriendList{30})->friendList;
    // 30 were asked for, but 14 accounts without ann herself and her one friend leave 12.
    ASSERT_EQ(others.size(), 12u);  // the first simulated player is a friend already
    EXPECT_EQ(others[1].numberID, secondSimulated);
    const auto ranking = ann.Ask(SceneConnector::RankHandler::RankingList{100});
    EXPECT_EQ(ranking->rankingList.size(), 14u);
    EXPECT_EQ(ranking->rankingList[0].nickname, "Pantalone");
    // ann and bob have equal points and come last; ann's account is the older one, so she is 13th
    // and bob 14th.
    EXPECT_EQ(ranking->myRanking, 13);

    // Everybody hears a trumpet, under the name of its owner.
    EXPECT_EQ(ann.Ask(Chat::ChatHandler::UseTrumpet{"bob", "hear, hear"})->errorMsg, "IDS_VIP_LEVEL_NOTENGOGH");
    // The grade is written straight into the account. The same request was refused a line earlier,
    // so the grade alone makes the difference.
    server.Do([&](Server::World& world) { world.FindAccount(annID)->info.vipGrade = 3; });
    EXPECT_EQ(ann.Ask(Chat::ChatHandler::UseTrumpet{"bob", "hear, hear"})->code, 1);
    // The sender is among those who hear it. The request claimed the name bob, yet the message
    // carries ann's nickname.
    for (Player* player : {&ann, &bob})
        EXPECT_EQ(player->Hear<OnReceivedTrumpet>()->paramsStr, (List<std::string>{ann.info.nickname, "hear, hear"}));
    EXPECT_EQ(ann.Ask(Chat::ChatHandler::JoinTrumpetChannel{})->trumpetCount, 2);
}

TEST_F(SocialTest, NewcomersAreGreetedOnceAndEverybodyHearsOfGreatDeeds) {
    // Joining twice must bring one greeting: the first Hear takes it, the second finds silence.
    for (int join = 0; join < 2; ++join) ann.Ask(Chat::ChatHandler::JoinTrumpetChannel{});
    EXPECT_EQ(ann.Hear<OnReceivedTrumpet>()->type, 1);
    EXPECT_FALSE(ann.Hear<OnReceivedTrumpet>(20));

    constexpr int legend = 6;
    // Gives ann a card at level 3 with copies and gold enough for the two upgrades that follow.
    server.Do([&](Server::World& world) {
        Server::Account& account = *world.FindAccount(annID);
        account.info.gold = 100'000;
        auto& card = Server::HoldingsOf(account).cards[legend];
        card.cardId = legend;
        card.level = 3;
        card.count = 100;
    });
    for (int level = 4; level <= 5; ++level) EXPECT_EQ(ann.Ask(SceneConnector::CardHandler::Upgrade{legend})->code, 1);
    EXPECT_EQ(ann.Hear<OnReceivedTrumpet>()->paramsStr.at(2), "6");
    // bob has heard nothing since the test began, so this is his first trumpet. As it speaks of
    // level 5, the step to level 4 was not announced.
    EXPECT_EQ(bob.Hear<OnReceivedTrumpet>()->paramsStr, (List<std::string>{ann.info.nickname, "5", "6"}));

    server.Do([&](Server::World& world) {
        // Box 1 is opened before box 4. Had it been announced too, bob would hear of it first and
        // the check for 4 below would fail.
        for (const int box : {1, 4}) Server::OpenBoxFor(*world.FindAccount(annID), box, 8);
    });
    const auto found = bob.Hear<OnReceivedTrumpet>();
    EXPECT_EQ(found->type, 3);
    EXPECT_EQ(found->paramsStr.at(1), "4");         // the first holds no legend
    EXPECT_FALSE(ann.Hear<OnReceivedTrumpet>(20));  // her cards still lie face down
}

TEST_F(SocialTest, RankingsAndProfilesFindAPlaceAmongTenThousand) {
    server.Do([&](Server::World& world) {
        // One account for each number of points from 0 to 9999, so a place in the ranking can be
        // worked out from the points.
        for (int points = 0; points < 10'000; ++points) world.NewAccount(100'000 + points).info.integral = points;
        world.FindAccount(annID)->info.integral = 5000;
    });
    const auto ranking = ann.Ask(SceneConnector::RankHandler::RankingList{100});
    ASSERT_EQ(ranking->rankingList.size(), 100u);
    // The first hundred places go from 9999 points down to 9900.
    EXPECT_EQ(ranking->rankingList.back().integral, 9900);
    // The points 5001 to 9999 belong to 4999 accounts, which puts ann at 5000, ahead of the newer
    // account that also has 5000 points.
    EXPECT_EQ(ranking->myRanking, 5000) << "of two with equal points the older account is ahead";
    // The profile must give the same place as the ranking list, also when somebody else asks.
    EXPECT_EQ(bob.Ask(SceneConnector::UserHandler::UserDetail{annID})->rank, 5000);
}

TEST_F(SocialTest, LeadersDecideWhoBelongsToAGuild) {
    server.Do([&](Server::World& world) { world.FindAccount(annID)->info.gold = 1500; });
    // With join type 3 a request to join is only an application that somebody must accept. With
    // type 1, which other tests use, the player is a member at once.
    const auto create = [](const char* name, int joinType) { return Outside::CreateUnion{name, "", 1, joinType, 0}; };
    EXPECT_EQ(bob.Ask(create("Company", 3))->code, 1);
    // bob has taken the name already, so the same request fails for ann.
    EXPECT_EQ(ann.Ask(create("Company", 3))->code, 0);
    const int guild = bob.Ask(Scene::UnionHandler::InitUnion{})->unionInfo.unionID;
    // A player without a guild gets -1 as its number.
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::InitUnion{})->unionInfo.unionID, -1);

    // Without membership there is no talking on a board.
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::SendChatMsg{"hello"})->code, 0);
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::HandleApplyMsg{1, annID})->code, 0);  // lets herself in
    EXPECT_EQ(ann.Ask(Outside::JoinUnion{guild})->code, 1);
    // The application reaches the leader as a board message whose content is the number of the
    // applicant.
    EXPECT_EQ(HearBoard(bob, ConsortiaMessageType::ApplyJoin)->content, Str(annID));
    EXPECT_EQ(bob.Ask(Scene::UnionHandler::HandleApplyMsg{1, annID})->code, 1);
    EXPECT_TRUE(ann.Hear<OnAcceptEnterUnion>());
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::InitUnion{})->unionInfo.peopleCount, 2);

    // Lower positions rank higher, and 1 is the leader.
    const auto promote = [](int position, int number) {
        return Scene::UnionHandler::SetSomebodyPosition{position, number};
    };
    // A plain member can neither raise herself, nor remove the leader, nor change the guild.
    EXPECT_EQ(ann.Ask(promote(1, annID))->code, 0);
    EXPECT_EQ(ann.Ask(Outside::KickMember{bobID})->code, 0);
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::ConfigUnion{"mine", 2, 1, 0})->code, 0);
    EXPECT_EQ(bob.Ask(promote(1, annID))->code, 0);  // step by step
    // Three steps lead from a new member to the top. The last one hands over the lead, so bob
    // loses his rights with it.
    for (const int position : {3, 2, 1}) EXPECT_EQ(bob.Ask(promote(position, annID))->code, 1);
    EXPECT_EQ(bob.Ask(Outside::KickMember{annID})->code, 0);  // she leads now
    // The same request was refused while ann was a plain member.
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::ConfigUnion{"mine", 2, 1, 0})->code, 1);
    // The message carries the 2 from ann's request.
    EXPECT_EQ(HearBoard(bob, ConsortiaMessageType::UpdateMyUnionInfo)->options, "2");
    EXPECT_EQ(ann.Ask(Outside::KickMember{bobID})->code, 1);
    EXPECT_TRUE(bob.Hear<OnIsKickedFromUnion>());
    EXPECT_EQ(ann.Ask(Outside::ExitUnion{})->code, 1);
    // ann was the last member; when she leaves, the guild is gone from the search as well.
    EXPECT_TRUE(ann.Ask(Outside::SearchUnions{"Company"})->unionInfoList.empty());
}

TEST_F(SocialTest, AFullBoardLosesItsOldestNews) {
    // ann stays in the guild throughout, which keeps the board readable for her while bob comes
    // and goes.
    EXPECT_EQ(ann.Ask(Outside::JoinUnion{1})->code, 1);
    // 160 times joining and leaving makes 320 events, more than the 300 messages that the board
    // keeps. ASSERT ends the test at the first failure, so it does not fail hundreds of times
    // over.
    for (int i = 0; i < 160; ++i) {
        ASSERT_EQ(bob.Ask(Outside::JoinUnion{1})->code, 1);
        ASSERT_EQ(bob.Ask(Outside::ExitUnion{})->code, 1);
    }
    const auto board = ann.Ask(Scene::UnionHandler::InitUnion{})->unionMsgList;
    EXPECT_EQ(board.size(), 300u);
    // The oldest entry is a card request that still waits for an answer. Such a request outlives
    // newer messages when the board is cut.
    EXPECT_EQ(board.at(0).type, static_cast<int>(ConsortiaMessageType::BegCard));  // still open
}

TEST_F(SocialTest, MembersReadTheWholeBoardInOrder) {
    const int guild = ann.Ask(Outside::GetRecommendedUnions{10})->unionInfoList.at(0).unionID;
    EXPECT_EQ(ann.Ask(Outside::JoinUnion{guild})->code, 1);
    // The texts are numbers, so the checks below can tell from the content which messages were
    // kept and in which order.
    for (int i = 1; i <= 30; ++i) EXPECT_EQ(ann.Ask(Scene::UnionHandler::SendChatMsg{Str(i)})->code, 1);
    EXPECT_EQ(bob.Ask(Outside::JoinUnion{guild})->code, 1);
    const auto board = bob.Ask(Scene::UnionHandler::InitUnion{})->unionMsgList;
    std::vector<std::string> talk;
    std::set<std::string> times;
    for (const auto& message : board) {
        // insert reports false for a time that is there already, so no two messages on the board
        // may share one.
        EXPECT_TRUE(times.insert(message.sendTime).second);
        if (message.type == static_cast<int>(ConsortiaMessageType::ChatMessage)) talk.push_back(message.content);
    }
    // Of 30 chat messages a member gets the latest 20 on opening the guild: 30 - 20 + 1 = 11 is
    // the first of them.
    EXPECT_EQ(talk.size(), 20u);
    EXPECT_EQ(talk.front(), "11");
    const auto oldest = std::ranges::find(board, "11", &Protocol::UnionMessage::content);
    // The detail of a message marks the place from which to read back. The message itself is not
    // repeated: before 11 come 7, 8, 9 and 10, oldest first.
    const auto older = bob.Ask(Scene::UnionHandler::GetChatHistory{oldest->detail, 4})->unionMsgList;
    ASSERT_EQ(older.size(), 4u);
    EXPECT_EQ(older[0].content, "7");
    EXPECT_EQ(older[3].content, "10");
}

TEST_F(SocialTest, MembersGiveEachOtherCards) {
    for (Player* player : {&ann, &bob}) EXPECT_EQ(player->Ask(Outside::JoinUnion{1})->code, 1);
    EXPECT_EQ(ann.Ask(GiveCard{secondSimulated, 1, 1})->code, 0);  // too new a member
    // The clock counts milliseconds, so this is five minutes, enough for a new member to be
    // allowed to give.
    now += 300'000;
    // Remembered before the gift, to compare with the account afterwards.
    const int gold = ann.info.gold;
    EXPECT_EQ(ann.Ask(GiveCard{secondSimulated, 1, 6})->code, 0);  // more than she has
    EXPECT_EQ(ann.Ask(GiveCard{secondSimulated, 3, 1})->code, 0);  // nobody asked for that
    // Three cards bring 15 gold. ann had five of them, so six were too many and two are left
    // below.
    EXPECT_EQ(ann.Ask(GiveCard{secondSimulated, 1, 3})->outputGold, 15);
    EXPECT_EQ(HearBoard(bob, ConsortiaMessageType::GiveCard)->options, "3");
    server.Do([&](Server::World& world) {
        EXPECT_EQ(Server::HoldingsOf(*world.FindAccount(annID)).cards[1].count, 2);
        EXPECT_EQ(world.FindAccount(annID)->info.gold, gold + 15);
    });
    const auto info = ann.Ask(Scene::UnionHandler::GetBegCardInfo{});
    // Only the three cards that were really given count; the refused attempts left no trace.
    EXPECT_EQ(info->todayGiveCardCount, 3);
    EXPECT_EQ(info->begCardLimitList.size(), 4u);

    EXPECT_EQ(bob.Ask(Scene::UnionHandler::BegCard{103})->code, 1);
    EXPECT_EQ(bob.Ask(Scene::UnionHandler::BegCard{103})->code, 0);  // not so soon
    EXPECT_EQ(ann.Ask(GiveCard{bobID, 103, 1})->code, 1);
    // Nobody can answer a request of their own.
    EXPECT_EQ(bob.Ask(GiveCard{bobID, 103, 1})->code, 0);
    EXPECT_EQ(bob.Ask(Scene::UnionHandler::GetBegCardInfo{})->canAcquireCards, 1);
    // A donated card waits until its new owner collects it. Collecting empties the list, so the
    // second request finds nothing.
    EXPECT_EQ(bob.Ask(Scene::UnionHandler::AcquireCardsDonatedToMe{})->donateCardList.at(0).donatorNumberID, annID);
    EXPECT_TRUE(bob.Ask(Scene::UnionHandler::AcquireCardsDonatedToMe{})->donateCardList.empty());
}

TEST_F(SocialTest, MembersAreRankedAmongEachOtherAndTheirWeekEnds) {
    // Writes each member as rank:number:cards given this week/cards given in all, in the order of
    // the reply, so one comparison covers order and counts.
    const auto members = [&] {
        std::string list;
        const auto reply = ann.Ask(Scene::UnionHandler::GetOwnUnionMembers{});
        for (const auto& member : reply->unionMemberList)
            list += Str(member.rank, ':', member.numberID, ':', member.weekDonateCardCount, '/', member.donateCardCount,
                        ' ');
        return list;
    };
    ASSERT_EQ(ann.Ask(Outside::JoinUnion{1})->code, 1);
    // New members must wait before they may give cards.
    now += 300'000;
    ASSERT_EQ(ann.Ask(GiveCard{secondSimulated, 1, 3})->code, 1);
    EXPECT_EQ(members(), Str("1:20001:0/0 2:20002:0/0 3:", annID, ":3/3 "));
    // Seven days cross the end of a week exactly once, wherever in the week the test began.
    now += 7 * 86'400'000LL;
    server.Do([&](Server::World& world) { world.FindAccount(annID)->info.integral = 200; });
    // The count of the week is back at 0 while the total stays 3, and with 200 points ann has
    // passed 20002.
    EXPECT_EQ(members(), Str("1:20001:0/0 2:", annID, ":0/3 3:20002:0/0 "));
}

TEST_F(SocialTest, OthersReadNoOverlongTextAndNoControlCharacter) {
    EXPECT_EQ(ann.Ask(Outside::CreateUnion{"Company", "two\nlines", 1, 1, 0})->code, 0);
    EXPECT_EQ(ann.Ask(Outside::CreateUnion{"Company", "", 6, 1, 0})->code, 0);  // no such emblem
    // The longest text and the highest emblem that pass: 100 characters and 5, against the 101 and
    // 6 that are refused around it. It also gives ann a guild, so the refusals below are not for
    // want of one.
    EXPECT_EQ(ann.Ask(Outside::CreateUnion{"Company", std::string(100, 'a'), 5, 1, 0})->code, 1);
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::ConfigUnion{std::string(101, 'a'), 1, 1, 0})->code, 0);
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::SendChatMsg{std::string(101, 'a')})->code, 0);
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::SendChatMsg{"a\tb"})->code, 0);
    // The slogan of an invitation has a tighter limit than the other texts: 31 characters are too
    // many.
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::SendUnionGameInvitation{4, 1, std::string(31, 'a')})->code, 0);
}

TEST_F(SocialTest, MembersHearOfRequestsThatLeaveTheBoard) {
    using enum ConsortiaMessageType;
    // Used three times, so that each of the endings below starts from the same invitation.
    const Scene::UnionHandler::SendUnionGameInvitation invitation{4, 1, "Who dares?"};
    // Join type 1 lets bob in without an application, each time that he comes back.
    const Outside::JoinUnion join{ann.Ask(Outside::CreateUnion{"Company", "", 1, 1, 0})->unionId};

    EXPECT_EQ(bob.Ask(join)->code, 1);
    EXPECT_EQ(bob.Ask(SceneConnector::UserHandler::UpdateNickname{"Robert"})->code, 1);
    // A new nickname makes the other members fetch their list again.
    EXPECT_TRUE(HearBoard(ann, ReGetMemberList));
    EXPECT_EQ(bob.Ask(Scene::UnionHandler::BegCard{1})->code, 1);
    EXPECT_EQ(bob.Ask(invitation)->code, 1);
    // Leaving withdraws the card request and the invitation that bob still had open.
    EXPECT_EQ(bob.Ask(Outside::ExitUnion{})->code, 1);
    // The three must arrive in this order, as HearBoard drops what it passes over.
    for (const auto type : {CancleBegCard, CancleFriendshipWar, MemberQuit}) EXPECT_TRUE(HearBoard(ann, type));

    // One that was accepted cannot be cancelled; it ends.
    EXPECT_EQ(bob.Ask(join)->code, 1);
    EXPECT_EQ(bob.Ask(invitation)->code, 1);
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::AcceptUnionGameInvitation{bobID})->code, 1);
    // State 2 says that the invitation was accepted.
    EXPECT_EQ(HearBoard(ann, UpdateFriendshipWarState)->options, "2");
    EXPECT_EQ(bob.Ask(Scene::UnionHandler::CancelUnionGameInvitation{})->code, 0);
    EXPECT_EQ(bob.Ask(Outside::ExitUnion{})->code, 1);
    // State 4 says that it has ended; bob left after the acceptance, so no cancellation is sent
    // this time.
    EXPECT_EQ(HearBoard(ann, UpdateFriendshipWarState)->options, "4");

    EXPECT_EQ(bob.Ask(join)->code, 1);
    EXPECT_EQ(bob.Ask(invitation)->code, 1);
    // Losing the connection withdraws an open invitation too, without any request to leave the
    // guild.
    bob.Leave();
    EXPECT_TRUE(HearBoard(ann, CancleFriendshipWar));
}

TEST_F(SocialTest, SimulatedPlayersAnswerAfterAMoment) {
    const auto friends = ann.Ask(Scene::FriendHandler::InitFriendsList{});
    // A newcomer starts with one simulated friend and with a request from a second one.
    EXPECT_EQ(friends->friendInfoList.at(0).numberID, firstSimulated);
    EXPECT_EQ(friends->addFriendInvitationList.at(0).numberID, secondSimulated);
    EXPECT_EQ(ann.Ask(SceneConnector::UserHandler::UserDetail{firstSimulated})->userBattleCardGroup.size(), 14u);
    EXPECT_EQ(ann.Ask(Outside::JoinUnion{1})->code, 1);

    // Four requests go out before any answer is awaited; the simulated players must keep them
    // apart and answer each of them.
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::Chat{"hello", firstSimulated})->code, 1);
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::SendAddFriendMsg{secondSimulated})->code, 1);
    EXPECT_EQ(ann.Ask(Scene::FriendHandler::SendFriendGameInvitation{2, firstSimulated})->code, 1);
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::BegCard{1})->code, 1);
    EXPECT_EQ(ann.Hear<OnChat>()->from, firstSimulated);
    EXPECT_EQ(ann.Hear<OnReceiveReplyAddFriendInvitation>()->inviteeNumberID, secondSimulated);
    EXPECT_TRUE(ann.Hear<OnMatched>());
    // A simulated member of the guild answers the card request with a gift to ann.
    EXPECT_EQ(HearBoard(ann, ConsortiaMessageType::GiveCard)->receiverNumberID, annID);
    EXPECT_EQ(ann.Ask(Scene::UnionHandler::SendUnionGameInvitation{4, 1, "Who dares?"})->code, 1);
    EXPECT_TRUE(HearBoard(ann, ConsortiaMessageType::UpdateFriendshipWarState));

    // bob ends the friendship before the answer to his greeting is due, so it must not come any
    // more. The last line waits the usual time, since a short silence would prove nothing here.
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::Chat{"hello", firstSimulated})->code, 1);
    EXPECT_EQ(bob.Ask(Scene::FriendHandler::DeleteUserFriend{firstSimulated})->code, 1);
    EXPECT_FALSE(bob.Hear<OnChat>());
}

TEST_F(SocialTest, NamesAreFoundWhateverTheirCapitalsAndNobodyPosesAsTheTheatre) {
    // The text is only a part of the guild's name, Dragons, and has other capitals.
    EXPECT_EQ(ann.Ask(Outside::SearchUnions{"dRAG"})->unionInfoList.size(), 1u);
    // The last two are the simplified and the traditional spelling of the same Chinese word.
    for (const char* name : {"Theatre", "theatre", "系统", "系統"})
        EXPECT_EQ(ann.Ask(SceneConnector::UserHandler::UpdateNickname{name})->code, 0) << name;
    // Only the whole name is reserved; one that merely begins with it is allowed.
    EXPECT_EQ(ann.Ask(SceneConnector::UserHandler::UpdateNickname{"Theatres"})->code, 1);
}

}  // namespace
}  // namespace ZQ
