/*
 * Checks how the cards of a battle are sorted by kind, and how hands are dealt and changed.
 * Battle() creates a battle of the given type in which player 1 brings cards and perhaps a fixed
 * deck of defaults. It also seeds a second generator like the battle's own, so that Draws() can
 * count the random numbers used. That count matters as much as the cards, since one draw more or
 * less would shift whatever is drawn later. Id 9999 is in no table and has to be passed over
 * wherever it turns up.
 */
#include "battle/frame/card_data_mgr.h"

#include <random>

#include "data/tables/guide.h"
#include "test_battle.h"

namespace ZQ {

class CardDataMgrTest : public TestBattle {
protected:
    // Cards are named by their three-digit number. Hero cards: 001 and 002 for seat 2, 003 for 1, 004 and 005 for 7,
    // and those that no seat offers, 010 a crystal and 012 a mercenary (levels 1 and 3). Skill cards: 101 to 109.
    CardDataMgrTest() {
        std::string cards, heroes;
        // Such a card needs a row in both tables; skill cards get one in SDCard alone.
        const auto hero = [&](const char* id, const char* columns) {
            cards += "{\"Id\":\"" + std::string(id) + "\"},";
            heroes += "{\"Id\":\"" + std::string(id) + "\",\"Cost\":5," + columns + "},";
        };
        hero("1001", R"("Seat":2)");
        hero("1002", R"("Seat":2)");
        hero("1003", R"("Seat":1)");
        hero("1004", R"("Seat":7)");
        hero("1005", R"("Seat":7)");
        hero("1010", R"("Seat":3,"CardType":"crystal")");
        hero("1012", R"("Seat":3,"Lansquenet":1)");
        hero("3012", R"("Seat":3,"Lansquenet":1)");
        for (int skill = 1101; skill < 1110; ++skill)
            cards += "{\"CardType\":1,\"Id\":\"" + std::to_string(skill) + "\"},";
        // Turns the comma after the last row into the end of the list.
        cards.back() = heroes.back() = ']';
        SDCard::table.Read("[" + cards);
        SDHeroCard::table.Read("[" + heroes);
    }

    CardDataMgr& Battle(const char* type, const List<std::string>& cards, const List<std::string>& defaults = {}) {
        SetBattle(R"("LansquenetCardId":["3012","9999"],"UserCardId":["1003","1101","9999"],"BattleType":")" +
                  std::string(type) + "\"");
        Record record = TwoPlayers();
        record.recordPlayerList[0].cards = cards;
        record.recordPlayerList[0].defaultCards = defaults;
        battle = FightCommonMgr::Create("1");
        battle->LoadRecordData(record, 1);
        // Both generators start from the same seed, so they yield the same numbers as long as they
        // are equally far along.
        published.seed(record.randomSeed);
        return *CardDataMgr::instance;
    }
    // How often the battle drew since the last call.
    int Draws() {
        int draws = 0;
        // Takes one number from the battle and lets the second generator catch up with it; the
        // numbers skipped are those the battle used. Afterwards both are level again for the next
        // call.
        for (const auto next = RandomHelper::instance->Random(); published() != next;) ++draws;
        return draws;
    }
    static std::string Ids(const CardDataMgr::Cards& cards) {
        std::string all;
        for (const SDCard* card : cards) all += card->Id + " ";
        return all;
    }

    std::mt19937 published;
};

TEST_F(CardDataMgrTest, SortsWhatAPlayerBrought) {
    CardDataMgr& cards =
        Battle("oneVersusOne", {"1001", "1003", "1101", "1010", "9999", "1012", "1004"}, {"1101", "1003"});
    EXPECT_EQ(Ids(cards.GetCrystalCards(1)), "1010 ");
    EXPECT_EQ(Ids(cards.GetSkillCardList(1)), "1101 ");
    // Player 2 brought none: 3012 comes from the battle's own list.
    EXPECT_EQ(Ids(cards.GetMercenaryCard(2)), "3012 ");
    // Player 1 brought level 1 of this mercenary, 1012, and the level makes no difference. Player
    // 3 does not exist.
    EXPECT_TRUE(cards.CheckPlayerHasMercenaryCards(1, "3012"));
    EXPECT_FALSE(cards.CheckPlayerHasMercenaryCards(2, "3012"));
    EXPECT_FALSE(cards.CheckPlayerHasMercenaryCards(3, "3012"));
    EXPECT_TRUE(CardDataMgr::IsHeroCard("1004"));
    // Having a row in the hero table is not enough: 1004 has seat 7, 1003 has seat 1.
    EXPECT_FALSE(CardDataMgr::IsHeroCard("1003"));
    EXPECT_TRUE(CardDataMgr::IsCrystalCard("1010"));
    EXPECT_EQ(CardDataMgr::GetCardCost("1003"), 5);
    EXPECT_EQ(CardDataMgr::GetCardCost("9999"), 0);
}

