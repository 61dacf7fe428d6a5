/*
 * Plays the social side of the game from login onwards: friends, friendly matches, trumpets,
 * pop-ups, the notice board, mail and the forum. Tests tap widgets by name and check what then
 * shows, while the other side is played by outside players, by a second game or by direct edits of
 * server accounts. Refuse, Answer, Delay and CutAt prepare what happens to a later request, so
 * they have to stand before the step that sends it. Expected counts build on the starting account,
 * which already has one friend and one waiting request, so a change to that account shifts numbers
 * throughout.
 */
#include "base/format.h"
#include "base/json.h"
#include "base/text.h"
#include "engine/lists.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/game_state_controller.h"
#include "game/social/forum/share.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/news/announce_controller.h"
#include "game/social/news/announcement_controller.h"
#include "game/social/trumpets/screen_announce_controller.h"
#include "game/social/trumpets/world_chat_mgr.h"
#include "guide/student.h"
#include "hand/other_game.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/friend.h"
#include "net/messages/mail.h"
#include "server/friend.h"
#include "server/holdings.h"
#include "server/outside_player.h"
#include "server/world.h"

namespace ZQ {
namespace {

namespace Friend = Protocol::ServerInterFace::Scene::FriendHandler;
namespace Mails = Protocol::ServerInterFace::SceneConnector::MailHandler;
namespace News = Protocol::ServerInterFace::SceneConnector::AnnouncementHandler;
namespace Channel = Protocol::ServerInterFace::Chat::ChatHandler;
namespace Pushed = Protocol::ServerPushInterface;
using Social = Journey;

// The text that Refuse sends back as the server's reason and that the toast must then show
// unchanged.
constexpr const char* busy = "IDS_Common_ServerBusy";
// 15 characters of prefix and 85 wide letters make 100. The prefix looks like colour markup and a
// format placeholder, and the banner test expects it to come through literally, so neither may be
// interpreted on the way.
const std::string longestLine = "[FF0000]{0}[-] " + std::string(85, 'W');

// A toast that comes while another shows is lost.
testing::AssertionResult Told(const std::string& text) {
    // The toast is awaited first and its disappearance second, which leaves the screen free for
    // the next one. If it never came, its own failure is returned, not that of the second wait.
    const auto told = Toast(text);
    return told ? Gone("Notes") : told;
}

// The braces pick the cell that holds this text, so the result keeps its meaning when cells change
// places.
std::string CellOf(const Player& player) { return "FriendCell{" + player.info.nickname + "}"; }

// Needs the friends panel open and leaves it open with the add window closed. The request is sent
// by the player and accepted on screen. A failed ASSERT leaves just this helper, and the calling
// test goes on.
void Befriend(Player& player) {
    ASSERT_EQ(player.Ask(Friend::SendAddFriendMsg{Accout::numberID()})->code, 1);
    Tap("addBtn");
    Tap("applicationBtn");
    Tap("FriendInviteCell{" + player.info.nickname + "}/accpet");
    Tap("AddFriendPanel/closeBtn");
}

// Names no friend, so it suits a list of exactly one. With that one gone the empty hint has to
// appear, and the confirmation and the conversation have to close.
void RemoveTheOnlyFriend() {
    Tap("FriendCell");
    Tap("deleteBtn");
    Tap("FriendConfirmPanel/confirmBtn");
    EXPECT_TRUE(Sees("noFriendInfo") && Gone("FriendConfirmPanel") && Gone("FriendChatUI"));
}

// The friends tab and the world chat share this input and button, so the open tab decides whether
// a friend or the whole channel is addressed.
void Say(const std::string& text) {
    TypeInto("FriendPanel/input", text);
    Tap("FriendPanel/sendBtn");
}

void CloseFriends() { Tap("returnBackBtn"); }

// Stops while the pop-ups are still up, for tests that walk through them. The main screen is
// covered until they have been closed.
void LogInUpToThePopups() {
    Start();
    Tap("channelLoginBtn");
    EXPECT_TRUE(Gone("LoginPanel"));
}

// ---- Friends

TEST_F(Social, FriendsAreAcceptedFoundAndRecommended) {
    LogIn();
    Player bob(Outsiders(), "bob");
    EXPECT_TRUE(Sees("friendTips"));
    Tap("FriendButton");
    // The label reads online friends, then total friends.
    EXPECT_TRUE(Shows("onlineCountLabel", "1/1"));
    Tap("addBtn");
    EXPECT_EQ(FindAll("FriendSearchCell").size(), 6u);
    Picture("friends recommended");
    Tap("applicationBtn");
    // One refusal is armed for one reply. The first tap on accept meets it, and the second
    // succeeds only if the request has stayed in the list.
    Refuse<Friend::ReplyAddFriendInvitation>(busy);
    Tap("accpet");
    EXPECT_TRUE(Told(busy));
    Picture("friends requests");
    Tap("accpet");
    EXPECT_TRUE(Shows("onlineCountLabel", "2/2"));
    EXPECT_FALSE(Find("applicationTip") || Find("friendTips"));

    Tap("searchFriendBtn");
    // Kept for later: once the search field is emptied, the same player must head the list again.
    const std::string recommended = TextOf("FriendSearchCell/nickName");
    Tap("find");
    EXPECT_TRUE(Told("IDS_INPUT_SEARCH_FRIEND_ID"));
    TypeInto("searchInput", "nobody");
    Tap("find");
    EXPECT_TRUE(Told("IDS_Friend_NotFound"));
    // Searching for oneself does find a result, but one without a button to add it.
    TypeInto("searchInput", Str(Accout::numberID()));
    Tap("find");
    EXPECT_TRUE(Shows("FriendSearchCell/nickName", Accout::nickName()));
    EXPECT_FALSE(Find("addFriend"));
    TypeInto("searchInput", bob.info.nickname);
    Tap("find");
    Tap("FriendSearchCell{" + bob.info.nickname + "}/addFriend");
    EXPECT_TRUE(Sees("FriendSearchCell[1]"));  // the recommendations are back
    EXPECT_TRUE(Told("IDS_Friend_Invite"));
    EXPECT_EQ(bob.Ask(Friend::ReplyAddFriendInvitation{Accout::numberID(), 1})->code, 1);
    EXPECT_TRUE(Shows("onlineCountLabel", "3/3"));

    // Emptying the field is enough to drop the search result; no tap on find is needed.
    TypeInto("searchInput", "");
    EXPECT_EQ(TextOf("FriendSearchCell/nickName"), recommended);
    EXPECT_FALSE(Find("FriendSearchCell{" + bob.info.nickname + "}"));
    // Counted before the refused request. The cell goes away although the server said no, and the
    // half-typed search text must survive that redraw.
    const std::size_t offered = FindAll("FriendSearchCell").size();
    TypeInto("searchInput", "half a na");
    Refuse<Friend::SendAddFriendMsg>(busy);
    Tap("addFriend");
    EXPECT_TRUE(Told(busy));
    EXPECT_EQ(FindAll("FriendSearchCell").size(), offered - 1);
    EXPECT_EQ(TextOf("searchInput"), "half a na");
    Tap("FriendSearchCell/iconBtn");
    EXPECT_TRUE(Sees("OtherPlayerInfoPanel"));
}

TEST_F(Social, ARecommendedPlayerBecomesAFriendAndARequestIsRefused) {
    LogIn();
    Tap("FriendButton");
    RemoveTheOnlyFriend();
    Picture("friends none");
    Tap("addBtn");
    Tap("applicationBtn");
    Tap("reject");
    EXPECT_TRUE(Sees("applicationListUI/emptyObj") && Gone("applicationTip"));
    Tap("searchFriendBtn");
    // Read before the tap, because the cell leaves the list once the request is sent.
    const std::string recommended = TextOf("FriendSearchCell/nickName");
    Tap("addFriend");
    Tap("AddFriendPanel/closeBtn");
    // Nobody replies in this test, so a recommended player has to become a friend on the strength
    // of the request alone.
    Tap("FriendCell{" + recommended + "}");
    EXPECT_TRUE(Shows("friendName", recommended));
    EXPECT_FALSE(Find("noFriendInfo"));
}

// Lists are redrawn between press and release here. The click must still act on the person who was
// under the finger at the press, not on whoever a reused cell shows at the release.
TEST_F(Social, AClickMeetsWhomThePlayerSaw) {
    LogIn();
    const int me = Accout::numberID();
    // Players are built in place and stay connected until the test ends. A map keeps its elements
    // where they are, so references stay valid as more are added.
    std::map<std::string, Player> asking;
    const auto asks = [&](const std::string& name) {
        Player& player = asking.try_emplace(name, Outsiders(), name).first->second;
        ASSERT_EQ(player.Ask(Friend::SendAddFriendMsg{me})->code, 1);
    };
    // Uses at(), so asks() must have run for that name before.
    const auto cellOf = [&](const char* name) { return "FriendInviteCell{" + asking.at(name).info.nickname + "}"; };
    Player bob(Outsiders(), "bob");
    Tap("FriendButton");
    Befriend(bob);
    for (const char* name : {"ann", "cleo", "dan", "eve"}) asks(name);
    Tap("addBtn");
    Tap(cellOf("ann") + "/reject");  // from now on there are more cells than players

    // A friend's line comes between press and release.
    const auto pressWhileBobTalks = [&](const std::string& button) {
        // The history length tells when the pushed line has arrived. Releasing earlier would let
        // the click finish before the redraw that is to be tested.
        const auto lines = [&] { return FriendUIController::instance->GetHistoryList(bob.info.numberID).size(); };
        const std::size_t before = lines();
        PressAt(Reach(button));
        bob.Ask(Friend::Chat{"Hello", me});
        EXPECT_TRUE(Until([&] { return lines() > before; }));
        Release();
    };
    // Exactly one cell may go. Losing dan or eve instead would mean that the click followed the
    // cell and not the player.
    pressWhileBobTalks(cellOf("cleo") + "/reject");
    EXPECT_FALSE(Find(cellOf("cleo")));
    EXPECT_TRUE(Find(cellOf("dan")) && Find(cellOf("eve")));

    // Another request changes the list around him.
    PressAt(Reach(cellOf("dan") + "/reject"));
    // The new cell is awaited with the button still held, so the list has certainly changed before
    // the release.
    asks("fay");
    EXPECT_TRUE(Sees(cellOf("fay")));
    Release();
    EXPECT_FALSE(Find(cellOf("dan")));
    EXPECT_TRUE(Find(cellOf("eve")) && Find(cellOf("fay")));

    Tap("searchFriendBtn");
    Tap("FriendSearchCell/addFriend");
    // Both names are read after the first recommendation was used up, since the positions shift
    // with it. Index 1 is the second cell.
    const std::string second = TextOf("FriendSearchCell[1]/nickName");
    const std::string third = TextOf("FriendSearchCell[2]/nickName");
    pressWhileBobTalks("FriendSearchCell[1]/addFriend");
    EXPECT_FALSE(Find("FriendSearchCell{" + second + "}"));
    EXPECT_TRUE(Find("FriendSearchCell{" + third + "}"));
}

TEST_F(Social, FriendsTalkComeAndGo) {
    LogIn();
    // Held by pointer so that he can be logged out in the middle of the test by destroying him.
    auto bob = std::make_unique<Player>(Outsiders(), "bob");
    // A copy of the name, as the cell is still looked up after bob is gone.
    const std::string bobsCell = CellOf(*bob);
    Tap("FriendButton");
    Befriend(*bob);
    // Befriending selects nobody, so delete has no target yet and must say so.
    Tap("deleteBtn");
    EXPECT_TRUE(Told("IDS_Select_Friend_To_Delete"));
    bob->Ask(Friend::Chat{"Are you there?", Accout::numberID()});
    EXPECT_TRUE(Sees(bobsCell + "/newChatTip") && Sees("friendListTip"));
    Picture("friends list");
    Tap(bobsCell);
    EXPECT_TRUE(Shows("ChatCell/msg", "Are you there?"));
    EXPECT_FALSE(Find("newChatTip") || Find("friendListTip"));
    Say("idiot");
    EXPECT_TRUE(Shows("ChatSelf/msg", "***"));
    Say(longestLine);
    bob->Ask(Friend::Chat{"Not so loud!", Accout::numberID()});
    EXPECT_TRUE(Sees("ChatCell{Not so loud!}"));
    Picture("friends chat");
    // The connection breaks on this message. The text must stay in the input for another try, and
    // no line of one's own may suggest that it was sent.
    CutAt<Friend::Chat>();
    Say("Nobody hears this");
    EXPECT_TRUE(Told("IDS_Message_Lost"));
    EXPECT_TRUE(Shows("FriendPanel/input", "Nobody hears this"));
    EXPECT_FALSE(Find("ChatSelf{Nobody hears this}"));

    // What comes while the panel is closed is there afterwards; only the newest lines show. The own ones are no news.
    Delay<Friend::Chat>(1000);
    // The delayed line arrives after the panel was closed. Being the player's own, it must not
    // raise the mark for new messages.
    Say("Hush");
    CloseFriends();
    Wait(2);
    Tap("FriendButton");
    EXPECT_FALSE(Find("newChatTip"));
    CloseFriends();
    for (int line = 1; line <= 60; ++line) bob->Ask(Friend::Chat{Str("line ", line), Accout::numberID()});
    Tap("FriendButton");
    Tap(bobsCell);
    EXPECT_EQ(FindAll("ChatCell").size(), 50u);
    EXPECT_EQ(TextOf("ChatCell/msg"), "line 11");

    // Destroying the player ends his connection, which the open panel has to notice by itself.
    bob = nullptr;
    EXPECT_TRUE(Shows(bobsCell + "/state", "IDS_State_Offline"));
    EXPECT_TRUE(Shows("onlineCountLabel", "1/2"));
    Say("Bye");
    EXPECT_TRUE(Told("IDS_Friend_Is_Offline"));
    EXPECT_FALSE(CanTouch("friendBattleBtn"));
    Picture("friends offline");

    Tap("deleteBtn");
    // A refused deletion leaves the confirmation open, which is why the second tap follows without
    // pressing delete again.
    Refuse<Friend::DeleteUserFriend>(busy);
    Tap("FriendConfirmPanel/confirmBtn");
    EXPECT_TRUE(Told(busy));
    Tap("FriendConfirmPanel/confirmBtn");
    EXPECT_TRUE(Gone(bobsCell) && Gone("FriendChatUI") && Gone("FriendConfirmPanel"));
    Tap("FriendCell/iconBtn");
    EXPECT_TRUE(Sees("OtherPlayerInfoPanel"));
}

TEST_F(Social, AHiddenListFollowsWhoHasLeftAndComeBack) {
    LogIn();
    Player bob(Outsiders(), "bob"), cleo(Outsiders(), "cleo");
    const int me = Accout::numberID();
    Tap("FriendButton");
    Befriend(bob);
    // Switching to the other tab hides the friends list. What follows reaches it while it cannot
    // be seen.
    Tap("consortiaBtn");
    // Goes through the controller, because using the panel would bring the list back into view.
    // The player must have heard the invitation before he answers, or there would be nothing to
    // accept.
    const auto accept = [me](Player& player) {
        FriendUIController::instance->SendAddFriend(player.info.numberID, {});
        EXPECT_TRUE(player.Hear<Pushed::OnReceiveAddFriendInvitation>());
        player.Ask(Friend::ReplyAddFriendInvitation{me, 1});
    };
    bob.Ask(Friend::DeleteUserFriend{me});
    accept(bob);
    accept(cleo);
    cleo.Ask(Friend::Chat{"Hello, and goodbye", me});
    // The tip is awaited before cleo leaves. Otherwise its absence afterwards could just mean that
    // it never appeared.
    EXPECT_TRUE(Sees("friendListTip"));
    cleo.Ask(Friend::DeleteUserFriend{me});
    EXPECT_TRUE(Gone("friendListTip"));
    Tap("friendListBtn");
    EXPECT_TRUE(Find(CellOf(bob)));
    EXPECT_FALSE(Find(CellOf(cleo)));

    Tap(CellOf(bob) + "/iconBtn");
    EXPECT_TRUE(Sees("OtherPlayerInfoPanel") && !Find("addFriendBtn"));
    // The information window is open at this moment, so it has to follow the push without being
    // reopened.
    bob.Ask(Friend::DeleteUserFriend{me});
    EXPECT_TRUE(Sees("addFriendBtn")) << "he is no friend any longer";
    Tap("OtherPlayerInfoPanel/close_");
    accept(bob);

    // The next opening and a reconnect bring what no push has told.
    const auto rename = [&](const char* name) {
        // Changes the server's data without telling the client, so the new name can only arrive
        // with a freshly loaded list.
        OnAccount([=](Server::Account& account) { account.info.nickname = name; }, bob.info.numberID);
    };
    rename("Robert");
    CloseFriends();
    Tap("FriendButton");
    Tap("FriendCell{Robert}");
    rename("Bobby");
    Cut();
    EXPECT_TRUE(Shows("friendName", "Bobby"));
    // Opens the confirmation on purpose: when the reconnect shows that the friend is gone, this
    // window has to close along with the conversation.
    Tap("deleteBtn");
    OnAccount([&](Server::Account& account) { Server::FriendsOf(account).erase(bob.info.numberID); });
    Cut();
    EXPECT_TRUE(Gone("FriendCell{Bobby}") && Gone("FriendChatUI") && Gone("FriendConfirmPanel"));
    OnAccount([](Server::Account& account) { Server::FriendsOf(account).clear(); });
    Cut();
    EXPECT_TRUE(Sees("noFriendInfo"));
}

TEST_F(Social, AHundredFriendsAreTheLimitAndShareNoConversation) {
    Start();
    // Builds 120 friends, more than the limit of 100. Numbers 91 to 120 get state 2 and count as
    // online, the others get 0.
    std::string friends;
    for (int number = 1; number <= 120; ++number)
        friends += Str(number > 1 ? "," : "", R"({"nickname": "F)", number, R"(", "portrait": 1, "numberID": )", number,
                       R"(, "mainState": )", number > 90 ? 2 : 0, "}");
    Answer<Friend::InitFriendsList>(Str(R"({"code": 1, "friendInfoList": [)", friends, R"(],
        "addFriendInvitationList": [{"numberID": 500, "nickname": "Late", "portrait": 2}]})"),
                                    always);
    LogIn();
    FriendUIController& controller = *FriendUIController::instance;
    // The 30 online friends are kept first, which leaves 100 - 30 = 70 places for those offline.
    // These go to numbers 1 to 70, so 71 is the first left out.
    EXPECT_TRUE(controller.allFriends().contains(70));
    EXPECT_FALSE(controller.allFriends().contains(71));
    Tap("FriendButton");
    EXPECT_TRUE(Shows("onlineCountLabel", "30/100"));
    // The limit is checked in both directions, for sending a request and for accepting the one
    // from Late.
    Tap("addBtn");
    Tap("addFriend");
    EXPECT_TRUE(Told("IDS_Friend_ExceedMaxFriendCount"));
    Tap("applicationBtn");
    Tap("accpet");
    EXPECT_TRUE(Told("IDS_Friend_ExceedMaxFriendCount"));

