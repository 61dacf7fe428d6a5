// What players get for coming back and for what they do, and what they buy.

#include <algorithm>

#include "base/setting.h"
#include "base/text.h"
#include "net/messages/activity.h"
#include "net/messages/box.h"
#include "net/messages/championship.h"
#include "net/messages/guild.h"
#include "net/messages/mail.h"
#include "net/messages/mission.h"
#include "net/messages/purchase_report.h"
#include "net/messages/ranking.h"
#include "net/messages/referral.h"
#include "net/messages/shop.h"
#include "net/messages/tavern.h"
#include "server/awards.h"
#include "server/career.h"
#include "server/holdings.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
// Lets players claim, buy and redeem through real requests, and compares the replies with what the
// account on the server then holds. Most tests follow one pattern: a claim succeeds, the same
// claim is refused with code 0, and Changed shows the gold and diamonds that moved in between.
// Time passes only when a test changes now, so exact times can be compared. State that requests
// alone would reach slowly is set directly on the server's world.
constexpr long long day = 24LL * 3600 * 1000;

// The base class, and with it the server, is complete before ann connects, so she is logged in
// when a test body begins.
class RewardsTest : public ServerTest {
protected:
    Player ann{*this, "ann"};

    // The reference to the account is good only inside the function, which runs where the server's
    // world may be used.
    void Change(const std::function<void(Server::Account&)>& change) {
        server.Do([&](Server::World& world) { change(*world.FindAccount(ann.info.numberID)); });
    }
    // Gold and diamonds that came or went since the last question.
    std::pair<int, int> Changed() {
        // ann.info serves as the last known balance and is then overwritten, so each call measures
        // from the one before, and the first from the login. A call whose result is dropped just
        // sets a new starting point.
        const std::pair before(ann.info.gold, ann.info.jewel);
        Change([&](Server::Account& account) { ann.info = account.info; });
        return {ann.info.gold - before.first, ann.info.jewel - before.second};
    }
};

// By type: what gold and diamonds a list of awards holds.
std::pair<int, int> Worth(const List<Protocol::Award>& awards) {
    // The pair starts at zero for both; awards of other types, such as boxes and cards, add
    // nothing.
    std::pair<int, int> worth;
    for (const auto& award : awards) {
        if (award.awardType == static_cast<int>(AwardType::Gold)) worth.first += award.awardDetail;
        if (award.awardType == static_cast<int>(AwardType::Diamond)) worth.second += award.awardDetail;
    }
    return worth;
}

TEST_F(RewardsTest, MissionsCountTheDay) {
    const auto tasks = [&] {
        std::map<int, int> progress;
        const auto reply = ann.Ask(TaskHandler::GetTaskList{});
        EXPECT_GT(ParseNumber<long long>(reply->nextRefreshTime), now);
        // emplace fails on a type that is already there, so a task listed twice is noticed.
        for (const auto& task : reply->taskList) EXPECT_TRUE(progress.emplace(task.type, task.currentDetail).second);
        return progress;
    };
    EXPECT_EQ(tasks(), (std::map<int, int>{{1, 0}, {2, 0}, {3, 0}, {4, 0}, {5, 0}, {6, 0}, {7, 0}}));
    // Without progress there is nothing to claim, and the refusal must not use up the task: it is
    // claimed with success below.
    EXPECT_EQ(ann.Ask(TaskHandler::FinishTask{3})->code, 0);
    Change([](Server::Account& account) {
        Server::CountBattle(account, 1, true);
        Server::CountBattle(account, 2, false);
    });
    // Two battles counted with different flags: type 2 moves by both, types 3, 4 and 5 by one, and
    // the others stay at 0.
    EXPECT_EQ(tasks(), (std::map<int, int>{{1, 0}, {2, 2}, {3, 1}, {4, 1}, {5, 1}, {6, 0}, {7, 0}}));
    const auto claimed = ann.Ask(TaskHandler::FinishTask{3});
    EXPECT_FALSE(claimed->awardList.at(0).cardList.empty());  // a box, opened
    EXPECT_EQ(ann.Hear<Protocol::ServerPushInterface::OnSendUpdateVipInfo>()->vipExperience, 10);
    // A claimed task leaves the list for the rest of the day; a day later it is back, with its
    // progress at 0.
    EXPECT_FALSE(tasks().contains(3));
    EXPECT_EQ(ann.Ask(TaskHandler::FinishTask{3})->code, 0);
    now += day;
    EXPECT_EQ(tasks().at(3), 0);
}

