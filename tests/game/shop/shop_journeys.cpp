/*
 * Plays through the shop as a player would, by tapping named widgets, and compares what the screen
 * shows with balances worked out beforehand. A test sets up the server's account, logs in, opens a
 * tab and buys; where a failure matters, it first tells the test server to refuse, delay, lose or
 * replace the reply to a certain request. Such an order has to stand before the tap or date change
 * that sends the request. Cards, props and boxes come first, then packs, purchases for money, and
 * lastly the daily offer and the fund. The suites share one fixture, whose teardown compares the
 * held props with the server's.
 */
#include <algorithm>

#include "base/format.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/cards/card_ui_controller.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/shop/fund/growth_fund_controller.h"
#include "game/shop/shop_controller.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/activity.h"
#include "net/messages/card.h"
#include "net/messages/shop.h"
#include "rewards/award_steps.h"
#include "server/holdings.h"
#include "server/mission.h"
#include "server/world.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

// Beside the balances, props and time cards must equal the server's.
class Shop : public Journey {
protected:
    // Skipped after a failure, since a journey broken off halfway would only add misleading
    // differences. It has to run before Journey::TearDown, while the game and the account are
    // still there to be compared.
    void TearDown() override {
        if (const auto knapsack = KnapsackController::instance; knapsack && !HasFailure()) {
            std::map<int, Server::Holdings::Props::PropsInfo> props;
            OnAccount([&](Server::Account& account) { props = Server::HoldingsOf(account).props; });
            // The map is a copy, so asking it for a prop the account lacks adds an empty entry
            // here and leaves the server's holdings alone.
            EXPECT_EQ(knapsack->timeKeyModel().keysCount(), props[static_cast<int>(PropsType::TimeKeys)].propsCount);
            EXPECT_EQ(knapsack->hornModel().trumpCnt(), props[static_cast<int>(PropsType::Horn)].propsCount);
            for (const PropsType card : {PropsType::JewelCard, PropsType::GoldCard}) {
                // The end is kept as text in milliseconds. Text that is no number counts as 0, and
                // a past end is raised to 0, so a card that was never bought and one that has run
                // out both expect no time left. The 2 allows for seconds passing between the two
                // readings.
                const long long end =
                    ParseNumber<long long>(props[static_cast<int>(card)].propsExpiredTime).value_or(0);
                EXPECT_NEAR(knapsack->virtualCoinCardModel().GetLeftTimeByType(card), std::max(0LL, end - Now()) / 1000,
                            2);
            }
        }
        Journey::TearDown();
    }
};
using ShopPacks = Shop;
using ShopStore = Shop;
using ShopOffers = Shop;

constexpr int mercenary = 7;  // at its top level from the start

void LogInWith(int gold, int diamonds) {
    LogIn([=](Server::Account& account) {
        account.info.gold = gold;
        account.info.jewel = diamonds;
    });
}

void OpenShopAt(const std::string& tab) {
    Tap("ShopButton");
    Tap("ShopPanel/" + tab);
}

// Picks one cell among many of a kind by the text it shows, in the form ShopGoldCell{1000}. The
// text comes from the text table, so the paths hold when a translation changes.
std::string Named(const std::string& cell, const std::string& textId) { return Str(cell, "{", Text(textId), "}"); }
std::string Pack(const std::string& name) { return Named("ShopSalePromotionCell", name); }

// Any colour but the default one counts as red, so this tells a price out of reach from a plain
// one, not one tint from another.
bool IsRed(const Path& label) { return Find(label)->Get<engine::Label>()->colour() != Colour{}; }

// As they are read: line by line, from the left.
std::vector<const SDCard*> ListedCards() {
    // Y grows upwards, so it is negated to put the top line first. Cells at (0, 100), (50, 100)
    // and (0, 0) get the keys (-100, 0), (-100, 50) and (0, 0), and stay in that order.
    std::vector<engine::Node*> cells = FindAll("ShopCardCell");
    std::ranges::sort(cells, {},
                      [](const engine::Node* cell) { return std::pair(-cell->position().y, cell->position().x); });
    // A cell is matched to its offer by the name it shows, so two offers with the same name would
    // each be added for each of their cells. The result holds pointers to table rows: comparing
    // two lists compares the cards and their order.
    std::vector<const SDCard*> cards;
    for (const engine::Node* cell : cells)
        for (const auto& offer : ShopController::instance->Cards()) {
            const SDCard* row = CardHelper::GetSDCardElement(offer->cardID, 1);
            if (cell->Below<engine::Label>()->text() == Text(row->Name)) cards.push_back(row);
        }
    return cards;
}

// Takes the first card of that rarity in reading order. GiveUp must not come back, as the end
// iterator would be dereferenced on the next line.
std::string CardCellOfRarity(int rarity) {
    const auto cards = ListedCards();
    const auto card = std::ranges::find(cards, rarity, &SDCard::Rarity);
    if (card == cards.end()) GiveUp("no card of that rarity is listed");
    return Named("ShopCardCell", (*card)->Name);
}

// Needs a loaded card list, so the shop has to have been opened before. Type 0 leaves out the
// skills, which are type 1.
int HeldHeroOnSale() {
    for (const auto& offer : ShopController::instance->Cards())
        if (CardHelper::GetSDCardElement(offer->cardID, 1)->CardType == 0 &&
            CardUIController::instance->GetServerCardByCid(offer->cardID))
            return offer->cardID;
    GiveUp("no card that the player holds is on sale");
}

// Ends back on the main screen with the windows that follow a battle closed, so the next tap is
// not caught by one of them.
void Fight(BattleResult result) {
    StartLadderBattle();
    EndBattle(result);
    LeaveBattle();
    ClosePopups();
}

// The score is changed on the server alone; the battle afterwards lets the client learn of it. It
// sits exactly on the lower bound of grade 2, with no margin for a defeat, hence the win.
void RiseToGradeTwo() {
    OnAccount([](Server::Account& account) { account.info.integral = SDGrade::GetElement("2")->MinScore; });
    Fight(BattleResult::Win);
}

// Expects the store's window to be open already. Waiting for ShopBuyingPanel to go means that the
// purchase has ended, whether or not it was granted, so callers check the outcome themselves.
void TakeInTheStore() {
    EXPECT_TRUE(Mentions("TestStorePanel", Text("IDS_Store_No_Money")));
    Tap("TestStorePanel/takeBtn");
    EXPECT_TRUE(Gone("ShopBuyingPanel"));
}