    // The numbers are joined in a fixed order, here 12 before 9 although 9 is passed first, so
    // both sides of a conversation get the same key.
    EXPECT_EQ(FriendUIController::GenerateID("9", "12"), "129");
    // 70 begins with 7, so a lookup that matched just part of a joined key would hand this line to
    // 70 as well.
    controller.Chat(7, Accout::numberID(), "only from seven");
    EXPECT_EQ(controller.GetHistoryList(7).size(), 1u);
    EXPECT_TRUE(controller.GetHistoryList(70).empty());
}

TEST_F(Social, AnOpponentIsAskedAfterTheBattle) {
    LogIn();
    Tap("FriendButton");
    RemoveTheOnlyFriend();  // who is the opponent, too
    CloseFriends();
    StartLadderBattle();
    EndBattle(BattleResult::Lose);
    Tap("GameEnd/addFriendBtn");
    EXPECT_TRUE(Shows("AddFriendWindow/msg", "IDS_Friend_Ask_Text"));
    Tap("AddFriendWindow/closeBtn");
    EXPECT_TRUE(Gone("AddFriendWindow"));
    const auto ask = [] {
        Tap("GameEnd/addFriendBtn");
        Tap("AddFriendWindow/confirm");
        EXPECT_TRUE(Gone("AddFriendWindow"));
    };
    ask();
    EXPECT_TRUE(Told("IDS_Friend_Invite"));
    // Gives the request time to be accepted. The second attempt must then find a friend, not send
    // another invitation.
    Wait(3);
    ask();
    EXPECT_TRUE(Told("IDS_Friend_Already"));
    LeaveBattle();
    Tap("FriendButton");
    EXPECT_TRUE(Shows("onlineCountLabel", "1/1"));
    CloseFriends();
    Tap("RecordButton");
    Tap("RecordCell/shareBtn");
    EXPECT_TRUE(Told("IDS_Union_Needed"));
}

// ---- Friendly matches

TEST_F(Social, AnInvitationIsCancelledRefusedAndHeld) {
    LogIn();
    // A ladder search is begun and cancelled here for the sake of the last check, which makes sure
    // that its result does not turn up much later.
    BeginLadderMatch();
    Tap("MatchingPanel/cancelBtn");
    Tap("ArenaUIPanel/back");
    Player bob(Outsiders(), "bob");
    Tap("FriendButton");
    Befriend(bob);
    Tap(CellOf(bob));
    Tap("friendBattleBtn");
    EXPECT_TRUE(Shows("targetNickName", bob.info.nickname));
    Tap("FriendMatchPanel/cancleBtn");
    EXPECT_TRUE(bob.Hear<Pushed::OnReceiveCancelFriendGameInvitation>());
    // Withdrawing an invitation starts a countdown on the button, which stays locked until it has
    // run out.
    EXPECT_TRUE(Shows("battleLabel", "14"));
    EXPECT_FALSE(CanTouch("friendBattleBtn"));
    EXPECT_TRUE(Until([] { return CanTouch("friendBattleBtn"); }));
    bob.Ask(Friend::SendFriendGameInvitation{2, Accout::numberID()});
    EXPECT_TRUE(Sees("agreeBtn"));
    bob.Ask(Friend::CancelFriendGameInvitation{});
    EXPECT_TRUE(Gone("FriendMatchPanel"));
    EXPECT_TRUE(CanTouch("friendBattleBtn")) << "only the player's own invitation holds it";
    Tap("friendBattleBtn");
    // A refusal by the friend locks the button in the same way as cancelling does.
    bob.Ask(Friend::ReplyFriendGameInvitation{0});
    EXPECT_TRUE(Told("IDS_Friendship_Battle_Cancle"));
    EXPECT_FALSE(Find("FriendMatchPanel") || CanTouch("friendBattleBtn"));

    bob.Ask(Friend::SendFriendGameInvitation{2, Accout::numberID()});
    Tap("refuseBtn");
    EXPECT_TRUE(bob.Hear<Pushed::OnReceiveCancelFriendGameInvitation>());
    bob.Ask(Friend::SendFriendGameInvitation{2, Accout::numberID()});
    EXPECT_TRUE(Sees("agreeBtn"));
    // The reconnect must take the open invitation away, since it ended with the connection.
    Cut();
    EXPECT_TRUE(Gone("FriendMatchPanel"));

    // He accepts, but never comes.
    Tap("friendBattleBtn");
    bob.Ask(Friend::ReplyFriendGameInvitation{1});
    EXPECT_TRUE(Sees("matchedMask") && Shows("FriendMatchPanel/info", "IDS_MATCH_ENTERGAMING"));
    Picture("friends matched");
    // The long limit covers the wait for an opponent who accepted but never enters.
    EXPECT_TRUE(Gone("FriendMatchPanel", 60));
    EXPECT_TRUE(Told("IDS_MATCH_TIMEOUT"));
    Wait(1);
    EXPECT_FALSE(Find("startBattle")) << "the ladder of a search that was cancelled long ago";
}

TEST_F(Social, AnInvitationThatEndedWithTheConnectionIsNotShownLater) {
    LogIn();
    Player bob(Outsiders(), "bob");
    Tap("FriendButton");
    Befriend(bob);
    CloseFriends();
    StartStage(1, 1);
    // Arrives during a lesson, when invitations are held back. The cut then ends it, so leaving
    // the lesson must not bring it up.
    bob.Ask(Friend::SendFriendGameInvitation{2, Accout::numberID()});
    Cut();
    Wait(3);
    EndLessonAtOnce(false);
    LeaveEndWindow();
    Wait(2);
    EXPECT_FALSE(Find("FriendMatchPanel"));
}

TEST_F(Social, AnInvitationWaitsForTheEndOfALessonAndTwoGamesFight) {
    LogIn([](Server::Account& account) { account.info.vipGrade = 3; });
    OtherGame bob;
    const int me = Accout::numberID();
    // Inside Do the account is that of the other game, so his number has to be handed out as a
    // result.
    const int bobsNumber = bob.Do([] {
        LogIn();
        return Accout::numberID();
    });
    bob.Do([me] {
        Tap("FriendButton");
        Tap("addBtn");
        TypeInto("searchInput", Str(me));
        Tap("find");
        Tap("addFriend");
        Tap("AddFriendPanel/closeBtn");
    });
    Tap("FriendButton");
    Tap("addBtn");
    Tap("applicationBtn");
    // Index 1, because the request that a new account starts with comes first.
    Tap("FriendInviteCell[1]/accpet");
    EXPECT_TRUE(FriendUIController::instance->allFriends().contains(bobsNumber));
    Tap("AddFriendPanel/closeBtn");
    Tap("FriendCell[1]");
    Say("After my lesson?");
    Tap("consortiaBtn");
    Say("Who dares?");
    CloseFriends();

    StartStage(1, 1);
    bob.Do([] {
        Tap("consortiaBtn");
        EXPECT_TRUE(Sees("WorldChatCell{Who dares?}"));
        Tap("friendListBtn");
        Tap("FriendCell[1]");
        EXPECT_TRUE(Shows("ChatCell/msg", "After my lesson?"));
        Tap("friendBattleBtn");
    });
    // The invitation has been sent by now but may not interrupt the lesson. It appears after the
    // end window has been left.
    EXPECT_FALSE(Find("FriendMatchPanel"));
    EndLessonAtOnce(false);
    LeaveEndWindow();
    Tap("agreeBtn");
    // Run in both games. The limit of 900 leaves room for a battle that is fought to its end and
    // not cut short.
    const auto leave = [] {
        EXPECT_TRUE(Sees("GameEnd", 900));
        Tap("GameEnd/confirm");
        Tap("FriendButton");
        Tap("friendListBtn");
        EXPECT_TRUE(Shows("onlineCountLabel", "2/2"));
    };
    leave();
    bob.Do(leave);
}

// ---- Trumpets

TEST_F(Social, TrumpetsAreHeardInTheWorldChatAndOnTheBanner) {
    LogIn([](Server::Account& account) { account.info.vipGrade = 3; });
    Player bob(Outsiders(), "bob");
    Tap("FriendButton");
    Tap("consortiaBtn");
    EXPECT_FALSE(Find("deleteBtn"));
    EXPECT_TRUE(Mentions("WorldChatCell{IDS_SYSTEM}/msg", Accout::nickName()));
    // Blank text must not go out. The count of 3 checked below shows that neither this line nor
    // the refused one cost a trumpet.
    Say("   ");
    Refuse<Channel::UseTrumpet>(busy);
    Say("lost");
    EXPECT_TRUE(Told(busy));
    EXPECT_TRUE(Shows("FriendPanel/input", "lost"));
    EXPECT_TRUE(Shows("trumpCnt", "3"));
    Say("idiot");
    EXPECT_FALSE(CanTouch("FriendPanel/sendBtn"));
    // The second value is the spoken text. It must reach others already filtered, not just look so
    // on the speaker's screen.
    EXPECT_EQ(bob.Hear<Pushed::OnReceivedTrumpet>()->paramsStr.at(1), "***");
    EXPECT_TRUE(Mentions("ScreenAnnounceUI/text", "***"));
    // The send button is locked right after a trumpet, so the test pauses before each further one.
    Wait(2);
    Say(longestLine);
    EXPECT_TRUE(Mentions("ScreenAnnounceUI/text", longestLine));
    Wait(2);
    Picture("world chat");
    Say("the last one");
    EXPECT_TRUE(Shows("trumpCnt", "0"));
    // The refused and the blank line left no trace; the three that were sent did.
    EXPECT_EQ(FindAll("WorldChatSelfCell").size(), 3u);
    Wait(2);
    // With no trumpets left, sending leads through a question to the shop, and its back button
    // must return to the world chat.
    Say("one too many");
    Tap("CommonConfirmUI/confirmBtn");
    Tap("ShopPanel/backBtn");
    EXPECT_TRUE(Sees("WorldChatSelfCell"));
    CloseFriends();

    // In a battle a trumpet rolls; news waits for its end.
    StartLadderBattle();
    // News of kind 4 names a card by its third value, so the 6 becomes IDS_Card_006 on the banner
    // after the battle.
    OnAccount([](Server::Account& account) {
        Server::Push(account, Pushed::OnReceivedTrumpet{2, 4, {"Ann", "5", "6"}});
    });
    // Bob needs the grade as well, since a lower one is turned away.
    OnAccount([](Server::Account& account) { account.info.vipGrade = 3; }, bob.info.numberID);
    bob.Ask(Channel::UseTrumpet{"", "Bravo!"});
    EXPECT_TRUE(Mentions("ScreenAnnounceUI/text", "Bravo!"));
    Wait(3);
    Picture("banner in battle");
    Wait(12);
    // The trumpet has rolled off by now, and the news that came before it must still be waiting.
    EXPECT_EQ(TextOf("ScreenAnnounceUI/text"), "");
    EndBattle(BattleResult::Lose);
    LeaveBattle();
    EXPECT_TRUE(Mentions("ScreenAnnounceUI/text", "IDS_Card_006"));
    Tap("FriendButton");  // a new panel, on the tab that was left
    EXPECT_TRUE(Sees("WorldChatCell{Bravo!}"));
}

TEST_F(Social, TheChannelIsJoinedAgainAndKeepsItsLatestLines) {
    Start();
    // Joining fails once at login. The system line counted below shows that the channel was joined
    // after all.
    Refuse<Channel::JoinTrumpetChannel>(busy);
    LogIn([](Server::Account& account) { account.info.vipGrade = 2; });
    ASSERT_TRUE(Until([] { return WorldChatMgr::instance->cnt() == 1; }));
    for (int line = 1; line < 60; ++line)
        ScreenAnnounceController::instance->PushScreenAnnounce(3, 2, {"Ann", Str("line ", line)});
    ScreenAnnounceController::instance->PushScreenAnnounce(7, 2, {"Ann", "of no known priority"});
    Tap("FriendButton");
    Tap("consortiaBtn");
    EXPECT_EQ(FindAll("WorldChatCell").size(), 50u);
    EXPECT_EQ(TextOf("WorldChatCell/msg"), "line 10");
    Say("hello");
    EXPECT_TRUE(Toast("IDS_VIP_LEVEL_NOTENGOGH"));
}

TEST_F(Social, AnnouncementsNameWhatTheyAreAboutAndWaitInARing) {
    LogIn();
    const std::string box = Text("IDS_Box_5"), card = Text("IDS_Card_007"), other = Text("IDS_Card_011");
    // Pairs the raw values of an announcement with the text expected from them. A value such as
    // "{0} IDS_SYSTEM" is inserted as it is, neither formatted nor translated, and numbers without
    // a match, like 99 or x, become empty.
    const struct {
        int type;
        // For type 14 a name and a box are followed by pairs of card and amount: 7, 1 gives the
        // bare card name, 11, 2 gives the name with *2, and the unpaired 3 is ignored.
        std::vector<std::string> values;
        std::string text;
    } cases[] = {
        {2, {"Ann", "{0} IDS_SYSTEM"}, Format(Text("IDS_Trumpet_2"), "Ann", "{0} IDS_SYSTEM")},
        {3, {"Ann", "5", "7"}, Format(Text("IDS_Trumpet_3"), "Ann", box, card)},
        {3, {"Ann", "99", "x"}, Format(Text("IDS_Trumpet_3"), "Ann", "", "")},
        {4, {"Ann", "5", "7"}, Format(Text("IDS_Trumpet_4"), "Ann", card)},
        {13, {"Ann", "6"}, Format(Text("IDS_Trumpet_13"), "Ann", Text("IDS_Award_6"))},
        {14,
         {"Ann", "5", "7", "1", "11", "2", "3"},
         Format(Text("IDS_Trumpet_14"), "Ann", box, card + "," + other + "*2")},
        {99, {"Ann"}, ""},
    };
    // A type without a text of its own yields an empty string.
    for (const auto& [type, values, text] : cases)
        EXPECT_EQ(ScreenAnnounceSelector::GetContentByType(type, values), text) << type;

    // The second argument is the number of places, so one ring holds two announcements and the
    // other none.
    ScreenAnnounceSelector ring(1, 2), noRing(1, 0);
    const auto next = [&] { return ring.PopScreenAnnounce(false).value_or(ScreenAnnounceModel{}).text; };
    // Two places take one and two; the third is lost, as a full ring keeps what it has.
    for (const char* text : {"one", "two", "dropped"}) ring.PushScreenAnnounce(2, {"Ann", text});
    EXPECT_TRUE(next().ends_with("one"));
    // Taking one out has freed a place. The new entry has to come after two, although it may reuse
    // the earlier slot.
    ring.PushScreenAnnounce(2, {"Ann", "three"});
    EXPECT_TRUE(next().ends_with("two"));
    EXPECT_TRUE(next().ends_with("three"));
    EXPECT_EQ(next(), "");
    // Without places the push has to be ignored quietly, and nothing can be taken out.
    noRing.PushScreenAnnounce(2, {"Ann", "nowhere"});
    EXPECT_FALSE(noRing.PopScreenAnnounce(false));
}

// ---- Pop-ups, board and mail

TEST_F(Social, ThePopupsLeadAwayAndBackAndComeInTheirOrder) {
    LogInUpToThePopups();
    EXPECT_TRUE(Shows("AnnouncementPanel/title", "IDS_Popup_Shop"));
    // The poster leads away to the shop. Coming back must go on with the next poster, not repeat
    // this one.
    Tap("nextPositionBtn");
    Tap("ShopPanel/backBtn");
    EXPECT_TRUE(Sees("ChampionshipNews"));
    Tap("nextPositionBtn");
    Tap("ChampionshipPanel/closeBtn");
    EXPECT_TRUE(Sees("TavernNews"));
    Tap("AnnouncementPanel/closeBtn");

    EXPECT_TRUE(Shows("AnnouncePanel/contentLabel", "IDS_News_2_Info"));
    EXPECT_EQ(FindAll("GAToggle").size(), 2u);
    Tap("gameAnnounceBtn");
    EXPECT_TRUE(Shows("AnnouncePanel/contentLabel", "IDS_News_1_Info"));
    Tap("GAToggle{IDS_News_11}");
    EXPECT_TRUE(Shows("AnnouncePanel/contentLabel", "IDS_News_11_Info"));
    Picture("news board");
    Tap("AnnouncePanel/closeBtn");
    // ClosePopups returns the names of the windows it closed in sequence, so this checks the order
    // of what follows the board.
    EXPECT_EQ(ClosePopups(), (std::vector<std::string>{"ActivityPanel", "NestedBoxPanel", "ConditionPurchaseUI"}));
    Tap("AnnounceButton");
    EXPECT_TRUE(Shows("AnnouncePanel/contentLabel", "IDS_News_2_Info"));
}

TEST_F(Social, ANewDayBeginsWithItsFirstPosterAgain) {
    LogInUpToThePopups();
    ClosePopups();
    MoveDate(day);
    // Leaving the main screen and coming back is what makes the new day take effect here.
    Tap("CardButton");
    Tap("CardPanel/back");
    EXPECT_TRUE(Shows("AnnouncementPanel/title", "IDS_Popup_Shop"));
    ClosePopups();
}

TEST_F(Social, TheLastPopupLeadsToTheTavernAndBackToTheBoard) {
    LogInUpToThePopups();
    // Closes the first two posters, so that the third, for the tavern, is in front.
    for (int page = 0; page < 2; ++page) Tap("AnnouncementPanel/closeBtn");
    Tap("nextPositionBtn");
    Wait(1);
    const std::vector<std::string> windows = ClosePopups();
    // Stops the test before the indexing below could read past the end.
    ASSERT_GE(windows.size(), 3u);
    EXPECT_EQ(windows[0], "LuckyTurnTablePanel");
    EXPECT_EQ(windows[2], "AnnouncePanel");
    EXPECT_TRUE(IsOnMainScreen());
}

TEST_F(Social, PostersOfLockedPlacesWaitUntilTheseOpen) {
    // Has to come before the login, because the account is created there with its places locked.
    PrepareNewcomers([](Server::Account& account) { account.info.lockUI = true; });
    LogInUpToThePopups();
    EXPECT_TRUE(Shows("AnnouncementPanel/title", "IDS_Popup_Shop"));
    // With the other places locked, the board follows directly after the shop's poster.
    Tap("AnnouncementPanel/closeBtn");
    EXPECT_TRUE(Sees("AnnouncePanel"));
    ClosePopups();
    OnAccount([](Server::Account& account) { account.info.vipGrade = 2; });
    // A new start is needed for the changed grade to decide which posters are shown.
    Quit();
    Start();
    EXPECT_TRUE(Shows("AnnouncementPanel/title", "IDS_Popup_Championship"));
    ClosePopups();

    // Another server may send them all the same.
    OnAccount([](Server::Account& account) { account.info.vipGrade = 1; });
    Quit();
    Start();
    Answer<News::GetAnnouncementList>(R"({"code": 1, "announcementList": [
        {"announcementId": 2, "content": "ChampionshipNews", "nextPosition": "Adventure_Mode"}]})");
    // The place is locked again, so the button may only explain this, and the poster has to stay
    // open.
    Tap("nextPositionBtn");
    EXPECT_TRUE(Told("IDS_Unlock_2"));
    EXPECT_TRUE(Sees("ChampionshipNews"));
    Picture("popup locked");
    ClosePopups();
}