TEST_F(RewardsTest, AchievementsAndRanksAreClaimedStepByStep) {
    Change([](Server::Account& account) {
        for (int i = 0; i < 10; ++i) Server::CountBattle(account, 1, true);
    });
    const auto won = ann.Ask(AchieveHandler::FinishAchievement{1, 1});
    // What the reply promises must equal what the account received. Changed measures from the
    // login here, and counting battles must not have moved gold or diamonds either.
    EXPECT_EQ(Worth(won->awardList), Changed());
    EXPECT_EQ(won->detail, 50);
    // The ten battles counted above; the progress is kept when a step is claimed.
    EXPECT_EQ(won->currentDetail, 10);
    const auto rank = ann.Ask(AchieveHandler::FinishAchievement{6, 1});
    EXPECT_EQ(rank->detail, 2);
    EXPECT_TRUE(rank->nextAwardList.present());
    EXPECT_EQ(ann.Ask(AchieveHandler::FinishAchievement{6, 2})->code, 0);  // not reached

    const auto vip = [&] { return *ann.Ask(VipHandler::GetUserVipInfo{}); };
    EXPECT_EQ(vip().isAllowGetWeekAwardNow, 1);
    EXPECT_EQ(ann.Ask(VipHandler::GetUserVipWeekAward{})->awardList.size(), 2u);
    EXPECT_EQ(ann.Ask(VipHandler::GetUserVipWeekAward{})->code, 0);
    EXPECT_EQ(vip().isAllowGetWeekAwardNow, 0);
    // Exactly seven days from the claim, as the clock has stood still since then.
    EXPECT_EQ(vip().nextWeekAwardTime, Str(now + 7 * day));
}

TEST_F(RewardsTest, EveryDayHasItsPresents) {
    // Asks anew at each call, so the lines below see the state after the latest sign-in.
    const auto days = [&] { return *ann.Ask(SignInHandler::GetList{}); };
    EXPECT_EQ(days().signInData.size(), 30u);  // November
    EXPECT_EQ(ann.Ask(SignInHandler::SignInToday{})->signInAward.size(), 1u);
    EXPECT_EQ(ann.Ask(SignInHandler::SignInToday{})->code, 0);
    Changed();
    now += 2 * day;
    EXPECT_EQ(ann.Ask(SignInHandler::SignInToday{})->isDouble, 1);  // the second day's keys, for everybody of rank 1
    // Read from the holdings on the server, because the reply alone would not show that the props
    // were added.
    Change([](Server::Account& account) { EXPECT_EQ(Server::HoldingsOf(account).props[2].propsCount, 12); });
    // Counts sign-ins, not days: the clock is two days on and one day was left out.
    EXPECT_EQ(days().signInCount, 2);
    EXPECT_EQ(days().todayCanSignInFlag, 0);

    const auto boxes = ann.Ask(ActivityHandler::GetNestedBoxList{})->nestedBoxList;
    // One box per day, counted from the first. After two days box 0 has run out, box 2 is due and
    // box 3 is still to come.
    EXPECT_EQ(boxes.at(0).boxState, static_cast<int>(NestedBoxState::EXPIRED));
    EXPECT_EQ(boxes.at(2).boxState, static_cast<int>(NestedBoxState::CAN_RECEIVE));
    EXPECT_EQ(boxes.at(3).boxState, static_cast<int>(NestedBoxState::NO_CAN_RECEIVE));
    EXPECT_EQ(ann.Ask(ActivityHandler::GetCurrentNestedBoxAward{})->awardList.at(1).awardDetail, 10);
    EXPECT_EQ(ann.Ask(ActivityHandler::GetCurrentNestedBoxAward{})->code, 0);

    const auto wine = ann.Ask(TavernHandler::Recruit{1});
    EXPECT_FALSE(wine->cardList.empty());
    // The one recruitment is used up and a wait runs, so the same request is refused until later;
    // a day on, the flag is 1 again.
    EXPECT_EQ(wine->restCount, 0);
    EXPECT_GT(wine->restTime, 0);
    EXPECT_EQ(ann.Ask(TavernHandler::Recruit{1})->code, 0);
    EXPECT_EQ(ann.Ask(TavernHandler::Recruit{2})->code, 0);  // for higher ranks
    EXPECT_EQ(ann.Ask(TavernHandler::Recruit{-5})->code, 0);
    now += day;
    EXPECT_EQ(ann.Ask(TavernHandler::GetList{})->normalTavern.tavernFlag, 1);
}