// ---- Cards, gold, boxes and props

TEST_F(Shop, CardsAreFilteredAndSorted) {
    LogInWith(1000, 200);
    OpenShopAt("cardBTN");
    const auto all = ListedCards();
    ASSERT_GE(all.size(), 8u);
    // Without a chosen order the cards go by id. The full list is kept as the measure for every
    // filter below.
    EXPECT_TRUE(std::ranges::is_sorted(all, {}, &SDCard::Id));
    Picture("cards");

    Tap("ShopPanel/popUpList");
    Tap(Named("popUpList/line", "IDS_Shop_Sort_Rarity"));
    EXPECT_TRUE(std::ranges::is_sorted(ListedCards(), {}, &SDCard::Rarity));
    Tap("ShopPanel/skillBtn");
    // The filter must keep the order chosen before it, so the rarities are checked again on the
    // shorter list.
    EXPECT_EQ(std::ssize(ListedCards()), std::ranges::count(all, 1, &SDCard::CardType));
    EXPECT_TRUE(std::ranges::is_sorted(ListedCards(), {}, &SDCard::Rarity));

    // The buttons stand in the order of the seat numbers: warrior is 1, shooter 2, and so on to
    // hero with 7. Changing the order of the names would compare each filter with the wrong seat.
    int seat = 0;
    for (const char* filter : {"warrior", "shooter", "meatshield", "export", "auxiliary", "flight", "hero"}) {
        Tap(Str("ShopPanel/", filter, "Btn"));
        ++seat;
        const auto isHeldOfSeat = [&](const SDCard* card) {
            // Skills have no hero row and drop out on the null. Unlike the skill filter, these
            // filters show held cards only, so a list may well be empty, and then the label must
            // say so.
            const SDHeroCard* hero = SDHeroCard::GetElement(card->Id);
            return hero && hero->Seat == seat && CardUIController::instance->CheckIsCollectedCardBySDCardId(card->Id);
        };
        EXPECT_EQ(std::ssize(ListedCards()), std::ranges::count_if(all, isHeldOfSeat)) << filter;
        EXPECT_EQ(Find("ShopPanel/noMatchLabel") != nullptr, ListedCards().empty());
    }
    Tap("ShopPanel/wholeBtn");
    EXPECT_EQ(ListedCards().size(), all.size());
    Tap("ShopPanel/helpBtn");
    Tap("HelpWindow/close");
    Tap("ShopPanel/backBtn");
    EXPECT_TRUE(CanTouch("ShopButton"));
}

TEST_F(Shop, CardsSellOutForTheDayAndTheNextDayBringsOthers) {
    LogInWith(5000, 0);
    OpenShopAt("cardBTN");
    const auto today = ListedCards();
    const std::string rare = CardCellOfRarity(2);
    Tap(rare + "/buyBtn");
    // The refused ten must not count towards the day's limit, which is why the label still reads
    // 0/20 afterwards.
    Refuse<ShopHandler::BuyCard>("IDS_Common_ServerBusy");
    Tap("BuyCardPanel/buyTenBTN");
    EXPECT_TRUE(Toast("IDS_Common_ServerBusy"));
    EXPECT_TRUE(Shows("alreadyBuyCntLabel", "0/20"));
    Wait(3);
    // Ten and one make 11, so another ten would reach 21 and is turned down whole. Nine single
    // ones then fill the 20 exactly.
    Tap("BuyCardPanel/buyTenBTN");
    Tap("BuyCardPanel/buyOneBTN");
    Tap("BuyCardPanel/buyTenBTN");
    EXPECT_TRUE(Toast("IDS_History_ExceedMaxBuyCount"));
    for (int left = 9; left > 0; --left) Tap("BuyCardPanel/buyOneBTN");
    EXPECT_TRUE(Sees("BuyCardPanel/alreadySoldOutSprite"));
    // Of 5000 gold, 1900 went for the 20 cards; the refused ten and the ten over the limit cost
    // nothing.
    EXPECT_TRUE(Shows("ShopPanel/goldText", "3100"));
    // The limit belongs to the rarity and not to the single card: buying 20 of one card marks each
    // listed card of rarity 2 as sold out.
    EXPECT_EQ(std::ssize(FindAll("soldOutSprite")), std::ranges::count(today, 2, &SDCard::Rarity));
    Picture("sold_out");

    // Thirteen hours carry the clock past the end of the shop's day, with the buying window still
    // open.
    MoveDate(13 * hour);
    EXPECT_TRUE(Toast(IDSHelper::GetText("refreshTimeComed")));
    EXPECT_TRUE(Gone("BuyCardPanel")) << "its card is not sold today";
    EXPECT_TRUE(Gone("soldOutSprite"));
    EXPECT_NE(ListedCards(), today);
}

TEST_F(Shop, AListThatDidNotComeAtMidnightIsAskedForAgain) {
    LogInWith(1000, 200);
    OpenShopAt("cardBTN");
    const auto first = ListedCards();
    Tap("ShopPanel/goldBTN");
    // The refusal meets the request that the new day sends while another tab is shown. Going back
    // to the cards must then ask again, or yesterday's list would stay.
    Refuse<ShopHandler::GetNewShopList>();
    MoveDate(13 * hour);
    Wait(1);
    Tap("ShopPanel/cardBTN");
    const auto second = ListedCards();
    EXPECT_FALSE(second.empty());
    EXPECT_NE(second, first);

    // The last argument is how many requests to refuse. While they last, the old list stays on
    // show instead of an empty tab; a tap on the tab already chosen is then enough to fetch the
    // new one.
    Refuse<ShopHandler::GetNewShopList>("IDS_Common_ServerBusy", 0, 3);
    MoveDate(day);
    Wait(1);
    Tap("ShopPanel/cardBTN");
    EXPECT_EQ(ListedCards(), second);
    Tap("ShopPanel/cardBTN");  // which is chosen already
    EXPECT_FALSE(ListedCards().empty());
    EXPECT_NE(ListedCards(), second);

    Tap("ShopPanel/backBtn");
    ClosePopups();
    // The same failure with the shop closed: here opening it has to make up for the missed list.
    Refuse<ShopHandler::GetNewShopList>();
    MoveDate(day);
    Wait(1);
    OpenShopAt("cardBTN");
    EXPECT_NE(ListedCards(), second);
}

