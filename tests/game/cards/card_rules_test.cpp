/*
 * Checks the card tables together with the helpers that turn their rows into deck names,
 * descriptions, properties and talents, without tapping through a window. The check of deck names
 * works on plain strings and needs no login, while the CardRules tests log in first. Two of them
 * walk the tables themselves, from cards and heroes to skills, forms and talents, so a reference
 * that leads nowhere fails here and not in front of a player.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <set>

#include "base/text.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/talent_skill_helper.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/rewards.h"
#include "data/tables/skills.h"
#include "game/cards/card_rows.h"
#include "game/cards/cells/skill_cell.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/cards/skills/skill_card_info_panel.h"
#include "journey.h"

namespace ZQ {
namespace {

class CardRules : public Journey {
protected:
    void SetUp() override { LogIn(); }
};

TEST(CardDeckNames, HaveTwoToEightLettersOrDigits) {
    const std::string_view length = Constant::BATTLE_GROUP_NAME_LENGTH, spelling = Constant::REGISTER_ERROR;
    // Length counts characters, not bytes: the eight Chinese ones take 24 bytes in UTF-8 and pass,
    // while a single one is too short. Digits alone are refused although "a1" passes, and so are a
    // space, a line break, an accent and brackets.
    const std::pair<const char*, std::string_view> cases[] = {
        {"a1", ""},         {"abcdefgh", ""},       {"一二三四五六七八", ""}, {"a", length},      {"abcdefghi", length},
        {"龥", length},     {"12345678", spelling}, {"ab cd", spelling},      {"ab\n", spelling}, {"café", spelling},
        {"[b]x", spelling},
    };
    for (const auto& [name, expected] : cases) {
        const char* obstacle = BattleGroupController::NameObstacle(name);
        // A name without an obstacle yields null, which must not become a string_view, so it is
        // turned into an empty text first.
        EXPECT_EQ(obstacle ? obstacle : "", expected) << name;
    }
}

TEST_F(CardRules, ColumnsFillADescription) {
    const SkillBase& skill = *SkillController::GetSkillData("SkillParry_1001");
    const std::string trigger = Str(skill.TriggerParam.at(0)), id = skill.Id;
    // The columns after the bars fill the numbers in order: with |Id|TriggerParam, {0} is the Id
    // and {1} the trigger. Doubled braces come out as single ones, and text after a line break is
    // dropped. In the last case the first two columns take no number, so {0} becomes the Id.
    const std::pair<const char*, std::string> cases[] = {
        {"as it is {0}", "as it is {0}"},
        {"{1} {0}|Id|TriggerParam", trigger + " " + id},
        {"{{{0}}}|Id\nwhat follows a line break", "{" + id + "}"},
        {"{0}|NoSuchColumn|TargetType|Id", id},
    };
    for (const auto& [pattern, expected] : cases) EXPECT_EQ(SkillCell::GetSkillDetailDesc(skill, pattern), expected);
}

TEST_F(CardRules, EveryDescriptionAndPropertyComesOutFilled) {
    // A set, so that a skill shared by several heroes is checked once.
    std::set<std::string> skills;
    for (const SDHeroCard& hero : SDHeroCard::GetDataList())
        for (const std::string& skill : SkillController::GetSkillID(hero.SkillId)) skills.insert(skill);
    for (const SDSkillCard& card : SDSkillCard::GetDataList()) {
        skills.insert(card.SkillId);
        const auto properties = SkillCardInfoPanel::ParseDisplaySkillProperty(card.Id);
        EXPECT_EQ(properties.size(), card.DisplaySkillProperty.size()) << card.Id;
        for (const auto& property : properties)
            EXPECT_GT(ParseNumber<float>(property.PropertyValue), 0) << card.Id << " " << property.PropertyStr;
    }
    for (const std::string& id : skills) {
        const SkillBase* skill = SkillController::GetSkillData(id);
        ASSERT_TRUE(skill) << id;
        // A brace left in the text is a place that was not filled, a bar is a column list that was
        // not cut off.
        for (const std::string& text : {SkillCell::GetSkillDesc(*skill), SkillCell::GetSkillSimpleDesc(*skill)})
            EXPECT_EQ(text.find_first_of("{|"), text.npos) << id << ": " << text;
    }
}

TEST_F(CardRules, EveryHeroHasItsFormsAndTalents) {
    // The most forms a hero may have for each branch type. A type that is not listed makes at()
    // throw, so a new one has to be entered here.
    const std::map<std::string, std::size_t> buttons{
        {"branch_11", 2}, {"branch_12", 3}, {"branch_111", 3}, {"branch_112", 4}};
    for (const std::string& number : SDUIConfig::GetElement("1")->AllCardsId) {
        // The row of level 1 has the number plus 1000 as its id: number 1 leads to "1001".
        const SDCard* card = SDCard::GetElement(Str(1000 + *ParseNumber<int>(number)));
        const SDHeroCard* hero = HeroRowOf(card);
        if (!hero) continue;
        EXPECT_LE(hero->BranchCardID.size(), buttons.at(hero->BranchType)) << number;
        // The first form is the hero itself; the forms leave out the leading level digit, so "001"
        // stands for "1001".
        EXPECT_EQ("1" + hero->BranchCardID.at(0), hero->Id);
        for (const std::string& form : hero->BranchCardID) {
            EXPECT_EQ(SDCard::GetElement("1" + form)->IconName, card->IconName) << form;
            // An unlocked id such as "1002" loses its first digit and must then occur exactly once
            // among the forms.
            for (const std::string& next : SDHeroCard::GetElement("1" + form)->CidAdvanceUnlock)
                EXPECT_EQ(std::ranges::count(hero->BranchCardID, next.substr(1)), 1) << next;
        }
        const SDTalentCards* tree = SDTalentCards::GetElement(number);
        ASSERT_EQ(tree != nullptr, card->UpgradeGoldCost >= 0) << number << ": talents open with a card's levels";
        if (!tree) continue;
        const std::vector<std::string>& talents = tree->TanlentId;
        EXPECT_TRUE(talents.size() == 6 || talents.size() == 8) << number;
        // Passes the whole tree as if all talents were chosen at once, so the skill that comes out
        // must have a row even then.
        for (const std::string& skill : SkillController::GetSkillID(hero->SkillId))
            EXPECT_TRUE(
                SkillController::GetSkillData(TalentSkillHelper::ReplaceSkillWithTalent(hero->Id, skill, &talents)));
    }
}

}  // namespace
}  // namespace ZQ
