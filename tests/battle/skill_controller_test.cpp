/*
 * Asks a unit's SkillController which skill answers an event such as an attack, a hit, a birth or
 * a death. Skills are rows of one table numbered from 1001, and a unit gets them through the
 * SkillId column of its card. Answers are compared by number, with 0 for none. Several answers
 * change what comes next, because the unit remembers skills already used or still running, so the
 * order of calls within a test matters.
 */
#include "battle/skills/skill_controller.h"

#include "battle/units/attack_state.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/skills.h"
#include "test_battle.h"

namespace ZQ {

struct SkillControllerTest : TestBattle {
    SkillControllerTest() { Begin(); }

    // Skills number 001, 002 … of level 1 with these columns.
    static void MakeSkills(std::initializer_list<std::string> columns) {
        std::string rows;
        int number = 1000;
        // Numbers follow the order of the list, so the first entry becomes SkillHeal_1001. An
        // entry must not be empty, since a comma stands before it.
        for (const std::string& own : columns)
            rows += Str(rows.empty() ? "[" : ",", R"({"SkillType":"SkillHeal","Id":"SkillHeal_)", ++number, "\",", own,
                        "}");
        SkillHeal::table.Read(rows + "]");
    }
    // A unit that has them, and whatever else the list names.
    Character* UnitWith(std::initializer_list<std::string> columns, const std::string& more = "", int column = 10) {
        MakeSkills(columns);
        std::string ids = more;
        // The skills made here come after those named by the caller.
        for (std::size_t i = 1; i <= columns.size(); ++i) ids += Str(ids.empty() ? "" : ",", "SkillHeal_", 1000 + i);
        return Unit(
            1, 5, column,
            MakeCard("1005", R"("HpFull":100,"ManaFull":50,"WalkSpeed":2,"ColliderSize":1,"SkillId":")" + ids + "\""));
    }
    // The number of the skill that was answered, 0 for none.
    static int Number(const SkillBase* skill) { return skill ? std::stoi(skill->Id.substr(11)) : 0; }
    static std::vector<int> Numbers(const SkillController::Skills& skills) {
        std::vector<int> numbers;
        for (const SkillBase* skill : skills) numbers.push_back(Number(skill));
        return numbers;
    }
};

TEST_F(SkillControllerTest, ReadsListsOfSkills) {
    // All of these stand for an empty list, not for a skill with an odd name.
    for (const char* none : {"", "0", "|"}) EXPECT_TRUE(SkillController::GetSkillID(none).empty());
    EXPECT_EQ(SkillController::GetSkillID("SkillHeal_1001,SkillCrit_2002"),
              (std::vector<std::string>{"SkillHeal_1001", "SkillCrit_2002"}));
}

TEST_F(SkillControllerTest, FindsARecordByItsKindAndRefusesUnsoundOnes) {
    // The second lacks the hit point limit that trigger 13 needs beside its percentage; the third
    // would count attacks in steps of 0. Both are refused.
    MakeSkills({R"("Priority":3)", R"("TriggerCondition":13,"TriggerParam":[30])",
                R"("TriggerCondition":3,"TriggerParam":[0])"});
    EXPECT_EQ(SkillController::GetSkillData("SkillHeal_1001")->Priority, 3);
    // A missing row of a known kind is answered with null and not logged, unlike an unknown kind.
    EXPECT_FALSE(SkillController::GetSkillData("SkillHeal_1009"));
    EXPECT_TRUE(lines.empty());
    EXPECT_FALSE(SkillController::GetSkillData("SkillTripleHit_1001"));
    // Here the kind is given apart and counts, whatever the id begins with.
    EXPECT_FALSE(SkillController::GetSkillData("Empty", "SkillHeal_1001"));
    EXPECT_EQ(lines, (std::vector<std::string>{"SkillTripleHit not find", "Empty not find"}));
    lines.clear();
    for (int i = 0; i < 2; ++i) {  // logged once
        EXPECT_FALSE(SkillController::GetSkillData("SkillHeal_1002"));
        EXPECT_FALSE(SkillController::GetSkillData("SkillHeal_1003"));
    }
    EXPECT_EQ(lines.size(), 2u);
    SkillCrit::table.Read(R"([{"Id":"SkillCrit_1001","SkillType":"SkillHeal"}])");
    // The row's SkillType disagrees with the table that it stands in.
    EXPECT_FALSE(SkillController::GetSkillData("SkillCrit_1001"));
    SkillCrit::table.Read(R"([{"Id":"SkillCrit_1001","SkillType":"Empty"}])");
    EXPECT_FALSE(SkillController::GenerateSkill(nullptr, nullptr, SkillCrit::GetElement("SkillCrit_1001")));
    EXPECT_EQ(lines.back(), "skill type Empty not find");
}