TEST_F(Shop, WhoIsShortOfGoldIsLedToIt) {
    LogInWith(100, 40);
    OpenShopAt("cardBTN");
    Tap(CardCellOfRarity(4) + "/buyBtn");
    // The limit is checked before the price. With 100 gold both would fail, and the message must
    // be the one that more gold could not cure.
    Tap("BuyCardPanel/buyTenBTN");
    EXPECT_TRUE(Toast("IDS_History_ExceedMaxBuyCount")) << "one a day is sold, whatever the gold";
    Tap("BuyCardPanel/backBTN");
    Tap(CardCellOfRarity(1) + "/buyBtn");
    // 100 gold pays for one card but not for ten, so each price is coloured by its own sum.
    EXPECT_FALSE(IsRed("oneCardCostLabel"));
    EXPECT_TRUE(IsRed("tenCardCostLabel"));
    Tap("BuyCardPanel/buyTenBTN");
    EXPECT_TRUE(Shows("GoToShop/title", "IDS_Shop_GoldNotEnough"));
    Tap("GoToShop/confrim");
    Picture("gold");

    // The larger amount costs more than the 40 diamonds held. The 1000 gold costs 10, which leaves
    // the 30 checked below.
    Tap("ShopGoldCell{5500}/buy");
    Tap("BuyGoldPanel/buyBTN");
    EXPECT_TRUE(Toast("IDS_Common_UserJewelNotEnough"));
    Tap("BuyGoldPanel/backBTN");
    Tap("ShopGoldCell{1000}/buy");
    Tap("BuyGoldPanel/buyBTN");
    Tap("ShopPanel/cardBTN");  // before the gold has arrived
    const std::string price = CardCellOfRarity(3) + "/cellCostLabel";
    // The price lies above 100 and within 1100. It is red at first and must turn plain when the
    // gold arrives, without the tab being opened anew.
    EXPECT_TRUE(IsRed(price));
    EXPECT_TRUE(Shows("ShopPanel/goldText", "1100"));
    EXPECT_FALSE(IsRed(price));
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "30"));
    Tap("ShopPanel/backBtn");
    EXPECT_TRUE(Sees("MainUIPanel"));
}

TEST_F(Shop, AHigherGradeBringsOtherCardsAndMoreHourglasses) {
    LogInWith(1000, 200);
    OpenShopAt("propsBtn");
    const std::string hourglass = Named("ShopPropCell", "IDS_Award_3");
    Tap(hourglass + "/buy");
    // Ten purchases use up the day's allowance at the first grade. The award window covers the
    // button after each one and has to be closed before the next.
    for (int bought = 0; bought < 10; ++bought) {
        Tap("BuyPropNoCountPanel/buyOthers");
        CloseAwardWindow();
    }
    Tap("BuyPropNoCountPanel/close");
    EXPECT_TRUE(Sees(hourglass + "/soldOut"));
    Tap("ShopPanel/backBtn");
    // The experience lifts the VIP grade, and its larger allowance must take the sold-out mark
    // away on the same day.
    OnAccount([](Server::Account& account) { Server::GainVipExperience(account, 50); });
    Tap("VipGradeUpgradePanel/closeBtn");
    OpenShopAt("propsBtn");
    EXPECT_TRUE(Gone(hourglass + "/soldOut"));
    Tap("ShopPanel/backBtn");

    // Looked up before the rise in grade, while the list in the controller still offers the hero.
    const int hero = HeldHeroOnSale();
    RiseToGradeTwo();
    Tap("CardButton");
    Tap("CardPanel/" + CardHelper::GetSDCardElement(hero, 1)->IconName);
    // A reply that succeeds but lists no cards: the card's own window must say that it is not
    // sold, rather than open an empty purchase.
    Answer<ShopHandler::GetNewShopList>(R"({"code": 1})");
    Tap("CardInfoUI/goToShop");
    EXPECT_TRUE(Toast("IDS_Cards_Not_In_Shop"));

    // A list made by hand with this hero as its only card, so that the way from the card's window
    // to the purchase does not hang on what the server happens to offer.
    Answer<ShopHandler::GetNewShopList>(Str(R"({"code": 1, "cardCountInfoList": [{"cardGrade": 1, "limit": 1}],)",
                                            R"("sellCardInfoList": [{"cardRarity": 1, "cardId": )", hero, "}]}"));
    Tap("CardInfoUI/goToShop");
    // The list said the card was for sale and the server now says it is not. The buying window was
    // opened from the card, so dealing with this must not bring up the shop behind it.
    Refuse<ShopHandler::BuyCard>("IDS_Common_ServerBusy", static_cast<int>(PomeloCode::CARD_NOT_EXIST));
    Tap("BuyCardPanel/buyOneBTN", 2);
    EXPECT_FALSE(Find("ShopPanel")) << "it was not open";
}

TEST_F(Shop, ABoxIsOpenedAtOnceAndLeavesNoSceneBehind) {
    LogInWith(1000, 200);
    // Counted beforehand, because the aim is to return to the number there was, whatever that is.
    const auto scenes = FindAll("box_prefab").size();
    OpenShopAt("boxBTN");
    Picture("boxes");
    Tap(Named("ShopBoxCell", "IDS_Box_4") + "/buy");
    // The dearer box is out of reach with 200 diamonds; the other one costs 30 and leaves 170.
    EXPECT_TRUE(IsRed("BuyBoxPanel/boxCost"));
    Tap("BuyBoxPanel/backBTN");
    Tap(Named("ShopBoxCell", "IDS_Box_2") + "/buy");
    Tap("BuyBoxPanel/buyBTN");
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "170"));
    Tap("ShopPanel/goldBTN");
    EXPECT_TRUE(Until([&] { return FindAll("box_prefab").size() == scenes; }));
}

TEST_F(Shop, TwoBoxesBoughtAtOnceAreBothShown) {
    LogInWith(1000, 200);
    OpenShopAt("boxBTN");
    Tap(Named("ShopBoxCell", "IDS_Box_2") + "/buy");
    // Click goes straight to the button and takes no frame in between, so both presses are handled
    // before anything can cover it. Tap would find the button blocked the second time.
    for (int fingers = 0; fingers < 2; ++fingers)  // before the wait for the reply covers the button
        Find("BuyBoxPanel/buyBTN")->Get<engine::Button>()->Click();
    ASSERT_TRUE(Until([] { return FindAll("BoxOpeningPanel").size() == 2; }));
    // The number of taps is bounded, so a box that never closes fails the checks below instead of
    // hanging the run. Two boxes at 30 bring 200 diamonds down to 140.
    for (int taps = 0; taps < 80 && Find("BoxOpeningPanel"); ++taps) TapAt(At(20, 700), 1);
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "140"));
    EXPECT_TRUE(CanTouch("ShopPanel/backBtn"));
}