// The clock was 17 days ahead when all of these began.
TEST_F(RewardsTest, NoWaitIsLongerThanItsOwnLength) {
    now += 17 * day;
    // bob joins after the clock was moved, so his account and all the waits below begin 17 days
    // ahead. ann was already there before.
    Player bob(*this, "bob");
    ASSERT_EQ(bob.Ask(UnionHandler::JoinUnion{1})->code, 1);
    ASSERT_EQ(bob.Ask(Protocol::ServerInterFace::Scene::UnionHandler::BegCard{1})->code, 1);
    const auto unlocking = [&] { return bob.Ask(BoxHandler::BoxList{})->boxList.at(1).restTime; };
    // Taken while the clock is still ahead, as the full length to compare with after it has gone
    // back.
    const int unlockTime = unlocking();
    ASSERT_EQ(bob.Ask(TavernHandler::Recruit{1})->code, 1);
    ASSERT_EQ(bob.Ask(VipHandler::GetUserVipWeekAward{})->code, 1);
    ASSERT_EQ(bob.Ask(ChampionshipHandler::SignUpCurrentChampionship{})->code, 1);

    now -= 17 * day;
    // The sign-up was made on a later date, yet the championship must count as open on the present
    // one.
    EXPECT_LE(*ParseNumber<long long>(bob.Ask(ChampionshipHandler::InitChampionship{})->todayOpenTimestamp), now);
    EXPECT_EQ(unlocking(), unlockTime);
    // Simply subtracting the clock would give 600,000 + 17 * 86,400,000 = 1,469,400,000; the rest
    // is held to the full wait of 600,000.
    EXPECT_EQ(bob.Ask(TavernHandler::GetList{})->normalTavern.restTime, 600'000);
    // now is the earlier time here, so the date of the next award has moved back with the clock.
    EXPECT_EQ(bob.Ask(VipHandler::GetUserVipInfo{})->nextWeekAwardTime, Str(now + 7 * day));
    const auto beg = bob.Ask(Protocol::ServerInterFace::Scene::UnionHandler::GetBegCardInfo{});
    EXPECT_EQ(beg->begCardCD, beg->officialBegCardCD);
    // The row of daily boxes begins again at the earlier clock: the first is due now, and the
    // second a day later.
    EXPECT_EQ(bob.Ask(ActivityHandler::GetNestedBoxList{})->nestedBoxList.at(0).boxState,
              static_cast<int>(NestedBoxState::CAN_RECEIVE));
    now += day;
    EXPECT_EQ(bob.Ask(ActivityHandler::GetNestedBoxList{})->nestedBoxList.at(1).boxState,
              static_cast<int>(NestedBoxState::CAN_RECEIVE));
}

TEST_F(RewardsTest, ACardForManyDaysIsOneCard) {
    const Protocol::Award card = Server::AwardsOf(List<int>{54}).at(0);
    EXPECT_EQ(card.awardType, static_cast<int>(AwardType::DoubleCards));
    EXPECT_EQ(card.awardDetail, 1);
    // A length of time and not a date: 30 * 86,400,000 = 2,592,000,000, without the clock added.
    EXPECT_EQ(card.awardExpiredTime, Str(30 * day));
}

TEST_F(RewardsTest, TheShopTakesWhatItsOffersCost) {
    const auto shop = *ann.Ask(ShopHandler::GetNewShopList{});
    // A card on sale whose rarity has no entry among the counts would leave the client without
    // amounts to offer.
    for (const auto& card : shop.sellCardInfoList)
        EXPECT_TRUE(std::any_of(shop.cardCountInfoList.begin(), shop.cardCountInfoList.end(),
                                [&](const auto& count) { return count.cardGrade == card.cardRarity; }));
    EXPECT_EQ(shop.sellBoxInfoList.at(0).boxGrade, ann.info.grade);
    using Change = std::pair<int, int>;

    const int common = shop.sellCardInfoList.at(0).cardId;
    EXPECT_EQ(ann.Ask(ShopHandler::BuyCard{common, 10})->code, 1);
    // Ten cards at 18 gold each.
    EXPECT_EQ(Changed(), Change(-180, 0));
    // Only amounts on offer are accepted. That these refusals cost nothing shows in the next
    // Changed, which finds no gold missing.
    for (const int count : {0, -1, 5}) EXPECT_EQ(ann.Ask(ShopHandler::BuyCard{common, count})->code, 0);
    EXPECT_EQ(ann.Ask(ShopHandler::BuyCard{109, 1})->code, 9);  // the client reads the list again
    EXPECT_FALSE(ann.Ask(ShopHandler::BuyBox{2})->cardList.empty());
    EXPECT_EQ(Changed(), Change(0, -30));
    EXPECT_EQ(ann.Ask(ShopHandler::BuyGold{1000})->code, 1);
    EXPECT_EQ(Changed(), Change(1000, -10));
    EXPECT_EQ(ann.Ask(ShopHandler::BuyGold{999'999})->code, 0);

    EXPECT_EQ(ann.Ask(ShopHandler::BuyCommonProp{1, 10})->costJewel, 20);
    EXPECT_EQ(ann.Ask(ShopHandler::BuyCommonProp{1, 1})->code, 0);  // no more today
    // Within this test Change names the pair type and hides the fixture's method, so the account
    // is reached through the server directly.
    server.Do([&](Server::World& world) { world.FindAccount(ann.info.numberID)->info.vipGrade = 2; });
    // Ten are bought already, and the higher grade allows two more: three are refused as a whole,
    // not cut down to two.
    EXPECT_EQ(ann.Ask(ShopHandler::BuyCommonProp{1, 3})->code, 0);
    EXPECT_EQ(ann.Ask(ShopHandler::BuyCommonProp{1, 2})->code, 1);  // but two for a higher patron grade
    EXPECT_EQ(ann.Ask(ShopHandler::BuyCommonProp{4, 1})->code, 0);  // on the other way
    EXPECT_EQ(ann.Ask(ShopHandler::BuyGoldTimeCard{4, 1})->costJewel, 100);
    // 20 for the ten props, 4 for the two after them and 100 for the time card.
    EXPECT_EQ(Changed(), Change(0, -124));
    EXPECT_EQ(ann.Ask(ShopHandler::BuyBox{4})->errorMsg, "IDS_Common_UserJewelNotEnough");
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyActivityPacks{4})->cost, 500);
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyActivityPacks{4})->code, 0);  // once
    EXPECT_EQ(Changed(), Change(-500, 0));

    // 680 gold are spent.
    const auto spent = ann.Ask(ActivityHandler::GetAccumulateActivity{3});
    // 180 for the cards and 500 for the pack. The 1000 gold bought in between does not lower the
    // sum, which reaches the step of 500 but not that of 2000.
    EXPECT_EQ(spent->currentConsumeCount, 680);
    EXPECT_EQ(ann.Ask(ActivityHandler::AcquireAccumulateActivityAward{1, 500})->code, 1);
    EXPECT_EQ(ann.Ask(ActivityHandler::AcquireAccumulateActivityAward{1, 500})->code, 0);
    EXPECT_EQ(ann.Ask(ActivityHandler::AcquireAccumulateActivityAward{1, 2000})->code, 0);
}