TEST_F(SkillControllerTest, AnAttackAsksItsTriggersInTurn) {
    Character* enemy = Unit(2, 5, 20);
    // For triggers 13 and 15 the second number is a limit that the enemy's hit points must be
    // below; trigger 2 ignores it.
    const auto chance = [](int trigger, int percent, int line) {
        return Str(R"("TriggerCondition":)", trigger, R"(,"TriggerParam":[)", percent, ",", line, "]");
    };
    Character* unit =
        UnitWith({chance(13, 100, 50), chance(15, 100, 60), chance(2, 0, 0), chance(2, 100, 0), chance(3, 1, 0)});
    SkillController& skills = *unit->skillController();
    struct {
        int hp, skill, draws;
    } const cases[] = {{49, 1, 1}, {50, 2, 2}, {70, 4, 4}};
    for (const auto& test : cases) {
        enemy->SetHp(test.hp);
        int answer = 0;
        EXPECT_EQ(Draws([&] { answer = Number(skills.OnAttack(enemy)); }), test.draws);
        EXPECT_EQ(answer, test.skill);
    }
    // Without an enemy the same draws are made, so the sequence does not depend on there being
    // one.
    EXPECT_EQ(Draws([&] { skills.OnAttack(nullptr); }), 4);

    // A skill that counts attacks never comes beside one that depends on chance.
    Character* lucky = UnitWith({chance(3, 1, 0), chance(2, 0, 0)});
    // The first skill would be due at every attack, but the presence of the second silences it
    // even though its chance is 0.
    EXPECT_EQ(lucky->skillController()->OnAttack(enemy), nullptr);
    Character* counting = UnitWith({chance(3, 3, 0)});
    for (int attack = 0; attack < 7; ++attack) {
        counting->atkTimes = attack;
        // Due when the number of attacks is a multiple of 3: at 0, 3 and 6.
        EXPECT_EQ(Number(counting->skillController()->OnAttack(enemy)), attack % 3 == 0);
    }
}

TEST_F(SkillControllerTest, ExtraPointsRaiseAChance) {
    Character* unit = UnitWith({R"("TriggerCondition":4,"TriggerParam":[30])"});
    unit->PromoteSkillRate("SkillHeal_1001", 20);
    // The unit does not have this skill, so the 90 must not count: the chance is 30 + 20 = 50.
    unit->PromoteSkillRate("SkillHeal_1002", 90);
    for (int i = 0; i < 200; ++i) {
        RandomHelper::instance->InitWithSeed(i);
        const bool below50 = RandomHelper::RandomBattleInt(0, 99) < 50;
        // Seeded again so that OnHit meets the very draw just looked at.
        RandomHelper::instance->InitWithSeed(i);
        EXPECT_EQ(unit->skillController()->OnHit() != nullptr, below50);
    }
}

TEST_F(SkillControllerTest, OnlyPaidSkillsAreOfferedAndASilencedUnitHasOnlyThoseOfItsBirth) {
    Character* unit =
        UnitWith({R"("TriggerCondition":1,"MagicCost":51)", R"("TriggerCondition":1,"MagicCost":50)",
                  R"("MagicCost":51)", R"("TriggerCondition":14)", R"("TriggerCondition":8,"TriggerParam":[0])",
                  R"("TriggerCondition":16,"TriggerParam":[1])"});
    SkillController& skills = *unit->skillController();
    // Starts as a unit so that the check below proves that it is set to null.
    Character* ally = unit;
    // With 50 mana the first skill at 51 is too dear, while the second at exactly 50 can be paid.
    EXPECT_EQ(Number(skills.CheckAtiveSkill(ally)), 2);
    const auto* attack = unit->stateController()->GetState<AttackState>(StateType::Attack);
    EXPECT_EQ(Number(attack->CheckSkill(ConditionTrigger::MpEnough)), 2);
    EXPECT_FALSE(ally);
    EXPECT_EQ(Numbers(skills.OnBorn()), std::vector{4});
    // A skill of trigger 14 answers a kill as well as a birth.
    EXPECT_EQ(Number(skills.OnKillEnemy()), 4);
    EXPECT_EQ(Numbers(skills.OnDead()), std::vector{5});
    EXPECT_EQ(Number(skills.CheckContiousCastSkill()), 6);
    unit->SetTerminaled(true);
    EXPECT_EQ(Numbers(skills.OnBorn()), std::vector{4});
    // Silence stops the kill but not the birth, although the same skill answers both.
    EXPECT_FALSE(skills.CheckAtiveSkill(ally) || skills.OnKillEnemy() || skills.CheckContiousCastSkill() ||
                 skills.OnMPEnough());
    EXPECT_TRUE(skills.OnDead().empty());
}

