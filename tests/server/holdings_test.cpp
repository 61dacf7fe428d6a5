// What players hold, and what they do with it.

#include "server/holdings.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "net/messages/box.h"
#include "net/messages/card.h"
#include "net/messages/mission.h"
#include "net/messages/user.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

// Logs in one player and gives the tests two ways to her state: requests through ann.Ask, as a
// client would send them, and Change, which reaches the account and its holdings on the server.
// ann.info keeps the values from her login, so tests take it as the baseline and subtract costs
// from it.
class HoldingsTest : public ServerTest {
protected:
    Player ann{*this, "ann"};

    // Finds the account by number inside server.Do and hands it over together with its holdings.
    // Gold and Diamonds read a captured local right afterwards, so they depend on the callback
    // having run by the time Do returns.
    void Change(const std::function<void(Server::Account&, Server::Holdings&)>& change) {
        server.Do([&](Server::World& world) {
            Server::Account& account = *world.FindAccount(ann.info.numberID);
            change(account, Server::HoldingsOf(account));
        });
    }
    int Gold() {
        int gold = 0;
        Change([&](Server::Account& account, Server::Holdings&) { gold = account.info.gold; });
        return gold;
    }
    int Diamonds() {
        int diamonds = 0;
        Change([&](Server::Account& account, Server::Holdings&) { diamonds = account.info.jewel; });
        return diamonds;
    }
};

TEST_F(HoldingsTest, ANewPlayerHasACompleteDeckAndSomethingToUpgrade) {
    const auto cards = ann.Ask(CardHandler::CardList{});
    // A set, so that several heroes of one seat count once and the comparison below asks only
    // whether each seat from 1 to 7 is covered.
    std::set<int> seats;
    int skills = 0;
    bool canUpgrade = false;
    for (const auto& card : cards->cardList) {
        const SDCard* row = CardHelper::GetSDCardElement(card.cardId, card.level);
        ASSERT_TRUE(row) << card.cardId;
        // Heroes have a row of their own in SDHeroCard; a card without one is counted as a skill.
        const SDHeroCard* hero = SDHeroCard::GetElement(row->Id);
        if (hero) seats.insert(hero->Seat);
        skills += !hero;
        // One card must meet both conditions itself. Enough copies of one card and enough gold for
        // another would not let the player upgrade anything.
        canUpgrade |= card.count >= row->UpgradeCardCost && ann.info.gold >= row->UpgradeGoldCost;
    }
    EXPECT_EQ(seats, (std::set{1, 2, 3, 4, 5, 6, 7}));
    EXPECT_GE(skills, 8);
    EXPECT_TRUE(canUpgrade);

    // The first group comes with 14 cards, while the second has no list at all, which present()
    // tells apart from an empty one. Sending the first group's cards back must succeed, so the
    // deck a new player gets obeys the server's own rules.
    const auto decks = ann.Ask(CardHandler::GetAllBattleCardGroupList{});
    EXPECT_EQ(decks->openCardsGroupList[0].cardsList.size(), 14u);
    EXPECT_FALSE(decks->openCardsGroupList[1].cardsList.present());
    EXPECT_EQ(ann.Ask(CardHandler::SetCardGroupCardIds{1, decks->openCardsGroupList[0].cardsList})->code, 1);
}

TEST_F(HoldingsTest, AnUpgradeTakesCopiesAndGoldAndBringsExperience) {
    const SDCard& row = *CardHelper::GetSDCardElement(1, 1);
    const auto upgraded = ann.Ask(CardHandler::Upgrade{1});
    EXPECT_EQ(upgraded->level, 2);
    // A new player holds five copies of card 1, and the upgrade uses up the number in the row of
    // the level she leaves.
    EXPECT_EQ(upgraded->count, 5 - row.UpgradeCardCost);
    EXPECT_EQ(Gold(), ann.info.gold - row.UpgradeGoldCost);
    EXPECT_EQ(ann.Hear<Protocol::ServerPushInterface::OnSendUpdateVipInfo>()->vipExperience, 2);

    EXPECT_EQ(ann.Ask(CardHandler::Upgrade{1})->errorMsg, "IDS_Common_UserCardNotEnough");
    // Each refusal needs its own cause: with 100 copies and no gold, card 1 can fail only for
    // gold. Card 3 gets 7 copies on level 5, the top one, so it cannot be upgraded.
    Change([](Server::Account& account, Server::Holdings& holdings) {
        account.info.gold = 0;
        holdings.cards[1].count = 100;
        holdings.cards[3] = {3, 7, 5};
    });
    EXPECT_EQ(ann.Ask(CardHandler::Upgrade{1})->errorMsg, "IDS_Common_UserGoldNotEnough");
    EXPECT_EQ(ann.Ask(CardHandler::Upgrade{3})->errorMsg, "IDS_Top_Level");
    EXPECT_EQ(ann.Ask(CardHandler::Upgrade{2})->code, 0);  // not held

    // Card 1 still has its 100 copies but is below the top level, so only card 3 is sold. Gold was
    // set to 0, which makes the balance equal to the proceeds: 7 times the cost of a copy.
    const auto sold = ann.Ask(CardHandler::HandleRedundantCard{});  // copies on the top level
    ASSERT_EQ(sold->cardList.size(), 1u);
    EXPECT_EQ(sold->gold, 7 * sold->cardList[0].cost);
    EXPECT_EQ(Gold(), sold->gold);
    // With no spare copies left the request still gets a reply, only with an empty list.
    EXPECT_TRUE(ann.Ask(CardHandler::HandleRedundantCard{})->cardList.empty());
}