TEST_F(CardDataMgrTest, TheFirstHandIsTheDeckOrDrawn) {
    CardDataMgr* cards = &Battle("oneVersusOne", {"1001"}, {"1001", "1003", "1002", "1101", "9999"});
    cards->InitPlayerCards();
    // A deck is dealt as it is, in the order of the seats and without skill cards. 1001 and 1002
    // share seat 2, so 1002 replaces the former.
    EXPECT_EQ(Ids(cards->GetCardList(1)), "1003 1002 ");  // the later one of a seat
    EXPECT_EQ(Draws(), 0);

    cards = &Battle("oneVersusOne", {"1004", "1001", "1003"});
    cards->InitPlayerCards();
    EXPECT_EQ(Ids(cards->GetCardList(1)), "1003 1001 1004 ");
    EXPECT_EQ(cards->GetCardDic(1)[0].seat, 7);  // in the order of the cards
    EXPECT_EQ(Ids(cards->GetCardList(2)), "");
    // One draw for a seat, even if it has a single card to offer.
    EXPECT_EQ(Draws(), 3);
}

TEST_F(CardDataMgrTest, ANewHandBringsOtherCardsWithinFourDraws) {
    CardDataMgr& cards = Battle("oneVersusOne", {"1001", "1003", "1002"});
    cards.InitPlayerCards();
    // Sets the count back after the first hand, which also drew.
    Draws();
    int kept = 0;
    for (int round = 0; round < 200; ++round) {
        const SDCard* former = cards.GetSeatCard(1, 2);
        cards.RefreshCardSeat(1);
        const int draws = Draws() - 1;  // one for the seat without a choice
        const bool same = cards.GetSeatCard(1, 2) == former;
        kept += same;
        // A seat draws again while it gets its former card, but four times at most. With two cards
        // it keeps the old one in 1 of 16 rounds, about 12 of the 200, hence the wide bounds
        // below.
        ASSERT_TRUE(same ? draws == 4 : draws >= 1 && draws <= 4) << draws;
    }
    EXPECT_GT(kept, 0);
    EXPECT_LT(kept, 40);
}

TEST_F(CardDataMgrTest, ChampionshipsDrawForAll) {
    const List<std::string> seven = {"1109", "1102", "1103", "1104", "1105", "1106", "1107"};
    CardDataMgr* cards = &Battle("championshipsRandom", seven, {"1101"});
    cards->InitPlayerCards();
    // Seven skill cards fill the hand, so they stay in their order and nothing is drawn.
    EXPECT_EQ(Ids(cards->GetSkillCardList(1)), "1109 1102 1103 1104 1105 1106 1107 ");
    EXPECT_EQ(Draws(), 0);

    List<std::string> nine = seven;
    nine.insert(nine.end(), {"1101", "1108", "1001", "1002"});
    cards = &Battle("championshipsRandom", nine, {"1001"});
    cards->InitPlayerCards();
    auto drawn = cards->GetSkillCardList(1);
    std::ranges::sort(drawn);
    // Sorting brings equal cards together, so what remains before the cut counts the different
    // ones: seven out of nine, none twice.
    EXPECT_EQ(std::ranges::unique(drawn).begin() - drawn.begin(), 7);
    EXPECT_EQ(cards->GetCardList(1).size(), 1u);
    // One for each skill card and one for seat 2, which 1001 and 1002 share.
    EXPECT_EQ(Draws(), 7 + 1);

    for (const char* type : {"championshipsAllCardsRandom", "championshipsRaceRandom"}) {
        cards = &Battle(type, {"1001", "1002"}, {"1002"});
        cards->InitPlayerCards();
        EXPECT_EQ(Ids(cards->GetCardList(1)), "1002 ");
        cards = &Battle(type, {"1001"});
        cards->InitPlayerCards();
        // These types deal the first hand from the defaults alone; without any it stays empty
        // until the first refresh.
        EXPECT_EQ(Ids(cards->GetCardList(1)), "");
        EXPECT_EQ(Draws(), 0);
        cards->RefreshCardSeat(1);
        EXPECT_EQ(Ids(cards->GetCardList(1)), "1001 ");
    }
}

TEST_F(CardDataMgrTest, ScriptedBattlesBringTheirOwnCards) {
    SDAIGuider::table.Read(R"([{"Id":"2","Cards1":["1004","1101","9999"]}])");
    CardDataMgr& cards = Battle("guide", {"1001", "1102"});
    cards.LoadUserCard("1");
    cards.LoadAIGuiderCard("2");
    cards.InitPlayerCards();
    // The cards in the record, 1001 and 1102, give way to the battle's UserCardId.
    EXPECT_EQ(Ids(cards.GetCardList(1)), "1003 ");
    EXPECT_EQ(Ids(cards.GetSkillCardList(1)), "1101 ");
    EXPECT_EQ(Ids(cards.GetCardList(2)), "1004 ");
    // 1101 is in the guide's row, but player 2 gets no skill cards from it.
    EXPECT_EQ(Ids(cards.GetSkillCardList(2)), "");
}

}  // namespace ZQ