TEST_F(Shop, KeysTrumpetsAndTheGoldCard) {
    LogInWith(0, 250);
    OpenShopAt("propsBtn");
    Picture("props");
    Tap(Named("ShopPropCell", "IDS_Award_3") + "/buy");
    Tap("BuyPropNoCountPanel/buyOthers");
    CloseAwardWindow();
    Tap("BuyPropNoCountPanel/close");

    Tap(Named("ShopPropCell", "IDS_Award_6") + "/buy");
    // The first press asks for fewer on a window just opened, so the lower end of the count is
    // tried as well as the steps.
    for (const char* button : {"sub", "add", "add", "sub"}) Tap(Str("BuyPropPanel/", button));
    EXPECT_TRUE(Shows("BuyPropPanel/cost", "10"));
    Tap("BuyPropPanel/buy");
    CloseAwardWindow();
    // One more after the maximum must change nothing: 18 is all that the first purchase left of
    // the day's allowance.
    Tap("BuyPropPanel/max");
    Tap("BuyPropPanel/add");
    EXPECT_TRUE(Shows("buycntLabel", "18"));
    Tap("BuyPropPanel/buy");
    CloseAwardWindow();
    EXPECT_TRUE(Shows("buycntLabel", "0"));
    // With nothing left the button still answers, but with the message about the limit instead of
    // a purchase.
    Tap("BuyPropPanel/buy");
    EXPECT_TRUE(Toast("IDS_BUY_PROPS_LIMIT"));
    Tap("BuyPropPanel/close");
    EXPECT_TRUE(Sees(Named("ShopPropCell", "IDS_Award_6") + "/soldOut"));

    Tap(Named("ShopPropCell", "IDS_Award_5") + "/buy");
    EXPECT_TRUE(Sees("BuyPropPanel/invalid"));
    Tap("BuyPropPanel/buy");
    CloseAwardWindow();
    EXPECT_TRUE(Sees("BuyPropPanel/valid"));
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "48"));
    Picture("gold_card");
}

TEST_F(Shop, SpareCopiesTurnIntoGoldAtTheDoor) {
    LogIn([](Server::Account& account) { Server::HoldingsOf(account).cards.at(mercenary).count = 3; });
    // The reply is held back for 5000 ms, so it comes after the player has left the shop. The
    // window about the spare copies must then wait for the next visit instead of being lost.
    Delay<CardHandler::HandleRedundantCard>(5000);
    Tap("ShopButton");
    Tap("ShopPanel/backBtn");
    Wait(5);
    Tap("ShopButton");
    Tap("RedundantPanel/confirmBtn");
    EXPECT_TRUE(Shows("ShopPanel/goldText", "1060"));
}

TEST_F(Shop, WhatIsBoughtWhileANewListIsOnItsWayStaysBought) {
    LogInWith(1000, 200);
    Tap("ShopButton");
    Tap("ShopPanel/backBtn");
    // The list is asked for on entering and arrives after the pack has been bought. It must not
    // put the pack back on sale.
    Delay<ActivityHandler::GetActivityList>(6000);
    Tap("ShopButton");
    Tap(Pack("IDS_Pack_Cards") + "/buyBtn");
    CloseAwardWindow();
    EXPECT_TRUE(Sees(Pack("IDS_Pack_Cards") + "/allReadyBuyedObj"));
    Tap("ShopPanel/backBtn");

    // The same for the card list, with the whole allowance of a prop bought in the meantime.
    Delay<ShopHandler::GetNewShopList>(6000);
    OpenShopAt("propsBtn");
    Tap(Named("ShopPropCell", "IDS_Award_6") + "/buy");
    Tap("BuyPropPanel/max");
    Tap("BuyPropPanel/buy");
    CloseAwardWindow();
    EXPECT_TRUE(Shows("BuyPropPanel/buycntLabel", "0"));
    Tap("BuyPropPanel/close");
    EXPECT_TRUE(Sees(Named("ShopPropCell", "IDS_Award_6") + "/soldOut"));
}

TEST_F(Shop, APurchaseWhoseReplyIsLostIsNotSentAgain) {
    LogInWith(1000, 200);
    OpenShopAt("goldBTN");
    Tap("ShopGoldCell{1000}/buy");
    // The server carries out the purchase but its answer never arrives, and the connection is cut
    // after that. The gold has to come with the reconnect.
    LoseReply<ShopHandler::BuyGold>();
    Tap("BuyGoldPanel/buyBTN");
    Cut();
    EXPECT_TRUE(Shows("ShopPanel/goldText", "2000"));
    Wait(3);
    // 190 means that the price of 10 was taken once; a request sent again would leave 180.
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "190"));
}

TEST_F(Shop, WhatNothingLeadsTo) {
    // Has to be set before the login, as the game picks its scene on the way in.
    Set("scene", "Developer");
    LogInWith(1000, 200);
    PressDeveloperButton("Shop refresh");
    EXPECT_TRUE(Shows("ConfirmPanel/nextRefreshLabel", "0"));
    Tap("ConfirmPanel/confirmBTN");
    PressDeveloperButton("First top-up cell");
    EXPECT_TRUE(Shows("FirstRechargeCell/countLabel", "1000"));
}

// ---- Packs