TEST_F(HoldingsTest, DecksHoldWhatTheRulesAllow) {
    const List<int> heroes{1, 3, 4, 5, 11, 12, 6};
    const auto fill = [&](int group, List<int> cards) {
        return ann.Ask(CardHandler::SetCardGroupCardIds{group, std::move(cards)})->code;
    };
    // Seven heroes without a single skill are a valid deck. This one has to be stored before the
    // refusals below, because the test later checks that it survived them.
    EXPECT_EQ(fill(2, heroes), 1);
    EXPECT_EQ(fill(2, {1, 1}), 0);                                       // twice
    EXPECT_EQ(fill(2, {1, 2}), 0);                                       // not held
    EXPECT_EQ(fill(2, {1, 101, 102, 103, 104, 105, 106, 107, 108}), 0);  // eight skills
    EXPECT_EQ(fill(2, {}), 0);
    EXPECT_EQ(fill(3, heroes), 0);  // locked
    EXPECT_EQ(ann.Ask(CardHandler::SetCardGroupNickname{2, "二队"})->code, 1);
    // Each name fails for another reason: a single letter, digits alone, a space, nine characters,
    // a line break.
    for (const char* name : {"x", "12345", "a b", "ninechars", "no\n"})
        EXPECT_EQ(ann.Ask(CardHandler::SetCardGroupNickname{2, name})->code, 0) << name;

    EXPECT_EQ(ann.Ask(CardHandler::ChooseBattleCardGroup{2})->code, 1);
    EXPECT_EQ(ann.Ask(CardHandler::ChooseBattleCardGroup{3})->code, 0);
    // Other players' view of the chosen deck matches the list in order, so none of the refused
    // fills changed group 2.
    EXPECT_EQ(ann.Ask(UserHandler::UserDetail{ann.info.numberID})->userBattleCardGroup, heroes);

    EXPECT_EQ(ann.Ask(CardHandler::UnlockBattleCardGroup{4})->code, 0);  // the third comes first
    EXPECT_EQ(ann.Ask(CardHandler::UnlockBattleCardGroup{3})->code, 1);
    // Only the successful unlock costs 50 diamonds; the refused one before it was free.
    EXPECT_EQ(Diamonds(), ann.info.jewel - 50);
    // With the third group open the order no longer stands in the way, so the player's level is
    // now the reason.
    EXPECT_EQ(ann.Ask(CardHandler::UnlockBattleCardGroup{4})->errorMsg, "IDS_User_LevelIsNotEnough");
    EXPECT_EQ(fill(3, heroes), 1);
}

TEST_F(HoldingsTest, TalentsGrowFloorByFloor) {
    const auto choose = [&](int talent) { return ann.Ask(TalentHandler::ChooseCardTalent{1, talent})->code; };
    EXPECT_EQ(choose(1), 0);  // the card's level is too low
    // Level 4 is written straight into the holdings, which spares the test the upgrades and their
    // costs.
    Change([](Server::Account&, Server::Holdings& holdings) { holdings.cards[1].level = 4; });
    EXPECT_EQ(choose(3), 0);  // the second floor
    EXPECT_EQ(choose(1), 1);
    EXPECT_EQ(choose(2), 0);  // the floor has its talent
    EXPECT_EQ(choose(3), 1);
    EXPECT_EQ(choose(5), 0);                                               // three reels, and two are left
    EXPECT_EQ(ann.Ask(TalentHandler::ResetCardTalent{1, 1, 4})->code, 0);  // of another floor
    // A reset swaps one talent for the other of the same floor: 1 gives way to 2, and talent 3
    // above it stays.
    EXPECT_EQ(ann.Ask(TalentHandler::ResetCardTalent{1, 1, 2})->code, 1);
    Change([](Server::Account&, Server::Holdings& holdings) {
        EXPECT_EQ(holdings.cards[1].talent, (List<int>{2, 3}));
        // Of five reels, talent 1 took one, talent 3 two and the reset one, which leaves 1.
        // Refused requests took none.
        EXPECT_EQ(holdings.props[4].propsCount, 5 - 1 - 2 - 1);
    });
}

