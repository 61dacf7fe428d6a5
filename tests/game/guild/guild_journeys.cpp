/*
 * Plays the guild feature through its screens and checks what the player sees of it. A test
 * typically logs in, taps widgets by name and waits for labels, while others take part as bare
 * connections that send messages, or as a second whole game whose steps run inside bob.Do.
 * OnAccount reaches past both and changes the server's state directly, so what it does shows on
 * the screen by a push or after a reconnect. Gifts need the date moved past the wait for new
 * members first. The last tests check the naming and rank rules without a screen.
 */
#include "base/files.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "engine/camera.h"
#include "engine/scene.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/game_state_controller.h"
#include "game/cards/card_ui_controller.h"
#include "game/guild/consortia_controller.h"
#include "game/guild/hub/create_consortia_ui.h"
#include "game/guild/war/castle_cell.h"
#include "game/guild/war/union_map_editor.h"
#include "game/guild/war/union_war_map_mgr.h"
#include "game/shop/models/shop_card_model.h"
#include "game/shop/shop_controller.h"
#include "game/social/non_printable_char_checker.h"
#include "hand/other_game.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/fight.h"
#include "net/messages/guild.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/holdings.h"
#include "server/outside_player.h"
#include "server/simulated.h"
#include "server/world.h"

namespace ZQ {
namespace {

namespace Union = Protocol::ServerInterFace::Scene::UnionHandler;
namespace Unions = Protocol::ServerInterFace::SceneConnector::UnionHandler;
namespace Friend = Protocol::ServerInterFace::Scene::FriendHandler;
using Guild = Journey;

// One constant serves as the refusal handed to the server and as the toast expected from it, so
// the two cannot drift apart.
constexpr const char* busy = "IDS_Common_ServerBusy";
// Slightly more than five minutes, so that moving the date by it lands past a five-minute limit
// and not on it. Tests move the date after the joining and before the first gift that has to
// count.
constexpr long long newMembersWait = 5 * minute + 1000;
const std::string longWord(100, 'W');  // is broken into lines, not shrunk

// Needs a running session: the instance is dereferenced unchecked, and it becomes null when a
// second login ends the session. A test that expects that end looks at the instance itself.
ConsortiaController& TheGuild() { return *ConsortiaController::instance; }
// This is the client's own count, which can differ from the server's while a gift is on its way.
// The card must be one the player holds, since the result of the lookup is dereferenced.
int CopiesOf(int cid) { return CardUIController::instance->GetServerCardByCid(cid)->cardCnt(); }

// A toast that comes while another shows is lost.
testing::AssertionResult Told(const std::string& text) {
    // If the toast never came there is nothing to wait for, and the failure about its text is
    // returned as it is. Otherwise the wait leaves the screen free for the next toast.
    const auto told = Toast(text);
    return told ? Gone("Notes") : told;
}

// Begins on the main screen and ends on the guild's board. It takes the guild from the recommended
// list without a search, and it suits guilds that let a player in at once; one that reviews its
// applicants would fail the last check.
void JoinByName(const std::string& name) {
    Tap("UnionButton");
    Tap("ConsortiaRecommendCell{" + name + "}");
    Tap("consortiaDetailUI/joinBtn");
    EXPECT_TRUE(Shows("messageListUI/nameLabel", name));
}

// The player joins a guild that somebody without a game leads.
void JoinGuildOf(Player& leader) {
    // The 1 before the last value is the join type that admits everybody at once, which JoinByName
    // relies on. Tests that need a review pass 3 there instead.
    ASSERT_EQ(leader.Ask(Unions::CreateUnion{"Company", "Ours", 2, 1, 0})->code, 1);
    JoinByName("Company");
}

// For a guild that reviews its applicants: the player stays in the list and the button turns to
// "already applied". The search text stays too, so whoever wants the recommended list afterwards
// has to empty the input.
void ApplyToCompany() {
    Tap("UnionButton");
    TypeInto("searchInput", "Company");
    Tap("searchBtn");
    Tap("ConsortiaRecommendCell{Company}");
    Tap("consortiaDetailUI/joinBtn");
    EXPECT_TRUE(Shows("joinLabel", "IDS_Consortia_Already_Apply_Join"));
}

void Say(const std::string& text) {
    TypeInto("messageInput", text);
    Tap("sendMessageBtn");
}

// Sends the invitation with the scene, mode and slogan the panel opens with. The board must be
// free beforehand, because an invitation of one's own locks the very button that starts this.
void Invite() {
    Tap("friendBattleBtn");
    Tap("UnionFriendBattlePanel/confirmBtn");
}

// Takes no arguments so that it can be handed to Until. The buttons for begging and for accepting
// are left out although an invitation locks them too: a request of one's own also blocks the
// first, and the second depends on somebody else's invitation.
bool IsBoardFree() { return CanTouch("friendBattleBtn") && CanTouch("closeConBtn") && CanTouch("findConsortiaBtn"); }

// ---- Membership and talk

TEST_F(Guild, APlayerLooksAroundJoinsTalksAndLeaves) {
    LogIn();
    Tap("UnionButton");
    EXPECT_EQ(FindAll("ConsortiaRecommendCell").size(), 4u);
    EXPECT_TRUE(Find("ConsortiaRecommendCell{OldGuard}/canotJoinObj")) << "it is closed";
    Tap("searchBtn");
    EXPECT_TRUE(Told("IDS_Input_Consort_NameOrID"));
    TypeInto("searchInput", "nobody");
    Tap("searchBtn");
    EXPECT_TRUE(Sees("notSearchedObj"));
    // Part of the name is enough to find Dragons.
    TypeInto("searchInput", "Drag");
    Tap("searchBtn");
    Tap("ConsortiaRecommendCell{Dragons}");
    EXPECT_TRUE(Shows("chairmanLabel", "Capitano"));
    Tap("consortiaDetailUI/joinBtn");
    EXPECT_TRUE(Told("IDS_Guild_Too_Few_Points"));
    Tap("consortiaDetailUI/detailBtn");
    EXPECT_TRUE(Shows("ConsortiaMemberUI/memberLabel", "3/30"));
    Tap("ConsortiaMemberUI/closeBtn");

    // Emptying the input closes the details of the guild that was found and brings the recommended
    // list back, without which Commedia could not be tapped.
    TypeInto("searchInput", "");
    EXPECT_FALSE(Find("consortiaDetailUI"));
    Tap("ConsortiaRecommendCell{Commedia}");
    Picture("guild list");
    Tap("consortiaDetailUI/joinBtn");
    EXPECT_TRUE(Shows("onlineCountLabel", "3/3"));
    // The tags, the word and the space make 17 characters and the Ws 83, so the line is 100 long.
    // It must arrive whole, tags included, since the cell is looked up by the full text below.
    Say("[FF0000]hello[-] " + std::string(83, 'W'));
    // Five letters come back as three stars, so the replacement does not keep the length of the
    // word.
    Say("idiot");
    EXPECT_TRUE(Sees("MyChatMessageCell{***}"));
    EXPECT_TRUE(Sees("MyChatMessageCell{[FF0000]hello[-] " + std::string(83, 'W') + "}"));
    Picture("guild board");
    // The first press fetches older messages, the second learns that there are no more, and with
    // that the button goes away.
    Tap("getMoreBtn");
    EXPECT_TRUE(Told("IDS_Consortia_Get_More_Message_Success"));
    Tap("getMoreBtn");
    EXPECT_TRUE(Told("IDS_Consortia_No_More_Message"));
    EXPECT_TRUE(Sees("ChatMessageCell{" + IDSHelper::GetText("IDS_Simulated_Board_1") + "}"));
    EXPECT_FALSE(Find("getMoreBtn"));

    Tap("findConsortiaBtn");
    Tap("ConsortiaRecommendCell{Lanterns}");
    // Who is already in a guild may look at another one but cannot press its join button.
    EXPECT_FALSE(CanTouch("consortiaDetailUI/joinBtn"));
    Tap("chatBtn");
    Tap("messageListUI/detailBtn");
    // A plain member sees the guild's details without the button that changes them.
    EXPECT_FALSE(Find("editBtn"));
    Tap("quitBtn");
    // The place is noted while the question is fully open, because the later tap goes by position
    // and not by name. If the closing question still took that tap, the player would leave here
    // and the next press of the quit button would find nothing.
    const engine::Vec2 leaveBtn = Reach("ConsortiaQuitConfirmUI/confirmBtn");
    Tap("ConsortiaQuitConfirmUI/cancleBtn", 0.1f);
    TapAt(leaveBtn);  // means what lies behind the closing question
    Tap("quitBtn");
    // The question must stay open after the refusal: the second confirmation goes to the same
    // button without asking to quit again.
    Refuse<Unions::ExitUnion>(busy);
    Tap("ConsortiaQuitConfirmUI/confirmBtn");
    EXPECT_TRUE(Told(busy));
    Tap("ConsortiaQuitConfirmUI/confirmBtn");
    // The board counted three with the player, so two are left in the list.
    EXPECT_TRUE(Shows("ConsortiaRecommendCell{Commedia}/memberCountLabel", "2"));

    // A simulated leader lets an applicant in after a moment.
    Tap("ConsortiaRecommendCell{Lanterns}");
    Tap("consortiaDetailUI/joinBtn");
    EXPECT_TRUE(Shows("joinLabel", "IDS_Consortia_Already_Apply_Join"));
    EXPECT_TRUE(Shows("messageListUI/nameLabel", "Lanterns"));
    // The talk of the guild just left must not be carried over to the new board.
    EXPECT_FALSE(Find("ChatMessageCell"));
    Tap("closeConBtn");
    EXPECT_TRUE(Sees("UnionButton"));
}

// Takes one guild from its founding to the founder's own expulsion, with bob in a second whole
// game, so that the windows of both sides are checked against each other. The founder can be
// kicked in the end because he has handed the lead to bob before.
TEST_F(Guild, AFounderAdmitsPromotesAndIsKicked) {
    LogIn();
    Tap("UnionButton");
    Tap("createConsortiaBtn");
    Tap("createBtn");
    EXPECT_TRUE(Told("IDS_Input_Consortia_Name"));
    TypeInto("conNameInput", "Company");
    TypeInto("announceInput", "We meet at dusk.");
    Tap("changePortraitBtn");
    Tap("UnionLogoCell[3]");
    Tap("UnionLogoPanel/confirmBtn");
    for (int i = 0; i < 3; ++i) Tap("nextLimitBtn");
    EXPECT_TRUE(Shows("joinLimitLabel", "IDS_Join_Consortia_Limit_NeedReview"));
    Picture("guild founding");
    Tap("createBtn");
    EXPECT_TRUE(Shows("messageListUI/nameLabel", "Company"));
    // Cells are counted from zero, so the one with index 3 carries the fourth logo.
    EXPECT_EQ(PictureOf("messageListUI/portraitSprite"), "unionlogo_4");
    EXPECT_TRUE(Shows("ConsortiaPanel/goldLabel", "0"));

    OtherGame bob;
    // The steps run in bob's game, so the nickname returned is his and not the founder's. It names
    // his row in the member list from here on.
    const std::string bobsRow = "ConsortiaMemberCell{" + bob.Do([] {
        LogIn();
        ApplyToCompany();
        return Accout::nickName();
    }) + "}";
    Tap("JoinRequest/refuseBtn");
    EXPECT_TRUE(Gone("JoinRequest"));
    // A refusal does not bar him from asking again. He closes the window first because
    // ApplyToCompany begins on the main screen.
    bob.Do([] {
        Tap("closeConBtn");
        ApplyToCompany();
    });
    Picture("guild application");
    Tap("JoinRequest/recvBtn");
    EXPECT_TRUE(Shows("onlineCountLabel", "2/2"));
    EXPECT_TRUE(Gone("JoinRequest"));
    bob.Do([] {
        EXPECT_TRUE(Shows("messageListUI/nameLabel", "Company"));
        Tap("messageListUI/detailBtn");
        EXPECT_FALSE(Find("editBtn"));
    });

    Tap("messageListUI/detailBtn");
    Tap("editBtn");
    TypeInto("UnionSettingPanel/announceInput", longWord);
    // One press raises the points needed from 0 to 300, which the label shows after saving.
    Tap("UnionSettingPanel/nextIntergrationBtn");
    Tap("saveBtn");
    EXPECT_TRUE(Shows("ConsortiaMemberUI/announceLabel", longWord));
    EXPECT_TRUE(Shows("needIntergraLabel", "300"));
    Picture("guild members");

    Tap(bobsRow);
    // One step up and one down, pressed without a check in between, must end at the plain position
    // again. The loop below counts on starting there.
    Tap("OtherPlayerInfoPanel/promoteBtn");
    Tap("OtherPlayerInfoPanel/demotionBtn");
    EXPECT_TRUE(Shows(bobsRow + "/positionLabel", "IDS_Consortia_Position_Normal"));
    for (const char* position : {"IDS_Consortia_Position_Pioneer", "IDS_Consortia_Position_Deputy_Boss"}) {
        Tap("OtherPlayerInfoPanel/promoteBtn");
        EXPECT_TRUE(Shows(bobsRow + "/positionLabel", position));
    }
    // The step from deputy to boss gives the lead away, so it asks for a confirmation where the
    // lower steps did not.
    Tap("OtherPlayerInfoPanel/promoteBtn");
    Tap("ConsortiaPromoteConfirmUI/confirmBtn");
    Tap("OtherPlayerInfoPanel/close_");
    EXPECT_TRUE(Shows(bobsRow + "/positionLabel", "IDS_Consortia_Position_Boss"));
    // A toast still on the screen would swallow the one about the kick that bob causes next.
    EXPECT_TRUE(Gone("Notes"));

    // The founder's number is captured here, before the steps run in bob's game, where the same
    // call would give bob's own number. Bob's member window has been open since before the
    // settings changed, so the new text and the edit button must have reached an open window.
    bob.Do([founder = Accout::numberID()] {
        EXPECT_TRUE(Shows("ConsortiaMemberUI/announceLabel", longWord));
        EXPECT_TRUE(Sees("editBtn"));
        // The founder's nickname is looked up by number in the guild data that bob's client holds.
        Tap("ConsortiaMemberCell{" + TheGuild().GetMyMemberNickName(founder) + "}");
        Tap("OtherPlayerInfoPanel/shotOffBtn");
        EXPECT_TRUE(Shows("ConsortiaMemberUI/memberLabel", "1/30"));
        EXPECT_EQ(FindAll("ConsortiaMemberCell").size(), 1u);
    });
    EXPECT_TRUE(Told("IDS_Consortia_Kicked_Out"));
    EXPECT_FALSE(Find("ConsortiaMemberUI"));
    EXPECT_TRUE(Sees("ConsortiaRecommendCell{Commedia}"));

    // The settings of the next guild do not begin with the limits of the former.
    OnAccount([](Server::Account& account) {
        Server::FoundGuild(account, {.unionNickname = "Next", .portrait = 1, .joinType = 1});
        Server::SayToGuild(account, "We meet at dawn.");
    });
    // The guild was founded on the server behind the client's back, and the client learns of it
    // from the data it loads after reconnecting. The former guild asked for a review and 300
    // points, so a leftover would show in the two labels checked below.
    Cut();
    Tap("getMoreBtn");
    EXPECT_TRUE(Told("IDS_Consortia_No_More_Message"));
    Tap("messageListUI/detailBtn");
    Tap("editBtn");
    EXPECT_TRUE(Shows("UnionSettingPanel/joinLimitLabel", "IDS_Join_Consortia_Limit_EveryOneCanJoin"));
    EXPECT_TRUE(Shows("UnionSettingPanel/internalLimitLabel", "0"));
}

// The guild's first data is refused at the login, so the news arrives at a client that knows no
// guild yet. It must survive that and load the guild when the window is opened.
TEST_F(Guild, IsToldOfNewsBeforeItIsKnown) {
    // The game is started separately so that the refusal is in place before the login asks for the
    // guild.
    Start();
    Refuse<Protocol::ServerInterFace::Scene::UnionHandler::InitUnion>("IDS_Server_Write_Failed");
    LogIn([](Server::Account& account) {
        Server::FoundGuild(account, {.unionNickname = "Company", .portrait = 1, .joinType = 1});
    });
    OnAccount([](Server::Account& account) { Server::TellGuildOfNews(account); });
    // Gives the push time to be handled before the window opens and asks for the data itself.
    Wait(1);
    Tap("UnionButton");
    EXPECT_TRUE(Sees("*{Company}"));
}

TEST_F(Guild, TheLastPlaceIsGivenAndAVoidApplicationIsDismissed) {
    LogIn([](Server::Account& account) {
        // The founder and the 28 accounts of the loop make 29 of 30, which leaves one place. Join
        // type 3 makes bob and eve wait for a decision instead of taking it.
        Server::FoundGuild(account, {.unionNickname = "Company", .portrait = 1, .joinType = 3});
        for (int members = 1; members < 29; ++members)
            Server::JoinGuildOf(account, account.world.NewAccount(), ConsortiaPosition::Normal);
    });
    Player bob(Outsiders(), "bob"), eve(Outsiders(), "eve");
    const Unions::JoinUnion apply{TheGuild().consortiaModel.myConsortiaData->consortiaID};
    for (Player* applicant : {&bob, &eve}) ASSERT_EQ(applicant->Ask(apply)->code, 1);
    // Eve joins another guild at once, which makes her application here void although its row is
    // still shown.
    ASSERT_EQ(eve.Ask(Unions::JoinUnion{1})->code, 1);
    Tap("UnionButton");
    const std::string eves = "JoinRequest{" + eve.info.nickname + "}";
    Tap(eves + "/recvBtn");
    // Accepting a void application fails and leaves the row standing; refusing it is what removes
    // it.
    EXPECT_TRUE(Told("IDS_Server_NotPossible"));
    Tap(eves + "/refuseBtn");
    EXPECT_TRUE(Gone(eves));
    // Eve's row is gone, so the unnamed one is bob's. He takes the thirtieth place, and the toast
    // tells that the guild is full now.
    Tap("JoinRequest/recvBtn");
    EXPECT_TRUE(Told("IDS_Consortia_Member_Count_Reached_Max"));
    // Online are the founder and bob; the 28 others are accounts that never connected.
    EXPECT_TRUE(Shows("onlineCountLabel", "2/30"));

    // The members begin with the first at each opening.
    const std::string leader = "ConsortiaMemberCell{" + Accout::nickName() + "}";
    Tap("messageListUI/detailBtn");
    // Pulls the list up by 300, far enough to carry the first row out of reach. The reopened
    // window must start at the top again and not where it was left.
    Drag(leader, At(0, 300));
    EXPECT_FALSE(CanTouch(leader));
    Tap("ConsortiaMemberUI/closeBtn");
    Tap("messageListUI/detailBtn");
    EXPECT_TRUE(CanTouch(leader));
}

TEST_F(Guild, WhoIsSentAwayBeforeHeHasLookedMayAskAgain) {
    LogIn();
    Player bob(Outsiders(), "bob");
    JoinGuildOf(bob);
    // With the board closed, bob's request has to show as a red dot on the main screen.
    Tap("closeConBtn");
    bob.Ask(Union::BegCard{1});
    EXPECT_TRUE(Sees("consortiaRedDot"));
    bob.Ask(Unions::KickMember{Accout::numberID()});
    EXPECT_TRUE(Told("IDS_Consortia_Kicked_Out"));
    EXPECT_FALSE(Find("consortiaRedDot")) << "there is nothing to look at";

    Tap("UnionButton");
    Tap("ConsortiaRecommendCell{Company}");
    EXPECT_TRUE(Shows("joinLabel", "IDS_Consortia_Join_in"));
    // The player's details were loaded while the guild admitted everybody. The leader now switches
    // to review, so the press must end as an application and not as a membership.
    bob.Ask(Union::ConfigUnion{"Ours", 2, 3, 0});
    Tap("consortiaDetailUI/joinBtn");
    EXPECT_TRUE(Shows("joinLabel", "IDS_Consortia_Already_Apply_Join")) << "its leader has begun to choose";
}

TEST_F(Guild, NobodyIsHandedTheLeadAfterHeHasLeft) {
    LogIn([](Server::Account& account) {
        Server::FoundGuild(account, {.unionNickname = "Company", .portrait = 1, .joinType = 1});
    });
    Player bob(Outsiders(), "bob");
    bob.Ask(Unions::JoinUnion{TheGuild().consortiaModel.myConsortiaData->consortiaID});
    Tap("UnionButton");
    Tap("messageListUI/detailBtn");
    Tap("ConsortiaMemberCell{" + bob.info.nickname + "}");
    // Positions count down from 4, the plain member, to 1, the boss. Three presses pass 3 and 2,
    // and the third opens the question about handing over the lead.
    for (int position = 4; position > 1; --position) Tap("OtherPlayerInfoPanel/promoteBtn");
    // Bob leaves while that question is open. Confirming it must close it, and nothing may be left
    // to promote.
    bob.Ask(Unions::ExitUnion{});
    Tap("ConsortiaPromoteConfirmUI/confirmBtn");
    EXPECT_TRUE(Gone("ConsortiaPromoteConfirmUI"));
    EXPECT_FALSE(CanTouch("OtherPlayerInfoPanel/promoteBtn"));
}

// Covers what overlaps in time: an application cut short by joining elsewhere, a gift under way
// during a promotion, and two leaders who change the settings at once. Bob founds the guild with
// review, so each entry needs his answer.
TEST_F(Guild, NobodysSettingsAreUndoneAndAnApplicationEndsWithAMembership) {
    LogIn();
    Player bob(Outsiders(), "bob");
    ASSERT_EQ(bob.Ask(Unions::CreateUnion{"Company", "Ours", 2, 3, 0})->code, 1);
    const int company = bob.Ask(Union::InitUnion{})->unionInfo.unionID;
    ApplyToCompany();
    TypeInto("searchInput", "");
    // The joining itself goes through and the guild's data is refused after it. The player is a
    // member whose client does not know his guild until the window is opened again.
    Refuse<Union::InitUnion>(busy);
    Tap("ConsortiaRecommendCell{Commedia}");
    Tap("consortiaDetailUI/joinBtn");
    EXPECT_TRUE(Told(busy));
    Tap("closeConBtn");
    Tap("UnionButton");  // asks again
    EXPECT_TRUE(Shows("messageListUI/nameLabel", "Commedia"));
    Tap("messageListUI/detailBtn");
    Tap("quitBtn");
    Tap("ConsortiaQuitConfirmUI/confirmBtn");
    Tap("ConsortiaRecommendCell{Company}");
    // Joining Commedia has ended the earlier application, so the button offers to apply once more
    // instead of saying that it was done.
    EXPECT_TRUE(Shows("joinLabel", "IDS_Consortia_Apply_Join"));
    Tap("consortiaDetailUI/joinBtn");
    // The 1 admits the applicant, and the 0 further down refuses one.
    bob.Ask(Union::HandleApplyMsg{1, Accout::numberID()});
    EXPECT_TRUE(Shows("messageListUI/nameLabel", "Company"));
    Player eve(Outsiders(), "eve"), dan(Outsiders(), "dan");
    for (Player* applicant : {&eve, &dan}) ASSERT_EQ(applicant->Ask(Unions::JoinUnion{company})->code, 1);
    bob.Ask(Union::HandleApplyMsg{0, dan.info.numberID});
    // As a plain member the player is not shown who applies.
    EXPECT_FALSE(Find("JoinRequest"));
    bob.Ask(Union::BegCard{1});
    MoveDate(newMembersWait);
    // The short wait leaves the gift still on its way when the promotions below arrive and bring
    // new data to the board.
    Tap("giveBtn", 0.1f);
    // First to 3 and then to 2, the deputy. The second step must not list the waiting application
    // twice.
    for (const int position : {3, 2}) bob.Ask(Union::SetSomebodyPosition{position, Accout::numberID()});
    EXPECT_TRUE(Sees("JoinRequest{" + eve.info.nickname + "}")) << "who was promoted may answer it";
    EXPECT_EQ(FindAll("JoinRequest").size(), 1u) << "dan is refused already";
    EXPECT_TRUE(Shows("msgBeggedCountLabel", "1/10")) << "the gift was on its way";

    // Both leaders change something, and neither has seen the other's settings.
    Tap("messageListUI/detailBtn");
    Tap("editBtn");
    Tap("UnionSettingPanel/closeBtn");
    Tap("editBtn");
    TypeInto("UnionSettingPanel/announceInput", "We meet at noon.");
    // Arrives while the player is typing: the limits follow it and the typed announcement stays.
    // The check of the label before saving makes sure that the change has been received.
    bob.Ask(Union::ConfigUnion{"Ours", 2, 1, 300});
    EXPECT_TRUE(Shows("UnionSettingPanel/internalLimitLabel", "300"));
    Tap("saveBtn");
    EXPECT_TRUE(Shows("ConsortiaMemberUI/announceLabel", "We meet at noon."));
    // Asks the server and not the screen, because the saving must have kept bob's join type and
    // points along with the player's text.
    const auto saved = bob.Ask(Unions::GetUnionDetail{company})->unionInfo;
    EXPECT_EQ(saved.joinType, 1);
    EXPECT_EQ(saved.requestIntegral, 300);
    EXPECT_EQ(saved.description, "We meet at noon.");
}

TEST_F(Guild, WhoIsExpelledWhileReadingACardComesBackToTheGuilds) {
    LogIn();
    Player bob(Outsiders(), "bob");
    JoinGuildOf(bob);
    Tap("begCardBtn");
    Tap("BegCardCell");
    Tap("BegCardCell/detailBtn");
    // The card's window lies over the begging panel at this moment. The way back must lead to the
    // list of guilds, as there is no board left to beg on.
    bob.Ask(Unions::KickMember{Accout::numberID()});
    EXPECT_TRUE(Told("IDS_Consortia_Kicked_Out"));
    Tap("CardInfoUI/backBTN");
    EXPECT_TRUE(Sees("ConsortiaRecommendCell{Commedia}"));
    EXPECT_FALSE(Find("BegCardPanel"));
}

TEST_F(Guild, TheShopLeadsBackToTheCardThatLedThere) {
    LogIn([](Server::Account& account) {
        for (const int card : {103, 104, 108}) Server::HoldingsOf(account).cards[card] = {card, 2, 1, {}};
        // Without gold the purchase cannot be paid, which is what brings up the offer to go to the
        // shop.
        account.info.gold = 0;
    });
    // Visits the shop from the card panel once and closes both, so that there is an old way back
    // which the later visit must not take.
    Tap("CardButton");
    Tap("CardPanel/goldBTN");
    Tap("ShopPanel/backBtn");
    Tap("CardPanel/back");
    const auto& offers = ShopController::instance->Cards();
    const auto isOffered = [&](int card) { return std::ranges::count(offers, card, &ShopCardModel::cardID) > 0; };
    // The shop does not necessarily offer each of the three, and the way to the purchase needs one
    // on offer. The first that is offered is taken, and 108 remains without a check of its own.
    const int card = isOffered(103) ? 103 : isOffered(104) ? 104 : 108;
    JoinByName("Commedia");
    Tap("begCardBtn");
    const std::string cell = Str("BegCardCell{", Text(Str("IDS_Card_", card)), "}");
    Tap(cell);
    Tap(cell + "/detailBtn");
    Tap("SkillCardInfoPanel/goToBtn");
    Tap("BuyCardPanel/buyOneBTN");
    Tap("GoToShop/confrim");
    Tap("ShopPanel/backBtn");
    EXPECT_TRUE(Sees("SkillCardInfoPanel"));
    EXPECT_FALSE(Find("CardPanel")) << "it was closed before";
}

// What a grade allows is asked for anew, and not remembered from the last time.
TEST_F(Guild, GiftsAreCollectedAfterAFallInGrade) {
    const int second = SDGrade::GetElement("2")->MinScore;
    // Sets the points on the server and plays a ladder battle, after which the client shows the
    // new grade. With the lowest score of grade 2 a win keeps the player there; one point above
    // it, a loss drops him to grade 1.
    const auto fight = [](int points, BattleResult result) {
        OnAccount([=](Server::Account& account) { account.info.integral = points; });
        StartLadderBattle();
        EndBattle(result);
        LeaveBattle();
        ClosePopups();
    };
    LogIn();
    Player bob(Outsiders(), "bob");
    JoinGuildOf(bob);
    Tap("closeConBtn");
    MoveDate(newMembersWait);
    fight(second, BattleResult::Win);
    EXPECT_EQ(Accout::grade(), 2);
    // Request and gift are placed between the two battles, while the grade is 2. The collecting
    // comes after the fall and must still work.
    OnAccount([](Server::Account& account) { Server::PutUpBeg(account, 1, 10); });
    bob.Ask(Union::GiveCard{Accout::numberID(), 1, 1});
    fight(second + 1, BattleResult::Lose);
    EXPECT_EQ(Accout::grade(), 1);
    Tap("UnionButton");
    Tap("getReceivedBtn");
    EXPECT_TRUE(Shows("totalCntLabel", "1"));
}

TEST_F(Guild, TheWindowBehindTheShopFollowsAKickAndAnAcceptance) {
    LogIn();
    Player bob(Outsiders(), "bob");
    JoinGuildOf(bob);
    Tap("ConsortiaPanel/goldBtn");
    // The guild window must be out of the way before the kick, so that the news meets it behind
    // the shop.
    EXPECT_TRUE(Gone("ConsortiaPanel"));
    bob.Ask(Unions::KickMember{Accout::numberID()});
    EXPECT_TRUE(Told("IDS_Consortia_Kicked_Out"));
    Tap("ShopPanel/backBtn");
    Tap("ConsortiaRecommendCell{Lanterns}");
    Tap("consortiaDetailUI/joinBtn");
    Tap("ConsortiaPanel/diamondBtn");
    // Leaves the simulated leader time to accept while the shop is open. The window that comes
    // back must show the board and not the list it was left on.
    Wait(3);
    Tap("ShopPanel/backBtn");
    EXPECT_TRUE(Shows("messageListUI/nameLabel", "Lanterns"));
    // Closing must end on the main screen, not in the shop that was visited in between.
    Tap("closeConBtn");
    EXPECT_TRUE(Until(IsOnMainScreen));
}

TEST_F(Guild, WhatCameBeforeTheFirstDataJoinsTheHistory) {
    LogIn([](Server::Account& account) {
        // The membership is made on the server before the login, and the first request for the
        // guild's data is refused, so the session begins without any history.
        Server::JoinGuildOf(*account.world.FindAccount(Server::firstSimulated), account, ConsortiaPosition::Normal);
        account.world.overrides[std::string(Union::InitUnion::InterfaceName)] = {Server::Override::Kind::Refuse, 0,
                                                                                 busy, 1};
    });
    // The line is pushed to the client and also kept in the server's history, so the client meets
    // it twice and must show it once.
    OnAccount([](Server::Account& account) { Server::SayToGuild(account, "In both"); }, Server::firstSimulated);
    // Handed to the client alone, so the history that is loaded later does not contain it. It must
    // survive the loading; its time lies a minute ahead, after whatever the history holds.
    TheGuild().RecvConsortiaMessage({static_cast<int>(ConsortiaMessageType::ChatMessage), "Too late for the history",
                                     "", "", Server::firstSimulated, 0, Str(Now() + minute)});
    Tap("UnionButton");
    EXPECT_TRUE(Sees("ChatMessageCell{Too late for the history}"));
    EXPECT_EQ(FindAll("ChatMessageCell{In both}").size(), 1u);
}

TEST_F(Guild, HiddenListsCatchUpWithAllThatHappened) {
    LogIn();
    Player bob(Outsiders(), "bob"), eve(Outsiders(), "eve");
    bob.Ask(Unions::JoinUnion{1});
    bob.Ask(Union::BegCard{1});
    JoinByName("Commedia");
    // Opening the members and closing them again makes both lists exist before they are hidden, so
    // later changes have to reach lists that were already filled.
    Tap("messageListUI/detailBtn");
    Tap("ConsortiaMemberUI/closeBtn");
    Tap("closeConBtn");

    // One leaves and comes back with a new request, the other comes and leaves.
    bob.Ask(Unions::ExitUnion{});
    MoveDate(newMembersWait);
    bob.Ask(Unions::JoinUnion{1});
    bob.Ask(Union::BegCard{3});
    eve.Ask(Unions::JoinUnion{1});
    eve.Ask(Unions::ExitUnion{});
    EXPECT_TRUE(Sees("consortiaRedDot"));

    Tap("UnionButton");
    Wait(1);
    // Bob asked for card 1 at first and for card 3 after his return, so the old request must have
    // given way to the new one.
    EXPECT_EQ(PictureOf("BegCardMsgCell{" + bob.info.nickname + "}/portraitSprite"), "card_003");
    Tap("messageListUI/detailBtn");
    EXPECT_TRUE(Find("ConsortiaMemberCell{" + bob.info.nickname + "}"));
    EXPECT_FALSE(Find("ConsortiaMemberCell{" + eve.info.nickname + "}"));
}

TEST_F(Guild, TheBoardRecoversFromARefusalAndALostConnection) {
    LogIn();
    Player bob(Outsiders(), "bob");
    // Refuses until it is allowed again below; a single refusal could be covered by a repeated
    // question.
    Refuse<Union::GetBegCardInfo>(busy, 0, always);
    Tap("UnionButton");
    Tap("ConsortiaRecommendCell{Commedia}");
    Tap("consortiaDetailUI/joinBtn");
    EXPECT_TRUE(Told(busy));
    Allow<Union::GetBegCardInfo>();
    // The board is opened anew because that is what makes the client ask for the requests again.
    Tap("closeConBtn");
    Tap("UnionButton");
    EXPECT_TRUE(Sees("BegCardMsgCell"));

    Cut();
    OnAccount([](Server::Account& account) { Server::SayToGuild(account, "While you were away"); },
              Server::firstSimulated);
    // Both the message and bob's entry happen around the lost connection. The reconnected board
    // must show the text and count bob as the fourth.
    bob.Ask(Unions::JoinUnion{1});
    EXPECT_TRUE(Sees("ChatMessageCell{While you were away}"));
    EXPECT_TRUE(Shows("onlineCountLabel", "4/4"));

    Tap("begCardBtn");
    Tap("BegCardCell");
    // The connection breaks as the request goes out. The player presses again, and the panel must
    // close as after an ordinary request.
    CutAt<Union::BegCard>();
    Tap("requestBtn");
    Tap("requestBtn");
    EXPECT_TRUE(Gone("BegCardPanel"));

    // The simulated members give while the player is away.
    Offline(true);
    Cut();
    Wait(3);
    Offline(false);
    // The two gifts came while the client could not hear of them, so it must learn of them from
    // the data after the reconnect.
    Tap("getReceivedBtn");
    EXPECT_TRUE(Shows("totalCntLabel", "2"));
}

TEST_F(Guild, TheBoardKeepsToItsCapAndDropsWhatItCannotRead) {
    LogIn();
    JoinByName("Commedia");
    // Passes a message straight to the client without the server. The last argument sets its time
    // apart from the others, which fixes the order of the lines.
    const auto push = [](ConsortiaMessageType type, const std::string& content, int later) {
        TheGuild().RecvConsortiaMessage(
            {static_cast<int>(type), content, content, "", Server::firstSimulated, 0, Str(Now() + minute + later)});
    };
    const auto& held = TheGuild().consortiaModel.allConsortiaMessageDic;
    const std::size_t before = held.size();
    using enum ConsortiaMessageType;
    // A lone brace is no complete JSON, so the content of these types cannot be read. The 17
    // stands for a type given by number alone. Each must be dropped without being counted.
    for (const auto type : {AddMember, BegCard, RecordSharing, FriendshipWar, ConsortiaMessageType{17}})
        push(type, "{", 0);
    EXPECT_EQ(held.size(), before);

    // 20 lines and three who joined count so far; the request for cards never does.
    for (int i = 1; i <= 36; ++i) push(ChatMessage, Str("line ", i), i);
    // 20 lines, 3 entries and 36 new lines make 59 that count, and the request for cards brings
    // the number held to 60.
    EXPECT_EQ(held.size(), 60u);
    push(ChatMessage, "one too many", 37);
    Wait(1);
    // The new line is the sixtieth that counts and triggers the cut: 50 of them stay, and with the
    // request that makes 51.
    EXPECT_EQ(held.size(), 51u);
    EXPECT_EQ(Find("messageGrid")->children().size(), 52u);  // with the button for older ones
    EXPECT_TRUE(Find("BegCardMsgCell"));
}

// ---- Cards

TEST_F(Guild, AGiftHoldsUpNothingThatOpensByItself) {
    LogIn();
    JoinByName("Commedia");
    Tap("begCardBtn");
    Tap("BegCardCell");
    Tap("requestBtn");
    // This bob exists for the one statement and disconnects at its end. His membership stays on
    // the server, and he connects again later under the same name to give.
    Player(Outsiders(), "bob").Ask(Unions::JoinUnion{1});
    MoveDate(newMembersWait);
    Quit();
    Start();
    ASSERT_TRUE(Sees("AnnouncePanel", 60));
    Player bob(Outsiders(), "bob");
    // The gift comes while the windows that open after the login are still waiting their turn. The
    // tip must not stop the queue, so the last one closed has to be the last one due.
    bob.Ask(Union::GiveCard{Accout::numberID(), 1, 1});
    EXPECT_TRUE(Sees("begCardTipLabel"));
    EXPECT_EQ(ClosePopups().back(), "ConditionPurchaseUI");
}

TEST_F(Guild, APlayerBegsSeesEachGiftAndCollects) {
    LogIn();
    JoinByName("Commedia");
    Tap("begCardBtn");
    Tap("BegCardCell");
    Picture("guild begging");
    Tap("detailBtn");
    // Opened from the begging panel, the card's window offers no way on to the next card.
    EXPECT_FALSE(Find("CardInfoUI/nextCardBTN"));
    Tap("CardInfoUI/backBTN");
    Tap("requestBtn");
    // While a request of one's own is fresh, no second one can be made.
    EXPECT_FALSE(CanTouch("begCardBtn"));
    EXPECT_TRUE(Sees("BegCardMsgCell[1]"));
    EXPECT_EQ(FindAll("BegCardMsgCell/giveBtn").size(), 1u) << "nobody gives to himself";
    EXPECT_TRUE(Sees("messageListUI/timeLabel"));
    EXPECT_TRUE(Mentions("begCardTipLabel", "Colombina"));
    EXPECT_TRUE(Mentions("begCardTipLabel", "Scapino"));
    Picture("guild gift");
    EXPECT_TRUE(Gone("begCardTipLabel"));
    Tap("getReceivedBtn");
    // The two tips announced one card each, which makes 2 here and raises the player's 5 copies to
    // 7.
    EXPECT_TRUE(Shows("totalCntLabel", "2"));
    EXPECT_EQ(FindAll("ConsortiaRecvedCardCell_New").size(), 2u);
    Tap("ConsortiaRecvedCardUI_New/closeBtn");
    EXPECT_EQ(CopiesOf(1), 7);

    // A gift to the old request while the next is being chosen: two kinds of cards wait.
    Player bob(Outsiders(), "bob");
    bob.Ask(Unions::JoinUnion{1});
    MoveDate(newMembersWait);
    Tap("begCardBtn");
    bob.Ask(Union::GiveCard{Accout::numberID(), 1, 3});
    Tap("BegCardCell[1]");
    Tap("requestBtn");
    // Scapino was the second to give the first time as well, so his tip means that both gifts for
    // the new request have arrived. They are the 2 of the second item; the 3 of the first are
    // bob's.
    EXPECT_TRUE(Mentions("begCardTipLabel", "Scapino"));
    Tap("getReceivedBtn");
    EXPECT_TRUE(Shows("itemUI1/totalCntLabel", "3"));
    EXPECT_TRUE(Shows("itemUI2/totalCntLabel", "2"));
    Picture("guild two kinds");
}

TEST_F(Guild, QuickGiftsCostOneRequestAndARefusedOneIsTakenBack) {
    LogIn();
    JoinByName("Commedia");
    const int gold = Accout::gold();
    // A new member who presses too early gets a countdown instead of a gift, and his five copies
    // stay untouched.
    Tap("giveBtn");
    EXPECT_TRUE(Sees("giveCardCountDownLabel"));
    EXPECT_EQ(CopiesOf(1), 5);
    MoveDate(newMembersWait);

    Refuse<Union::GiveCard>(busy);  // were there two requests, the second would be booked
    Tap("giveBtn");
    Tap("giveBtn");
    // The presses are booked on the screen before the server answers. Its refusal then has to undo
    // the count, the copies and the gold together.
    EXPECT_TRUE(Shows("msgBeggedCountLabel", "2/10"));
    EXPECT_TRUE(Told(busy));
    EXPECT_TRUE(Shows("msgBeggedCountLabel", "0/10"));
    EXPECT_EQ(CopiesOf(1), 5);
    EXPECT_EQ(Accout::gold(), gold);

    // Each press gives the chosen number.
    Tap("maxBtn");
    // The player owns five copies, and the request still wants more than that. Three steps down
    // leave 2 as the chosen number.
    EXPECT_TRUE(Shows("giveCardCountLabel", "5"));
    for (int i = 0; i < 3; ++i) Tap("lastBtn");
    Tap("giveBtn");
    EXPECT_TRUE(Shows("msgBeggedCountLabel", "2/10"));
    // One step down from 2, so this press gives 1 and the total becomes 3.
    Tap("lastBtn");
    Tap("giveBtn");
    Tap("BegCardMsgCell/detailBtn");
    EXPECT_TRUE(Shows("alreddyDonateLabel", "3/10"));
    Picture("guild giving");
    Wait(3);
    // Three cards given at 5 gold each.
    EXPECT_EQ(Accout::gold(), gold + 15);
    // The number given is counted by the day, so the next day starts at 0 again.
    MoveDate(day);
    EXPECT_TRUE(Shows("alreddyDonateLabel", "0/10"));
    Tap("messageListUI/nameLabel");
    EXPECT_FALSE(Find("donateInfoUI"));

    // The windows go before the coins have flown, as when a battle begins.
    Tap("giveBtn", 0.1f);
    // The reward must be booked although the coins can no longer finish their flight. It is the
    // fourth card, so 20 gold in sum.
    TheGuild().Clear(false);
    MainUIController::instance->ShowUI();
    Wait(3);
    EXPECT_EQ(Accout::gold(), gold + 20);
}

// A press is held back for a moment so that quick presses can share one request. Each part
// interrupts that moment in another way: by closing the board, by restarting the game and by news
// that reloads the members.
TEST_F(Guild, AGiftIsSentBeforeAnythingCanLoseIt) {
    LogIn();
    JoinByName("Commedia");
    MoveDate(newMembersWait);
    // Reads the server's holdings, because the client's own count would fall even if the gift were
    // never sent.
    const auto copiesOnServer = [] {
        int copies = 0;
        OnAccount([&](Server::Account& account) { copies = Server::HoldingsOf(account).cards[1].count; });
        return copies;
    };
    ASSERT_EQ(copiesOnServer(), 5);
    Tap("giveBtn", 0.1f);
    Tap("closeConBtn");
    EXPECT_TRUE(Until([&] { return copiesOnServer() == 4; }, 1));

    Tap("UnionButton");
    Tap("giveBtn", 0.1f);
    Restart();
    // Two of the five copies are given by now, and the second must have gone out before the
    // restart.
    EXPECT_EQ(CopiesOf(1), 3);

    // News make the client ask for the members, whose gifts the reply counts.
    Tap("UnionButton");
    Tap("giveBtn", 0.1f);
    OnAccount([](Server::Account& account) { Server::TellGuildOfNews(account); });
    Tap("messageListUI/detailBtn");
    // This is the third gift. The reply counts what the server knows, so the gift must be sent
    // before the question or 2 would be shown.
    EXPECT_TRUE(Shows("ConsortiaMemberCell{" + Accout::nickName() + "}/weekDonateLabel", "3"));
}

TEST_F(Guild, TheNumberToGiveFollowsWhatIsStillWanted) {
    LogIn([](Server::Account& account) { Server::HoldingsOf(account).cards.at(3).count = 5; });
    Player bob(Outsiders(), "bob"), eve(Outsiders(), "eve");
    JoinGuildOf(bob);
    eve.Ask(Unions::JoinUnion{TheGuild().consortiaModel.myConsortiaData->consortiaID});
    MoveDate(newMembersWait);
    // A new request by bob for 7 copies of the given card, put up on the server; it takes the
    // place of his former one.
    const auto beg = [&](int card) {
        OnAccount([=](Server::Account& account) { Server::PutUpBeg(account, card, 7); }, bob.info.numberID);
    };
    beg(1);
    Tap("giveBtn");
    // One of the five copies is already given, so the most that can be chosen is 4.
    Tap("maxBtn");
    Wait(3);
    EXPECT_TRUE(Shows("giveCardCountLabel", "4")) << "the gift before has gone out meanwhile";
    // The first gift and eve's four make 5 of 7. Since 2 are still wanted, the chosen 4 must come
    // down to 2.
    eve.Ask(Union::GiveCard{bob.info.numberID, 1, 4});
    EXPECT_TRUE(Shows("msgBeggedCountLabel", "5/7"));
    EXPECT_TRUE(Shows("giveCardCountLabel", "2"));
    // The first press leads from 2 to 1 and the second must stay there, as a gift is at least one
    // card.
    Tap("lastBtn");
    Tap("lastBtn");
    EXPECT_TRUE(Shows("giveCardCountLabel", "1"));
    Tap("nextBtn");
    // The button is held down while the request beneath it changes to another card. The number
    // returns to 1, and the release must not give anything.
    Hold("giveBtn", 0);
    beg(3);
    EXPECT_TRUE(Shows("giveCardCountLabel", "1"));
    Release();
    EXPECT_TRUE(Shows("msgBeggedCountLabel", "0/7")) << "the press was meant for the other card";
}

TEST_F(Guild, QuickGiftsGoToNobodyElse) {
    LogIn();
    Player bob(Outsiders(), "bob"), eve(Outsiders(), "eve");
    JoinGuildOf(bob);
    eve.Ask(Unions::JoinUnion{TheGuild().consortiaModel.myConsortiaData->consortiaID});
    MoveDate(newMembersWait);
    const auto beg = [](const Player& beggar, int count) {
        OnAccount([=](Server::Account& account) { Server::PutUpBeg(account, 1, count); }, beggar.info.numberID);
    };
    for (int line = 0; line < 5; ++line) bob.Ask(Union::SendChatMsg{"hello"});
    beg(eve, 10);
    beg(bob, 2);
    const std::string bobs = "BegCardMsgCell{" + bob.info.nickname + "}",
                      eves = "BegCardMsgCell{" + eve.info.nickname + "}";
    // The place is found once and then tapped without asking what lies there, as a hurried finger
    // does. Bob's request takes two taps, and the eight that follow must not count for the request
    // that slides under them.
    const engine::Vec2 onGive = Reach(bobs + "/giveBtn");
    for (int tap = 0; tap < 10; ++tap) TapAt(onGive, 0.15f);
    EXPECT_TRUE(Gone(bobs));
    EXPECT_TRUE(Shows(eves + "/msgBeggedCountLabel", "0/10")) << "it has moved to where bob's was";
}

TEST_F(Guild, ASecondLoginEndsTheGuildInTheMiddleOfAGift) {
    SkipBalance("it ends at the login");
    LogIn();
    JoinByName("Commedia");
    MoveDate(newMembersWait);
    Tap("giveBtn", 0.1f);
    OnAccount([](Server::Account& account) { Server::Kick(account.scene, DisconnectError::DupLogin); });
    // Looks at the instance directly, because TheGuild would dereference the null that is expected
    // here.
    EXPECT_TRUE(Until([] { return !ConsortiaController::instance; }));
    // Long enough for the interrupted gift to come due; nothing of it may bring the panel back.
    Wait(5);
    EXPECT_FALSE(Find("ConsortiaPanel"));
}

TEST_F(Guild, AFilledRequestLeavesAndOthersForThatCardGoOn) {
    LogIn();
    Player bob(Outsiders(), "bob"), eve(Outsiders(), "eve");
    for (Player* player : {&bob, &eve}) player->Ask(Unions::JoinUnion{1});
    JoinByName("Commedia");
    MoveDate(newMembersWait);
    // Bob wants a single copy, so eve's one gift fills his request while the player watches it.
    // Scapino's request for the same card must remain open to the player.
    OnAccount([](Server::Account& account) { Server::PutUpBeg(account, 1, 1); }, bob.info.numberID);
    const std::string bobsRequest = "BegCardMsgCell{" + bob.info.nickname + "}";
    EXPECT_TRUE(Sees(bobsRequest));
    eve.Ask(Union::GiveCard{bob.info.numberID, 1, 1});
    EXPECT_TRUE(Gone(bobsRequest));
    Tap("BegCardMsgCell{Scapino}/giveBtn");
    EXPECT_TRUE(Shows("BegCardMsgCell{Scapino}/msgBeggedCountLabel", "1/10"));

    // That gift is never sent.
    Offline(true);
    Cut();
    Wait(3);
    // The copy was taken off the count at the press and must be given back, since the gift never
    // reached the server.
    EXPECT_EQ(CopiesOf(1), 5);
    Offline(false);
    EXPECT_TRUE(Until(IsBoardFree));
}

TEST_F(Guild, TipsEndWithTheirWindowAndBeginAgain) {
    LogIn();
    Player bob(Outsiders(), "bob");
    JoinGuildOf(bob);
    MoveDate(newMembersWait);
    OnAccount([](Server::Account& account) { Server::PutUpBeg(account, 1, 10); });
    const Union::GiveCard gift{Accout::numberID(), 1, 1};
    // Two gifts at once put a second tip in line behind the first. Closing the windows must drop
    // the waiting one too, not just the one on show.
    bob.Ask(gift);
    bob.Ask(gift);
    EXPECT_TRUE(Sees("begCardTipLabel"));
    TheGuild().Clear(false);
    MainUIController::instance->ShowUI();
    Wait(4);
    EXPECT_FALSE(Find("begCardTipLabel"));

    bob.Ask(gift);
    EXPECT_TRUE(Sees("begCardTipLabel"));
    Wait(3.2f);  // it is flying out
    // Comes while the first tip is on its way out. That tip's end must not take the new one with
    // it.
    bob.Ask(gift);
    Wait(2);
    EXPECT_TRUE(Find("begCardTipLabel"));
}

// ---- Friendly battles

TEST_F(Guild, AnInvitationLocksTheBoardUntilItIsGone) {
    LogIn();
    Player bob(Outsiders(), "bob");
    JoinGuildOf(bob);
    // Bob's invitation comes first, so the player's own is the second cell below. It also supplies
    // the accept button that has to be locked while the player's own invitation is out.
    bob.Ask(Union::SendUnionGameInvitation{5, 2, std::string(30, 'W')});
    Tap("friendBattleBtn");
    Tap("nextSceneBtn");
    Tap("nextGameModeBtn");
    Tap("UnionFriendBattlePanel/detailBtn");
    EXPECT_TRUE(Sees("detailInfoObj"));
    Picture("guild battle help");
    Tap("UnionFriendBattlePanel/confirmBtn");
    EXPECT_TRUE(Shows("FriendshipWarCell[1]/sloganLabel", "IDS_Guild_Battle_Slogan_Hint"));
    EXPECT_TRUE(Shows("FriendshipWarCell[1]/sceneNameLabel", "IDS_Stage_2"));
    Picture("guild invitation");
    for (const char* button : {"friendBattleBtn", "closeConBtn", "findConsortiaBtn", "begCardBtn", "recvBtn"})
        EXPECT_FALSE(CanTouch(button)) << button;
    Tap("FriendshipWarCell/cancleBtn");
    EXPECT_TRUE(IsBoardFree());
    EXPECT_TRUE(CanTouch("recvBtn"));

    // The invitation's own button may have scrolled out of sight.
    Invite();
    Tap("friendshipWarWaitingMask/withdrawBtn");
    EXPECT_TRUE(Until(IsBoardFree));

    // The server withdraws it with the connection; nobody hears of that but by the next first data.
    Invite();
    // The friendship is needed further down, where bob invites the player as a friend. It is made
    // before the connection is cut, so the reconnected client loads it along with the rest.
    OnAccount([number = bob.info.numberID](Server::Account& account) {
        Server::Befriend(account, *account.world.FindAccount(number));
    });
    Cut();
    EXPECT_TRUE(Until(IsBoardFree));

    // Its sender goes into another battle, from which nobody may pull him later.
    Invite();
    bob.Ask(Friend::SendFriendGameInvitation{2, Accout::numberID()});
    Tap("agreeBtn");
    EXPECT_TRUE(Gone("FriendMatchPanel", 60));
    EXPECT_TRUE(Until(IsBoardFree));
    // The player's guild invitation must have ended when he went into the other battle, so
    // accepting it now fails.
    EXPECT_EQ(bob.Ask(Union::AcceptUnionGameInvitation{Accout::numberID()})->code, 0);

    // The one who has accepted never comes.
    Invite();
    bob.Ask(Union::AcceptUnionGameInvitation{Accout::numberID()});
    EXPECT_TRUE(Shows("targetNickName", bob.info.nickname));
    Wait(aMoment);
    // Bob leaves after accepting and before a battle begins. The versus window has to give up by
    // itself and release the board.
    bob.Leave();
    EXPECT_TRUE(Gone("ConsortiaVersusUI", 25));
    EXPECT_TRUE(Until(IsBoardFree));
}

TEST_F(Guild, ABattleWhoseEndWasMissedFreesTheBoard) {
    namespace FightRoute = Protocol::ServerInterFace::Fight::FightHandler;
    LogIn();
    // Bob has a second connection for the battle itself, as a real client would; it enters the
    // battle with his number.
    Player bob(Outsiders(), "bob"), fight(Outsiders());
    JoinGuildOf(bob);
    Invite();
    bob.Ask(Union::AcceptUnionGameInvitation{Accout::numberID()});
    fight.Ask(Protocol::ServerInterFace::GameConnector::EntryHandler::EnterFightAreaAfterInvited{bob.info.numberID});
    fight.Ask(FightRoute::Ready{});
    // Starting makes sense once both sides have reported ready, so the test waits for that push
    // first.
    ASSERT_TRUE(fight.Hear<Protocol::ServerPushInterface::OnAllPlayersReady>());
    fight.Ask(FightRoute::StartFight{});
    AwaitBattle();
    Offline(true);
    Cut();
    // Told without waiting for a reply. The player is cut off and misses this end, and his own
    // client finishes the battle as the loser, which matches bob's win.
    fight.Tell(FightRoute::EndFight{static_cast<int>(BattleResult::Win)});
    EndBattle(BattleResult::Lose);
    Offline(false);
    Wait(5);
    LeaveBattle();
    ClosePopups();
    Tap("UnionButton");
    // No push freed the board, so the client must find that the battle is over when it reconnects
    // or opens the window.
    EXPECT_TRUE(Until(IsBoardFree));
}

TEST_F(Guild, ABystanderNotesNoOpponent) {
    LogIn();
    Player bob(Outsiders(), "bob"), eve(Outsiders(), "eve");
    JoinGuildOf(bob);
    eve.Ask(Unions::JoinUnion{TheGuild().consortiaModel.myConsortiaData->consortiaID});
    bob.Ask(Union::SendUnionGameInvitation{4, 1, "Anyone?"});
    eve.Ask(Union::AcceptUnionGameInvitation{bob.info.numberID});
    Wait(aMoment);
    // Eve has taken bob's invitation, so the player can no longer accept it. He is no party to
    // that battle, so his board stays free and no guild battle is noted for him.
    EXPECT_FALSE(CanTouch("recvBtn"));
    EXPECT_TRUE(IsBoardFree());
    EXPECT_EQ(MainUIController::instance->friendWarType, FriendWarType::Default);
}

TEST_F(Guild, TwoGamesFightAndShareTheirBattle) {
    const auto isFighting = [] { return GameStateController::instance->curStateType() == GameStateType::InBattle; };
    LogIn();
    Player leader(Outsiders(), "leader");
    JoinGuildOf(leader);
    OtherGame bob;
    bob.Do([] {
        LogIn();
        JoinByName("Company");
    });
    Invite();
    bob.Do([] { Tap("FriendshipWarCell/recvBtn"); });
    ASSERT_TRUE(Until(isFighting));
    // Used in both games in turn. The long wait lets the battle run to its own end, and the
    // invitation must be gone from both boards afterwards.
    const auto leave = [] {
        EXPECT_TRUE(Sees("GameEnd", 900));
        Tap("GameEnd/confirm");
        Tap("UnionButton");
        EXPECT_TRUE(Until(IsBoardFree));
        EXPECT_FALSE(Find("FriendshipWarCell"));
    };
    leave();
    bob.Do(leave);

    Tap("closeConBtn");
    Tap("RecordButton");
    Tap("RecordCell/shareBtn");
    EXPECT_TRUE(Told("IDS_RecordPanel_Share_Success"));
    // The same battle can be shared once; the repeated press is answered with a notice.
    Tap("RecordCell/shareBtn");
    EXPECT_TRUE(Told("IDS_Union_AlreadyShared"));
    Tap("RecordPanel/back");
    Tap("UnionButton");
    EXPECT_TRUE(Sees("RecordSharingCell"));
    Picture("guild shared battle");
    bob.Do([] {
        Tap("RecordSharingCell/viewBtn");
        EXPECT_TRUE(Sees("RecordGamePanel"));
    });
}

// ---- The map of the war

TEST_F(Guild, AnAttackOnAStrongholdLeadsBackToTheMainScreen) {
    Set("scene", "Developer");
    LogIn();
    PressDeveloperButton("Guild war");
    ASSERT_TRUE(Sees("UnionWarPanel"));
    EXPECT_TRUE(Gone("LoadUI"));
    Wait(1);
    Picture("guild war");
    const engine::Node* castle = UnionWarMapMgr::instance->GetTowerData("4")->towerCell->node();
    // Aims half a unit above the castle's base and turns that point into a place on the screen.
    const engine::Vec2 at(engine::Camera::Main()->WorldToScreen(castle->position() + engine::Vec3(0, 0.5f, 0)));
    // The press begins 30 beside the castle and is drawn onto it. This is a drag of the map and
    // must not open the castle, although it ends there.
    PressAt(at + At(30, 0));
    MoveTo(at);
    Release();
    EXPECT_FALSE(Find("CastleInfoPanel"));
    TapAt(at);
    Tap("CastleInfoPanel/strongHoldsList[6]");
    // Strongholds are counted from zero, so index 6 shows the icon of the seventh.
    EXPECT_EQ(PictureOf("StrongholdInfo/icon"), "7");
    Tap("StrongholdInfo/battle");
    EXPECT_TRUE(Toast("IDS_Battle_Not_Available"));
    EXPECT_TRUE(Sees("UnionButton"));
}

TEST_F(Guild, AMapIsEditedAndSaved) {
    SkipBalance("nobody logs in");
    Start();
    EXPECT_TRUE(Sees("LoginPanel"));
    // Nobody logs in here, so the login panel is hidden to clear the way for the editor's buttons.
    Find("LoginPanel")->active(false);
    engine::LoadScene("Developer");
    for (const char* button : {"Edit the map", "Load map", "Add castle", "Connect castles", "Save map"})
        PressDeveloperButton(button);
    Picture("guild map editor");
    // Reads the file anew at each call, so it shows the last saving. The map must have been saved
    // before, since a missing file would be dereferenced.
    const auto saved = [] { return *FromJson<UnionTowerMapDataModel>(*ReadWholeFile(UnionMapEditor::SavedMapPath())); };
    EXPECT_EQ(saved().maxPid, 9);
    // The added castle is number 8, and connecting puts it among the neighbours of castle 1.
    // Deleting it must take it out of that list as well, or the map would point to a castle that
    // is not there.
    EXPECT_EQ(saved().Find("1")->NextPidList, (std::vector<std::string>{"0", "2", "8"}));
    for (const char* button : {"Delete castle", "Save map"}) PressDeveloperButton(button);
    EXPECT_FALSE(saved().Find("8"));
    EXPECT_EQ(saved().Find("1")->NextPidList, (std::vector<std::string>{"0", "2"}));
}

// ---- Rules

TEST(GuildRules, WhatAGuildMayBeCalled) {
    // An empty expectation means that the name is accepted, which FaultOfName reports as null. Two
    // characters are enough, one is too few and ten are too many. Digits may stand beside letters
    // but not alone, and a line break or an accented letter is refused.
    const std::pair<const char*, std::string_view> cases[] = {
        {"Ab", ""},
        {"剧团9", ""},
        {"A", "IDS_ConsortiaName_Length"},
        {"Abcdefghij", "IDS_ConsortiaName_Length"},
        {"123456", "IDS_User_RegError"},
        {"Ab\n", "IDS_User_RegError"},
        {"Café", "IDS_User_RegError"},
    };
    for (const auto& [name, expected] : cases) {
        const char* fault = CreateConsortiaUI::FaultOfName(name);
        EXPECT_EQ(fault ? fault : "", expected) << name;
    }
    EXPECT_TRUE(NonPrintableCharChecker::CheckIfHasNonPrintableChar("a\vb"));
    // A no-break space does not count as non-printable, unlike the vertical tab above.
    EXPECT_FALSE(NonPrintableCharChecker::CheckIfHasNonPrintableChar("a\u00A0b"));
}

TEST(GuildRules, WhoMayDoWhatToWhom) {
    // Rows: the player, from boss to plain member. Columns: the other. Kick, promote, demote.
    const std::string expected[4][4] = {{"", "kpd", "kpd", "kp"}, {"", "", "kd", "kp"}, {"", "", "", "k"}, {}};
    // A controller of its own with hand-made guild data is enough here, so no login is needed.
    ConsortiaController guild;
    guild.consortiaModel.myConsortiaData = std::make_shared<MyConsortiaData>(1);
    // One more than the player's number, so that the two members can never be the same person.
    const int other = Accout::numberID() + 1;
    for (int own = 0; own < 4; ++own)
        for (int theirs = 0; theirs < 4; ++theirs) {
            // The loops count from 0 and the positions from 1, the boss, to 4, the plain member.
            // Both members are set anew for each pair.
            guild.consortiaModel.myConsortiaData->SetMyConsortiaMembers(
                {{Accout::numberID(), "", own + 1}, {other, "", theirs + 1}});
            // The letters must come in the order of the table: kick, promote, demote. A deputy
            // over the next lower rank gives "kd", since promoting that member would make him an
            // equal. The boss over a plain member gives "kp", since there is no lower position.
            const std::string may =
                Str(guild.CheckIsHasPowerSetMemberPosition(other) ? "k" : "",
                    guild.CheckCanPromotePosition(other) ? "p" : "", guild.CheckCanDemotePosition(other) ? "d" : "");
            EXPECT_EQ(may, expected[own][theirs]) << own << " over " << theirs;
            // Boss and deputy may set positions at all, whoever the other is.
            EXPECT_EQ(guild.CheckIfHasPowerToSetPosition(), own < 2);
        }
}

}  // namespace
}  // namespace ZQ