TEST_F(ShopPacks, OneForGoldAndOneForDiamonds) {
    LogInWith(1000, 200);
    Tap("ShopButton");
    Picture("sale");
    Tap(Pack("IDS_Pack_Legend") + "/buyBtn");
    EXPECT_TRUE(Toast("IDS_Common_UserJewelNotEnough"));
    Picture("sale_boxes");
    // The chest costs 60 diamonds and the cards 500 gold, which gives the 140 and the 500 below.
    Tap(Pack("IDS_Pack_Chest") + "/buyBtn");
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "140"));
    Tap(Pack("IDS_Pack_Cards") + "/buyBtn");
    CloseAwardWindow();
    EXPECT_TRUE(Shows("ShopPanel/goldText", "500"));
    Tap(Pack("IDS_Pack_Cards") + "/buyBtn");
    EXPECT_TRUE(Toast("IDS_AllReadyBought"));

    // Cells change their packs, and keep nothing of the former ones.
    Tap("ShopPanel/goldBTN");
    Tap("SalePromotionToogleBTN");
    // The two marks are those of the chest and the cards just bought. A cell that kept marks from
    // the pack it showed before would raise these counts.
    EXPECT_EQ(FindAll("allReadyBuyedObj").size(), 2u);
    EXPECT_EQ(FindAll("specialBoxObj").size(), 2u);
    EXPECT_EQ(FindAll("previewBtn").size(), 1u);

    MoveDate(7 * day);
    EXPECT_TRUE(Gone("allReadyBuyedObj"));
}

TEST_F(ShopPacks, TheGradePackComesWithTheGradeGoesAndComesBack) {
    LogInWith(1000, 200);
    EXPECT_FALSE(Find("gradePackTipObj"));
    RiseToGradeTwo();
    EXPECT_TRUE(Sees("gradePackTipObj"));
    Tap("ShopButton");
    const std::string pack = Pack("IDS_Pack_Grade");
    EXPECT_TRUE(Shows(pack + "/tipsLabel", Format(Text("IDS_GradePack_First"), 2)));
    // Reach brings the button into view without pressing it, so the picture shows the pack before
    // its preview opens.
    Reach(pack + "/previewBtn");
    Picture("grade_pack");
    Tap(pack + "/previewBtn");
    EXPECT_EQ(FindAll("GradePackCard").size(), 8u);
    // The details are there while the finger is down, so the check and the picture come before
    // Release.
    Hold("GradePackCard");
    EXPECT_TRUE(Sees("GradePackBoxInfoPanel/awardNameLabel"));
    Picture("grade_pack_card");
    Release();
    Tap("GradePackBoxInfoPanel/closeBtn");

    // The pack lasts a day, stays away for the next and then returns with another text. The shop
    // is open when it ends and closed when it returns, so both ways of noticing are covered.
    MoveDate(day);
    EXPECT_TRUE(Gone(pack));
    Tap("ShopPanel/backBtn");
    ClosePopups();
    EXPECT_FALSE(Find("gradePackTipObj"));
    MoveDate(day);
    EXPECT_TRUE(Sees("gradePackTipObj"));
    Tap("ShopButton");
    EXPECT_TRUE(Shows(pack + "/tipsLabel", Format(Text("IDS_GradePack_Find"), 2)));

    // A battle takes the player out of the open shop.
    MainUIController::instance->BeginMatch();
    AwaitBattle();
    EndBattle(BattleResult::Lose);
    LeaveBattle();
    ClosePopups();
    // The tip had come back with the pack, but the shop has been opened since; returning from the
    // battle must not light it again.
    EXPECT_FALSE(Find("gradePackTipObj"));
}

TEST_F(ShopPacks, OneThatTheServerRefusesKeepsNothingElseFromThePlayer) {
    // Refused for good and before the login, so no later request can repair it. The other packs
    // and the cards must load all the same.
    Refuse<GradePackHandler::GetGradePack>("IDS_Server_Write_Failed", 0, always);
    LogInWith(1000, 200);
    Tap("ShopButton");
    EXPECT_TRUE(Sees(Pack("IDS_Pack_Cards")));
    Tap("ShopPanel/cardBTN");
    EXPECT_TRUE(Sees("ShopCardCell"));
}

TEST_F(ShopPacks, ASaleThatBeginsWhileTheShopIsOpenGetsATabThatWorks) {
    Start();
    // With neither sales nor a grade pack there is nothing for the sale tab, so the shop must open
    // on the cards.
    Answer<ActivityHandler::GetActivityList>(R"({"code": 1, "activityList": []})", always);
    // The refresh time lies an hour ahead, so moving the clock by an hour makes the open shop ask
    // again. By then both replies are the server's own, as the made-up ones are lifted first.
    Answer<GradePackHandler::GetGradePack>(Str(R"({"code": 1, "nextRefreshTime": ")", Now() + hour, "\"}"), always);
    LogInWith(1000, 200);
    Tap("ShopButton");
    EXPECT_TRUE(Sees("ShopCardCell"));
    EXPECT_FALSE(Find("SalePromotionToogleBTN"));
    Allow<ActivityHandler::GetActivityList>();
    Allow<GradePackHandler::GetGradePack>();
    MoveDate(hour);
    Tap("SalePromotionToogleBTN");
    EXPECT_TRUE(Sees(Pack("IDS_Pack_Grade")));
}

// ---- Money

TEST(ShopDiamondModel, OnlyAPackWithALimitRunsOut) {
    // A limit of -1 means none, though 2 is greater than -1. With a real limit, reaching it is
    // enough: 2 of 2 counts as beyond, 2 of 3 does not.
    EXPECT_FALSE((ShopDiamondModel{.limitBuyCount = -1, .todayBuyCount = 2}.isBeyondBuyLimit()));
    EXPECT_FALSE((ShopDiamondModel{.limitBuyCount = 3, .todayBuyCount = 2}.isBeyondBuyLimit()));
    EXPECT_TRUE((ShopDiamondModel{.limitBuyCount = 2, .todayBuyCount = 2}.isBeyondBuyLimit()));
}

