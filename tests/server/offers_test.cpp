// What the server offers for a time, and what it sells for money.

#include <algorithm>
#include <set>

#include "base/text.h"
#include "battle/match/battle_result.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/rewards.h"
#include "net/messages/activity.h"
#include "net/messages/purchase_report.h"
#include "net/messages/shop.h"
#include "server/awards.h"
#include "server/battle_awards.h"
#include "server/daily.h"
#include "server/holdings.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Pack = ActivityHandler::GetActivityList::Reply::Activity;

// Gives the tests a player whose account they can change and whose purchases they can credit as
// paid. Offers depend on the clock and on the player's grade, so most tests move one or the other
// and ask again.
class OffersTest : public ServerTest {
protected:
    Player ann{*this, "ann"};

    void Change(const std::function<void(Server::Account&)>& change) {
        server.Do([&](Server::World& world) { change(*world.FindAccount(ann.info.numberID)); });
    }
    // Stands for a payment that has come through, as opposed to a request by the client. Packs
    // also need their activity's number; products sold without one leave it at -1.
    PurchaseReport Credit(const std::string& productId, int activityId = -1) {
        return server.Credit(ann.info.numberID, productId, activityId);
    }
    // Returns a copy, as the list it searches is gone afterwards. The type must be among the
    // current offers, because the result of the search is used without a check.
    Pack PackOf(SalePromotionType type) {
        const auto packs = ann.Ask(ActivityHandler::GetActivityList{})->activityList;
        return *std::ranges::find(packs, static_cast<int>(type), &Pack::type);
    }
};

long CountOf(const List<Protocol::Award>& awards, AwardType type) {
    return std::ranges::count(awards, static_cast<int>(type), &Protocol::Award::awardType);
}

// The four counts add up to the length of the list only if it holds no award of another type.
void ExpectClientBooks(const List<Protocol::Award>& awards) {
    using enum AwardType;
    EXPECT_EQ(CountOf(awards, Gold) + CountOf(awards, Diamond) + CountOf(awards, Card) + CountOf(awards, Box),
              std::ssize(awards));
    EXPECT_LE(CountOf(awards, Box), 1);
}

TEST_F(OffersTest, AllAreSuchAsClientsShowAndBook) {
    Change([](Server::Account& account) { account.info.grade = 3; });
    const auto packs = ann.Ask(ActivityHandler::GetActivityList{})->activityList;
    for (const Pack& pack : packs) {
        SCOPED_TRACE(pack.name);
        ExpectClientBooks(pack.awardList);
        EXPECT_EQ(pack.grade, 3);
        const auto type = static_cast<SalePromotionType>(pack.type);
        // The first recharge pack is exempt from the rules on price and box that follow.
        if (type == SalePromotionType::FirstRecharge) continue;
        // Only the three-in-one pack costs money; the others are paid for in the game.
        EXPECT_EQ(pack.costType == static_cast<int>(CostType::Currency), type == SalePromotionType::ThreeInOne);
        // The comparison yields 0 or 1, which is exactly the number of boxes wanted: none for a
        // new card, one for the rest.
        EXPECT_EQ(CountOf(pack.awardList, AwardType::Box), type != SalePromotionType::NewCard);
        if (type != SalePromotionType::EpicBox && type != SalePromotionType::LegendaryBox) continue;
        EXPECT_EQ(pack.awardList.at(0).awardType, static_cast<int>(AwardType::Box));
    }
    const auto gradePack = ann.Ask(GradePackHandler::GetGradePack{})->pack;
    ExpectClientBooks(gradePack.awardList);
    EXPECT_EQ(CountOf(gradePack.awardList, AwardType::Box), 1);

    const auto shop = *ann.Ask(ShopHandler::GetNewShopList{});
    for (const auto& prop : shop.sellPropInfoList) {
        const bool isDiamondCard = prop.propsType == static_cast<int>(PropsType::JewelCard);
        EXPECT_EQ(prop.costType, static_cast<int>(isDiamondCard ? CostType::Currency : CostType::Diamond));
        // Only what is sold for money needs a product id for the store, so the diamond card has
        // one and the other props have none.
        EXPECT_EQ(prop.itunesId.empty(), !isDiamondCard);
        EXPECT_NE(prop.propsType, static_cast<int>(PropsType::Talent));
    }
}

