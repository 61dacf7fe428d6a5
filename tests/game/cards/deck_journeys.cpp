/*
 * Plays the deck screens the way a player does, by tapping named nodes, and compares what the
 * screen shows with what the server's account holds. Each test logs in and opens the deck list
 * with BattleGroupButton; most then go through the editor, whose backBtn sends a changed or new
 * deck. Refuse and CutAt are therefore set up before the tap whose request they are to hit.
 * DeckCell leads to a deck on the screen and DeckOnServer to the same deck in the account, so a
 * test can tell a change that is only shown from one that has arrived.
 */
#include <algorithm>

#include "cards/card_steps.h"
#include "game/account/main_ui_controller.h"
#include "game/cards/card_ui_controller.h"
#include "match/battle_steps.h"
#include "net/messages/card.h"
#include "server/holdings.h"

namespace ZQ {
namespace {

namespace DeckRequest = Protocol::ServerInterFace::SceneConnector::CardHandler;

// The braces pick a cell by the text it shows, so DeckCell(3) finds the deck only while it bears
// its default name. The slash at the end lets a caller append the name of a child.
std::string DeckCell(int number) {
    return "BattleCardGroupUI/grid/*{" + Text("IDS_Battle_Group_" + std::to_string(number)) + "}/";
}

// The cards are copied out while the account is at hand. An empty result means either that the
// server has no such deck or that the deck has no cards.
std::vector<int> DeckOnServer(int groupID) {
    std::vector<int> cards;
    OnAccount([&](Server::Account& account) {
        for (const auto& deck : HoldingsOf(account).decks.openCardsGroupList)
            if (deck.groupID == groupID) cards = deck.cardsList;
    });
    return cards;
}

using CardDecks = Journey;

TEST_F(CardDecks, AreUnlockedCreatedEditedNamedAndUsed) {
    LogIn([](Server::Account& account) {
        // The label must show 70 after deck 3 is unlocked, so the price taken is 120 - 70 = 50.
        account.info.jewel = 120;
        account.info.vipGrade = 1;
    });
    Tap("BattleGroupButton");
    EXPECT_EQ(OrderIn(DeckCell(1) + "heroGrid"), "card_001 card_003 card_004 card_005 card_011 card_012 card_006");
    // Deck 4 is tapped both before and after deck 3 is unlocked, because the refusal differs:
    // first the deck is not yet open to unlocking, later the level is too low.
    Tap(DeckCell(4) + "unLockBtn");
    EXPECT_TRUE(Toast("IDS_Common_LowLevel_NotYet_Unlock"));
    Picture("locked decks");
    Tap(DeckCell(3) + "unLockBtn");
    Tap("CommonConfirmUI/confirmBtn");
    EXPECT_TRUE(Shows("BattleCardGroupUI/diamondLabel", "70"));
    Wait(3);
    Tap(DeckCell(4) + "unLockBtn");
    EXPECT_TRUE(Toast("IDS_User_LevelIsNotEnough"));
    Wait(3);

    Tap(DeckCell(3) + "createBtn");
    // The new hero takes the place of card_001 and is not added as an eighth: 1, 3, 4, 5, 11, 12,
    // 6 becomes 16, 3, 4, 5, 11, 12, 6.
    Tap("BattleArrayPanel/card_016");
    EXPECT_FALSE(Find("BattleArrayPanel/card_001/blueFocus"));
    EXPECT_TRUE(Sees("BattleArrayPanel/card_003/blueFocus"));
    Hold("BattleArrayPanel/card_012");
    EXPECT_TRUE(Shows("BattleArrayPanel/cardInfoUI/atkDis", "1.2"));
    Picture("hero held");
    Release();
    EXPECT_TRUE(Gone("BattleArrayPanel/cardInfoUI"));

    Tap("BattleArrayPanel/skillBtn");
    // Seven skill cards, 101 to 107, are already in, so 108 is grey and a tap on it only brings a
    // toast. Taking 102 out makes room, and 108 then goes to the end of the list.
    EXPECT_TRUE(IsGrey("BattleArrayPanel/card_108/portrait"));
    Hold("BattleArrayPanel/card_102");
    Picture("skill card held");
    Release();
    EXPECT_TRUE(IsGrey("BattleArrayPanel/card_108/portrait")) << "who reads a card does not take it out";
    Tap("BattleArrayPanel/card_108");
    EXPECT_TRUE(Toast("IDS_SkillCard_Enough"));
    Tap("BattleArrayPanel/card_102");
    EXPECT_FALSE(IsGrey("BattleArrayPanel/card_108/portrait"));
    Tap("BattleArrayPanel/card_108");
    Tap("BattleArrayPanel/backBtn");
    // Heroes come first and skill cards after them, 7 + 7 = 14, and the order counts as well as
    // the content.
    EXPECT_EQ(DeckOnServer(3), (std::vector{16, 3, 4, 5, 11, 12, 6, 101, 103, 104, 105, 106, 107, 108}));
    EXPECT_TRUE(OrderIn(DeckCell(3) + "heroGrid").starts_with("card_016 card_003"));

    // One deck is in use at a time: once deck 3 shows that it is, deck 1 offers its button again.
    Tap(DeckCell(3) + "debutBtn");
    EXPECT_TRUE(Sees(DeckCell(3) + "debutObj"));
    EXPECT_TRUE(Sees(DeckCell(1) + "debutBtn"));

    Tap(DeckCell(3) + "changeNameBtn");
    EXPECT_FALSE(CanTouch("BattleArrayRenameWindow/confirmBtn"));
    TypeInto("BattleArrayRenameWindow/nameInput", "Shell");
    Wait(3);
    // The refusal hits one request only. The window stays open with the name in it, so the second
    // tap on the same button goes through.
    Refuse<DeckRequest::SetCardGroupNickname>("IDS_User_RegError");
    Tap("BattleArrayRenameWindow/confirmBtn");
    EXPECT_TRUE(Toast("IDS_User_RegError"));
    Tap("BattleArrayRenameWindow/confirmBtn");
    // From here on the deck is looked up by its new name, as DeckCell(3) would look for the old
    // one.
    EXPECT_TRUE(Sees("BattleCardGroupUI/grid/*{Shell}/debutObj"));
    Tap("BattleCardGroupUI/backBtn");

    StartLadderBattle();
    EXPECT_TRUE(Sees("card_016"));
    EXPECT_FALSE(Find("card_001"));
    EndBattle(BattleResult::Lose);
    LeaveBattle();
    ClosePopups();
    Tap("BattleGroupButton");
    Tap("BattleCardGroupUI/grid/*{Shell}/editBtn");
    EXPECT_TRUE(Sees("BattleArrayPanel/card_016/blueFocus"));
}

TEST_F(CardDecks, AFirstSaveIsRepeatedUntilTheServerHasIt) {
    LogIn();
    Tap("BattleGroupButton");
    Picture("decks");
    Tap(DeckCell(2) + "createBtn");
    Refuse<DeckRequest::SetCardGroupCardIds>("IDS_User_RegError");
    Tap("BattleArrayPanel/backBtn");
    EXPECT_TRUE(Toast("IDS_User_RegError"));

    Tap(DeckCell(1) + "editBtn");
    // The cut waits for the next save. Deck 1 is left unchanged and does not set it off; deck 2 is
    // unchanged too, but the server never took it, so leaving its editor sends it again and meets
    // the cut.
    CutAt<DeckRequest::SetCardGroupCardIds>();
    Tap("BattleArrayPanel/backBtn");  // unchanged: nothing is sent
    Tap(DeckCell(2) + "editBtn");
    Tap("BattleArrayPanel/backBtn");
    Wait(5);
    EXPECT_EQ(DeckOnServer(2).size(), 14u);
}

TEST_F(CardDecks, AFirstSaveThatWasRefusedIsMadeUpForOnTheMainScreen) {
    LogIn();
    Tap("BattleGroupButton");
    Tap(DeckCell(2) + "createBtn");
    Refuse<DeckRequest::SetCardGroupCardIds>("IDS_User_RegError");
    Tap("BattleArrayPanel/backBtn");
    // Shows that the refusal left nothing behind, so the 14 cards found below can only have come
    // after the deck list was left.
    EXPECT_TRUE(DeckOnServer(2).empty());
    Tap("BattleCardGroupUI/backBtn");
    EXPECT_TRUE(Until([] { return DeckOnServer(2).size() == 14; }));
}

TEST_F(CardDecks, AChangeThatTheServerRefusedIsGoneFromTheEditor) {
    LogIn();
    Tap("BattleGroupButton");
    Tap(DeckCell(1) + "editBtn");
    Tap("BattleArrayPanel/card_016");
    Refuse<DeckRequest::SetCardGroupCardIds>("IDS_User_RegError");
    Tap("BattleArrayPanel/backBtn");
    Tap("BattleCardGroupUI/backBtn");
    Tap("BattleGroupButton");
    Tap(DeckCell(1) + "editBtn");
    // The editor is opened anew and has to show what the server holds, not the choice that was
    // refused.
    EXPECT_TRUE(Sees("BattleArrayPanel/card_001/blueFocus"));
    EXPECT_FALSE(Find("BattleArrayPanel/card_016/blueFocus"));
}

TEST_F(CardDecks, AChangeArrivesThoughTheConnectionEndsAsTheEditorIsLeft) {
    LogIn();
    Tap("BattleGroupButton");
    Tap(DeckCell(1) + "editBtn");
    Tap("BattleArrayPanel/card_016");
    CutAt<DeckRequest::SetCardGroupCardIds>();
    Tap("BattleArrayPanel/backBtn");
    EXPECT_TRUE(Sees(DeckCell(1) + "card_016"));
    // Exactly one: none would mean a lost change, two a card entered twice by a repeated save.
    EXPECT_EQ(std::ranges::count(DeckOnServer(1), 16), 1);
}

TEST_F(CardDecks, OneThatABattleTakesFromItsEditorIsSavedAsItStands) {
    LogIn();
    Tap("BattleGroupButton");
    Tap(DeckCell(2) + "createBtn");
    Tap("BattleArrayPanel/card_016");
    // The match starts with the editor open, so nobody taps backBtn and the save has to happen
    // without it.
    MainUIController::instance->BeginMatch();  // as when a friend accepts a challenge
    AwaitBattle();
    EXPECT_EQ(DeckOnServer(2).size(), 14u);
    EndBattle(BattleResult::Lose);
    LeaveBattle();
    ClosePopups();

    Tap("BattleGroupButton");
    Tap(DeckCell(2) + "debutBtn");
    EXPECT_TRUE(Sees(DeckCell(2) + "debutObj"));
}

TEST_F(CardDecks, OneInItsEditorIsSavedWhenThePlayerQuits) {
    LogIn();
    Tap("BattleGroupButton");
    Tap(DeckCell(1) + "editBtn");
    Tap("BattleArrayPanel/card_016");
    // Ends the run with the editor still open; only a save made on quitting can bring card 16 to
    // the server.
    Restart();
    EXPECT_EQ(std::ranges::count(DeckOnServer(1), 16), 1);
}

TEST_F(CardDecks, AreEditedWithTheCardsOfToday) {
    LogInHolding({{1, 2}, {18, 1}});
    Tap("BattleGroupButton");
    // Opens and leaves the editor once before the upgrade, so that a level remembered from this
    // first visit would show up as a failure later.
    Tap(DeckCell(1) + "editBtn");
    Tap("BattleArrayPanel/backBtn");
    Tap("BattleCardGroupUI/backBtn");
    Tap("CardButton");
    Tap("CardPanel/card_001");
    Tap("CardInfoUI/upgrade", 2);
    Tap("CardInfoUI/backBTN");
    Tap("CardPanel/back");

    Tap("BattleGroupButton");
    EXPECT_TRUE(Mentions(DeckCell(1) + "card_001", "2"));
    Tap(DeckCell(1) + "editBtn");
    EXPECT_TRUE(Shows("BattleArrayPanel/card_001/level", "2"));
}

TEST_F(CardDecks, OneThatIsBeingMadeOutlastsANewList) {
    LogIn();
    Tap("BattleGroupButton");
    Tap(DeckCell(2) + "createBtn");
    Tap("BattleArrayPanel/card_016");
    Tap("BattleArrayPanel/skillBtn");
    Cut();
    Wait(5);
    // Brings a new list while the editor is open on a deck the server does not know yet. Neither
    // the chosen tab nor the chosen hero may be lost to it.
    MainUIController::instance->ReSendInitMsg();
    Wait(1);
    EXPECT_TRUE(Sees("BattleArrayPanel/card_103")) << "the tab stays";
    Tap("BattleArrayPanel/heroBtn");
    EXPECT_TRUE(Sees("BattleArrayPanel/card_016/blueFocus"));
    Tap("BattleArrayPanel/backBtn");
    EXPECT_TRUE(OrderIn(DeckCell(2) + "heroGrid").starts_with("card_016"));
    EXPECT_EQ(DeckOnServer(2).size(), 14u);
}

TEST_F(CardDecks, WaitForTheCards) {
    Refuse<DeckRequest::CardList>();
    LogIn();
    // Without this check the test would prove nothing, since the deck list would open with the
    // cards already there.
    ASSERT_FALSE(CardUIController::instance->getCardDataSuccess());
    Tap("BattleGroupButton");
    EXPECT_TRUE(Sees(DeckCell(1) + "card_001"));
}

}  // namespace
}  // namespace ZQ