TEST_F(ShopStore, SellsDiamondsTheirCardAndPacks) {
    LogInWith(1000, 200);
    Tap("DiamondButton");
    Picture("diamonds");
    const std::string diamonds = Named("ShopDiamondCell", "IDS_Shop_Diamonds_2");
    EXPECT_TRUE(Shows(diamonds + "/cellCostLabel", Format(Text("IDS_Store_Price"), 30)));
    Tap(diamonds + "/buy");
    // A purchase that is cancelled has to end completely, or the next press on the same cell would
    // be turned away as still in progress.
    Tap("TestStorePanel/cancelBtn");
    Tap(diamonds + "/buy");
    TakeInTheStore();
    // The purchase brings 600 diamonds on top of the 200.
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "800"));
    EXPECT_TRUE(Shows(diamonds + "/extraFlagLabel", "30"));

    Tap("ShopPanel/propsBtn");
    Tap(Named("ShopPropCell", "IDS_Award_4") + "/buy");
    Tap("BuyPropNoCountPanel/buyMonthCard");
    TakeInTheStore();
    CloseAwardWindow();
    EXPECT_TRUE(Sees(Named("ShopPropCell", "IDS_Award_4") + "/soldOut"));
    Tap(Named("ShopPropCell", "IDS_Award_3") + "/buy");  // in the same window
    EXPECT_TRUE(CanTouch("BuyPropNoCountPanel/buyOthers"));
    Tap("BuyPropNoCountPanel/close");

    Tap("SalePromotionToogleBTN");
    // The gold adds up from pack to pack, so the order counts: 1000 and 7000 make 8000, and 3000
    // more make 11000.
    for (const auto& [name, gold] : {std::pair("IDS_Pack_Purse", "8000"), std::pair("IDS_Pack_Grade", "11000")}) {
        Tap(Pack(name) + "/buyBtn");
        TakeInTheStore();
        TurnAllCardsAndLeave();
        EXPECT_TRUE(Shows("ShopPanel/goldText", gold));
        EXPECT_TRUE(Sees(Pack(name) + "/allReadyBuyedObj"));
    }
    // Of the 320 diamonds gained since the 800, the purse brings 200; the card and the grade pack
    // share the other 120.
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "1120"));
}

TEST_F(ShopStore, ARefusalOrALostConnectionEndsThePurchase) {
    LogInWith(1000, 200);
    Tap("ShopButton");
    Tap(Pack("IDS_Pack_Grade") + "/buyBtn");
    // The day turns while the store's window is open, so the pack is gone by the time it is paid
    // for. The purchase must end with a message and not leave the waiting panel up.
    MoveDate(day);
    Wait(4);
    TakeInTheStore();
    EXPECT_TRUE(Toast("IDS_Offer_Ended"));
    Wait(4);

    Tap("ShopPanel/diamondBtn");
    Tap("ShopDiamondCell/buy");
    // Fetched while the button can still be reached. It is clicked directly later, because the
    // overlay of the reconnect may cover it by then.
    const engine::Ref<engine::Button> take = Find("TestStorePanel/takeBtn")->Get<engine::Button>();
    Offline(true);
    Cut();
    Until([] { return !PomeloStatueMgr::IsServerConnected(); });
    take->Click();  // the overlay of the reconnect may come first, or the finger
    EXPECT_TRUE(Toast("IDS_Store_NotConnected"));
    Offline(false);
    Tap("ShopDiamondCell/buy");
    TakeInTheStore();
    // 200 and 120 make 320, so only the last purchase has brought diamonds; the one attempted
    // offline left nothing behind.
    EXPECT_TRUE(Shows("ShopPanel/jewelText", "320"));
}

TEST_F(ShopStore, APurchaseThatNeverEndsGivesWayAfterTenSeconds) {
    LogInWith(1000, 200);
    ShopController& shop = *ShopController::instance;
    // The first call marks a purchase as running, and nothing here ever ends it. After 5 s a
    // second one is refused; after 6 more, 11 in all, the limit of ten seconds has passed.
    ASSERT_TRUE(shop.BeginBuyCommodity());
    Wait(5);
    EXPECT_FALSE(shop.BeginBuyCommodity());
    EXPECT_TRUE(Toast("IDS_PURCHASE_IS_PROCESSING"));
    EXPECT_TRUE(Find("ShopBuyingPanel"));
    Wait(6);
    EXPECT_FALSE(shop.BeginBuyCommodity());  // this press only clears the way
    EXPECT_FALSE(Find("ShopBuyingPanel"));
    EXPECT_TRUE(shop.BeginBuyCommodity());
}

TEST_F(ShopStore, AReconnectBehindThePacksBoxDoesNotBringItsGoldTwice) {
    LogInWith(1000, 200);
    Tap("ShopButton");
    Tap(Pack("IDS_Pack_Purse") + "/buyBtn");
    TakeInTheStore();
    Cut();
    // The reconnect brings the balance from the server, which already holds the pack's 7000 gold,
    // while the box is still unopened. If turning its cards added the gold again, the screen would
    // reach 15000.
    EXPECT_TRUE(Until([] { return Accout::gold() == 8000; }));
    Wait(2);
    TurnAllCardsAndLeave();
    Wait(5);
    EXPECT_EQ(Accout::gold(), 8000);
}

TEST_F(ShopStore, ABattleThatTakesThePacksBoxAwayLeavesItsGold) {
    LogInWith(1000, 200);
    Tap("ShopButton");
    Tap(Pack("IDS_Pack_Purse") + "/buyBtn");
    TakeInTheStore();
    MainUIController::instance->BeginMatch();  // as when a friend has taken up a challenge
    AwaitBattle();
    EndBattle(BattleResult::Win);  // whose gold waits for the main screen, too
    LeaveBattle();
    // More than 8000, and not exactly that, because the victory brings gold of its own. The
    // diamonds are not touched by it and can be checked exactly: 200 and the pack's 200.
    EXPECT_TRUE(Until([] { return Accout::gold() > 8000; }));
    EXPECT_EQ(Accout::diamond(), 400);
}

TEST_F(ShopStore, TheFirstTopUpIsRewardedOnce) {
    LogInWith(1000, 200);
    Tap("FirstRechargeButton");
    EXPECT_TRUE(Shows("multyLabel", "IDS_FirstRechargePanel_6"));
    Hold("FirstRechargePanel/children");
    EXPECT_TRUE(Shows("FirstRechargePanel/awardNameLabel", "IDS_Award_1"));
    Release();
    // The same button has two tasks: before a purchase it leads to the diamonds, and after one it
    // fetches the reward.
    Tap("FirstRechargePanel/getBtn");
    Tap("ShopDiamondCell/buy");
    TakeInTheStore();
    Tap("ShopPanel/backBtn");
    EXPECT_TRUE(Shows("multyLabel", "IDS_FirstRechargePanel_5"));

    Wait(3);  // the diamonds have landed
    // The connection breaks on the very request for the reward. The button must become free again,
    // and a second press has to bring the award.
    CutAt<ActivityHandler::GetFirstRechargeAward>();
    Tap("FirstRechargePanel/getBtn");
    // Both conditions are needed: a button that can be touched before the connection is back would
    // send the request into nothing.
    EXPECT_TRUE(Until([] { return CanTouch("FirstRechargePanel/getBtn") && PomeloStatueMgr::IsServerConnected(); }));
    Tap("FirstRechargePanel/getBtn");
    CloseAwardWindow();
    EXPECT_TRUE(Gone("FirstRechargeButton"));
}

