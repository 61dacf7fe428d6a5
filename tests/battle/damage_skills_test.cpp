/*
 * Casts damage skills at an enemy and compares the loss of hp, the mana moved, the effects shown
 * and the requests made to shields. The expected losses fit an attack of 100 against an enemy at
 * 600 of 1000 hp, which Loss restores between casts. A Witness on the target notes the amount and
 * type of each request in order.
 */
#include "skill_test.h"

namespace ZQ {

using Asked = std::vector<std::pair<int, AtkType>>;

struct DamageSkillsTest : SkillTest {};

TEST_F(DamageSkillsTest, DamageHasFourParts) {
    // 20 percent of the 400 hp already lost is 80, cut to 50 by MaxExtraDamage, so 100 + 50 = 150.
    // Without that cap the part adds nothing. The last row is 10 + 200 + 10.
    const std::pair<std::string, int> cases[] = {
        {R"("DamageValue":100,"DamageType":"puncture")", 50},
        {R"("DamageValue":100,"DamageType":"puncture","EnemyHpBelow":1)", 100},
        {R"("AttackPercent":50)", 50},
        {R"("HpFullPercentDamage":10,"TargetLoseHpPercent":20,"MaxExtraDamage":50)", 150},
        {R"("HpFullPercentDamage":10,"TargetLoseHpPercent":20)", 100},
        {R"("TargetLoseHpPercent":10,"MaxExtraDamage":50)", 40},
        {R"("DamageValue":10,"AttackPercent":200,"HpFullPercentDamage":1)", 220},
    };
    for (const auto& [columns, loss] : cases) EXPECT_EQ(Loss<SkillDamage>(columns), loss) << columns;
    EXPECT_TRUE(enemy->beEliminate());
}

TEST_F(DamageSkillsTest, ShieldsAreAskedForEachPartEvenIfThereIsNone) {
    Witness witness(enemy);
    Loss<SkillDamage>(R"("DamageValue":100,"DamageType":"puncture","HpFullPercentDamage":10)");
    EXPECT_EQ(witness.asked, (Asked{{50, AtkType::puncture}, {0, AtkType::normal}, {100, AtkType::puncture}}));
    witness.asked.clear();
    Loss<SkillDamage>(R"("DamageType":"magic","EnemyHpBelow":1)");
    // Without a DamageValue the first request is left out, while the other two are made with 0.
    EXPECT_EQ(witness.asked, (Asked{{0, AtkType::normal}, {0, AtkType::magic}}));
}

TEST_F(DamageSkillsTest, DamageIsAHitOnlyWhereTheRecordSaysSo) {
    // 1 comes last, so a mark it leaves cannot pass for one set by 0 or 2.
    for (const int trigger : {0, 2, 1}) {
        Loss<SkillDamage>(Str(R"("AttackPercent":10,"IsTriggerOntHit":)", trigger));
        EXPECT_EQ(enemy->beHitted(), trigger == 1);
    }
}

TEST_F(DamageSkillsTest, ACriticalStrikeShowsItsDamageBeforeTheFinalRatio) {
    caster->ChangeDamageFinalRatio(2);
    EXPECT_EQ(Loss<SkillCrit>(R"("Multiple":1500,"CritNumEffect":"crit","TargetEffectId":"hit")"), 300);
    EXPECT_EQ(Shown(enemy), (std::vector<std::string>{"hit", "crit:150"}));
}

TEST_F(DamageSkillsTest, ManaGoesFromTheTargetToTheCaster) {
    const std::string columns = R"("ManaAbsorb":10,"PhantasmDamage":30,"PhantasmMana":20)";
    const auto drain = [&](Character* target, int mana) {
        // Both start empty, so the returned pair holds what this one cast moved.
        caster->CostMP(100);
        target->CostMP(100);
        target->AddMP(mana);
        Hit<SkillManaAbsorb>(target, columns);
        return std::pair(target->mp().NormalizeToInt(), caster->mp().NormalizeToInt());
    };
    EXPECT_EQ(drain(enemy, 50), std::pair(40, 10));
    EXPECT_EQ(drain(enemy, 3), std::pair(0, 3));
    EXPECT_EQ(enemy->hp(), 400);

    Character* summoned = CharacterMgr::instance->Summon(enemy, AStarUtil::GetAStarNode(5, 25), &enemy->cardData(), 0);
    Witness witness(summoned);
    EXPECT_EQ(drain(summoned, 0), std::pair(0, 20));
    EXPECT_EQ(summoned->hp(), 870);
    // The loss is 130, not 230: the second request carries the sum of the attack's 100 and the
    // extra 30.
    EXPECT_EQ(witness.asked, (Asked{{100, AtkType::normal}, {130, AtkType::holy}}));

    // Prepared while the caster lives, the cast still drains 10 mana and deals 100 after its
    // death.
    const auto cast = Cast(Skill<SkillManaAbsorb>(columns));
    Kill(caster);
    enemy->AddMP(50);
    cast->DoSkill(enemy);
    EXPECT_EQ(enemy->mp(), 40);
    EXPECT_EQ(enemy->hp(), 300);
}

}  // namespace ZQ
