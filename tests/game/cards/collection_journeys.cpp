/*
 * Plays the card collection as a player would: the tests log in with chosen holdings, tap through
 * the collection, the hero and skill card windows and the shop, and compare the labels with the
 * gold that the client counts. The expected numbers follow from the copies, levels and gold given
 * at the login. Trouble on the line is arranged by request type before the tap that sends the
 * request. Many steps build on the window that the step before has left open, so their order
 * matters.
 */
#include <algorithm>

#include "base/json.h"
#include "cards/card_steps.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/display_stage_mgr.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/shop/models/shop_card_model.h"
#include "game/shop/shop_controller.h"
#include "net/messages/card.h"
#include "net/messages/shop.h"
#include "rewards/award_steps.h"
#include "server/holdings.h"

namespace ZQ {
namespace {

namespace CardRequest = Protocol::ServerInterFace::SceneConnector::CardHandler;
namespace ShopRequest = Protocol::ServerInterFace::SceneConnector::ShopHandler;
namespace TalentRequest = Protocol::ServerInterFace::SceneConnector::TalentHandler;

constexpr const char* heldTiles = "CardPanel/CardsGrid[0]/grid";
constexpr const char* missingTiles = "CardPanel/CardsGrid[1]/grid";

// Begins at the main screen, where CardButton can be tapped, so an open collection has to be
// closed first.
void OpenHero(const std::string& tile) {
    Tap("CardButton");
    Tap("CardPanel/" + tile);
}

void OpenSkillCard(const std::string& tile) {
    Tap("CardButton");
    Tap("CardPanel/skillBtn");
    Tap("CardPanel/" + tile);
}

// Asks again and again instead of waiting a fixed time, because an animation or a new connection
// comes between the tap and the moment the button works again.
bool UpgradeWorks(const char* button) {
    return Until([&] { return CanTouch(button); });
}

// Keeps the order of AllCardsId, which is also the order the panel shows before the player sorts
// it.
std::vector<const SDCard*> MissingHeroes() {
    std::vector<const SDCard*> missing;
    for (const std::string& number : SDUIConfig::GetElement("1")->AllCardsId) {
        const SDCard* row = CardHelper::GetSDCardElement(std::stoi(number), 1);
        if (row->CardType == 0 && !CardUIController::instance->GetServerCardByCid(std::stoi(number)))
            missing.push_back(row);
    }
    return missing;
}

// Tiles bear the name of the card's icon, so this text can be compared with what OrderIn reads
// from the grid.
std::string TilesOf(const std::vector<const SDCard*>& cards) {
    std::string names;
    for (const SDCard* card : cards) names += (names.empty() ? "" : " ") + card->IconName;
    return names;
}

using CardCollection = Journey;

TEST_F(CardCollection, IsBrowsedAndSorted) {
    LogIn();
    Tap("CardButton");
    EXPECT_EQ(OrderIn(heldTiles), "card_001 card_003 card_004 card_005 card_006 card_011 card_012 card_014 card_016");
    std::vector<const SDCard*> missing = MissingHeroes();
    EXPECT_EQ(OrderIn(missingTiles), TilesOf(missing));
    EXPECT_TRUE(Sees("CardPanel/card_001/greenObj"));
    EXPECT_TRUE(Shows("CardPanel/card_003/countLabel", "1 / 2"));

    Tap("CardPanel/popUpList");
    Tap("CardPanel/popUpList/line{" + Text("IDS_Cards_Sort_Rarity") + "}");
    // The sort must be stable: cards of equal rarity keep their former order in the panel, and a
    // plain sort could swap them here.
    std::ranges::stable_sort(missing, {}, &SDCard::Rarity);
    EXPECT_EQ(OrderIn(missingTiles), TilesOf(missing));

    // Both cards are missing, yet they differ: 015 only answers with a hint, while 019 opens its
    // window and refuses the upgrade there.
    Tap("CardPanel/card_015");
    EXPECT_TRUE(Toast("IDS_Cards_Grade_Tips"));
    EXPECT_FALSE(Find("CardInfoUI"));
    Picture("missing heroes");
    Tap("CardPanel/card_019");
    EXPECT_EQ(FindAll("CardInfoUI/PromoteBtn").size(), 4u);
    EXPECT_FALSE(Find("CardInfoUI/nextCardBTN")) << "it is not among the held ones";
    Wait(3);
    Picture("four forms");
    Tap("CardInfoUI/upgrade");
    EXPECT_TRUE(Toast("IDS_Common_UserCardNotEnough"));
    Tap("CardInfoUI/backBTN");

    Tap("CardPanel/skillBtn");
    EXPECT_TRUE(OrderIn(heldTiles).starts_with("card_103 card_104 card_108")) << "the order holds for both tabs";
    Picture("skill cards");
    Tap("CardPanel/back");
    EXPECT_TRUE(Sees("CardButton"));
}

TEST_F(CardCollection, MarksAGainUntilItIsLookedAt) {
    static constexpr int mercenary = 7;  // has no tile
    // The first cards include the mercenary, so it is taken away to make its return count as a
    // gain.
    LogIn([](Server::Account& account) { HoldingsOf(account).cards.erase(mercenary); });
    Tap("CardButton");
    Tap("CardPanel/back");
    OnAccount([](Server::Account& account) { Give(account, List<Protocol::Card>{{mercenary, 1, ""}, {18, 3, ""}}); });
    // Card 18 arrives in two parts, 1 and 2, which make the 3 copies given to the account and the
    // "3 / 2" shown below.
    CardUIController::instance->UpdateCards({{mercenary, 1}, {18, 1}, {999, 1}, {18, 2}});
    EXPECT_TRUE(Sees("CardButton/cardRedDot"));

    Tap("CardButton");
    EXPECT_TRUE(Sees(std::string(heldTiles) + "/card_018/newTips"));
    EXPECT_TRUE(Sees("CardPanel/heroNewTip"));
    EXPECT_FALSE(Find("CardPanel/skillNewTip"));
    Tap("CardPanel/card_018");
    EXPECT_TRUE(Shows("CardInfoUI/countLabel", "3 / 2"));
    Tap("CardInfoUI/backBTN");
    EXPECT_TRUE(Gone("CardPanel/card_018/newTips"));
    Tap("CardPanel/back");
    // The dot has to go out although the gained mercenary has no tile and so can never be looked
    // at.
    EXPECT_TRUE(Gone("CardButton/cardRedDot"));
}

using CardHero = Journey;

TEST_F(CardHero, IsLookedAtFromAllSides) {
    LogIn();
    OpenHero("card_001");
    EXPECT_TRUE(Mentions("CardInfoUI/Hp", "+ 32"));
    // Card 001 is the first of the held ones, so nothing comes before it.
    EXPECT_FALSE(Find("CardInfoUI/lastCardBTN"));
    Drag("CardInfoUI/characterRenderTex", At(120, 0));
    EXPECT_NE(DisplayStageMgr::instance->Model()->localAngles().y, 0);

    Tap("CardInfoUI/PromoteBtn[1]");
    EXPECT_TRUE(Shows("CardInfoUI/cardName[0]", "IDS_Card_002"));
    Tap("CardInfoUI/skillBtn");
    // Hold leaves the finger down: the description stands until Release and goes with it.
    Hold("CardInfoUI/grid/*{" + Text("IDS_Skill_Sputter_002") + "}");
    EXPECT_TRUE(Sees("CardInfoUI/skillInfoObj"));
    Picture("skill held");
    Release();
    EXPECT_TRUE(Gone("CardInfoUI/skillInfoObj"));

    // 002 is a form of card 001 and has no tile among the held cards, so the next one is 003.
    Tap("CardInfoUI/nextCardBTN");
    EXPECT_TRUE(Shows("CardInfoUI/cardName[0]", "IDS_Card_003")) << "from a promoted form, too";
    EXPECT_EQ(FindAll("CardInfoUI/skillIcon").size(), 8u);
    Picture("eight skills");
    Tap("CardInfoUI/lastCardBTN");
    EXPECT_TRUE(Shows("CardInfoUI/cardName[0]", "IDS_Card_001"));
    Tap("CardInfoUI/propertyBtn");
    Tap("CardInfoUI/helpButton");
    Tap("HelpWindow/close");
    Tap("CardInfoUI/backBTN");
    // Closing the window switches the stage off but keeps its node, which can still be asked here.
    EXPECT_FALSE(DisplayStageMgr::instance->node()->active());
}

TEST_F(CardHero, RisesTwiceAndKeepsItsForm) {
    // Six copies are enough for exactly two upgrades: the first takes 2 and leaves 4, the second
    // takes those 4, and the label then reads "0 / 10". The first one costs 50 gold, hence the
    // 150.
    LogInHolding({{1, 6}}, 200);
    OpenHero("card_001");
    Tap("CardInfoUI/upgrade");
    EXPECT_EQ(Accout::gold(), 150);
    // The button is locked after the tap, so a quick second tap cannot buy another level.
    EXPECT_FALSE(CanTouch("CardInfoUI/upgrade"));
    Picture("level up");
    EXPECT_TRUE(Shows("CardInfoUI/level[0]", "2"));

    Tap("CardInfoUI/PromoteBtn[1]");
    // Bought while the second form is shown, the level still belongs to card 001, whose tile shows
    // the used copies at the end.
    Tap("CardInfoUI/upgrade");
    EXPECT_TRUE(Shows("CardInfoUI/level[0]", "3"));
    EXPECT_TRUE(Shows("CardInfoUI/cardName[0]", "IDS_Card_002"));
    EXPECT_TRUE(Shows("CardInfoUI/countLabel", "0 / 10"));
    Tap("CardInfoUI/backBTN");
    EXPECT_TRUE(Shows("CardPanel/card_001/countLabel", "0 / 10"));
}

TEST_F(CardHero, UpgradeWorksAgainAfterARefusalOrALoss) {
    // Two copies each, just enough for one upgrade per card, so a failed attempt that used them up
    // would spoil the next.
    LogInHolding({{1, 2}, {3, 2}});
    OpenHero("card_001");
    Refuse<CardRequest::Upgrade>("IDS_Top_Level");
    Tap("CardInfoUI/upgrade");
    EXPECT_TRUE(Toast("IDS_Top_Level"));
    EXPECT_TRUE(CanTouch("CardInfoUI/upgrade"));
    Tap("CardInfoUI/nextCardBTN");

    CutAt<CardRequest::Upgrade>();
    Tap("CardInfoUI/upgrade");
    EXPECT_TRUE(UpgradeWorks("CardInfoUI/upgrade"));
    // The line broke at the request, so nothing may have been paid.
    EXPECT_EQ(Accout::gold(), 1000);
    Wait(5);

    Tap("CardInfoUI/upgrade");
    // Moves on right after the tap, so that the result of the upgrade finds another hero in the
    // window.
    Tap("CardInfoUI/nextCardBTN");
    Wait(2);
    EXPECT_TRUE(Shows("CardInfoUI/cardName[0]", "IDS_Card_004")) << "the upgraded one does not come back";
    EXPECT_TRUE(CanTouch("CardInfoUI/upgrade"));
}

TEST_F(CardHero, UpgradeCostsWhatItsLevelDoesAfterOneThatWentUnheard) {
    LogInHolding({{1, 6}});
    OpenHero("card_001");
    // The upgrade takes place, but the client does not hear of it. Only the list that comes with
    // the new connection tells it of level 2, and the next upgrade must go by that level: 2
    // copies, then 4.
    LoseReply<CardRequest::Upgrade>();
    Tap("CardInfoUI/upgrade");
    Cut();
    EXPECT_TRUE(Shows("CardInfoUI/level[0]", "2")) << "the open window follows the list";
    ASSERT_TRUE(UpgradeWorks("CardInfoUI/upgrade"));
    Tap("CardInfoUI/upgrade");
    EXPECT_TRUE(Shows("CardInfoUI/level[0]", "3"));
}

TEST_F(CardHero, UpgradeIsNotBoughtWithTheSecondClickThatWasMeantForTheTile) {
    LogInHolding({{1, 6}});
    OpenHero("card_001");
    // The place has to be noted while the button is there, because after closing there is nothing
    // to reach for.
    const engine::Vec2 upgrade = Reach("CardInfoUI/upgrade");
    Tap("CardInfoUI/backBTN");
    // Only a tenth of a second passes, so the next tap falls on the upgrade button of a window
    // that has just opened. It must be ignored; the same tap a little later counts and costs 50.
    Tap("CardPanel/card_001", 0.1f);
    TapAt(upgrade);
    EXPECT_EQ(Accout::gold(), 1000);
    TapAt(upgrade);
    EXPECT_EQ(Accout::gold(), 950);
}

using CardSkill = Journey;

TEST_F(CardSkill, RisesWithItsAnimationOrWithout) {
    LogInHolding({{101, 6}});
    OpenSkillCard("card_101");
    const std::string before = TextOf("SkillCardInfoPanel/valueLabel");
    Tap("SkillCardInfoPanel/upgradeBtn");
    // The gold is not taken at the tap but when the animation has run: 1000 before, 900 after 0.6
    // seconds. Of the six copies 4 are left, just what the next level needs.
    EXPECT_EQ(Accout::gold(), 1000) << "it leaves at the end";
    Wait(0.6f);
    Picture("copies run out");
    EXPECT_TRUE(Shows("SkillCardInfoPanel/levelLabel", "2"));
    EXPECT_EQ(Accout::gold(), 900);
    EXPECT_TRUE(Shows("SkillCardInfoPanel/countLabel", "4 / 4"));
    EXPECT_TRUE(Sees("SkillCardInfoPanel/flowLightObj"));
    EXPECT_NE(TextOf("SkillCardInfoPanel/valueLabel"), before);

    ASSERT_TRUE(UpgradeWorks("SkillCardInfoPanel/upgradeBtn"));
    Tap("SkillCardInfoPanel/upgradeBtn");
    // Closes the window without any wait, in the middle of the animation. The upgrade must still
    // be booked: 900 less 300 gold leaves 600, and 4 less 4 copies leaves none.
    Tap("SkillCardInfoPanel/closeBtn", 0);
    // Four long frames of 0.3 s, so the rest has to come out right in coarse steps too.
    for (int slow = 0; slow < 4; ++slow) Frame(0.3f);
    EXPECT_EQ(Accout::gold(), 600);
    EXPECT_TRUE(Shows("CardPanel/card_101/countLabel", "0 / 10"));

    Tap("CardPanel/card_101");
    EXPECT_EQ(FindAll("SkillCardInfoPanel/valueLabel").size(), 2u);
    EXPECT_TRUE(Shows("SkillCardInfoPanel/levelLabel", "3"));
    EXPECT_TRUE(CanTouch("SkillCardInfoPanel/upgradeBtn"));
    EXPECT_FALSE(Find("SkillCardInfoPanel/flowLightObj")) << "no copies are left";
}

TEST_F(CardSkill, IsPaidOnceWhateverGoesWrong) {
    // Two copies pay for one upgrade only. The refusal and the cut must therefore cost nothing, or
    // the third tap could not succeed.
    LogInHolding({{101, 2}});
    OpenSkillCard("card_101");
    Refuse<CardRequest::Upgrade>("IDS_Top_Level");
    Tap("SkillCardInfoPanel/upgradeBtn");
    EXPECT_TRUE(Toast("IDS_Top_Level"));
    CutAt<CardRequest::Upgrade>();
    ASSERT_TRUE(UpgradeWorks("SkillCardInfoPanel/upgradeBtn"));
    Tap("SkillCardInfoPanel/upgradeBtn");
    ASSERT_TRUE(UpgradeWorks("SkillCardInfoPanel/upgradeBtn"));
    Wait(5);

    Tap("SkillCardInfoPanel/upgradeBtn");
    // Clearing in the middle of the animation books the 100 gold at once. The second look after
    // five seconds shows that the rest of the animation does not take it again.
    CardUIController::instance->Clear(false);  // as before a battle
    EXPECT_EQ(Accout::gold(), 900);
    Wait(5);
    EXPECT_EQ(Accout::gold(), 900);
}

TEST_F(CardSkill, ALateReplyLeavesAnotherCardsWindowAlone) {
    LogInHolding({{101, 2}});
    OpenSkillCard("card_101");
    // Three seconds are long enough to close this window and open that of card 103 before the
    // reply comes.
    Delay<CardRequest::Upgrade>(3000);
    Tap("SkillCardInfoPanel/upgradeBtn");
    Tap("SkillCardInfoPanel/closeBtn");
    Tap("CardPanel/card_103");
    // Stops the test if the upgrade of 101 has not gone through, since the level read below would
    // then prove nothing.
    ASSERT_TRUE(Shows("CardPanel/card_101/countLabel", "0 / 4"));
    Wait(5);
    EXPECT_EQ(Accout::gold(), 900);
    // This is the level of card 103; the reply for 101 must not write its 2 here.
    EXPECT_TRUE(Shows("SkillCardInfoPanel/levelLabel", "1"));
}

using CardShop = Journey;

// Whichever common skill card the day has brought.
int OfferedSkillCard() {
    // Both tests that ask have opened the shop before, and the answer comes from the offers held
    // there.
    for (const auto& offer : ShopController::instance->Cards())
        if (offer->cardID == 103 || offer->cardID == 104) return offer->cardID;
    // 108 is returned without a look at the offers, so the tests rely on one of the three cards
    // being there on any day.
    return 108;
}

TEST_F(CardShop, EndsTheUpgradeThatItInterrupts) {
    // Which card is offered is not known at the login, so all three get the copies for an upgrade.
    LogInHolding({{103, 2}, {104, 2}, {108, 2}});
    Tap("ShopButton");
    Tap("ShopPanel/backBtn");
    OpenSkillCard("card_" + std::to_string(OfferedSkillCard()));
    // Neither tap waits, so the shop opens while the upgrade is still running. Its 50 gold must be
    // booked all the same, and the window must show level 2 on the way back.
    Tap("SkillCardInfoPanel/upgradeBtn", 0);
    Tap("SkillCardInfoPanel/goToBtn", 0);
    Wait(5);
    EXPECT_EQ(Accout::gold(), 950);
    Tap("BuyCardPanel/backBTN");
    EXPECT_TRUE(Shows("SkillCardInfoPanel/levelLabel", "2"));
    EXPECT_TRUE(Shows("SkillCardInfoPanel/countLabel", "0 / 4"));
    EXPECT_TRUE(UpgradeWorks("SkillCardInfoPanel/upgradeBtn"));
    Picture("back from the shop");
}

TEST_F(CardShop, OffersGoldAndCopiesThatAreMissing) {
    // 99 gold is one less than the upgrade costs, while the copies are enough, so gold is all that
    // is missing.
    LogInHolding({{101, 2}}, 99);
    OpenSkillCard("card_101");
    EXPECT_TRUE(IsGrey("SkillCardInfoPanel/upgradeBtn"));
    // The grey button can still be tapped; it leads to the question whether to go to the shop.
    Tap("SkillCardInfoPanel/upgradeBtn");
    Tap("GoToShop/confrim");
    Tap("ShopPanel/backBtn");
    Tap("SkillCardInfoPanel/closeBtn");

    Tap("CardPanel/card_" + std::to_string(OfferedSkillCard()));
    Tap("SkillCardInfoPanel/goToBtn");
    // The one copy bought here completes the two that the label asks for.
    Tap("BuyCardPanel/buyOneBTN");
    Tap("BuyCardPanel/backBTN");
    EXPECT_TRUE(Shows("SkillCardInfoPanel/countLabel", "2 / 2"));
    Tap("SkillCardInfoPanel/closeBtn");

    Wait(3);
    Tap("CardPanel/card_107");
    Tap("SkillCardInfoPanel/goToBtn");
    EXPECT_TRUE(Toast("IDS_Cards_Not_In_Shop")) << "it is of a higher grade";
}

TEST_F(CardShop, CopiesFromItsBoxesCountInTheWindowThatLedThere) {
    LogIn([](Server::Account& account) {
        // Both cards have their copies but there is no gold, so each upgrade leads to the shop.
        // The 60 jewels pay for two boxes of 30.
        for (const int card : {1, 101}) HoldingsOf(account).cards[card] = {card, 2, 1, {}};
        account.info.gold = 0;
        account.info.jewel = 60;
    });
    // Expects the question about the shop to be open, and ends in the window from which it was
    // asked.
    const auto buyCopies = [](int card) {
        Tap("GoToShop/confrim");
        Tap("ShopPanel/boxBTN");
        const List<Protocol::Card> copies{{card, 3, ""}};
        // The reply is laid down in advance so that the box holds known copies. The account is
        // then changed by hand to match: the same copies, and 30 jewels less.
        Answer<ShopRequest::BuyBox>(ToJson(ShopRequest::BuyBox::Reply{{1, ""}, copies}));
        OnAccount([&](Server::Account& account) {
            Give(account, copies);
            account.info.jewel -= 30;
        });
        Tap("ShopBoxCell{" + Text("IDS_Box_2") + "}/buy");
        Tap("BuyBoxPanel/buyBTN");
        TurnAllCardsAndLeave();
        Tap("ShopPanel/backBtn");
    };
    OpenHero("card_001");
    Tap("CardInfoUI/upgrade");
    buyCopies(1);
    // 2 copies held and 3 from the box make 5, and the window that stayed open below the shop must
    // show them.
    EXPECT_TRUE(Shows("CardInfoUI/countLabel", "5 / 2"));
    Tap("CardInfoUI/backBTN");

    Tap("CardPanel/skillBtn");
    Tap("CardPanel/card_101");
    Tap("SkillCardInfoPanel/upgradeBtn");
    buyCopies(101);
    EXPECT_TRUE(Shows("SkillCardInfoPanel/countLabel", "5 / 2"));
}

TEST_F(CardShop, BuysTheSpareCopiesOfTopCards) {
    // Card 1 stands one level below the top and card 101 at it, so one upgrade is needed before
    // both have spare copies.
    LogInHolding({{1, 23, 4}, {101, 2, 5}}, 1000);
    OpenHero("card_001");
    Tap("CardInfoUI/upgrade");
    EXPECT_TRUE(Shows("CardInfoUI/countLabel", "IDS_Top_Level"));
    Tap("CardInfoUI/upgrade");
    EXPECT_TRUE(Toast("IDS_Top_Level"));
    Picture("top level");
    Tap("CardInfoUI/backBTN");
    Wait(3);

    Tap("CardPanel/goldBTN");
    EXPECT_TRUE(Shows("RedundantPanel/RedundantCell[0]/costLabel", "30"));
    EXPECT_TRUE(Shows("RedundantPanel/RedundantCell[1]/costLabel", "40"));
    Picture("spare copies");
    Tap("RedundantPanel/confirmBtn");
    Tap("ShopPanel/backBtn");
    // The upgrade has used up all 1000 gold, so what is left is the price of the spare copies: 30
    // and 40 make 70.
    EXPECT_TRUE(Shows("CardPanel/goldLabel", "70"));
    Tap("CardPanel/goldBTN");
    EXPECT_FALSE(Find("RedundantPanel"));
}

using CardTalents = Journey;

TEST_F(CardTalents, AreChosenExchangedAndKept) {
    const std::string floor = "CardInfoUI/firstTalentGroup/";
    // Card 3 is at its top level and the other two are not. The two reels pay for one choice and
    // one exchange.
    LogInHolding({{1, 0, 3}, {3, 0, 5}, {6, 0, 3}}, 0, 2);
    OpenHero("card_001");
    Tap("CardInfoUI/talentBtn");
    Tap("CardInfoUI/nextCardBTN");
    EXPECT_TRUE(Sees("CardInfoUI/talentPage/sprites")) << "it is at its top level";
    Tap("CardInfoUI/lastCardBTN");
    EXPECT_TRUE(Gone("CardInfoUI/talentPage/sprites"));
    Tap(floor + "leftCell");
    EXPECT_FALSE(Find("TalentSelectConfirmUI")) << "the floor is not opened yet";
    // The cells react only after this tap has opened the floor, which is why the same cell did
    // nothing before.
    Tap(floor + "add");
    Picture("talents offered");
    Tap(floor + "leftCell");
    Refuse<TalentRequest::ChooseCardTalent>("IDS_Top_Level");
    Tap("TalentSelectConfirmUI/confirm");
    EXPECT_TRUE(Toast("IDS_Top_Level"));
    Tap(floor + "leftCell");
    Tap("TalentSelectConfirmUI/confirm");
    EXPECT_TRUE(Sees(floor + "leftCell/desc"));
    // The refused choice cost nothing; only the second attempt took a reel, from 2 to 1.
    EXPECT_TRUE(Shows("CardInfoUI/talentReel", "1"));
    const auto turnTo = [](const char* hero) {
        Tap("CardInfoUI/backBTN");
        Tap(Str("CardPanel/", hero));
        Tap("CardInfoUI/talentBtn");
    };
    // Opens the same floor for another hero and cancels. Back at card 001 the earlier choice must
    // still stand, and the reel must not have been spent, as the exchange below needs it.
    turnTo("card_006");
    Tap(floor + "add");
    Tap(floor + "leftCell");
    Tap("TalentSelectConfirmUI/cancel");
    turnTo("card_001");

    Tap(floor + "rightCell");
    Tap("TalentChangeConfirmUI/confirm");
    EXPECT_TRUE(Sees(floor + "rightCell/desc"));
    EXPECT_TRUE(Shows("CardInfoUI/talentReel", "0"));
    Picture("talent chosen");
    Tap("CardInfoUI/skillBtn");
    // The exchanged talent replaces a skill, so its effect is read on the skill page.
    EXPECT_TRUE(Shows("CardInfoUI/skillName[0]", "IDS_Skill_Stun_027"));

    Tap("CardInfoUI/talentBtn");
    Tap(floor + "leftCell");
    EXPECT_FALSE(CanTouch("TalentChangeConfirmUI/confirm")) << "no reels are left";
    Tap("TalentChangeConfirmUI/cancel");

    Restart();
    // After the restart the choice can only come from the server, so the cards are fetched before
    // the window is opened.
    CardUIController::instance->GetDataFromServer();
    OpenHero("card_001");
    Tap("CardInfoUI/talentBtn");
    EXPECT_TRUE(Sees(floor + "rightCell/desc"));
    // "1001" is the card's row id, and "2" the talent of the right cell.
    EXPECT_EQ(*CardUIController::instance->GetTalent("1001"), std::vector<std::string>{"2"});
    EXPECT_EQ(KnapsackController::instance->talentModel().talentReelCnt(), 0);
}

using CardSamples = Journey;

TEST_F(CardSamples, OpenFromTheDevelopersPanel) {
    // Has to be set before the login.
    Set("scene", "Developer");
    LogIn();
    PressDeveloperButton("Upgrade preview");
    EXPECT_TRUE(Shows("UpgradeCardPanel/aLifeabel", "352"));
    EXPECT_FALSE(IsGrey("UpgradeCardPanel/upgradeBTN"));
    Tap("UpgradeCardPanel/cancleBTN");

    PressDeveloperButton("New card");
    EXPECT_TRUE(Shows("NewCardPanel/nameLabel", "IDS_Card_001"));
    Tap("NewCardPanel/confirmBTN");

    PressDeveloperButton("Flat card tile");
    EXPECT_TRUE(Shows("CardSample/count", "5 / 2"));
    Tap("CardSample/close");

    PressDeveloperButton("Card level row");
    Tap("CardSample/CardLevelUI");
    Tap("CardInfoUI/backBTN");
    Tap("CardSample/close");

    PressDeveloperButton("Card portrait");
    Tap("CardSample/card_001");
    EXPECT_TRUE(Sees("CardSample/blueFocus"));
    Tap("CardSample/close");

    PressDeveloperButton("Hero from the shop");
    // A hero opened from the shop stands alone, without neighbours to turn to.
    EXPECT_FALSE(Find("CardInfoUI/nextCardBTN"));
    Tap("CardInfoUI/backBTN");
    PressDeveloperButton("Skill card from the shop");
    Tap("SkillCardInfoPanel/closeBtn");
}

}  // namespace
}  // namespace ZQ