TEST_F(ShopStore, WhoCameForTheFirstTopUpIsNotLedToDiamondsAgainAfterABattle) {
    LogInWith(1000, 200);
    Tap("ShopButton");
    Tap("ShopPanel/backBtn");
    Tap("FirstRechargeButton");
    // This leads to the diamond tab. If that target were still remembered after the battle, the
    // gold button would open the wrong tab.
    Tap("FirstRechargePanel/getBtn");
    Tap("ShopPanel/backBtn");
    Tap("FirstRechargePanel/closeBtn");
    Fight(BattleResult::Lose);
    Tap("GoldButton");
    EXPECT_TRUE(Sees("ShopGoldCell"));
}

TEST_F(ShopStore, TheNextAccountHasItsOwnTargetAndPacks) {
    LogInWith(1000, 200);
    Tap("ShopButton");
    Tap(Pack("IDS_Pack_Purse") + "/buyBtn");
    TakeInTheStore();
    TurnAllCardsAndLeave();
    Tap("ShopPanel/backBtn");
    Tap("SettingButton");
    Tap("SettingPanel/logoutBtn");

    // The next account gets a target without amounts, so its goal is 0. The reply is set before
    // the login that asks for it.
    Answer<ActivityHandler::GetNewRechargeInfo>(
        R"({"code": 1, "currentRechargeRecordId": 1, "pictureName": "TargetCurtain"})");
    Tap("iOSLoginBtn");
    ASSERT_TRUE(Sees("MainUIPanel"));
    ClosePopups();
    Tap("NewRechargeButton");
    EXPECT_TRUE(Shows("progressText", "0/0"));
    EXPECT_EQ(Find("NewRechargePanel/progress")->Get<engine::Slider>()->value(), 1);  // a goal of 0 is met
    Tap("NewRechargePanel/closeBtn");
    Tap("ShopButton");
    // The price in place of the bought mark shows that the first account's purchase was not
    // carried over.
    EXPECT_TRUE(Sees(Pack("IDS_Pack_Purse") + "/currencyCostLabel"));
}

TEST_F(ShopStore, TargetsFollowEachOtherAlsoAfterABattle) {
    LogInWith(1000, 200);
    // Starts and ends with the target's window open, as the way forward leads to the diamonds and
    // the way back returns to it.
    const auto topUp = [](const char* pack) {
        Tap("NewRechargePanel/goForwardBtn");
        Tap(Named("ShopDiamondCell", pack) + "/buy");
        TakeInTheStore();
        Tap("ShopPanel/backBtn");
    };
    Tap("NewRechargeButton");
    EXPECT_TRUE(Shows("progressText", "0/6"));
    topUp("IDS_Shop_Diamonds_1");
    EXPECT_TRUE(Sees("newRechargeRedDot"));
    Tap("NewRechargePanel/getAwardBtn");
    CloseAwardWindow();
    // Money spent counts on towards the next target: the 6 that met the first one are already
    // there at the start of the 60.
    EXPECT_TRUE(Shows("progressText", "6/60"));
    EXPECT_EQ(FindAll("NewRechargePanel/DanCell").size(), 3u);

    Tap("NewRechargePanel/closeBtn");
    // The main screen is left and entered again with a target half done, and its window must go on
    // working afterwards.
    Fight(BattleResult::Lose);
    Tap("NewRechargeButton");
    topUp("IDS_Shop_Diamonds_3");
    Tap("NewRechargePanel/getAwardBtn");
    CloseAwardWindow();
    // 6 and 68 make 74, which meets the 60 and goes on to the last target. That one needs 106
    // more, and one purchase of the next pack covers it.
    EXPECT_TRUE(Shows("TargetCrown/progressText", "74/180"));
    Picture("last_target");
    topUp("IDS_Shop_Diamonds_4");
    Tap("NewRechargePanel/getAwardBtn");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    EXPECT_TRUE(Gone("NewRechargePanel"));
    EXPECT_TRUE(Gone("NewRechargeButton"));
}

// ---- Offers and funds

TEST_F(ShopOffers, TheDaysOfferCostsDiamondsGoldOrMoneyOrRunsOut) {
    // The gold is set for accounts yet to be created, so this has to come before the login that
    // creates one.
    PrepareNewcomers([](Server::Account& account) { account.info.gold = 100; });
    Start();
    Tap("channelLoginBtn");
    ASSERT_TRUE(Sees("MainUIPanel"));
    EXPECT_EQ(std::ranges::count(ClosePopups(), "ConditionPurchaseUI"), 1);
    // The restart makes the game fetch the new day's offer from the beginning instead of noticing
    // the change while running.
    const auto nextDay = [] {
        MoveDate(day);
        Restart();
        Tap("ConditionButton");
    };
    Tap("ConditionButton");
    EXPECT_TRUE(Shows("diamondTips", Format(Text("IDS_Condition_Diamond_Tips"), 40)));
    // The place is noted while the window is open, since the button cannot be looked up once it is
    // closing.
    const engine::Vec2 buyBtn = Reach("ConditionPurchaseUI/buyBtn");
    Tap("ConditionPurchaseUI/closeBtn", 0.1f);
    TapAt(buyBtn);  // means the chest behind the closing window
    Tap("ConditionButton");
    Tap("ConditionPurchaseUI/buyBtn");
    CloseAwardWindow();
    EXPECT_TRUE(Gone("ConditionButton"));

    nextDay();
    EXPECT_TRUE(Sees("goldTips"));
    Tap("ConditionPurchaseUI/buyBtn");
    CloseAwardWindow();

    nextDay();
    Picture("offer_for_money");
    Tap("ConditionPurchaseUI/buyBtn");
    EXPECT_TRUE(Shows("TestStorePanel/priceLabel", Format(Text("IDS_Store_Price"), 12)));
    TakeInTheStore();
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    EXPECT_TRUE(Gone("ConditionButton"));

    nextDay();
    // Half a day later the offer has run out with its window open, and the window must close by
    // itself.
    MoveDate(12 * hour);
    EXPECT_TRUE(Gone("ConditionPurchaseUI"));
    Tap("ShopButton");
    Tap("ShopPanel/backBtn");
    EXPECT_EQ(ClosePopups().back(), "ConditionPurchaseUI");  // the next one shows itself
}