TEST_F(RewardsTest, TheWheelGivesWhatItShows) {
    // Enough diamonds for ten turns; the Changed after it drops this gift from the later
    // comparison.
    Change([](Server::Account& account) { account.info.jewel = 1000; });
    Changed();
    const auto turned = ann.Ask(ShopHandler::BuyRoulette{10});
    // The single turns travel as JSON text inside the first award's parameter and have to be
    // parsed once more.
    const auto turns = FromJson<List<Protocol::RouletteData>>(turned->rouletteAwardList.at(0).awardParamString);
    ASSERT_EQ(turns->size(), 10u);
    // Begins with the main awards and adds the target of each turn; less the price of 180, this
    // must be exactly what the account gained.
    std::pair<int, int> worth = Worth(turned->mainAwardList);
    for (const auto& turn : *turns) {
        const auto won = Worth({turn.targetAward});
        worth.first += won.first;
        worth.second += won.second;
        // The index of the target points into the list shown for that turn, so the wheel must stop
        // on a field with the same amount.
        EXPECT_EQ(turn.rouletteAwardList.at(turn.targetAward.index).awardDetail, turn.targetAward.awardDetail);
    }
    worth.second -= 180;
    EXPECT_EQ(Changed(), worth);
    EXPECT_EQ(ann.Ask(ShopHandler::BuyRoulette{2})->code, 0);
    // Ten turns reach the first weekly step, which pays once; the step of 30 is still out of
    // reach.
    EXPECT_EQ(ann.Ask(ShopHandler::AcquireRouletteWeekAward{10})->code, 1);
    EXPECT_EQ(ann.Ask(ShopHandler::AcquireRouletteWeekAward{10})->code, 0);
    EXPECT_EQ(ann.Ask(ShopHandler::AcquireRouletteWeekAward{30})->code, 0);
}