TEST_F(Social, PagesAndEntriesAreSortedAndAClearedWindowHoldsNothingUp) {
    Start();
    // Sent as 7, then 3, to prove that pages are sorted by id. The first page names no next
    // position and so must have no button.
    Answer<News::GetAnnouncementList>(R"({"code": 1, "announcementList": [
        {"announcementId": 7, "title": "Seven"}, {"announcementId": 3, "title": "Three", "content": "ShopNews"}]})");
    Answer<News::GetChannelAnnouncementList>(
        R"({"code": 1, "announcementList": [{"id": "12", "type": 2, "title": "Last"},
        {"id": "x", "type": 2, "title": "First"}, {"id": "3", "type": 3, "title": "Never"}]})");
    Tap("channelLoginBtn");
    EXPECT_TRUE(Shows("AnnouncementPanel/title", "Three"));
    EXPECT_FALSE(Find("nextPositionBtn"));
    // Clearing the posters from outside must still let the board open, as closing them by hand
    // would.
    AnnouncementController::instance->Clear(false);
    EXPECT_TRUE(Sees("GAToggle[0]/*{First}") && Sees("GAToggle[2]/*{Last}"));
    EXPECT_EQ(FindAll("GAToggle").size(), 3u);
    // The reconnect asks for the entries again. When that is refused, the ones already shown must
    // stay.
    Refuse<News::GetChannelAnnouncementList>(busy);
    Cut();
    EXPECT_TRUE(Told(busy));
    EXPECT_EQ(FindAll("GAToggle").size(), 3u);
    AnnounceController::instance->Clear(false);
    EXPECT_FALSE(ClosePopups().empty());
}