// On the first evening the ladder's first victory brings it.
TEST_F(ShopOffers, TheDaysOfferOpensOnceAndLast) {
    PrepareNewcomers([](Server::Account& account) { account.info.nextGuideStep = 11; });  // the ladder
    Start();
    Tap("channelLoginBtn");
    ASSERT_TRUE(Sees("MainUIPanel"));
    Tap("Ranking_Mode");
    // Gathered over all three victories. The offer has to be last in the whole list, so no later
    // victory may open it again or bring another window after it.
    std::vector<std::string> opened;
    for (int victory = 0; victory < 3; ++victory) {
        StartLadderBattle();
        EndBattle(BattleResult::Win);
        LeaveBattle();
        for (const std::string& popup : ClosePopups()) opened.push_back(popup);
    }
    EXPECT_EQ(std::ranges::count(opened, "ConditionPurchaseUI"), 1);
    EXPECT_EQ(opened.back(), "ConditionPurchaseUI");
}

TEST_F(ShopOffers, WhoCannotPayTheOfferComesBackToItFromTheShop) {
    // One diamond short of the price of 40.
    LogInWith(0, 39);
    Tap("ConditionButton");
    Tap("ConditionPurchaseUI/buyBtn");
    Tap("GoToShop/confrim");
    EXPECT_TRUE(Sees("ShopDiamondCell"));
    Tap("ShopPanel/backBtn");
    Tap("ConditionPurchaseUI/closeBtn");
    EXPECT_TRUE(CanTouch("ConditionButton"));
}

TEST_F(ShopOffers, TheFundPaysBackOnBothTabs) {
    LogInWith(0, 100);
    Tap("GrowthFundButton");
    // Nothing can be fetched before the fund is bought, and cancelling the question must leave it
    // for sale.
    EXPECT_FALSE(CanTouch("GradeFundCell/getBtn"));
    Tap("GrowthFundUI/buyBtn");
    Tap("GrowthFundConfirmUI/cancleBtn");
    Tap("GrowthFundUI/buyBtn");
    Tap("GrowthFundConfirmUI/confirmBtn");
    EXPECT_TRUE(Shows("buyLabel", "IDS_Already_Bought"));
    Tap("GradeFundCell/getBtn");
    CloseAwardWindow();
    // The price took all 100 diamonds, and the first cell gave 20 back. With that the tab has
    // nothing more to fetch and its red mark goes.
    EXPECT_EQ(Accout::diamond(), 20);
    EXPECT_FALSE(Find("gradeRed"));

    Tap("entireFundBtn");
    // The player's own purchase is the one counted, and it is enough for the first reward on this
    // tab.
    EXPECT_TRUE(Shows("buyGradeFundPeopleCount", "1"));
    Picture("fund_for_everyone");
    Tap("EntireFundCell/getBtn");
    CloseAwardWindow();
    EXPECT_TRUE(Sees("EntireFundCell/alreadyGotten"));
    Tap("GrowthFundUI/closeBtn");
    EXPECT_FALSE(Find("growthFundRedObj"));

    // The next grade makes another cell ready, so the mark on the main screen has to return
    // without the fund being opened.
    RiseToGradeTwo();
    EXPECT_TRUE(Sees("growthFundRedObj"));
}

TEST_F(ShopOffers, TheFundsDiscountEndsBeforeThePlayersEyes) {
    // Enough for the discounted 100 but one short of the full 200, so the same press has two
    // outcomes before and after the discount.
    LogInWith(0, 199);
    Tap("GrowthFundButton");
    EXPECT_TRUE(Sees("discountObj"));
    Tap("GrowthFundUI/buyBtn");
    const auto question = [](int price) { return Format(Text("IDS_Fund_Ask"), price); };
    EXPECT_TRUE(Shows("GrowthFundConfirmUI/contentLabel", question(100)));
    MoveDate(7 * day);
    EXPECT_TRUE(Toast(IDSHelper::GetText("DiscountEndCallback")));
    // The question was open when the discount ended, and must name the new price without being
    // asked again.
    EXPECT_TRUE(Shows("GrowthFundConfirmUI/contentLabel", question(200)));
    Tap("GrowthFundConfirmUI/cancleBtn");
    EXPECT_TRUE(Shows("orgCostLabel", "200"));
    Picture("fund_without_discount");
    Tap("GrowthFundUI/buyBtn");
    EXPECT_TRUE(Shows("GoToShop/title", "IDS_Shop_JewelNotEnough"));
    Tap("GoToShop/cancel");
}

TEST_F(ShopOffers, TheFundCostsWhatItWasOrderedFor) {
    LogInWith(0, 200);
    Tap("GrowthFundButton");
    Tap("GrowthFundUI/buyBtn");
    // The rest is in seconds and the clock moves in milliseconds. This leaves 2 s of discount, and
    // the delay of 2000 ms lets it end while the purchase is under way.
    MoveDate((GrowthFundController::instance->gradeFundModel()->restTime() - 2) * 1000);
    Delay<ActivityHandler::BuyGradeFund>(2000);
    Tap("GrowthFundConfirmUI/confirmBtn");
    EXPECT_TRUE(Toast(IDSHelper::GetText("DiscountEndCallback")));
    EXPECT_TRUE(Gone("GrowthFundConfirmUI"));
    // 200 less the 100 agreed on; the full price would leave 0.
    EXPECT_EQ(Accout::diamond(), 100);
}

TEST_F(ShopOffers, ARefusedTargetOrALostFundDoesNotKeepTheMainScreenClosed) {
    Start();
    // One request is refused and the other never answered, which are different cases: a refusal
    // ends the wait, while silence is ended only by the cut. Both are set after the start and
    // before the login that sends them.
    Refuse<ActivityHandler::GetNewRechargeInfo>();
    Ignore<ActivityHandler::GetGradeFundInfo>();
    Tap("channelLoginBtn");
    Wait(5);
    Cut();
    ASSERT_TRUE(Sees("MainUIPanel"));
    ClosePopups();
    Tap("GrowthFundButton");
    // The fund's cells are there in spite of the lost reply, so the information has been fetched
    // after the reconnect.
    EXPECT_TRUE(Sees("GradeFundCell"));
}

}  // namespace
}  // namespace ZQ