TEST_F(RewardsTest, FundsPayBackAndTopUpsAreRewarded) {
    EXPECT_EQ(ann.Ask(ActivityHandler::AcquireGradeFundReturn{1, 1})->code, 0);
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyGradeFund{})->code, 1);
    EXPECT_EQ(ann.Ask(ActivityHandler::BuyGradeFund{})->code, 0);
    EXPECT_EQ(ann.Ask(ActivityHandler::AcquireGradeFundReturn{8, 1})->returnJewel, 20);
    EXPECT_EQ(ann.Ask(ActivityHandler::AcquireGradeFundReturn{8, 2})->code, 0);  // whatever grade the client claims
    // The fund costs 100 diamonds and the first return brings 20 back. The refused requests moved
    // nothing.
    EXPECT_EQ(Changed(), std::pair(0, -80));
    EXPECT_EQ(ann.Ask(ActivityHandler::AcquireAllFundAward{1})->code, 1);
    // This award depends on how many players bought the fund. There is one buyer so far; the
    // second player below raises the count to 2.
    EXPECT_EQ(ann.Ask(ActivityHandler::AcquireAllFundAward{2})->code, 0);
    Player second(*this, "second");
    EXPECT_EQ(second.Ask(ActivityHandler::BuyGradeFund{})->code, 1);
    EXPECT_EQ(ann.Ask(ActivityHandler::GetAllFundAwardInfo{})->gradeFundBuyCount, 2);

    const auto topUp = [&] { return ann.Ask(ActivityHandler::GetActivityList{})->isGetFirstRechargeAward; };
    EXPECT_EQ(topUp(), static_cast<int>(FirstRechargeState::NotRechargeAndNotReceieved));
    EXPECT_EQ(ann.Ask(ActivityHandler::GetFirstRechargeAward{1})->code, 0);
    // Credits the purchase on the server without a store, which moves the state from not recharged
    // to recharged with the award still open.
    server.Credit(ann.info.numberID, "diamonds_60", -1);
    EXPECT_EQ(topUp(), static_cast<int>(FirstRechargeState::RechargedAndNotReceieve));
    EXPECT_EQ(ann.Ask(ActivityHandler::GetFirstRechargeAward{2})->code, 0);  // another pack
    EXPECT_EQ(ann.Ask(ActivityHandler::GetFirstRechargeAward{1})->code, 1);
    EXPECT_EQ(topUp(), static_cast<int>(FirstRechargeState::RechargedAndRecieved));
}