TEST_F(OffersTest, EveryDayHasOtherCardsOfThePlayersGradeAndSkillsAmongThem) {
    std::set<int> yesterday;
    for (int days = 0; days < 16; ++days, now += Server::dayLength) {
        // Each grade lasts two days: days 0 and 1 have grade 1, days 14 and 15 grade 8. On the
        // second of them the cards must differ although the grade is the same.
        const int grade = 1 + days / 2;
        Change([&](Server::Account& account) { account.info.grade = grade; });
        const auto offers = ann.Ask(ShopHandler::GetNewShopList{})->sellCardInfoList;
        std::set<int> today;
        int skills = 0;
        for (const auto& offer : offers) {
            // insert reports false for a card already in the set, so this fails if a day offers a
            // card twice.
            EXPECT_TRUE(today.insert(offer.cardId).second);
            // The card must be listed exactly once among those of its rarity that the grade
            // allows.
            EXPECT_EQ(std::ranges::count(Server::CardsUpTo(grade, offer.cardRarity), offer.cardId), 1);
            skills += CardHelper::GetSDCardElement(offer.cardId, 1)->CardType;
        }
        EXPECT_GE(today.size(), 8u);
        EXPECT_GT(skills, 0);
        EXPECT_NE(today, yesterday);
        yesterday = today;
    }
}

TEST_F(OffersTest, PacksEndWithTheWeekAndComeBackAsNewProducts) {
    const Pack pack = PackOf(SalePromotionType::ThreeInOne);
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyActivityPacks{pack.activityId})->code, 0);  // not without money
    EXPECT_EQ(Credit(pack.itunesId, pack.activityId).price, pack.cost);
    // A pack can be credited once, even if a second payment arrives for it.
    EXPECT_EQ(Credit(pack.itunesId, pack.activityId).errorMsg, "IDS_AllReadyBought");
    // The last millisecond still belongs to the offer: the pack is the same and remembers that it
    // was bought. One millisecond later, at endTime itself, it has been replaced.
    now = *ParseNumber<long long>(pack.endTime) - 1;
    EXPECT_EQ(PackOf(SalePromotionType::ThreeInOne).endTime, pack.endTime);
    EXPECT_TRUE(PackOf(SalePromotionType::ThreeInOne).isBuy);

    now += 1;
    const Pack next = PackOf(SalePromotionType::ThreeInOne);
    EXPECT_FALSE(next.isBuy);
    // A payment for last week's pack is refused and not counted towards the new one.
    EXPECT_EQ(Credit(pack.itunesId, pack.activityId).errorMsg, "IDS_Offer_Ended");
    EXPECT_EQ(Credit(next.itunesId, next.activityId).code, 1);
    // Two payments were accepted, one in each week; the refused ones add nothing to the total.
    EXPECT_EQ(ann.Ask(ActivityHandler::GetNewRechargeInfo{})->userCostRMB, 2 * pack.cost);
}

TEST_F(OffersTest, TheGradePackIsSoldOnlyWhileItShowsAndDealsFromItsLists) {
    const auto first = *ann.Ask(GradePackHandler::GetGradePack{});
    // The pack is hidden on the second day and shown again on the third, so the same product is
    // first refused and then sold.
    now += Server::dayLength;
    EXPECT_EQ(Credit(first.pack.itunesId).errorMsg, "IDS_Offer_Ended");
    now += Server::dayLength;
    const PurchaseReport report = Credit(first.pack.itunesId);
    const Protocol::Award& box = report.awardList.at(0);
    // The box's row is found under 1000 plus the number in the award.
    const SDBox& row = *SDBox::GetElement(Str(1000 + box.awardDetail));
    int copies = 0;
    for (const Protocol::Card& card : box.cardList) {
        using std::ranges::count;
        EXPECT_TRUE(count(row.NormalCardCategories, card.cid) || count(row.RareCardCategories, card.cid) ||
                    count(row.EpicCardCategories, card.cid));
        copies += card.count;
    }
    // The copies of all the cards dealt add up to the total that the row promises.
    EXPECT_EQ(copies, row.Total);
    EXPECT_EQ(Credit(first.pack.itunesId).code, 0);

    // A new grade brings another pack at once, although the old one was already bought.
    Change([](Server::Account& account) { account.info.grade = 2; });
    const auto second = *ann.Ask(GradePackHandler::GetGradePack{});
    EXPECT_TRUE(second.isShow);
    EXPECT_NE(second.pack.itunesId, first.pack.itunesId);
}

