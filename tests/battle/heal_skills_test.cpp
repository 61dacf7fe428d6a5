/*
 * Heals an enemy directly and at intervals, and compares its hp, the healing credited to the
 * caster's report and the effects shown. Which unit shows the effect tells who cast the repeated
 * heal.
 */
#include "battle/match/battle_report_mgr.h"
#include "battle/match/player.h"
#include "skill_test.h"

namespace ZQ {

struct HealSkillsTest : SkillTest {
    static int Healed(int player, const std::string& card) {
        return Rounded(
            BattleReportMgr::instance->GetOrCreatePlayerReport(player).GetOrCreateCharacterReport(card).heal());
    }
};

TEST_F(HealSkillsTest, AHealIsReportedWholeAndShowsOnTheDeadToo) {
    const std::string columns = R"("HealValue":50,"HealPercent":10,"TargetEffectId":"heal")";
    enemy->SetHp(900);
    Hit<SkillHeal>(enemy, columns);
    EXPECT_EQ(enemy->hp(), 1000);
    // 50 plus 10 percent of 1000 is 150, although just 100 hp were missing.
    EXPECT_EQ(Healed(1, "1001"), 150);
    enemy->Dead();
    Run(2);
    Hit<SkillHeal>(enemy, columns);
    EXPECT_EQ(Healed(1, "1001"), 150);
    EXPECT_EQ(Shown(enemy), (std::vector<std::string>{"heal", "heal"}));
}

TEST_F(HealSkillsTest, AnIntervalSkillIsCastByItsTargetOrByACarrierThatStandsThere) {
    // Made first, because the interval skill below calls it by this type and id.
    Skill<SkillHeal>(R"("HealValue":10,"TargetSelectLogic":1,"BulletId":"1","TargetEffectId":"heal")", "1001");
    const std::string columns = R"("CallSkill":"SkillHeal_1001","IntervalTime":500,"ContinueTime":1000)";
    Hit<SkillDot>(enemy, columns);
    Run(30);
    // One heal per 500 ms over 1000 ms, counting the start: at 0, 500 and 1000.
    EXPECT_EQ(Shown(enemy), (std::vector<std::string>(3, "heal")));

    Hit<SkillDot>(enemy, columns + R"(,"CreateVirtualRole":1)");
    const Character* carrier = looks.units.back();
    EXPECT_TRUE(carrier->isVirtual());
    EXPECT_EQ(carrier->owner(), caster->owner());
    EXPECT_EQ(carrier->curNode, enemy->curNode);
    EXPECT_EQ(carrier->GetSourceCardID(), "1001");
    Run(30);
    EXPECT_EQ(Shown(carrier), (std::vector<std::string>(3, "heal")));
    // Still the three from before: the new heals show on the carrier.
    EXPECT_EQ(Shown(enemy).size(), 3);
}

}  // namespace ZQ