// Replaces the server's mail list from now on; a later call replaces it again, but the client sees
// that only after its next request. Each letter carries nine attachments, enough that they have to
// be scrolled.
void FillMailbox(int letters) {
    Mails::GetMailList::Reply reply{Protocol::PlainReply{1}};
    List<Protocol::Award> awards;
    for (int diamonds = 1; diamonds <= 9; ++diamonds)
        awards.push_back({.awardType = static_cast<int>(AwardType::Diamond), .awardDetail = diamonds});
    for (int letter = 1; letter <= letters; ++letter)
        reply.mails.push_back(
            {.registerTime = Str(letter), .title = "IDS_Mail_Parcel", .sendTime = "0", .awardList = awards});
    Answer<Mails::GetMailList>(ToJson(reply), always);
}

TEST_F(Social, AMailboxThatHasBecomeShortIsSeen) {
    FillMailbox(20);
    LogIn();
    Tap("MailButton");
    // Scrolls to the end of twenty letters. When two remain, the list has to come back into range,
    // or they would lie out of sight.
    Find("MailPanel")->Below<engine::ScrollView>()->position(1);
    FillMailbox(2);
    Cut();
    EXPECT_TRUE(Until([] { return FindAll("MailCell").size() == 2; }));
    EXPECT_TRUE(CanTouch("MailCell[1]"));

    // Whoever has looked at the last attachment of one letter sees the first of the next.
    Tap("MailCell");
    // Scrolls the attachments to their end, so the first one can be touched again only if
    // reopening a letter resets the position.
    Find("attachmentsObj")->Get<engine::ScrollView>()->position(1);
    EXPECT_FALSE(CanTouch("AwardCell[0]"));
    Tap("MailInfoPanel/backBtn");
    Tap("MailCell");
    EXPECT_TRUE(CanTouch("AwardCell[0]"));
}