TEST_F(HoldingsTest, BoxesOpenOneAfterTheOther) {
    const auto boxes = [&] { return ann.Ask(BoxHandler::BoxList{})->boxList; };
    ASSERT_EQ(boxes().size(), 3u);  // locked, counting down, open
    // Box 2 is counting down, and only one box may do so at a time.
    EXPECT_EQ(ann.Ask(BoxHandler::StartUnlockBox{1})->errorMsg, "IDS_Box_Another_Is_Unlocked");

    const auto cards = ann.Ask(BoxHandler::OpenBox{3});
    EXPECT_FALSE(cards->cardList.empty());
    EXPECT_EQ(Diamonds(), ann.info.jewel);
    EXPECT_EQ(ann.Ask(BoxHandler::OpenBox{3})->code, 0);

    // Ten minutes pass and twenty are left. One key takes off another ten, so 600'000 ms remain.
    now += 600'000;
    EXPECT_EQ(boxes()[1].restTime, 1'200'000);
    EXPECT_EQ(ann.Ask(BoxHandler::OpenBoxByKeys{2, 1})->restTime, 600'000);
    EXPECT_EQ(ann.Ask(BoxHandler::OpenBoxByKeys{2, 100})->errorMsg, "IDS_Box_KeysCountNotEnough");
    EXPECT_EQ(ann.Ask(BoxHandler::OpenBoxByKeys{2, -1})->code, 0);
    // Nine of ten keys are left: asking for 100 or for -1 neither spends nor adds any.
    EXPECT_EQ(ann.Ask(BoxHandler::GetKeysInfo{})->keysCount, 9);
    EXPECT_EQ(ann.Ask(BoxHandler::OpenBox{2})->code, 1);  // a diamond for each ten minutes begun
    EXPECT_EQ(Diamonds(), ann.info.jewel - 1);

    // Box 1 can start now, because opening box 2 ended the other countdown.
    EXPECT_EQ(ann.Ask(BoxHandler::StartUnlockBox{1})->code, 1);
    // Three hours less a second are enough: the box already shows flag 2 and opens without costing
    // another diamond.
    now += 10'800'000 - 1000;
    EXPECT_EQ(boxes()[0].startUnlockFlag, 2);
    EXPECT_EQ(ann.Ask(BoxHandler::OpenBox{1})->code, 1);
    EXPECT_EQ(Diamonds(), ann.info.jewel - 1);
}

TEST_F(HoldingsTest, PlayersDescribeThemselvesButNobodyElse) {
    Player bob(*this, "bob");
    EXPECT_EQ(ann.Ask(UserHandler::UpdateNickname{"Arlecchin"})->nickname, "Arlecchin");
    EXPECT_EQ(bob.Ask(UserHandler::UpdateNickname{"Arlecchin"})->errorMsg, "IDS_User_NicknameExisted");
    // A name of digits alone is refused. This one is also Ann's number, as she is the first player
    // made.
    EXPECT_EQ(bob.Ask(UserHandler::UpdateNickname{"10001"})->code, 0);
    EXPECT_EQ(ann.Ask(UserHandler::UpdatePortrait{2})->code, 1);
    EXPECT_EQ(ann.Ask(UserHandler::UpdatePortrait{999})->code, 0);
    const auto seen = bob.Ask(UserHandler::UserDetail{ann.info.numberID});
    EXPECT_EQ(seen->nickname, "Arlecchin");
    // Still 2, so the refused portrait 999 was not stored.
    EXPECT_EQ(seen->portrait, 2);
    EXPECT_EQ(seen->isFriend, 0);
    EXPECT_EQ(bob.Ask(UserHandler::UserDetail{1})->code, 0);
    // The count is asked before each message, so it runs 5, 4, 3, 2, 1, and the sixth message of
    // the day is refused.
    for (int left = 5; left > 0; --left) {
        EXPECT_EQ(ann.Ask(FeedbackHandler::GetRestFeedbackCountToday{})->restCount, left);
        EXPECT_EQ(ann.Ask(FeedbackHandler::Feedback{"Lovely curtains"})->code, 1);
    }
    EXPECT_EQ(ann.Ask(FeedbackHandler::Feedback{"Lovely curtains"})->code, 0);
}

}  // namespace
}  // namespace ZQ
