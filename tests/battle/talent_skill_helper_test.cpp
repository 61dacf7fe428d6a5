/*
 * Checks how chosen talents swap a card's skills, add new ones or only change its values. The
 * table gives each talent a type, and its lists of cards and skills belong together by position.
 * Cards are matched by the last three digits of their id.
 */
#include "battle/skills/talent_skill_helper.h"

#include <gmock/gmock.h>

#include "base/log.h"
#include "battle/units/talent_cards_model.h"
#include "data/tables/rewards.h"

namespace ZQ {

using Ids = std::vector<std::string>;

struct TalentSkillHelperTest : testing::Test {
    TalentSkillHelperTest() {
        // In "swap" the third entry holds two pairs, old skill before new. In "more" the third
        // card has no skill at its position.
        SDSkillTalent::table.Read(
            R"([{"Id":"stats","TalentType":1,"CardCID":["001"],"SkillID":["SkillHeal_1004-SkillHeal_1009"]},
                {"Id":"swap","TalentType":2,"CardCID":["002","001","001"],
                 "SkillID":["SkillHeal_1004-SkillHeal_1001","SkillStun_1002-SkillStun_1003","SkillHeal_1005-SkillHeal_1006|SkillHeal_1004-SkillStun_1007"]},
                {"Id":"later","TalentType":2,"CardCID":["001"],"SkillID":["SkillHeal_1004-SkillHeal_1008"]},
                {"Id":"more","TalentType":3,"CardCID":["001","002","001"],"SkillID":["SkillCrit_1001","SkillCrit_1002"]}])");
    }
    static std::string Replace(const std::string& skill, const Ids& talents) {
        return TalentSkillHelper::ReplaceSkillWithTalent("3001", skill, &talents);
    }
    static Ids New(const std::string& card, const Ids& talents) {
        return TalentSkillHelper::GetTalentNewSkill(card, &talents);
    }
};

TEST_F(TalentSkillHelperTest, TheFirstTalentThatFitsReplacesASkillAtItsLevel) {
    // "stats" is passed over for its type, although its pair would fit. "swap" comes before
    // "later" and turns 1004 into 1007, at level 3.
    EXPECT_EQ(Replace("SkillHeal_3004", {"stats", "swap", "later"}), "SkillStun_3007");
    // The level 12 is taken from the skill, not from card 3001.
    EXPECT_EQ(Replace("SkillHeal_12004", {"later", "swap"}), "SkillHeal_12008");
    EXPECT_EQ(TalentSkillHelper::ReplaceSkillWithTalent("3001", "SkillHeal_3004", nullptr), "SkillHeal_3004");
    // A skill without a pair, without a number, with too short a number or without a name comes
    // back unchanged.
    for (const char* unknown : {"SkillHeal_3009", "SkillHeal", "SkillHeal_04", ""})
        EXPECT_EQ(Replace(unknown, {"swap"}), unknown);
}

TEST_F(TalentSkillHelperTest, AddsTheSkillsOfTheCard) {
    std::string line;
    const LogCapture capture([&](std::string_view text) { line = text; });
    // "swap" adds nothing, "gone" is only logged, and the third entry of "more" adds nothing. The
    // new skill keeps the number from the table, although the card has level 2.
    EXPECT_EQ(New("2001", {"swap", "gone", "more"}), Ids{"SkillCrit_1001"});
    EXPECT_EQ(line, "can not find talent with id gone");
    EXPECT_EQ(New("2002", {"more"}), Ids{"SkillCrit_1002"});
    EXPECT_EQ(New("2003", {"more"}), Ids{});
    EXPECT_EQ(TalentSkillHelper::GetTalentNewSkill("2001", nullptr), Ids{});
}

TEST_F(TalentSkillHelperTest, TalentsThatChangeNoSkillAreToldApart) {
    TalentCardsModel chosen;
    for (const char* talent : {"swap", "stats", "gone"}) chosen.AddNewTalent("001", talent);
    // Talents are stored under the short card id but asked for with the full one. Of the three,
    // only "stats" has type 1.
    EXPECT_EQ(chosen.GetChangePropertyTalents("3001"), Ids{"stats"});
    EXPECT_EQ(chosen.GetChangePropertyTalents("3002"), Ids{});
}

}  // namespace ZQ