TEST_F(Social, ALetterThatIsDrawnAnewUnderTheFingerOpensNoOther) {
    FillMailbox(9);
    LogIn();
    Tap("MailButton");
    FillMailbox(8);
    Cut();
    EXPECT_TRUE(Until([] { return FindAll("MailCell").size() == 8; }));
    const auto pressDuringCut = [] {
        // The spot is measured before the press, because the cells are redrawn while the finger is
        // down.
        const engine::Vec2 onLetter = Reach("MailCell");
        const int statement = Accout::statementNumber();
        PressAt(onLetter);
        Cut();
        // A changed number shows that the login after the cut is done; the extra second lets the
        // new list be drawn.
        EXPECT_TRUE(Until([=] { return Accout::statementNumber() != statement; }));
        Wait(1);
        return onLetter;
    };
    pressDuringCut();
    Release();
    EXPECT_FALSE(Find("MailInfoPanel"));
    // The same redraw, but now the finger moves on. Ignoring the stale click must not stop the
    // press from dragging.
    MoveTo(pressDuringCut() + At(0, 100));
    EXPECT_GT(Find("MailPanel")->Below<engine::ScrollView>()->position(), 0) << "the list can still be dragged";
    Release();
}

TEST_F(Social, MailIsReadAndItsAttachmentsAreClaimedOnce) {
    Start();
    // The refusals cover the login and the first opening, which must look like an empty mailbox
    // with no toast. Opening it again brings the letters.
    Refuse<Mails::GetMailList>(busy, 0, 2);
    LogIn();
    Tap("MailButton");
    EXPECT_TRUE(Sees("noMailTips") && Gone("Notes"));
    Tap("MailPanel/backBtn");
    Tap("MailButton");
    EXPECT_TRUE(Shows("MailCell{IDS_Mail_Welcome}/passTimeLabel", "IDS_Just_Ago"));
    MoveDate(day);
    EXPECT_TRUE(Shows("MailCell{IDS_Mail_Welcome}/passTimeLabel", "IDS_One_Day_Ago"));
    Tap("MailCell{IDS_Mail_Welcome}");
    EXPECT_FALSE(Find("receieveBtn"));
    Tap("MailInfoPanel/backBtn");
    EXPECT_LT(Reach("MailCell{IDS_Mail_Welcome}").y, Reach("MailCell{IDS_Mail_Parcel}").y);
    Picture("mailbox");

    Tap("MailCell{IDS_Mail_Gift}");
    EXPECT_EQ(FindAll("AwardCell").size(), 3u);
    Hold("AwardCell[1]");
    EXPECT_TRUE(Shows("awardNameLabel", "IDS_Card_011"));
    Release();
    // A refused claim leaves the button locked. Leaving the letter and opening it again makes it
    // usable.
    Refuse<Mails::GetMailAward>(busy);
    Tap("receieveBtn");
    EXPECT_TRUE(Told(busy));
    EXPECT_FALSE(CanTouch("receieveBtn"));
    Tap("MailInfoPanel/backBtn");
    Tap("MailCell{IDS_Mail_Gift}");
    // The connection breaks on the claim. After the reconnect the button has to work again and
    // lead to the items.
    CutAt<Mails::GetMailAward>();
    Tap("receieveBtn");
    Wait(5);
    Tap("receieveBtn");
    Tap("ItemPanel/back");
    Tap("MailInfoPanel/backBtn");

    Tap("MailCell{IDS_Mail_Parcel}");
    Tap("receieveBtn");
    OpenWonBox();
    Tap("ItemPanel/back");
    EXPECT_TRUE(Sees("receieveBtn"));
    // A claimed letter keeps its button in view, but locked, and the mark for unread mail is gone.
    EXPECT_FALSE(CanTouch("receieveBtn") || Find("mailTips"));
    Picture("mail claimed");
}

TEST_F(Social, TheForumOpensOnce) {
    // Set before the login, since it chooses the scene in which the developer buttons are found.
    Set("scene", "Developer");
    LogIn();
    PressDeveloperButton("Share");
    EXPECT_TRUE(ShareController::instance);
    PressDeveloperButton("Toggle");
    // The second press must find the open panel and not add another on top.
    for (int press = 0; press < 2; ++press) PressDeveloperButton("Forum");
    EXPECT_EQ(FindAll("ForumPanel").size(), 1u);
    Tap("ForumPanel/close");
    EXPECT_FALSE(Find("ForumPanel") || Find("MainUIPanel"));
}

}  // namespace

}  // namespace ZQ