TEST_F(RewardsTest, ABetterPlaceBringsNoFewerCards) {
    // The whole test runs inside the server, since opening boxes and reading the starter content
    // both need its world.
    server.Do([](Server::World& world) {
        // Opens each box among the awards at the given grade and adds up the cards; other awards
        // do not count.
        const auto cardsIn = [&](const List<Protocol::Award>& awards, int grade) {
            int count = 0;
            for (const auto& award : awards)
                if (award.awardType == static_cast<int>(AwardType::Box))
                    for (const auto& card : Server::OpenBox(world, award.awardDetail, grade)) count += card.count;
            return count;
        };
        std::vector<int> cards;
        for (const auto& league : world.Starter<RankHandler::GetSeasonLeagueList>().seasonLeagueList)
            cards.push_back(cardsIn(league.awardList, league.boxGrade));
        // Equal neighbours pass; only a drop from one league to the next fails.
        EXPECT_TRUE(std::ranges::is_sorted(cards)) << "leagues " << testing::PrintToString(cards);
        // The league boxes bring their own grade, but those for victories depend on the player's,
        // so the order is checked for each grade from 1 to 8.
        for (int grade = 1; grade <= 8; ++grade) {
            cards.clear();
            for (const auto& step : world.Starter<ChampionshipHandler::GetFinalAwardByVictoryCount>()
                                        .victoryCountAwardListPairList)
                cards.push_back(cardsIn(step.awardList, grade));
            EXPECT_TRUE(std::ranges::is_sorted(cards)) << "victories " << testing::PrintToString(cards);
        }
    });
}

TEST_F(RewardsTest, MailsAndCodesPayOnce) {
    const auto mails = ann.Ask(MailHandler::GetMailList{})->mails;
    ASSERT_EQ(mails.size(), 3u);
    EXPECT_EQ(ann.Ask(MailHandler::ReadMail{1, "1"})->code, 1);
    EXPECT_EQ(ann.Ask(MailHandler::GetMailAward{1, "1"})->code, 0);  // holds nothing
    EXPECT_EQ(ann.Ask(MailHandler::GetMailAward{1, "2"})->awardList.size(), 2u);
    EXPECT_EQ(ann.Ask(MailHandler::GetMailAward{1, "2"})->code, 0);
    // mails[1] is the mail with the id "2". Its awards must have been paid once, although they
    // were asked for twice.
    EXPECT_EQ(Changed(), Worth(mails[1].awardList));
    SetSetting("giftCode", "WELCOME");
    EXPECT_EQ(ann.Ask(RedeemCodeHandler::GetRedeemCodeAward{"guess"})->code, 0);
    EXPECT_EQ(ann.Ask(RedeemCodeHandler::GetRedeemCodeAward{"WELCOME"})->code, 1);
    EXPECT_EQ(ann.Ask(RedeemCodeHandler::GetRedeemCodeAward{"WELCOME"})->code, 0);
    // Drops what the gift code paid, so that the last line sees only the reward for the
    // invitation.
    Changed();

    Player bob(*this, "bob");
    const std::string code = ann.Ask(VirusHandler::GetVirusCode{})->virusCode;
    EXPECT_EQ(ann.Ask(VirusHandler::InfectVirus{code})->code, 0);  // her own
    // Nobody has used her code yet, so there is nothing to collect.
    EXPECT_EQ(ann.Ask(VirusHandler::ClearVirus{1, 1})->code, 0);
    EXPECT_EQ(bob.Ask(VirusHandler::InfectVirus{code})->code, 1);
    EXPECT_EQ(bob.Ask(VirusHandler::InfectVirus{code})->code, 0);
    // The three mails of a new account and one more for using the code.
    EXPECT_EQ(bob.Ask(MailHandler::GetMailList{})->mails.size(), 4u);
    // ann learns of it by a push without asking, and the claim refused above now succeeds.
    EXPECT_EQ(ann.Hear<Protocol::ServerPushInterface::OnReceiveFinishVirusRecruit>()->isFinish, 1);
    EXPECT_EQ(ann.Ask(VirusHandler::ClearVirus{1, 1})->nextVirusId, 2);
    EXPECT_EQ(ann.Ask(VirusHandler::ClearVirus{1, 2})->code, 0);
    // One reward of 20 diamonds; the claim for the second step added nothing.
    EXPECT_EQ(Changed(), std::pair(0, 20));
}

}  // namespace
}  // namespace ZQ