TEST_F(OffersTest, DiamondsAreDoubledOnceAndTheCardIsSoldOnceADay) {
    // The first purchase doubles 300 to 600. The second brings 330, the 300 and a tenth more.
    EXPECT_EQ(Credit("diamonds_300").diamonds, 600);
    EXPECT_EQ(Credit("diamonds_300").diamonds, 330);
    EXPECT_EQ(Credit("diamond_card").code, 1);
    // The card was just bought today, and the other two are no products at all.
    for (const char* product : {"diamond_card", "", "nothing"}) EXPECT_EQ(Credit(product).code, 0) << product;
    now += Server::dayLength;
    EXPECT_EQ(Credit("diamond_card").code, 1);
}

TEST_F(OffersTest, TheLimitedOfferWaitsForTheGuideAndYesterdaysCannotBeBought) {
    // Until the guide is far enough there is no offer. The reply then carries the number 0, which
    // must not work as something to buy.
    Change([](Server::Account& account) { account.info.nextGuideStep = 1; });
    EXPECT_EQ(ann.Ask(ActivityHandler::GetLimitActivity{})->activityId, 0);
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyLimitActivity{0})->code, 0);
    Change([](Server::Account& account) { account.info.nextGuideStep = 1000; });
    // Kept from the first day, so that the purchase a day later names an offer that has been
    // replaced.
    const int yesterdays = ann.Ask(ActivityHandler::GetLimitActivity{})->activityId;
    now += Server::dayLength;
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyLimitActivity{yesterdays})->errorMsg, "IDS_Offer_Ended");
    const int todays = ann.Ask(ActivityHandler::GetLimitActivity{})->activityId;
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyLimitActivity{todays})->code, 1);
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyLimitActivity{todays})->code, 0);
}

TEST_F(OffersTest, TheGoldCardDoublesWinsWhileItRunsButNotTwiceAndNotBeyondTheLimit) {
    // Books one victory straight through AwardBattle and returns its gold, so a whole day's wins
    // need no battles.
    const auto win = [&] {
        int gold = 0;
        Protocol::ServerPushInterface::OnGameOver::PlayerResult told;
        told.gameResult = static_cast<int>(BattleResult::Win);
        Change([&](Server::Account& account) {
            gold = Server::AwardBattle(account, 1, GAME_MODE_CLIENT::ONE_VERSUS_ONE, told);
        });
        return gold;
    };
    // The day's first win is doubled even without a card, so the second brings half as much.
    const int doubled = win();
    EXPECT_EQ(win(), doubled / 2);
    ASSERT_EQ(ann.Ask(ShopHandler::BuyGoldTimeCard{4, 1})->code, 1);
    now += Server::dayLength;
    // On a new day the first win would be doubled anyway. All twenty bring the same, so the two
    // bonuses do not multiply, and after them the day's limit leaves nothing for the next win.
    for (int wins = 0; wins < 20; ++wins) EXPECT_EQ(win(), doubled);
    EXPECT_EQ(win(), 0);
    now += 30 * Server::dayLength;
    // By now the card has run out. This win takes the day's first bonus, so that the next one
    // shows the plain amount.
    win();
    EXPECT_EQ(win(), doubled / 2);
}

}  // namespace
}  // namespace ZQ