TEST_F(SkillControllerTest, FewHitPointsTriggerSkillsStepByStepAndOnce) {
    Character* unit = UnitWith({R"("TriggerCondition":11,"TriggerParam":[25])"});
    unit->SetHp(10);
    // At 10 of 100 hit points 90 are lost, which is three full steps of 25. Each call answers for
    // one step, and then none is left.
    for (const int answer : {1, 1, 1, 0}) EXPECT_EQ(Number(unit->skillController()->OnHit()), answer);

    Character* other = UnitWith(
        {R"("TriggerCondition":5,"TriggerParam":[50])", R"("TriggerCondition":5,"TriggerParam":[60],"SkillAnim":"a")"});
    other->SetHp(50);
    // 50 is not below 50. The second skill is within its limit of 60 but has an animation, which
    // OnHit does not offer here.
    EXPECT_EQ(other->skillController()->OnHit(), nullptr);  // one waits for less, one for a fight
    other->SetHp(49);
    for (const int answer : {1, 0}) EXPECT_EQ(Number(other->skillController()->OnHit()), answer);
}

TEST_F(SkillControllerTest, ChoosesTheAllyInNeed) {
    Character* unit = UnitWith(
        {R"("TriggerCondition":10,"TriggerParam":[50],"ReleaseRange":5)", R"("TriggerCondition":9,"ReleaseRange":5)"});
    SkillController& skills = *unit->skillController();
    Character *near = Unit(1, 5, 12), *weak = Unit(1, 5, 14), *nearer = Unit(1, 5, 11), *far = Unit(1, 5, 20),
              *enemy = Unit(2, 5, 13);
    // Weaker than the others but 10 columns away, beyond the range of 5; the enemy is near but on
    // the wrong side.
    far->SetHp(1);
    enemy->SetHp(1);
    near->SetHp(40);
    weak->SetHp(20);
    nearer->SetHp(30);
    Character* ally = nullptr;
    EXPECT_EQ(Number(skills.CheckAtiveSkill(ally)), 1);
    // Of the three in reach, with 40, 20 and 30 hit points, the lowest is chosen and not the
    // nearest.
    EXPECT_EQ(ally, weak);

    // Exactly 50 is not below the limit, and nobody has been hit yet, so neither skill finds an
    // ally.
    for (Character* one : {near, weak, nearer}) one->SetHp(50);
    EXPECT_FALSE(skills.CheckAtiveSkill(ally));
    Run(1);
    for (Character* one : {weak, near}) one->SetHit(enemy);
    EXPECT_EQ(Number(skills.CheckAtiveSkill(ally)), 2);
    // Both were hit; here the nearer one wins, at 2 columns against 4. The unit in column 11 is
    // nearer still but was not hit.
    EXPECT_EQ(ally, near);
    struct Shield : Buff {
        using Buff::Buff;
    };
    // The buff comes from the very skill that is asked for, which is what rules this ally out.
    near->AddBuff(MakeInBattle<Shield>(*SkillHeal::GetElement("SkillHeal_1002"), near, unit));
    skills.CheckAtiveSkill(ally);
    EXPECT_EQ(ally, weak);  // the other has that buff
}

TEST_F(SkillControllerTest, MuchOrLittleHealthCountsUntilItsSkillEnds) {
    Character* unit = UnitWith({R"("TriggerCondition":12,"TriggerParam":[80],"ReleaseRange":3)",
                                R"("TriggerCondition":5,"TriggerParam":[30],"ReleaseRange":2)"});
    SkillController& skills = *unit->skillController();
    // The larger of the two release ranges, 3 and 2.
    EXPECT_EQ(skills.GetSkillMaxDistance(), 3);
    EXPECT_EQ(Number(skills.OnSelfHpMoreThan()), 1);
    EXPECT_FALSE(skills.OnSelfHpLessThan());
    // While the unit holds a running skill of this kind, it is not offered again.
    unit->onHpMoreThanSkill = skills.OnSelfHpMoreThan();
    EXPECT_FALSE(skills.OnSelfHpMoreThan());
    // Cleared so that the next refusal can come just from the hit points, 29 against 80.
    unit->onHpMoreThanSkill = nullptr;
    unit->SetHp(29);
    EXPECT_FALSE(skills.OnSelfHpMoreThan());
    EXPECT_EQ(Number(skills.OnSelfHpLessThan()), 2);
    unit->onHpLessThanSkill = skills.OnSelfHpLessThan();
    EXPECT_FALSE(skills.OnSelfHpLessThan());
}

TEST_F(SkillControllerTest, ARemovedSkillIsNotBornAgain) {
    Character* unit = UnitWith({R"("TriggerCondition":14)", R"("TriggerCondition":1)", R"("TriggerCondition":6)"});
    unit->RemoveSkill("SkillHeal_1001");
    unit->RemoveSkill("SkillHeal_1002");
    // A skill that the unit does not have; removing it must change nothing.
    unit->RemoveSkill("SkillHeal_1009");
    Character* ally = nullptr;
    EXPECT_TRUE(unit->skillController()->OnBorn().empty());
    EXPECT_FALSE(unit->skillController()->CheckAtiveSkill(ally));
    EXPECT_EQ(Number(unit->skillController()->OnKillEnemy()), 1);  // the other list that had it
}

}  // namespace ZQ
